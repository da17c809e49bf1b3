/*
 * Gives each small sign as a Picture through a property. Some getters hand on a picture of Icons;
 * the others call Icon with a callback that paints around the point 0,0, within about 30 units
 * each way. In a callback the order of calls is the order of the layers: what is painted later
 * covers what came before. Face, DrawPen and Chevrons paint shapes that two signs share. The class
 * keeps no state, and each read of a drawn sign calls Icon anew.
 */
using Qel.Content.Kit;
using SkiaSharp;
using static Qel.Content.Interface.Strokes;

namespace Qel.Content.Interface;

/// <summary>Signs before the lines of the unit information. Some lines tint theirs, so swords and wings are light.</summary>
internal static class StatusSigns
{
    /// <summary>
    /// Left and right mirror each other: 23 and 25 on one side answer -23 and -25 on the other, so
    /// a change to one side must be repeated on the other.
    /// </summary>
    private const string ShieldShape = "M0,-27 L23,-19 Q25,12 0,27 Q-25,12 -23,-19 Z";
    private const string HouseShape = "M-18,26 L-18,-2 L18,-2 L18,26 Z";
    private const string PenShape = "M-24,24 L-18,4 L8,-23 L22,-9 L-4,18 Z";
    private const string BoltShape = "M6,-29 L-18,5 L-3,5 L-8,29 L18,-7 L3,-7 Z";

    public static Picture Heart => Icons.IconHeart;

    public static Picture Sword => Icons.IconPower;

    public static Picture Clock => Icons.IconClock;

    public static Picture Reach => Icons.IconReach;

    public static Picture Boot => Icons.IconBoot;

    public static Picture Drop => Icons.IconDrop;

    public static Picture Shield => Icon(canvas =>
    {
        canvas.Part(ShieldShape, Tint.Sky);
        canvas.Star(0, 0, 12, Tint.White, 0);
    });

    /// <summary>
    /// The arc of radius 20 spans the 40 units from -20 to 20, so it is an exact half circle around
    /// (0,-6) with its top at -26. The hem's points at 26 make the sign as high above the centre as
    /// below it.
    /// </summary>
    public static Picture Ghost => Icon(canvas =>
    {
        canvas.Part("M-20,26 L-20,-6 A20,20 0 0 1 20,-6 L20,26 L10,18 L0,26 L-10,18 Z", Tint.White);
        canvas.Draw("M-7,-7 l0,5 M7,-7 l0,5", Tint.Ink, 5);
    });

    public static Picture House => Icon(canvas =>
    {
        canvas.Part(HouseShape, Tint.Cream);
        // Painted after the walls because its lower edge at 0 must cover their top edge at -2.
        canvas.Part("M-27,0 L0,-26 L27,0 Z", Tint.Berry);
        canvas.Flat("M-6,26 L-6,9 L6,9 L6,26 Z", Tint.Bronze);
    });

    public static Picture Tower => Icon(canvas =>
    {
        canvas.Part("M-18,27 L-15,-8 L15,-8 L18,27 Z", Tint.Silver);
        // The battlements reach down to -6 and so hide the top of the wall at -8; painted first,
        // they would be cut by its edge.
        canvas.Part("M-22,-6 L-22,-26 L-11,-26 L-11,-18 L-5,-18 L-5,-26 L5,-26 L5,-18 L11,-18 L11,-26 L22,-26 L22,-6 Z", Tint.Silver);
        canvas.Flat("M-6,27 L-6,14 A6,6 0 0 1 6,14 L6,27 Z", Tint.Ink);
    });

    public static Picture Beam => Icon(canvas =>
    {
        canvas.Part("M-28,-4 L22,-19 L22,19 L-28,4 Z", Tint.Orange);
        // Ends at 22 like the outer shape, so the light core runs right up to the wide end, but
        // starts 10 units later at the narrow one.
        canvas.Flat("M-18,-2 L22,-9 L22,9 L-18,2 Z", Tint.Cream);
    });

