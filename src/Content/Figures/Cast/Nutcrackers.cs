/*
 * Models three wooden soldiers from shared parts. Each figure's method first calls Soldier, which
 * makes legs, arms, head and coat, and then adds a hat and something for the hand. The Clay
 * carries the state between these calls, above all its Bone, to which new shapes are attached.
 * Soldier leaves that at the body and TallHat leaves it at the head, so the order of the calls
 * decides what moves with what.
 */
using System.Numerics;
using static Qel.Content.Figures.Anatomy;
using static Qel.Content.Figures.Paint;

namespace Qel.Content.Figures;

/// <summary>Stiff wooden soldiers with big jaws.</summary>
internal static class Nutcrackers
{
    private const uint Coat = 0x3E9C6E;

    public static IReadOnlyList<Figure> All { get; } =
    [
        new(Nutcracker, Gait.Walker, Strike.Fire) { ComesOut = true },
        new(TrumpetNutcracker, Gait.Walker, Strike.Blow),
        new(NutcrackerCaptain, Gait.Walker, Strike.Slash),
    ];

    private static void Nutcracker(Clay clay)
    {
        clay.Soldier(Coat);
        clay.TallHat(0.5f);
        clay.Hold(1, V(34, 0, -6), () =>
        {
            clay.Staff(0.62f, 0.1f, Steel, 0.05f);
            // The stock overlaps the staff, bends back by 0.06 and thickens from 0.07 to 0.09
            // towards its end.
            clay.Tube(Wood, (V(0, 0.12f, 0), 0.07f), (V(0, -0.2f, -0.06f), 0.09f));
        });
    }

    private static void TrumpetNutcracker(Clay clay)
    {
        clay.Soldier(0xF0A63C);
        clay.TallHat(0.42f);
        clay.Hold(1, V(78, -24, 0), () =>
        {
            clay.Tube(Gold, (V(0, -0.3f, 0), 0.045f), (V(0, 0.55f, 0), 0.05f));
            clay.Turned(Gold, V(0, 0.5f, 0), (0.3f, 0.2f), (0.26f, 0.24f), (0.1f, 0.09f), (0, 0.05f));
            // The quarter turn sets the cloth in line with the tube. Its straight edge is 0.2 from
            // its middle, as far as the cloth is moved out, so that edge meets the tube and the
            // notched end hangs free.
            clay.At(V(0, 0.2f, 0.2f), V(0, 90, 0), () => clay.Slab(
                Team, Vector3.Zero, 0.06f,
                P(0.2f, -0.22f), P(0.2f, 0.22f), P(-0.28f, 0.22f), P(-0.12f, 0), P(-0.28f, -0.22f)));
        });
    }

    private static void NutcrackerCaptain(Clay clay)
    {
        clay.Soldier(0xF4F0FF);
        // Shoulder pieces, medal and cape rely on Soldier having left the body in work. They must
        // come before the switch to the head.
        Both(side => clay.Ball(Team, V(side * 0.34f, 0.82f, 0), V(0.17f, 0.08f, 0.19f)));
        clay.Ball(Gold, V(0.16f, 0.62f, 0.33f), V(0.07f, 0.08f, 0.04f));
        clay.Cape(Team, 0.84f, 0.26f, 0.6f);
        // From here on, moustache and hat turn with the head.
        clay.Bone = Bone.Head;
        Both(side => clay.Tube(
            0x4A3428, (V(side * 0.03f, 1.06f, 0.4f), 0.05f),
            (V(side * 0.18f, 1.04f, 0.4f), 0.05f), (V(side * 0.27f, 1.13f, 0.36f), 0.03f)));
        clay.At(V(0, 1.4f, -0.04f), V(-14, 0, 0), () =>
        {
            clay.Ball(Team, Vector3.Zero, V(0.56f, 0.24f, 0.24f));
            clay.Tube(Gold, (V(-0.5f, 0.03f, 0.12f), 0.04f), (V(0, 0.16f, 0.2f), 0.04f), (V(0.5f, 0.03f, 0.12f), 0.04f));
            clay.Tube(0xFFFFFF, (V(0, 0.2f, 0.02f), 0.07f), (V(0.04f, 0.46f, -0.04f), 0.12f), (V(0.14f, 0.6f, -0.12f), 0.06f));
        });
        clay.Hold(1, V(24, 0, -12), () =>
        {
            clay.Staff(0.5f, 0.14f, DarkWood, 0.05f);
            clay.Ball(Gold, V(0, 0.54f, 0), 0.09f);
        });
    }

    /// <summary>Everything but the hat; leaves the body as the bone in work.</summary>
    private static void Soldier(this Clay clay, uint coat)
    {
        clay.Stand();
        clay.Pair(Bone.LegR, side =>
        {
            clay.Tube(Cream, (V(side * 0.15f, 0.44f, 0), 0.12f), (V(side * 0.15f, 0.24f, 0), 0.12f));
            // The boot reaches up to 0.26 and the leg down to 0.24, so no gap shows.
            clay.Turned(Night, V(side * 0.15f, 0, 0.03f), (0.26f, 0.11f), (0.24f, 0.14f), (0.02f, 0.16f), (0, 0.12f));
        });
        clay.Arms(coat, Cream, 0.1f);
        clay.Bone = Bone.Head;
        clay.Turned(0xFFE0BC, V(0, 0.9f, 0), (0.46f, 0.3f), (0.42f, 0.34f), (0.04f, 0.34f), (0, 0.28f));
        clay.Ball(White, V(0, 0.94f, 0.16f), V(0.28f, 0.2f, 0.22f));
        clay.Slab(Red | Bare, V(0, 1.01f, 0.37f), 0.05f, Board(0.13f, 0.035f));
        // No smile is asked for, as the red board above serves as the mouth.
        clay.Face(V(0, 1.19f, 0.33f), 0.14f, smiles: false);
        clay.Ball(0xFFB48A, V(0, 1.1f, 0.37f), 0.055f);
        clay.Bone = Bone.Body;
        clay.Turned(coat, V(0, 0.36f, 0), (0.5f, 0.24f), (0.46f, 0.3f), (0.06f, 0.33f), (0, 0.28f));
        clay.Band(White, 0.44f, 0.335f, 0.1f);
        // The buttons sit at heights 0.74 and 0.58, both above the belt at 0.44.
        for (var i = 0; i < 2; i++)
            clay.Ball(Gold, V(0, 0.74f - i * 0.16f, 0.31f), 0.045f);
    }

    /// <summary>
    /// Star and plume follow the height: at 0.5 they sit at 0.275 and 0.6, at 0.42 at 0.231 and
    /// 0.52. Keep high above 0.06, or the outline no longer runs downwards.
    /// </summary>
    private static void TallHat(this Clay clay, float high)
    {
        clay.Bone = Bone.Head;
        // The hat's lower edge starts at about 1.3, below the head's top at 1.36, so that it sits
        // over the head.
        clay.At(V(0, 1.33f, -0.03f), V(-10, 0, 0), () =>
        {
            clay.Turned(Team, Vector3.Zero, (high + 0.03f, 0.22f), (high, 0.33f), (0.06f, 0.3f), (0, 0.24f));
            clay.Turned(Night, Vector3.Zero, (0.05f, 0.3f), (0.03f, 0.36f), (0, 0.36f), (-0.03f, 0.3f));
            clay.Slab(Gold, V(0, high * 0.55f, 0.31f), 0.08f, Star(0.13f, 0.06f));
            clay.Ball(White, V(0, high + 0.1f, 0.08f), V(0.08f, 0.14f, 0.08f));
        });
    }
}
