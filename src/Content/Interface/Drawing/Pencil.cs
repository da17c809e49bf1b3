using System.Runtime.InteropServices;
using Qel.Content.Kit;
using SkiaSharp;

namespace Qel.Content.Interface;

/// <summary>Draws a picture again as if only a pencil had been there: its lines, and hatching where it is dark.</summary>
internal static class Pencil
{
    private const float Lead = 0.95f;

    /// <summary>How far a line stands out from what is around it.</summary>
    private const float Around = 3.2f;

    /// <summary>From one stroke of the hatching to the next, in pixels of the logical screen.</summary>
    private const float Step = 6.5f;

    private static readonly SKColor _graphite = Tint.Ink.Mix(Tint.Rgb(0x46424E), 0.6f);

    public static Picture Trace(Picture picture) => picture with
    {
        Paint = canvas =>
        {
            using var colored = picture.Draw();
            using var soft = Blur(colored, Around * picture.Density);
            using var drawn = Trace(colored, soft, picture.Density);
            var size = new SKSize(drawn.Width / picture.Density, drawn.Height / picture.Density);
            canvas.DrawBitmap(drawn, SKRect.Create(-Picture.Bleed, -Picture.Bleed, size.Width, size.Height), SKSamplingOptions.Default);
        },
    };

    private static SKBitmap Blur(SKBitmap picture, float radius)
    {
        var soft = new SKBitmap(picture.Info);
        using var canvas = new SKCanvas(soft);
        using var paint = new SKPaint { ImageFilter = SKImageFilter.CreateBlur(radius, radius) };
        canvas.Clear();
        canvas.DrawBitmap(picture, 0, 0, SKSamplingOptions.Default, paint);
        return soft;
    }

    private static SKBitmap Trace(SKBitmap sharp, SKBitmap soft, float density)
    {
        var drawn = new SKBitmap(sharp.Info);
        var from = MemoryMarshal.Cast<byte, uint>(sharp.GetPixelSpan());
        var around = MemoryMarshal.Cast<byte, uint>(soft.GetPixelSpan());
        var pixels = new uint[from.Length];
        var random = new Random(1);
        for (var i = 0; i < pixels.Length; i++)
        {
            var (light, tone) = (LightOf(from[i]), LightOf(around[i]));
            var line = Math.Clamp((0.97f - light / tone) * 3.4f, 0, 1);
            var dark = MathF.Max(line, Hatch(i % sharp.Width / density, i / sharp.Width / density, 1 - tone));
            var alpha = dark * Lead * (0.78f + 0.22f * random.NextSingle());
            pixels[i] = Part(_graphite.Red, alpha)
                | Part(_graphite.Green, alpha) << 8
                | Part(_graphite.Blue, alpha) << 16
                | Part(255, alpha) << 24;
        }

        Marshal.Copy(MemoryMarshal.AsBytes(pixels.AsSpan()).ToArray(), 0, drawn.GetPixels(), pixels.Length * 4);
        return drawn;
    }

    private static uint Part(byte color, float alpha) => (uint)(color * alpha);

    /// <summary>Strokes in one direction, and across them where it is darkest. A hand isn't quite steady.</summary>
    private static float Hatch(float x, float y, float tone)
    {
        var sway = 2.4f * MathF.Sin(y * 0.021f + x * 0.008f) + 1.3f * MathF.Sin(x * 0.037f);
        return MathF.Max(Stroke(x + y * 0.8f + sway, tone - 0.2f), Stroke(x * 0.7f - y + sway, tone - 0.52f)) * 0.62f;
    }

    /// <summary>The darker it is, the wider the strokes.</summary>
    private static float Stroke(float place, float tone) =>
        Math.Clamp((tone * 1.5f - MathF.Abs(place / Step - MathF.Round(place / Step)) * 2) * 3.5f, 0, MathF.Min(1, MathF.Max(0, tone * 4)));

    /// <summary>On white paper.</summary>
    private static float LightOf(uint pixel)
    {
        var (red, green, blue, alpha) = (pixel & 255, pixel >> 8 & 255, pixel >> 16 & 255, pixel >> 24);
        return 1 - ((alpha - red) * 0.3f + (alpha - green) * 0.59f + (alpha - blue) * 0.11f) / 256;
    }
}
