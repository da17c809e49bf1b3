/*
 * Shapes toy chests from clay and returns them as models with their clips. Build finds the row for
 * a kind, sets the joint of the lid, then shapes the box on the body bone and the lid with its
 * mark on the head bone. The current bone is state on the clay, so it has to be set before the
 * shapes that should move with it. Tub, Vault, Hoop and Block get their forms by giving Ball a
 * function that bends the points of a sphere.
 */
using System.Globalization;
using System.Numerics;
using Qel.Engine;
using static Qel.Content.Figures.Anatomy;
using static Qel.Content.Figures.Paint;

namespace Qel.Content.Figures;

/// <summary>
/// The boxes of card packs: toy chests with a round lid, each with something on it that no other has. The lid is the head,
/// and turns around its hinge.
/// </summary>
internal static class Chests
{
    /// <summary>
    /// Wide and Deep are measured from the middle, but High is the full height: the box is 1.6
    /// wide, 1.04 deep and 0.66 high.
    /// </summary>
    private const float Wide = 0.8f;
    private const float Deep = 0.52f;
    private const float High = 0.66f;

    private const uint Lining = 0x5B3B7E;
    private const uint CoinEdge = 0xEE9A20;

    /// <summary>
    /// A row's place is its kind's number, so a row put in between renames those after it. Static
    /// fields are set from top to bottom and Kinds reads this length, so the table must stay above
    /// it.
    /// </summary>
    private static readonly (uint Metal, uint Cloth, uint Ribbon, Action<Clay> Mark)[] _looks =
    [
        (0xD9935C | Shiny, 0xE9C48E, Leaf, Mushroom),
        (0xC9D8EE | Shiny, 0x5CC3FF, 0xFF5A64, Wings),
        (Gold, 0x9B6BF0, 0xFF8FC7, clay => clay.At(V(0, 0.25f, 0), V(-8, 0, 0), () => clay.Crown(0.32f))),
        (0xEAF6FF | Shiny, 0x3CC2AE, Gold, Gem),
        (0xD8B27A, Wood, 0xF3E3BE, Acorn),
        (Gold, 0xE0503C, 0x388CFF, Flag),
        (Cream, 0xFF8FC7, 0x5CC3FF, Rainbow),
        (0xFFF1DA, 0xF0445A, 0x5DB84A, Bow),
    ];

    /// <summary>The mark on coins.</summary>
    private static readonly Vector2[] _mushroom =
    [
        P(-0.092f, -0.012f), P(-0.08f, 0.045f), P(-0.045f, 0.083f), P(0, 0.094f),
        P(0.045f, 0.083f), P(0.08f, 0.045f), P(0.092f, -0.012f),
        P(0.034f, -0.018f), P(0.034f, -0.085f), P(-0.034f, -0.085f), P(-0.034f, -0.018f),
    ];

    /// <summary>Their numbers as they stand in names, from 01 on.</summary>
    public static IReadOnlyList<string> Kinds { get; } = [.. Enumerable.Range(1, _looks.Length).Select(number => $"{number:D2}")];

    /// <summary>A chest in clay as fine as portraits, or null.</summary>
    public static Model? Build(string kind)
    {
        // Names must match in full, so "1" or "09" gives null. This also keeps the parse and the
        // index below from failing.
        if (!Kinds.Contains(kind))
            return null;

        var clay = new Clay(Figure.PortraitDetail, BoneNames.Usual);
        // Names count from 01 and rows from 0: "03" takes row 2, the gold chest with the crown.
        var (metal, cloth, ribbon, mark) = _looks[int.Parse(kind, CultureInfo.InvariantCulture) - 1];
        clay.Skeleton[Bone.Head] = V(0, High, -Deep * 0.9f);
        clay.Bone = Bone.Body;
        Bottom(clay, metal, cloth, ribbon);
        clay.Bone = Bone.Head;
        Lid(clay, metal, cloth, ribbon);
        // The bone is still Head, so the mark moves with the lid. Its origin is at 0.946 and the
        // cloth of the lid reaches 1.22, so whatever stays below 0.274 in the mark's frame is sunk
        // at the middle.
        clay.At(V(0, High + Deep * 0.55f, 0), default, () => mark(clay));
        var model = clay.Finish("TreasureBox" + kind);
        return new Model(model.Mesh, model.Nodes) { Clips = ChestMoves.All };
    }

