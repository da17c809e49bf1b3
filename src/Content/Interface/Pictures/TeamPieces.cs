/*
 * Paints the furnishings of a team's tent, each property giving a new Picture in fixed units. The
 * tent is built from back to front: cloth, the view through the door, curtains and poles, then
 * floor and lanterns, each hiding the raw edges of what lies behind it. Outside, Floor and
 * Lanterns serve only the tent and count on its 640 by 360 canvas, while Sheet draws one note
 * around its own origin, so the board can place and turn it.
 */
using Qel.Content.Kit;
using SkiaSharp;

namespace Qel.Content.Interface;

/// <summary>What stands in the tent of a team.</summary>
internal static class TeamPieces
{
    /// <summary>From inside, in the evening: lanterns burn, and through the door one sees the forest.</summary>
    public static Picture TeamTent => new(640, 360, canvas =>
    {
        var cloth = Tint.Teal.Mix(Tint.Night, 0.3f);
        canvas.DrawColor(cloth);
        // Light stripes run from a point above the picture to feet 62 wide, with gaps as wide
        // between them: i = 0 covers 320 to 382 and i = 2 starts at 444. They end at 290, and the
        // floor, which starts at 272, covers their feet.
        for (var i = -8; i < 8; i += 2)
            canvas.Flat($"M320,-60 L{320 + i * 62},290 l62,0 Z", cloth.Light(0.13f));
        Outside(canvas);
        // Two curtains, mirrored about x = 320. At the foot the left one covers 176 to 212, across
        // the door's edge at 196, so it hides the cut of the clip.
        canvas.Part("M322,40 C300,130 246,204 176,272 L212,272 C272,212 310,140 322,40 Z M318,40 C340,130 394,204 464,272 L428,272 C368,212 330,140 318,40 Z", cloth.Light(0.3f), 1.6f);
        canvas.Box(92, -20, 12, 296, 4, Tint.Bronze.Shade(), 1.6f);
        canvas.Box(536, -20, 12, 296, 4, Tint.Bronze.Shade(), 1.6f);
        Floor(canvas);
        Lanterns(canvas);
    })
    { IsFramed = true };

    /// <summary>The best that a team has stands on it.</summary>
    public static Picture TeamStand => new(240, 84, canvas =>
    {
        // The body starts at 30 and the top board, painted next, reaches down to 34, so the joint
        // is hidden.
        canvas.Part("M16,30 L224,30 L212,80 L28,80 Z", Tint.Bronze, 3.4f);
        canvas.Part("M6,10 L234,10 L234,34 L6,34 Z", Tint.Wood, 3.4f);
        canvas.Part("M70,34 L170,34 L162,62 L120,72 L78,62 Z", Tint.Berry, 3);
        canvas.Star(120, 49, 12, Tint.Gold, 2.4f);
    });

    /// <summary>Members pin to it what they want to do.</summary>
    public static Picture TeamBoard => new(290, 260, canvas =>
    {
        // The posts go first, so that the board covers them and only their feet show below 210.
        canvas.Box(34, 30, 16, 226, 4, Tint.Bronze.Shade());
        canvas.Box(240, 30, 16, 226, 4, Tint.Bronze.Shade());
        canvas.Box(6, 26, 278, 184, 14, Tint.Wood);
        canvas.Box(20, 40, 250, 156, 8, Tint.Bronze.Light(0.25f), 2.4f);
        Sheet(canvas, 82, 118, -5, Tint.Paper, Tint.Leaf);
        Sheet(canvas, 208, 118, 4, Tint.Paper, Tint.Sky);
        Sheet(canvas, 146, 122, 1, Tint.Paper, Tint.Gold);
        canvas.Part("M92,8 L198,8 L190,26 L198,44 L92,44 L100,26 Z", Tint.Teal, 3);
        canvas.Star(145, 26, 12, Tint.Gold, 2.4f);
    });

