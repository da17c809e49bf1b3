/*
 * Models small creatures from solids laid onto a Clay, and lists them in All with their gait,
 * strike and extras. HoneyLancer and QueenBee both start from Bee and add their own gear, while
 * Feelers serves them and LanternFirefly. Parts go on the bone in work, so a method that adds to
 * the body or an arm after Bee must first pick that bone. Positive x is the creature's right, +z
 * its front, and a turn about x that is positive tips upright parts forward.
 */
using System.Numerics;
using static Qel.Content.Figures.Anatomy;
using static Qel.Content.Figures.Paint;

namespace Qel.Content.Figures;

/// <summary>Bees, beetles and other small folk.</summary>
internal static class Insects
{
    private const uint Honey = 0xFFC226;
    private const uint Brown = 0x5B3A2E;

    /// <summary>
    /// What differs from the usual is set by initialisers: a weapon name, Pose for the queen and
    /// ComesOut for the lancer. PiperCricket names no weapon, as his flute is part of the model.
    /// </summary>
    public static IReadOnlyList<Figure> All { get; } =
    [
        new(HoneyLancer, Gait.Flyer, Strike.Ram) { Weapon = "spear", ComesOut = true },
        new(QueenBee, Gait.Flyer, Strike.Throw) { Weapon = "thorn", Pose = Figure.Calm },
        new(PiperCricket, Gait.Walker, Strike.Blow),
        new(BookwormDoctor, Gait.Waddler, Strike.Cast) { Weapon = "paper" },
        new(BeetlePaladin, Gait.Heavy, Strike.Thrust) { Weapon = "spear_02" },
        new(LanternFirefly, Gait.Flyer, Strike.Ram) { Weapon = "tap" },
    ];

    private static void HoneyLancer(Clay clay)
    {
        clay.Bee();
        // No bone is picked here, because Bee ends with Head in work and the helmet belongs there.
        // The feelers are made inside the same move, so they tilt back with the helmet.
        clay.At(V(0, 1.14f, 0), V(-20, 0, 0), () =>
        {
            clay.Turned(Team | Shiny, Vector3.Zero, (0.36f, 0.14f), (0.28f, 0.31f), (0.08f, 0.44f), (0.02f, 0.46f), (0, 0.36f));
            clay.Feelers(0.3f);
        });
        clay.Bone = Bone.ArmR;
        // The lance is modelled upright, shaft from -0.35 to 0.5 and point up to 0.82, then tipped
        // 69 degrees forward at the hand. The point ends near height 0.81 and z 1.13. It goes on
        // ArmR to follow the arm.
        clay.At(V(0.32f, 0.52f, 0.36f), V(69, 0, 0), () =>
        {
            clay.Tube(Wood, (V(0, -0.35f, 0), 0.035f), (V(0, 0.5f, 0), 0.035f));
            clay.Turned(Steel, V(0, 0.5f, 0), (0.32f, 0.01f), (0.04f, 0.1f), (0, 0.05f));
        });
    }

    /// <summary>A bee without anything on its head; leaves the head as the bone in work.</summary>
    private static void Bee(this Clay clay)
    {
        clay.Stand(0.8f, 0.78f, 0.4f, 0.24f);
        clay.Bone = Bone.Body;
        // The abdomen and its stripes share one move, so the stripes are placed along the body's
        // own axis and tilt with it.
        clay.At(V(0, 0.5f, -0.1f), V(29, 0, 0), () =>
        {
            clay.Ball(Honey, Vector3.Zero, V(0.32f, 0.42f, 0.32f));
            // The stripe's middle radius, 0.335, is just over the body's 0.32, while its edges at
            // 0.25 dive under the surface, so no open rim shows. The next stripe narrows downwards
            // for the same reason: the body does.
            clay.Turned(Brown, V(0, 0.06f, 0), (0.06f, 0.25f), (0.05f, 0.335f), (-0.05f, 0.335f), (-0.06f, 0.25f));
            clay.Turned(Brown, V(0, -0.17f, 0), (0.05f, 0.2f), (0.04f, 0.31f), (-0.05f, 0.285f), (-0.06f, 0.2f));
            clay.Turned(Brown, V(0, -0.42f, 0), (0.06f, 0.06f), (0, 0.05f), (-0.16f, 0.01f));
        });
        // Pair is given the right-hand bone, and side mirrors the part for the other. The wing's
        // centre is offset by its own half length, 0.36, so its inner end lies at the origin of
        // the move, where it meets the back.
        clay.Pair(Bone.WingR, side => clay.At(V(side * 0.1f, 0.78f, -0.22f), V(-34, 0, side * 17), () =>
            clay.Ball(0xE4F6FF, V(side * 0.36f, 0.06f, 0), V(0.36f, 0.19f, 0.04f))));
        clay.Pair(Bone.ArmR, side => clay.Tube(Brown, (V(side * 0.24f, 0.64f, 0.1f), 0.06f), (V(side * 0.3f, 0.54f, 0.3f), 0.07f)));
        clay.Bone = Bone.Head;
        clay.Ball(Honey, V(0, 1.06f, 0.06f), V(0.4f, 0.36f, 0.36f));
        clay.Face(V(0, 1.04f, 0.41f), 0.17f);
    }

