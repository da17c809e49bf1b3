/*
 * Shapes four-legged and upright beasts out of simple solids on a Clay. All ties each modelling
 * method to a gait and a strike; the methods are private, so the list is the way in. A whole beast
 * starts with Quadruped or Stand and then gets its parts in figure space, with y up from the
 * ground and the face towards positive z. The bone in work is shared state: a part belongs to the
 * bone set last, so the order of calls decides what moves with what. Helpers such as WolfHead
 * change it too.
 */
using System.Numerics;
using static Qel.Content.Figures.Anatomy;
using static Qel.Content.Figures.Paint;

namespace Qel.Content.Figures;

/// <summary>Animals that look dangerous. Most aren't.</summary>
internal static class Beasts
{
    /// <summary>
    /// Built once, by the static initializer. A new beast has to be listed here to be found, and an
    /// item that is also a model of its own, like PotLid, needs a Figure.Thing entry besides its
    /// bearer's.
    /// </summary>
    public static IReadOnlyList<Figure> All { get; } =
    [
        new(WolfCub, Gait.Runner, Strike.Ram) { Weapon = "claw" },
        new(ForestWolf, Gait.Runner, Strike.Ram) { Weapon = "claw" },
        new(BoarBoss, Gait.Heavy, Strike.Slam) { Weapon = "heavyhammer" },
        new(PotlidArmadillo, Gait.Walker, Strike.Ram),
        Figure.Thing(PotLid, "PotlidArmadillo_wpn1"),
        new(BandageBear, Gait.Waddler, Strike.Slam) { Weapon = "punch" },
        new(ThunderLion, Gait.Walker, Strike.Cast) { Weapon = "divinepower" },
        new(SandcastleJackal, Gait.Walker, Strike.Slash) { Weapon = "largesword_02" },
        new(MischiefBat, Gait.Flyer, Strike.Thrust),
    ];

    private static void WolfCub(Clay clay)
    {
        const uint Fur = 0xA9B4CC;
        clay.Quadruped(Fur, 0xE4EAF6);
        clay.Bone = Bone.Tail;
        clay.Tube(Fur, (V(0, 0.56f, -0.42f), 0.1f), (V(0.06f, 0.76f, -0.62f), 0.14f), (V(0.1f, 0.98f, -0.6f), 0.07f));
        clay.Bone = Bone.Body;
        clay.Band(Team, 0.76f, 0.3f, 0.18f);
        clay.At(V(0, 0.74f, -0.3f), V(34, 0, 0), () => clay.Slab(Team, Vector3.Zero, 0.09f, P(0.26f, 0.2f), P(-0.26f, 0.2f), P(0, -0.34f)));
        // From here on parts go to the head, since WolfHead leaves that bone set. The scarf above
        // needs the body bone and so comes before; the headband and the pink ball come after.
        clay.WolfHead(Fur, 1);
        clay.At(V(0, 1.14f, 0.24f), V(-16, 0, 0), () => clay.Band(Team, 0, 0.34f, 0.15f));
        clay.At(V(0, 0.8f, 0.68f), V(60, 0, 0), () => clay.Ball(0xFF7FA8 | Bare, Vector3.Zero, V(0.05f, 0.09f, 0.03f)));
    }

    private static void ForestWolf(Clay clay)
    {
        const uint Fur = 0x5C6488;
        clay.Quadruped(Fur, 0x3E4464, 0.33f);
        clay.Bone = Bone.Tail;
        clay.Tube(Fur, (V(0, 0.6f, -0.44f), 0.12f), (V(0, 0.54f, -0.76f), 0.17f), (V(0, 0.7f, -1.04f), 0.07f));
        clay.Bone = Bone.Body;
        // Turned by 84 degrees, the slab lies almost flat on the back, with its local y running
        // forward. The points at 0.36 are the shoulders and those down to -0.66 the ragged hem,
        // which reaches back to about z -0.78.
        clay.At(V(0, 0.86f, -0.12f), V(84, 0, 0), () => clay.Slab(
            Team, Vector3.Zero, 0.12f,
            P(0.3f, 0.36f), P(-0.3f, 0.36f), P(-0.46f, -0.3f), P(-0.3f, -0.6f), P(-0.14f, -0.42f),
            P(0.02f, -0.66f), P(0.18f, -0.44f), P(0.32f, -0.6f), P(0.46f, -0.3f)));
        clay.Ball(Team, V(0, 0.8f, 0.18f), V(0.34f, 0.16f, 0.2f));
        clay.WolfHead(Fur, 1.08f);
        clay.At(V(0, 1.16f, 0.24f), V(-16, 0, 0), () => clay.Band(Team, 0, 0.36f, 0.13f));
        clay.Tube(0xFFB0A0 | Bare, (V(0.3f, 1.2f, 0.52f), 0.015f), (V(0.2f, 0.98f, 0.61f), 0.018f));
        Both(side => clay.At(V(side * 0.19f, 1.18f, 0.62f), V(0, 0, side * -20), () =>
            clay.Ball(Fur, Vector3.Zero, V(0.11f, 0.05f, 0.06f))));
    }

