/*
 * Turns the model on a bullet's object into a ticking bomb. The bullet calls Init, which sets the
 * material by team and shooter, turns the bullet and hangs a spark on the fuse. OnUpdate waits
 * until that bullet plays, then starts BurnDown once; the routine shows a timer and fits two clips
 * into the bullet's ReachTime.
 */
using static Qel.Client.App.UnitAnimation;

namespace Qel.Client.App;

/// <summary>Makes a bomb of a unit's model: it burns down beside its bullet, and its last clip ends with the fuse.</summary>
public sealed class BulletKingCrown : QelBehaviour
{
    private const float FallSpeed = 1.5f;
    private const float FastestCount = 3;

    private BulletBase? _bullet;
    private SceneObject? _spark;
    private bool _isPlayAnimation;

    public void Init()
    {
        _bullet = SceneObject.Get<BulletBase>()!; // the bullet calls this
        var shooter = GameManager.Instance.GetUnitBase(_bullet.ShootNo);
        // The shooter may be gone by now; its unit id is then given as 0.
        if (SceneObject.Get<UnitMaterial>() is { } material)
            material.ChangeMaterial(GameManager.Instance.GetColor(_bullet.Playertype, shooter.IsAlive() ? (int)shooter.UnitId : 0));
        _bullet.SetRotationMyTeamDirection();
        if (SceneObject.FindPath(UnitObjectIdleEffect.FuseEnd) is var fuse && fuse.IsAlive())
            _spark = AssetManager.Instance.Instantiate(BattleEffect.Path + UnitObjectIdleEffect.FuseSpark, fuse);
    }

    protected override void OnUpdate()
    {
        if (_isPlayAnimation || !_bullet.IsAlive() || !_bullet.IsPlay())
            return;

        _isPlayAnimation = true;
        StartRoutine(BurnDown(_bullet.ReachTime));
    }

    /// <summary>The model goes back to its pool without the spark.</summary>
    protected override void OnDestroyed()
    {
        if (_spark.IsAlive())
            _spark.Destroy();
        base.OnDestroyed();
    }

    private IEnumerator BurnDown(float seconds)
    {
        if (UnitTimerManager.Exists)
        {
            var place = Transform.Position with { Y = 1.5f };
            UnitTimerManager.Instance.Play(place, _bullet!.Playertype, seconds); // set by Init
        }

        if (SceneObject.Get<UnitAnimation>() is not { } anim)
            yield break;

        // Speeding up shortens the wait as well: a clip of 3 seconds at 1.5 takes 2.
        var fall = anim.GetAnimationLength(AnimationType.Dead) / FallSpeed;
        anim.SetAnimationSpeed(AnimationType.Dead, FallSpeed);
        anim.SetAnimation(AnimationType.Dead);
        yield return new TimedWait(fall);

        // The Count clip is stretched over what the fall leaves: of 5 seconds a fall of 1 leaves
        // 4, so a clip of 2 runs at 0.5. With nothing left the division would give an infinite or
        // negative speed, hence FastestCount.
        var rest = seconds - fall;
        anim.SetAnimationSpeed(AnimationType.Count, rest > 0 ? anim.GetAnimationLength(AnimationType.Count) / rest : FastestCount);
        anim.SetAnimation(AnimationType.Count);
    }
}
