/*
 * Shapes the models of projectiles. All hands them out as figures; most entries go through
 * Missile, which pairs a shaping method with a name and marks the figure as a "Bullet". Each
 * shaping method gets a Clay and adds balls, slabs, tubes and turned bodies to it. Long shapes are
 * built upright along y, inside an At that tips them about x, so that their top ends up in front.
 * Outlines given to Turned are pairs of height and radius, listed from top to bottom.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using static Qel.Content.Figures.Anatomy;
using static Qel.Content.Figures.Paint;

namespace Qel.Content.Figures;

/// <summary>What is shot and thrown. It flies forward, along z.</summary>
internal static class Missiles
{
    /// <summary>
    /// The name of a missile is the text of its argument, so renaming a method renames its figure.
    /// Blob gives its name by hand: a method called Paint would hide the Paint class, which Leaf
    /// below refers to. CrownBomb is built directly, with a gait and a strike, and so does not get
    /// the "Bullet" kind.
    /// </summary>
    public static IReadOnlyList<Figure> All { get; } =
    [
        Missile(Acorn), Missile(Anchor), Missile(Arrow), Missile(Ball), Missile(Beam), Missile(Blob, "Paint"),
        Missile(Bomb), Missile(Bubble), Missile(Card), Missile(Cork), Missile(Flame), Missile(Honey), Missile(Ice),
        Missile(Leaf), Missile(Moon), Missile(Note), Missile(Parcel), Missile(Pie), Missile(Pointer),
        Missile(Ring), Missile(Rocket), Missile(Sand), Missile(Seed), Missile(Spark), Missile(Star),
        new(CrownBomb, Gait.Still, Strike.Fire),
    ];

    /// <summary>
    /// The compiler fills in name from the source text of shape: Missile(Acorn) passes "Acorn".
    /// This only suits a plain method name; a lambda would become the name with all its code.
    /// </summary>
    private static Figure Missile(Action<Clay> shape, [CallerArgumentExpression(nameof(shape))] string name = "") =>
        Figure.Thing(shape, name) with { Kind = "Bullet" };

    private static void Acorn(Clay clay) => clay.At(Vector3.Zero, V(90, 0, 0), () =>
    {
        clay.Turned(0xB57A42 | Shiny, V(0, -0.02f, 0), (0.3f, 0.02f), (0.16f, 0.13f), (0, 0.17f));
        clay.Turned(DarkWood, V(0, -0.12f, 0), (0.12f, 0.19f), (0.02f, 0.18f), (-0.06f, 0.07f), (-0.14f, 0.03f));
    });

    /// <summary>
    /// The class name is needed here, as a bare Anchor(clay) would call this method again without
    /// end. The shape is moved 0.3 back before it is used.
    /// </summary>
    private static void Anchor(Clay clay) => clay.At(V(0, 0, -0.3f), V(90, 0, 0), () => Travellers.Anchor(clay));

    private static void Arrow(Clay clay) => clay.At(Vector3.Zero, V(90, 0, 0), () =>
    {
        clay.Tube(Wood, (V(0, -0.4f, 0), 0.03f), (V(0, 0.36f, 0), 0.03f));
        clay.Turned(Steel, V(0, 0.34f, 0), (0.22f, 0.01f), (0, 0.08f));
        // Two passes, at 0 and 90 degrees, give crossed feathers. A third at 180 would only fall
        // upon the first.
        for (var turn = 0; turn < 180; turn += 90)
        {
            clay.At(V(0, -0.36f, 0), V(0, turn, 0), () => clay.Slab(
                Red, Vector3.Zero, 0.03f,
                P(0.11f, -0.12f), P(0.09f, 0.08f), P(0, 0.14f), P(-0.09f, 0.08f), P(-0.11f, -0.12f)));
        }
    });

    private static void Ball(Clay clay) => clay.Ball(0xFFF6E6 | Shiny, Vector3.Zero, 0.19f);

    private static void Bomb(Clay clay) => clay.Bomb(0.22f);

    private static void Bubble(Clay clay)
    {
        clay.Ball(0xBDEBFF | Shiny, Vector3.Zero, 0.2f);
        // The glint lies about 0.18 from the middle and is 0.05 in radius, so it breaks through
        // the bubble's skin at 0.2. Its negative z puts it on the rear.
        clay.Ball(White | Bare | Glow, V(-0.08f, 0.1f, -0.13f), 0.05f);
    }

    private static void Card(Clay clay) => clay.At(Vector3.Zero, V(78, 0, 0), () =>
    {
        clay.Slab(White, Vector3.Zero, 0.04f, Board(0.15f, 0.21f));
        // The diamond is 0.06 thick against the card's 0.04. With equal thickness, both faces
        // would share a plane.
        clay.Slab(Red | Bare, Vector3.Zero, 0.06f, P(0, -0.1f), P(0.07f, 0), P(0, 0.1f), P(-0.07f, 0));
    });

    private static void Cork(Clay clay) => clay.At(Vector3.Zero, V(90, 0, 0), () =>
        clay.Turned(0xD9A566, V(0, -0.12f, 0), (0.26f, 0.09f), (0.24f, 0.13f), (0.02f, 0.1f), (0, 0.07f)));

    private static void Flame(Clay clay)
    {
        clay.Ball(0xFF7A3C | Glow, Vector3.Zero, V(0.2f, 0.2f, 0.26f));
        // The bright core reaches z 0.06 + 0.21 = 0.27, just past the outer flame's 0.26, so it
        // shows at the front.
        clay.Ball(0xFFE15A | Glow | Bare, V(0, 0.02f, 0.06f), V(0.14f, 0.14f, 0.21f));
    }

    private static void Honey(Clay clay) => clay.Ball(0xFFB52E | Shiny, Vector3.Zero, V(0.18f, 0.18f, 0.23f));

    private static void Ice(Clay clay) => clay.At(Vector3.Zero, V(90, 0, 0), () =>
        clay.Turned(0xC4EBFF | Shiny, V(0, -0.16f, 0), (0.48f, 0.01f), (0.2f, 0.14f), (0.06f, 0.14f), (-0.06f, 0.02f)));

    /// <summary>
    /// Paint.Leaf is written in full because Leaf alone means this method. The shift of 0.24 is
    /// nearly half the blade's length of 0.5.
    /// </summary>
    private static void Leaf(Clay clay) =>
        clay.At(V(0, 0, -0.24f), V(82, 0, 0), () => clay.Slab(Paint.Leaf, Vector3.Zero, 0.05f, Blade(0.14f, 0.5f)));

    /// <summary>As high as whom it rolls over.</summary>
    private static void Moon(Clay clay)
    {
        clay.Ball(0xFFE98A | Glow, Vector3.Zero, 0.56f);
        foreach (var (around, up, size) in new[]
        {
            (0f, 20f, 0.16f), (80, -10, 0.12f), (150, 40, 0.1f), (200, -25, 0.17f),
            (290, 15, 0.13f), (20, -50, 0.11f), (110, 70, 0.14f),
        })
        {
            // Each spot is a flat disc pushed out along z and then turned to its place. It reaches
            // 0.52 + 0.06 = 0.58, so it stands 0.02 above the moon's 0.56.
            clay.At(Vector3.Zero, V(up, around, 0), () => clay.Ball(0xE9BE55 | Bare, V(0, 0, 0.52f), V(size, size, 0.06f)));
        }
    }

    private static void Note(Clay clay)
    {
        clay.Ball(0x6B45B4, V(-0.06f, -0.14f, 0), V(0.12f, 0.09f, 0.09f));
        clay.Tube(0x6B45B4, (V(0.04f, -0.14f, 0), 0.03f), (V(0.04f, 0.22f, 0), 0.03f), (V(0.18f, 0.1f, 0), 0.04f));
    }

    private static void Blob(Clay clay) => clay.Ball(0xFF5A64 | Shiny, Vector3.Zero, 0.18f);

    private static void Parcel(Clay clay) => clay.At(Vector3.Zero, V(20, 30, 0), () => clay.Parcel(0.16f, 0xFFC42E, Red));

    private static void Pie(Clay clay) => clay.At(Vector3.Zero, V(70, 0, 0), () =>
    {
        clay.Turned(0xD9A05C, Vector3.Zero, (0.04f, 0.2f), (0.02f, 0.24f), (-0.08f, 0.16f));
        clay.Ball(0xFFF6DC, V(0, 0.07f, 0), V(0.19f, 0.09f, 0.19f));
        clay.Ball(Red, V(0, 0.16f, 0), 0.05f);
    });

    /// <summary>
    /// Ten beads on a circle of radius 0.2 lie about 0.13 apart, and each is 0.16 long, so they
    /// merge into a closed ring. Fewer beads or a wider circle would open gaps.
    /// </summary>
    private static void Ring(Clay clay) => clay.Around(10, 0.2f, 0, _ => clay.Ball(Gold, Vector3.Zero, V(0.08f, 0.05f, 0.05f)));

    /// <summary>The end of a drawn line: it lies flat. It is drawn over everything, so that what covers comes last.</summary>
    private static void Pointer(Clay clay) => clay.At(Vector3.Zero, V(90, 0, 0), () =>
    {
        // The dark arrowhead is larger all round and makes the rim. Once tipped, its z of 0.05
        // puts it below the blue one.
        clay.Slab(0x2B1B52 | Glow, V(0, 0, 0.05f), 0.04f, P(0, 0.7f), P(0.58f, -0.2f), P(0, -0.06f), P(-0.58f, -0.2f));
        clay.Slab(0x5CB0FF | Glow, Vector3.Zero, 0.08f, P(0, 0.56f), P(0.44f, -0.1f), P(0, 0.02f), P(-0.44f, -0.1f));
    });

    private static void Rocket(Clay clay) => clay.At(Vector3.Zero, V(90, 0, 0), () =>
    {
        clay.Turned(0x5CC3FF, V(0, -0.16f, 0), (0.3f, 0.1f), (0, 0.1f), (-0.02f, 0.05f));
        // The nose starts at 0.12, while the body ends at 0.14, so the overlap hides the seam.
        clay.Turned(0xFFD454, V(0, 0.12f, 0), (0.2f, 0.01f), (0, 0.13f));
        clay.Tube(Wood, (V(0.1f, 0.1f, 0), 0.02f), (V(0.1f, -0.5f, 0), 0.02f));
    });

    private static void Sand(Clay clay) => clay.Ball(0xE8C98A, Vector3.Zero, V(0.2f, 0.16f, 0.2f));

    private static void Seed(Clay clay) => clay.Ball(0xC9B07A | Shiny, Vector3.Zero, V(0.11f, 0.11f, 0.17f));

    /// <summary>
    /// Anatomy has to be named, since Star alone is the method below.
    /// </summary>
    private static void Spark(Clay clay) => clay.Slab(0xFFF08A | Glow, Vector3.Zero, 0.1f, Anatomy.Star(0.26f, 0.1f, 4));

    private static void Star(Clay clay) => clay.Slab(0xFFE15A | Glow, Vector3.Zero, 0.14f, Anatomy.Star(0.26f, 0.12f));

    private static void Beam(Clay clay) => clay.Ball(0xFFF3B0 | Glow, Vector3.Zero, V(0.1f, 0.1f, 0.36f));

    /// <summary>The lit jewel of a crown: it lies there and goes off when its time has run out.</summary>
    private static void CrownBomb(Clay clay)
    {
        // The bone is chosen before the first shape, because shapes go to the bone in work.
        clay.Bone = Bone.Root;
        clay.At(V(0, 0.62f, 0), V(-10, 0, 0), () => clay.Crown(0.2f));
        clay.Ball(0x3C3A5C | Shiny, V(0, 0.34f, 0), 0.34f);
        clay.Band(Team, 0.52f, 0.31f, 0.12f);
        clay.Face(V(0, 0.34f, 0.31f), 0.1f, 0xFFE15A);
        clay.Fuse(V(0, 0.74f, -0.02f), 0);
    }
}
