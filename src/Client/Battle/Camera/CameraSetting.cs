namespace Qel.Client.App;

/// <summary>Works on a camera's finished picture as much as the quality allows.</summary>
public sealed class CameraSetting : Component
{
    private PictureEffects? _layer;
    private (bool ColorGrading, bool Bloom, bool Vignette, bool DepthOfField) _wanted;

    /// <summary>Brings the effects in line with the quality. Those that were off from the start stay off.</summary>
    public void Change()
    {
        if (!_layer.IsAlive())
            return;

        var (level, isHighest) = (Quality.Level, Quality.Level == Quality.Highest);
        _layer.Enabled = level > Quality.Lightest;
        _layer.ColorGrading.IsActive = _wanted.ColorGrading && level > Quality.Lightest;
        _layer.Bloom.IsActive = _wanted.Bloom && isHighest;
        _layer.Vignette.IsActive = _wanted.Vignette && isHighest;
        _layer.DepthOfField.IsActive = _wanted.DepthOfField && isHighest;
    }

    protected override void OnCreated()
    {
        _layer = SceneObject.Get<PictureEffects>();
        if (_layer.IsAlive())
            _wanted = (_layer.ColorGrading.IsActive, _layer.Bloom.IsActive, _layer.Vignette.IsActive, _layer.DepthOfField.IsActive);
        Change();
    }

    protected override void OnEnabled()
    {
        Quality.Changed += Change;
        Change();
    }

    protected override void OnDisabled() => Quality.Changed -= Change;
}
