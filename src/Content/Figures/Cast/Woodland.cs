/*
 * Sculpts the forest animals and lists them with their gait, their strike and, for some, a weapon.
 * Each listed routine gets a Clay, calls Stand first and then builds the animal bone by bone,
 * either by setting clay.Bone itself or through helpers such as Legs, Head and Arms. What is held
 * comes after the arms, since it belongs with them. Parts overlap on purpose: small offsets in Z
 * decide which colour shows in front, so a change to one part often calls for a change to its
 * neighbours.
 */
using System.Numerics;
using static Qel.Content.Figures.Anatomy;
using static Qel.Content.Figures.Paint;

namespace Qel.Content.Figures;

/// <summary>Animals of the forest.</summary>
internal static class Woodland
{
    /// <summary>
    /// Created once with the type, so callers share these Figure objects. The entries hand over
    /// methods and their order is the order of the list.
    /// </summary>
    public static IReadOnlyList<Figure> All { get; } =
    [
        new(StargazerCat, Gait.Walker, Strike.Cast),
        new(MidnightCat, Gait.Walker, Strike.Cast),
        new(MoonRabbit, Gait.Hopper, Strike.Slam),
        new(SunbeamFox, Gait.Walker, Strike.Cast) { Weapon = "beam" },
        new(SlipperSquirrel, Gait.Floater, Strike.Spin),
        new(HoodedRaccoon, Gait.Walker, Strike.Slash) { Weapon = "knife" },
        new(HedgehogPainter, Gait.Walker, Strike.Throw),
        new(CrescentDeer, Gait.Walker, Strike.Shoot),
        new(LuckyElephant, Gait.Waddler, Strike.Throw),
        new(BambooPanda, Gait.Waddler, Strike.Cast) { Weapon = "thorn" },
        new(BannerLamb, Gait.Walker, Strike.Thrust),
        new(CharmTanuki, Gait.Waddler, Strike.Throw) { Weapon = "paper" },
        new(ChipmunkChief, Gait.Walker, Strike.Slash) { Weapon = "largesword" },
    ];

    private static void StargazerCat(Clay clay)
    {
        const uint Fur = 0xF6A94A;
        clay.Stand();
        clay.Legs(0x4A2F78, Fur, 0.16f);
        clay.Bone = Bone.Body;
        clay.Turned(0x8E4FD6, V(0, 0.26f, 0), (0.62f, 0.16f), (0.36f, 0.3f), (0.04f, 0.46f), (0, 0.36f));
        clay.Slab(Gold, V(0, 0.66f, 0.27f), 0.1f, Star(0.12f, 0.055f));
        clay.Bone = Bone.Tail;
        clay.Tube(
            Fur, (V(0, 0.42f, -0.3f), 0.07f), (V(-0.25f, 0.5f, -0.5f), 0.09f),
            (V(-0.4f, 0.8f, -0.52f), 0.1f), (V(-0.32f, 1.05f, -0.5f), 0.08f));
        clay.Bone = Bone.Head;
        // Widens the lower half of the head into cheeks. The points come from a unit ball: above
        // the middle Max gives 0 and X is unchanged, while at Y = -0.5 X grows by 1 + 0.16 * 0.5 =
        // 1.08.
        clay.Ball(Fur, V(0, 1.12f, 0.02f), V(0.45f, 0.36f, 0.38f), p => p with { X = p.X * (1 + 0.16f * MathF.Max(0, -p.Y)) });
        Both(side => clay.At(V(side * 0.32f, 1.36f, 0.04f), V(0, 0, -side * 23), () =>
            clay.Turned(Fur, Vector3.Zero, (0.24f, 0.03f), (0, 0.14f), (-0.1f, 0.15f))));
        clay.Ball(Cream | Bare, V(0, 1.0f, 0.36f), V(0.15f, 0.1f, 0.09f));
        clay.Face(V(0, 1.12f, 0.38f), 0.19f, 0x1F6B4F);
        clay.At(V(0, 1.38f, -0.06f), V(-22, 0, 0), () =>
        {
            // The brim's profile goes out to 0.63 and back to 0.3 underneath, which makes a thin
            // closed rim. Its inner edge of 0.3 stays hidden because the crown's tube starts with
            // radius 0.33.
            clay.Turned(Team, Vector3.Zero, (0.06f, 0.3f), (0.03f, 0.6f), (0, 0.63f), (-0.03f, 0.6f), (-0.05f, 0.3f));
            clay.Tube(
                Team, (V(0, 0, 0), 0.33f), (V(0, 0.26f, 0), 0.24f),
                (V(0.03f, 0.52f, -0.04f), 0.14f), (V(0.16f, 0.74f, -0.08f), 0.06f));
            clay.Ball(Gold, V(0.2f, 0.78f, -0.09f), 0.09f);
        });
        // The arms are written out separately because they are not mirror images: the one on side
        // 1 reaches a little further towards the wand. It also has to come last, as Carry below is
        // given no side.
        clay.Arm(-1, 0x8E4FD6, Fur, V(-0.22f, 0.76f, 0.02f), V(-0.44f, 0.6f, 0.16f), 0.11f);
        clay.Arm(1, 0x8E4FD6, Fur, V(0.22f, 0.76f, 0.02f), V(0.46f, 0.64f, 0.2f), 0.11f);
        clay.Carry(V(0.54f, 0.62f, 0.28f), V(17, 0, -9), () =>
        {
            clay.Tube(Wood, (V(0, -0.35f, 0), 0.04f), (V(0, 0.55f, 0), 0.04f));
            clay.Slab(0xFFE15A | Glow, V(0, 0.75f, 0), 0.16f, Star(0.28f, 0.13f));
        });
    }

