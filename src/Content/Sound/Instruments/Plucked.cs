namespace Qel.Content.Sound;

/// <summary>Strings that are plucked: a wave runs round a loop that eats its high part first.</summary>
public sealed class Plucked : Instrument
{
    private const float Longest = 4;

    /// <summary>Seconds until the A of 440 Hz has faded by 60 dB.</summary>
    public float Ring { get; init; } = 2.5f;

    /// <summary>How much less high notes ring.</summary>
    public float Shorter { get; init; } = 0.7f;

    /// <summary>How fast the high part goes, from 0 to 1.</summary>
    public float Dull { get; init; } = 0.4f;

    /// <summary>How much weaker each harmonic is than the one below.</summary>
    public float Slope { get; init; } = 1.1f;

    /// <summary>Where on the string it is plucked, from 0 to 0.5.</summary>
    public float Place { get; init; } = 0.22f;

    /// <summary>Seconds in which the hand silences the string after the note.</summary>
    public float Damp { get; init; } = 0.12f;

    /// <summary>The hand does not silence it.</summary>
    public bool RingsOn { get; init; }

    /// <summary>Noise of the finger.</summary>
    public float Finger { get; init; } = 0.1f;

    /// <summary>Seconds of the soft start.</summary>
    public float Soft { get; init; } = 0.0015f;

    /// <summary>Frequencies at which the wood sings along, with decibels.</summary>
    public IReadOnlyList<(float Hertz, float Decibels)> Body { get; init; } = [];

    public int Players { get; init; } = 1;

    public override Tape Play(Tone tone)
    {
        var first = PlayOne(tone);
        if (Players == 1)
            return new Tape(first, first);

        var all = new Tape(first.Length + Tape.Samples(0.02));
        for (var player = 0; player < Players; player++)
        {
            var noise = new Noise(tone.Seed + player);
            var side = 0.7f * (2f * player / (Players - 1) - 1);
            var gain = 1 / MathF.Sqrt(Players * 2);
            var beside = tone with { Key = tone.Key + 0.05f * noise.Next(), Seed = tone.Seed + player };
            var own = player == 0 ? first : PlayOne(beside);
            var late = Tape.Samples(0.007 * (1 + noise.Next()));
            all.Add(new Tape(own, own), late, gain * MathF.Sqrt(1 - side), gain * MathF.Sqrt(1 + side));
        }

        return all;
    }

    private float[] PlayOne(Tone tone)
    {
        var ring = Ring * MathF.Pow(440 / tone.Hertz, Shorter);
        var held = RingsOn ? ring : MathF.Min(ring, tone.Seconds + Damp * 3);
        var sound = new float[Tape.Samples(MathF.Min(held, Longest)) + 256];
        Swing(sound, tone, ring);
        Pluck(sound, tone);
        foreach (var (hertz, decibels) in Body)
        {
            var body = Filter.Peak(hertz, 1.4, decibels);
            foreach (ref var sample in sound.AsSpan())
                sample = body.Next(sample);
        }

        if (!RingsOn)
            Silence(sound, tone.Seconds);
        Soften(sound, Tape.Samples(Soft), Tape.Samples(0.005));
        return sound;
    }

    /// <summary>The string as a loop of one period; a filter between its samples tunes and dulls it.</summary>
    private void Swing(float[] sound, Tone tone, float ring)
    {
        var period = Tape.Rate / tone.Hertz;
        var dull = Dull / 2;
        var size = (int)(period - dull - 0.1f);
        var rest = period - dull - size;
        var tuning = (1 - rest) / (1 + rest);
        var keep = MathF.Exp(-6.9f * period / (ring * Tape.Rate));
        var bright = 1400 + 6500 * tone.Force * tone.Force;
        var loop = Harmonics.Period(size, tone.Hertz, (harmonic, hertz) =>
            MathF.Abs(MathF.Sin(MathF.PI * harmonic * Place))
            * MathF.Pow(harmonic, -Slope)
            / (1 + hertz * hertz / (bright * bright)));

        var (last, tuned, before, at, level) = (0f, 0f, 0f, 0, tone.Level);
        foreach (ref var sample in sound.AsSpan())
        {
            var now = loop[at];
            sample = now * level;
            var dulled = ((1 - dull) * now + dull * last) * keep;
            tuned = tuning * (dulled - tuned) + before;
            (last, before, loop[at]) = (now, dulled, tuned);
            if (++at == size)
                at = 0;
        }
    }

    private void Pluck(float[] sound, Tone tone)
    {
        var noise = new Noise(tone.Seed);
        var nail = Filter.Low(2500 + 3000 * tone.Force);
        var (level, fade) = (Finger * tone.Level, MathF.Exp(-300f / Tape.Rate));
        foreach (ref var sample in sound.AsSpan(0, Math.Min(sound.Length, Tape.Samples(0.025))))
        {
            sample += nail.Next(noise.Next()) * level;
            level *= fade;
        }
    }

    private void Silence(float[] sound, float after)
    {
        var (left, fade) = (1f, MathF.Exp(-1 / (Damp * 0.4f * Tape.Rate)));
        for (var i = Tape.Samples(after); i < sound.Length; i++)
            sound[i] *= left *= fade;
    }
}
