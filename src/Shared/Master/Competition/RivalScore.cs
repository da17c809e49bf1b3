namespace Qel.Shared.Master;

/// <summary>Points given for rival battles.</summary>
[MasterTable("mst_rival_score_rule")]
public partial class MstRivalScoreRuleRecord : IMasterRecord
{
    public long Id { get; set; }
    public string? Name { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
    public int Win { get; set; }
    public int Lose { get; set; }
    public int Draw { get; set; }
    /// <summary>For the first tower.</summary>
    public int FirstTower { get; set; }
}

/// <summary>Points by battle time.</summary>
[MasterTable("mst_rival_score_time_rule")]
public partial class MstRivalScoreTimeRuleRecord : IMasterRecord
{
    /// <summary>MstRivalScoreRule row; repeats for each band.</summary>
    public long Id { get; set; }
    public string? Name { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
    /// <summary>Limit of the band.</summary>
    public int TimeSecTo { get; set; }
    public int Score { get; set; }
}

/// <summary>Special rule with its icon and texts.</summary>
[MasterTable("mst_rival_rule_icon")]
public partial class MstRivalRuleIconRecord : IMasterRecord
{
    /// <summary>MstRivalRuleIconEnum value.</summary>
    public long Id { get; set; }
    public string? Name { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
    /// <summary>Sprite of rule buttons.</summary>
    public string? Filename { get; set; }
    /// <summary>Large sprite while matching.</summary>
    public string? Filename2 { get; set; }
    [Localized("TitleMessage", JsonPosition = 6)]
    public string? _titleMessage;
    [Localized("DetailMessage", JsonPosition = 7)]
    public string? _detailMessage;
}

/// <summary>Ids of MstRivalScoreRule rows.</summary>
public enum MstRivalScoreRuleEnum
{
    INVALID,
    SETTING1,
    SETTING2,
}

/// <summary>Ids of MstRivalRuleIcon rows.</summary>
public enum MstRivalRuleIconEnum
{
    INVALID,
    MP2,
    MP3,
    DRAW2,
    DRAW3,
    CHOICE,
    SUDDENDEATH,
    ONLY,
    FIX7,
}
