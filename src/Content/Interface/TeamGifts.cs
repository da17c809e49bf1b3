/*
 * Draws the wrapped gifts. The table _all joins each name to the method that paints it; Names
 * lists its keys, and Make looks a name up and packs one picture. The painters share a small
 * coordinate box around 0,0 that Make sets up for them, and paint from back to front.
 */
using Qel.Content.Kit;
using Qel.Engine;
using SkiaSharp;

namespace Qel.Content.Interface;

/// <summary>What members of a team send each other, wrapped so that one guesses what is in it.</summary>
internal static class TeamGifts
{
    private const float Size = 144;

    private static readonly Dictionary<string, Action<SKCanvas>> _all = new()
    {
        ["Gift01"] = Pouch, ["Gift02"] = Box, ["Gift03"] = Parcel, ["Gift04"] = Envelope,
    };

    /// <summary>
    /// Must stay below _all, which it reads while the class is being initialised.
    /// </summary>
    public static IReadOnlyList<string> Names { get; } = [.. _all.Keys];

    /// <summary>
    /// An unknown name yields null.
    /// </summary>
    public static SpriteSheet? Make(string name) => _all.TryGetValue(name, out var paint)
        ? Sheet.Pack(name, [(name, new Picture(Size, Size, canvas =>
        {
            canvas.Save();
            canvas.Translate(Size / 2, Size / 2);
            // Painters work in a box of 72 by 72, from -36 to 36, and 144 / 72 doubles it to the
            // size of the picture. The origin is moved first, since a move after the scaling would
            // be doubled too.
            canvas.Scale(Size / 72);
            paint(canvas);
            canvas.Restore();
        }))])
        : null;

    /// <summary>Coins look out of it.</summary>
    private static void Pouch(SKCanvas canvas)
    {
        // The coins come first, so that the bag and its collar cover their lower halves.
        foreach (var (x, y) in new[] { (-9, -21), (9, -22), (0, -26) })
            canvas.Ball(x, y, 8, Tint.Gold, 2.6f);
        canvas.Part("M-13,-15 C-34,2 -32,29 0,29 C32,29 34,2 13,-15 Z", Tint.Bronze, 3);
        canvas.Part("M-17,-19 Q0,-12 17,-19 L14,-9 Q0,-3 -14,-9 Z", Tint.Bronze.Light(0.35f), 3);
        canvas.Draw("M-12,-10 Q0,-4 12,-10", Tint.Berry, 3.4f);
        canvas.Ball(0, 10, 10, Tint.Gold, 2.6f);
        canvas.Star(0, 10, 6, Tint.White, 0);
    }

    private static void Box(SKCanvas canvas)
    {
        canvas.Box(-24, -6, 48, 34, 5, Tint.Sky, 3);
        canvas.Box(-28, -14, 56, 14, 5, Tint.Sky.Light(0.3f), 3);
        // The ribbon starts 1 below the top of the lid at -14 and ends 1 above the bottom of the
        // box at 28, which leaves the outlines free.
        canvas.Flat("M-5,-13 L5,-13 L5,27 L-5,27 Z", Tint.Grape);
        canvas.Part("M0,-14 C-7,-32 -25,-28 -18,-17 Z M0,-14 C7,-32 25,-28 18,-17 Z", Tint.Grape, 3);
        Brush.Spark(canvas, -15, 9, 6);
        Brush.Spark(canvas, 16, 16, 5);
        Brush.Spark(canvas, 24, -24, 6);
    }

    /// <summary>Heavy things in a cloth.</summary>
    private static void Parcel(SKCanvas canvas)
    {
        canvas.Part("M-28,6 C-28,-10 -14,-14 0,-14 C14,-14 28,-10 28,6 C28,22 16,28 0,28 C-16,28 -28,22 -28,6 Z", Tint.Moss, 3);
        foreach (var (x, y) in new[] { (-15, 3), (14, 1), (-2, 15), (17, 15), (-17, 18) })
            canvas.Ball(x, y, 3.4f, Tint.Cream, 0);
        canvas.Part("M-3,-12 C-10,-30 -27,-27 -20,-15 Z M3,-12 C10,-30 27,-27 20,-15 Z", Tint.Moss.Light(0.3f), 3);
        canvas.Ball(0, -12, 7, Tint.Moss.Light(0.3f), 3);
    }

    /// <summary>
    /// The whole letter is laid out upright and tilted by 7 degrees at once.
    /// </summary>
    private static void Envelope(SKCanvas canvas) => canvas.Turned(-7, () =>
    {
        canvas.Box(-29, -19, 58, 42, 5, Tint.Cream, 3);
        canvas.Draw("M-27,21 L-7,2 M27,21 L7,2", Tint.PaperLine.Shade(), 2.4f);
        canvas.Part("M-28,-17 L28,-17 L0,8 Z", Tint.Rose.Light(0.4f), 3);
        canvas.Ball(0, 4, 11, Tint.Berry, 3);
        canvas.Ball(0, 1, 3.4f, Tint.White, 0);
        canvas.Draw("M0,2 L0,9", Tint.White, 3);
    });
}
