/*
 * Carries the messages by which a player asks for a supporter and another player answers. Requests
 * use even command numbers from 14000 to 14016, each response the next number. Seek returns a
 * SupportInfo whose SupportId keeps the later calls on the same request: Join takes it up,
 * Preparate reports readiness, Cancel withdraws the supporter and Break closes it. GetInfo reads
 * the current state in between. Matching, battle result and watching follow without a SupportId.
 */
namespace Qel.Shared.Protocol;

/// <summary>One request for a supporter.</summary>
[Record]
public partial class SupportInfo
{
    /// <summary>
    /// Key of the request, sent back by GetInfo, Join, Cancel, Break and Preparate; it is not a
    /// user id.
    /// </summary>
    public long SupportId { get; set; }
    public long TeamId { get; set; }
    /// <summary>Who asked for support.</summary>
    public long UserId { get; set; }
    /// <summary>Supporter, 0 while none.</summary>
    public long SupportUserId { get; set; }
    /// <summary>Supporter's profile.</summary>
    public DisplayData? SupportDisplayData { get; set; }
    /// <summary>Ready for battle.</summary>
    public bool PreparateSupport { get; set; }
}

[Record]
[Command(14000, "api/Support/Seek")]
public partial class ProtocolCmdAppSupportSeekRequest : ProtocolCmdAppRequest
{
}

[Record]
[Command(14001)]
public partial class ProtocolCmdAppSupportSeekResponse : ProtocolCmdAppResponse
{
    /// <summary>
    /// First source of the SupportId for the player who asked; the Seek request itself adds no
    /// members.
    /// </summary>
    public SupportInfo? SupportInfo { get; set; }
    public List<Qel.Shared.Constants.MissionDef.MissionData>? MissionDatas { get; set; }
}

[Record]
[Command(14002, "api/Support/GetInfo")]
public partial class ProtocolCmdAppSupportGetInfoRequest : ProtocolCmdAppRequest
{
    public long SupportId { get; set; }
}

[Record]
[Command(14003)]
public partial class ProtocolCmdAppSupportGetInfoResponse : ProtocolCmdAppResponse
{
    /// <summary>
    /// Shows how far the request has come: SupportUserId 0 means nobody has joined, a nonzero id
    /// with PreparateSupport false means a supporter who is not ready yet.
    /// </summary>
    public SupportInfo? SupportInfo { get; set; }
}

[Record]
[Command(14004, "api/Support/Join")]
public partial class ProtocolCmdAppSupportJoinRequest : ProtocolCmdAppRequest
{
    public long SupportId { get; set; }
}

[Record]
[Command(14005)]
public partial class ProtocolCmdAppSupportJoinResponse : ProtocolCmdAppResponse
{
    /// <summary>
    /// Returned here so that the supporter has the state after joining without another GetInfo
    /// call.
    /// </summary>
    public SupportInfo? SupportInfo { get; set; }
    /// <summary>Unread.</summary>
    public bool RewardUpperLimit { get; set; }
}

/// <summary>Supporter withdraws.</summary>
[Record]
[Command(14006, "api/Support/Cancel")]
public partial class ProtocolCmdAppSupportCancelRequest : ProtocolCmdAppRequest
{
    /// <summary>
    /// Same member as in the Break request, so only the command tells whether the supporter leaves
    /// or the whole request ends.
    /// </summary>
    public long SupportId { get; set; }
}

[Record]
[Command(14007)]
public partial class ProtocolCmdAppSupportCancelResponse : ProtocolCmdAppResponse
{
}

/// <summary>Requester closes the request.</summary>
[Record]
[Command(14008, "api/Support/Break")]
public partial class ProtocolCmdAppSupportBreakRequest : ProtocolCmdAppRequest
{
    public long SupportId { get; set; }
}

[Record]
[Command(14009)]
public partial class ProtocolCmdAppSupportBreakResponse : ProtocolCmdAppResponse
{
}

[Record]
[Command(14010, "api/Support/Preparate")]
public partial class ProtocolCmdAppSupportPreparateRequest : ProtocolCmdAppRequest
{
    /// <summary>
    /// The response adds no members, so a changed PreparateSupport has to be read through a
    /// SupportInfo, for example from GetInfo.
    /// </summary>
    public long SupportId { get; set; }
}

[Record]
[Command(14011)]
public partial class ProtocolCmdAppSupportPreparateResponse : ProtocolCmdAppResponse
{
}

[Record]
[Command(14012, "api/Support/GetMatching")]
public partial class ProtocolCmdAppSupportGetMatchingRequest : ProtocolCmdAppRequest
{
}

[Record]
[Command(14013)]
public partial class ProtocolCmdAppSupportGetMatchingResponse : ProtocolCmdAppBaseMatchingResponse
{
    /// <summary>Unread.</summary>
    public long[]? SupportIds { get; set; }
    /// <summary>Unread.</summary>
    public DisplayData[]? SupportDisplayDatas { get; set; }
}

[Record]
[Command(14014, "api/Support/GetBattleResult")]
public partial class ProtocolCmdAppSupportBattleResultRequest : ProtocolCmdAppRequest
{
    /// <summary>Never set.</summary>
    public bool Dummy { get; set; }
    /// <summary>Never set.</summary>
    public ClientBookKeepData? BookKeep { get; set; }
}

[Record]
[Command(14015)]
public partial class ProtocolCmdAppSupportBattleResultResponse : ProtocolCmdAppBaseBattleResult
{
    /// <summary>Result panel shows a limit notice in place of RemainingNum.</summary>
    public bool UpperLimit { get; set; }
    /// <summary>Count on the supporter's result panel.</summary>
    public int RemainingNum { get; set; }
}

[Record]
[Command(14016, "api/Support/WatchJoin")]
public partial class ProtocolCmdAppSupportWatchJoinRequest : ProtocolCmdAppRequest
{
    /// <summary>
    /// Watching is keyed by the battle, so a SupportId doesn't work here although both are long.
    /// </summary>
    public long BattleId { get; set; }
}

[Record]
[Command(14017)]
public partial class ProtocolCmdAppSupportWatchJoinResponse : ProtocolCmdAppResponse
{
    /// <summary>
    /// The battle and its supporters come as two separate nullable objects, so check each by
    /// itself.
    /// </summary>
    public ViewBattleInfo? ViewBattleInfo { get; set; }
    public ViewBattleSupportInfo? ViewBattleSupportInfo { get; set; }
}
