using Qel.Content.Kit;
using Qel.Engine;
using SkiaSharp;

namespace Qel.Content.Interface;

/// <summary>Things that hold other things. They lie flat: nothing here can be pressed.</summary>
internal static class Frames
{
    private const float RibbonHeight = 58;

    /// <summary>A wooden board with a page of the picture book on it.</summary>
    public static Picture Window => Board(Tint.Wood, Tint.Paper);

    /// <summary>Stone: the app itself speaks, of networks, updates and errors.</summary>
    public static Picture WindowSystem => Board(Tint.Silver.Mix(Tint.Cloth, 0.25f), Tint.White);

    /// <summary>A board to lay cards on. <see cref="MatCloth"/> covers its middle.</summary>
    public static Picture Mat => Board(Tint.Wood, Tint.Mat);

    /// <summary>Two squares of a mat's pattern, which repeats.</summary>
    public static Picture MatCloth => new(80, 80, canvas =>
    {
        foreach (var (x, y, color) in new[]
        {
            (0, 0, Tint.Mat.Light(0.25f)), (40, 0, Tint.Mat), (0, 40, Tint.Mat), (40, 40, Tint.Mat.Light(0.25f)),
        })
        {
            using var square = Brush.Round(x, y, 40, 40, 0);
            Brush.Fill(canvas, square, color);
        }
    });

    public static Picture WindowTeam => Board(Tint.Teal, Tint.Paper);

    public static Picture WindowRival => Board(Tint.Red, Tint.Paper);

    /// <summary>A cloth band with a title; it is wrapped around the left edge of a window.</summary>
    public static Picture Ribbon => Band(Tint.Cloth);

    public static Picture RibbonSystem => Band(Tint.SoftInk);

    public static Picture RibbonTeam => Band(Tint.Teal.Mix(Tint.Night, 0.4f));

    public static Picture RibbonRival => Band(Tint.Red.Mix(Tint.Night, 0.45f));

    /// <summary>A sheet that lies on the open picture book: questions of the first minute.</summary>
    public static Picture BookSheet => Piece(Radius.Window + 10, (canvas, box) =>
    {
        using var path = Brush.Round(box, Radius.Cell);
        Brush.Shadow(canvas, path, 0, 0.8f);
        Brush.Outline(canvas, path, Tint.Ink, Line.Normal);
        Brush.Fill(canvas, path, Tint.White);
        Brush.Edge(canvas, path, -2, -4, Tint.PaperLow);
        using var hem = Brush.Round(SKRect.Inflate(box, -12, -12), Radius.Cell - 5);
        Brush.Stroke(canvas, hem, Tint.PaperLine, Line.Thin);
    });

    /// <summary>A page inside a window, with an ink line.</summary>
    public static Picture Paper => Piece(Radius.Cell + 6, (canvas, box) =>
    {
        using var path = Brush.Round(box, Radius.Cell);
        Brush.Outline(canvas, path, Tint.Ink, Line.Normal);
        Brush.Fill(canvas, path, Tint.White);
    });

    /// <summary>Where a figure stands on a page, in the sun.</summary>
    public static Picture Glade => Grove(300, 290, Tint.Grape.Light(0.3f));

    /// <summary>What somebody stands on who is celebrated.</summary>
    public static Picture Podium => new(400, 130, canvas =>
    {
        using var side = Brush.Svg("M10,52 L390,52 L376,86 Q340,124 200,124 Q60,124 24,86 Z");
        using var lawn = Brush.Oval(200, 52, 192, 46);
        Brush.Solid(canvas, side, Tint.Wood.Shade(), Line.Bold);
        Brush.Solid(canvas, lawn, Tint.Leaf, Line.Bold);
    });

    /// <summary>And who flies.</summary>
    public static Picture PodiumAir => new(400, 130, canvas =>
    {
        using var cloud = Brush.Svg("M60,104 Q8,104 12,70 Q16,44 58,46 Q80,14 132,28 Q166,2 214,18 Q262,2 296,30 Q346,22 352,52 Q392,52 390,80 Q384,108 336,104 Q300,126 250,112 Q204,130 160,112 Q106,124 60,104 Z");
        Brush.Solid(canvas, cloud, Tint.White, Line.Bold);
    });

