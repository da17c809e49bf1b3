namespace Qel.Client.App;

/// <summary>A short notice that blocks nothing.</summary>
public sealed class Modeless : QelElement
{
    private const float DefaultHeight = 22;
    private const float OneLineHeight = 34;

    /// <summary>Enough for two short sentences. Fewer words go sooner: what they cover may be a battle.</summary>
    private const float MostSeconds = 2.8f;

    /// <summary>Paths of files can be longer than the screen is wide.</summary>
    private const float MostWidth = 1200;

    private readonly Label _text = new() { Font = Fonts.Label, Fit = (15, Fonts.Label.Size), Alignment = Anchor.MiddleCenter };

    private readonly Animator _anim;

    public Modeless()
    {
        Layout = new Column
        {
            Padding = new Border(34, 8, 34, 12), Pack = Align.Center,
            With = [new Image(Art.HintStrip)], Children = [_text],
        };
        _anim = SceneObject.Add(new Animator { States = Staying(MostSeconds) });
    }

    /// <summary>Shows a text; it goes by itself unless it shall stay.</summary>
    /// <param name="text">What it says.</param>
    /// <param name="isClose">Whether it goes.</param>
    /// <param name="seconds">When, if not as soon as the text can have been read.</param>
    public void Open(string text, bool isClose = true, float? seconds = null)
    {
        _text.Text = text;
        var (width, lines) = (_text.PreferredWidth, text.AsSpan().Count('\n') + 1);
        (Width, Height) = (MathF.Min(width + 68, MostWidth), DefaultHeight + OneLineHeight * lines);
        _anim.States = Staying(seconds ?? MathF.Min(0.8f + width * lines / 300, MostSeconds));
        _anim.SetTrigger("Open");
        _anim.SetBool("Close", isClose);
        _anim.Play("Wait");
    }

    public void Hide() => _anim.Play("Wait");

    private static PopupStates Staying(float seconds) =>
        new() { In = Motions.Pop(), Loop = Motions.Still with { Length = seconds }, Out = Motions.Shrink() };
}
