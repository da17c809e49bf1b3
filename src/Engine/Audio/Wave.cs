namespace Qel.Engine;

/// <summary>
/// A stored sound at about four bits a sample: the middle of the stereo picture and, unless both sides are equal,
/// their difference. Each frame can be read by itself, so playing may start and loop anywhere.
/// </summary>
public sealed class Wave
{
    /// <summary>Samples a second of all stored sounds.</summary>
    public const int Rate = 32000;

    internal Wave(int length, int loopStart, bool isStereo, ReadOnlyMemory<byte> data)
    {
        Length = length;
        LoopStart = loopStart;
        IsStereo = isStereo;
        Data = data;
        if (length < 0 || loopStart >= length || data.Length != Bytes(length, isStereo))
            throw new InvalidDataException("A sound's length and data don't fit.");
    }

    /// <summary>A tenth of a second in which nothing is heard.</summary>
    public static Wave Silence { get; } = Pack(new float[Rate / 10], new float[Rate / 10]);

    /// <summary>Samples on each side.</summary>
    public int Length { get; }

    /// <summary>The sample that follows the last one; below zero the sound plays once.</summary>
    public int LoopStart { get; }

    internal bool IsStereo { get; }

    internal ReadOnlyMemory<byte> Data { get; }

    /// <summary>Packs a sound. Equal sides may be one array.</summary>
    public static Wave Pack(float[] left, float[] right, int loopStart = -1)
    {
        var isStereo = left != right && !left.AsSpan().SequenceEqual(right);
        var data = new byte[Bytes(left.Length, isStereo)];
        var (middle, side) = (new WaveFrame(), new WaveFrame());
        Span<float> samples = stackalloc float[WaveFrame.Size];
        var free = data.AsSpan();
        for (var start = 0; start < left.Length; start += WaveFrame.Size)
        {
            Mix(left, right, start, 0.5f, samples);
            middle.Write(samples, free);
            free = free[WaveFrame.Bytes..];
            if (!isStereo)
                continue;

            Mix(left, right, start, -0.5f, samples);
            side.Write(samples, free);
            free = free[WaveFrame.Bytes..];
        }

        return new Wave(left.Length, loopStart, isStereo, data);
    }

    /// <summary>The whole sound as it will be heard.</summary>
    public (float[] Left, float[] Right) Unpack()
    {
        var (left, right) = (new float[Length], new float[Length]);
        Span<float> middle = stackalloc float[WaveFrame.Size], side = stackalloc float[WaveFrame.Size];
        for (var i = 0; i < Length; i++)
        {
            var at = i % WaveFrame.Size;
            if (at == 0)
                Read(i / WaveFrame.Size, middle, side);
            (left[i], right[i]) = (middle[at] + side[at], middle[at] - side[at]);
        }

        return (left, right);
    }

    internal static int Bytes(int length, bool isStereo) =>
        (length + WaveFrame.Size - 1) / WaveFrame.Size * WaveFrame.Bytes * (isStereo ? 2 : 1);

    /// <summary>The place in the sound after so many samples of playing, or -1 when it is over.</summary>
    internal int PlaceAfter(long samples)
    {
        if (samples < Length)
            return (int)samples;
        return LoopStart < 0 ? -1 : LoopStart + (int)((samples - LoopStart) % (Length - LoopStart));
    }

    /// <summary>Unpacks a frame into the middle and half the difference of both sides.</summary>
    internal void Read(int frame, Span<float> middle, Span<float> side)
    {
        var data = Data.Span[(frame * WaveFrame.Bytes * (IsStereo ? 2 : 1))..];
        WaveFrame.Read(data, middle);
        if (IsStereo)
            WaveFrame.Read(data[WaveFrame.Bytes..], side);
    }

    /// <summary>One frame of half the left side and a part of the right one, with silence after the end.</summary>
    private static void Mix(float[] left, float[] right, int start, float ofRight, Span<float> samples)
    {
        var count = Math.Min(WaveFrame.Size, left.Length - start);
        for (var i = 0; i < count; i++)
            samples[i] = 0.5f * left[start + i] + ofRight * right[start + i];
        samples[count..].Clear();
    }
}
