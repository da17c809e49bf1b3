/*
 * Lists gifts and takes them: the list reply brings PresentData entries, and the PresentId values
 * chosen from them go back in UniqIdList. The take reply declares no members of its own, so it
 * names neither the gifts taken nor the items gained.
 */
namespace Qel.Shared.Protocol;

/// <summary>Framework counterpart of PresentInfo; unused.</summary>
[Record]
public partial class PresentData
{
    /// <summary>
    /// Identifies the gift, whereas Id identifies the item inside it; only this one belongs in
    /// UniqIdList.
    /// </summary>
    public long PresentId { get; set; }
    public string? Message { get; set; }
    /// <summary>Gifted item.</summary>
    public int Id { get; set; }
    /// <summary>Item count.</summary>
    public int Num { get; set; }
    /// <summary>Item kind.</summary>
    public int Type { get; set; }
    public string? Name { get; set; }
}

[Record]
[Command(124)]
public partial class ProtocolCmdPresentListRequest : ProtocolCmdRequest
{
}

[Record]
[Command(125)]
public partial class ProtocolCmdPresentListResponse : ProtocolCmdResponse
{
    public PresentData[]? PresentDatas { get; set; }
}

[Record]
[Command(126)]
public partial class ProtocolCmdPresentRecvRequest : ProtocolCmdRequest
{
    /// <summary>PresentId of each gift taken.</summary>
    public long[]? UniqIdList { get; set; }
}

[Record]
[Command(127)]
public partial class ProtocolCmdPresentRecvResponse : ProtocolCmdResponse
{
}
