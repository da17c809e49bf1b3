/*
 * Holds a fixed table of configured instruments and hands them out by name, together with a factor
 * that evens out their loudness. A caller takes an instrument from Get, plays a tone on it and
 * multiplies the result by GainOf itself, since Play knows nothing of that factor. The factor is
 * measured by playing a test note through the same instrument object, the first time it is asked
 * for. Both static tables are filled once and not changed afterwards. The winds and the choir
 * build their spectra from the decibel shapes in Timbre.
 */
using static Qel.Content.Sound.Timbre;

namespace Qel.Content.Sound;

/// <summary>The instruments by name, all brought to the same loudness.</summary>
public static class Orchestra
{
    /// <summary>
    /// Must stay above _gains, because static fields are initialised in the order they are written
    /// and _gains reads this table. A name written twice raises no error: the later entry replaces
    /// the earlier. In the lambdas h is the number of the harmonic, f its frequency and b how hard
    /// the note is played, from 0 to 1. Decibels are added up before Tape.Gain turns them into a
    /// factor. For the clarinet at b = 0 and f below 1500, harmonic 2 gets -24 + 3.6 - 2.6 = -23 dB
    /// but harmonic 3 only -5.2 dB, so the odd ones dominate.
    /// </summary>
    private static readonly Dictionary<string, Instrument> _instruments = new()
    {
        // Bells and bars.
        ["musicbox"] = new Struck((1, 1, 2.6f), (1.002f, 0.35f, 2.2f), (2.01f, 0.16f, 1.2f), (4.02f, 0.10f, 0.7f), (6.27f, 0.16f, 0.25f))
        { Knock = 0.25f, KnockHertz = 5000 },
        ["glockenspiel"] = new Struck((1, 1, 2.2f), (2.756f, 0.28f, 0.9f), (5.404f, 0.12f, 0.35f), (8.93f, 0.04f, 0.15f))
        { Knock = 0.2f, KnockHertz = 7000 },
        ["celesta"] = new Struck((1, 1, 1.8f), (2, 0.10f, 1.2f), (3.01f, 0.14f, 0.8f), (4.1f, 0.10f, 0.4f))
        { Knock = 0.08f, KnockHertz = 2500, Soft = 0.003f },
        ["marimba"] = new Struck((1, 1, 0.9f), (3.98f, 0.22f, 0.30f), (9.6f, 0.07f, 0.10f))
        { Knock = 0.16f, KnockHertz = 1800, Soft = 0.002f },
        ["timpani"] = new Struck(
            (1, 1, 1.5f), (1.504f, 0.7f, 1.1f), (1.99f, 0.45f, 0.8f),
            (2.44f, 0.3f, 0.5f), (2.9f, 0.2f, 0.4f), (0.83f, 0.3f, 0.2f))
        { Knock = 0.5f, KnockHertz = 700, Shorter = 0.05f, Bend = 0.02f, Soft = 0.003f },
        ["triangle"] = new Struck((1, 0.6f, 1.6f), (1.52f, 1, 1.4f), (2.37f, 0.8f, 1.0f), (3.1f, 0.5f, 0.7f))
        { Knock = 0.1f, KnockHertz = 9000, Shorter = 0 },
        ["gong"] = new Struck((1, 1, 3.5f), (1.32f, 0.8f, 3), (1.74f, 0.7f, 2.6f), (2.21f, 0.6f, 2), (2.9f, 0.5f, 1.5f), (3.77f, 0.4f, 1))
        { Knock = 0.3f, KnockHertz = 600, Shorter = 0.1f, Soft = 0.02f },

        // Plucked strings.
        ["harp"] = new Plucked
        {
            Ring = 2.6f, Dull = 0.35f, Slope = 1.35f, Place = 0.4f, RingsOn = true, Finger = 0.05f, Body = [(220, 2)],
        },
        ["guitar"] = new Plucked
        {
            Ring = 1.5f, Dull = 0.5f, Slope = 1, Place = 0.17f, Damp = 0.08f,
            Finger = 0.12f, Body = [(210, 4), (420, 2)],
        },
        ["pizzicato"] = new Plucked
        {
            Ring = 0.55f, Shorter = 0.5f, Dull = 0.6f, Slope = 1.15f, Place = 0.3f,
            Finger = 0.16f, RingsOn = true, Players = 3, Body = [(290, 4), (520, 3)],
        },
        ["bass"] = new Plucked
        {
            Ring = 0.85f, Shorter = 0.45f, Dull = 0.7f, Slope = 0.9f, Place = 0.28f,
            Damp = 0.1f, Finger = 0.2f, Soft = 0.004f, Body = [(110, 3), (220, 3)],
        },

        // Winds.
        ["flute"] = new Sustained((h, f, b) => Tape.Gain(-(h - 1) * (13 - 5 * b) + Above(f, 3000, 8)))
        { Attack = 0.045f, Vibrato = 8, Scoop = 12, Breath = 0.5f, Bite = 0.1f },
        ["whistle"] = new Sustained((h, _, b) => Tape.Gain(h == 1 ? 0 : -18 - h * 4 + 4 * b))
        { Attack = 0.03f, Vibrato = 7, VibratoHertz = 5.8f, Scoop = 35, Breath = 0.5f },
        ["clarinet"] = new Sustained((h, f, b) =>
            Tape.Gain((h % 2 == 0 ? -24 + 1.8f * MathF.Min(h, 9) : 0)
                - (h - 1) * (2.6f - b) + Above(f, 1500 + 700 * b, 13)))
        { Attack = 0.035f, Vibrato = 3, Breath = 0.12f, Scoop = 8, Bite = 0.08f },
        ["oboe"] = new Sustained((h, f, b) => Tape.Gain(-3 * MathF.Log2(h) + Bump(f, 1100, 0.7f, 7) + Above(f, 1500 + 500 * b, 13)))
        { Attack = 0.03f, Vibrato = 8, Breath = 0.08f },
        ["bassoon"] = new Sustained((h, f, b) => Tape.Gain(-2 * MathF.Log2(h) + Bump(f, 460, 0.7f, 10) + Above(f, 650 + 250 * b, 13)))
        { Attack = 0.025f, Vibrato = 5, Breath = 0.12f, Bite = 0.3f },
        ["accordion"] = new Sustained((h, f, _) => Tape.Gain(-4.5f * MathF.Log2(h) + (h % 2 == 0 ? -3 : 0) + Above(f, 1800, 10)))
        { Attack = 0.03f, Release = 0.05f, Vibrato = 0, Detune = 7, Players = 2, Bite = 0.12f },
        ["horn"] = new Sustained((h, f, b) => Tape.Gain(-2 * MathF.Log2(h) + Above(f, 420 + 500 * b, 15 - 4 * b)))
        { Attack = 0.05f, Vibrato = 3, Scoop = 18, Players = 2, Detune = 4, Bite = 0.12f },
        ["brass"] = new Sustained((h, f, b) =>
            Tape.Gain(-1.5f * MathF.Log2(h) + Bump(f, 1150, 0.8f, 3) + Above(f, 650 + 1000 * b, 15 - 4 * b)))
        { Attack = 0.03f, Vibrato = 4, Scoop = 22, Players = 3, Detune = 5, Bite = 0.25f },

        // Bowed strings and voices.
        ["strings"] = new Sustained(Bowed) { Attack = 0.11f, Release = 0.2f, Vibrato = 11, Players = 4, Detune = 9, Bite = 0 },
        ["violin"] = new Sustained(Bowed)
        { Attack = 0.06f, Release = 0.1f, Vibrato = 13, VibratoHertz = 5.6f, Players = 4, Detune = 6, Bite = 0.08f, Breath = 0.12f },
        ["spiccato"] = new Sustained(Bowed)
        { Attack = 0.012f, Release = 0.09f, Vibrato = 0, Players = 4, Detune = 6, Bite = 0.7f, Fade = 0.16f, Breath = 0.3f },
        ["tremolo"] = new Sustained(Bowed) { Attack = 0.15f, Release = 0.2f, Vibrato = 4, Players = 4, Detune = 10, Tremolo = 0.75f },
        ["choir"] = new Sustained((h, f, b) => Tape.Gain(-7 * MathF.Log2(h) + Vowel(f, 650 + 100 * b, 1080, 2700)))
        { Attack = 0.13f, Release = 0.22f, Vibrato = 13, VibratoHertz = 5, Players = 4, Detune = 11, Bite = 0, Scoop = 20 },

        // Drums and rattles.
        ["kick"] = new Beaten(0.35f, new Thump(0, 1, 0.32f, 150, 50), new Hiss(0, 0.5f, 0.03f, 300, 2600)),
        ["tom"] = new Beaten(0.5f, new Thump(0, 1, 0.45f, 165, 98) { Drop = 0.05f }, new Hiss(0, 0.4f, 0.05f, 200, 1800)),
        ["taiko"] = new Beaten(
            0.9f,
            new Thump(0, 1, 0.8f, 110, 66) { Drop = 0.06f },
            new Thump(0, 0.35f, 0.3f, 210, 152), new Hiss(0, 0.7f, 0.07f, 150, 1500)),
        ["snare"] = new Beaten(0.3f,
            new Thump(0, 0.55f, 0.13f, 260, 190), new Thump(0, 0.3f, 0.10f, 400, 330),
            new Hiss(0, 1.1f, 0.22f, 900, 7500), new Hiss(0, 0.6f, 0.02f, 500, 8000)),
        ["block"] = new Beaten(
            0.12f, new Thump(0, 1, 0.07f, 940, 900), new Thump(0, 0.5f, 0.04f, 1510, 1490),
            new Hiss(0, 0.3f, 0.01f, 600, 5000)),
        ["shaker"] = new Beaten(
            0.12f,
            new Hiss(0, 0.5f, 0.05f, 4500, 11000) { Rise = 0.018f },
            new Hiss(0.022f, 1, 0.07f, 4200, 10500) { Rise = 0.006f }),
        ["hat"] = new Beaten(0.09f, new Hiss(0, 1, 0.06f, 6500, 13000)),
        ["tambourine"] = new Beaten(0.3f,
            new Hiss(0, 0.8f, 0.08f, 5000, 12000), new Hiss(0.012f, 0.5f, 0.24f, 6500, 12000) { Rise = 0.004f },
            new Thump(0.003f, 0.1f, 0.2f, 5230, 5230),
            new Thump(0.003f, 0.1f, 0.2f, 6890, 6890),
            new Thump(0.003f, 0.1f, 0.2f, 8310, 8310)),
        ["clap"] = new Beaten(0.28f,
            new Hiss(0, 0.6f, 0.018f, 800, 4200), new Hiss(0.007f, 0.6f, 0.018f, 890, 4500), new Hiss(0.011f, 0.6f, 0.018f, 980, 4800),
            new Hiss(0.019f, 0.6f, 0.018f, 1070, 5100), new Hiss(0.026f, 0.55f, 0.16f, 900, 3600)),
        ["cymbal"] = new Beaten(2.4f,
            new Hiss(0, 0.7f, 1.9f, 3800, 11000) { Rise = 0.002f },
            new Hiss(0, 0.5f, 0.5f, 1500, 7000), new Hiss(0, 0.5f, 0.05f, 600, 9000)),
        ["swell"] = new Beaten(2, new Hiss(0, 1, -3, 3500, 10000) { Rise = 0.3f }),
    };

