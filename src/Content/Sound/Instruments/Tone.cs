namespace Qel.Content.Sound;

/// <summary>One note as a player gets it.</summary>
/// <param name="Key">Semitones, with 69 for the A of 440 Hz.</param>
/// <param name="Seconds">Until it is let go.</param>
/// <param name="Force">From 0 to 1; 0.75 is usual.</param>
/// <param name="IsSlurred">It follows another note without a new start.</param>
/// <param name="Seed">No two notes with different seeds sound quite the same.</param>
public readonly record struct Tone(float Key, float Seconds, float Force = 0.75f, bool IsSlurred = false, int Seed = 1)
{
    public float Hertz => 440 * MathF.Pow(2, (Key - 69) / 12);

    /// <summary>How loud the force makes it, as a factor: the whole range is about 26 dB.</summary>
    public float Level => Tape.Gain((Force - 0.75f) * 26);
}
