/*
 * Models trophies in code and serves them by name. Build checks the name, cuts the look and the
 * number of stars out of it, and passes one Clay through Foot, Bowl and Stars before it adds the
 * lid. The Clay remembers the current bone: what stands still goes on the body bone and the lid on
 * the head bone, so that the clips of a chest can move the lid alone.
 */
using System.Collections.Immutable;
using System.Globalization;
using Qel.Engine;
using static Qel.Content.Figures.Anatomy;
using static Qel.Content.Figures.Paint;

namespace Qel.Content.Figures;

/// <summary>The trophies of teams: cups with one to three stars, and a lid that turns around a hinge like that of a chest.</summary>
internal static class Cups
{
    private const int Grades = 3;
    private const float Rim = 1.2f;
    private const float Wide = 0.56f;

    /// <summary>
    /// Must stay above Kinds: static initializers run in the order of the text, and Kinds reads the
    /// length of this array. The place of an entry is the first number in a name, so an entry put
    /// in the middle would rename those after it.
    /// </summary>
    private static readonly ImmutableArray<(uint Metal, uint Cloth, Action<Clay> Knob)> _looks =
    [
        (0xC98A45 | Shiny, Leaf, Acorn),
        (0xD9804A | Shiny, 0x5CC3FF, clay => clay.Ball(0xD9804A | Shiny, V(0, 0.1f, 0), 0.13f)),
        (0xC9D8EE | Shiny, 0xFF8FC7, clay => clay.Slab(White, V(0, 0.16f, 0), 0.12f, Star(0.2f, 0.1f))),
        (Gold, 0xF0445A, clay => clay.At(V(0, 0.02f, 0), V(-8, 0, 0), () => clay.Crown(0.24f))),
    ];

    /// <summary>Cup and stars as they stand in names: "03_02" is the gold one with two.</summary>
    public static IReadOnlyList<string> Kinds { get; } =
        [.. from cup in Enumerable.Range(0, _looks.Length) from stars in Enumerable.Range(1, Grades) select $"{cup:D2}_{stars:D2}"];

    /// <summary>In clay as fine as portraits, or null.</summary>
    public static Model? Build(string kind)
    {
        // Only names from Kinds get past this, such as "02_03", so the slices and int.Parse below
        // cannot fail and the index stays within _looks.
        if (!Kinds.Contains(kind))
            return null;

        var clay = new Clay(Figure.PortraitDetail, BoneNames.Usual);
        var (metal, cloth, knob) = _looks[int.Parse(kind[..2], CultureInfo.InvariantCulture)];
        // The hinge lies at the back of the rim, at depth -0.54, and not in the middle of the lid,
        // so the lid swings up from its rear edge.
        clay.Skeleton[Bone.Head] = V(0, Rim, -Wide * 0.96f);
        clay.Bone = Bone.Body;
        Foot(clay, metal, cloth);
        Bowl(clay, metal, cloth);
        Stars(clay, int.Parse(kind[3..], CultureInfo.InvariantCulture));
        clay.Bone = Bone.Head;
        clay.At(V(0, Rim + 0.03f, 0), default, () =>
        {
            clay.Turned(metal, default, (0.26f, 0.1f), (0.2f, 0.32f), (0.08f, 0.54f), (0, Wide + 0.05f), (-0.06f, Wide + 0.02f));
            // The lid ends at 0.26, so a knob that starts at 0.24 is sunk into it and leaves no
            // gap.
            clay.At(V(0, 0.24f, 0), default, () => knob(clay));
        });
        var model = clay.Finish("TreasureTrophy" + kind);
        return new Model(model.Mesh, model.Nodes) { Clips = ChestMoves.All };
    }

    private static void Foot(Clay clay, uint metal, uint cloth)
    {
        // Each pair is a height and a radius, listed from the top down.
        clay.Turned(Wood, default, (0.2f, 0.36f), (0.16f, 0.44f), (0.02f, 0.48f), (0, 0.44f));
        clay.Turned(cloth, default, (0.14f, 0.455f), (0.07f, 0.49f));
        // The stem reaches up to 0.52 while the bowl begins at 0.48, so the two overlap.
        clay.Turned(metal, default, (0.52f, 0.13f), (0.42f, 0.1f), (0.3f, 0.13f), (0.2f, 0.3f));
        clay.Ball(metal, V(0, 0.4f, 0), V(0.17f, 0.07f, 0.17f));
    }

    /// <summary>What is inside shines already.</summary>
    private static void Bowl(Clay clay, uint metal, uint cloth)
    {
        clay.Turned(
            metal, default,
            (Rim, Wide - 0.02f), (Rim - 0.04f, Wide), (0.86f, Wide - 0.03f),
            (0.68f, 0.42f), (0.54f, 0.22f), (0.48f, 0.1f));
        clay.Turned(
            metal, default,
            (Rim + 0.01f, Wide + 0.01f), (Rim - 0.02f, Wide + 0.05f), (Rim - 0.08f, Wide + 0.04f), (Rim - 0.11f, Wide));
        clay.Ball(0xFFE15A | Glow | Bare, V(0, Rim, 0), V(Wide * 0.86f, 0.08f, Wide * 0.86f));
        Both(side =>
        {
            // Both ends of the handle lie at the wall of the bowl, so a slimmer bowl would leave
            // them hanging in the air.
            clay.Tube(
                metal, (V(side * 0.5f, 1.06f, 0), 0.07f),
                (V(side * 0.78f, 1.12f, 0), 0.07f), (V(side * 0.9f, 0.96f, 0), 0.075f),
                (V(side * 0.78f, 0.74f, 0), 0.07f), (V(side * 0.42f, 0.66f, 0), 0.065f));
            clay.Ball(cloth, V(side * 0.9f, 0.96f, 0), V(0.09f, 0.11f, 0.1f));
        });
    }

    private static void Stars(Clay clay, int count)
    {
        for (var i = 0; i < count; i++)
        {
            // Spreads the stars evenly about the front: one stands at 0 degrees, two at -19 and
            // 19, three at -38, 0 and 38. Dividing by 2f matters, as whole numbers would put two
            // stars at 0 and 38.
            var degrees = (i - (count - 1) / 2f) * 38;
            // The turn comes first and the step out to the wall second, so each star moves around
            // the cup and faces outwards.
            clay.At(default, V(0, degrees, 0), () => clay.At(V(0, 0.9f, Wide), V(-6, 0, 0), () =>
                clay.Slab(White, default, 0.12f, Star(0.19f, 0.095f))));
        }
    }

    private static void Acorn(Clay clay)
    {
        clay.Ball(0xE9A75C | Shiny, V(0, 0.1f, 0), V(0.14f, 0.17f, 0.14f));
        clay.Turned(DarkWood, V(0, 0.14f, 0), (0.13f, 0.05f), (0.09f, 0.15f), (0, 0.18f), (-0.02f, 0.1f));
    }
}
