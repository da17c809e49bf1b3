/*
 * Steers the free camera of a replay or a watched battle in two ways. The sliders pass their
 * values on through Steer, and a pinch moves the zoom slider, so it takes the same path. A double
 * tap and a drag are read in OnUpdate instead; they change _offsetValue and _rotValue, which
 * PlaceCamera applies together. Input on the picture is left alone while a dialog, a slider or the
 * HUD has the pointer. Init must come before use, and ResetSlider brings both ways back to zero.
 */
namespace Qel.Client.App;

/// <summary>Turns, zooms and moves the camera of a replay, by sliders or right on the picture.</summary>
public sealed partial class CameraDialog : QelElement
{
    private const float DoubleTapSeconds = 0.2f;

    /// <summary>Degrees for each pixel and second of a drag.</summary>
    private const float TurnSpeed = 3;

    private bool _isFix;
    private double? _lastTap;
    /// <summary>
    /// The ground point of the last accepted double tap, added to the camera's position; zero until
    /// then.
    /// </summary>
    private Vector3 _offsetValue;
    /// <summary>
    /// The whole turn made by dragging, not the step of one frame.
    /// </summary>
    private float _rotValue;
    private Vector2? _lastMousePosition;
    private bool _isPinch;
    private bool _isOnHud;
    private RoutineHandle? _leaving;

    /// <summary>Where it stands in replays and live battles.</summary>
    public Vector3 Position { get; init; } = new(-84, 126, 0);

    public void Init(GAME_MODE gameMode, BATTLE_MODE battleMode, VS_STATE vsState)
    {
        // An object initializer sets Position only after the constructor has read it, so the place
        // is set again here.
        if (gameMode != GAME_MODE.Normal)
            Rect.AnchoredPosition = new Vector2(Position.X, Position.Y);
        // Call Init once for each dialog: a second call would add these handlers again.
        _cameraRotYSlider.Changed += value => Steer(camera => camera.AddRotYFromOriginPos(-value));
        _cameraFovSlider.Changed += value => Steer(camera => camera.AddFov(-value));
        SetFix(false);
    }

    /// <summary>Locks the sliders; the picture still follows the finger.</summary>
    public void SetFix(bool value)
    {
        // Dragging, double taps and pinches don't ask for _isFix; it matters to the sliders, the
        // icon and the lock button alone.
        _isFix = value;
        _icon.IsShown = value;
        _cameraRotYSlider.Interactable = _cameraFovSlider.Interactable = !value;
    }

    public void ResetSlider()
    {
        (_offsetValue, _rotValue) = (Vector3.Zero, 0);
        _cameraRotYSlider.Value = _cameraFovSlider.Value = 0;
        SetFix(false);
    }

    // The clips are named from the button's point of view: the panel comes out and goes in.
    public void PlayInAnimation()
    {
        // A panel still on its way out has to be stopped first, or the end of that routine would
        // hide it after it has come back.
        _leaving?.Stop();
        IsShown = true;
        _animation.Play("Battle_Dialog_Camera_Out01");
    }

    public void PlayOutAnimation() => _leaving = GameManager.StartRoutine(this, Leave(), () => IsShown = false);

    /// <summary>Something else takes the pointer.</summary>
    public bool CheckInput() =>
        DialogManager.IsOpen() || _cameraRotYSlider.IsDrag || _cameraFovSlider.IsDrag || (_isOnHud && Input.IsPressed);

    protected override void OnEnabled()
    {
        // OnDisabled takes off each of these handlers; a new one needs its partner there, or it
        // would run twice after the next enabling.
        Gestures.TouchStarted += StartTouch;
        Gestures.TwoFingersStarted += StartPinch;
        Gestures.PinchedIn += PinchIn;
        Gestures.PinchedOut += PinchOut;
        Gestures.PinchEnded += EndPinch;
    }

    protected override void OnDisabled()
    {
        Gestures.TouchStarted -= StartTouch;
        Gestures.TwoFingersStarted -= StartPinch;
        Gestures.PinchedIn -= PinchIn;
        Gestures.PinchedOut -= PinchOut;
        Gestures.PinchEnded -= EndPinch;
    }

