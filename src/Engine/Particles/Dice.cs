using System.Numerics;

namespace Qel.Engine;

/// <summary>Chance for looks: small, quick and the same for the same seed.</summary>
public struct Dice(uint seed)
{
    private uint _state = seed * 747796405 + 2891336453;
    private float _around = seed * 0.37f % 1;

    /// <summary>From 0 up to 1.</summary>
    public float Roll()
    {
        _state ^= _state << 13;
        _state ^= _state >> 17;
        _state ^= _state << 5;
        return (_state >> 8) / 16777216f;
    }

    public float Roll(Spread spread) => spread.Least == spread.Most ? spread.Least : spread.At(Roll());

    /// <summary>A direction on a circle. Pure chance leaves gaps; these fill the circle evenly, however few they are.</summary>
    public (float Sin, float Cos) Around()
    {
        const float goldenPart = 0.618034f;
        _around = (_around + goldenPart) % 1;
        return MathF.SinCos((_around + Roll() * 0.08f) * MathF.Tau);
    }

    /// <summary>A way of length 1, all equally likely.</summary>
    public Vector3 Way()
    {
        var height = Roll() * 2 - 1;
        var (sin, cos) = Around();
        var around = MathF.Sqrt(1 - height * height);
        return new Vector3(around * cos, height, around * sin);
    }
}
