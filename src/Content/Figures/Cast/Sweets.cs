/*
 * Builds a cookie soldier with a candy cane for a weapon, drawn bone by bone on one Clay, and
 * lists him as a walking, slashing figure with ComesOut set.
 */
using static Qel.Content.Figures.Anatomy;
using static Qel.Content.Figures.Paint;

namespace Qel.Content.Figures;

/// <summary>What comes from the oven.</summary>
internal static class Sweets
{
    public static IReadOnlyList<Figure> All { get; } =
    [
        new(CookieSoldier, Gait.Walker, Strike.Slash) { ComesOut = true },
    ];

    private static void CookieSoldier(Clay clay)
    {
        const uint Cookie = 0xC9833F, Icing = 0xFFF8EC;
        clay.Stand(0.8f, 0.72f, 0.4f, 0.26f);
        clay.Pair(Bone.LegR, side => clay.Tube(Cookie, (V(side * 0.17f, 0.42f, 0), 0.15f), (V(side * 0.2f, 0.15f, 0.02f), 0.15f)));
        clay.Bone = Bone.Body;
        clay.Ball(Cookie, V(0, 0.58f, 0), V(0.33f, 0.32f, 0.2f));
        for (var i = 0; i < 2; i++)
            clay.Ball(Team | Shiny, V(0, 0.7f - i * 0.2f, 0.18f), V(0.065f, 0.065f, 0.05f));
        clay.Bone = Bone.Head;
        clay.Ball(Cookie, V(0, 1.12f, 0), V(0.46f, 0.41f, 0.26f));
        clay.Face(V(0, 1.12f, 0.25f), 0.17f);
        clay.At(V(0, 1.42f, -0.04f), V(-17, 0, 0), () =>
        {
            // The hat is 0.36 thick, so its front face lies at z = 0.18, and the icing dot at 0.17
            // just breaks through it.
            clay.Slab(Team, V(0, 0.12f, 0), 0.36f, P(0.5f, -0.16f), P(0.3f, 0.02f), P(0, 0.4f), P(-0.3f, 0.02f), P(-0.5f, -0.16f));
            clay.Ball(Icing | Bare, V(0, 0.12f, 0.17f), V(0.09f, 0.09f, 0.04f));
        });
        clay.Pair(Bone.ArmR, side => clay.Tube(Cookie, (V(side * 0.26f, 0.74f, 0), 0.11f), (V(side * 0.5f, 0.62f, 0.1f), 0.12f)));
        // Chosen anew after the pair of arms, so that the cane hangs on the right arm alone and
        // swings with it.
        clay.Bone = Bone.ArmR;
        clay.At(V(0.58f, 0.6f, 0.16f), V(20, 0, -6), () =>
        {
            clay.Tube(
                Icing, (V(0, -0.3f, 0), 0.055f), (V(0, 0.62f, 0), 0.055f), (V(0.06f, 0.78f, 0), 0.055f),
                (V(0.18f, 0.82f, 0), 0.055f), (V(0.27f, 0.72f, 0), 0.05f));
            // The stripes sit at heights -0.12, 0.08, 0.28 and 0.48, all on the straight part that
            // ends at 0.62. Their radius of 0.066 clears the stick's 0.055, and their edges of
            // 0.03 vanish inside it.
            for (var i = 0; i < 4; i++)
                clay.Turned(Red | Bare, V(0, -0.12f + i * 0.2f, 0), (0.05f, 0.03f), (0.04f, 0.066f), (-0.04f, 0.066f), (-0.05f, 0.03f));
        });
    }
}