    private static void MidnightCat(Clay clay)
    {
        const uint Fur = 0x5A5086, Gown = 0xDCE0FF, Moon = 0xFFF08A | Glow;
        clay.Stand();
        clay.Legs(0xF2A6C4, Fur, 0.16f);
        clay.Bone = Bone.Body;
        clay.Turned(Gown, V(0, 0.2f, 0), (0.64f, 0.17f), (0.4f, 0.3f), (0.06f, 0.47f), (0, 0.38f));
        clay.Turned(Team, V(0, 0.74f, 0), (0.1f, 0.18f), (0.06f, 0.32f), (-0.08f, 0.38f), (-0.12f, 0.26f));
        // The buttons go down by 0.14 and forward by 0.06 a step, from (0.6, 0.27) to (0.32, 0.39)
        // in Y and Z, because the gown widens towards its hem and would swallow them at a fixed
        // depth.
        for (var i = 0; i < 3; i++)
            clay.Ball(Team, V(0, 0.6f - 0.14f * i, 0.27f + 0.06f * i), 0.045f);
        clay.Bone = Bone.Tail;
        clay.Tube(
            Fur, (V(0, 0.42f, -0.3f), 0.07f), (V(0.27f, 0.44f, -0.5f), 0.09f),
            (V(0.44f, 0.7f, -0.52f), 0.09f), (V(0.6f, 0.9f, -0.5f), 0.06f));
        clay.Head(Fur, 0.44f, 0.36f);
        Both(side => clay.At(V(side * 0.32f, 1.36f, 0.06f), V(0, 0, -side * 24), () =>
        {
            clay.Turned(Fur, Vector3.Zero, (0.24f, 0.03f), (0, 0.14f), (-0.1f, 0.15f));
            clay.Slab(0xF2A6C4 | Bare, V(0, 0.04f, 0.11f), 0.04f, P(0, 0.14f), P(-0.06f, -0.03f), P(0.06f, -0.03f));
        }));
        clay.Ball(0xB9B0E0 | Bare, V(0, 1.0f, 0.34f), V(0.15f, 0.1f, 0.09f));
        Both(side =>
        {
            // These eyes are built by hand to get a glowing iris with an upright slit. The iris
            // reaches Z 0.36 + 0.05 = 0.41 and the pupil 0.405 + 0.02 = 0.425, so the slit shows
            // by just 0.015; moving the iris forward would hide it.
            clay.Ball(0xFFE15A | Bare | Glow, V(side * 0.18f, 1.13f, 0.36f), V(0.1f, 0.115f, 0.05f));
            clay.Ball(Night | Bare, V(side * 0.175f, 1.13f, 0.405f), V(0.035f, 0.085f, 0.02f));
            clay.Ball(Blush, V(side * 0.31f, 0.99f, 0.28f), V(0.075f, 0.045f, 0.05f));
        });
        // A nightcap that hangs down to one side.
        clay.At(V(0, 1.36f, -0.08f), V(-16, 0, 0), () =>
        {
            clay.Band(TeamPale, 0.02f, 0.37f, 0.15f);
            clay.Tube(
                Team, (V(0, 0.06f, 0), 0.3f), (V(-0.08f, 0.34f, -0.04f), 0.25f), (V(-0.34f, 0.5f, -0.1f), 0.17f),
                (V(-0.6f, 0.36f, -0.12f), 0.11f), (V(-0.72f, 0.1f, -0.1f), 0.06f));
            clay.Crescent(Moon, V(-0.74f, -0.1f, -0.08f), 0.13f);
        });
        clay.Arms(Gown, Fur, 0.11f);
        clay.Hold(1, V(14, 0, -9), () =>
        {
            clay.Staff(0.66f, 0.4f, 0x8A7AC0);
            clay.Crescent(Moon, V(0, 0.92f, 0), 0.24f);
        });
    }

