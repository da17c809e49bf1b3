namespace Qel.Shared.Master;

/// <summary>Campaign sheet that gains missions day by day.</summary>
[MasterTable("mst_tearoff_mission_base")]
public partial class MstTearoffMissionBaseRecord : IMasterRecord
{
    public long Id { get; set; }
    public string? Name { get; set; }
    public DateTime Start { get; set; }
    public DateTime End { get; set; }
    public long ValidDays { get; set; }
    public long DisplayableDays { get; set; }
    /// <summary>Larger values come first.</summary>
    public long Priority { get; set; }
    /// <summary>Banner base name for the entry button.</summary>
    public string? HomeBanner { get; set; }
    /// <summary>Banner base name for the tab.</summary>
    public string? TabBanner { get; set; }
    /// <summary>Head picture of the sheet.</summary>
    public string? AoriBanner { get; set; }
    /// <summary>Switch for AoriTitle; unread.</summary>
    public long AoriTitleOn { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
    [Localized("DisplayName", JsonPosition = 2)]
    public string? _displayName;
    /// <summary>Title of the head picture; unread.</summary>
    [Localized("AoriTitle", JsonPosition = 11)]
    public string? _aoriTitle;
}

/// <summary>Mission placed on a campaign sheet.</summary>
[MasterTable("mst_tearoff_mission")]
public partial class MstTearoffMissionRecord : IMasterRecord
{
    /// <summary>MstTearoffMissionBase row; repeats for each mission.</summary>
    public long Id { get; set; }
    [Index]
    public long MissionId { get; set; }
    /// <summary>Campaign day that releases it, 1 = first.</summary>
    public long Days { get; set; }
    public long IsImmediate { get; set; }
    /// <summary>MstWebLinkType row of its jump button.</summary>
    [LookUp(typeof(MstWebLinkTypeRecord))]
    public long LinkType { get; set; }
    public string? Name { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
}

[MasterTable("mst_tearoff_mission_reward")]
public partial class MstTearoffMissionRewardRecord : IMasterRecord
{
    /// <summary>MstTearoffMissionBase row; repeats for each reward.</summary>
    public long Id { get; set; }
    /// <summary>Finished missions needed.</summary>
    public long CompleteCnt { get; set; }
    /// <summary>MstMissionReward row.</summary>
    [LookUp(typeof(MstMissionRewardRecord))]
    public long RewardId { get; set; }
    /// <summary>Larger values come first within a step.</summary>
    public long Priority { get; set; }
    public string? Name { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
}
