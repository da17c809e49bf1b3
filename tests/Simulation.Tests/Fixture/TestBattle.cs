/*
 * Holds one battle in zeroed native memory and wraps the entry points and record pointers that
 * tests need. The constructor loads the master data and enters both players; after that, orders go
 * in through Play, Stand or Draw, and Run moves the battle on in cycles of 0.1 seconds. The
 * pointers handed out lead straight into the work memory, so tests can read and overwrite records
 * in place, but they are dead after Dispose. TestPlayer describes one side and becomes its entry
 * record.
 */
using System.Runtime.InteropServices;

namespace Qel.Simulation.Tests;

/// <summary>A battle in a work memory of its own, driven through the entry points as the client drives it.</summary>
internal sealed unsafe class TestBattle : IDisposable
{
    private static readonly nuint _size = (nuint)DavarudEdOreZodiru.OvBtl_GetWorkSize() + 16;

    public TestBattle(
        MasterData data, TestPlayer? home = null, TestPlayer? visitor = null,
        VS_STATE pairing = VS_STATE.Vs_Pvp, int stage = Casts.Stage, int raid = 0)
    {
        Work = (nint)NativeMemory.AllocZeroed(_size);
        // Set before the entry call, so that the players enter with the pairing in place.
        Game->vsState = pairing;
        // The pack is pinned for this block alone, so the pointer is good for this one call.
        fixed (byte* blob = data.Pack())
            DavarudEdOreZodiru.OvBtl_SetMaster(Work, (nint)blob);

        var entries = stackalloc UserEntryData[2];
        (entries[0], entries[1]) = ((home ?? new()).Entry, (visitor ?? new()).Entry);
        EntryResult = DavarudEdOreZodiru.OvBtl_PlayerEntry1vs1(Work, 0, stage, 3, (nint)entries, (nint)(entries + 1), 1, 1, raid);
    }

    public nint Work { get; }

    /// <summary>
    /// The first number given out is 101, which leaves the lower ones to tests that pick their own,
    /// such as 50 and 51.
    /// </summary>
    public int LastRegistration { get; private set; } = 100;

    public int EntryResult { get; }

    public GameMngWork* Game => (GameMngWork*)Work;

    public Span<byte> Memory => new((void*)Work, (int)_size);

    public ulong Hash => StateHash.Of(Work);

    public bool IsOver => Game->result != BATTLE_RESULT.Result_None;

    /// <summary>
    /// The records lie inline, so the address of a field is that of its element 0, and adding an
    /// index steps by whole records. The team has to be 0 or 1; the result is its first player.
    /// </summary>
    public PlayerData* Player(int team) => (PlayerData*)&((TeamData*)&Game->team + team)->players;

    public MinionBaseWork* Tower(int team, int lane) => (MinionBaseWork*)&((TeamData*)&Game->team + team)->minionBases + lane;

    public UnitBaseWork* Unit(int team, int slot = 0) => (UnitBaseWork*)&Player(team)->unitBases + slot;

    public DeckInfo* Hand(int team) => (DeckInfo*)&Player(team)->decks;

    public TestBattle Run(int cycles = 1, params ReadOnlySpan<DEBUG_FLAG_TYPE> debug)
    {
        // One bit per debug flag, at the position of its enum value: value 3 sets 8.
        var flags = 0;
        foreach (var flag in debug)
            flags |= 1 << (int)flag;
        for (var i = 0; i < cycles; i++)
            DavarudEdOreZodiru.OvBtl_UpdateGame(Work, 0, 0, 0.1f, flags, true);
        return this;
    }

    /// <summary>Orders a card at a grid cell, as local battles do.</summary>
    public int Play(int team, int card, int x, int z, int registration = 0) => DavarudEdOreZodiru.OvBtl_DispositionForLocal(
        Work, 0, 2 * team, registration > 0 ? registration : NextRegistration(), card, x, z);

    /// <summary>Orders a card at an exact place of the field, as a server does, and waits until its units act.</summary>
    public UnitBaseWork* Stand(int team, int card, float x, float z)
    {
        var registration = NextRegistration();
        // The two sides are players 0 and 2, hence 2 * team. The result is not looked at here: a
        // refused order shows in Find, which throws when no unit has the registration.
        DavarudEdOreZodiru.OvBtl_Disposition(Work, 0, 2 * team, registration, 0, card, card, x, z, 0, 0);
        // The unit has its slot after one cycle. Its waiting time then passes for the whole
        // battle, so MP grow and other units act meanwhile.
        Run();
        var unit = Find(team, registration);
        while (unit->state == UnitState.UnitState_StartWait)
            Run();
        return unit;
    }

    /// <summary>The first unit of a placement.</summary>
    public UnitBaseWork* Find(int team, int registration)
    {
        for (var slot = 0; slot < GlobalConstants.UNITBASE_NUM_MAX; slot++)
        {
            // The number is tested first, so a registration in a slot without a unit does not
            // count.
            if (Unit(team, slot)->unitNo > 0 && Unit(team, slot)->registerID == registration)
                return Unit(team, slot);
        }
        throw new InvalidOperationException($"Placement {registration} brought no unit.");
    }

    public int Draw(int team, UnitBaseWork* unit, params ReadOnlySpan<(float X, float Z)> line)
    {
        // The points live on the stack and are valid until this method returns.
        var points = stackalloc PointData[line.Length];
        for (var i = 0; i < line.Length; i++)
            points[i] = new() { x = line[i].X, z = line[i].Z };
        return DavarudEdOreZodiru.OvBtl_RegistDrawDirectExec(
            Work, 0, 2 * team, NextRegistration(), unit->unitNo, line.Length, (nint)points);
    }

    public BulletWork* Bullet(int team, int slot = 0) => (BulletWork*)&Player(team)->bullets + slot;

    public DrawBulletWork* DrawBullet(int team, int slot = 0) => (DrawBulletWork*)&Player(team)->drawBullets + slot;

    public int NextRegistration() => ++LastRegistration;

    public void Dispose() => NativeMemory.Free((void*)Work);
}

/// <summary>
/// One side's entry. Without cards the deck places keep their defaults, and a CpuPace above 0 marks
/// the side as a CPU.
/// </summary>
internal sealed record TestPlayer(params int[] Cards)
{
    public byte Level { get; init; } = 1;
    public byte CardLevel { get; init; } = 1;
    public int CpuPace { get; init; }

    /// <summary>Level of the first card's second nice play.</summary>
    public byte SecondNicePlay { get; init; }

    public unsafe UserEntryData Entry
    {
        get
        {
            var entry = new UserEntryData
            {
                UID = 1, baseID = -1, lv = Level, spTowerLaneID = 1, isCpu = CpuPace > 0,
                comDeckID = 1, comDispositionCycle = (short)CpuPace,
            };
            for (var i = 0; i < Cards.Length; i++)
                entry.decks[i] = new() { cardID = (ushort)Cards[i], cardLv = CardLevel };
            // Has to follow the loop, which replaces whole deck entries and would wipe the level
            // again. Index 1 is the second nice play.
            entry.decks[0].niceplayLv[1] = SecondNicePlay;
            return entry;
        }
    }
}
