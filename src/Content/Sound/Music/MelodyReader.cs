using System.Globalization;
using System.Text.RegularExpressions;

namespace Qel.Content.Sound;

/// <summary>
/// Reads notes written as letters: C is the middle C, c the octave above, and ' and , go further up and down. One letter
/// lasts an eighth, a number behind it multiplies that and a slash divides it. z is a rest, ^ _ = are sharp, flat and
/// natural until the bar line, - ties, (3 starts a triplet, [ceg]2 sounds together.
/// </summary>
internal sealed partial class MelodyReader(Scale scale, double bar)
{
    private readonly List<Note> _notes = [];
    private readonly Dictionary<(char, int), int> _accidentals = [];
    private readonly HashSet<int> _tied = [];
    private double _at;
    private int _tripletsLeft;
    private int _stackStart = -1;

    public static List<Note> Read(string text, Scale? scale = null, double bar = double.MaxValue) =>
        new MelodyReader(scale ?? new Scale("C"), bar).Read(text);

    private List<Note> Read(string text)
    {
        foreach (Match sign in Signs().Matches(text))
            Read(sign);
        return _notes;
    }

    private void Read(Match sign)
    {
        switch (sign.Value[0])
        {
            case '|':
                EndBar();
                break;
            case '(':
                _tripletsLeft = 3;
                break;
            case '[':
                _stackStart = _notes.Count;
                break;
            case ']':
                EndStack(Times(sign.Groups));
                break;
            default:
                Add(sign.Groups);
                break;
        }
    }

    private void EndBar()
    {
        if (Math.Abs(_at / bar - Math.Round(_at / bar)) > 0.001)
            throw new FormatException($"There is a bar line at beat {_at}.");
        _accidentals.Clear();
    }

    /// <summary>A number behind the bracket makes the whole chord longer.</summary>
    private void EndStack(double times)
    {
        for (var i = _stackStart; i < _notes.Count; i++)
            _notes[i] = _notes[i] with { Length = _notes[i].Length * times };
        _at += _notes[_stackStart].Length;
        _stackStart = -1;
    }

    private void Add(GroupCollection sign)
    {
        if (!sign["letter"].Success)
            throw new FormatException($"What is '{sign[0].Value}'?");

        var length = 0.5 * Times(sign);
        if (_tripletsLeft > 0)
        {
            length *= 2 / 3.0;
            _tripletsLeft--;
        }

        var mark = sign["mark"].Length == 0 ? ' ' : sign["mark"].Value[0];
        Add(new Note(_at, length, KeyOf(sign), mark), sign["tie"].Success);
        if (_stackStart < 0)
            _at += length;
    }

    private void Add(Note note, bool isTied)
    {
        var before = _tied.Remove(note.Key) ? _notes.FindLastIndex(other => other.Key == note.Key) : -1;
        if (before >= 0)
            _notes[before] = _notes[before] with { Length = _notes[before].Length + note.Length };
        else
            _notes.Add(note);
        if (isTied)
            _tied.Add(note.Key);
    }

    private int KeyOf(GroupCollection sign)
    {
        var letter = sign["letter"].Value[0];
        if (letter == 'z')
            return -1;

        var octave = char.IsLower(letter) ? 6 : 5;
        octave += sign["octaves"].Value.Sum(mark => mark == '\'' ? 1 : -1);
        if (sign["accidental"].Success)
            _accidentals[(letter, octave)] = "_=^".IndexOf(sign["accidental"].Value[0]) - 1;
        return scale.KeyOf(letter, octave, _accidentals.TryGetValue((letter, octave), out var sharps) ? sharps : null);
    }

    /// <summary>A number, a slash for half, or both.</summary>
    private static double Times(GroupCollection sign) =>
        Number(sign["length"], 1) / (sign["slash"].Success ? Number(sign["part"], 2) : 1);

    private static double Number(Group group, double otherwise) =>
        group.Length == 0 ? otherwise : double.Parse(group.Value, CultureInfo.InvariantCulture);

    [GeneratedRegex(
        @"(?<mark>[.!~]?)(?<accidental>[_=^])?(?<letter>[A-Ga-gz])(?<octaves>[,']*)(?<length>\d*)(?<slash>/)?(?<part>\d*)(?<tie>-)?"
        + @"|\](?<length>\d*)(?<slash>/)?(?<part>\d*)"
        + @"|\[|\||\(3|\S")]
    private static partial Regex Signs();
}
