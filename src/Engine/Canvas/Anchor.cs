using System.Numerics;

namespace Qel.Engine;

/// <summary>Nine places in a rectangle, row by row from above.</summary>
public enum Anchor
{
    UpperLeft,
    UpperCenter,
    UpperRight,
    MiddleLeft,
    MiddleCenter,
    MiddleRight,
    LowerLeft,
    LowerCenter,
    LowerRight,
}

public static class AnchorPoints
{
    /// <summary>The place as parts of the rectangle's size, from the lower left.</summary>
    public static Vector2 Point(this Anchor anchor) => new((int)anchor % 3 / 2f, 1 - (int)anchor / 3 / 2f);
}
