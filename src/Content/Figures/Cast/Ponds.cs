/*
 * Models six animals of the water, each in a method of its own that All pairs with a gait and a
 * strike. Such a method calls Stand first, then picks a bone and adds shapes, which follow that
 * bone from then on. Positions are mostly given for the whole figure and not from the bone, while
 * At moves the origin for what is built inside it. Paired parts come from Both or Pair, where side
 * is -1 or 1 and mirrors x. Parts in the Team colour are worked into each figure.
 */
using System.Numerics;
using static Qel.Content.Figures.Anatomy;
using static Qel.Content.Figures.Paint;

namespace Qel.Content.Figures;

/// <summary>Who lives in ponds and on the sea.</summary>
internal static class Ponds
{
    public static IReadOnlyList<Figure> All { get; } =
    [
        new(FrogPrince, Gait.Hopper, Strike.Slash),
        new(LotusTurtle, Gait.Waddler, Strike.Slam) { Weapon = "staff" },
        new(WaveOtter, Gait.Floater, Strike.Throw) { Weapon = "wave" },
        new(SingingSeal, Gait.Hopper, Strike.Blow),
        new(NinjaGecko, Gait.Runner, Strike.Slash) { Weapon = "knife" },
        new(CastleSnail, Gait.Creeper, Strike.Fire) { Weapon = "thorn" },
    ];

    private static void FrogPrince(Clay clay)
    {
        const uint Green = 0x74C93F;
        clay.Stand(0.74f, 0.66f, 0.34f, 0.26f);
        clay.Pair(Bone.LegR, side =>
        {
            clay.Ball(Green, V(side * 0.27f, 0.26f, -0.04f), V(0.17f, 0.2f, 0.24f));
            clay.Ball(Green, V(side * 0.3f, 0.07f, 0.16f), V(0.17f, 0.07f, 0.24f));
        });
        clay.Bone = Bone.Body;
        clay.Ball(Green, V(0, 0.48f, 0), V(0.34f, 0.34f, 0.3f));
        clay.Ball(0xF6F3B0 | Bare, V(0, 0.47f, 0.1f), V(0.25f, 0.27f, 0.23f));
        // The cape is hung 0.24 below its turning point, so the tilt of 24 degrees leaves the neck
        // in place and swings the hem backwards, clear of the legs. The collar after it covers the
        // upper edge.
        clay.At(V(0, 0.76f, -0.2f), V(24, 0, 0), () => clay.Slab(
            Team, V(0, -0.24f, 0), 0.1f,
            P(0.24f, 0.28f), P(-0.24f, 0.28f), P(-0.44f, -0.36f), P(0, -0.46f), P(0.44f, -0.36f)));
        clay.Band(Team, 0.73f, 0.3f, 0.16f);
        clay.Bone = Bone.Head;
        clay.Ball(Green, V(0, 1.02f, 0.02f), V(0.5f, 0.32f, 0.4f));
        Both(side =>
        {
            // Eyes are built in layers, each reaching further forward: lid to z 0.29, white to
            // 0.31, pupil to 0.33. Moving one means moving the others, or a layer sinks out of
            // sight.
            clay.Ball(Green, V(side * 0.27f, 1.3f, 0.12f), 0.17f);
            clay.Ball(White | Bare, V(side * 0.28f, 1.32f, 0.2f), V(0.12f, 0.13f, 0.11f));
            clay.Ball(Night | Bare | Shiny, V(side * 0.27f, 1.33f, 0.28f), V(0.065f, 0.09f, 0.05f));
            clay.Ball(Blush, V(side * 0.35f, 0.98f, 0.3f), V(0.08f, 0.05f, 0.05f));
        });
        // The mouth is made only in fine clay; a coarse frog goes without.
        if (clay.IsFine)
            clay.Smile(V(0, 1, 0.39f), 0.2f, 0x3E7A24);
        clay.At(V(0, 1.3f, -0.08f), V(-14, 0, 0), () =>
        {
            clay.Crown(0.23f);
            clay.Ball(Team, V(0, 0.12f, 0), V(0.19f, 0.17f, 0.19f));
        });
        clay.Arm(-1, Green, Green, V(-0.26f, 0.66f, 0.04f), V(-0.44f, 0.52f, 0.18f), 0.09f);
        clay.Arm(1, Green, Green, V(0.26f, 0.66f, 0.04f), V(0.46f, 0.56f, 0.22f), 0.09f);
        // The sword starts just beyond the right hand, which is at (0.46, 0.56, 0.22). It is built
        // along y from its grip and then turned as a whole.
        clay.Carry(V(0.54f, 0.54f, 0.3f), V(43, 6, 0), () =>
        {
            clay.Tube(Steel, (V(0, 0, 0), 0.045f), (V(0, 0.9f, 0), 0.02f));
            clay.Ball(Gold, V(0, 0.06f, 0), V(0.14f, 0.05f, 0.14f));
        });
    }

