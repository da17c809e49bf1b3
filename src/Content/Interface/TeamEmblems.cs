/*
 * Draws the numbered emblems of teams. Names holds one name for each row of the table _all; Make
 * turns a name back into its row and packs a single picture, which Paint fills. Paint uses the row
 * number twice: directly for the ground colour and the motif, and by remainder for one of the
 * shapes in _bases. The motif methods get a canvas whose origin is the middle of the emblem and
 * paint from back to front. Head, Ears, Eyes and Smile are parts that several motifs share.
 */
using Qel.Content.Kit;
using Qel.Engine;
using SkiaSharp;
using static Qel.Content.Interface.Icons;

namespace Qel.Content.Interface;

/// <summary>What teams bear: a thing of the forest, of the sky or of the nursery on a shield, a coin or a banner.</summary>
internal static class TeamEmblems
{
    /// <summary>
    /// Paint moves the origin to half of this, 64. The base shapes already reach up to 62 from the
    /// centre, so larger ones would need a larger picture.
    /// </summary>
    private const float Size = 128;
    /// <summary>
    /// Outline width of the main parts. Fine details pass a thinner one of their own, or 0.
    /// </summary>
    private const float Edge = 4.2f;

    /// <summary>
    /// Paint picks a shape by row number modulo the length of this list, and treats the third one,
    /// the banner, specially. Adding, removing or moving a shape therefore changes the look of
    /// existing emblems. The second is a circle of radius 58: its control points lie at 32, which
    /// is 58 times the usual 0.552 for a quarter circle drawn as one curve.
    /// </summary>
    private static readonly string[] _bases =
    [
        "M-52,-50 L52,-50 L52,10 C52,38 26,52 0,62 C-26,52 -52,38 -52,10 Z",
        "M0,-58 C32,-58 58,-32 58,0 C58,32 32,58 0,58 C-32,58 -58,32 -58,0 C-58,-32 -32,-58 0,-58 Z",
        "M-50,-54 L50,-54 L50,58 L0,38 L-50,58 Z",
        "M0,-60 L53,-30 L53,30 L0,60 L-53,30 L-53,-30 Z",
    ];

    /// <summary>In the order of their rows: the ground, and what is on it in a box of 64 by 64.</summary>
    private static readonly (SKColor Ground, Action<SKCanvas> Paint)[] _all =
    [
        (Tint.Moss, Acorn), (Tint.Rose.Light(0.4f), Strawberry), (Tint.Teal, Apple), (Tint.Sky, Cherry),
        (Tint.Leaf, canvas => IconMushroom.Put(canvas, 0, 0, 78)), (Tint.Gold, Clover),
        (Tint.Blue, Tulip), (Tint.Teal, Sunflower), (Tint.Milk, Rose), (Tint.Orange, Leaf),
        (Tint.Rose, Rabbit), (Tint.Leaf, Bear), (Tint.Night.Light(0.3f), Owl), (Tint.Grape, Cat), (Tint.Moss, Fox),
        (Tint.Sky, Frog), (Tint.Leaf.Light(0.3f), Hedgehog), (Tint.Blue, Bee),
        (Tint.Teal, Fish), (Tint.Sky.Light(0.4f), Whale),
        (Tint.Night, Moon), (Tint.Blue, canvas => canvas.Star(0, 2, 36, Tint.Gold, Edge)), (Tint.Sky, Sun),
        (Tint.Blue.Light(0.2f), Cloud), (Tint.Blue, Snowflake), (Tint.Night.Light(0.2f), Flame), (Tint.Milk, Drop),
        (Tint.Berry, canvas => IconCrown.Put(canvas, 0, 0, 78)),
        (Tint.Grape, canvas => IconGoldKey.Put(canvas, 0, 0, 80)),
        (Tint.Teal, canvas => IconPower.Put(canvas, 0, 0, 82)),
        (Tint.Gold, Shield), (Tint.Sky, Book), (Tint.Rose, Note), (Tint.Grape.Light(0.3f), Candy),
        (Tint.Sky.Light(0.3f), canvas => IconLeague.Put(canvas, 0, 0, 82)), (Tint.Orange, Ship),
    ];

