/*
 * Speaks a line by splitting it into syllables at the spaces and letting Voice.Say render them in
 * one piece. Add then brings that sound to a set loudness and mixes it in at its moment. If an
 * instrument is named, it plays one note for each syllable that is not a pause, at the same pace,
 * so voice and tune stay together.
 */
namespace Qel.Content.Sound;

/// <summary>Somebody says a line.</summary>
public sealed record Speech(Speaker Speaker, string Line, float At = 0, float Decibels = 0) : Layer(At)
{
    /// <summary>
    /// Read once on construction, so a line that Syllable.Read rejects fails there and not in Add.
    /// A copy made by "with" keeps these syllables even if it is given another Line.
    /// </summary>
    private readonly Syllable[] _syllables = [.. Line.Split(' ').Select(Syllable.Read)];

    /// <summary>An instrument that plays the tune along, or nothing.</summary>
    public string Along { get; init; } = "";

    /// <summary>
    /// Moves only the voice; PlayAlong puts the instrument equally on both sides.
    /// </summary>
    public float Side { get; init; }

    /// <summary>
    /// The tail is 0.2 s for the voice alone, or 1.2 s so that the last note of an instrument can
    /// ring out.
    /// </summary>
    public override float End =>
        At + _syllables.Sum(syllable => syllable.Seconds) / Speaker.Pace + (Along.Length > 0 ? 1.2f : 0.2f);

    public override bool IsTuned => true;

    public override void Add(Tape tape, int seed)
    {
        var (toLeft, toRight) = Sides(Side);
        var sound = Voice.Say(Speaker, _syllables, seed);
        // Measuring the rendered voice makes speakers equally loud: with Decibels at 0 the loudest
        // part lands at -20. If it measures -14 and Decibels is -8, the gain is -20 - 8 + 14 = -14
        // dB.
        var gain = Tape.Gain(-20 + Decibels - Loudness.Loudest(sound));
        tape.Add(sound, Tape.Samples(At), gain * toLeft, gain * toRight);
        if (Along.Length > 0)
            PlayAlong(tape);
    }

    /// <summary>High instruments play it an octave or two higher than it is said.</summary>
    private void PlayAlong(Tape tape)
    {
        var voice = 69 + 12 * MathF.Log2(Speaker.Hertz / 440);
        // Whole octaves keep the tune and lift the voice to key 62 or above. A voice of 120 Hz is
        // at about key 46.5, so (62 - 46.5) / 12 rounds up to 2 octaves and it plays around 70.5;
        // a voice already above 62 gets none.
        var octaves = MathF.Max(0, MathF.Ceiling((62 - voice) / 12)) * 12;
        var gain = Orchestra.GainOf(Along) * Tape.Gain(Decibels - 9);
        var at = At;
        foreach (var syllable in _syllables)
        {
            var seconds = syllable.Seconds / Speaker.Pace;
            var tone = new Tone(MathF.Round(voice + octaves + syllable.Pitch), seconds);
            // A pause plays nothing, but its time still passes below, or later notes would run
            // ahead of the voice.
            if (!syllable.IsPause)
                tape.Add(Orchestra.Get(Along).Play(tone), Tape.Samples(at), gain, gain);
            at += seconds;
        }
    }
}
