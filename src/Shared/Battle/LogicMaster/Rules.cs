/*
 * Lays out rows of the logic-master blob for battle and mode rules, computer opponents and their
 * decks, nice plays and stages. As with the ability rows, MasterPlugin lays these structs over the
 * blob and lets Copy fill them, so declaration order and field types are the format. A row starts
 * with an eight-byte id and the four bytes of development; fillers then keep longs on multiples of
 * 8 and round off the row. References between rows are bare ids, such as stageId in a stage
 * parameter. The structs check nothing, so limits and pairs of values arrive just as the master
 * data has them.
 */
using System.Runtime.InteropServices;

namespace Qel.Shared.Master;

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstBattleRuleRecord
{
    public long id;
    public int development;
    /// <summary>Seconds until the next hand card is usable.</summary>
    public float nextcardCt;
    /// <summary>Missing MP tolerated on a deploy.</summary>
    public float shortcostBorder;
    public int btlchatCt;
    public int btlchatNumMax;
    public float btlchatTime;
    public int livechatCt;
    public int livechatNumMax;
    public int debuffDuplicate;
    public int buffDuplicate;
    /// <summary>
    /// The lower bound comes before the upper one, here and in the attack speed pair behind it.
    /// Nothing in the struct makes sure that the first is the smaller.
    /// </summary>
    public float unitspdRateMin;
    public float unitspdRateMax;
    public float atkspdRateMin;
    public float atkspdRateMax;
    public float pushspdRate;
    /// <summary>
    /// Rounds the row from 68 up to 72 bytes.
    /// </summary>
    public int Padding15;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstCardSaleResourceRecord
{
    /// <summary>Rarity value, or 5 for towers.</summary>
    public long id;
    public int development;
    public int resourceType;
    public int resourceId;
    /// <summary>
    /// Ends the row at 24 bytes, so no filler is needed.
    /// </summary>
    public int resourceNum;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstComCardAiRecord
{
    public long id;
    public int development;
    public int usePriority;
    /// <summary>
    /// Starts the first of three equal groups of rate, type, grid and lane. With a four-byte type a
    /// group takes 16 bytes, and the groups begin at bytes 16, 32 and 48.
    /// </summary>
    public int disposition1Rate;
    public MstComDispositionTypeEnum disposition1TypeId;
    public int disposition1Grid;
    public int disposition1Lane;
    public int disposition2Rate;
    public MstComDispositionTypeEnum disposition2TypeId;
    public int disposition2Grid;
    public int disposition2Lane;
    public int disposition3Rate;
    public MstComDispositionTypeEnum disposition3TypeId;
    public int disposition3Grid;
    public int disposition3Lane;
    /// <summary>
    /// Lands on byte 64 without a filler, since the three groups before it end there. The row is 72
    /// bytes long.
    /// </summary>
    public long drawTypeId;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstComDeckRecord
{
    public long id;
    public int development;
    /// <summary>
    /// Fillers alternate with the small fields in this row, because ids and AI ids are longs while
    /// levels and priorities are ints. This one puts towerId at byte 16.
    /// </summary>
    public int padding1;
    public long towerId;
    public int towerLv;
    public int padding3;
    /// <summary>
    /// The first of eight card blocks of 32 bytes: id, level, filler, AI id, hand priority, filler.
    /// Card n starts at byte 32 * n, so card 1 is at 32 and card 8 at 256.
    /// </summary>
    public long card1Id;
    public int card1Lv;
    public int padding5;
    public long card1AiId;
    public int card1HandPriority;
    public int padding7;
    public long card2Id;
    public int card2Lv;
    public int padding9;
    public long card2AiId;
    public int card2HandPriority;
    public int padding11;
    public long card3Id;
    public int card3Lv;
    public int padding13;
    public long card3AiId;
    public int card3HandPriority;
    public int padding15;
    public long card4Id;
    public int card4Lv;
    public int padding17;
    public long card4AiId;
    public int card4HandPriority;
    public int padding19;
    public long card5Id;
    public int card5Lv;
    public int padding21;
    public long card5AiId;
    public int card5HandPriority;
    public int padding23;
    public long card6Id;
    public int card6Lv;
    public int padding25;
    public long card6AiId;
    public int card6HandPriority;
    public int padding27;
    public long card7Id;
    public int card7Lv;
    public int padding29;
    public long card7AiId;
    public int card7HandPriority;
    public int padding31;
    public long card8Id;
    public int card8Lv;
    public int padding33;
    public long card8AiId;
    public int card8HandPriority;
    /// <summary>
    /// Closes the block of card 8 and with it the row, at 256 + 32 = 288 bytes.
    /// </summary>
    public int Padding35;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstComDrawSetRecord
{
    public long id;
    public int development;
    /// <summary>Non-zero joins the target conditions with AND.</summary>
    public int conditionAnd;
    /// <summary>
    /// The three categories stand together and the three ints follow as a second run, so a category
    /// and the int in the same place are 12 bytes apart. The first int has no digit in its name.
    /// </summary>
    public MstUnitCategoryEnum target1;
    public MstUnitCategoryEnum target2;
    public MstUnitCategoryEnum target3;
    public int targetInt;
    public int target2Int;
    public int target3Int;
    public float drawCt;
    /// <summary>
    /// Pads 44 bytes to 48.
    /// </summary>
    public int Padding9;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstDeckRuleRecord
{
    public long id;
    public int development;
    public int drawcardLimitMin;
    public int drawcardLimit;
    public int bondscardLimit;
    public int hrLimit;
    public int srLimit;
    public int rLimit;
    public int nLimit;
    /// <summary>
    /// The ten cost limits are consecutive ints: the limit for cost n is at byte 36 + 4 * n, which
    /// is 40 for cost 1 and 76 for cost 10.
    /// </summary>
    public int cost1Limit;
    public int cost2Limit;
    public int cost3Limit;
    public int cost4Limit;
    public int cost5Limit;
    public int cost6Limit;
    public int cost7Limit;
    public int cost8Limit;
    public int cost9Limit;
    public int cost10Limit;
    public int totalCostMin;
    public int totalCostMax;
    public int cardLevelCap;
    public int cardLevelFixed;
    /// <summary>
    /// Eight separate fields rather than an array, which would be a reference and could not be laid
    /// over the blob. They are ints, although the deck rows hold card ids as longs, so comparing
    /// the two widens these.
    /// </summary>
    public int fixedCard1;
    public int fixedCard2;
    public int fixedCard3;
    public int fixedCard4;
    public int fixedCard5;
    public int fixedCard6;
    public int fixedCard7;
    public int fixedCard8;
    /// <summary>
    /// The banned cards follow the fixed ones in the same form, from byte 128 to the end of the row
    /// at 160.
    /// </summary>
    public int banCard1;
    public int banCard2;
    public int banCard3;
    public int banCard4;
    public int banCard5;
    public int banCard6;
    public int banCard7;
    public int banCard8;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstModeRuleRecord
{
    public long id;
    public int development;
    public int fixedRank;
    public int tagRankRule;
    public int deckRuleId;
    /// <summary>Seconds, without overtime.</summary>
    public int time;
    public int extraTime;
    /// <summary>Elapsed seconds at which the battle halts.</summary>
    public int pauseStarttime;
    public float pauseTime;
    /// <summary>
    /// An int for the time and a float for the buff; the pair with the suffix 2 repeats this for a
    /// second change.
    /// </summary>
    public int minionIntervalChangeTime;
    public float minionIntervalBuff;
    public int minionIntervalChangeTime2;
    public float minionIntervalBuff2;
    public int winBreakTower;
    public int winKeepTower;
    public int winBreakAlltower;
    public int winCrushUnitid;
    public float mpInit;
    /// <summary>
    /// The phase with the digit 0 has only this value. Phases 1 and 2 each have four floats, namely
    /// time, view time, seconds and bonus, and start at bytes 80 and 96.
    /// </summary>
    public float mpAddSeconds0;
    public float mpAddTime1;
    /// <summary>When the first MP-up is announced.</summary>
    public float mpAddTimeView1;
    public float mpAddSeconds1;
    public float mpAddBonus1;
    public float mpAddTime2;
    /// <summary>When the second MP-up is announced.</summary>
    public float mpAddTimeView2;
    public float mpAddSeconds2;
    public float mpAddBonus2;
    public float mpAddBreakTower;
    public MstVictoryTypeEnum victoryType;
    /// <summary>Side of a building in grid cells.</summary>
    public int buildingPlace1x1;
    /// <summary>
    /// Rounds the row from 124 up to 128 bytes.
    /// </summary>
    public int Padding29;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstNiceplayRecord
{
    public long id;
    public int development;
    /// <summary>
    /// Puts cardId at byte 16. Behind it level and a four-byte settingNum fill 8 bytes together, so
    /// the longs from rewardId on need no further filler.
    /// </summary>
    public int padding1;
    public long cardId;
    public int level;
    public MstNiceplaySettingnumEnum settingNum;
    public long rewardId;
    public long conditionId;
    public long periodConditionId;
    public long missionAchievementNum;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstNiceplayConditionRecord
{
    public long id;
    public int development;
    public int padding1;
    /// <summary>
    /// A long, which is why a filler stands before it. The period row has the same layout but is a
    /// table of its own, so an id from one says nothing about the other.
    /// </summary>
    public long niceplayType;
    public int requiredNumber;
    /// <summary>
    /// Pads 28 bytes to 32.
    /// </summary>
    public int Padding3;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstNiceplayPeriodRecord
{
    public long id;
    public int development;
    public int padding1;
    public long niceplayType;
    public int requiredNumber;
    public int Padding3;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstNiceplayRewardRecord
{
    public long id;
    public int development;
    public int itemType;
    public int itemId;
    public int itemCount;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstNiceplayTypeRecord
{
    public long id;
    public int development;
    /// <summary>
    /// Besides the id and development the row holds nothing, so this filler takes it from 12 to 16
    /// bytes.
    /// </summary>
    public int Padding1;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstStageRecord
{
    public long id;
    public int development;
    /// <summary>
    /// A stage row says only that the stage exists. What stands on it, and where, is in the stage
    /// parameter rows that carry its id as stageId.
    /// </summary>
    public int Padding1;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstStageGimmickRecord
{
    public long id;
    public int development;
    public MstStageGimmickTypeEnum gimmickType;
    public int width;
    public int height;
    /// <summary>Gimmick effect row.</summary>
    public long effect;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstStageGimmickEffectRecord
{
    public long id;
    public int development;
    public MstStageEffectTypeEnum effetctType;
    public int paramInt;
    /// <summary>Integer, not a float.</summary>
    public int paramFloat;
    public float paramInterval;
    public float paramValue;
    /// <summary>
    /// No filler follows. The runtime rounds the size of a struct up to its alignment, so with a
    /// four-byte adapt the 36 bytes of fields still take 40 in the blob.
    /// </summary>
    public MstStageEffectAdaptFlags adapt;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstStageMapRecord
{
    public long id;
    public int development;
    public MstStageMapColorEnum color;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstStageParameterRecord
{
    public long id;
    public int development;
    public int padding1;
    /// <summary>
    /// Ties the placement to its stage. Several rows can share a stageId, one for each thing
    /// placed.
    /// </summary>
    public long stageId;
    /// <summary>0 map, 1 lane, 2 tower, 3 cannon, 4 gimmick, 5 forbidden.</summary>
    public int dataType;
    /// <summary>
    /// Moves dataId from byte 28 to 32. With dataType 2 and dataId 7, for example, the row places
    /// the tower with id 7; with dataType 3 the same dataId means a cannon.
    /// </summary>
    public int padding3;
    /// <summary>Row id; dataType tells the table.</summary>
    public long dataId;
    public int teamType;
    public float x;
    public float y;
    public int width;
    public int height;
    /// <summary>
    /// Pads 60 bytes to 64.
    /// </summary>
    public int Padding9;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstTrainingComRecord
{
    public long id;
    public int development;
    /// <summary>Players of this league meet the opponent.</summary>
    public int playerLeagueId;
    public long comProfileiconId;
    public int comAchieveId;
    public int comTeamEmblem;
    public int comPlayerLv;
    public int comDispositionCycle;
    /// <summary>
    /// Starts at byte 40 without a filler, because the four ints before it fill 16 bytes. The row
    /// ends at 48.
    /// </summary>
    public long comDeckId;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstTrainingComDeckRecord
{
    public long id;
    public int development;
    /// <summary>
    /// From here on the row matches the computer deck row field by field, though it is a separate
    /// table with its own ids. A change to the card block of one leaves the other as it was.
    /// </summary>
    public int padding1;
    public long towerId;
    public int towerLv;
    public int padding3;
    /// <summary>
    /// Card n starts at byte 32 * n here too, so card 3 is at 96 and its AI id 16 bytes further on,
    /// at 112.
    /// </summary>
    public long card1Id;
    public int card1Lv;
    public int padding5;
    public long card1AiId;
    public int card1HandPriority;
    public int padding7;
    public long card2Id;
    public int card2Lv;
    public int padding9;
    public long card2AiId;
    public int card2HandPriority;
    public int padding11;
    public long card3Id;
    public int card3Lv;
    public int padding13;
    public long card3AiId;
    public int card3HandPriority;
    public int padding15;
    public long card4Id;
    public int card4Lv;
    public int padding17;
    public long card4AiId;
    public int card4HandPriority;
    public int padding19;
    public long card5Id;
    public int card5Lv;
    public int padding21;
    public long card5AiId;
    public int card5HandPriority;
    public int padding23;
    public long card6Id;
    public int card6Lv;
    public int padding25;
    public long card6AiId;
    public int card6HandPriority;
    public int padding27;
    public long card7Id;
    public int card7Lv;
    public int padding29;
    public long card7AiId;
    public int card7HandPriority;
    public int padding31;
    public long card8Id;
    public int card8Lv;
    public int padding33;
    public long card8AiId;
    public int card8HandPriority;
    /// <summary>
    /// Completes the last card block and brings the row to 288 bytes.
    /// </summary>
    public int Padding35;
}
