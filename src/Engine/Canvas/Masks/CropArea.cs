/*
 * Works out, in canvas units, what a crop leaves visible and where it fades. Measure fills Area
 * and Solid from the crop's rectangle and narrows both by the enclosing crop; the tests and
 * Strength only read them, so they need Measure first. Crops in the list have to be measured from
 * the outside in.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Qel.Engine;

/// <summary>The rectangle that is left of a crop inside others, in the canvas's units.</summary>
internal struct CropArea(Crop source, int outer)
{
    public Crop Source { get; } = source;

    public Bounds Area { get; private set; }

    /// <summary>The part where nothing fades.</summary>
    public Bounds Solid { get; private set; }

    public readonly bool Touches(in Bounds bounds) => Area.Touches(bounds);

    public readonly bool Holds(in Bounds bounds) => Solid.Holds(bounds);

    public void Measure(in Matrix4x4 toCanvas, List<CropArea> all)
    {
        var (rect, padding) = (Source.Rect, Source.Padding);
        var matrix = rect.World * toCanvas;
        rect.HasMoved = false;
        var a = Vector3.Transform(new Vector3(rect.Area.Min + new Vector2(padding.Left, padding.Bottom), 0), matrix);
        var b = Vector3.Transform(new Vector3(rect.Area.Max - new Vector2(padding.Right, padding.Top), 0), matrix);
        var (min, max) = (Vector3.Min(a, b), Vector3.Max(a, b));
        Area = new Bounds(new Vector2(min.X, min.Y), new Vector2(max.X, max.Y));

        // At most half the size, so that Solid.Min never passes Solid.Max: 30 on a width of 40
        // becomes 20.
        var soft = Vector2.Min(Source.Softness, (Area.Max - Area.Min) / 2);
        Solid = new Bounds(Area.Min + soft, Area.Max - soft);
        if (outer < 0)
            return;

        ref readonly var around = ref CollectionsMarshal.AsSpan(all)[outer];
        Area = Area.Within(around.Area);
        Solid = Solid.Within(around.Solid);
    }

    /// <summary>How much shows at a point, from 0 at a soft edge to 1.</summary>
    public readonly float Strength(Vector2 point) =>
        Part(point.X, Area.Min.X, Solid.Min.X) * Part(point.X, Area.Max.X, Solid.Max.X)
        * Part(point.Y, Area.Min.Y, Solid.Min.Y) * Part(point.Y, Area.Max.Y, Solid.Max.Y);

    /// <summary>
    /// Works for both ends, as the signs cancel: edge 100, solid 90 and point 96 give -4 / -10 =
    /// 0.4. A hard edge would divide by zero, so it counts as 1.
    /// </summary>
    private static float Part(float at, float edge, float solid) =>
        edge == solid ? 1 : Math.Clamp((at - edge) / (solid - edge), 0, 1);
}
