/*
 * Turns a list of syllables into a Tape. The static Say makes one Voice for the line, speaks the
 * syllables in order and lets Finish shape the result. Each syllable is cut into steps of 32
 * samples: Shape, Bend and Opening set mouth, pitch and loudness, then Breathe appends the
 * samples. Pitch, phase, level and resonances carry over from one syllable to the next, so an
 * instance serves a single line.
 */
namespace Qel.Content.Sound;

/// <summary>Wordless speech: a buzzing throat behind resonances that move from syllable to syllable.</summary>
internal sealed class Voice
{
    /// <summary>Samples between two movements of the mouth.</summary>
    private const int Step = 32;
    private const int PeriodSize = 1024;

    /// <summary>Seconds that a consonant takes.</summary>
    private const float Onset = 0.035f;

    private readonly Speaker _speaker;
    private readonly float[] _throat;
    private readonly List<float> _sound = [];
    private readonly Resonances _head;
    private Noise _noise;
    /// <summary>
    /// _phase counts throat periods from 0 up to 2, _pitch is in semitones above the speaker's
    /// Hertz, and _level trails the opening of the mouth.
    /// </summary>
    private float _phase, _pitch, _level;

    private Voice(Speaker speaker, int seed)
    {
        _speaker = speaker;
        _head = new Resonances(speaker);
        _noise = new Noise(seed);
        _throat = Harmonics.Period(PeriodSize, speaker.Hertz * 2.2f, (harmonic, _) => MathF.Pow(harmonic, -0.8f));
    }

    /// <summary>Says a line of syllables.</summary>
    public static Tape Say(Speaker speaker, IReadOnlyList<Syllable> syllables, int seed)
    {
        // Begins on the first pitch instead of sliding there from 0. An empty list throws here.
        var voice = new Voice(speaker, seed) { _pitch = syllables[0].Pitch };
        for (var i = 0; i < syllables.Count; i++)
            voice.Say(syllables[i], isLast: i == syllables.Count - 1);
        return voice.Finish();
    }

    private void Say(Syllable syllable, bool isLast)
    {
        var start = Mouth.ConsonantOf(syllable.Start);
        var seconds = syllable.Seconds / _speaker.Pace;
        var teeth = Filter.Band(MathF.Max(500, start.HissHertz * _speaker.Size), 1.5);
        for (var time = 0f; time < seconds + (isLast ? 0.08f : 0); time += Step / (float)Tape.Rate)
        {
            var part = time / seconds;
            if (!syllable.IsPause)
                Shape(syllable, start, time, part);
            Bend(syllable, time, part);
            var opening = syllable.IsPause ? 0 : Opening(start, time, part, isLast);
            // Starts at 0.9 * 0.3 = 0.27, swells within about 2 ms and fades to 0 as time reaches
            // Hiss. If Hiss is 0 the test fails at once, so nothing is divided by 0.
            var hiss = time < start.Hiss ? 0.9f * MathF.Min(1, (time + 0.001f) * 300) * (1 - time / start.Hiss) : 0;
            Breathe(opening, syllable.Start == 'h' ? hiss : 0, syllable.Start == 'h' ? 0 : hiss, ref teeth);
        }
    }

    private void Shape(Syllable syllable, Mouth.Consonant start, float time, float part)
    {
        var shape = Mouth.ShapeOf(syllable.Vowels, part);
        _head.MoveTo(time < Onset && start.First > 0 ? new(start.First, start.Second, shape.Third) : shape);
    }

    private void Bend(Syllable syllable, float time, float part)
    {
        var vibrato = _speaker.Sway * 0.5f * MathF.Sin(MathF.Tau * 6 * time) * MathF.Min(1, time * 6);
        // Each syllable sets in 1.5 semitones low; after 0.05 s only about 0.2 are left. Squaring
        // part saves most of the glide for the end.
        var goal = syllable.Pitch + syllable.Glide * part * part - 1.5f * MathF.Exp(-40 * time) + vibrato;
        _pitch += 0.12f * (goal + 2 * _speaker.Growl * _noise.Next() - _pitch);
    }

    /// <summary>How open the mouth is: it opens after the consonant and closes towards the end.</summary>
    private static float Opening(Mouth.Consonant start, float time, float part, bool isLast)
    {
        var open = time < Onset ? start.Open : MathF.Min(1, (time - Onset) * 60 + start.Open);
        // Closing starts at three quarters. Most syllables end at 0.55 of their opening and pass
        // on to the next; the last would reach 0 at a part of about 1.2, which is why it runs on
        // past 1.
        return open * Math.Clamp(1 - (part - 0.75f) * (isLast ? 2.2f : 1.8f), 0, 1);
    }

    /// <summary>A short moment of sound.</summary>
    private void Breathe(float opening, float throughMouth, float throughTeeth, ref Filter teeth)
    {
        var step = _speaker.Hertz * MathF.Pow(2, _pitch / 12) / Tape.Rate;
        var air = (_speaker.Breath + 0.25f * _speaker.Growl) * 0.8f;
        for (var i = 0; i < Step; i++)
        {
            // Wraps at 2, not 1, because the roughness below swings once in two periods; the wave
            // table uses only the fraction.
            _phase = (_phase + step) % 2;
            _level += 0.005f * (opening - _level);
            var rough = 1 - _speaker.Growl * 0.7f * (0.5f + 0.5f * MathF.Sin(MathF.PI * _phase));
            var noise = _noise.Next();
            var throat = (_throat[(int)(_phase % 1 * PeriodSize)] * rough + noise * air) * _level + noise * throughMouth;
            _sound.Add(_head.Next(throat) + teeth.Next(noise) * throughTeeth);
        }
    }

    /// <summary>Small loudspeakers would lose the vowels, so the upper part is raised.</summary>
    private Tape Finish()
    {
        var sound = _sound.ToArray();
        var tape = new Tape(sound, sound);
        tape.Apply(Filter.Shelf(1700, 7), Filter.Low(9000));
        // Fades to exactly 0 on the last sample; Min guards sounds shorter than 600.
        for (var i = 0; i < Math.Min(600, sound.Length); i++)
            sound[^(i + 1)] *= i / 600f;
        return tape;
    }
}
