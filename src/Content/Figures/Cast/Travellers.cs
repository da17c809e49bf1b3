/*
 * Sculpts five animal figures in code and gives each a gait and a strike. The routines listed in
 * All take a Clay, set its stance with Stand, then add coloured balls, tubes, turned profiles and
 * slabs. The clay carries state between those calls: clay.Bone names the part of the skeleton
 * being shaped, so it must be set before the shapes that belong to it, and the order of the blocks
 * matters. Faces look along positive Z, and mirrored parts multiply X by a side of 1 or -1.
 */
using System.Numerics;
using static Qel.Content.Figures.Anatomy;
using static Qel.Content.Figures.Paint;

namespace Qel.Content.Figures;

/// <summary>Animals who came from far away to join the theatre.</summary>
internal static class Travellers
{
    /// <summary>
    /// The initialiser runs once, so repeated reads return the same list and the same Figure
    /// objects. Each entry passes the sculpting method itself, not finished shapes. The octopus and
    /// the walrus name a Weapon; the other three leave it at Figure's default.
    /// </summary>
    public static IReadOnlyList<Figure> All { get; } =
    [
        new(DrumKangaroo, Gait.Hopper, Strike.Slam) { Pose = Figure.Calm },
        new(RibbonRedPanda, Gait.Walker, Strike.Spin),
        new(ParcelOctopus, Gait.Waddler, Strike.Throw) { Weapon = "bomb" },
        new(AnchorWalrus, Gait.Waddler, Strike.Slam) { Weapon = "heavyhammer" },
        new(ElderYak, Gait.Heavy, Strike.Ram),
    ];

    private static void DrumKangaroo(Clay clay)
    {
        const uint Fur = 0xD98E54, Pale = 0xFFE3BE;
        clay.Stand(0.92f, 0.82f, 0.42f, 0.26f);
        clay.Pair(Bone.LegR, side =>
        {
            clay.Ball(Fur, V(side * 0.25f, 0.32f, -0.08f), V(0.17f, 0.24f, 0.22f));
            clay.Ball(Pale, V(side * 0.26f, 0.07f, 0.14f), V(0.12f, 0.075f, 0.32f));
        });
        // Tube and Ball take no bone argument, so this assignment is what ties the tube below to
        // the tail. Placed after the tube, it would leave the tail on whichever bone was set
        // before.
        clay.Bone = Bone.Tail;
        clay.Tube(
            Fur, (V(0, 0.42f, -0.26f), 0.17f), (V(0, 0.16f, -0.62f), 0.14f),
            (V(0, 0.1f, -0.98f), 0.09f), (V(0.04f, 0.26f, -1.2f), 0.05f));
        clay.Bone = Bone.Body;
        clay.Ball(Fur, V(0, 0.6f, -0.02f), V(0.35f, 0.4f, 0.31f));
        // Each pair is a height above the given point and the radius there. The jacket runs from
        // 0.42 + 0.48 = 0.9 at the neck down to 0.42, and its last pair steps in from 0.41 to 0.34
        // so that the hem turns inward instead of ending at its widest.
        clay.Turned(Team, V(0, 0.42f, -0.05f), (0.48f, 0.2f), (0.36f, 0.34f), (0.04f, 0.41f), (0, 0.34f));
        clay.Slab(White | Bare, V(0, 0.66f, -0.4f), 0.08f, Star(0.15f, 0.07f));
        // The drum is written around its own middle and then tilted as one piece. Its shell spans
        // -0.14 to 0.12 and the pale skin starts at that same 0.12, so moving one means moving the
        // other. The sticks further down repeat the tilt of 56.
        clay.At(V(0, 0.5f, 0.46f), V(56, 0, 0), () =>
        {
            clay.Turned(0x9B6BF0, V(0, -0.14f, 0), (0.26f, 0.28f), (0.24f, 0.33f), (0.02f, 0.33f), (0, 0.28f));
            clay.Turned(Pale | Bare, V(0, 0.12f, 0), (0.03f, 0.2f), (0, 0.29f));
            clay.Band(Gold, 0.11f, 0.35f, 0.07f);
            clay.Band(Gold, -0.12f, 0.35f, 0.07f);
        });
        clay.Head(Fur, 0.37f, 0.34f);
        clay.Ball(Pale, V(0, 1.02f, 0.32f), V(0.19f, 0.14f, 0.2f));
        clay.Ball(Night | Bare | Shiny, V(0, 1.08f, 0.5f), V(0.065f, 0.045f, 0.04f));
        clay.Face(V(0, 1.16f, 0.35f), 0.17f, smiles: false);
        // Mirroring across X keeps a turn about X but reverses turns about Y and Z, which is why
        // -14 stands alone while 16 and 22 are multiplied by the side.
        Both(side => clay.At(V(side * 0.2f, 1.36f, -0.06f), V(-14, -side * 16, -side * 22), () =>
        {
            clay.Ball(Fur, V(0, 0.28f, 0), V(0.13f, 0.34f, 0.08f));
            clay.Ball(0xFFB3A0 | Bare, V(0, 0.28f, 0.05f), V(0.075f, 0.25f, 0.05f));
        }));
        clay.At(V(0, 1.43f, 0.02f), V(-14, 0, 0), () =>
        {
            clay.Turned(Team, Vector3.Zero, (0.2f, 0.12f), (0.18f, 0.17f), (0.02f, 0.2f), (0, 0.16f));
            clay.Band(Gold, 0.03f, 0.21f, 0.06f);
            clay.Ball(White, V(0, 0.28f, 0), V(0.08f, 0.12f, 0.08f));
        });
        Both(side => clay.Arm(side, Fur, Fur, V(side * 0.27f, 0.82f, 0.04f), V(side * 0.45f, 0.7f, 0.26f), 0.09f));
        Both(side => clay.Hold(side, V(56, 0, side * 24), () =>
        {
            clay.Tube(Wood, (V(0, 0.04f, 0), 0.035f), (V(0, 0.46f, 0), 0.035f));
            clay.Ball(Cream, V(0, 0.52f, 0), 0.1f);
        }));
    }

