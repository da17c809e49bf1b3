/*
 * Moves an account to another device in two steps. The old device first registers a password for
 * its TransferId, then the new device sends that same pair and receives the account's identifiers.
 * Both exchanges use the framework envelope, not the app one.
 */
namespace Qel.Shared.Protocol;

[Record]
[Command(114, "Account/Transfer")]
public partial class ProtocolCmdTransferRequest : ProtocolCmdRequest
{
    /// <summary>
    /// Issued in the reply to user registration.
    /// </summary>
    public string? TransferId { get; set; }
    public string? Password { get; set; }
    /// <summary>Always 1.</summary>
    public int IsAgree { get; set; }
    /// <summary>UserOSType value, Android 2.</summary>
    public int Platform { get; set; }
}

[Record]
[Command(115)]
public partial class ProtocolCmdTransferResponse : ProtocolCmdResponse
{
    public string? AccountId { get; set; }
    /// <summary>
    /// Has to be kept with AccountId, because login sends it back each time.
    /// </summary>
    public string? Uuid { get; set; }
}

[Record]
[Command(112, "Account/RegisterTransferPassword")]
public partial class ProtocolCmdRegisterTransferPasswordRequest : ProtocolCmdRequest
{
    public string? TransferId { get; set; }
    /// <summary>Same digest as at login.</summary>
    public string? SecureId { get; set; }
    public string? Uuid { get; set; }
    /// <summary>6 to 12 ASCII letters or digits.</summary>
    public string? Password { get; set; }
}

[Record]
[Command(113)]
public partial class ProtocolCmdRegisterTransferPasswordResponse : ProtocolCmdResponse
{
    /// <summary>Expiry of the password.</summary>
    public DateTimeOffset? LimitDate { get; set; }
}
