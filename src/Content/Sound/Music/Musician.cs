/*
 * Turns a seat's written line or repeated pattern into played notes, with times moved from the
 * section to the whole piece. Lines get slurs, overlaps and turns from their neighbouring notes;
 * patterns get their keys from the section's chords through Hand. The noise, the seeds and the
 * hand's last position carry over from call to call, so one musician must play a seat's sections
 * in order.
 */
namespace Qel.Content.Sound;

/// <summary>
/// Plays what is written for one seat, the way people do: phrases swell, accents fall, nobody is quite in time.
/// </summary>
internal sealed class Musician(Song song, Seat seat)
{
    /// <summary>
    /// Quarter notes in a second, to turn seconds into note lengths: tempo 120 gives 2.
    /// </summary>
    private readonly double _beatsASecond = song.Tempo / 60;
    private readonly Hand _hand = new(seat.Lowest);
    private Noise _noise = new(seat.Name.Sum(letter => letter * 31));
    /// <summary>
    /// Counts up with the notes. Rendition takes it modulo 3, so neighbouring seeds give different
    /// variants of a tone.
    /// </summary>
    private int _seed = seat.Name.Sum(letter => letter * 31);

    /// <summary>The notes of a section that starts at a time.</summary>
    public List<PlayedNote> Play(Section section, double start)
    {
        var notes = new List<PlayedNote>();
        // A written line wins over a pattern, and a seat with neither stays silent. Rests can go
        // because each note holds its own time.
        if (section.Lines.TryGetValue(seat.Name, out var line))
            PlayLine(section, start, [.. line.Where(note => !note.IsRest)], notes);
        else if (section.Patterns.TryGetValue(seat.Name, out var pattern))
            PlayPattern(section, start, Bars(pattern), notes);
        return notes;
    }

    /// <summary>A bar may stand for several: "x...*3".</summary>
    private static string[] Bars(string pattern) =>
    [
        .. from bar in pattern.Split('|')
           let parts = bar.Split('*')
           from copy in Enumerable.Repeat(parts[0], parts.Length < 2 ? 1 : int.Parse(parts[1]))
           select copy,
    ];

    /// <summary>Phrases of four bars swell and fall, and the first beat of a bar is the strongest.</summary>
    private float Force(Section section, double at)
    {
        var inBar = at % song.Bar;
        // Adds 0.05 on the first beat, nothing on other whole beats and takes 0.05 off between
        // them.
        var beat = inBar < 0.01 ? 0.05f : Math.Abs(inBar - Math.Round(inBar)) < 0.01 ? 0 : -0.05f;
        // Zero at the start of each four bars and highest after two.
        var swell = 0.05f * (float)Math.Sin(Math.PI * (at / (song.Bar * 4) % 1));
        return section.SoftFrom + (section.LoudTo - section.SoftFrom) * (float)(at / section.Length) + beat + swell;
    }

    private void PlayLine(Section section, double start, Note[] line, List<PlayedNote> notes)
    {
        // Average throws on an empty line, and a line of nothing but rests is empty here.
        var middle = line.Length == 0 ? 0 : line.Average(note => note.Key);
        for (var i = 0; i < line.Length; i++)
        {
            var note = line[i];
            // Louder towards the top.
            var force = Force(section, note.At) + (float)Math.Clamp((note.Key - middle) * 0.008, -0.06, 0.08)
                + (note.Mark == '!' ? 0.12f : 0) + 0.02f * _noise.Next();
            // A repeated key needs a new start, and so does a note after a short one or a gap.
            var isSlurred = i > 0 && line[i - 1].Mark != '.' && Meets(line[i - 1], note) && line[i - 1].Key != note.Key;
            var played = new PlayedNote(
                seat, start + note.At, Held(note, i + 1 < line.Length ? line[i + 1] : null), note.Key + section.Up,
                force, isSlurred, 0.006f * _noise.Next(), _seed++, section.Lead == seat.Name);
            // The turn gets the written key, since the scale step must be found before the
            // section's shift is added.
            if (note.Mark == '~')
                notes.AddRange(Turn(played, note.Key, section.Up));
            else
                notes.Add(played);
        }
    }

    /// <summary>
    /// Lengths such as triplets don't add up exactly, hence the tolerance.
    /// </summary>
    private static bool Meets(Note note, Note next) => Math.Abs(note.End - next.At) < 0.01;

