namespace Qel.Content.Sound;

/// <summary>Finds the notes of chords, from a lowest key upwards, moving as little as possible.</summary>
internal sealed class Hand(int lowest)
{
    private const int BassLowest = 40;

    private Chord? _chord;
    private int[] _keys = [];
    private int _last;

    /// <summary>The note that a pattern's sign stands for: b bass, 1 3 5 7 the chord, 8 0 2 6 the same an octave up.</summary>
    public int Finger(Chord chord, char sign)
    {
        var root = Above(chord.Root, lowest);
        return _last = sign switch
        {
            'b' => Above(chord.Bass, lowest),
            '1' => root,
            '3' => root + chord.Steps[1],
            '5' => root + chord.Steps[2],
            '7' => root + (chord.Steps.Length > 3 ? chord.Steps[3] : 12),
            '8' => root + 12,
            '0' => root + 12 + chord.Steps[1],
            '2' => root + 12 + chord.Steps[2],
            '6' => root + 24,
            _ => throw new FormatException($"What is '{sign}' in a pattern?"),
        };
    }

    /// <summary>The step before the next chord's bass, from the side where the hand is.</summary>
    public int Lead(Scale scale, Chord next)
    {
        var bass = Above(next.Bass, lowest);
        return _last = scale.Step(bass, _last < bass ? -1 : 1);
    }

    /// <summary>Three notes for a whole chord. The bass has its root, so chords of four leave that out.</summary>
    public int[] Grip(Chord chord)
    {
        if (chord == _chord)
            return _keys;

        int[] steps = chord.Steps.Length switch { 3 => [0, 1, 2], 4 => [1, 2, 3], _ => [1, 3, 4] };
        int[] pitches = [.. steps.Select(step => chord.Root + chord.Steps[step])];
        _keys = Enumerable.Range(0, 3).SelectMany(turn => Grips(pitches[turn], pitches[(turn + 1) % 3], pitches[(turn + 2) % 3]))
            .MinBy(keys => Effort(keys, chord))!;
        _chord = chord;
        return _keys;
    }

    private static int Above(int pitch, int key) => key + ((pitch - key) % 12 + 12) % 12;

    /// <summary>A close and a wide one.</summary>
    private int[][] Grips(int low, int middle, int high)
    {
        var first = Above(low, lowest);
        var second = Above(middle, first);
        var third = Above(high, second);
        return [[first, second, third], [first, third, second + 12]];
    }

    /// <summary>Far ways are hard, and voices that go together in fifths or octaves sound poor.</summary>
    private double Effort(int[] keys, Chord chord)
    {
        var effort = 0.5 * Math.Abs(keys.Average() - lowest - 9) + (keys[2] - keys[0] > 12 ? 1.5 : 0);
        if (_chord is null)
            return effort;

        return effort + keys.Zip(_keys, (key, old) => Math.Abs(key - old)).Sum()
            + 8 * Parallels([Above(_chord.Bass, BassLowest), .. _keys], [Above(chord.Bass, BassLowest), .. keys]);
    }

    /// <summary>Pairs of voices that go the same way from one fifth or octave to the next.</summary>
    private static int Parallels(int[] old, int[] next)
    {
        var count = 0;
        for (var low = 0; low < old.Length; low++)
        {
            for (var high = low + 1; high < old.Length; high++)
            {
                var gap = (old[high] - old[low]) % 12;
                var isSame = gap is 0 or 7 && gap == (next[high] - next[low]) % 12;
                if (isSame && next[low] != old[low] && next[low] > old[low] == next[high] > old[high])
                    count++;
            }
        }

        return count;
    }
}