    /// <summary>And a tower.</summary>
    public static Picture PodiumTower => new(400, 130, canvas =>
    {
        using var side = Brush.Svg("M10,52 L390,52 L390,80 Q350,124 200,124 Q50,124 10,80 Z");
        using var floor = Brush.Oval(200, 52, 192, 46);
        Brush.Solid(canvas, side, Tint.Silver.Shade(), Line.Bold);
        canvas.Draw("M70,92 L70,110 M140,100 L140,119 M260,100 L260,119 M330,92 L330,110", Tint.Ink.Alpha(0.5f), Line.Normal);
        Brush.Solid(canvas, floor, Tint.Silver, Line.Bold);
    });

    /// <summary>A glade for somebody alone.</summary>
    public static Picture GladeTall => Grove(350, 488, Tint.Orange.Light(0.5f)) with { Density = 1.5f };

    /// <summary>The land behind home's pages, at dusk.</summary>
    public static Picture PageGround => new(640, 360, canvas =>
    {
        Portraits.Scene.Paint(canvas, SKRect.Create(640, 360), Tint.Blue);
        canvas.DrawColor(Tint.Night.Alpha(0.62f), SKBlendMode.SrcOver);
    });

    /// <summary>A hollow in the page that groups things.</summary>
    public static Picture Hollow => Dent(Tint.PaperLow);

    /// <summary>The hollow of what is chosen in a list.</summary>
    public static Picture HollowChosen => Dent(Tint.Gold.Light(0.45f));

    /// <summary>One row of a list, one thing of many.</summary>
    public static Picture Slip => Note(Tint.White, false);

    public static Picture SlipChosen => Note(Tint.White, true);

    /// <summary>Lies around what is chosen, whatever that is.</summary>
    public static Picture Marker => Piece(Radius.Cell + 8, (canvas, box) =>
    {
        using var path = Brush.Round(SKRect.Inflate(box, -4, -4), Radius.Cell);
        Brush.Stroke(canvas, path, Tint.Ink, 10);
        Brush.Stroke(canvas, path, Tint.Gold, 5);
    });

    /// <summary>A row that is done or claimed.</summary>
    public static Picture SlipGreen => Note(Tint.Leaf.Light(0.75f), false);

    /// <summary>Behind a few words that lie on a picture.</summary>
    public static Picture NightTag => Tag(Tint.Night);

    /// <summary>For texts in colours that the usual one would swallow.</summary>
    public static Picture DeepTag => Tag(Tint.DeepInk);

    /// <summary>A thin line between rows.</summary>
    public static Picture Rule => new(12, 2, canvas =>
    {
        using var path = Brush.Round(0, 0, 12, 2, 1);
        Brush.Fill(canvas, path, Tint.PaperLine);
    })
    { Border = new Border(2, 0, 2, 0) };

    /// <summary>Frames a scene: header, footer, battle trays.</summary>
    public static Picture Cloth => Fabric(Tint.Cloth.Light(0.15f));

    /// <summary>Behind cloth that calls for attention: its rim shines.</summary>
    public static Picture Shine => Piece(Radius.Control + 8, (canvas, box) =>
    {
        using var path = Brush.Round(box, Radius.Control);
        Brush.Fill(canvas, path, Tint.Gold.Light(0.25f));
    });

    public static Picture ClothBlue => Fabric(Tint.Blue);

    public static Picture ClothRed => Fabric(Tint.Red);

    /// <summary>A wooden case for things that are kept and waited for.</summary>
    public static Picture Wood => Piece(Radius.Control + 12, (canvas, box) =>
    {
        using var wood = Brush.Round(box, Radius.Control);
        Brush.Solid(canvas, wood, Tint.Wood, Line.Normal, 0, 1);
        using var inside = Brush.Round(SKRect.Inflate(box, -8, -8), Radius.Control - 7);
        Brush.Outline(canvas, inside, Tint.Ink, Line.Thin);
        Brush.Fill(canvas, inside, Tint.Night);
        Brush.Edge(canvas, inside, 3, 5, Tint.Night.Shade());
    });

