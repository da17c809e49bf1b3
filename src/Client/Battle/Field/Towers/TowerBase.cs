/*
 * Turns the simulation's records of a tower into what is seen of it. InitParameter builds _parts
 * and _omen and must precede Init, which binds the view to one tower and hides it. SetNextStatus
 * then takes the record of a cycle: position and flags hold at once, while state and damaged range
 * wait in _tgt fields. UpdatePlayLocalState runs the step's time frame by frame, and at its end
 * EndUpdateCore takes those targets over and runs the checks. OnUpdate keeps clip speed and pause
 * in line.
 */
namespace Qel.Client.App;

/// <summary>The view of a tower. It is shown one cycle after its creation.</summary>
public partial class TowerBase : BattleObjectBase
{
    private TowerParts _parts = null!; // model creation calls InitParameter first
    private MinionOmen _omen = null!; // the same
    private State _state;
    private State _tgtState;
    private uint _tgtDamagedRangeFlag;
    /// <summary>
    /// Pause as of the last frame, kept so that OnUpdate can tell when it begins or ends.
    /// </summary>
    private bool _pause;

    /// <summary>The numbers are those of the simulation.</summary>
    public enum State
    {
        /// <summary>
        /// SetNextStatus casts the record's number to this enum, so the order from 0 to 4 must stay
        /// as it is.
        /// </summary>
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

    /// <summary>How fast its clips run.</summary>
    internal float SpeedRate { get; private set; } = 1;

    /// <summary>Flags of the latest record; bit n is that of number n.</summary>
    protected uint Flag { get; private set; }

    public State GetState() => _state;

    /// <summary>
    /// The shift binds tighter than the &amp;: with Flag 5 (binary 101), number 2 gives 1 &amp; 1
    /// and so true, number 1 gives 2 &amp; 1 and so false.
    /// </summary>
    public bool IsTowerFlag(TowerFlagType flag) => (Flag >> (int)flag & 1) != 0;

    /// <summary>
    /// SetSize makes the radius half the height, so this is the middle of the tower: a height of 4
    /// puts it 2 above the position.
    /// </summary>
    public override Vector3 GetUnitCenter() => Transform.Position + new Vector3(0, UnitRadius, 0);

    public override int GetColorId() => GameManager.Instance.GetColor(Teamtype, (int)TowerId);

    public override bool IsTower() => true;

    public override bool IsAttackArea(MstAttackAreaEnum area) =>
        area is MstAttackAreaEnum.GROUND or MstAttackAreaEnum.GROUND_AIR;

    public override bool IsAttackTarget(MstAttackTargetEnum target) =>
        target is MstAttackTargetEnum.UNIT_BUILDING or MstAttackTargetEnum.BUILDING;

    /// <summary>A wave of minions is due soon.</summary>
    public bool IsMinionNotice() => _omen.IsNotice;

    /// <summary>A wave is about to come out.</summary>
    public bool IsMinionSally() => _omen.IsSally;

    public void SetTimerSpeedRate(float rate) => _omen.TimerSpeedRate = IsFreeze() ? 0 : rate;

    /// <summary>Where the wave will appear.</summary>
    public void SetMinionOmenGround(IReadOnlyList<Vector2> places) => _omen.SetPlaces(places);

    /// <summary>Takes up the parts of the model.</summary>
    public void InitParameter()
    {
        _parts = new(SceneObject);
        _omen = new(this, _parts);
    }

    public void Init(in MinionBaseWork work)
    {
        TowerId = (MstTowerEnum)work.towerID;
        UniqueId = work.uniqueID;
        LaneId = work.laneID;
        (Teamtype, IsSpTower) = (work.teamType, work.spTowerID > 0);
        // Any team but the visitors' counts as home. The parts are given this value below, so it
        // has to be set before that.
        Playertype = Teamtype == TeamType.TType_Visitor ? PlayerType.PType_Visitor01 : PlayerType.PType_Home01;
        Transform.Position = work.pos.OnField(Transform.Position.Y);
        Transform.Rotation = Angles.Look(GameManager.GetTeamDirection(Teamtype));
        TgtHp = Hp = (int)work.hp;
        MaxHp = (int)work.towerParam.hpMax;
        _parts.Show(false);
        _parts.SetPlayerType(Playertype);
        // Needs TowerId for the master record and Teamtype for the side on which the UI stands; it
        // throws when the tower has no record.
        SetSize();
        SetStartScale();
        _mpAddCount = work.mpAddCount;
        _omen.Take(work);
        _omen.CreateTimer();
    }

