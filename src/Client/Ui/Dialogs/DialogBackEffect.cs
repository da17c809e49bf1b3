namespace Qel.Client.App;

/// <summary>
/// Puts everything behind the dialogs into violet shade. At the highest quality it loses its colours as well, for which
/// the whole picture has to be read back.
/// </summary>
public sealed class DialogBackEffect : Canvas
{
    private const float FadeSeconds = 0.15f;

    private readonly Image _material = new() { Stretch = 0 };
    private readonly Image _shade = new(Inks.Night) { Stretch = 0 };
    private readonly Panel _all;

    public DialogBackEffect()
    {
        _material.Material = new Material("UI/Saturation/Behind");
        _all = new Panel { Stretch = 0, Children = [_material, _shade] };
        Children = [_all];
        IsShown = false;
    }

    /// <summary>The colours are gone.</summary>
    public bool NowState { get; private set; }

    public void Monochromization(Color color)
    {
        NowState = true;
        ChangeShaderParam(color, 1);
        _material.Enabled = Quality.Level >= Quality.Highest;
        _shade.Color = Inks.Night with { A = _material.Enabled ? 0.35f : 0.68f };
        IsShown = true;
        _ = new Tween<float>(0, 1, FadeSeconds, alpha => _all.Alpha = alpha) { Owner = this };
    }

    public void Colorization()
    {
        NowState = false;
        ChangeShaderParam(Color.Black, 0);
        IsShown = false;
    }

    public void ChangeOrder(int order) => SortingOrder = order;

    /// <summary>The colour is what remains of white.</summary>
    private void ChangeShaderParam(Color color, float saturation)
    {
        _material.Material.Set("_Saturation", saturation);
        _material.Material.Set("_Color", new Color(
            1 - (1 - color.R) * saturation, 1 - (1 - color.G) * saturation, 1 - (1 - color.B) * saturation, 1 + color.A * saturation));
    }
}
