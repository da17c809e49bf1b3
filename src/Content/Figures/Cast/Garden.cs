/*
 * Sculpts the plant figures and lists them with the way each one walks and strikes. All is the way
 * in: it hands each private sculpting method to a Figure, for some with a weapon. Such a method
 * gets a Clay, calls Stand first, and then adds legs, body, head and arms. The current bone of the
 * Clay is shared state, and shapes go to the bone that is current when they are added, so the
 * order of statements matters as much as the numbers. SpottedCap and Boughs are parts that are
 * used twice, and every figure wears some Team paint.
 */
using System.Numerics;
using static Qel.Content.Figures.Anatomy;
using static Qel.Content.Figures.Paint;

namespace Qel.Content.Figures;

/// <summary>What grows: mushrooms, nuts, fruit.</summary>
internal static class Garden
{
    /// <summary>
    /// The sculpting methods are private, so a new figure cannot be reached from outside until it
    /// has an entry here. Weapon and ComesOut are set only on the entries that need them.
    /// </summary>
    public static IReadOnlyList<Figure> All { get; } =
    [
        new(MushroomKnight, Gait.Walker, Strike.Slash),
        new(AcornArcher, Gait.Walker, Strike.Shoot),
        new(PumpkinBomber, Gait.Walker, Strike.Throw) { Weapon = "bomb" },
        new(Sproutling, Gait.Walker, Strike.Ram) { Weapon = "tap", ComesOut = true },
        new(MushroomSage, Gait.Walker, Strike.Cast) { Weapon = "rod" },
        new(DandelionBoy, Gait.Floater, Strike.Cast),
        new(StrawberryQueen, Gait.Waddler, Strike.Throw) { Weapon = "knife" },
        new(SaplingSprite, Gait.Hopper, Strike.Cast) { Weapon = "rod" },
        new(FirArcher, Gait.Hopper, Strike.Shoot),
    ];

    private static void MushroomKnight(Clay clay)
    {
        const uint Tunic = 0x4F5FB8;
        clay.Stand();
        clay.Legs(0x8A5A3C, Cream);
        clay.Bone = Bone.Body;
        clay.Turned(Tunic, V(0, 0.3f, 0), (0.58f, 0.2f), (0.3f, 0.32f), (0.04f, 0.41f), (0, 0.34f));
        // The belt has to be wider than the tunic under it: at height 0.5 the tunic is about 0.355
        // wide from its axis, and the belt 0.38. The buckle sits at the same height and nearly the
        // same reach, so the three numbers change together.
        clay.Band(Wood, 0.5f, 0.38f);
        clay.Ball(Gold, V(0, 0.5f, 0.37f), V(0.09f, 0.08f, 0.05f));
        clay.Band(0xFF9A3D, 0.84f, 0.28f, 0.16f);
        clay.Bone = Bone.Head;
        clay.Ball(0xFFE7CB, V(0, 1.14f, 0), V(0.42f, 0.36f, 0.38f));
        clay.Face(V(0, 1.1f, 0.37f));
        clay.At(V(0, 1.3f, -0.08f), V(-18, 0, 0), () => clay.SpottedCap(Team | Shiny));
        clay.Arm(1, Tunic, Cream, V(0.26f, 0.76f, 0.02f), V(0.5f, 0.62f, 0.18f));
        // No bone is named for the sword or the shield, so each takes the one current at this
        // point. Keep each right after its own arm. The place is near the end of the arm, and has
        // to follow if the arm is moved.
        clay.At(V(0.6f, 0.58f, 0.24f), V(31, 6, -9), () =>
        {
            clay.Slab(Steel, V(0, 0.58f, 0), 0.09f, P(0.1f, -0.45f), P(0.12f, 0.3f), P(0, 0.5f), P(-0.12f, 0.3f), P(-0.1f, -0.45f));
            clay.Ball(Gold, V(0, 0.12f, 0), V(0.2f, 0.06f, 0.07f));
        });
        clay.Arm(-1, Tunic, Cream, V(-0.26f, 0.76f, 0.02f), V(-0.44f, 0.62f, 0.2f));
        clay.At(V(-0.52f, 0.6f, 0.36f), V(3, -23, 0), () =>
        {
            clay.Ball(Gold, Vector3.Zero, V(0.33f, 0.33f, 0.07f));
            clay.Ball(Team, V(0, 0, 0.035f), V(0.25f, 0.25f, 0.07f));
            clay.Slab(Cream | Bare, V(0, 0, 0.1f), 0.05f, Star(0.16f, 0.075f));
        });
    }