    private static void LotusTurtle(Clay clay)
    {
        const uint Skin = 0x9CCB7A, Shell = 0x8A6A4C;
        clay.Stand();
        clay.Legs(0x6E9A54, Skin, 0.18f);
        clay.Bone = Bone.Body;
        clay.Ball(Cream, V(0, 0.56f, 0.06f), V(0.34f, 0.36f, 0.3f));
        clay.Ball(Shell, V(0, 0.6f, -0.16f), V(0.44f, 0.44f, 0.32f));
        clay.At(V(0, 0.6f, 0), V(0, 0, -30), () =>
            clay.Turned(Team, V(0, -0.1f, -0.04f), (0.3f, 0.3f), (0.26f, 0.43f), (-0.08f, 0.46f), (-0.12f, 0.36f)));
        // This reaches back to z -0.54, past the shell's -0.48, but is smaller at the sides and
        // top. From behind, the team's colour shows with a rim of shell round it.
        clay.Ball(Team, V(0, 0.54f, -0.2f), V(0.42f, 0.4f, 0.34f));
        for (var i = 0; i < 7; i++)
        {
            // The angles run from -1.5 to 1.5 radians. The middle bead, i = 3, hangs lowest at
            // height 0.62, and the outer ones rise to about 0.84, as on a string round the neck.
            var (sin, cos) = MathF.SinCos((i - 3) * 0.5f);
            clay.Ball(0xB0532E | Shiny, V(0.25f * sin, 0.86f - 0.24f * cos, 0.34f + 0.02f * cos), 0.05f);
        }

        // Bone is not set by hand for the head here, so face, brows, beard and hat go to whatever
        // bone is in work after this call.
        clay.Head(Skin, 0.36f, 0.34f);
        clay.Face(V(0, 1.12f, 0.35f), 0.16f);
        Both(side => clay.Tube(
            White, (V(side * 0.07f, 1.26f, 0.36f), 0.03f),
            (V(side * 0.24f, 1.28f, 0.32f), 0.045f), (V(side * 0.34f, 1.16f, 0.26f), 0.02f)));
        clay.Turned(White, V(0, 0.8f, 0.3f), (0.14f, 0.09f), (0.06f, 0.1f), (-0.16f, 0.01f));
        clay.At(V(0, 1.38f, -0.06f), V(-18, 0, 0), () =>
        {
            clay.Turned(0x5DB884, Vector3.Zero, (0.16f, 0.1f), (0.12f, 0.34f), (0.02f, 0.62f), (-0.04f, 0.56f));
            // Around circles the current origin, so At first lifts it to the top of the lily pad.
            // Each of the six petals then leans 40 degrees outwards.
            clay.At(V(0, 0.16f, 0), Vector3.Zero, () => clay.Around(6, 0.1f, 0, _ =>
                clay.At(Vector3.Zero, V(40, 0, 0), () =>
                    clay.Slab(0xFF9FC4, Vector3.Zero, 0.06f, Blade(0.08f, 0.24f)))));
        });
        clay.Arms(Skin, Skin, 0.11f);
    }

