/*
 * Describes tri-arena events and their rewards for daily and total wins. An event row holds one
 * set of rules and one stage, where a rival season has rows for each battle day. Both reward
 * tables are reached through their indexed TriId, which returns the rows of an event in table
 * order.
 */
namespace Qel.Shared.Master;

/// <summary>Tri-arena event.</summary>
[MasterTable("mst_tri_base")]
public partial class MstTriBaseRecord : IMasterRecord
{
    public long Id { get; set; }
    public string? Name { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
    /// <summary>Announced from here on.</summary>
    public DateTime NoticeStart { get; set; }
    /// <summary>
    /// From NoticeStart until this time the event is announced but has not begun.
    /// </summary>
    public DateTime Start { get; set; }
    public DateTime End { get; set; }
    /// <summary>Crystals for repeating a day.</summary>
    public long ReChallangeCrystal { get; set; }
    public long BattleRuleId { get; set; }
    public long ModeRuleId { get; set; }
    /// <summary>Map of all its battles.</summary>
    public long StageId { get; set; }
    public long DeckRuleId { get; set; }
    /// <summary>MstRivalRuleIcon row, 0 for none.</summary>
    public long MainRuleIconId { get; set; }
    /// <summary>MstRivalRuleIcon row, 0 for none.</summary>
    public long SubRuleIconId { get; set; }
}

[MasterTable("mst_tri_daily_win_reward")]
public partial class MstTriDailyWinRewardRecord : IMasterRecord
{
    /// <summary>
    /// Key of the reward, not of the event: Get(3) finds reward 3, while the rewards of event 3
    /// come from the TriId index.
    /// </summary>
    public long Id { get; set; }
    public string? Name { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
    /// <summary>MstTriBase row.</summary>
    [Index]
    public long TriId { get; set; }
    public int WinCount { get; set; }
    public long CardpackId { get; set; }
}

[MasterTable("mst_tri_total_win_reward")]
public partial class MstTriTotalWinRewardRecord : IMasterRecord
{
    public long Id { get; set; }
    public string? Name { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
    /// <summary>MstTriBase row.</summary>
    [Index]
    public long TriId { get; set; }
    /// <summary>
    /// The index keeps the order of the ids, which need not be the order of the win totals.
    /// </summary>
    public int TotalWinCount { get; set; }
    /// <summary>MstLeagueId row.</summary>
    public long LeagueId { get; set; }
    /// <summary>MstItemTypeEnum value.</summary>
    public int ItemType { get; set; }
    public int ItemId { get; set; }
    public int ItemNum { get; set; }
}