    /// <summary>
    /// Built around its own origin at the brim, so the caller picks place and tilt with At. The
    /// spots lie on the profile of the cap: at height 0.34 the cap has a radius of about 0.62, and
    /// the spots there reach out 0.6. If the profile changes, the table must follow, or spots sink
    /// in or float.
    /// </summary>
    private static void SpottedCap(this Clay clay, uint color)
    {
        clay.Turned(color, Vector3.Zero, (0.6f, 0.14f), (0.53f, 0.38f), (0.36f, 0.61f), (0.14f, 0.75f), (0, 0.72f), (-0.02f, 0.4f));
        clay.Turned(0xFFE2B8 | Bare, V(0, -0.02f, 0), (0.01f, 0.62f), (-0.04f, 0.6f));
        (float Turn, float Y, float Out, float Size)[] spots =
            [
                (6, 0.5f, 0.36f, 0.17f), (74, 0.34f, 0.6f, 0.15f), (149, 0.46f, 0.44f, 0.15f),
                (223, 0.36f, 0.58f, 0.16f), (298, 0.33f, 0.6f, 0.15f),
            ];
        foreach (var (turn, y, reach, size) in spots)
        {
            // Turns to the side first, then steps out and up, then tips the flat spot to fit the
            // slope. The tilt grows with the reach: 0.36 gives 32 degrees near the top, 0.6 gives
            // 54 near the brim.
            clay.At(Vector3.Zero, V(0, turn, 0), () => clay.At(V(0, y, reach), V(90 * reach, 0, 0), () =>
                clay.Ball(Cream | Bare, Vector3.Zero, V(size, 0.06f, size))));
        }
    }

    private static void AcornArcher(Clay clay)
    {
        const uint Skin = 0xF0C48E;
        clay.Stand();
        clay.Legs(DarkWood, 0xE9C08C, 0.16f);
        clay.Bone = Bone.Body;
        clay.Turned(Leaf, V(0, 0.28f, 0), (0.6f, 0.16f), (0.34f, 0.3f), (0.03f, 0.4f), (0, 0.32f));
        clay.Band(Team, 0.81f, 0.32f, 0.2f);
        clay.Cape(Team, 0.86f, 0.28f, 0.66f);
        clay.Bone = Bone.Head;
        // Narrows the face towards the chin. Points above the middle keep their width because of
        // the Max, while one at Y = -0.5 loses 6 percent of its X.
        clay.Ball(Skin, V(0, 1.12f, 0), V(0.4f, 0.37f, 0.38f), p => p with { X = p.X * (1 - 0.12f * MathF.Max(0, -p.Y)) });
        clay.Face(V(0, 1.08f, 0.37f), 0.155f);
        clay.At(V(0, 1.22f, -0.06f), V(-19, 0, 0), () =>
        {
            clay.Turned(
                0x9A6233, Vector3.Zero,
                (0.42f, 0.12f), (0.36f, 0.3f), (0.2f, 0.46f), (0.04f, 0.52f), (-0.06f, 0.46f), (-0.08f, 0.3f));
            clay.Band(Team, 0.07f, 0.55f, 0.14f);
            clay.Tube(DarkWood, (V(0, 0.4f, 0), 0.07f), (V(0.03f, 0.58f, -0.03f), 0.05f));
            clay.At(V(0.4f, 0.2f, -0.1f), V(-6, 29, -26), () =>
                clay.Slab(Team, V(0, 0.2f, 0), 0.06f, P(0, 0.42f), P(-0.13f, 0.14f), P(0, -0.16f), P(0.13f, 0.14f)));
        });
        // The arm that holds the bow is made last, with the bow right behind it, as the bow names
        // no bone of its own.
        clay.Arm(1, Leaf, Skin, V(0.2f, 0.74f, 0.02f), V(0.36f, 0.6f, 0.22f), 0.1f);
        clay.Arm(-1, Leaf, Skin, V(-0.2f, 0.74f, 0.04f), V(-0.4f, 0.66f, 0.26f), 0.1f);
        clay.At(V(-0.46f, 0.66f, 0.36f), V(0, 29, 6), () => clay.Bow(0.55f));
    }