    /// <summary>A thin moon that is open at its top.</summary>
    private static void Crescent(this Clay clay, uint color, Vector3 middle, float radius)
    {
        (Vector3, float)[] bow = [.. Enumerable.Range(-4, 9).Select(i =>
        {
            // Range takes a start and a count, so i runs from -4 to 4. Zero points straight down,
            // and the ends lie at 4 * 0.56 = 2.24 radians, about 128 degrees to either side, which
            // leaves a gap of roughly 103 degrees at the top.
            var (sin, cos) = MathF.SinCos(i * 0.56f);
            // Thickness falls with the square of i, from 0.34 of the radius at the bottom to 0.34
            // - 0.018 * 16 = 0.052 at the tips. One more step each way would make it negative, so
            // a longer bow needs a smaller factor. Since both position and thickness scale with
            // the radius, the cap's small moon and the staff's large one have the same form.
            return (middle + V(radius * sin, -radius * cos, 0), radius * (0.34f - 0.018f * i * i));
        })];
        clay.Tube(color, bow);
    }

    private static void MoonRabbit(Clay clay)
    {
        const uint Fur = 0xFDFBFF;
        clay.Stand();
        clay.Pair(Bone.LegR, side => clay.Ball(Fur, V(side * 0.19f, 0.13f, 0.06f), V(0.16f, 0.14f, 0.27f)));
        clay.Bone = Bone.Tail;
        clay.Ball(Fur, V(0, 0.42f, -0.38f), 0.15f);
        clay.Bone = Bone.Body;
        clay.Turned(Team, V(0, 0.22f, 0), (0.66f, 0.18f), (0.4f, 0.33f), (0.06f, 0.41f), (0, 0.34f));
        clay.Band(0xFFF3D0, 0.48f, 0.39f);
        clay.Bone = Bone.Head;
        clay.Ball(Fur, V(0, 1.12f, 0), V(0.43f, 0.37f, 0.38f));
        clay.Face(V(0, 1.1f, 0.37f), 0.18f, 0xB02447);
        clay.Ball(0xFF8FA8 | Bare, V(0, 1.03f, 0.385f), V(0.04f, 0.03f, 0.03f));
        Both(side => clay.At(V(side * 0.19f, 1.38f, -0.06f), V(-17, -side * 6, -side * 14), () =>
        {
            clay.Ball(Fur, V(0, 0.36f, 0), V(0.14f, 0.44f, 0.09f));
            clay.Ball(0xFFB3C4 | Bare, V(0, 0.38f, 0.05f), V(0.08f, 0.32f, 0.06f));
        }));
        clay.Band(Team, 1.31f, 0.42f);
        clay.Arm(-1, Team, Fur, V(-0.24f, 0.76f, 0.04f), V(-0.4f, 0.6f, 0.24f));
        clay.Arm(1, Team, Fur, V(0.24f, 0.76f, 0.04f), V(0.44f, 0.64f, 0.24f));
        clay.At(V(0.5f, 0.66f, 0.34f), V(11, 0, -20), () =>
        {
            clay.Tube(Wood, (V(0, -0.3f, 0), 0.05f), (V(0, 0.8f, 0), 0.05f));
            // The mallet's head is a profile laid on its side by the quarter turn, 0.68 long. With
            // a radius of 0.23 around Y 0.85 it reaches down to 0.62, so the handle's end at 0.8
            // is buried inside it.
            clay.At(V(0, 0.85f, 0), V(90, 0, 0), () =>
                clay.Turned(0xE0A868, Vector3.Zero, (0.34f, 0.19f), (0.3f, 0.23f), (-0.3f, 0.23f), (-0.34f, 0.19f)));
        });
    }

    private static void SunbeamFox(Clay clay)
    {
        const uint Fur = 0xFFB23E;
        clay.Stand();
        clay.Legs(0x6B3A2E, Fur, 0.16f);
        clay.Robe(0xFFF8EC);
        clay.Band(Team, 0.52f, 0.38f, 0.16f);
        // The joint is put at the very point where the sun disc is placed below, so the disc can
        // turn about its own middle. Change both together, or it will swing around a point off its
        // centre.
        clay.Skeleton[Bone.Extra] = V(0, 0.95f, -0.42f);
        clay.Bone = Bone.Extra;
        clay.At(V(0, 0.95f, -0.42f), V(10, 0, 0), () =>
        {
            clay.Slab(0xFFE15A | Glow, Vector3.Zero, 0.08f, Star(0.56f, 0.4f, 10));
            clay.Ball(0xE4F6FF | Shiny, V(0, 0, 0), V(0.32f, 0.32f, 0.08f));
        });
        clay.Bone = Bone.Tail;
        clay.Tube(Fur, (V(0.1f, 0.36f, -0.26f), 0.08f), (V(0.34f, 0.36f, -0.46f), 0.15f), (V(0.5f, 0.6f, -0.48f), 0.14f));
        clay.Ball(Cream, V(0.55f, 0.74f, -0.48f), V(0.1f, 0.14f, 0.1f));
        clay.Head(Fur);
        clay.Ball(Cream | Bare, V(0, 1, 0.1f), V(0.36f, 0.22f, 0.29f));
        clay.Snout(Cream, wide: 0.13f);
        clay.Face(V(0, 1.12f, 0.37f), 0.19f, smiles: false);
        clay.PointedEars(Fur, Cream, high: 0.36f);
        clay.Ball(Red | Bare, V(0, 1.32f, 0.32f), V(0.035f, 0.07f, 0.03f));
        // Shaped by hand instead of with Arms, because the sleeve has to widen from 0.1 at the
        // shoulder to 0.17 at the cuff. Setting the paw a little past the cuff lets it show.
        clay.Pair(Bone.ArmR, side =>
        {
            clay.Tube(Team, (V(side * 0.22f, 0.78f, 0.02f), 0.1f), (V(side * 0.42f, 0.58f, 0.18f), 0.17f));
            clay.Ball(Fur, V(side * 0.48f, 0.54f, 0.24f), 0.1f);
        });
    }

