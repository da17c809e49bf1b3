using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Qel.Engine;

/// <summary>
/// Turns a smooth black and white picture into distances to its edge. The picture is drawn larger than needed, which
/// keeps curves round.
/// </summary>
internal static class DistanceField
{
    /// <summary>Pixels of the picture for each pixel of the result.</summary>
    public const int Oversampling = 2;

    /// <summary>Distances count so far in and out, in pixels of the result; it is as much larger on each side.</summary>
    public const int Spread = 8;

    private const float Far = 1e20f;
    private const int Around = Spread * Oversampling;

    /// <summary>What a pixel of the picture counts in the result.</summary>
    private const float Unit = 127.5f / Spread / Oversampling / (Oversampling * Oversampling);

    /// <summary>Edges are looked for so far away, in pixels of the picture: beyond, all parts of a pixel are out of the range.</summary>
    private const int Reach = Around + Oversampling;

    private static float[] _outside = [];
    private static float[] _inside = [];
    private static float[] _across = [];

    /// <summary>Half of the range is the edge; more lies inside.</summary>
    public static byte[] Make(ReadOnlySpan<byte> picture, int width, int height, out int newWidth, out int newHeight)
    {
        newWidth = (width + Oversampling - 1) / Oversampling + 2 * Spread;
        newHeight = (height + Oversampling - 1) / Oversampling + 2 * Spread;
        var (fullWidth, fullHeight) = (newWidth * Oversampling, newHeight * Oversampling);
        // Nothing lies in the grids' margin, so nobody has to ask where they end.
        var stride = fullWidth + 2 * Reach;
        Prepare(stride, fullWidth, fullHeight);
        for (var y = 0; y < height; y++)
        {
            for (var x = 0; x < width; x++)
                Seed((y + Around + Reach) * stride + x + Around + Reach, picture[y * width + x] / 255f);
        }

        foreach (var grid in (ReadOnlySpan<float[]>)[_outside, _inside])
        {
            Measure(grid, _across, stride, stride, fullWidth, fullHeight);
            Measure(_across, grid, 1, stride, fullWidth, fullHeight);
        }

        return Shrink(newWidth, newHeight, stride);
    }

    private static void Prepare(int stride, int width, int height)
    {
        var size = stride * (height + 2 * Reach);
        if (_outside.Length < size)
            (_outside, _inside, _across) = (new float[size], new float[size], new float[size]);
        _outside.AsSpan(0, size).Fill(Far);
        _inside.AsSpan(0, size).Fill(Far);
        _across.AsSpan(0, size).Fill(Far);
        for (var y = 0; y < height; y++)
            _inside.AsSpan((y + Reach) * stride + Reach, width).Clear();
    }

    /// <summary>A half covered pixel tells how far away the edge is.</summary>
    private static void Seed(int at, float cover)
    {
        if (cover <= 0)
            return;

        var distance = 0.5f - cover;
        _outside[at] = cover >= 1 || distance < 0 ? 0 : distance * distance;
        _inside[at] = cover >= 1 ? Far : distance < 0 ? distance * distance : 0;
    }

    /// <summary>
    /// Squared distances to the nearest seed along one direction. New texts wait for this, so it runs at full speed from the first
    /// sign on.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void Measure(float[] from, float[] to, int step, int stride, int width, int height)
    {
        for (var y = 0; y < height; y++)
        {
            var start = (y + Reach) * stride + Reach;
            for (var at = start; at < start + width; at += Vector256<float>.Count)
            {
                var nearest = Vector256.LoadUnsafe(ref from[at]);
                // Seeds that are further away than what was found can't be nearer.
                for (var way = 1; way <= Reach && Vector256.GreaterThanAny(nearest, Vector256.Create((float)(way * way))); way++)
                {
                    var (before, after) = (at - way * step, at + way * step);
                    var sides = Vector256.Min(Vector256.LoadUnsafe(ref from[before]), Vector256.LoadUnsafe(ref from[after]));
                    nearest = Vector256.Min(nearest, sides + Vector256.Create((float)(way * way)));
                }

                nearest.StoreUnsafe(ref to[at]);
            }
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static byte[] Shrink(int width, int height, int stride)
    {
        var result = new byte[width * height];
        for (var y = 0; y < height; y++)
        {
            var row = (y * Oversampling + Reach) * stride + Reach;
            for (var x = 0; x < width; x++)
            {
                var at = row + x * Oversampling;
                var sum = Vector128.Sum(Vector128.Sqrt(Square(_inside, at, stride)) - Vector128.Sqrt(Square(_outside, at, stride)));
                result[y * width + x] = (byte)Math.Clamp(127.5f + sum * Unit + 0.5f, 0, 255);
            }
        }

        return result;
    }

    /// <summary>The parts of one pixel of the result.</summary>
    private static Vector128<float> Square(float[] grid, int at, int stride) =>
        Vector128.Create(grid[at], grid[at + 1], grid[at + stride], grid[at + stride + 1]);
}
