/*
 * Compares and combines canvas extents corner by corner, for batching and cropping.
 */
using System.Numerics;

namespace Qel.Engine;

/// <summary>Two corners of an upright rectangle; quicker to compare than an area.</summary>
internal readonly record struct Bounds(Vector2 Min, Vector2 Max)
{
    /// <summary>
    /// Strict, so rectangles that only share an edge don't touch.
    /// </summary>
    public bool Touches(in Bounds other) =>
        Min.X < other.Max.X && other.Min.X < Max.X && Min.Y < other.Max.Y && other.Min.Y < Max.Y;

    public bool Holds(in Bounds other) =>
        Min.X <= other.Min.X && Min.Y <= other.Min.Y && Max.X >= other.Max.X && Max.Y >= other.Max.Y;

    public Bounds With(in Bounds other) => new(Vector2.Min(Min, other.Min), Vector2.Max(Max, other.Max));

    /// <summary>
    /// Rectangles that lie apart give an inverted result, Min beyond Max on an axis.
    /// </summary>
    public Bounds Within(in Bounds other) => new(Vector2.Max(Min, other.Min), Vector2.Min(Max, other.Max));
}
