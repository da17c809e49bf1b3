/*
 * Shapes the birds, and a ship with a duck's head, and lists them in All with their gait and
 * strike. Every bird begins with Stand, directly or through Duck, and is then built bone by bone;
 * each part joins the bone in work, which Head, Pair and the helpers change as well. Claws gives
 * plain bird legs and Duck a whole bath duck, to which the figures add clothes and weapons.
 * OwlShield is made round its own origin, because the arm that bears it puts it in place. Many
 * parts show only by small differences in size or depth, so move such layers together.
 */
using System.Numerics;
using static Qel.Content.Figures.Anatomy;
using static Qel.Content.Figures.Paint;

namespace Qel.Content.Figures;

/// <summary>Everybody with a beak.</summary>
internal static class Birds
{
    /// <summary>
    /// A constant, not a readonly field, because Claws uses it as the default of a parameter. Some
    /// birds name another colour for the beak in its place.
    /// </summary>
    private const uint Beak = 0xFF9F2E;

    /// <summary>
    /// Each shaping method has a line here except Duck and Claws, which are parts of others.
    /// OwlShield is listed as a thing of its own although the owl also bears it, and only the owl
    /// names other bones.
    /// </summary>
    public static IReadOnlyList<Figure> All { get; } =
    [
        new(CaptainOwl, Gait.Walker, Strike.Thrust) { Bones = BoneNames.ShieldBearer },
        Figure.Thing(OwlShield, "CaptainOwl_wpn1"),
        new(PenguinPrincess, Gait.Waddler, Strike.Cast) { Weapon = "rod_02" },
        new(CraneTactician, Gait.Walker, Strike.Cast),
        new(RedbreastArcher, Gait.Hopper, Strike.Shoot) { Weapon = "arrow_02" },
        new(PeacockJuggler, Gait.Walker, Strike.Spin),
        new(PinwheelBird, Gait.Flyer, Strike.Ram) { Weapon = "claw" },
        new(PopgunDuck, Gait.Waddler, Strike.Fire),
        new(CaptainDuck, Gait.Waddler, Strike.Fire) { Weapon = "cannon" },
        new(DuckShip, Gait.Roller, Strike.Fire) { Weapon = "bombard" },
        new(DashingQuail, Gait.Runner, Strike.Ram) { Weapon = "peck" },
        new(LanceHummingbird, Gait.Flyer, Strike.Ram) { Weapon = "spear" },
    ];

    private static void CaptainOwl(Clay clay)
    {
        const uint Down = 0x9A7250, Light = 0xF1DDBC;
        clay.Stand(0.9f, 0.8f, 0.36f, 0.36f);
        clay.Claws(0.2f);
        clay.Bone = Bone.Body;
        clay.Ball(Down, V(0, 0.64f, 0), V(0.46f, 0.46f, 0.38f));
        clay.Ball(Light | Bare, V(0, 0.6f, 0.12f), V(0.33f, 0.36f, 0.3f));
        clay.Cape(Team, 0.96f, 0.4f, 0.74f);
        clay.Head(Down, 0.48f, 0.36f);
        Both(side =>
        {
            clay.Ball(Light, V(side * 0.19f, 1.14f, 0.24f), V(0.21f, 0.21f, 0.15f));
            clay.Ball(Night | Bare | Shiny, V(side * 0.18f, 1.15f, 0.37f), V(0.095f, 0.115f, 0.05f));
            // The gleam is moved by 0.03 to the same side in both eyes, not mirrored, as if one
            // light fell on them. It is left out when the clay isn't fine.
            if (clay.IsFine)
                clay.Ball(White | Bare | Glow, V(side * 0.18f + 0.03f, 1.2f, 0.42f), 0.03f);
        });
        clay.Turned(Beak, V(0, 1.0f, 0.4f), (0.1f, 0.06f), (0.02f, 0.07f), (-0.09f, 0.01f));
        clay.At(V(0, 1.22f, -0.08f), V(-16, 0, 0), () =>
        {
            clay.Turned(Steel, Vector3.Zero, (0.3f, 0.16f), (0.22f, 0.36f), (0.04f, 0.5f), (0, 0.4f));
            clay.Band(Gold, 0.04f, 0.5f, 0.09f);
            clay.Ball(Team, V(0, 0.36f, -0.08f), V(0.09f, 0.28f, 0.42f));
        });
        clay.ShieldArm(Down, V(-0.4f, 0.8f, 0.02f), V(-0.52f, 0.64f, 0.22f), OwlShield);
        clay.Arm(1, Down, Down, V(0.4f, 0.8f, 0.02f), V(0.54f, 0.62f, 0.2f), 0.12f);
        clay.Hold(1, V(12, 0, -4), () =>
        {
            // Hold makes the hand the origin. The staff goes 0.95 up from it, and the spearhead is
            // set at the same height, so change both together.
            clay.Staff(0.95f, 0.5f);
            clay.Turned(Steel, V(0, 0.95f, 0), (0.36f, 0.01f), (0.08f, 0.11f), (0, 0.05f));
        });
    }

