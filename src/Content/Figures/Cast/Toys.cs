/*
 * Shapes the toys as jointed figures, one method for each, and lists them in All with their way of
 * moving and striking. A method begins with Stand or Quadruped and then adds solids to the Clay.
 * The Clay remembers a selected bone: setting clay.Bone decides which joint the following shapes
 * belong to, so the order of the statements matters as much as their numbers. Pair selects a left
 * and a right bone in turn, Both only mirrors a shape, and Skeleton entries move a joint to where
 * a part has to turn.
 */
using System.Numerics;
using static Qel.Content.Figures.Anatomy;
using static Qel.Content.Figures.Paint;

namespace Qel.Content.Figures;

/// <summary>Tin toys with a key in their backs, and others from the toy box.</summary>
internal static class Toys
{
    private const uint Tin = 0xB4C6E0 | Shiny;

    /// <summary>
    /// Names after the constructor add to or replace what it sets for that toy alone. The giant has
    /// its own bone paths because its body hangs one spine joint deeper and its funnel has a joint
    /// of its own; TinGiant places the joint between them by the same path, so the spellings must
    /// agree.
    /// </summary>
    public static IReadOnlyList<Figure> All { get; } =
    [
        new(ClockworkPup, Gait.Runner, Strike.Ram),
        new(ClockworkMonkey, Gait.Waddler, Strike.Slam),
        new(ClockworkChick, Gait.Flyer, Strike.Ram) { Weapon = "peck" },
        new(WindupMouse, Gait.Roller, Strike.Ram) { Weapon = "tap", ComesOut = true },
        new(CheeseRacer, Gait.Roller, Strike.Ram),
        new(SurpriseHorse, Gait.Rocker, Strike.Ram),
        new(TinGiant, Gait.Heavy, Strike.Slam)
        {
            Weapon = "punch",
            Bones = BoneNames.Usual
                .With(Bone.Body, "C_Pelvis/C_Spine_A/C_Spine_B")
                .With(Bone.Extra, "C_Pelvis/C_Spine_A/C_Spine_B/Sw_C_Screw"),
        },
        new(PiggyBank, Gait.Runner, Strike.Ram),
        new(BlockFort, Gait.Heavy, Strike.Fire) { Weapon = "cannon_02", Cry = ("Summon", "se_btl_summon_fortbricks") },
    ];

    private static void ClockworkPup(Clay clay)
    {
        clay.Quadruped(Tin, 0x8A94B0);
        // No bone is selected before this, so the collar and the blanket belong to whichever one
        // Quadruped leaves selected.
        clay.Band(Team, 0.74f, 0.27f, 0.18f);
        clay.At(V(0, 0.7f, -0.34f), V(24, 0, 0), () =>
            clay.Slab(Team, Vector3.Zero, 0.09f, P(0.2f, 0.26f), P(-0.2f, 0.26f), P(-0.28f, -0.2f), P(0.28f, -0.2f)));
        clay.Bone = Bone.Tail;
        clay.Tube(Tin, (V(0, 0.56f, -0.42f), 0.06f), (V(0, 0.84f, -0.58f), 0.05f));
        clay.Ball(Gold, V(0, 0.9f, -0.6f), 0.07f);
        clay.Key(V(0, 0.78f, -0.2f), Gold, 0.8f);
        clay.Bone = Bone.Head;
        // The head is shaped at an upright figure's height and then moved as a whole, so its
        // centre ends up at y = 1.12 - 0.16 = 0.96 and z = 0.26. The frame moves shapes only; the
        // Head joint is not set here.
        clay.At(V(0, -0.16f, 0.26f), Vector3.Zero, () =>
        {
            clay.Ball(Tin, V(0, 1.12f, 0), V(0.4f, 0.35f, 0.36f));
            clay.Face(V(0, 1.14f, 0.35f), 0.17f);
            clay.Ball(Cream | Shiny, V(0, 0.98f, 0.32f), V(0.19f, 0.14f, 0.15f));
            clay.Ball(Night | Bare | Shiny, V(0, 1.05f, 0.46f), V(0.06f, 0.045f, 0.04f));
            Both(side => clay.At(V(side * 0.38f, 1.28f, -0.02f), V(0, 0, side * 24), () =>
                clay.Ball(Team, V(0, -0.18f, 0), V(0.1f, 0.26f, 0.13f))));
        });
    }