    private static void PumpkinBomber(Clay clay)
    {
        // The colour and its flags share one number, so eyes and mouth get the same glow from a
        // single constant.
        const uint Coat = 0x5C4A86, Eyes = 0xFFF08A | Bare | Glow;
        clay.Stand();
        clay.Legs(0x4A3A5E, Leaf, 0.17f);
        clay.Bone = Bone.Body;
        clay.Turned(Coat, V(0, 0.28f, 0), (0.58f, 0.18f), (0.32f, 0.3f), (0.03f, 0.38f), (0, 0.3f));
        clay.Band(Team, 0.82f, 0.34f, 0.2f);
        clay.Bone = Bone.Head;
        // The ribs take turns in two shades by their index. The u suffixes are needed: without
        // them the choice has type int, which does not turn into uint by itself.
        clay.Around(7, 0.2f, 1.2f, i => clay.Ball(i % 2 == 0 ? 0xFF8A24u : 0xFFA23Au, Vector3.Zero, V(0.27f, 0.41f, 0.33f)), 26);
        // Only the X of the place and the turn follow the side, so the eyes mirror each other and
        // each looks a little outwards along the curve of the pumpkin.
        Both(side => clay.At(V(side * 0.2f, 1.25f, 0.5f), V(-9, side * 20, 0), () =>
            clay.Slab(Eyes, Vector3.Zero, 0.08f, P(0.11f, -0.08f), P(0, 0.13f), P(-0.11f, -0.08f))));
        clay.At(V(0, 1.05f, 0.5f), V(17, 0, 0), () => clay.Slab(
            Eyes, Vector3.Zero, 0.07f,
            P(0.2f, 0.05f), P(0, 0), P(-0.2f, 0.05f), P(-0.08f, -0.08f), P(0.08f, -0.08f)));
        clay.At(V(0, 1.5f, -0.1f), V(-17, 0, 7), () =>
        {
            clay.Turned(Team, Vector3.Zero, (0.05f, 0.2f), (0.03f, 0.42f), (-0.03f, 0.42f), (-0.05f, 0.2f));
            clay.Turned(Team, Vector3.Zero, (0.42f, 0.26f), (0.4f, 0.3f), (0.02f, 0.25f), (0, 0.2f));
            clay.Band(Gold, 0.1f, 0.29f);
        });
        clay.Arm(-1, Coat, 0x8EDB5A, V(-0.22f, 0.76f, 0.04f), V(-0.42f, 0.58f, 0.2f), 0.1f);
        clay.Arm(1, Coat, 0x8EDB5A, V(0.22f, 0.76f, 0.04f), V(0.48f, 0.66f, 0.22f), 0.1f);
        // The bomb rests above the right hand, which ends at (0.48, 0.66, 0.22), so a change to
        // that arm needs the same change here.
        clay.Carry(V(0.6f, 0.86f, 0.3f), Vector3.Zero, () => clay.Bomb(0.22f));
    }

