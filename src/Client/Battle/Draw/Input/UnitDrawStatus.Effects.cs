/*
 * Creates and removes the aura shown during drawing and the burst of the charge. Both appear only
 * if the device passes the Normal check, and DrawBulletDraw chooses whether they are put at Place
 * or given the unit's scene object.
 */
using static Qel.Client.App.BattleEffect;

namespace Qel.Client.App;

/// <summary>What surrounds a unit while its player draws.</summary>
public sealed partial class UnitDrawStatus
{
    private const float Endless = 10000;
    private const float OnGround = 0.1f;

    private BattleEffect? _beDrawLineAura;

    private static bool ShowsEffects => GameManager.CheckDeviceSpec(GameManager.DevSpec.Normal);

    private void ShowLineAura()
    {
        // An aura that is still alive is kept, so repeated calls don't stack effects.
        if (_beDrawLineAura.IsAlive() || !ShowsEffects)
            return;

        _beDrawLineAura = _unitdraw.DrawBulletDraw
            ? CreateEffect(EffectKind.DrawLineAura, Place with { Y = OnGround }, Quaternion.Identity, 0.7f, Endless)
            : CreateEffect(EffectKind.DrawLineAura, Unit.SceneObject, new Vector3(0, OnGround, 0), Unit.GetEffectScale(), Endless);
    }

    private void DestroyLineAura()
    {
        // The effect may already be gone, hence IfAlive. Clearing the field lets ShowLineAura
        // create a new one straight away.
        _beDrawLineAura.IfAlive()?.Destroy(1);
        _beDrawLineAura = null;
    }

    /// <summary>
    /// Nothing is kept of these effects: they get lifetimes of 3 and 2 instead of Endless, so no
    /// call has to remove them.
    /// </summary>
    private void ShowCharge()
    {
        if (!ShowsEffects)
            return;

        if (_unitdraw.DrawBulletDraw)
        {
            CreateEffect(EffectKind.DrawChargeAura, Place with { Y = OnGround }, Quaternion.Identity, Unit.GetEffectScale(), 3);
            CreateEffect(EffectKind.DrawSpark, Place with { Y = OnGround }, Quaternion.Identity, 1, 2);
        }
        else
        {
            CreateEffect(EffectKind.DrawChargeAura, Unit.SceneObject, Unit.GetEffectScale(), 3);
            CreateEffect(EffectKind.DrawSpark, Unit.SceneObject, new Vector3(0, Unit.UnitYPos, 0), Unit.GetUnitRadius(), 2);
        }
    }
}
