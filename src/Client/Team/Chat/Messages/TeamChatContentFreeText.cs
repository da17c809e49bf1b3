/*
 * Shows a written message as wrapping text, and measures how much taller than one line a text
 * gets. Both go through Write, so the measured height follows the same width rule as the balloon.
 */
using Qel.Shared.Chat;

namespace Qel.Client.App;

/// <summary>What somebody writes. Long messages take a second line.</summary>
public sealed class TeamChatContentFreeText : TeamChatBalloon<MsgData>
{
    /// <summary>Longer lines are hard to read.</summary>
    private const float Widest = 620;

    private static readonly PlainLabel _probe = MakeText();
    /// <summary>
    /// One letter stands for one line, the height that is already part of the message.
    /// </summary>
    private static readonly float _lineHeight = MakeText().PreferredHeight;

    private readonly PlainLabel _message = MakeText();

    public TeamChatContentFreeText(bool isOwn)
        : base(isOwn, isOwn ? Color.Rgb(0xCFF0B2) : Color.White, height: 82) => Contents = [_message];

    /// <summary>What further lines add to the height.</summary>
    public static float HeightOfMoreLines(string? text)
    {
        Write(_probe, text);
        // A text of one line gives 0, one of three lines the height of the two further ones.
        return _probe.PreferredHeight - _lineHeight;
    }

    protected override MsgData ContentsOf(MsgData message) => message;

    protected override void Show(MsgData message, MsgData contents) => Write(_message, message.Msg);

    private static PlainLabel MakeText() => new("A") { Font = Fonts.Body, Wraps = true };

    private static void Write(PlainLabel label, string? text)
    {
        label.Text = text;
        // Follows the text that was just set, so the order matters; a short text keeps its balloon
        // narrow.
        label.Width = MathF.Min(label.PreferredWidth, Widest);
    }
}