    /// <summary>
    /// Building this table plays nothing; each Lazy runs Level on the first read of its Value and
    /// keeps the result. Threads that ask at the same time wait for one measurement. If Level
    /// throws, the exception is kept too and thrown again on later reads.
    /// </summary>
    private static readonly Dictionary<string, Lazy<float>> _gains =
        _instruments.ToDictionary(entry => entry.Key, entry => new Lazy<float>(() => Level(entry.Key, entry.Value)));

    /// <summary>
    /// A view of the table's keys, not a copy. Dictionary promises no order, so sort the names
    /// where order matters.
    /// </summary>
    public static IEnumerable<string> Names => _instruments.Keys;

    /// <summary>
    /// Names are case-sensitive. Every caller gets the same object, so an instrument must not keep
    /// the state of a single note between calls to Play; what Sustained does keep, its waves by
    /// key, is meant to be shared. An unknown name ends in an ArgumentException here, but in a
    /// KeyNotFoundException from GainOf.
    /// </summary>
    public static Instrument Get(string name) =>
        _instruments.TryGetValue(name, out var instrument) ? instrument : throw new ArgumentException($"There is no instrument '{name}'.");

    /// <summary>The factor that brings the instrument to the loudness of all others.</summary>
    public static float GainOf(string name) => _gains[name].Value;

    /// <summary>
    /// Decided by type, not by sound: timpani, gong and triangle are Struck and give false. Beaten
    /// reads only the seed, level and force of a tone, so for the names that give true, key and
    /// length change nothing. An unknown name throws, through Get.
    /// </summary>
    public static bool IsDrum(string name) => Get(name) is Beaten;

    /// <summary>Plays a test note and puts its loudest moment at -20 LUFS.</summary>
    private static float Level(string name, Instrument instrument)
    {
        // The key matters because the spectrum and the ringing change with pitch, and the one gain
        // measured here serves all notes of the instrument. These names must match the table:
        // after a renaming there, the instrument would silently be measured at 69. Drums also land
        // on 69, which has no effect on them.
        var key = name switch
        {
            "bass" => 43,
            "timpani" or "gong" => 45,
            "bassoon" => 50,
            "horn" => 60,
            "glockenspiel" or "musicbox" or "triangle" => 84,
            _ => 69,
        };
        // The difference in decibels becomes a factor: a loudest moment of -14 gives -20 + 14 = -6
        // dB, about 0.5, and one of -26 gives +6 dB, about 2.
        return Tape.Gain(-20 - Loudness.Loudest(instrument.Play(new Tone(key, 0.4f))));
    }
}
