/*
 * Turns touch events into the fields that the state machine works with. Begin claims the
 * battle-wide right to draw and enters Doing, Follow moves the touch point, and End only lowers
 * _touchStart, so that UpdateDoing decides whether the line is finished or dropped. The handlers
 * are attached while the component is enabled and not paused.
 */
namespace Qel.Client.App;

/// <summary>The finger that draws. It keeps the unit that it landed on until it goes up.</summary>
public sealed partial class UnitDrawInput
{
    /// <summary>
    /// Enabling and resuming both call Listen; without this flag a handler could be attached twice
    /// and run twice for one touch.
    /// </summary>
    private bool _isListening;

    private bool CanBegin =>
        GameManager.Instance.DrawInputEnable
        && BattleUiManager.Instance.GetInputStateType() == BattleUiManager.InputStateType.None
        && !GameCamera.Instance.CameraMoving
        && !_unitdraw.IsEmptyDrawCount() && _unitdraw.CanDrawingGaugeRate() && !_unitdraw.IsDrawGaugeStop()
        && _unitdraw.Unit.IsStateToDraw() && !_unitdraw.Unit.IsSealedDraw()
        && _unitdraw.IsDrawWait() && IsWaitTouchLine();

    protected override void OnEnabled() => Listen();

    protected override void OnDisabled()
    {
        StopListening();
        StopLineSound();
    }

    protected override void OnPaused(bool isPaused)
    {
        if (!isPaused)
        {
            Listen();
            return;
        }

        // A finger lifted during the pause would go unnoticed, so the line is dropped before
        // listening ends.
        Clear();
        StopListening();
    }

    private void Listen()
    {
        if (_isListening)
            return;

        _isListening = true;
        Gestures.TouchStarted += Begin;
        Gestures.Dragged += Follow;
        Gestures.TouchEnded += End;
        Screen.Resized += TakeBack;
    }

    private void StopListening()
    {
        if (!_isListening)
            return;

        _isListening = false;
        Gestures.TouchStarted -= Begin;
        Gestures.Dragged -= Follow;
        Gestures.TouchEnded -= End;
        Screen.Resized -= TakeBack;
    }

    private void Begin(Gesture touch)
    {
        // A second finger drops the line that the first one is drawing.
        if (touch.IsSecond)
        {
            TakeBack();
            return;
        }

        // SetDrawUnitNo comes last because it takes the right to draw: claimed earlier, the right
        // would stay taken when another check fails.
        if (touch.Picked != SceneObject || !CanBegin || !SetDrawUnitNo(UnitNo))
            return;

        (_touchStart, _fingerIndex) = (true, touch.Finger);
        // EnterDoing reads _startPos, so the points are set before the state changes.
        _startPos = _lastPos = _touchPos = touch.Position;
        _stateMachine.Next(State.Doing);
        Audio.Se.Play(Audio.SeConstants.se_btl_draw_ready);
    }

    private void Follow(Gesture touch)
    {
        if (DrawUnitNo == UnitNo && touch.Picked == SceneObject)
            _touchPos = touch.Position;
    }

    /// <summary>
    /// Drops the line: the player has changed his mind,
    /// or the window its shape, which would move the line.
    /// </summary>
    private void TakeBack()
    {
        if (IsDrawing())
            Clear();
    }

    private void End(Gesture touch)
    {
        // Another finger going up doesn't end the line: if finger 0 began it, lifting finger 1
        // changes nothing.
        if (DrawUnitNo == UnitNo && IsDrawing() && touch.Finger == _fingerIndex)
            _touchStart = false;
    }
}
