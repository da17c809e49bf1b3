/*
 * Scatters Count short sounds over a span of time and lets each draw itself on the tape as a Glide
 * or an Air. Add cuts the span into equal slots with one crumb in each, so the density stays even
 * while time, pitch, level and side vary. The same seed and Count bring back the same scatter.
 */
namespace Qel.Content.Sound;

/// <summary>Many small hits at random: rubble, sparks, ice.</summary>
public sealed record Crumbs(float At, float Seconds, int Count, float From, float To, float Level) : Layer(At)
{
    /// <summary>Seconds of each.</summary>
    public float Size { get; init; } = 0.03f;

    /// <summary>They ring like glass.</summary>
    public bool Rings { get; init; }

    /// <summary>They get louder instead of softer.</summary>
    public bool Grows { get; init; }

    /// <summary>
    /// Effect.Make sizes its tape by this. A ringing crumb lasts three times Size and may start at
    /// the very end of the span, hence the tail.
    /// </summary>
    public override float End => At + Seconds + 3 * Size;

    public override void Add(Tape tape, int seed)
    {
        // Count is mixed in so that two layers of one effect, such as the 60 and 26 crumbs of
        // se_btl_draw_line, draw different numbers.
        var noise = new Noise(seed + Count);
        for (var i = 0; i < Count; i++)
        {
            // The place within the span, from 0 to 1. With Count 12, crumb 3 and a draw of 0 it is
            // 3.5 / 12, about 0.29.
            var part = (i + 0.5f + 0.5f * noise.Next()) / Count;
            // Even in octaves, not in hertz: between 1500 and 4000 a draw of 0 gives about 2449.
            // From and To must be above 0.
            var hertz = From * MathF.Pow(To / From, 0.5f + 0.5f * noise.Next());
            // Over the span the level falls from 1 to 0.3 of itself, or climbs from 0.3 to 1 when
            // Grows is set.
            var level = Level * (0.6f + 0.4f * noise.Next()) * (Grows ? 0.3f + 0.7f * part : 1 - 0.7f * part);
            var side = 0.7f * noise.Next();
            Layer crumb = Rings
                ? new Glide(At + part * Seconds, Size * 3, hertz, hertz, level) { Fade = Size * 3, Side = side }
                : new Air(At + part * Seconds, Size, hertz * 1.3f, hertz * 0.7f, level * 2) { Focus = 2, Side = side };
            // Each crumb gets a seed of its own, so neighbours do not all start from the same one.
            crumb.Add(tape, seed + i);
        }
    }
}