    /// <summary>Takes the record of a cycle, for a step of that many seconds.</summary>
    public virtual void SetNextStatus(float deltaTime, in MinionBaseWork work)
    {
        Transform.Position = work.pos.OnField(Transform.Position.Y);
        InitTime(deltaTime);
        _tgtState = (State)work.state;
        TgtHp = (int)work.hp;
        Flag = work.flag;
        _tgtDamagedRangeFlag = work.damagedRangeFlag;
        SpeedRate = CalcSpeed();
        if (SpeedChange)
            _parts.SetSpeed(SpeedRate);
        _omen.Take(work);
        CheckMp(work);
        // Without a target number above 0 the heading stays. The with binds tighter than the
        // minus, so the tower's own height is taken out before subtracting.
        if (work.tgtNo > 0)
            _parts.TurnTo(work.tgtPos.OnField() - Transform.Position with { Y = 0 }, deltaTime);
        // Only the call that brings the count to 2 goes on to show the model and start play.
        if (++UpdateCount != 2)
            return;

        _parts.Show(true);
        _parts.PlayUpper(UnitAnimation.AnimationType.Idle);
        StartEvent();
        ChangeLocalState(LocalState.Play);
    }

    protected override void UpdatePlayLocalState()
    {
        CheckTransparent();
        if (!IsUpdating)
            return;

        var isComplete = UpdateTime();
        _parts.UpdateTurn();
        UpdateUnitObject();
        SetAddColor();
        if (isComplete)
            EndUpdate();
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        var wasPaused = _pause;
        _pause = IsPause();
        // While paused, SpeedRate keeps its last running value; the clips get 0 instead.
        if (!_pause)
            SpeedRate = CalcSpeed();
        if (_pause != wasPaused || (!_pause && SpeedChange))
            SetSpeed(_pause ? 0 : SpeedRate);
        _omen.PlaceTimer();
    }

    protected override void EndUpdateCore()
    {
        // Targets are taken over before the checks, which thus see the state that the step ends
        // in.
        DamagedRangeFlag = _tgtDamagedRangeFlag;
        StateChange();
        _omen.Update();
        CheckUnitCreateIntervalBuff();
        CheckStealth();
        CheckDamage();
        CheckColorStatus();
        if (IsDamage() && Teamtype == GameManager.Instance.MyTeam)
            PlaySe(Audio.SeConstants.se_btl_tower_damage);
        CheckLocalStateReq();
    }

    protected override IEnumerator DeadLocalStateRoutine()
    {
        if (GameCamera.Exists)
            GameCamera.Instance.ReqCameraShake(MstCameraShakeEnum.TOWER_BREAK);
        DeadEvent();
        TurnWhite();
        yield return new TimedWait(0.2f);
        ChangeLocalState(LocalState.End);
    }

    private void SetSpeed(float speed)
    {
        _parts.SetSpeed(speed);
        _omen.SetSpeed(speed);
    }

    private void StateChange()
    {
        if (_state == _tgtState)
            return;

        // Old and new state are compared here, before _state is overwritten. Leaving Attack for
        // Wait after a blow plays the attack clip, leaving it for Search with no attack under way
        // goes back to Idle, and other changes start no clip here.
        if (_state == State.Attack && _tgtState == State.Wait && IsAttacked())
            _parts.PlayUpper(UnitAnimation.AnimationType.Attack);
        else if (_state == State.Attack && _tgtState == State.Search && !IsOnAttack())
            _parts.PlayUpper(UnitAnimation.AnimationType.Idle);

        _state = _tgtState;
        EnterStateEvent();
    }

    private void SetSize()
    {
        var master = MasterdataManager.Get<MstTowerRecord>((int)TowerId)
            ?? throw new InvalidOperationException($"There is no tower {TowerId}.");
        (UnitYPos, UnitHeight, UnitRadius) = (0, master.UnitHeight, master.UnitHeight / 2);
        (UnitAttackYpos, UnitColi) = (master.AttackHeight, master.CollisionRange);
        (UiHeight, UiZpos) = (1.2f, -0.6f * GameManager.GetTeamDirection(Teamtype).Z);
    }
}
