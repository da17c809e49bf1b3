namespace Qel.Content.Sound;

/// <summary>A tone that slides from one frequency to another.</summary>
public sealed record Glide(float At, float Seconds, float From, float To, float Level) : Layer(At)
{
    private const int Step = 32;

    /// <summary>Seconds until it has faded by 60 dB; 0 holds it.</summary>
    public float Fade { get; init; }

    /// <summary>Seconds until it is there.</summary>
    public float Rise { get; init; } = 0.002f;

    /// <summary>Overtones, from 0 to 1.</summary>
    public float Warmth { get; init; }

    /// <summary>Part by which the pitch swings.</summary>
    public float Wobble { get; init; }

    public float WobbleHertz { get; init; } = 9;

    public float Side { get; init; }

    public override float End => At + Seconds;

    public override void Add(Tape tape, int seed)
    {
        var (toLeft, toRight) = Sides(Side);
        var (start, length) = (Tape.Samples(At), Tape.Samples(Seconds));
        var (keep, rise) = (Fade > 0 ? MathF.Exp(-6.9f / (Fade * Tape.Rate)) : 1, 1 / (Rise * Tape.Rate));
        var (phase, pitch, level) = (0f, 0f, Level);
        for (var i = 0; i < length; i++)
        {
            if (i % Step == 0)
                pitch = MathF.Tau * Hertz(i / (float)Tape.Rate) / Tape.Rate;
            phase += pitch;
            var (sin, cos) = MathF.SinCos(phase);
            // The second and third overtone follow from the first.
            var tone = sin + Warmth * (1.2f * sin * cos + 0.4f * sin * (4 * cos * cos - 1));
            var sample = tone * level * MathF.Min(1, i * rise) * MathF.Min(1, (length - i) / 150f);
            tape.Left[start + i] += sample * toLeft;
            tape.Right[start + i] += sample * toRight;
            level *= keep;
        }
    }

    private float Hertz(float time) =>
        From * MathF.Pow(To / From, time / Seconds) * (1 + Wobble * MathF.Sin(MathF.Tau * WobbleHertz * time));
}
