/*
 * Models the field's buildings from simple solids laid onto a Clay. All pairs each build method
 * with a gait, a strike and, for some, a weapon. A build method picks the bone in work through
 * clay.Bone, and the parts it adds next go on that bone until another is picked, so the order of
 * the calls matters. Heights run up from the ground at y 0, and the front looks along +z. The
 * turrets put their moving half through Aiming, which gives it a joint of its own.
 */
using System.Numerics;
using static Qel.Content.Figures.Anatomy;
using static Qel.Content.Figures.Paint;

namespace Qel.Content.Figures;

/// <summary>Buildings that cards put on the field.</summary>
internal static class Houses
{
    /// <summary>
    /// An entry hands over the build method, not a finished shape. JesterStageFloor alone is given
    /// a name by hand; it is an entry apart from JesterStage, so the two are built on different
    /// Clays and share no bones.
    /// </summary>
    public static IReadOnlyList<Figure> All { get; } =
    [
        new(CheeseHouse, Gait.Still, Strike.Fire),
        new(CandyCastle, Gait.Still, Strike.Fire),
        new(MoonviewPavilion, Gait.Still, Strike.Fire),
        new(HoneyHive, Gait.Still, Strike.Fire),
        new(OrigamiBox, Gait.Still, Strike.Fire),
        new(StrawWall, Gait.Still, Strike.Fire),
        new(BranchBallista, Gait.Still, Strike.Fire) { Weapon = "arrow_02" },
        new(AcornCannon, Gait.Still, Strike.Fire) { Weapon = "cannon" },
        new(JackintheBox, Gait.Still, Strike.Fire),
        new(JesterStage, Gait.Still, Strike.Throw),
        new(JesterStageFloor, Gait.Still, Strike.Fire, "JesterStage_obj1"),
        new(TeapotTurret, Gait.Still, Strike.Fire) { Weapon = "beam" },
        new(BountyTree, Gait.Still, Strike.Fire),
    ];

    private static void CheeseHouse(Clay clay)
    {
        const uint Cheese = 0xFFCB3D, Hole = 0xE8A22C;
        clay.Bone = Bone.Body;
        // Turned takes pairs of height and radius, here from the top down: the wall is 0.7 from
        // the axis at height 0.96 and 0.74 at 0.08.
        clay.Turned(Cheese, Vector3.Zero, (1.02f, 0.6f), (0.96f, 0.7f), (0.08f, 0.74f), (0, 0.64f));
        // The 50f in the first row makes the whole column float, so the later rows can write plain
        // whole numbers.
        foreach (var (turn, y, size) in new[]
        {
            (50f, 0.7f, 0.12f), (96, 0.36f, 0.16f), (150, 0.72f, 0.13f),
            (200, 0.4f, 0.17f), (255, 0.7f, 0.12f), (312, 0.5f, 0.1f),
        })
        {
            // The turn swings a spot made at the front round the house. It sits 0.71 out, close to
            // the wall's own radius at these heights, and is 0.05 deep, so that it breaks the
            // surface; nearer the axis it would vanish inside.
            clay.At(Vector3.Zero, V(0, turn, 0), () => clay.Ball(Hole | Bare, V(0, y, 0.71f), V(size, size, 0.05f)));
        }

        clay.Slab(DarkWood, V(0, 0.28f, 0.72f), 0.1f, P(0.19f, -0.28f), P(0.19f, 0.08f), P(0, 0.24f), P(-0.19f, 0.08f), P(-0.19f, -0.28f));
        clay.Ball(Gold, V(0.1f, 0.26f, 0.79f), 0.035f);
        clay.Turned(Team, V(0, 1, 0), (0.46f, 0.03f), (0.3f, 0.4f), (0.04f, 0.86f), (-0.04f, 0.8f));
        // Ten pennants hang at radius 0.8 and height 1.0, under the edge of the roof. The count
        // must stay even, or two white ones would meet where the ring closes.
        clay.Around(10, 0.8f, 1.0f, i =>
            clay.Slab(i % 2 == 0 ? White : Team, V(0, -0.04f, 0), 0.06f, P(0.2f, 0.1f), P(-0.2f, 0.1f), P(0, -0.16f)));
        // To mirror an ear, the turn about z changes sign with side and the turn about x does not:
        // both ears lean back by 24 degrees, and each leans 18 degrees outwards.
        Both(side => clay.At(V(side * 0.3f, 1.36f, 0.3f), V(-24, 0, -side * 18), () =>
        {
            clay.Ball(0xA7B0C6, Vector3.Zero, V(0.26f, 0.26f, 0.07f));
            clay.Ball(0xFFC9D6 | Bare, V(0, 0, 0.05f), V(0.17f, 0.17f, 0.04f));
        }));
    }