    private static void OwlShield(Clay clay)
    {
        // Gold first and wider: the team's disc is 0.08 smaller all round, which leaves a rim, and
        // lies 0.04 further forward so that the gold doesn't swallow it. The eyes and the beak
        // follow at 0.11 and 0.12.
        clay.Ball(Gold, Vector3.Zero, V(0.38f, 0.38f, 0.08f));
        clay.Ball(Team, V(0, 0, 0.04f), V(0.3f, 0.3f, 0.08f));
        Both(side => clay.Ball(White | Bare, V(side * 0.1f, 0.04f, 0.11f), V(0.08f, 0.1f, 0.03f)));
        clay.Ball(Gold | Bare, V(0, -0.08f, 0.12f), V(0.04f, 0.07f, 0.03f));
    }

    private static void PenguinPrincess(Clay clay)
    {
        const uint Down = 0xA9CDF2;
        clay.Stand(0.84f, 0.76f, 0.3f, 0.34f);
        clay.Claws(0.17f);
        clay.Bone = Bone.Body;
        clay.Ball(Down, V(0, 0.56f, 0), V(0.42f, 0.46f, 0.38f));
        clay.Ball(White | Bare, V(0, 0.54f, 0.1f), V(0.31f, 0.38f, 0.31f));
        clay.Cape(Team, 0.94f, 0.42f, 0.8f);
        clay.Band(White, 0.85f, 0.36f, 0.2f);
        clay.Head(Down, 0.42f, 0.37f);
        clay.Ball(White | Bare, V(0, 1.04f, 0.12f), V(0.34f, 0.26f, 0.28f));
        clay.Face(V(0, 1.14f, 0.37f), 0.18f, smiles: false);
        clay.Turned(Beak, V(0, 1.03f, 0.42f), (0.07f, 0.04f), (0, 0.09f), (-0.07f, 0.03f));
        // Tall and short spikes take turns: 0.42, 0.28 and so on. The number has to be even, or
        // two of the same height would meet where the ring closes.
        clay.At(V(0, 1.42f, -0.03f), V(-12, 0, 0), () => clay.Around(6, 0.2f, 0, i => clay.Turned(
            0xDDF8FF | Shiny, Vector3.Zero,
            (i % 2 == 0 ? 0.42f : 0.28f, 0.01f), (0.02f, 0.1f), (-0.06f, 0.08f))));
        clay.Pair(Bone.ArmR, side => clay.At(V(side * 0.38f, 0.78f, 0), V(-24, 0, side * 34), () =>
            clay.Ball(Down, V(0, -0.2f, 0), V(0.09f, 0.28f, 0.15f))));
        // These wings are made without Arm, and Pair works on both sides, so the right one is
        // named again. Carry is told the place of the rod, here beside the tip of that wing.
        clay.Bone = Bone.ArmR;
        clay.Carry(V(0.56f, 0.5f, 0.22f), V(10, 0, -8), () =>
        {
            clay.Staff(0.7f, 0.2f, 0xDDF8FF | Shiny, 0.045f);
            clay.Slab(0x9CE6FF | Shiny, V(0, 0.86f, 0), 0.14f, Star(0.26f, 0.1f, 6));
        });
    }

