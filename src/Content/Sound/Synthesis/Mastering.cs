namespace Qel.Content.Sound;

/// <summary>The last steps of every sound: a clean bass end, a little pressure, the right loudness and no peaks.</summary>
public static class Mastering
{
    /// <summary>Decibels that no peak exceeds.</summary>
    private const float Ceiling = -1.5f;

    /// <summary>Samples between two points of a gain curve.</summary>
    private const int Step = 64;

    public static void FinishMusic(Tape tape, float loudness)
    {
        // Less of the boxy middle, more air.
        tape.Apply(Filter.High(38), Filter.Peak(480, 0.7, -2), Filter.Shelf(5000, 4));
        tape.Scale(Tape.Gain(loudness - Loudness.Whole(tape)));
        Press(tape, loudness + 1);
        tape.Scale(Tape.Gain(loudness - Loudness.Whole(tape)));
        Limit(tape);
    }

    /// <summary>Effects are levelled by their loudest fifth of a second.</summary>
    public static void FinishEffect(Tape tape, float loudness)
    {
        tape.Apply(Filter.High(45));
        tape.Scale(Tape.Gain(loudness - Loudness.Loudest(tape)));
        Limit(tape);
    }

    /// <summary>Halves what goes beyond a threshold in decibels, slowly and with a soft bend.</summary>
    private static void Press(Tape tape, float threshold)
    {
        const float bend = 6;
        var (power, reduction) = (0f, 0f);
        Follow(tape, at =>
        {
            power += 0.15f * (Power(tape, at) - power);
            var over = 10 * MathF.Log10(power + 1e-9f) - threshold + bend / 2;
            var wanted = over <= 0 ? 0 : over < bend ? over * over / (4 * bend) : (over - bend / 2) / 2;
            // Down within 30 ms, up again within 250 ms.
            reduction += (wanted > reduction ? 0.065f : 0.008f) * (wanted - reduction);
            return Tape.Gain(-reduction);
        });
    }

    /// <summary>Turns down before a peak comes, so that nothing is cut off.</summary>
    private static void Limit(Tape tape)
    {
        var (gain, allowed) = (1f, 1f);
        Follow(tape, at =>
        {
            var next = MathF.Min(1, Tape.Gain(Ceiling) / Peak(tape, at));
            gain = MathF.Min(MathF.Min(allowed, next), gain + 0.02f * (1 - gain));
            allowed = next;
            return gain;
        });
    }

    /// <summary>Draws a line through the gains at each step and turns the sound up and down along it.</summary>
    private static void Follow(Tape tape, Func<int, float> gainBefore)
    {
        var gain = gainBefore(0);
        for (var at = 0; at < tape.Length; at += Step)
        {
            var next = gainBefore(at + Step);
            Ramp(tape.Left, at, gain, next);
            if (tape.Right != tape.Left)
                Ramp(tape.Right, at, gain, next);
            gain = next;
        }
    }

    private static void Ramp(float[] samples, int at, float from, float to)
    {
        if (from == 1 && to == 1)
            return;

        var rise = (to - from) / Step;
        foreach (ref var sample in Part(samples, at))
            sample *= from += rise;
    }

    private static float Power(Tape tape, int at)
    {
        var sum = 0f;
        var left = Part(tape.Left, at);
        var right = Part(tape.Right, at);
        for (var i = 0; i < left.Length; i++)
            sum += left[i] * left[i] + right[i] * right[i];
        return sum / Step;
    }

    private static float Peak(Tape tape, int at)
    {
        var peak = 1e-3f;
        var left = Part(tape.Left, at);
        var right = Part(tape.Right, at);
        for (var i = 0; i < left.Length; i++)
            peak = MathF.Max(peak, MathF.Max(MathF.Abs(left[i]), MathF.Abs(right[i])));
        return peak;
    }

    private static Span<float> Part(float[] samples, int at) =>
        at >= samples.Length ? [] : samples.AsSpan(at, Math.Min(Step, samples.Length - at));
}