    private static void RibbonRedPanda(Clay clay)
    {
        const uint Fur = 0xDB6433, Dark = 0x4A2C30;
        clay.Stand();
        clay.Legs(Dark, Dark, 0.17f);
        clay.Bone = Bone.Body;
        clay.Ball(Dark, V(0, 0.54f, 0.02f), V(0.31f, 0.35f, 0.3f));
        clay.Turned(Team, V(0, 0.32f, 0), (0.5f, 0.2f), (0.36f, 0.31f), (0.12f, 0.34f), (0.04f, 0.5f), (0, 0.46f));
        clay.Bone = Bone.Tail;
        (float X, float Y, float Z, float Size)[] rings =
        [
            (0.08f, 0.36f, -0.36f, 0.14f), (0.22f, 0.4f, -0.52f, 0.18f), (0.4f, 0.54f, -0.6f, 0.2f),
            (0.52f, 0.76f, -0.58f, 0.2f), (0.52f, 1.0f, -0.52f, 0.17f), (0.44f, 1.16f, -0.46f, 0.11f),
        ];
        // Even rings take the fur colour and odd ones the pale one, so the sixth, at the tip, is
        // pale. Neighbouring centres lie at most about 0.25 apart while their radii add up to at
        // least 0.28, which keeps the tail unbroken.
        for (var i = 0; i < rings.Length; i++)
            clay.Ball(i % 2 == 0 ? Fur : 0xF6B27A, V(rings[i].X, rings[i].Y, rings[i].Z), rings[i].Size);
        clay.Head(Fur, 0.44f, 0.36f);
        clay.Snout(White, wide: 0.16f);
        Both(side =>
        {
            clay.At(V(side * 0.19f, 1.31f, 0.31f), V(0, 0, -side * 18), () => clay.Ball(White | Bare, Vector3.Zero, V(0.1f, 0.06f, 0.05f)));
            clay.Ball(White, V(side * 0.35f, 1.01f, 0.14f), V(0.14f, 0.13f, 0.16f));
            clay.Tube(Dark | Bare, (V(side * 0.2f, 1.04f, 0.37f), 0.03f), (V(side * 0.25f, 0.9f, 0.27f), 0.03f));
        });
        clay.Face(V(0, 1.14f, 0.38f), 0.17f, smiles: false);
        clay.RoundEars(Fur, White, 0.17f, 0.35f, 1.4f);
        clay.At(V(0, 1.35f, -0.04f), V(-14, 0, 0), () => clay.Around(
            9, 0.31f, 0,
            _ => clay.At(Vector3.Zero, V(-20, 0, 38), () => clay.Slab(Gold, Vector3.Zero, 0.06f, Blade(0.07f, 0.22f))),
            22));
        clay.Arms(Dark, Dark, 0.1f);
        clay.Hold(1, V(-6, 0, -16), () =>
        {
            clay.Staff(0.62f, 0.12f, Gold, 0.03f);
            (Vector3, float)[] ribbon = [.. Enumerable.Range(0, 13).Select(i =>
            {
                var (sin, cos) = MathF.SinCos(i * 0.9f);
                // The curl grows by 0.035 a step and stops at 0.21 from the seventh point on. At i
                // = 0 it is zero, so the ribbon starts exactly above the staff.
                var wide = 0.035f * MathF.Min(i, 6);
                // Each point drifts 0.055 sideways and 0.045 back while circling by 0.9 radians,
                // about 1.7 turns over the 13 points. Since 1 - cos is not negative, no loop dips
                // below 0.64. For i = 6 the point is near (0.17, 0.72, -0.27).
                return (V(0.055f * i + wide * sin, 0.64f + wide * (1 - cos), -0.045f * i), 0.065f);
            })];
            clay.Tube(Team, ribbon);
        });
    }

