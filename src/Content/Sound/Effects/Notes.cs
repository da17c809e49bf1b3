namespace Qel.Content.Sound;

/// <summary>A few notes on an instrument of the orchestra, written as in a song; an eighth lasts one step.</summary>
public sealed record Notes(string Instrument, string Text, float At = 0, float Decibels = 0) : Layer(At)
{
    private const float Ringing = 1.5f;

    /// <summary>Seconds of a letter without a number.</summary>
    public float Step { get; init; } = 0.07f;

    /// <summary>Seconds for which each note is held; 0 follows the text.</summary>
    public float Length { get; init; }

    public float Force { get; init; } = 0.75f;

    public float Side { get; init; }

    public override float End => At + (float)MelodyReader.Read(Text).Max(note => note.End) * 2 * Step + Length + Ringing;

    public override bool IsTuned => true;

    public override void Add(Tape tape, int seed)
    {
        var (toLeft, toRight) = Sides(Side);
        var gain = Orchestra.GainOf(Instrument) * Tape.Gain(Decibels);
        foreach (var note in MelodyReader.Read(Text).Where(note => !note.IsRest))
        {
            var seconds = Length > 0 ? Length : (float)note.Length * 2 * Step;
            var sound = Orchestra.Get(Instrument).Play(new Tone(note.Key, seconds, Force, Seed: seed + note.Key));
            tape.Add(sound, Tape.Samples(At + note.At * 2 * Step), gain * toLeft, gain * toRight);
        }
    }
}
