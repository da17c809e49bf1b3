namespace Qel.Shared.Master;

/// <summary>Loading tip with its draw conditions.</summary>
[MasterTable("mst_tips")]
public partial class MstTipsRecord : IMasterRecord
{
    public long Id { get; set; }
    /// <summary>1 or more hides the tip from regular draws.</summary>
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    public MstTipsTypeEnum TipsType { get; set; }
    /// <summary>Tips text row id.</summary>
    public long TextId { get; set; }
    /// <summary>Card presented or required, 0 for none.</summary>
    public long CardId { get; set; }
    /// <summary>First league at which the tip appears.</summary>
    public long LeagueId { get; set; }
    /// <summary>Background picture; empty for default.</summary>
    public string? ImagePath { get; set; }
    /// <summary>Share in the random draw.</summary>
    public int Weight { get; set; }
    /// <summary>Last league at which it appears, 0 for no limit.</summary>
    public long TutorialLeagueId { get; set; }
}

[MasterTable("mst_tips_text")]
public partial class MstTipsTextRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Name { get; set; }
    public string? Value { get; set; }
    [Localized("TipsText", JsonPosition = 4)]
    public string? _tipsText;
}

public enum MstTipsTypeEnum
{
    Normal,
    Chara,
    AR,
}