    private static void Sproutling(Clay clay)
    {
        const uint Seed = 0xD9A566;
        clay.Stand(0.6f, 0.52f, 0.22f, 0.34f);
        clay.Pair(Bone.LegR, side => clay.Ball(DarkWood, V(side * 0.18f, 0.1f, 0.06f), V(0.14f, 0.11f, 0.19f)));
        clay.Bone = Bone.Body;
        // The reverse of the acorn's chin: here the upper half gets narrower, by 6 percent at Y =
        // 0.5, so that the seed runs up to a point below its sprout.
        clay.Ball(Seed, V(0, 0.62f, 0), V(0.47f, 0.5f, 0.42f), p => p with { X = p.X * (1 - 0.12f * MathF.Max(0, p.Y)) });
        clay.Ball(0xF1D0A4 | Bare, V(0, 0.58f, 0.12f), V(0.36f, 0.36f, 0.31f));
        clay.Band(Team, 0.36f, 0.44f, 0.14f);
        // The seed is body and head in one, so the face goes on the body bone. The head bone gets
        // just the stalk and its two leaves, and a nod moves the sprout and not the face.
        clay.Face(V(0, 0.66f, 0.42f), 0.17f);
        clay.Bone = Bone.Head;
        clay.Tube(0x4E9A34, (V(0, 1.06f, -0.02f), 0.05f), (V(0, 1.24f, -0.04f), 0.045f));
        Both(side => clay.At(V(0, 1.22f, -0.05f), V(-30, side * 16, -side * 66), () =>
            clay.Slab(Team, Vector3.Zero, 0.09f, Blade(0.22f, 0.6f))));
        clay.Arm(-1, Seed, Seed, V(-0.4f, 0.56f, 0.06f), V(-0.52f, 0.48f, 0.18f), 0.09f);
        clay.Arm(1, Seed, Seed, V(0.4f, 0.56f, 0.06f), V(0.52f, 0.48f, 0.18f), 0.09f);
        clay.At(V(0.58f, 0.46f, 0.26f), V(26, 0, -14), () =>
        {
            clay.Staff(0.5f, 0.16f, 0xC98A4E);
            clay.Ball(0xC98A4E, V(0, 0.6f, 0), V(0.13f, 0.17f, 0.07f));
        });
    }

    private static void MushroomSage(Clay clay)
    {
        const uint Robe = 0x6B5A9E;
        clay.Stand();
        clay.Legs(0x4A3A5E, Cream, 0.15f);
        clay.Robe(Robe, 0.46f);
        clay.Head(0xFFE7CB, 0.4f, 0.36f);
        clay.Face(V(0, 1.14f, 0.36f), 0.16f, smiles: false);
        clay.Turned(White, V(0, 0.98f, 0.2f), (0.1f, 0.2f), (0, 0.28f), (-0.2f, 0.24f), (-0.46f, 0.1f), (-0.6f, 0.01f));
        // Each half of the moustache starts 0.05 from the middle with a radius of 0.05, so the
        // halves just meet. The gold rims leave a small gap there, which the nose below covers.
        Both(side =>
        {
            clay.Tube(
                White, (V(side * 0.05f, 1.03f, 0.4f), 0.05f),
                (V(side * 0.2f, 1.02f, 0.38f), 0.05f), (V(side * 0.3f, 0.92f, 0.32f), 0.02f));
            clay.Tube(
                Gold | Bare, (V(side * 0.06f, 1.1f, 0.43f), 0.015f),
                (V(side * 0.16f, 1.04f, 0.44f), 0.015f), (V(side * 0.27f, 1.1f, 0.4f), 0.015f));
        });
        clay.Ball(0xFFC9A8, V(0, 1.09f, 0.4f), 0.06f);
        clay.At(V(0, 1.3f, -0.08f), V(-20, 0, 4), () => clay.SpottedCap(Team));
        clay.Arms(Robe, Cream);
        // Hold gets a tilt but no place, so the arms come first. Shapes inside count from the
        // grip: this staff runs from 0.5 below the hand to 0.9 above it, and its drops hang from
        // the bent end.
        clay.Hold(1, V(6, 0, -6), () =>
        {
            clay.Tube(
                DarkWood, (V(0, -0.5f, 0), 0.045f), (V(0.03f, 0.2f, 0), 0.05f),
                (V(-0.04f, 0.7f, 0), 0.05f), (V(0.08f, 0.9f, 0), 0.05f), (V(0.2f, 0.84f, 0), 0.04f));
            clay.Ball(0x9CF07A | Shiny, V(0.2f, 0.72f, 0), V(0.12f, 0.15f, 0.12f));
            clay.Ball(0x9CF07A | Shiny, V(0.2f, 0.48f, 0), V(0.05f, 0.08f, 0.05f));
        });
    }