    private double Held(Note note, Note? next)
    {
        if (note.Mark == '.')
            return note.Length * 0.45;
        if (next is not { } following || !Meets(note, following))
            return note.Length * 0.93;
        // A repeated key ends 0.05 seconds early so that its new start is heard; another key
        // overlaps by 0.012 seconds. At tempo 120 a quarter lasts 0.9 or 1.024.
        return note.Length + (following.Key == note.Key ? -0.05 : 0.012) * _beatsASecond;
    }

    /// <summary>A quick turn over the next note of the scale.</summary>
    private PlayedNote[] Turn(PlayedNote note, int key, int up)
    {
        var turn = 0.07 * _beatsASecond;
        var upper = note with { At = note.At + turn, Length = turn, Key = song.Scale.Step(key, 1) + up, IsSlurred = true };
        // The three lengths add up to the note's own, so what follows keeps its place.
        return
        [
            note with { Length = turn },
            upper with { Force = note.Force - 0.05f },
            note with { At = note.At + 2 * turn, Length = note.Length - 2 * turn, IsSlurred = true },
        ];
    }

    /// <summary>One sign a step, any number of steps a bar, repeated over the chords.</summary>
    private void PlayPattern(Section section, double start, string[] bars, List<PlayedNote> notes)
    {
        // The small margin keeps rounding from starting another bar at the section's end.
        for (var bar = 0; bar * song.Bar < section.Length - 0.01; bar++)
        {
            var steps = bars[bar % bars.Length];
            var length = song.Bar / steps.Length;
            for (var i = 0; i < steps.Length; i++)
            {
                if (steps[i] is '.' or '-')
                    continue;

                // Dashes lengthen the sign before them, within the bar only. "x--." finds 2 dashes
                // and holds 3 steps; "x---" finds no other sign and holds all 4.
                var held = steps.AsSpan(i + 1).IndexOfAnyExcept('-') is var rests and >= 0 ? rests + 1 : steps.Length - i;
                PlayStep(section, start, steps[i], bar * song.Bar + i * length, length * held, held > 1, notes);
            }
        }
    }

    private void PlayStep(Section section, double start, char sign, double at, double length, bool isHeld, List<PlayedNote> notes)
    {
        // A held chord goes along when the harmony changes.
        if (sign is 'x' or 'X' or 'o' && section.Chords.Find(chord => chord.At > at + 0.01) is { } next && next.At < at + length - 0.01)
        {
            // The first part ends at the change; the second may be split again at a later one. A
            // chord of 4 beats with a change after 2 becomes two of 2. This relies on chords in
            // order of time.
            PlayStep(section, start, sign, at, next.At - at, isHeld, notes);
            PlayStep(section, start, sign, next.At, at + length - next.At, isHeld, notes);
            return;
        }

        var isDrum = Orchestra.IsDrum(seat.Instrument);
        var accent = sign switch { 'X' => 0.12f, 'o' => -0.2f, _ => 0 };
        var note = new PlayedNote(
            seat, start + at, length * (isHeld ? 0.97 : 0.85), 60, Force(section, at) + accent + 0.03f * _noise.Next(),
            false, (isDrum ? 0.003f : 0.005f) * _noise.Next(), _seed++, section.Lead == seat.Name);
        var chord = section.ChordAt(at);
        // Drums come first, so whatever the sign, they get a hit on key 60. A sign unknown to
        // Finger throws for other instruments.
        if (isDrum)
            notes.Add(note);
        else if (sign is 'x' or 'X' or 'o')
            AddChord(note, _hand.Grip(chord), section.Up, notes);
        else if (sign == 'n')
            notes.Add(note with { Key = _hand.Lead(song.Scale, NextChord(section, at + length)) + section.Up });
        else
            notes.Add(note with { Key = _hand.Finger(chord, sign) + section.Up });
    }

    private void AddChord(PlayedNote note, int[] keys, int up, List<PlayedNote> notes)
    {
        // Seconds between neighbouring keys: a harp's three notes start 0, 0.014 and 0.028 later.
        var strum = seat.Instrument is "harp" or "guitar" ? 0.014f : 0.003f;
        for (var i = 0; i < keys.Length; i++)
            notes.Add(note with { Key = keys[i] + up, Late = note.Late + i * strum, Seed = _seed++ });
    }

    /// <summary>
    /// At the section's end the lead goes to its own first chord, as if it were repeated.
    /// </summary>
    private static Chord NextChord(Section section, double at) =>
        at < section.Length - 0.01 ? section.ChordAt(at) : section.Chords[0];
}
