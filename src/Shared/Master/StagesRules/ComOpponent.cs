/*
 * Holds the master-data rows that describe a CPU opponent: the deck it plays, how it uses each
 * card and when it draws. Reading starts at a deck row, whose card slots each carry the id of a
 * card AI row; that row then offers up to three placement choices, each naming a rule from the
 * enum at the end. The classes only carry values and check nothing, so code that follows an id
 * from one row to another has to cope with a missing row itself.
 */
namespace Qel.Shared.Master;

/// <summary>Deck of a CPU opponent.</summary>
[MasterTable("mst_com_deck")]
public partial class MstComDeckRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Name { get; set; }
    /// <summary>
    /// The tower has an id and a level only; AI row and hand rank exist just for the eight cards.
    /// </summary>
    public long TowerId { get; set; }
    public int TowerLv { get; set; }
    public long Card1Id { get; set; }
    public int Card1Lv { get; set; }
    /// <summary>Card AI row that steers the card.</summary>
    public long Card1AiId { get; set; }
    /// <summary>Rank in the CPU's hand.</summary>
    public int Card1HandPriority { get; set; }
    /// <summary>
    /// Slots 2 to 8 repeat the four columns of slot 1 with the same meaning. The slots are separate
    /// properties, not a list, so code that walks the deck must name each one, and a ninth card
    /// would need four more.
    /// </summary>
    public long Card2Id { get; set; }
    public int Card2Lv { get; set; }
    public long Card2AiId { get; set; }
    public int Card2HandPriority { get; set; }
    public long Card3Id { get; set; }
    public int Card3Lv { get; set; }
    public long Card3AiId { get; set; }
    public int Card3HandPriority { get; set; }
    public long Card4Id { get; set; }
    public int Card4Lv { get; set; }
    public long Card4AiId { get; set; }
    public int Card4HandPriority { get; set; }
    public long Card5Id { get; set; }
    public int Card5Lv { get; set; }
    public long Card5AiId { get; set; }
    public int Card5HandPriority { get; set; }
    public long Card6Id { get; set; }
    public int Card6Lv { get; set; }
    public long Card6AiId { get; set; }
    public int Card6HandPriority { get; set; }
    public long Card7Id { get; set; }
    public int Card7Lv { get; set; }
    public long Card7AiId { get; set; }
    public int Card7HandPriority { get; set; }
    public long Card8Id { get; set; }
    public int Card8Lv { get; set; }
    public long Card8AiId { get; set; }
    public int Card8HandPriority { get; set; }
}

/// <summary>How the CPU uses one card.</summary>
[MasterTable("mst_com_card_ai")]
public partial class MstComCardAiRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>Eagerness to use the card.</summary>
    public int UsePriority { get; set; }
    /// <summary>Weight of this placement choice.</summary>
    public int Disposition1Rate { get; set; }
    /// <summary>Rule that picks its lane or cell.</summary>
    public MstComDispositionTypeEnum Disposition1TypeId { get; set; }
    public int Disposition1Grid { get; set; }
    public int Disposition1Lane { get; set; }
    /// <summary>
    /// Choices 2 and 3 repeat the rate, type, grid and lane of choice 1; a rate belongs only to the
    /// type, grid and lane of the same number.
    /// </summary>
    public int Disposition2Rate { get; set; }
    public MstComDispositionTypeEnum Disposition2TypeId { get; set; }
    public int Disposition2Grid { get; set; }
    public int Disposition2Lane { get; set; }
    public int Disposition3Rate { get; set; }
    public MstComDispositionTypeEnum Disposition3TypeId { get; set; }
    public int Disposition3Grid { get; set; }
    public int Disposition3Lane { get; set; }
    public long DrawTypeId { get; set; }
}

/// <summary>When the CPU draws.</summary>
[MasterTable("mst_com_draw_set")]
public partial class MstComDrawSetRecord : IMasterRecord
{
    public long Id { get; set; }
    public string? Name { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
    /// <summary>Switch: all targets must match.</summary>
    public int ConditionAnd { get; set; }
    /// <summary>
    /// Each category is read with its own value: Target1 pairs with TargetInt, which lacks the
    /// digit, while Target2 and Target3 pair with Target2Int and Target3Int.
    /// </summary>
    public MstUnitCategoryEnum Target1 { get; set; }
    public MstUnitCategoryEnum Target2 { get; set; }
    public MstUnitCategoryEnum Target3 { get; set; }
    /// <summary>Value for Target1.</summary>
    public int TargetInt { get; set; }
    /// <summary>Value for Target2.</summary>
    public int Target2Int { get; set; }
    /// <summary>Value for Target3.</summary>
    public int Target3Int { get; set; }
    /// <summary>Draw cool time.</summary>
    public float DrawCt { get; set; }
}

/// <summary>How a CPU placement picks its lane or cell.</summary>
public enum MstComDispositionTypeEnum
{
    /// <summary>
    /// Being 0, this is also what a type property holds when nothing sets it. Later members count
    /// up from here, SELECTED_LANE as 1 to ENEMY_GROUNDUNIT_LANE as 11, so inserting one in the
    /// middle shifts the numbers after it.
    /// </summary>
    INVALID,
    SELECTED_LANE,
    SELECTED_GRID,
    ENEMY_EXIST_LANE,
    MY_TOWERHP_MIN_LANE,
    ENEMY_TOWERHP_MIN_LANE,
    MY_TOWERHP_MAX_LANE,
    ENEMY_TOWERHP_MAX_LANE,
    ENEMY_TANKUNIT_LANE,
    ENEMY_GROUPUNIT_LANE,
    ENEMY_SKYUNIT_LANE,
    ENEMY_GROUNDUNIT_LANE,
}
