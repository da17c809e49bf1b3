using System.Runtime.CompilerServices;

namespace Qel.Simulation;

/// <summary>
/// State of a battle for which the records shared with the client have no place. It follows them in the work memory, so
/// that a copy of that memory is a copy of the whole battle.
/// </summary>
internal unsafe struct KeptState
{
    public const int Size = 16384;

    /// <summary>Raised with every change of a rule: stored replays belong to one version.</summary>
    public const int CurrentRules = 4;

    /// <summary>Number of the prepared tables. It means nothing in another process.</summary>
    public long Tables;
    public int Rules;
    public uint Random;
    public uint CpuRandom;
    public int BattleRuleId;
    public byte MapWidth;
    public byte MapHeight;
    public bool HasStarted;
    public bool WavesAreOff;
    public TimedEvents Passed;

    /// <summary>Bit per team: the unit on which the battle hangs has fallen.</summary>
    public byte FallenBosses;

    /// <summary>Something that closes cells has come or gone.</summary>
    public bool CellsChanged;

    /// <summary>Bit per tower: its distances fit the closed cells.</summary>
    public ushort KnownDistances;

    public RushBuffs RushBuffs;

    /// <summary>Cycles that were not spent in the stop.</summary>
    public ushort RunCycles;
    public fixed ushort CpuPace[2];
    /// <summary>Card that struck each tower last.</summary>
    public fixed ushort LastStrikers[2 * GlobalConstants.MINIONBASE_NUM_MAX];
    public fixed ushort EntryCards[2 * GlobalConstants.DECKCARD_NUM];
    public fixed byte EntryLevels[2 * GlobalConstants.DECKCARD_NUM];

    /// <summary>Run cycle of each placement.</summary>
    public fixed ushort PlacedAt[2 * GlobalConstants.DISPOSITION_RESERVE_NUM_MAX];

    /// <summary>Actor that each unit aims at, plus 1.</summary>
    public fixed short UnitTargets[2 * GlobalConstants.UNITBASE_NUM_MAX];
    public BulletNotes Bullets;
    public DrawNotes Draws;
    public fixed ulong ClosedCells[StageTraits.MaxCells / 64];
    public fixed ushort Distances[2 * GlobalConstants.MINIONBASE_NUM_MAX * StageTraits.MaxCells];
}

/// <summary>Moments of the battle clock that come once.</summary>
[Flags]
internal enum TimedEvents : byte
{
    None = 0,
    FirstMpStep = 1,
    SecondMpStep = 2,
    Stop = 4,
    Overtime = 8,
}

[InlineArray(Battle.Teams)]
internal struct RushBuffs
{
    private RushBuff _first;
}

/// <summary>What strengthens all rushes of a team for a time.</summary>
internal struct RushBuff
{
    public float Seconds;
    public float AddedRange;
    public float AddedPercent;
}

[InlineArray(2 * GlobalConstants.DRAW_RESERVE_NUM_MAX)]
internal struct DrawNotes
{
    private DrawNote _first;
}

/// <summary>What a draw bullet's record cannot hold.</summary>
internal struct DrawNote
{
    /// <summary>The first record has been written, which shows it at its start.</summary>
    public bool HasStarted;

    /// <summary>Strikes or runs done.</summary>
    public ushort Strikes;
}

[InlineArray(2 * GlobalConstants.BULLET_NUM_MAX)]
internal struct BulletNotes
{
    private BulletNote _first;
}

/// <summary>What a bullet's record cannot hold.</summary>
internal struct BulletNote
{
    /// <summary>Actor that the bullet follows, plus 1.</summary>
    public short Target;

    /// <summary>It doesn't fly but works where it lies.</summary>
    public bool Stays;
    public bool BreaksDraws;
    public AttackFlag Kind;
    public ushort Card;

    /// <summary>Time to the next strike of an area.</summary>
    public float NextStrike;
    public float Interval;
    public AbilitySet Abilities;
}
