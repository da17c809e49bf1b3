namespace Qel.Shared.Master;

/// <summary>Craft box that a team fills and opens.</summary>
[MasterTable("mst_inkpot")]
public partial class MstInkpotRecord : IMasterRecord
{
    public long Id { get; set; }
    /// <summary>Number in picture and model names.</summary>
    public int Type { get; set; }
    /// <summary>Crafted cards needed.</summary>
    public int OpenCnt { get; set; }
    /// <summary>MstInkpotReward row.</summary>
    public long RewardId { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    [Localized("Name", JsonPosition = 1)]
    public string? _name;
}

/// <summary>Chance of an ink pot.</summary>
[MasterTable("mst_inkpot_lottery")]
public partial class MstInkpotLotteryRecord : IMasterRecord
{
    /// <summary>Lottery group; repeats for each ink pot.</summary>
    [Index]
    public long Id { get; set; }
    public long InkpotId { get; set; }
    /// <summary>Percent.</summary>
    public int Rate { get; set; }
    public int StopCnt { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
}

[MasterTable("mst_inkpot_reward")]
public partial class MstInkpotRewardRecord : IMasterRecord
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
