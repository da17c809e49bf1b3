/*
 * Paints the shop's setting, meaning bookmarks, room and rays, and the heaps that stand for
 * amounts of crystals or coins. The heaps take a finished icon and repeat it: Heap, Sack, Tub and
 * Chest pass their places to Pile, inside a canvas that Centred has moved to its middle.
 * Containers are painted around the pile, with their front after it, so that the things seem to
 * lie inside. The room is built from flat strips and from shelves, for which small painters draw
 * one toy each.
 */
using Qel.Content.Kit;
using SkiaSharp;
using static Qel.Content.Interface.Strokes;

namespace Qel.Content.Interface;

/// <summary>What the shop is made of, and heaps of what it sells by the number.</summary>
internal static class ShopPieces
{
    private const float HeapWidth = 140;
    private const float HeapHeight = 104;

    /// <summary>A bookmark at the right edge of a window: the one of the page that shows is paper, one with the page.</summary>
    public static Picture BookmarkChosen => Bookmark(Tint.Paper);

    public static Picture BookmarkOther => Bookmark(Tint.Wood.Shade().Mix(Tint.Wood, 0.6f));

    /// <summary>The shop from inside, in the evening. It takes the colour of what is looked at.</summary>
    public static Picture ShopGround => new(640, 360, canvas =>
    {
        canvas.DrawColor(Tint.White.Mix(Tint.Night, 0.34f));
        // Stepping by 2 leaves every other strip bare, which gives 8 stripes of 40. They run down
        // to 300, and the counter from 292 on covers their ends.
        for (var i = 0; i < 16; i += 2)
            Flat(canvas, i * 40, 0, 40, 300, Tint.White.Mix(Tint.Night, 0.4f));
        // The second number is where the row of goods starts, so the two shelves do not show the
        // same things above each other.
        Shelf(canvas, 118, 0);
        Shelf(canvas, 212, 3);
        Flat(canvas, 0, 292, 640, 68, Tint.White.Mix(Tint.Night, 0.58f));
        Flat(canvas, 0, 292, 640, 5, Tint.White.Mix(Tint.Night, 0.72f));
        // Sixteen flaps of 40 fill the width of 640. Each arc spans 40 with a horizontal radius of
        // 20, so it ends as a half ellipse that hangs 15 below the straight part.
        for (var i = 0; i < 16; i++)
            canvas.Flat($"M{i * 40},0 l40,0 l0,44 a20,15 0 0 1 -40,0 Z", Tint.White.Mix(Tint.Night, i % 2 == 0 ? 0.1f : 0.55f));
    })
    { IsFramed = true };

    /// <summary>Light behind the best that there is.</summary>
    public static Picture ShopRays => new(480, 480, canvas =>
    {
        // The outer radius is half the picture's size, so the longest rays just reach the edge.
        // The inner radius of 36 makes them narrow.
        using var rays = Brush.Star(240, 240, 240, 36, 12);
        Brush.Fill(canvas, rays, Tint.White.Alpha(0.2f));
    });

    public static Picture IconPremium => Icon(canvas =>
    {
        canvas.Box(-25, -2, 50, 28, 6, Tint.Grape);
        canvas.Part("M-28,2 L-28,-6 C-28,-19 -18,-22 0,-22 C18,-22 28,-19 28,-6 L28,2 Z", Tint.Grape.Light(0.25f));
        canvas.Box(-29, -2, 58, 8, 4, Tint.Gold, 2.6f);
        canvas.Star(0, 3, 13, Tint.Gold, 2.6f);
        // The crown is put on last and leans by 8 degrees. Its turn does not touch the chest.
        canvas.Turned(-8, () => Icons.IconCrown.Put(canvas, 0, -25, 26));
    });

    public static Picture IconSale => Icon(canvas => canvas.Turned(-12, () =>
    {
        canvas.Part("M-26,-12 L-12,-26 L22,-26 Q28,-26 28,-20 L28,20 Q28,26 22,26 L-12,26 L-26,12 Z", Tint.Berry);
        canvas.Ball(-14, 0, 4.5f, Tint.Cream, 2.6f);
        canvas.Star(9, 1, 14, Tint.Gold, 2.6f);
    }));

    public static Picture ShopCrystal01 => Heap(Icons.IconCrystal, (0, 6, 62));

    /// <summary>
    /// Each entry is x, y and size. They are painted in this order, so the lowest and largest one
    /// comes last and lies in front.
    /// </summary>
    public static Picture ShopCrystal02 => Heap(Icons.IconCrystal, (-24, 2, 50), (24, 0, 50), (0, 18, 56));

    public static Picture ShopCrystal03 => Heap(Icons.IconCrystal, (0, -18, 50), (-34, 4, 50), (34, 4, 50), (-16, 24, 52), (20, 24, 52));

