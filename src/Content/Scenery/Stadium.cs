/*
 * Describes the four surroundings of the field and builds a mesh for each out of ground, frame,
 * stands, lanterns and scattered plants. A stadium brings its own colours and plants, while the
 * stands are the same for all, and so are the awnings, which form a separate mesh. Build draws all
 * its random numbers from one generator and keeps one list of taken places, so the order of its
 * steps decides where things end up. Patches, Trees and Small each need at least one entry, as
 * Build picks from them by index.
 */
using Qel.Content.Figures;
using Qel.Engine;

namespace Qel.Content.Scenery;

/// <summary>The places around the field: the further a player has come, the grander.</summary>
internal sealed record Stadium(string Name, uint Ground, uint[] Patches, Action<Clay>[] Trees, Action<Clay>[] Small)
{
    /// <summary>
    /// Half of the framed field, whose middle is at the origin. The places of stands, lanterns and
    /// plants are plain numbers chosen to lie outside it, and do not follow when it changes.
    /// </summary>
    private const float HalfWidth = 12.5f;
    private const float HalfDepth = 7;

    /// <summary>
    /// A shape that is listed twice is picked twice as often: RoundTree has two of the Clearing's
    /// four entries, and so about half its trees.
    /// </summary>
    public static readonly Stadium[] All =
    [
        new(
            "Field_Clearing", 0x77C55C, [0x6ABA55, 0x84CF66],
            [Plants.RoundTree, Plants.RoundTree, Plants.Pine, Plants.AppleTree],
            [Plants.Bush, Plants.Flowers, Plants.Rock, Plants.Stump]),
        new(
            "Field_Grove", 0x6BBF7A, [0x5DB070, 0x7CCB86],
            [Plants.Pine, Plants.RoundTree, Plants.Pine],
            [Plants.Toadstool, Plants.Toadstool, Plants.Bush, Plants.Stump]),
        new(
            "Field_Orchard", 0x9CCB5A, [0x8FBF50, 0xACD868],
            [Plants.AppleTree, Plants.BlossomTree, Plants.AutumnTree],
            [Plants.Flowers, Plants.Flowers, Plants.Bush]),
        new(
            "Field_Hilltop", 0xA79BDB, [0x9A8ED0, 0xB8ADE6],
            [Plants.BlossomTree, Plants.Pine, Plants.RoundTree],
            [Plants.Rock, Plants.Flowers, Plants.Bush]),
    ];

    /// <summary>Behind the field, with stairs in line with the three lanes, and to both sides.</summary>
    public static IReadOnlyList<Stand> Stands { get; } =
    [
        new(new(-11.2f, 8.4f), 0, 5, 5), new(new(-4, 8.4f), 0, 8, 5), new(new(4, 8.4f), 0, 8, 5), new(new(11.2f, 8.4f), 0, 5, 5),
        new(new(-13.9f, 3.3f), -90, 7, 5), new(new(-13.9f, -3.3f), -90, 7, 5),
        new(new(13.9f, 3.3f), 90, 7, 5), new(new(13.9f, -3.3f), 90, 7, 5),
    ];

    /// <summary>Covers the stands while they are empty.</summary>
    public static Mesh BuildAwnings()
    {
        var collage = new Collage();
        foreach (var stand in Stands)
            stand.Cover(collage);
        return collage.Finish("Awnings");
    }

    public Mesh Build()
    {
        // The same name gives the same layout each time, and a name of another length gives a
        // different one. The Orchard and the Hilltop both have 13 characters and lists of three,
        // so their plants stand in the same places but are of other kinds.
        var random = new Random(Name.Length);
        var collage = new Collage();
        collage.AddGround(Ground, -0.12f, 40, 30);
        for (var i = 0; i < 46; i++)
        {
            var (x, z, size) = (36 * Next() - 18, 26 * Next() - 13, 0.9f + 1.8f * Next());
            // Rises a little with each patch so that no two share a height. The last is at about
            // -0.09, still below 0.
            collage.AddPatch(Patches[i % Patches.Length], x, -0.11f + i * 0.0005f, z, size * 1.6f, size * 0.7f);
        }

        collage.Add(clay => Furniture.Frame(clay, HalfWidth * 2, HalfDepth * 2), 0, 0, leans: false);
        foreach (var stand in Stands)
            stand.Build(collage);
        foreach (var x in new[] { -13.4f, 13.4f })
        {
            collage.Add(Furniture.Lantern, x, 7.7f);
            collage.Add(Furniture.Lantern, x, -7.7f);
        }

        // Shared by all calls below, so that plants of neighbouring strips keep apart as well.
        var taken = new List<(float X, float Z)>();
        // Starts at 12.8 because the stands behind the field end at 12. Those at the sides end at
        // 17.5, hence the 18.6 of the next two calls.
        Scatter(26, -17, 17, 12.8f, 15, 1.3f, Trees);
        Scatter(12, -21, -18.6f, -8, 14, 1.4f, Trees);
        Scatter(12, 18.6f, 21, -8, 14, 1.4f, Trees);
        Scatter(20, -14.5f, 14.5f, -10.5f, -8, 1, Small);
        // The last two calls fill the corners between the back stands and the side stands.
        Scatter(4, -17.5f, -14, 7.6f, 10, 1.2f, Small);
        Scatter(4, 14, 17.5f, 7.6f, 10, 1.2f, Small);
        return collage.Finish(Name);

        float Next() => random.NextSingle();

        void Scatter(int count, float left, float right, float near, float far, float room, Action<Clay>[] shapes)
        {
            // Gives up after 400 tries, so a crowded strip gets fewer plants instead of an endless
            // loop.
            for (var tries = 0; count > 0 && tries < 400; tries++)
            {
                var (x, z) = (left + (right - left) * Next(), near + (far - near) * Next());
                // Too close only if both distances are small. With a room of 1.3, a plant 1 aside
                // and 1.1 behind is accepted, as 1.1 is more than 1.3 * 0.8 = 1.04. The room is
                // that of the current strip, also against plants of earlier ones.
                if (taken.Exists(other => MathF.Abs(other.X - x) < room && MathF.Abs(other.Z - z) < room * 0.8f))
                    continue;

                taken.Add((x, z));
                collage.Add(shapes[random.Next(shapes.Length)], x, z, 360 * Next(), 0.85f + 0.35f * Next());
                count--;
            }
        }
    }
}
