using System.Numerics;
using Qel.Engine;

namespace Qel.Content.Sound;

/// <summary>A stereo sound that is being made. A mono one has the same array on both sides.</summary>
public sealed class Tape(float[] left, float[] right)
{
    public const int Rate = Wave.Rate;

    public Tape(int length) : this(new float[length], new float[length])
    {
    }

    public float[] Left => left;

    public float[] Right => right;

    public int Length => left.Length;

    /// <summary>Where to go on after the last sample; below zero the sound plays once.</summary>
    public int LoopStart { get; init; } = -1;

    public static int Samples(double seconds) => (int)(seconds * Rate);

    /// <summary>Decibels as a factor.</summary>
    public static float Gain(float decibels) => MathF.Pow(10, decibels / 20);

    /// <summary>Adds another sound from a sample on, with a factor for each side.</summary>
    public void Add(Tape other, int at, float toLeft, float toRight)
    {
        Add(left, other.Left, at, toLeft);
        Add(right, other.Right, at, toRight);
    }

    public void Scale(float by)
    {
        Scale(left, by);
        if (right != left)
            Scale(right, by);
    }

    /// <summary>Sends the sound through filters, one after the other.</summary>
    public void Apply(params ReadOnlySpan<Filter> filters)
    {
        foreach (var filter in filters)
            Apply(filter);
    }

    /// <summary>The same at another speed, and so at another pitch.</summary>
    public Tape Faster(float by) => by == 1 ? this : new(Faster(left, by), Faster(right, by));

    public Wave Pack() => Wave.Pack(left, right, LoopStart);

    internal static void Add(float[] sum, float[] sound, int at, float by)
    {
        var skipped = Math.Max(0, -at);
        var count = Math.Min(sound.Length, sum.Length - at) - skipped;
        if (count <= 0 || by == 0)
            return;

        var target = sum.AsSpan(at + skipped, count);
        var source = sound.AsSpan(skipped, count);
        var (i, width, factor) = (0, Vector<float>.Count, new Vector<float>(by));
        for (; i <= count - width; i += width)
            (new Vector<float>(target[i..]) + new Vector<float>(source[i..]) * factor).CopyTo(target[i..]);
        for (; i < count; i++)
            target[i] += source[i] * by;
    }

    private static float[] Faster(float[] samples, float by)
    {
        var result = new float[(int)((samples.Length - 1) / by)];
        for (var i = 0; i < result.Length; i++)
        {
            var (at, part) = ((int)(i * by), i * by % 1);
            result[i] = samples[at] + part * (samples[at + 1] - samples[at]);
        }

        return result;
    }

    private static void Scale(float[] samples, float by)
    {
        foreach (ref var sample in samples.AsSpan())
            sample *= by;
    }

    /// <summary>Both sides in one loop: that takes no longer than one of them.</summary>
    private void Apply(Filter filter)
    {
        var (forLeft, forRight) = (filter, filter);
        for (var i = 0; i < left.Length; i++)
        {
            var (ofLeft, ofRight) = (forLeft.Next(left[i]), forRight.Next(right[i]));
            (left[i], right[i]) = (ofLeft, ofRight);
        }
    }
}
