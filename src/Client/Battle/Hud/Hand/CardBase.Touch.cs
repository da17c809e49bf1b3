/*
 * Turns the shared gestures into events of one card. TouchStart decides whether the card takes a
 * finger; from then on only that finger's gestures count, until it lifts or ClearInput drops it.
 * The handlers are attached while the card is enabled and detached when it is disabled.
 */
namespace Qel.Client.App;

/// <summary>Follows one finger from the card on.</summary>
public sealed partial class CardBase
{
    private readonly FingerTrack _finger = new();

    public event Action<Gesture, CardBase>? TouchStartEvent;

    /// <summary>In every frame while the finger is down.</summary>
    public event Action<Gesture, CardBase>? TouchDownEvent;

    public event Action<Gesture, CardBase>? TouchUpEvent;

    public event Action<Gesture, CardBase>? ClickEvent;

    public event Action<Gesture, CardBase>? StartDragEvent;

    public event Action<Gesture, CardBase>? DragEvent;

    public event Action<Gesture, CardBase>? EndDragEvent;

    /// <summary>
    /// Drops the finger without raising an event, so after a loss of focus or a pause no
    /// EndDragEvent, ClickEvent or TouchUpEvent follows for it.
    /// </summary>
    public void ClearInput() => _finger.Lose();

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
        // A card takes just one finger at a time, and none while it flies in or is hidden.
        if (gesture.Picked != SceneObject || gesture.IsSecond || _finger.IsFollowing || !EnableDrag || isDealt || !IsShow())
            return;

        _finger.Follow(gesture);
        TouchStartEvent?.Invoke(gesture, this);
    }

    private void TouchHeld(Gesture gesture)
    {
        if (!IsFollowed(gesture))
            return;

        // The frame in which a drag begins raises StartDragEvent, and DragEvent follows from the
        // next one on; TouchDownEvent comes after either.
        if (_finger.IsDrag)
            DragEvent?.Invoke(gesture, this);
        else if (_finger.BeginsDrag(gesture))
            StartDragEvent?.Invoke(gesture, this);
        TouchDownEvent?.Invoke(gesture, this);
    }

    /// <summary>
    /// Ends the touch as either a drag or a click, not both, and raises TouchUpEvent last.
    /// </summary>
    private void TouchEnd(Gesture gesture)
    {
        if (!IsFollowed(gesture))
            return;

        ClearInput();
        (_finger.IsDrag ? EndDragEvent : ClickEvent)?.Invoke(gesture, this);
        TouchUpEvent?.Invoke(gesture, this);
    }

    /// <summary>
    /// EnableDrag is asked again here, so switching it off in mid touch silences the rest.
    /// </summary>
    private bool IsFollowed(in Gesture gesture) => _finger.Follows(gesture) && EnableDrag;
}
