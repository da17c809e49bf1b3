/*
 * Holds the league's matchmaking settings as plain rows: a dated base row, with bands by league
 * points and bands by deck value below it. Both band tables name their base row in GroupRuleId,
 * which is not marked as an index, so Id is the only search key declared here. A points band
 * includes both its ends: 100 to 199 still takes a total of 199, while 200 falls outside it.
 */
namespace Qel.Shared.Master;

/// <summary>Matchmaking rules of a period.</summary>
[MasterTable("mst_league_match_group_base")]
public partial class MstLeagueMatchGroupBaseRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Name { get; set; }
    public string? Value { get; set; }
    /// <summary>BattleType value.</summary>
    public int BattleTypeId { get; set; }
    public int NomatchSameuserCnt { get; set; }
    public DateTime Start { get; set; }
    /// <summary>
    /// Not nullable, so an end that was never filled in is DateTime.MinValue and leaves the period
    /// empty.
    /// </summary>
    public DateTime End { get; set; }
    /// <summary>0 or 1.</summary>
    public int IsDefault { get; set; }
    public long WaitTimeFirstGroup { get; set; }
}

/// <summary>Players matched together by league points.</summary>
[MasterTable("mst_league_match_group_pt")]
public partial class MstLeagueMatchGroupPtRecord : IMasterRecord
{
    public long Id { get; set; }
    public string? Name { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
    /// <summary>MstLeagueMatchGroupBase row.</summary>
    public long GroupRuleId { get; set; }
    /// <summary>Lowest point total.</summary>
    public int ThresholdMin { get; set; }
    /// <summary>Highest point total.</summary>
    public int ThresholdMax { get; set; }
    /// <summary>
    /// Whole seconds, set apart from ExtensionDeckGroupSec, so points bands and deck bands can have
    /// different times.
    /// </summary>
    public int ExtensionPtGroupSec { get; set; }
    public int ComWaitSec { get; set; }
    public int ComMatchLoseStreakCnt { get; set; }
    public int ComGroupId { get; set; }
    public int ExtensionUp { get; set; }
    public int ExtensionDown { get; set; }
    public int RivalWaitSec { get; set; }
    public int TimeoutSec { get; set; }
}

/// <summary>Players matched together by deck value.</summary>
[MasterTable("mst_league_match_group_deck")]
public partial class MstLeagueMatchGroupDeckRecord : IMasterRecord
{
    public long Id { get; set; }
    public string? Name { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
    /// <summary>MstLeagueMatchGroupBase row.</summary>
    public long GroupRuleId { get; set; }
    /// <summary>
    /// Measured in deck value, so it can't be compared with the thresholds of the points bands.
    /// </summary>
    public int ThresholdMin { get; set; }
    public int ThresholdMax { get; set; }
    public int ExtensionDeckGroupSec { get; set; }
    public int ExtensionUp { get; set; }
    public int ExtensionDown { get; set; }
}