    /// <summary>
    /// Has to stand below _all, because static initialisers run in the order of the text and this
    /// one reads the length of the table. Numbers start at 1, so row 0 is TeamEmblem01 and the last
    /// of the 36 rows is TeamEmblem36. A row put in the middle would give every later motif a new
    /// name, and with it another base shape; new rows belong at the end.
    /// </summary>
    public static IReadOnlyList<string> Names { get; } = [.. Enumerable.Range(1, _all.Length).Select(number => $"TeamEmblem{number:00}")];

    /// <summary>
    /// The place of the name in Names is the row in _all. An unknown name gives -1, fails the
    /// pattern and yields null. TeamEmblem05, for example, gives index 4, the mushroom.
    /// </summary>
    public static SpriteSheet? Make(string name) => Names.ToList().IndexOf(name) is var index and >= 0
        ? Sheet.Pack(name, [(name, new Picture(Size, Size, canvas => Paint(canvas, index)))], hasMipmaps: true)
        : null;

    /// <summary>
    /// For index 6, the tulip, the remainder by 4 is 2: a banner with a blue ground, and the motif
    /// raised by 8.
    /// </summary>
    private static void Paint(SKCanvas canvas, int index)
    {
        canvas.Save();
        // From here on 0,0 is the middle of the emblem, which the shapes and the motifs rely on.
        canvas.Translate(Size / 2, Size / 2);
        var (ground, paint) = _all[index];
        var shape = _bases[index % _bases.Length];
        canvas.Part(shape, Tint.Gold.Mix(Tint.Wood, 0.4f), Edge);
        // The same shape again at 86 percent leaves the first one visible as a rim. On the coin
        // the radius shrinks from 58 to about 50, so the rim is some 8 units wide.
        canvas.Scaled(0.86f, () => canvas.Part(shape, ground, 2.6f));
        // The lower edge of the banner rises to 38 in the middle, so its motif moves up to keep
        // clear of the notch. This comes after the base has been painted, so only the motif is
        // shifted. The 2 is the place of the banner in _bases and must change with it.
        canvas.Translate(0, index % _bases.Length == 2 ? -8 : 0);
        paint(canvas);
        canvas.Restore();
    }

    private static void Acorn(SKCanvas canvas)
    {
        canvas.Draw("M0,-24 L5,-35", Tint.Ink, 9);
        canvas.Part("M-21,-4 C-21,20 -8,31 0,37 C8,31 21,20 21,-4 Z", Tint.Bronze, Edge);
        // The cap comes last: its lower edge sags to about 2 in the middle and so covers the
        // straight top of the nut at -4.
        canvas.Part("M-28,-2 C-28,-22 -12,-27 0,-27 C12,-27 28,-22 28,-2 Q0,6 -28,-2 Z", Tint.Wood.Shade(), Edge);
    }

    private static void Strawberry(SKCanvas canvas)
    {
        canvas.Part("M0,37 C-16,26 -32,8 -27,-9 C-22,-22 -7,-20 0,-16 C7,-20 22,-22 27,-9 C32,8 16,26 0,37 Z", Tint.Berry, Edge);
        // Each pair is the middle of a seed, which starts 3 above it, bulges to both sides and
        // ends 3 below.
        foreach (var (x, y) in new[] { (-13, -2), (2, 2), (15, -3), (-7, 13), (9, 14), (1, 25) })
            canvas.Flat($"M{x},{y - 3} q3,3 0,6 q-3,-3 0,-6 Z", Tint.Cream);
        canvas.Part("M-22,-14 L-12,-29 L0,-22 L12,-29 L22,-14 L0,-9 Z", Tint.Moss, Edge);
    }

