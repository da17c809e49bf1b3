/*
 * Builds two meshes for the title: the land with its plants, hills and castle, and a separate one
 * for the clouds, so that a caller can move the sky alone. Each starts a Collage, adds shapes at
 * places on the ground and ends with Finish, which hands over the mesh. Nothing here leans, unlike
 * the plants of Stadium, as the viewer's eyes are low. The layout is the same on each run, because
 * the only random numbers come from a fixed seed.
 */
using Qel.Content.Figures;
using Qel.Engine;
using static Qel.Content.Figures.Anatomy;

namespace Qel.Content.Scenery;

/// <summary>The meadow of the title, made for eyes that stand low: trees to both sides, hills and a castle far behind.</summary>
internal static class Meadow
{
    private const uint Grass = 0x5AA94A;

    /// <summary>Fineness of what is this near.</summary>
    private const float Detail = 1.8f;

    /// <summary>Who lives here.</summary>
    public static Figure[] Friends { get; } =
    [
        .. from name in new[] { "MushroomKnight", "MoonRabbit", "StargazerCat", "CookieSoldier", "FrogPrince", "BabyDragon", "PumpkinBomber" }
           select FigureList.Find("Unit_" + name)!, // all of them are modelled
    ];

    /// <summary>
    /// Shape, place and size, where a larger Z is further away. Trees keep at least 7.4 from the
    /// middle line, and only low things such as flowers and bushes stand between them, which leaves
    /// the view to the hills open.
    /// </summary>
    private static readonly (Action<Clay> Shape, float X, float Z, float Size)[] _things =
    [
        (Plants.RoundTree, -9.4f, 3.4f, 2.5f), (Plants.RoundTree, -12.6f, 1, 3),
        (Plants.AppleTree, -7.4f, 8.5f, 2.2f), (Plants.Pine, -11.5f, 7.5f, 2.6f), (Plants.RoundTree, -15.5f, 6, 3),
        (Plants.RoundTree, -14, 13, 2.8f), (Plants.Pine, -9, 15, 2.4f), (Plants.BlossomTree, -19, 12, 3),
        (Plants.Pine, 9.8f, 3.2f, 2.5f), (Plants.RoundTree, 12.8f, 1.2f, 3), (Plants.BlossomTree, 7.8f, 8.8f, 2.2f),
        (Plants.RoundTree, 11.6f, 7.2f, 2.7f), (Plants.AppleTree, 15.8f, 6.4f, 3), (Plants.Pine, 14, 13, 2.9f),
        (Plants.RoundTree, 9.4f, 15, 2.3f), (Plants.RoundTree, 19.4f, 12, 3), (Plants.Bush, -8, 1.2f, 1.3f),
        (Plants.Bush, 8.3f, 1.4f, 1.3f), (Plants.Toadstool, -6.9f, -1.7f, 1), (Plants.Flowers, 6.6f, -2.2f, 1.2f),
        (Plants.Flowers, -4.4f, -3.2f, 1), (Plants.Flowers, 2.7f, -3.6f, 1), (Plants.Rock, 8.6f, -1, 1),
        (Plants.Flowers, -9, -1, 1.2f), (Plants.Flowers, -2, 6, 1.2f), (Plants.Flowers, 3.4f, 7, 1.2f),
        (Plants.Bush, -4.8f, 14, 1.5f), (Plants.Bush, 5, 13, 1.6f),
    ];

    public static Mesh Build()
    {
        var collage = new Collage(Detail);
        collage.AddGround(Grass, 0, 90, 62);
        // A fixed seed gives the same patches each time. Another draw put in before or between
        // these would move the patches that follow.
        var random = new Random(7);
        for (var i = 0; i < 44; i++)
        {
            var (x, z, size) = (44 * random.NextSingle() - 22, 34 * random.NextSingle() - 9, 1 + 2.2f * random.NextSingle());
            // Each patch lies 0.0006 above the one before, from 0.004 up to about 0.03, so that
            // overlapping patches never share a height and flicker against each other or the
            // ground.
            collage.AddPatch(i % 2 == 0 ? 0x519E43u : 0x66B553u, x, 0.004f + i * 0.0006f, z, size * 1.7f, size * 0.55f);
        }

        collage.Add(Hills, 0, 0, leans: false);
        collage.Add(Castle, 21.5f, 44, size: 1.35f, leans: false);
        // The turn in degrees comes from x, which makes two trees of one kind look different
        // without more random numbers. Moving a plant sideways therefore turns it too.
        foreach (var (shape, x, z, size) in _things)
            collage.Add(shape, x, z, 37 * x, size, leans: false);
        return collage.Finish("Meadow");
    }

