/*
 * Ties effects, sounds, camera shakes and the hit counter to the life of a draw's bullet. SetEvent
 * subscribes handlers for the present bullet; EnterPlayLocalState, DeadEvent and TakeHits raise
 * the events, and Explode, ShowHit and Shake answer them. When the second bullet takes over, the
 * first one's end has to be raised before UseBullet2, which empties the destroy and hit events and
 * subscribes anew.
 */
using System.Collections.Frozen;
using static Qel.Shared.Master.MstBulletEnum;

namespace Qel.Client.App;

/// <summary>What is seen, heard and felt when the draw starts, hits and ends.</summary>
public partial class DrawBulletBase
{
    /// <summary>
    /// TakeHits stops at this count, so the highest index it reads is 49.
    /// </summary>
    private const int MostHits = 50;
    private const float ExplosionSeconds = 2.5f;
    private const float UsualHitSeconds = 2;
    private const float LightningSeconds = 5;
    private const float GreekShield = 1.5f;

    /// <summary>They pass through: their hits show where they enter.</summary>
    private static readonly FrozenSet<MstBulletEnum> _piercing =
    [
        DRAW_BULLET_ALICE, DRAW_MOVE_BULLET_ARTHUR, DRAW_BULLET_CENDRILLON, DRAW_BULLET_ALICESHADOW,
        DRAW_BULLET_CENDRILLON_T, DRAW_BULLET_ALICE_T, DRAW_MOVE_BULLET_ARTHUR_T,
    ];

    /// <summary>
    /// Targets already reported, in order; its count is also the next index to read from the work.
    /// </summary>
    private readonly List<int> _hitTgtNo = [];

    public event Action<SceneObject>? StartBattleObject;

    public event Action<SceneObject>? DestroyBattleObject;

    /// <summary>Once for each unit or tower, with its number.</summary>
    public event Action<SceneObject, int>? HitEvent;

    /// <summary>Ties the effects of the present bullet to its events.</summary>
    public void SetEvent()
    {
        // The handlers hold on to this record. Reading Bullet when an event is raised could give
        // the second bullet instead.
        var bullet = Bullet;
        DestroyBattleObject += _ => Explode(bullet);
        HitEvent += (_, number) => ShowHit(bullet, number);
        if (!ShowsEffects || !GameCamera.Exists)
            return;

        StartBattleObject += _ => Shake(bullet.FireCameraShake, bullet.FireCameraShakeEnemy);
        DestroyBattleObject += _ => Shake(bullet.DestroyCameraShake, bullet.DestroyCameraShakeEnemy);
        HitEvent += (_, _) => Shake(bullet.HitCameraShake, bullet.HitCameraShakeEnemy);
    }

    /// <summary>
    /// Drops all handlers of these two events, those added from outside included; StartBattleObject
    /// is not touched.
    /// </summary>
    public override void ClearEvent()
    {
        DestroyBattleObject = null;
        HitEvent = null;
    }

    protected override void EnterPlayLocalState() => StartBattleObject?.Invoke(SceneObject);

    protected void DeadEvent() => DestroyBattleObject?.Invoke(SceneObject);

    protected void CountOut()
    {
        if (DrawHitCountManager.Exists)
            DrawHitCountManager.Instance.CountOut(RegistId);
    }

    /// <summary>The second bullet takes over, once.</summary>
    protected void ChangeBulletId()
    {
        // After the first change both ids are equal, which is what makes further calls do nothing.
        if (Bullet2 is not { } bullet || Bullet2Id == BulletId)
            return;

        DeadEvent();
        HidePartsOf(Bullet);
        if (!string.IsNullOrEmpty(bullet.Effect))
            AssetManager.Instance.Instantiate(BattleEffect.Path + bullet.Effect, SceneObject).IfAlive()?.Add<EffectSpeedCtrl>();
        UseBullet2();
    }

    /// <summary>From now on events and flight are those of the second bullet.</summary>
    protected void UseBullet2()
    {
        // The id changes first, because SetEvent and UseOrbitOf work on the bullet that is current
        // by then.
        BulletId = Bullet2Id;
        ClearEvent();
        SetEvent();
        UseOrbitOf(Bullet);
    }

    protected void HidePartsOf(MstBulletRecord bullet, bool isHidden = true)
    {
        // Contains is true for an empty text, so without this check a bullet with no effect would
        // switch all the parts.
        if (string.IsNullOrEmpty(bullet.Effect))
            return;

        foreach (var part in SceneObject.Children.Where(part => part.Name.Contains(bullet.Effect, StringComparison.Ordinal)))
            part.SetActive(!isHidden);
    }

    private void TakeHits(in DrawBulletWork work)
    {
        var isCounted = (work.cmnFlag >> (int)CmnFlag.DontHitDisplay & 1) == 0
            && Playertype == GameManager.Instance.MyPlayerType && DrawHitCountManager.Exists;
        // The list is expected to grow at its end, and 0 or less closes it. With 7, 9, 0 the first
        // call reports 7 and 9; if it later reads 7, 9, 4, only 4 is new.
        while (_hitTgtNo.Count < MostHits && HitOf(work, _hitTgtNo.Count) is > 0 and var number)
        {
            _hitTgtNo.Add(number);
            HitEvent?.Invoke(SceneObject, number);
            Count();
        }

        // Catches up on repeated hits: going from 2 to 5 counts three times, without raising
        // HitEvent.
        for (; _continuousHitNum < work.continuousHitNum; _continuousHitNum++)
            Count();

        void Count()
        {
            if (isCounted)
                DrawHitCountManager.Instance.CountUp(RegistId);
        }
    }

