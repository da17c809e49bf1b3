/*
 * Both ways into a team: a player's application, which is looked up, accepted, denied or
 * cancelled, and an invitation, which is sent, listed and accepted. Even numbers are requests and
 * the next odd number is the response. The first four pairs have a path on the request; the later
 * ones, from SendOffer on, are known by number only. Cancel, invite and send-offer answers have no
 * members of their own, so their outcome shows only in what the base response carries.
 */
namespace Qel.Shared.Protocol;

[Record]
[Command(10004, "api/Team/GetOfferData")]
public partial class ProtocolCmdAppTeamGetOfferListRequest : ProtocolCmdAppRequest
{
}

[Record]
[Command(10005)]
public partial class ProtocolCmdAppTeamGetOfferListResponse : ProtocolCmdAppResponse
{
    /// <summary>Newest application of the player, null if none.</summary>
    public JoinOfferData? OfferData { get; set; }
    /// <summary>A new join request is allowed.</summary>
    public bool IsPossibleOffer { get; set; }
    /// <summary>Team asked.</summary>
    public OutlineTeamData? OfferTeamData { get; set; }
}

[Record]
[Command(10012, "api/Team/OfferAccept")]
public partial class ProtocolCmdAppTeamOfferAcceptRequest : ProtocolCmdAppRequest
{
    /// <summary>JoinRequestData.Idx of the chat message.</summary>
    public long OfferId { get; set; }
    /// <summary>TeamOfferStatusDef value: accepted or denied.</summary>
    public int Status { get; set; }
}

[Record]
[Command(10013)]
public partial class ProtocolCmdAppTeamOfferAcceptResponse : ProtocolCmdAppResponse
{
    /// <summary>Unread.</summary>
    public CraftmachineData? CraftmachineData { get; set; }
}

[Record]
[Command(10058, "api/Team/OfferCancel")]
public partial class ProtocolCmdAppTeamOfferCancelRequest : ProtocolCmdAppRequest
{
    /// <summary>
    /// Same type as JoinOfferData.OfferId, which GetOfferData returns. The accept request fills its
    /// member of this name from a chat message instead.
    /// </summary>
    public long OfferId { get; set; }
}

[Record]
[Command(10059)]
public partial class ProtocolCmdAppTeamOfferCancelResponse : ProtocolCmdAppResponse
{
}

[Record]
[Command(10044, "api/Team/Invit")]
public partial class ProtocolCmdAppTeamInvitRequest : ProtocolCmdAppRequest
{
    /// <summary>
    /// Names the invited player only; the inviting team is not part of the request.
    /// </summary>
    public long TargetUserId { get; set; }
}

[Record]
[Command(10045)]
public partial class ProtocolCmdAppTeamInvitResponse : ProtocolCmdAppResponse
{
}

[Record]
[Command(10016)]
public partial class ProtocolCmdAppTeamSendOfferRequest : ProtocolCmdAppRequest
{
    /// <summary>
    /// A number, although TeamDetailsData.OpenId is text. Converting drops leading zeros, so "0012"
    /// would travel as 12, and text with letters does not fit.
    /// </summary>
    public long OpenId { get; set; }
}

[Record]
[Command(10017)]
public partial class ProtocolCmdAppTeamSendOfferResponse : ProtocolCmdAppResponse
{
}

[Record]
[Command(10022)]
public partial class ProtocolCmdAppTeamGetOfferedListRequest : ProtocolCmdAppRequest
{
    /// <summary>
    /// Needed because this asks for the applications to a team, while GetOfferData asks for the
    /// player's own and takes no id.
    /// </summary>
    public long TeamId { get; set; }
}

[Record]
[Command(10023)]
public partial class ProtocolCmdAppTeamGetOfferedListResponse : ProtocolCmdAppResponse
{
    /// <summary>
    /// Same shape as the list in the member record response, where each element is one DisplayData.
    /// </summary>
    public List<byte[]>? DisplayDataCaches { get; set; }
    /// <summary>Written after the envelope members.</summary>
    public JoinOfferData[]? OfferedDataList;
}

[Record]
[Command(10046)]
public partial class ProtocolCmdAppTeamGetInvitedListRequest : ProtocolCmdAppRequest
{
    /// <summary>
    /// The only thing that narrows the query; no count or page size goes with it.
    /// </summary>
    public long LastInvitIdx { get; set; }
}

[Record]
[Command(10047)]
public partial class ProtocolCmdAppTeamGetInvitedListResponse : ProtocolCmdAppResponse
{
    /// <summary>
    /// Rows describe teams and hold no invitation index, so an answer to one names the team by its
    /// TeamID.
    /// </summary>
    public OutlineTeamData[]? InvitDatas { get; set; }
}

[Record]
[Command(10048)]
public partial class ProtocolCmdAppTeamInvitAcceptRequest : ProtocolCmdAppRequest
{
    /// <summary>
    /// Corresponds to OutlineTeamData.TeamID in the list of invitations.
    /// </summary>
    public long TeamId { get; set; }
    /// <summary>
    /// May be null, whereas TeamId is 0 when left unset.
    /// </summary>
    public string? Code { get; set; }
}

[Record]
[Command(10049)]
public partial class ProtocolCmdAppTeamInvitAcceptResponse : ProtocolCmdAppResponse
{
    /// <summary>Changed parts only.</summary>
    public UserData? UpdateUserData { get; set; }
    /// <summary>Show the running-season notice.</summary>
    public bool DuringSeasonWarningFlag { get; set; }
}