    /// <summary>
    /// The eight tentacles are split over the limb bones: three on each leg and one on each arm.
    /// The leg ones therefore move in threes, while the arm ones move alone with the parcels they
    /// carry.
    /// </summary>
    private static void ParcelOctopus(Clay clay)
    {
        const uint Skin = 0xC48AF0, Pale = 0xF3DCFF;
        clay.Stand(0.62f, 0.5f, 0.34f, 0.34f);
        clay.Pair(Bone.LegR, side =>
        {
            clay.Tentacle(Skin, Pale, V(side * 0.2f, 0.34f, 0.14f), V(side * 0.3f, 0.1f, 0.44f), V(side * 0.36f, 0.14f, 0.62f));
            clay.Tentacle(Skin, Pale, V(side * 0.26f, 0.34f, -0.1f), V(side * 0.56f, 0.1f, -0.12f), V(side * 0.76f, 0.2f, -0.1f));
            clay.Tentacle(Skin, Pale, V(side * 0.14f, 0.34f, -0.2f), V(side * 0.28f, 0.1f, -0.52f), V(side * 0.4f, 0.16f, -0.7f));
        });
        clay.Bone = Bone.Body;
        clay.Ball(Skin, V(0, 0.46f, 0), V(0.36f, 0.24f, 0.32f));
        clay.Band(Team, 0.55f, 0.37f, 0.17f);
        clay.At(V(0, 0.5f, -0.32f), V(24, 0, 0), () => clay.Slab(
            Team, Vector3.Zero, 0.08f,
            P(0.2f, 0.14f), P(-0.2f, 0.14f), P(-0.28f, -0.2f), P(0, -0.12f), P(0.28f, -0.2f)));
        clay.Bone = Bone.Head;
        clay.Ball(Skin, V(0, 1.0f, -0.04f), V(0.47f, 0.44f, 0.44f));
        foreach (var (x, y, z, size) in new[] { (0.3f, 1.24f, -0.02f, 0.09f), (0.39f, 1.06f, -0.08f, 0.07f), (-0.32f, 1.2f, -0.02f, 0.1f) })
            clay.Ball(Pale | Bare, V(x, y, z), size);
        clay.Face(V(0, 0.96f, 0.39f), 0.17f, smiles: false);
        clay.Ball(Night | Bare, V(0, 0.84f, 0.385f), V(0.045f, 0.05f, 0.03f));
        clay.At(V(0.04f, 1.52f, -0.06f), V(-12, 18, 5), () => clay.Parcel(0.25f, Team, 0xFFF1DA));
        clay.Pair(Bone.ArmR, side => clay.Tentacle(
            Skin, Pale, V(side * 0.3f, 0.52f, 0.1f), V(side * 0.56f, 0.46f, 0.24f), V(side * 0.58f, 0.7f, 0.32f)));
        clay.Bone = Bone.ArmR;
        // Carry is told neither a side nor a bone, so the arm has to be chosen by hand first. Both
        // parcels sit their own size above 0.75 (0.92 - 0.17 and 0.9 - 0.15), where the tentacle
        // tips hold them; change size and height together.
        clay.Carry(V(0.6f, 0.92f, 0.34f), V(-10, 20, -10), () => clay.Parcel(0.17f, 0xFFC42E, Red));
        clay.Bone = Bone.ArmL;
        clay.Carry(V(-0.6f, 0.9f, 0.34f), V(-10, -24, 12), () => clay.Parcel(0.15f, 0x7CE0B8, White));
    }

