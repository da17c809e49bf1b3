using System.Collections.Concurrent;

namespace Qel.Content.Sound;

/// <summary>Winds, brass, bowed strings, reeds and choirs: whatever is fed while it sounds.</summary>
/// <param name="colour">Level of a harmonic, from its number, its frequency and how hard the note is played (0 to 1).</param>
public sealed class Sustained(Func<int, float, float, float> colour) : Instrument
{
    /// <summary>Samples between two looks at what the player does.</summary>
    private const int Step = 64;
    private const int Colours = 4;
    private const int SizeBits = 11;

    private readonly ConcurrentDictionary<int, float[][]> _waves = new();

    /// <summary>Seconds until the note is there.</summary>
    public float Attack { get; init; } = 0.04f;

    public float Release { get; init; } = 0.07f;

    /// <summary>How much stronger the start is.</summary>
    public float Bite { get; init; } = 0.15f;

    /// <summary>Seconds in which a thrown note loses half its level; 0 holds it.</summary>
    public float Fade { get; init; }

    /// <summary>In hundredths of a semitone.</summary>
    public float Vibrato { get; init; } = 9;

    public float VibratoHertz { get; init; } = 5.3f;

    /// <summary>Hundredths of a semitone by which it starts too low.</summary>
    public float Scoop { get; init; }

    /// <summary>Hundredths of a semitone between the players.</summary>
    public float Detune { get; init; }

    public float Breath { get; init; }

    public float Tremolo { get; init; }

    public int Players { get; init; } = 1;

    public override Tape Play(Tone tone)
    {
        var length = Tape.Samples(tone.Seconds + Release) + Step;
        var noise = new Noise(tone.Seed);
        var left = new float[length];
        var right = Players == 1 ? left : new float[length];
        for (var player = 0; player < Players; player++)
        {
            var side = Players == 1 ? 0 : 2f * player / (Players - 1) - 1;
            AddPlayer(left, right, tone, new Touch(this, tone, side, ref noise), side);
        }

        if (Breath > 0)
            AddBreath(left, tone);
        return new Tape(left, right);
    }

    private void AddPlayer(float[] left, float[] right, Tone tone, Touch touch, float side)
    {
        var waves = _waves.GetOrAdd((int)MathF.Round(tone.Key), MakeWaves);
        var (toLeft, toRight) = Players == 1 ? (1, 0) : (MathF.Sqrt(0.5f - 0.4f * side), MathF.Sqrt(0.5f + 0.4f * side));
        var (phase, level) = (touch.Start, 0f);
        for (var at = 0; at < left.Length; at += Step)
        {
            touch.Move(at / (float)Tape.Rate);
            var count = Math.Min(Step, left.Length - at);
            var rise = (touch.Level - level) / Step;
            var pitch = (uint)(tone.Hertz * (1 + touch.Cents * 0.000578f) / Tape.Rate * uint.MaxValue);
            var hard = touch.Hardness * (Colours - 1);
            var (soft, loud, mix) = (waves[(int)hard], waves[(int)hard + 1], hard - (int)hard);
            for (var i = at; i < at + count; i++)
            {
                // The top bits are the place in the period.
                var place = (int)(phase >> 32 - SizeBits);
                var part = (phase & (1u << 32 - SizeBits) - 1) * (1f / (1u << 32 - SizeBits));
                var a = soft[place] + part * (soft[place + 1] - soft[place]);
                var b = loud[place] + part * (loud[place + 1] - loud[place]);
                var sample = (a + mix * (b - a)) * (level += rise);
                phase += pitch;
                left[i] += sample * toLeft;
                right[i] += sample * toRight;
            }
        }
    }

    private float[][] MakeWaves(int key) =>
    [
        .. Enumerable.Range(0, Colours).Select(i => Harmonics.Period(
            1 << SizeBits, new Tone(key, 0).Hertz, (harmonic, hertz) => colour(harmonic, hertz, i / (Colours - 1f)))),
    ];

    private void AddBreath(float[] sound, Tone tone)
    {
        var noise = new Noise(tone.Seed + 9);
        var (mouth, air) = (Filter.Band(MathF.Min(tone.Hertz * 2, 3000), 1.2), Filter.High(600));
        var (start, fade) = (tone.IsSlurred ? 0 : 2.2f, MathF.Exp(-28f / Tape.Rate));
        var (rise, fall) = (2 / (Attack * Tape.Rate), 1 / (Release * Tape.Rate));
        for (var i = 0; i < sound.Length; i++, start *= fade)
        {
            var level = MathF.Min(1, i * rise) * Math.Clamp(1 - (i - tone.Seconds * Tape.Rate) * fall, 0, 1);
            sound[i] += air.Next(mouth.Next(noise.Next())) * (0.6f + start) * level * tone.Level * Breath;
        }
    }
}