    private static void Apple(SKCanvas canvas)
    {
        canvas.Draw("M1,-14 Q0,-26 5,-33", Tint.Ink, 9);
        canvas.Part("M0,-14 C-11,-23 -33,-19 -33,5 C-33,25 -15,37 -4,32 L4,32 C15,37 33,25 33,5 C33,-19 11,-23 0,-14 Z", Tint.Red, Edge);
        canvas.Part("M5,-20 C10,-36 25,-36 29,-33 C26,-20 14,-16 5,-20 Z", Tint.Leaf, Edge);
        Brush.Spark(canvas, -21, -4, 9);
    }

    private static void Cherry(SKCanvas canvas)
    {
        // Dark at 9 and then green at 3.4, the stems keep an edge of 2.8 on each side. Their lower
        // ends lie inside the two cherries, which are painted afterwards and hide them.
        canvas.Draw("M-15,12 Q-10,-16 12,-30 Q12,-8 17,8", Tint.Ink, 9);
        canvas.Draw("M-15,12 Q-10,-16 12,-30 Q12,-8 17,8", Tint.Moss, 3.4f);
        canvas.Ball(-16, 19, 16, Tint.Berry, Edge);
        canvas.Ball(18, 17, 16, Tint.Berry, Edge);
        canvas.Part("M12,-30 C-4,-40 -20,-34 -24,-28 C-14,-18 0,-20 12,-30 Z", Tint.Leaf, Edge);
    }

    private static void Clover(SKCanvas canvas)
    {
        canvas.Draw("M0,4 q3,18 15,30", Tint.Ink, 11);
        canvas.Draw("M0,4 q3,18 15,30", Tint.Moss, 4.5f);
        // Starting at 45 puts the four leaves on the diagonals, at 45, 135, 225 and 315. Each leaf
        // begins at 0,0, so they meet there and cover the upper end of the stem.
        for (var turn = 45; turn < 360; turn += 90)
        {
            canvas.Turned(turn, () => canvas.Part(
                "M0,0 C-22,-9 -20,-33 -7,-33 C-3,-33 0,-30 0,-26 C0,-30 3,-33 7,-33 C20,-33 22,-9 0,0 Z",
                Tint.Moss, Edge));
        }
    }

    private static void Tulip(SKCanvas canvas)
    {
        canvas.Draw("M0,10 L0,36", Tint.Ink, 12);
        canvas.Draw("M0,10 L0,36", Tint.Leaf, 5);
        canvas.Part("M0,36 C-8,16 -26,12 -28,10 C-28,26 -16,36 0,36 Z M0,36 C8,16 26,12 28,10 C28,26 16,36 0,36 Z", Tint.Leaf, Edge);
        // Painted last so that its rounded bottom at 12 hides the top of the stem and the leaves
        // run out from under it.
        canvas.Part("M-21,-32 L-9,-18 L0,-36 L9,-18 L21,-32 C28,0 14,12 0,12 C-14,12 -28,0 -21,-32 Z", Tint.Rose, Edge);
    }

    private static void Sunflower(SKCanvas canvas)
    {
        // Steps of 36 make ten petals. They begin 12 units from the centre, under the disc of
        // radius 18 that is painted next, so their inner ends do not show.
        for (var turn = 0; turn < 360; turn += 36)
            canvas.Turned(turn, () => canvas.Part("M0,-12 C-13,-18 -9,-36 0,-38 C9,-36 13,-18 0,-12 Z", Tint.Gold, Edge));
        canvas.Ball(0, 0, 18, Tint.Bronze.Shade(), Edge);
        Smile(canvas, 0, 0, Tint.Cream);
    }

    private static void Rose(SKCanvas canvas)
    {
        canvas.Part("M-4,24 C-30,14 -38,26 -38,28 C-28,40 -10,38 -4,24 Z M4,24 C30,14 38,26 38,28 C28,40 10,38 4,24 Z", Tint.Moss, Edge);
        canvas.Ball(0, -4, 30, Tint.Berry, Edge);
        // One line in relative steps: each curve starts where the one before it ended, so a change
        // to one number shifts all the curves that follow.
        canvas.Draw("M-2,-4 q8,-8 10,2 q-2,14 -16,8 q-14,-14 2,-24 q22,-8 26,14 q-2,24 -26,22", Tint.Berry.Shade(), 5);
    }

