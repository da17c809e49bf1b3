/*
 * Holds three small app exchanges: a message echo, a gacha draw by id, and a lookup of a user's
 * account identifiers. Each request has an odd command id and its reply the next even one; none of
 * them declares a path.
 */
namespace Qel.Shared.Protocol;

[Record]
[Command(1003)]
public partial class ProtocolCmdAppEchoRequest : ProtocolCmdAppRequest
{
    public string? RequestMessage { get; set; }
}

[Record]
[Command(1004)]
public partial class ProtocolCmdAppEchoResponse : ProtocolCmdAppResponse
{
    public string? ResponseMessage { get; set; }
}

[Record]
[Command(1009)]
public partial class ProtocolCmdAppGachaMsgRequest : ProtocolCmdAppRequest
{
    public int GachaId { get; set; }
}

[Record]
[Command(1010)]
public partial class ProtocolCmdAppGachaMsgResponse : ProtocolCmdAppResponse
{
    public List<ItemModel>? ItemList { get; set; }
}

[Record]
[Command(1011)]
public partial class ProtocolCmdAppGetAccountIdRequest : ProtocolCmdAppRequest
{
    /// <summary>User to look up.</summary>
    public long DebugUserId { get; set; }
}

[Record]
[Command(1012)]
public partial class ProtocolCmdAppGetAccountIdResponse : ProtocolCmdAppResponse
{
    /// <summary>
    /// Belongs to the user named in DebugUserId, not to the sender in the envelope's UserId.
    /// </summary>
    public string? AccountId { get; set; }
    public string? Uuid { get; set; }
}
