/*
 * Builds the treasure pots as finished models. Build looks up the colours and the two decorating
 * methods of a kind, shapes the common pot, lets one method mark the belly and the other put a
 * knob on the lid, and attaches the moves of chests. Marks are placed through OnBelly, which finds
 * the pot's surface, while knobs are built from an origin near the top of the lid. The body's bone
 * has to be in work for the marks and the head's for lid and knob.
 */
using System.Globalization;
using System.Numerics;
using Qel.Engine;
using static Qel.Content.Figures.Anatomy;
using static Qel.Content.Figures.Paint;

namespace Qel.Content.Figures;

/// <summary>The pots that teams fill together. The lid is the head, and turns around its hinge as those of chests do.</summary>
internal static class Pots
{
    /// <summary>
    /// Height of the rim, from which lid, hinge and glow take their places.
    /// </summary>
    private const float High = 0.92f;
    /// <summary>
    /// Radius that the mouth of the pot, its rim and the hinge are measured from.
    /// </summary>
    private const float Neck = 0.5f;

    /// <summary>
    /// The position decides the name: the first entry is "01". New looks belong at the end, or the
    /// existing names change their meaning. The field must also stay above Kinds, which reads its
    /// length, as static fields are set in the order they are written.
    /// </summary>
    private static readonly (uint Body, uint Band, uint Lid, Action<Clay> Marks, Action<Clay> Knob)[] _looks =
    [
        (0xD89A5B | Shiny, 0xF3D9A4, DarkWood, Grain, Stalk),
        (0xFFB52E | Shiny, 0xFFF1DA, 0xF08A24 | Shiny, Drips, Bee),
        (0xF0588F | Shiny, 0xFFD3E2, Leaf, Seeds, Berries),
        (0x6B45C8 | Shiny, Gold, 0x4A2E9C | Shiny, Stars, Comet),
    ];

    /// <summary>Their numbers as they stand in names, from 01 on.</summary>
    public static IReadOnlyList<string> Kinds { get; } = [.. Enumerable.Range(1, _looks.Length).Select(number => $"{number:D2}")];

    /// <summary>A pot in clay as fine as portraits, or null.</summary>
    public static Model? Build(string kind)
    {
        // This check also guards the parsing and the index below. "01" becomes entry 0, while "1"
        // or "05" gives null.
        if (!Kinds.Contains(kind))
            return null;

        var clay = new Clay(Figure.PortraitDetail, BoneNames.Usual);
        var (body, band, lid, marks, knob) = _looks[int.Parse(kind, CultureInfo.InvariantCulture) - 1];
        // The hinge lies at the back of the rim, at z -0.525. Around the middle, the lid would tip
        // into the pot.
        clay.Skeleton[Bone.Head] = V(0, High, -Neck * 1.05f);
        clay.Bone = Bone.Body;
        clay.Turned(
            body, default,
            Smooth(
                (High - 0.06f, Neck * 0.9f), (0.78f, 0.55f), (0.66f, 0.7f), (0.46f, 0.79f),
                (0.24f, 0.73f), (0.06f, 0.54f), (0, 0.44f)));
        clay.Turned(
            band, default, (High, Neck * 0.86f), (High - 0.02f, Neck + 0.08f),
            (High - 0.13f, Neck + 0.1f), (High - 0.17f, Neck * 0.9f));
        // A flat glow fills the mouth and comes into view when the lid opens.
        clay.Ball(0xFFE15A | Glow | Bare, V(0, High, 0), V(Neck * 0.84f, 0.06f, Neck * 0.84f));
        clay.Turned(band, default, (0.1f, 0.5f), (0.07f, 0.6f), (0, 0.6f), (-0.02f, 0.4f));
        marks(clay);
        clay.Bone = Bone.Head;
        clay.At(V(0, High + 0.02f, 0), default, () =>
        {
            clay.Turned(lid, default, Smooth((0.25f, 0.12f), (0.2f, 0.32f), (0.1f, 0.5f), (0.02f, 0.59f), (-0.02f, 0.56f), (-0.03f, 0.3f)));
            clay.Ball(0xF3D9A4, V(0, -0.03f, 0), V(0.45f, 0.05f, 0.45f));
            clay.Ball(0xE0BC82 | Bare, V(0, -0.06f, 0), V(0.34f, 0.035f, 0.34f));
            // The lid's top is at 0.25, so a knob starts 0.03 inside it and leaves no gap.
            clay.At(V(0, 0.22f, 0), default, () => knob(clay));
        });
        var model = clay.Finish("TreasureCtaft" + kind);
        // Only mesh and nodes are taken over into the new model, which then gets the clips.
        return new Model(model.Mesh, model.Nodes) { Clips = ChestMoves.All };
    }

