namespace Qel.Shared.Constants.Common;

/// <summary>One nice-play level, flattened; in no message.</summary>
[Record]
public partial class MstNicePlayData
{
    public long CardId { get; set; }
    public byte Level { get; set; }
    /// <summary>1 first, 2 second.</summary>
    public byte SettingNum { get; set; }
    /// <summary>Goal.</summary>
    public int RequiredCnt { get; set; }
    public long RewardItemId { get; set; }
    public MstItemTypeEnum RewardItemType { get; set; }
    /// <summary>Reward count.</summary>
    public long RewardItemVal { get; set; }
}
