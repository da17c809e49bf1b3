/*
 * Groups debug commands for rival data, position and the display cache. Three of the four
 * exchanges are bare triggers whose request and reply add no members to their base types. Only the
 * display cache pair, -11022 and -11023, carries data: a user id goes out and that user's display
 * data comes back.
 */
namespace Qel.Shared.Protocol;

[Record]
[Command(-11000)]
public partial class ProtocolCmdAppDebugRivalInitRequest : ProtocolCmdAppRequest
{
}

[Record]
[Command(-11001)]
public partial class ProtocolCmdAppDebugRivalInitResponse : ProtocolCmdAppResponse
{
}

[Record]
[Command(-11020)]
public partial class ProtocolCmdAppDebugRecheckPositionRequest : ProtocolCmdAppRequest
{
}

[Record]
[Command(-11021)]
public partial class ProtocolCmdAppDebugRecheckPositionResponse : ProtocolCmdAppResponse
{
}

[Record]
[Command(-11022)]
public partial class ProtocolCmdAppDebugGetDisplayCacheRequest : ProtocolCmdAppRequest
{
    public long TargetUserId { get; set; }
}

[Record]
[Command(-11023)]
public partial class ProtocolCmdAppDebugGetDisplayCacheResponse : ProtocolCmdAppResponse
{
    /// <summary>
    /// Null until set, so check it before reading.
    /// </summary>
    public DisplayData? DisplayData { get; set; }
}

[Record]
[Command(-11024)]
public partial class ProtocolCmdAppDebugResetRivalRewardRequest : ProtocolCmdAppRequest
{
}

[Record]
[Command(-11025)]
public partial class ProtocolCmdAppDebugResetRivalRewardResponse : ProtocolCmdAppResponse
{
}
