namespace Qel.Shared.Protocol;

[Record]
[Command(3200, "api/system/GetLogicMaster")]
public partial class ProtocolCmdAppGetLogicMasterRequest : ProtocolCmdAppRequest
{
}

[Record]
[Command(3201)]
public partial class ProtocolCmdAppGetLogicMasterResponse : ProtocolCmdAppResponse
{
    /// <summary>The simulation's master blob, passed on as it is.</summary>
    public byte[]? MasterData { get; set; }
}
