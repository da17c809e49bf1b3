using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Qel.Client.App;

/// <summary>Root of the work memory.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct GameMngWork
{
    public BtlLogicEnum.GAME_STATUS status;
    /// <summary>Set by the client before the start.</summary>
    public BtlLogicEnum.VS_STATE vsState;
    /// <summary>Set by the client before the start.</summary>
    public BtlLogicEnum.BATTLE_MODE mode;
    public BtlLogicEnum.BATTLE_RESULT result;
    /// <summary>BattleType number.</summary>
    public byte btlType;
    public bool extended;
    public bool debugEnable;
    public fixed byte paddingU8[7];
    public ushort modeRuleID;
    /// <summary>Cycle within the current run.</summary>
    public ushort cycleNo;
    /// <summary>Cycle since battle start.</summary>
    public ushort totalCycleNo;
    /// <summary>Stage id.</summary>
    public ushort mapID;
    public ushort seqID;
    public int autoUnitNo;
    public float time;
    public float endWaitTime;
    /// <summary>Bit n is DEBUG_FLAG_TYPE member n.</summary>
    public uint debugFlag;
    public ushort audienceNum;
    /// <summary>Bit n is GAME_FLAG member n.</summary>
    public ushort gameFlag;
    public ushort pauseStartCycleNo;
    public ushort pauseReleaseCycleNo;
    public uint paddingU32;
    /// <summary>Raid details row.</summary>
    public uint subjugationDetailsID;
    /// <summary>Indexed by TeamType.</summary>
    public TeamBuffer team;
    [InlineArray(2)] public struct TeamBuffer { private TeamData _first; }
    /// <summary>Counters for the result.</summary>
    public LogicBkBattle logicBk;
}

/// <summary>One side: two player slots, its towers and cannons.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct TeamData
{
    public BtlLogicEnum.TeamType teamType;
    public fixed byte padding[7];
    /// <summary>Slot p of team t is PlayerType 2t + p.</summary>
    public PlayersBuffer players;
    [InlineArray(2)] public struct PlayersBuffer { private PlayerData _first; }
    /// <summary>Towers.</summary>
    public MinionBasesBuffer minionBases;
    [InlineArray(5)] public struct MinionBasesBuffer { private MinionBaseWork _first; }
    public CannonsBuffer cannons;
    [InlineArray(5)] public struct CannonsBuffer { private CannonWork _first; }
    public ulong bulletPtr;
    public ulong unitPtr;
    public ulong resultPtr;
}

/// <summary>Everything one player owns in a running battle.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct PlayerData
{
    public ulong UID;
    /// <summary>Current MP.</summary>
    public float mana;
    public float reserveMana;
    public int stampID;
    /// <summary>The deck's tower.</summary>
    public int spTowerID;
    public short spTowerLaneID;
    public ushort spTowerLv;
    public bool isCpu;
    public byte level;
    public fixed byte paddingU8[2];
    /// <summary>UTF-8, 61 bytes.</summary>
    public fixed sbyte name[61];
    public BtlLogicEnum.PlayerType playerType;
    /// <summary>Counter that numbers this player's bullets.</summary>
    public ushort bulletNo;
    /// <summary>Client reads entries 0 to 4.</summary>
    public DecksBuffer decks;
    [InlineArray(12)] public struct DecksBuffer { private DeckInfo _first; }
    public InstructionReserve instructionReserve;
    public DispositionReserveBuffer dispositionReserve;
    [InlineArray(50)] public struct DispositionReserveBuffer { private DispositionReserve _first; }
    /// <summary>Registered draws.</summary>
    public DrawBuffer draw;
    [InlineArray(5)] public struct DrawBuffer { private DrawReserve _first; }
    /// <summary>Draws under way.</summary>
    public DrawBulletsBuffer drawBullets;
    [InlineArray(5)] public struct DrawBulletsBuffer { private DrawBulletWork _first; }
    public BulletsBuffer bullets;
    [InlineArray(80)] public struct BulletsBuffer { private BulletWork _first; }
    /// <summary>Units and buildings.</summary>
    public UnitBasesBuffer unitBases;
    [InlineArray(160)] public struct UnitBasesBuffer { private UnitBaseWork _first; }
    public NiceplayWork niceplay;
    public PlayerCpuWork cpu;
}

