/*
 * Gives typed views into a packed block of tables without copying it. A header comes first, then
 * the offsets and the counts, and from MasterPlugin.Start the rows, with offsets in bytes from
 * there. The constructor checks the version, the number of tables and the order of offsets before
 * Rows uses them. The memory must stay in place while the struct or a span from it is in use.
 */
namespace Qel.Simulation;

/// <summary>Reads the block of master rows that <see cref="MasterPlugin"/> packs. It is used while tables are prepared.</summary>
internal readonly unsafe struct LogicMasterBlob
{
    private readonly byte* _start;

    public LogicMasterBlob(nint address)
    {
        _start = (byte*)address;
        if (Version != MasterPlugin.Version || Header->TableNum != MasterPlugin.Names.Count)
            throw new InvalidDataException($"Master data of version {Version} with {Header->TableNum} tables.");
        for (var i = 0; i < Header->TableNum; i++)
        {
            if (Counts[i] < 0 || Offsets[i] < (i == 0 ? 0 : Offsets[i - 1]))
                throw new InvalidDataException($"{MasterPlugin.Names[i]} has no valid bounds.");
        }
    }

    public int Version => Header->Version;

    /// <summary>The whole block.</summary>
    public ReadOnlySpan<byte> Bytes
    {
        get
        {
            // No offset follows the last table, so its end comes from its count and row size; unit
            // weights must therefore stay last in MasterPlugin.Names.
            var last = Header->TableNum - 1; // unit weights
            return new(_start, MasterPlugin.Start + Offsets[last] + Counts[last] * sizeof(BridgeMstUnitWeightRecord));
        }
    }

    private MasterPlugin.Header* Header => (MasterPlugin.Header*)_start;

    private int* Offsets => (int*)(_start + sizeof(MasterPlugin.Header));

    private int* Counts => Offsets + MasterPlugin.Entries;

    public ReadOnlySpan<T> Rows<T>() where T : unmanaged
    {
        var table = TableOf<T>.Index;
        var last = table == Header->TableNum - 1;
        // With offsets 0 and 240 and a count of 10, T must have 24 bytes. The last table has no
        // next offset to compare with.
        if (!last && Offsets[table + 1] - Offsets[table] != Counts[table] * sizeof(T))
            throw new InvalidDataException($"{MasterPlugin.Names[table]} has rows of another size.");
        return new(_start + MasterPlugin.Start + Offsets[table], Counts[table]);
    }

    private static class TableOf<T>
    {
        /// <summary>
        /// Found once per row type: BridgeMstCardRecord looks for MstCardRecord.
        /// </summary>
        public static readonly int Index = IndexOf(typeof(T).Name["Bridge".Length..]);

        private static int IndexOf(string name)
        {
            for (var i = 0; i < MasterPlugin.Names.Count; i++)
            {
                if (MasterPlugin.Names[i] == name)
                    return i;
            }
            throw new ArgumentException($"{name} is no table of the block.");
        }
    }
}
