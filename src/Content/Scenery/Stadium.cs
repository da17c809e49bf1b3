using System.Numerics;
using Qel.Content.Figures;
using Qel.Engine;

namespace Qel.Content.Scenery;

/// <summary>The places around the field: the further a player has come, the grander.</summary>
internal sealed record Stadium(string Name, uint Ground, uint[] Patches, Action<Clay>[] Trees, Action<Clay>[] Small)
{
    private const float HalfWidth = 12.5f;
    private const float HalfDepth = 7;

    public static readonly Stadium[] All =
    [
        new("Field_Clearing", 0x77C55C, [0x6ABA55, 0x84CF66], [Plants.RoundTree, Plants.RoundTree, Plants.Pine, Plants.AppleTree], [Plants.Bush, Plants.Flowers, Plants.Rock, Plants.Stump]),
        new("Field_Grove", 0x6BBF7A, [0x5DB070, 0x7CCB86], [Plants.Pine, Plants.RoundTree, Plants.Pine], [Plants.Toadstool, Plants.Toadstool, Plants.Bush, Plants.Stump]),
        new("Field_Orchard", 0x9CCB5A, [0x8FBF50, 0xACD868], [Plants.AppleTree, Plants.BlossomTree, Plants.AutumnTree], [Plants.Flowers, Plants.Flowers, Plants.Bush]),
        new("Field_Hilltop", 0xA79BDB, [0x9A8ED0, 0xB8ADE6], [Plants.BlossomTree, Plants.Pine, Plants.RoundTree], [Plants.Rock, Plants.Flowers, Plants.Bush]),
    ];

    private static readonly float[] _benches = [-9, -4.5f, 4.5f, 9];

    /// <summary>Where somebody can sit, in the space of the stadium.</summary>
    public static IReadOnlyList<Vector3> Seats { get; } =
    [
        .. from bench in _benches
        from row in new[] { 0, 1 }
        from seat in Enumerable.Range(0, 5)
        select new Vector3(bench - 1.5f + seat * 0.75f, 0.4f + row * 0.44f, 8.3f + row * 0.85f),
    ];

    /// <summary>Covers the benches while they are empty.</summary>
    public static Mesh BuildAwnings()
    {
        var collage = new Collage();
        foreach (var x in _benches)
            collage.Add(static clay => Furniture.Awning(clay, 4, rows: 2, first: 0.3f, rise: 0.38f, tread: 0.75f), x, 8.3f);
        return collage.Finish("Awnings");
    }

    public Mesh Build()
    {
        var random = new Random(Name.Length);
        var collage = new Collage();
        collage.AddGround(Ground, -0.12f, 40, 30);
        for (var i = 0; i < 46; i++)
        {
            var (x, z, size) = (36 * Next() - 18, 26 * Next() - 13, 0.9f + 1.8f * Next());
            collage.AddPatch(Patches[i % Patches.Length], x, -0.11f + i * 0.0005f, z, size * 1.6f, size * 0.7f);
        }

        collage.Add(clay => Furniture.Frame(clay, HalfWidth * 2, HalfDepth * 2), 0, 0, leans: false);
        foreach (var x in _benches)
            collage.Add(Furniture.Bench, x, 8.3f);
        foreach (var x in new[] { -13.4f, 13.4f })
        {
            collage.Add(Furniture.Lantern, x, 7.7f);
            collage.Add(Furniture.Lantern, x, -7.7f);
        }

        var taken = new List<(float X, float Z)>();
        Scatter(26, -17, 17, 10.2f, 13, 1.3f, Trees);
        Scatter(9, -17, -14, -8, 10, 1.4f, Trees);
        Scatter(9, 14, 17, -8, 10, 1.4f, Trees);
        Scatter(20, -14.5f, 14.5f, -10.5f, -8, 1, Small);
        Scatter(8, -14.2f, -13.2f, -7, 7, 1.1f, Small);
        Scatter(8, 13.2f, 14.2f, -7, 7, 1.1f, Small);
        return collage.Finish(Name);

        float Next() => random.NextSingle();

        void Scatter(int count, float left, float right, float near, float far, float room, Action<Clay>[] shapes)
        {
            for (var tries = 0; count > 0 && tries < 400; tries++)
            {
                var (x, z) = (left + (right - left) * Next(), near + (far - near) * Next());
                if (taken.Exists(other => MathF.Abs(other.X - x) < room && MathF.Abs(other.Z - z) < room * 0.8f))
                    continue;

                taken.Add((x, z));
                collage.Add(shapes[random.Next(shapes.Length)], x, z, 360 * Next(), 0.85f + 0.35f * Next());
                count--;
            }
        }
    }
}
