namespace Qel.Content.Sound;

/// <summary>Bars, bells and drum skins: a few fading sines and the knock of the stick.</summary>
/// <param name="modes">Frequency against the note, level, and seconds until it has faded by 60 dB, for the A of 440 Hz.</param>
public sealed class Struck(params (float Ratio, float Level, float Ring)[] modes) : Instrument
{
    private const float Highest = 13500;
    private const float Longest = 4;

    private readonly float _norm = 1 / MathF.Sqrt(modes.Sum(mode => mode.Level * mode.Level) / 2);

    public float Knock { get; init; } = 0.15f;

    public float KnockHertz { get; init; } = 4000;

    /// <summary>How much less high notes ring.</summary>
    public float Shorter { get; init; } = 0.5f;

    /// <summary>Part by which the pitch starts too high.</summary>
    public float Bend { get; init; }

    /// <summary>Seconds of the soft start.</summary>
    public float Soft { get; init; } = 0.0015f;

    public override Tape Play(Tone tone)
    {
        var ring = MathF.Pow(440 / tone.Hertz, Shorter);
        var sound = new float[Tape.Samples(Math.Min(modes.Max(mode => mode.Ring) * ring, Longest))];
        foreach (var (ratio, level, fade) in modes)
        {
            if (tone.Hertz * ratio > Highest)
                continue;

            // Overtones come out more when struck hard.
            var force = ratio > 1.5f ? MathF.Min(1.3f, 0.25f + tone.Force) : 1;
            AddMode(sound, tone.Hertz * ratio, level * _norm * tone.Level * force, fade * ring);
        }

        AddKnock(sound, tone);
        Soften(sound, Tape.Samples(Soft), Tape.Samples(0.04));
        return new Tape(sound, sound);
    }

    private void AddMode(float[] sound, float hertz, float level, float fade)
    {
        const int step = 64;
        var keep = MathF.Exp(-6.9f / (fade * Tape.Rate));
        var (real, imaginary) = (level, 0f);
        var end = Math.Min(sound.Length, Tape.Samples(fade * 1.2f));
        for (var start = 0; start < end; start += Bend == 0 ? end : step)
        {
            var turn = MathF.Tau * hertz * (1 + Bend * MathF.Exp(-22f * start / Tape.Rate)) / Tape.Rate;
            var (sin, cos) = (MathF.Sin(turn) * keep, MathF.Cos(turn) * keep);
            foreach (ref var sample in sound.AsSpan(start, Bend == 0 ? end : Math.Min(step, end - start)))
            {
                sample += imaginary;
                (real, imaginary) = (real * cos - imaginary * sin, real * sin + imaginary * cos);
            }
        }
    }

    private void AddKnock(float[] sound, Tone tone)
    {
        var noise = new Noise(tone.Seed);
        var skin = Filter.Low(KnockHertz * (0.5f + 0.7f * tone.Force));
        var (hit, fade) = (Knock * tone.Level, MathF.Exp(-260f / Tape.Rate));
        foreach (ref var sample in sound.AsSpan(0, Math.Min(sound.Length, Tape.Samples(0.03))))
        {
            sample += skin.Next(noise.Next()) * hit;
            hit *= fade;
        }
    }
}