    private static void CraneTactician(Clay clay)
    {
        const uint Down = 0xFFFDF6;
        clay.Stand(1.1f, 0.92f, 0.56f, 0.22f);
        clay.Pair(Bone.LegR, side =>
        {
            // The tubes go up to 0.6, far inside the robe, which begins at 0.3. Only the lower
            // half is seen, and no gap opens when a leg swings.
            clay.Tube(0xE8A03C, (V(side * 0.12f, 0.6f, 0), 0.045f), (V(side * 0.12f, 0.06f, 0), 0.04f));
            clay.Ball(0xE8A03C, V(side * 0.12f, 0.05f, 0.08f), V(0.08f, 0.05f, 0.16f));
        });
        clay.Bone = Bone.Body;
        clay.Turned(Team, V(0, 0.3f, 0), (0.8f, 0.14f), (0.56f, 0.28f), (0.06f, 0.4f), (0, 0.34f));
        clay.Slab(White, V(0, 0.72f, 0.25f), 0.1f, Board(0.06f, 0.34f));
        clay.Bone = Bone.Tail;
        clay.Ball(Night, V(0, 0.6f, -0.42f), V(0.16f, 0.12f, 0.26f));
        // The crane doesn't use Head, so the bone is set by hand. Its long neck belongs to the
        // head and starts at 1.02, inside the robe, which ends at 1.1.
        clay.Bone = Bone.Head;
        clay.Tube(Down, (V(0, 1.02f, 0), 0.12f), (V(0, 1.34f, -0.02f), 0.1f));
        clay.Ball(Down, V(0, 1.5f, 0.02f), V(0.29f, 0.26f, 0.29f));
        clay.Ball(Red, V(0, 1.68f, -0.02f), V(0.17f, 0.1f, 0.18f));
        clay.At(V(0, 1.46f, 0.26f), V(90, 0, 0), () => clay.Turned(0xE8B03C, Vector3.Zero, (0.5f, 0.01f), (0.06f, 0.07f), (0, 0.07f)));
        Both(side => clay.At(V(side * 0.15f, 1.54f, 0.26f), V(0, 0, side * 12), () =>
            clay.Ball(Night | Bare | Shiny, Vector3.Zero, V(0.08f, 0.035f, 0.04f))));
        clay.Pair(Bone.ArmR, side =>
        {
            clay.Tube(Team, (V(side * 0.2f, 0.96f, 0), 0.09f), (V(side * 0.42f, 0.72f, 0.16f), 0.16f));
            clay.Ball(Down, V(side * 0.48f, 0.68f, 0.22f), 0.09f);
        });
        clay.Bone = Bone.ArmR;
        clay.Carry(V(0.52f, 0.68f, 0.28f), V(-10, 0, -16), () =>
        {
            clay.Staff(0.12f, 0.12f);
            for (var i = -2; i <= 2; i++)
            {
                // Five blades from 54 to -54 degrees. Each lies 0.01 before the last, as
                // overlapping blades in one plane would flicker. The test i % 2 == 0 also works
                // for negative i, so the outer and middle ones are white.
                clay.At(V(0, 0.08f, i * 0.01f), V(0, 0, i * -27), () =>
                    clay.Slab(i % 2 == 0 ? White : 0xBDE3FF, Vector3.Zero, 0.05f, Blade(0.12f, 0.52f)));
            }
        });
    }

