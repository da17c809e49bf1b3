/*
 * Paints the parts of a tower that all share one width, so that they can stand on each other. A
 * storey goes through Storey, which lays down the wall, then the cover, three windows and at last
 * the ledge; the properties supply only the colour and the three painters. Roof and grass draw
 * their own outlines, while the earth uses Wall with a narrower margin. Wall leaves top and bottom
 * without a line.
 */
using Qel.Content.Kit;
using SkiaSharp;

namespace Qel.Content.Interface;

/// <summary>
/// The tower on which players climb. Each stadium has a storey, which stands once for each of its leagues; a ledge marks
/// where the league begins. Under all of them is a hill, on top a roof.
/// </summary>
internal static class Storeys
{
    /// <summary>
    /// Some outlines below mix this width with fixed steps, so it can't change alone.
    /// </summary>
    private const float Width = 124;
    private const float Height = 400;

    /// <summary>What juts out beside the wall.</summary>
    private const float Out = 12;

    /// <summary>
    /// It is 62, a whole number, and goes as such into the path strings.
    /// </summary>
    private const float Middle = Width / 2;

    private static readonly SKColor _light = Tint.Gold.Light(0.45f);

    /// <summary>A hollow tree.</summary>
    public static Picture TowerStorey1 => Storey(Tint.Bronze.Mix(Tint.Wood, 0.45f), Bark, AcornWindow, canvas =>
    {
        canvas.Box(6, 374, Width - 12, 20, 10, Tint.Wood);
        // The outer balls come first and the biggest, in the middle, last, so the moss swells
        // towards the viewer.
        foreach (var (x, size) in new[] { (10f, 11f), (Width - 10, 11), (30, 13), (Width - 30, 13), (Middle, 15) })
            canvas.Ball(x, 376, size, Tint.Moss);
    });

    /// <summary>The stem of a mushroom, under its hat.</summary>
    public static Picture TowerStorey2 => Storey(Tint.Cream.Mix(Tint.PaperLine, 0.35f), Folds, RoundWindow, canvas =>
    {
        canvas.Part(
            $"M2,392 C6,360 34,350 {Middle},350 C{Width - 34},350 {Width - 6},360 {Width - 2},392 Q{Middle},402 2,392 Z",
            Tint.Berry);
        foreach (var (x, y, size) in new[] { (30f, 374f, 6f), (Middle, 366, 8), (Width - 28, 376, 6) })
            canvas.Ball(x, y, size, Tint.White, 0);
    });

    /// <summary>A comb that drips with honey.</summary>
    public static Picture TowerStorey3 => Storey(Tint.Gold.Mix(Tint.Orange, 0.25f), Comb, CombWindow, canvas => canvas.Part(
        $"M4,366 L{Width - 4},366 L{Width - 4},380 q0,10 -9,10 q-8,0 -9,-8 q-2,12 -13,12 q-10,0 -11,-11 q-3,15 -14,15 q-11,0 -13,-14 q-2,9 -11,9 q-10,0 -11,-10 q-2,9 -10,8 q-8,0 -9,-9 Z",
        Tint.Orange));

    /// <summary>The night, in which stars shine.</summary>
    public static Picture TowerStorey4 => Storey(Tint.Cloth.Light(0.12f), Sky, StarWindow, canvas =>
    {
        canvas.Box(4, 372, Width - 8, 20, 6, Tint.Gold);
        canvas.Star(Middle, 381, 15, Tint.Gold.Light(0.5f));
    });

    public static Picture TowerRoof => new(Width, 170, canvas =>
    {
        // The pole reaches down to 60 though the tip of the roof is at 40; the roof, painted
        // later, hides its foot.
        canvas.Draw($"M{Middle},60 L{Middle},8", Tint.Ink, 8);
        canvas.Part($"M{Middle + 2},4 L{Middle + 42},16 L{Middle + 2},30 Z", Tint.Berry);
        canvas.Part($"M{Middle},40 Q{Width - 34},110 {Width},160 Q{Middle},176 0,160 Q34,110 {Middle},40 Z", Tint.Blue);
        canvas.Star(Middle, 126, 17, Tint.Gold);
    });

    /// <summary>
    /// The lower hem runs back in six fixed steps that add up to 136 = Width + 12, from x = 130 to
    /// the start at -6, and their heights add up to 0. With another Width the outline would no
    /// longer meet its start.
    /// </summary>
    public static Picture TowerGrass => new(Width, 40, canvas => canvas.Part(
        $"M-6,22 Q-8,2 14,2 L{Width - 14},2 Q{Width + 8},2 {Width + 6},22 q-4,18 -17,10 q-8,16 -22,6 q-10,18 -25,4 q-14,14 -26,-2 q-12,12 -22,-4 q-16,6 -24,-14 Z",
        Tint.Moss));

    /// <summary>It goes down as far as it is seen.</summary>
    public static Picture TowerEarth => new(Width, 300, canvas =>
    {
        // A margin of 4 instead of Out makes the earth 116 wide, against 100 for the wall of a
        // storey.
        Wall(canvas, 0, 300, Tint.Bronze, 4);
        foreach (var (x, y, size) in new[] { (38f, 62f, 13f), (86, 118, 10), (30, 170, 9), (74, 232, 14), (98, 30, 8) })
            canvas.Ball(x, y, size, Tint.Bronze.Mix(Tint.Wood, 0.6f));
    });