    /// <summary>A head for four-legged bodies; leaves it as the bone in work.</summary>
    private static void WolfHead(this Clay clay, uint fur, float size)
    {
        clay.Bone = Bone.Head;
        clay.At(V(0, 0.96f, 0.28f), Vector3.Zero, () =>
        {
            // The size scales the skull, the muzzle and how far out the nose and the face sit, but
            // not the nose itself, the width of the face or the ears. With 1.08 the skull is 0.41
            // to each side instead of 0.38.
            clay.Ball(fur, Vector3.Zero, V(0.38f, 0.33f, 0.34f) * size);
            clay.Ball(White | Bare, V(0, -0.12f, 0.1f), V(0.33f, 0.2f, 0.27f) * size);
            clay.Ball(White, V(0, -0.1f, 0.32f) * size, V(0.14f, 0.1f, 0.16f) * size);
            clay.Ball(Night | Bare | Shiny, V(0, -0.04f, 0.47f) * size, V(0.06f, 0.045f, 0.05f));
            clay.Face(V(0, 0.05f, 0.33f) * size, 0.18f, smiles: false);
            // PointedEars takes its height from the ground, but here the origin is already at
            // 0.96. Moving down by 1.12 first puts the 1.36 at 1.2, which suits this low head.
            clay.At(V(0, -1.12f, 0.02f), Vector3.Zero, () => clay.PointedEars(fur, White, 0.24f, 1.36f));
        });
    }

    private static void BoarBoss(Clay clay)
    {
        const uint Fur = 0x8A5F4C, Light = 0xE0A890;
        clay.Stand(0.98f, 0.92f, 0.4f, 0.44f);
        clay.Pair(Bone.LegR, side =>
        {
            clay.Tube(Fur, (V(side * 0.24f, 0.4f, 0), 0.17f), (V(side * 0.25f, 0.16f, 0.02f), 0.16f));
            clay.Ball(Night, V(side * 0.25f, 0.08f, 0.06f), V(0.17f, 0.09f, 0.2f));
        });
        clay.Bone = Bone.Body;
        clay.Ball(Fur, V(0, 0.72f, -0.02f), V(0.52f, 0.48f, 0.44f));
        clay.Ball(Light | Bare, V(0, 0.66f, 0.2f), V(0.34f, 0.36f, 0.26f));
        Both(side => clay.At(V(side * 0.27f, 0.74f, 0.04f), V(0, side * 10, 0), () =>
            clay.Ball(Team, Vector3.Zero, V(0.29f, 0.5f, 0.44f))));
        clay.Band(Cream, 0.46f, 0.5f, 0.14f);
        clay.Slab(White | Bare, V(0, 0.9f, -0.45f), 0.08f, Star(0.2f, 0.1f));
        clay.Bone = Bone.Head;
        clay.Ball(Fur, V(0, 1.26f, 0.12f), V(0.42f, 0.34f, 0.36f));
        clay.Turned(0x4A3428, V(0, 1.4f, -0.02f), (0.3f, 0.03f), (0.2f, 0.12f), (0, 0.2f));
        // Turned by 90 degrees, the profile's height points forward: the flat end is at 0.46 +
        // 0.14 = 0.6, where the nostrils below are set. Move both together.
        clay.At(V(0, 1.18f, 0.46f), V(90, 0, 0), () => clay.Turned(Light, Vector3.Zero, (0.14f, 0.13f), (0.12f, 0.17f), (0, 0.18f)));
        Both(side =>
        {
            clay.Ball(0x8A4A4A | Bare, V(side * 0.06f, 1.19f, 0.6f), V(0.035f, 0.05f, 0.02f));
            clay.Turned(White, V(side * 0.22f, 1.08f, 0.42f), (0.22f, 0.01f), (0, 0.06f));
            clay.At(V(side * 0.34f, 1.46f, 0.04f), V(0, 0, -side * 40), () => clay.Ball(Fur, V(0, 0.06f, 0), V(0.1f, 0.16f, 0.05f)));
        });
        clay.Face(V(0, 1.34f, 0.44f), 0.2f, smiles: false);
        clay.Arm(-1, Fur, Fur, V(-0.46f, 0.96f, 0), V(-0.68f, 0.66f, 0.16f), 0.17f);
        clay.Arm(1, Fur, Fur, V(0.46f, 0.96f, 0), V(0.68f, 0.66f, 0.16f), 0.17f);
        // No bone is set here, so the hammer goes to the one in work after the arm calls. Keep the
        // right arm last, as the hammer is on that side.
        clay.At(V(0.74f, 0.6f, 0.28f), V(16, 0, -14), () =>
        {
            clay.Staff(0.9f, 0.3f, DarkWood, 0.06f);
            clay.At(V(0, 0.96f, 0), V(90, 0, 0), () => clay.Slab(0x98A2C0, Vector3.Zero, 0.42f, Board(0.24f, 0.4f)));
        });
    }

