/*
 * Holds the settings for sparring, laid out much like those for room matches: one dated base table
 * for rules, another for maps, and the rule and map rows themselves. The two base tables have
 * their own periods, so a change of maps needs no change of rules.
 */
namespace Qel.Shared.Master;

[MasterTable("mst_sparring_rule_base")]
public partial class MstSparringRuleBaseRecord : IMasterRecord
{
    /// <summary>MstSparringRuleBaseEnum value.</summary>
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Name { get; set; }
    public string? Value { get; set; }
    public DateTime Start { get; set; }
    public DateTime End { get; set; }
    /// <summary>0 or 1.</summary>
    public int IsDefault { get; set; }
}

[MasterTable("mst_sparring_map_rule_base")]
public partial class MstSparringMapRuleBaseRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Name { get; set; }
    public string? Value { get; set; }
    public DateTime Start { get; set; }
    public DateTime End { get; set; }
    /// <summary>0 or 1.</summary>
    public int IsDefault { get; set; }
}

[MasterTable("mst_sparring_rule")]
public partial class MstSparringRuleRecord : IMasterRecord
{
    /// <summary>
    /// One row combines a battle, a deck and a mode rule, each an id in a table of its own.
    /// </summary>
    public long Id { get; set; }
    public string? Name { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
    public int BattleRuleId { get; set; }
    public int DeckRuleId { get; set; }
    public int ModeRuleId { get; set; }
}

[MasterTable("mst_sparring_map_rule")]
public partial class MstSparringMapRuleRecord : IMasterRecord
{
    public long Id { get; set; }
    public string? Name { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
    /// <summary>MstStage row.</summary>
    public int MapId { get; set; }
}

/// <summary>Ids of MstSparringRuleBase rows.</summary>
public enum MstSparringRuleBaseEnum
{
    NONE,
    NORMAL,
    /// <summary>
    /// Value 2, the same number as EVENT in MstRoommatchRuleBaseEnum, but an Id in a different
    /// table, so the two must not be mixed.
    /// </summary>
    SPARRING,
}
