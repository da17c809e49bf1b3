/*
 * Turns a landed bullet into an area. Phase 1 runs Open, which ends the first bullet, builds a
 * ground marker and its effect (or a healing ring for one draw), may strike a rectangle, and hands
 * over to the second bullet. While the bullet plays, its updates drive the marker's timer; phase 0
 * takes marker and effect away again. On death the marker gets time to close, and OnDestroyed
 * clears up whatever is left.
 */
namespace Qel.Client.App;

/// <summary>Opens an area where it lands.</summary>
public sealed class DrawBulletEffectArea : DrawBulletBase
{
    private const float CloseSeconds = 2;
    private const float NearGround = 0.05f;

    /// <summary>Size of the effect that is stretched over a rectangle.</summary>
    private const float EffectWidth = 8;
    private const float EffectDepth = 2;

    private AreaCircleBase? _goArea;
    private BattleEffect? _eff;

    protected override bool SwitchesBullet => false;

    /// <summary>
    /// Before the area opens there is no marker, and the times are passed over.
    /// </summary>
    protected override void SetNextStatusEtc(float deltaTime, in DrawBulletWork work) =>
        _goArea.IfAlive()?.SetNextStatus(deltaTime, work.workTimer, work.timer);

    protected override void UpdatePlayLocalState()
    {
        base.UpdatePlayLocalState();
        _goArea.IfAlive()?.UpdateTimer();
    }

    protected override void UpdatePosition(float t)
    {
        if (Orbit != OrbitType.Bg)
        {
            base.UpdatePosition(t);
            return;
        }

        // This orbit has no flight: the bullet sits on its target whatever t is, and an open
        // marker is moved along in ground coordinates.
        Transform.Position = TgtPos;
        if (_goArea.IsAlive())
            _goArea.Rect.AnchoredPosition = Ground.GetGroundPosFFromUnitPos(TgtPos);
    }

    protected override void ChangePhase(int next)
    {
        if (next == 1)
        {
            DrawCameraEnd = true;
            if (Bullet2 is { } bullet)
                Open(bullet);
        }
        else if (next == 0)
        {
            Remove();
            ClearEvent();
            HidePartsOf(Bullet, isHidden: false);
            UseOrbitOf(Bullet);
        }
    }

    protected override IEnumerator DeadLocalStateRoutine()
    {
        _eff.IfAlive()?.Destroy();
        _eff = null; // others may use it before the marker has closed
        if (_goArea.IsAlive())
        {
            // The wait gives the closing that SetOut starts its two seconds; without a living
            // marker the routine goes straight on.
            _goArea.SetOut();
            yield return new TimedWait(CloseSeconds);
        }

        Remove();
        yield return base.DeadLocalStateRoutine();
    }

    protected override void OnDestroyed()
    {
        // The object can go before the death routine has finished. Remove nulls both fields, so a
        // second call does nothing.
        Remove();
        base.OnDestroyed();
    }

    private void Remove()
    {
        _eff.IfAlive()?.SceneObject.Destroy();
        _goArea.IfAlive()?.SceneObject.Destroy();
        (_eff, _goArea) = (null, null);
    }

    private void Open(MstBulletRecord bullet)
    {
        // DeadEvent and HidePartsOf need the first bullet, so both come before UseBullet2 at the
        // end. Remove clears an area that is still open, which would otherwise lose its only
        // reference.
        DeadEvent();
        HidePartsOf(Bullet);
        Remove();
        if ((MstDrawEnum)DrawId == MstDrawEnum.DRAW_LAKSHMI)
        {
            BattleEffect.CreateEffectAutoDestroy(
                BattleEffect.EffectKind.HealRing, EndPos with { Y = NearGround }, Quaternion.Identity, Playertype, 2 * bullet.Size, 1.5f);
            if (HitTargets is [var first, ..])
                GameManager.Instance.GetUnitBase(first).IfAlive()?.AddUnitObject(new UnitObjectDrawRecover());
        }
        else if (MasterdataManager.Get<MstAreaCircleTypeRecord>(bullet.AreaCircleType) is { } type)
        {
            // Passes a diameter: a bullet of size 3 gives 6, which CreateArea halves to 3 again
            // for the marker but uses in full for the effect.
            CreateArea(type, 2 * bullet.Size);
        }

        if (bullet.BulletType == MstBulletTypeEnum.DRAW_ATTACK_PARALLEL_RECT_AREA)
            StrikeRectangle(bullet);
        UseBullet2();
    }

    private void CreateArea(MstAreaCircleTypeRecord type, float scale)
    {
        _goArea = CastCircleManager.Exists ? CastCircleManager.Instance.CreateAreaCircle((MstAreaCircleTypeEnum)type.Id) : null;
        // Without a marker no opening effect is shown either, and the bullet's rotation is left as
        // it was.
        if (!_goArea.IsAlive())
            return;

        IsRotation = false;
        var place = Transform.Position;
        _goArea.Rect.AnchoredPosition = Ground.GetGroundPosFFromUnitPos(place);
        _goArea.SetScale(scale / 2, Draw);
        _goArea.SetTeamColor(GameManager.Instance.GetColor(Playertype));
        _goArea.SetIn();
        // Passing the time already lived lets the marker start part of the way through, as with 2
        // of 8 seconds gone.
        _goArea.StartTime(NowLifeTime, MaxLifeTime);
        _eff = AreaOpening.Show(type, place, name => BattleEffect.CreateEffect(name, place, Quaternion.Identity, scale));
    }

    /// <summary>A strike over a rectangle in front of the unit.</summary>
    private void StrikeRectangle(MstBulletRecord bullet)
    {
        // X is the start's and Z the end's, which puts the place straight ahead: from (3, 0, -5)
        // to (1, 0, 4) it is (3, 0.05, 4).
        var place = new Vector3(StartPos.X, NearGround, EndPos.Z);
        RectAttackArea.Create(place, Vector3.UnitZ, Draw.EffectWidth, Draw.EffectHeight);
        var effect = string.IsNullOrEmpty(bullet.Effect)
            ? null
            : BattleEffect.CreateEffect(bullet.Effect, place, Quaternion.Identity, 1, 2);
        // Scales by wanted size over the effect's own: a width of 4 gives 4 / 8 = 0.5 in X, a
        // height of 6 gives 6 / 2 = 3 in Z.
        if (effect.IsAlive())
            effect.Transform.LocalScale *= new Vector3(Draw.EffectWidth / EffectWidth, 1, Draw.EffectHeight / EffectDepth);
    }
}
