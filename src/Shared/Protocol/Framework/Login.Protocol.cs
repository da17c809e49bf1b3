namespace Qel.Shared.Protocol;

/// <summary>A warning or ban text shown at login.</summary>
[Record]
public partial class LoginMessageInfo
{
    public long TypeId { get; set; }
    public string? Message { get; set; }
    public long MessageId { get; set; }
}

[Record]
[Command(106, "Account/Login")]
public partial class ProtocolCmdLoginRequest : ProtocolCmdRequest
{
    public string? AccountId { get; set; }
    /// <summary>AppSecureIdTool digest of AccountId.</summary>
    public string? SecureId { get; set; }
    /// <summary>Second identifier issued at registration.</summary>
    public string? Uuid { get; set; }
    /// <summary>UserOSType value, Android 2.</summary>
    public int Platform { get; set; }
    /// <summary>LanguageType value.</summary>
    public int Language { get; set; }
}

[Record]
[Command(107)]
public partial class ProtocolCmdLoginResponse : ProtocolCmdResponse
{
    public string? AccountId { get; set; }
    public string? TransferId { get; set; }
    /// <summary>When the account was made.</summary>
    public DateTimeOffset? CreateTs { get; set; }
    public long FriendCode { get; set; }
    public string? Uuid { get; set; }
    public string? SessionId { get; set; }
    public long UserId { get; set; }
    /// <summary>Above 0 the account is banned.</summary>
    public long Ban { get; set; }
    /// <summary>Dialogs to show, in order.</summary>
    public LoginMessageInfo[]? Messages { get; set; }
    /// <summary>Country code.</summary>
    public string? Country { get; set; }
}

[Record]
[Command(907)]
public partial class ProtocolCmdUserIdLoginRequest : ProtocolCmdRequest
{
    /// <summary>Account to enter.</summary>
    public long DebugUserId { get; set; }
}

[Record]
[Command(908)]
public partial class ProtocolCmdUserIdLoginResponse : ProtocolCmdLoginResponse
{
}

[Record]
[Command(905)]
public partial class ProtocolCmdFriendCodeLoginRequest : ProtocolCmdRequest
{
    /// <summary>Account to enter.</summary>
    public long FriendCode { get; set; }
}

[Record]
[Command(906)]
public partial class ProtocolCmdFriendCodeLoginResponse : ProtocolCmdLoginResponse
{
}
