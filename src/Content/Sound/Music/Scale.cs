namespace Qel.Content.Sound;

/// <summary>The seven notes of a key, such as "D" or "F#m".</summary>
public sealed class Scale
{
    private const string Letters = "CDEFGAB";
    private const string SharpsInOrder = "FCGDAEB";
    private const string KeysByFifths = "Cb Gb Db Ab Eb Bb F C G D A E B F# C# G# D# A#";

    private static readonly int[] _natural = [0, 2, 4, 5, 7, 9, 11];

    /// <summary>Semitones above C, for each letter from C on.</summary>
    private readonly int[] _notes = [.. _natural];

    public Scale(string key)
    {
        var sharps = Array.IndexOf(KeysByFifths.Split(' '), key.TrimEnd('m')) - 7 - (key.EndsWith('m') ? 3 : 0);
        for (var i = 0; i < sharps; i++)
            _notes[Letters.IndexOf(SharpsInOrder[i])]++;
        for (var i = 0; i < -sharps; i++)
            _notes[Letters.IndexOf(SharpsInOrder[^(i + 1)])]--;
    }

    /// <summary>Semitones above C of a note such as "Bb".</summary>
    public static int Semitones(string note) =>
        (_natural[Letters.IndexOf(note[0])] + (note.Length < 2 ? 0 : note[1] == '#' ? 1 : 11)) % 12;

    /// <summary>The key of a letter in an octave; a sign takes it out of the scale.</summary>
    public int KeyOf(char letter, int octave, int? sharps)
    {
        var place = Letters.IndexOf(char.ToUpperInvariant(letter));
        return 12 * octave + (sharps is { } offset ? _natural[place] + offset : _notes[place]);
    }

    /// <summary>Goes up or down the scale; a note beside it stays as far beside it.</summary>
    public int Step(int key, int steps)
    {
        var nearest = Enumerable.Range(0, 7).MinBy(place => Math.Abs(Beside(key, place)));
        var beside = Beside(key, nearest);
        var (octaves, place) = Math.DivRem(nearest + steps + 70, 7);
        return key - beside + _notes[place] - _notes[nearest] + 12 * (octaves - 10) + (steps % 7 == 0 ? beside : 0);
    }

    private int Beside(int key, int place) => ((key - _notes[place]) % 12 + 18) % 12 - 6;
}