    private static void Leaf(SKCanvas canvas)
    {
        canvas.Part("M-29,28 C-36,-14 2,-36 34,-32 C38,2 12,36 -29,28 Z", Tint.Leaf, Edge);
        canvas.Draw("M-36,36 Q-8,4 22,-20 M-14,12 l0,-20 M-1,0 l20,2", Tint.Moss.Shade(), 4.5f);
    }

    private static void Rabbit(SKCanvas canvas)
    {
        // Both ears are one upright shape turned by 13 degrees to either side. Their roots near
        // 0,4 disappear under the head, which spans -17 to 37 and must therefore be painted after
        // them.
        foreach (var side in new[] { -1, 1 })
            canvas.Turned(side * 13, () => canvas.Part("M0,4 C-14,-8 -12,-44 0,-44 C12,-44 14,-8 0,4 Z", Tint.White, Edge));
        Head(canvas, Tint.White, 10);
        canvas.Ball(0, 14, 4, Tint.Rose, 0);
    }

    private static void Bear(SKCanvas canvas)
    {
        foreach (var side in new[] { -1, 1 })
            canvas.Ball(side * 23, -19, 12, Tint.Bronze, Edge);
        Head(canvas, Tint.Bronze, 5, 31);
        // The muzzle has to follow Head, which paints fur and eyes together. It just clears the
        // eyes: the centres are 17.8 apart, while the radii add up to 16.4.
        canvas.Ball(0, 16, 12, Tint.Cream, 0);
        canvas.Ball(0, 11, 5, Tint.Ink, 0);
    }

    private static void Owl(SKCanvas canvas)
    {
        canvas.Part("M-30,-34 L-12,-26 L12,-26 L30,-34 C36,0 32,34 0,37 C-32,34 -36,0 -30,-34 Z", Tint.Wood.Shade(), Edge);
        canvas.Part("M0,36 C-18,30 -18,12 0,8 C18,12 18,30 0,36 Z", Tint.Cream, 2.4f);
        foreach (var side in new[] { -1, 1 })
        {
            canvas.Ball(side * 13, -9, 13, Tint.Cream, 3);
            // The pupils stand at 11 and the eyes at 13, so the owl looks slightly inwards.
            canvas.Ball(side * 11, -8, 5.5f, Tint.Ink, 0);
        }

        canvas.Part("M-6,-1 L6,-1 L0,10 Z", Tint.Gold, 3);
    }

    private static void Cat(SKCanvas canvas)
    {
        // Ears and Head get the same fur, and the ears come first so that the head covers their
        // lower corners.
        Ears(canvas, Tint.Gold.Light(0.3f));
        Head(canvas, Tint.Gold.Light(0.3f), 5, 30);
        canvas.Draw("M-36,8 L-22,11 M-36,20 L-22,18 M36,8 L22,11 M36,20 L22,18", Tint.Ink, 3);
        canvas.Flat("M-5,10 L5,10 L0,16 Z", Tint.Berry);
    }

    /// <summary>
    /// The pointed face takes the place of Head, so Eyes is called directly, with a wider distance
    /// of 14. It must follow the cream cheeks, which would otherwise cover the eyes.
    /// </summary>
    private static void Fox(SKCanvas canvas)
    {
        Ears(canvas, Tint.Orange);
        canvas.Part("M-36,-8 C-24,-20 24,-20 36,-8 C30,16 12,34 0,37 C-12,34 -30,16 -36,-8 Z", Tint.Orange, Edge);
        canvas.Flat("M-34,-5 C-20,0 -8,10 0,35 C8,10 20,0 34,-5 C29,15 12,33 0,36 C-12,33 -29,15 -34,-5 Z", Tint.Cream);
        Eyes(canvas, 0, 14);
        canvas.Ball(0, 31, 5, Tint.Ink, 0);
    }