    private static void SlipperSquirrel(Clay clay)
    {
        const uint Fur = 0xD8693C, Glass = 0xBDF0FF | Shiny;
        clay.Stand();
        clay.Pair(Bone.LegR, side => clay.Ball(Glass, V(side * 0.16f, 0.08f, 0.1f), V(0.11f, 0.08f, 0.2f)));
        clay.Bone = Bone.Body;
        clay.Turned(Team, V(0, 0.1f, 0), (0.52f, 0.2f), (0.42f, 0.26f), (0.26f, 0.46f), (0.06f, 0.6f), (0, 0.5f));
        // A trim for the skirt's hem, built from the same base point. It bulges to 0.63, just past
        // the skirt's 0.6, so it shows all the way round.
        clay.Turned(Cream, V(0, 0.1f, 0), (0.1f, 0.5f), (0.04f, 0.63f), (-0.02f, 0.52f));
        clay.Ball(Fur, V(0, 0.7f, 0), V(0.21f, 0.2f, 0.18f));
        clay.Bone = Bone.Tail;
        clay.Tube(
            Fur, (V(0, 0.5f, -0.3f), 0.12f), (V(0, 0.72f, -0.56f), 0.2f),
            (V(0, 1.12f, -0.6f), 0.24f), (V(0, 1.44f, -0.52f), 0.18f), (V(0, 1.5f, -0.34f), 0.1f));
        clay.Head(Fur, 0.4f, 0.35f);
        clay.Ball(Cream | Bare, V(0, 1, 0.14f), V(0.3f, 0.2f, 0.26f));
        clay.Snout(Cream, wide: 0.11f);
        clay.Face(V(0, 1.13f, 0.37f), 0.17f, smiles: false);
        clay.PointedEars(Fur, Cream, high: 0.3f);
        clay.At(V(0, 1.44f, -0.02f), V(-14, 0, 0), () => clay.Crown(0.13f, 5, Glass));
        clay.Arms(Cream, Fur, 0.09f);
    }

    private static void HoodedRaccoon(Clay clay)
    {
        const uint Fur = 0x9AA3B8;
        clay.Stand();
        clay.Legs(DarkWood, 0x6A7088, 0.16f);
        clay.Robe(0x7A5A48);
        clay.Cape(Team, 0.9f, 0.36f, 0.74f);
        clay.Bone = Bone.Tail;
        // Four balls step outward, up and back from (0.14, 0.3, -0.36) to (0.53, 0.45, -0.66). The
        // steps of about 0.17 are shorter than two radii, so the rings join, and the odd last one
        // gives a dark tip.
        for (var i = 0; i < 4; i++)
            clay.Ball(i % 2 == 0 ? Fur : 0x4A4E66u, V(0.14f + i * 0.13f, 0.3f + i * 0.05f, -0.36f - i * 0.1f), V(0.13f, 0.14f, 0.13f));
        clay.Head(Fur, 0.4f, 0.35f);
        clay.Ball(0x4A4E66 | Bare, V(0, 1.13f, 0.22f), V(0.33f, 0.12f, 0.17f));
        clay.Snout(Cream, wide: 0.14f);
        Both(side => clay.Ball(0xFFF08A | Bare | Glow, V(side * 0.16f, 1.14f, 0.37f), V(0.07f, 0.08f, 0.04f)));
        Both(side => clay.Ball(Night | Bare, V(side * 0.15f, 1.14f, 0.41f), V(0.03f, 0.055f, 0.02f)));
        clay.At(V(0, 1.12f, -0.07f), V(-8, 0, 0), () =>
        {
            // The hood is wider than the head, 0.49 against 0.4, but is set back so that its front
            // ends near Z 0.27. The mask and the eyes, which reach past that, stay uncovered.
            clay.Ball(Team, V(0, 0.04f, -0.02f), V(0.49f, 0.46f, 0.36f));
            clay.Turned(Team, V(0, 0.34f, -0.14f), (0.32f, 0.03f), (0.1f, 0.18f), (0, 0.26f));
        });
        clay.Arms(Team, 0x4A4E66, 0.1f);
        // The half turn about Z hangs the prop upside down: the plate written at Y 0.42 ends up
        // below the hand and the round end at -0.22 above it. Sideways offsets change sign as
        // well.
        clay.Hold(1, V(10, 0, 180), () =>
        {
            clay.Staff(0.5f, 0.16f, Gold, 0.05f);
            clay.Slab(Gold, V(0.1f, 0.42f, 0), 0.08f, Board(0.1f, 0.05f));
            clay.Ball(Gold, V(0, -0.22f, 0), V(0.14f, 0.14f, 0.05f));
        });
        clay.Hold(-1, Vector3.Zero, () =>
        {
            clay.Turned(0xD9A566, V(0, -0.34f, 0), (0.2f, 0.2f), (0.18f, 0.24f), (0, 0.17f), (-0.02f, 0.12f));
            clay.Ball(Red, V(0.04f, -0.14f, 0), V(0.14f, 0.09f, 0.14f));
        });
    }

