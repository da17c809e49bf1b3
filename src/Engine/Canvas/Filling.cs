using System.Numerics;

namespace Qel.Engine;

public enum FillMethod
{
    Horizontal,
    Vertical,

    /// <summary>Around a corner.</summary>
    Radial90,

    /// <summary>Around the middle of an edge.</summary>
    Radial180,

    /// <summary>Around the middle.</summary>
    Radial360,
}

/// <summary>The part of a picture that shows, for gauges and clocks.</summary>
/// <param name="Method">How it grows.</param>
/// <param name="From">Edge or corner where it begins.</param>
/// <param name="Amount">From 0 to 1.</param>
/// <param name="IsClockwise">The way around.</param>
public readonly record struct Filling(FillMethod Method, Anchor From, float Amount = 1, bool IsClockwise = true)
{
    private const float Quarter = MathF.PI / 2;

    /// <summary>From left to right.</summary>
    public static Filling Right { get; } = new(FillMethod.Horizontal, Anchor.MiddleLeft);

    /// <summary>From below.</summary>
    public static Filling Up { get; } = new(FillMethod.Vertical, Anchor.LowerCenter);

    /// <summary>Around the middle, from the top.</summary>
    public static Filling Clock { get; } = new(FillMethod.Radial360, Anchor.UpperCenter);

    internal void Fill(GraphicMesh mesh, Area place, Area uv, uint color)
    {
        var amount = Math.Clamp(Amount, 0, 1);
        if (amount == 0)
            return;

        if (amount == 1)
            mesh.AddQuad(place, uv, color);
        else if (Method is FillMethod.Horizontal or FillMethod.Vertical)
            FillStraight(mesh, place, uv, color, amount);
        else
            FillAround(mesh, place, uv, color, amount);
    }

    private void FillStraight(GraphicMesh mesh, Area place, Area uv, uint color, float amount)
    {
        var along = Method == FillMethod.Horizontal ? Vector2.UnitX : Vector2.UnitY;
        var from = Vector2.Dot(From.Point(), along) == 1 ? along * (1 - amount) : Vector2.Zero;
        var size = Vector2.One - along * (1 - amount);
        mesh.AddQuad(Part(place), Part(uv), color);

        Area Part(Area whole) =>
            Area.Between(whole.Min + whole.Size * from, whole.Min + whole.Size * (from + size));
    }

    /// <summary>A fan of triangles around the middle, a side's middle or a corner, with a corner for each edge it passes.</summary>
    private void FillAround(GraphicMesh mesh, Area place, Area uv, uint color, float amount)
    {
        var center = Method == FillMethod.Radial360 ? new Vector2(0.5f) : From.Point();
        var reach = Vector2.Max(center, Vector2.One - center);
        var way = IsClockwise ? -1 : 1;
        var angle = StartAngle(way);
        var end = angle + way * amount * Method switch
        {
            FillMethod.Radial90 => Quarter,
            FillMethod.Radial180 => Quarter * 2,
            _ => Quarter * 4,
        };

        var middle = mesh.Add(Corner(center));
        var last = mesh.Add(Corner(OnEdge(angle)));
        while ((end - angle) * way > 1e-5f)
        {
            angle = way * Math.Min(way * end, way * NextCorner(angle, way));
            var next = mesh.Add(Corner(OnEdge(angle)));
            mesh.AddTriangle(middle, last, next);
            last = next;
        }

        CanvasVertex Corner(Vector2 part) => new()
        {
            Position = new Vector3(place.Min + place.Size * part, 0),
            Uv0 = uv.Min + uv.Size * part,
            Color = color,
        };

        Vector2 OnEdge(float at)
        {
            var ray = new Vector2(MathF.Cos(at), MathF.Sin(at));
            var part = center + ray / Math.Max(Math.Abs(ray.X), Math.Abs(ray.Y)) * reach;
            return Vector2.Clamp(part, Vector2.Zero, Vector2.One);
        }
    }

    private float StartAngle(int way)
    {
        var outward = From.Point() - new Vector2(0.5f);
        var angle = MathF.Atan2(outward.Y, outward.X);
        return Method switch
        {
            FillMethod.Radial360 => angle,
            FillMethod.Radial180 => angle + MathF.PI - way * Quarter,
            _ => angle + MathF.PI - way * Quarter / 2,
        };
    }

    /// <summary>The next diagonal, where the rectangle's corners lie as seen from the middle.</summary>
    private static float NextCorner(float angle, int way)
    {
        var step = way * angle / Quarter - 0.5f;
        return way * (MathF.Floor(step + 1e-4f) + 1.5f) * Quarter;
    }
}