    private static void DandelionBoy(Clay clay)
    {
        const uint Fluff = 0xFFFFFF;
        clay.Stand();
        clay.Legs(Leaf, 0xF0C48E, 0.13f);
        clay.Bone = Bone.Body;
        clay.Turned(Team, V(0, 0.34f, 0), (0.5f, 0.14f), (0.3f, 0.26f), (0.06f, 0.3f), (0, 0.26f));
        // A blade points up, so a tilt of 164 degrees makes it hang down, 16 degrees off the
        // vertical, as a petal of the skirt.
        clay.Around(7, 0.27f, 0.42f, _ => clay.At(Vector3.Zero, V(164, 0, 0), () =>
            clay.Slab(Team, Vector3.Zero, 0.06f, Blade(0.13f, 0.3f))));
        clay.Head(0xF7D3A6, 0.36f, 0.33f);
        clay.Face(V(0, 1.08f, 0.33f), 0.15f);
        clay.Ball(Fluff, V(0, 1.24f, -0.12f), V(0.46f, 0.42f, 0.38f));
        for (var i = 0; i < 12; i++)
        {
            // A step of 2.4 radians is close to the golden angle, so the tufts spiral down without
            // lining up in columns.
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            // Falls from 1 at the crown to just under 0 for the last tuft, so only the upper half
            // of the head is covered. It must stay between -1 and 1, or the root below gives NaN;
            // keep the 12 here equal to the count of the loop.
            var y = 1 - i / 12f * 1.1f;
            var ring = MathF.Sqrt(1 - y * y);
            // Places the tuft on an ellipsoid nearly the same as the ball of fluff above. If that
            // ball is moved or resized, these numbers go with it.
            clay.Ball(i % 3 == 0 ? 0xFFF3D0 : Fluff, V(0.45f * ring * sin, 1.26f + 0.42f * y, -0.14f + 0.36f * ring * cos), 0.12f);
        }

        clay.Arms(Team, 0xF7D3A6, 0.08f);
        clay.Hold(1, V(0, 0, 6), () =>
        {
            clay.Staff(1.3f, 0.2f, 0xC9B07A, 0.025f);
            // Around sets its copies about the local origin, so At first moves that origin to the
            // top of the stem. The tilt of 58 degrees then opens the nine seeds like an umbrella.
            clay.At(V(0, 1.3f, 0), Vector3.Zero, () => clay.Around(9, 0.04f, 0, i => clay.At(Vector3.Zero, V(58, 0, 0), () =>
            {
                clay.Tube(Fluff, (Vector3.Zero, 0.02f), (V(0, 0.42f, 0), 0.015f));
                clay.Ball(Fluff, V(0, 0.46f, 0), V(0.1f, 0.05f, 0.1f));
            })));
        });
    }

