using Qel.Shared.Protocol;

namespace Qel.Server;

/// <summary>A request on its way to its command.</summary>
/// <param name="Bytes">As they came.</param>
/// <param name="Command">What it asks for.</param>
/// <param name="Request">Null if it is damaged. A stranger's says only who he claims to be.</param>
internal sealed record IncomingMessage(byte[] Bytes, Command Command, IProtocolCommonRequest? Request)
{
    public string? ClientVersion { get; init; }

    /// <summary>The password that it brings, if it is one to move an account.</summary>
    public TransferPassword? Password { get; init; }
}
