/*
 * Lays out battle setup, results and counters as fixed-size structs without references, so field
 * order and width form the byte contract. HblBattleInfo holds players, each with a deck of cards;
 * ResultBattleData holds the summary; LogicBkBattle nests teams, then towers and players, then
 * cards. Inline arrays embed their elements directly in the parent, so resizing an inner struct
 * moves every field behind it in the outer ones. Slots have no fill count beside them.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Qel.Shared.Battle;

/// <summary>Battle description shared with the server; unused by the client.</summary>
[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct HblBattleInfo
{
    public PlayersBuffer Players;
    /// <summary>
    /// InlineArray repeats the single field in place: four players of 152 bytes take 608, which is
    /// the offset of RoomId.
    /// </summary>
    [InlineArray(4)] public struct PlayersBuffer { private HblUserEntryData _first; }
    public long RoomId;
    public long ServerId;
    public long BattleId;
    /// <summary>
    /// No length is stored beside the key, and C# does not bounds-check fixed buffers, so indexes
    /// must stay within 0 to 63.
    /// </summary>
    public fixed byte ResultKey[64];
    public ushort MapId;
    /// <summary>BattleType number.</summary>
    public sbyte BattleType;
    /// <summary>
    /// Fills offset 699 so that BattleRuleId starts at 700, a multiple of four.
    /// </summary>
    public sbyte PaddingU8;
    public int BattleRuleId;
    public long ModeRuleId;
    public long SubjugationDetailsId;
}

/// <summary>Player of HblBattleInfo; byte layout of UserEntryData.</summary>
[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct HblUserEntryData
{
    public ulong Uid;
    public uint ComDeckId;
    public ushort BaseId;
    public ushort TeamId;
    /// <summary>The deck's tower.</summary>
    public ushort SpTowerId;
    public short SpTowerLaneId;
    public short SpTowerLv;
    /// <summary>Player level.</summary>
    public byte Rank;
    /// <summary>
    /// One byte in memory, but default interop marshalling widens a bool to four, so copy the raw
    /// bytes to keep this layout.
    /// </summary>
    public bool IsCpu;
    public fixed byte Name[61];
    /// <summary>
    /// Rounds the 61 name bytes up to 62, which puts the following short on the even offset 86.
    /// </summary>
    public fixed byte PaddingU8[1];
    public short ComDispostionCycle;
    public CardBuffer Card;
    /// <summary>
    /// Eight cards of 8 bytes run from offset 88 to 152, the full size of the struct.
    /// </summary>
    [InlineArray(8)] public struct CardBuffer { private HblUserEntryData.HblCardInfo _first; }
}

public unsafe partial struct HblUserEntryData
{
    [Record]
    [StructLayout(LayoutKind.Sequential, Pack = 8)]
    public unsafe partial struct HblCardInfo
    {
        public ushort CardId;
        public byte CardLv;
        public byte CardCost;
        public byte NiceplayLv1;
        public byte NiceplayLv2;
        /// <summary>
        /// Brings the card to 8 bytes; the deck's size depends on it.
        /// </summary>
        public short paddingU16;
    }
}

/// <summary>Result summary shared with the server; unused by the client.</summary>
[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct ResultBattleData
{
    public byte Result;
    public byte HomeDeadTower;
    public byte VisitorDeadTower;
    /// <summary>Side that lost a tower first.</summary>
    public byte FirstTowerBreakTeam;
    public fixed ushort MinionRushNum[2];
    public fixed ushort DrawBreakNum[4];
    public fixed ushort PlayerTotalDrawNum[4];
    public NicePlayBuffer NicePlay;
    /// <summary>
    /// 32 entries of 8 bytes take 256, from offset 24 up to Time at 280.
    /// </summary>
    [InlineArray(32)] public struct NicePlayBuffer { private ResultBattleData.HblResultNiceplayData _first; }
    public float Time;
    public uint TotalCycleNo;
    public UseCardBuffer UseCard;
    /// <summary>
    /// 16 entries of 4 bytes take 64, twice as many slots as one player's deck has cards.
    /// </summary>
    [InlineArray(16)] public struct UseCardBuffer { private ResultBattleData.HblResultUseCard _first; }
    public fixed uint Padding32[2];
}

public unsafe partial struct ResultBattleData
{
    [Record]
    [StructLayout(LayoutKind.Sequential, Pack = 8)]
    public unsafe partial struct HblResultNiceplayData
    {
        public ushort CardId;
        public byte NicePlay1Add;
        public byte NicePlay2Add;
        public byte DrawNum;
        /// <summary>
        /// Pads 5 bytes of data to 8, the step between entries in NicePlay.
        /// </summary>
        public fixed byte Padding[3];
    }
}

public unsafe partial struct ResultBattleData
{
    [Record]
    [StructLayout(LayoutKind.Sequential, Pack = 8)]
    public unsafe partial struct HblResultUseCard
    {
        public ushort CardId;
        public ushort UseNum;
    }
}

/// <summary>Counters collected during the battle for its result.</summary>
[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct LogicBkBattle
{
    public bool VsCpu;
    public byte RuleId;
    public byte Result;
    public byte ResultPtn;
    public byte Mode;
    /// <summary>
    /// Keeps StageId on an even offset, 6, with Time following at 8.
    /// </summary>
    public byte PaddingU8;
    public ushort StageId;
    public float Time;
    public int MasterVersion;
    public LogicBkTeamBuffer LogicBkTeam;
    /// <summary>
    /// Two teams of 632 bytes follow a 16-byte header, 1280 bytes in all.
    /// </summary>
    [InlineArray(2)] public struct LogicBkTeamBuffer { private LogicBkTeam _first; }
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct LogicBkTeam
{
    public byte Result;
    public byte DeadTowerNum;
    public fixed byte PaddingU8[2];
    public ushort RushNum;
    public ushort RemainTowerNum;
    public LogicBkTowerBuffer LogicBkTower;
    /// <summary>
    /// Five towers of 16 bytes end at offset 88, a multiple of eight, as the ulong Uid of the first
    /// player needs.
    /// </summary>
    [InlineArray(5)] public struct LogicBkTowerBuffer { private LogicBkTower _first; }
    public LogicBkPlayerBuffer LogicBkPlayer;
    [InlineArray(2)] public struct LogicBkPlayerBuffer { private LogicBkPlayer _first; }
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct LogicBkPlayer
{
    public ulong Uid;
    /// <summary>BtlLogicEnum.PlayerType number.</summary>
    public byte PlayerType;
    public byte Lv;
    /// <summary>Opponent draws this player broke.</summary>
    public ushort DrawBreaktotalNum;
    public ushort UseCost;
    /// <summary>
    /// Completes a 16-byte header before the cards.
    /// </summary>
    public ushort PaddingU16;
    public LogicBkCardBuffer LogicBkCard;
    /// <summary>
    /// Eight cards of 32 bytes make a player 272 bytes long.
    /// </summary>
    [InlineArray(8)] public struct LogicBkCardBuffer { private LogicBkCard _first; }
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct LogicBkCard
{
    public ushort CardId;
    public byte Lv;
    public byte Cost;
    public ushort AtkUnitNum;
    public ushort AtkBuildingNum;
    public ushort AtkTowerNum;
    public ushort DrawExecNum;
    public ushort DrawHitUnitNum;
    public ushort DrawHitBuildingNum;
    public ushort DrawHitTowerNum;
    public ushort DrawRecvBreakNum;
    public ushort SummonNum;
    public ushort TotalUnitNum;
    public float LivingTime;
    public ushort DrawBreakNum;
    /// <summary>
    /// Rounds the card up to 32 bytes, keeping LivingTime aligned in each array element.
    /// </summary>
    public ushort PaddingU16;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct LogicBkTower
{
    public bool Alive;
    public byte Lv;
    public ushort TowerId;
    public float Damage;
    public float RemainHp;
    /// <summary>Above 0 once the tower fell.</summary>
    public float DeadTime;
}
