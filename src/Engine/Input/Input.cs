using System.Numerics;

namespace Qel.Engine;

/// <summary>
/// Takes what the player did, from the window, a recorded list or a test, and deals it out frame by frame: first into
/// the state that anybody can ask for here, then to the objects that it concerns.
/// </summary>
public static class Input
{
    private static readonly Queue<InputEvent> _waiting = [];
    private static readonly List<Touch> _touches = [];

    private static ulong _pressedKeys;

    /// <summary>Where the pointer is, in logical pixels.</summary>
    public static Vector2 PointerPosition { get; private set; }

    /// <summary>The first finger or the left button is down.</summary>
    public static bool IsPressed => _touches.Exists(touch => touch.Finger == 0 && touch.Phase != TouchPhase.Ended);

    /// <summary>It went down in this frame, wherever that was.</summary>
    public static bool WasPressed => _touches.Exists(touch => touch is { Finger: 0, Phase: TouchPhase.Began });

    /// <summary>It went up in this frame, wherever that was.</summary>
    public static bool WasReleased => _touches.Exists(touch => touch is { Finger: 0, Phase: TouchPhase.Ended });

    /// <summary>The fingers on the screen; those that left it in this frame too.</summary>
    public static IReadOnlyList<Touch> Touches => _touches;

    public static void Feed(InputEvent happened) => _waiting.Enqueue(happened);

    /// <summary>A short touch by a finger of its own, for keys that stand for a place on the screen.</summary>
    public static void Tap(Vector2 position)
    {
        Feed(new InputEvent(InputKind.PointerDown) { Position = position, Button = PointerButton.Middle });
        Feed(new InputEvent(InputKind.PointerUp) { Position = position, Button = PointerButton.Middle });
    }

    /// <summary>The key went down in this frame. Nobody takes it away from the others.</summary>
    public static bool WentDown(Key key) => (_pressedKeys >> (int)key & 1) != 0;

    /// <summary>Deals out what has come since the last frame.</summary>
    internal static void Deal()
    {
        _pressedKeys = 0;
        _touches.RemoveAll(static touch => touch.Phase == TouchPhase.Ended);
        for (var i = 0; i < _touches.Count; i++)
            _touches[i] = _touches[i] with { Phase = TouchPhase.Stationary };

        while (_waiting.TryPeek(out var happened) && !IsTooEarly(happened))
        {
            _waiting.Dequeue();
            // Of several steps of the mouse the last one counts.
            if (happened.Kind == InputKind.PointerMove && _waiting.TryPeek(out var next) && next.Kind == InputKind.PointerMove)
                continue;

            Note(happened);
            if (happened.Kind is InputKind.KeyDown or InputKind.Text or InputKind.Composition)
                Selection.Handle(happened);
            else if (happened.Kind != InputKind.KeyUp)
                Pointers.Handle(happened);
            Gestures.Handle(happened);
        }

        Selection.Step();
        Pointers.Step();
        Gestures.Step();
    }

    internal static void Clear()
    {
        _waiting.Clear();
        _touches.Clear();
        _pressedKeys = 0;
        PointerPosition = default;
        Selection.Clear();
        Pointers.Clear();
        Gestures.Clear();
    }

    /// <summary>A touch lasts for a frame at least, so that nobody who looks once a frame misses it.</summary>
    private static bool IsTooEarly(in InputEvent happened)
    {
        if (happened.Kind is not (InputKind.PointerUp or InputKind.PointerDown))
            return false;

        var finger = (int)happened.Button;
        var unwanted = happened.Kind == InputKind.PointerUp ? TouchPhase.Began : TouchPhase.Ended;
        return _touches.Exists(touch => touch.Finger == finger && touch.Phase == unwanted);
    }

    private static void Note(in InputEvent happened)
    {
        switch (happened.Kind)
        {
            case InputKind.KeyDown:
                _pressedKeys |= happened.IsRepeat ? 0 : 1ul << (int)happened.Key;
                break;
            case InputKind.PointerDown:
                PointerPosition = happened.Position;
                _touches.Add(new Touch((int)happened.Button, happened.Position, TouchPhase.Began));
                break;
            case InputKind.PointerMove:
                Move(happened.Position);
                break;
            case InputKind.PointerUp:
                PointerPosition = happened.Position;
                End((int)happened.Button, happened.Position);
                break;
        }
    }

    /// <summary>All buttons of a mouse move together.</summary>
    private static void Move(Vector2 position)
    {
        PointerPosition = position;
        for (var i = 0; i < _touches.Count; i++)
        {
            var phase = _touches[i].Phase;
            if (phase != TouchPhase.Ended)
                _touches[i] = _touches[i] with { Position = position, Phase = phase == TouchPhase.Began ? phase : TouchPhase.Moved };
        }
    }

    private static void End(int finger, Vector2 position)
    {
        var index = _touches.FindIndex(touch => touch.Finger == finger);
        if (index >= 0)
            _touches[index] = new Touch(finger, position, TouchPhase.Ended);
    }
}
