namespace Qel.Client.App;

/// <summary>The game's toggle: it sounds when it is clicked.</summary>
public sealed class OvToggle : QelToggle
{
    public enum SeType
    {
        None,
        Tap,
    }

    /// <summary>Raised before the toggle changes, also by one that can't be used.</summary>
    public Action? OnClick { get; set; }

    public SeType Se { get; set; } = SeType.Tap;

    /// <summary>A box to tick with a text beside it.</summary>
    public static OvToggle Box(string text, Action<bool>? onChange = null)
    {
        var mark = new Image(Art.CheckOn) { Width = 44, Height = 44 };
        return new OvToggle
        {
            OnChange = onChange,
            With = [new HitArea()],
            Layout =
            new Row
            {
                Gap = 8, Align = Align.Center,
                Children =
                [
                    new Image(Art.CheckOff) { Width = 44, Height = 44, Children = [mark] },
                    new Label(text) { Font = Fonts.Body, Wraps = true },
                ],
            },
            Mark = mark,
        };
    }

    public override void OnPointerClick(PointerEvent pointer)
    {
        OnClick?.Invoke();
        base.OnPointerClick(pointer);
        PlaySe();
    }

    public override void OnSubmit()
    {
        OnClick?.Invoke();
        base.OnSubmit();
        PlaySe();
    }

    public void PlaySe()
    {
        if (Se == SeType.Tap)
            Audio.Se.Play(Audio.SeConstants.se_tap);
    }
}
