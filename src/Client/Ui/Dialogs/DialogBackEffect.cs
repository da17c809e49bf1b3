namespace Qel.Client.App;

/// <summary>
/// Puts everything behind the dialogs into violet shade. At the highest quality it loses its colours as well, for which
/// the whole picture has to be read back.
/// </summary>
public sealed class DialogBackEffect : Canvas
{
    private const float FadeSeconds = 0.15f;

    /// <summary>It begins to go slowly: as a rule the next window opens at once.</summary>
    private const float LeaveSeconds = 0.25f;

    private readonly Image _material = new() { Stretch = 0 };
    private readonly Image _shade = new(Inks.Night) { Stretch = 0 };
    private readonly Panel _all;
    private Tween? _fade;

    public DialogBackEffect()
    {
        _material.Material = new Material("UI/Saturation/Behind");
        _all = new Panel { Stretch = 0, Alpha = 0, Children = [_material, _shade] };
        Children = [_all];
        IsShown = false;
    }

    /// <summary>The colours are gone.</summary>
    public bool NowState { get; private set; }

    public void Monochromization(Color color)
    {
        NowState = true;
        _material.Material.Set("_Saturation", 1f);
        _material.Material.Set("_Color", color with { A = 1 + color.A }); // opaque before the fade ends
        _material.Enabled = Quality.Level >= Quality.Highest;
        _shade.Color = Inks.Night with { A = _material.Enabled ? 0.35f : 0.68f };
        IsShown = true;
        Fade(1, FadeSeconds, Ease.Out);
    }

    public void Colorization()
    {
        NowState = false;
        if (IsShown)
            Fade(0, LeaveSeconds, Ease.In);
    }

    public void ChangeOrder(int order) => SortingOrder = order;

    private void Fade(float alpha, float seconds, Func<float, float> ease)
    {
        _fade?.Kill();
        _fade = new Tween<float>(_all.Alpha, alpha, seconds, now => _all.Alpha = now) { Owner = this, Ease = ease, IsUnscaled = true };
        _fade.Completed += () => IsShown = NowState;
    }
}
