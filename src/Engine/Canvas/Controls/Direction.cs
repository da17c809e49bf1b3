using System.Numerics;

namespace Qel.Engine;

/// <summary>The way along which values grow.</summary>
public enum Direction
{
    Right,
    Left,
    Up,
    Down,
}

internal static class DirectionParts
{
    /// <summary>0 is horizontal, 1 vertical.</summary>
    public static int Axis(this Direction direction) => direction is Direction.Right or Direction.Left ? 0 : 1;

    /// <summary>From a part of the way to the part of the rectangle, and back.</summary>
    public static float Turn(this Direction direction, float part) =>
        direction is Direction.Left or Direction.Down ? 1 - part : part;

    /// <summary>Stretches a rectangle over a part of its parent along an axis.</summary>
    public static void Span(this Rect rect, int axis, float from, float to)
    {
        rect.AnchorMin = rect.AnchorMin.WithElement(axis, from);
        rect.AnchorMax = rect.AnchorMax.WithElement(axis, to);
    }
}
