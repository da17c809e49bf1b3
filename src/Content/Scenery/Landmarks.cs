/*
 * Sculpts the scenery that sets the stadiums apart: large landmarks, lamps and posts, and small
 * plants and pots. Each public method adds its parts to the Clay it gets, around an origin on the
 * ground, with the front towards negative z; placing the result is left to the caller. The four
 * large landmarks end up around one monitor, whose posts, beams and dark screen come from the
 * private Frame, and Cup and Swords take their height from the same constant. Acorn and SmallCap
 * are shared pieces that callers move into place with clay.At. In the profiles given to Turned,
 * each pair is a height and a radius, listed from the top down.
 */
using System.Numerics;
using Qel.Content.Figures;
using static Qel.Content.Figures.Anatomy;
using static Qel.Content.Figures.Paint;

namespace Qel.Content.Scenery;

/// <summary>
/// What each league is known for. The large ones leave the monitor's place free: it hangs 3.9 units high, 2.6 units before
/// them, and is 7.2 units wide.
/// </summary>
internal static class Landmarks
{
    /// <summary>
    /// Frame and whatever hangs on or stands above the monitor are measured from these two. Trunks,
    /// hive and dome have fixed numbers, so after a change here check that they still stay behind
    /// the screen.
    /// </summary>
    private const float MonitorY = 3.9f;
    private const float MonitorZ = -2.6f;

    /// <summary>An old oak with acorns as large as barrels.</summary>
    public static void GreatOak(Clay clay)
    {
        clay.Tube(0x9A6A40, (V(0, 0, 0), 3.2f), (V(0, 1.6f, 0), 2.3f), (V(0, 6, 0), 2), (V(0, 8, 0), 2.4f));
        Both(side =>
        {
            // A root: its thin end goes 0.3 below the ground, so no tip shows.
            clay.Tube(0x9A6A40, (V(side * 1.6f, 0.2f, -0.4f), 0.9f), (V(side * 4.6f, -0.3f, -1.4f), 0.3f));
            clay.Tube(0x9A6A40, (V(side * 1, 6, 0), 1.1f), (V(side * 5.6f, 8.2f, 0), 0.7f));
        });
        foreach (var (x, y, z, size) in new[]
        {
            (-7.4f, 8.6f, 0.6f, 2.7f), (7.4f, 8.8f, 0.6f, 2.7f), (-4, 9.8f, 0.4f, 3.2f),
            (4, 9.8f, 0.4f, 3.2f), (0, 10.6f, 0.2f, 3.6f),
        })
        {
            clay.Ball(0x4FA548, V(x, y, z), size);
        }

        // Smaller, lighter leaves, set nearer to the viewer so that they come out of the dark
        // crown: at the far left the dark ball reaches z = -2.1 and the light one -2.5.
        foreach (var (x, y, z, size) in new[]
        {
            (-7, 9.4f, -0.6f, 1.9f), (-2.6f, 10.8f, -1.4f, 2.2f), (3.4f, 10.6f, -1.2f, 2.3f), (7.6f, 9.6f, -0.6f, 1.8f),
        })
        {
            clay.Ball(0x72C65C | Bare, V(x, y, z), size);
        }

        // An acorn hangs from its origin, so one of size 0.5 at height 6.1 ends at about 5.5. They
        // keep at least 5.2 to the side, clear of the posts at 3.85.
        foreach (var (x, y) in new[] { (-7.8f, 6.1f), (-5.4f, 6.9f), (5.2f, 6.8f), (7.6f, 6.3f) })
            clay.At(V(x, y, -1.6f), Vector3.Zero, () => Acorn(clay, 0.5f));
        Frame(clay, 0xB87A45, 0x8A5630);
        // Ropes from the upper beam, at height 6.1, back and up into the crown.
        Both(side => clay.Tube(0xE8CE9A, (V(side * 2.6f, MonitorY + 2.2f, MonitorZ), 0.07f), (V(side * 2.4f, 8.4f, -0.6f), 0.07f)));
    }

