using System.Collections.Immutable;

namespace Qel.Simulation;

/// <summary>
/// All prepared tables of the process. A battle notes the number of its tables, because its memory may hold no
/// reference. They are kept for good: a process meets only a few versions of the master data.
/// </summary>
internal static class PreparedTables
{
    private static readonly Lock _preparing = new();

    private static ImmutableArray<(byte[] Rows, MasterTables Tables)> _all = [];

    /// <summary>The tables with a number from <see cref="Prepare"/>; none has the number 0.</summary>
    public static MasterTables? Find(int number)
    {
        var all = _all;
        return (uint)(number - 1) < (uint)all.Length ? all[number - 1].Tables : null;
    }

    public static int Prepare(LogicMasterBlob blob)
    {
        lock (_preparing)
        {
            var rows = blob.Bytes;
            for (var i = 0; i < _all.Length; i++)
            {
                if (rows.SequenceEqual(_all[i].Rows))
                    return i + 1;
            }
            _all = _all.Add((rows.ToArray(), new(blob)));
            return _all.Length;
        }
    }
}
