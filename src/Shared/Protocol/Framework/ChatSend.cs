namespace Qel.Shared.Protocol;

/// <summary>Reads the team chat log and optionally posts or reports.</summary>
[Record]
[Command(1007, "api/Chat/Send")]
public partial class ProtocolCmdAppChatMsgRequest : ProtocolCmdAppRequest, IProtocolCmdChatMsgRequest
{
    /// <summary>Log is returned from behind this message; 0 all, -1 none.</summary>
    public long LastMsgIdx { get; set; } = -1;
    public string? Msg { get; set; }
    /// <summary>ChatMsgType value; -1 makes no post.</summary>
    public int MsgType { get; set; } = -1;
    /// <summary>Replay's battle id or new league id.</summary>
    public long MsgParam { get; set; }
    /// <summary>Never set.</summary>
    public long MsgParam2 { get; set; }
    /// <summary>Shared deck: tower id, then card ids, comma separated.</summary>
    public string? MsgParamText { get; set; }
    /// <summary>Reported message, 0 for none.</summary>
    public long BanIdx { get; set; }
    /// <summary>Message to pin; never set.</summary>
    public long PinIdx { get; set; }
    /// <summary>Never set.</summary>
    public int PinStatus { get; set; }
}

[Record]
[Command(1008)]
public partial class ProtocolCmdAppChatMsgResponse : ProtocolCmdAppResponse, IProtocolCmdChatMsgResponse
{
    public long EmblemId { get; set; }
    /// <summary>User id to team post.</summary>
    public Dictionary<long, int>? UserPositionDic { get; set; }
    /// <summary>Oldest first.</summary>
    public List<MsgData>? ChatMsgObjectList { get; set; }
    public MsgData? PinMsgObject { get; set; }
}