    /// <summary>
    /// y is the foot of the feelers in the caller's current frame, not a height above the ground.
    /// That is why it ranges from 0.3 on the lancer's helmet to -0.04 at the queen's crown. They go
    /// on the bone in work, which must be Head.
    /// </summary>
    private static void Feelers(this Clay clay, float y) => Both(side =>
    {
        clay.Tube(Brown, (V(side * 0.14f, y, 0.08f), 0.03f), (V(side * 0.24f, y + 0.26f, 0.14f), 0.03f));
        clay.Ball(Brown, V(side * 0.26f, y + 0.32f, 0.15f), 0.07f);
    });

    private static void QueenBee(Clay clay)
    {
        clay.Bee();
        clay.At(V(0, 1.36f, 0), V(-16, 0, 0), () =>
        {
            clay.Crown(0.26f, 6);
            clay.Ball(Team, V(0, 0.12f, 0), V(0.21f, 0.2f, 0.21f));
            clay.Feelers(-0.04f);
        });
        // Bee left Head in work; without this the ruff and cape would nod with the head.
        clay.Bone = Bone.Body;
        // Eight balls at radius 0.27 lie about 0.21 apart, less than their width of 0.26, so they
        // join into a closed ruff.
        clay.Around(8, 0.27f, 0.8f, _ => clay.Ball(White, Vector3.Zero, 0.13f));
        clay.At(V(0, 0.56f, -0.36f), V(24, 0, 0), () => clay.Slab(
            Team, Vector3.Zero, 0.1f,
            P(0.26f, 0.3f), P(-0.26f, 0.3f), P(-0.46f, -0.36f),
            P(-0.2f, -0.28f), P(0, -0.42f), P(0.2f, -0.28f), P(0.46f, -0.36f)));
        clay.Bone = Bone.ArmR;
        // The pot is placed in front of the right hand and put on ArmR, so that it moves with that
        // arm. The pale ball after it is a highlight near its surface.
        clay.Ball(Gold, V(0.3f, 0.42f, 0.46f), V(0.18f, 0.24f, 0.18f));
        clay.Ball(0xFFF3B0 | Bare, V(0.25f, 0.51f, 0.57f), V(0.05f, 0.07f, 0.05f));
    }

