using StbImageSharp;
using StbImageWriteSharp;

namespace Qel.Engine;

/// <summary>Picture files: PNG and JPEG to textures, textures to PNG.</summary>
public static class Pictures
{
    /// <summary>As many as large cameras take.</summary>
    private const long MostPixels = 50_000_000;

    /// <summary>
    /// Null where the bytes are no picture. A small file may claim a size that no memory has room for, or hold more
    /// than it claims.
    /// </summary>
    public static Texture? Decode(byte[] file)
    {
        try
        {
            using var stream = new MemoryStream(file);
            if (ImageInfo.FromStream(stream) is { } size)
            {
                if ((long)size.Width * size.Height > MostPixels)
                    throw new ArgumentException($"{size.Width} x {size.Height} pixels are too many.");
                if (!PackedPixels.Fit(file, size.Width, size.Height))
                    throw new ArgumentException($"It holds more than its {size.Width} x {size.Height} pixels.");
            }

            var picture = ImageResult.FromMemory(file, StbImageSharp.ColorComponents.RedGreenBlueAlpha);
            return new Texture(picture.Width, picture.Height, picture.Data);
        }
        catch (Exception e) when (e is InvalidOperationException or IndexOutOfRangeException or ArgumentException or InvalidDataException)
        {
            Log.Warn($"A picture can't be read: {e.Message}");
            return null;
        }
    }

    /// <summary>The same picture in another size. Each new pixel is the middle of those that it covers.</summary>
    public static Texture Resize(Texture picture, int width, int height)
    {
        var old = picture.Pixels ?? throw new ArgumentException("Only the device has this picture.", nameof(picture));
        var pixels = new byte[width * height * 4];
        for (var y = 0; y < height; y++)
        {
            var rows = Covered(y, height, picture.Height);
            for (var x = 0; x < width; x++)
                Average(old, picture.Width, Covered(x, width, picture.Width), rows).CopyTo(pixels.AsSpan((y * width + x) * 4));
        }

        return new Texture(width, height, pixels);
    }

    /// <param name="texture">Has its pixels.</param>
    /// <param name="hasAlpha">Off leaves out how clear they are.</param>
    public static byte[] EncodePng(Texture texture, bool hasAlpha = true)
    {
        using var file = new MemoryStream();
        var (pixels, components) = hasAlpha
            ? (texture.Pixels, StbImageWriteSharp.ColorComponents.RedGreenBlueAlpha)
            : (ColorsOf(texture), StbImageWriteSharp.ColorComponents.RedGreenBlue);
        new ImageWriter().WritePng(pixels, texture.Width, texture.Height, components, file);
        return file.ToArray();
    }

    private static byte[] ColorsOf(Texture texture)
    {
        var colors = new byte[texture.Width * texture.Height * 3];
        for (var i = 0; i < texture.Width * texture.Height; i++)
            texture.Pixels.AsSpan(i * 4, 3).CopyTo(colors.AsSpan(i * 3));
        return colors;
    }

    /// <summary>The old places below a new one; at least one.</summary>
    private static (int Start, int End) Covered(int place, int count, int oldCount)
    {
        var start = (int)((long)place * oldCount / count);
        return (start, Math.Max(start + 1, (int)((long)(place + 1) * oldCount / count)));
    }

    /// <summary>Clear pixels don't lend their colour to the others.</summary>
    private static byte[] Average(byte[] pixels, int width, (int Start, int End) columns, (int Start, int End) rows)
    {
        var (red, green, blue, alpha) = (0L, 0L, 0L, 0L);
        for (var y = rows.Start; y < rows.End; y++)
        {
            for (var i = (y * width + columns.Start) * 4; i < (y * width + columns.End) * 4; i += 4)
            {
                var weight = pixels[i + 3];
                red += pixels[i] * weight;
                green += pixels[i + 1] * weight;
                blue += pixels[i + 2] * weight;
                alpha += weight;
            }
        }

        var count = (columns.End - columns.Start) * (rows.End - rows.Start);
        return alpha == 0 ? [0, 0, 0, 0] : [(byte)(red / alpha), (byte)(green / alpha), (byte)(blue / alpha), (byte)(alpha / count)];
    }
}