    private static void RedbreastArcher(Clay clay)
    {
        const uint Down = 0x9A7A60;
        clay.Stand(0.78f, 0.74f, 0.3f, 0.3f);
        clay.Claws(0.15f);
        clay.Bone = Bone.Body;
        clay.Ball(Down, V(0, 0.56f, 0), V(0.4f, 0.4f, 0.38f));
        clay.Ball(0xFF7A3C | Bare, V(0, 0.6f, 0.1f), V(0.32f, 0.34f, 0.31f));
        clay.Cape(Team, 0.88f, 0.36f, 0.66f);
        clay.At(V(0.2f, 0.82f, -0.34f), V(-10, 0, -24), () =>
        {
            clay.Turned(Wood, V(0, -0.2f, 0), (0.4f, 0.1f), (0.38f, 0.13f), (0, 0.11f));
            for (var i = 0; i < 3; i++)
                clay.Tube(i == 1 ? White : 0xFFD454, (V((i - 1) * 0.06f, 0.1f, 0), 0.025f), (V((i - 1) * 0.08f, 0.38f, 0), 0.045f));
        });
        clay.Head(Down, 0.4f, 0.35f);
        clay.Ball(0xFF7A3C | Bare, V(0, 1.06f, 0.16f), V(0.31f, 0.24f, 0.24f));
        // One open eye on the right, and on the left a thin arch that rises in the middle: this
        // archer has one eye shut. Both are made by hand in place of a call to Face.
        clay.Ball(Night | Bare | Shiny, V(0.17f, 1.15f, 0.35f), V(0.08f, 0.11f, 0.05f));
        clay.Tube(Night | Bare, (V(-0.24f, 1.13f, 0.35f), 0.02f), (V(-0.17f, 1.17f, 0.38f), 0.022f), (V(-0.09f, 1.13f, 0.385f), 0.02f));
        clay.Turned(0xE8B03C, V(0, 1.05f, 0.41f), (0.06f, 0.04f), (0, 0.07f), (-0.06f, 0.02f));
        clay.At(V(0, 1.2f, -0.07f), V(-20, 0, 0), () =>
        {
            clay.Turned(Team, Vector3.Zero, (0.44f, 0.04f), (0.3f, 0.24f), (0.06f, 0.46f), (-0.14f, 0.44f), (-0.18f, 0.3f));
            clay.At(V(-0.34f, 0.16f, 0), V(0, 0, 26), () => clay.Slab(0xFFD454, Vector3.Zero, 0.05f, Blade(0.08f, 0.42f)));
        });
        clay.Arm(1, Down, Down, V(0.32f, 0.72f, 0.04f), V(0.44f, 0.6f, 0.22f), 0.1f);
        clay.Arm(-1, Down, Down, V(-0.32f, 0.72f, 0.04f), V(-0.46f, 0.64f, 0.24f), 0.1f);
        clay.Hold(-1, V(0, 20, 4), () => clay.Bow(0.66f));
    }

    private static void PeacockJuggler(Clay clay)
    {
        const uint Down = 0x28B8B0;
        clay.Stand(0.9f, 0.76f, 0.4f, 0.22f);
        clay.Claws(0.15f, 0x8A6A5C);
        clay.Bone = Bone.Tail;
        for (var i = -3; i <= 3; i++)
        {
            // Seven feathers, 25 degrees apart, from 75 on one side to -75 on the other. Each
            // turns about its foot at the tail, and the spots are added within the same turn so
            // that they stay on their feather, 0.9 up. The second spot is smaller and 0.05 further
            // forward, so gold remains round it.
            clay.At(V(0, 0.56f, -0.34f), V(-6, 0, i * -25), () =>
            {
                clay.Slab(Team, Vector3.Zero, 0.08f, Blade(0.25f, 1.12f));
                clay.Ball(Gold, V(0, 0.9f, 0.02f), V(0.15f, 0.17f, 0.07f));
                clay.Ball(Down | Bare, V(0, 0.9f, 0.07f), V(0.085f, 0.1f, 0.04f));
            });
        }

        clay.Bone = Bone.Body;
        clay.Ball(Down, V(0, 0.58f, 0), V(0.3f, 0.34f, 0.29f));
        clay.Ball(Gold, V(0, 0.82f, 0.02f), V(0.23f, 0.06f, 0.22f));
        clay.Head(Down, 0.35f, 0.33f);
        clay.Face(V(0, 1.14f, 0.36f), 0.15f, smiles: false);
        clay.Turned(0xFFD454, V(0, 1.03f, 0.4f), (0.06f, 0.04f), (0, 0.08f), (-0.08f, 0.02f));
        for (var i = -1; i <= 1; i++)
        {
            clay.Tube(Down, (V(i * 0.05f, 1.4f, 0), 0.02f), (V(i * 0.14f, 1.62f, -0.02f), 0.02f));
            clay.Ball(Gold, V(i * 0.15f, 1.66f, -0.02f), 0.06f);
        }

        clay.Pair(Bone.ArmR, side =>
        {
            clay.Ball(0x1E94A8, V(side * 0.32f, 0.66f, 0.08f), V(0.1f, 0.22f, 0.2f));
            clay.Around(8, 0.22f, 0.62f, _ => clay.Ball(Gold, Vector3.Zero, V(0.09f, 0.05f, 0.05f)));
        });
    }

