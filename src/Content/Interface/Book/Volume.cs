/*
 * Paints the parts of the picture book: the block of pages, the open page, the cover from both
 * sides, its frame and view, and a bookmark. Board, page and covers are pictures of one size, Wide
 * by Tall, so they fit on each other without an offset. SheetAt places the paper in the block as
 * well as on the open page, which keeps the two aligned. Several pictures clip the canvas to a
 * shape before they paint details, so the order of the steps decides what is cut off at the edge.
 */
using Qel.Content.Kit;
using SkiaSharp;

namespace Qel.Content.Interface;

/// <summary>The picture book: its cover of cloth with a picture in it, and the paper inside. All parts lie on each other.</summary>
internal static class Volume
{
    private const float Wide = 760;
    private const float Tall = 540;
    /// <summary>
    /// Width of the strip at the left of the cover. The weave starts where it ends, and the seam is
    /// measured from it too.
    /// </summary>
    private const float Spine = 66;

    /// <summary>The board below the pages, and the edges of the paper.</summary>
    public static Picture BookBlock => new(Wide, Tall, canvas =>
    {
        using (var board = Brush.Round(0, 0, Wide, Tall, 20))
        {
            Table.Ground(canvas, board, 1.9f);
            Brush.Solid(canvas, board, Tint.Cloth.Shade(), Line.Bold, 6);
        }

        // From the lowest sheet to the top one, since later sheets cover earlier ones. Sheet 5
        // lies 13 lower; sheet 0 has no offset and the plain paper colour, just like BookPage.
        for (var sheet = 5; sheet >= 0; sheet--)
        {
            using var page = Brush.Round(SheetAt(sheet * 2.6f), 9);
            Brush.Outline(canvas, page, Tint.PaperLine.Shade(), 1.2f);
            Brush.Fill(canvas, page, sheet % 2 == 0 ? Tint.Paper : Tint.PaperLow);
        }
    })
    { Density = 1 };

    /// <summary>The page that lies open. Questions stand on it.</summary>
    public static Picture BookPage => new(Wide, Tall, canvas =>
    {
        using var page = Brush.Round(SheetAt(0), 9);
        Brush.Outline(canvas, page, Tint.PaperLine.Shade(), 1.2f);
        Brush.Fill(canvas, page, Tint.Paper);
        // From here on the page's rounded outline cuts off what is painted. The fold needs that,
        // as its rectangle starts at 0 while the paper starts at 10.
        canvas.ClipPath(page, antialias: true);
        // One sprig drawing serves the four corners, mirrored by the signs. On the left it stands
        // 96 from the edge instead of 62, further away from the fold.
        foreach (var (right, down) in new[] { (1, 1), (1, -1), (-1, 1), (-1, -1) })
            PaintSprig(canvas, right > 0 ? Wide - 62 : 96, down > 0 ? 44 : Tall - 52, right, down);
        PaintFold(canvas);
    })
    { Density = 1 };

    /// <summary>The cover from outside. Its picture stands in the hole of <see cref="CoverFrame"/>.</summary>
    public static Picture Cover => new(Wide, Tall, canvas =>
    {
        using var board = Brush.Round(0, 0, Wide, Tall, 20);
        Brush.Solid(canvas, board, Tint.Cloth, Line.Bold, 8);
        // Weave, spine and bands are clipped to the board's round corners. The restore lifts the
        // clip again before seam and corners are drawn.
        canvas.Save();
        canvas.ClipPath(board, antialias: true);
        PaintWeave(canvas);
        canvas.Flat($"M0,0 L{Spine},0 L{Spine},{Tall} L0,{Tall} Z", Tint.Night.Mix(Tint.Cloth, 0.35f));
        canvas.Draw($"M{Spine},0 l0,{Tall}", Tint.Ink, 3);
        canvas.Draw($"M{Spine + 4},0 l0,{Tall}", Tint.Cloth.Light(0.3f), 3);
        // Bands at 56 and 456 with a height of 26 leave nearly the same space above and below.
        // They start at -20, so the clip cuts their left ends, and stop at 64, just before the
        // line of the spine.
        foreach (var y in new[] { 56, Tall - 84 })
            canvas.Box(-20, y, Spine + 18, 26, 3, Tint.Gold, Line.Thin);
        canvas.Restore();
        using (var seam = Brush.Round(Spine + 16, 15, Wide - Spine - 31, Tall - 34, 12))
            Brush.Stitch(canvas, seam, Tint.Cloth.Light(0.55f));
        PaintCorner(canvas, 0, 1);
        PaintCorner(canvas, Tall, -1);
    })
    { Density = 1.5f };

