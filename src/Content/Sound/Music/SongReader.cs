/*
 * Turns a song's text into a Song, one line at a time. Read trims each line and hands it to
 * ReadLine, which goes by the section now open: before the first header a line holds settings or
 * seats, after it a line fills that section. Sections are kept by name, so that later ones can
 * start as copies and the form line can list them. Once the text has ended, Complete writes out
 * the doublings and checks lengths; the form holds the same Section objects and so sees the
 * result.
 */
using System.Globalization;

namespace Qel.Content.Sound;

/// <summary>Reads a piece from its text; the notation is explained beside the songs.</summary>
internal sealed class SongReader
{
    private static readonly Dictionary<string, float> _forces = new()
    {
        ["pp"] = 0.46f,
        ["p"] = 0.55f,
        ["mp"] = 0.64f,
        ["mf"] = 0.73f,
        ["f"] = 0.82f,
        ["ff"] = 0.9f,
    };

    private readonly Song _song;
    private readonly Dictionary<string, Section> _sections = [];

    /// <summary>What the section has from another one and its own text hasn't replaced yet.</summary>
    private readonly HashSet<string> _inherited = [];

    private Section? _section;

    private SongReader(string name) => _song = new Song(name);

    public static Song Read(string name, string text)
    {
        var reader = new SongReader(name);
        foreach (var line in text.Split('\n').Select(line => line.Trim()).Where(line => line.Length > 0))
        {
            try
            {
                reader.ReadLine(line);
            }
            catch (Exception e) when (e is FormatException or ArgumentException or KeyNotFoundException)
            {
                // ArgumentException also covers a list index out of range, such as a % with no
                // chord before it.
                throw new FormatException($"{name}: {line}: {e.Message}", e);
            }
        }

        // Doublings wait until here, so that a copied section has taken over the rule and not the
        // notes, and the rule follows that section's own melody.
        foreach (var section in reader._sections.Values)
            reader.Complete(section);
        return reader._song;
    }

