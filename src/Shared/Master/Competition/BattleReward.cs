/*
 * Sets what league battles pay out. The base row holds the gold per win and its daily maximum for
 * a period, and both box types point to it through RewardBaseId. A win box lists several card
 * packs, while a lose box names a single one.
 */
namespace Qel.Shared.Master;

/// <summary>Gold earned by league wins in a period.</summary>
[MasterTable("mst_league_battle_reward_base")]
public partial class MstLeagueBattleRewardBaseRecord : IDatedRecord
{
    /// <summary>
    /// With WinGold 30 and WinGoldPerDay 100, three wins earn 90 and leave 10 of the daily maximum.
    /// </summary>
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Name { get; set; }
    public string? Value { get; set; }
    /// <summary>Gold per win.</summary>
    public int WinGold { get; set; }
    /// <summary>Daily maximum.</summary>
    public int WinGoldPerDay { get; set; }
    /// <summary>
    /// Because End is the first moment outside, a period ending at 10:00 and another starting at
    /// 10:00 meet without overlapping.
    /// </summary>
    public DateTime Start { get; set; }
    /// <summary>First moment after the period.</summary>
    public DateTime End { get; set; }
    /// <summary>1 = standing setting, 0 = temporary.</summary>
    public int IsDefault { get; set; }

    /// <summary>
    /// Reachable only through IDatedRecord. It reads and writes Start itself, so the two names
    /// cannot drift apart.
    /// </summary>
    DateTime IDatedRecord.StartTime { get => Start; set => Start = value; }

    DateTime IDatedRecord.EndTime { get => End; set => End = value; }
}

[MasterTable("mst_league_battle_rewardbox")]
public partial class MstLeagueBattleRewardboxRecord : IMasterRecord
{
    /// <summary>
    /// When splitting PackIds, check for null or empty first: splitting an empty string on commas
    /// gives one empty piece, not none.
    /// </summary>
    public long Id { get; set; }
    public string? Name { get; set; }
    public int Development { get; set; }
    public int WinState { get; set; }
    /// <summary>MstLeagueBattleRewardBase row.</summary>
    public long RewardBaseId { get; set; }
    /// <summary>MstCardpack ids joined by commas.</summary>
    public string? PackIds { get; set; }
}

[MasterTable("mst_league_battle_reward")]
public partial class MstLeagueBattleRewardRecord : IMasterRecord
{
    public long Id { get; set; }
    public string? Name { get; set; }
    public int Development { get; set; }
    public int RewardType { get; set; }
    public int PackId { get; set; }
    public float Rate { get; set; }
    public int StopperCnt { get; set; }
}

[MasterTable("mst_league_lose_rewardbox")]
public partial class MstLeagueLoseRewardboxRecord : IMasterRecord
{
    public long Id { get; set; }
    public string? Name { get; set; }
    public int Development { get; set; }
    public long RewardLeagueBelow { get; set; }
    public int LimitPerDay { get; set; }
    /// <summary>MstLeagueBattleRewardBase row.</summary>
    public long RewardBaseId { get; set; }
    public long CardpackId { get; set; }
}