    public static Mesh BuildClouds()
    {
        var collage = new Collage(Detail);
        foreach (var (x, y, size) in new[]
        {
            (-46f, 19f, 1.1f), (-16, 25, 0.8f), (17, 21, 0.9f), (48, 24, 1.3f), (76, 18, 0.9f), (-78, 23, 1),
        })
        {
            // The collage places things on the ground only, so the height has to go into the shape
            // itself.
            collage.Add(clay => Cloud(clay, y, size), x, 0, leans: false);
        }

        return collage.Finish("Clouds");
    }

    public static void Cloud(Clay clay, float y, float size, uint color = 0xFFFFFF)
    {
        foreach (var (x, up, radius) in new[]
        {
            (-4f, 0f, 2.3f), (-1.4f, 1.3f, 3), (2, 0.9f, 2.6f), (4.6f, -0.1f, 1.9f), (0.4f, -0.5f, 2.6f),
        })
        {
            // Size scales offsets and radii but not y, so a cloud grows around its own height. At
            // size 1.1 the first ball sits 4.4 to the left, with radii of about 2.5, 2.1 and 1.1:
            // wide, a little flat, and thin in depth.
            clay.Ball(color | Paint.Bare, V(x * size, y + up * size, 0), V(radius, radius * 0.82f, 1) * size);
        }
    }

    private static void Hills(Clay clay)
    {
        // From far to near: the rows at 60 and 54 are paler than the one at 46, which makes them
        // look more distant.
        foreach (var (color, x, z, wide, high) in new[]
        {
            (0xB4E39Fu, -34f, 60f, 40f, 9f), (0xB4E39Fu, 40, 60, 44, 10.5f), (0xA3DC8Bu, 4, 54, 34, 6.5f),
            (0x97D87Cu, -28, 46, 26, 5), (0x97D87Cu, 30, 46, 26, 5.5f),
        })
        {
            // The middle lies 1 below the ground, so a hill shows 1 less than its height: 9
            // becomes 8.
            clay.Ball(color | Paint.Bare, V(x, -1, z), V(wide, high, 8));
        }
    }

    /// <summary>
    /// Its heights begin at 3.2 instead of 0, so that it rises from the hills and not from the
    /// meadow.
    /// </summary>
    private static void Castle(Clay clay)
    {
        const uint Wall = 0xFFF1D6, Roof = 0x4C93F2;
        foreach (var (x, z, high, wide) in new[] { (0f, 0f, 3.4f, 0.85f), (-1.5f, 0.3f, 2.2f, 0.6f), (1.5f, 0.3f, 2.2f, 0.6f) })
        {
            clay.Turned(Wall, V(x, 3.6f, z), (high, wide), (0, wide * 1.08f));
            // The roof starts where its wall ends and is wider than it, which gives it eaves. On
            // the middle tower it runs from 7 to about 8.8.
            clay.Turned(Roof, V(x, 3.6f + high, z), (wide * 2.1f, 0.04f), (0, wide * 1.3f));
        }

        clay.Turned(Wall, V(0, 3.2f, 0.1f), (1.5f, 1.9f), (0, 2));
        // The foot at 8.6 is hidden in the tip of the middle roof. Neither pole nor flag follows
        // the tower's height, so they must be moved along with it.
        clay.Tube(Paint.DarkWood, (V(0, 8.6f, 0), 0.05f), (V(0, 10, 0), 0.05f));
        // The flag's straight edge is at 0.5 - 0.45 = 0.05, just at the side of the pole, and its
        // point at x = 1.
        clay.Slab(0xFFC42E, V(0.5f, 9.7f, 0), 0.06f, P(-0.45f, 0.3f), P(-0.45f, -0.3f), P(0.5f, 0));
    }
}