    private static void CandyCastle(Clay clay)
    {
        const uint Cake = 0xF7D9A0, Wafer = 0xD9A05C;
        clay.Bone = Bone.Body;
        // Board takes half sizes, so a centre at 0.42 with a half height of 0.42 rests the cake on
        // the ground.
        clay.Slab(Cake, V(0, 0.42f, 0), 1.1f, Board(0.62f, 0.42f));
        // The icing is a little wider and thicker than the cake, 0.63 against 0.62 and 1.13
        // against 1.1. With equal sizes its faces would coincide with those of the cake.
        clay.Slab(0xF78FB0 | Bare, V(0, 0.44f, 0), 1.13f, Board(0.63f, 0.06f));
        clay.Slab(0x8A5A3C, V(0, 0.28f, 0.54f), 0.14f, P(0.17f, -0.28f), P(0.17f, 0.1f), P(0, 0.24f), P(-0.17f, 0.1f), P(-0.17f, -0.28f));
        // The two towers at the back are 1.16 high against 1.0, so that they show above the front
        // pair.
        foreach (var (x, z, high) in new[] { (-0.6f, 0.5f, 1.0f), (0.6f, 0.5f, 1.0f), (-0.6f, -0.5f, 1.16f), (0.6f, -0.5f, 1.16f) })
        {
            // All the parts of a tower hang on high. For 1.0 the wall ends at 1.0, the roof runs
            // from 0.91 to 1.44 and the ball is centred at 1.47, so a new height needs no other
            // change.
            clay.Turned(Wafer, V(x, 0, z), (high, 0.17f), (high - 0.04f, 0.22f), (0.04f, 0.23f), (0, 0.18f));
            clay.Turned(Team, V(x, high - 0.02f, z), (0.46f, 0.02f), (0.1f, 0.24f), (0, 0.31f), (-0.07f, 0.24f));
            clay.Ball(Red | Shiny, V(x, high + 0.47f, z), 0.08f);
        }

        clay.Turned(Cake, V(0, 0.8f, -0.04f), (0.54f, 0.26f), (0.5f, 0.34f), (0, 0.36f));
        clay.Turned(Team, V(0, 1.3f, -0.04f), (0.62f, 0.02f), (0.12f, 0.36f), (0, 0.44f), (-0.1f, 0.34f));
        clay.Ball(Red | Shiny, V(0, 1.94f, -0.04f), 0.11f);
        for (var i = -1; i <= 1; i++)
            clay.Turned(Cream, V(i * 0.34f, 0.84f, 0.42f), (0.2f, 0.01f), (0.08f, 0.09f), (0, 0.12f));
    }

