/*
 * Draws the forest, theatre, pots, crayon and figures that the prologue's painters put together.
 * Most things are drawn around a zero point of their own, which At or a Translate moves to the
 * place asked for, between Save and Restore, so that the caller's canvas comes back as it was.
 * Theatre goes further and runs a callback inside its own measure, cut to the stage opening, so
 * whatever is played there is scaled with it.
 */
using Qel.Content.Interface;
using SkiaSharp;
using Line = Qel.Content.Interface.Line;

namespace Qel.Content.Portraits;

/// <summary>What stands about in the pictures of the prologue. Things stand on the point that they are given.</summary>
internal static class Scenery
{
    /// <summary>The clearing in the forest, with trees along its edge.</summary>
    public static void Forest(SKCanvas canvas, float width, float height, SKColor sky)
    {
        Scene.Paint(canvas, SKRect.Create(width, height), sky);
        // The fixed seed gives the same trees at each call, so the pencil page and the coloured
        // page show the same forest.
        var random = new Random(4);
        // The back row comes first; the front row stands lower, is larger and covers it.
        foreach (var (row, color) in new[] { (0, Tint.Teal.Mix(Tint.Moss, 0.5f).Light(0.2f)), (1, Tint.Moss) })
        {
            for (var x = -40f; x < width + 80; x += 92)
            {
                // The middle stays free.
                var far = MathF.Abs(x / width - 0.5f) * 2;
                // far is 0 in the middle and 1 at the edges. On a page 960 wide the back row
                // leaves out 163 on either side of the middle, the front row 307. Random numbers
                // are drawn only for trees that stand, so another gap also changes the trees after
                // it.
                if (far > 0.34f + 0.3f * row)
                {
                    Tree(
                        canvas, x + 30 * random.NextSingle(), height * (0.58f + 0.12f * row) + 20 * far,
                        0.8f + 0.35f * random.NextSingle() + 0.3f * row, color);
                }
            }
        }
    }

    public static void Tree(SKCanvas canvas, float x, float y, float size, SKColor color) => At(canvas, x, y, size, () =>
    {
        canvas.Part("M-13,4 Q-8,-40 -16,-74 L16,-74 Q8,-40 13,4 Z", Tint.Wood.Shade(), Line.Normal);
        canvas.Part("M-60,-92 C-82,-130 -52,-162 -34,-158 C-30,-200 30,-204 36,-160 C66,-160 80,-122 58,-92 C44,-66 -44,-66 -60,-92 Z", color, Line.Normal);
        canvas.Draw("M-30,-112 q12,12 24,0 M6,-138 q12,12 24,0", color.Shade(), 4);
    });

    /// <summary>The toy theatre; what is played stands on its stage, 300 wide, whose middle is the point.</summary>
    /// <param name="canvas">Where it is painted.</param>
    /// <param name="x">The middle of its foot.</param>
    /// <param name="y">The ground.</param>
    /// <param name="size">1 is 440 high.</param>
    /// <param name="isOpen">The curtain is drawn aside.</param>
    /// <param name="play">Paints what is on the stage.</param>
    public static void Theatre(SKCanvas canvas, float x, float y, float size, bool isOpen, Action? play = null) =>
        At(canvas, x, y, size, () =>
        {
            canvas.Box(-196, -330, 392, 300, 8, Tint.Night);
            canvas.Save();
            // From here to the Restore all is cut to the opening, -170 to 170 across and -306 to
            // -56 down, the play and the curtains too.
            using (var opening = Brush.Round(-170, -306, 340, 250, 8))
                canvas.ClipPath(opening, antialias: true);
            Scene.Paint(canvas, SKRect.Create(-170, -306, 340, 250), Tint.Sky.Light(0.3f));
            canvas.Part("M-200,-80 L200,-80 L200,-40 L-200,-40 Z", Tint.Wood, Line.Normal);
            // The play comes after the stage floor and before the curtains, so these hang in front
            // of the actors.
            play?.Invoke();
            foreach (var side in new[] { -1, 1 })
                Curtain(canvas, side, isOpen ? 64 : 176);
            canvas.Restore();
            // The clip has to be gone by now, since the pillars stand outside the opening, from
            // 171 to 209 on each side.
            foreach (var side in new[] { -1, 1 })
            {
                canvas.Box(side * 190 - 19, -330, 38, 290, 8, Tint.Gold);
                canvas.Draw($"M{side * 190 - 6},-300 l0,226 M{side * 190 + 6},-300 l0,226", Tint.Gold.Shade(), 3);
            }

            canvas.Part("M-232,-318 Q-150,-352 -116,-392 Q0,-474 116,-392 Q150,-352 232,-318 Z", Tint.Cloth, Line.Normal);
            canvas.Star(0, -376, 40, Tint.Gold);
            // Eight flaps of 55 fill the 440 from -220 to 220 without a gap.
            for (var i = 0; i < 8; i++)
            {
                canvas.Part(
                    $"M{-220 + i * 55},-322 l55,0 q-3,42 -27.5,42 q-24.5,0 -27.5,-42 Z",
                    i % 2 == 0 ? Tint.Berry : Tint.Cream, Line.Normal);
            }

            // The steps come last, to cover the feet of the pillars, which end at -40.
            canvas.Box(-236, -56, 472, 34, 10, Tint.Wood);
            canvas.Box(-252, -28, 504, 34, 10, Tint.Wood.Shade());
        });