    /// <summary>A speech balloon; <see cref="BalloonTail"/> hangs below it.</summary>
    public static Picture Balloon => Piece(Radius.Control + 6, (canvas, box) =>
    {
        using var body = Brush.Round(box, Radius.Control);
        Brush.Solid(canvas, body, Tint.White, Line.Normal, 0, 0.7f);
    });

    /// <summary>Covers the balloon's lower edge with its upper three pixels.</summary>
    public static Picture BalloonTail => new(34, 26, canvas =>
    {
        using var tail = Brush.Svg("M2,0 L17,24 L32,0 Z");
        using var edge = Brush.Svg("M2,2 L17,24 L32,2");
        Brush.Fill(canvas, tail, Tint.White);
        Brush.Stroke(canvas, edge, Tint.Ink, Line.Normal);
    });

    /// <summary>Somebody shouts.</summary>
    public static Picture BalloonShout => new(700, 190, canvas =>
    {
        const int Spikes = 34;
        using var body = Brush.Make(path =>
        {
            for (var i = 0; i < 2 * Spikes; i++)
            {
                // Nearly a rectangle, so that there is room for words.
                var (sin, cos) = MathF.SinCos(i * MathF.PI / Spikes);
                var (x, y) = (MathF.CopySign(MathF.Pow(MathF.Abs(cos), 0.3f), cos), MathF.CopySign(MathF.Pow(MathF.Abs(sin), 0.3f), sin));
                var inset = i % 2 == 0 ? 4 : 20;
                var point = new SKPoint(350 + x * (350 - inset), 95 + y * (95 - inset));
                if (i == 0)
                    path.MoveTo(point);
                else
                    path.LineTo(point);
            }

            path.Close();
        });
        Brush.Solid(canvas, body, Tint.Cream, Line.Bold, 0, 0.7f);
    });

    /// <summary>A field to write in.</summary>
    public static Picture Field => Piece(Radius.Control + 4, (canvas, box) =>
    {
        using var path = Brush.Round(box, Radius.Control);
        Brush.Outline(canvas, path, Tint.SoftInk, Line.Thin + 0.5f);
        Brush.Fill(canvas, path, Tint.White);
        Brush.Edge(canvas, path, 2, 4, Tint.PaperLow);
    });

    /// <summary>The list that hangs from a drop-down.</summary>
    public static Picture List => Piece(Radius.Control + 8, (canvas, box) =>
    {
        using var path = Brush.Round(box, Radius.Control);
        Brush.Solid(canvas, path, Tint.Paper, Line.Normal, 0, 1);
    });

    /// <summary>The tab of the page that shows: paper, one with the page below.</summary>
    public static Picture TabChosen => Tab(Tint.Paper);

    /// <summary>The same above a mat.</summary>
    public static Picture TabMat => Tab(Tint.Mat);

    public static Picture TabOther => Tab(Tint.Wood.Shade().Mix(Tint.Wood, 0.6f));

    /// <summary>A piece whose middle stretches while its corners keep their size.</summary>
    internal static Picture Piece(float corner, Action<SKCanvas, SKRect> paint)
    {
        var side = corner * 2 + 4;
        return new(side, side, canvas => paint(canvas, SKRect.Create(side, side))) { Border = new(corner, corner, corner, corner) };
    }

    private static Picture Grove(float width, float height, SKColor sky, Action<SKCanvas>? build = null) => new(width, height, canvas =>
    {
        using var path = Brush.Round(SKRect.Create(1.5f, 1.5f, width - 3, height - 3), Radius.Cell);
        Brush.Outline(canvas, path, Tint.Ink, Line.Thin);
        canvas.ClipPath(path, antialias: true);
        Portraits.Scene.Paint(canvas, SKRect.Create(width, height), sky);
        build?.Invoke(canvas);
    });