    private static void MoonviewPavilion(Clay clay)
    {
        clay.Bone = Bone.Body;
        clay.Slab(0xC98A4E, V(0, 0.14f, 0), 1.4f, Board(0.82f, 0.12f));
        clay.Slab(0xE9C48E, V(0, 0.29f, 0), 1.2f, Board(0.72f, 0.04f));
        // One Both inside the other gives the four corner posts, with side choosing the sign of x
        // and end that of z.
        Both(side => Both(end => clay.Tube(Red, (V(side * 0.6f, 0.26f, end * 0.46f), 0.06f), (V(side * 0.6f, 1.1f, end * 0.46f), 0.06f))));
        // The last four points run along the lower edge and alternate between -0.5 and -0.4, which
        // scallops the hem of the curtain.
        clay.At(V(0, 0.96f, -0.46f), Vector3.Zero, () => clay.Slab(
            Team, Vector3.Zero, 0.08f,
            P(0.6f, -0.5f), P(0.6f, 0.16f), P(-0.6f, 0.16f),
            P(-0.6f, -0.5f), P(-0.3f, -0.4f), P(0, -0.5f), P(0.3f, -0.4f)));
        clay.At(V(0, 1.1f, 0), V(0, 45, 0), () =>
        {
            // The thickness 1.24 is twice the half width 0.62, so the eaves are square seen from
            // above. Turned by 45 degrees, they point a corner to the front, about 0.88 from the
            // middle.
            clay.Slab(Team, V(0, 0.06f, 0), 1.24f, P(0.62f, -0.08f), P(0.5f, 0.08f), P(-0.5f, 0.08f), P(-0.62f, -0.08f));
            clay.Slab(Team, V(0, 0.24f, 0), 0.84f, P(0.4f, -0.12f), P(0.12f, 0.2f), P(-0.12f, 0.2f), P(-0.4f, -0.12f));
        });
        clay.Ball(0xFFF3B0 | Glow, V(0, 1.72f, 0), V(0.28f, 0.28f, 0.08f));
        // Three dumplings lie below and the fourth rests on them. The floor ends at 0.33 and the
        // lower balls reach down to 0.30, so they sink in slightly instead of hovering.
        foreach (var (x, y, z) in new[] { (-0.13f, 0.42f, 0.2f), (0.13f, 0.42f, 0.2f), (0, 0.42f, 0), (0, 0.62f, 0.12f) })
            clay.Ball(White, V(x, y, z), 0.12f);
        Both(side =>
        {
            clay.Tube(0xC9B07A, (V(side * 0.42f, 0.3f, 0.34f), 0.02f), (V(side * 0.5f, 0.8f, 0.36f), 0.02f));
            clay.Ball(0xF4E0B0, V(side * 0.52f, 0.88f, 0.37f), V(0.06f, 0.16f, 0.05f));
        });
    }

    private static void HoneyHive(Clay clay)
    {
        const uint Straw = 0xF0C05A, Low = 0xD99E3C;
        clay.Bone = Bone.Body;
        clay.Slab(DarkWood, V(0, 0.1f, 0), 1.1f, Board(0.6f, 0.08f));
        (float Y, float Radius)[] rings = [(0.3f, 0.62f), (0.54f, 0.68f), (0.78f, 0.64f), (1.0f, 0.52f), (1.2f, 0.34f)];
        // A ring reaches 0.13 above and below its Y, so neighbours must be less than 0.26 apart to
        // leave no gap: the first ends at 0.43 and the second begins at 0.41. Even and odd rings
        // take different colours to set them off.
        for (var i = 0; i < rings.Length; i++)
        {
            clay.Turned(
                i % 2 == 0 ? Straw : Low, V(0, rings[i].Y, 0),
                (0.13f, rings[i].Radius * 0.8f), (0.07f, rings[i].Radius),
                (-0.07f, rings[i].Radius), (-0.13f, rings[i].Radius * 0.8f));
        }

        clay.Ball(Straw, V(0, 1.36f, 0), 0.12f);
        clay.Ball(Night, V(0, 0.5f, 0.64f), V(0.17f, 0.17f, 0.08f));
        clay.Face(V(0, 0.5f, 0.7f), 0.07f, 0xFFC226, false);
        // The quarter turn about x lays the board flat as a doorstep. Its second half size, 0.16,
        // now runs in depth, from z 0.56 to 0.88.
        clay.At(V(0, 0.28f, 0.72f), V(90, 0, 0), () => clay.Slab(Team, Vector3.Zero, 0.08f, Board(0.26f, 0.16f)));
        clay.Band(Team, 0.9f, 0.62f, 0.14f);
        Both(side => clay.Ball(Team, V(side * 0.17f, 0.92f, 0.6f), V(0.17f, 0.11f, 0.07f)));
        // A drip of honey starts at height y and ends length lower. Its foot lies further out,
        // with x widened by 1.14 and z moved from 0.3 to 0.46, to stay outside the bulging rings.
        foreach (var (x, y, length) in new[] { (-0.4f, 1.04f, 0.3f), (0.34f, 1.1f, 0.42f), (0.08f, 1.26f, 0.3f) })
            clay.Tube(0xFFA826 | Shiny, (V(x, y, 0.3f), 0.08f), (V(x * 1.14f, y - length, 0.46f), 0.06f));
    }

