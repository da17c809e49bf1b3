using System.Collections;
using System.Numerics;
using Qel.Engine;
using Qel.Shared.Master;
using static Qel.Client.App.BtlLogicEnum;

namespace Qel.Client.App;

/// <summary>The view of a tower. It is shown one cycle after its creation.</summary>
public class TowerBase : BattleObjectBase
{
    private const float NoticeSeconds = 4;
    private const float SallySeconds = 1;

    private State _state;
    private State _tgtState;
    private int _tgtHp;
    private float _minionInterval;
    private float _minionCreateTimer;

    /// <summary>The numbers are those of the simulation.</summary>
    public enum State
    {
        Search,
        Wait,
        Abnormal,
        Dead,
        Attack,
    }

    public MstTowerEnum TowerId { get; private set; }

    public int UniqueId { get; private set; }

    public int LaneId { get; private set; }

    /// <summary>The tower of the player's deck.</summary>
    public bool IsSpTower { get; private set; }

    /// <summary>The present cycle had a record for it.</summary>
    public bool UpdateFlag { get; set; }

    public int UpdateCount { get; private set; }

    /// <summary>How fast its minion timer runs.</summary>
    protected float TimerSpeedRate { get; private set; } = 1;

    /// <summary>Where the minions of the coming wave will appear; empty while that isn't known.</summary>
    protected IReadOnlyList<Vector2> MinionPos { get; set; } = [];

    /// <summary>Flags of the latest record; bit n is that of number n.</summary>
    protected uint Flag { get; private set; }

    public State GetState() => _state;

    public bool IsTowerFlag(TowerFlagType flag) => (Flag >> (int)flag & 1) != 0;

    /// <summary>A wave is due soon.</summary>
    public bool IsMinionNotice() => _minionInterval <= _minionCreateTimer + NoticeSeconds;

    /// <summary>A wave is about to come out.</summary>
    public bool IsMinionSally() => _minionInterval <= _minionCreateTimer + SallySeconds;

    public void SetTimerSpeedRate(float rate) =>
        TimerSpeedRate = IsTowerFlag(TowerFlagType.TowerFlag_Freeze) ? 0 : rate;

    /// <summary>The first call for a wave counts.</summary>
    public void SetMinionOmenGround(IReadOnlyList<Vector2> places)
    {
        if (MinionPos.Count == 0)
            MinionPos = places;
    }

    public override Vector3 GetUnitCenter() => Transform.Position + new Vector3(0, UnitRadius, 0);

    public override bool IsTower() => true;

    public override bool IsAttackArea(MstAttackAreaEnum area) =>
        area is MstAttackAreaEnum.GROUND or MstAttackAreaEnum.GROUND_AIR;

    public override bool IsAttackTarget(MstAttackTargetEnum target) =>
        target is MstAttackTargetEnum.UNIT_BUILDING or MstAttackTargetEnum.BUILDING;

    /// <summary>Takes up the parts of the model.</summary>
    public virtual void InitParameter() { }

    public virtual void Init(in MinionBaseWork work)
    {
        (TowerId, UniqueId, LaneId) = ((MstTowerEnum)work.towerID, work.uniqueID, work.laneID);
        (Teamtype, IsSpTower) = (work.teamType, work.spTowerID > 0);
        Playertype = Teamtype == TeamType.TType_Visitor ? PlayerType.PType_Visitor01 : PlayerType.PType_Home01;
        (_minionInterval, _minionCreateTimer) = (work.towerParam.minionInterval, work.minionCreateTimer);
        _tgtHp = Hp = (int)work.hp;
        MaxHp = (int)work.towerParam.hpMax;
        SetSize();
        Transform.Position = work.pos.OnField(Transform.Position.Y);
        Transform.Rotation = Angles.Look(GameManager.GetTeamDirection(Teamtype));
    }

    /// <summary>Takes the record of a cycle, for a step of that many seconds.</summary>
    public virtual void SetNextStatus(float deltaTime, in MinionBaseWork work)
    {
        UpdateFlag = true;
        InitTime(deltaTime);
        _tgtState = (State)work.state;
        _tgtHp = (int)work.hp;
        Flag = work.flag;
        (_minionInterval, _minionCreateTimer) = (work.towerParam.minionInterval, work.minionCreateTimer);
        if (!IsMinionNotice())
            MinionPos = [];
        if (++UpdateCount != 2)
            return;

        StartEvent();
        ChangeLocalState(LocalState.Play);
    }

    protected override void EndUpdateCore()
    {
        StateChange();
        Hp = _tgtHp;
        CheckLocalStateReq();
    }

    protected override IEnumerator DeadLocalStateRoutine()
    {
        DeadEvent();
        yield return new TimedWait(0.2f);
        ChangeLocalState(LocalState.End);
    }

    private void StateChange()
    {
        if (_state == _tgtState)
            return;

        if (_state == State.Attack && _tgtState == State.Wait && IsTowerFlag(TowerFlagType.TowerFlag_Attacked))
            EnterAttackStateEvent();
        _state = _tgtState;
        EnterStateEvent();
    }

    private void SetSize()
    {
        var master = BattleMaster.Get<MstTowerRecord>((int)TowerId)
            ?? throw new InvalidOperationException($"There is no tower {TowerId}.");
        (UnitYPos, UnitHeight, UnitRadius) = (0, master.UnitHeight, master.UnitHeight / 2);
        (UnitAttackYpos, UnitColi) = (master.AttackHeight, master.CollisionRange);
        (UiHeight, UiZpos) = (1.2f, -0.6f * GameManager.GetTeamDirection(Teamtype).Z);
    }
}