    /// <summary>
    /// Adds to the bone that the caller has set. The ball at the end has radius 0.075 against the
    /// tube's 0.06, so it covers the tube's end completely.
    /// </summary>
    private static void Tentacle(this Clay clay, uint color, uint tip, Vector3 start, Vector3 bend, Vector3 end)
    {
        clay.Tube(color, (start, 0.13f), (bend, 0.11f), (end, 0.06f));
        clay.Ball(tip, end, 0.075f);
    }

    private static void AnchorWalrus(Clay clay)
    {
        const uint Skin = 0xA87868, Pale = 0xE8C4B0;
        clay.Stand(0.94f, 0.86f, 0.3f, 0.44f);
        clay.Pair(Bone.LegR, side => clay.Ball(Skin, V(side * 0.26f, 0.08f, 0.12f), V(0.2f, 0.09f, 0.28f)));
        clay.Bone = Bone.Tail;
        Both(side => clay.Ball(Skin, V(side * 0.16f, 0.1f, -0.6f), V(0.18f, 0.07f, 0.24f)));
        clay.Bone = Bone.Body;
        clay.Ball(Skin, V(0, 0.52f, -0.04f), V(0.42f, 0.46f, 0.4f));
        clay.Turned(Team, V(0, 0.24f, -0.04f), (0.7f, 0.26f), (0.5f, 0.46f), (0.24f, 0.54f), (0.02f, 0.56f), (0, 0.48f));
        clay.Slab(Cream | Bare, V(0, 0.52f, 0.49f), 0.06f, Board(0.03f, 0.24f));
        for (var i = 0; i < 3; i++)
            clay.Ball(Gold, V(0.1f, 0.7f - 0.17f * i, 0.5f - 0.01f * i), 0.045f);
        clay.Head(Skin, 0.42f, 0.37f);
        Both(side =>
        {
            clay.Ball(Pale, V(side * 0.13f, 0.99f, 0.36f), V(0.18f, 0.14f, 0.14f));
            clay.At(V(side * 0.13f, 0.9f, 0.42f), V(8, 0, side * 5), () =>
                clay.Turned(White, Vector3.Zero, (0.02f, 0.065f), (-0.22f, 0.05f), (-0.42f, 0.01f)));
            for (var i = 0; i < 2; i++)
                clay.Ball(0x7A5044 | Bare, V(side * (0.12f + 0.08f * i), 1.0f - 0.04f * i, 0.49f - 0.03f * i), 0.018f);
        });
        clay.Ball(Night | Bare | Shiny, V(0, 1.08f, 0.46f), V(0.075f, 0.05f, 0.05f));
        clay.Face(V(0, 1.18f, 0.36f), 0.19f, smiles: false);
        clay.At(V(0, 1.32f, -0.06f), V(-18, 0, 0), () =>
        {
            clay.Turned(Team | Shiny, Vector3.Zero, (0.32f, 0.14f), (0.28f, 0.26f), (0.06f, 0.38f), (0, 0.36f));
            clay.Ball(Team | Shiny, V(0, 0, -0.1f), V(0.5f, 0.05f, 0.54f));
            clay.Ball(Gold, V(0, 0.18f, 0.34f), V(0.07f, 0.07f, 0.04f));
        });
        clay.Arm(-1, Team, Skin, V(-0.44f, 0.86f, 0), V(-0.64f, 0.6f, 0.18f), 0.15f);
        clay.Arm(1, Team, Skin, V(0.44f, 0.86f, 0), V(0.66f, 0.64f, 0.2f), 0.15f);
        // The arm on side 1 is shaped last and the anchor follows with no bone set in between, so
        // keep that order. Anchor is passed as a method bound to this clay, and draws around the
        // grip as its origin.
        clay.Carry(V(0.76f, 0.62f, 0.32f), V(12, 24, -12), clay.Anchor);
    }

