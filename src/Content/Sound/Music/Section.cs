namespace Qel.Content.Sound;

/// <summary>Some bars of a piece. Times count quarter notes from its start.</summary>
public sealed class Section
{
    public Section(string name) => Name = name;

    /// <summary>A section made from another one, to be changed.</summary>
    public Section(string name, Section from)
    {
        Name = name;
        Lead = from.Lead;
        SoftFrom = from.SoftFrom;
        LoudTo = from.LoudTo;
        Up = from.Up;
        Length = from.Length;
        Chords = [.. from.Chords];
        Lines = new(from.Lines);
        Patterns = new(from.Patterns);
        Doublings = new(from.Doublings);
    }

    public string Name { get; }

    /// <summary>The seat with the melody: the first one written.</summary>
    public string Lead { get; set; } = "";

    /// <summary>Force at the start.</summary>
    public float SoftFrom { get; set; } = 0.73f;

    /// <summary>Force at the end.</summary>
    public float LoudTo { get; set; } = 0.73f;

    /// <summary>Semitones by which all of it is moved.</summary>
    public int Up { get; set; }

    public double Length { get; set; }

    public List<Chord> Chords { get; } = [];

    /// <summary>Written notes by seat.</summary>
    public Dictionary<string, List<Note>> Lines { get; } = [];

    /// <summary>Repeated figures over the chords, by seat.</summary>
    public Dictionary<string, string> Patterns { get; } = [];

    /// <summary>Seats that go along with another one, with the rule.</summary>
    public Dictionary<string, string> Doublings { get; } = [];

    public Chord ChordAt(double time) => Chords.FindLast(chord => chord.At <= time + 1e-6) ?? Chords[0];

    public void Silence(string seat)
    {
        Lines.Remove(seat);
        Patterns.Remove(seat);
        Doublings.Remove(seat);
    }
}
