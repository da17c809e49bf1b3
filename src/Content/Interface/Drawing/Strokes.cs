using Qel.Content.Kit;
using SkiaSharp;

namespace Qel.Content.Interface;

/// <summary>Short words for drawing icons: each part is a solid piece with an ink line, around the origin.</summary>
internal static class Strokes
{
    public const float Ink = 3.4f;

    /// <summary>An icon is drawn around the origin in a box of 64 by 64.</summary>
    public static Picture Icon(Action<SKCanvas> paint) => new(64, 64, canvas =>
    {
        canvas.Save();
        canvas.Translate(32, 32);
        paint(canvas);
        canvas.Restore();
    });

    public static void Part(this SKCanvas canvas, string svg, SKColor color, float line = Ink)
    {
        using var path = Brush.Svg(svg);
        Brush.Solid(canvas, path, color, line);
    }

    public static void Flat(this SKCanvas canvas, string svg, SKColor color)
    {
        using var path = Brush.Svg(svg);
        Brush.Fill(canvas, path, color);
    }

    public static void Draw(this SKCanvas canvas, string svg, SKColor color, float width)
    {
        using var path = Brush.Svg(svg);
        Brush.Stroke(canvas, path, color, width);
    }

    public static void Ball(this SKCanvas canvas, float x, float y, float radius, SKColor color, float line = Ink)
    {
        using var path = Brush.Circle(x, y, radius);
        Brush.Solid(canvas, path, color, line);
    }

    public static void Box(
        this SKCanvas canvas, float x, float y, float width, float height, float radius, SKColor color, float line = Ink)
    {
        using var path = Brush.Round(x, y, width, height, radius);
        Brush.Solid(canvas, path, color, line);
    }

    public static void Star(this SKCanvas canvas, float x, float y, float radius, SKColor color, float line = Ink)
    {
        using var path = Brush.Star(x, y, radius, radius * 0.5f);
        Brush.Solid(canvas, path, color, line);
    }

    public static void Turned(this SKCanvas canvas, float degrees, Action draw)
    {
        canvas.Save();
        canvas.RotateDegrees(degrees);
        draw();
        canvas.Restore();
    }

    public static void Scaled(this SKCanvas canvas, float size, Action draw)
    {
        canvas.Save();
        canvas.Scale(size);
        draw();
        canvas.Restore();
    }

    /// <summary>A sign in one stroke: white with an ink line, like the text beside it.</summary>
    public static Picture Sign(string svg) => Icon(canvas =>
    {
        canvas.Draw(svg, Tint.Ink, 17);
        canvas.Draw(svg, Tint.White, 8.5f);
    });
}
