/*
 * Turns an arranged text into quads of a canvas mesh. The public Fill picks the layers from the
 * text's font and colour, the private one walks the layout's lines for one layer, and Add writes
 * the four corners of a sign. The layout must have been read and arranged for this text
 * beforehand, as TextElement.FillMesh does, since signs, lines and font size are taken as they
 * stand.
 */
using System.Numerics;

namespace Qel.Engine;

/// <summary>
/// Makes rectangles for the signs of a text, layer by layer: shadow, outline and the signs themselves, so that no
/// sign's outline covers its neighbour.
/// </summary>
internal static class TextMesh
{
    /// <summary>
    /// Sideways shift for each unit of height above the base line. At size 30 a point half the size
    /// up moves 0.2 * 30 * 0.5 = 3 to the right; what hangs below the base line moves left.
    /// </summary>
    private const float Slant = 0.2f;

    /// <summary>Distances in the atlas count from 0 far outside to 1 deep inside.</summary>
    private const float Edge = 0.5f;

    public static void Fill(GraphicMesh mesh, TextElement text, TextLayout layout)
    {
        var (font, color) = (text.Font, text.Color);
        // Only pictures that hold distances can be widened, so other faces get the last layer
        // alone. The shadow takes the outline's width too, to match the outlined sign above it.
        if (font.Face.IsScalable && font.Shadow != Vector2.Zero)
            Fill(mesh, text, layout, new Layer(Faded(font.ShadowColor), font.Outline, font.Shadow, IsBehind: true));
        if (font.Face.IsScalable && font.Outline > 0)
            Fill(mesh, text, layout, new Layer(Faded(font.OutlineColor), font.Outline, Vector2.Zero, IsBehind: true));
        Fill(mesh, text, layout, new Layer(color.ToBytes(), 0, Vector2.Zero, IsBehind: false));

        uint Faded(Color other) => (other with { A = other.A * color.A }).ToBytes();
    }

    private static void Fill(GraphicMesh mesh, TextElement text, TextLayout layout, in Layer layer)
    {
        var texture = text.Texture;
        var pixel = new Vector2(1f / texture.Width, 1f / texture.Height);
        var signs = layout.Signs;
        var end = text.VisibleSigns ?? signs.Length;
        for (var number = 0; number < layout.Lines.Count; number++)
        {
            var line = layout.Lines[number];
            var corner = text.CornerOf(line) + layer.Shift;
            // In a line of signs 10 to 19, a limit of 14 draws 10 to 13, and a limit of 5 is
            // raised to 10, which gives an empty slice. The corner comes from the whole line, so
            // signs don't move while more appear.
            foreach (ref readonly var sign in signs[line.First..Math.Clamp(end, line.First, line.End)])
            {
                if (sign.Glyph.IsVisible)
                    Add(mesh.AddQuad(), sign, corner, layout.FontSize * sign.Scale, pixel, layer);
            }
        }
    }

    private static void Add(
        Span<CanvasVertex> corners, in Sign sign, Vector2 corner, float size, Vector2 pixel, in Layer layer)
    {
        var (place, pixels) = (sign.Glyph.Place, sign.Glyph.Pixels);
        var (low, high) = (corner + sign.Place + place.Min * size, corner + sign.Place + place.Max * size);
        var (left, right) = (pixels.X * pixel.X, pixels.Max.X * pixel.X);
        // Pixels count from the top of the atlas but texture coordinates from the bottom: row 64
        // of 256 gives 0.75.
        var (top, bottom) = (1 - pixels.Y * pixel.Y, 1 - pixels.Max.Y * pixel.Y);
        var lean = sign.Mark.IsItalic ? Slant * size : 0;
        var (leanLow, leanHigh) = (lean * place.Y, lean * place.Max.Y);
        var vertex = new CanvasVertex
        {
            Color = sign.Mark.HasColor && !layer.IsBehind ? Faded(sign.Mark.Color, layer.Color) : layer.Color,
            Uv1 = new Vector2(EdgeOf(layer.Outline, size), 0),
        };
        corners[0] = vertex with { Position = new Vector3(low.X + leanLow, low.Y, 0), Uv0 = new Vector2(left, bottom) };
        corners[1] = vertex with { Position = new Vector3(low.X + leanHigh, high.Y, 0), Uv0 = new Vector2(left, top) };
        corners[2] = vertex with { Position = new Vector3(high.X + leanHigh, high.Y, 0), Uv0 = new Vector2(right, top) };
        corners[3] = vertex with { Position = new Vector3(high.X + leanLow, low.Y, 0), Uv0 = new Vector2(right, bottom) };
    }

    /// <summary>The distance at which a line of that width around a sign ends.</summary>
    private static float EdgeOf(float outline, float size) =>
        Edge - outline / size * OutlineTypeface.PixelSize / DistanceField.Spread / 2;

    /// <summary>The colour of a tag fades with the label.</summary>
    private static uint Faded(uint color, uint label) => new Color(1, 1, 1, (label >> 24) / 255f).Shade(color);

    private readonly record struct Layer(uint Color, float Outline, Vector2 Shift, bool IsBehind);
}
