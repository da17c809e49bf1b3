using System.Numerics;
using Qel.Content.Figures;
using Qel.Engine;
using static Qel.Content.Figures.Anatomy;

namespace Qel.Content.Scenery;

/// <summary>
/// The home of a league, made for eyes that stand low on its near side: a round place for the deck, stands to both sides,
/// and behind it a monitor below the league's landmark.
/// </summary>
internal sealed partial record Arena(string Name)
{
    /// <summary>Fineness of what is this near.</summary>
    private const float Detail = 1.5f;

    private const float PlazaX = 9.4f;
    private const float PlazaZ = 6.6f;

    /// <summary>The middle of the place in depth.</summary>
    private const float Middle = 3.2f;

    /// <summary>The free part of the floor, before the deck.</summary>
    private const float SignZ = -0.9f;

    private static readonly (float X, float Z, float Turn)[] _stands =
    [
        (-12.6f, 9.4f, -34), (-7.6f, 12.2f, -16), (7.6f, 12.2f, 16), (12.6f, 9.4f, 34),
    ];

    /// <summary>From the horizon up.</summary>
    public required Color[] Sky { get; init; }

    public required uint Cloud { get; init; }

    /// <summary>The far ones first.</summary>
    public required uint[] Hills { get; init; }

    public required uint Grass { get; init; }

    public required uint[] Patches { get; init; }

    /// <summary>Of the round place: its rim, its floor and the ring in it.</summary>
    public required (uint Rim, uint Floor, uint Ring) Plaza { get; init; }

    /// <summary>The league's sign on the floor.</summary>
    public required Vector2[] Sign { get; init; }

    /// <summary>The boards of the stands.</summary>
    public required (uint Wood, uint Low) Stand { get; init; }

    public required uint[] Pennants { get; init; }

    public required Action<Clay>[] Trees { get; init; }

    public required Action<Clay>[] Small { get; init; }

    /// <summary>Stands between the place and the stands, on both sides.</summary>
    public required Action<Clay> Pillar { get; init; }

    /// <summary>Rises behind the monitor, which it frames.</summary>
    public required Action<Clay> Landmark { get; init; }

    /// <summary>Where somebody can sit.</summary>
    public static IReadOnlyList<Matrix4x4> Seats { get; } =
    [
        .. from stand in _stands
        from row in Enumerable.Range(0, 3)
        from seat in Enumerable.Range(0, 5)
        let place = new Vector3(seat * 0.95f - 1.9f, 0.55f + row * 0.6f, row * 0.95f)
        select Matrix4x4.CreateRotationY(MathF.PI) * Matrix4x4.CreateTranslation(Vector3.Transform(place, PlaceOf(stand))),
    ];

    /// <summary>What lies flat. Everything else throws its shadow on it.</summary>
    public Mesh BuildGround()
    {
        var random = new Random(5);
        var collage = new Collage();
        collage.AddShape(Grass, new(0, 0, 20), new(-70, -34), new(-70, 50), new(70, 50), new(70, -34));
        for (var i = 0; i < 60; i++)
        {
            var (x, z, size) = (48 * random.NextSingle() - 24, 34 * random.NextSingle() - 10, 1 + 2.2f * random.NextSingle());
            collage.AddPatch(Patches[i % Patches.Length], x, 0.001f + i * 0.0001f, z, size * 1.7f, size * 0.6f);
        }

        foreach (var (color, part, i) in new[]
        {
            (Plaza.Rim, 1, 0), (Plaza.Floor, 0.95f, 1), (Plaza.Ring, 0.74f, 2), (Plaza.Floor, 0.7f, 3),
        })
        {
            collage.AddPatch(color, 0, 0.008f + i * 0.0015f, Middle, PlazaX * part, PlazaZ * part, 72);
        }

        collage.AddShape(Plaza.Ring, new(0, 0.0145f, SignZ), Sign);
        var ground = collage.Finish(Name + "_Ground");
        foreach (ref var corner in ground.Vertices.AsSpan())
            corner.A = (byte)Surface.Glowing; // seen this low, a rim of light would cover all of it
        return ground;
    }

    /// <summary>Clouds in the evening's or the morning's colour, for a sky that moves.</summary>
    public Mesh BuildClouds()
    {
        var collage = new Collage(Detail);
        foreach (var (x, y, size) in new[]
        {
            (-58f, 19f, 1.3f), (-27, 15, 0.8f), (24, 18, 1), (52, 14, 0.9f), (70, 22, 1.2f), (-78, 14, 1),
        })
        {
            collage.Add(clay => Meadow.Cloud(clay, y, size, Cloud), x, 84, leans: false);
        }

        return collage.Finish(Name + "_Clouds");
    }

