using System.Runtime.InteropServices;

namespace Qel.Simulation.Tests;

/// <summary>A battle in a work memory of its own, driven through the entry points as the client drives it.</summary>
internal sealed unsafe class TestBattle : IDisposable
{
    private static readonly nuint _size = (nuint)DavarudEdOreZodiru.OvBtl_GetWorkSize() + 16;

    private int _registration = 100;

    public TestBattle(MasterData data, TestPlayer? home = null, TestPlayer? visitor = null, VS_STATE pairing = VS_STATE.Vs_Pvp, int stage = Casts.Stage)
    {
        Work = (nint)NativeMemory.AllocZeroed(_size);
        Game->vsState = pairing;
        fixed (byte* blob = data.Pack())
            DavarudEdOreZodiru.OvBtl_SetMaster(Work, (nint)blob);

        var entries = stackalloc UserEntryData[2];
        (entries[0], entries[1]) = ((home ?? new()).Entry, (visitor ?? new()).Entry);
        EntryResult = DavarudEdOreZodiru.OvBtl_PlayerEntry1vs1(Work, 0, stage, 3, (nint)entries, (nint)(entries + 1), 1, 1, 0);
    }

    public nint Work { get; }

    public int EntryResult { get; }

    public GameMngWork* Game => (GameMngWork*)Work;

    public Span<byte> Memory => new((void*)Work, (int)_size);

    public ulong Hash => StateHash.Of(Work);

    public bool IsOver => Game->result != BATTLE_RESULT.Result_None;

    public PlayerData* Player(int team) => (PlayerData*)&((TeamData*)&Game->team + team)->players;

    public MinionBaseWork* Tower(int team, int lane) => (MinionBaseWork*)&((TeamData*)&Game->team + team)->minionBases + lane;

    public UnitBaseWork* Unit(int team, int slot = 0) => (UnitBaseWork*)&Player(team)->unitBases + slot;

    public DeckInfo* Hand(int team) => (DeckInfo*)&Player(team)->decks;

    public TestBattle Run(int cycles = 1, params ReadOnlySpan<DEBUG_FLAG_TYPE> debug)
    {
        var flags = 0;
        foreach (var flag in debug)
            flags |= 1 << (int)flag;
        for (var i = 0; i < cycles; i++)
            DavarudEdOreZodiru.OvBtl_UpdateGame(Work, 0, 0, 0.1f, flags, true);
        return this;
    }

    /// <summary>Orders a card at a grid cell, as local battles do.</summary>
    public int Play(int team, int card, int x, int z) =>
        DavarudEdOreZodiru.OvBtl_DispositionForLocal(Work, 0, 2 * team, _registration++, card, x, z);

    public void Dispose() => NativeMemory.Free((void*)Work);
}

internal sealed record TestPlayer(params int[] Cards)
{
    public byte Level { get; init; } = 1;
    public byte CardLevel { get; init; } = 1;
    public int CpuPace { get; init; }

    public unsafe UserEntryData Entry
    {
        get
        {
            var entry = new UserEntryData
            {
                UID = 1, baseID = -1, lv = Level, spTowerLaneID = 1, isCpu = CpuPace > 0, comDeckID = 1, comDispositionCycle = (short)CpuPace,
            };
            for (var i = 0; i < Cards.Length; i++)
                entry.decks[i] = new() { cardID = (ushort)Cards[i], cardLv = CardLevel };
            return entry;
        }
    }
}
