using Qel.Content.Kit;
using Qel.Engine;
using SkiaSharp;
using static Qel.Content.Interface.Strokes;

namespace Qel.Content.Interface;

/// <summary>What frames the home screen above and below.</summary>
internal static class Bars
{
    private const float Hem = 14;

    /// <summary>The cloth along the lower edge of home.</summary>
    public static Picture FooterCloth => new(64, 96, canvas =>
    {
        Band(0, 96, Tint.Ink);
        Band(3, 93, Tint.Cloth.Light(0.15f));
        Band(3, 2, Tint.Cloth.Light(0.6f));
        Band(Hem - 3, 96, Tint.Night.Shade());
        Band(Hem, 96, Tint.Night);

        void Band(float top, float height, SKColor color)
        {
            using var path = Brush.Round(-8, top, 80, height, 0);
            Brush.Fill(canvas, path, color);
        }
    })
    { Border = new Border(8, 30, 8, 30) };

    /// <summary>The stitches in it, to be tiled.</summary>
    public static Picture FooterSeam => new(80, 6, canvas =>
    {
        for (var x = 4; x < 80; x += 16)
            canvas.Draw($"M{x},3 l8,0", Tint.Cloth.Light(0.15f), 2.4f);
    });

    /// <summary>The page that shows is a sheet of paper that stands up out of the cloth.</summary>
    public static Picture FooterSheet => new(88, 100, canvas =>
    {
        const string Edge = "M4,104 L4,26 Q4,4 26,4 L62,4 Q84,4 84,26 L84,104";
        using (var shadow = Brush.Svg(Edge + " Z"))
            Brush.Shadow(canvas, shadow, 3, 0.7f);
        using (var line = Brush.Svg(Edge))
            Brush.Stroke(canvas, line, Tint.Ink, Line.Normal * 2, SKStrokeCap.Butt);
        using var paper = Brush.Svg(Edge + " Z");
        Brush.Fill(canvas, paper, Tint.Paper);
        Brush.Edge(canvas, paper, 2, 4, SKColors.White);
        Brush.Edge(canvas, paper, -4, 0, Tint.PaperLow);
        using var hem = Brush.Svg("M13,104 L13,28 Q13,13 28,13 L60,13 Q75,13 75,28 L75,104");
        Brush.Stroke(canvas, hem, Tint.PaperLine, 1.8f);
    })
    { Border = new Border(32, 8, 32, 36) };

    /// <summary>A wooden frame around the player's face; the face shows through it.</summary>
    public static Picture FaceFrame => new(76, 76, canvas =>
    {
        using var whole = Brush.Round(4, 3, 68, 68, 20);
        using var hole = Brush.Round(11, 10, 54, 54, 13);
        using var rim = whole.Op(hole, SKPathOp.Difference)!;
        Brush.Stroke(canvas, whole, Tint.Ink, Line.Normal * 2);
        Brush.Stroke(canvas, hole, Tint.Ink, Line.Thin * 2);
        Brush.Fill(canvas, rim, Tint.Wood);
        Brush.Edge(canvas, rim, 1, 2, Tint.Wood.Light(0.6f));
        Brush.Edge(canvas, rim, -1, -2, Tint.Wood.Shade());
    });

    /// <summary>The star that carries the player's level.</summary>
    public static Picture LevelStar => new(64, 64, canvas =>
    {
        using var star = Brush.Star(32, 34, 31, 18.5f);
        Brush.Solid(canvas, star, Tint.Gold, Line.Normal, 0, 0.5f);
    });

    public static Picture IconVip => Pass(Tint.Gold, Tint.Grape);

    /// <summary>No pass runs.</summary>
    public static Picture IconVipOff => Pass(Tint.Stone, Tint.SoftInk);

    /// <summary>A medal on a ribbon.</summary>
    private static Picture Pass(SKColor metal, SKColor ribbon) => Icon(canvas =>
    {
        canvas.Part("M-17,2 L-21,29 L-11,23 L-4,30 L0,6 Z", ribbon);
        canvas.Part("M17,2 L21,29 L11,23 L4,30 L0,6 Z", ribbon);
        canvas.Ball(0, -6, 24, metal);
        using (var ring = Brush.Circle(0, -6, 18.5f))
            Brush.Stroke(canvas, ring, metal.Shade(), 2.5f);
        Pen.Write(canvas, "VIP", 0, -6, 19, Tint.White, 0.15f);
    });
}
