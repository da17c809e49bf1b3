/*
 * Describes what the league pays out: ranges of final places for each season, the rewards of those
 * ranges, and a dated reward set with its card packs. A ranking row is found by its season, and
 * its reward rows repeat its Id. MasterTableBase.Get returns just one row of such a run: in a
 * table with the ids 5, 5, 5 it checks position 1 first and returns the middle one.
 */
namespace Qel.Shared.Master;

/// <summary>Range of final places in a season.</summary>
[MasterTable("mst_league_ranking")]
public partial class MstLeagueRankingRecord : IMasterRecord
{
    public long Id { get; set; }
    /// <summary>
    /// A season can have several ranges, so this index gives a list, which is empty for an unknown
    /// season.
    /// </summary>
    [Index]
    public long SeasonId { get; set; }
    public string? Name { get; set; }
    public int Development { get; set; }
    /// <summary>Best place.</summary>
    public int OrderFrom { get; set; }
    /// <summary>Worst place.</summary>
    public int OrderTo { get; set; }
}

[MasterTable("mst_league_ranking_reward")]
public partial class MstLeagueRankingRewardRecord : IMasterRecord
{
    /// <summary>MstLeagueRanking row; repeats for each reward.</summary>
    public long Id { get; set; }
    public long SeasonId { get; set; }
    public string? Name { get; set; }
    public int Development { get; set; }
    public long ItemId { get; set; }
    /// <summary>MstItemTypeEnum value.</summary>
    public int Type { get; set; }
    /// <summary>Amount.</summary>
    public int Val { get; set; }
}

[MasterTable("mst_league_three_reward_base")]
public partial class MstLeagueThreeRewardBaseRecord : IMasterRecord
{
    public long Id { get; set; }
    public string? Name { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public long RewardSet { get; set; }
    public DateTime Start { get; set; }
    public DateTime End { get; set; }
    public int DailyCount { get; set; }
    /// <summary>0 or 1.</summary>
    public int IsDefault { get; set; }
}

[MasterTable("mst_league_three_reward")]
public partial class MstLeagueThreeRewardRecord : IMasterRecord
{
    public long Id { get; set; }
    public string? Name { get; set; }
    public int Development { get; set; }
    /// <summary>
    /// An ordinary column of the table; the Index attribute, which marks lookup keys, is something
    /// else.
    /// </summary>
    public long Index { get; set; }
    public long CardPackId { get; set; }
}