    public static Picture ShopCrystal04 => Sack(Icons.IconCrystal, Tint.Rose);

    public static Picture ShopCrystal05 => Tub(Icons.IconCrystal, Tint.Sky);

    public static Picture ShopCrystal06 => Chest(Icons.IconCrystal, Tint.Grape);

    public static Picture ShopGold01 => Heap(Icons.IconCoin, (-22, 8, 50), (24, 8, 50), (0, 20, 54));

    public static Picture ShopGold02 => Sack(Icons.IconCoin, Tint.Gold);

    public static Picture ShopGold03 => Chest(Icons.IconCoin, Tint.Berry);

    private static Picture Bookmark(SKColor color) => new(72, 72, canvas =>
    {
        // Open at the left, where the bookmark meets the edge of the window, so no ink is drawn
        // along that side. The fill below adds Z to close it.
        const string Edge = "M0,2 L52,2 q18,0 18,18 L70,50 q0,18 -18,18 L0,68";
        // Stroked at double width before the paper is filled: the paper hides the inner half, and
        // one normal line stays outside. Butt caps end the line at x 0.
        using (var line = Brush.Svg(Edge))
            Brush.Stroke(canvas, line, Tint.Ink, Line.Normal * 2, SKStrokeCap.Butt);
        using var paper = Brush.Svg(Edge + " Z");
        Brush.Fill(canvas, paper, color);
        Brush.Edge(canvas, paper, -2, -4, color.Shade().Mix(color, 0.5f));
    })
    { Border = new(6, 26, 26, 26) };

    private static void Flat(SKCanvas canvas, float x, float y, float width, float height, SKColor color)
    {
        using var box = Brush.Round(x, y, width, height, 0);
        Brush.Fill(canvas, box, color);
    }

    /// <summary>A board with toys, jars and cloth, which lie in the shade.</summary>
    private static void Shelf(SKCanvas canvas, float y, int first)
    {
        // Jar is called here and returns a painter for its colour, while the others are painters
        // themselves. Each draws upwards from y 0, where the board will be.
        Action<SKCanvas>[] goods = [Jar(Tint.Rose), Blocks, Cloth, Bear, Jar(Tint.Gold), Drum, Jar(Tint.Leaf)];
        // The goods are painted at full strength into a layer, which is then laid down at 0.7 as a
        // whole. Fading each shape by itself would let overlapping parts show through each other.
        using (var shade = new SKPaint { Color = Tint.White.Alpha(0.7f) })
            canvas.SaveLayer(shade);
        for (var i = 0; i < 14; i++)
        {
            canvas.Save();
            canvas.Translate(26 + i * 45, y);
            // The remainder wraps the seven goods round, so 14 places show each of them twice.
            // With first at 3 the row begins with the bear.
            goods[(first + i) % goods.Length](canvas);
            canvas.Restore();
        }

        // Lays the layer down, and has to come before the board, which would otherwise be faded
        // with the goods.
        canvas.Restore();
        Flat(canvas, 0, y, 640, 9, Tint.White.Mix(Tint.Night, 0.64f));
    }

    /// <summary>Full of sweets.</summary>
    private static Action<SKCanvas> Jar(SKColor sweet) => canvas =>
    {
        canvas.Box(-15, -36, 30, 37, 9, Tint.White, 2);
        // The first pair makes the elements floats, to which the whole numbers convert. The sweets
        // are heaped up from the bottom row to a single one on top.
        foreach (var (x, y) in new[] { (-7f, -7f), (2, -7), (9, -9), (-8, -16), (0, -17), (8, -18), (-3, -25) })
            canvas.Ball(x, y, 5, sweet, 1);
        canvas.Box(-13, -43, 26, 9, 4, Tint.Wood, 2);
    };

    private static void Blocks(SKCanvas canvas)
    {
        canvas.Box(-19, -19, 19, 19, 3, Tint.Sky, 2);
        canvas.Box(0, -19, 19, 19, 3, Tint.Gold, 2);
        // Spans x -9 to 10 and so rests across the joint of the two lower blocks, with its foot on
        // their top at y -19.
        canvas.Box(-9, -38, 19, 19, 3, Tint.Berry, 2);
        canvas.Star(0.5f, -28, 6, Tint.White, 0);
    }

    /// <summary>Folded, on a pile.</summary>
    private static void Cloth(SKCanvas canvas)
    {
        // Index pairs each colour with its position. Each cloth lies 10 higher and is 2 narrower
        // than the one below: widths of 38, 36, 34 and 32.
        foreach (var (i, color) in new[] { Tint.Grape, Tint.Cream, Tint.Sky, Tint.Rose }.Index())
            canvas.Box(-19 + i, -10 - i * 10, 38 - 2 * i, 10, 5, color, 2);
    }

