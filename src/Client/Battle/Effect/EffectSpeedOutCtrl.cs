namespace Qel.Client.App;

/// <summary>The same at a speed that somebody else knows.</summary>
public sealed class EffectSpeedOutCtrl : EffectSpeedCtrl
{
    public Func<float>? GetTimeScaleFunc { get; set; }

    protected override float GetTimeScale() => GetTimeScaleFunc?.Invoke() ?? base.GetTimeScale();
}
