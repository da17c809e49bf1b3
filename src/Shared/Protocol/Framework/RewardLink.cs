namespace Qel.Shared.Protocol;

[Record]
[Command(116, "api/Nimb/NimbReward")]
public partial class ProtocolCmdNimbRewardRequest : ProtocolCmdRequest
{
    /// <summary>Launch link, unparsed.</summary>
    public string? UrlScheme { get; set; }
    /// <summary>UserOSType value, Android 2.</summary>
    public int Platform { get; set; }
    /// <summary>SDK user id, null if none.</summary>
    public string? KestoId { get; set; }
}

[Record]
[Command(117)]
public partial class ProtocolCmdNimbRewardResponse : ProtocolCmdResponse
{
    /// <summary>Prize pack obtained.</summary>
    public int PrizePackId { get; set; }
    public string? InfoMsg { get; set; }
}

[Record]
[Command(130, "api/Nimb/GetNimbInviteUrl")]
public partial class ProtocolCmdNimbInviteUrlRequest : ProtocolCmdRequest
{
    /// <summary>Invitation campaign, a deployment setting.</summary>
    public string? Cid { get; set; }
    /// <summary>SDK user id, null if none.</summary>
    public string? KestoId { get; set; }
}

[Record]
[Command(131)]
public partial class ProtocolCmdNimbInviteUrlResponse : ProtocolCmdResponse
{
    /// <summary>Opened outside the app.</summary>
    public string? Url { get; set; }
}
