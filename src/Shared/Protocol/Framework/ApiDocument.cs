/*
 * Looks up protocol documents: command 901 asks for the known API paths, and 903 fetches the
 * document of one path. These are framework messages whose Command attributes give an id but no
 * path.
 */
namespace Qel.Shared.Protocol;

[Record]
[Command(901)]
public partial class ProtocolCmdApiDocumentListRequest : ProtocolCmdRequest
{
}

[Record]
[Command(902)]
public partial class ProtocolCmdApiDocumentListResponse : ProtocolCmdResponse
{
    /// <summary>Paths with a document.</summary>
    public string[]? ApiPathArray { get; set; }
}

[Record]
[Command(903)]
public partial class ProtocolCmdApiDocumentRequest : ProtocolCmdRequest
{
    /// <summary>
    /// One of the entries from ApiPathArray.
    /// </summary>
    public string? ApiPath { get; set; }
}

[Record]
[Command(904)]
public partial class ProtocolCmdApiDocumentResponse : ProtocolCmdResponse
{
    public string? Package { get; set; }
    public string? ProtocolType { get; set; }
    public byte[]? ProtocolData { get; set; }
    public DateTimeOffset LastUpDateTime { get; set; }
}