    private static void Frog(SKCanvas canvas)
    {
        foreach (var side in new[] { -1, 1 })
        {
            canvas.Ball(side * 17, -18, 14, Tint.Moss, Edge);
            canvas.Ball(side * 17, -19, 8.5f, Tint.White, 0);
            canvas.Ball(side * 16, -18, 5, Tint.Ink, 0);
        }

        canvas.Part("M-36,6 C-36,-16 36,-16 36,6 C36,24 20,33 0,33 C-20,33 -36,24 -36,6 Z", Tint.Moss, Edge);
        // Has the colour of the head and no outline of its own. It is laid along the upper edge of
        // the head, at about -10.5 in the middle, and paints out the line there so that head and
        // eye bumps become one shape.
        canvas.Flat("M-28,-7 C-14,-12 14,-12 28,-7 L24,-3 L-24,-3 Z", Tint.Moss);
        canvas.Draw("M-20,10 Q0,24 20,10", Tint.Ink, 4.5f);
    }

    private static void Hedgehog(SKCanvas canvas)
    {
        // The spines lie behind the face, and their path is freed as soon as it has been painted.
        using (var spines = Brush.Star(3, 0, 39, 28, 16))
            Brush.Solid(canvas, spines, Tint.Bronze.Shade(), Edge);
        canvas.Part("M-12,-12 C8,-16 24,2 20,20 C12,32 -18,32 -34,17 C-28,4 -24,-8 -12,-12 Z", Tint.Cream, Edge);
        canvas.Ball(-34, 15, 6, Tint.Ink, 0);
        canvas.Ball(-10, 5, 4.5f, Tint.Ink, 0);
        canvas.Draw("M-20,20 q7,5 14,1", Tint.Ink, 3.4f);
    }

    private static void Bee(SKCanvas canvas)
    {
        // The wings lean by slightly different angles, and their roots at 0,-4 are hidden by the
        // body, whose top lies at -14.
        foreach (var turn in new[] { -28, 24 })
        {
            canvas.Turned(turn, () => canvas.Part(
                "M0,-4 C-16,-16 -12,-38 0,-38 C12,-38 16,-16 0,-4 Z", Tint.White.Mix(Tint.Sky, 0.25f), Edge));
        }

        canvas.Part("M-34,10 C-34,-10 -16,-14 2,-14 C22,-14 36,-4 38,10 C32,26 16,32 0,32 C-18,32 -34,28 -34,10 Z", Tint.Gold, Edge);
        // The stripes stop short of the back and the belly, so that their thick ends do not run
        // over the outline.
        canvas.Draw("M-4,-10 Q-9,8 -4,28 M14,-9 Q9,8 14,27", Tint.Ink, 8.5f);
        canvas.Ball(-21, 4, 4.5f, Tint.Ink, 0);
        canvas.Draw("M-28,14 q6,5 11,1", Tint.Ink, 3.4f);
    }

    private static void Fish(SKCanvas canvas)
    {
        // The tail starts at 14, inside the body that reaches to 24, so the body painted next
        // hides the joint.
        canvas.Part("M14,0 L38,-20 L34,0 L38,20 Z", Tint.Orange.Shade(), Edge);
        canvas.Part("M-38,0 C-26,-26 6,-28 24,0 C6,28 -26,26 -38,0 Z", Tint.Orange, Edge);
        canvas.Draw("M-6,-17 Q2,0 -6,17", Tint.White, 7);
        canvas.Ball(-22, -4, 4.5f, Tint.Ink, 0);
    }

    private static void Whale(SKCanvas canvas)
    {
        // The jet is drawn dark at 11 and white at 5, which leaves an edge of 3. It begins at -14,
        // just below the top of the back at -16, and so seems to come out from behind it.
        canvas.Draw("M-6,-14 Q-6,-28 -17,-32 M-6,-14 Q-6,-28 6,-32", Tint.Ink, 11);
        canvas.Draw("M-6,-14 Q-6,-28 -17,-32 M-6,-14 Q-6,-28 6,-32", Tint.White, 5);
        canvas.Part("M-36,8 C-36,-12 -20,-16 -6,-16 C14,-16 20,2 26,2 C28,-6 22,-14 20,-20 Q30,-18 32,-11 Q36,-18 42,-17 C42,-6 38,30 0,32 C-24,32 -36,24 -36,8 Z", Tint.Blue, Edge);
        canvas.Flat("M-33,15 C-16,22 2,22 18,14 C10,28 -24,36 -33,15 Z", Tint.White);
        canvas.Ball(-20, 3, 4.5f, Tint.Ink, 0);
    }