    private static void Outside(SKCanvas canvas)
    {
        // The clip holds until Restore. Without it, all that the tent paints afterwards would show
        // only within the door.
        canvas.Save();
        using var door = Brush.Svg("M320,40 C308,130 264,204 196,272 L444,272 C376,204 332,130 320,40 Z");
        canvas.ClipPath(door, antialias: true);
        // Fills just the clipped door, not the whole canvas.
        canvas.DrawColor(Tint.Night.Mix(Tint.Blue, 0.35f));
        canvas.Ball(378, 214, 13, Tint.Gold.Light(0.6f), 0);
        foreach (var (x, y) in new[] { (314, 118), (262, 222), (354, 178), (324, 92), (398, 236), (236, 244) })
            canvas.Star(x, y, 3.4f, Tint.Cream, 0);
        canvas.Flat("M190,272 L190,258 Q252,236 304,250 Q372,230 450,258 L450,272 Z", Tint.Moss.Mix(Tint.Night, 0.62f));
        // Each tree is a triangle that stands on y = 262 and whose width follows from its height:
        // 44 high gives a tip at 218 and a foot about 15 to either side.
        foreach (var (x, high) in new[] { (232, 34), (254, 44), (392, 44), (414, 32) })
            canvas.Flat($"M{x - high * 0.34f},262 L{x},{262 - high} L{x + high * 0.34f},262 Z", Tint.Moss.Mix(Tint.Night, 0.74f));
        canvas.Restore();
    }

    private static void Floor(SKCanvas canvas)
    {
        var wood = Tint.Bronze.Mix(Tint.Night, 0.28f);
        canvas.Flat("M0,272 L640,272 L640,360 L0,360 Z", wood);
        canvas.Flat("M0,272 L640,272 L640,276 L0,276 Z", wood.Light(0.2f));
        // The gaps between planks lean towards the middle, which gives depth: the one at x = 34
        // starts at 34 + 286 * 0.14, about 74, and comes down near 34. They also widen from 2 to 5
        // units.
        for (var x = -40; x < 700; x += 74)
            canvas.Flat($"M{x + (320 - x) * 0.14f},277 l2,0 L{x + 3},360 l-5,0 Z", wood.Mix(Tint.Night, 0.35f));
        // The ovals must go from large to small; each leaves a ring of the one before it in sight,
        // which makes the border of the rug.
        foreach (var (size, color) in new[]
        {
            (1f, Tint.Berry.Mix(Tint.Night, 0.2f)), (0.9f, Tint.Gold.Mix(Tint.Night, 0.15f)),
            (0.82f, Tint.Berry.Mix(Tint.Night, 0.1f)),
        })
        {
            using var rug = Brush.Oval(320, 318, 280 * size, 36 * size);
            Brush.Fill(canvas, rug, color);
        }
    }

    private static void Lanterns(SKCanvas canvas)
    {
        canvas.Draw("M-10,44 Q80,104 170,58 Q320,4 470,58 Q560,104 650,44", Tint.Ink.Alpha(0.7f), 2.6f);
        // Each y is about the height of the string at that x, and the lantern hangs 14 below. The
        // string is a separate path, so whoever bends it must set these heights anew.
        foreach (var (x, y, color) in new[]
        {
            (36, 66, Tint.Gold), (130, 72, Tint.Rose), (232, 38, Tint.Gold),
            (408, 38, Tint.Rose), (510, 72, Tint.Gold), (604, 66, Tint.Rose),
        })
        {
            // The faint halo goes under the lantern, or it would veil it.
            canvas.Ball(x, y + 14, 30, color.Light(0.4f).Alpha(0.16f), 0);
            canvas.Ball(x, y + 14, 10, color.Light(0.45f), 1.8f);
            canvas.Draw($"M{x - 5},{y + 5} l10,0 M{x - 5},{y + 23} l10,0", Tint.Ink, 2.6f);
        }
    }

    private static void Sheet(SKCanvas canvas, float x, float y, float turn, SKColor paper, SKColor mark)
    {
        canvas.Save();
        // Moving before turning lets the sheet turn about its own origin. The other way round, its
        // place on the board would swing about the corner of the canvas.
        canvas.Translate(x, y);
        canvas.RotateDegrees(turn);
        canvas.Box(-27, -44, 54, 92, 3, paper, 2.6f);
        canvas.Draw("M-15,-14 l30,0 M-15,0 l30,0 M-15,14 l20,0", Tint.PaperLine.Shade(), 4);
        canvas.Ball(9, 34, 7, mark, 2);
        canvas.Ball(0, -38, 5, Tint.Berry, 2);
        canvas.Restore();
    }
}