    private static void PiperCricket(Clay clay)
    {
        const uint Skin = 0x9AD24A;
        clay.Stand(1, 0.9f, 0.5f, 0.18f);
        clay.Pair(Bone.LegR, side =>
        {
            clay.Tube(
                0x8A6AB8, (V(side * 0.12f, 0.52f, 0), 0.1f),
                (V(side * 0.2f, 0.34f, 0.06f), 0.1f), (V(side * 0.15f, 0.14f, 0), 0.07f));
            clay.Ball(DarkWood, V(side * 0.16f, 0.07f, 0.08f), V(0.1f, 0.07f, 0.18f));
        });
        clay.Slab(0xFFC65A | Bare, V(0.22f, 0.32f, 0.16f), 0.05f, Board(0.05f, 0.05f));
        clay.Bone = Bone.Body;
        clay.Turned(0x7AB83A, V(0, 0.46f, 0), (0.5f, 0.12f), (0.34f, 0.2f), (0.06f, 0.24f), (0, 0.18f));
        // At 196 degrees about x, a blade that grows upwards hangs down and slants 16 degrees to
        // the rear, like folded wings.
        Both(side => clay.At(V(side * 0.1f, 0.84f, -0.2f), V(196, 0, side * -12), () =>
            clay.Slab(0xC9F08A, Vector3.Zero, 0.06f, Blade(0.13f, 0.74f))));
        clay.Band(Team, 0.95f, 0.2f, 0.16f);
        // The tail bone serves as the scarf's joint, set at the neck where the cloth begins, so
        // the loose end can swing from there.
        clay.Skeleton[Bone.Tail] = V(0, 0.95f, -0.18f);
        clay.Bone = Bone.Tail;
        // Turned by -120 degrees, the cloth streams backwards and falls 30 degrees below level;
        // its far end, 0.94 along, is about 0.47 lower than the neck.
        clay.At(V(0.04f, 0.96f, -0.2f), V(-120, 14, 0), () => clay.Slab(
            Team, Vector3.Zero, 0.08f,
            P(0.1f, 0), P(0.15f, 0.5f), P(0.12f, 0.94f), P(-0.12f, 0.86f), P(-0.1f, 0.5f), P(-0.1f, 0)));
        clay.Bone = Bone.Head;
        clay.Ball(Skin, V(0, 1.24f, 0.02f), V(0.34f, 0.3f, 0.31f));
        clay.Face(V(0, 1.26f, 0.31f), 0.18f);
        clay.At(V(0, 1.44f, -0.05f), V(-18, 0, 8), () =>
        {
            clay.Turned(Team, Vector3.Zero, (0.3f, 0.1f), (0.22f, 0.2f), (0.04f, 0.25f), (0.02f, 0.44f), (-0.02f, 0.42f), (-0.03f, 0.2f));
            clay.At(V(-0.22f, 0.08f, 0.02f), V(0, 0, 30), () => clay.Slab(Red, Vector3.Zero, 0.05f, Blade(0.08f, 0.56f)));
            Both(side => clay.Tube(
                0x5E8A2E, (V(side * 0.12f, 0.1f, 0.16f), 0.02f),
                (V(side * 0.3f, 0.4f, 0.3f), 0.018f), (V(side * 0.46f, 0.46f, 0.4f), 0.018f)));
        });
        clay.Arm(-1, Skin, Skin, V(-0.16f, 0.9f, 0.04f), V(-0.28f, 0.92f, 0.3f), 0.06f);
        clay.Arm(1, Skin, Skin, V(0.16f, 0.9f, 0.04f), V(0.34f, 0.86f, 0.3f), 0.06f);
        // The flute starts at the mouth and runs down to the right: turned by -123 degrees, its
        // end is near x 0.50, y 0.73. At x 0.34 it passes height 0.84, by the right hand at 0.86,
        // so change hands and flute together.
        clay.Carry(V(-0.06f, 1.1f, 0.39f), V(0, 0, -123), () =>
        {
            clay.Tube(0xD9A566, (Vector3.Zero, 0.045f), (V(0, 0.67f, 0), 0.055f));
            clay.Ball(Gold, V(0, 0.69f, 0), 0.07f);
        });
    }