    private static void ClockworkMonkey(Clay clay)
    {
        const uint Fur = 0xA9683F, Skin = 0xF6CFA2;
        clay.Stand();
        clay.Legs(0x6B4428, Fur);
        clay.Bone = Bone.Body;
        clay.Ball(Fur, V(0, 0.56f, 0), V(0.32f, 0.36f, 0.28f));
        clay.Turned(Team, V(0, 0.36f, -0.01f), (0.5f, 0.2f), (0.42f, 0.3f), (0.1f, 0.36f), (0, 0.33f));
        // The buttons follow the widening jacket. At y = 0.62 its radius is 0.33 and at 0.48 about
        // 0.356; with the jacket set back by 0.01 that gives z = 0.32 and 0.35.
        clay.Ball(Gold, V(0, 0.62f, 0.32f), V(0.05f, 0.05f, 0.04f));
        clay.Ball(Gold, V(0, 0.48f, 0.35f), V(0.05f, 0.05f, 0.04f));
        clay.Bone = Bone.Tail;
        clay.Tube(
            Fur, (V(0, 0.4f, -0.25f), 0.06f), (V(0.2f, 0.36f, -0.5f), 0.06f),
            (V(0.34f, 0.6f, -0.56f), 0.06f), (V(0.24f, 0.76f, -0.54f), 0.05f));
        clay.Key(V(0, 0.6f, -0.3f));
        // From here on no bone is named, so face, ears and hat follow the one that Head leaves
        // selected. Keep them between this call and Arms.
        clay.Head(Fur, 0.4f, 0.36f);
        clay.Ball(Skin, V(0, 1.06f, 0.12f), V(0.31f, 0.27f, 0.29f));
        clay.Face(V(0, 1.12f, 0.39f), 0.13f);
        clay.RoundEars(Skin, 0xE9A87C, 0.15f, 0.42f, 1.12f);
        clay.Turned(Team, V(0, 1.42f, -0.06f), (0.16f, 0.16f), (0.14f, 0.2f), (0, 0.22f), (-0.02f, 0.1f));
        clay.Arms(Fur, Skin);
        // The angles 76 and 104 degrees lay the cymbals on their sides, each tipped 14 degrees the
        // opposite way, so that they mirror each other.
        Both(side => clay.Hold(side, V(0, 0, 90 - side * 14), () =>
            clay.Turned(Gold, Vector3.Zero, (0.05f, 0.08f), (0.03f, 0.16f), (0, 0.3f), (-0.04f, 0.28f))));
    }

    private static void ClockworkChick(Clay clay)
    {
        const uint Down = 0xFFD94A;
        clay.Stand(0.62f, 0.62f, 0.3f, 0.3f);
        clay.Pair(Bone.LegR, side =>
        {
            clay.Tube(0xFF9438, (V(side * 0.13f, 0.3f, 0), 0.04f), (V(side * 0.13f, 0.08f, 0), 0.04f));
            clay.Ball(0xFF9438, V(side * 0.13f, 0.05f, 0.08f), V(0.11f, 0.05f, 0.16f));
        });
        clay.Bone = Bone.Body;
        clay.Ball(Down, V(0, 0.68f, 0), V(0.45f, 0.46f, 0.42f));
        clay.Face(V(0, 0.78f, 0.4f), 0.19f, smiles: false);
        clay.Turned(0xFF9438, V(0, 0.64f, 0.44f), (0.07f, 0.06f), (0, 0.1f), (-0.07f, 0.05f));
        clay.At(V(0, 1.08f, -0.06f), V(-18, 0, 10), () =>
            clay.Turned(Team, Vector3.Zero, (0.24f, 0.05f), (0.2f, 0.17f), (0.02f, 0.29f), (0, 0.2f)));
        clay.Band(Team, 0.42f, 0.38f, 0.14f);
        // The frame sits at the shoulder and the ball is pushed 0.16 outwards inside it, so the
        // wing spreads away from the body. Both turns change sign with side, which makes the wings
        // mirror images.
        clay.Pair(Bone.WingR, side => clay.At(V(side * 0.42f, 0.72f, -0.04f), V(0, -side * 20, side * 22), () =>
            clay.Ball(0xFFC42E, V(side * 0.16f, 0, 0), V(0.24f, 0.15f, 0.07f))));
        clay.Key(V(0, 0.66f, -0.4f));
    }