    private static unsafe int HitOf(in DrawBulletWork work, int index)
    {
        // Reading through a pointer has no bounds check, so the caller has to keep the index in
        // range.
        fixed (int* hits = work.hitTgtNo)
            return hits[index];
    }

    private void Explode(MstBulletRecord bullet)
    {
        var (place, ground) = (Transform.Position, Transform.Position with { Y = NearGround });
        if (!string.IsNullOrEmpty(bullet.ExplosionEffect))
        {
            // The draw's own radius wins if above 0, then the next bullet's size, then this one's.
            // With no draw radius and a next size of 2.5 the effect is 5 wide.
            var radius = MasterdataManager.Get<MstBulletRecord>(bullet.Nextbullet)?.Size ?? bullet.Size;
            var size = 2 * (Draw.EffectRadius > 0 ? Draw.EffectRadius : radius);
            BattleEffect.CreateEffectAutoDestroy(
                BattleEffect.EffectKind.AreaRing, ground, Quaternion.Identity, Playertype, size, ExplosionSeconds);
            // The bullets listed explode where they are, with their own rotation; others do so
            // just above the ground and unturned.
            var (at, turn) = (MstBulletEnum)bullet.Id is DRAW_BULLET_PANDORA or DRAW_BULLET_ROBIN or DRAW_BULLET_PANDORA_R
                ? (place, Transform.Rotation)
                : (ground, Quaternion.Identity);
            BattleEffectManager.Instance.CreateEffect(bullet.ExplosionEffect, at, turn, size, Playertype, ExplosionSeconds);
        }

        if (!string.IsNullOrEmpty(bullet.DestroyEffect) && ShowsEffects)
            BattleEffectManager.Instance.CreateEffect(bullet.DestroyEffect, place, Quaternion.Identity, bullet.Scale, Playertype);
    }

    private void ShowHit(MstBulletRecord bullet, int number)
    {
        if (string.IsNullOrEmpty(bullet.HitEffect))
            return;

        if (GameCamera.Exists)
            UnitAudio.PlaySe(Audio.SeConstants.se_btl_hit, GameCamera.Instance.GetPan(Transform.Position));
        var seconds = (MstBulletEnum)bullet.Id is DRAW_ATTACK_AREA_BULLET_ZEUS or DRAW_ATTACK_AREA_BULLET_ZEUS_T
            ? LightningSeconds
            : UsualHitSeconds;
        var scale = 1f;
        var unit = GameManager.Instance.GetUnitBase(number);
        // An intact shield shows an effect of its own, and the time and scale set here also carry
        // over to the hit effect below.
        if (unit.IsAlive() && unit.IsShieldEquip() && !unit.IsShieldBreak())
        {
            (seconds, scale) = (UsualHitSeconds, unit.UnitId == MstUnitEnum.SHIELDGREEK ? GreekShield : 1);
            BattleEffectManager.Instance.CreateEffect(
                "be_cmn_ShieldAntiDraw_a", unit.SceneObject, Vector3.Zero, scale, Playertype, seconds);
        }

        // A living unit carries the effect along, raised by its radius. Piercing bullets and
        // towers get it at the point of entry instead; a number is tried as a tower only if no
        // living unit has it.
        if (unit.IsAlive() && !_piercing.Contains((MstBulletEnum)bullet.Id))
        {
            BattleEffectManager.Instance.CreateEffect(
                bullet.HitEffect, unit.SceneObject, new Vector3(0, unit.GetUnitRadius(), 0), scale, Playertype, seconds);
        }
        else if ((unit.IsAlive() ? unit : (BattleObjectBase?)GameManager.Instance.GetTowerBase(number)) is var target && target.IsAlive())
        {
            BattleEffectManager.Instance.CreateEffect(bullet.HitEffect, SurfaceOf(target), Quaternion.Identity, 0.5f, Playertype, seconds);
        }
    }

    /// <summary>The point of a target that faces the bullet.</summary>
    private Vector3 SurfaceOf(BattleObjectBase target)
    {
        // With the bullet at (0, 0, 5), the centre at (0, 0, 1) and radius 1 the result is (0, 0,
        // 2). A bullet right at the centre has no direction to normalise, so the centre itself is
        // returned.
        var way = Transform.Position - target.GetUnitCenter();
        return target.GetUnitCenter() + (way == Vector3.Zero ? way : Vector3.Normalize(way) * target.GetUnitRadius());
    }

    /// <summary>
    /// Needs a camera, and has one checked for in SetEvent before the handlers that call it are
    /// added.
    /// </summary>
    private void Shake(int id, int enemy) => GameCamera.Instance.ReqCameraShake(id, enemy, Playertype);
}
