/*
 * Drives the unit through its states and picks the model's clip for each. A record sets
 * TargetState ahead of time, and StateChange later moves the state machine there, with the sound
 * and the clip going before the state's own enter method. The Enter, Update and Exit methods are
 * virtual hooks which RegistStateMachine ties to the states, so subclasses change behaviour by
 * overriding them. Flags go through the same two stages: TakeFlags stores them and ShowFlags
 * publishes them together with what changed.
 */
using static Qel.Client.App.BtlLogicEnum.UnitFlagType;
using static Qel.Client.App.UnitAnimation;

namespace Qel.Client.App;

/// <summary>What the unit does and what befalls it, and the clips for it. Flags are those of the last complete step.</summary>
public partial class UnitBase
{
    /// <summary>
    /// Starts in None, so the first other TargetState counts as a change and runs its enter method.
    /// </summary>
    private readonly StateMachine<UnitState> _stateMachine = new(UnitState.UnitState_None);
    private UnitAnimation? _anim;
    private ulong _tgtUnitFlag;
    private uint _tgtDamagedRangeFlag;

    /// <summary>
    /// Lags behind TargetState until StateChange has run.
    /// </summary>
    public UnitState CurrentState => _stateMachine.Current;

    public UnitState PrevState { get; private set; }

    /// <summary>The state of the latest record, shown at the end of the step.</summary>
    public UnitState TargetState { get; private set; }

    /// <summary>What was last asked of the model.</summary>
    protected AnimationType NowAnimType { get; private set; } = AnimationType.Idle;

    /// <summary>Bit n is the flag of number n.</summary>
    public ulong UnitFlag { get; private set; }

    /// <summary>The flags that the last complete step has changed.</summary>
    protected ulong DiffUnitFlag { get; private set; }

    /// <summary>
    /// Stun and freeze win over knockback when both are on. With none of them the unit idles, even
    /// though it is still in the abnormal state.
    /// </summary>
    private AnimationType AbnormalAnimation =>
        IsStun() || IsFreeze() ? AnimationType.Stun : IsKnockBack() ? AnimationType.KnockBack : AnimationType.Idle;

    public bool IsUnitFlag(UnitFlagType flag) => (UnitFlag >> (int)flag & 1) != 0;

    /// <summary>
    /// Says that a flag has flipped, not in which direction.
    /// </summary>
    public bool IsDiffUnitFlag(UnitFlagType flag) => (DiffUnitFlag >> (int)flag & 1) != 0;

    public override bool IsBuffAttackInterval() => IsUnitFlag(UnitFlag_BuffAtkInterval);

    public override bool IsBuffSpeed() => IsUnitFlag(UnitFlag_BuffSpd);

    public override bool IsRushBuff() => IsUnitFlag(UnitFlag_MinionRushBuff);

    public override bool IsDebuffAttackInterval() => IsUnitFlag(UnitFlag_DebuffAtkInterval);

    public override bool IsDebuffSpeed() => IsUnitFlag(UnitFlag_DebuffSpd);

    public override bool IsStealth() => IsUnitFlag(UnitFlag_Stealth);

    public override bool IsSkillStealth() => IsUnitFlag(UnitFlag_SkillStealth);

    public override bool IsStun() => IsUnitFlag(UnitFlag_Stun);

    public override bool IsFreeze() => IsUnitFlag(UnitFlag_Freeze);

    public override bool IsRecovery() => IsUnitFlag(UnitFlag_Recovery);

    public override bool IsSealedDraw() => IsUnitFlag(UnitFlag_SealedDraw);

    public override bool IsKnockBack() => IsUnitFlag(UnitFlag_Knockbacked);

    /// <summary>
    /// Any one kind of damage is enough, and the checks stop at the first that holds.
    /// </summary>
    public override bool IsDamage() => IsNearDamage() || IsLongDamage() || IsDrawBreakDamage() || IsGroundDamage();

