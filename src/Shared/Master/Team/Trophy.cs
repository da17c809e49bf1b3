/*
 * Trophies hang on a season through TrophySeasonId, and each points to a rank row and a reward
 * row. The reward row names the item, while the season row sets the period and the days for
 * collecting.
 */
namespace Qel.Shared.Master;

/// <summary>Trophy a team reaches in a season.</summary>
[MasterTable("mst_trophy")]
public partial class MstTrophyRecord : IMasterRecord
{
    public long Id { get; set; }
    /// <summary>
    /// Many trophies share a season, so this index yields a group, from which Point picks those
    /// reached.
    /// </summary>
    [Index]
    public long TrophySeasonId { get; set; }
    public long TrophyRankId { get; set; }
    /// <summary>Stars, 0 to 3.</summary>
    public int Rarity { get; set; }
    /// <summary>Trophy points needed.</summary>
    public int Point { get; set; }
    /// <summary>MstTrophyReward row.</summary>
    public long RewardId { get; set; }
    public string? Name { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
    /// <summary>
    /// Position 7 follows Id to Name, which take 0 to 6.
    /// </summary>
    [Localized("DisplayName", JsonPosition = 7)]
    public string? _displayName;
}

[MasterTable("mst_trophy_rank")]
public partial class MstTrophyRankRecord : IMasterRecord
{
    public long Id { get; set; }
    public string? Name { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
}

[MasterTable("mst_trophy_reward")]
public partial class MstTrophyRewardRecord : IMasterRecord
{
    public long Id { get; set; }
    /// <summary>MstItemTypeEnum value.</summary>
    public long ItemType { get; set; }
    public long ItemId { get; set; }
    public int ItemCount { get; set; }
    public string? Name { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
}

[MasterTable("mst_trophy_season")]
public partial class MstTrophySeasonRecord : IDatedRecord
{
    public long Id { get; set; }
    public string? Name { get; set; }
    /// <summary>
    /// The season includes StartTime but not EndTime. If it ends as day 8 begins, day 7 is its last
    /// day, and RewardDays 3 keeps collecting open through days 8, 9 and 10.
    /// </summary>
    public DateTime StartTime { get; set; }
    /// <summary>First moment after the season.</summary>
    public DateTime EndTime { get; set; }
    /// <summary>Days left for collecting the reward after EndTime.</summary>
    public int RewardDays { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
}
