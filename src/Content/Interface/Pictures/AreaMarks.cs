/*
 * Builds white vector marks on a square of 64 by 64 units, so that a tint can give them their
 * colour and alpha alone tells strong parts from faint ones. Reading a property makes a new
 * picture: it hands a paint callback to Ground, which sets size and density. Sign fills an SVG
 * outline and Lines strokes one, while Disc, Ring and Dashes draw round parts about the shared
 * centre. What is painted later lies on top, so grounds come before their rims.
 */
using Qel.Content.Kit;
using SkiaSharp;

namespace Qel.Content.Interface;

/// <summary>
/// Marks of draws on the ground: what they are made of, and a sign for each thing that an area does. They take their
/// colour by tint and are stretched over several cells.
/// </summary>
internal static class AreaMarks
{
    /// <summary>
    /// Side of the square that the marks are drawn in. The SVG strings are written in the same
    /// units with 32,32 as the middle, so a new value here would move the rings and stars but not
    /// those signs.
    /// </summary>
    private const float Cell = 64;
    private const float Half = Cell / 2;

    /// <summary>How far somebody can draw. It is the largest mark of all, so its lines are fine.</summary>
    public static Picture MarkDrawReach => Ground(8, canvas =>
    {
        Disc(canvas, Half - 0.4f, 0.16f);
        // The two rings touch without overlapping: this one covers radius 30.95 to 31.85, and the
        // faint one below it 30.05 to 30.95. Together they read as a crisp line that fades
        // inwards.
        Ring(canvas, Half - 0.6f, 0.9f, 1);
        Ring(canvas, Half - 1.5f, 0.9f, 0.28f);
    });

    /// <summary>Turns on the edge of the same.</summary>
    public static Picture MarkDrawReachTeeth => Ground(8, canvas => Dashes(canvas, Half - 2.7f, 0.7f, 48, 0.4f));

    public static Picture MarkDrawReachSquare => Ground(4, canvas =>
    {
        // The inset leaves room for the stroke, half of which falls outside the path: 0.6 - 0.5
        // keeps 0.1 free at the edge.
        using var square = Brush.Round(0.6f, 0.6f, Cell - 1.2f, Cell - 1.2f, 1.5f);
        Brush.Fill(canvas, square, Tint.White.Alpha(0.1f));
        Brush.Stroke(canvas, square, Tint.White, 1);
    });

    /// <summary>The ground of an area.</summary>
    public static Picture MarkAreaGround => Ground(4, canvas =>
    {
        Disc(canvas, Half - 1.2f, 0.3f);
        // Covers radius 26.1 to 30.7 on top of the disc, which makes a denser band just inside the
        // bright rim.
        Ring(canvas, Half - 3.6f, 4.6f, 0.22f);
        Ring(canvas, Half - 1.2f, 1.5f, 1);
    });

    /// <summary>Turns on the ground of an area.</summary>
    public static Picture MarkAreaRing => Ground(4, canvas => Dashes(canvas, Half - 4.4f, 1.5f, 14, 0.55f));

    /// <summary>The same for rectangles.</summary>
    public static Picture MarkAreaPlane => Ground(4, canvas =>
    {
        // With an inset of 1 and a stroke of 2 the line ends exactly at the edge of the cell.
        using var square = Brush.Round(1, 1, Cell - 2, Cell - 2, 4);
        Brush.Fill(canvas, square, Tint.White.Alpha(0.3f));
        Brush.Stroke(canvas, square, Tint.White, 2);
    }) with
    { Border = 10 };

    /// <summary>Points along the longer side of an area.</summary>
    public static Picture MarkAreaArrow => Sign("M14,40 L32,24 L50,40 L50,49 L32,33 L14,49 Z");

    /// <summary>Turns around the star under a unit that draws.</summary>
    public static Picture MarkCastBand => Ground(4, canvas =>
    {
        Ring(canvas, Half - 1.6f, 1.7f, 1);
        // The bead is drawn at the same place near the top, and the canvas turns under it. Five
        // turns of 72 degrees make 360, so the canvas ends as it began and needs no save and
        // restore.
        for (var i = 0; i < 5; i++)
        {
            using var bead = Brush.Circle(Half, 4.4f, 2.6f);
            Brush.Fill(canvas, bead, Tint.White);
            canvas.RotateDegrees(72, Half, Half);
        }
    });

    /// <summary>Tells how far the unit has charged.</summary>
    public static Picture MarkCastGauge => Ground(4, canvas => Ring(canvas, Half - 1.6f, 2.6f, 1));

    /// <summary>Cracks over the ring of a broken draw.</summary>
    public static Picture MarkCastBroken => Lines("M32,4 L27,17 L36,23 L29,33 L38,40 L31,48 L35,60 M12,20 L27,17 M52,28 L36,23 M14,44 L29,33 M53,50 L38,40", 3);

    // What an area does
    public static Picture MarkSignAttack => Ground(4, canvas =>
    {
        using var burst = Brush.Star(Half, Half, 15, 7.5f, 8);
        Brush.Fill(canvas, burst, Tint.White);
    });

    /// <summary>
    /// A spiral from the middle outwards. Its steps are relative, each starting where the last one
    /// ended (32,32, then 39,35, then 28,44 and so on), so changing one shifts all that follow.
    /// </summary>
    public static Picture MarkSignCyclone => Lines("M32,32 q6,-4 7,3 q-1,10 -11,9 q-12,-3 -9,-15 q5,-12 18,-9 q13,5 11,18 q-4,12 -16,13");

    public static Picture MarkSignDisDraw => Lines("M22,42 L25,34 L38,21 L43,26 L30,39 Z M19,19 L45,45", 3);