    private static void PinwheelBird(Clay clay)
    {
        const uint Down = 0xFF9438;
        clay.Stand(0.8f, 0.7f, 0.3f, 0.4f);
        clay.Claws(0.14f);
        clay.Bone = Bone.Body;
        clay.Ball(Down, V(0, 0.62f, -0.04f), V(0.38f, 0.38f, 0.44f));
        clay.Ball(Cream | Bare, V(0, 0.56f, 0.12f), V(0.28f, 0.28f, 0.32f));
        clay.Bone = Bone.Tail;
        for (var i = -1; i <= 1; i++)
        {
            clay.At(V(0, 0.6f, -0.4f), V(-70, i * 26, 0), () =>
                clay.Slab(i == 0 ? Team : 0xE8693C, Vector3.Zero, 0.07f, Blade(0.14f, 0.6f)));
        }

        clay.Head(Down, 0.38f, 0.35f);
        clay.Face(V(0, 1.14f, 0.37f), 0.18f, smiles: false);
        clay.Turned(0xFFD454, V(0, 1.02f, 0.44f), (0.09f, 0.06f), (0, 0.12f), (-0.12f, 0.02f));
        for (var i = -1; i <= 1; i++)
            clay.At(V(0, 1.4f, -0.04f), V(-20, 0, i * -26), () => clay.Slab(Team, Vector3.Zero, 0.06f, Blade(0.08f, 0.36f)));
        clay.Pair(Bone.WingR, side =>
        {
            // Pair has already set the bone of this side, so this puts that wing's joint at the
            // shoulder. The pinwheel's hub is further out, at 0.86, and swings round the shoulder
            // with the wing.
            clay.Skeleton[clay.Bone] = V(side * 0.34f, 0.76f, 0);
            clay.At(V(side * 0.86f, 0.86f, -0.02f), V(-24, 0, 0), () =>
            {
                for (var i = 0; i < 4; i++)
                {
                    // Quarter turns about the hub. The step of 0.01 in depth keeps the blades from
                    // lying in one plane. The outline doesn't use side, so the two wheels are
                    // alike and not mirrored.
                    clay.At(Vector3.Zero, V(0, 0, i * 90), () => clay.Slab(
                        i % 2 == 0 ? Team : White, V(0, 0, i * 0.01f), 0.07f,
                        P(0, 0), P(0.1f, 0.5f), P(0.5f, 0.46f), P(0.3f, 0.22f)));
                }

                clay.Ball(Gold, V(0, 0, 0.07f), 0.09f);
            });
            clay.Tube(Down, (V(side * 0.3f, 0.76f, 0), 0.1f), (V(side * 0.8f, 0.85f, -0.04f), 0.06f));
        });
    }

    private static void PopgunDuck(Clay clay)
    {
        // Duck leaves the head bone set, so the cap, the patch and its strap follow the head with
        // no bone named here.
        clay.Duck();
        clay.At(V(0, 1.24f, -0.05f), V(-16, 0, 0), () =>
        {
            clay.Turned(Team, Vector3.Zero, (0.26f, 0.14f), (0.18f, 0.31f), (0.02f, 0.42f), (-0.04f, 0.36f));
            clay.Slab(Team, V(-0.34f, -0.04f, -0.26f), 0.08f, P(0.1f, 0.1f), P(-0.26f, 0.02f), P(-0.2f, -0.16f), P(0.06f, -0.04f));
        });
        clay.Ball(Night, V(-0.16f, 1.15f, 0.36f), V(0.12f, 0.12f, 0.05f));
        clay.Tube(Night | Bare, (V(-0.3f, 1.3f, 0.26f), 0.02f), (V(0.1f, 1.3f, 0.36f), 0.02f), (V(0.36f, 1.2f, 0.18f), 0.02f));
        // Tilted by 74 degrees, the gun's own height points forward. Its parts are stacked
        // upwards: the stock from below the hand, the barrel up to 0.5 and the cork on its end.
        clay.Hold(1, V(74, -8, 0), () =>
        {
            clay.Tube(Wood, (V(0, -0.22f, -0.06f), 0.09f), (V(0, 0.06f, 0), 0.08f));
            clay.Tube(Steel, (V(0, 0.04f, 0), 0.07f), (V(0, 0.5f, 0), 0.07f));
            clay.Turned(0xD9A566, V(0, 0.5f, 0), (0.14f, 0.09f), (0, 0.07f));
        });
    }

