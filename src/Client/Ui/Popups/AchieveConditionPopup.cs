/*
 * Sizes and places a small popup that holds either two lines of text parts or a title's plate. The
 * two Init overloads are alternatives: the text one measures its labels and sets the size, the id
 * one hides the texts and takes the plate's fixed size. Both end in Place, which reads the popup's
 * current position, so it must stand where it was tapped before Init is called.
 */
namespace Qel.Client.App;

/// <summary>Tells at a title how it is won, or shows the title itself.</summary>
public sealed class AchieveConditionPopup : QelElement
{
    private const float MostWidth = 700;
    private const float LineHeight = 30;
    private const float Rim = 85;
    private const float Edge = 28;

    /// <summary>What was tapped stays in sight.</summary>
    private const float Away = 36;

    private readonly Label _title = new() { Font = Fonts.Strong, Height = 34 };
    private readonly Label _message = new() { Font = Fonts.Body, Alignment = Anchor.UpperLeft };
    private readonly AchieveIcon _achieveIcon = new() { IsShown = false };
    private readonly Column _textBase;

    public AchieveConditionPopup()
    {
        _textBase = new Column { Stretch = new Border(Edge, 18, Edge, 16), Gap = 2, Align = Align.Start, Children = [_title, _message] };
        Children = [new Image(Art.List) { Stretch = 0, IsTarget = true }, _textBase, _achieveIcon];
    }

    /// <summary>It opens towards the middle of the screen.</summary>
    public void Init(string title, string message)
    {
        // Two lines give a message height of 60 and a popup height of 2 * 30 + 85 = 145; an empty
        // message leaves 85.
        var lines = message.Split('\n', StringSplitOptions.RemoveEmptyEntries).Length;
        (_title.Text, _message.Text, _message.Height) = (title, message, LineHeight * lines);
        // The wider text decides: 400 gives 456 with both edges, while 660 would give 716 and is
        // held at 700.
        Width = Math.Clamp(MathF.Max(_title.PreferredWidth, _message.PreferredWidth) + 2 * Edge, 2 * Edge, MostWidth);
        Height = LineHeight * lines + Rim;
        Place();
    }

    /// <summary>Shows a title.</summary>
    public void Init(long id)
    {
        (_textBase.IsShown, _achieveIcon.IsShown) = (false, true);
        (Width, Height) = (AchieveIcon.PlateWidth + 2 * Edge, AchieveIcon.PlateHeight + 2 * Edge);
        _achieveIcon.Init(-1, id, acquired: true);
        Place();
    }

    private void Place()
    {
        // The pivot goes to the corner nearest the screen's own corner, so the popup grows
        // inwards. A tap at the upper right gives pivot (1, 1) and Y = -36; a position exactly on
        // the middle counts as left or lower.
        var (isRight, isUpper) = (Transform.Position.X > Screen.Size.X / 2, Transform.Position.Y > Screen.Size.Y / 2);
        (Rect.Pivot, Y) = (new(isRight ? 1 : 0, isUpper ? 1 : 0), isUpper ? -Away : Away);
    }
}