    private static void OrigamiBox(Clay clay)
    {
        const uint Lacquer = 0x3C2A4A | Shiny;
        clay.Bone = Bone.Body;
        clay.Slab(Lacquer, V(0, 0.4f, 0), 1.1f, Board(0.62f, 0.36f));
        clay.Slab(Gold | Bare, V(0, 0.4f, 0), 1.12f, Board(0.63f, 0.03f));
        Both(side => clay.Tube(
            Red, (V(side * 0.64f, 0.6f, 0), 0.03f),
            (V(side * 0.7f, 0.4f, 0.1f), 0.03f), (V(side * 0.66f, 0.2f, 0), 0.05f)));
        clay.At(V(0, 1.0f, -0.4f), V(-52, 0, 0), () => clay.Slab(Team, Vector3.Zero, 0.12f, Board(0.66f, 0.5f)));
        uint[] papers = [0xFF7A3C, 0xFFF1DA, 0xFFC65A, 0xFF9FB8];
        for (var i = 0; i < 4; i++)
        {
            // Steps by i: x goes from -0.36 to 0.36, odd papers stand 0.1 higher, and the turns
            // fan out from -30 to 42 and from -20 to 22 degrees. The lambda reads papers[i] from
            // the shared loop variable, so it counts on At running it at once; after the loop i is
            // 4, outside the array.
            clay.At(V(-0.36f + i * 0.24f, 0.86f + i % 2 * 0.1f, 0.06f), V(-14, i * 24 - 30, i * 14 - 20), () =>
                clay.Slab(papers[i], Vector3.Zero, 0.05f, P(0, -0.24f), P(0.24f, 0.06f), P(0, 0.3f), P(-0.24f, 0.06f)));
        }

        clay.Face(V(0, 0.5f, 0.56f), 0.2f, 0xFFE15A);
    }

    private static void StrawWall(Clay clay)
    {
        const uint Straw = 0xF2CC66, Low = 0xDDB04A;
        clay.Bone = Bone.Body;
        // Two bales lie below and three above, the rows 0.5 apart, which is twice the half height
        // 0.25. The small turns keep the stack from looking machine-made.
        foreach (var (x, y, turn) in new[] { (-0.5f, 0.26f, 3f), (0.5f, 0.26f, -4), (0, 0.76f, 2), (-0.74f, 0.74f, -3), (0.74f, 0.74f, 5) })
        {
            clay.At(V(x, y, 0), V(0, turn, 0), () =>
            {
                // The row is told by y and the middle bale by x, which is exactly 0 in the table,
                // so the comparison holds. The middle one is narrower, 0.36 against 0.46, to fit
                // between its neighbours at 0.74 either side.
                clay.Slab(y < 0.5f ? Low : Straw, Vector3.Zero, 0.56f, Board(x == 0 ? 0.36f : 0.46f, 0.25f));
                // The strap is larger than the bale in height and depth, 0.26 against 0.25 and
                // 0.59 against 0.56, so it shows on top, in front and behind.
                clay.Slab(Team, V(0.14f, 0, 0), 0.59f, Board(0.07f, 0.26f));
            });
        }

        clay.Slab(Cream | Bare, V(0, 0.56f, 0.29f), 0.07f, Board(0.44f, 0.3f));
        Both(side =>
        {
            clay.Ball(Night | Bare, V(side * 0.18f, 0.6f, 0.33f), V(0.07f, 0.09f, 0.04f));
            // The turn follows side, so both brows drop towards the middle. With the mouth below,
            // whose corners are lower than its centre, this makes a scowl.
            clay.At(V(side * 0.18f, 0.74f, 0.33f), V(0, 0, side * 24), () =>
                clay.Slab(Red | Bare, Vector3.Zero, 0.05f, Board(0.12f, 0.03f)));
        });
        clay.Slab(Red | Bare, V(0, 0.42f, 0.33f), 0.05f, P(0.16f, -0.05f), P(0, 0.04f), P(-0.16f, -0.05f), P(0, -0.01f));
        clay.Tube(Wood, (V(-0.74f, 0.9f, 0), 0.03f), (V(-0.74f, 1.6f, 0), 0.03f));
        clay.Slab(Team, V(-0.72f, 1.42f, 0), 0.05f, P(0, 0.17f), P(0.46f, 0), P(0, -0.17f));
    }

