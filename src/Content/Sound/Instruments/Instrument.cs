namespace Qel.Content.Sound;

/// <summary>Something that can play notes.</summary>
public abstract class Instrument
{
    public abstract Tape Play(Tone tone);

    /// <summary>Softens the first and last samples, so that nothing clicks.</summary>
    protected static void Soften(float[] sound, int start, int end)
    {
        for (var i = 0; i < start; i++)
            sound[i] *= i / (float)start;
        for (var i = 0; i < end; i++)
            sound[^(i + 1)] *= i / (float)end;
    }
}
