namespace Qel.Shared.Protocol;

[Record]
[Command(102, "Account/RegisterUser")]
public partial class ProtocolCmdRegisterUserRequest : ProtocolCmdRequest
{
    /// <summary>Stays null.</summary>
    public string? AccountId { get; set; }
    /// <summary>UserOSType value, Android 2.</summary>
    public int Platform { get; set; }
}

[Record]
[Command(103)]
public partial class ProtocolCmdRegisterUserResponse : ProtocolCmdResponse
{
    public string? AccountId { get; set; }
    /// <summary>Needed later to move the account.</summary>
    public string? TransferId { get; set; }
    /// <summary>When the account was made.</summary>
    public DateTimeOffset? CreateTs { get; set; }
    public long FriendCode { get; set; }
    /// <summary>Second identifier, sent back at each login.</summary>
    public string? Uuid { get; set; }
}

[Record]
[Command(132, "Account/RegisterBirthday")]
public partial class ProtocolCmdRegisterBirthdayRequest : ProtocolCmdRequest
{
    /// <summary>Birth month as its first day, midnight, offset zero.</summary>
    public DateTimeOffset Birthday { get; set; }
}

[Record]
[Command(133)]
public partial class ProtocolCmdRegisterBirthdayResponse : ProtocolCmdResponse
{
    public long Age { get; set; }
}