    private static Picture Storey(
        SKColor color, Action<SKCanvas, SKColor> cover, Action<SKCanvas> window, Action<SKCanvas> ledge) => new(Width, Height, canvas =>
    {
        Wall(canvas, 0, Height, color, Out);
        // The cover gets a darker tone of the wall's own colour, so its lines suit each storey
        // without a colour of their own.
        cover(canvas, color.Shade().Mix(color, 0.55f));
        foreach (var y in new[] { 70f, 180, 290 })
        {
            // Window painters draw around the origin, which is moved here. Without Save and
            // Restore the moves would add up, and the second window would land at (124, 250)
            // instead of (62, 180).
            canvas.Save();
            canvas.Translate(Middle, y);
            window(canvas);
            canvas.Restore();
        }

        // Last, so that it covers what the wall and its cover leave at the foot.
        ledge(canvas);
    });

    /// <summary>It goes on above and below, so it has lines only at its sides.</summary>
    private static void Wall(SKCanvas canvas, float top, float bottom, SKColor color, float side)
    {
        // The ink strip is wider than the wall by Strokes.Ink on each side. The colour painted
        // over it leaves just these two edges as lines, so this order must stay.
        Fill(side - Strokes.Ink, Width - side + Strokes.Ink, Tint.Ink);
        Fill(side, Width - side, color);
        // With a margin of 12 the light edge covers 12 to 18 and the shaded one 96 to 112, as if
        // light fell from the left.
        Fill(side, side + 6, color.Light(0.5f));
        Fill(Width - side - 16, Width - side, color.Shade().Mix(color, 0.35f));

        // Takes the two edges, not a width. The corner radius of 0 keeps the ends straight, so
        // that walls can join without notches.
        void Fill(float left, float right, SKColor tint)
        {
            using var strip = Brush.Round(left, top, right - left, bottom - top, 0);
            Brush.Fill(canvas, strip, tint);
        }
    }

    private static void Bark(SKCanvas canvas, SKColor line)
    {
        // The streaks keep to x = 25 to 34 and 88 to 94, beside the windows in the middle, and the
        // lowest ends at 322 + 36 = 358, above the ledge.
        foreach (var (x, y, length) in new[]
        {
            (26f, 20f, 60f), (34, 112, 44), (92, 60, 70), (25, 190, 66),
            (88, 172, 40), (94, 236, 62), (32, 290, 50), (90, 322, 36),
        })
        {
            canvas.Draw($"M{x},{y} q5,{length / 2} 0,{length}", line, 4);
        }
    }

    private static void Folds(SKCanvas canvas, SKColor line)
    {
        // The step of 100 goes four times into Height, so a storey set right below carries on the
        // same spacing.
        foreach (var y in new[] { 4f, 104, 204, 304 })
            canvas.Draw($"M20,{y} q12,9 24,2 M{Width - 22},{y + 10} q-11,8 -20,1", line, 4);
    }

    private static void Comb(SKCanvas canvas, SKColor line)
    {
        // Eight cells, 50 apart, fill the 400 units, and their even number lets the change of
        // sides go on in the next storey. The brackets around the choice are needed, as a bare
        // colon in an interpolated string begins a format.
        for (var i = 0; i < 8; i++)
            canvas.Draw($"M{(i % 2 == 0 ? 22 : 84)},{i * 50 + 2} l9,-6 l9,6 l0,11 l-9,6 l-9,-6 Z", line, 3);
    }

    private static void Sky(SKCanvas canvas, SKColor line)
    {
        foreach (var (x, y, size) in new[]
        {
            (28f, 22f, 6f), (92, 90, 7), (30, 128, 5), (90, 196, 6), (27, 220, 7), (94, 290, 5), (32, 322, 6),
        })
        {
            canvas.Star(x, y, size, Tint.Gold.Light(0.3f), 0);
        }

        canvas.Draw($"M20,100 l14,0 M{Width - 36},148 l14,0 M20,300 l14,0 M{Width - 36},248 l14,0", line, 4);
    }

    private static void AcornWindow(SKCanvas canvas)
    {
        canvas.Part("M-14,-2 L14,-2 C14,14 6,20 0,24 C-6,20 -14,14 -14,-2 Z", _light);
        // Painted after the nut, so the cap covers its straight upper edge.
        canvas.Part("M-18,0 C-18,-14 -8,-18 0,-18 C8,-18 18,-14 18,0 Q0,6 -18,0 Z", Tint.Wood.Shade());
    }

    private static void RoundWindow(SKCanvas canvas)
    {
        canvas.Ball(0, 0, 17, Tint.Wood);
        canvas.Ball(0, 0, 11, _light, 2.4f);
    }

    private static void CombWindow(SKCanvas canvas) => canvas.Part("M0,-20 L17,-10 L17,10 L0,20 L-17,10 L-17,-10 Z", Tint.Cream);

    private static void StarWindow(SKCanvas canvas) => canvas.Part("M-13,20 L-13,-4 Q-12,-18 0,-24 Q12,-18 13,-4 L13,20 Z", _light);
}
