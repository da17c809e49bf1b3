/*
 * Drives one draw at a time through a state machine: Wait, Drawing, ReqDirectDrawAttack, then
 * DrawCharge or DrawAttack, and back to Wait. UpdatePlayLocalState runs the update of the current
 * state, which reads the finger from UnitDrawInput and the state of the unit, and decides the next
 * step. The area marker and the camera are shared by the states, so each way out of a draw has to
 * end or hand on both. None has no handlers, so nothing happens until StateChangeWait,
 * ResetBattleObject or ExitBattle has set Wait.
 */
namespace Qel.Client.App;

/// <summary>
/// Takes a draw of the local player from its first touch to the end of its attack: shows how far the unit reaches,
/// sends the order when line and gauge are ready, and follows what the unit does with it.
/// </summary>
public sealed partial class UnitDrawStatus : QelBehaviour
{
    private const float MarkerFade = 1;

    private readonly StateMachine<State> _stateMachine = new(State.None);
    private readonly UnitDrawPlayer _unitdraw;
    private readonly UnitDrawInput _drawInput;
    private readonly UnitDrawParameter _param;
    private DrawAreaCircle? _drawPossibleArea;

    public UnitDrawStatus(UnitDrawPlayer unitdraw, UnitDrawInput drawInput, UnitDrawParameter param)
    {
        (_unitdraw, _drawInput, _param) = (unitdraw, drawInput, param);
        _stateMachine.Register(State.Wait, update: UpdateWait);
        _stateMachine.Register(State.Drawing, EnterDrawing, UpdateDrawing);
        _stateMachine.Register(State.ReqDirectDrawAttack, EnterRequest, UpdateRequest);
        _stateMachine.Register(State.DrawCharge, update: UpdateDrawCharge);
        // Entering DrawAttack clears the drawn line, which is why refused and broken off orders
        // pass through this state too instead of going straight to Wait.
        _stateMachine.Register(State.DrawAttack, _drawInput.ClearDrawLine, UpdateDrawAttack);
    }

    public enum State
    {
        None,
        Wait,
        Drawing,

        /// <summary>The order is on its way.</summary>
        ReqDirectDrawAttack,
        DrawCharge,
        DrawAttack,
        Cancel,
    }

    private UnitDrawBase Unit => _unitdraw.Unit;

    private Vector3 Place => Unit.Transform.Position;

    public bool IsStateWait() => _stateMachine.Current == State.Wait;

    public bool IsStateDrawing() => _stateMachine.Current == State.Drawing;

    public bool IsStateReqDraw() => _stateMachine.Current == State.ReqDirectDrawAttack;

    public void StateChangeWait() => _stateMachine.Next(State.Wait);

    /// <summary>Once a frame.</summary>
    public void UpdatePlayLocalState()
    {
        // The states run first, so a marker that EnterDrawing creates during this update gets its
        // place in the same frame.
        _stateMachine.Update();
        _drawPossibleArea.IfAlive()?.UpdateDrawArea(Place);
    }

    /// <summary>The order was refused: the line goes, and the unit waits for the next one.</summary>
    public void DrawRequestFailed()
    {
        // A refusal counts only while the order is pending; one that comes after the unit has
        // begun to charge or attack changes nothing.
        if (!IsStateReqDraw())
            return;

        SetStartCamera(0);
        _stateMachine.Next(State.DrawAttack);
    }

    /// <summary>The unit goes.</summary>
    public void DestroyDraw()
    {
        DropMarks();
        ServerMediator.Current.ClearDirectExecDrawStatus(Unit.UnitNo);
    }

    /// <summary>The simulation has jumped. Draws that were ordered go on.</summary>
    public void ResetBattleObject()
    {
        DropMarks();
        // The marks go in every state, but from the request on the state and the line are kept,
        // because the unit is still to act on them.
        if (_stateMachine.Current is not (State.None or State.Wait or State.Drawing))
            return;

        StateChangeWait();
        _drawInput.Clear();
    }

    public void ExitBattle()
    {
        DropMarks();
        StateChangeWait();
    }

