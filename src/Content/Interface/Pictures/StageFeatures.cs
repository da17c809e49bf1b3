/*
 * Builds a new Picture on each read of a property. The ground pieces go through Patch, which sizes
 * the canvas in cells and hands the painter a seeded Random; they lay flat shapes over each other
 * with Fill, Wave and Whirl. The icons draw around the origin through Strokes.Icon instead, and
 * the two lights fill one shape with a gradient. Paint order is depth: what comes later covers
 * what came before.
 */
using Qel.Content.Kit;
using SkiaSharp;

namespace Qel.Content.Interface;

/// <summary>What lies on some stages, painted on the ground; a cell has 64 units. And the light of the stage.</summary>
internal static class StageFeatures
{
    /// <summary>
    /// Patches of 3 by 2 cells are 192 by 128 units. Many numbers in the painters are written out
    /// for that size, so they don't follow a change here.
    /// </summary>
    private const float Cell = 64;

    /// <summary>Walkers go around it.</summary>
    public static Picture GimmickPond => Patch(3, 2, (canvas, random) =>
    {
        // The corner radius shrinks by the inset (50, 42, 37), so the rims stay evenly wide around
        // the corners too.
        foreach (var (inset, color) in new[] { (2f, 0xE6D29Cu), (10, 0x5DB8DCu), (15, 0x7CD5F0u) })
            Fill(canvas, Brush.Round(inset, inset, 3 * Cell - inset * 2, 2 * Cell - inset * 2, 52 - inset), Tint.Rgb(color));
        foreach (var (x, y, size) in new[] { (52f, 44f, 15f), (136, 82, 12), (150, 68, 8) })
        {
            // The darker oval lies 3 lower and is painted first, so only its lower rim shows, as
            // the shadow of the leaf.
            Fill(canvas, Brush.Oval(x, y + 3, size, size * 0.72f), Tint.Rgb(0x4FA6CC));
            Fill(canvas, Brush.Oval(x, y, size, size * 0.72f), Tint.Rgb(0x6FBF4B));
        }

        Fill(canvas, Brush.Star(52, 42, 6, 3), Tint.Rgb(0xFFC4DC));
        Wave(canvas, 84, 40);
        Wave(canvas, 70, 92);
    });

    /// <summary>Who stands in it can't be seen.</summary>
    public static Picture GimmickBush => Patch(3, 2, (canvas, random) =>
    {
        // A grid of 8 columns and 5 rows, shaken a little: i = 19 is column 3, row 2, so X starts
        // at 83 and Y at 58. The sort by Y lets nearer leaves cover those behind. ToArray is
        // needed because the places are read three times, and a lazy query would draw new random
        // numbers each time.
        var places = Enumerable.Range(0, 40)
            .Select(i => (X: 23 + i % 8 * 20 + 8 * random.NextSingle(), Y: 22 + i / 8 * 18 + 9 * random.NextSingle()))
            .OrderBy(place => place.Y).ToArray();
        // All shadows come before the first crown, or they would darken neighbours. With Y below
        // 103, a shadow ends above 103 + 5 + 19 = 127, just inside the 128 units of the patch.
        foreach (var (x, y) in places)
            Fill(canvas, Brush.Circle(x, y + 5, 19), Tint.Rgb(0x3F8F4A));
        foreach (var (i, (x, y)) in places.Index())
        {
            Fill(canvas, Brush.Circle(x, y, 16), Tint.Rgb(i % 3 == 0 ? 0x66BC57u : 0x58AE52u));
            Fill(canvas, Brush.Oval(x - 4, y - 6, 7, 4.5f), Tint.Rgb(0x86D36A));
        }

        // Of the 40 sorted places, 0, 7, 14, 21, 28 and 35 get a blossom, after all crowns so that
        // none is hidden.
        foreach (var (x, y) in places.Where((_, i) => i % 7 == 0))
            Fill(canvas, Brush.Star(x + 4, y + 2, 5, 2.4f), Tint.White);
    });

    /// <summary>Whoever stands on it burns his feet.</summary>
    public static Picture GimmickEmbers => Patch(3, 2, (canvas, random) =>
    {
        Fill(canvas, Brush.Round(4, 4, 184, 120, 46), Tint.Rgb(0x7A5648).Alpha(0.55f));
        Fill(canvas, Brush.Round(14, 13, 164, 102, 40), Tint.Rgb(0x5A3B3A));
        for (var i = 0; i < 34; i++)
        {
            // Three numbers are drawn for each piece, in this order; another draw in between would
            // change all that follow. The ranges keep pieces on the dark ground: x + size stays
            // below 164 + 13 = 177, and the ground ends at 178.
            var (x, y, size) = (28 + 136 * random.NextSingle(), 26 + 76 * random.NextSingle(), 6 + 7 * random.NextSingle());
            Fill(canvas, Brush.Round(x - size, y - size * 0.7f, size * 2, size * 1.4f, 4), Tint.Rgb(i % 2 == 0 ? 0xE8632Bu : 0x3E2A2Eu));
            // Only the glowing pieces, those with an even i, get a bright core; a later dark piece
            // may still cover it.
            if (i % 2 == 0)
                Fill(canvas, Brush.Oval(x, y, size * 0.55f, size * 0.35f), Tint.Rgb(0xFFC65A));
        }
    });

