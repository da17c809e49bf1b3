/*
 * Plays the simulation's records of a unit as smooth movement and changes of state. Init binds the
 * view to a unit and resets it, SetNextStatus takes a record as the target of a step,
 * UpdatePlayLocalState moves toward it frame by frame, and EndUpdateCore then turns the targets
 * into the shown flags, state and hit points. Those shown values thus lag behind the record until
 * the step is over. Subclasses hook in through InitEtc, SetNextStatusEtc and the Enter methods,
 * which RegistStateMachine ties to the states.
 */
using System.Collections;
using System.Numerics;
using Qel.Engine;
using Qel.Shared.Master;
using static Qel.Client.App.BtlLogicEnum;

namespace Qel.Client.App;

/// <summary>The view of a unit or building.</summary>
public class UnitBase : BattleObjectBase
{
    private readonly StateMachine<UnitState> _stateMachine = new(UnitState.UnitState_None);
    private ulong _tgtUnitFlag;
    private int _tgtHp;
    private Vector3 _prePos;
    private Vector3 _tgtPos;
    /// <summary>
    /// Set once StartEvent has run, so that it runs once for a bound unit; Init clears it for the
    /// next.
    /// </summary>
    private bool _unitDisp;

    public int UnitNo { get; private set; }

    /// <summary>
    /// Set it before Init, which looks up the master record by it and throws when there is none.
    /// </summary>
    public MstUnitEnum UnitId { get; set; }

    public MstCardEnum CardId { get; private set; }

    public MstDrawEnum DrawId { get; private set; }

    /// <summary>The present cycle had a record for it.</summary>
    public bool UpdateFlag { get; set; }

    public UnitState CurrentState => _stateMachine.Current;

    public UnitState PrevState { get; private set; }

    /// <summary>The state of the latest record, shown at the end of the step.</summary>
    public UnitState TargetState { get; private set; }

    public int Level { get; private set; }

    /// <summary>Flags as shown; bit n is that of number n.</summary>
    protected ulong UnitFlag { get; private set; }

    /// <summary>The flags that the last complete step has changed.</summary>
    protected ulong DiffUnitFlag { get; private set; }

    public bool IsUnitFlag(UnitFlagType flag) => (UnitFlag >> (int)flag & 1) != 0;

    public bool IsDiffUnitFlag(UnitFlagType flag) => (DiffUnitFlag >> (int)flag & 1) != 0;

    public override Vector3 GetUnitCenter() => Transform.Position + new Vector3(0, UnitHeight / 2, 0);

    /// <summary>
    /// GROUND and AIR ask where the unit moves, GROUND_AIR reaches both, and other values reach
    /// nothing.
    /// </summary>
    public override bool IsAttackArea(MstAttackAreaEnum area) => area switch
    {
        MstAttackAreaEnum.GROUND => Master.ActiveArea == MstActiveAreaEnum.GROUND,
        MstAttackAreaEnum.AIR => Master.ActiveArea == MstActiveAreaEnum.AIR,
        _ => area == MstAttackAreaEnum.GROUND_AIR,
    };

    /// <summary>
    /// Goes by the shown flags, so a record that changes the building flag counts from the end of
    /// its step.
    /// </summary>
    public override bool IsAttackTarget(MstAttackTargetEnum target) => target switch
    {
        MstAttackTargetEnum.BUILDING => IsUnitFlag(UnitFlagType.UnitFlag_Building),
        MstAttackTargetEnum.UNIT => !IsUnitFlag(UnitFlagType.UnitFlag_Building),
        _ => target == MstAttackTargetEnum.UNIT_BUILDING,
    };

    public override bool IsDrawUnit() => DrawId != 0;

    private MstUnitRecord Master =>
        BattleMaster.Get<MstUnitRecord>((int)UnitId) ?? throw new InvalidOperationException($"There is no unit {UnitId}.");

