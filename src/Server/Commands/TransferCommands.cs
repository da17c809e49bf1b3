using Qel.Shared.Constants.ResCode;
using Qel.Shared.Protocol;

namespace Qel.Server.Commands;

/// <summary>A player moves on to another device: sets a password here and types it there.</summary>
internal static class TransferCommands
{
    private const int LongestId = 64;

    private static readonly TimeSpan _passwordLife = TimeSpan.FromDays(7);

    public static ProtocolCmdRegisterTransferPasswordResponse SetPassword(Player player, ProtocolCmdRegisterTransferPasswordRequest request)
    {
        var (accounts, account) = (player.Peer.Accounts, player.Account);
        var transferId = Normal(request.TransferId);
        if (ProblemOf(request.Password) is { } problem)
            return new() { ResCode = problem };
        if (request.Uuid is null || !account.IsOpenedBy(request.Uuid) || transferId.Length is 0 or > LongestId)
            return new() { ResCode = Dispatch.Refused };
        if (accounts.FindByTransferId(transferId) is { } owner && owner.Id != account.Id)
            return new() { ResCode = Dispatch.Refused };

        // Players note the id that their device shows, which may be older than this database.
        var expiry = player.Peer.Now + _passwordLife;
        accounts.Save(account with { TransferId = transferId, Password = player.TypedPassword! with { Expiry = expiry } });
        return new() { LimitDate = expiry };
    }

    /// <summary>
    /// Never tells what was wrong. The answer may get lost, so the old device and the password hold until the new one logs in.
    /// </summary>
    public static ProtocolCmdTransferResponse Move(Caller caller, ProtocolCmdTransferRequest request)
    {
        var peer = caller.Peer;
        var (account, password) = Find(peer, request);
        var isRight = password.Matches(caller.TypedPassword!) && password.Expiry > peer.Now;
        if (account is null || !peer.TransferTries.Count(account, isRight))
            return new() { ResCode = (int)ServiceResCode.TransferPasswordDiffer };

        var uuid = NewPlayers.NewSecret();
        var next = new Account(NewPlayers.NewSecret(), account.UserId, Account.Hash(uuid), account.Created);
        peer.Accounts.Save(next);
        return new() { AccountId = next.Id, Uuid = uuid };
    }

    /// <summary>The account that is to be moved, and the password that opens it.</summary>
    internal static (Account? Account, TransferPassword Password) Find(Peer peer, ProtocolCmdTransferRequest request)
    {
        var account = peer.Accounts.FindByTransferId(Normal(request.TransferId));
        return (account, account?.Password ?? TransferPassword.None);
    }

    private static int? ProblemOf(string? password) => password switch
    {
        null or { Length: < TransferPassword.Shortest } => (int)ServiceResCode.TransferPasswordLengthShort,
        { Length: > TransferPassword.Longest } => (int)ServiceResCode.TransferPasswordLengthLong,
        _ => password.All(char.IsAsciiLetterOrDigit) ? null : Dispatch.Refused,
    };

    /// <summary>Ids are copied by hand.</summary>
    private static string Normal(string? transferId) => (transferId ?? "").Trim().ToUpperInvariant();
}
