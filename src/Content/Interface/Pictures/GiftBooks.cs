using Qel.Content.Kit;
using SkiaSharp;

namespace Qel.Content.Interface;

/// <summary>The picture book as a small thing that players get. The large one goes with the title.</summary>
internal static class GiftBooks
{
    private const float Wide = 260;
    private const float Tall = 185;

    /// <summary>Its finest picture looks out of the cover.</summary>
    public static Picture GiftBook => new(Wide, Tall, canvas =>
    {
        Volume.Cover.Put(canvas, Wide / 2, Tall / 2, Wide);
        var window = SKRect.Create(62, 38, 154, 106);
        using (var frame = Brush.Round(SKRect.Inflate(window, 6, 6), 12))
            Brush.Solid(canvas, frame, Tint.Gold, Line.Thin);
        PaintView(canvas, window);
    });

    /// <summary>And there it is.</summary>
    public static Picture GiftBookOpen => new(Wide, Tall, canvas =>
    {
        Volume.BookBlock.Put(canvas, Wide / 2, Tall / 2, Wide);
        PaintView(canvas, SKRect.Create(24, 15, Wide - 52, Tall - 36));
    });

    private static void PaintView(SKCanvas canvas, SKRect window)
    {
        using var view = Brush.Round(window, 8);
        canvas.ClipPath(view, antialias: true);
        Volume.CoverView.Put(canvas, window.MidX, window.MidY, window.Width + 12);
    }
}