    public static Picture MarkSignFreeze => Ground(4, canvas =>
    {
        // One arm with two chevrons, stroked six times at steps of 60 degrees, which also brings
        // the canvas back to its first angle.
        for (var i = 0; i < 6; i++)
        {
            using var arm = Brush.Svg("M32,32 L32,17 M28,20 L32,24 L36,20 M29,26 L32,29 L35,26");
            Brush.Stroke(canvas, arm, Tint.White, 2.4f);
            canvas.RotateDegrees(60, Half, Half);
        }
    });

    public static Picture MarkSignHeal => Sign("M32,47 C14,34 17,20 25,20 C29,20 31,22 32,25 C33,22 35,20 39,20 C47,20 50,34 32,47 Z");

    /// <summary>
    /// Three circles, a head and two ears. An SVG arc that ends where it starts draws nothing, so
    /// each stops 0.1 short and Z closes the gap. The head starts at its top, 32,25, with radius
    /// 11, so its centre is near 32,36.
    /// </summary>
    public static Picture MarkSignMouse => Sign(
        "M32,25 a11,11 0 1 1 -0.1,0 Z M21,17 a6.5,6.5 0 1 1 -0.1,0 Z M43,17 a6.5,6.5 0 1 1 -0.1,0 Z");

    public static Picture MarkSignRage => Sign("M32,15 L46,29 L38,29 L38,36 L26,36 L26,29 L18,29 Z M26,39 L38,39 L38,43 L26,43 Z M26,46 L38,46 L38,49 L26,49 Z");

    /// <summary>
    /// The sign for rage mirrored top to bottom: each y there is 64 - y here, such as 15 and 49.
    /// Change both together to keep them a pair.
    /// </summary>
    public static Picture MarkSignSlow => Sign("M32,49 L46,35 L38,35 L38,28 L26,28 L26,35 L18,35 Z M26,25 L38,25 L38,21 L26,21 Z M26,18 L38,18 L38,15 L26,15 Z");

    public static Picture MarkSignThunder => Sign("M36,13 L20,35 L30,35 L27,51 L45,28 L34,28 Z");

    public static Picture MarkSignTrump => Sign("M32,15 C37,24 47,28 45,36 C43,42 36,41 34,38 L37,48 L27,48 L30,38 C28,41 21,42 19,36 C17,28 27,24 32,15 Z");

    public static Picture MarkSignSikiFire => Sign("M33,13 C35,23 46,27 44,39 C42,48 22,49 20,38 C19,31 24,29 25,23 C28,25 30,27 29,30 C34,27 35,20 33,13 Z");

    public static Picture MarkSignCreate => Ground(4, canvas =>
    {
        using var star = Brush.Star(Half, Half, 17, 7.5f);
        Brush.Fill(canvas, star, Tint.White);
    });

    public static Picture MarkSignDrawRecover => Sign("M20,46 L23,36 L38,19 Q41,16 44,19 Q47,22 45,25 L30,42 Z M17,23 L21,23 L21,19 L25,19 L25,23 L29,23 L29,27 L25,27 L25,31 L21,31 L21,27 L17,27 Z");

    /// <summary>
    /// One curve three times, 8 units apart; a stroke of 4 leaves gaps as wide as the bands.
    /// </summary>
    public static Picture MarkSignMummy => Lines("M17,25 Q32,18 47,25 M17,33 Q32,26 47,33 M17,41 Q32,34 47,41", 4);

    public static Picture MarkSignDrawShield => Sign("M32,14 L46,19 C46,33 42,44 32,50 C22,44 18,33 18,19 Z");

    private static Picture Sign(string outline) => Ground(4, canvas =>
    {
        using var sign = Brush.Svg(outline);
        Brush.Fill(canvas, sign, Tint.White);
    });

    private static Picture Lines(string strokes, float width = 3.6f) => Ground(4, canvas =>
    {
        using var sign = Brush.Svg(strokes);
        Brush.Stroke(canvas, sign, Tint.White, width);
    });

    private static Picture Ground(float density, Action<SKCanvas> paint) => new(Cell, Cell, paint) { Density = density };

    private static void Disc(SKCanvas canvas, float radius, float alpha)
    {
        using var disc = Brush.Circle(Half, Half, radius);
        Brush.Fill(canvas, disc, Tint.White.Alpha(alpha));
    }

    /// <summary>
    /// The radius runs along the middle of the line, so radius + width / 2 has to stay within 32 or
    /// the cell cuts the ring. The widest use reaches 31.85.
    /// </summary>
    private static void Ring(SKCanvas canvas, float radius, float width, float alpha)
    {
        using var ring = Brush.Circle(Half, Half, radius);
        Brush.Stroke(canvas, ring, Tint.White.Alpha(alpha), width);
    }

    private static void Dashes(SKCanvas canvas, float radius, float width, int count, float filled)
    {
        // Length of one dash with its gap, a whole fraction of the circumference, so the pattern
        // closes without a seam. Radius 27.6 with 14 dashes gives about 12.39; filled 0.55 splits
        // that into 6.81 drawn and 5.57 empty. The count must be above zero and filled between 0
        // and 1.
        var step = MathF.Tau * radius / count;
        using var ring = Brush.Circle(Half, Half, radius);
        using var dashes = SKPathEffect.CreateDash([step * filled, step * (1 - filled)], 0);
        // Butt caps keep the dashes at their computed length; round or square ones would reach
        // into the gaps.
        using var paint = new SKPaint
        {
            Color = Tint.White, IsAntialias = true, Style = SKPaintStyle.Stroke,
            StrokeWidth = width, StrokeCap = SKStrokeCap.Butt, PathEffect = dashes,
        };
        canvas.DrawPath(ring, paint);
    }
}