    protected override void OnUpdate()
    {
        // Enabled3DCamera is asked before Instance is touched. A pinch also blocks the drag, or
        // two fingers would turn the camera while they zoom.
        if (!GameCamera.Enabled3DCamera || !GameCamera.Instance.EnableUpdate || CheckInput() || _isPinch)
            return;

        TakeDoubleTap();
        TakeDrag();
    }

    /// <summary>The panel is still to be seen for a moment when the camera isn't free any more.</summary>
    private static void Steer(Action<GameCamera> turn)
    {
        if (GameCamera.Enabled3DCamera)
            turn(GameCamera.Instance);
    }

    private IEnumerator Leave()
    {
        _animation.Play("Battle_Dialog_Camera_In01");
        while (_animation.IsPlaying)
            yield return null;
    }

    private void StartTouch(Gesture gesture)
    {
        // A second finger doesn't change the answer: the first one decides whether the touch
        // belongs to the HUD.
        if (!gesture.IsSecond)
            _isOnHud = gesture.Picked.IsAlive() && gesture.Picked.Transform is Rect;
    }

    /// <summary>
    /// Forgetting the last position lets the drag after a pinch begin afresh, without a jump to
    /// where the finger is now.
    /// </summary>
    private void StartPinch(Gesture gesture) => (_isPinch, _lastMousePosition) = (true, null);

    private void EndPinch(Gesture gesture) => _isPinch = false;

    /// <summary>Fingers that come together widen the view.</summary>
    private void PinchIn(Gesture gesture) => Zoom(-gesture.Pinch);

    private void PinchOut(Gesture gesture) => Zoom(gesture.Pinch);

    private void Zoom(float pixels)
    {
        // A pinch of 100 pixels in a frame of 0.02 seconds moves the slider by 2.
        if (GameCamera.Instance.EnableUpdate && !CheckInput())
            _cameraFovSlider.Value += pixels * Time.Delta;
    }

    private void TakeDoubleTap()
    {
        // With no tap waiting, the comparison with null is false. After a tap at 10.00, one at
        // 10.15 moves the camera, but one at 10.25 counts as a new first tap.
        if (Time.RealNow - _lastTap > DoubleTapSeconds)
            _lastTap = null;
        if (!Input.WasPressed)
            return;

        if (_lastTap is null)
        {
            _lastTap = Time.RealNow;
            return;
        }

        _lastTap = null;
        MoveTo(Input.PointerPosition);
    }

    private void MoveTo(Vector2 point)
    {
        // The field lies around the origin, so half its size is the limit each way; a tap beyond
        // it keeps the old offset.
        if (!GameCamera.Instance.GetGroundPosFromScreenPoint(point, out var hit)
            || MathF.Abs(hit.X) > Ground.MapSizeX / 2f || MathF.Abs(hit.Z) > Ground.MapSizeY / 2f)
        {
            return;
        }

        _offsetValue = hit with { Y = 0 };
        PlaceCamera();
    }

    private void TakeDrag()
    {
        if (Input.IsPressed)
        {
            if (_lastMousePosition is { } last)
            {
                // A drag of 10 pixels to the right in a frame of 0.02 seconds adds 10 * 0.02 * 3 =
                // 0.6 degrees.
                _rotValue = Math.Clamp(
                    _rotValue + (Input.PointerPosition.X - last.X) * Time.Delta * TurnSpeed, _cameraRotYSlider.Min, _cameraRotYSlider.Max);
                PlaceCamera();
            }

            _lastMousePosition = Input.PointerPosition;
        }
        else
        {
            _lastMousePosition = null;
        }
    }

    private void PlaceCamera()
    {
        var camera = GameCamera.Instance;
        // The turn comes first, because the position read on the next line has to include it
        // before the offset is added.
        camera.AddRotYFromOriginPos(-_rotValue);
        camera.Set3DCameraPos(camera.Camera.Transform.Position + _offsetValue);
    }
}
