namespace Qel.Content.Sound;

/// <summary>Shapes of spectra in decibels, from which the colours of instruments are added up.</summary>
internal static class Timbre
{
    /// <summary>A rise around a frequency, so many octaves wide.</summary>
    public static float Bump(float hertz, float centre, float octaves, float decibels)
    {
        var away = MathF.Log2(hertz / centre) / octaves;
        return decibels * MathF.Exp(-away * away);
    }

    /// <summary>A fall above a frequency, in decibels an octave.</summary>
    public static float Above(float hertz, float corner, float slope) =>
        hertz > corner ? -slope * MathF.Log2(hertz / corner) : 0;

    public static float Bowed(int harmonic, float hertz, float force) => Tape.Gain(
        -6.5f * MathF.Log2(harmonic)
        + Bump(hertz, 290, 0.3f, 4) + Bump(hertz, 520, 0.4f, 4) + Bump(hertz, 1500, 0.5f, -4)
        + Above(hertz, 2600 + 1200 * force, 10 - 2 * force));

    public static float Vowel(float hertz, float first, float second, float third) =>
        Bump(hertz, first, 0.4f, 16) + Bump(hertz, second, 0.28f, 11) + Bump(hertz, third, 0.25f, 9) + Above(hertz, third, 14);
}