    private static void CaptainDuck(Clay clay)
    {
        clay.Duck();
        clay.At(V(0, 1.32f, -0.04f), V(-18, 0, 0), () =>
        {
            clay.Slab(
                Team, V(0, 0.14f, 0.12f), 0.12f,
                P(0.52f, -0.1f), P(0.4f, 0.16f), P(0, 0.32f), P(-0.4f, 0.16f), P(-0.52f, -0.1f), P(0, -0.16f));
            clay.Ball(Team, V(0, 0.06f, -0.04f), V(0.36f, 0.2f, 0.3f));
            clay.Slab(Gold | Bare, V(0, 0.14f, 0.19f), 0.05f, Star(0.13f, 0.06f));
        });
        // Duck ended on the head bone, and the hat needed it. The coat belongs to the body;
        // without this line it would turn with the head.
        clay.Bone = Bone.Body;
        clay.Turned(Team, V(0, 0.3f, -0.06f), (0.54f, 0.24f), (0.4f, 0.39f), (0.04f, 0.46f), (0, 0.4f));
        Both(side => clay.Ball(Gold, V(side * 0.36f, 0.76f, 0), V(0.14f, 0.06f, 0.16f)));
        clay.Hold(1, V(64, -10, 0), () =>
        {
            clay.Tube(Gold, (V(0, -0.1f, 0), 0.08f), (V(0, 0.2f, 0), 0.08f));
            clay.Tube(DarkWood, (V(0, 0.18f, 0), 0.1f), (V(0, 0.44f, 0), 0.1f));
            clay.Tube(Gold, (V(0, 0.42f, 0), 0.13f), (V(0, 0.56f, 0), 0.13f));
        });
    }

    /// <summary>A bath duck with bare head and hands; leaves the head as the bone in work.</summary>
    private static void Duck(this Clay clay)
    {
        const uint Down = 0xFFD94A | Shiny;
        clay.Stand(0.8f, 0.7f, 0.3f, 0.32f);
        clay.Claws(0.17f);
        clay.Bone = Bone.Body;
        clay.Ball(Down, V(0, 0.52f, -0.02f), V(0.4f, 0.38f, 0.42f));
        clay.Bone = Bone.Tail;
        clay.Turned(Down, V(0, 0.5f, -0.46f), (0.28f, 0.02f), (0.04f, 0.16f), (-0.1f, 0.14f));
        clay.Pair(Bone.ArmR, side => clay.At(V(side * 0.36f, 0.66f, 0.06f), V(-40, 0, side * 24), () =>
            clay.Ball(Down, V(0, -0.12f, 0), V(0.09f, 0.22f, 0.13f))));
        clay.Head(Down, 0.38f, 0.36f);
        clay.Face(V(0, 1.15f, 0.36f), 0.17f, smiles: false);
        clay.Ball(Beak, V(0, 1.02f, 0.42f), V(0.17f, 0.055f, 0.15f));
        clay.Ball(0xE8801E, V(0, 0.97f, 0.38f), V(0.12f, 0.045f, 0.11f));
    }

