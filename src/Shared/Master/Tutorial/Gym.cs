namespace Qel.Shared.Master;

/// <summary>Beginner lesson.</summary>
[MasterTable("mst_gym")]
public partial class MstGymRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>Place in the sequence, from 1.</summary>
    public int OrderId { get; set; }
    /// <summary>Tutorial index.</summary>
    public int Battle { get; set; }
    /// <summary>Drama row id after clearing.</summary>
    public int SuccessDrama { get; set; }
    /// <summary>Drama row id after failing.</summary>
    public int FailureDrama { get; set; }
    /// <summary>0 or other: picks the clear-condition text.</summary>
    public int WinCheck { get; set; }
    /// <summary>First help picture.</summary>
    public string? Image { get; set; }
    /// <summary>Second help picture; empty for none.</summary>
    public string? Image2 { get; set; }
    /// <summary>Tag at which the drama pauses for pictures.</summary>
    public string? Tagname { get; set; }
    /// <summary>Drama before the next gym, 0 for none.</summary>
    public int NextDrama { get; set; }
    [Localized("Title", JsonPosition = 4)]
    public string? _title;
    [Localized("Caption", JsonPosition = 6)]
    public string? _caption;
}

/// <summary>Rewards shown for a gym.</summary>
[MasterTable("mst_gym_reward")]
public partial class MstGymRewardRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Name { get; set; }
    public long GymId { get; set; }
    /// <summary>MstItemTypeEnum value in 64 bits.</summary>
    public long ItemType { get; set; }
    public long ItemId { get; set; }
    public int ItemCnt { get; set; }
}
