/*
 * Drops a balloon by splitting its motion: the flight step gives the place over the ground, while
 * the height comes from a small simulation kept in _velocity and _falling. InitEtc starts that
 * simulation at rest, and UpdatePosition advances it through Fall until a bounce is too weak to
 * count. Death has no fade here and goes straight to the end state.
 */
namespace Qel.Client.App;

/// <summary>A balloon that is dropped: it falls, bounces and lies there until it bursts.</summary>
public sealed class BulletCrownBallon : BulletBase
{
    private const float Radius = 0.5f;
    private const float Gravity = 9.8f;
    private const float Rest = 0.1f;

    private float _velocity;
    private bool _falling;

    protected override void InitEtc(in BulletWork work)
    {
        (_velocity, _falling) = (0, true);
        (Transform.Position, Transform.Rotation) = (StartPos, Quaternion.Identity);
        if (UnitTimerManager.Exists)
            UnitTimerManager.Instance.Play(StartPos with { Y = 2 }, Playertype, ReachTime);
    }

    /// <summary>Over the ground as the simulation has it, in height by itself.</summary>
    protected override void UpdatePosition(float t) =>
        Transform.Position = Vector3.Lerp(PrePos, TgtPos, t) with { Y = _falling ? Fall(Transform.Position.Y) : Transform.Position.Y };

    protected override void UpdateRotation(float t) { }

    protected override IEnumerator DeadLocalStateRoutine()
    {
        DestroyBattleObjectEvent();
        ChangeLocalState(LocalState.End);
        yield break;
    }

    private float Fall(float height)
    {
        var seconds = Time.Delta * BattleLogicManager.Instance.TimeScaleInternalStop;
        _velocity -= Gravity * seconds;
        height += _velocity * seconds;
        if (height > Radius)
            return height;

        // Half the speed survives, turned upward: an impact at -3 leaves with 1.5. An impact at
        // -0.18 leaves only 0.09, below Rest, so the height is frozen at Radius.
        _velocity *= -0.5f;
        _falling = MathF.Abs(_velocity) >= Rest;
        return Radius;
    }
}
