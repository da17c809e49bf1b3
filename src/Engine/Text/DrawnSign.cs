using System.Numerics;

namespace Qel.Engine;

/// <summary>
/// A sign that no font has, drawn with a round pen. Places count in parts of the font size, to the right and up from the start
/// of the base line.
/// </summary>
public sealed class DrawnSign
{
    private const int Corners = 16;
    private const float Pixel = 1f / OutlineTypeface.PixelSize;
    private const int Side = OutlineTypeface.PixelSize + 2 * DistanceField.Spread;

    private readonly List<(Vector2 From, Vector2 To)> _strokes = [];

    /// <summary>Where the next sign begins.</summary>
    public float Advance { get; init; } = 1;

    public float Pen { get; init; } = 0.1f;

    /// <summary>Where its square begins below the base line.</summary>
    public float Depth { get; init; } = 0.12f;

    public DrawnSign Line(params ReadOnlySpan<Vector2> places)
    {
        for (var i = 1; i < places.Length; i++)
            _strokes.Add((places[i - 1], places[i]));
        return this;
    }

    public DrawnSign Circle(Vector2 middle, float radius)
    {
        var places = new Vector2[Corners + 1];
        for (var i = 0; i < places.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Corners);
            places[i] = middle + radius * new Vector2(cos, sin);
        }

        return Line(places);
    }

    /// <summary>Each pixel holds its distance to the edge, as those of fonts do.</summary>
    internal Glyph Make()
    {
        var corner = new Vector2(-DistanceField.Spread * Pixel, -Depth - DistanceField.Spread * Pixel);
        var field = new byte[Side * Side];
        for (var i = 0; i < field.Length; i++)
        {
            var place = corner + new Vector2(i % Side + 0.5f, Side - i / Side - 0.5f) * Pixel;
            var inside = Pen / 2 - _strokes.Min(stroke => Distance(place, stroke.From, stroke.To));
            field[i] = (byte)Math.Clamp(127.5f * (1 + inside / Pixel / DistanceField.Spread), 0, 255);
        }

        return new Glyph
        {
            Advance = Advance,
            Place = new Area(corner.X, corner.Y, Side * Pixel, Side * Pixel),
            Pixels = GlyphAtlas.Shared.Add(field, Side, Side),
        };
    }

    private static float Distance(Vector2 place, Vector2 from, Vector2 to)
    {
        var way = to - from;
        var part = Math.Clamp(Vector2.Dot(place - from, way) / way.LengthSquared(), 0, 1);
        return Vector2.Distance(place, from + way * part);
    }
}