    private static void WaveOtter(Clay clay)
    {
        const uint Fur = 0x9A6B4C, Sea = 0x5CC3FF;
        clay.Stand(0.92f, 0.84f, 0.5f, 0.24f);
        // Water and shell hang on the root, so that the otter can move its body without dragging
        // the wave along.
        clay.Bone = Bone.Root;
        clay.Ball(Sea, V(0, 0.1f, 0), V(0.62f, 0.17f, 0.6f));
        clay.Tube(Sea, (V(-0.5f, 0.14f, -0.3f), 0.13f), (V(0, 0.24f, -0.56f), 0.2f), (V(0.5f, 0.14f, -0.3f), 0.13f));
        foreach (var (x, z) in new[] { (-0.46f, 0.3f), (0.46f, 0.3f), (0, 0.52f), (-0.56f, -0.1f), (0.56f, -0.1f) })
            clay.Ball(White, V(x, 0.16f, z), 0.11f);
        // One half of the shell lies nearly flat under the feet; the other, below, stands up
        // behind the back, leaning by only 14 degrees.
        clay.At(V(0, 0.3f, -0.02f), V(-70, 0, 0), () => clay.Slab(
            Team, Vector3.Zero, 0.16f,
            P(0, -0.46f), P(0.34f, -0.3f), P(0.5f, 0), P(0.42f, 0.3f), P(0.16f, 0.46f),
            P(-0.16f, 0.46f), P(-0.42f, 0.3f), P(-0.5f, 0), P(-0.34f, -0.3f)));
        clay.At(V(0, 0.66f, -0.42f), V(-14, 0, 0), () => clay.Slab(
            Team, Vector3.Zero, 0.12f,
            P(0, -0.4f), P(0.32f, -0.2f), P(0.46f, 0.1f), P(0.3f, 0.34f),
            P(0, 0.44f), P(-0.3f, 0.34f), P(-0.46f, 0.1f), P(-0.32f, -0.2f)));
        clay.Bone = Bone.Body;
        clay.Ball(Fur, V(0, 0.66f, 0), V(0.3f, 0.34f, 0.27f));
        clay.Ball(Cream | Bare, V(0, 0.64f, 0.1f), V(0.21f, 0.27f, 0.2f));
        // The nine pearls lie about 0.17 apart and are 0.11 wide, so they stay single beads.
        clay.Around(9, 0.25f, 0.9f, _ => clay.Ball(0xFFF8FF | Shiny, Vector3.Zero, 0.055f));
        clay.Head(Fur, 0.4f, 0.34f);
        clay.Ball(Cream | Bare, V(0, 1.02f, 0.1f), V(0.33f, 0.23f, 0.3f));
        clay.Snout(Cream, wide: 0.16f);
        clay.Face(V(0, 1.14f, 0.37f), 0.18f, smiles: false);
        clay.RoundEars(Fur, Cream, 0.09f, 0.33f, 1.34f);
        clay.At(V(0.2f, 1.4f, 0.1f), V(-30, 0, -20), () => clay.Slab(0xFF9A8D, Vector3.Zero, 0.08f, Star(0.16f, 0.08f)));
        clay.Arms(Fur, Fur, 0.09f);
        clay.Hold(1, Vector3.Zero, () => clay.Ball(0xDDF4FF | Shiny, V(0, 0.08f, 0), 0.13f));
    }

