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

    /// <summary>Weights of the last sample and of the one before, fitted to our music and effects.</summary>
    private static readonly (float Last, float Before)[] _rules =
    [
        (0, 0), (1.038f, -0.116f), (1.528f, -0.571f), (1.703f, -0.830f),
        (1.787f, -0.801f), (1.894f, -0.951f), (1.935f, -0.960f), (1.970f, -0.978f),
    ];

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
            var (ofLast, ofBefore) = _rules[data[0] >> 5];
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
        while (fitting > 0 && _steps[fitting - 1] * 7.5f > largest)
            fitting--;

        // A smaller step may cut off the largest remainders and still be nearer on the whole.
        var (start, least) = (this, float.MaxValue);
        var best = this;
        Span<byte> packed = stackalloc byte[Block / 2];
        for (var step = Math.Max(0, fitting - 2); step <= fitting; step++)
        {
            this = start;
            var distance = Pack(samples, rule, _steps[step], packed);
            if (distance >= least)
                continue;

            (least, best) = (distance, this);
            data[0] = (byte)(rule << 5 | step);
            packed.CopyTo(data[1..]);
        }

        this = best;
    }

    /// <summary>The rule that leaves the least, and the largest remainder under it.</summary>
    private readonly (int Rule, float Largest) BestRule(ReadOnlySpan<float> samples)
    {
        var (best, least, largest) = (0, float.MaxValue, 0f);
        for (var rule = 0; rule < _rules.Length; rule++)
        {
            var (ofLast, ofBefore) = _rules[rule];
            var (last, before, sum, top) = (_last, _before, 0f, 0f);
            foreach (var sample in samples)
            {
                var rest = sample - ofLast * last - ofBefore * before;
                (last, before) = (sample, last);
                sum += rest * rest;
                top = MathF.Max(top, MathF.Abs(rest));
            }

            if (sum < least)
                (best, least, largest) = (rule, sum, top);
        }

        return (best, largest);
    }

    private float Pack(ReadOnlySpan<float> samples, int rule, float step, Span<byte> packed)
    {
        var (ofLast, ofBefore) = _rules[rule];
        var distance = 0f;
        for (var i = 0; i < Block; i++)
        {
            var wanted = samples[i] + Shaping * _error;
            var foretold = ofLast * _last + ofBefore * _before;
            var rest = (int)Math.Clamp(MathF.Round((wanted - foretold) / step), -8, 7);
            (_last, _before) = (foretold + rest * step, _last);
            _error = wanted - _last;
            distance += _error * _error;
            packed[i / 2] = (byte)(i % 2 == 0 ? rest + 8 : packed[i / 2] | rest + 8 << 4);
        }

        return distance;
    }
}