    private static void HedgehogPainter(Clay clay)
    {
        const uint Fur = 0xF1D0A4, Spines = 0x8A5A3C;
        uint[] paints = [0xFF5A64, 0x5CC3FF, 0xFFD454, 0x84D84A];
        clay.Stand();
        clay.Legs(0x6B4428, Fur, 0.16f);
        clay.Robe(Team);
        clay.Slab(Cream | Bare, V(0, 0.52f, 0.34f), 0.12f, Board(0.18f, 0.2f));
        clay.Head(Fur, 0.39f, 0.34f);
        clay.Snout(Fur, wide: 0.15f);
        clay.Face(V(0, 1.13f, 0.36f), 0.16f, smiles: false);
        clay.Ball(Spines, V(0, 1.16f, -0.14f), V(0.45f, 0.4f, 0.34f));
        for (var i = 0; i < 14; i++)
        {
            // Turning by 137.5 degrees each time keeps spines from lining up in rows, while the
            // tilt grows from 22 to 22 + 13 * 6.5 = 106.5, so they spread from the middle of the
            // fan out to its edge.
            var (turn, tilt) = (i * 137.5f, 22 + i * 6.5f);
            // Every third spine is dipped in paint: i = 0, 3, 6, 9 and 12 pick entries 0, 1, 2, 3
            // and 0 again. The 4 is the length of paints, and without it i = 12 would read past
            // the end.
            var color = i % 3 == 0 ? paints[i / 3 % 4] : Spines;
            // The nesting fixes the order of the turns: a spine is tilted first, then swung around
            // the upright axis, and then the whole fan is leaned back by 38. Doing the swing
            // before the tilt would lean all of them the same way.
            clay.At(V(0, 1.14f, -0.16f), V(-38, 0, 0), () =>
                clay.At(Vector3.Zero, V(0, turn, 0), () =>
                    clay.At(Vector3.Zero, V(tilt, 0, 0), () =>
                        clay.Turned(color, V(0, 0.32f, 0), (0.28f, 0.01f), (0, 0.09f)))));
        }

        clay.At(V(0.12f, 1.5f, 0.06f), V(-16, 0, -16), () =>
        {
            clay.Ball(Team, Vector3.Zero, V(0.32f, 0.1f, 0.28f));
            clay.Ball(Team, V(0, 0.1f, 0), 0.05f);
        });
        clay.Arms(Team, Fur, 0.1f);
        clay.Hold(1, V(10, 0, -8), () =>
        {
            clay.Staff(0.95f, 0.5f);
            clay.Band(Steel, 0.92f, 0.07f, 0.14f);
            clay.Turned(0x5CC3FF, V(0, 0.96f, 0), (0.36f, 0.02f), (0.14f, 0.13f), (0, 0.07f));
        });
    }

    private static void CrescentDeer(Clay clay)
    {
        const uint Fur = 0x5F7BC4, Light = 0xDCE6FF;
        clay.Stand(0.92f, 0.8f, 0.46f, 0.2f);
        clay.Legs(0x38406E, Fur, 0.14f);
        clay.Bone = Bone.Body;
        clay.Turned(Light, V(0, 0.3f, 0), (0.6f, 0.14f), (0.4f, 0.24f), (0.04f, 0.36f), (0, 0.3f));
        clay.Cape(Team, 0.92f, 0.32f, 0.72f);
        clay.Band(Team, 0.86f, 0.27f, 0.16f);
        clay.Head(Fur, 0.36f, 0.35f);
        clay.Ball(Light | Bare, V(0, 0.99f, 0.28f), V(0.16f, 0.12f, 0.16f));
        clay.Ball(Night | Bare | Shiny, V(0, 1.04f, 0.43f), V(0.05f, 0.035f, 0.04f));
        clay.Face(V(0, 1.14f, 0.34f), 0.16f, smiles: false);
        Both(side =>
        {
            clay.At(V(side * 0.34f, 1.22f, -0.04f), V(0, 0, -side * 68), () => clay.Ball(Fur, V(0, 0.12f, 0), V(0.08f, 0.18f, 0.05f)));
            clay.Tube(
                0xE9D3A8, (V(side * 0.14f, 1.4f, -0.04f), 0.045f),
                (V(side * 0.3f, 1.62f, -0.08f), 0.045f), (V(side * 0.3f, 1.88f, -0.08f), 0.03f));
            clay.Tube(0xE9D3A8, (V(side * 0.28f, 1.6f, -0.08f), 0.035f), (V(side * 0.46f, 1.72f, -0.08f), 0.03f));
        });
        // One outline drawn counterclockwise from the lowest point: along the outer edge to the
        // tip at (0.14, 0.18), back through the inner edge, then the same on the other side.
        // Points come in mirrored pairs, so edit both. At 0.21 to each side it fits between the
        // antlers at 0.3.
        clay.Slab(
            0xFFF08A | Glow, V(0, 1.74f, -0.08f), 0.1f,
            P(0, -0.2f), P(0.16f, -0.12f), P(0.21f, 0.06f), P(0.14f, 0.18f), P(0.12f, 0.04f),
            P(0, -0.06f), P(-0.12f, 0.04f), P(-0.14f, 0.18f), P(-0.21f, 0.06f), P(-0.16f, -0.12f));
        clay.Arms(Light, Fur, 0.085f);
        clay.Hold(-1, V(0, 20, 4), () => clay.Bow(0.62f, Steel));
    }