    /// <summary>The same outline in four times as many steps.</summary>
    private static (float Y, float Radius)[] Smooth(params (float Y, float Radius)[] profile)
    {
        const int steps = 4;
        // Seven points have six stretches and so give 6 * 4 + 1 = 25 steps. An empty outline would
        // make the count negative and throw.
        return [.. Enumerable.Range(0, (profile.Length - 1) * steps + 1).Select(i =>
        {
            // For i = 5 this gives from 1 and, once from is taken off, a part of 0.25. The last
            // step would start a stretch that does not exist, so from is held back and part
            // becomes 1.
            var (from, part) = (Math.Min(i / steps, profile.Length - 2), (float)i / steps);
            var points = Enumerable.Range(from - 1, 4)
                .Select(at => profile[Math.Clamp(at, 0, profile.Length - 1)])
                .Select(point => new Vector2(point.Y, point.Radius)).ToArray();
            part -= from;
            var slope = points[2] - points[0];
            var bend = 2 * points[0] - 5 * points[1] + 4 * points[2] - points[3];
            var swing = 3 * (points[1] - points[2]) + points[3] - points[0];
            // A Catmull-Rom curve: part 0 gives points[1] and part 1 gives points[2], so the
            // outline still passes through every point given.
            var place = points[1] + 0.5f * part * (slope + part * (bend + part * swing));
            return (place.X, place.Y);
        })];
    }