    private static void Bottom(Clay clay, uint metal, uint cloth, uint ribbon)
    {
        Tub(clay, cloth, V(Wide, High / 2, Deep), wall: 0.1f);
        // The outside of the lining, 0.47 deep, hides in the first tub's wall, which runs from
        // 0.42 to 0.52. Its inside, at 0.39, covers the cloth.
        Tub(clay, Lining | Bare, V(Wide - 0.05f, High / 2 - 0.02f, Deep - 0.05f), wall: 0.08f);
        Both(side => clay.Block(metal, V(side * Wide * 0.72f, High / 2, Deep), V(0.1f, High / 2 + 0.02f, 0.04f)));
        Both(side => clay.Block(metal, V(side * Wide * 0.72f, High / 2, -Deep), V(0.1f, High / 2 + 0.02f, 0.04f)));
        clay.Block(ribbon, V(0, High / 2, Deep), V(0.12f, High / 2 + 0.01f, 0.03f));
        // Four bars around the opening.
        Both(side => clay.Block(metal, V(side * Wide, High - 0.05f, 0), V(0.07f, 0.08f, Deep + 0.05f)));
        // Here side picks front or back. The added 0.07 brings the ends level with the outer faces
        // of the side bars, which closes the corners.
        Both(side => clay.Block(metal, V(0, High - 0.05f, side * Deep), V(Wide + 0.07f, 0.08f, 0.06f)));
        Coins(clay);
    }

    /// <summary>A heap that fills the box to above its edge. It is steep at the sides, and a few coins stand.</summary>
    private static void Coins(Clay clay)
    {
        const int count = 25;
        const float turn = 2.4f; // so that no two lie behind each other
        // Fills the heap from within, so that gaps between coins show their own colour.
        clay.Ball(CoinEdge | Bare, V(0, High - 0.2f, 0), V(Wide * 0.88f, 0.3f, Deep * 0.86f));
        for (var i = 0; i < count; i++)
        {
            // The root spreads coins evenly over the area; without it they would crowd in the
            // middle. The distance grows from 0.11 to 0.99.
            var (far, (sin, cos)) = (MathF.Sqrt((i + 0.3f) / count), MathF.SinCos(i * turn));
            // Pushes the round spiral out into the corners of the box: nothing changes along the
            // axes, but on a diagonal the distance grows by 1.19.
            var square = far / MathF.Pow(MathF.Pow(sin, 4) + MathF.Pow(cos, 4), 0.25f);
            var place = V(0.58f * square * cos, High + 0.2f - 0.24f * far * far, 0.33f * square * sin);
            // Coins lean outward more the farther out they lie, and the two waves add up to 8
            // degrees so that neighbours differ.
            var slope = V(38 * far * sin + 8 * MathF.Sin(i * 1.7f), 0, -30 * far * cos + 8 * MathF.Cos(i * 2.9f));
            // Coins 3, 11 and 19 stand; the others follow the slope.
            clay.At(place, i % 8 == 3 ? V(64, 50 * i, 0) : slope, () => Coin(clay));
        }
    }

    private static void Coin(Clay clay)
    {
        const float radius = 0.15f;
        clay.Turned(
            CoinEdge, Vector3.Zero, (0.036f, radius * 0.94f), (0.024f, radius), (-0.024f, radius), (-0.036f, radius * 0.94f));
        Both(side =>
        {
            clay.Turned(
                0xFFD040 | Glow | Bare, V(0, side * 0.038f, 0), (0.002f, radius * 0.84f), (-0.002f, radius * 0.84f));
            // The mark is drawn upright in x and y, so a quarter turn lays it flat on the coin.
            clay.At(V(0, side * 0.04f, 0), V(-90, 0, 0),
                () => clay.Slab(CoinEdge | Bare, Vector3.Zero, 0.008f, _mushroom));
        });
    }

    /// <summary>
    /// The frame starts 0.04 above the box, which clears the bars around the opening by 0.01. Hoops
    /// and ribbon use the same places and widths as the bands on the box, so they must change
    /// together.
    /// </summary>
    private static void Lid(Clay clay, uint metal, uint cloth, uint ribbon) => clay.At(V(0, High + 0.04f, 0), default, () =>
    {
        Vault(clay, cloth, Wide, Deep, inside: 0.9f);
        Vault(clay, Lining | Bare, Wide - 0.04f, Deep - 0.03f, inside: 0.8f);
        Both(side => clay.At(V(side * Wide * 0.72f, 0, 0), default, () => Hoop(clay, metal, 0.1f, Deep)));
        Hoop(clay, ribbon, 0.12f, Deep - 0.01f);
        clay.Ball(Gold, V(0, 0, Deep + 0.06f), V(0.2f, 0.2f, 0.09f));
        clay.Slab(ribbon | Bare, V(0, 0, Deep + 0.15f), 0.06f, Star(0.12f, 0.06f));
    });