    private static void WindupMouse(Clay clay)
    {
        const uint Fur = 0xA7B0C6 | Shiny;
        clay.Stand(0.5f, 0.4f, 0.3f, 0.3f);
        clay.Bone = Bone.Body;
        // Only points with positive Z are squeezed, so the back stays round while the front
        // narrows to a snout. A point at Z = 0.4 keeps 86 percent of its X and 90 percent of its
        // Y.
        clay.Ball(Fur, V(0, 0.46f, -0.02f), V(0.38f, 0.36f, 0.52f), p =>
            p with { X = p.X * (1 - 0.35f * MathF.Max(0, p.Z)), Y = p.Y * (1 - 0.25f * MathF.Max(0, p.Z)) });
        clay.Band(0x7C86A4, 0.26f, 0.38f);
        clay.Face(V(0, 0.56f, 0.4f), 0.14f, smiles: false);
        clay.Ball(0xFF7FA8, V(0, 0.47f, 0.54f), 0.075f);
        Both(side => clay.At(V(side * 0.27f, 0.82f, 0.02f), V(-14, 0, -side * 16), () =>
        {
            clay.Ball(Team, V(0, 0.14f, 0), V(0.26f, 0.26f, 0.07f));
            clay.Ball(0xFFC9D6 | Bare, V(0, 0.14f, 0.05f), V(0.16f, 0.16f, 0.05f));
        }));
        clay.Bone = Bone.Tail;
        clay.Tube(0xFF9FB8, (V(0, 0.36f, -0.5f), 0.04f), (V(0.16f, 0.3f, -0.74f), 0.04f), (V(-0.04f, 0.38f, -0.96f), 0.035f));
        clay.Key(V(0, 0.72f, -0.34f), Team, 1.15f);
        clay.Pair(Bone.LegR, side =>
        {
            // Inside Pair, clay.Bone is the bone of the current side. Its joint is put at the
            // wheel's centre, so the wheel turns on its axle instead of circling around a hip.
            clay.Skeleton[clay.Bone] = V(side * 0.34f, 0.16f, 0);
            clay.Wheel(V(side * 0.34f, 0.16f, 0), 0.17f, 0xE8394C);
        });
    }