    private static void LuckyElephant(Clay clay)
    {
        const uint Skin = 0xFFB0C4, Light = 0xFFD6E0;
        clay.Stand();
        clay.Pair(Bone.LegR, side => clay.Tube(Skin, (V(side * 0.19f, 0.4f, 0), 0.16f), (V(side * 0.2f, 0.14f, 0.02f), 0.16f)));
        clay.Bone = Bone.Body;
        clay.Ball(Skin, V(0, 0.58f, 0), V(0.4f, 0.38f, 0.36f));
        clay.Turned(Team, V(0, 0.34f, -0.02f), (0.48f, 0.22f), (0.38f, 0.37f), (0.06f, 0.45f), (0, 0.38f));
        clay.Band(Gold, 0.4f, 0.455f, 0.07f);
        clay.Head(Skin, 0.42f, 0.37f);
        clay.Face(V(0, 1.16f, 0.37f), 0.2f, smiles: false);
        clay.Tube(
            Skin, (V(0, 1.04f, 0.32f), 0.12f), (V(0, 0.86f, 0.52f), 0.1f),
            (V(0.03f, 0.82f, 0.7f), 0.08f), (V(0.06f, 0.96f, 0.8f), 0.075f));
        Both(side =>
        {
            clay.At(V(side * 0.5f, 1.14f, -0.04f), V(0, -side * 26, 0), () =>
            {
                clay.Ball(Skin, V(side * 0.06f, 0, 0), V(0.3f, 0.33f, 0.07f));
                clay.Ball(Light | Bare, V(side * 0.07f, 0, 0.05f), V(0.2f, 0.22f, 0.05f));
            });
            clay.At(V(side * 0.34f, 1.42f, 0.08f), V(-30, 0, 0), () => clay.Around(5, 0.09f, 0, _ =>
                clay.Ball(Gold, Vector3.Zero, V(0.07f, 0.04f, 0.07f))));
        });
        clay.Slab(Team, V(0, 1.46f, 0.1f), 0.1f, P(0, -0.14f), P(0.13f, 0), P(0, 0.16f), P(-0.13f, 0));
        clay.Arms(Skin, Skin, 0.12f);
        clay.Hold(1, Vector3.Zero, () =>
        {
            clay.Turned(Gold, V(0, 0, 0), (0.16f, 0.22f), (0.14f, 0.25f), (0, 0.13f), (-0.03f, 0.08f));
            // The glowing heap has radius 0.2 and fits inside the bowl's rim of 0.22. Its top,
            // 0.15 + 0.08 = 0.23, rises 0.07 above the rim at 0.16, so it can be seen from the
            // side.
            clay.Ball(0xFFF3B0 | Glow, V(0, 0.15f, 0), V(0.2f, 0.08f, 0.2f));
        });
    }