    /// <summary>Two giants lean together above a smaller one.</summary>
    public static void ToadstoolHall(Clay clay)
    {
        foreach (var (x, z, high, wide, color) in new[]
        {
            (-6.6f, 0.6f, 7.2f, 4.6f, 0xEE5A48u), (6.8f, 0.8f, 6.4f, 4.2f, 0xF47E4Cu), (0, 2.6f, 9, 5.6f, 0xD9466Bu),
        })
        {
            // The factors make the outer stems lean inwards, from x = -6.6 at the foot to -6.27 at
            // the cap. The middle one has x = 0 and stays upright. What follows must use 0.95 as
            // well to sit on the stem.
            clay.Tube(Cream, (V(x, 0, z), 1.25f), (V(x * 0.97f, high * 0.5f, z), 0.9f), (V(x * 0.95f, high, z), 0.8f));
            clay.Turned(0xF7D5C0, V(x * 0.95f, high - 0.2f, z), (0.3f, wide * 0.5f), (0, wide * 0.9f), (-0.14f, wide * 0.5f));
            clay.Turned(
                color | Shiny, V(x * 0.95f, high, z), (wide * 0.62f, wide * 0.18f), (wide * 0.55f, wide * 0.45f),
                (wide * 0.34f, wide * 0.78f), (0.2f, wide), (-0.1f, wide * 0.96f));
            // Spots: the direction in degrees, the height as a share of the cap's width, and the
            // size. 180 points at the viewer, and all of them lie between 112 and 250, on the side
            // that is seen.
            foreach (var (turn, up, size) in new[]
            {
                (180f, 0.42f, 0.7f), (222, 0.3f, 0.5f), (142, 0.26f, 0.55f), (196, 0.14f, 0.36f),
                (250, 0.2f, 0.46f), (112, 0.22f, 0.4f), (164, 0.12f, 0.4f),
            })
            {
                var (sin, cos) = MathF.SinCos(turn * MathF.PI / 180);
                // How far out the cap is at that height, so that spots follow its curve. For up =
                // 0.42 and wide = 4.6 the root is 0.74 and the result 3.4. The root reaches 0 near
                // up = 0.62, the height of the cap's top, and Min keeps it from going negative
                // above that.
                var out_ = wide * MathF.Sqrt(1 - MathF.Min(1, up * up * 2.6f));
                // The factor 0.93 sinks the spots a little into the cap.
                clay.Ball(
                    Cream | Bare, V(x * 0.95f + sin * out_ * 0.93f, high + up * wide, z + cos * out_ * 0.93f),
                    V(size, size * 0.8f, size * 0.5f));
            }
        }

        Frame(clay, 0x8D6B7E, 0x6A4D63);
        Both(side => clay.At(V(side * 4.2f, MonitorY + 2.2f, MonitorZ), Vector3.Zero, () => SmallCap(clay, 0.9f, 0x62E6D2 | Glow)));
    }

    /// <summary>A hive as high as a house, with honey running over the monitor.</summary>
    public static void GreatHive(Clay clay)
    {
        for (var i = 0; i < 9; i++)
        {
            // The rings follow an ellipse that is widest near i = 2: the radius is 6.1 at the
            // bottom, 6.4 at i = 2 and 3.8 at i = 8. The root holds only while i stays below 9.4,
            // so more rings need a larger divisor.
            var radius = 6.4f * MathF.Sqrt(1 - MathF.Pow((i - 2.2f) / 7.2f, 2));
            // Each ring reaches 0.7 up and down while the next is only 1.25 higher, so they
            // overlap by 0.15 and leave no gap. The centre at z = 6 keeps the widest front at
            // -0.4, behind the monitor.
            clay.Turned(
                i % 2 == 0 ? 0xF6C24Eu : 0xE5A636u, V(0, 0.7f + i * 1.25f, 6),
                (0.7f, radius * 0.88f), (0.4f, radius), (-0.4f, radius), (-0.7f, radius * 0.88f));
        }

        clay.Ball(0xF6C24E, V(0, 11.3f, 6), V(1.9f, 0.9f, 1.9f));
        Both(side =>
        {
            clay.Turned(0xF6C24E, V(side * 8.2f, 0, 1), (5, 0.4f), (4.4f, 1.4f), (2.4f, 2.2f), (0.8f, 2.1f), (0, 1.6f));
            // The doorway lies where the front of the small hive is: at this height its radius is
            // about 2.15, and 1 - 2.15 = -1.15.
            clay.Ball(Night, V(side * 8.1f, 1.7f, -1.15f), V(0.7f, 0.8f, 0.2f));
        });
        Frame(clay, 0xFFD369, 0xC98430);
        // Drips at the sides only: between x = -2.1 and 2.2 nothing runs over the screen. They
        // start at height 6.2, and the longest ends at 3.8.
        foreach (var (x, length) in new[] { (-3.6f, 2.1f), (-2.8f, 1.2f), (-2.1f, 0.6f), (2.2f, 0.7f), (2.9f, 1.4f), (3.6f, 2.4f) })
        {
            clay.Tube(
                0xFFA726 | Shiny, (V(x, MonitorY + 2.3f, MonitorZ - 0.3f), 0.34f),
                (V(x, MonitorY + 2.3f - length, MonitorZ - 0.35f), 0.24f));
        }

        clay.Tube(
            0xFFA726 | Shiny, (V(-4, MonitorY + 2.35f, MonitorZ - 0.1f), 0.36f),
            (V(0, MonitorY + 2.4f, MonitorZ - 0.1f), 0.38f), (V(4, MonitorY + 2.35f, MonitorZ - 0.1f), 0.36f));
    }