    private static void CheeseRacer(Clay clay)
    {
        const uint Cheese = 0xFFCB3D, Fur = 0xB9A48E;
        clay.Stand(0.8f, 0.7f, 0.3f, 0.2f);
        clay.Bone = Bone.Body;
        // The quarter turn lays the outline's X along the body, with negative X to the front. The
        // wedge is therefore low at z = 0.78 and high at z = -0.62, where its top at 0.42 + 0.34 =
        // 0.76 carries the spoiler. Its thickness of 0.8 becomes the width.
        clay.At(V(0, 0.42f, 0), V(0, 90, 0), () => clay.Slab(
            Cheese, Vector3.Zero, 0.8f,
            P(-0.78f, -0.24f), P(-0.78f, -0.08f), P(0.5f, 0.34f), P(0.62f, 0.34f), P(0.62f, -0.24f)));
        // The sides of the cheese are at x = ±0.4, so these spots, 0.05 deep in X, lie nearly
        // flush with them and look like holes.
        foreach (var (x, y, z, size) in new[]
        {
            (0.38f, 0.46f, -0.3f, 0.12f), (-0.38f, 0.4f, -0.1f, 0.1f),
            (0.36f, 0.34f, 0.16f, 0.07f), (-0.36f, 0.56f, -0.42f, 0.08f),
        })
        {
            clay.Ball(0xE8A22C | Bare, V(x, y, z), V(0.05f, size, size));
        }

        clay.At(V(0, 0.5f, 0.32f), V(18, 0, 0), () => clay.Slab(Team | Bare, V(0, 0.06f, 0), 0.1f, Board(0.16f, 0.12f)));
        clay.At(V(0, 0.78f, -0.56f), V(0, 0, 0), () => clay.Slab(Team, Vector3.Zero, 0.12f, Board(0.46f, 0.14f)));
        clay.Pair(Bone.LegR, side =>
        {
            clay.Skeleton[clay.Bone] = V(side * 0.42f, 0.2f, -0.36f);
            clay.Wheel(V(side * 0.42f, 0.22f, -0.36f), 0.24f);
        });
        // The front wheels go to Root and move with the whole toy; only the rear pair has the leg
        // bones.
        clay.Bone = Bone.Root;
        Both(side => clay.Wheel(V(side * 0.38f, 0.18f, 0.42f), 0.19f));
        clay.Bone = Bone.Head;
        clay.At(V(0, -0.08f, -0.14f), Vector3.Zero, () =>
        {
            clay.Ball(Fur, V(0, 1.06f, 0), V(0.32f, 0.28f, 0.3f));
            clay.Ball(Cream | Bare, V(0, 0.96f, 0.24f), V(0.14f, 0.09f, 0.12f));
            clay.Ball(0xFF7FA8 | Bare, V(0, 1, 0.36f), 0.045f);
            // Frame, lens and pupil reach z = 0.34, 0.37 and 0.38. Each smaller layer has to end
            // in front of the one before, or it would be swallowed.
            Both(side =>
            {
                clay.Ball(Gold, V(side * 0.13f, 1.12f, 0.26f), V(0.14f, 0.14f, 0.08f));
                clay.Ball(0xBDF0FF | Bare | Shiny, V(side * 0.13f, 1.12f, 0.31f), V(0.1f, 0.1f, 0.06f));
                clay.Ball(Night | Bare, V(side * 0.12f, 1.11f, 0.36f), V(0.04f, 0.06f, 0.02f));
            });
            clay.RoundEars(Fur, 0xFFC9D6, 0.16f, 0.29f, 1.28f);
            clay.Turned(Team, V(0, 1.14f, -0.03f), (0.22f, 0.12f), (0.14f, 0.27f), (0, 0.33f), (-0.02f, 0.2f));
        });
    }

