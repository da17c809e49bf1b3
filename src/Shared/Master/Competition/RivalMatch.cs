/*
 * Holds the opponent search settings of the rival league in three band tables (general, by points
 * and by deck), and the bonuses for win totals. Unlike the league's bands, these rows have no
 * GroupRuleId, so no column here ties them to a dated base row. The three band tables don't refer
 * to each other either.
 */
namespace Qel.Shared.Master;

[MasterTable("mst_rival_match_group")]
public partial class MstRivalMatchGroupRecord : IMasterRecord
{
    public long Id { get; set; }
    public string? Name { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
    public int ThresholdMin { get; set; }
    public int ThresholdMax { get; set; }
    /// <summary>
    /// The points and deck tables have ExtensionPtGroupSec and ExtensionDeckGroupSec instead, so
    /// code can't read all three tables through one member name.
    /// </summary>
    public int ExtensionWaitSec { get; set; }
    /// <summary>Wait until a computer opponent is taken.</summary>
    public int ComWaitSec { get; set; }
    public int ComMatchLoseStreakCnt { get; set; }
    public int ComGroupId { get; set; }
    public int ExtensionUp { get; set; }
    public int ExtensionDown { get; set; }
    public int RivalWaitSec { get; set; }
}

[MasterTable("mst_rival_match_group_pt")]
public partial class MstRivalMatchGroupPtRecord : IMasterRecord
{
    public long Id { get; set; }
    public string? Name { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
    public int ThresholdMin { get; set; }
    public int ThresholdMax { get; set; }
    public int ExtensionPtGroupSec { get; set; }
    /// <summary>Wait until a computer opponent is taken.</summary>
    public int ComWaitSec { get; set; }
    public int ComMatchLoseStreakCnt { get; set; }
    public int ComGroupId { get; set; }
    public int ExtensionUp { get; set; }
    public int ExtensionDown { get; set; }
    public int RivalWaitSec { get; set; }
    /// <summary>
    /// Of the three rival band tables, only this one has a timeout.
    /// </summary>
    public int TimeoutSec { get; set; }
}

[MasterTable("mst_rival_match_group_deck")]
public partial class MstRivalMatchGroupDeckRecord : IMasterRecord
{
    public long Id { get; set; }
    public string? Name { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
    public int ThresholdMin { get; set; }
    public int ThresholdMax { get; set; }
    /// <summary>
    /// A deck band has no waits for a computer opponent or a rival, so those times can't be read
    /// from this row.
    /// </summary>
    public int ExtensionDeckGroupSec { get; set; }
    public int ExtensionUp { get; set; }
    public int ExtensionDown { get; set; }
}

[MasterTable("mst_rival_match_bonus")]
public partial class MstRivalMatchBonusRecord : IMasterRecord
{
    public long Id { get; set; }
    public string? Name { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
    /// <summary>
    /// Not the key of the row: Get(10) finds the bonus with Id 10, not the one for 10 wins.
    /// </summary>
    public int TotalWinCount { get; set; }
    /// <summary>MstItemTypeEnum value.</summary>
    public int ItemType { get; set; }
    public int ItemId { get; set; }
    /// <summary>Amount.</summary>
    public int ItemVal { get; set; }
}