    public static Picture Fire => Icon(canvas =>
    {
        canvas.Part("M2,-29 C6,-15 24,-9 22,9 C21,21 11,28 0,28 C-12,28 -22,20 -22,7 C-22,-3 -14,-8 -13,-17 C-7,-14 -5,-9 -4,-4 C2,-10 3,-19 2,-29 Z", Tint.Orange);
        canvas.Flat("M0,3 C4,9 11,12 10,18 C9,24 -9,24 -10,17 C-10,11 -3,10 0,3 Z", Tint.Gold);
    });

    public static Picture Burst => Icon(canvas =>
    {
        // The path is made here, so using frees it when the callback ends, after it has been
        // painted. Ink in the next call is a line width from Strokes, not the colour Tint.Ink.
        using var rays = Brush.Star(0, 0, 29, 16, 9);
        Brush.Solid(canvas, rays, Tint.Gold, Ink);
        canvas.Star(0, 0, 14, Tint.Orange, 0);
    });

    public static Picture Aim => Icon(canvas =>
    {
        // The cross comes first, so that the ball of radius 19 hides its middle and only the ends
        // from 19 to 28 show.
        canvas.Draw("M0,-28 L0,28 M-28,0 L28,0", Tint.Ink, 7);
        canvas.Ball(0, 0, 19, Tint.White);
        canvas.Ball(0, 0, 8, Tint.Berry, 0);
    });

    public static Picture Area => Icon(canvas =>
    {
        using var ground = Brush.Oval(0, 2, 28, 19);
        Brush.Solid(canvas, ground, Tint.Leaf, Ink);
        using var ring = Brush.Oval(0, 2, 17, 10);
        Brush.Stroke(canvas, ring, Tint.White, 4);
    });

    public static Picture Field => Icon(canvas =>
    {
        canvas.Box(-27, -18, 54, 38, 4, Tint.Leaf);
        // The upright lines at -9 and 9 cut the width of 54 into three parts of 18, and the level
        // one at 1 halves the height from -18 to 20, which gives six cells.
        canvas.Draw("M-9,-17 L-9,19 M9,-17 L9,19 M-26,1 L26,1", Tint.White, 3);
    });

    public static Picture Rush => Icon(canvas =>
    {
        canvas.Part("M-4,-22 L27,0 L-4,22 L-4,9 L-14,9 L-14,-9 L-4,-9 Z", Tint.Red);
        canvas.Draw("M-26,-12 L-19,-12 M-28,0 L-21,0 M-26,12 L-19,12", Tint.Ink, 5);
    });

    public static Picture Wing => Icon(canvas =>
        canvas.Part("M-24,20 C-30,-8 -6,-28 27,-25 C27,-18 22,-13 15,-11 C21,-10 21,-4 9,0 C14,2 10,9 1,10 C3,16 -12,24 -24,20 Z", Tint.White));

    public static Picture Friends => Icon(canvas =>
    {
        // The smaller face is painted first and so stands behind. The centres are about 26 apart
        // and the radii add up to 34, so the two overlap.
        Face(canvas, 12, -9, 15, Tint.Sky);
        Face(canvas, -9, 7, 19, Tint.Gold);
    });

    public static Picture Minion => Icon(canvas =>
    {
        canvas.Part("M-22,-8 L-18,-28 L-6,-19 Z M22,-8 L18,-28 L6,-19 Z", Tint.Bronze);
        Face(canvas, 0, 3, 23, Tint.Bronze);
    });

    public static Picture Sand => Icon(canvas =>
    {
        canvas.Part("M-16,-23 L16,-23 Q16,-8 4,0 Q16,8 16,23 L-16,23 Q-16,8 -4,0 Q-16,-8 -16,-23 Z", Tint.White);
        canvas.Flat("M-11,20 Q-8,11 0,8 Q8,11 11,20 Z M-9,-11 L9,-11 Q5,-4 0,-2 Q-5,-4 -9,-11 Z", Tint.Orange);
        // The boards come last because they cover the flat ends of the glass: the upper one spans
        // -29 to -21, over the rim at -23, and the lower one mirrors it.
        canvas.Box(-21, -29, 42, 8, 3, Tint.Wood);
        canvas.Box(-21, 21, 42, 8, 3, Tint.Wood);
    });