    private static void BambooPanda(Clay clay)
    {
        const uint Fur = 0xFFFDF6, Dark = 0x3C3A52;
        clay.Stand();
        clay.Legs(Dark, Dark, 0.17f);
        clay.Bone = Bone.Body;
        clay.Turned(0xFFD6E0, V(0, 0.2f, 0), (0.6f, 0.16f), (0.34f, 0.3f), (0.04f, 0.46f), (0, 0.38f));
        // The outer robe starts 0.06 higher than the pink one and has the same widest radius of
        // 0.46, so the lower robe shows as a strip beneath it.
        clay.Turned(Team, V(0, 0.26f, -0.03f), (0.58f, 0.2f), (0.34f, 0.34f), (0.06f, 0.46f), (0, 0.4f));
        clay.Band(Gold, 0.54f, 0.385f, 0.12f);
        clay.Head(Fur, 0.45f);
        Both(side => clay.At(V(side * 0.19f, 1.12f, 0.32f), V(0, 0, side * 20), () =>
            clay.Ball(Dark | Bare, Vector3.Zero, V(0.13f, 0.16f, 0.08f))));
        clay.Face(V(0, 1.12f, 0.39f), 0.18f, 0x14121F);
        clay.Ball(Dark | Bare, V(0, 1.04f, 0.38f), V(0.05f, 0.035f, 0.03f));
        clay.RoundEars(Dark, 0x5A5874, 0.14f, 0.35f, 1.42f);
        clay.Slab(0x8ED27A, V(0.12f, 1.5f, 0.04f), 0.06f, Blade(0.08f, 0.3f));
        clay.Pair(Bone.ArmR, side =>
        {
            clay.Tube(Team, (V(side * 0.22f, 0.78f, 0.02f), 0.11f), (V(side * 0.44f, 0.56f, 0.18f), 0.18f));
            clay.Ball(Dark, V(side * 0.5f, 0.52f, 0.24f), 0.1f);
        });
        clay.Hold(1, V(8, 0, -8), () =>
        {
            // Four bamboo joints start at -0.32, -0.02, 0.28 and 0.58. Each is 0.29 long on a step
            // of 0.3, which leaves a thin groove between them, and the wider ends of 0.065 against
            // 0.055 form the knots. A new length has to go with a new step.
            for (var i = 0; i < 4; i++)
                clay.Turned(0x8ED27A, V(0, -0.32f + i * 0.3f, 0), (0.29f, 0.05f), (0.26f, 0.065f), (0.03f, 0.055f), (0, 0.065f));
            clay.Slab(Leaf, V(0.04f, 0.7f, 0), 0.05f, P(0, 0), P(0.24f, 0.06f), P(0.3f, 0.2f), P(0.1f, 0.14f));
        });
    }

    private static void BannerLamb(Clay clay)
    {
        const uint Wool = 0xFFF8EA, Face = 0x6A5868;
        clay.Stand();
        clay.Legs(Face, Face, 0.15f);
        clay.Bone = Bone.Body;
        clay.Ball(Wool, V(0, 0.54f, -0.02f), V(0.39f, 0.36f, 0.36f));
        clay.Turned(Steel, V(0, 0.42f, 0.02f), (0.42f, 0.2f), (0.34f, 0.34f), (0.06f, 0.37f), (0, 0.3f));
        clay.Slab(Team, V(0, 0.64f, 0.36f), 0.08f, P(0, -0.13f), P(0.1f, 0), P(0, 0.13f), P(-0.1f, 0));
        clay.Band(Team, 0.8f, 0.36f, 0.16f);
        clay.Head(0xF6DCC8, 0.36f, 0.35f);
        clay.Face(V(0, 1.08f, 0.35f), 0.16f);
        foreach (var (x, y, z, size) in new[]
        {
            (0, 1.42f, 0, 0.27f), (-0.28f, 1.34f, 0, 0.2f), (0.28f, 1.34f, 0, 0.2f),
            (0, 1.24f, -0.24f, 0.3f), (-0.2f, 1.1f, -0.26f, 0.22f), (0.2f, 1.1f, -0.26f, 0.22f),
        })
        {
            clay.Ball(Wool, V(x, y, z), size);
        }

        Both(side => clay.At(V(side * 0.42f, 1.12f, 0), V(0, 0, side * 24), () =>
            clay.Ball(0xF6DCC8, V(0, -0.04f, 0), V(0.14f, 0.08f, 0.07f))));
        clay.Arms(Steel, 0xF6DCC8, 0.1f);
        clay.Hold(1, V(0, 0, -4), () =>
        {
            clay.Staff(1.5f, 0.4f);
            clay.Ball(Gold, V(0, 1.54f, 0), 0.08f);
            // The cloth hangs from its straight edge along the pole, from 1.1 + 0.36 = 1.46 down
            // to 0.74, below the staff's top. The point at (0.66, 0) lies further in than the two
            // at 0.86 and cuts the swallowtail.
            clay.Slab(
                Team, V(0.02f, 1.1f, 0), 0.06f,
                P(0, 0.36f), P(0, -0.36f), P(0.34f, -0.3f), P(0.86f, -0.38f),
                P(0.66f, 0), P(0.86f, 0.32f), P(0.34f, 0.4f));
            // The star shares the cloth's Z but is 0.09 thick against 0.06, so it stands out on
            // both faces of the banner.
            clay.Slab(Gold | Bare, V(0.32f, 1.12f, 0), 0.09f, Star(0.17f, 0.08f));
        });
    }