    private void UpdateWait()
    {
        if (!Unit.IsStateToDraw())
            return;
        // A touch begins a new drawing even if a finished line is waiting. Without a touch, a line
        // that exists is one whose gauge was too low on release: it is checked again each frame
        // and ordered as soon as the gauge is enough.
        if (_drawInput.IsDrawing())
            _stateMachine.Next(State.Drawing);
        else if (!_drawInput.IsExistTouchLine())
            return;
        else if (!_unitdraw.CheckDrawInput())
            Reject();
        else if (_unitdraw.IsDrawGaugeOk())
            _stateMachine.Next(State.ReqDirectDrawAttack);
    }

    private void EnterDrawing()
    {
        StartDrawCamera();
        // The marker of the last draw may still be fading when the next one begins. It is
        // destroyed here, since the field holds just one and the old one would no longer follow
        // the unit.
        _drawPossibleArea.IfAlive()?.SceneObject.Destroy();
        _drawPossibleArea = CastCircleManager.Instance.CreateDrawCircle(_unitdraw.IsDrawAreaRect());
        _drawPossibleArea.SetScale(_param.Radius, _param.AreaWidth, _param.AreaHeight);
        _drawPossibleArea.In();
        ShowLineAura();
    }

    private void UpdateDrawing()
    {
        FollowWithCamera();
        // All below runs once the finger is up or the unit is hindered, so a hindrance ends the
        // drawing like a release does.
        if (_drawInput.IsDrawing() && !_unitdraw.IsHindered())
            return;

        if (!_drawInput.IsExistTouchLine())
        {
            DropMarks();
            StateChangeWait();
            return;
        }

        if (!_unitdraw.CheckDrawInput())
        {
            Reject();
            return;
        }

        EndMarker(area => area.Out());
        if (!_unitdraw.IsDrawGaugeOk())
        {
            // The line isn't cleared here, unlike in Reject, so UpdateWait can still order it when
            // the gauge has filled.
            StateChangeWait();
        }
        else
        {
            _stateMachine.Next(State.ReqDirectDrawAttack);
            // With the draw camera enabled, the reset below is skipped and the request state goes
            // on with the camera. In the other cases the camera goes back at once.
            if (IsDrawCameraEnable())
                return;
        }

        SetStartCamera(0);
    }

    /// <summary>The lesson wants another line.</summary>
    private void Reject()
    {
        DropMarks();
        _drawInput.Clear();
        StateChangeWait();
    }

    private void EnterRequest()
    {
        _unitdraw.RegistDrawDirectExecRequest();
        ShowCharge();
        DestroyLineAura();
        ReserveActionCamera();
    }

    private void UpdateRequest()
    {
        WaitWithCamera();
        // The unit's own state tells that the order was taken. It may charge first or attack at
        // once, so both are accepted and decide the next state.
        if (Unit.IsStateDrawAttack() || Unit.IsStateDrawCharge())
        {
            ShowDrawAction();
            _stateMachine.Next(Unit.IsStateDrawCharge() ? State.DrawCharge : State.DrawAttack);
        }
        else if (_unitdraw.IsHindered() || Unit.IsDrawCancel())
        {
            // The order will not be carried out, so its status is cleared before the line goes
            // with the entry into DrawAttack.
            ServerMediator.Current.ClearDirectExecDrawStatus(Unit.UnitNo);
            SetStartCamera(0);
            _stateMachine.Next(State.DrawAttack);
        }
    }

    private void UpdateDrawCharge()
    {
        if (!Unit.IsStateDrawCharge())
            _stateMachine.Next(State.DrawAttack);
    }

    private void UpdateDrawAttack()
    {
        // An abnormal state ends the wait as well; otherwise this goes on until the unit can draw
        // again. Only the abnormal end resets the camera here.
        if (!Unit.IsStateToDraw() && !Unit.IsStateAbnormal())
            return;

        if (Unit.IsStateAbnormal())
            SetStartCamera(0);
        _unitdraw.CircleState = CastCircle.State.Wait;
        StateChangeWait();
    }

    private void DropMarks()
    {
        SetStartCamera(0);
        EndMarker(area => area.Cancel());
        DestroyLineAura();
    }

    /// <summary>It still follows the unit while it fades.</summary>
    private void EndMarker(Action<DrawAreaCircle> end)
    {
        // Callers needn't know whether a marker exists. The field isn't set to null afterwards;
        // the checks for a living marker take over once it is destroyed.
        if (!_drawPossibleArea.IsAlive())
            return;

        end(_drawPossibleArea);
        _drawPossibleArea.SceneObject.DestroyAfter(MarkerFade);
    }
}