    private static void DuckShip(Clay clay)
    {
        const uint Hull = 0xC98A4E;
        clay.Stand(0.9f, 0.8f, 0.3f, 0.3f);
        clay.Bone = Bone.Body;
        // The function caps the height of each point at 0.35, which levels the top of the ball and
        // leaves a hull; lower points keep their place. The lighter ball after it fills the flat
        // top as a deck.
        clay.Ball(Hull, V(0, 0.52f, -0.04f), V(0.46f, 0.36f, 0.82f), p => p with { Y = MathF.Min(p.Y, 0.35f) });
        clay.Ball(0xF0D3A0 | Bare, V(0, 0.6f, -0.04f), V(0.36f, 0.1f, 0.68f));
        clay.At(V(0, 0.56f, 0.66f), V(78, 0, 0), () =>
            clay.Turned(0x5A5678 | Shiny, Vector3.Zero, (0.38f, 0.1f), (0.36f, 0.16f), (0.04f, 0.14f), (0, 0.1f)));
        clay.Tube(Wood, (V(0, 0.6f, -0.18f), 0.05f), (V(0, 1.95f, -0.18f), 0.04f));
        clay.At(V(0, 1.3f, -0.14f), V(0, 0, 0), () => clay.Slab(
            Team, Vector3.Zero, 0.1f,
            P(0.5f, -0.42f), P(0.42f, 0.1f), P(0.46f, 0.5f), P(-0.46f, 0.5f), P(-0.42f, 0.1f), P(-0.5f, -0.42f)));
        // One star for each face of the sail. The sail is 0.1 thick round z -0.14, so its faces
        // are at -0.09 and -0.19, and the stars at -0.07 and -0.21 lie just outside. A much
        // thicker sail would swallow them.
        clay.Slab(White | Bare, V(0, 1.32f, -0.07f), 0.04f, Star(0.2f, 0.1f));
        clay.Slab(White | Bare, V(0, 1.32f, -0.21f), 0.04f, Star(0.2f, 0.1f));
        clay.Bone = Bone.Head;
        // Moves the whole head to the bow, 0.42 forward and 0.16 down: the ball made at 1.18 ends
        // up at 1.02.
        clay.At(V(0, -0.16f, 0.42f), Vector3.Zero, () =>
        {
            clay.Tube(0xFFD94A, (V(0, 0.76f, 0), 0.2f), (V(0, 1.02f, 0.02f), 0.16f));
            clay.Ball(0xFFD94A | Shiny, V(0, 1.18f, 0.06f), V(0.29f, 0.27f, 0.28f));
            clay.Face(V(0, 1.2f, 0.33f), 0.13f, smiles: false);
            clay.Ball(Beak, V(0, 1.1f, 0.38f), V(0.14f, 0.05f, 0.13f));
        });
        clay.Pair(Bone.LegR, side =>
        {
            // The joint is put at the hub, so that the wheel spins in place when its bone turns.
            // The numbers must stay equal to those given to Wheel below.
            clay.Skeleton[clay.Bone] = V(side * 0.44f, 0.2f, 0.3f);
            clay.Wheel(V(side * 0.44f, 0.2f, 0.3f), 0.2f);
        });
        // The two leg bones have taken the front wheels. The rear pair goes to the root and so
        // doesn't move with the legs.
        clay.Bone = Bone.Root;
        Both(side => clay.Wheel(V(side * 0.44f, 0.2f, -0.38f), 0.2f));
    }

    private static void DashingQuail(Clay clay)
    {
        const uint Down = 0xB08A68;
        clay.Stand(0.78f, 0.66f, 0.36f, 0.3f);
        clay.Pair(Bone.LegR, side =>
        {
            clay.Tube(Beak, (V(side * 0.14f, 0.36f, 0), 0.04f), (V(side * 0.14f, 0.14f, 0), 0.04f));
            clay.Ball(Red, V(side * 0.14f, 0.1f, 0.07f), V(0.11f, 0.1f, 0.2f));
            clay.Ball(White, V(side * 0.14f, 0.03f, 0.07f), V(0.12f, 0.035f, 0.21f));
        });
        clay.Bone = Bone.Body;
        clay.Ball(Down, V(0, 0.56f, -0.02f), V(0.34f, 0.32f, 0.38f));
        clay.Turned(Team, V(0, 0.4f, 0), (0.4f, 0.2f), (0.32f, 0.32f), (0.08f, 0.38f), (0, 0.34f));
        // Here side stands for front and back, as it goes into z. Only the front sign gets the
        // dark stroke that follows, at z 0.4.
        Both(side => clay.Slab(White | Bare, V(0, 0.58f, side * 0.37f), 0.05f, Board(0.15f, 0.12f)));
        clay.Slab(Night | Bare, V(0.01f, 0.58f, 0.4f), 0.03f, Board(0.03f, 0.08f));
        clay.At(V(0, 0.82f, -0.38f), V(-12, 0, 0), () =>
        {
            clay.Turned(0x5A4AC8 | Shiny, V(0, -0.2f, 0), (0.32f, 0.12f), (0.28f, 0.17f), (0, 0.17f));
            clay.Turned(0xD9A566, V(0, 0.12f, 0), (0.12f, 0.06f), (0, 0.08f));
        });
        clay.Head(Down, 0.34f, 0.32f);
        clay.Face(V(0, 1.14f, 0.33f), 0.15f, smiles: false);
        clay.Turned(Beak, V(0, 1.04f, 0.38f), (0.06f, 0.04f), (0, 0.07f), (-0.07f, 0.02f));
        clay.Band(White, 1.28f, 0.31f, 0.09f);
        clay.Tube(0x6B4428, (V(0, 1.42f, 0.02f), 0.03f), (V(0.02f, 1.62f, 0.08f), 0.05f), (V(0.04f, 1.68f, 0.22f), 0.08f));
        clay.Pair(Bone.ArmR, side => clay.Ball(0x8A6A4C, V(side * 0.36f, 0.6f, -0.04f), V(0.07f, 0.16f, 0.22f)));
    }

