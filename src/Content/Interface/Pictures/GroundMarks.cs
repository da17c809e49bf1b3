using Qel.Content.Kit;
using Qel.Engine;
using SkiaSharp;

namespace Qel.Content.Interface;

/// <summary>
/// Marks that lie on the battle field. They are a cell large, take their colour by tint, and are often stretched over
/// many cells.
/// </summary>
internal static class GroundMarks
{
    private const float Cell = 64;
    private const float Half = Cell / 2;

    /// <summary>How far somebody reaches.</summary>
    public static Picture MarkReach => Mark(canvas =>
    {
        using var disc = Brush.Circle(Half, Half, Half - 1);
        Brush.Fill(canvas, disc, Tint.White.Alpha(0.16f));
        Dashes(canvas, Half - 2, 2.6f, 28);
    });

    /// <summary>The same for somebody who doesn't look at what is there.</summary>
    public static Picture MarkReachFaint => Mark(canvas => Dashes(canvas, Half - 2, 1.6f, 40));

    /// <summary>An area that a draw strikes.</summary>
    public static Picture MarkArea => Mark(canvas =>
    {
        using var disc = Brush.Circle(Half, Half, Half - 1);
        Brush.Fill(canvas, disc, Tint.White.Alpha(0.34f));
        using var ring = Brush.Circle(Half, Half, Half - 2.5f);
        Brush.Stroke(canvas, ring, Tint.White, 3);
        using var inner = Brush.Circle(Half, Half, Half - 7);
        Brush.Stroke(canvas, inner, Tint.White.Alpha(0.5f), 1);
    });

    /// <summary>Plain shapes; overlapping ones read as one area with one border.</summary>
    public static Picture MarkDisc => Mark(canvas =>
    {
        using var disc = Brush.Circle(Half, Half, Half - 0.5f);
        Brush.Fill(canvas, disc, Tint.White);
    });

    public static Picture MarkSquare => Mark(canvas => canvas.DrawColor(Tint.White)) with { IsFramed = true };

    /// <summary>Around places that belong together.</summary>
    public static Picture MarkFrame => new(Cell, Cell, canvas =>
    {
        using var square = Brush.Round(4, 4, Cell - 8, Cell - 8, 14);
        Brush.Stroke(canvas, square, Tint.White, 4);
    })
    { Border = new Border(22, 22, 22, 22) };

    /// <summary>Where a card will land.</summary>
    public static Picture MarkCell => Mark(canvas =>
    {
        using var square = Brush.Round(3, 3, Cell - 6, Cell - 6, 10);
        Brush.Fill(canvas, square, Tint.White.Alpha(0.4f));
        using var corners = Brush.Svg("M4,20 L4,12 Q4,4 12,4 L20,4 M44,4 L52,4 Q60,4 60,12 L60,20 M60,44 L60,52 Q60,60 52,60 L44,60 M20,60 L12,60 Q4,60 4,52 L4,44");
        Brush.Stroke(canvas, corners, Tint.White, 5);
    });

    /// <summary>Drawn by a player who is about to draw.</summary>
    public static Picture MarkCast => Mark(canvas =>
    {
        foreach (var (radius, width) in new[] { (31f, 1.8f), (26, 1), (13, 1.2f) })
        {
            using var ring = Brush.Circle(Half, Half, radius);
            Brush.Stroke(canvas, ring, Tint.White, width);
        }

        using var star = Brush.Star(Half, Half, 25.5f, 11);
        Brush.Stroke(canvas, star, Tint.White, 1.4f);
        canvas.RotateDegrees(36, Half, Half);
        Brush.Stroke(canvas, star, Tint.White.Alpha(0.5f), 1.4f);
    });

    /// <summary>Around the one that is aimed at.</summary>
    public static Picture MarkTarget => Mark(canvas =>
    {
        using var ring = Brush.Circle(Half, Half, 22);
        Brush.Stroke(canvas, ring, Tint.White, 3.4f);
        for (var i = 0; i < 4; i++)
        {
            using var arrow = Brush.Svg($"M{Half},13 L{Half - 6},1 L{Half + 6},1 Z");
            Brush.Fill(canvas, arrow, Tint.White);
            canvas.RotateDegrees(90, Half, Half);
        }
    });

    /// <summary>A flash under a falling tower.</summary>
    public static Picture MarkFlash => Mark(canvas =>
    {
        using var burst = Brush.Star(Half, Half, 32, 18, 12);
        Brush.Fill(canvas, burst, Tint.White.Alpha(0.8f));
    });

    private static Picture Mark(Action<SKCanvas> paint) => new(Cell, Cell, paint) { Density = 4 };

    private static void Dashes(SKCanvas canvas, float radius, float width, int count)
    {
        using var ring = Brush.Circle(Half, Half, radius);
        using var dashes = SKPathEffect.CreateDash([MathF.Tau * radius / count * 0.6f, MathF.Tau * radius / count * 0.4f], 0);
        using var paint = new SKPaint
        {
            Color = Tint.White, IsAntialias = true, Style = SKPaintStyle.Stroke,
            StrokeWidth = width, PathEffect = dashes,
        };
        canvas.DrawPath(ring, paint);
    }
}
