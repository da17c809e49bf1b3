using System.Numerics;

namespace Qel.Engine;

/// <summary>How far an object is from its rest: moved, turned (in degrees), sized, tinted, shown or hidden.</summary>
internal struct Stance
{
    public static readonly Stance Rest = new() { Scale = Vector3.One, Tint = Color.White };

    public Vector3 Move;
    public Vector3 Turn;
    public Vector3 Scale;
    public Color Tint;

    /// <summary>Null leaves it to others.</summary>
    public bool? IsShown;

    /// <summary>Lays another one on top.</summary>
    public void Add(in Stance other)
    {
        Move += other.Move;
        Turn += other.Turn;
        Scale *= other.Scale;
        Tint *= other.Tint;
        IsShown = other.IsShown ?? IsShown;
    }

    public static Stance Mix(in Stance a, in Stance b, float part) => new()
    {
        Move = Vector3.Lerp(a.Move, b.Move, part),
        Turn = Vector3.Lerp(a.Turn, b.Turn, part),
        Scale = Vector3.Lerp(a.Scale, b.Scale, part),
        Tint = a.Tint == b.Tint ? b.Tint : a.Tint.Mix(b.Tint, part),
        IsShown = part < 0.5f ? a.IsShown : b.IsShown,
    };
}