    private static void LanceHummingbird(Clay clay)
    {
        const uint Down = 0x2EB872 | Shiny;
        clay.Stand(0.8f, 0.72f, 0.36f, 0.26f);
        clay.Bone = Bone.Body;
        clay.At(V(0, 0.54f, -0.06f), V(26, 0, 0), () =>
        {
            clay.Ball(Down, Vector3.Zero, V(0.26f, 0.36f, 0.26f));
            clay.Ball(Cream | Bare, V(0, 0.02f, 0.08f), V(0.19f, 0.27f, 0.2f));
        });
        clay.Bone = Bone.Tail;
        for (var i = -1; i <= 1; i++)
        {
            // More than a quarter turn backwards, so the blades point back and down. The turn
            // about y spreads them by 22 degrees each.
            clay.At(V(0, 0.34f, -0.2f), V(-132, i * 22, 0), () =>
                clay.Slab(i == 0 ? Team : Down, Vector3.Zero, 0.06f, Blade(0.11f, 0.74f)));
        }

        clay.Head(Down, 0.32f, 0.3f);
        clay.Face(V(0, 1.13f, 0.3f), 0.15f, smiles: false);
        // The lance is the beak itself: 0.86 long from z 0.26, it reaches z 1.12 and narrows from
        // 0.07 to almost nothing.
        clay.At(V(0, 1.06f, 0.26f), V(90, 0, 0), () => clay.Turned(Steel, Vector3.Zero, (0.86f, 0.005f), (0.1f, 0.06f), (0, 0.07f)));
        clay.At(V(0, 1.2f, -0.05f), V(-20, 0, 0), () =>
            clay.Turned(Team | Shiny, Vector3.Zero, (0.28f, 0.1f), (0.2f, 0.24f), (0.02f, 0.35f), (-0.02f, 0.28f)));
        Both(side => clay.At(V(side * 0.3f, 1.28f, -0.1f), V(-20, 0, -side * 34), () =>
            clay.Slab(White, Vector3.Zero, 0.06f, Blade(0.1f, 0.4f))));
        clay.Pair(Bone.WingR, side => clay.At(V(side * 0.2f, 0.72f, -0.08f), V(-30, 0, -side * 62), () =>
            clay.Slab(0x7CE8C0, Vector3.Zero, 0.06f, Blade(0.16f, 0.78f))));
    }

    /// <summary>
    /// The distance given is that of each foot from the middle, so 0.17 puts the feet 0.34 apart.
    /// The shins go up to 0.3 and simply end there, so the body has to come down over that height
    /// to hide them.
    /// </summary>
    private static void Claws(this Clay clay, float apart, uint color = Beak) => clay.Pair(Bone.LegR, side =>
    {
        clay.Tube(color, (V(side * apart, 0.3f, 0), 0.045f), (V(side * apart, 0.07f, 0), 0.045f));
        clay.Ball(color, V(side * apart, 0.06f, 0.08f), V(0.13f, 0.055f, 0.19f));
    });
}