    private static void Bear(SKCanvas canvas)
    {
        // Ears and feet are mirrored by the sign and painted first, so that head and body cover
        // their inner parts.
        foreach (var side in new[] { -1, 1 })
        {
            canvas.Ball(side * 9, -42, 5, Tint.Wood, 2);
            canvas.Ball(side * 10, -4, 6, Tint.Wood, 2);
        }

        canvas.Ball(0, -12, 12, Tint.Wood, 2);
        canvas.Ball(0, -32, 13, Tint.Wood, 2);
        canvas.Ball(0, -28, 5, Tint.Cream, 0);
        // The middle value is the nose, 5 lower than the two eyes beside it.
        foreach (var x in new[] { -5, 0, 5 })
            canvas.Ball(x, x == 0 ? -30 : -35, 1.6f, Tint.Ink, 0);
    }

    private static void Drum(SKCanvas canvas)
    {
        canvas.Box(-18, -26, 36, 27, 5, Tint.Berry, 2);
        canvas.Draw("M-16,-22 L-8,-4 L0,-22 L8,-4 L16,-22", Tint.Cream, 2);
        canvas.Box(-20, -30, 40, 8, 4, Tint.Gold, 2);
        canvas.Box(-20, -6, 40, 7, 3, Tint.Gold, 2);
    }

    /// <summary>
    /// The icon is passed in once, and the same picture is put at each of the places.
    /// </summary>
    private static Picture Heap(Picture thing, params (float X, float Y, float Size)[] places) =>
        Centred(canvas => Pile(canvas, thing, places));

    private static Picture Sack(Picture thing, SKColor color) => Centred(canvas =>
    {
        // The pile comes before the cloth, so the sack's front hides its lower part. One more of
        // the thing goes on the front afterwards, like a label.
        Pile(canvas, thing, (-18, -24, 42), (20, -24, 42), (0, -30, 44));
        canvas.Part("M-34,-16 Q0,-8 34,-16 C60,16 50,46 26,46 L-26,46 C-50,46 -60,16 -34,-16 Z", color.Mix(Tint.Cream, 0.45f));
        canvas.Draw("M-32,-12 Q0,-3 32,-12", Tint.Wood.Shade(), 6);
        thing.Put(canvas, 0, 20, 34);
    });

    private static Picture Tub(Picture thing, SKColor color) => Centred(canvas =>
    {
        // Five things stick out over the rim, and the tub's front and rim are painted over their
        // lower parts.
        Pile(canvas, thing, (-30, -14, 44), (30, -14, 44), (-12, -30, 46), (16, -28, 46), (2, -10, 48));
        canvas.Part("M-54,-4 L54,-4 L44,46 L-44,46 Z", color);
        canvas.Box(-58, -10, 116, 14, 7, Tint.Wood);
        canvas.Star(0, 24, 15, Tint.Gold, 2.6f);
    });

    private static Picture Chest(Picture thing, SKColor color) => Centred(canvas =>
    {
        // The open lid, in a darker shade, is the back of the chest. The pile has to come between
        // it and the front box, or the things would not seem to lie inside.
        canvas.Part("M-52,-6 L-58,-36 C-54,-54 54,-54 58,-36 L52,-6 Z", color.Shade());
        Pile(canvas, thing, (-36, -12, 42), (36, -12, 42), (-18, -26, 46), (20, -26, 46), (0, -34, 46), (0, -8, 48));
        canvas.Box(-56, 0, 112, 46, 9, color);
        canvas.Box(-60, -4, 120, 13, 6, Tint.Gold);
        canvas.Box(-44, 8, 13, 38, 4, Tint.Gold, 2.6f);
        canvas.Box(31, 8, 13, 38, 4, Tint.Gold, 2.6f);
        canvas.Star(0, 14, 15, Tint.Gold, 3);
        // Two more things lie on the floor beside the chest, at its lower corners, painted last so
        // that they stand before it.
        foreach (var (x, y) in new[] { (-58f, 44f), (60f, 42f) })
            thing.Put(canvas, x, y, 30);
    });

    /// <summary>
    /// Paints in the order given: where things overlap, a later place covers an earlier one.
    /// </summary>
    private static void Pile(SKCanvas canvas, Picture thing, params (float X, float Y, float Size)[] places)
    {
        foreach (var (x, y, size) in places)
            thing.Put(canvas, x, y, size);
    }

    /// <summary>
    /// Lets painters work from -70 to 70 across and from -52 to 52 down, and puts the canvas back
    /// when they are done.
    /// </summary>
    private static Picture Centred(Action<SKCanvas> paint) => new(HeapWidth, HeapHeight, canvas =>
    {
        canvas.Save();
        canvas.Translate(HeapWidth / 2, HeapHeight / 2);
        paint(canvas);
        canvas.Restore();
    });
}