    private static void SurpriseHorse(Clay clay)
    {
        const uint Coat = 0xD9A066, Dark = 0xB97F48;
        clay.Stand(0.9f, 0.7f, 0.4f, 0.24f);
        clay.Bone = Bone.Root;
        // The runners curve from y = 0.04 in the middle to 0.26 at the ends. They share Root with
        // the legs, whose feet at z = ±0.38 meet the runners near their points at ±0.36.
        Both(side => clay.Tube(
            Red, (V(side * 0.3f, 0.26f, 0.72f), 0.06f),
            (V(side * 0.3f, 0.08f, 0.36f), 0.07f), (V(side * 0.3f, 0.04f, 0), 0.07f),
            (V(side * 0.3f, 0.08f, -0.36f), 0.07f), (V(side * 0.3f, 0.26f, -0.72f), 0.06f)));
        Both(side => Both(end =>
            clay.Tube(Dark, (V(side * 0.26f, 0.56f, end * 0.3f), 0.09f), (V(side * 0.3f, 0.12f, end * 0.38f), 0.07f))));
        clay.Bone = Bone.Body;
        clay.Ball(Coat, V(0, 0.74f, -0.04f), V(0.36f, 0.32f, 0.54f));
        // Turned on its side, the ring runs around the length of the body. Its radius of 0.375 is
        // just more than the body's 0.36, enough to show as a girth.
        clay.At(V(0, 0.74f, 0), V(90, 0, 0), () =>
            clay.Turned(Team, Vector3.Zero, (0.22f, 0.3f), (0.2f, 0.375f), (-0.2f, 0.375f), (-0.22f, 0.3f)));
        Both(side => clay.Slab(Dark, V(side * 0.34f, 0.7f, 0.3f), 0.06f, Board(0.02f, 0.1f)));
        clay.Bone = Bone.Tail;
        clay.Tube(Team, (V(0, 0.86f, -0.52f), 0.1f), (V(0, 0.72f, -0.76f), 0.11f), (V(0, 0.44f, -0.8f), 0.05f));
        clay.Bone = Bone.Head;
        clay.Tube(Coat, (V(0, 0.8f, 0.36f), 0.22f), (V(0, 1.16f, 0.5f), 0.19f));
        clay.At(V(0, 1.26f, 0.56f), V(24, 0, 0), () =>
        {
            clay.Ball(Coat, V(0, 0, 0.06f), V(0.22f, 0.22f, 0.34f));
            clay.Ball(Cream, V(0, -0.05f, 0.32f), V(0.17f, 0.15f, 0.14f));
            Both(side =>
            {
                clay.Ball(Night | Bare | Shiny, V(side * 0.19f, 0.06f, 0.12f), V(0.05f, 0.09f, 0.07f));
                clay.Turned(Coat, V(side * 0.13f, 0.18f, -0.06f), (0.2f, 0.02f), (0, 0.07f));
            });
        });
        // The mane steps down and back from (1.5, 0.42) to (0.99, 0.12) in Y and Z. It stands
        // outside the tilted frame, so its numbers are the figure's own, yet it still moves with
        // the Head bone.
        for (var i = 0; i < 4; i++)
            clay.Ball(Team, V(0, 1.5f - i * 0.17f, 0.42f - i * 0.1f), V(0.09f, 0.14f, 0.13f));
    }

