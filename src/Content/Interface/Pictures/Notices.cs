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
}
