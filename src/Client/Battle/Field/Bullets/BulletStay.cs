/*
 * Holds a bullet at its end point and runs it through up to two phases. EnterPlayLocalState
 * chooses the first: Effect, a short burst, or directly Area if the reach time is already over or
 * the master names no effect. UpdateEffect counts the burst down and moves on to Area, which opens
 * a circle and its accompanying effect. From then on SetNextStatus hands the circle the times of
 * each record, and the death routine dismisses both.
 */
namespace Qel.Client.App;

/// <summary>An area that stays where it is: something bursts there first, then it works for a while.</summary>
public sealed class BulletStay : BulletBase
{
    private const float LaunchSeconds = 0.7f;

    private readonly StateMachine<BulletStayState> _stateMachine = new(BulletStayState.None);
    private AreaCircleBase? _circle;
    private BattleEffect? _eff;
    private float _circleTimer;
    private float _effectLifeTime;

    private enum BulletStayState
    {
        None,
        Effect,
        Area,
    }

    public override void SetNextStatus(float deltaTime, in BulletWork work)
    {
        // Stored before the base call, because the second record starts the play state there and
        // EnterPlayLocalState reads this value to choose the phase.
        _circleTimer = work.timer;
        base.SetNextStatus(deltaTime, work);
        // The circle counts from the moment of arrival: with a ReachTime of 1, a WorkTime of 5 and
        // a timer of 3 it gets a length of 4 and 2 seconds gone. Before arrival the difference is
        // negative and is held at 0.
        if (_circle.IsAlive())
            _circle.SetNextStatus(deltaTime, WorkTime - ReachTime, MathF.Max(work.timer - work.reachTime, 0));
    }

    protected override void OnDestroyed()
    {
        if (_circle.IsAlive())
            _circle.SceneObject.Destroy();
        base.OnDestroyed();
    }

    protected override void InitEtc(in BulletWork work)
    {
        (Transform.Position, Transform.Rotation) = (EndPos, Quaternion.Identity);
        _stateMachine.Register(BulletStayState.Effect, EnterEffect, UpdateEffect);
        _stateMachine.Register(BulletStayState.Area, EnterArea);
    }

    protected override void EnterPlayLocalState()
    {
        base.EnterPlayLocalState();
        // A bullet first seen after its arrival skips the burst and shows its area at once.
        var isComing = _circleTimer < ReachTime && !string.IsNullOrEmpty(Master.Effect);
        _stateMachine.Next(isComing ? BulletStayState.Effect : BulletStayState.Area);
    }

    protected override void UpdatePlayLocalState()
    {
        base.UpdatePlayLocalState();
        _stateMachine.Update();
        if (_circle.IsAlive())
            _circle.UpdateTimer();
    }

    protected override void UpdatePosition(float t) { }

    protected override void UpdateRotation(float t) { }

    protected override IEnumerator DeadLocalStateRoutine()
    {
        if (_circle.IsAlive())
            _circle.SetOut();
        if (_eff.IsAlive())
            _eff.Destroy();
        return base.DeadLocalStateRoutine();
    }

    private void EnterEffect()
    {
        _effectLifeTime = LaunchSeconds;
        var name = Master.Effect!; // only bullets that have one come to this phase
        BattleEffect.CreateEffectAutoDestroy(
            name, Transform.Position, Quaternion.Identity, Playertype, 1, LaunchSeconds, meshDisable: true);
    }

    private void UpdateEffect()
    {
        var logic = BattleLogicManager.Instance;
        // The burst stands still during a pause and otherwise follows the battle's time scale, so
        // 0.7 seconds last 1.4 at half speed.
        _effectLifeTime -= logic.Pause ? 0 : logic.TimeScaleInternalStop * Time.Delta;
        if (_effectLifeTime < 0)
            _stateMachine.Next(BulletStayState.Area);
    }

    private void EnterArea()
    {
        // Without a record for the circle type neither circle nor effect appears, though the phase
        // stays Area.
        if (MasterdataManager.Get<MstAreaCircleTypeRecord>(Master.AreaCircleType) is not { } circle)
            return;

        OpenCircle();
        _eff = AreaOpening.Show(
            circle, Transform.Position,
            name => BattleEffect.CreateEffect(name, TgtPos with { Y = 0.01f }, Quaternion.Identity, 2 * Master.Size));
    }

    /// <summary>Its clock covers the time for which the area works.</summary>
    private void OpenCircle()
    {
        _circle = CastCircleManager.Exists
            ? CastCircleManager.Instance.CreateAreaCircle((MstAreaCircleTypeEnum)Master.AreaCircleType)
            : null;
        if (!_circle.IsAlive())
            return;

        // Size serves as a radius, so the scale is the diameter: 1.5 gives 3.
        _circle.Transform.LocalScale = new(2 * Master.Size);
        _circle.Transform.LocalEulerAngles = new(0, 0, GameManager.Instance.MyTeam == BtlLogicEnum.TeamType.TType_Visitor ? 180 : 0);
        _circle.SetTeamColor(GameManager.Instance.GetColor(Playertype));
        _circle.UpdatePosition(StartPos, TgtPos);
        _circle.SetIn();
        _circle.StartTime(0, ReachTime);
    }
}
