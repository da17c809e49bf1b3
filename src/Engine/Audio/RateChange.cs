namespace Qel.Engine;

/// <summary>Brings the mix from the rate of stored sounds to that of the device: three samples from two.</summary>
internal sealed class RateChange
{
    private const int Taps = 24;

    /// <summary>Weights of the samples around a point that lies on one, two thirds or a third of the way to the next.</summary>
    private static readonly float[][] _weights = [Weights(0), Weights(2 / 3f), Weights(1 / 3f)];

    private readonly float[] _left = new float[Taps + Mixer.Block];
    private readonly float[] _right = new float[Taps + Mixer.Block];

    public void Apply(ReadOnlySpan<float> left, ReadOnlySpan<float> right, Span<float> output)
    {
        Apply(left, _left, output);
        Apply(right, _right, output[1..]);
    }

    private static void Apply(ReadOnlySpan<float> samples, float[] kept, Span<float> output)
    {
        kept.AsSpan(samples.Length).CopyTo(kept);
        samples.CopyTo(kept.AsSpan(Taps));
        for (var i = 0; i < samples.Length * 3 / 2; i++)
        {
            var (weights, from, sum) = (_weights[i % 3], i * 2 / 3, 0f);
            for (var tap = 0; tap < Taps; tap++)
                sum += weights[tap] * kept[from + tap];
            output[i * 2] = sum;
        }
    }

    /// <summary>A wave that keeps all below the lower rate's limit, cut off softly at both ends.</summary>
    private static float[] Weights(float part)
    {
        const float keep = 0.95f;
        var weights = new float[Taps];
        for (var tap = 0; tap < Taps; tap++)
        {
            var x = tap - Taps / 2 + 1 - part;
            var wave = x == 0 ? keep : MathF.Sin(MathF.PI * x * keep) / (MathF.PI * x);
            var window = MathF.Cos(MathF.PI * x / (Taps + 1));
            weights[tap] = wave * window * window;
        }

        return weights;
    }
}
