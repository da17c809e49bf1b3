using System.Numerics;

namespace Qel.Engine;

/// <summary>The things that a draw shows, a list that is filled anew for each picture. It grows as needed and keeps its memory.</summary>
public sealed class Instances
{
    private static Vector4[] _rows = [];

    private Instance[] _all = [];

    public int Count { get; private set; }

    public Span<Instance> All => _all.AsSpan(0, Count);

    internal int Version { get; private set; }

    internal DeviceCopy? OnDevice { get; set; }

    /// <summary>Makes room for so many and answers them; they hold what stood there before.</summary>
    public Span<Instance> Fill(int count)
    {
        if (_all.Length < count)
            Array.Resize(ref _all, (int)BitOperations.RoundUpToPowerOf2((uint)count));
        Count = count;
        Version++;
        return All;
    }

    /// <summary>
    /// What the device reads, until the next ones are written. Worked out here, it is done once for a joint and not for
    /// each corner.
    /// </summary>
    /// <param name="material">Has the poses.</param>
    /// <param name="rows">Of one instance.</param>
    /// <param name="together">So many stand in one view.</param>
    /// <param name="view">Rows of a view.</param>
    internal ReadOnlySpan<Vector4> Write(Material material, int rows, int together, int view)
    {
        var length = (Count + together - 1) / together * view;
        if (_rows.Length < length)
            _rows = new Vector4[length];
        var poses = new Poses(material);
        for (var i = 0; i < Count; i++)
            _all[i].Write(poses, _rows.AsSpan(i / together * view + i % together * rows, rows));
        return _rows.AsSpan(0, length);
    }
}
