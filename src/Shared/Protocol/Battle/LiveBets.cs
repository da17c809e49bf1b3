namespace Qel.Shared.Protocol;

[Record]
[Command(3300, "api/live/BetCurrentBattle")]
public partial class ProtocolCmdAppBetCurrentBattleRequest : ProtocolCmdAppRequest
{
    public long BattleId { get; set; }
    /// <summary>TeamType value.</summary>
    public long TeamTypeId { get; set; }
    /// <summary>Always 1.</summary>
    public long BetTicketCount { get; set; }
}

[Record]
[Command(3301)]
public partial class ProtocolCmdAppBetCurrentBattleResponse : ProtocolCmdAppResponse
{
    /// <summary>Not read.</summary>
    public UserData? UpdateUserData { get; set; }
}

[Record]
[Command(3302, "api/live/GetBetResult")]
public partial class ProtocolCmdAppGetBetResultRequest : ProtocolCmdAppRequest
{
    public long BattleId { get; set; }
}

[Record]
[Command(3303)]
public partial class ProtocolCmdAppGetBetResultResponse : ProtocolCmdAppResponse
{
    /// <summary>A <see cref="Status"/>: the battle still runs.</summary>
    public const long NotSettled = 3;

    public long Status { get; set; }
    /// <summary>Changed members only.</summary>
    public UserData? UpdateUserData { get; set; }
    /// <summary>Payout; Tag BetCoin marks the coins.</summary>
    public List<ItemModel>? UpdateItemList { get; set; }
    /// <summary>Not read.</summary>
    public long BetCoinCount { get; set; }
    public List<Qel.Shared.Constants.MissionDef.MissionData>? MissionDataList { get; set; }
    /// <summary>Destroyed home towers.</summary>
    public byte HomeDeadTower { get; set; }
    /// <summary>Destroyed visitor towers.</summary>
    public byte VisitorDeadTower { get; set; }
}
