/*
 * Paints the letters, rays and stars of the screen before a duel. Letter makes a turned and placed
 * path, and Versus paints both paths layer by layer, so that they look like one emblem. Rays and
 * stars are translucent white and let the ground behind them through.
 */
using Qel.Content.Kit;
using SkiaSharp;

namespace Qel.Content.Interface;

/// <summary>What stands between two players who are about to fight.</summary>
internal static class Duel
{
    /// <summary>The two letters, each leaning on the other.</summary>
    public static Picture Versus => new(300, 200, canvas =>
    {
        using var v = Letter("V", 96, 96, -7);
        using var s = Letter("S", 206, 108, 6);
        SKPath[] letters = [v, s];
        // Both shadows come before any outline, so that neither falls on the other letter.
        foreach (var letter in letters)
            Brush.Shadow(canvas, letter, 15, 1.2f);
        // From wide to narrow: each pass covers the inner part of the last and leaves bands of
        // ink, white and ink. Finishing a width for both letters first joins their bands where
        // they meet.
        foreach (var (color, width) in new[] { (Tint.Ink, 15f), (SKColors.White, 10f), (Tint.Ink, 4f) })
            Array.ForEach(letters, letter => Brush.Outline(canvas, letter, color, width));
        foreach (var letter in letters)
        {
            Brush.Fill(canvas, letter, Tint.Gold);
            Brush.Edge(canvas, letter, 3, 4, Tint.Gold.Light(0.65f));
            Brush.Edge(canvas, letter, -3, -8, Tint.Orange);
        }
    });

    /// <summary>Rays behind them.</summary>
    public static Picture VersusBurst => new(360, 360, canvas =>
    {
        using var rays = Brush.Star(180, 180, 178, 108, 14);
        Brush.Fill(canvas, rays, SKColors.White.Alpha(0.28f));
        // Where both stars overlap their alphas add up to about half: 1 - 0.72 * 0.7 = 0.496.
        using var middle = Brush.Star(180, 180, 138, 92, 14);
        Brush.Fill(canvas, middle, SKColors.White.Alpha(0.3f));
    });

    /// <summary>Little stars on the halves of the screen, to be tiled.</summary>
    public static Picture VersusStars => new(180, 180, canvas =>
    {
        // Centres lie 90 apart, also across the seam of two tiles, and 45 from the edge, so a size
        // of 30 isn't cut.
        foreach (var (x, y, size) in new[] { (45f, 45f, 30f), (135, 135, 30), (135, 45, 12), (45, 135, 12) })
        {
            using var star = Brush.Star(x, y, size, size * 0.52f);
            Brush.Fill(canvas, star, SKColors.White.Alpha(0.1f));
        }
    });

    private static SKPath Letter(string letter, float x, float y, float degrees)
    {
        var path = Pen.Trace(letter, 168);
        // Turns around the origin first and moves afterwards; the other way round, the turn would
        // swing the letter away from x and y. The caller owns the path and disposes it.
        path.Transform(SKMatrix.CreateRotationDegrees(degrees).PostConcat(SKMatrix.CreateTranslation(x, y)));
        return path;
    }
}
