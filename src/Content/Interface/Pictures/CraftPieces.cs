/*
 * Paints the backdrop of the craft machine's room and two icons that belong to it. The room is
 * built from back to front, wall, wheels, shelves and floor, and its wheels and shelves take their
 * tones from one wall colour so that they recede. Fill, Wheel and Shelf draw at given places in
 * the room, while the icons are drawn around 0,0.
 */
using Qel.Content.Kit;
using SkiaSharp;
using static Qel.Content.Interface.Strokes;

namespace Qel.Content.Interface;

/// <summary>What the room of a team's craft machine is made of.</summary>
internal static class CraftPieces
{
    /// <summary>A workshop with wheels that turn for nobody, jars of ink and a floor of planks.</summary>
    public static Picture CraftRoom => new(640, 360, canvas =>
    {
        var wall = Tint.Teal.Mix(Tint.Night, 0.42f);
        canvas.DrawColor(wall);
        // The stripes run down to 290, past the floor's edge at 276, and the floor covers the
        // rest, so no gap can show.
        for (var x = 0; x < 640; x += 80)
            Fill(canvas, SKRect.Create(x, 0, 40, 290), wall.Light(0.05f));
        Wheel(canvas, 74, 74, 46, 9, wall.Light(0.16f), wall);
        Wheel(canvas, 132, 112, 28, 7, wall.Light(0.11f), wall);
        Wheel(canvas, 572, 66, 40, 8, wall.Light(0.13f), wall);
        Shelf(canvas, 214, 92, wall);
        Shelf(canvas, 396, 64, wall);
        Fill(canvas, SKRect.Create(0, 276, 640, 84), Tint.Bronze.Mix(Tint.Night, 0.34f));
        Fill(canvas, SKRect.Create(0, 276, 640, 5), Tint.Bronze.Mix(Tint.Night, 0.1f));
        // Joints lean towards the middle for depth: the top moves 12% of the way to x 320. The one
        // at -20 starts at 20.8 and ends around -17, which is why the loop begins and ends outside
        // the picture. They widen from 2 to 5 units.
        for (var x = -20; x < 680; x += 86)
            canvas.Flat($"M{x + (320 - x) * 0.12f},281 l2,0 L{x + 3},360 l-5,0 Z", Tint.Bronze.Mix(Tint.Night, 0.55f));
    })
    { IsFramed = true };

    /// <summary>Brings luck: the machine likes these cards best.</summary>
    public static Picture IconLucky => Icon(canvas => canvas.Turned(10, () =>
    {
        // The same curve twice, wide in ink and then narrow in moss, leaves an ink line of 2.75 on
        // both sides.
        canvas.Draw("M0,2 q2,16 12,24", Tint.Ink, 10);
        canvas.Draw("M0,2 q2,16 12,24", Tint.Moss, 4.5f);
        for (var turn = 0; turn < 360; turn += 90)
        {
            canvas.Turned(turn + 45, () => canvas.Part(
                "M0,0 C-17,-8 -15,-26 -5,-26 C-2,-26 0,-23 0,-21 C0,-23 2,-26 5,-26 C15,-26 17,-8 0,0 Z", Tint.Leaf, 3));
        }

        // A second loop, so that no leaf laid later covers the vein of its neighbour.
        for (var turn = 0; turn < 360; turn += 90)
            canvas.Turned(turn + 45, () => canvas.Draw("M0,-5 l0,-9", Tint.Moss, 2.4f));
    }));

    /// <summary>A drop of what the machine makes of cards.</summary>
    public static Picture IconInk => Icon(canvas =>
    {
        canvas.Part("M0,-28 C4,-14 21,-2 21,11 C21,22 12,29 0,29 C-12,29 -21,22 -21,11 C-21,-2 -4,-14 0,-28 Z", Tint.Grape);
        canvas.Star(1, 11, 11, Tint.Gold, 0);
        Brush.Spark(canvas, -6, -12, 6);
    });

    private static void Fill(SKCanvas canvas, SKRect area, SKColor color)
    {
        using var box = Brush.Round(area, 0);
        Brush.Fill(canvas, box, color);
    }

    /// <summary>
    /// Each smaller shape covers the middle of the one before. The disc at 0.92 hides the bottoms
    /// of the notches at 0.86, and the hole is paint in the wall's colour, not a cut.
    /// </summary>
    private static void Wheel(SKCanvas canvas, float x, float y, float radius, int teeth, SKColor color, SKColor wall)
    {
        using var edge = Brush.Star(x, y, radius * 1.18f, radius * 0.86f, teeth * 2);
        Brush.Fill(canvas, edge, color);
        canvas.Ball(x, y, radius * 0.92f, color, 0);
        canvas.Ball(x, y, radius * 0.52f, wall, 0);
        canvas.Ball(x, y, radius * 0.24f, color, 0);
    }

    /// <summary>With jars of all colours.</summary>
    private static void Shelf(SKCanvas canvas, float x, float y, SKColor wall)
    {
        SKColor[] inks = [Tint.Grape, Tint.Gold, Tint.Rose, Tint.Sky, Tint.Leaf];
        for (var i = 0; i < 4; i++)
        {
            // The remainder varies the heights without chance: 22, 29, 24 and 31 for the four
            // jars.
            var (left, high) = (x + 10 + i * 30, 22 + i * 7 % 12);
            using var jar = Brush.Round(left, y - high, 22, high, 6);
            // The shelf's x shifts the colours, so shelves differ: 214 starts at leaf, 396 at
            // gold. A negative x could give a negative index and throw.
            Brush.Fill(canvas, jar, inks[(i + (int)x) % inks.Length].Mix(wall, 0.55f));
            Fill(canvas, SKRect.Create(left + 4, y - high - 4, 14, 5), wall.Light(0.3f));
        }

        Fill(canvas, SKRect.Create(x, y, 134, 7), Tint.Bronze.Mix(wall, 0.5f));
    }
}