    private static void BranchBallista(Clay clay)
    {
        clay.Bone = Bone.Root;
        clay.Turned(Wood, Vector3.Zero, (0.46f, 0.34f), (0.42f, 0.42f), (0.1f, 0.46f), (0, 0.6f));
        clay.Turned(0xF0D3A0 | Bare, V(0, 0.47f, 0), (0.02f, 0.34f), (-0.02f, 0.36f));
        clay.Ball(0x7ACB62, V(0.42f, 0.12f, 0.24f), V(0.17f, 0.12f, 0.15f));
        clay.Band(Team, 0.3f, 0.47f, 0.16f);
        // Points inside are measured from the pivot at height 0.62, not from the ground: the
        // stock's rear end at y 0 is really at 0.62.
        clay.Aiming(V(0, 0.62f, 0), () =>
        {
            clay.Tube(Wood, (V(0, 0, -0.5f), 0.09f), (V(0, 0.16f, 0.66f), 0.08f));
            clay.Tube(
                DarkWood, (V(-0.86f, 0.08f, 0.1f), 0.05f), (V(-0.46f, 0.16f, 0.42f), 0.08f),
                (V(0, 0.16f, 0.52f), 0.09f), (V(0.46f, 0.16f, 0.42f), 0.08f), (V(0.86f, 0.08f, 0.1f), 0.05f));
            // The string begins and ends at the same points as the bow above, and its middle is
            // drawn back to z -0.34. Move the tips in both calls together.
            clay.Tube(Cream | Bare, (V(-0.86f, 0.08f, 0.1f), 0.025f), (V(0, 0.08f, -0.34f), 0.025f), (V(0.86f, 0.08f, 0.1f), 0.025f));
            clay.Wheel(V(0.2f, 0, -0.34f), 0.2f, 0xC98A4E);
            clay.At(V(0, 0.1f, 0.06f), V(84, 0, 0), () => clay.Slab(
                Team, Vector3.Zero, 0.1f,
                P(0.26f, 0.4f), P(-0.26f, 0.4f), P(-0.34f, -0.3f), P(0, -0.46f), P(0.34f, -0.3f)));
            // The bolt is shaped standing, with its point at 0.62 and its tail at -0.4. Turning it
            // 82 degrees about x lays it forward, nearly level.
            clay.At(V(0, 0.26f, 0.2f), V(82, 0, 0), () =>
                clay.Turned(0xB57A42, Vector3.Zero, (0.62f, 0.01f), (0.36f, 0.1f), (0.3f, 0.05f), (-0.4f, 0.05f)));
        });
    }

