using Qel.Engine;
using SkiaSharp;

namespace Qel.Content.Kit;

/// <summary>
/// A picture as it is painted: the size that layouts count, in pixels of the logical screen, and the strokes. Ink lines
/// and shadows may reach over its sides.
/// </summary>
public sealed record Picture(float Width, float Height, Action<SKCanvas> Paint)
{
    /// <summary>How far strokes may reach beyond the picture's sides.</summary>
    public const int Bleed = 24;

    /// <summary>Pixels of the texture for each of the logical screen, so that large windows stay sharp.</summary>
    public float Density { get; init; } = 2;

    /// <summary>Nothing reaches over its sides.</summary>
    public bool IsFramed { get; init; }

    /// <summary>The parts along the sides that don't stretch.</summary>
    public Border Border { get; init; }

    /// <summary>Paints it into another picture, around a point, so large.</summary>
    public void Put(SKCanvas canvas, float x, float y, float size)
    {
        var scale = size / MathF.Max(Width, Height);
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(scale);
        canvas.Translate(-Width / 2, -Height / 2);
        Paint(canvas);
        canvas.Restore();
    }

    internal SKBitmap Draw()
    {
        var width = (int)MathF.Ceiling((Width + Bleed * 2) * Density);
        var height = (int)MathF.Ceiling((Height + Bleed * 2) * Density);
        var bitmap = new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        bitmap.Erase(SKColors.Transparent);
        using var canvas = new SKCanvas(bitmap);
        canvas.Scale(Density);
        canvas.Translate(Bleed, Bleed);
        if (IsFramed)
            canvas.ClipRect(SKRect.Create(Width, Height));
        Paint(canvas);
        return bitmap;
    }
}
