/*
 * Passes on the two-finger gestures that Gestures reports, but only those whose picked object is
 * this one. It listens while enabled. Begin sets IsPinch and turns twist recognition off, PinchIn
 * and PinchOut send amounts, and End turns twist recognition on again.
 */
namespace Qel.Client.App;

/// <summary>Tells of two fingers that move apart or together on its element.</summary>
public sealed class PinchInOut : QelBehaviour
{
    public event Action<float>? PinchInEvent;

    public event Action<float>? PinchOutEvent;

    public event Action? PinchStartEvent;

    public event Action? PinchEndEvent;

    public bool IsPinch { get; private set; }

    protected override void OnEnabled()
    {
        Gestures.TwoFingersStarted += Begin;
        Gestures.PinchedIn += PinchIn;
        Gestures.PinchedOut += PinchOut;
        Gestures.PinchEnded += End;
    }

    protected override void OnDisabled()
    {
        // Has to mirror OnEnabled, or handlers would pile up each time the object is enabled
        // again.
        Gestures.TwoFingersStarted -= Begin;
        Gestures.PinchedIn -= PinchIn;
        Gestures.PinchedOut -= PinchOut;
        Gestures.PinchEnded -= End;
    }

    private void Begin(Gesture gesture)
    {
        if (gesture.Picked != SceneObject)
            return;

        // Set before the event goes out, so listeners already see IsPinch as true.
        IsPinch = true;
        Gestures.KnowsTwist = false;
        Gestures.KnowsPinch = true;
        PinchStartEvent?.Invoke();
    }

    private void PinchIn(Gesture gesture)
    {
        // Listeners get the pinch scaled by the frame time: 300 at 0.02 seconds arrives as 6.
        if (gesture.Picked == SceneObject)
            PinchInEvent?.Invoke(gesture.Pinch * Time.Delta);
    }

    private void PinchOut(Gesture gesture)
    {
        if (gesture.Picked == SceneObject)
            PinchOutEvent?.Invoke(gesture.Pinch * Time.Delta);
    }

    private void End(Gesture gesture)
    {
        if (gesture.Picked != SceneObject)
            return;

        (IsPinch, Gestures.KnowsTwist) = (false, true);
        PinchEndEvent?.Invoke();
    }
}
