using System.Numerics;

namespace Qel.Engine;

/// <summary>How a line looks, whatever its points are.</summary>
public sealed class Ribbon
{
    public float Width { get; set; } = 0.1f;

    /// <summary>Share of the width along the line, from 0 at its start to 1 at its end.</summary>
    public Func<float, float>? Taper { get; init; }

    public Gradient Colors { get; set; } = new();

    /// <summary>Its picture's upper side is the left edge of the line.</summary>
    public Sprite? Picture { get; init; }

    /// <summary>Units that one picture covers; without it, one covers the whole line. A repeated one has a texture of its own.</summary>
    public float PictureLength { get; init; }

    /// <summary>Lies flat on the ground, whoever looks.</summary>
    public bool IsFlat { get; init; }

    /// <summary>Adds light instead of covering what lies behind.</summary>
    public bool IsLight { get; init; }

    internal Material MakeMaterial()
    {
        var material = new Material("Flat");
        material.Set("_MainTex", Picture?.Texture ?? Texture.White);
        if (IsLight)
            material.Set("_DstBlend", (int)BlendFactor.One);
        return material;
    }

    /// <summary>Lays pictures along the points. Where the line bends, they meet at half the angle.</summary>
    internal void Fill(Quads quads, ReadOnlySpan<Vector3> points, Vector3 toViewer, Color tint)
    {
        quads.Clear();
        var length = 0f;
        for (var i = 1; i < points.Length; i++)
            length += (points[i] - points[i - 1]).Length();
        if (length <= 0)
            return;

        var last = End(points, 0, 0, toViewer, tint);
        for (var i = 1; i < points.Length; i++)
        {
            var part = last.Part + (points[i] - points[i - 1]).Length() / length;
            var next = End(points, i, part, toViewer, tint);
            quads.Add(
                points[i - 1] - last.Side, points[i - 1] + last.Side, points[i] + next.Side, points[i] - next.Side,
                PictureBetween(last.Part, part, length), last.Color, next.Color);
            last = next;
        }
    }

    private (float Part, Vector3 Side, uint Color) End(
        ReadOnlySpan<Vector3> points, int i, float part, Vector3 toViewer, Color tint)
    {
        var before = points[i] - points[Math.Max(0, i - 1)];
        var after = points[Math.Min(points.Length - 1, i + 1)] - points[i];
        var way = Direction(before) + Direction(after);
        var side = Direction(Vector3.Cross(IsFlat ? Vector3.UnitY : toViewer, way));
        // A mitre is longer than the line is wide.
        var bend = Math.Max(0.5f, way.Length() / (before == Vector3.Zero || after == Vector3.Zero ? 1 : 2));
        var width = Width * (Taper?.Invoke(part) ?? 1) / 2 / bend;
        return (part, side * width, (Colors.At(part) * tint).ToBytes());
    }

    private Area PictureBetween(float from, float to, float length)
    {
        if (PictureLength > 0)
            return new Area(from * length / PictureLength, 0, (to - from) * length / PictureLength, 1);
        if (Picture is null)
            return new Area(from, 0, to - from, 1);

        var (area, texture) = (Picture.Area, Picture.Texture);
        return new Area(
            (area.X + area.Width * from) / texture.Width, area.Y / texture.Height,
            area.Width * (to - from) / texture.Width, area.Height / texture.Height);
    }

    private static Vector3 Direction(Vector3 way) => way == Vector3.Zero ? way : Vector3.Normalize(way);
}
