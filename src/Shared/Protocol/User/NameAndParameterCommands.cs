/*
 * Carries a player's new name to the server in command 2009, answered by 2010, and wraps a
 * UserData in command 2033, answered by 2034. Only the rename request has a path to post to.
 */
namespace Qel.Shared.Protocol;

[Record]
[Command(2009, "api/user/SetName")]
public partial class ProtocolCmdAppSetUserNameRequest : ProtocolCmdAppRequest
{
    public string? Name { get; set; }
}

[Record]
[Command(2010)]
public partial class ProtocolCmdAppSetUserNameResponse : ProtocolCmdAppResponse
{
    /// <summary>Renames left.</summary>
    public int? RemainSetNameCount { get; set; }
}

/// <summary>Never sent by the client.</summary>
[Record]
[Command(2033)]
public partial class ProtocolCmdAppSetUserParamsRequest : ProtocolCmdAppRequest
{
    public UserData? MainData { get; set; }
}

[Record]
[Command(2034)]
public partial class ProtocolCmdAppSetUserParamsResponse : ProtocolCmdAppResponse
{
}
