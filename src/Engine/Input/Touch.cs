using System.Numerics;

namespace Qel.Engine;

public enum TouchPhase
{
    Began,
    Moved,
    Stationary,
    Ended,
}

/// <summary>A finger on the screen. The buttons of a mouse count as fingers: the left one is 0, the right one 1.</summary>
public readonly record struct Touch(int Finger, Vector2 Position, TouchPhase Phase);