    /// <summary>Something on the belly, at so many degrees to the side and so high.</summary>
    private static void OnBelly(Clay clay, float degrees, float y, Action build)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        // A parabola stands in for the belly's outline. It is widest, 0.79, at height 0.44 and
        // gives about 0.75 at 0.24, where the outline has 0.73. Changing the outline in Build
        // means changing this too.
        var radius = 0.79f - 0.9f * (y - 0.44f) * (y - 0.44f);
        // The turn makes z point away from the belly, so build can treat its origin as a flat
        // wall.
        clay.At(V(radius * sin, y, radius * cos), V(0, degrees, 0), build);
    }

    private static void Grain(Clay clay)
    {
        foreach (var (degrees, y, size) in new[] { (-38, 0.52f, 0.1f), (6, 0.36f, 0.13f), (42, 0.56f, 0.09f), (150, 0.5f, 0.13f) })
            OnBelly(clay, degrees, y, () => clay.Slab(0x9C6234 | Bare, default, 0.05f, Blade(size * 0.55f, size * 1.7f)));
    }

    /// <summary>With a leaf.</summary>
    private static void Stalk(Clay clay)
    {
        clay.Around(11, 0.47f, -0.11f, _ => clay.Ball(0x8A5A36, default, V(0.11f, 0.08f, 0.06f)));
        // The rows of scales follow the slope of the lid, so the upper one is narrower.
        clay.Around(8, 0.31f, -0.01f, _ => clay.Ball(0x8A5A36, default, V(0.1f, 0.06f, 0.08f)), start: 20);
        clay.Tube(DarkWood, (default, 0.075f), (V(0.03f, 0.14f, 0), 0.06f), (V(0.1f, 0.26f, 0), 0.07f));
        clay.At(V(-0.02f, 0.08f, 0.03f), V(0, 20, 62), () => clay.Slab(Leaf, default, 0.06f, Blade(0.12f, 0.36f)));
    }

    private static void Drips(Clay clay)
    {
        foreach (var (degrees, length) in new[]
        {
            (-64, 0.2f), (-34, 0.36f), (-6, 0.24f), (24, 0.42f), (54, 0.26f), (120, 0.3f), (180, 0.36f), (230, 0.26f),
        })
        {
            OnBelly(clay, degrees, 0.7f - length, () => clay.Ball(0xFFE9A0 | Shiny | Bare, V(0, 0, -0.02f), V(0.085f, 0.11f, 0.06f)));
            // The run always begins at height 0.77, behind the rim's band, and ends with its drop.
            // For a length of 0.2 it spans 0.47 to 0.77, with the drop at 0.5.
            OnBelly(clay, degrees, 0.72f - length / 2, () =>
                clay.Ball(0xFFE9A0 | Shiny | Bare, V(0, 0, -0.05f), V(0.07f, 0.05f + length / 2, 0.06f)));
        }
    }

    private static void Bee(Clay clay) => clay.At(V(0, 0.13f, 0), V(0, -28, 0), () =>
    {
        clay.Ball(0xFFD23C, default, V(0.14f, 0.14f, 0.2f));
        foreach (var z in new[] { -0.1f, 0.03f })
            clay.Ball(Night | Bare, V(0, 0, z), V(0.145f, 0.145f, 0.03f));
        Both(side =>
        {
            clay.At(V(side * 0.06f, 0.12f, -0.02f), V(0, 0, -side * 40), () => clay.Ball(White, V(0, 0.12f, 0), V(0.09f, 0.14f, 0.03f)));
            clay.Ball(Night | Bare | Shiny, V(side * 0.06f, 0.03f, 0.185f), V(0.024f, 0.036f, 0.02f));
        });
    });

    private static void Seeds(Clay clay)
    {
        for (var row = 0; row < 3; row++)
        {
            // Ten seeds to a row; the middle row starts at 18 degrees, half a step, so that the
            // rows interlock.
            for (var degrees = row % 2 * 18; degrees < 360; degrees += 36)
                OnBelly(clay, degrees, 0.6f - 0.16f * row, () => clay.Ball(0xFFE9A0 | Bare, default, V(0.03f, 0.045f, 0.02f)));
        }
    }

    private static void Berries(Clay clay)
    {
        // The leaves are tipped 64 degrees outwards and lie under the berries like a collar.
        clay.Around(5, 0.2f, -0.08f, _ => clay.At(default, V(64, 0, 0), () => clay.Slab(0x4E9E35, default, 0.06f, Blade(0.13f, 0.42f))));
        Both(side => clay.Ball(0xE0304E | Shiny, V(side * 0.12f, 0.12f, 0.02f), 0.15f));
        clay.Ball(0xFF6A5A | Shiny, V(0, 0.26f, -0.04f), 0.14f);
    }

    private static void Stars(Clay clay)
    {
        foreach (var (degrees, y, size) in new[]
        {
            (0, 0.44f, 0.2f), (-44, 0.58f, 0.1f), (40, 0.3f, 0.11f), (58, 0.6f, 0.08f),
            (-58, 0.28f, 0.08f), (130, 0.48f, 0.14f), (220, 0.44f, 0.14f),
        })
        {
            // The inner radius is half the outer one, so large and small stars have the same
            // shape.
            OnBelly(clay, degrees, y, () => clay.Slab(Gold, default, 0.07f, Star(size, size * 0.5f)));
        }
    }

    private static void Comet(Clay clay)
    {
        clay.Crown(0.2f);
        clay.At(V(0, 0.36f, 0), V(0, -14, 0), () => clay.Slab(0xFFE15A | Glow, default, 0.12f, Star(0.24f, 0.11f)));
    }
}