    private static void AcornCannon(Clay clay)
    {
        clay.Bone = Bone.Root;
        Both(side =>
        {
            // The centre is as high as the radius, 0.32, so the wheel touches the ground.
            clay.Wheel(V(side * 0.46f, 0.32f, 0.04f), 0.32f);
            clay.Tube(Wood, (V(side * 0.26f, 0.3f, -0.6f), 0.07f), (V(side * 0.26f, 0.46f, 0.3f), 0.07f));
        });
        // The outer move sets the pivot and the inner one tips the barrel, so inside the lambda y
        // runs along the barrel. At 64 degrees from upright it points 26 degrees above level: the
        // rim, 1.16 along, comes to about height 1.13 and z 0.74.
        clay.Aiming(V(0, 0.6f, 0), () => clay.At(V(0, 0.02f, -0.3f), V(64, 0, 0), () =>
        {
            clay.Turned(
                0x9A6233, Vector3.Zero,
                (1.14f, 0.24f), (1.16f, 0.33f), (1, 0.35f), (0.94f, 0.28f), (0.3f, 0.36f), (0, 0.3f), (-0.1f, 0.14f));
            // A dark flat ball closes the mouth just inside the rim at 1.16, and reads as the
            // bore.
            clay.Ball(Night | Bare, V(0, 1.14f, 0), V(0.22f, 0.05f, 0.22f));
            // The radius of a band must exceed that of the barrel at its height. At 0.72 the
            // barrel is about 0.31 wide and its band 0.335; a new profile needs new bands.
            clay.Band(Team, 1.08f, 0.37f, 0.16f);
            clay.Band(Team, 0.72f, 0.335f, 0.2f);
            clay.Band(Team, 0.2f, 0.385f, 0.2f);
            clay.At(V(0.2f, 0.46f, -0.3f), V(-40, 0, -30), () => clay.Slab(Leaf, Vector3.Zero, 0.05f, Blade(0.09f, 0.3f)));
        }));
        clay.Ball(0xB57A42, V(0.5f, 0.14f, 0.56f), 0.14f);
        clay.Turned(DarkWood, V(0.5f, 0.2f, 0.56f), (0.12f, 0.07f), (0, 0.16f));
    }

    /// <summary>What code turns to the target.</summary>
    private static void Aiming(this Clay clay, Vector3 at, Action build)
    {
        // The joint and the origin of the parts take the same point, so the parts turn about their
        // own local zero. Were the two to differ, the turret would swing round a point beside it.
        clay.Skeleton[Bone.Aim] = at;
        // Set before build runs, so that the parts fall to Aim. It is not put back afterwards: a
        // caller that adds more parts has Aim in work until it picks another bone.
        clay.Bone = Bone.Aim;
        clay.At(at, Vector3.Zero, build);
    }

    private static void JackintheBox(Clay clay)
    {
        clay.Bone = Bone.Body;
        clay.Slab(Team, V(0, 0.46f, 0), 0.98f, Board(0.5f, 0.44f));
        // The same star is made at the front and swung round by quarter turns, one for each side
        // of the box.
        for (var i = 0; i < 4; i++)
            clay.At(Vector3.Zero, V(0, i * 90, 0), () => clay.Slab(Gold | Bare, V(0, 0.46f, 0.5f), 0.06f, Star(0.3f, 0.14f)));
        foreach (var y in new[] { 0.06f, 0.88f })
            clay.Slab(0x9B6BF0, V(0, y, 0), 1.08f, Board(0.55f, 0.06f));
        // The lid leans back by 16 degrees, which lifts its front edge by about 0.15 and opens the
        // gap through which the glowing eyes look out.
        clay.At(V(0.02f, 1.06f, -0.02f), V(-16, 0, 5), () =>
        {
            clay.Slab(0xFFC42E, Vector3.Zero, 1.06f, Board(0.54f, 0.05f));
            clay.Ball(Red | Shiny, V(0, 0.1f, 0), 0.1f);
        });
        Both(side => clay.Ball(0xFFF08A | Bare | Glow, V(side * 0.16f, 0.97f, 0.5f), V(0.07f, 0.04f, 0.04f)));
        // The joint lies on the crank's axle, at the same height 0.46 and between its ends at x
        // 0.5 and 0.68. When the bone turns about x, the handle goes round and the axle stays in
        // place.
        clay.Skeleton[Bone.Extra] = V(0.56f, 0.46f, 0);
        clay.Bone = Bone.Extra;
        clay.Tube(Steel, (V(0.5f, 0.46f, 0), 0.04f), (V(0.68f, 0.46f, 0), 0.04f), (V(0.68f, 0.68f, 0), 0.04f));
        clay.Ball(Red, V(0.74f, 0.7f, 0), 0.08f);
    }

