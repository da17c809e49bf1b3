namespace Qel.Content.Sound;

/// <summary>Moving air: noise around a frequency that slides.</summary>
public sealed record Air(float At, float Seconds, float From, float To, float Level) : Layer(At)
{
    private const int Step = 32;

    /// <summary>Where it is loudest, from 0 at the start to 1 at the end.</summary>
    public float Peak { get; init; }

    /// <summary>How narrow the noise is: above 2 it whistles.</summary>
    public float Focus { get; init; } = 1.2f;

    /// <summary>Where it starts, from -1 on the left to 1 on the right.</summary>
    public float Side { get; init; }

    /// <summary>Where it goes.</summary>
    public float SideTo { get; init; } = float.NaN;

    public override float End => At + Seconds;

    public override void Add(Tape tape, int seed)
    {
        var (start, length) = (Tape.Samples(At), Tape.Samples(Seconds));
        var noise = new Noise(seed + start + (int)From);
        var (low, band, pitch, level) = (0f, 0f, 0f, 0f);
        var (toLeft, toRight) = (1f, 1f);
        for (var i = 0; i < length; i++)
        {
            if (i % Step == 0)
            {
                var part = i / (float)length;
                pitch = 2 * MathF.Sin(MathF.PI * MathF.Min(7000, From * MathF.Pow(To / From, part)) / (2 * Tape.Rate));
                level = Level * Swell(part);
                (toLeft, toRight) = Sides(float.IsNaN(SideTo) ? Side : Side + (SideTo - Side) * part);
            }

            // Two rounds a sample keep the filter steady at high frequencies.
            for (var round = 0; round < 2; round++)
            {
                low += pitch * band;
                band += pitch * (noise.Next() - low - band / Focus);
            }

            var sample = band * level * MathF.Min(1, i / 16f) * MathF.Min(1, (length - i) / 60f);
            tape.Left[start + i] += sample * toLeft;
            tape.Right[start + i] += sample * toRight;
        }
    }

    private float Swell(float part)
    {
        var near = part < Peak ? part / Peak : 1 - (part - Peak) / (1 - Peak);
        return near * near;
    }
}
