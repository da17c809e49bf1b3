using System.Numerics;
using Qel.Engine;
using Qel.Shared.Master;

namespace Qel.Client.App;

/// <summary>The view of a cannon. It is shown one cycle after its creation and has no hit points.</summary>
public class CannonBase : BattleObjectBase
{
    private bool _atkReady;
    private bool _attackFlag;

    public MstCannonEnum CannonId { get; private set; }

    public int UniqueId { get; private set; }

    public int UpdateCount { get; private set; }

    public override Vector3 GetUnitCenter() => Transform.Position + Vector3.UnitY;

    /// <summary>Takes up the parts of the model.</summary>
    public virtual void InitParameter() { }

    public virtual void Init(in CannonWork work)
    {
        (CannonId, UniqueId) = ((MstCannonEnum)work.cannonID, work.uniqueID);
        Teamtype = (BtlLogicEnum.TeamType)work.teamType;
        (UnitYPos, UnitHeight, UnitRadius, UiHeight) = (0, 1.5f, 0.75f, 1);
        UnitAttackYpos = BattleMaster.Get<MstCannonRecord>((int)CannonId)?.AttackHeight ?? 0;
        Transform.Position = work.currentPos.OnField();
        Transform.Rotation = Angles.Look(GameManager.GetTeamDirection(Teamtype));
    }

    /// <summary>Takes the record of a cycle, for a step of that many seconds. An unloaded cannon has just fired.</summary>
    public virtual void SetNextStatus(float deltaTime, in CannonWork work)
    {
        InitTime(deltaTime);
        _attackFlag |= _atkReady && !work.atkReady;
        _atkReady = work.atkReady;
        if (++UpdateCount != 2)
            return;

        StartEvent();
        ChangeLocalState(LocalState.Play);
    }

    protected override void EndUpdateCore()
    {
        if (_attackFlag)
            EnterAttackStateEvent();
        _attackFlag = false;
        CheckLocalStateReq();
    }
}