    private static void JesterStage(Clay clay)
    {
        clay.Stand();
        clay.Bone = Bone.Root;
        clay.Turned(Team, V(0, 0.08f, 0), (0.34f, 0.4f), (0.3f, 0.56f), (0.04f, 0.62f), (0, 0.5f));
        clay.Band(Gold, 0.36f, 0.57f, 0.07f);
        clay.Around(6, 0.6f, 0.2f, _ => clay.Slab(Gold | Bare, Vector3.Zero, 0.05f, Star(0.1f, 0.05f)));
        // The pedestal above stays on Root; from here the parts go on Body and then Head, so the
        // jester can move without it.
        clay.Bone = Bone.Body;
        clay.Turned(0x9B6BF0, V(0, 0.42f, 0), (0.46f, 0.15f), (0.3f, 0.26f), (0, 0.33f));
        clay.Turned(White, V(0, 0.86f, 0), (0.05f, 0.16f), (0.03f, 0.32f), (-0.03f, 0.34f));
        clay.Bone = Bone.Head;
        clay.Ball(0xFFE9D0, V(0, 1.16f, 0), V(0.33f, 0.3f, 0.3f));
        clay.Face(V(0, 1.17f, 0.3f), 0.13f);
        clay.Ball(Red | Bare, V(0, 1.11f, 0.33f), 0.05f);
        clay.Turned(0xFFC42E, V(0, 1.34f, -0.04f), (0.46f, 0.02f), (0.04f, 0.26f), (0, 0.2f));
        clay.Arms(0x9B6BF0, 0xFFE9D0, 0.08f);
        clay.Hold(1, V(-20, 0, 0), () =>
        {
            clay.Turned(0xD9A05C, Vector3.Zero, (0.06f, 0.2f), (0.04f, 0.24f), (-0.05f, 0.15f));
            clay.Ball(Cream, V(0, 0.1f, 0), V(0.2f, 0.1f, 0.2f));
            clay.Ball(Red, V(0, 0.2f, 0), 0.06f);
        });
    }

    /// <summary>The stage alone; it stays when the jester turns. It is open, for he is seen from behind as well.</summary>
    private static void JesterStageFloor(Clay clay)
    {
        clay.Slab(0xC98A4E, V(0, 0.06f, -0.1f), 1.5f, Board(0.98f, 0.08f));
        Both(side =>
        {
            clay.Tube(Gold, (V(side * 0.9f, 0.1f, -0.62f), 0.06f), (V(side * 0.9f, 1.86f, -0.62f), 0.06f));
            // Multiplying x by side mirrors the curtain but also reverses the direction in which
            // its outline runs, so Slab has to accept both directions.
            clay.Slab(
                Team, V(side * 0.74f, 1.1f, -0.6f), 0.16f,
                P(side * 0.14f, 0.76f), P(-side * 0.4f, 0.76f), P(-side * 0.06f, 0.1f),
                P(-side * 0.12f, -0.9f), P(side * 0.14f, -0.9f));
        });
        clay.Slab(Team, V(0, 1.94f, -0.6f), 0.24f, P(0.98f, -0.1f), P(0.9f, 0.12f), P(0, 0.3f), P(-0.9f, 0.12f), P(-0.98f, -0.1f));
        clay.Slab(Gold, V(0, 1.82f, -0.6f), 0.27f, Board(0.98f, 0.04f));
        clay.Ball(Gold, V(0, 2.26f, -0.6f), 0.12f);
    }

