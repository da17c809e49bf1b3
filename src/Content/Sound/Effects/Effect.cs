namespace Qel.Content.Sound;

/// <summary>A short sound made of layers.</summary>
/// <param name="loudness">Of the loudest fifth of a second, in LUFS; music lies at -16.</param>
/// <param name="room">How much the room answers.</param>
/// <param name="layers">All that sounds in it.</param>
public sealed class Effect(float loudness, float room, params IReadOnlyList<Layer> layers)
{
    private const float EchoSeconds = 0.9f;

    /// <summary>Above 0 it is pressed into a warm, heavy body.</summary>
    public float Drive { get; init; }

    /// <summary>How much its takes differ in speed.</summary>
    public float Variety { get; init; } = 1;

    /// <summary>Seconds after which it begins anew and goes on until it is stopped.</summary>
    public float Loop { get; init; }

    /// <summary>Each seed gives another take; the speed also changes the pitch of what has no notes.</summary>
    public Tape Make(int seed = 1, float speed = 1)
    {
        var seconds = layers.Max(layer => layer.End) + (room > 0 ? EchoSeconds / 2 : 0);
        var tape = new Tape(Tape.Samples(seconds * MathF.Max(1, speed)) + 64);
        foreach (var layer in layers.Where(layer => !layer.IsTuned))
            layer.Add(tape, seed);
        tape = tape.Faster(speed);
        foreach (var layer in layers.Where(layer => layer.IsTuned))
            layer.Add(tape, seed);
        if (room > 0)
            Answer(tape);
        if (Drive > 0)
            Press(tape);
        Mastering.FinishEffect(tape, loudness);
        return Loop > 0 ? Fold(tape) : Cut(tape);
    }

    private void Answer(Tape tape)
    {
        var sent = new Tape(tape.Length);
        sent.Add(tape, 0, room, room);
        new Room(EchoSeconds, 0.6f, 6500).Answer(sent, tape, 0.004f);
    }

    /// <summary>Bends the peaks over, which adds overtones.</summary>
    private void Press(Tape tape)
    {
        tape.Scale(Tape.Gain(Drive - 12 - Loudness.Loudest(tape)));
        foreach (var side in (float[][])[tape.Left, tape.Right])
        {
            foreach (ref var sample in side.AsSpan())
                sample = MathF.Tanh(sample);
        }
    }

    /// <summary>What rings on after the end of the loop sounds at its start.</summary>
    private Tape Fold(Tape tape)
    {
        var length = Tape.Samples(Loop);
        var loop = new Tape(new float[length], new float[length]) { LoopStart = 0 };
        for (var at = 0; at < tape.Length; at += length)
            loop.Add(tape, -at, 1, 1);
        return loop;
    }

    /// <summary>Takes the silence off both ends.</summary>
    private static Tape Cut(Tape tape)
    {
        var peak = Math.Max(tape.Left.Max(MathF.Abs), tape.Right.Max(MathF.Abs));
        var start = Math.Max(0, FindLoud(tape, peak * 0.01f, 0, 1) - 30);
        var end = FindLoud(tape, 0.0006f, tape.Length - 1, -1) + 1;
        var cut = new Tape(tape.Left[start..end], tape.Right[start..end]);
        Fade(cut.Left);
        Fade(cut.Right);
        return cut;
    }

    private static int FindLoud(Tape tape, float level, int from, int step)
    {
        while (MathF.Max(MathF.Abs(tape.Left[from]), MathF.Abs(tape.Right[from])) < level)
            from += step;
        return from;
    }

    private static void Fade(float[] side)
    {
        var end = Math.Min(Tape.Samples(0.04), side.Length / 4);
        for (var i = 0; i < end; i++)
            side[^(i + 1)] *= i / (float)end;
        for (var i = 0; i < 16; i++)
            side[i] *= i / 16f;
    }
}