    private static void Moon(SKCanvas canvas)
    {
        canvas.Part("M8,-36 C-16,-34 -34,-18 -33,4 C-32,26 -14,38 6,36 C18,35 28,28 33,18 C6,24 -12,-6 8,-36 Z", Tint.Gold, Edge);
        canvas.Star(20, -8, 13, Tint.Cream, 3);
    }

    private static void Sun(SKCanvas canvas)
    {
        // The rays are painted and their path freed before the disc, which has to lie over their
        // inner part.
        using (var rays = Brush.Star(0, 0, 40, 26, 10))
            Brush.Solid(canvas, rays, Tint.Orange, Edge);
        canvas.Ball(0, 0, 23, Tint.Gold, Edge);
        Smile(canvas, 0, 0, Tint.Ink);
    }

    private static void Cloud(SKCanvas canvas)
    {
        canvas.Part("M-24,24 C-44,24 -42,-2 -24,-2 C-24,-24 4,-28 12,-12 C26,-18 34,-4 30,4 C42,8 38,24 24,24 Z", Tint.White, Edge);
        Smile(canvas, -2, 8, Tint.Ink);
    }

    private static void Snowflake(SKCanvas canvas)
    {
        // The dark pass goes round completely before the white one, so that no dark edge crosses a
        // white arm at the centre.
        foreach (var (color, width) in new[] { (Tint.Ink, 14f), (Tint.White, 6.5f) })
        {
            // An arm runs only from the centre outwards, so the full circle of six turns is
            // needed.
            for (var turn = 0; turn < 360; turn += 60)
                canvas.Turned(turn, () => canvas.Draw("M0,0 L0,-34 M0,-20 L-10,-29 M0,-20 L10,-29", color, width));
        }
    }

    private static void Flame(SKCanvas canvas)
    {
        canvas.Part("M0,38 C-26,36 -34,12 -20,-6 C-18,2 -14,4 -10,4 C-16,-16 -2,-30 10,-40 C8,-22 30,-8 29,12 C28,30 14,38 0,38 Z", Tint.Orange, Edge);
        canvas.Part("M0,34 C-14,32 -16,18 -4,4 C0,10 8,8 10,0 C20,18 14,33 0,34 Z", Tint.Gold, 0);
    }

    private static void Drop(SKCanvas canvas)
    {
        canvas.Part("M0,-38 C4,-20 27,-2 27,13 C27,28 15,37 0,37 C-15,37 -27,28 -27,13 C-27,-2 -4,-20 0,-38 Z", Tint.Blue, Edge);
        Smile(canvas, 0, 13, Tint.White);
    }

    private static void Shield(SKCanvas canvas)
    {
        canvas.Part("M0,-37 L32,-26 L31,2 C30,20 14,32 0,38 C-14,32 -30,20 -31,2 L-32,-26 Z", Tint.Blue, Edge);
        canvas.Draw("M0,-30 L0,31 M-27,-2 L27,-2", Tint.White, 8);
    }

    private static void Book(SKCanvas canvas)
    {
        canvas.Part("M-37,-26 L37,-26 L37,30 L-37,30 Z", Tint.Berry, Edge);
        canvas.Part("M0,-20 C-10,-29 -24,-28 -31,-26 L-31,22 C-22,19 -8,20 0,26 C8,20 22,19 31,22 L31,-26 C24,-28 10,-29 0,-20 Z", Tint.Cream, 3);
        canvas.Draw("M0,-20 L0,25 M-23,-13 q8,-2 14,2 M-23,-2 q8,-2 14,2 M23,-13 q-8,-2 -14,2 M23,-2 q-8,-2 -14,2", Tint.SoftInk, 3);
    }