    private static Picture Board(SKColor rim, SKColor page) => Piece(Radius.Window + 10, (canvas, box) =>
    {
        using var board = Brush.Round(box, Radius.Window);
        Brush.Solid(canvas, board, rim, Line.Bold, 0, 1.5f);
        Brush.Edge(canvas, board, 0, -5, rim.Shade());
        var inner = new SKRect(Height.Rim, Height.Rim, box.Right - Height.Rim, box.Bottom - Height.Rim - 4);
        using var sheet = Brush.Round(inner, Radius.Window - 8);
        Brush.Outline(canvas, sheet, rim.Shade().Shade(), Line.Thin);
        Brush.Fill(canvas, sheet, page);
        Brush.Edge(canvas, sheet, 3, 4, page.Shade().Mix(page, 0.45f)); // the page lies a little lower than the rim
    });

    private static Picture Band(SKColor color)
    {
        const float End = 60, Tail = 22;
        return new Picture(End + Tail, RibbonHeight, Paint) { Border = new(20, 0, Tail + 12, 0) };

        void Paint(SKCanvas canvas)
        {
            using (var fold = Brush.Svg($"M0,{RibbonHeight - 3} l0,4 l14,12 l0,-16 Z"))
                Brush.Solid(canvas, fold, color.Shade().Shade());
            using var band = Brush.Svg(
                $"M8,0 L{End + Tail},0 l-18,{RibbonHeight / 2} l18,{RibbonHeight / 2} L0,{RibbonHeight} L0,8 Q0,0 8,0 Z");
            Brush.Solid(canvas, band, color, Line.Normal, 0, 0.7f);
            using var seam = Brush.Svg($"M8,7 L{End + 4},7 M8,{RibbonHeight - 8} L{End + 4},{RibbonHeight - 8}");
            Brush.Stroke(canvas, seam, color.Light(0.45f), 1.6f);
        }
    }

    private static Picture Dent(SKColor color) => Piece(Radius.Cell + 4, (canvas, box) =>
    {
        using var path = Brush.Round(box, Radius.Cell);
        Brush.Fill(canvas, path, color);
        Brush.Edge(canvas, path, 2, 3, color.Shade().Mix(color, 0.5f));
    });

    private static Picture Tag(SKColor color) => Piece(Radius.Chip + 4, (canvas, box) =>
    {
        using var path = Brush.Round(box, Radius.Chip);
        Brush.Outline(canvas, path, Tint.Ink, Line.Thin);
        Brush.Fill(canvas, path, color);
    });

    private static Picture Note(SKColor color, bool isChosen) => Piece(Radius.Cell + 6, (canvas, box) =>
    {
        using var path = Brush.Round(box, Radius.Cell);
        Brush.Outline(canvas, path, isChosen ? Tint.Gold : Tint.PaperLine, isChosen ? Line.Bold : Line.Thin);
        if (isChosen)
            Brush.Stroke(canvas, path, Tint.Ink, Line.Thin);
        Brush.Fill(canvas, path, color);
        Brush.Edge(canvas, path, 0, -4, Tint.PaperLow);
    });

    private static Picture Fabric(SKColor hem) => Piece(Radius.Control + 8, (canvas, box) =>
    {
        using var rim = Brush.Round(box, Radius.Control);
        Brush.Solid(canvas, rim, hem, Line.Normal, 0, 0.7f);
        using var cloth = Brush.Round(SKRect.Inflate(box, -6, -6), Radius.Control - 6);
        Brush.Fill(canvas, cloth, Tint.Night);
        Brush.Edge(canvas, cloth, 2, 3, Tint.Night.Shade());
    });

    private static Picture Tab(SKColor color) => new(64, 52, canvas =>
    {
        const string Edge = "M0,52 L0,15 q0,-15 15,-15 L49,0 q15,0 15,15 L64,52";
        using (var line = Brush.Svg(Edge))
            Brush.Stroke(canvas, line, Tint.Ink, Line.Normal * 2, SKStrokeCap.Butt);
        using var paper = Brush.Svg(Edge + " Z");
        Brush.Fill(canvas, paper, color);
        Brush.Edge(canvas, paper, 2, 3, color.Light(0.6f));
    })
    { Border = new Border(20, 4, 20, 20) };
}
