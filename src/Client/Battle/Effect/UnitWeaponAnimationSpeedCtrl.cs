/*
 * Turns a weapon transparent and lowers its alpha over the last tenth of a second of its life.
 */
namespace Qel.Client.App;

/// <summary>A dropped weapon, which fades in its last moment.</summary>
public sealed class UnitWeaponAnimationSpeedCtrl : AnimationSpeedCtrl
{
    private const float FadeSeconds = 0.1f;

    private UnitMaterial? _material;

    /// <summary>Whose colours it wears.</summary>
    public int ColorId { get; set; }

    protected override void OnStart()
    {
        base.OnStart();
        _material = SceneObject.GetBelow<UnitMaterial>();
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        var rest = LifeTime - Timer;
        // With a LifeTime of 0 the rest would be negative as soon as the Timer runs, and the
        // weapon would vanish at once. With LifeTime 2 and Timer 1.95, the rest is 0.05 and alpha
        // 0.5.
        if (!_material.IsAlive() || LifeTime == 0 || rest > FadeSeconds)
            return;

        if (!_material.IsTransparent())
            _material.ChangeMaterial(ColorId, transparent: true);
        _material.Color = _material.Color with { A = Math.Clamp(rest / FadeSeconds, 0, 1) };
    }
}