    /// <summary>A dome whose telescope looks at the stars.</summary>
    public static void Observatory(Clay clay)
    {
        // The moon, far behind the dome but before the stars at z = 68, so it covers those behind
        // it.
        clay.Ball(0xFFF6CF | Glow | Bare, V(17, 21, 60), V(5.5f, 5.5f, 1));
        // A fixed seed gives the same sky at each build. Four numbers are drawn for each star,
        // size first, so another draw in the loop would move the stars after it.
        var random = new Random(3);
        for (var i = 0; i < 90; i++)
        {
            // The product of two random numbers is mostly small, so sizes run from 0.2 to 0.7 with
            // few large stars.
            var size = 0.2f + 0.5f * random.NextSingle() * random.NextSingle();
            clay.Slab(
                0xFFF9DC | Glow | Bare, V(110 * random.NextSingle() - 55, 9 + 27 * random.NextSingle(), 68),
                0.1f, Star(size, size * 0.35f, 4));
        }

        clay.Turned(0xE9E0FF, V(0, 0, 5), (7, 4.6f), (0.6f, 5), (0, 5.6f));
        clay.Turned(0xB7A2F0, V(0, 6.8f, 5), (0.5f, 4.7f), (0.1f, 5.2f), (-0.3f, 4.9f));
        clay.Ball(0x6E5BD0 | Shiny, V(0, 7.2f, 5), V(4.5f, 4, 4.5f));
        // Tube and golden rim are made upright and tilted together, so the rim at 2.3 stays on the
        // tube's end at 2.4.
        clay.At(V(2.6f, 8.2f, 2), V(0, 0, -56), () =>
        {
            clay.Turned(0xE9E0FF, Vector3.Zero, (2.4f, 0.6f), (2.3f, 0.78f), (0, 0.78f));
            clay.Turned(Gold, V(0, 2.3f, 0), (1.4f, 0.8f), (1.3f, 1), (0.1f, 0.92f), (0, 0.7f));
        });
        Both(side =>
        {
            clay.Turned(0xD6CAFB, V(side * 7.4f, 0, 1.4f), (5.2f, 1.3f), (0.4f, 1.5f), (0, 1.8f));
            clay.Turned(0x6E5BD0 | Shiny, V(side * 7.4f, 5.2f, 1.4f), (3.2f, 0.05f), (0.3f, 1.7f), (0, 2), (-0.2f, 1.5f));
            clay.Slab(0xFFD24A | Glow, V(side * 7.4f, 8.9f, 1.4f), 0.2f, Star(0.8f, 0.38f));
            clay.Ball(0xFFE98A | Glow | Bare, V(side * 7.3f, 3.4f, 0), V(0.4f, 0.7f, 0.1f));
        });
        Frame(clay, 0xFFC93C, 0x5B47B5);
    }

    /// <summary>What leagues play for, on top of the monitor.</summary>
    public static void Cup(Clay clay) => clay.At(V(0, MonitorY + 2.5f, 0), Vector3.Zero, () =>
    {
        // The foot is at height 6.4 but at depth 0, not MonitorZ. Swords keeps nearly the same
        // place, so one can stand in for the other.
        clay.Turned(0x8A5630, Vector3.Zero, (0.3f, 0.5f), (0.04f, 0.62f), (0, 0.56f));
        clay.Turned(Gold, V(0, 0.3f, 0), (1.5f, 0.6f), (1.42f, 0.78f), (0.9f, 0.7f), (0.46f, 0.2f), (0.1f, 0.16f), (0, 0.4f));
        Both(side => clay.Tube(
            Gold, (V(side * 0.7f, 1.6f, 0), 0.08f), (V(side * 1.14f, 1.5f, 0), 0.09f),
            (V(side * 1, 1.06f, 0), 0.09f), (V(side * 0.6f, 0.9f, 0), 0.08f)));
        clay.Slab(White | Bare, V(0, 1.3f, -0.76f), 0.08f, Star(0.34f, 0.16f));
    });