/// <summary>One slot of the running deck with its CPU settings.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct DeckInfo
{
    public DeckCardInfo cardInfo;
    public ushort reserveCardID;
    /// <summary>CPU deck entry.</summary>
    public ushort comID;
    public ushort comDrawsetID;
    public ushort comUseNum;
    public bool comUsenumPriority;
    public byte comPriority;
    public fixed byte paddingU8[2];
    public float timer;
}

/// <summary>Card, level and nice-play levels of a deck slot.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct DeckCardInfo
{
    public ushort cardID;
    public byte cardLv;
    public byte cardCost;
    /// <summary>By nice-play setting, first then second; 0 for none.</summary>
    public fixed byte niceplayLv[2];
    public fixed byte padding[2];
}

/// <summary>Counters collected during the battle for its result.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct LogicBkBattle
{
    public bool vsCpu;
    public byte ruleID;
    public byte result;
    public byte resultPtn;
    public byte mode;
    public byte paddingU8;
    public float time;
    public int masterVersion;
    /// <summary>Indexed by TeamType.</summary>
    public LogicBkTeamBuffer logicBkTeam;
    [InlineArray(2)] public struct LogicBkTeamBuffer { private LogicBkTeam _first; }
}

[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct LogicBkTeam
{
    public byte result;
    public byte deadTowerNum;
    public fixed byte paddingU8[2];
    /// <summary>Minion rushes.</summary>
    public ushort rushNum;
    public ushort remainTowerNum;
    public LogicBkTowerBuffer logicBkTower;
    [InlineArray(5)] public struct LogicBkTowerBuffer { private LogicBkTower _first; }
    /// <summary>Indexed by PlayerType modulo 2.</summary>
    public LogicBkPlayerBuffer logicBkPlayer;
    [InlineArray(2)] public struct LogicBkPlayerBuffer { private LogicBkPlayer _first; }
}

[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct LogicBkPlayer
{
    public ulong UID;
    /// <summary>PlayerType number.</summary>
    public byte playerType;
    public byte lv;
    /// <summary>Opponent draws this player broke.</summary>
    public ushort drawBreakNum;
    /// <summary>MP spent.</summary>
    public ushort useCost;
    public ushort paddingU16;
    public LogicBkCardBuffer logicBkCard;
    [InlineArray(8)] public struct LogicBkCardBuffer { private LogicBkCard _first; }
}

[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct LogicBkTower
{
    public bool alive;
    public byte lv;
    public ushort towerID;
    public float damage;
    public float remainHp;
    /// <summary>Above 0 once the tower fell.</summary>
    public float deadTime;
}

[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct LogicBkCard
{
    public ushort cardID;
    public byte lv;
    public byte cost;
    public ushort atkUnitNum;
    public ushort atkBuildingNum;
    public ushort atkTowerNum;
    public ushort drawExecNum;
    public ushort drawHitUnitNum;
    public ushort drawHitBuildingNum;
    public ushort drawHitTowerNum;
    /// <summary>Own draws the opponent broke.</summary>
    public ushort drawRecvBreakNum;
    public ushort summonNum;
    public ushort totalUnitNum;
    public float livingTime;
    /// <summary>Opponent draws broken.</summary>
    public ushort drawBreakNum;
    public ushort paddingU16;
}

/// <summary>Cell of the simulation's grid map; never exchanged with the client.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
public unsafe partial struct Grid
{
    public bool isApprove;
    public bool canUse;
    public BtlLogicEnum.GridElement element;
    public BtlLogicEnum.TeamType unitTeam;
    public int groundUnitNo;
    /// <summary>Unit in the air.</summary>
    public int ariUnitNo;
    public ulong linePointPtr;
}

/// <summary>Placement as declared beside the work records; unused by the client.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct DispositionEntryData
{
    /// <summary>PlayerType number.</summary>
    public byte playerType;
    public byte paddingU8;
    public short cardID;
    public ushort gridX;
    public ushort gridZ;
    public int registID;
    public uint paddingU32;
    public PointData pos;
}

/// <summary>Ground position.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct PointData
{
    public float x;
    public float z;
}
