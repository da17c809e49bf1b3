/*
 * Judges a song section by section and gathers what it finds in Faults and in two counters. The
 * public Read walks through intro and loop, adding up the start of each section in quarter notes.
 * Written melodies are compared with the chords, the other lines and the bass; notes from patterns
 * are checked against the chords that follow while they sound. Played notes count time from the
 * start of the song and include the section's shift in key, so both are taken off before
 * comparing. Read is to be called once, since a second call would count everything again.
 */
using Qel.Content.Sound;

namespace Qel.Content.Tests.Sound;

/// <summary>Reads a song as a teacher of harmony would: the melody against chords, bass and the other lines.</summary>
internal sealed class Teacher(Song song)
{
    /// <summary>Quarter notes for which nobody minds the chord before.</summary>
    private const double LongestTail = 0.3;

    private readonly List<PlayedNote> _played = Rendition.Notes(song);

    /// <summary>Everything that would be marked red.</summary>
    public List<string> Faults { get; } = [];

    public int StrongNotes { get; private set; }

    public int StrongNotesOnChord { get; private set; }

    public void Read()
    {
        var start = 0.0;
        var seen = new HashSet<Section>();
        foreach (var section in song.Intro.Concat(song.Loop))
        {
            // A section that comes back is judged only the first time, or its faults and strong
            // notes would count twice. Without a lead line there is no melody to judge.
            if (seen.Add(section) && section.Lines.TryGetValue(section.Lead, out var lead))
                Read(section, start, [.. lead.Where(note => !note.IsRest)]);
            foreach (var note in _played.Where(note => IsIn(section, start, note.At) && section.Patterns.ContainsKey(note.Seat.Name)))
                ReadHeld(section, note.At - start, note);
            start += section.Length;
        }
    }

    private void Read(Section section, double start, Note[] melody)
    {
        for (var i = 0; i < melody.Length; i++)
            ReadNote(section, melody, i);

        foreach (var (seat, notes) in section.Lines.Where(line => line.Key != section.Lead))
        {
            var other = notes.Where(note => !note.IsRest).ToArray();
            FindRubs(section, melody, seat, other);
            FindParallels(section, melody, seat, other, mustOverlap: true);
        }

        // The bass is taken from what is played, not from the written lines. It may be silent when
        // the melody moves, so its last note still counts after it has ended.
        var bass = _played
            .Where(note => note.Seat.Instrument == "bass" && IsIn(section, start, note.At))
            .Select(note => new Note(note.At - start, note.Length, note.Key - section.Up));
        FindParallels(section, melody, "bass", [.. bass.OrderBy(note => note.At)], mustOverlap: false);
    }

    /// <summary>
    /// Both limits lie 0.01 early, so a note played a touch too soon belongs to the section it
    /// opens, and to that one alone. With start 16 and length 16, a note at 15.995 is in and one at
    /// 31.995 is not.
    /// </summary>
    private static bool IsIn(Section section, double start, double at) => at >= start - 0.01 && at < start + section.Length - 0.01;

    /// <summary>What a pattern holds belongs to every chord below it.</summary>
    private void ReadHeld(Section section, double at, PlayedNote note)
    {
        if (Orchestra.IsDrum(note.Seat.Instrument))
            return;

        var key = note.Key - section.Up;
        // Finds the first chord that begins under the held note and contains it neither as a chord
        // note nor as its bass. A note from 0 to 4 may sound into a chord at 3.8, but not into one
        // at 3.5, which would be covered for more than 0.3.
        var foreign = section.Chords.Find(chord => chord.At > at + 0.01
            && chord.At < at + note.Length - LongestTail
            && !chord.Has(key)
            && chord.Bass != key % 12);
        if (foreign is not null)
            Mark(section, new Note(foreign.At, 0, key), $"held over by {note.Seat.Name}");
    }

    private void ReadNote(Section section, Note[] melody, int index)
    {
        var note = melody[index];
        var isOnChord = section.ChordAt(note.At).Has(note.Key);
        // Strong are the first beat of a bar and, in bars of four, the third: a note at 6 counts,
        // one at 5 doesn't.
        if (Math.Abs(note.At % song.Bar) < 0.01 || (song.Bar == 4 && Math.Abs(note.At % 4 - 2) < 0.01))
        {
            StrongNotes++;
            StrongNotesOnChord += isOnChord ? 1 : 0;
        }

        // An octave, 12 semitones, is still allowed.
        if (index > 0 && Math.Abs(note.Key - melody[index - 1].Key) > 12)
            Mark(section, note, "too wide a leap");

        // A foreign note has to go on by step.
        if (!isOnChord && (index + 1 == melody.Length || Math.Abs(melody[index + 1].Key - note.Key) > 2))
            Mark(section, note, "unresolved");
    }

    /// <summary>Semitones that sound together on a beat without a reason.</summary>
    private void FindRubs(Section section, Note[] melody, string seat, Note[] other)
    {
        foreach (var (note, against) in from note in melody from against in other select (note, against))
        {
            var at = Math.Max(note.At, against.At);
            // Differences of 1 or 11 also cover wider distances: 13 is a semitone and an octave.
            // The clash must begin on a beat and last more than 0.6 of a quarter; notes that don't
            // meet give a negative length and drop out.
            var isRub = Math.Abs(note.Key - against.Key) % 12 is 1 or 11
                && Math.Abs(at - Math.Round(at)) < 0.01
                && Math.Min(note.End, against.End) - at > 0.6;
            // Two notes that both belong to the chord may rub, as in a major seventh chord.
            if (isRub && !(section.ChordAt(at).Has(note.Key) && section.ChordAt(at).Has(against.Key)))
                Mark(section, note, $"rubs against {seat}");
        }
    }

    /// <summary>Fifths or octaves in a row, unless the other one doubles the melody.</summary>
    private void FindParallels(Section section, Note[] melody, string seat, Note[] other, bool mustOverlap)
    {
        // Pairs each melody note with the last note of the other line begun by then, which needs
        // that line in order of time. Key 0 means that none had begun.
        var pairs = (
            from note in melody
            let below = other.LastOrDefault(below => below.At <= note.At + 0.01)
            where below.Key > 0 && (below.End > note.At || !mustOverlap)
            select (Note: note, Gap: Math.Abs(note.Key - below.Key) % 12, Below: below)).ToArray();
        // A line in unison or octaves with the melody for more than 80 % of the pairs is meant to
        // double it.
        if (pairs.Count(pair => pair.Gap == 0) > pairs.Length * 0.8)
            return;

        foreach (var ((before, oldGap, oldBelow), (note, gap, below)) in pairs.Zip(pairs.Skip(1)))
        {
            // Positive only if both lines move the same way. 60 to 62 over 53 to 55 gives 4 with a
            // gap of 7 both times: parallel fifths. If either line stays, it is 0.
            var moves = (note.Key - before.Key) * (below.Key - oldBelow.Key);
            if (gap is 0 or 7 && gap == oldGap && moves > 0)
                Mark(section, note, $"parallel {(gap == 0 ? "octaves" : "fifths")} with {seat}");
        }
    }

    private void Mark(Section section, Note note, string fault)
    {
        // Bars count from 1 within the section. The small addition keeps a note a hair before the
        // bar line from falling into the bar before.
        var bar = (int)(note.At / song.Bar + 0.001) + 1;
        Faults.Add($"[{section.Name}] bar {bar}, key {note.Key} on {section.ChordAt(note.At).Name}: {fault}");
    }
}
