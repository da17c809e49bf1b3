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

    private static float[] _outside = [];
    private static float[] _inside = [];
    private static float[] _line = [];
    private static float[] _borders = [];
    private static int[] _nearest = [];

    /// <summary>Half of the range is the edge; more lies inside.</summary>
    public static byte[] Make(ReadOnlySpan<byte> picture, int width, int height, out int newWidth, out int newHeight)
    {
        newWidth = (width + Oversampling - 1) / Oversampling + 2 * Spread;
        newHeight = (height + Oversampling - 1) / Oversampling + 2 * Spread;
        var (fullWidth, fullHeight) = (newWidth * Oversampling, newHeight * Oversampling);
        Prepare(fullWidth, fullHeight);
        for (var y = 0; y < height; y++)
        {
            for (var x = 0; x < width; x++)
                Seed((y + Around) * fullWidth + x + Around, picture[y * width + x] / 255f);
        }

        Measure(_outside, fullWidth, fullHeight);
        Measure(_inside, fullWidth, fullHeight);
        return Shrink(newWidth, newHeight);
    }

    private static void Prepare(int width, int height)
    {
        var (size, line) = (width * height, Math.Max(width, height) + 1);
        if (_outside.Length < size)
            (_outside, _inside) = (new float[size], new float[size]);
        if (_line.Length < line)
            (_line, _borders, _nearest) = (new float[line], new float[line + 1], new int[line]);
        _outside.AsSpan(0, size).Fill(Far);
        _inside.AsSpan(0, size).Clear();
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

    /// <summary>Squared distances to the nearest seed, first up and down, then across.</summary>
    private static void Measure(float[] grid, int width, int height)
    {
        for (var x = 0; x < width; x++)
            MeasureLine(grid, x, width, height);
        for (var y = 0; y < height; y++)
            MeasureLine(grid, y * width, 1, width);
    }

    /// <summary>The lower envelope of the parabolas that stand on the line's points.</summary>
    private static void MeasureLine(float[] grid, int start, int step, int count)
    {
        for (var i = 0; i < count; i++)
            _line[i] = grid[start + i * step];

        var last = 0;
        _nearest[0] = 0;
        (_borders[0], _borders[1]) = (-Far, Far);
        for (var i = 1; i < count; i++)
        {
            var border = Border(i, _nearest[last]);
            while (border <= _borders[last] && last > 0)
                border = Border(i, _nearest[--last]);
            last++;
            _nearest[last] = i;
            (_borders[last], _borders[last + 1]) = (border, Far);
        }

        for (int i = 0, at = 0; i < count; i++)
        {
            while (_borders[at + 1] < i)
                at++;
            var nearest = _nearest[at];
            grid[start + i * step] = _line[nearest] + (i - nearest) * (i - nearest);
        }
    }

    private static float Border(int a, int b) => (_line[a] - _line[b] + a * a - b * b) / (a - b) / 2;

    private static byte[] Shrink(int width, int height)
    {
        var result = new byte[width * height];
        const float Unit = 127.5f / Spread / Oversampling / (Oversampling * Oversampling);
        for (var i = 0; i < result.Length; i++)
        {
            var first = i / width * Oversampling * width * Oversampling + i % width * Oversampling;
            var sum = 0f;
            for (var part = 0; part < Oversampling * Oversampling; part++)
            {
                var at = first + part / Oversampling * width * Oversampling + part % Oversampling;
                sum += MathF.Sqrt(_inside[at]) - MathF.Sqrt(_outside[at]);
            }

            result[i] = (byte)Math.Clamp(127.5f + sum * Unit + 0.5f, 0, 255);
        }

        return result;
    }
}