    public Mesh Build()
    {
        var collage = new Collage(Detail);
        collage.AddSky(88, 110, -4, 52, Sky);
        collage.Add(AddHills, 0, 0, leans: false);
        collage.Add(Landmark, 0, 16, leans: false);
        foreach (var (x, z, turn) in _stands)
            collage.Add(BuildStand, x, z, turn, leans: false);
        foreach (var side in new[] { -1, 1 })
        {
            collage.Add(Pillar, side * 4.9f, 9.6f, leans: false);
            collage.Add(Pillar, side * 10.4f, 6.2f, leans: false);
        }

        Plant(collage);
        return collage.Finish(Name);
    }

    /// <summary>Covers the stands while they are empty.</summary>
    public static Mesh BuildAwnings()
    {
        var collage = new Collage(Detail);
        foreach (var (x, z, turn) in _stands)
        {
            collage.Add(static clay => Furniture.Awning(clay, 5, rows: 3, first: 0.5f, rise: 0.6f, tread: 0.95f), x, z, turn, leans: false);
            collage.Add(static clay => Furniture.Flags(clay, 5, height: 2.3f), x, z, turn, leans: false);
        }

        return collage.Finish("Awnings");
    }

    /// <summary>What all stadiums of a kind share.</summary>
    public static Mesh BuildCommon(Action<Clay> crown)
    {
        var collage = new Collage(Detail);
        collage.Add(crown, 0, 13.3f, leans: false);
        return collage.Finish("Common");
    }

    internal static Matrix4x4 PlaceOf((float X, float Z, float Turn) stand) =>
        Matrix4x4.CreateRotationY(stand.Turn * MathF.PI / 180) * Matrix4x4.CreateTranslation(stand.X, 0, stand.Z);

    /// <summary>Trees left and right, small things along the sides; the middle stays free.</summary>
    private void Plant(Collage collage)
    {
        var random = new Random(11);
        foreach (var (x, z, size) in new[]
        {
            (10.8f, -2.2f, 1.9f), (13.2f, 1.4f, 2.4f), (15.8f, 5, 2.6f), (17.6f, 10, 2.8f), (15, 15.5f, 2.9f),
            (20.5f, 15, 3), (10.6f, 18, 2.8f), (24.5f, 20, 3.3f), (16.5f, 22, 3.2f),
        })
        {
            foreach (var side in new[] { -1, 1 })
            {
                collage.Add(
                    Trees[random.Next(Trees.Length)], side * (x + 0.8f * random.NextSingle()),
                    z + random.NextSingle(), 360 * random.NextSingle(), size, leans: false);
            }
        }

        foreach (var (x, z, size) in new[]
        {
            (9.2f, -3.4f, 1.2f), (7.4f, -4.6f, 1), (10.6f, 1.2f, 1.1f),
            (11.4f, 3.6f, 1.2f), (3.2f, 10.4f, 1), (4.2f, -5.2f, 0.9f),
        })
        {
            foreach (var side in new[] { -1, 1 })
            {
                collage.Add(
                    Small[random.Next(Small.Length)], side * x, z + 0.5f * random.NextSingle(),
                    50 * random.NextSingle() - 25, size, leans: false);
            }
        }
    }

    private void AddHills(Clay clay)
    {
        for (var i = 0; i < Hills.Length; i++)
        {
            var (z, high) = (78 - i * 14f, 12 - i * 2.6f);
            Both(side => clay.Ball(Hills[i] | Paint.Bare, V(side * (36 - i * 4) + i * 5, -1.5f, z), V(34, high + side, 7)));
        }
    }

    /// <summary>Three steps of wood, five units long.</summary>
    private void BuildStand(Clay clay)
    {
        for (var row = 0; row < 3; row++)
        {
            var (y, z) = (0.5f + row * 0.6f, row * 0.95f);
            clay.At(V(0, y, z), V(90, 0, 0), () =>
                clay.Slab(row % 2 == 0 ? Stand.Wood : Stand.Low, Vector3.Zero, 0.16f, Board(2.5f, 0.42f)));
            clay.Slab(Stand.Low, V(0, y / 2, z + 0.3f), 0.1f, Board(2.4f, y / 2));
        }

        Both(side =>
        {
            clay.Tube(Stand.Low, (V(side * 2.7f, 0, 2.4f), 0.13f), (V(side * 2.7f, 4.4f, 2.4f), 0.1f));
            clay.Ball(Paint.Gold, V(side * 2.7f, 4.5f, 2.4f), 0.2f);
        });
        for (var i = 0; i < 8; i++)
        {
            var x = (i - 3.5f) * 0.68f;
            clay.Slab(Pennants[i % Pennants.Length], V(x, 3.6f + 0.09f * x * x, 2.4f), 0.06f, P(0.27f, 0), P(-0.27f, 0), P(0, -0.5f));
        }
    }
}
