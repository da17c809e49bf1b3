using System.Numerics;
using Qel.Engine;

namespace Qel.Client.App;

/// <summary>Follows one finger from the card on.</summary>
public sealed partial class CardBase
{
    private const int None = -1;

    /// <summary>Logical pixels from which on a touch is a drag.</summary>
    private const float DragWay = 30;

    private int _fingerIndex = None;
    private bool _isStartDragEvent;
    private Vector2 _startPosition;

    public event Action<Gesture, CardBase>? TouchStartEvent;

    /// <summary>In every frame while the finger is down.</summary>
    public event Action<Gesture, CardBase>? TouchDownEvent;

    public event Action<Gesture, CardBase>? TouchUpEvent;

    public event Action<Gesture, CardBase>? ClickEvent;

    public event Action<Gesture, CardBase>? StartDragEvent;

    public event Action<Gesture, CardBase>? DragEvent;

    public event Action<Gesture, CardBase>? EndDragEvent;

    public void ClearInput() => _fingerIndex = None;

    protected override void OnEnabled()
    {
        Gestures.TouchStarted += TouchStart;
        Gestures.TouchHeld += TouchHeld;
        Gestures.TouchEnded += TouchEnd;
    }

    protected override void OnDisabled()
    {
        Gestures.TouchStarted -= TouchStart;
        Gestures.TouchHeld -= TouchHeld;
        Gestures.TouchEnded -= TouchEnd;
    }

    protected override void OnFocusChanged(bool hasFocus) => ClearInput();

    protected override void OnPaused(bool isPaused) => ClearInput();

    private void TouchStart(Gesture gesture)
    {
        var isDealt = EnableAnimation && DealClip.IsPlaying;
        if (gesture.Picked != SceneObject || gesture.IsSecond || _fingerIndex != None || !EnableDrag || isDealt || !IsShow())
            return;

        (_fingerIndex, _isStartDragEvent, _startPosition) = (gesture.Finger, false, gesture.Position);
        TouchStartEvent?.Invoke(gesture, this);
    }

    private void TouchHeld(Gesture gesture)
    {
        if (!IsFollowed(gesture))
            return;

        if (_isStartDragEvent)
        {
            DragEvent?.Invoke(gesture, this);
        }
        else if (Vector2.Distance(gesture.Position, _startPosition) > DragWay)
        {
            _isStartDragEvent = true;
            StartDragEvent?.Invoke(gesture, this);
        }

        TouchDownEvent?.Invoke(gesture, this);
    }

    private void TouchEnd(Gesture gesture)
    {
        if (!IsFollowed(gesture))
            return;

        ClearInput();
        (_isStartDragEvent ? EndDragEvent : ClickEvent)?.Invoke(gesture, this);
        TouchUpEvent?.Invoke(gesture, this);
    }

    private bool IsFollowed(in Gesture gesture) => gesture.Finger == _fingerIndex && EnableDrag;
}