    private static string[] Words(string text) => text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);

    private static double Number(string text) => double.Parse(text, CultureInfo.InvariantCulture);

    /// <summary>
    /// The order of the tests matters: a form line would otherwise count as a part of the open
    /// section, and a head line is known only by no section being open yet.
    /// </summary>
    private void ReadLine(string line)
    {
        var words = Words(line);
        if (line[0] == '[')
            OpenSection(Words(line.Trim('[', ']')));
        else if (words[0] == "form")
            ReadForm(line[4..].Split('|'));
        else if (_section is null)
            ReadHead(words);
        else if (line[^1] == '}')
            ReadPatterns(line);
        else
            ReadPart(_section, words[0], line[words[0].Length..].Trim());
    }

    private void ReadForm(string[] halves)
    {
        // An empty left half, as in "form | A B A2", leaves the intro empty. A section must have
        // been read before the form can name it.
        _song.Intro.AddRange(Words(halves[0]).Select(name => _sections[name]));
        _song.Loop.AddRange(Words(halves[1]).Select(name => _sections[name]));
    }

    /// <summary>Settings such as "key D  time 3/4  tempo 120", or seats.</summary>
    private void ReadHead(string[] words)
    {
        if (words[1] == "=")
        {
            ReadSeats(words);
            return;
        }

        for (var i = 0; i < words.Length; i += 2)
            Set(words[i], words[i + 1]);
    }

    private void Set(string setting, string value)
    {
        switch (setting)
        {
            case "key":
                _song.Scale = new Scale(value);
                break;
            case "time":
                // 6/8 gives 6 * 4 / 8 = 3 quarter notes, 12/8 gives 6.
                _song.Bar = Number(value.Split('/')[0]) * 4 / Number(value.Split('/')[1]);
                break;
            case "tempo":
                _song.Tempo = Number(value);
                break;
            case "swing":
                _song.Swing = Number(value);
                break;
            case "loud":
                _song.Loudness = (float)Number(value);
                break;
            default:
                throw new FormatException($"What is '{setting}'?");
        }
    }

    /// <summary>NAME = INSTRUMENT decibels side room [lowest note] [layer], any number of them in a line.</summary>
    private void ReadSeats(string[] words)
    {
        // Searching from 2 skips this seat's own "="; the word before the next one starts the next
        // seat. The rest of the line is read first, so its seats are added last to first.
        var next = Array.IndexOf(words, "=", 2) - 1;
        if (next > 0)
        {
            ReadSeats(words[next..]);
            words = words[..next];
        }

        // Both are optional and told apart by their first character, so their order is free.
        var lowest = words.Skip(6).FirstOrDefault(word => char.IsLetter(word[0]));
        var layer = words.Skip(6).FirstOrDefault(word => char.IsDigit(word[0]));
        _song.Seats.RemoveAll(seat => seat.Name == words[0]);
        _song.Seats.Add(new Seat(
            words[0], words[2], (float)Number(words[3]), (float)Number(words[4]) / 100, (float)Number(words[5]) / 100,
            lowest is null ? 60 : MelodyReader.Read(lowest)[0].Key, layer is null ? 1 : (int)Number(layer)));
    }

    /// <summary>"B : A +2 p>f" makes B from A, two semitones up, growing from soft to loud.</summary>
    private void OpenSection(string[] words)
    {
        var from = words.Length > 2 && words[1] == ":" ? _sections[words[2]] : null;
        var section = from is null ? new Section(words[0]) : new Section(words[0], from);
        _inherited.Clear();
        if (from is not null)
            _inherited.UnionWith([.. from.Lines.Keys, .. from.Patterns.Keys, .. from.Doublings.Keys, "chords"]);

        // A bare "ff" is both the first and the last piece of its split and sets both ends. The
        // colon and the base's name match neither case and are passed over.
        foreach (var word in words.Skip(1))
        {
            var forces = word.Split('>');
            if (word[0] is '+' or '-')
                section.Up += (int)Number(word);
            else if (_forces.TryGetValue(forces[0], out var force))
                (section.SoftFrom, section.LoudTo) = (force, _forces[forces[^1]]);
        }

        _section = _sections[section.Name] = section;
    }

    private void ReadPatterns(string line)
    {
        foreach (var part in line.Split('}', StringSplitOptions.RemoveEmptyEntries))
        {
            var halves = part.Split('{');
            // The brace goes back on because ReadPart knows a figure by it.
            ReadPart(_section!, halves[0].Trim(), "{" + halves[1]);
        }
    }

    private void ReadPart(Section section, string part, string text)
    {
        // True only at the first mention of a part taken from another section; later lines of it
        // add to the new text.
        var isNew = _inherited.Remove(part);
        if (part == "chords")
        {
            ReadChords(section, text, isNew);
            return;
        }

        if (!_song.Seats.Exists(seat => seat.Name == part))
            throw new FormatException($"There is no seat '{part}'.");
        // The copied dictionary still shares its note lists with the base section. Without
        // dropping the entry first, ReadLine would add notes to the base as well. After "-"
        // nothing is added and the seat stays silent.
        if (isNew)
            section.Silence(part);
        if (text[0] == '{')
            section.Patterns[part] = text.Trim('{', ' ').Replace(" ", "", StringComparison.Ordinal);
        else if (text.StartsWith("= ", StringComparison.Ordinal))
            section.Doublings[part] = text[2..];
        else if (text != "-")
            ReadLine(section, part, text);
    }

    private void ReadChords(Section section, string text, bool isNew)
    {
        if (isNew)
        {
            section.Chords.Clear();
            section.Length = 0;
        }

        foreach (var bar in text.Split('|').Select(Words))
        {
            // Chords share the bar evenly: "D/A % A7" in a bar of 3 that starts at 42 gives 42, 43
            // and 44.
            for (var i = 0; i < bar.Length; i++)
            {
                // % repeats the chord before.
                var name = bar[i] == "%" ? section.Chords[^1].Name : bar[i];
                section.Chords.Add(Chord.Read(name, section.Length + _song.Bar * i / bar.Length));
            }

            section.Length += _song.Bar;
        }
    }

    /// <summary>Further lines of a seat go on after the bar in which the last one ended.</summary>
    private void ReadLine(Section section, string seat, string text)
    {
        if (!section.Lines.TryGetValue(seat, out var notes))
            section.Lines[seat] = notes = [];
        // A copied section already has its base's lead and keeps it, whichever seat is written
        // first.
        if (section.Lead.Length == 0)
            section.Lead = seat;

        // With bars of 4, an end at 30 or at 32 gives 32; the small subtraction keeps a rounding
        // error just above 32 from giving 36.
        var start = notes.Count == 0 ? 0 : Math.Ceiling((notes.Max(note => note.End) - 1e-6) / _song.Bar) * _song.Bar;
        notes.AddRange(MelodyReader.Read(text, _song.Scale, _song.Bar).Select(note => note with { At = note.At + start }));
    }

    private void Complete(Section section)
    {
        // The rule's first word must name a seat that has notes by now. A new list replaces the
        // entry, so lists shared with other sections stay as they are.
        foreach (var (seat, rule) in section.Doublings)
            section.Lines[seat] = [.. Double(section, Words(rule))];
        foreach (var (seat, notes) in section.Lines)
        {
            // The margin allows for rounding. A line may end before the chords do, but not after
            // them.
            if (notes.Count > 0 && notes.Max(note => note.End) > section.Length + 0.01)
                throw new FormatException($"{_song.Name} [{section.Name}] {seat}: longer than the chords.");
        }
    }

    /// <summary>"mel +7" goes along so many steps of the scale away, "mel thirds" below it on notes of the chord.</summary>
    private IEnumerable<Note> Double(Section section, string[] rule)
    {
        foreach (var note in section.Lines[rule[0]])
        {
            if (note.IsRest || rule.Length == 1)
            {
                yield return note;
                continue;
            }

            var isBelow = rule[1] == "thirds";
            var key = _song.Scale.Step(note.Key, isBelow ? -2 : (int)Number(rule[1]));
            var chord = section.ChordAt(note.At);
            // Under the chord C a melody note c goes two steps down to a, which isn't in the
            // chord; 3 and 4 semitones down fail too, and 5 gives g.
            if (isBelow && chord.Has(note.Key) && !chord.Has(key))
                key = Enumerable.Range(3, 7).Select(down => note.Key - down).First(chord.Has);
            yield return note with { Key = key };
        }
    }
}
