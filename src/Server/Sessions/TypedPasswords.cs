using Qel.Server.Commands;
using Qel.Shared.Protocol;

namespace Qel.Server;

/// <summary>
/// Digests the passwords that players type to move their account. That is slow on purpose, so it is done before their
/// command has its turn, and two at a time: nobody else waits for those who guess.
/// </summary>
internal sealed class TypedPasswords : IDisposable
{
    private readonly SemaphoreSlim _places = new(2);

    /// <summary>Null for requests that bring none.</summary>
    public async Task<TransferPassword?> Digest(GameServer server, IProtocolCommonRequest? request)
    {
        var (password, salt) = request switch
        {
            ProtocolCmdRegisterTransferPasswordRequest registration => (registration.Password, null),
            ProtocolCmdTransferRequest transfer => (transfer.Password ?? "", SaltFor(server, transfer)),
            _ => default,
        };
        if (password is null)
            return null;

        await _places.WaitAsync();
        try
        {
            return await Task.Run(() => TransferPassword.Digest(password, salt));
        }
        finally
        {
            _places.Release();
        }
    }

    public void Dispose() => _places.Dispose();

    private static byte[] SaltFor(GameServer server, ProtocolCmdTransferRequest transfer)
    {
        lock (server.Turn)
            return TransferCommands.Find(server, transfer).Password.Salt;
    }
}