    private static void PotlidArmadillo(Clay clay)
    {
        const uint Plate = 0xB08A70, Skin = 0xF0C9A8;
        clay.Stand();
        clay.Legs(0x8A6A54, Skin, 0.17f);
        clay.Bone = Bone.Body;
        clay.Ball(Skin, V(0, 0.54f, 0.04f), V(0.34f, 0.36f, 0.32f));
        for (var i = 0; i < 3; i++)
        {
            // From 0.36 up in steps of 0.17, tilted by 14, 2 and -10 degrees. Each plate is 0.28
            // high, so neighbours overlap. The action reads i, which is one variable for the whole
            // loop, so it counts on At running it at once.
            clay.At(V(0, 0.36f + i * 0.17f, -0.1f), V(14 - i * 12, 0, 0), () =>
                clay.Ball(Plate, Vector3.Zero, V(0.4f - i * 0.02f, 0.14f, 0.36f)));
        }

        clay.Bone = Bone.Tail;
        clay.Tube(Plate, (V(0, 0.3f, -0.36f), 0.1f), (V(0, 0.2f, -0.62f), 0.07f), (V(0, 0.26f, -0.84f), 0.04f));
        clay.Head(Skin, 0.38f, 0.35f);
        clay.Snout(Skin, 0xFF8FA8, 0.14f);
        clay.Face(V(0, 1.12f, 0.36f), 0.17f, smiles: false);
        Both(side => clay.At(V(side * 0.36f, 1.26f, -0.02f), V(0, 0, -side * 44), () =>
            clay.Ball(Plate, V(0, 0.1f, 0), V(0.08f, 0.18f, 0.06f))));
        clay.At(V(0, 1.26f, -0.08f), V(-20, 0, 0), () =>
        {
            clay.Turned(Team | Shiny, Vector3.Zero, (0.34f, 0.32f), (0.3f, 0.41f), (0.02f, 0.44f), (0, 0.34f));
            clay.Band(Steel, 0.02f, 0.47f, 0.08f);
            Both(side => clay.Ball(Steel, V(side * 0.5f, 0.12f, 0), V(0.1f, 0.05f, 0.08f)));
        });
        clay.Arm(1, Skin, Skin, V(0.24f, 0.76f, 0.02f), V(0.44f, 0.6f, 0.22f), 0.11f);
        clay.ShieldArm(Skin, V(-0.24f, 0.76f, 0.02f), V(-0.42f, 0.62f, 0.24f), PotLid, "/L_Weapon");
    }