    public static Picture Pen => Icon(canvas => DrawPen(canvas));

    public static Picture NoPen => Icon(canvas =>
    {
        DrawPen(canvas);
        // The same line is drawn twice, first dark at 13 and then coloured at 6.5, which leaves a
        // dark edge of 3.25 on each side. In the other order the colour would vanish.
        canvas.Draw("M-20,-20 L20,20", Tint.Ink, 13);
        canvas.Draw("M-20,-20 L20,20", Tint.Berry, 6.5f);
    });

    public static Picture Count => Icon(canvas =>
    {
        canvas.Ball(0, 0, 26, Tint.Grape);
        // Pen alone would mean the property of this class, so the namespace has to be written to
        // reach the class that writes text.
        Interface.Pen.Write(canvas, "×", 0, 0, 40, Tint.White);
    });

    public static Picture Bolt => Icon(canvas => canvas.Part(BoltShape, Tint.Gold));

    public static Picture Snow => Icon(canvas =>
    {
        // All dark arms are drawn before the first coloured one. With both colours arm by arm, the
        // dark edge of a later arm would cut through the earlier ones at the centre.
        foreach (var (color, width) in new[] { (Tint.Ink, 13f), (Tint.Sky.Light(0.4f), 6.5f) })
        {
            // Each arm runs through the centre and has a tip at both ends, so turns of 0, 60 and
            // 120 already give six tips.
            for (var i = 0; i < 3; i++)
                canvas.Turned(i * 60, () => canvas.Draw("M0,-23 L0,23 M-7,-19 L0,-12 L7,-19 M-7,19 L0,12 L7,19", color, width));
        }
    });

    public static Picture Quick => Icon(canvas => Chevrons(canvas, Tint.Leaf));

    /// <summary>
    /// The same two chevrons as in Quick, turned by half a circle so that they point down; a change
    /// to Chevrons alters both signs.
    /// </summary>
    public static Picture Slow => Icon(canvas => canvas.Turned(180, () => Chevrons(canvas, Tint.Grape)));

    public static Picture Heal => Icon(canvas =>
        canvas.Part("M-9,-26 L9,-26 L9,-9 L26,-9 L26,9 L9,9 L9,26 L-9,26 L-9,9 L-26,9 L-26,-9 L-9,-9 Z", Tint.Leaf));

    /// <summary>
    /// The distance and thickness of the eyes follow the radius, while their length of 4 and their
    /// height of 3 above the centre are fixed. A radius of 15 puts them 5.4 to each side with a
    /// line of 3.3.
    /// </summary>
    private static void Face(SKCanvas canvas, float x, float y, float radius, SKColor color)
    {
        canvas.Ball(x, y, radius, color);
        var eye = radius * 0.36f;
        canvas.Draw($"M{x - eye},{y - 3} l0,4 M{x + eye},{y - 3} l0,4", Tint.Ink, radius * 0.22f);
    }

    private static void DrawPen(SKCanvas canvas)
    {
        canvas.Part(PenShape, Tint.Gold);
        // The dark tip shares the corner (-24,24) with PenShape and must move along with it.
        canvas.Flat("M-24,24 L-21,13 L-13,21 Z", Tint.Ink);
        canvas.Draw("M2,-17 L16,-3", Tint.Berry, 6);
    }

    /// <summary>
    /// The chevrons stay apart by 6 units in the middle, from -12 to -6, and by 8 at the sides,
    /// from 7 to 15.
    /// </summary>
    private static void Chevrons(SKCanvas canvas, SKColor color)
    {
        canvas.Part("M0,-28 L24,-6 L24,7 L0,-12 L-24,7 L-24,-6 Z", color);
        canvas.Part("M0,-6 L24,15 L24,28 L0,9 L-24,28 L-24,15 Z", color);
    }
}
