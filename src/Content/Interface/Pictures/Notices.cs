/*
 * Paints two badges in vector shapes, a round face among hearts and a stamp print, each on a
 * canvas of its own fixed size. Both first move the origin to the middle, half the size each way,
 * so the shapes can be written around 0,0. After that the order of painting alone decides what
 * covers what.
 */
using Qel.Content.Kit;
using SkiaSharp;

namespace Qel.Content.Interface;

/// <summary>Signs on notices to the player.</summary>
internal static class Notices
{
    /// <summary>A game for everyone: a clay sun between four hearts.</summary>
    public static Picture BadgeForAll => new(230, 230, canvas =>
    {
        canvas.Translate(115, 115);
        SKColor[] colors = [Tint.Sky, Tint.Rose, Tint.Leaf, Tint.Orange];
        for (var i = 0; i < 4; i++)
        {
            // The turns are 45, 135, 225 and 315 degrees, so the hearts stand on the diagonals.
            // Each is drawn upwards from its point at y -26, which the face of radius 47 covers
            // later.
            canvas.Turned(i * 90 + 45, () =>
            {
                using var heart = Brush.Svg("M0,-26 C-66,-60 -58,-118 -24,-112 Q-6,-110 0,-92 Q6,-110 24,-112 C58,-118 66,-60 0,-26 Z");
                Brush.Outline(canvas, heart, Tint.Ink, Line.Bold);
                Brush.Solid(canvas, heart, colors[i], 0);
            });
        }

        using var face = Brush.Circle(0, 0, 47);
        Brush.Solid(canvas, face, Tint.Gold, Line.Bold, Height.Lip);
        canvas.Ball(-16, -6, 5.5f, Tint.Ink, 0);
        canvas.Ball(16, -6, 5.5f, Tint.Ink, 0);
        canvas.Ball(-28, 8, 7, Tint.Orange.Mix(Tint.Rose, 0.5f), 0);
        canvas.Ball(28, 8, 7, Tint.Orange.Mix(Tint.Rose, 0.5f), 0);
        canvas.Draw("M-13,10 Q0,25 13,10", Tint.Ink, 4.5f);
        Brush.Spark(canvas, -28, -32, 9);
    });

    /// <summary>The print of a rubber stamp, a little askew.</summary>
    public static Picture LoginStamp => new(112, 112, canvas =>
    {
        canvas.Translate(56, 56);
        canvas.RotateDegrees(-12);
        // With 24 points and radii of 52 and 47, the star reads as a toothed rim. The ring of 41
        // stays clear inside it.
        using var rim = Brush.Star(0, 0, 52, 47, 24);
        using var ring = Brush.Circle(0, 0, 41);
        Brush.Fill(canvas, rim, Tint.White.Alpha(0.6f)); // keeps the picture below from showing through
        Brush.Stroke(canvas, rim, Tint.Berry, 4);
        Brush.Stroke(canvas, ring, Tint.Berry, 3);
        canvas.Flat("M-31,3 C-31,-20 -17,-30 0,-30 C17,-30 31,-20 31,3 Q16,10 0,10 Q-16,10 -31,3 Z", Tint.Berry);
        canvas.Flat("M-12,14 Q0,16 12,14 L14,28 Q0,36 -14,28 Z", Tint.Berry);
        foreach (var (x, y, size) in new[] { (-15f, -7f, 6f), (3, -17, 7), (17, -4, 5) })
        {
            using var spot = Brush.Circle(x, y, size);
            Brush.Fill(canvas, spot, Tint.White);
        }
    })
    { Density = 1.5f };
}
