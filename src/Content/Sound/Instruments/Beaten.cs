namespace Qel.Content.Sound;

/// <summary>Drums and rattles, made of noise bands and short sines.</summary>
public sealed class Beaten(float seconds, params Stroke[] strokes) : Instrument
{
    public override Tape Play(Tone tone)
    {
        var sound = new float[Tape.Samples(seconds)];
        var noise = new Noise(tone.Seed);
        foreach (var stroke in strokes)
            stroke.Add(sound, tone.Level, tone.Force, ref noise);
        Soften(sound, 0, Tape.Samples(0.018));
        return new Tape(sound, sound);
    }
}
