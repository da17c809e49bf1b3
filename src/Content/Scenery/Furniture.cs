using System.Numerics;
using Qel.Content.Figures;
using static Qel.Content.Figures.Anatomy;
using static Qel.Content.Figures.Paint;

namespace Qel.Content.Scenery;

/// <summary>What the forest folk have put up around the field.</summary>
internal static class Furniture
{
    public const uint Board = 0xE9C48E;
    public const uint BoardLow = 0xC9955C;

    public static void Lantern(Clay clay)
    {
        clay.Tube(DarkWood, (V(0, 0, 0), 0.09f), (V(0, 1.25f, 0), 0.06f));
        clay.Ball(0xFFE98A | Glow, V(0, 1.42f, 0), V(0.2f, 0.22f, 0.2f));
        clay.Turned(0x7A42D8, V(0, 1.55f, 0), (0.22f, 0.03f), (0.04f, 0.26f), (0, 0.2f));
    }

    /// <summary>Striped cloth over steps where nobody sits.</summary>
    /// <param name="clay">Gets it.</param>
    /// <param name="width">Of the steps.</param>
    /// <param name="rows">How many steps there are.</param>
    /// <param name="first">Height of the first one.</param>
    /// <param name="rise">From one to the next.</param>
    /// <param name="tread">Likewise, to the back.</param>
    /// <param name="cloth">Of every other stripe.</param>
    public static void Awning(Clay clay, float width, int rows, float first, float rise, float tread, uint cloth = 0x8A5BE0)
    {
        const int Stripes = 8;
        var (depth, stripe) = (rows * tread + 0.3f, width / Stripes);
        var length = MathF.Sqrt(depth * depth + rows * rise * rows * rise);
        var middle = V(0, first + (rows - 1) * rise / 2 + 0.34f, (rows - 1) * tread / 2);
        for (var i = 0; i < Stripes; i++)
        {
            var (x, color) = ((i - (Stripes - 1) / 2f) * stripe, i % 2 == 0 ? cloth : Cream);
            clay.At(middle + V(x, 0, 0), V(MathF.Atan2(depth, rows * rise) * 180 / MathF.PI, 0, 0), () =>
                clay.Slab(color, Vector3.Zero, 0.1f, Anatomy.Board(stripe / 2, length / 2)));
            // It hangs down in front.
            clay.Slab(
                color, V(x, first + 0.1f, -tread / 2 - 0.2f), 0.08f,
                P(-stripe / 2, 0.16f), P(stripe / 2, 0.16f),
                P(stripe / 2, -0.16f), P(0, -0.3f), P(-stripe / 2, -0.16f));
        }
    }

    /// <summary>
    /// One on each side of such steps, a little above the highest one. They are flat: only who stands before them sees
    /// them.
    /// </summary>
    public static void Flags(Clay clay, float width, float height) =>
        Both(side =>
        {
            var (x, top) = (side * (width / 2 + 0.14f), height + 1.1f);
            clay.Tube(Wood, (V(x, 0, 0), 0.07f), (V(x, top, 0), 0.05f));
            clay.Ball(Gold, V(x, top + 0.06f, 0), 0.1f);
            clay.Slab(side < 0 ? 0xFF5A64 : 0x5CC3FFu, V(x, top, 0), 0.06f, P(0, 0), P(0, -0.46f), P(0.72f, -0.23f));
        });

    /// <summary>The board's frame with rounded corners, around a field of that many cells.</summary>
    public static void Frame(Clay clay, float width, float depth)
    {
        var (x, z) = (width / 2 + 0.22f, depth / 2 + 0.22f);
        Both(side =>
        {
            clay.Tube(Board, (V(-x, 0.1f, side * z), 0.28f), (V(0, 0.1f, side * z), 0.28f), (V(x, 0.1f, side * z), 0.28f));
            clay.Tube(Board, (V(side * x, 0.1f, -z), 0.28f), (V(side * x, 0.1f, 0), 0.28f), (V(side * x, 0.1f, z), 0.28f));
            Both(end => clay.Ball(Gold, V(side * x, 0.16f, end * z), V(0.42f, 0.34f, 0.42f)));
        });
    }
}
