/*
 * Settings for team support: one table holds reset hours and maximum numbers, the other the item
 * paid, by league.
 */
namespace Qel.Shared.Master;

/// <summary>Limits on supporting teammates.</summary>
[MasterTable("mst_support_settings")]
public partial class MstSupportSettingsRecord : IMasterRecord
{
    public long Id { get; set; }
    public string? Name { get; set; }
    /// <summary>
    /// Only an hour, with no time zone, so the reading code settles which clock applies. Receiving
    /// support and earning rewards have separate hours and limits.
    /// </summary>
    public int SupportedResetHour { get; set; }
    public int SupportedMaxNum { get; set; }
    public int RewardResetHour { get; set; }
    public int RewardMaxNum { get; set; }
    public int UpperLimitLv { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
}

[MasterTable("mst_support_reward")]
public partial class MstSupportRewardRecord : IMasterRecord
{
    public long Id { get; set; }
    public int LeagueId { get; set; }
    /// <summary>MstItemTypeEnum value.</summary>
    public long ItemType { get; set; }
    public long ItemId { get; set; }
    public int ItemCount { get; set; }
    public int Development { get; set; }
    public string? Name { get; set; }
    public string? Value { get; set; }
}