    /// <summary>The cover from inside, when it lies on its back: paper with a pattern.</summary>
    public static Picture CoverInside => new(Wide, Tall, canvas =>
    {
        using var board = Brush.Round(0, 0, Wide, Tall, 20);
        Brush.Solid(canvas, board, Tint.Cloth, Line.Bold, 6);
        using var sheet = Brush.Round(16, 14, Wide - 24, Tall - 32, 10);
        Brush.Fill(canvas, sheet, Tint.Teal.Light(0.62f));
        canvas.ClipPath(sheet, antialias: true);
        for (var i = 0; i < 70; i++)
        {
            // Ten marks a row in seven rows, with odd rows shifted by 40, half a step. The
            // divisions are whole: 13 is column 3 of row 1 and lands at 300, 108.
            var (x, y) = (i % 10 * 80 + i / 10 % 2 * 40 + 20, i / 10 * 82 + 26);
            // Each third mark is a dot. As a row has ten marks, the dots move by one column from
            // row to row and form slanting lines.
            using var star = i % 3 == 0 ? Brush.Circle(x, y, 7) : Brush.Star(x, y, 13, 6);
            Brush.Fill(canvas, star, i % 3 == 0 ? Tint.White.Alpha(0.8f) : Tint.Teal.Light(0.32f));
        }
    })
    { Density = 1 };

    /// <summary>A golden frame; what it holds lies under it.</summary>
    public static Picture CoverFrame => Frames.Piece(30, (canvas, box) =>
    {
        using var outside = Brush.Round(box, 24);
        using var inside = Brush.Round(SKRect.Inflate(box, -11, -11), 14);
        using var frame = outside.Op(inside, SKPathOp.Difference)!; // the one lies in the other
        // The stroke lies half inside the ring, and the gold painted next covers that half. Twice
        // the width therefore leaves a normal line on both rims.
        Brush.Stroke(canvas, frame, Tint.Ink, Line.Normal * 2);
        Brush.Solid(canvas, frame, Tint.Gold, 0);
        Brush.Edge(canvas, inside, 3, 6, Tint.Night.Alpha(0.3f)); // its shadow on the picture
    });

    /// <summary>What the cover shows before its picture comes alive.</summary>
    public static Picture CoverView => new(640, 480, canvas =>
    {
        // Painted from far to near: sky, sun and clouds, the far hill with the castle, the near
        // hill with path and trees, and last the dark foreground. A step moved up would be hidden
        // by what follows.
        canvas.DrawColor(Tint.Sky.Light(0.28f));
        canvas.Ball(520, 108, 40, Tint.Gold.Light(0.45f), 0);
        PaintCloud(canvas, 130, 130, 1);
        PaintCloud(canvas, 420, 180, 0.7f);
        canvas.Flat("M0,292 Q150,214 330,280 T640,250 L640,480 L0,480 Z", Tint.Moss.Light(0.42f));
        PaintCastle(canvas, 322, 262);
        canvas.Flat("M0,336 Q210,262 420,322 T640,306 L640,480 L0,480 Z", Tint.Leaf.Light(0.16f));
        canvas.Flat("M300,480 Q250,400 320,356 Q352,330 322,304 L334,302 Q382,334 356,366 Q318,410 410,480 Z", Tint.Cream);
        foreach (var (x, y, size) in new[] { (60f, 330f, 1f), (134, 352, 0.75f), (560, 322, 1.05f), (488, 342, 0.7f) })
            PaintTree(canvas, x, y, size);
        canvas.Flat("M0,420 Q160,380 260,480 L0,480 Z M640,404 Q500,384 430,480 L640,480 Z", Tint.Leaf.Shade().Mix(Tint.Leaf, 0.55f));
    })
    { Density = 1, IsFramed = true };

    /// <summary>Marks the page where one stopped.</summary>
    public static Picture Bookmark => new(34, 120, canvas =>
    {
        // The tip in the middle of the lower edge goes up to 98 while the corners reach 116, which
        // cuts the swallowtail.
        using var band = Brush.Svg("M2,0 L32,0 L32,116 L17,98 L2,116 Z");
        Table.Ground(canvas, band, 0.5f);
        Brush.Solid(canvas, band, Tint.Berry, Line.Normal);
        canvas.Draw("M8,0 l0,100 M26,0 l0,100", Tint.Berry.Light(0.45f), 1.8f);
    })
    { Density = 1 };

    /// <summary>
    /// Left stays at 10 while right, top and bottom move by the offset, so lower sheets show at the
    /// right and below. With 0 it spans 10, 10 to 734, 512; with 13 it ends at 747, 525, still on
    /// the board.
    /// </summary>
    private static SKRect SheetAt(float lower) => new(10, 10 + lower, Wide - 26 + lower, Tall - 28 + lower);

    /// <summary>Where the page dives to the spine.</summary>
    private static void PaintFold(SKCanvas canvas)
    {
        using var shader = SKShader.CreateLinearGradient(
            new SKPoint(10, 0), new SKPoint(70, 0),
            [Tint.Night.Alpha(0.3f), Tint.Night.Alpha(0)],
            SKShaderTileMode.Clamp);
        using var shade = new SKPaint { Shader = shader, IsDither = true };
        canvas.DrawRect(0, 0, 80, Tall, shade);
    }