    public bool IsDrawBreakDamage() => IsDamagedBy(AttackFlag.AtkFlag_DrawBreak);

    public bool IsAttacked() => IsUnitFlag(UnitFlag_Attacked);

    public bool IsShieldEquip() => IsUnitFlag(UnitFlag_ShieldEquip);

    public bool IsShieldBreak() => IsUnitFlag(UnitFlag_ShieldBreak);

    public bool IsAutoCreate() => IsUnitFlag(UnitFlag_AutoCreate);

    public bool IsBuilding() => IsUnitFlag(UnitFlag_Building);

    public bool IsOmenUnit() => IsUnitFlag(UnitFlag_OmenUnit);

    public bool IsRushDead() => IsUnitFlag(UnitFlag_RushDead);

    public bool IsSuicide() => IsUnitFlag(UnitFlag_Suicide);

    public bool IsDrawBreak() => IsUnitFlag(UnitFlag_DrawBreak);

    public bool IsSuspend() => IsUnitFlag(UnitFlag_Suspend);

    public bool IsImbibed() => IsUnitFlag(UnitFlag_Imbibed);

    public bool IsOmenMpAdd() => IsUnitFlag(UnitFlag_OmenMpAdd);

    public bool IsSkillDash() => IsUnitFlag(UnitFlag_SkillDash);

    public bool IsDash() => IsUnitFlag(UnitFlag_Dash);

    public bool IsDrawCancel() => IsUnitFlag(UnitFlag_DrawCancel);

    public bool IsBarrier() => IsUnitFlag(UnitFlag_Barrier);

    protected override bool CheckDamageFlag() => IsDamage();

    protected void SetAnimation(AnimationType type)
    {
        // Noted even when there is no model, so comparisons with NowAnimType work without one.
        NowAnimType = type;
        if (_anim.IsAlive())
            _anim.SetAnimation(type);
    }

