/*
 * Paints gauges, scroll bars, switches, tick boxes and badges. Bars go through Pill, which makes a
 * path with round ends, hands it to a callback and sets the border that lets the middle stretch.
 * Toggle and Box draw both states of a control from one flag, at one size, so that a change of
 * state moves nothing around them. Layers follow a fixed order: outline, fill, inner edge, then
 * details, because a later fill covers whatever reaches inside the path.
 */
using Qel.Content.Kit;
using Qel.Engine;
using SkiaSharp;

namespace Qel.Content.Interface;

/// <summary>Small parts that show a value or take one.</summary>
internal static class Controls
{
    /// <summary>
    /// Shared by the groove and its fillings, so that a filling has the same height and round ends
    /// as the groove it lies in.
    /// </summary>
    private const float GaugeHeight = 28;

    /// <summary>The groove that a gauge fills.</summary>
    public static Picture Groove => Pill(GaugeHeight, (canvas, path) =>
    {
        Brush.Outline(canvas, path, Tint.Ink, Line.Normal);
        Brush.Fill(canvas, path, Tint.Night);
    });

    public static Picture GaugeGold => Filling(Tint.Gold);

    public static Picture GaugeSky => Filling(Tint.Sky);

    public static Picture GaugeLeaf => Filling(Tint.Leaf);

    public static Picture GaugeBlue => Filling(Tint.Blue);

    public static Picture GaugeRed => Filling(Tint.Red);

    /// <summary>Takes any colour by tint.</summary>
    public static Picture GaugeWhite => Filling(Tint.White);

    /// <summary>Walks ahead on a gauge. The book has it too, but is only there until the title is left.</summary>
    public static Picture Ladybird => Gauge.Ladybird;

    /// <summary>The ground of an amount; its icon steps out on the left.</summary>
    public static Picture Amount => Pill(40, (canvas, path) =>
    {
        Brush.Outline(canvas, path, Tint.Ink, Line.Normal);
        Brush.Fill(canvas, path, Tint.Night);
        Brush.Edge(canvas, path, 1, 3, Tint.Night.Shade());
    });

    /// <summary>A switch is a little face: awake when on, asleep when off.</summary>
    public static Picture SwitchOn => Toggle(true);

    public static Picture SwitchOff => Toggle(false);

    /// <summary>A box to tick.</summary>
    public static Picture CheckOff => Box(false);

    public static Picture CheckOn => Box(true);

    public static Picture ScrollGroove => Pill(14, (canvas, path) =>
    {
        // Halfway between the page's low colour and its shade; the inner edge is then derived from
        // the result in the same manner, so both follow if the paper changes.
        var color = Tint.PaperLow.Shade().Mix(Tint.PaperLow, 0.45f);
        Brush.Fill(canvas, path, color);
        Brush.Edge(canvas, path, 2, 3, color.Shade().Mix(color, 0.5f));
    });

    public static Picture ScrollKnob => Pill(14, (canvas, path) => Brush.Solid(canvas, path, Tint.Cloth, Line.Thin));

    /// <summary>News hang like a berry.</summary>
    public static Picture Badge => Berry(Tint.Berry);

    public static Picture BadgeGold => Berry(Tint.Gold);

    /// <summary>A paper flower stuck on a product: sale, new, limited.</summary>
    public static Picture Sticker => new(96, 96, canvas =>
    {
        var flower = Brush.Circle(48, 48, 30);
        for (var i = 0; i < 9; i++)
        {
            // Nine leaves, 40 degrees apart. Sine goes to x and cosine to y, so the first sits
            // straight below the middle at 48,81. They reach 33 + 14 = 47 from the centre, one
            // unit short of the edge.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 9);
            using var leaf = Brush.Circle(48 + 33 * sin, 48 + 33 * cos, 14);
            // Merging the circles into one path lets Solid draw a single line around the flower;
            // separate circles would show lines crossing inside it.
            flower = flower.Op(leaf, SKPathOp.Union)!;
        }

        Brush.Solid(canvas, flower, Tint.Berry, Line.Normal, 0, 0.5f);
    });