    /// <summary>A box with soft edges.</summary>
    private static void Block(this Clay clay, uint color, Vector3 center, Vector3 half) =>
        clay.Ball(color, center, half, Squared);

    /// <summary>
    /// Scales a point until the seventh powers of its coordinates add up to 1, which swells a
    /// sphere into a soft box: (0.6, 0.8, 0) becomes about (0.74, 0.98, 0). The zero vector gives
    /// NaN, which Tub has to catch.
    /// </summary>
    private static Vector3 Squared(Vector3 point)
    {
        const float hardness = 7;
        var x = MathF.Pow(MathF.Abs(point.X), hardness);
        var y = MathF.Pow(MathF.Abs(point.Y), hardness);
        var z = MathF.Pow(MathF.Abs(point.Z), hardness);
        return point / MathF.Pow(x + y + z, 1 / hardness);
    }

    /// <summary>An open box that stands on the ground.</summary>
    private static void Tub(Clay clay, uint color, Vector3 half, float wall)
    {
        // From the middle of its floor up, over the edge, and down outside: how far from the middle, and how high.
        var inside = 1 - wall / half.Z;
        (float Far, float Y)[] way =
        [
            (0, -0.5f), (inside, -0.5f), (inside, 0.3f), (inside, 1), (1, 1), (1, 0.3f), (1, -0.9f), (0.94f, -1), (0, -1),
        ];
        clay.Ball(color, V(0, half.Y, 0), half, point =>
        {
            // Turns the angle from the top pole into a place along the way: the pole is step 0,
            // the equator step 4, the outer edge, and the lower pole step 8. Clamping keeps a
            // rounding error from making Acos return NaN.
            var step = MathF.Acos(Math.Clamp(point.Y, -1, 1)) / MathF.PI * (way.Length - 1);
            var i = Math.Min((int)step, way.Length - 2);
            var far = float.Lerp(way[i].Far, way[i + 1].Far, step - i);
            var y = float.Lerp(way[i].Y, way[i + 1].Y, step - i);
            var around = Squared(new(point.X, 0, point.Z));
            // At the poles there is no direction around, but the way starts and ends at distance
            // 0, so the point belongs on the axis.
            return float.IsNaN(around.X) ? new(0, y, 0) : new(around.X * far, y, around.Z * far);
        });
    }

    /// <summary>The upper half of a roll that lies along x, hollow from below.</summary>
    private static void Vault(Clay clay, uint color, float half, float radius, float inside) => clay.Ball(
        color, Vector3.Zero, V(half, radius, radius), point =>
    {
        const float hardness = 8;
        var around = MathF.Sqrt(point.Y * point.Y + point.Z * point.Z);
        point /= MathF.Pow(MathF.Pow(MathF.Abs(point.X), hardness) + MathF.Pow(around, hardness), 1 / hardness);
        // The lower half of the sphere is folded up and shrunk to make the inner face. Along x it
        // shrinks half as much, since the lid is longer than its radius and its end walls would
        // become too thick.
        return point.Y > 0 ? point : new(point.X * (inside + 1) / 2, -point.Y * inside, point.Z * inside);
    });

    /// <summary>A band over the lid, from its back to its front.</summary>
    private static void Hoop(Clay clay, uint color, float half, float radius) => clay.Ball(
        color, Vector3.Zero, Vector3.One, point =>
    {
        const float thick = 0.05f;
        point = Squared(point);
        // The height of the point becomes the angle along the band: 1 is the back, 0 the top and
        // -1 the front. Depth becomes thickness.
        var (sin, cos) = MathF.SinCos(-point.Y * MathF.PI / 2);
        return new(point.X * half, (radius + point.Z * thick) * cos, (radius + point.Z * thick) * sin);
    });

