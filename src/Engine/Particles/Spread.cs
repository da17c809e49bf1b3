namespace Qel.Engine;

/// <summary>A number that comes out differently each time, within limits. A plain number is always itself.</summary>
public readonly record struct Spread(float Least, float Most)
{
    public float At(float part) => Least + (Most - Least) * part;

    public static implicit operator Spread(float always) => new(always, always);

    public static implicit operator Spread((float Least, float Most) limits) => new(limits.Least, limits.Most);
}