    private static void TeapotTurret(Clay clay)
    {
        const uint Pot = 0xFFF6E6 | Shiny;
        clay.Bone = Bone.Root;
        // The u suffix makes the colours uint in the tuple. As plain int variables they would not
        // convert to the colour parameter, though an int constant would.
        foreach (var (y, radius, color) in new[] { (0.06f, 0.56f, 0x8FBFEAu), (0.4f, 0.48f, 0xF7A8B8u) })
        {
            // Two cups from one recipe, every width a share of radius. The lower rim is at 0.42
            // and the upper cup starts at 0.4, so it stands in the lower one.
            clay.Turned(color, V(0, y, 0), (0.34f, radius * 0.8f), (0.36f, radius), (0.1f, radius * 0.76f), (0, radius * 0.5f));
            clay.Band(White, y + 0.3f, radius * 0.97f, 0.05f);
            // Both ends of the handle, at 0.8 and 0.76 of the radius, lie within the cup, and just
            // the bend at 1.3 stands out.
            clay.Tube(
                color, (V(radius * 0.8f, y + 0.28f, 0), 0.045f),
                (V(radius * 1.3f, y + 0.22f, 0), 0.045f), (V(radius * 0.76f, y + 0.1f, 0), 0.045f));
        }

        clay.Aiming(V(0, 0.8f, 0), () =>
        {
            clay.Turned(Pot, Vector3.Zero, (0.72f, 0.2f), (0.6f, 0.36f), (0.3f, 0.47f), (0.06f, 0.42f), (0, 0.3f));
            // The cosy is shifted up by 0.12 and is wider than the pot at the same height, so the
            // pot shows only below it, apart from the spout and handle.
            clay.Turned(Team, V(0, 0.12f, 0), (0.62f, 0.05f), (0.56f, 0.24f), (0.4f, 0.46f), (0.1f, 0.52f), (0, 0.48f));
            clay.Ball(Gold, V(0, 0.8f, 0), 0.09f);
            clay.Tube(Pot, (V(0, 0.2f, 0.4f), 0.13f), (V(0, 0.32f, 0.66f), 0.1f), (V(0, 0.54f, 0.8f), 0.08f));
            // The glow sits at the mouth of the spout, whose last point is at height 0.54 and z
            // 0.8; they must move together.
            clay.Ball(0x9CF7FF | Glow, V(0, 0.6f, 0.83f), 0.09f);
            clay.Tube(
                Pot, (V(0, 0.5f, -0.42f), 0.05f), (V(0, 0.48f, -0.72f), 0.05f),
                (V(0, 0.16f, -0.66f), 0.05f), (V(0, 0.1f, -0.42f), 0.05f));
        });
    }

    private static void BountyTree(Clay clay)
    {
        const uint Bark = 0xA8754C;
        clay.Bone = Bone.Body;
        clay.Turned(Bark, Vector3.Zero, (1.0f, 0.2f), (0.7f, 0.25f), (0.2f, 0.3f), (0, 0.46f));
        clay.Face(V(0, 0.6f, 0.27f), 0.12f);
        // Four overlapping balls form the crown. The middle one is the largest and reaches 2.04,
        // which is where the bow at the end is placed.
        foreach (var (x, y, z, size) in new[]
        {
            (-0.46f, 1.16f, 0.06f, 0.42f), (0.46f, 1.2f, 0, 0.44f), (0, 1.5f, -0.06f, 0.54f), (0, 1.16f, -0.34f, 0.42f),
        })
        {
            clay.Ball(0x6FBF4B, V(x, y, z), size);
        }

        clay.Ball(0x93D65E | Bare, V(-0.1f, 1.64f, 0.1f), V(0.38f, 0.34f, 0.34f));
        // The glowing drops have z from 0.34 to 0.46, in front of the crown, so they are seen from
        // that side.
        foreach (var (x, y, z) in new[]
        {
            (-0.56f, 1.0f, 0.4f), (-0.2f, 1.24f, 0.46f), (0.26f, 1.36f, 0.44f),
            (0.6f, 0.98f, 0.34f), (0.1f, 1.02f, 0.36f),
        })
        {
            clay.Ball(0x9CF7FF | Glow, V(x, y, z), V(0.09f, 0.13f, 0.09f));
        }

        // The outline runs along the sagging upper edge from right to left and returns along a
        // lower one, which leaves a hanging strip of cloth.
        clay.Slab(
            Team, V(0, 1.08f, 0.34f), 0.08f,
            P(0.5f, 0.1f), P(0.2f, -0.08f), P(-0.2f, -0.08f), P(-0.5f, 0.1f), P(-0.24f, -0.2f), P(0.24f, -0.2f));
        clay.Band(Team, 0.32f, 0.32f, 0.14f);
        clay.At(V(0, 1.98f, -0.06f), V(-20, 0, 0), () =>
        {
            Both(side => clay.Ball(Team, V(side * 0.22f, 0, 0), V(0.22f, 0.15f, 0.1f)));
            clay.Ball(Gold, V(0, 0, 0.03f), 0.1f);
        });
    }
}
