using SkiaSharp;

namespace Qel.Content.Interface;

/// <summary>
/// Draws shapes the way the battle draws its figures: one colour, a hard shade away from the sun, a light edge towards
/// it, an ink line around it and a hard violet shadow to the lower right. There are no soft gradients.
/// </summary>
internal static class Brush
{
    private const float SunRight = 4;
    private const float SunDown = 6;

    public static SKPath Make(Action<SKPathBuilder> draw)
    {
        using var builder = new SKPathBuilder();
        draw(builder);
        return builder.Detach();
    }

    public static SKPath Svg(string data) => SKPath.ParseSvgPathData(data)!;

    public static SKPath Round(SKRect box, float radius) => Make(path => path.AddRoundRect(box, radius, radius));

    public static SKPath Round(float x, float y, float width, float height, float radius) =>
        Round(SKRect.Create(x, y, width, height), radius);

    public static SKPath Oval(float x, float y, float halfWidth, float halfHeight) =>
        Make(path => path.AddOval(SKRect.Create(x - halfWidth, y - halfHeight, halfWidth * 2, halfHeight * 2)));

    public static SKPath Circle(float x, float y, float radius) => Oval(x, y, radius, radius);

    /// <summary>A star; with four points it is a glint.</summary>
    public static SKPath Star(float x, float y, float outer, float inner, int points = 5) => Make(path =>
    {
        for (var i = 0; i < points * 2; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / points);
            var radius = i % 2 == 0 ? outer : inner;
            if (i == 0)
                path.MoveTo(x, y - radius);
            else
                path.LineTo(x + radius * sin, y - radius * cos);
        }

        path.Close();
    });

    public static void Fill(SKCanvas canvas, SKPath path, SKColor color)
    {
        using var paint = new SKPaint { Color = color, IsAntialias = true };
        canvas.DrawPath(path, paint);
    }

    public static void Stroke(SKCanvas canvas, SKPath path, SKColor color, float width, SKStrokeCap ends = SKStrokeCap.Round)
    {
        using var paint = Pencil(color, width, ends);
        canvas.DrawPath(path, paint);
    }

    /// <summary>A seam in cloth.</summary>
    public static void Stitch(SKCanvas canvas, SKPath path, SKColor color)
    {
        using var dashes = SKPathEffect.CreateDash([9, 7], 0);
        using var thread = Pencil(color, 2, SKStrokeCap.Round);
        thread.PathEffect = dashes;
        canvas.DrawPath(path, thread);
    }

    /// <summary>The ink line around a shape: the shape itself, swollen.</summary>
    public static void Outline(SKCanvas canvas, SKPath path, SKColor color, float width)
    {
        using var paint = Pencil(color, width * 2, SKStrokeCap.Round);
        paint.Style = SKPaintStyle.StrokeAndFill;
        canvas.DrawPath(path, paint);
    }

    /// <summary>The part of a shape that is left when the same shape, moved, is taken away.</summary>
    public static void Edge(SKCanvas canvas, SKPath path, float right, float down, SKColor color)
    {
        using var moved = Make(builder => builder.AddPath(path, right, down));
        using var rest = path.Op(moved, SKPathOp.Difference);
        if (rest is not null)
            Fill(canvas, rest, color);
    }

    public static void Shadow(SKCanvas canvas, SKPath path, float line, float height = 1)
    {
        canvas.Save();
        canvas.Translate(SunRight * height, SunDown * height);
        Outline(canvas, path, Tint.Shadow, line);
        canvas.Restore();
    }

    /// <summary>
    /// A solid thing. <paramref name="lip"/> is how high it stands: only things that can be pressed have one.
    /// </summary>
    public static void Solid(
        SKCanvas canvas, SKPath path, SKColor color, float line = Line.Normal, float lip = 0, float shadow = 0)
    {
        if (shadow > 0)
            Shadow(canvas, path, line, shadow);
        if (line > 0)
            Outline(canvas, path, Tint.Ink, line);
        Fill(canvas, path, color);
        var edge = lip > 0 ? 3 : 2;
        Edge(canvas, path, edge * 0.5f, edge, color.Light(0.6f));
        Edge(canvas, path, -edge * 0.5f, -(lip > 0 ? lip : edge), color.Shade());
    }

    /// <summary>The spark of the figures' shiny parts: a short bow and a dot near the upper left corner.</summary>
    public static void Spark(SKCanvas canvas, float x, float y, float size, float alpha = 0.85f)
    {
        var white = SKColors.White.Alpha(alpha);
        using var bow = Svg($"M{x},{y + size} Q{x},{y} {x + size},{y}");
        Stroke(canvas, bow, white, size * 0.36f);
        using var dot = Circle(x + size * 1.75f, y, size * 0.2f);
        Fill(canvas, dot, white);
    }

    private static SKPaint Pencil(SKColor color, float width, SKStrokeCap ends) => new()
    {
        Color = color,
        IsAntialias = true,
        Style = SKPaintStyle.Stroke,
        StrokeWidth = width,
        StrokeCap = ends,
        StrokeJoin = SKStrokeJoin.Round,
    };
}