    private static void SingingSeal(Clay clay)
    {
        // Colour and finish share one number, so Shiny can be part of the constant and goes along
        // wherever Skin is used.
        const uint Skin = 0xF4F8FF | Shiny;
        clay.Stand(0.78f, 0.6f, 0.2f, 0.3f);
        clay.Bone = Bone.Body;
        clay.Ball(Skin, V(0, 0.42f, -0.06f), V(0.4f, 0.4f, 0.48f));
        clay.Turned(Team, V(0, 0.66f, 0.04f), (0.12f, 0.2f), (0.08f, 0.36f), (-0.06f, 0.43f), (-0.1f, 0.34f));
        clay.At(V(0, 0.62f, -0.34f), V(30, 0, 0), () => clay.Slab(Team, Vector3.Zero, 0.08f, Board(0.3f, 0.22f)));
        // The bow is 0.18 high at its ends but only 0.02 in the middle, which gives the knot its
        // pinch.
        clay.Slab(Red, V(0, 0.62f, 0.46f), 0.08f, P(0.2f, 0.08f), P(0, 0), P(-0.2f, 0.08f), P(-0.2f, -0.1f), P(0, -0.02f), P(0.2f, -0.1f));
        clay.Bone = Bone.Tail;
        clay.Tube(Skin, (V(0, 0.26f, -0.44f), 0.18f), (V(0, 0.14f, -0.76f), 0.1f));
        // The fins lie almost flat and spread by 34 degrees to each side.
        Both(side => clay.At(V(0, 0.12f, -0.8f), V(-84, side * 34, 0), () =>
            clay.Slab(0xD4DEF0, Vector3.Zero, 0.07f, Blade(0.11f, 0.34f))));
        clay.Bone = Bone.Head;
        // This lowers the whole head by 0.04. Heights inside are therefore that much above the
        // final ones: the skull's 1.1 ends up at 1.06.
        clay.At(V(0, -0.04f, 0), Vector3.Zero, () =>
        {
            clay.Ball(Skin, V(0, 1.1f, 0.04f), V(0.42f, 0.37f, 0.39f));
            Both(side =>
            {
                // The middle of the line is 0.04 above its ends, so it reads as a closed eye.
                clay.Tube(
                    Night | Bare, (V(side * 0.11f, 1.16f, 0.42f), 0.02f),
                    (V(side * 0.18f, 1.2f, 0.4f), 0.025f), (V(side * 0.25f, 1.16f, 0.36f), 0.02f));
                clay.Ball(Blush, V(side * 0.3f, 1.03f, 0.31f), V(0.08f, 0.05f, 0.05f));
                clay.Ball(White | Bare, V(side * 0.07f, 1.05f, 0.42f), V(0.1f, 0.08f, 0.06f));
            });
            clay.Ball(Night | Bare | Shiny, V(0, 1.1f, 0.48f), V(0.055f, 0.04f, 0.03f));
            clay.Ball(0xB83A50 | Bare, V(0, 0.95f, 0.41f), V(0.07f, 0.09f, 0.04f));
            clay.At(V(0, 1.44f, 0), V(-14, 0, 12), () =>
            {
                clay.Turned(White, Vector3.Zero, (0.12f, 0.2f), (0.08f, 0.27f), (0, 0.25f), (-0.02f, 0.16f));
                clay.Band(Team, 0, 0.26f, 0.08f);
            });
        });
        // The origin is put at the shoulder first, so the flipper, whose middle is 0.14 below it,
        // swings outwards around that point. The sideways angles carry side, to mirror the two.
        clay.Pair(Bone.ArmR, side => clay.At(V(side * 0.34f, 0.46f, 0.14f), V(-30, side * 20, side * 50), () =>
            clay.Ball(0xD4DEF0, V(0, -0.14f, 0), V(0.06f, 0.24f, 0.14f))));
    }