    private static void BookwormDoctor(Clay clay)
    {
        const uint Skin = 0x9ADB5C, Light = 0xC9F08A;
        clay.Stand(1, 0.9f, 0.3f, 0.24f);
        clay.Bone = Bone.Root;
        // Two books form the seat, turned opposite ways by 8 and -12 degrees so that they look
        // stacked by hand. The u suffix keeps the colour column uint, like Team.
        foreach (var (y, turn, color) in new[] { (0.08f, 8f, 0x8A64C4u), (0.24f, -12f, Team) })
        {
            clay.At(V(0, y, 0), V(0, turn, 0), () =>
            {
                clay.At(Vector3.Zero, V(90, 0, 0), () => clay.Slab(Cream, Vector3.Zero, 0.13f, Board(0.5f, 0.36f)));
                // Here side means up and down: the covers lie 0.075 above and below the pages, and
                // the quarter turn lays them flat.
                Both(side => clay.At(V(0, side * 0.075f, 0), V(90, 0, 0), () =>
                    clay.Slab(color, Vector3.Zero, 0.05f, Board(0.56f, 0.41f))));
                clay.Slab(color, V(0, 0, -0.4f), 0.06f, Board(0.54f, 0.09f));
            });
        }

        clay.Bone = Bone.Tail;
        for (var i = 0; i < 7; i++)
        {
            // The coil starts at the back and covers 6 times 0.85, about 5.1 radians, so it stops
            // short of a full ring. Each ball is 0.015 higher than the last, from 0.46 to 0.55,
            // and overlaps its neighbours.
            var (sin, cos) = MathF.SinCos(i * 0.85f);
            clay.Ball(i % 2 == 0 ? Skin : Light, V(0.3f * sin, 0.46f + i * 0.015f, -0.04f - 0.22f * cos), V(0.2f, 0.18f, 0.2f));
        }

        clay.Bone = Bone.Body;
        clay.Ball(Light, V(0, 0.64f, 0), V(0.24f, 0.2f, 0.24f));
        clay.Ball(Skin, V(0, 0.84f, 0.02f), V(0.24f, 0.18f, 0.24f));
        // The inner tip of each half reaches to 0.02 from the middle, where the gold knot covers
        // it.
        Both(side => clay.Slab(
            Team, V(side * 0.16f, 0.88f, 0.28f), 0.1f,
            P(-side * 0.14f, 0), P(side * 0.12f, 0.12f), P(side * 0.12f, -0.12f)));
        clay.Ball(Gold, V(0, 0.88f, 0.31f), 0.05f);
        clay.Bone = Bone.Head;
        clay.Ball(Skin, V(0, 1.24f, 0.04f), V(0.4f, 0.34f, 0.36f));
        Both(side =>
        {
            // Rim, lens and pupil reach z 0.40, 0.43 and 0.45, each further forward than the one
            // before, so none hides the next. The eyes are made by hand, so Face is not called.
            clay.Ball(DarkWood, V(side * 0.18f, 1.26f, 0.35f), V(0.17f, 0.17f, 0.05f));
            clay.Ball(0xF4FCFF | Bare | Shiny, V(side * 0.18f, 1.26f, 0.39f), V(0.13f, 0.13f, 0.04f));
            clay.Ball(Night | Bare, V(side * 0.17f, 1.25f, 0.43f), V(0.045f, 0.07f, 0.02f));
            clay.Ball(Blush, V(side * 0.31f, 1.1f, 0.28f), V(0.07f, 0.045f, 0.05f));
        });
        // Face is not used here, so the mouth has to be added separately, and it is left out when
        // the clay is not fine.
        if (clay.IsFine)
            clay.Smile(V(0, 1.1f, 0.39f));
        clay.At(V(0, 1.52f, -0.04f), V(-16, 0, 0), () =>
        {
            clay.Turned(Team, Vector3.Zero, (0.12f, 0.2f), (0.1f, 0.25f), (-0.04f, 0.27f), (-0.06f, 0.2f));
            // The cap's board is turned flat and then by 45 degrees, which points a corner to the
            // front.
            clay.At(V(0, 0.13f, 0), V(90, 45, 0), () => clay.Slab(Team, Vector3.Zero, 0.07f, Board(0.34f, 0.34f)));
            clay.Tube(Gold, (V(0, 0.18f, 0), 0.03f), (V(0.4f, 0.12f, 0.04f), 0.03f), (V(0.42f, -0.1f, 0.05f), 0.05f));
        });
        clay.Arm(-1, Skin, Skin, V(-0.2f, 0.84f, 0.06f), V(-0.36f, 0.74f, 0.24f), 0.07f);
        clay.Arm(1, Skin, Skin, V(0.2f, 0.84f, 0.06f), V(0.36f, 0.78f, 0.26f), 0.07f);
    }

