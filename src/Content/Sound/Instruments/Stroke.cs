namespace Qel.Content.Sound;

/// <summary>
/// A part of a drum's sound. It comes so many seconds after the beat and fades by 60 dB in others; below zero it grows.
/// </summary>
public abstract record Stroke(float At, float Level, float Fade)
{
    public abstract void Add(float[] sound, float level, float force, ref Noise noise);
}

/// <summary>Noise between two frequencies.</summary>
public sealed record Hiss(float At, float Level, float Fade, float From, float To) : Stroke(At, Level, Fade)
{
    /// <summary>Seconds until it is there.</summary>
    public float Rise { get; init; } = 0.0005f;

    public override void Add(float[] sound, float level, float force, ref Noise noise)
    {
        // Harder strokes are brighter.
        var (high, low) = (Filter.High(From), Filter.Low(To * (0.7f + 0.4f * force)));
        var (now, keep) = (Level * level, MathF.Exp(-6.9f / (Fade * Tape.Rate)));
        var (there, rise) = (0f, 1 / (Rise * Tape.Rate));
        foreach (ref var sample in sound.AsSpan(Tape.Samples(At)))
        {
            sample += low.Next(high.Next(noise.Next())) * now * there;
            now *= keep;
            there = MathF.Min(1, there + rise);
        }
    }
}

/// <summary>A sine that falls from one frequency to another.</summary>
public sealed record Thump(float At, float Level, float Fade, float From, float To) : Stroke(At, Level, Fade)
{
    /// <summary>Seconds in which most of the fall is over.</summary>
    public float Drop { get; init; } = 0.03f;

    public override void Add(float[] sound, float level, float force, ref Noise noise)
    {
        var (now, keep) = (Level * level, MathF.Exp(-6.9f / (Fade * Tape.Rate)));
        var (above, sink) = (From - To, MathF.Exp(-1 / (Drop * Tape.Rate)));
        var (phase, there) = (0f, 0f);
        foreach (ref var sample in sound.AsSpan(Tape.Samples(At)))
        {
            phase += (To + above) / Tape.Rate;
            sample += MathF.Sin(MathF.Tau * phase) * now * there;
            now *= keep;
            above *= sink;
            there = MathF.Min(1, there + 1500f / Tape.Rate);
        }
    }
}
