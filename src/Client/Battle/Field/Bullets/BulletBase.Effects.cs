/*
 * Raises the events of a shot and answers them with effects and camera shakes picked by its master
 * record. SetEvent subscribes the shot's own handlers, so it must run before the first event, and
 * a second call without ClearEvent between would show everything twice. At the end of a shot,
 * DestroyBattleObjectEvent raises the events whose handlers lead to Explode, Show and Shake. These
 * skip their work where the effect manager or the camera doesn't exist.
 */
namespace Qel.Client.App;

/// <summary>What is seen and felt when a shot is fired, hits and ends.</summary>
public partial class BulletBase
{
    private const float NearGround = 0.01f;
    private const float ExplosionSeconds = 2.5f;
    private const float HitScale = 0.5f;

    public event Action<SceneObject>? StartBattleObject;

    public event Action<SceneObject>? DestroyBattleObject;

    public event Action<SceneObject>? HitEvent;

    /// <summary>Of piercing shots, with the number of the unit.</summary>
    public event Action<SceneObject, int>? HitEventUnitNo;

    /// <summary>
    /// Drops outside subscribers along with the handlers of SetEvent, so both have to subscribe
    /// again afterwards.
    /// </summary>
    public override void ClearEvent()
    {
        StartBattleObject = null;
        DestroyBattleObject = null;
        HitEvent = null;
        HitEventUnitNo = null;
    }

    /// <summary>Ties the effects of its master record to its events. Eggs have none.</summary>
    public void SetEvent()
    {
        if (IsEgg(BulletId))
            return;

        DestroyBattleObject += _ => Explode();
        DestroyBattleObject += bullet => Show(Master.DestroyEffect, bullet.Transform.Position, 1);
        HitEventUnitNo += (_, unitNo) => Show(Master.HitEffect, SurfaceOf(unitNo), HitScale);
        HitEvent += bullet => Show(Master.HitEffect, bullet.Transform.Position, HitScale);
        StartBattleObject += _ => Shake(Master.FireCameraShake, Master.FireCameraShakeEnemy);
    }

    /// <summary>It ends; what pierces has told of its hits before.</summary>
    protected void DestroyBattleObjectEvent()
    {
        // Handlers run at once, so the explosion and the destroy effect come before the hit
        // effect.
        DestroyBattleObject?.Invoke(SceneObject);
        if (_attackParamType != MstAttackParamTypeEnum.PENETRATE_STRAIGHT_ATTACK)
            HitEvent?.Invoke(SceneObject);
    }

    private void Explode()
    {
        // ShowsEffects isn't asked here, so explosion and ring also appear where Show and Shake do
        // nothing.
        if (!string.IsNullOrEmpty(Master.ExplosionEffect) && BattleEffectManager.Exists)
        {
            var place = Transform.Position with { Y = NearGround };
            var size = 2 * Master.Size;
            BattleEffectManager.Instance.CreateEffect(
                Master.ExplosionEffect, place, Quaternion.Identity, size, Playertype, ExplosionSeconds);
            BattleEffect.CreateEffectAutoDestroy(
                BattleEffect.EffectKind.AreaRing, place, Quaternion.Identity, Playertype, size, ExplosionSeconds);
        }

        Shake(Master.DestroyCameraShake, Master.DestroyCameraShakeEnemy);
        // Only the first id decides: if it is 0, the hit shake is requested as well, whatever the
        // enemy id was.
        if (Master.DestroyCameraShake == 0)
            Shake(Master.HitCameraShake, Master.HitCameraShakeEnemy);
    }

    private void Show(string? name, Vector3 place, float scale)
    {
        if (!string.IsNullOrEmpty(name) && ShowsEffects && BattleEffectManager.Exists)
            BattleEffectManager.Instance.CreateEffect(name, place, Quaternion.Identity, scale, Playertype);
    }

    private void Shake(long id, long enemy)
    {
        if (ShowsEffects && GameCamera.Exists)
            GameCamera.Instance.ReqCameraShake((int)id, (int)enemy, Playertype);
    }

    /// <summary>Where the shot has gone into a unit.</summary>
    private Vector3 SurfaceOf(int unitNo)
    {
        var place = Transform.Position;
        var unit = GameManager.Instance.GetUnitBase(unitNo);
        if (!unit.IsAlive())
            return place;

        // Measured level with the shot: a unit at (0, 0, 0) with UnitColi 1 and a shot at (0, 1,
        // 3) give (0, 1, 1). At the exact middle there is no direction to normalize, so the middle
        // itself is returned.
        var middle = unit.Transform.Position with { Y = place.Y };
        var way = place - middle;
        return way == Vector3.Zero ? middle : middle + Vector3.Normalize(way) * unit.UnitColi;
    }
}
