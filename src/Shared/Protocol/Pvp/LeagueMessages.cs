/*
 * Takes a player through a league battle in three exchanges: entry with a deck page, matching, and
 * result. Entry returns no match, so the client polls GetMatching with Cancel false until the
 * reply has a Url, or sends Cancel true to give up. After the battle GetBattleResult is asked
 * again while IsValid is false. Matching and result build on the shared base messages, and the
 * replies here add the league's own members.
 */
namespace Qel.Shared.Protocol;

[Record]
[Command(2100, "api/league/BattleEntry")]
public partial class ProtocolCmdAppBattleEntryRequest : ProtocolCmdAppRequest
{
    /// <summary>Always 1.</summary>
    public sbyte Mode { get; set; }
    /// <summary>Always Editor.</summary>
    public UserOSType UserOsType { get; set; }
    /// <summary>Deck page from 1.</summary>
    public sbyte CurrentDeckId { get; set; }
}

[Record]
[Command(2101)]
public partial class ProtocolCmdAppBattleEntryResponse : ProtocolCmdAppResponse
{
}

[Record]
[Command(2102, "api/league/GetMatching")]
public partial class ProtocolCmdAppGetMatchingRequest : ProtocolCmdAppBaseGetMatchingRequest
{
}

[Record]
[Command(2103)]
public partial class ProtocolCmdAppGetMatchingResponse : ProtocolCmdAppBaseMatchingResponse
{
    /// <summary>Not read.</summary>
    public DisplayData[]? SupportDisplayDatas { get; set; }
    /// <summary>Not read.</summary>
    public long[]? SupportUserIds { get; set; }
    /// <summary>Not read.</summary>
    public long[]? SupportCardIds { get; set; }
}

[Record]
[Command(2108, "api/league/GetBattleResult")]
public partial class ProtocolCmdAppGetBattleResultRequest : ProtocolCmdAppBaseBattleResultRequest
{
}

[Record]
[Command(2109)]
public partial class ProtocolCmdAppGetBattleResultResponse : ProtocolCmdAppBaseBattleResult
{
    /// <summary>League points and place after the battle.</summary>
    public LeagueResultData? RankInfo { get; set; }
    /// <summary>Cards this battle unlocks.</summary>
    public List<long>? UnlockCardIdList { get; set; }
    /// <summary>
    /// This and the two bonus members below are separately nullable, so test each one rather than
    /// inferring it from Result.
    /// </summary>
    public MastersRewardGoldInfo? MastersRewardGoldInfo { get; set; }
    public MastersThreeBonusData? MastersThreeBonusData { get; set; }
    public MastersLoseBonusData? MastersLoseBonusData { get; set; }
}