    /// <summary>Binds a new or pooled view to a unit.</summary>
    public void Init(in UnitBaseWork work)
    {
        // A pooled view may still stand in its last unit's state; from None, the first real state
        // counts as a change again.
        _stateMachine.Set(UnitState.UnitState_None);
        (UnitNo, CardId, Playertype) = (work.unitNo, (MstCardEnum)work.cardID, work.playerType);
        Teamtype = GameManager.GetTeamType(Playertype);
        Level = Math.Max(work.unitLv, (byte)1);
        _tgtHp = Hp = (int)work.hp;
        MaxHp = work.param.mHpMax;
        // Both start equal, so the first step reports just the flags that have changed since now.
        UnitFlag = _tgtUnitFlag = work.Flags();
        _unitDisp = false;

        var master = Master;
        DrawId = (MstDrawEnum)master.DrawId;
        (UnitYPos, UnitRadius, UnitHeight) = (master.FlightHeight, master.UnitRadius, master.UnitHeight);
        (UnitAttackYpos, UiHeight, UnitColi) = (master.AttackHeight, master.UiHeight, master.CollisionRange);
        Transform.Position = work.currentPos.OnField(Transform.Position.Y);
        Transform.Rotation = Angles.Look(GameManager.GetTeamDirection(Playertype));
        // Last, so that subclasses find ids, sizes and place already set.
        InitEtc(work);
    }

    /// <summary>Takes the record of a cycle, for a step of that many seconds.</summary>
    public void SetNextStatus(float deltaTime, in UnitBaseWork work)
    {
        UpdateFlag = true;
        // Start from where the view stands now and not from the old target, so a step cut short
        // goes on without a jump.
        _prePos = Transform.Position;
        _tgtPos = work.currentPos.OnField();
        InitTime(deltaTime);
        TargetState = work.state;
        _tgtHp = (int)work.hp;
        MaxHp = work.param.mHpMax;
        _tgtUnitFlag = work.Flags();
        // While the records say None, the view stays out of Play and isn't moved.
        if (IsInit() && TargetState != UnitState.UnitState_None)
            ChangeLocalState(LocalState.Play);
        SetNextStatusEtc(work);
    }

    /// <summary>The unit is drawing and wants the line that it draws.</summary>
    public virtual bool NeedDrawDir() => false;

    protected virtual void InitEtc(in UnitBaseWork work) { }

    protected virtual void SetNextStatusEtc(in UnitBaseWork work) { }

    protected override void AwakeObject()
    {
        base.AwakeObject();
        RegistStateMachine();
    }

    protected virtual void RegistStateMachine()
    {
        _stateMachine.Register(UnitState.UnitState_StartWait, EnterStartWait);
        _stateMachine.Register(UnitState.UnitState_Attack, EnterAttack);
        _stateMachine.Register(UnitState.UnitState_Dead, EnterDead);
    }

    protected virtual void EnterStartWait() => EnterStartWaitStateEvent();

    protected virtual void EnterAttack() => EnterAttackStateEvent();

    protected virtual void EnterDead()
    {
        ProperDead = true;
        if (IsUnitFlag(UnitFlagType.UnitFlag_RushDead))
            ReqDead = true;
    }

    protected override void UpdatePlayLocalState()
    {
        if (!IsUpdating)
            return;

        var isComplete = UpdateTime();
        _stateMachine.Update();
        // Halfway from X 2 to X 4 gives 3. The height comes from UnitYPos and not from the path.
        Transform.Position = Vector3.Lerp(_prePos, _tgtPos, NowTimeRate) with { Y = UnitYPos };
        if (isComplete)
            EndUpdate();
    }

    protected override void EndUpdateCore()
    {
        // XOR before the old flags are overwritten: 0110 to 0011 gives 0101, the two bits that
        // differ. StateChange comes after the flags, so EnterDead sees a RushDead flag from the
        // same record; Hp follows it, so state events still see the old value.
        DiffUnitFlag = UnitFlag ^ _tgtUnitFlag;
        UnitFlag = _tgtUnitFlag;
        StateChange();
        Hp = _tgtHp;
        CheckLocalStateReq();
    }

    protected virtual void StateChange()
    {
        if (CurrentState == TargetState)
            return;

        if (TargetState > UnitState.UnitState_Init && !_unitDisp)
        {
            StartEvent();
            _unitDisp = true;
        }

        PrevState = CurrentState;
        _stateMachine.Next(TargetState);
        EnterStateEvent();
    }

    protected override IEnumerator DeadLocalStateRoutine()
    {
        // Without ProperDead, which EnterDead sets, the view ends with no event and no wait.
        if (ProperDead)
        {
            DeadEvent();
            yield return new TimedWait(0.1f);
        }

        ChangeLocalState(LocalState.End);
    }
}
