/*
 * Paints the wooden table and the things that lie on it, as separate pictures. The table top is
 * built up from planks, then sunlight, then dusk, and each layer tints what is already there.
 * Things are put down with Lay, which paints a blurred shadow through Ground and then the solid
 * shape over it; the book uses Ground alone where it paints the shape itself. The private helpers
 * draw straight onto the canvas they get, and PaintCrayon and Ground, which move it, put it back.
 */
using Qel.Content.Kit;
using SkiaSharp;

namespace Qel.Content.Interface;

/// <summary>The table on which the picture book lies, in the light of a window, and what else was left there.</summary>
internal static class Table
{
    private const float Wide = 1760;
    private const float Deep = 1000;
    /// <summary>
    /// Height of one plank. Five of them fill the depth of 1000: their tops lie at 0, 200, 400, 600
    /// and 800, and the loop ends as the next would start at 1000.
    /// </summary>
    private const float Plank = 200;

    /// <summary>Large enough for the longest and the squarest screens.</summary>
    public static Picture TableTop => new(Wide, Deep, canvas =>
    {
        // A fixed seed paints the same wood at each drawing. The planks share this one generator,
        // so one more or one less number drawn anywhere changes whatever is painted after it.
        var random = new Random(5);
        for (var row = 0; row * Plank < Deep; row++)
        {
            var dark = Tint.Wood.Mix(Tint.Orange, 0.1f + 0.08f * random.NextSingle()).Shade();
            PaintPlank(canvas, row * Plank, dark.Mix(Tint.Wood, 0.35f + 0.2f * random.NextSingle()), random);
        }

        // Dusk follows the sunlight so that it darkens the bright panes too, towards the edges.
        PaintSunlight(canvas);
        PaintDusk(canvas);
    })
    { Density = 1, IsFramed = true };

    /// <summary>The shadow of a branch before the window. It sways.</summary>
    public static Picture Branch => new(760, 460, canvas =>
    {
        // Twig and leaves are painted in full black on a layer of their own, and this paint
        // applies to the layer as a whole. Its alpha therefore counts once: where leaves cross,
        // the shadow gets no darker.
        using var paint = new SKPaint { Color = Tint.Night.Alpha(0.15f), IsAntialias = true, ImageFilter = SKImageFilter.CreateBlur(3, 3) };
        canvas.SaveLayer(paint);
        using (var twig = Brush.Svg("M-20,60 Q300,60 720,330 M300,118 Q420,80 560,120 M200,82 Q260,190 250,300 M470,196 Q500,290 470,380"))
            Brush.Stroke(canvas, twig, SKColors.Black, 9);
        foreach (var (x, y, turn, size) in new[]
        {
            (60f, 20f, -30f, 1f), (120, 110, 60, 1.1f), (190, 40, -40, 1.2f), (262, 160, 20, 1),
            (216, 226, 150, 1.1f), (276, 270, 40, 1.2f), (246, 330, 90, 1.2f),
            (340, 60, -50, 1.1f), (400, 130, 80, 1), (430, 70, -30, 1.2f), (520, 90, -20, 1.1f),
            (590, 130, 20, 1.2f), (540, 170, 70, 0.9f), (520, 270, 30, 1.1f),
            (450, 300, 150, 1), (500, 350, 50, 1), (466, 410, 90, 1.1f), (600, 220, -20, 1.1f),
            (620, 310, 100, 1), (690, 270, -10, 1), (735, 350, 40, 1.2f),
        })
        {
            // Each leaf starts again from the layer's origin; without the restore, places, turns
            // and sizes would add up from leaf to leaf.
            canvas.Save();
            canvas.Translate(x, y);
            canvas.RotateDegrees(turn);
            canvas.Scale(size);
            using var leaf = Brush.Svg("M-40,0 Q0,-34 44,0 Q0,34 -40,0 Z");
            Brush.Fill(canvas, leaf, SKColors.Black);
            canvas.Restore();
        }

        // Ends the layer: here the blur and the alpha take effect, and the shadow reaches the
        // picture.
        canvas.Restore();
    })
    { Density = 0.5f };

    /// <summary>Wax crayons and what was drawn with them.</summary>
    public static Picture Crayons => new(330, 250, canvas =>
    {
        // Sheet and drawings turn together, so the drawings can use the sheet's own upright
        // coordinates.
        canvas.Turned(-9, () =>
        {
            using var sheet = Brush.Svg("M20,70 L230,62 L236,226 L26,232 Z");
            Lay(canvas, sheet, Tint.Paper);
            canvas.Draw("M52,196 Q96,140 140,196 Q176,156 214,192", Tint.Leaf, 7);
            canvas.Draw("M86,122 a16,16 0 1 1 0.1,0 M86,76 l0,-4 M112,106 l6,0 M60,106 l-6,0 M104,88 l5,-5 M68,88 l-5,-5", Tint.Gold, 7);
            canvas.Draw("M160,150 l0,-28 l28,0 l0,28 Z M154,122 l20,-22 l20,22", Tint.Berry, 6);
        });
        PaintCrayon(canvas, 196, 96, 62, Tint.Sky);
        PaintCrayon(canvas, 236, 150, 18, Tint.Berry);
    })
    { Density = 1 };