    private static void Note(SKCanvas canvas)
    {
        // Both dark lines come before both gold ones. Finished one after the other, the dark edge
        // of the beam would cut across the gold stems. The widths 14 and 6.5 leave an edge of
        // 3.75.
        canvas.Draw("M-12,22 L-12,-22 L24,-30 L24,14", Tint.Ink, 14);
        canvas.Draw("M-12,-14 L24,-22", Tint.Ink, 14);
        canvas.Draw("M-12,22 L-12,-22 L24,-30 L24,14", Tint.Gold, 6.5f);
        canvas.Draw("M-12,-14 L24,-22", Tint.Gold, 6.5f);
        canvas.Ball(-21, 24, 12, Tint.Gold, Edge);
        canvas.Ball(15, 16, 12, Tint.Gold, Edge);
    }

    private static void Candy(SKCanvas canvas)
    {
        canvas.Part("M-18,0 L-40,-18 L-36,0 L-40,18 Z M18,0 L40,-18 L36,0 L40,18 Z", Tint.Rose, Edge);
        canvas.Ball(0, 0, 23, Tint.Berry, Edge);
        for (var turn = 0; turn < 360; turn += 90)
            canvas.Turned(turn, () => canvas.Draw("M0,-3 Q10,-8 10,-17", Tint.White, 5.5f));
    }

    private static void Ship(SKCanvas canvas)
    {
        // The foot of the mast at 14 lies behind the hull, whose top is at 13. The sails start 4
        // units to each side of the middle, so the mast shows between them.
        canvas.Draw("M0,14 L0,-36", Tint.Ink, 9);
        canvas.Part("M4,-32 C22,-24 30,-8 28,6 L4,6 Z", Tint.White, Edge);
        canvas.Part("M-4,-22 C-18,-14 -24,-4 -24,6 L-4,6 Z", Tint.Sky.Light(0.4f), Edge);
        canvas.Part("M-36,13 L36,13 C32,28 22,34 14,34 L-14,34 C-22,34 -32,28 -36,13 Z", Tint.Bronze, Edge);
    }

    /// <summary>
    /// The eyes sit 3 above the centre and 11 to each side, whatever the radius: the rabbit's head
    /// at 10 has its eyes at 7. Ears go on the canvas before this call, and nose or muzzle after
    /// it.
    /// </summary>
    private static void Head(SKCanvas canvas, SKColor fur, float y, float radius = 27)
    {
        canvas.Ball(0, y, radius, fur, Edge);
        Eyes(canvas, y - 3, 11);
    }

    /// <summary>
    /// The side, -1 or 1, multiplies each x, so one set of numbers gives both ears. The inner
    /// corners at 4 lie low enough for the head to cover them.
    /// </summary>
    private static void Ears(SKCanvas canvas, SKColor fur)
    {
        foreach (var side in new[] { -1, 1 })
            canvas.Part($"M{side * 33},-4 L{side * 31},-37 L{side * 4},-19 Z", fur, Edge);
    }

    /// <summary>
    /// The distance counts from the middle to one eye, so 11 puts the two eyes 22 apart.
    /// </summary>
    private static void Eyes(SKCanvas canvas, float y, float apart)
    {
        foreach (var side in new[] { -1, 1 })
            canvas.Ball(side * apart, y, 4.4f, Tint.Ink, 0);
    }

    /// <summary>
    /// Everything is placed from x,y, the middle of the face. For the cloud at -2,8 the eyes stand
    /// at -10 and 6 on height 5, and the mouth runs from -9 to 5 on height 13, sagging by 3.5.
    /// </summary>
    private static void Smile(SKCanvas canvas, float x, float y, SKColor color)
    {
        foreach (var side in new[] { -1, 1 })
            canvas.Ball(x + side * 8, y - 3, 3.2f, color, 0);
        canvas.Draw($"M{x - 7},{y + 5} q7,7 14,0", color, 3.2f);
    }
}
