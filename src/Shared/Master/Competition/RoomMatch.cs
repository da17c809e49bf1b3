/*
 * Holds the choices for room matches: dated base rows for rules and for maps, rows that combine a
 * battle, a deck and a mode rule, and rows that name a stage. Rules and maps have separate base
 * tables, so their periods can change independently.
 */
namespace Qel.Shared.Master;

[MasterTable("mst_roommatch_rule_base")]
public partial class MstRoommatchRuleBaseRecord : IMasterRecord
{
    /// <summary>MstRoommatchRuleBaseEnum value.</summary>
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Name { get; set; }
    public string? Value { get; set; }
    public DateTime Start { get; set; }
    public DateTime End { get; set; }
    /// <summary>0 or 1.</summary>
    public int IsDefault { get; set; }
}

[MasterTable("mst_roommatch_rule_select")]
public partial class MstRoommatchRuleSelectRecord : IMasterRecord
{
    /// <summary>
    /// The three rule ids below point into different tables, so equal numbers in them are
    /// unrelated.
    /// </summary>
    public long Id { get; set; }
    public string? Name { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
    /// <summary>MstBattleRule row.</summary>
    public int BattleId { get; set; }
    /// <summary>MstDeckRule row.</summary>
    public int DeckId { get; set; }
    /// <summary>MstModeRule row.</summary>
    public int ModeId { get; set; }
}

[MasterTable("mst_roommatch_map_rule_base")]
public partial class MstRoommatchMapRuleBaseRecord : IMasterRecord
{
    /// <summary>
    /// No enum here names these ids, unlike those of the rule base.
    /// </summary>
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Name { get; set; }
    public string? Value { get; set; }
    public DateTime Start { get; set; }
    public DateTime End { get; set; }
    /// <summary>0 or 1.</summary>
    public int IsDefault { get; set; }
}

[MasterTable("mst_roommatch_map_rule")]
public partial class MstRoommatchMapRuleRecord : IMasterRecord
{
    public long Id { get; set; }
    public string? Name { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
    /// <summary>MstStage row.</summary>
    public int MapId { get; set; }
}

/// <summary>Ids of MstRoommatchRuleBase rows.</summary>
public enum MstRoommatchRuleBaseEnum
{
    NONE,
    /// <summary>
    /// Value 1 by its position: a member inserted above it would shift it away from the row Id it
    /// stands for. It names a row and is separate from the IsDefault flag.
    /// </summary>
    DEFAULT,
    EVENT,
}
