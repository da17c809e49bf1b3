using System.Numerics;

namespace Qel.Engine;

public enum InputKind
{
    PointerDown,
    PointerMove,
    PointerUp,
    Wheel,
    KeyDown,
    KeyUp,
    Text,

    /// <summary>What an input method has put together so far; it isn't typed yet.</summary>
    Composition,
}

public enum PointerButton
{
    Left,
    Right,
    Middle,
}

/// <summary>
/// What the player did, as the window, a recorded list or a test reports it. Places are in logical pixels from the
/// lower left of the picture.
/// </summary>
public readonly record struct InputEvent(InputKind Kind)
{
    public Vector2 Position { get; init; }

    public PointerButton Button { get; init; }

    /// <summary>Notches of the wheel, up is positive.</summary>
    public float Amount { get; init; }

    public Key Key { get; init; }

    public bool IsRepeat { get; init; }

    /// <summary>Shift is held.</summary>
    public bool HasShift { get; init; }

    /// <summary>Control is held, or the key that the system has for commands.</summary>
    public bool HasControl { get; init; }

    public string Text { get; init; } = "";
}
