/*
 * Draws the pieces of a progress bar as separate pictures: a dark groove, a golden thread and a
 * ladybird. Groove and thread share size, rounding and border, so that one fits over the other
 * when both are stretched alike.
 */
using Qel.Content.Kit;
using Qel.Engine;

namespace Qel.Content.Interface;

/// <summary>How far the first start is: a golden thread is sewn into the cover, and a ladybird walks ahead.</summary>
internal static class Gauge
{
    /// <summary>
    /// Height of groove and thread. Both are 24 wide with borders of 10 at the ends, more than the
    /// rounding of 6, so the round ends stay out of the part between.
    /// </summary>
    private const float Thick = 12;

    public static Picture SeamGroove => new(Thick * 2, Thick, canvas =>
    {
        using var groove = Brush.Round(0, 0, Thick * 2, Thick, Thick / 2);
        Brush.Outline(canvas, groove, Tint.Ink, 2.5f);
        Brush.Fill(canvas, groove, Tint.Night);
    })
    { Border = new Border(Thick - 2, 4, Thick - 2, 4) };

    public static Picture SeamThread => new(Thick * 2, Thick, canvas =>
    {
        using var thread = Brush.Round(0, 0, Thick * 2, Thick, Thick / 2);
        Brush.Fill(canvas, thread, Tint.Gold);
        Brush.Edge(canvas, thread, 0, -4, Tint.Gold.Shade());
    })
    { Border = new Border(Thick - 2, 4, Thick - 2, 4) };

    public static Picture Ladybird => new(60, 44, canvas =>
    {
        // Legs and feelers come first, so that head and shell cover where they begin.
        canvas.Draw("M48,16 q6,-8 10,-8 M44,12 q2,-9 6,-11 M14,36 l-3,6 M27,38 l0,6 M40,36 l4,6", Tint.Ink, 3);
        canvas.Ball(46, 24, 10, Tint.Night, 2.5f);
        canvas.Part("M4,34 C0,4 44,0 46,34 Q25,40 4,34 Z", Tint.Berry, 3);
        foreach (var (x, y, radius) in new[] { (15f, 24f, 4.2f), (27, 16, 3.6f), (35, 27, 4.2f), (24, 31, 2.6f) })
            canvas.Ball(x, y, radius, Tint.Ink, 0);
        canvas.Ball(50, 22, 3, Tint.White, 0);
        canvas.Ball(51, 22, 1.4f, Tint.Ink, 0);
        Brush.Spark(canvas, 11, 12, 5);
    });
}