    /// <summary>A pot of paint that has been tipped over; nothing runs out.</summary>
    public static void EmptyPot(SKCanvas canvas, float x, float y, float turn, SKColor label)
    {
        canvas.Save();
        // Moving before turning makes the foot of the pot the point it turns about; the other way
        // round, the pot would land elsewhere.
        canvas.Translate(x, y);
        canvas.RotateDegrees(turn);
        canvas.Part("M-34,-66 L34,-66 L28,0 L-28,0 Z", Tint.Silver, Line.Normal);
        canvas.Part("M-32,-46 L32,-46 L30,-18 L-30,-18 Z", label, Line.Thin);
        using (var mouth = Brush.Oval(0, -66, 36, 12))
            Brush.Solid(canvas, mouth, Tint.SoftInk, Line.Normal);
        canvas.Restore();
    }

    /// <summary>
    /// The point is near the middle of the crayon, not under it: it reaches from -90 to 96 before
    /// it is scaled and turned.
    /// </summary>
    public static void Crayon(SKCanvas canvas, float x, float y, float turn, float size, SKColor color) =>
        At(canvas, x, y, size, () => canvas.Turned(turn, () =>
        {
            canvas.Part("M-90,-22 L54,-22 L96,-7 L96,7 L54,22 L-90,22 Z", color, Line.Normal);
            canvas.Part("M-70,-22 L40,-22 L40,22 L-70,22 Z", color.Light(0.55f), Line.Thin);
            canvas.Draw("M-56,-20 l0,40 M26,-20 l0,40", color.Shade(), 4);
            canvas.Star(-14, 0, 13, color, Line.Thin);
        }));

    /// <summary>Somebody from the book, standing on a point; a negative size looks the other way.</summary>
    public static void Stand(SKCanvas canvas, SKImage? photo, float x, float y, float size)
    {
        if (photo is null)
            return;

        // The shadow is painted before the canvas is mirrored, so it falls to the right whichever
        // way the figure looks.
        using (var shade = Brush.Oval(x + 6, y - 4, MathF.Abs(size) * 0.28f, MathF.Abs(size) * 0.06f))
            Brush.Fill(canvas, shade, Tint.Shadow);
        canvas.Save();
        canvas.Translate(x, y);
        // The canvas is already moved to x, so a scale of -1 mirrors the figure on the spot. From
        // here on only the amount of the size counts.
        canvas.Scale(MathF.Sign(size), 1);
        size = MathF.Abs(size);
        // A twenty-fifth of the photograph goes below the point: at size 200 it reaches from -192
        // to 8.
        canvas.DrawImage(photo, SKRect.Create(-size / 2, -size * 0.96f, size, size), Photos.Smooth);
        canvas.Restore();
    }

    private static void Curtain(SKCanvas canvas, int side, float width)
    {
        // side is -1 for left and 1 for right. The wall lies 2 beyond the opening, where the clip
        // hides it. At the top a width of 64 ends 108 from the middle, and 176 goes 4 past it, so
        // that closed curtains cross there.
        var (wall, inner) = (side * 172, side * (172 - width));
        canvas.Part(
            $"M{wall},-310 L{inner},-310 Q{inner + side * 8},-180 {inner + side * width * 0.22f},-50 L{wall},-50 Z",
            Tint.Berry, Line.Normal);
        // fold is a share of the width, so 42 / width keeps the folds 42 apart at any width: three
        // on a closed curtain of 176, one on an open one of 64.
        for (var fold = 0.3f; fold < 0.95f; fold += 42 / width)
        {
            canvas.Draw(
                $"M{wall - side * width * fold},-304 Q{wall - side * width * fold * 0.96f},-180 {wall - side * width * fold * 0.78f},-56",
                Tint.Berry.Shade(), 5);
        }
    }

    /// <summary>
    /// Moves first and scales then, so x and y count in the caller's measure and only what draw
    /// paints is scaled.
    /// </summary>
    private static void At(SKCanvas canvas, float x, float y, float size, Action draw)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(size);
        draw();
        canvas.Restore();
    }
}
