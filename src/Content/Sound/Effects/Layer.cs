namespace Qel.Content.Sound;

/// <summary>A part of an effect, from a moment on. Times are in seconds.</summary>
public abstract record Layer(float At)
{
    /// <summary>When nothing of it is left.</summary>
    public abstract float End { get; }

    /// <summary>It has notes, which keep their pitch in every take.</summary>
    public virtual bool IsTuned => false;

    public abstract void Add(Tape tape, int seed);

    /// <summary>The factors for both sides, from -1 on the left to 1 on the right.</summary>
    protected static (float Left, float Right) Sides(float side) => (MathF.Sqrt(1 - side), MathF.Sqrt(1 + side));
}