    private static void PaintSprig(SKCanvas canvas, float x, float y, int right, int down)
    {
        canvas.Save();
        canvas.Translate(x, y);
        // The sprig is drawn for the upper right corner, with stems to the left and down; a factor
        // of -1 mirrors it for the other corners.
        canvas.Scale(right, down);
        canvas.Draw("M-62,2 Q-14,-10 0,0 Q10,14 -2,62", Tint.Leaf, 4);
        canvas.Flat("M-40,0 q-2,-18 -20,-20 q2,20 20,20 Z M-30,-4 q4,14 20,16 q-2,-16 -20,-16 Z M0,34 q14,-4 16,-20 q-16,2 -16,20 Z M2,44 q-16,-4 -18,-20 q16,4 18,20 Z", Tint.Leaf);
        foreach (var i in new[] { 0, 1, 2, 3, 4 })
        {
            // Five petals, 72 degrees apart on a circle of 9. With a radius of 7.5 they overlap
            // their neighbours, and the golden heart closes the small gap they leave in the
            // middle.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 5);
            using var petal = Brush.Circle(9 * sin, 9 * cos, 7.5f);
            Brush.Fill(canvas, petal, Tint.Rose.Light(0.15f));
        }

        using var heart = Brush.Circle(0, 0, 5.5f);
        Brush.Fill(canvas, heart, Tint.Gold);
        canvas.Restore();
    }

    /// <summary>Cloth, as threads that cross.</summary>
    private static void PaintWeave(SKCanvas canvas)
    {
        // The threads are gathered in one path, with a MoveTo before each so that they stay
        // separate lines, and drawn with a single stroke. Butt caps keep their ends from reaching
        // past the spine.
        using var threads = Brush.Make(path =>
        {
            for (var x = Spine; x < Wide; x += 9)
            {
                path.MoveTo(x, 0);
                path.LineTo(x, Tall);
            }

            for (var y = 4; y < Tall; y += 9)
            {
                path.MoveTo(Spine, y);
                path.LineTo(Wide, y);
            }
        });
        Brush.Stroke(canvas, threads, Tint.Cloth.Light(0.08f), 1.6f, SKStrokeCap.Butt);
    }

    private static void PaintCorner(SKCanvas canvas, float y, int down)
    {
        canvas.Save();
        canvas.Translate(Wide, y);
        // With -1 the corner points up from the lower edge instead of down from the upper one: its
        // rivet at -20, 20 lands at 740, 20 or at 740, 520.
        canvas.Scale(1, down);
        using var corner = Brush.Svg("M-74,0 L-20,0 Q0,0 0,20 L0,74 Q-14,54 -34,34 Q-54,14 -74,0 Z");
        Brush.Solid(canvas, corner, Tint.Gold, Line.Normal);
        canvas.Ball(-20, 20, 5, Tint.Gold.Shade(), 0);
        canvas.Restore();
    }

    private static void PaintCloud(SKCanvas canvas, float x, float y, float size)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(size);
        canvas.Flat("M-70,20 a26,26 0 0 1 12,-50 a38,38 0 0 1 70,-10 a30,30 0 0 1 46,28 a18,18 0 0 1 0,32 Z", Tint.White);
        canvas.Restore();
    }

    private static void PaintTree(SKCanvas canvas, float x, float y, float size)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(size);
        canvas.Part("M-9,0 L-7,60 L9,60 L9,0 Z", Tint.Wood.Shade(), Line.Thin);
        // The crown comes after the trunk and hides its top. The origin is at the top of the
        // trunk, so the foot stands 60 times the size below y.
        canvas.Part("M-44,8 a32,32 0 0 1 2,-52 a44,44 0 0 1 84,0 a32,32 0 0 1 2,52 Z", Tint.Moss, Line.Normal);
        canvas.Restore();
    }

    private static void PaintCastle(SKCanvas canvas, float x, float y)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Box(-38, -40, 22, 70, 3, Tint.Cream, Line.Thin);
        canvas.Box(16, -40, 22, 70, 3, Tint.Cream, Line.Thin);
        // The middle tower comes after the side ones and overlaps them by 6 on either side. The
        // three end at 30, so they stand on one line; the roofs follow and cover the tops of the
        // walls.
        canvas.Box(-22, -62, 44, 92, 3, Tint.Cream, Line.Thin);
        canvas.Part("M-46,-38 L-27,-72 L-8,-38 Z M8,-38 L27,-72 L46,-38 Z", Tint.Blue, Line.Thin);
        canvas.Part("M-30,-60 L0,-112 L30,-60 Z", Tint.Blue, Line.Thin);
        canvas.Draw("M0,-112 l0,-22", Tint.Ink, 3);
        canvas.Part("M1,-134 l24,7 l-24,8 Z", Tint.Gold, Line.Thin);
        canvas.Part("M-9,30 l0,-22 a9,9 0 0 1 18,0 l0,22 Z", Tint.Wood.Shade(), Line.Thin);
        canvas.Restore();
    }
}