    /// <summary>Held by its ring, with its flukes up.</summary>
    internal static void Anchor(this Clay clay)
    {
        const uint Iron = 0x8FA0C4 | Shiny;
        clay.Tube(Iron, (V(0, -0.3f, 0), 0.055f), (V(0, 0.96f, 0), 0.065f));
        clay.Tube(Wood, (V(-0.2f, -0.12f, 0), 0.045f), (V(0.2f, -0.12f, 0), 0.045f));
        clay.Tube(
            Iron, (V(-0.42f, 0.56f, 0), 0.05f), (V(-0.3f, 0.82f, 0), 0.075f),
            (V(0, 0.98f, 0), 0.085f), (V(0.3f, 0.82f, 0), 0.075f), (V(0.42f, 0.56f, 0), 0.05f));
        Both(side => clay.At(V(side * 0.42f, 0.54f, 0), V(0, 0, side * 26), () =>
            clay.Slab(Iron, Vector3.Zero, 0.1f, P(0, -0.17f), P(0.13f, 0.08f), P(-0.13f, 0.08f))));
    }

    private static void ElderYak(Clay clay)
    {
        const uint Fur = 0x8A5E46, Dark = 0x6E4634, Horn = 0xF6E8CE;
        clay.Stand(0.9f, 0.7f, 0.36f, 0.26f);
        clay.Skeleton[Bone.Head] = V(0, 0.78f, 0.34f);
        clay.Pair(Bone.LegR, side => clay.Tube(Dark, (V(side * 0.22f, 0.3f, -0.3f), 0.13f), (V(side * 0.22f, 0.08f, -0.3f), 0.13f)));
        clay.Pair(Bone.ArmR, side =>
        {
            // Pair switches clay.Bone for each side, so reading it here writes the left and the
            // right joint with one line. The arm bones serve as forelegs, and their joints are
            // moved to Z 0.24, above the tubes below.
            clay.Skeleton[clay.Bone] = V(side * 0.22f, 0.36f, 0.24f);
            clay.Tube(Dark, (V(side * 0.22f, 0.3f, 0.24f), 0.13f), (V(side * 0.22f, 0.08f, 0.24f), 0.13f));
        });
        clay.Bone = Bone.Body;
        // The function reshapes points of a unit ball before they are scaled, so -0.7 is a share
        // of the half-height. The belly is cut flat at 0.68 - 0.7 * 0.56 = 0.288 instead of
        // bulging down to 0.12 between the legs.
        clay.Ball(Fur, V(0, 0.68f, -0.06f), V(0.52f, 0.56f, 0.66f), p => p with { Y = MathF.Max(p.Y, -0.7f) });
        // Its wool hangs down to the ground in locks.
        for (var i = 0; i < 16; i++)
        {
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / 16);
            // Locks stand on an ellipse centred on the body, starting half a step round so that
            // none hangs right at the front. Colours alternate, and the even count of 16 keeps
            // that pattern whole where the ring closes. The lower ends cycle through heights 0.06,
            // 0.11 and 0.16.
            clay.Turned(
                i % 2 == 0 ? Fur : 0x7C523Cu, V(0.42f * sin, 0, 0.56f * cos - 0.06f),
                (0.5f, 0.1f), (0.34f, 0.15f), (0.06f + 0.05f * (i % 3), 0.01f));
        }

