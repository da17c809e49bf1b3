/*
 * Builds the quads of a sprite with borders by cutting each axis into segments and crossing them.
 * Fill calls Cut once per axis, then pairs every row with every column; a segment carries both its
 * place and its texture range. The two lists are static and refilled by each call, so calls must
 * not overlap.
 */
using System.Numerics;

namespace Qel.Engine;

/// <summary>Cuts sprites whose borders keep their size into rectangles.</summary>
internal static class SpriteMesh
{
    private static readonly List<Segment> _columns = [];
    private static readonly List<Segment> _rows = [];

    public static void Fill(GraphicMesh mesh, Image image, Sprite sprite, uint color)
    {
        Cut(image, sprite, 0, _columns);
        Cut(image, sprite, 1, _rows);
        foreach (var row in _rows)
        {
            foreach (var column in _columns)
            {
                // Only cells in the middle of both axes go; the edges between the corners are
                // middle along one axis and stay.
                if (image.IsFrameOnly && row.IsMiddle && column.IsMiddle)
                    continue;

                mesh.AddQuad(
                    Area.Between(new(column.From, row.From), new(column.To, row.To)),
                    Area.Between(new(column.UvFrom, row.UvFrom), new(column.UvTo, row.UvTo)),
                    color);
            }
        }
    }

    /// <summary>Border, middle and border along one axis; the middle once or in repeats.</summary>
    private static void Cut(Image image, Sprite sprite, int axis, List<Segment> segments)
    {
        var (margin, border) = (Ends(sprite.Margin, axis), Ends(sprite.Border, axis));
        var (from, to) = (image.Rect.Area.Min[axis], image.Rect.Area.Max[axis]);
        var unit = 1 / image.PixelsPerUnit;
        // A rectangle smaller than its borders shrinks them.
        var fixedSize = (margin.X + margin.Y + border.X + border.Y) * unit;
        // Without margins, borders of 20 + 20 in a width of 30 scale by 0.75 to 15 each, and no
        // middle is left.
        if (fixedSize > to - from)
            unit *= (to - from) / fixedSize;

        var (uv, texture) = (sprite.Uv, axis == 0 ? sprite.Texture.Width : sprite.Texture.Height);
        var (uvFrom, uvTo) = (uv.Min[axis], uv.Max[axis]);
        var (uvLow, uvHigh) = (uvFrom + border.X / texture, uvTo - border.Y / texture);
        from += margin.X * unit;
        to -= margin.Y * unit;
        var (low, high) = (from + border.X * unit, to - border.Y * unit);

        segments.Clear();
        if (border.X > 0)
            segments.Add(new Segment(from, low, uvFrom, uvLow));

        var tile = image.Kind == ImageKind.Tiled ? (uvHigh - uvLow) * texture * unit : high - low;
        // A middle of 25 with tiles of 10 gives 10, 10 and 5, the last with half the texture
        // range. The 0.001 keeps rounding from adding a sliver; tile > 0 prevents an endless loop
        // when the middle has no texels.
        for (var start = low; start < high - 0.001f && tile > 0; start += tile)
        {
            var part = Math.Min(1, (high - start) / tile);
            segments.Add(new Segment(start, start + tile * part, uvLow, uvLow + (uvHigh - uvLow) * part, IsMiddle: true));
        }

        if (border.Y > 0)
            segments.Add(new Segment(high, to, uvHigh, uvTo));
    }

    private static Vector2 Ends(Border border, int axis) =>
        axis == 0 ? new Vector2(border.Left, border.Right) : new Vector2(border.Bottom, border.Top);

    private readonly record struct Segment(float From, float To, float UvFrom, float UvTo, bool IsMiddle = false);
}
