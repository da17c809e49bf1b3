namespace Qel.Shared.Protocol;

/// <summary>Marker of everything the framework union can carry.</summary>
public partial interface IProtocolCmd
{
}

/// <summary>Marker of everything the app union can carry.</summary>
public partial interface IProtocolData
{
}

/// <summary>Lets the API client stamp any request.</summary>
[Record]
public partial interface IProtocolCommonRequest
{
    DateTimeOffset Timestamp { get; set; }
    long UserId { get; set; }
    string? SessionId { get; set; }
}

/// <summary>Lets the API client check any reply.</summary>
[Record]
public partial interface IProtocolCommonResponse
{
    DateTimeOffset ServerTime { get; }
    int ResCode { get; }
    string? Message { get; }
    string? MasterVersion { get; }
    byte[]? ExtraObject { get; }
}

[Record]
public partial interface IProtocolCmdChatMsgRequest : IProtocolCommonRequest
{
    long LastMsgIdx { get; }
    string? Msg { get; }
}

public partial interface IProtocolCmdChatMsgResponse : IProtocolCommonResponse
{
}

/// <summary>Framework request envelope; sent without payload it is the version check.</summary>
[Record]
[Command(1, "api/system/versioncheck")]
public partial class ProtocolCmdRequest : IProtocolCommonRequest, IProtocolCmd
{
    /// <summary>Device clock at posting, with its offset.</summary>
    public DateTimeOffset Timestamp { get; set; }
    /// <summary>From the last login of this run, else 0.</summary>
    public long UserId { get; set; }
    /// <summary>From the last login of this run, else null.</summary>
    public string? SessionId { get; set; }
}

/// <summary>Framework reply envelope.</summary>
[Record]
[Command(2)]
public partial class ProtocolCmdResponse : IProtocolCommonResponse, IProtocolCmd
{
    public DateTimeOffset ServerTime { get; set; }
    /// <summary>1 = success.</summary>
    public int ResCode { get; set; }
    /// <summary>User text; in a version check a server definition (JSON).</summary>
    public string? Message { get; set; }
    /// <summary>Server's master-data version, may be null.</summary>
    public string? MasterVersion { get; set; }
    /// <summary>Opaque, ignored by the client.</summary>
    public byte[]? ExtraObject { get; set; }
}

/// <summary>Envelope of all game requests.</summary>
[Record]
[Command(1001)]
public partial class ProtocolCmdAppRequest : IProtocolCommonRequest, IProtocolData
{
    /// <summary>Device clock at posting, with its offset.</summary>
    public DateTimeOffset Timestamp { get; set; }
    /// <summary>From the last login of this run, else 0.</summary>
    public long UserId { get; set; }
    /// <summary>From the last login of this run, else null.</summary>
    public string? SessionId { get; set; }
}

/// <summary>Envelope of all game replies.</summary>
[Record]
[Command(1002)]
public partial class ProtocolCmdAppResponse : IProtocolCommonResponse, IProtocolData
{
    public DateTimeOffset ServerTime { get; set; }
    /// <summary>1 = success.</summary>
    public int ResCode { get; set; }
    /// <summary>User text, may be null.</summary>
    public string? Message { get; set; }
    /// <summary>Server's master-data version, may be null.</summary>
    public string? MasterVersion { get; set; }
    /// <summary>Opaque, ignored by the client.</summary>
    public byte[]? ExtraObject { get; set; }
}
