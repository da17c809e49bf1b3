/*
 * Pairs two debug commands about presents: -1002 asks for a check and gets back the presents
 * added, while -1004 submits a present with its start date and gets back a single flag.
 */
namespace Qel.Shared.Protocol;

[Record]
[Command(-1002)]
public partial class ProtocolCmdAppCheckAllPresentsRequest : ProtocolCmdAppRequest
{
}

[Record]
[Command(-1003)]
public partial class ProtocolCmdAppCheckAllPresentsResponse : ProtocolCmdAppResponse
{
    /// <summary>Presents added.</summary>
    public PresentInfo[]? AddPresentList { get; set; }
}

[Record]
[Command(-1004)]
public partial class ProtocolCmdAppSendAllPresentsRequest : ProtocolCmdAppRequest
{
    /// <summary>First day the present is given.</summary>
    public DateTimeOffset StartDate { get; set; }
    /// <summary>
    /// Nullable, so a request can exist without a present.
    /// </summary>
    public PresentInfo? Present { get; set; }
}

[Record]
[Command(-1005)]
public partial class ProtocolCmdAppSendAllPresentsResponse : ProtocolCmdAppResponse
{
    public bool IsSend;
}
