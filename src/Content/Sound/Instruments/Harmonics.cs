namespace Qel.Content.Sound;

/// <summary>Makes single periods of a tone from its harmonics.</summary>
public static class Harmonics
{
    private const int SineSize = 2048;
    private const int Most = 80;
    private const float Highest = 14500;

    private static readonly float[] _sine = [.. Enumerable.Range(0, SineSize).Select(i => MathF.Sin(MathF.Tau * i / SineSize))];

    /// <summary>
    /// One period and the first sample of the next, equally loud to the ear whatever its colour. The level of a harmonic
    /// comes from its number and frequency.
    /// </summary>
    public static float[] Period(int size, float hertz, Func<int, float, float> level)
    {
        var period = new float[size + 1];
        var power = 1e-9f;
        var count = Math.Min(Math.Min((int)(Highest / hertz), size / 3), Most);
        for (var harmonic = 1; harmonic <= count; harmonic++)
        {
            var amount = level(harmonic, harmonic * hertz);
            if (amount < 1e-4f)
                continue;

            var heard = amount * Ear(harmonic * hertz);
            power += heard * heard / 2;
            Add(period.AsSpan(0, size), harmonic, amount);
        }

        var norm = 1 / MathF.Sqrt(power);
        for (var i = 0; i < size; i++)
            period[i] *= norm;
        period[size] = period[0];
        return period;
    }

    /// <summary>Scattered starts keep the peak low.</summary>
    private static void Add(Span<float> period, int harmonic, float amount)
    {
        var step = ((long)harmonic * SineSize << 16) / period.Length;
        var at = (long)harmonic * harmonic * 40503 << 16;
        foreach (ref var sample in period)
        {
            sample += amount * _sine[(at >> 16) & (SineSize - 1)];
            at += step;
        }
    }

    /// <summary>How strongly the ear takes a frequency, roughly.</summary>
    private static float Ear(float hertz) =>
        (1 + 0.58f * hertz * hertz / (hertz * hertz + 1.7e6f)) * hertz / (hertz + 45);
}
