namespace Qel.Shared.Protocol;

/// <summary>Raises a card or tower by one level.</summary>
[Record]
[Command(2064, "api/user/Reinforce")]
public partial class ProtocolCmdAppUserReinforceRequest : ProtocolCmdAppRequest
{
    public ReinforceType ReinforceType { get; set; }
    /// <summary>Card id, also for a tower.</summary>
    public long TargetId { get; set; }
}

[Record]
[Command(2065)]
public partial class ProtocolCmdAppUserReinforceResponse : ProtocolCmdAppResponse
{
    /// <summary>Changed members only.</summary>
    public UserData? UpdatedUserData { get; set; }
    public CardData? AfterCard { get; set; }
    public TowerData? AfterTower { get; set; }
    /// <summary>Not read.</summary>
    public long AfterExp { get; set; }
    /// <summary>Not read.</summary>
    public int AfterLevel { get; set; }
    /// <summary>The player, not the card, gained a level.</summary>
    public bool IsLevelUp { get; set; }
    /// <summary>Not read.</summary>
    public List<NicePlayData>? NicePlayDatas { get; set; }
    public List<Qel.Shared.Constants.MissionDef.MissionData>? MissionDataList { get; set; }
}