    /// <summary>
    /// Modelled round its own origin, with no stand and no bone, because something else carries it.
    /// The quarter turn makes the profile's height point forward, so the knob at 0.17 is on the
    /// outer side.
    /// </summary>
    private static void PotLid(Clay clay) => clay.At(Vector3.Zero, V(90, 0, 0), () =>
    {
        clay.Turned(Team | Shiny, Vector3.Zero, (0.12f, 0.16f), (0.08f, 0.3f), (0, 0.4f), (-0.03f, 0.36f));
        clay.Band(Steel, 0, 0.42f, 0.07f);
        clay.Ball(Night, V(0, 0.17f, 0), V(0.08f, 0.07f, 0.08f));
    });

    private static void BandageBear(Clay clay)
    {
        const uint Fur = 0xC98F62, Cloth = 0xFFF3DC;
        clay.Stand();
        clay.Legs(Fur, Cloth, 0.18f);
        clay.Bone = Bone.Body;
        clay.Ball(Fur, V(0, 0.58f, 0), V(0.39f, 0.38f, 0.34f));
        // Opposite tilts, so that the bandages don't look like even stripes. The radius of 0.395
        // is only just more than the fur's 0.39; a smaller one would sink into it.
        foreach (var (y, tilt) in new[] { (0.44f, 8), (0.7f, -10) })
            clay.At(V(0, y, 0), V(0, 0, tilt), () => clay.Band(Cloth, 0, 0.395f, 0.12f));
        clay.Slab(Team, V(0, 0.57f, 0.35f), 0.1f, Board(0.14f, 0.13f));
        clay.Slab(Team, V(0, 0.6f, -0.34f), 0.1f, Board(0.2f, 0.16f));
        clay.Band(Team, 0.87f, 0.36f, 0.15f);
        clay.Bone = Bone.Tail;
        clay.Tube(Cloth, (V(0.1f, 0.46f, -0.3f), 0.05f), (V(0.2f, 0.3f, -0.56f), 0.05f), (V(0.1f, 0.12f, -0.8f), 0.04f));
        clay.Head(Fur, 0.45f);
        clay.Snout(Cream, wide: 0.18f);
        // Three points with the middle one 0.03 lower make a closed eye. These take the place of
        // the call to Face that other beasts have.
        Both(side => clay.Tube(
            Night | Bare, (V(side * 0.12f, 1.12f, 0.4f), 0.02f),
            (V(side * 0.19f, 1.09f, 0.385f), 0.026f), (V(side * 0.26f, 1.12f, 0.35f), 0.02f)));
        Both(side => clay.Ball(Blush, V(side * 0.31f, 1, 0.29f), V(0.075f, 0.045f, 0.05f)));
        clay.RoundEars(Fur, Cream, 0.16f, 0.35f, 1.42f);
        clay.At(V(0, 1.3f, 0), V(0, 0, 14), () => clay.Band(Cloth, 0, 0.42f, 0.13f));
        clay.At(V(-0.24f, 1.52f, -0.06f), V(-20, 0, 20), () =>
        {
            Both(side => clay.Ball(Team, V(side * 0.17f, 0, 0), V(0.17f, 0.12f, 0.08f)));
            clay.Ball(Team, V(0, 0, 0.02f), 0.08f);
        });
        clay.Arms(Cloth, Fur, 0.13f);
    }

