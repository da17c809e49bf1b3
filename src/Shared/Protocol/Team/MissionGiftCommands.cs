/*
 * Team missions and gifts between team members. The board answer delivers cleared, open and
 * finished missions in separate collections, and the order and cancel commands then send back just
 * the one mission they touched. Gifts are sent by GiftId but opened by the Idx found in a chat
 * message, so the two ids must not be mixed up. Requests have even numbers and their responses the
 * next odd one; the received gift list has a number but no path.
 */
namespace Qel.Shared.Protocol;

[Record]
[Command(10028, "api/Team/GetMissionData")]
public partial class ProtocolCmdAppGetTeamMissionDataRequest : ProtocolCmdAppRequest
{
}

/// <summary>The team mission board.</summary>
[Record]
[Command(10029)]
public partial class ProtocolCmdAppGetTeamMissionDataResponse : ProtocolCmdAppResponse
{
    /// <summary>Changed parts only.</summary>
    public UserData? UpdateUserData { get; set; }
    /// <summary>
    /// The player's side of the missions. The order and cancel responses send it again, so a copy
    /// kept by the client has three sources to follow.
    /// </summary>
    public UserTeamMissionData? UpdateUserTeamMissionData { get; set; }
    /// <summary>Newly cleared, listed first.</summary>
    public List<TeamMissionData>? ClearTeamMissionData { get; set; }
    /// <summary>Open missions; the keys have no meaning here.</summary>
    public Dictionary<long, List<TeamMissionData>>? UpdateTeamMissionTbl { get; set; }
    /// <summary>Unread.</summary>
    public List<byte[]>? MissionUserDisplayDataCaches { get; set; }
    /// <summary>Unread.</summary>
    public TrophyData? Trophy { get; set; }
    /// <summary>Unread.</summary>
    public bool IsTrophyUp { get; set; }
    /// <summary>
    /// Not part of the board: these have another element type than the team missions and also come
    /// with the gift responses.
    /// </summary>
    public List<Qel.Shared.Constants.MissionDef.MissionData>? MissionDatas { get; set; }
    /// <summary>Done, listed last.</summary>
    public List<TeamMissionData>? FinishTeamMissionData { get; set; }
    /// <summary>
    /// The request has no field to claim anything, so these items arrive with a plain read of the
    /// board.
    /// </summary>
    public List<ItemModel>? RewardList { get; set; }
}

[Record]
[Command(10030, "api/Team/OrderMission")]
public partial class ProtocolCmdAppTeamMissionOrderRequest : ProtocolCmdAppRequest
{
    /// <summary>TeamMissionData.Idx.</summary>
    public long Idx { get; set; }
    /// <summary>Always false.</summary>
    public bool ForceOrder { get; set; }
}

[Record]
[Command(10031)]
public partial class ProtocolCmdAppTeamMissionOrderResponse : ProtocolCmdAppResponse
{
    /// <summary>
    /// Goes together with UpdateTeamMissionData: one is the player's state, the other the
    /// mission's, and taking over just one leaves the board half updated.
    /// </summary>
    public UserTeamMissionData? UpdateUserTeamMissionData { get; set; }
    /// <summary>
    /// The ordered mission alone. Since the keys of UpdateTeamMissionTbl have no meaning, its old
    /// entry has to be searched by Idx through the lists.
    /// </summary>
    public TeamMissionData? UpdateTeamMissionData { get; set; }
}

[Record]
[Command(10032, "api/Team/CancelMission")]
public partial class ProtocolCmdAppTeamMissionCancelRequest : ProtocolCmdAppRequest
{
    /// <summary>TeamMissionData.Idx.</summary>
    public long Idx { get; set; }
}

[Record]
[Command(10033)]
public partial class ProtocolCmdAppTeamMissionCancelResponse : ProtocolCmdAppResponse
{
    /// <summary>
    /// The same pair of members as in the order response, so both answers can be applied by the
    /// same steps.
    /// </summary>
    public UserTeamMissionData? UpdateUserTeamMissionData { get; set; }
    /// <summary>
    /// State of the mission named by the request's Idx, after the cancel.
    /// </summary>
    public TeamMissionData? UpdateTeamMissionData { get; set; }
}

[Record]
[Command(10038, "api/Team/SendGift")]
public partial class ProtocolCmdAppTeamSendGiftRequest : ProtocolCmdAppRequest
{
    /// <summary>GiftDataModel.GiftId.</summary>
    public long GiftId { get; set; }
}

[Record]
[Command(10039)]
public partial class ProtocolCmdAppTeamSendGiftResponse : ProtocolCmdAppResponse
{
    /// <summary>Changed parts only.</summary>
    public UserData? UpdateUserData { get; set; }
    /// <summary>
    /// No gift comes back to the sender here; a gift is opened later through the Idx in its chat
    /// message.
    /// </summary>
    public List<Qel.Shared.Constants.MissionDef.MissionData>? MissionDatas { get; set; }
}

[Record]
[Command(10040, "api/Team/OpenGift")]
public partial class ProtocolCmdAppTeamOpenGiftRequest : ProtocolCmdAppRequest
{
    /// <summary>GiftSendData.Idx of the chat message.</summary>
    public long Idx { get; set; }
}

[Record]
[Command(10041)]
public partial class ProtocolCmdAppTeamOpenGiftResponse : ProtocolCmdAppResponse
{
    /// <summary>Changed parts only.</summary>
    public UserData? UpdateUserData { get; set; }
    /// <summary>
    /// Shows what was in the gift, while UpdateUserData carries the effect on the player's data.
    /// </summary>
    public GiftData? OpenGiftData { get; set; }
    public List<Qel.Shared.Constants.MissionDef.MissionData>? MissionDatas { get; set; }
}

[Record]
[Command(10042)]
public partial class ProtocolCmdAppTeamGetReceivedGiftListRequest : ProtocolCmdAppRequest
{
}

[Record]
[Command(10043)]
public partial class ProtocolCmdAppTeamGetReceivedGiftListResponse : ProtocolCmdAppResponse
{
    /// <summary>
    /// The request has no page or range, so the caller cannot choose which gifts are listed.
    /// </summary>
    public List<GiftData>? GiftDataList { get; set; }
}
