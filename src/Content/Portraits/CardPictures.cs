using Qel.Content.Figures;
using Qel.Content.Interface;
using Qel.Content.Kit;
using Qel.Engine;
using SkiaSharp;
using Line = Qel.Content.Interface.Line;

namespace Qel.Content.Portraits;

/// <summary>The pictures that a card's figure has: each kind has its own folder and beginning of the name.</summary>
internal static class CardPictures
{
    private const float IconWidth = 96;
    private const float IconHeight = 112;

    /// <summary>What a card's frame is laid around.</summary>
    public static SpriteSheet? Icon(string name) => Make(name, new(IconWidth, IconHeight), (canvas, photo) =>
    {
        Scene.Paint(canvas, SKRect.Create(IconWidth, IconHeight), Scene.SkyOf(name));
        Put(canvas, photo, IconWidth / 2 + 2, 59, 112);
    });

    /// <summary>From head to foot.</summary>
    public static SpriteSheet? Whole(string name) =>
        Make(name, new(256, 256), (canvas, photo) => Put(canvas, photo, 128, 128, 256), isFramed: false);

    /// <summary>The same as a white shape, for flashes around it.</summary>
    public static SpriteSheet? Outline(string name) => Make(name, new(256, 256), (canvas, photo) =>
    {
        using var white = SKColorFilter.CreateBlendMode(SKColors.White, SKBlendMode.SrcIn);
        using var paint = new SKPaint { ColorFilter = white };
        for (var i = 0; i < 8; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 8);
            canvas.DrawImage(photo, SKRect.Create(6 + 6 * sin, 6 + 6 * cos, 244, 244), new SKSamplingOptions(SKFilterMode.Nearest), paint);
        }
    }, isFramed: false);

    /// <summary>Head and hat. Groups are seen whole.</summary>
    public static SpriteSheet? Face(string name) => Make(name, new(84, 84), (canvas, photo) =>
    {
        Scene.Paint(canvas, SKRect.Create(84, 84), Scene.SkyOf(name));
        if (Troops.Of(name).Length > 1)
            Put(canvas, photo, 42, 42, 88);
        else
            Photos.PutFace(canvas, name, 42, 46, 34);
    });

    /// <summary>Looks out of a balloon while a battle opens, on its side's colour: names end with 01_a for the own side, or 01_b.</summary>
    public static SpriteSheet? FaceBalloon(string name)
    {
        var isOwn = name.EndsWith('a');
        var tower = name["Tower_".Length..^"01_a".Length];
        return Make(isOwn ? Photos.Of(tower) : Photos.OfTower(tower, Portrait.Red), name, new(150, 150), (canvas, photo) =>
        {
            canvas.DrawColor(isOwn ? Tint.Blue.Light(0.35f) : Tint.Red.Light(0.35f));
            using var rays = Brush.Star(75, 75, 130, 34, 9);
            Brush.Fill(canvas, rays, Tint.White.Alpha(0.28f));
            Put(canvas, photo, 75, 92, 190);
        });
    }

    /// <summary>As the picture book shows it: printed on its page.</summary>
    public static SpriteSheet? Book(string name) => Make(name, new(220, 260), (canvas, photo) =>
    {
        canvas.DrawColor(Tint.Paper);
        using var frame = Brush.Round(10, 10, 200, 240, 6);
        Brush.Stroke(canvas, frame, Tint.PaperLine, 3);
        using var ground = Brush.Oval(110, 214, 78, 14);
        Brush.Fill(canvas, ground, Tint.PaperLow);
        Put(canvas, photo, 110, 128, 190);
    });

    /// <summary>A medal for who knows a card by heart.</summary>
    public static SpriteSheet? Mastery(string name) => Make(name, new(96, 96), (canvas, _) =>
    {
        using var rim = Brush.Star(48, 48, 46, 40, 12);
        Brush.Solid(canvas, rim, Tint.Gold, Line.Normal, 0, 0.5f);
        using var inner = Brush.Circle(48, 48, 33);
        Brush.Outline(canvas, inner, Tint.Ink, Line.Thin);
        canvas.Save();
        canvas.ClipPath(inner, SKClipOperation.Intersect, true);
        Scene.Paint(canvas, new(12, 12, 84, 84), Scene.SkyOf(name));
        Photos.PutFace(canvas, name, 48, 50, 27);
        canvas.Restore();
    });

    private static SpriteSheet? Make(string name, SKSize size, Action<SKCanvas, SKImage> paint, bool isFramed = true) =>
        Make(Photos.Of(name), name, size, paint, isFramed);

    private static SpriteSheet? Make(SKImage? photo, string name, SKSize size, Action<SKCanvas, SKImage> paint, bool isFramed = true)
    {
        if (photo is null)
            return null;

        var picture = new Picture(size.Width, size.Height, canvas => paint(canvas, photo)) { IsFramed = isFramed };
        return Sheet.Pack(name, [(name, picture)], hasMipmaps: true);
    }

    private static void Put(SKCanvas canvas, SKImage photo, float x, float y, float size, SKPaint? paint = null) =>
        canvas.DrawImage(photo, SKRect.Create(x - size / 2, y - size / 2, size, size), Photos.Smooth, paint);
}