    private static void StrawberryQueen(Clay clay)
    {
        const uint Berry = 0xF0445A | Shiny;
        clay.Stand();
        clay.Legs(0xB02447, Cream, 0.14f);
        clay.Bone = Bone.Body;
        clay.Turned(Team, V(0, 0.14f, 0), (0.62f, 0.2f), (0.5f, 0.27f), (0.3f, 0.52f), (0.06f, 0.62f), (0, 0.54f));
        clay.Around(10, 0.58f, 0.22f, _ => clay.Ball(White, Vector3.Zero, V(0.14f, 0.08f, 0.06f)));
        clay.Turned(White, V(0, 0.8f, 0), (0.08f, 0.22f), (0.04f, 0.4f), (-0.02f, 0.42f), (-0.06f, 0.24f));
        clay.Bone = Bone.Head;
        // Widens the top and narrows the bottom in X and Z alike, which gives the berry its shape:
        // the factor is 1.1 at Y = 0.5 and 0.9 at Y = -0.5.
        clay.Ball(Berry, V(0, 1.16f, 0), V(0.44f, 0.42f, 0.4f), p => p with { X = p.X * (1 + 0.2f * p.Y), Z = p.Z * (1 + 0.2f * p.Y) });
        clay.Ball(0xFFE0D0 | Bare, V(0, 1.12f, 0.14f), V(0.32f, 0.27f, 0.27f));
        clay.Face(V(0, 1.14f, 0.4f), 0.16f);
        for (var i = 0; i < 9; i++)
        {
            // The angles run from 1.1 to 5.1 radians, about 63 to 292 degrees, with 0 at the
            // front. The seeds therefore go around the sides and back and leave the face free.
            var (sin, cos) = MathF.SinCos(1.1f + i * 0.5f);
            // The remainder lifts every second seed by 0.14, so they form a zigzag and not one
            // line.
            clay.Ball(0xFFE38A | Bare, V(0.41f * sin, 1.1f + 0.14f * (i % 2), 0.38f * cos), V(0.03f, 0.045f, 0.03f));
        }

        clay.At(V(0, 1.54f, 0), V(-12, 0, 0), () =>
        {
            // At 102 degrees the leaves lie 12 degrees below the level and drape over the berry.
            clay.Around(6, 0.06f, 0, _ => clay.At(Vector3.Zero, V(102, 0, 0), () =>
                clay.Slab(Leaf, Vector3.Zero, 0.07f, Blade(0.13f, 0.42f))));
            clay.At(V(0, 0.06f, 0), Vector3.Zero, () => clay.Crown(0.17f));
        });
        clay.Arms(Team, 0xFFE0D0, 0.09f);
        clay.Hold(1, V(14, 0, -10), () =>
        {
            clay.Staff(0.6f, 0.3f, Steel, 0.035f);
            // Runs over -1, 0 and 1 so that the index is also the side: the middle prong stands
            // straight and the outer two spread from 0.09 to 0.1.
            for (var i = -1; i <= 1; i++)
                clay.Tube(Steel, (V(i * 0.09f, 0.62f, 0), 0.03f), (V(i * 0.1f, 0.9f, 0), 0.025f));
            clay.Ball(Steel, V(0, 0.62f, 0), V(0.15f, 0.05f, 0.05f));
        });
    }

    private static void SaplingSprite(Clay clay)
    {
        const uint Bark = 0xC49A6C;
        clay.Stand(0.74f, 0.64f, 0.34f, 0.22f);
        // The legs start at 0.36, inside the trunk, whose lower edge is at 0.28, so no gap opens
        // at the hip when they swing.
        clay.Pair(Bone.LegR, side => clay.Tube(Bark, (V(side * 0.13f, 0.36f, 0), 0.08f), (V(side * 0.15f, 0.08f, 0.03f), 0.11f)));
        clay.Bone = Bone.Body;
        clay.Turned(Bark, V(0, 0.28f, 0), (0.48f, 0.18f), (0.4f, 0.25f), (0.06f, 0.28f), (0, 0.22f));
        clay.Band(Team, 0.44f, 0.29f, 0.14f);
        clay.Bone = Bone.Head;
        clay.Ball(Bark, V(0, 0.98f, 0), V(0.36f, 0.33f, 0.33f));
        clay.Face(V(0, 0.98f, 0.32f), 0.15f);
        clay.Tube(0x8A6A3C, (V(0, 1.26f, -0.02f), 0.07f), (V(0.02f, 1.5f, -0.06f), 0.05f));
        Both(side => clay.At(V(0, 1.36f, -0.04f), V(-24, 0, -side * 62), () => clay.Slab(Leaf, Vector3.Zero, 0.07f, Blade(0.13f, 0.44f))));
        clay.At(V(0.02f, 1.56f, -0.06f), V(-34, 0, 0), () =>
        {
            clay.Around(6, 0.2f, 0, _ => clay.Ball(Team, Vector3.Zero, V(0.15f, 0.06f, 0.17f)));
            clay.Ball(0xFFE15A, V(0, 0.05f, 0), V(0.12f, 0.08f, 0.12f));
        });
        clay.Arm(-1, Bark, Leaf, V(-0.2f, 0.64f, 0.02f), V(-0.4f, 0.56f, 0.16f), 0.065f);
        clay.Arm(1, Bark, Leaf, V(0.2f, 0.64f, 0.02f), V(0.4f, 0.56f, 0.16f), 0.065f);
    }

