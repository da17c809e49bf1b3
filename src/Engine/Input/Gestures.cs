using System.Numerics;

namespace Qel.Engine;

/// <summary>
/// Touches anywhere on the screen, with the thing in the world or on a canvas that they began on. A notch of the wheel
/// counts as a pinch.
/// </summary>
public static class Gestures
{
    private const float PixelsPerNotch = 60;
    private const float SecondsAfterNotch = 0.2f;
    private const float Reach = 300;

    private static readonly List<Gesture> _fingers = [];

    private static Gesture? _pinch;
    private static double _pinchEnd;

    public static event Action<Gesture>? TouchStarted;

    /// <summary>In every frame while a finger is down.</summary>
    public static event Action<Gesture>? TouchHeld;

    public static event Action<Gesture>? Dragged;

    public static event Action<Gesture>? TouchEnded;

    public static event Action<Gesture>? TwoFingersStarted;

    /// <summary>Two fingers came together.</summary>
    public static event Action<Gesture>? PinchedIn;

    /// <summary>Two fingers moved apart.</summary>
    public static event Action<Gesture>? PinchedOut;

    public static event Action<Gesture>? PinchEnded;

    public static bool KnowsPinch { get; set; } = true;

    /// <summary>Nothing twists with a mouse; kept for those who switch between the two.</summary>
    public static bool KnowsTwist { get; set; } = true;

    /// <summary>Graphics on canvases are picked before anything in the world.</summary>
    public static bool PicksCanvases { get; set; } = true;

    /// <summary>One bit for each layer whose colliders can be picked.</summary>
    public static int PickableLayers { get; set; }

    /// <summary>Through which the world is picked; without one, nothing there is.</summary>
    public static Camera? Camera { get; set; }

    internal static void Handle(in InputEvent happened)
    {
        var finger = (int)happened.Button;
        switch (happened.Kind)
        {
            case InputKind.PointerDown:
                Start(new Gesture(finger, happened.Position, Pick(finger, happened.Position)));
                break;
            case InputKind.PointerMove:
                Move(happened.Position);
                break;
            case InputKind.PointerUp when _fingers.FindIndex(each => each.Finger == finger) is >= 0 and var index:
                var ended = _fingers[index] with { Position = happened.Position };
                _fingers.RemoveAt(index);
                // The last stretch of the way comes in the same frame.
                if (ended.Delta != Vector2.Zero)
                    Tell(Dragged, ended);
                Tell(TouchEnded, ended);
                break;
            case InputKind.Wheel when KnowsPinch:
                Pinch(happened.Position, happened.Amount * PixelsPerNotch);
                break;
        }
    }

    internal static void Step()
    {
        for (var i = 0; i < _fingers.Count; i++)
        {
            var finger = _fingers[i];
            _fingers[i] = finger with { Delta = Vector2.Zero };
            Tell(TouchHeld, finger);
            if (finger.Delta != Vector2.Zero)
                Tell(Dragged, finger);
        }

        if (_pinch is not { } pinch || Time.RealNow < _pinchEnd)
            return;

        _pinch = null;
        Tell(PinchEnded, pinch with { Pinch = 0 });
    }

    /// <summary>Forgets all touches and listeners.</summary>
    internal static void Clear()
    {
        _fingers.Clear();
        _pinch = null;
        TouchStarted = null;
        TouchHeld = null;
        Dragged = null;
        TouchEnded = null;
        TwoFingersStarted = null;
        PinchedIn = null;
        PinchedOut = null;
        PinchEnded = null;
        KnowsPinch = true;
        KnowsTwist = true;
        PicksCanvases = true;
        PickableLayers = 0;
        Camera = null;
    }

    private static void Start(Gesture finger)
    {
        _fingers.Add(finger);
        Tell(TouchStarted, finger);
    }

    private static void Move(Vector2 position)
    {
        for (var i = 0; i < _fingers.Count; i++)
        {
            var finger = _fingers[i];
            _fingers[i] = finger with { Position = position, Delta = finger.Delta + position - finger.Position };
        }
    }

    private static void Pinch(Vector2 position, float pixels)
    {
        if (_pinch is null)
        {
            _pinch = new Gesture(0, position, Pick(0, position));
            Tell(TwoFingersStarted, _pinch.Value);
        }

        _pinchEnd = Time.RealNow + SecondsAfterNotch;
        _pinch = _pinch.Value with { Position = position, Pinch = Math.Abs(pixels) };
        Tell(pixels > 0 ? PinchedOut : PinchedIn, _pinch.Value);
    }

    private static SceneObject? Pick(int finger, Vector2 position)
    {
        if (PicksCanvases && Pointers.HitOf(finger) is { IsDestroyed: false } hit)
            return hit;

        return Camera.IsAlive()
            ? Collider.Pick(Camera.ScreenToRay(position), PickableLayers, Reach)?.SceneObject
            : null;
    }

    private static void Tell(Action<Gesture>? listeners, in Gesture gesture)
    {
        if (listeners is null)
            return;

        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try
            {
                listener(gesture);
            }
            catch (Exception e)
            {
                Log.Error($"A listener to gestures failed: {e}");
            }
        }
    }
}