    /// <summary>Where rivals meet: crossed swords in the same place.</summary>
    public static void Swords(Clay clay) => Both(side => clay.At(V(side * 0.75f, MonitorY + 2.6f, side * 0.1f), V(0, 0, side * 40), () =>
    {
        // Tilted 40 degrees to either side and 0.2 apart in depth, so the crossed blades do not
        // lie in one plane.
        clay.Sword(2.1f);
        clay.Tube(side > 0 ? 0x388CFFu : 0xFF4F5Eu, (V(0, -0.4f, 0), 0.1f), (V(0, 0.1f, 0), 0.1f));
    }));

    public static void AcornPost(Clay clay)
    {
        clay.Turned(Wood, Vector3.Zero, (1.1f, 0.3f), (0.1f, 0.38f), (0, 0.46f));
        // Size 0.7 reaches 0.875 below the origin, so the tip ends at 1.125, just above the post's
        // top at 1.1.
        clay.At(V(0, 2, 0), Vector3.Zero, () => Acorn(clay, 0.7f));
    }

    public static void MushroomLamp(Clay clay)
    {
        clay.Tube(Cream, (Vector3.Zero, 0.3f), (V(0.1f, 1.2f, 0), 0.2f), (V(0, 2.2f, 0), 0.18f));
        // The cap starts 0.1 below the stem's end, so the stem goes into it and no gap shows.
        clay.At(V(0, 2.1f, 0), Vector3.Zero, () => SmallCap(clay, 0.8f, 0x7DF0DC | Glow));
    }

    public static void HoneyPost(Clay clay)
    {
        clay.Turned(0xD98F3C, Vector3.Zero, (0.9f, 0.42f), (0.1f, 0.5f), (0, 0.6f));
        clay.At(V(0, 0.9f, 0), Vector3.Zero, () => HoneyPot(clay));
    }

    public static void StarLamp(Clay clay)
    {
        clay.Turned(0xD6CAFB, Vector3.Zero, (2, 0.2f), (0.3f, 0.26f), (0.2f, 0.5f), (0, 0.56f));
        clay.Slab(0xFFD94F | Glow, V(0, 2.6f, 0), 0.3f, Star(0.78f, 0.4f));
    }

    /// <summary>A toadstool as high as a tree.</summary>
    public static void TallToadstool(Clay clay)
    {
        clay.Tube(Cream, (V(0, 0, 0), 0.24f), (V(0.06f, 0.8f, 0), 0.17f), (V(0, 1.5f, 0), 0.15f));
        clay.At(V(0, 1.4f, 0), Vector3.Zero, () => SmallCap(clay, 0.92f, 0xE2533F | Shiny));
        // The spots are set by hand for this cap on its front side; they do not follow if its size
        // or height is changed.
        foreach (var place in new[] { V(0.1f, 2, -0.44f), V(-0.5f, 1.74f, -0.52f), V(0.56f, 1.7f, -0.5f), V(-0.05f, 1.62f, -0.84f) })
            clay.Ball(Cream | Bare, place, 0.14f);
    }

    public static void GlowingToadstools(Clay clay)
    {
        foreach (var (x, z, high, size) in new[] { (-0.3f, 0f, 0.5f, 0.3f), (0.22f, -0.1f, 0.34f, 0.24f), (0.1f, 0.3f, 0.7f, 0.34f) })
        {
            clay.Tube(Cream, (V(x, 0, z), 0.07f), (V(x, high, z), 0.05f));
            // Set 0.06 below the stem's end, so the cap closes over it.
            clay.At(V(x, high - 0.06f, z), Vector3.Zero, () => SmallCap(clay, size, 0x7DF0DC | Glow));
        }
    }

    public static void Sunflowers(Clay clay)
    {
        foreach (var (x, z, high) in new[] { (-0.5f, 0.1f, 1.3f), (0.1f, -0.1f, 1.7f), (0.62f, 0.1f, 1.1f) })
        {
            clay.Tube(0x6E9C34, (V(x, 0, z), 0.05f), (V(x, high, z), 0.04f));
            // Petals and heart step towards the viewer, 0.08 and 0.15 before the stem, so each
            // covers what is behind it.
            clay.Slab(0xFFC531, V(x, high, z - 0.08f), 0.1f, Star(0.42f, 0.29f, 11));
            clay.Ball(0x7A4A26 | Bare, V(x, high, z - 0.15f), V(0.2f, 0.2f, 0.08f));
            clay.Ball(0x86B23E, V(x + 0.14f, high * 0.45f, z), V(0.18f, 0.08f, 0.08f));
        }
    }

