using System.Numerics;

namespace Qel.Simulation;

/// <summary>A number for the whole state of a battle, equal on every machine.</summary>
public static unsafe class StateHash
{
    public static ulong Of(nint work)
    {
        var hash = 0x9E3779B97F4A7C15ul;
        Add(ref hash, new((void*)work, sizeof(GameMngWork) / sizeof(ulong)));

        // The number of the prepared tables, the first word behind the shared records, differs between processes.
        var kept = (byte*)Battle.KeptStateOf((GameMngWork*)work) + sizeof(ulong);
        Add(ref hash, new(kept, KeptState.Size / sizeof(ulong) - 1));
        return hash;
    }

    private static void Add(ref ulong hash, ReadOnlySpan<ulong> words)
    {
        foreach (var word in words)
            hash = BitOperations.RotateLeft((hash ^ word) * 0xD6E8FEB86659FD93ul, 29);
    }
}
