using System.Buffers;

namespace Qel.Simulation;

/// <summary>
/// Decides for one side of a battle in which all players count as human. It plays on a copy of the battle; what it did
/// there has to be ordered like anybody's moves.
/// </summary>
public sealed unsafe class CpuOpponent(PlayerType player, int deckId, int pace)
{
    private readonly int _team = (int)player / 2;
    private PlayerCpuWork _notes;
    private uint _random;
    private int _lastCycle = -1;

    /// <summary>The cards and draws with which it would go into the battle's next cycle.</summary>
    public CpuMoves Decide(nint work)
    {
        var cycle = ((GameMngWork*)work)->totalCycleNo + 1;
        if (cycle % pace != 0 && cycle % CpuDraws.Pace != 0)
            return CpuMoves.None;

        var size = DavarudEdOreZodiru.OvBtl_GetWorkSize();
        var copy = ArrayPool<byte>.Shared.Rent(size);
        try
        {
            fixed (byte* start = copy)
            {
                Buffer.MemoryCopy((void*)work, start, copy.Length, size);
                return Battle.TryOpen((nint)start, null, out var battle) ? Play(battle, cycle) : CpuMoves.None;
            }
        }
        finally
        {
            ArrayPool<byte>.Shared.Return(copy);
        }
    }

    private CpuMoves Play(in Battle battle, int cycle)
    {
        var own = battle.Player(_team);
        own->isCpu = true;
        CpuPlayer.Enter(battle, _team, deckId, pace);
        if (_lastCycle >= 0)
            Remember(battle, (cycle - _lastCycle - 1) * Cycles.Seconds);

        Cycle.Run((nint)battle.Game, 0);
        _notes = own->cpu;
        _random = battle.Kept->CpuRandom;
        _lastCycle = cycle;
        return new(
            [.. new ReadOnlySpan<DispositionReserve>(battle.Placements(_team), GlobalConstants.DISPOSITION_RESERVE_NUM_MAX)
                .ToArray().Where(placement => placement.registerID >= CpuPlayer.FirstRegistration)],
            [.. new ReadOnlySpan<DrawReserve>(battle.DrawReserves(_team), GlobalConstants.DRAW_RESERVE_NUM_MAX)
                .ToArray().Where(draw => draw.isReserve && draw.registerID >= CpuPlayer.FirstRegistration)]);
    }

    /// <summary>The cycles in which nothing was to be decided count too.</summary>
    private void Remember(in Battle battle, float seconds)
    {
        ref var cpu = ref battle.Player(_team)->cpu;
        (cpu.waitCnt, cpu.timer) = (_notes.waitCnt, MathF.Max(_notes.timer - seconds, 0));
        battle.Kept->CpuRandom = _random;
    }
}

/// <summary>What a CPU player wants to do in one cycle.</summary>
public sealed record CpuMoves(IReadOnlyList<DispositionReserve> Cards, IReadOnlyList<DrawReserve> Draws)
{
    public static CpuMoves None { get; } = new([], []);
}