    private static void BeetlePaladin(Clay clay)
    {
        const uint Shell = 0x7A4A36 | Shiny;
        clay.Stand(0.94f, 0.86f, 0.4f, 0.36f);
        clay.Legs(Steel, Shell, 0.2f);
        clay.Bone = Bone.Body;
        clay.Ball(Steel, V(0, 0.66f, 0.02f), V(0.42f, 0.42f, 0.36f));
        clay.Band(Gold, 0.5f, 0.42f, 0.1f);
        clay.Slab(Gold, V(0, 0.74f, 0.37f), 0.08f, Star(0.13f, 0.06f));
        // The wing cases mirror about the middle: the turns about y and z change sign with side,
        // the one about x stays.
        Both(side => clay.At(V(side * 0.2f, 0.7f, -0.24f), V(12, side * 12, side * 6), () =>
            clay.Ball(Team | Shiny, Vector3.Zero, V(0.27f, 0.5f, 0.2f))));
        clay.Bone = Bone.Head;
        clay.Ball(Shell, V(0, 1.2f, 0.04f), V(0.38f, 0.33f, 0.35f));
        clay.Ball(0xF0C9A8 | Bare, V(0, 1.12f, 0.16f), V(0.3f, 0.2f, 0.25f));
        clay.Face(V(0, 1.15f, 0.38f), 0.15f);
        clay.At(V(0, 1.36f, 0.1f), V(-6, 0, 0), () =>
        {
            clay.Tube(Shell, (V(0, 0, 0), 0.13f), (V(0, 0.3f, 0.1f), 0.09f), (V(0, 0.56f, 0.04f), 0.08f));
            Both(side => clay.Tube(Shell, (V(0, 0.54f, 0.04f), 0.07f), (V(side * 0.2f, 0.7f, 0.02f), 0.05f)));
        });
        clay.Band(Team, 1.36f, 0.34f, 0.1f);
        clay.Arm(-1, Steel, Steel, V(-0.36f, 0.88f, 0.02f), V(-0.54f, 0.66f, 0.2f), 0.13f);
        clay.Arm(1, Steel, Steel, V(0.36f, 0.88f, 0.02f), V(0.54f, 0.66f, 0.2f), 0.13f);
        // No bone is picked for the lance, so it goes on the one in work after the right arm; keep
        // it directly behind that call. The profile runs from the point at 1.3 to the butt at
        // -0.3, with the guard at 0.2.
        clay.At(V(0.62f, 0.62f, 0.32f), V(34, -4, -6), () =>
        {
            clay.Turned(
                White, Vector3.Zero,
                (1.3f, 0.01f), (0.3f, 0.1f), (0.22f, 0.12f), (0.2f, 0.2f),
                (0.14f, 0.2f), (0.1f, 0.05f), (-0.3f, 0.05f));
            clay.At(V(0, 0.62f, 0), V(0, 0, 0), () => clay.Band(Team, 0, 0.085f, 0.18f));
        });
    }

    private static void LanternFirefly(Clay clay)
    {
        const uint Shell = 0x4A3F78, Light = 0xE6FF8A | Glow;
        clay.Stand(0.84f, 0.8f, 0.4f, 0.24f);
        clay.Bone = Bone.Body;
        clay.Ball(Shell, V(0, 0.7f, -0.04f), V(0.25f, 0.2f, 0.24f));
        // Its light is a paper lantern.
        clay.At(V(0, 0.42f, -0.26f), V(34, 0, 0), () =>
        {
            clay.Ball(Light, Vector3.Zero, V(0.36f, 0.34f, 0.36f));
            // The radii follow the lantern's outline. At y -0.14 the ball is 0.36 times the root
            // of 1 - (0.14 / 0.34)², about 0.328 wide, and the ribs add 0.012 to stand clear.
            // Resize the ball and this table must be worked out again.
            foreach (var (y, radius) in new[] { (-0.14f, 0.325f), (0.02f, 0.362f), (0.17f, 0.31f) })
                clay.Band(0xFFC93C | Glow | Bare, y, radius + 0.012f, 0.035f);
            clay.Turned(Team, V(0, 0.24f, 0), (0.14f, 0.18f), (0.1f, 0.26f), (0, 0.3f), (-0.03f, 0.22f));
            clay.Turned(Team, V(0, -0.3f, 0), (0.05f, 0.22f), (0, 0.25f), (-0.06f, 0.14f));
            clay.Tube(Team, (V(0, -0.34f, 0), 0.03f), (V(0, -0.56f, 0), 0.045f));
        });
        clay.Pair(Bone.WingR, side => clay.At(V(side * 0.1f, 0.84f, -0.2f), V(-30, 0, side * 24), () =>
            clay.Ball(0xE4F6FF, V(side * 0.38f, 0.08f, 0), V(0.4f, 0.17f, 0.04f))));
        clay.Pair(Bone.ArmR, side => clay.Tube(Shell, (V(side * 0.22f, 0.68f, 0.08f), 0.055f), (V(side * 0.3f, 0.56f, 0.26f), 0.065f)));
        clay.Bone = Bone.Head;
        clay.Ball(0xFFE3C4, V(0, 1.08f, 0.06f), V(0.36f, 0.32f, 0.32f));
        clay.Face(V(0, 1.06f, 0.37f), 0.15f);
        clay.At(V(0, 1.22f, -0.04f), V(-24, 0, 0), () =>
        {
            clay.Turned(Team | Shiny, Vector3.Zero, (0.26f, 0.1f), (0.2f, 0.25f), (0.04f, 0.36f), (0, 0.34f));
            clay.Feelers(0.16f);
        });
    }
}
