using Qel.Content.Kit;

namespace Qel.Content.Interface;

/// <summary>What shows a beginner where to touch.</summary>
internal static class Guides
{
    /// <summary>The golden hem of the one place that can be touched.</summary>
    public static Picture Spotlight => new(96, 96, canvas =>
    {
        using var hole = Brush.Round(3, 3, 90, 90, Radius.Cell);
        Brush.Stroke(canvas, hole, Tint.Ink, 9);
        Brush.Stroke(canvas, hole, Tint.Gold, 5);
    })
    { Border = 32 };

    /// <summary>Goes around whatever the keys have chosen.</summary>
    public static Picture Chosen => Ring(Radius.Control + 6);

    public static Picture ChosenRound => Ring(44);

    /// <summary>Its tip is the lower left corner.</summary>
    public static Picture GuideArrow => new(112, 112, canvas =>
    {
        using var arrow = Brush.Svg("M10,102 L16,46 Q17,38 25,42 L36,49 L66,16 Q72,10 78,16 L96,34 Q102,40 96,46 L63,76 L70,87 Q74,95 66,96 Z");
        Brush.Outline(canvas, arrow, Tint.White, Line.Bold + 6);
        Brush.Solid(canvas, arrow, Tint.Gold, Line.Bold, Height.Lip);
        Brush.Spark(canvas, 74, 30, 8);
    });

    /// <summary>A line along the picture's own edge, so that its corners keep the same distance everywhere.</summary>
    private static Picture Ring(float radius) => new(2 * radius + 4, 2 * radius + 4, canvas =>
    {
        using var edge = Brush.Round(0, 0, 2 * radius + 4, 2 * radius + 4, radius);
        Brush.Stroke(canvas, edge, Tint.Ink, 14);
        Brush.Stroke(canvas, edge, Tint.Gold, 9);
        Brush.Stroke(canvas, edge, Tint.White, Line.Thin);
    })
    { Border = radius };
}
