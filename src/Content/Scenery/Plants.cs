/*
 * Models plants and other small scenery out of simple solids, each around the origin and standing
 * on y = 0. Meadow and Stadium pass these methods on as Action<Clay> and choose place, turn and
 * size themselves, so a shape must not depend on where it will stand. The leafy trees share one
 * trunk and crown in Leaves and differ in their two colours, and in the apples of one of them.
 */
using System.Numerics;
using Qel.Content.Figures;
using static Qel.Content.Figures.Anatomy;
using static Qel.Content.Figures.Paint;

namespace Qel.Content.Scenery;

/// <summary>What grows around the field.</summary>
internal static class Plants
{
    public static void RoundTree(Clay clay) => Leaves(clay, 0x56B254, 0x7ACB62);

    public static void AppleTree(Clay clay)
    {
        Leaves(clay, 0x6FBF4B, 0x93D65E);
        // Places are fitted by hand to the crown in Leaves. The first apple is about 0.46 from the
        // middle of a ball of radius 0.5, so with its own 0.12 it sticks out by 0.08. Change the
        // crown and apples may sink in or float.
        foreach (var place in new[] { V(-0.5f, 1.2f, 0.55f), V(0.25f, 1.42f, 0.58f), V(0.62f, 1.05f, 0.42f), V(-0.1f, 1, 0.5f) })
            clay.Ball(0xFF5A4F | Shiny, place, 0.12f);
    }

    public static void BlossomTree(Clay clay) => Leaves(clay, 0xF39BC3, 0xFFC4DC);

    public static void AutumnTree(Clay clay) => Leaves(clay, 0xF0A03C, 0xFFC65A);

    public static void Pine(Clay clay)
    {
        clay.Tube(Wood, (V(0, 0, 0), 0.17f), (V(0, 0.5f, 0), 0.15f));
        for (var i = 0; i < 3; i++)
        {
            // Pairs are height and radius, from the top down, and the last one draws the underside
            // in. The tiers start at 0.4, 0.95 and 1.5, and the lowest reaches 1.35, well into the
            // next, so no gap shows. The radii shrink with i and would fall below zero at a sixth
            // tier.
            clay.Turned(
                i % 2 == 0 ? 0x3F9C66u : 0x4BAA6Eu, V(0, 0.4f + i * 0.55f, 0),
                (0.95f - i * 0.08f, 0.03f), (0.4f, 0.42f - i * 0.08f),
                (0, 0.78f - i * 0.16f), (-0.06f, 0.5f - i * 0.12f));
        }
    }

    public static void Bush(Clay clay)
    {
        clay.Ball(0x5DB84A, V(-0.3f, 0.2f, 0), 0.32f);
        clay.Ball(0x5DB84A, V(0.32f, 0.18f, 0.05f), 0.3f);
        clay.Ball(0x7ACB62, V(0, 0.32f, -0.02f), V(0.38f, 0.36f, 0.34f));
    }

    public static void Toadstool(Clay clay)
    {
        clay.Tube(Cream, (V(0, 0, 0), 0.22f), (V(0, 0.55f, 0), 0.16f));
        // The rim is the widest point, 0.66 at the cap's foot. That foot is at 0.5, below the
        // stem's end at 0.55, so the two join without a gap.
        clay.Turned(0xF7876B | Shiny, V(0, 0.5f, 0), (0.52f, 0.12f), (0.44f, 0.36f), (0.22f, 0.6f), (0, 0.66f), (-0.03f, 0.3f));
        foreach (var place in new[] { V(0.05f, 0.98f, 0.16f), V(-0.36f, 0.82f, 0.26f), V(0.4f, 0.8f, 0.2f), V(0, 0.78f, 0.5f) })
            clay.Ball(Cream | Bare, place, 0.1f);
    }

    public static void Flowers(Clay clay)
    {
        foreach (var (x, z, color) in new[] { (-0.3f, 0.1f, 0xFF8FC7u), (0.05f, -0.1f, White), (0.32f, 0.14f, 0xFFD454u) })
        {
            clay.Tube(0x4E9A34 | Bare, (V(x, 0, z), 0.03f), (V(x, 0.26f, z), 0.03f));
            // At moves the origin to the top of the stem, which is why the star itself is made at
            // zero, and tilts it so that it doesn't stand upright.
            clay.At(V(x, 0.3f, z), V(-40, 0, 0), () => clay.Slab(color, Vector3.Zero, 0.08f, Star(0.17f, 0.1f)));
        }
    }

    public static void Rock(Clay clay)
    {
        clay.Ball(0xA9B2CC, V(0, 0.2f, 0), V(0.5f, 0.36f, 0.4f), Hewn);
        clay.Ball(0x98A2C0, V(0.5f, 0.1f, 0.12f), V(0.26f, 0.2f, 0.24f), Hewn);

        // Pushes the ball towards a block: a point at 1 along X or Y moves out to 1.07, while one
        // at 1 along Z, which does not count here, is drawn in to 0.82.
        static Vector3 Hewn(Vector3 point) => point * (0.82f + 0.25f * MathF.Max(MathF.Abs(point.X), MathF.Abs(point.Y)));
    }

    public static void Stump(Clay clay)
    {
        clay.Turned(Wood, Vector3.Zero, (0.42f, 0.3f), (0.4f, 0.34f), (0.1f, 0.36f), (0, 0.46f));
        // The cut face ends at 0.44, just above the wood's 0.42, or the wood would hide it. Its
        // radius of 0.27 within 0.3 leaves a rim of bark.
        clay.Turned(0xF0D3A0 | Bare, V(0, 0.42f, 0), (0.02f, 0.27f), (-0.02f, 0.27f));
        clay.Ball(0x7ACB62, V(0.3f, 0.1f, 0.2f), V(0.16f, 0.12f, 0.14f));
    }

    private static void Leaves(Clay clay, uint dark, uint light)
    {
        // The trunk ends at 1, inside the crown, whose lowest balls begin at about 0.65.
        clay.Tube(Wood, (V(0, 0, 0), 0.2f), (V(0, 0.4f, 0), 0.14f), (V(0, 1, 0), 0.12f));
        clay.Ball(dark, V(-0.42f, 1.15f, 0.1f), 0.5f);
        clay.Ball(dark, V(0.42f, 1.2f, 0), 0.52f);
        clay.Ball(dark, V(0, 1.6f, -0.1f), V(0.66f, 0.62f, 0.6f));
        // The light balls are mostly buried in the dark ones and shifted to +Z, so that they come
        // through as bright patches on that side.
        clay.Ball(light | Bare, V(-0.12f, 1.75f, 0.12f), V(0.46f, 0.42f, 0.42f));
        clay.Ball(light | Bare, V(0.42f, 1.32f, 0.2f), V(0.3f, 0.28f, 0.32f));
    }
}
