/*
 * Lists the presents waiting in a player's box, claims chosen ones and ships presents to users.
 * PresentInfo is the shared unit: the list reply returns it, and a shipment wraps an array of it
 * with the receiving user's id. A claim sends back only the PresentId values, and its reply
 * reports what was obtained and the player data that changed.
 */
namespace Qel.Shared.Protocol;

/// <summary>One present of the player's box.</summary>
[Record]
public partial class PresentInfo
{
    /// <summary>
    /// Copied into PresentIds of the claim request to say which present is taken.
    /// </summary>
    public long PresentId { get; set; }
    /// <summary>Reason text; empty = use MessageId.</summary>
    public string? Message { get; set; }
    /// <summary>Master text for an empty Message.</summary>
    public long MessageId { get; set; }
    /// <summary>Null = never.</summary>
    public DateTimeOffset? ExpirationDate { get; set; }
    /// <summary>MstItemTypeEnum value.</summary>
    public long ItemTypeId { get; set; }
    /// <summary>
    /// Has to be read together with ItemTypeId, which tells what kind of thing this id belongs to.
    /// </summary>
    public long ItemId { get; set; }
    public long ItemCount { get; set; }
    /// <summary>Unread.</summary>
    public long ReasonTag { get; set; }
}

/// <summary>Presents for one user.</summary>
[Record]
public partial class PresentShippingInfo
{
    /// <summary>
    /// Receiver of the whole PresentList; another user needs a separate entry.
    /// </summary>
    public long UserId { get; set; }
    public PresentInfo[]? PresentList { get; set; }
}

[Record]
[Command(9000, "api/presents/GetList")]
public partial class ProtocolCmdAppGetPresentListRequest : ProtocolCmdAppRequest
{
    /// <summary>Never set.</summary>
    public long Limit { get; set; }
}

[Record]
[Command(9001)]
public partial class ProtocolCmdAppGetPresentListResponse : ProtocolCmdAppResponse
{
    public PresentInfo[]? PresentList { get; set; }
}

[Record]
[Command(9002, "api/presents/GetPresents")]
public partial class ProtocolCmdAppGetPresentsRequest : ProtocolCmdAppRequest
{
    /// <summary>1 to 10 ids.</summary>
    public long[]? PresentIds { get; set; }
}

[Record]
[Command(9003)]
public partial class ProtocolCmdAppGetPresentsResponse : ProtocolCmdAppResponse
{
    /// <summary>Changed parts only.</summary>
    public UserData? UpdateUserData { get; set; }
    /// <summary>Things obtained.</summary>
    public List<ItemModel>? UpdateItemList { get; set; }
    /// <summary>
    /// Mission states delivered with the claim, so they need no separate mission list request.
    /// </summary>
    public List<Qel.Shared.Constants.MissionDef.MissionData>? MissionDatas { get; set; }
}

[Record]
[Command(9004)]
public partial class ProtocolCmdAppSendPresentsRequest : ProtocolCmdAppRequest
{
    /// <summary>
    /// One request can serve several users. ErrorList in the reply has the same shape, so failed
    /// entries can be matched by UserId.
    /// </summary>
    public PresentShippingInfo[]? ShippingList { get; set; }
}

[Record]
[Command(9005)]
public partial class ProtocolCmdAppSendPresentsResponse : ProtocolCmdAppResponse
{
    /// <summary>Shipments not delivered.</summary>
    public PresentShippingInfo[]? ErrorList { get; set; }
}
