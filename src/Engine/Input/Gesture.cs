using System.Numerics;

namespace Qel.Engine;

/// <summary>A touch as the listeners of <see cref="Gestures"/> see it.</summary>
/// <param name="Finger">From 0; the right mouse button is finger 1.</param>
/// <param name="Position">In logical pixels.</param>
/// <param name="Picked">What the finger hit when it went down; it stays with the finger until it goes up.</param>
public readonly record struct Gesture(int Finger, Vector2 Position, SceneObject? Picked)
{
    /// <summary>Takes back what the first finger does.</summary>
    public bool IsSecond => Finger == 1;

    /// <summary>Way since the last frame.</summary>
    public Vector2 Delta { get; init; }

    /// <summary>By how many logical pixels two fingers have moved apart or together; always positive.</summary>
    public float Pinch { get; init; }
}
