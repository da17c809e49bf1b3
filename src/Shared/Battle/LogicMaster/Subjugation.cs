/*
 * Lays out the rows of the raid master data: raids, their stages and opponents, missions, bonuses,
 * dramas and rewards. The structs carry no behaviour and refer to one another by id numbers alone,
 * so whoever reads a row has to look up the related one. Sequential layout with Pack = 8 makes the
 * declaration order part of the binary format: moving, inserting or resizing a field shifts the
 * bytes behind it. Padding ints name the bytes that alignment to eight would otherwise leave as
 * hidden gaps.
 */
using System.Runtime.InteropServices;

namespace Qel.Shared.Master;

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstSubjugationRecord
{
    public long id;
    public long targetUnitId;
    public int eventFlag;
    /// <summary>
    /// Fills bytes 20 to 23, so that the long after it starts at 24, a multiple of eight.
    /// </summary>
    public int padding1;
    public long rewardGroup;
    public int development;
    /// <summary>
    /// Brings the row to 40 bytes; rows laid end to end need a multiple of eight to keep their
    /// longs aligned.
    /// </summary>
    public int Padding3;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstSubjugationBondunitInitlvRecord
{
    public long id;
    public long rewardGroup;
    public long point;
    public int initLv;
    /// <summary>
    /// Ends the row at 32 bytes, three longs and two ints, so no filler is needed.
    /// </summary>
    public int development;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstSubjugationBonusNiceplayRecord
{
    public long id;
    public long separation;
    public int minCount;
    public int maxCount;
    public int giveType;
    public int giveCount;
    public int development;
    public int Padding5;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstSubjugationBonusTimeRecord
{
    public long id;
    public long separation;
    public int minCount;
    public int maxCount;
    public int giveType;
    public int giveCount;
    public int development;
    public int Padding5;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstSubjugationBonusTowerbrkRecord
{
    public long id;
    public long separation;
    /// <summary>
    /// A single count replaces the minCount and maxCount of the time and nice play rows, which
    /// makes this row 32 bytes instead of 40.
    /// </summary>
    public int count;
    public int giveType;
    public int giveCount;
    public int development;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstSubjugationBonusTowerdefeRecord
{
    public long id;
    public long separation;
    public int count;
    public int giveType;
    public int giveCount;
    public int development;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstSubjugationComRecord
{
    public long id;
    public int development;
    /// <summary>
    /// Shares bytes 8 to 15 with development, which keeps the long behind them aligned without
    /// filler.
    /// </summary>
    public int comGroup;
    public long comProfileiconId;
    /// <summary>
    /// Starts a run of ten ints over bytes 24 to 63. An odd number of them would push comDeckId off
    /// its boundary at 64.
    /// </summary>
    public int comAchieveId;
    public int comTeamEmblem;
    public int comWinCount;
    public int comLeagueId;
    public int comMaxLeagueId;
    public int comRank;
    public int comMaxRank;
    public int comRankPt;
    public int comHighestRankPt;
    public int comPlayerLv;
    public long comDeckId;
    public long dramaId;
    public long comDifficulty;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstSubjugationDeckRecord
{
    public long id;
    public int development;
    public int Padding1;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstSubjugationDetailsRecord
{
    public long id;
    public long subjugationId;
    public int difficulty;
    public int useStamina;
    public int openCondition;
    /// <summary>Stage id.</summary>
    public int mapId;
    public long battleRuleId;
    public long modeRuleId;
    public long deckRuleId;
    /// <summary>Raid opponent row.</summary>
    public long comId;
    /// <summary>
    /// Two ints and four longs, 40 bytes, make up the Pt block from here; the Nrg block repeats the
    /// same shape from winNrg at byte 104.
    /// </summary>
    public int winPt;
    public int losePt;
    public long bonusTimePtId;
    public long bonusTowerbreakPtId;
    public long bonusTowerdefensePtId;
    public long bonusNiceplayPtId;
    public int winNrg;
    public int loseNrg;
    public long bonusTimeNrgId;
    public long bonusTowerbreakNrgId;
    public long bonusTowerdefenseNrgId;
    public long bonusNiceplayNrgId;
    public int development;
    public int Padding9;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstSubjugationDifficultyRecord
{
    public long id;
    public int development;
    public int Padding1;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstSubjugationDramaRecord
{
    public long id;
    public int development;
    public int padding1;
    public long comId;
    public long dramaId;
    public long cardId;
    public int subjugationCycle;
    public int subjugationLottery;
    public float appTime;
    public float appCt;
    public int appX;
    public int appY;
    public int offsetX;
    public int offsetY;
    public int defenseFlag;
    public int defenseBorder;
    public int defenseNum;
    public int loopInt;
    public int priority;
    /// <summary>
    /// Thirteen four-byte fields run from subjugationCycle at byte 40 up to byte 91; this one
    /// closes the row at 96.
    /// </summary>
    public int Padding15;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstSubjugationMissionRecord
{
    public long id;
    public long subjugationId;
    /// <summary>
    /// Follows subjugationId at byte 16, the same pair at the same offsets as in the details row.
    /// </summary>
    public int difficulty;
    public int missionType;
    public long missionVal;
    public int subjugationPoint;
    /// <summary>
    /// Needed because subjugationPoint ends at byte 36 while itemType, a long, has to start at 40.
    /// </summary>
    public int padding3;
    public long itemType;
    public long itemId;
    public int itemCount;
    public int development;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstSubjugationMissionTypeRecord
{
    public long id;
    public int development;
    public int Padding1;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstSubjugationRewardRecord
{
    public long id;
    public long rewardGroup;
    public long point;
    public long itemType;
    public long itemId;
    public int itemCount;
    public int feature;
    public int development;
    /// <summary>
    /// Rounds the 52 bytes before it up to 56.
    /// </summary>
    public int Padding3;
}
