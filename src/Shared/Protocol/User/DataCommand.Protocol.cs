namespace Qel.Shared.Protocol;

[Record]
[Command(2007, "api/user/GetData")]
public partial class ProtocolCmdAppUserDataRequest : ProtocolCmdAppRequest
{
}

[Record]
[Command(2008)]
public partial class ProtocolCmdAppUserDataResponse : ProtocolCmdAppResponse
{
    /// <summary>Whole record, replaces the cached one.</summary>
    public UserData? UserData { get; set; }
    public List<Qel.Shared.Constants.MissionDef.MissionData>? MissionData { get; set; }
    /// <summary>Battle to re-enter, if any.</summary>
    public ViewBattleInfo? ReconnectBattleInfo { get; set; }
    /// <summary>Supporters of that battle.</summary>
    public ViewBattleSupportInfo? ReconnectBattleSupportInfo { get; set; }
    /// <summary>Support request the player takes part in.</summary>
    public SupportInfo? SupportInfo { get; set; }
    /// <summary>Unsettled live bet; -1: none.</summary>
    public long BettedBattleId { get; set; } = -1;
    /// <summary>Mode whose result is still to be fetched.</summary>
    public BattleType UnclaimedResultBattleType { get; set; }
    /// <summary>Cards newly unlocked.</summary>
    public List<long>? UnlockCardIdList { get; set; }
    /// <summary>Granted at this login; Tag tells why.</summary>
    public List<ItemModel>? Rewards { get; set; }
    /// <summary>One entry per bonus due.</summary>
    public List<LoginBonusData>? LoginBonusData { get; set; }
    /// <summary>One record; SeasonId 0: nothing to show.</summary>
    public MastersRewardDisplayData? MastersRewardDisplayDatas { get; set; }
    public TutorialStep TutorialStep { get; set; }
    /// <summary>Packs on offer with contents.</summary>
    public List<CardPackMstData>? DisplayCardPackMstData { get; set; }
    public MastersRewardGoldInfo? MastersRewardGoldInfo { get; set; }
    public MastersThreeBonusData? MastersThreeBonusData { get; set; }
    public MastersLoseBonusData? MastersLoseBonusData { get; set; }
    /// <summary>Presents of the outside reward service.</summary>
    public List<PresentInfo>? NimbPresentInfos { get; set; }
}

/// <summary>Sent once the service has ended.</summary>
[Record]
[Command(17001, "api/end/GetUserData")]
public partial class ProtocolCmdAppEndGetUserDataRequest : ProtocolCmdAppRequest
{
}

/// <summary>Reduced user data after the service has ended.</summary>
[Record]
[Command(17002)]
public partial class ProtocolCmdAppEndGetUserDataResponse : ProtocolCmdAppResponse
{
    public string? UserName { get; set; }
    public int FriendCode { get; set; }
    /// <summary>Paid crystals left.</summary>
    public long RemainPayedCrystal { get; set; }
}
