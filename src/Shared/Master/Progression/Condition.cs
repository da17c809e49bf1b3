/*
 * Holds the rows that missions point to for their conditions, on two separate paths. For counting,
 * a mission's ClearConditionId is looked up in the battle, deck or rarity table, and
 * RelationConditionType of its clear type says in which. For opening, OpenConditionId leads to an
 * open condition row, whose Type selects a member of the enum at the end. The classes carry data
 * only, so judging a condition is left to the code that reads them.
 */
namespace Qel.Shared.Master;

/// <summary>Kinds of battle that count for a mission.</summary>
[MasterTable("mst_mission_battle_condition")]
public partial class MstMissionBattleConditionRecord : IMasterRecord
{
    /// <summary>
    /// Unique only together with the table: ClearConditionId 5 means this row 5 when the relation
    /// is BATTLE_CONDITION (1), but deck row 5 when it is DECK_CONDITION (2).
    /// </summary>
    public long Id { get; set; }
    public string? Name { get; set; }
    public long ConditionType { get; set; }
    /// <summary>
    /// Each kind of battle has its own column from here to Tri, so one row can describe several
    /// kinds at once.
    /// </summary>
    public int Masters { get; set; }
    public int Rival { get; set; }
    public int Duel { get; set; }
    public int Subjugation { get; set; }
    public int Coop { get; set; }
    public int Training { get; set; }
    public int Room { get; set; }
    public int Simulation { get; set; }
    /// <summary>Tri-arena.</summary>
    public int Tri { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
}

/// <summary>Deck that a mission asks the player to use.</summary>
[MasterTable("mst_mission_deck_condition")]
public partial class MstMissionDeckConditionRecord : IMasterRecord
{
    public long Id { get; set; }
    /// <summary>Deck title.</summary>
    public string? Name { get; set; }
    public long ConditionType { get; set; }
    /// <summary>
    /// The deck is spread over eight numbered columns, CardId0 to CardId7, so code that goes
    /// through the cards has to name each property.
    /// </summary>
    public int CardId0 { get; set; }
    public int CardId1 { get; set; }
    public int CardId2 { get; set; }
    public int CardId3 { get; set; }
    public int CardId4 { get; set; }
    public int CardId5 { get; set; }
    public int CardId6 { get; set; }
    public int CardId7 { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
    /// <summary>Text below the deck.</summary>
    [Localized("Detail", JsonPosition = 13)]
    public string? _detail;
}

/// <summary>Card rarities that count for a mission.</summary>
[MasterTable("mst_mission_rarity_condition")]
public partial class MstMissionRarityConditionRecord : IMasterRecord
{
    public long Id { get; set; }
    public string? Name { get; set; }
    /// <summary>
    /// An int here, while the battle and deck conditions use long for the property of the same
    /// name.
    /// </summary>
    public int ConditionType { get; set; }
    /// <summary>Rarity N.</summary>
    public int Normal { get; set; }
    /// <summary>Rarity R.</summary>
    public int Rare { get; set; }
    /// <summary>Rarity SR.</summary>
    public int SuperRare { get; set; }
    /// <summary>Rarity HR.</summary>
    public int HalcyRare { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
}

[MasterTable("mst_mission_open_condition_data")]
public partial class MstMissionOpenConditionDataRecord : IMasterRecord
{
    public long Id { get; set; }
    /// <summary>MstMissionOpenConditionTypeEnum value.</summary>
    public long Type { get; set; }
    /// <summary>
    /// The one numeric argument of a row, whichever Type it has.
    /// </summary>
    public long Param { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    public int Development { get; set; }
}

[MasterTable("mst_mission_open_condition_type")]
public partial class MstMissionOpenConditionTypeRecord : IMasterRecord
{
    public long Id { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    public int Development { get; set; }
}

public enum MstMissionOpenConditionTypeEnum
{
    /// <summary>
    /// Values follow from the order: None 0, GetCard 1, ReachLeague 2. Type stores these numbers,
    /// so a member inserted in between would change the meaning of existing rows.
    /// </summary>
    None,
    GetCard,
    ReachLeague,
}
