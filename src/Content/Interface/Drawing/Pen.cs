using SkiaSharp;

namespace Qel.Content.Interface;

/// <summary>Writes the few signs that are pictures: digits, levels, marks. Everything else is text of the client.</summary>
internal static class Pen
{
    private static readonly Lazy<SKTypeface> _heading = new(() => Open("heading"));

    /// <summary>Writes around a point, with an ink line that is a little thicker below, like the edge of solid things.</summary>
    public static void Write(
        SKCanvas canvas, string text, float x, float y, float size, SKColor color, float line = 0.125f, SKColor? edge = null)
    {
        using var font = new SKFont(_heading.Value, size) { Subpixel = true, Edging = SKFontEdging.Antialias };
        var baseline = y + size * 0.37f;
        if (line > 0)
        {
            using var ink = new SKPaint
            {
                Color = edge ?? Tint.Ink,
                IsAntialias = true,
                Style = SKPaintStyle.StrokeAndFill,
                StrokeWidth = size * line * 2,
                StrokeJoin = SKStrokeJoin.Round,
            };
            canvas.DrawText(text, x, baseline + size * line * 0.5f, SKTextAlign.Center, font, ink);
            canvas.DrawText(text, x, baseline, SKTextAlign.Center, font, ink);
        }

        using var fill = new SKPaint { Color = color, IsAntialias = true };
        canvas.DrawText(text, x, baseline, SKTextAlign.Center, font, fill);
    }

    public static float Width(string text, float size)
    {
        using var font = new SKFont(_heading.Value, size) { Subpixel = true };
        return font.MeasureText(text);
    }

    /// <summary>The outlines of a text whose middle is the origin.</summary>
    public static SKPath Trace(string text, float size)
    {
        using var font = new SKFont(_heading.Value, size);
        return font.GetTextPath(text, new SKPoint(-Width(text, size) / 2, size * 0.37f));
    }

    private static SKTypeface Open(string name)
    {
        var path = Path.Combine(AppContext.BaseDirectory, "fonts", name + ".ttf");
        return SKTypeface.FromFile(path) ?? SKFontManager.Default.MatchCharacter('あ') ?? SKTypeface.Default;
    }
}