    private static void TinGiant(Clay clay)
    {
        const uint Dark = 0x7F8DB0;
        clay.Stand(1.06f, 0.98f, 0.42f, 0.48f);
        // This joint has no Bone name of its own here, so it is addressed by its path.
        clay.Skeleton["C_Pelvis/C_Spine_A"] = V(0, 0.42f, 0);
        clay.Pair(Bone.LegR, side =>
        {
            clay.Slab(Dark, V(side * 0.24f, 0.28f, 0), 0.34f, Board(0.13f, 0.2f));
            clay.Slab(Tin, V(side * 0.24f, 0.1f, 0.06f), 0.56f, Board(0.19f, 0.1f));
        });
        clay.Bone = Bone.Body;
        clay.Slab(
            Tin, V(0, 0.76f, 0), 0.72f,
            P(0.4f, -0.34f), P(0.5f, 0.2f), P(0.42f, 0.32f), P(-0.42f, 0.32f), P(-0.5f, 0.2f), P(-0.4f, -0.34f));
        // The plate is 0.9 deep against the body's 0.72, so it shows at the front and at the back.
        // Its front is at z = 0.47, which is why the rivets sit at 0.46.
        clay.Slab(Team | Shiny, V(0, 0.8f, 0.02f), 0.9f, P(0.28f, -0.2f), P(0.34f, 0.2f), P(-0.34f, 0.2f), P(-0.28f, -0.2f));
        foreach (var (x, y) in new[] { (-0.2f, 0.9f), (0.2f, 0.9f), (-0.17f, 0.7f), (0.17f, 0.7f) })
            clay.Ball(Gold, V(x, y, 0.46f), 0.04f);
        // The joint lies near the foot of the funnel, so funnel and cap turn about their base. The
        // bone is selected for just these two shapes and then replaced by Head.
        clay.Skeleton[Bone.Extra] = V(0, 1.08f, -0.3f);
        clay.Bone = Bone.Extra;
        clay.Tube(0x7CF0D0 | Glow, (V(0, 1.02f, -0.3f), 0.1f), (V(0, 1.34f, -0.42f), 0.1f));
        clay.Ball(0x7CF0D0 | Glow, V(0, 1.4f, -0.44f), V(0.2f, 0.07f, 0.2f));
        clay.Bone = Bone.Head;
        clay.Slab(
            Tin, V(0, 1.32f, 0.08f), 0.6f,
            P(0.34f, -0.24f), P(0.34f, 0.2f), P(0.26f, 0.27f), P(-0.26f, 0.27f), P(-0.34f, 0.2f), P(-0.34f, -0.24f));
        clay.Slab(Dark, V(0, 1.6f, 0.04f), 0.66f, Board(0.36f, 0.07f));
        Both(side => clay.Ball(0xFFF08A | Bare | Glow, V(side * 0.15f, 1.36f, 0.37f), V(0.08f, 0.1f, 0.05f)));
        clay.Slab(Night | Bare, V(0, 1.18f, 0.36f), 0.06f, Board(0.16f, 0.03f));
        clay.Pair(Bone.ArmR, side =>
        {
            clay.Ball(Team | Shiny, V(side * 0.58f, 1.02f, 0), V(0.22f, 0.18f, 0.24f));
            clay.Tube(Dark, (V(side * 0.6f, 0.98f, 0), 0.11f), (V(side * 0.68f, 0.56f, 0.12f), 0.11f));
            clay.Slab(Tin, V(side * 0.68f, 0.42f, 0.14f), 0.34f, Board(0.17f, 0.17f));
        });
    }

    private static void BlockFort(Clay clay)
    {
        uint[] colors = [0xF7C65A, 0x8ED27A, 0xF08A6A, 0x8FBFEA];
        clay.Stand(1.2f, 0.9f, 0.4f, 0.5f);
        clay.Pair(Bone.LegR, side => clay.Slab(0xC98A4E, V(side * 0.36f, 0.14f, 0.02f), 0.74f, Board(0.2f, 0.14f)));
        clay.Bone = Bone.Body;
        for (var i = 0; i < 4; i++)
        {
            // Integer division and remainder turn i into the four corners: 0 gives (-0.36, -0.34),
            // 1 gives (0.36, -0.34), 2 gives (-0.36, 0.34) and 3 gives (0.36, 0.34). The turret
            // takes colour 3 - i, which can't equal i, so it differs from its block; both rules
            // need exactly four colours.
            var (x, z) = ((i % 2 * 2 - 1) * 0.36f, (i / 2 * 2 - 1) * 0.34f);
            clay.Slab(colors[i], V(x, 0.56f, z), 0.64f, Board(0.33f, 0.3f));
            clay.Turned(colors[3 - i], V(x * 1.16f, 0.84f, z * 1.16f), (0.42f, 0.18f), (0.4f, 0.24f), (0, 0.25f), (-0.02f, 0.2f));
            clay.Turned(Team, V(x * 1.16f, 1.24f, z * 1.16f), (0.4f, 0.02f), (0.02f, 0.33f), (-0.02f, 0.25f));
        }

        clay.Slab(0xF3E4CE, V(0, 0.98f, 0), 0.56f, Board(0.28f, 0.26f));
        clay.Ball(0xFFF1DA, V(0, 0.56f, 0.5f), V(0.36f, 0.3f, 0.2f));
        clay.Face(V(0, 0.6f, 0.69f), 0.15f);
        // Starting at 45 degrees puts the four barrels on the diagonals and leaves the front to
        // the face. The inner quarter turn about X lays each barrel down so that it points
        // outwards.
        clay.Around(
            4, 0.62f, 0.44f,
            _ => clay.At(Vector3.Zero, V(90, 0, 0), () => clay.Turned(
                0x5A5678 | Shiny, Vector3.Zero, (0.3f, 0.09f), (0.28f, 0.13f), (0, 0.1f))),
            45);
        clay.Bone = Bone.Head;
        clay.Turned(Team, V(0, 1.22f, 0), (0.56f, 0.02f), (0.02f, 0.4f), (-0.02f, 0.3f));
        clay.Tube(Wood, (V(0, 1.7f, 0), 0.03f), (V(0, 2.2f, 0), 0.03f));
        clay.Slab(Team, V(0, 2.06f, 0), 0.05f, P(-0.02f, 0.16f), P(-0.46f, 0), P(-0.02f, -0.16f));
    }

