using static Qel.Client.App.UnitAnimation;

namespace Qel.Client.App;

/// <summary>What the unit does, and the clips for it.</summary>
public partial class UnitBase
{
    private readonly StateMachine<UnitState> _stateMachine = new(UnitState.UnitState_None);
    private UnitAnimation? _anim;

    public UnitState CurrentState => _stateMachine.Current;

    public UnitState PrevState { get; private set; }

    /// <summary>The state of the latest record, shown at the end of the step.</summary>
    public UnitState TargetState { get; private set; }

    /// <summary>What was last asked of the model.</summary>
    protected AnimationType NowAnimType { get; private set; } = AnimationType.Idle;

    private AnimationType AbnormalAnimation =>
        IsStun() || IsFreeze() ? AnimationType.Stun : IsKnockBack() ? AnimationType.KnockBack : AnimationType.Idle;

    protected void SetAnimation(AnimationType type)
    {
        NowAnimType = type;
        if (_anim.IsAlive())
            _anim.SetAnimation(type);
    }

    protected virtual void RegistStateMachine()
    {
        _stateMachine.Register(UnitState.UnitState_StartWait, EnterStartWait, exit: ExitStartWait);
        _stateMachine.Register(UnitState.UnitState_Attack, EnterAttack, UpdateAttack, ExitAttack);
        _stateMachine.Register(UnitState.UnitState_Stay, EnterStay);
        _stateMachine.Register(UnitState.UnitState_Walk, EnterWalk, UpdateWalk, ExitWalk);
        _stateMachine.Register(UnitState.UnitState_Abnormal, EnterAbnormal, UpdateAbnormal, ExitAbnormal);
        _stateMachine.Register(UnitState.UnitState_Rush, EnterRush, UpdateRush, ExitRush);
        _stateMachine.Register(UnitState.UnitState_Dead, EnterDead);
        _stateMachine.Register(UnitState.UnitState_Suspend, EnterSuspend, UpdateSuspend, ExitSuspend);
    }

    protected void RegistState(UnitState state, Action? enter = null, Action? update = null, Action? exit = null) =>
        _stateMachine.Register(state, enter, update, exit);

    protected virtual void EnterStartWait()
    {
        RotateEnable = false;
        ForEachAbility(DeployEffect);
        EnterStartWaitStateEvent();
    }

    protected virtual void ExitStartWait() => RotateEnable = true;

    protected virtual void EnterStay() { }

    protected virtual void EnterAttack()
    {
        TurnTo(RotMode.AttackTarget, 180);
        EnterAttackStateEvent();
    }

    protected virtual void UpdateAttack() => ShowAttackRing();

    protected virtual void ExitAttack() { }

    protected virtual void EnterWalk() { }

    protected virtual void UpdateWalk() => TurnTo(RotMode.MoveTarget, 10);

    protected virtual void ExitWalk() { }

    protected virtual void EnterAbnormal() { }

    protected virtual void UpdateAbnormal()
    {
        if (AbnormalAnimation != NowAnimType)
            SetAnimation(AbnormalAnimation);
        if (IsKnockBack())
            TurnTo(RotMode.OppositeWay, 180);
    }

    protected virtual void ExitAbnormal() { }

    protected virtual void EnterRush() => TurnTo(RotMode.MoveTarget, 30);

    protected virtual void UpdateRush() { }

    protected virtual void ExitRush()
    {
        if (_anim.IsAlive())
            _anim.ClearChildEffects();
        ClearEffect();
    }

    protected virtual void EnterDead()
    {
        ProperDead = true;
        if (IsRushDead())
            ReqDead = true;
    }

    protected virtual void EnterSuspend() { }

    protected virtual void UpdateSuspend() { }

    protected virtual void ExitSuspend() { }

    protected virtual void StateChange()
    {
        if (CurrentState == TargetState)
            return;

        if (TargetState > UnitState.UnitState_Init && !UnitDisp)
            Appear();
        PlaySound();
        CheckStatusSE();
        AnimationChange(CurrentState, TargetState);
        PrevState = CurrentState;
        _stateMachine.Next(TargetState);
        EnterStateEvent();
    }

    /// <summary>Chooses the clip for a new state. Some states go on with the old one.</summary>
    protected virtual void AnimationChange(UnitState nowstate, UnitState nextstate) => SetAnimation(nextstate switch
    {
        UnitState.UnitState_Abnormal => AbnormalAnimation,
        UnitState.UnitState_StartWait => AnimationType.Summon,
        UnitState.UnitState_Stay => AnimationType.Idle,
        UnitState.UnitState_Walk => AnimationType.Walk,
        UnitState.UnitState_Attack => AnimationType.Attack,
        UnitState.UnitState_Drawing => AnimationType.Drawing,
        UnitState.UnitState_DrawCharge => AnimationType.DrawCharge,
        UnitState.UnitState_DrawAttack => AnimationType.DrawAttack,
        UnitState.UnitState_DrawMove => AnimationType.DrawMove,
        UnitState.UnitState_Rush => AnimationType.Rush,
        UnitState.UnitState_Dead => AnimationType.Dead,
        UnitState.UnitState_Suspend => AnimationType.Suspend,
        _ => NowAnimType,
    });

    protected virtual void PlaySound()
    {
        if (TargetState == UnitState.UnitState_StartWait && UnitAudio.Exists)
            UnitAudio.Instance.SummonSE(CardId, UnitId, Playertype, GameCamera.Instance.GetPan(Transform.Position));
    }

    private void Appear()
    {
        StartState();
        if (TargetState == UnitState.UnitState_StartWait && GameManager.CheckDeviceSpec(GameManager.DevSpec.Normal))
            StartRoutine(ChangeColorRoutine(Color.White, Color.Black, 0.2f, 0.2f));
    }

    /// <summary>Units that make others announce them.</summary>
    private void CheckOmenUnit()
    {
        if (IsDiffUnitFlag(UnitFlagType.UnitFlag_OmenUnit))
            SetAnimation(IsOmenUnit() ? AnimationType.Sign : AnimationType.Sally);
    }
}
