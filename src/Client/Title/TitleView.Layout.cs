/*
 * Builds what lies over the book table: one panel for the running title and one for a service that
 * has ended. The constructor makes both once and leaves them hidden; SetTitle shows the first, and
 * ShowTitleEnd swaps it for the second. Clicks go straight to the TitleSequence that is passed in.
 * The elements kept in fields are those that the class shows, animates, selects or fills with text
 * later.
 */
using System.Globalization;

namespace Qel.Client.App;

/// <summary>What stands before the title: the invitation to tap, and small things along the edges.</summary>
public sealed partial class TitleView
{
    /// <summary>
    /// Each panel has an ID label of its own. Id writes the same text to both, so it is right
    /// whichever panel is shown.
    /// </summary>
    private readonly Label _id = new() { Font = Fonts.Tag };
    private readonly Label _idEnd = new() { Font = Fonts.Tag };
    private readonly Animator _startAnimation;
    private readonly OvButton _start;
    private readonly Column _buttons;
    private readonly OvButton _refundButton;
    private readonly OvButton _inheritingEndButton;
    private readonly Panel _title2D;
    private readonly Panel _titleEnd2D;

    public TitleView(TitleSequence sequence)
    {
        _start = new OvButton(sequence.GameStart) { Stretch = 0, With = [new HitArea()] };
        var prompt = new StartPrompt();
        _startAnimation = prompt.Animator;
        // Stays hidden until Invite. StartTap takes its IsShown as the sign that the invitation
        // has come, and plays "out" only then.
        _buttons = new Column
        {
            Anchor = Anchor.LowerRight, X = -18, Y = 14, Gap = 8, IsShown = false,
            Children =
            [
                // It would throw the account away.
                new OvButton("NewGame", ButtonLook.Berry, sequence.ShowNewGameConfirmDialog) { Width = 216, Height = 50, IsShown = false },
                SmallButton("データの引きつぎ", sequence.ShowInheritingDialog),
                SmallButton("データのそうじ", sequence.ShowClearCacheConfirmDialog),
            ],
        };
        _title2D = new Panel
        {
            Stretch = 0, IsShown = false,
            Children = [_start, prompt, _buttons, Corner(_id)],
        };

        // ShowTitleEnd shows at most one of this button and the next: this one if somebody has
        // played here, the other for a new game, neither for a GDPR target.
        _refundButton = new OvButton(Message.Get(MstMessageEnum.RefundTitle), ButtonLook.Gold, sequence.ShowRefundDialog)
        {
            Width = 300, Height = 72,
        };
        _inheritingEndButton = new OvButton(Words.Of("データの引きつぎ"), ButtonLook.Sky, sequence.ShowInheritingDialog)
        {
            Width = 300, Height = 72,
        };
        _titleEnd2D = new Panel
        {
            Stretch = 0, IsShown = false,
            Children =
            [
                new Column
                {
                    Anchor = Anchor.LowerCenter, Y = 26, Width = 720, Back = Art.BookSheet,
                    Padding = new Border(40, 30, 40, 34), Gap = 16, Align = Align.Center,
                    Children =
                    [
                        new Words("この本は さいごのページまで きました。\nいっしょに あそんでくれて、ありがとう！")
                        {
                            Font = Fonts.Lead, Alignment = Anchor.MiddleCenter, Wraps = true,
                        },
                        _refundButton, _inheritingEndButton,
                    ],
                },
                Corner(_idEnd),
            ],
        };

        Stretch = 0;
        Children = [_title2D, _titleEnd2D];
        // Only plain digits pass: "1234567" becomes "ID:1,234,567", while an empty text, a sign or
        // a blank leaves both labels as they are.
        if (long.TryParse(Config.Prefs.GetString("FriendCode"), NumberStyles.None, CultureInfo.InvariantCulture, out var id))
            Id = id;
    }

    private static Column Corner(Label id) => new()
    {
        Anchor = Anchor.LowerLeft, X = 18, Y = 12,
        Children = [id, new Label($"Version {LoadHandler.Version}") { Font = Fonts.Tag }],
    };

    private static OvButton SmallButton(string text, Action click) =>
        new(Words.Of(text), ButtonLook.Milk, click) { Width = 216, Height = 50 };
}