    private static void ThunderLion(Clay clay)
    {
        const uint Fur = 0xF2B95A, Cloud = 0x8E9BC8;
        clay.Stand();
        clay.Legs(0xD99A3C, Fur, 0.18f);
        clay.Robe(White, 0.46f);
        clay.At(V(0, 0.56f, 0), V(0, 0, -34), () =>
            clay.Turned(Team, V(0, -0.1f, 0), (0.3f, 0.26f), (0.26f, 0.39f), (-0.06f, 0.43f), (-0.1f, 0.3f)));
        clay.Cape(Team, 0.8f, 0.3f, 0.6f);
        // Gives the extra bone its joint, behind the back and on the middle line of the arch,
        // before anything is attached to it. The parts below are still placed in figure space, not
        // from this joint.
        clay.Skeleton[Bone.Extra] = V(0, 1.06f, -0.5f);
        clay.Bone = Bone.Extra;
        clay.Tube(
            Gold, (V(-0.7f, 0.86f, -0.46f), 0.035f), (V(-0.56f, 1.5f, -0.5f), 0.035f),
            (V(0, 1.8f, -0.5f), 0.035f), (V(0.56f, 1.5f, -0.5f), 0.035f), (V(0.7f, 0.86f, -0.46f), 0.035f));
        foreach (var (x, y) in new[] { (-0.68f, 1.16f), (-0.36f, 1.66f), (0.36f, 1.66f), (0.68f, 1.16f) })
        {
            clay.At(V(x, y, -0.48f), V(90, 0, 0), () =>
                clay.Turned(Red, Vector3.Zero, (0.07f, 0.12f), (0.05f, 0.15f), (-0.05f, 0.15f), (-0.07f, 0.12f)));
        }

        clay.Head(Fur, 0.38f, 0.35f);
        // Around lays its ring flat, and the quarter turn stands it up round the face. Nine is
        // odd, so the first and the last ball are neighbours of the same colour.
        clay.At(V(0, 1.12f, -0.1f), V(90, 0, 0), () => clay.Around(9, 0.38f, 0, i =>
            clay.Ball(i % 2 == 0 ? Cloud : 0xA9B6DE, Vector3.Zero, V(0.2f, 0.2f, 0.18f))));
        clay.Ball(Cloud, V(0, 1.2f, -0.24f), V(0.36f, 0.36f, 0.22f));
        clay.Snout(Cream, wide: 0.16f);
        clay.Face(V(0, 1.13f, 0.36f), 0.17f, smiles: false);
        // Only the place and the tilt are mirrored. The points don't use side, so both bolts
        // zigzag the same way.
        Both(side => clay.At(V(side * 0.2f, 1.56f, 0.02f), V(0, 0, side * 12), () => clay.Slab(
            0xFFE15A | Glow, Vector3.Zero, 0.07f,
            P(0.02f, 0.24f), P(-0.1f, -0.02f), P(-0.01f, -0.02f),
            P(-0.05f, -0.22f), P(0.11f, 0.05f), P(0.02f, 0.05f))));
        clay.Bone = Bone.Tail;
        clay.Tube(Fur, (V(0, 0.36f, -0.3f), 0.05f), (V(0.28f, 0.4f, -0.5f), 0.05f), (V(0.4f, 0.66f, -0.52f), 0.05f));
        clay.Ball(Cloud, V(0.42f, 0.76f, -0.52f), 0.12f);
        clay.Arms(Fur, Fur, 0.12f);
    }

    private static void SandcastleJackal(Clay clay)
    {
        const uint Sand = 0xE8C98A, Wet = 0xCFA765;
        clay.Stand();
        clay.Pair(Bone.LegR, side => clay.Turned(Wet, V(side * 0.17f, 0, 0.02f), (0.4f, 0.11f), (0.3f, 0.13f), (0.04f, 0.17f), (0, 0.14f)));
        clay.Bone = Bone.Body;
        // Starts at 0.32 while the legs reach up to 0.4; the overlap hides the joint when the legs
        // swing.
        clay.Turned(Sand, V(0, 0.32f, 0), (0.52f, 0.2f), (0.4f, 0.3f), (0.04f, 0.34f), (0, 0.26f));
        clay.Slab(Team, V(0, 0.42f, 0.31f), 0.08f, P(0.12f, 0.14f), P(-0.12f, 0.14f), P(-0.16f, -0.2f), P(0.16f, -0.2f));
        clay.Band(Gold, 0.58f, 0.33f, 0.1f);
        clay.Band(Gold, 0.82f, 0.3f, 0.14f);
        clay.Head(Sand, 0.37f, 0.34f);
        // 74 degrees instead of 90 lifts the tip a little: the muzzle ends near y 1.1 and z 0.59,
        // and the nose below sits there.
        clay.At(V(0, 1.02f, 0.3f), V(74, 0, 0), () => clay.Turned(Sand, Vector3.Zero, (0.3f, 0.06f), (0.26f, 0.09f), (0, 0.17f)));
        clay.Ball(Night | Bare | Shiny, V(0, 1.12f, 0.6f), V(0.055f, 0.045f, 0.04f));
        clay.Face(V(0, 1.16f, 0.34f), 0.18f, smiles: false);
        Both(side => clay.Slab(
            Team, V(side * 0.32f, 0.98f, 0.02f), 0.14f,
            P(-0.1f, 0.3f), P(0.1f, 0.26f), P(0.14f, -0.3f), P(-0.14f, -0.3f)));
        clay.At(V(0, 1.18f, -0.08f), V(-12, 0, 0), () => clay.Ball(Team, Vector3.Zero, V(0.44f, 0.36f, 0.36f)));
        clay.PointedEars(Sand, Wet, 0.24f, 1.42f, 0.46f);
        clay.At(V(0, 1.5f, -0.1f), V(-14, 0, 0), () =>
        {
            clay.Turned(Red | Shiny, Vector3.Zero, (0.3f, 0.12f), (0.28f, 0.17f), (0, 0.24f), (-0.02f, 0.16f));
            clay.Tube(White, (V(-0.22f, 0, 0.04f), 0.025f), (V(0, -0.04f, 0.26f), 0.025f), (V(0.22f, 0, 0.04f), 0.025f));
        });
        clay.Arms(Sand, Wet, 0.1f);
        clay.Hold(1, V(16, 0, -10), () =>
        {
            clay.Staff(0.4f, 0.3f, Gold, 0.05f);
            clay.Slab(
                0x5CC3FF | Shiny, V(0, 0.62f, 0), 0.1f,
                P(0.17f, -0.2f), P(0.17f, 0.1f), P(0, 0.26f), P(-0.17f, 0.1f), P(-0.17f, -0.2f));
        });
    }

