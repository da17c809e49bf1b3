/*
 * Shows a cannon from the simulation's records. InitParameter must come first, since Init already
 * uses the model's parts; then SetNextStatus takes one record per cycle. The first record leaves
 * the model hidden, and the second shows it and starts play. A shot is noticed when a record
 * arrives, where the cannon turns to its target, but its animation starts in EndUpdateCore.
 */
namespace Qel.Client.App;

/// <summary>The view of a cannon. It is shown one cycle after its creation and has no hit points.</summary>
public class CannonBase : BattleObjectBase
{
    private TowerParts _parts = null!; // model creation calls InitParameter first
    private bool _atkReady;
    /// <summary>
    /// Carries a shot from SetNextStatus to EndUpdateCore, which plays it and clears the flag.
    /// </summary>
    private bool _attackFlag;
    private bool _pause;

    public MstCannonEnum CannonId { get; private set; }

    public int UniqueId { get; private set; }

    public override Vector3 GetUnitCenter() => Transform.Position + Vector3.UnitY;

    /// <summary>Takes up the parts of the model.</summary>
    public void InitParameter() => _parts = new(SceneObject);

    public void Init(in CannonWork work)
    {
        (CannonId, UniqueId) = ((MstCannonEnum)work.cannonID, work.uniqueID);
        Teamtype = (TeamType)work.teamType;
        UnitYPos = 0;
        UnitHeight = 1.5f;
        UnitRadius = 0.75f;
        UiHeight = 1;
        // A cannon without a master record attacks from height 0.
        UnitAttackYpos = MasterdataManager.Get<MstCannonRecord>((int)CannonId)?.AttackHeight ?? 0;
        Transform.Position = work.currentPos.OnField();
        Transform.Rotation = Angles.Look(GameManager.GetTeamDirection(Teamtype));
        _parts.Show(false);
        _parts.SetPlayerType(Teamtype == TeamType.TType_Visitor ? PlayerType.PType_Visitor01 : PlayerType.PType_Home01);
    }

    /// <summary>Takes the record of a cycle, for a step of that many seconds. An unloaded cannon has just fired.</summary>
    public virtual void SetNextStatus(float deltaTime, in CannonWork work)
    {
        InitTime(deltaTime);
        var speed = CalcSpeed();
        if (SpeedChange)
            _parts.SetSpeed(speed);
        // Only the change from loaded to unloaded is a shot: true then false fires, false then
        // false doesn't. As the field starts as false, the first record can't fire.
        if (_atkReady && !work.atkReady)
        {
            _attackFlag = true;
            // The with binds before the minus, so it is the cannon's own height that is dropped
            // from the direction.
            _parts.TurnNow(work.tgtPos.OnField() - Transform.Position with { Y = 0 }, deltaTime);
        }

        _atkReady = work.atkReady;
        // True for the second record alone, so the start event comes just once.
        if (++UpdateCount != 2)
            return;

        _parts.Show(true);
        StartEvent();
        ChangeLocalState(LocalState.Play);
    }

    public override void ChangeMaterial(int colorid, bool transparent = false)
    {
        _parts.ChangeMaterial(colorid, transparent);
        ChangeMaterialUnitObject(colorid, transparent);
    }

    protected override void SetMaterialColor(Color color) => _parts.SetColor(color);

    protected override void SetMaterialAddColor(Color color) => _parts.SetAddColor(color);

    protected override Color GetMaterialColor() => _parts.Color;

    protected override void UpdatePlayLocalState()
    {
        if (IsUpdating && UpdateTime())
            EndUpdate();
        _parts.UpdateTurn();
        CheckTransparent();
    }

    protected override IEnumerator DeadLocalStateRoutine()
    {
        // As this method isn't an iterator itself, the shake and the event happen at the call,
        // before the first step of the base routine.
        if (GameCamera.Exists)
            GameCamera.Instance.ReqShake();
        DeadEvent();
        return base.DeadLocalStateRoutine();
    }

    /// <summary>Only in replays does a cannon stand still for a pause.</summary>
    protected override void OnUpdate()
    {
        base.OnUpdate();
        var isPaused = GameManager.Instance.GameMode == GAME_MODE.Replay
            && (GameManager.Instance.Pause || BattleLogicManager.Instance.Pause);
        // The speed is set only when the pause begins or ends, so it doesn't overwrite the speed
        // from SetNextStatus at each update.
        if (isPaused == _pause)
            return;

        _pause = isPaused;
        _parts.SetSpeed(_pause ? 0 : CalcSpeed());
    }

    protected override void EndUpdateCore()
    {
        if (_attackFlag)
            _parts.PlayUpper(UnitAnimation.AnimationType.Attack);
        _attackFlag = false;
        CheckLocalStateReq();
    }
}
