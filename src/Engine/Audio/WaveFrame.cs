using System.Runtime.Intrinsics;

namespace Qel.Engine;

/// <summary>
/// Packs 512 samples of one channel. Each block of 32 foretells a sample from the two before it, by the best of eight
/// rules, and stores what remains in half a byte, in steps of the block's own size.
/// </summary>
internal struct WaveFrame
{
    public const int Size = 512;

    /// <summary>Two samples to start from, then for each block its rule and step and the remainders.</summary>
    public const int Bytes = 4 + Size / Block * (1 + Block / 2);

    private const int Block = 32;
    private const int Steps = 32;

    /// <summary>Part of a rounding error that the next sample makes up for: it moves noise from the treble to the bass.</summary>
    private const float Shaping = 0.6f;

    // The eight rules: weights of the last sample and of the one before, fitted to our music and effects.
    private static readonly Vector256<float> _ofLast =
        Vector256.Create(0, 1.038f, 1.528f, 1.703f, 1.787f, 1.894f, 1.935f, 1.970f);

    private static readonly Vector256<float> _ofBefore =
        Vector256.Create(0, -0.116f, -0.571f, -0.830f, -0.801f, -0.951f, -0.960f, -0.978f);

    private static readonly float[] _steps =
        [.. Enumerable.Range(0, Steps).Select(i => MathF.Pow(2, (i - Steps + 1) / 2f) / 4)];

    private float _last, _before, _error;

    /// <summary>Packs the frame that follows the one packed before.</summary>
    public void Write(ReadOnlySpan<float> samples, Span<byte> data)
    {
        (_last, _before) = (WriteStart(data, _last), WriteStart(data[2..], _before));
        data = data[4..];
        for (var i = 0; i < Size; i += Block, data = data[(1 + Block / 2)..])
            WriteBlock(samples.Slice(i, Block), data);
    }

    public static void Read(ReadOnlySpan<byte> data, Span<float> samples)
    {
        var (last, before) = (ReadStart(data), ReadStart(data[2..]));
        data = data[4..];
        for (var i = 0; i < Size; data = data[(1 + Block / 2)..])
        {
            var (ofLast, ofBefore) = (_ofLast[data[0] >> 5], _ofBefore[data[0] >> 5]);
            var step = _steps[data[0] & (Steps - 1)];
            foreach (var pair in data.Slice(1, Block / 2))
            {
                before = ofLast * last + ofBefore * before + ((pair & 15) - 8) * step;
                last = ofLast * before + ofBefore * last + ((pair >> 4) - 8) * step;
                samples[i++] = before;
                samples[i++] = last;
            }
        }
    }

    private static float WriteStart(Span<byte> data, float sample)
    {
        BitConverter.TryWriteBytes(data, (short)Math.Clamp(MathF.Round(sample * 16384), short.MinValue, short.MaxValue));
        return ReadStart(data);
    }

    private static float ReadStart(ReadOnlySpan<byte> data) => BitConverter.ToInt16(data) / 16384f;

    private void WriteBlock(ReadOnlySpan<float> samples, Span<byte> data)
    {
        var (rule, largest) = BestRule(samples);
        var fitting = Steps - 1;
        while (fitting >= Vector128<float>.Count && _steps[fitting - 1] * 7.5f > largest)
            fitting--;

        // Smaller steps may cut off the largest remainders and still be nearer on the whole: four are tried side by side.
        var first = fitting - Vector128<float>.Count + 1;
        Span<Vector128<float>> rests = stackalloc Vector128<float>[Block];
        var best = Pack(samples, rule, Vector128.Create(_steps.AsSpan(first)), rests);
        data[0] = (byte)(rule << 5 | first + best);
        for (var i = 0; i < Block; i += 2)
            data[1 + i / 2] = (byte)((int)rests[i][best] + 8 | (int)rests[i + 1][best] + 8 << 4);
    }

    /// <summary>The rule that leaves the least, and the largest remainder under it. All rules are tried side by side.</summary>
    private readonly (int Rule, float Largest) BestRule(ReadOnlySpan<float> samples)
    {
        var (last, before) = (Vector256.Create(_last), Vector256.Create(_before));
        var (sums, largest) = (Vector256<float>.Zero, Vector256<float>.Zero);
        foreach (var value in samples)
        {
            var sample = Vector256.Create(value);
            var rest = sample - _ofLast * last - _ofBefore * before;
            (last, before) = (sample, last);
            sums += rest * rest;
            largest = Vector256.Max(largest, Vector256.Abs(rest));
        }

        var best = 0;
        for (var rule = 1; rule < Vector256<float>.Count; rule++)
        {
            if (sums[rule] < sums[best])
                best = rule;
        }

        return (best, largest[best]);
    }

    /// <summary>Packs the block with several steps; goes on from the nearest and returns its number.</summary>
    private int Pack(ReadOnlySpan<float> samples, int rule, Vector128<float> steps, Span<Vector128<float>> rests)
    {
        var (ofLast, ofBefore) = (_ofLast[rule], _ofBefore[rule]);
        var (last, before, error) = (Vector128.Create(_last), Vector128.Create(_before), Vector128.Create(_error));
        var (distance, perStep) = (Vector128<float>.Zero, Vector128<float>.One / steps);
        for (var i = 0; i < Block; i++)
        {
            var wanted = Vector128.Create(samples[i]) + Shaping * error;
            var foretold = ofLast * last + ofBefore * before;
            rests[i] = Vector128.Clamp(Vector128.Round((wanted - foretold) * perStep), Vector128.Create(-8f), Vector128.Create(7f));
            (last, before) = (foretold + rests[i] * steps, last);
            error = wanted - last;
            distance += error * error;
        }

        var best = 0;
        for (var i = 1; i < Vector128<float>.Count; i++)
        {
            if (distance[i] < distance[best])
                best = i;
        }

        (_last, _before, _error) = (last[best], before[best], error[best]);
        return best;
    }
}