    private static void FirArcher(Clay clay)
    {
        const uint Bark = 0xB0764A, Needles = 0x3F9A6B, Tips = 0x6FC48A;
        clay.Stand(0.72f, 0.62f, 0.3f, 0.3f);
        clay.Pair(Bone.LegR, side => clay.Tube(Bark, (V(side * 0.13f, 0.32f, 0), 0.085f), (V(side * 0.15f, 0.08f, 0.03f), 0.115f)));
        clay.Bone = Bone.Body;
        clay.Boughs(Needles, Tips, 0.2f, 0.56f, 0.5f);
        clay.Band(Team, 0.62f, 0.4f, 0.18f);
        clay.Bone = Bone.Head;
        // The lower storey starts at 0.2 and is 0.5 high, so its tip is at 0.7, just where this
        // one begins. Each storey has its own bone, so the upper one moves with the face.
        clay.Boughs(Needles, Tips, 0.7f, 0.5f, 0.62f);
        clay.Ball(0xF3D0A0, V(0, 0.92f, 0.2f), V(0.3f, 0.25f, 0.26f));
        clay.Face(V(0, 0.94f, 0.44f), 0.13f);
        clay.At(V(0, 1.16f, -0.02f), V(-7, 0, 0), () =>
        {
            clay.Turned(Team, Vector3.Zero, (0.64f, 0.04f), (0.1f, 0.38f), (0, 0.42f), (-0.02f, 0.3f));
            clay.Band(Gold, 0.03f, 0.425f, 0.1f);
            clay.Slab(0xFFE15A | Glow, V(0, 0.74f, 0), 0.12f, Star(0.22f, 0.1f));
        });
        foreach (var (x, y, z) in new[] { (0.36f, 0.62f, 0.34f), (-0.42f, 0.36f, 0.3f), (0.1f, 0.34f, 0.48f), (-0.3f, 0.8f, 0.34f) })
            clay.Ball(0xFFC42E | Shiny, V(x, y, z), 0.07f);
        clay.Arm(1, Bark, Leaf, V(0.34f, 0.62f, 0.08f), V(0.5f, 0.58f, 0.24f), 0.065f);
        clay.Arm(-1, Bark, Leaf, V(-0.34f, 0.62f, 0.08f), V(-0.52f, 0.62f, 0.28f), 0.065f);
        clay.At(V(-0.58f, 0.62f, 0.36f), V(0, 24, 5), () => clay.Bow(0.6f));
    }

    /// <summary>A storey of a fir tree, whose lowest tips are bright.</summary>
    private static void Boughs(this Clay clay, uint needles, uint tips, float y, float radius, float high)
    {
        // The last pair draws the underside in to 0.7 of the radius, so the storey ends in a lip
        // and not in a sharp edge.
        clay.Turned(needles, V(0, y, 0), (high, 0.04f), (0.1f, radius * 0.9f), (0.02f, radius), (0, radius * 0.7f));
        // The tips sit at 0.9 of the radius, within the widest edge, so they look grown on at
        // either size.
        clay.Around(9, radius * 0.9f, y + 0.04f, _ => clay.Ball(tips, Vector3.Zero, V(0.12f, 0.07f, 0.09f)));
    }
}