    private static void Mushroom(Clay clay) => clay.At(V(0.34f, 0.2f, 0.06f), V(8, 0, -14), () =>
    {
        clay.Tube(Cream, (V(0, 0, 0), 0.09f), (V(0, 0.16f, 0), 0.08f));
        clay.Turned(Red, V(0, 0.14f, 0), (0.2f, 0.08f), (0.13f, 0.18f), (0, 0.23f), (-0.03f, 0.12f));
        clay.Around(4, 0.14f, 0.27f, _ => clay.Ball(White | Bare, Vector3.Zero, V(0.05f, 0.04f, 0.05f)), start: 40);
    });

    private static void Wings(Clay clay) =>
        Both(side => clay.At(V(side * (Wide + 0.04f), -0.12f, -0.05f), V(0, side * 24, side * -34), () =>
        {
            // Each feather is shorter, lower and turned 22 degrees further. The inner function
            // reads the shared loop variable, so it relies on At running it at once.
            for (var i = 0; i < 3; i++)
            {
                clay.At(V(side * 0.03f * i, -0.06f * i, 0.05f * i), V(0, 0, side * -22 * i), () =>
                    clay.Slab(White, V(0, 0.16f, 0), 0.1f, Blade(0.13f, 0.46f - 0.07f * i)));
            }
        }));

    private static void Gem(Clay clay) => clay.At(V(0, 0.34f, 0), V(0, 22, 0), () =>
    {
        clay.Turned(0xFF8FC7 | Shiny, Vector3.Zero, (0.28f, 0.12f), (0.2f, 0.24f), (-0.14f, 0.01f));
        clay.Around(6, 0.2f, 0.06f, _ => clay.Ball(Gold, Vector3.Zero, 0.05f));
    });

    private static void Acorn(Clay clay) => clay.At(V(-0.32f, 0.3f, 0.08f), V(10, 0, 18), () =>
    {
        clay.Ball(0xC98A45 | Shiny, V(0, 0.08f, 0), V(0.16f, 0.2f, 0.16f));
        clay.Turned(DarkWood, V(0, 0.14f, 0), (0.14f, 0.06f), (0.1f, 0.17f), (0, 0.2f), (-0.02f, 0.1f));
        clay.Tube(DarkWood, (V(0, 0.26f, 0), 0.03f), (V(0.04f, 0.36f, 0), 0.025f));
    });

    private static void Flag(Clay clay) => clay.At(V(0.3f, 0.2f, 0), V(0, 0, -8), () =>
    {
        clay.Tube(Cream, (Vector3.Zero, 0.035f), (V(0, 0.62f, 0), 0.03f));
        // The broad edge lands at x = -0.01, within the pole, and the tip points to the middle of
        // the lid.
        clay.Slab(0x388CFF, V(-0.2f, 0.46f, 0), 0.07f, P(0.19f, 0.16f), P(0.19f, -0.16f), P(-0.2f, -0.02f));
        clay.Ball(Gold, V(0, 0.66f, 0), 0.06f);
    });

    private static void Rainbow(Clay clay) => clay.At(V(0, 0.14f, 0), default, () =>
    {
        uint[] colors = [0xFF5A64, 0xFFC42E, 0x84D84A, 0x5CC3FF];
        for (var i = 0; i < colors.Length; i++)
        {
            // The step of 0.085 is less than twice the tube's 0.05, so the bows leave no gaps.
            var radius = 0.44f - 0.085f * i;
            var ways = Enumerable.Range(0, 9).Select(step => MathF.SinCos(step * MathF.PI / 8));
            clay.Tube(colors[i], [.. ways.Select(way => (V(radius * way.Cos, 0.1f + radius * way.Sin, 0), 0.05f))]);
        }

        // The clouds hide the open ends of the bows.
        Both(side =>
        {
            clay.Ball(White, V(side * 0.38f, 0.12f, 0.04f), V(0.15f, 0.11f, 0.11f));
            clay.Ball(White, V(side * 0.25f, 0.1f, 0.08f), V(0.11f, 0.09f, 0.09f));
        });
    });

    private static void Bow(Clay clay)
    {
        Both(side => clay.At(V(side * 0.05f, 0.33f, 0), V(0, 0, side * 26), () =>
            clay.Ball(0x5DB84A, V(side * 0.22f, 0.04f, 0), V(0.25f, 0.16f, 0.13f))));
        clay.Ball(0x5DB84A, V(0, 0.35f, 0.02f), V(0.11f, 0.11f, 0.15f));
        Both(side => clay.Ball(Gold, V(side * 0.15f, 0.24f, 0.2f), 0.11f));
    }
}
