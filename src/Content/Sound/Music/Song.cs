namespace Qel.Content.Sound;

/// <summary>A piece of music as it is written.</summary>
public sealed class Song(string name)
{
    public string Name => name;

    public Scale Scale { get; set; } = new("C");

    /// <summary>Quarter notes a minute.</summary>
    public double Tempo { get; set; } = 120;

    /// <summary>How late the second eighth of each beat comes, in beats.</summary>
    public double Swing { get; set; }

    /// <summary>Quarter notes in a bar.</summary>
    public double Bar { get; set; } = 4;

    /// <summary>In LUFS.</summary>
    public float Loudness { get; set; } = -16;

    public List<Seat> Seats { get; } = [];

    /// <summary>Played at the start.</summary>
    public List<Section> Intro { get; } = [];

    /// <summary>Played again and again.</summary>
    public List<Section> Loop { get; } = [];

    public int Layers => Seats.Max(seat => seat.Layer);

    /// <summary>Seconds until a place in the music, in quarter notes from its start.</summary>
    public double SecondsAt(double time)
    {
        var beat = Math.Floor(time + 1e-6);
        var part = Math.Max(0, time - beat);
        var middle = 0.5 + Swing;
        var swung = part < 0.5 ? part * 2 * middle : middle + (part - 0.5) * 2 * (1 - middle);
        return (beat + swung) * 60 / Tempo;
    }
}
