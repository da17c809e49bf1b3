/*
 * Sculpts a single visiting figure, a mole in painter's clothes, and exposes it as one shared
 * Figure that is created when the type is initialised. The routine sets the stance first, dresses
 * the body, then adds the head, and shapes the arms before the brush that goes in the hand on side
 * 1.
 */
using static Qel.Content.Figures.Anatomy;
using static Qel.Content.Figures.Paint;

namespace Qel.Content.Figures;

/// <summary>Who comes by in the stories.</summary>
internal static class Visitors
{
    /// <summary>The old painter of the theatre's scenery.</summary>
    public static Figure Painter { get; } = new(Mole, Gait.Walker, Strike.Cast) { Kind = "z90111" };

    /// <summary>In a smock with spots of paint, with round glasses and a beret.</summary>
    private static void Mole(Clay clay)
    {
        const uint Fur = 0x6A6285, Smock = 0xF3E6C9, Scarf = 0x3B8FD6, Skin = 0xFFB3AE;
        clay.Stand();
        clay.Legs(DarkWood, Fur);
        clay.Robe(Smock, 0.4f);
        foreach (var (x, y, color) in new[]
        {
            (-0.14f, 0.52f, Red), (0.1f, 0.4f, Leaf), (0.2f, 0.56f, 0x5CC3FFu), (-0.2f, 0.34f, 0xFFC42Eu),
        })
        {
            // Depth is worked out so that each spot follows the curve of the smock: it falls back
            // towards the sides and towards the top. The red spot at (-0.14, 0.52) gets 0.37 -
            // 0.0098 - 0.0648, about 0.295.
            clay.Ball(color | Bare, V(x, y, 0.37f - 0.5f * x * x - (y - 0.34f) * 0.36f), V(0.05f, 0.045f, 0.03f));
        }

        clay.Band(Scarf, 0.83f, 0.25f, 0.13f);
        clay.Head(Fur, 0.44f, 0.36f);
        clay.Ball(Cream | Bare, V(0, 1.0f, 0.3f), V(0.2f, 0.13f, 0.13f));
        clay.Ball(Skin | Shiny, V(0, 1.07f, 0.45f), V(0.1f, 0.08f, 0.08f));
        clay.Face(V(0, 1.17f, 0.35f), 0.18f, smiles: false);
        clay.Smile(V(0, 0.95f, 0.42f), 0.06f);
        Both(side =>
        {
            // Thirteen points over twelve steps make the last angle a full turn, equal to the
            // first, so the rim of the glasses closes.
            var ways = Enumerable.Range(0, 13).Select(i => MathF.SinCos(i * MathF.Tau / 12));
            clay.Tube(
                Gold | Bare,
                [.. ways.Select(way => (V(side * 0.19f + 0.135f * way.Sin, 1.17f + 0.145f * way.Cos, 0.4f), 0.016f))]);
            clay.Ball(White, V(side * 0.13f, 0.99f, 0.42f), V(0.12f, 0.05f, 0.05f));
        });
        clay.At(V(-0.06f, 1.47f, -0.06f), V(-12, 0, 12), () =>
        {
            clay.Ball(Red, default, V(0.42f, 0.13f, 0.36f));
            clay.Ball(Red, V(0, 0.14f, 0), 0.045f);
        });
        clay.Arms(Smock, Skin);
        clay.Hold(1, V(-10, 0, -12), () =>
        {
            clay.Tube(Wood, (V(0, -0.2f, 0), 0.026f), (V(0, 0.42f, 0), 0.03f));
            clay.Band(Steel, 0.44f, 0.045f, 0.09f);
            clay.Ball(0x5CC3FF, V(0, 0.55f, 0), V(0.055f, 0.12f, 0.055f));
        });
    }
}