    /// <summary>A reel of thread with its needle, and buttons: the book's cover was sewn here.</summary>
    public static Picture Thread => new(300, 240, canvas =>
    {
        // The thread's shadow is the same curve, 2 further right and 6 lower, and wider than the
        // thread. Both must come before the reel, whose foot hides where the thread begins.
        canvas.Draw("M92,120 C150,190 190,90 232,150 S196,214 262,206", Tint.Shadow, 7);
        canvas.Draw("M90,114 C148,184 188,84 230,144 S194,208 260,200", Tint.Grape, 4.5f);
        canvas.Draw("M258,199 L292,160", Tint.Ink, 9);
        canvas.Draw("M258,199 L291,161", Tint.Silver, 4);
        // The reel is seen from above and built from the bottom up. Foot, coil and head get
        // smaller, and their centres move up and left from 78, 84 over 72, 74 to 68, 66, so more
        // of the lower parts shows at the lower right.
        using (var foot = Brush.Oval(78, 84, 62, 60))
            Lay(canvas, foot, Tint.Wood);
        using (var coil = Brush.Oval(72, 74, 47, 45))
            Brush.Solid(canvas, coil, Tint.Grape, Line.Thin);
        canvas.Draw("M34,62 Q60,34 100,46 M36,80 Q64,52 108,62 M42,96 Q70,70 112,80", Tint.Grape.Shade(), 3);
        using (var head = Brush.Oval(68, 66, 27, 25))
            Brush.Solid(canvas, head, Tint.Wood.Light(0.25f), Line.Thin);
        canvas.Ball(68, 66, 7, Tint.Wood.Shade().Shade(), Line.Thin);
        PaintButton(canvas, 168, 48, 24, Tint.Gold);
        PaintButton(canvas, 212, 84, 18, Tint.Leaf);
    })
    { Density = 1 };

    /// <summary>Modelling clay: somebody is becoming a toadstool.</summary>
    public static Picture Lumps => new(280, 230, canvas =>
    {
        using (var lump = Brush.Svg("M34,150 C14,96 62,66 104,82 C150,60 186,104 166,146 C176,190 120,204 92,190 C60,204 30,184 34,150 Z"))
            Lay(canvas, lump, Tint.Berry);
        // The f in the first tuple makes the array one of floats; the whole numbers in the others
        // are converted.
        foreach (var (x, y, radius) in new[] { (72f, 120f, 13f), (118, 108, 10), (112, 154, 15), (70, 164, 8) })
        {
            using var dot = Brush.Oval(x, y, radius * 1.15f, radius);
            Brush.Fill(canvas, dot, Tint.White);
            Brush.Edge(canvas, dot, -1, -3, Tint.Rose.Light(0.4f));
        }

        Brush.Spark(canvas, 52, 96, 15);
        using (var ball = Brush.Circle(216, 92, 34))
            Lay(canvas, ball, Tint.Sky);
        Brush.Spark(canvas, 198, 72, 9);
        using (var crumb = Brush.Circle(206, 166, 17))
            Lay(canvas, crumb, Tint.Cream);
    })
    { Density = 1 };

    /// <summary>Puts a thing on the table: its shadow is soft where the light comes round it.</summary>
    internal static void Lay(SKCanvas canvas, SKPath path, SKColor color, float height = 1, float line = Line.Normal)
    {
        // The shadow has to go first: the shape then covers its middle, and what sticks out at the
        // lower right remains.
        Ground(canvas, path, height);
        Brush.Solid(canvas, path, color, line, 5);
    }

