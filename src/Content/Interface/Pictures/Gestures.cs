using Qel.Content.Kit;
using Qel.Engine;

namespace Qel.Content.Interface;

/// <summary>The hand that shows a beginner how to press and to pull.</summary>
internal static class Gestures
{
    /// <summary>A white glove; its forefinger points to the upper left.</summary>
    public static Picture GuideHand => new(92, 100, canvas =>
    {
        canvas.RotateDegrees(-14, 46, 50);
        using var hand = Brush.Svg(
            "M29,10 Q29,2 37,2 Q45,2 45,10 L45,40 Q46,33 53,34 Q60,35 60,42 Q61,37 68,38 Q74,39 74,46 Q76,42 81,44 Q86,46 86,53 L84,70 Q82,90 62,92 L44,92 Q33,92 27,82 L10,58 Q6,51 12,47 Q18,43 24,49 L29,55 Z");
        Brush.Outline(canvas, hand, Tint.Ink, Line.Bold + 2);
        Brush.Fill(canvas, hand, Tint.White);
        Brush.Edge(canvas, hand, -4, -6, Tint.PaperLow);
        using var fingers = Brush.Svg("M60,44 L60,56 M74,48 L74,59");
        Brush.Stroke(canvas, fingers, Tint.Ink, Line.Thin + 1);
        using var cuff = Brush.Round(40, 86, 40, 13, 6);
        Brush.Solid(canvas, cuff, Tint.Gold, Line.Normal, 0, 0);
    });

    /// <summary>The way that the hand goes; it ends in a tip.</summary>
    public static Picture GuideTrail => new(46, 96, canvas =>
    {
        using var trail = Brush.Svg("M23,2 L44,32 L33,32 L33,86 Q33,94 23,94 Q13,94 13,86 L13,32 L2,32 Z");
        Brush.Outline(canvas, trail, Tint.White, Line.Bold + 3);
        Brush.Solid(canvas, trail, Tint.Gold, Line.Normal, 0, 0);
    })
    { Border = new Border(22, 14, 22, 38) };

    public static Picture GuideRing => new(84, 84, canvas =>
    {
        using var ring = Brush.Circle(42, 42, 33);
        Brush.Stroke(canvas, ring, Tint.Ink, 13);
        Brush.Stroke(canvas, ring, Tint.White, 8);
        Brush.Stroke(canvas, ring, Tint.Gold, 4);
    });
}