    private static void NinjaGecko(Clay clay)
    {
        const uint Skin = 0x3F9A6A, Cloth = 0x38406E;
        clay.Stand(0.74f, 0.66f, 0.34f, 0.26f);
        clay.Pair(Bone.LegR, side =>
        {
            clay.Ball(Cloth, V(side * 0.24f, 0.28f, -0.04f), V(0.15f, 0.18f, 0.2f));
            clay.Ball(Skin, V(side * 0.28f, 0.06f, 0.12f), V(0.15f, 0.06f, 0.2f));
        });
        clay.Bone = Bone.Body;
        clay.Ball(Cloth, V(0, 0.5f, 0), V(0.29f, 0.32f, 0.26f));
        clay.Band(Team, 0.4f, 0.3f, 0.12f);
        clay.Band(Team, 0.74f, 0.28f, 0.2f);
        // The tail bone is moved up to the neck, as it carries the loose ends of the scarf and not
        // the tail.
        clay.Skeleton[Bone.Tail] = V(0, 0.74f, -0.24f);
        clay.Bone = Bone.Tail;
        // At -112 degrees the strips run backwards and a little down.
        Both(side => clay.At(V(side * 0.08f, 0.78f, -0.24f), V(-112, side * 12, 0), () => clay.Slab(
            Team, Vector3.Zero, 0.07f,
            P(0.09f, 0), P(0.14f, 0.5f), P(0.08f, 0.96f), P(-0.1f, 0.86f), P(-0.06f, 0.5f), P(-0.09f, 0))));
        clay.Bone = Bone.Body;
        // The real tail goes on the body, because the scarf has taken its bone. It therefore has
        // no swing of its own.
        clay.Tube(Skin, (V(0, 0.34f, -0.2f), 0.13f), (V(0.06f, 0.2f, -0.5f), 0.1f), (V(-0.1f, 0.18f, -0.8f), 0.05f));
        clay.Bone = Bone.Head;
        clay.Ball(Skin, V(0, 0.98f, 0.04f), V(0.42f, 0.28f, 0.38f));
        // The mask is a slightly larger ball than the head, 0.435 against 0.42 in width, but
        // flatter and lower, so it covers the mouth and leaves the top bare.
        clay.Ball(Cloth, V(0, 0.92f, 0.06f), V(0.435f, 0.18f, 0.4f));
        Both(side =>
        {
            clay.Ball(Skin, V(side * 0.25f, 1.16f, 0.14f), 0.15f);
            clay.Ball(0xFFF08A | Bare, V(side * 0.26f, 1.18f, 0.21f), V(0.11f, 0.11f, 0.1f));
            clay.Ball(Night | Bare, V(side * 0.26f, 1.18f, 0.295f), V(0.03f, 0.085f, 0.03f));
        });
        clay.Slab(Steel, V(0, 1.2f, 0.32f), 0.05f, Board(0.1f, 0.05f));
        clay.Arm(-1, Cloth, Skin, V(-0.24f, 0.64f, 0.04f), V(-0.44f, 0.54f, 0.2f), 0.09f);
        clay.Arm(1, Cloth, Skin, V(0.24f, 0.64f, 0.04f), V(0.44f, 0.54f, 0.2f), 0.09f);
        Both(side =>
        {
            // Both only hands over the side, so the arm's bone must be picked here for each blade.
            clay.Bone = side > 0 ? Bone.ArmR : Bone.ArmL;
            clay.At(V(side * 0.5f, 0.52f, 0.28f), V(40, 0, -side * 20), () => clay.Slab(Leaf, Vector3.Zero, 0.06f, Blade(0.1f, 0.56f)));
        });
    }