    private static void PiggyBank(Clay clay)
    {
        const uint Glaze = 0xFFA6BE | Shiny, Low = 0xF07FA0;
        clay.Quadruped(Glaze, Low, 0.4f);
        clay.At(V(0, 0.5f, -0.1f), V(90, 0, 0), () =>
            clay.Turned(
                Team | Shiny, Vector3.Zero,
                (0.18f, 0.36f), (0.15f, 0.455f), (-0.15f, 0.455f), (-0.18f, 0.36f)));
        Both(side => clay.At(V(side * 0.45f, 0.54f, -0.1f), V(0, side * 90, 0), () =>
            clay.Slab(White | Bare, Vector3.Zero, 0.05f, Star(0.11f, 0.05f))));
        clay.Slab(Night | Bare, V(0, 0.94f, -0.1f), 0.22f, Board(0.035f, 0.03f));
        // The coin stands on edge along the slot. The slot is 0.11 below its centre, where the
        // coin is about 0.2 long, so it fits the slot's 0.22 and looks half dropped in.
        clay.At(V(0, 1.05f, -0.1f), V(0, 90, 0), () => clay.Ball(Gold, Vector3.Zero, V(0.15f, 0.15f, 0.035f)));
        clay.Bone = Bone.Tail;
        clay.Tube(
            Low, (V(0, 0.6f, -0.5f), 0.035f), (V(0.08f, 0.68f, -0.6f), 0.035f),
            (V(-0.02f, 0.74f, -0.62f), 0.035f), (V(0.04f, 0.8f, -0.7f), 0.03f));
        clay.Bone = Bone.Head;
        clay.At(V(0, -0.24f, 0.34f), Vector3.Zero, () =>
        {
            clay.Ball(Glaze, V(0, 1.1f, 0), V(0.4f, 0.35f, 0.35f));
            // The snout's flat front ends at z = 0.3 + 0.14 = 0.44, and the nostrils at 0.445 lie
            // right on it.
            clay.At(V(0, 1.03f, 0.3f), V(90, 0, 0), () => clay.Turned(0xFF8FAE, Vector3.Zero, (0.14f, 0.12f), (0.12f, 0.155f), (0, 0.17f)));
            Both(side =>
            {
                clay.Ball(0xB04A6C | Bare, V(side * 0.055f, 1.04f, 0.445f), V(0.03f, 0.045f, 0.015f));
                clay.At(V(side * 0.29f, 1.32f, 0.06f), V(24, 0, -side * 34), () =>
                    clay.Slab(Low, Vector3.Zero, 0.08f, P(0.13f, -0.08f), P(0, 0.22f), P(-0.13f, -0.08f)));
            });
            clay.Face(V(0, 1.17f, 0.33f), 0.19f, smiles: false);
            clay.At(V(0, 1.4f, -0.03f), V(-14, 0, 0), () =>
            {
                clay.Ball(Team, V(0, 0.04f, 0), V(0.23f, 0.2f, 0.23f));
                clay.Turned(Team, Vector3.Zero, (0.03f, 0.3f), (0, 0.35f), (-0.03f, 0.3f));
                clay.Band(Cream, 0.05f, 0.245f, 0.06f);
            });
        });
    }
}
