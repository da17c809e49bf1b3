/*
 * Turns raw touches into the field's events for start, click and drag. The handlers are attached
 * while the component is enabled, and TouchStart alone takes up a finger; TouchHeld and TouchEnd
 * ignore gestures that _finger does not follow. Only the start checks the picked layer, so these
 * two do not ask whether the finger is still over the ground.
 */
namespace Qel.Client.App;

/// <summary>Follows one finger on the field.</summary>
public sealed partial class Ground
{
    private const int LastFinger = 3;

    private readonly FingerTrack _finger = new();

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

    protected override void OnFocusChanged(bool hasFocus) => _finger.Lose();

    protected override void OnPaused(bool isPaused) => _finger.Lose();

    /// <summary>A second finger ends what the first one does.</summary>
    private void TouchStart(Gesture gesture)
    {
        if (!EnableTouch || gesture.Finger > LastFinger || !gesture.Picked.IsAlive() || gesture.Picked.Layer != Layers.Find(LayerName))
            return;

        // The second finger is not followed itself, yet TouchStartEvent is raised for it too.
        if (_finger.IsFollowing)
            _finger.Lose();
        else
            _finger.Follow(gesture);
        TouchStartEvent?.Invoke(gesture);
    }

    private void TouchHeld(Gesture gesture)
    {
        if (!EnableTouch || !_finger.Follows(gesture))
            return;

        // One call raises at most one event: the call that begins a drag raises StartDragEvent,
        // and DragEvent comes with a later one at the earliest.
        if (_finger.IsDrag)
            DragEvent?.Invoke(gesture);
        else if (_finger.BeginsDrag(gesture))
            StartDragEvent?.Invoke(gesture);
    }

    private void TouchEnd(Gesture gesture)
    {
        if (!EnableTouch || !_finger.Follows(gesture))
            return;

        _finger.Lose();
        (_finger.IsDrag ? EndDragEvent : ClickEvent)?.Invoke(gesture);
    }
}