    /// <summary>
    /// Height scales both the offset and the blur. The book's board with 1.9 throws its shadow 13.3
    /// right and 19 down with a blur of 9.5, a button with 0.5 only 3.5 and 5 with 2.5.
    /// </summary>
    internal static void Ground(SKCanvas canvas, SKPath path, float height)
    {
        using var soft = new SKPaint
        {
            Color = Tint.Night.Alpha(0.42f), IsAntialias = true,
            MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 5 * height),
        };
        canvas.Save();
        canvas.Translate(7 * height, 10 * height);
        canvas.DrawPath(path, soft);
        canvas.Restore();
    }

    private static void PaintPlank(SKCanvas canvas, float top, SKColor color, Random random)
    {
        using (var plank = Brush.Make(path => path.AddRect(SKRect.Create(0, top, Wide, Plank))))
            Brush.Fill(canvas, plank, color);
        var grain = color.Shade().Mix(color, 0.62f);
        for (var i = 0; i < 7; i++)
        {
            // Grain may start up to 200 left of the table, so that some lines run in from the
            // edge. It starts at least 20 from the plank's upper and lower edge, and is 260 to 760
            // long.
            var x = Wide * random.NextSingle() - 200;
            var y = top + 20 + 160 * random.NextSingle();
            var length = 260 + 500 * random.NextSingle();
            var sway = 26 * random.NextSingle() - 13;
            // The t mirrors the control point of the first curve, so the second half bends the
            // other way and the grain becomes a flat wave.
            canvas.Draw($"M{x},{y} q{length / 4},{sway} {length / 2},0 t{length / 2},0", grain, 3 + 3 * random.NextSingle());
        }

        // Where two boards of the row meet, between 240 and 1540, well inside the width of 1760. A
        // light line beside the dark one makes the gap look like a groove.
        var joint = 240 + 1300 * random.NextSingle();
        canvas.Draw($"M{joint},{top} l0,{Plank}", color.Shade().Shade(), 4);
        canvas.Draw($"M{joint + 4},{top + 4} l0,{Plank - 8}", color.Light(0.25f), 2.5f);
        canvas.Draw($"M0,{top} L{Wide},{top}", color.Shade().Shade(), 5);
        canvas.Draw($"M0,{top + 5} L{Wide},{top + 5}", color.Light(0.3f), 3);
    }

    /// <summary>Four panes of a window on the wood.</summary>
    private static void PaintSunlight(SKCanvas canvas)
    {
        using var light = new SKPaint
        {
            Color = Tint.Gold.Light(0.55f).Alpha(0.36f), IsAntialias = true,
            MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 2.5f),
        };
        foreach (var (x, y) in new[] { (0, 0), (1, 0), (0, 1), (1, 1) })
        {
            // Panes are 520 wide and high but 560 apart, which leaves 40 for the bars of the
            // window. A pane slants by 120 over its height; the 130 by which the lower row is
            // shifted carries that slant on across the bar. The lower right pane starts at 990,
            // 520.
            using var pane = Brush.Svg($"M{300 + x * 560 + y * 130},{-40 + y * 560} l520,0 l120,520 l-520,0 Z");
            canvas.DrawPath(pane, light);
        }
    }

    private static void PaintDusk(SKCanvas canvas)
    {
        // Clear up to 0.3 of the radius, which is 324, faint at 594 and darkest at 1080. The
        // centre is at 820, 440, so the lower right corner is about 1094 away; clamping keeps the
        // darkest colour there.
        using var shader = SKShader.CreateRadialGradient(
            new SKPoint(Wide / 2 - 60, Deep / 2 - 60),
            1080,
            [Tint.Night.Alpha(0), Tint.Night.Alpha(0.05f), Tint.Night.Alpha(0.5f)],
            [0.3f, 0.55f, 1], SKShaderTileMode.Clamp);
        using var dusk = new SKPaint { Shader = shader, IsDither = true };
        canvas.DrawPaint(dusk);
    }

    private static void PaintCrayon(SKCanvas canvas, float x, float y, float turn, SKColor color)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.RotateDegrees(turn);
        // Drawn lying along the x axis around its middle, tip to the right, so that the turn
        // swings it about that middle. The wrap below has the same height of 13 to either side.
        using var all = Brush.Svg("M-64,-13 L40,-13 L66,-5 L66,5 L40,13 L-64,13 Z");
        Lay(canvas, all, color, 0.6f);
        using var wrap = Brush.Svg("M-46,-13 L28,-13 L28,13 L-46,13 Z");
        Brush.Fill(canvas, wrap, color.Light(0.55f));
        canvas.Draw("M-38,-13 l0,26 M20,-13 l0,26", color.Shade(), 2.5f);
        canvas.Restore();
    }

    private static void PaintButton(SKCanvas canvas, float x, float y, float radius, SKColor color)
    {
        using var disc = Brush.Circle(x, y, radius);
        Lay(canvas, disc, color, 0.5f);
        using var rim = Brush.Circle(x, y, radius * 0.66f);
        Brush.Stroke(canvas, rim, color.Shade(), 2);
        foreach (var (dx, dy) in new[] { (-1, -1), (1, -1), (-1, 1), (1, 1) })
        {
            // Shares of the radius keep the four holes well inside the rim: on a button of 24 they
            // lie 5.28 from the middle along both axes with a radius of 2.88, while the rim runs
            // at 15.84.
            using var hole = Brush.Circle(x + dx * radius * 0.22f, y + dy * radius * 0.22f, radius * 0.12f);
            Brush.Fill(canvas, hole, Tint.Ink);
        }
    }
}