    /// <summary>
    /// An override that leaves out the base call loses these hooks. The drawing states have clips
    /// in AnimationChange but no entry here; RegistState can add them.
    /// </summary>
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
        // Comes before the arrival marks, because LookAt allows turning again. Without a tower to
        // look at, the unit keeps its direction until ExitStartWait.
        RotateEnable = false;
        if (_marks.ShowArrival() is { } tower)
            LookAt(tower);
        EnterStartWaitStateEvent();
    }

    protected virtual void ExitStartWait() => RotateEnable = true;

    protected virtual void EnterStay() { }

    protected virtual void EnterAttack()
    {
        // Two directions are at most 180 degrees apart, so this limit lets it face the target in a
        // single frame.
        TurnTo(RotMode.AttackTarget, 180);
        EnterAttackStateEvent();
    }

    protected virtual void UpdateAttack()
    {
        // Runs in each update of the attack, so the second test limits the mark to the step in
        // which the blow begins.
        if (IsAttacked() && IsDiffUnitFlag(UnitFlag_Attacked))
            _marks.ShowBlow(AttackTgtPos);
    }

    protected virtual void ExitAttack() { }

    protected virtual void EnterWalk() { }

    /// <summary>
    /// Set again in each update, which also takes over from a mode left by another state. At 10
    /// degrees a frame, a right angle takes nine frames.
    /// </summary>
    protected virtual void UpdateWalk() => TurnTo(RotMode.MoveTarget, 10);

    protected virtual void ExitWalk() { }

    protected virtual void EnterAbnormal() { }

    protected virtual void UpdateAbnormal()
    {
        // The cause can change within the state, say from stun to knockback, without StateChange
        // being run. Comparing first keeps the same clip from being set anew in each update.
        if (AbnormalAnimation != NowAnimType)
            SetAnimation(AbnormalAnimation);
        // Looking against its movement, the unit faces the side it is pushed from.
        if (IsKnockBack())
            TurnTo(RotMode.OppositeWay, 180);
    }

    protected virtual void ExitAbnormal() { }

    /// <summary>
    /// Three times the turning rate of a walk, so it swings round sooner.
    /// </summary>
    protected virtual void EnterRush() => TurnTo(RotMode.MoveTarget, 30);

    protected virtual void UpdateRush() { }

    protected virtual void ExitRush()
    {
        // Effects sit in two places, on the model and directly on the unit, and each needs its own
        // call.
        if (_anim.IsAlive())
            _anim.ClearChildEffects();
        ClearEffect();
    }

    protected virtual void EnterDead()
    {
        // Marks a death reached through the state machine; death routines can test it to decide
        // whether to play their show.
        ProperDead = true;
        if (IsRushDead())
            ReqDead = true;
    }

    protected virtual void EnterSuspend() { }

    protected virtual void UpdateSuspend() { }

    protected virtual void ExitSuspend() { }

    protected virtual void StateChange()
    {
        // A repeated state isn't entered again, so its enter method and clip don't restart.
        if (CurrentState == TargetState)
            return;

        // Depends on the order of the enum: states up to Init don't make the unit appear. UnitDisp
        // keeps it from appearing twice.
        if (TargetState > UnitState.UnitState_Init && !UnitDisp)
            Appear();
        PlaySound();
        CheckStatusSE();
        // Goes before Next, so an enter method that sets a clip of its own has the last word.
        AnimationChange(CurrentState, TargetState);
        // Must be read before Next, which moves CurrentState on.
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
        // Other states make no sound here. The pan comes from where the unit stands.
        if (TargetState == UnitState.UnitState_StartWait && UnitAudio.Exists)
            UnitAudio.Instance.SummonSE(CardId, UnitId, Playertype, GameCamera.Instance.GetPan(Transform.Position));
    }

    private void InitFlags(in UnitBaseWork work)
    {
        TakeFlags(work);
        UnitFlag = _tgtUnitFlag;
        // Nothing has changed yet at the start, so effects tied to a change stay quiet for flags
        // that begin switched on.
        DiffUnitFlag = 0;
        DamagedRangeFlag = _tgtDamagedRangeFlag;
    }

    /// <summary>
    /// A later record replaces an earlier one that hasn't been published, so a flag that came and
    /// went in between leaves no trace.
    /// </summary>
    private void TakeFlags(in UnitBaseWork work) => (_tgtUnitFlag, _tgtDamagedRangeFlag) = (work.Flags(), work.recvAtkFlag);

    private void ShowFlags()
    {
        // Compares old with new, so it has to precede the assignment below. Going from 1100 to
        // 1010 leaves 0110.
        DiffUnitFlag = UnitFlag ^ _tgtUnitFlag;
        (UnitFlag, DamagedRangeFlag) = (_tgtUnitFlag, _tgtDamagedRangeFlag);
    }

    private void LookAt(Vector3 place)
    {
        RotateEnable = true;
        // Worked out once: if the unit moves afterwards, it keeps this direction and doesn't
        // follow the place.
        TgtDirection = place - Transform.Position;
        TurnTo(RotMode.TgtDirection, 180);
    }

    private void Appear()
    {
        StartState();
        // Units created automatically get another summon scale name, chosen by whether they act in
        // the air.
        if (IsAutoCreate() && _anim.IsAlive())
            _anim.ScaleSummonName = Master.ActiveArea == MstActiveAreaEnum.AIR ? "SummonFly" : "SummonHouseUnit";
        if (TargetState == UnitState.UnitState_StartWait && GameManager.CheckDeviceSpec(GameManager.DevSpec.Normal))
            StartRoutine(ChangeColorRoutine(Color.White, Color.Black, 0.2f, 0.2f));
    }

    /// <summary>Units that make others announce them.</summary>
    private void CheckOmenUnit()
    {
        // The flag coming on plays Sign and its going off plays Sally; while it is unchanged the
        // current clip is left alone.
        if (IsDiffUnitFlag(UnitFlag_OmenUnit))
            SetAnimation(IsOmenUnit() ? AnimationType.Sign : AnimationType.Sally);
    }
}