    private static void CharmTanuki(Clay clay)
    {
        const uint Fur = 0xA8805C, Mask = 0x5C4434;
        clay.Stand();
        clay.Legs(Mask, Mask, 0.17f);
        clay.Robe(Team, 0.47f);
        clay.Ball(Cream, V(0, 0.48f, 0.18f), V(0.27f, 0.24f, 0.24f));
        clay.Bone = Bone.Tail;
        clay.Tube(Fur, (V(0, 0.36f, -0.3f), 0.12f), (V(0.08f, 0.42f, -0.56f), 0.2f), (V(0.1f, 0.66f, -0.7f), 0.12f));
        clay.Head(Fur, 0.45f);
        clay.Ball(Mask | Bare, V(0, 1.12f, 0.2f), V(0.36f, 0.13f, 0.2f));
        clay.Snout(Cream, wide: 0.17f);
        clay.Face(V(0, 1.13f, 0.39f), 0.19f, smiles: false);
        clay.RoundEars(Fur, Mask, 0.13f, 0.34f, 1.4f);
        clay.At(V(0, 1.5f, 0.02f), V(-64, 0, 0), () => clay.Slab(Leaf, V(0, -0.2f, 0), 0.06f, Blade(0.17f, 0.44f)));
        clay.Pair(Bone.ArmR, side =>
        {
            clay.Tube(Team, (V(side * 0.22f, 0.78f, 0.02f), 0.1f), (V(side * 0.46f, 0.6f, 0.16f), 0.2f));
            clay.Ball(Fur, V(side * 0.54f, 0.58f, 0.24f), 0.1f);
        });
        clay.Hold(1, V(-10, 0, -14), () =>
        {
            // Spreads three charms like a hand of cards: they sit at X -0.07, 0 and 0.07 with
            // turns of 24, 0 and -24, so their tops lean apart. The step of 0.02 in Z keeps their
            // faces from lying in one plane.
            for (var i = 0; i < 3; i++)
                clay.At(V((i - 1) * 0.07f, 0.08f, i * 0.02f), V(0, 0, (1 - i) * 24), clay.Charm);
        });
    }

    private static void Charm(this Clay clay)
    {
        clay.Slab(White, V(0, 0.22f, 0), 0.04f, Board(0.08f, 0.2f));
        // The red strip's front lies at 0.02 + 0.015 = 0.035, ahead of the paper's 0.02, while its
        // back stays inside the paper. It therefore shows on the front alone.
        clay.Slab(Red | Bare, V(0, 0.24f, 0.02f), 0.03f, Board(0.03f, 0.12f));
    }

    private static void ChipmunkChief(Clay clay)
    {
        const uint Fur = 0xD08A4A;
        clay.Stand();
        clay.Legs(0x5A3A28, Fur, 0.17f);
        clay.Bone = Bone.Body;
        clay.Ball(Cream, V(0, 0.56f, 0.02f), V(0.33f, 0.36f, 0.33f));
        clay.Turned(Team, V(0, 0.36f, -0.05f), (0.5f, 0.24f), (0.38f, 0.37f), (0.06f, 0.41f), (0, 0.34f));
        clay.Band(0x5A3A28, 0.46f, 0.4f, 0.1f);
        // Added while the body is still the current bone, so the pole and its flag go with the
        // trunk. Moving these lines below the next assignment would make them wag with the tail.
        clay.Tube(Wood, (V(-0.16f, 0.6f, -0.34f), 0.03f), (V(-0.16f, 1.9f, -0.46f), 0.03f));
        clay.Slab(Team, V(0.06f, 1.66f, -0.45f), 0.05f, Board(0.2f, 0.24f));
        // Set 0.03 further back than the flag, so the star stands out behind it, and its front
        // stays buried in the cloth. It is there for a viewer who sees the chief from the back.
        clay.Slab(Gold | Bare, V(0.06f, 1.66f, -0.48f), 0.05f, Star(0.13f, 0.06f));
        clay.Bone = Bone.Tail;
        clay.Tube(
            Fur, (V(0.1f, 0.4f, -0.28f), 0.08f), (V(0.34f, 0.5f, -0.46f), 0.14f),
            (V(0.46f, 0.82f, -0.46f), 0.14f), (V(0.36f, 1.02f, -0.42f), 0.08f));
        clay.Head(Fur, 0.42f, 0.35f);
        Both(side => clay.Ball(Cream, V(side * 0.22f, 0.99f, 0.2f), V(0.22f, 0.18f, 0.2f)));
        // Here i is itself the side, with 0 for the middle stripe, so three stripes run from the
        // brow to the back of the head and spread slightly from 0.13 to 0.14.
        for (var i = -1; i <= 1; i++)
            clay.Tube(0x5A3A28 | Bare, (V(i * 0.13f, 1.44f, 0.14f), 0.03f), (V(i * 0.14f, 1.5f, -0.1f), 0.035f));
        clay.Ball(Night | Bare | Shiny, V(0, 1.07f, 0.39f), V(0.05f, 0.035f, 0.03f));
        clay.Face(V(0, 1.17f, 0.37f), 0.17f, smiles: false);
        clay.RoundEars(Fur, Cream, 0.12f, 0.3f, 1.44f);
        clay.Band(Team, 1.31f, 0.41f, 0.1f);
        clay.Arms(Fur, Fur, 0.1f);
        clay.Hold(1, V(24, 0, -8), () => clay.Sword(0.7f, 0xE0A868, DarkWood));
    }
}
