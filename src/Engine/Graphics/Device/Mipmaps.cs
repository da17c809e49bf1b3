using System.Runtime.InteropServices;

namespace Qel.Engine;

/// <summary>
/// The smaller copies of a picture, each half as large as the last one. A device that draws in software would take some
/// twenty times as long for them.
/// </summary>
internal static class Mipmaps
{
    private const uint EveryOther = 0x00FF00FF;
    private const uint Half = 0x00020002;

    public static IEnumerable<(int Width, int Height, byte[] Pixels)> Of(int width, int height, byte[] pixels)
    {
        while (width > 1 || height > 1)
        {
            pixels = Halve(width, height, pixels);
            (width, height) = (Math.Max(1, width / 2), Math.Max(1, height / 2));
            yield return (width, height, pixels);
        }
    }

    /// <summary>Each pixel is the mean of the four below its middle.</summary>
    private static byte[] Halve(int width, int height, byte[] pixels)
    {
        var (newWidth, newHeight) = (Math.Max(1, width / 2), Math.Max(1, height / 2));
        var halved = new byte[newWidth * newHeight * 4];
        var from = MemoryMarshal.Cast<byte, uint>(pixels);
        var to = MemoryMarshal.Cast<byte, uint>(halved.AsSpan());
        for (var y = 0; y < newHeight; y++)
        {
            var (upper, lower) = Pair(y, newHeight, height);
            for (var x = 0; x < newWidth; x++)
            {
                var (left, right) = Pair(x, newWidth, width);
                to[y * newWidth + x] = Mean(
                    from[upper * width + left], from[upper * width + right], from[lower * width + left], from[lower * width + right]);
            }
        }

        return halved;
    }

    /// <summary>The two neighbours whose border is next to the middle of the new pixel.</summary>
    private static (int First, int Second) Pair(int place, int newSize, int size)
    {
        var first = ((2 * place + 1) * size - newSize) / (2 * newSize);
        return (first, Math.Min(first + 1, size - 1));
    }

    /// <summary>Two of the four channels at a time.</summary>
    private static uint Mean(uint a, uint b, uint c, uint d)
    {
        var even = (a & EveryOther) + (b & EveryOther) + (c & EveryOther) + (d & EveryOther) + Half;
        var odd = (a >> 8 & EveryOther) + (b >> 8 & EveryOther) + (c >> 8 & EveryOther) + (d >> 8 & EveryOther) + Half;
        return (even >> 2 & EveryOther) | (odd >> 2 & EveryOther) << 8;
    }
}