    private static void CastleSnail(Clay clay)
    {
        const uint Skin = 0xF7D08A, Stone = 0xDCD3EC, Low = 0xB9AED2;
        clay.Stand(0.5f, 0.5f, 0.2f, 0.2f);
        // The joints are moved to fit a long, low body before any shape is put on them: the head
        // turns at the front, the tail at the back.
        clay.Skeleton[Bone.Head] = V(0, 0.26f, 0.42f);
        clay.Skeleton[Bone.Tail] = V(0, 0.16f, -0.5f);
        clay.Bone = Bone.Tail;
        clay.Tube(Skin, (V(0, 0.14f, -0.4f), 0.15f), (V(0, 0.08f, -0.82f), 0.09f), (V(0, 0.06f, -1.02f), 0.04f));
        clay.Bone = Bone.Body;
        clay.Ball(Skin, V(0, 0.14f, 0), V(0.42f, 0.16f, 0.62f));

        // A house of stone on its back, with a gate, battlements and a roof.
        clay.Turned(Stone, V(0, 0.2f, -0.14f), (0.86f, 0.42f), (0.8f, 0.5f), (0.3f, 0.52f), (0.04f, 0.56f), (0, 0.46f));
        clay.Turned(Low, V(0, 1.0f, -0.14f), (0.12f, 0.5f), (0.1f, 0.56f), (0, 0.56f), (-0.04f, 0.46f));
        // The tower stands at z -0.14, so the circle's centre must be moved there. Eight blocks
        // are 45 degrees apart; the start of 22.5 is half a step and puts gaps, not blocks,
        // straight ahead and to the sides.
        clay.At(V(0, 0, -0.14f), Vector3.Zero, () =>
            clay.Around(8, 0.5f, 1.18f, _ => clay.Slab(Stone, Vector3.Zero, 0.12f, Board(0.1f, 0.09f)), 22.5f));
        // At its widest the roof is 0.42, inside the ring of battlements at 0.5, so these stay
        // visible round it.
        clay.Turned(Team, V(0, 1.1f, -0.14f), (0.76f, 0.02f), (0.1f, 0.36f), (0, 0.42f), (-0.05f, 0.3f));
        clay.Tube(Wood, (V(0, 1.8f, -0.14f), 0.025f), (V(0, 2.16f, -0.14f), 0.025f));
        clay.Slab(Team, V(0, 2.05f, -0.14f), 0.05f, P(0.01f, 0.12f), P(0.36f, 0), P(0.01f, -0.12f));
        Both(side => clay.At(V(side * 0.5f, 0, -0.14f), V(0, side * 16, 0), () =>
        {
            clay.Turned(Stone, V(0, 0.34f, 0), (0.56f, 0.16f), (0.52f, 0.2f), (0, 0.2f), (-0.1f, 0.08f));
            clay.Turned(Team, V(0, 0.88f, 0), (0.4f, 0.02f), (0.02f, 0.26f), (-0.03f, 0.2f));
        }));
        // Each window is pushed out to 0.5, about the radius of the wall, and then turned round
        // the tower. There is none at 0 degrees, straight behind the head.
        foreach (var (turn, y) in new[] { (-34f, 0.78f), (34f, 0.78f), (180f, 0.7f), (140f, 0.74f), (220f, 0.74f) })
        {
            clay.At(V(0, 0, -0.14f), V(0, turn, 0), () => clay.Slab(
                0x5A4A7A | Bare, V(0, y, 0.5f), 0.08f,
                P(0.07f, -0.11f), P(0.07f, 0.05f), P(0, 0.13f), P(-0.07f, 0.05f), P(-0.07f, -0.11f)));
        }

        // Ivy counts from the tower's axis, so it needs the same shift as the battlements.
        clay.At(V(0, 0, -0.14f), Vector3.Zero, clay.Ivy);

        clay.Bone = Bone.Head;
        clay.Tube(Skin, (V(0, 0.2f, 0.44f), 0.2f), (V(0, 0.44f, 0.66f), 0.2f));
        clay.Ball(Skin, V(0, 0.6f, 0.72f), V(0.32f, 0.27f, 0.27f));
        clay.Band(Team, 0.34f, 0.24f, 0.1f);
        Both(side =>
        {
            clay.Tube(Skin, (V(side * 0.14f, 0.76f, 0.74f), 0.055f), (V(side * 0.24f, 1.06f, 0.84f), 0.05f));
            clay.Ball(White, V(side * 0.25f, 1.14f, 0.86f), V(0.13f, 0.14f, 0.12f));
            clay.Ball(Night | Bare | Shiny, V(side * 0.24f, 1.14f, 0.95f), V(0.07f, 0.09f, 0.045f));
            clay.Ball(Blush, V(side * 0.22f, 0.57f, 0.92f), V(0.075f, 0.045f, 0.05f));
        });
        clay.Smile(V(0, 0.58f, 0.98f), 0.07f);
    }

    /// <summary>Hangs from the battlements and climbs up from below, with a flower here and there.</summary>
    private static void Ivy(this Clay clay)
    {
        // Leaves start at heights 1.0, 0.87 and 0.74 in turn. The radius of 0.57 keeps them just
        // outside the wall, which is 0.56 at its widest.
        clay.Around(13, 0.57f, 0, i =>
        {
            var y = 1.0f - 0.13f * (i % 3);
            // Around 180 degrees a blade points down; 166 and 196 make neighbours lean to
            // different sides.
            clay.At(V(0, y, 0), V(6, 0, i % 2 == 0 ? 166 : 196), () =>
                clay.Slab(i % 2 == 0 ? Leaf : 0x55A848, Vector3.Zero, 0.09f, Blade(0.15f, 0.36f)));
            // This holds for i = 2, 5, 8 and 11, which gives four flowers, all at height 0.44.
            if (i % 3 == 2)
                clay.Slab(0xFFF1A8, V(0.06f, y - 0.3f, 0.06f), 0.07f, Star(0.1f, 0.06f));
        }, 14);
        // These blades are not turned over, so they grow upwards, with lengths of 0.3, 0.39 and
        // 0.48 in turn.
        clay.Around(
            7, 0.59f, 0.16f,
            i => clay.Slab(i % 2 == 0 ? 0x55A848 : Leaf, Vector3.Zero, 0.09f, Blade(0.16f, 0.3f + 0.09f * (i % 3))),
            50);
    }
}
