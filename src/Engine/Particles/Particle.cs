using System.Numerics;

namespace Qel.Engine;

/// <summary>One of an emitter's particles. Code may move it.</summary>
public struct Particle
{
    public Vector3 Position;
    public Vector3 Velocity;

    /// <summary>Seconds since its birth.</summary>
    public float Age;

    public float Lifetime;
    public float Size;

    /// <summary>In degrees.</summary>
    public float Turn;

    /// <summary>Degrees a second.</summary>
    public float Spin;

    public Color Color;

    /// <summary>Which of the emitter's pictures it shows.</summary>
    public int Picture;

    public readonly float Part => Age / Lifetime;
}