    /// <summary>It makes slow feet.</summary>
    public static Picture GimmickSand => Patch(5, 2, (canvas, random) =>
    {
        Fill(canvas, Brush.Round(2, 3, 316, 122, 56), Tint.Rgb(0xA97842));
        Fill(canvas, Brush.Round(9, 8, 302, 110, 50), Tint.Rgb(0xE3B060));
        Fill(canvas, Brush.Round(9, 16, 302, 102, 48), Tint.Rgb(0xEFC277));
        // The whirls mirror each other about x = 160, the middle of the 320 units.
        foreach (var (x, turn) in new[] { (92f, 1), (228, -1) })
        {
            Fill(canvas, Brush.Oval(x, 66, 62, 38), Tint.Rgb(0xE3B060));
            // The path belongs to this loop, which disposes it after each round, since it doesn't
            // go through Fill.
            using var whirl = Whirl(x, turn);
            Brush.Stroke(canvas, whirl, Tint.Rgb(0xB98243), 6);
        }

        for (var i = 0; i < 7; i++)
            Fill(canvas, Brush.Oval(26 + 268 * random.NextSingle(), i % 2 == 0 ? 22 : 108, 6, 4), Tint.Rgb(0xFFE6B0));
    });

    /// <summary>Two turns of sand that runs to the middle.</summary>
    private static SKPath Whirl(float x, int turn)
    {
        // The sweep flag of the SVG arcs. It must flip together with the sign of the offsets in
        // End, or the mirrored whirl would bend the wrong way.
        var way = turn > 0 ? 0 : 1;
        return Brush.Svg(
            $"M{End(52)},62 A52,32 0 1 {way} {x:0},96 A40,25 0 1 {way} {End(26)},56 "
            + $"A28,17 0 1 {way} {x:0},78 A14,9 0 1 {way} {End(8)},64");

        // Steps sideways from the middle, to the right for turn 1 and to the left for -1: End(52)
        // is 144 for the whirl at 92 and 176 for the one at 228.
        string End(int reach) => $"{x + reach * turn:0}";
    }

    public static Picture IconGimmickBush => Strokes.Icon(canvas =>
    {
        canvas.Ball(-13, 6, 15, Tint.Leaf.Mix(Tint.Moss, 0.6f));
        canvas.Ball(14, 7, 14, Tint.Leaf.Mix(Tint.Moss, 0.6f));
        canvas.Ball(0, -4, 18, Tint.Leaf);
    });

    public static Picture IconGimmickEmbers => Strokes.Icon(canvas =>
    {
        canvas.Part("M0,-29 C6,-14 22,-8 20,10 C19,22 9,28 0,28 C-10,28 -20,22 -20,9 C-20,0 -13,-4 -12,-13 C-6,-9 -1,-16 0,-29 Z", Tint.Rgb(0xFF7A3C));
        canvas.Flat("M0,-4 C4,4 11,7 10,15 C9,22 4,24 0,24 C-5,24 -10,21 -10,14 C-10,8 -2,4 0,-4 Z", Tint.Gold);
    });

    public static Picture IconGimmickSand => Strokes.Icon(canvas =>
    {
        canvas.Part("M-29,22 C-20,18 -16,-12 -2,-14 C12,-16 18,16 29,22 Z", Tint.Rgb(0xF4DDA4));
        canvas.Draw("M-12,8 q6,-5 12,0 q6,5 12,0", Tint.Rgb(0xC79B55), 4);
    });

    /// <summary>A beam of light that hangs from its upper end and is 512 long.</summary>
    public static Picture SpotBeam => new(140, 512, canvas =>
    {
        using var cone = Brush.Svg("M62,0 L78,0 L138,512 L2,512 Z");
        // The light is strongest at 0.8 of the length, about y = 410, and then fades to nothing,
        // so the beam has no hard lower edge.
        using var light = SKShader.CreateLinearGradient(
            new(0, 0), new(0, 512),
            [Tint.Cream.Alpha(0.03f), Tint.Cream.Alpha(0.15f), Tint.Cream.Alpha(0)],
            [0, 0.8f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = light, IsAntialias = true };
        canvas.DrawPath(cone, paint);
    })
    { Density = 1 };

    /// <summary>A soft glow on the ground.</summary>
    public static Picture DangerGlow => new(128, 128, canvas =>
    {
        // The glow reaches zero at radius 64, where the circle touches the sides. Clamp carries
        // that last, clear colour on into the corners.
        using var glow = SKShader.CreateRadialGradient(
            new(64, 64), 64,
            [Tint.White.Alpha(0.85f), Tint.White.Alpha(0.4f), Tint.White.Alpha(0)],
            [0, 0.5f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = glow };
        canvas.DrawRect(0, 0, 128, 128, paint);
    })
    { Density = 1, IsFramed = true };

    /// <summary>
    /// The seed comes from the size alone (3 by 2 gives 5), and each painting starts a new Random,
    /// so a patch looks the same whenever it is painted.
    /// </summary>
    private static Picture Patch(int columns, int rows, Action<SKCanvas, Random> paint) =>
        new(columns * Cell, rows * Cell, canvas => paint(canvas, new Random(columns + rows))) { Density = 1 };

    private static void Wave(SKCanvas canvas, float x, float y)
    {
        using var wave = Brush.Svg($"M{x:0},{y:0} q8,-6 16,0 q8,6 16,0");
        Brush.Stroke(canvas, wave, Tint.White.Alpha(0.6f), 3.4f);
    }

    /// <summary>
    /// Takes over the shape and disposes it, so callers can pass a fresh path inline but must not
    /// use it afterwards.
    /// </summary>
    private static void Fill(SKCanvas canvas, SKPath shape, SKColor color)
    {
        using (shape)
            Brush.Fill(canvas, shape, color);
    }
}
