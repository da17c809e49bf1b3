namespace Qel.Client.App;

/// <summary>A short notice that blocks nothing.</summary>
public sealed class Modeless : QelElement
{
    private const float DefaultHeight = 22;
    private const float OneLineHeight = 34;

    /// <summary>Enough for two short sentences.</summary>
    private const float ReadingSeconds = 2.8f;

    private readonly Label _text = new() { Font = Fonts.Label, Alignment = Anchor.MiddleCenter };

    private readonly Animator _anim;

    public Modeless()
    {
        Layout = new Column
        {
            Padding = new Border(34, 8, 34, 12), Pack = Align.Center,
            With = [new Image(Art.HintStrip)], Children = [_text],
        };
        _anim = SceneObject.Add(new Animator
        {
            States = new PopupStates { In = Motions.Pop(), Loop = Motions.Still with { Length = ReadingSeconds }, Out = Motions.Shrink() },
        });
    }

    /// <summary>Shows a text; it goes by itself unless it shall stay.</summary>
    public void Open(string text, bool isClose = true)
    {
        _anim.SetTrigger("Open");
        _anim.SetBool("Close", isClose);
        _anim.Play("Wait");
        _text.Text = text;
        Width = _text.PreferredWidth + 68;
        Height = DefaultHeight + OneLineHeight * (text.AsSpan().Count('\n') + 1);
    }
}