    public static void HoneyPot(Clay clay)
    {
        clay.Turned(0xFFB52E | Shiny, Vector3.Zero, (0.9f, 0.4f), (0.78f, 0.5f), (0.4f, 0.62f), (0.1f, 0.5f), (0, 0.4f));
        clay.Turned(Cream, V(0, 0.86f, 0), (0.2f, 0.42f), (0.14f, 0.52f), (0, 0.52f), (-0.06f, 0.4f));
        clay.Slab(0xE07A2A | Bare, V(0, 0.42f, -0.6f), 0.08f, Star(0.24f, 0.24f, 3));
    }

    public static void Crystal(Clay clay)
    {
        // The suffixes in the first entry make the numbers of the tuple float, which lets later
        // ones write plain 24 or 1.
        foreach (var (x, z, high, lean, color) in new[]
        {
            (0f, 0f, 1.5f, 4f, 0xA9F0FFu), (-0.34f, -0.1f, 0.9f, 24, 0xE9B5FFu), (0.36f, -0.06f, 1, -20, 0xB9C4FFu),
        })
        {
            // The origin is at the foot, so a crystal leans without leaving its place. The outline
            // is centred and then raised by half its height: for 1.5 it runs from 0 to 1.5 and is
            // widest at 1.11.
            clay.At(V(x, 0, z), V(0, 0, lean), () =>
                clay.Slab(
                    color | Shiny, V(0, high / 2, 0), 0.5f,
                    P(0.24f, -high / 2), P(0.28f, high * 0.24f), P(0, high / 2),
                    P(-0.28f, high * 0.24f), P(-0.24f, -high / 2)));
        }
    }

    private static void Acorn(Clay clay, float size)
    {
        // The origin lies where cup and nut meet: the nut goes down to 1.25 times the size, and
        // the stalk up to 1.05 times. Callers use this to hang it or stand it up.
        clay.Turned(
            0xF0B462 | Shiny, Vector3.Zero,
            (size * 0.2f, size * 0.8f), (-size * 0.5f, size * 0.76f), (-size, size * 0.34f), (-size * 1.25f, 0.03f));
        clay.Turned(
            0x8A5A34, Vector3.Zero,
            (size * 0.72f, size * 0.2f), (size * 0.6f, size * 0.6f),
            (size * 0.22f, size * 0.96f), (size * 0.05f, size * 0.9f));
        clay.Tube(0x6B4428, (V(0, size * 0.7f, 0), size * 0.11f), (V(size * 0.08f, size * 1.05f, 0), size * 0.09f));
    }

    private static void SmallCap(Clay clay, float size, uint color) =>
        clay.Turned(
            color, Vector3.Zero,
            (size * 0.72f, size * 0.1f), (size * 0.64f, size * 0.44f),
            (size * 0.4f, size * 0.8f), (size * 0.1f, size), (0, size * 0.9f));

    /// <summary>Posts and beams around the monitor.</summary>
    private static void Frame(Clay clay, uint color, uint low)
    {
        // Board takes half its width and half its height. Backing, screen and beams step towards
        // the viewer, at z = -2.15, -2.4 and -2.6, so the screen covers the backing except for a
        // rim of about 0.3.
        clay.Slab(low, V(0, MonitorY, MonitorZ + 0.45f), 0.4f, Board(3.9f, 2.3f));
        clay.Slab(0x3F2A78 | Glow | Bare, V(0, MonitorY, MonitorZ + 0.2f), 0.1f, Board(3.6f, 2.05f)); // switched off
        Both(side =>
        {
            clay.Tube(color, (V(side * 3.85f, 0, MonitorZ), 0.32f), (V(side * 3.85f, MonitorY + 2.5f, MonitorZ), 0.3f));
            // Here the side picks the lower or the upper beam, at heights 1.65 and 6.15, not left
            // or right. The two passes thus give two posts and two beams.
            clay.Tube(
                color, (V(-4.1f, MonitorY + side * 2.25f, MonitorZ), 0.28f),
                (V(0, MonitorY + side * 2.25f, MonitorZ), 0.28f), (V(4.1f, MonitorY + side * 2.25f, MonitorZ), 0.28f));
        });
    }
}