    private static Picture Filling(SKColor color) => Pill(GaugeHeight, (canvas, path) =>
    {
        Brush.Fill(canvas, path, color);
        Brush.Edge(canvas, path, 0, -GaugeHeight * 0.3f, color.Shade());
        // Runs from x 11 to 21 on a picture 32 wide, whose stretching part is 14 to 18. The
        // corners of radius 3 thus stay in the fixed ends, and the light grows with the bar
        // without being distorted.
        using var light = Brush.Round(11, GaugeHeight * 0.18f, GaugeHeight - 18, GaugeHeight * 0.17f, 3);
        Brush.Fill(canvas, light, SKColors.White.Alpha(0.6f));
    });

    /// <summary>A bar with round ends that stretches sidewards.</summary>
    private static Picture Pill(float height, Action<SKCanvas, SKPath> paint) => new(height + 4, height, canvas =>
    {
        // Four units wider than high, which leaves a straight piece between the half circles. The
        // border keeps height / 2 on either side, so these four units are what stretches.
        using var path = Brush.Round(0, 0, height + 4, height, height / 2);
        paint(canvas, path);
    })
    { Border = new Border(height / 2, height / 2 - 1, height / 2, height / 2 - 1) };

    private static Picture Toggle(bool isOn) => new(96, 52, canvas =>
    {
        using var track = Brush.Round(0, 4, 96, 44, 22);
        var color = isOn ? Tint.Leaf : Tint.Stone;
        Brush.Outline(canvas, track, Tint.Ink, Line.Normal);
        Brush.Fill(canvas, track, color);
        Brush.Edge(canvas, track, 2, 4, color.Shade());
        // The knob has radius 25, so it covers 48 to 98 when on and -2 to 48 when off: it stands
        // out 2 units beyond the track at either end.
        var x = isOn ? 73 : 23;
        using var knob = Brush.Circle(x, 25, 25);
        Brush.Solid(canvas, knob, isOn ? Tint.Gold : Tint.Milk, Line.Normal, 5);
        const string Awake = "m-8,-7 l0,4 m16,-4 l0,4 m-16,7 q8,9 16,0";
        const string Asleep = "m-12,-5 q4,4 8,0 m8,0 q4,4 8,0 m-15,12 l6,0";
        // Only the first point is absolute; the face is written in relative steps and so travels
        // with the knob. Awake at x 73 starts the left eye at 65,18 and the mouth at 65,29.
        using var face = Brush.Svg($"M{x},25 {(isOn ? Awake : Asleep)}");
        Brush.Stroke(canvas, face, Tint.Ink, Line.Normal);
    });

    private static Picture Box(bool isOn) => new(44, 44, canvas =>
    {
        using var path = Brush.Round(2, 2, 40, 40, Radius.Chip);
        Brush.Outline(canvas, path, isOn ? Tint.Ink : Tint.SoftInk, Line.Normal);
        Brush.Fill(canvas, path, isOn ? Tint.Leaf : Tint.White);
        Brush.Edge(canvas, path, 2, 4, isOn ? Tint.Leaf.Shade() : Tint.PaperLow);
        // Comes last, since the fill and the edge would cover the tick.
        if (isOn)
            Icons.IconCheck.Put(canvas, 24, 20, 52);
    });

    /// <summary>
    /// The leaf is painted first, so that the berry hides its lower end. It starts at x 19, right
    /// of the strip from 15 to 17 that stretches, and keeps its shape when the badge widens for
    /// longer text.
    /// </summary>
    private static Picture Berry(SKColor color) => new(36, 32, canvas =>
    {
        using (var leaf = Brush.Svg("M19,2 q3,-13 17,-11 q-1,13 -17,11 Z"))
            Brush.Solid(canvas, leaf, Tint.Moss, 2.5f);
        using var berry = Brush.Round(0, 0, 36, 32, 16);
        Brush.Solid(canvas, berry, color, 2.5f);
    })
    { Border = new Border(15, 0, 19, 0) };
}
