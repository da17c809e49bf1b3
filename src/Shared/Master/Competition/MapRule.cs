namespace Qel.Shared.Master;

/// <summary>Set of league maps for a period.</summary>
[MasterTable("mst_league_map_rule_base")]
public partial class MstLeagueMapRuleBaseRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Name { get; set; }
    public string? Value { get; set; }
    public DateTime Start { get; set; }
    public DateTime End { get; set; }
    /// <summary>1 = fallback when no other set applies.</summary>
    public int IsDefault { get; set; }
}

/// <summary>Map in a set, open to one point group.</summary>
[MasterTable("mst_league_map_rule")]
public partial class MstLeagueMapRuleRecord : IMasterRecord
{
    /// <summary>MstLeagueMapRuleBase row; repeats for each map.</summary>
    [Index]
    public long Id { get; set; }
    public string? Name { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
    /// <summary>MstLeagueMatchGroupPt row.</summary>
    public long MatchGroupId { get; set; }
    /// <summary>MstStage row.</summary>
    public int MapId { get; set; }
    public float Rate { get; set; }
}

[MasterTable("mst_league_btlrules_base")]
public partial class MstLeagueBtlrulesBaseRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Name { get; set; }
    public string? Value { get; set; }
    public DateTime Start { get; set; }
    public DateTime End { get; set; }
    /// <summary>0 or 1.</summary>
    public int IsDefault { get; set; }
    /// <summary>MstBattleRule row.</summary>
    public long BattleRule { get; set; }
    /// <summary>MstModeRule row.</summary>
    public long ModeRule { get; set; }
}
