using System.Numerics;
using System.Runtime.InteropServices;

namespace Qel.Engine;

/// <summary>One of the many things that a single draw shows, as the device reads it.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct Instance
{
    private Vector4 _placeX;
    private Vector4 _placeY;
    private Vector4 _placeZ;

    /// <summary>First the moment of its poses that shows, in the unit that the shader counts in.</summary>
    public Vector4 Moment;

    /// <summary>Multiplied with its colours.</summary>
    public Color Color;

    /// <summary>Added to its colours.</summary>
    public Color AddColor;

    /// <summary>Takes it from its own space to the world.</summary>
    public void PlaceAt(in Matrix4x4 world) => Joint.Write(world, MemoryMarshal.CreateSpan(ref _placeX, Joint.Rows));
}

/// <summary>A list of them that is filled anew for each picture. It grows as needed and keeps its memory.</summary>
public sealed class Instances
{
    private Instance[] _all = [];

    public int Count { get; private set; }

    public Span<Instance> All => _all.AsSpan(0, Count);

    internal int Version { get; private set; }

    internal DeviceCopy? OnDevice { get; set; }

    /// <summary>The mesh whose corners the device's copy is bound to.</summary>
    internal Mesh? Shown { get; set; }

    /// <summary>Makes room for so many and answers them; they hold what stood there before.</summary>
    public Span<Instance> Fill(int count)
    {
        if (_all.Length < count)
            Array.Resize(ref _all, (int)BitOperations.RoundUpToPowerOf2((uint)count));
        Count = count;
        Version++;
        return All;
    }
}
