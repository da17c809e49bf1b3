using System.Numerics;
using System.Runtime.InteropServices;

namespace Qel.Simulation;

/// <summary>
/// A number for the whole state of a battle, equal on every machine. Nice plays don't count: each client knows only its
/// own player's.
/// </summary>
public static unsafe class StateHash
{
    public static ulong Of(nint work)
    {
        var copy = (GameMngWork*)NativeMemory.Alloc((nuint)sizeof(GameMngWork));
        try
        {
            Buffer.MemoryCopy((void*)work, copy, sizeof(GameMngWork), sizeof(GameMngWork));
            ForgetNicePlays(copy);
            var hash = 0x9E3779B97F4A7C15ul;
            Add(ref hash, new(copy, sizeof(GameMngWork) / sizeof(ulong)));

            // The number of the prepared tables, the first word behind the shared records, differs between processes.
            var kept = (byte*)Battle.KeptStateOf((GameMngWork*)work) + sizeof(ulong);
            Add(ref hash, new(kept, KeptState.Size / sizeof(ulong) - 1));
            return hash;
        }
        finally
        {
            NativeMemory.Free(copy);
        }
    }

    private static void ForgetNicePlays(GameMngWork* game)
    {
        for (var team = 0; team < Battle.Teams; team++)
        {
            ref var player = ref game->team[team].players[0];
            player.niceplay = default;
            for (var i = 0; i < GlobalConstants.DECKWORK_NUM; i++)
                (player.decks[i].cardInfo.niceplayLv[0], player.decks[i].cardInfo.niceplayLv[1]) = (0, 0);
        }
    }

    private static void Add(ref ulong hash, ReadOnlySpan<ulong> words)
    {
        foreach (var word in words)
            hash = BitOperations.RotateLeft((hash ^ word) * 0xD6E8FEB86659FD93ul, 29);
    }
}