        // The quarter turn about X lays the profile along the back, so it wraps the body like a
        // barrel. Its radius of 0.575 clears the body's half-width of 0.52, and the 0.42 ends tuck
        // the edges under the wool.
        clay.At(V(0, 0.72f, -0.16f), V(90, 0, 0), () =>
            clay.Turned(Team, Vector3.Zero, (0.33f, 0.42f), (0.29f, 0.575f), (-0.25f, 0.575f), (-0.29f, 0.42f)));
        Both(side => Both(end => clay.Ball(Gold, V(side * 0.55f, 0.5f, -0.14f + end * 0.2f), 0.07f)));
        clay.Bone = Bone.Tail;
        clay.Tube(Cream, (V(0, 0.8f, -0.66f), 0.07f), (V(0, 0.6f, -0.84f), 0.12f), (V(0, 0.32f, -0.84f), 0.06f));
        clay.Bone = Bone.Head;
        // Moves the whole head forward and slightly down, so the numbers inside can keep the
        // heights of an upright figure: the skull at (0, 1.1, 0) ends up at (0, 1.04, 0.46).
        clay.At(V(0, -0.06f, 0.46f), Vector3.Zero, () =>
        {
            clay.Ball(Fur, V(0, 1.1f, 0), V(0.4f, 0.36f, 0.36f));
            clay.Ball(Horn, V(0, 0.95f, 0.28f), V(0.24f, 0.17f, 0.17f));
            Both(side => clay.Ball(Dark | Bare, V(side * 0.09f, 0.98f, 0.44f), V(0.035f, 0.045f, 0.02f)));
            clay.Ball(0xF0D2AE | Bare, V(-0.2f, 1.1f, 0.27f), V(0.14f, 0.16f, 0.1f));
            clay.Ball(Night | Bare | Shiny, V(-0.2f, 1.09f, 0.33f), V(0.078f, 0.122f, 0.06f));
            Both(side => clay.Ball(Blush, V(side * 0.33f, 0.96f, 0.25f), V(0.075f, 0.045f, 0.05f)));
            // The other eye sleeps behind the fringe.
            foreach (var (x, y, size) in new[]
            {
                (0.22f, 1.22f, 0.2f), (0.04f, 1.38f, 0.17f), (0.21f, 1.07f, 0.14f), (-0.15f, 1.41f, 0.14f),
            })
            {
                clay.Ball(0xB07E5C, V(x, y, 0.27f), V(size, size * 0.95f, 0.13f));
            }

            Both(side =>
            {
                clay.Tube(
                    Horn, (V(side * 0.3f, 1.34f, -0.04f), 0.1f), (V(side * 0.6f, 1.36f, -0.02f), 0.09f),
                    (V(side * 0.74f, 1.58f, 0.04f), 0.06f), (V(side * 0.66f, 1.78f, 0.08f), 0.03f));
                clay.At(V(side * 0.4f, 1.14f, -0.06f), V(0, 0, side * 22), () =>
                    clay.Ball(Dark, V(side * 0.08f, 0, 0), V(0.18f, 0.08f, 0.07f)));
            });
            clay.At(V(0, 1.44f, -0.06f), V(-12, 0, 0), () =>
            {
                clay.Turned(Team, Vector3.Zero, (0.24f, 0.05f), (0.16f, 0.18f), (0, 0.26f), (-0.02f, 0.2f));
                clay.Ball(Gold, V(0, 0.28f, 0), 0.09f);
            });
            clay.Ball(Gold, V(0, 0.68f, 0.28f), V(0.13f, 0.14f, 0.13f));
        });
    }
}