    private static void MischiefBat(Clay clay)
    {
        const uint Fur = 0x8A55C8, Dark = 0x5C3596;
        clay.Stand(0.7f, 0.66f, 0.34f, 0.3f);
        clay.Pair(Bone.LegR, side => clay.Ball(Dark, V(side * 0.14f, 0.2f, 0.04f), V(0.09f, 0.1f, 0.13f)));
        clay.Bone = Bone.Body;
        // Head and body are one ball. No Head call follows, so face, mouth and ears stay on the
        // body bone and move with it.
        clay.Ball(Fur, V(0, 0.64f, 0), V(0.42f, 0.42f, 0.38f));
        clay.Ball(0xC9A0F0 | Bare, V(0, 0.5f, 0.12f), V(0.28f, 0.26f, 0.28f));
        clay.Face(V(0, 0.78f, 0.36f), 0.17f, smiles: false);
        clay.Slab(Night | Bare, V(0, 0.58f, 0.39f), 0.05f, P(0.19f, 0.06f), P(0.1f, -0.07f), P(-0.1f, -0.07f), P(-0.19f, 0.06f));
        Both(side =>
        {
            clay.Slab(White | Bare, V(side * 0.1f, 0.6f, 0.42f), 0.03f, P(0.04f, 0.02f), P(0, -0.07f), P(-0.04f, 0.02f));
            clay.At(V(side * 0.24f, 0.98f, -0.02f), V(-8, 0, -side * 18), () =>
                clay.Turned(Fur, Vector3.Zero, (0.38f, 0.02f), (0.16f, 0.13f), (-0.04f, 0.15f)));
        });
        // The outline is mirrored by multiplying x by side, as the scallops of a wing have to
        // point outwards on both sides; the tilt is the same for both.
        clay.Pair(Bone.WingR, side => clay.At(V(side * 0.3f, 0.72f, -0.16f), V(-16, 0, 0), () => clay.Slab(
            Team, Vector3.Zero, 0.09f,
            P(0, -0.16f), P(side * 0.24f, -0.3f), P(side * 0.38f, -0.1f), P(side * 0.62f, -0.22f),
            P(side * 0.7f, 0.02f), P(side * 0.98f, 0), P(side * 0.72f, 0.52f), P(side * 0.3f, 0.4f), P(0, 0.2f))));
        clay.Arm(1, Fur, Fur, V(0.34f, 0.6f, 0.12f), V(0.44f, 0.5f, 0.28f), 0.07f);
        clay.At(V(0.48f, 0.48f, 0.34f), V(24, 0, -14), () =>
        {
            clay.Staff(0.5f, 0.3f, Dark, 0.035f);
            // Three prongs, 0.11 apart, with the middle one on the staff. The crossbar reaches
            // 0.16 each way and so covers the feet of the outer two.
            for (var i = -1; i <= 1; i++)
                clay.Turned(Gold, V(i * 0.11f, 0.52f, 0), (0.24f, 0.01f), (0, 0.045f));
            clay.Ball(Gold, V(0, 0.5f, 0), V(0.16f, 0.045f, 0.045f));
        });
    }
}
