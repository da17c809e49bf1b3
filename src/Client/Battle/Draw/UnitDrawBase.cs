using System.Numerics;
using static Qel.Client.App.BtlLogicEnum;

namespace Qel.Client.App;

/// <summary>The view of a unit that can draw.</summary>
public class UnitDrawBase : UnitBase
{
    private bool _enableDrawPos;
    private bool _initDrawFlag;

    /// <summary>Raised once for each draw, when the unit begins to carry it out.</summary>
    public event Action<BattleObjectBase>? DrawAttacking;

    public UnitDrawCtrl? DrawCtrl { get; private set; }

    /// <summary>Direction of the draw under way, on the ground.</summary>
    public Vector3 DrawDir { get; private set; }

    /// <summary>First point of its line, seen from the unit.</summary>
    public Vector3 DrawStartPos { get; private set; }

    /// <summary>Last point of its line, seen from the unit.</summary>
    public Vector3 DrawEndPos { get; private set; }

    /// <summary>Where on the field it is aimed.</summary>
    public Vector3 DrawTgtPos { get; private set; }

    public void SetDrawCtrl(UnitDrawCtrl ctrl) => DrawCtrl = ctrl;

    public void SetDrawDir(Vector3 direction) => DrawDir = direction;

    public void SetDrawPos(Vector3 start, Vector3 end)
    {
        (DrawStartPos, DrawEndPos) = (start, end);
        DrawTgtPos = end + Transform.Position;
        _enableDrawPos = true;
    }

    public void SetDrawTgtPos(Vector3 position) => DrawTgtPos = position;

    public override bool NeedDrawDir() => !_enableDrawPos && TargetState
        is UnitState.UnitState_DrawCharge or UnitState.UnitState_DrawAttack or UnitState.UnitState_DrawMove;

    public override void ClearEvent()
    {
        base.ClearEvent();
        DrawAttacking = null;
    }

    protected override void StateChange()
    {
        var previous = CurrentState;
        base.StateChange();
        if (CurrentState == previous)
            return;

        if (CurrentState == UnitState.UnitState_Stay)
            _enableDrawPos = _initDrawFlag = false;
        else if (CurrentState is UnitState.UnitState_DrawMove or UnitState.UnitState_DrawAttack)
            InitDrawAttack();
    }

    private void InitDrawAttack()
    {
        if (_initDrawFlag)
            return;

        _initDrawFlag = true;
        DrawAttacking?.Invoke(this);
    }
}
