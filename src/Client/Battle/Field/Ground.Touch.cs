using System.Numerics;
using Qel.Engine;

namespace Qel.Client.App;

/// <summary>Follows one finger on the field.</summary>
public sealed partial class Ground
{
    private const int None = -1;
    private const int LastFinger = 3;

    /// <summary>Logical pixels from which on a touch is a drag.</summary>
    private const float DragWay = 30;

    private int _fingerIndex = None;
    private bool _isStartDragEvent;
    private Vector2 _startPosition;

    public event Action<Gesture>? TouchStartEvent;

    public event Action<Gesture>? ClickEvent;

    public event Action<Gesture>? StartDragEvent;

    public event Action<Gesture>? DragEvent;

    public event Action<Gesture>? EndDragEvent;

    /// <summary>Touches are taken.</summary>
    public bool EnableTouch { get; set; } = true;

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

    protected override void OnFocusChanged(bool hasFocus) => _fingerIndex = None;

    protected override void OnPaused(bool isPaused) => _fingerIndex = None;

    /// <summary>A second finger ends what the first one does.</summary>
    private void TouchStart(Gesture gesture)
    {
        if (!EnableTouch || gesture.Finger > LastFinger || !gesture.Picked.IsAlive() || gesture.Picked.Layer != Layers.Find(LayerName))
            return;

        _fingerIndex = _fingerIndex == None ? gesture.Finger : None;
        (_startPosition, _isStartDragEvent) = (gesture.Position, false);
        TouchStartEvent?.Invoke(gesture);
    }

    private void TouchHeld(Gesture gesture)
    {
        if (!EnableTouch || gesture.Finger != _fingerIndex)
            return;

        if (_isStartDragEvent)
        {
            DragEvent?.Invoke(gesture);
        }
        else if (Vector2.Distance(gesture.Position, _startPosition) > DragWay)
        {
            _isStartDragEvent = true;
            StartDragEvent?.Invoke(gesture);
        }
    }

    private void TouchEnd(Gesture gesture)
    {
        if (!EnableTouch || gesture.Finger != _fingerIndex)
            return;

        _fingerIndex = None;
        (_isStartDragEvent ? EndDragEvent : ClickEvent)?.Invoke(gesture);
    }
}
