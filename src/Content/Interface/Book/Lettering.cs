/*
 * Draws three letters and the line below them, each as its own picture. The letters go through
 * Letter, which turns a few strokes into a fat shape, lays ink, white and colour over each other
 * and then calls the decoration it was given. That decoration draws on the same canvas, with the
 * origin already moved to the letter's middle, so its coordinates count from there.
 */
using Qel.Content.Kit;
using SkiaSharp;

namespace Qel.Content.Interface;

/// <summary>
/// The game's name: three letters of clay above the line that players draw in battle. They are its makers' sign too.
/// Each is a picture of its own, so that they can hop; where they touch, their ink becomes one line.
/// </summary>
internal static class Lettering
{
    private const float Ink = 9;
    /// <summary>
    /// White around the letter. The ink beneath reaches Ring + Ink = 21 out, so 9 of it stay
    /// visible beyond the 12 of white.
    /// </summary>
    private const float Ring = 12;
    private const float Depth = 11;

    public static Picture LetterZ => Letter("M-62,-66 L60,-66 L-58,66 L66,66", -5, Tint.Blue, canvas =>
    {
        // Counted from the letter's origin at 115, 148, so the crown's own origin lies at 71, 36
        // in the picture.
        canvas.Translate(-44, -112);
        canvas.RotateDegrees(-9);
        canvas.Part("M-38,26 L-44,-22 L-20,0 L0,-34 L20,0 L44,-22 L38,26 Q0,36 -38,26 Z", Tint.Gold, 5);
        canvas.Ball(0, 10, 6, Tint.Berry, 0);
        canvas.Ball(-21, 9, 4, Tint.Sky, 0);
        canvas.Ball(21, 9, 4, Tint.Sky, 0);
    });

    public static Picture LetterU => Letter("M-46,-46 L-46,6 Q-46,54 0,54 Q46,54 46,6 L46,-46", 3, Tint.Gold, canvas =>
    {
        canvas.Translate(46, -82);
        canvas.RotateDegrees(6);
        canvas.Part("M-11,0 L-14,26 Q0,34 14,26 L11,0 Z", Tint.Cream, 5);
        canvas.Part("M-38,4 C-40,-44 40,-44 38,4 Q0,16 -38,4 Z", Tint.Berry, 5);
        foreach (var (x, y, radius) in new[] { (0f, -20f, 8f), (-23, -7, 6), (23, -8, 6.5f) })
            canvas.Ball(x, y, radius, Tint.White, 0);
    });

    public static Picture LetterV => Letter("M-52,-48 L0,52 L54,-48", 6, Tint.Red, _ => { });

    /// <summary>The line below the letters, with the star at its end.</summary>
    public static Picture LetterLine => new(540, 150, canvas =>
    {
        using (var line = Brush.Svg("M24,42 C110,110 300,34 470,78"))
        {
            canvas.Save();
            // A copy in ink, 5 lower, goes under the line and gives it thickness.
            canvas.Translate(0, 5);
            Brush.Stroke(canvas, line, Tint.Ink, 44);
            canvas.Restore();
            // From wide to narrow, since each stroke covers the middle of the one before: 34 on 44
            // leaves 5 of ink on either side, 23 on 34 leaves 5.5 of white, and 14 on 23 leaves
            // 4.5 of ink.
            foreach (var (color, width) in new[] { (Tint.Ink, 44f), (Tint.White, 34), (Tint.Ink, 23), (Tint.Gold, 14) })
                Brush.Stroke(canvas, line, color, width);
        }

        canvas.Turned(0, () =>
        {
            // The line ends at 470, 78; the star's centre is near enough to cover that end, and so
            // it must be drawn later.
            canvas.Translate(484, 78);
            canvas.RotateDegrees(10);
            using var star = Brush.Star(0, 4, 50, 26);
            Brush.Outline(canvas, star, Tint.Ink, 11);
            Brush.Outline(canvas, star, Tint.Gold, 5);
            Brush.Solid(canvas, star, Tint.Gold, 0, 9);
            Brush.Spark(canvas, -14, -14, 9);
        });
    })
    { Density = 1.25f };

    private static Picture Letter(string strokes, float lean, SKColor color, Action<SKCanvas> decorate) => new(230, 260, canvas =>
    {
        // The origin is 148 from the top but 112 from the bottom, which leaves more room above the
        // letter for what decorates it.
        canvas.Translate(115, 148);
        using var pen = new SKPaint
        {
            Style = SKPaintStyle.Stroke, StrokeWidth = 46,
            StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round,
        };
        using var bones = Brush.Svg(strokes);
        using var letter = pen.GetFillPath(bones)!; // a stroke so wide has an outline
        // Only the path is turned, not the canvas, so the layers below lean together while the
        // shadow still falls straight down and the decoration keeps its own angle.
        letter.Transform(SKMatrix.CreateRotationDegrees(lean));
        canvas.Save();
        canvas.Translate(0, Depth);
        Brush.Outline(canvas, letter, Tint.Ink, Ring + Ink);
        canvas.Restore();
        Brush.Outline(canvas, letter, Tint.Ink, Ring + Ink);
        Brush.Outline(canvas, letter, Tint.White, Ring);
        Brush.Outline(canvas, letter, Tint.Ink, 5);
        Brush.Fill(canvas, letter, color);
        Brush.Edge(canvas, letter, -2, -8, color.Shade());
        Brush.Edge(canvas, letter, 2, 5, color.Light(0.6f));
        decorate(canvas);
    })
    { Density = 1.25f };
}
