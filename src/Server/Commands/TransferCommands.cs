using Qel.Shared.Constants.ResCode;
using Qel.Shared.Protocol;
using Qel.Shared.Rules;

namespace Qel.Server.Commands;

/// <summary>A player moves on to another device: sets a password here and types it there.</summary>
internal static class TransferCommands
{
    private const int LongestId = 64;

    private static readonly TimeSpan _passwordLife = TimeSpan.FromDays(7);

    public static ProtocolCmdRegisterTransferPasswordResponse SetPassword(Player player, ProtocolCmdRegisterTransferPasswordRequest request)
    {
        var (accounts, account) = (player.Server.Accounts, player.Account);
        var transferId = Normal(request.TransferId);
        if (ProblemOf(request.Password) is { } problem)
            return new() { ResCode = problem };
        if (request.Uuid is null || !account.IsOpenedBy(request.Uuid) || transferId.Length is 0 or > LongestId)
            return new() { ResCode = Dispatch.Refused };
        if (accounts.FindByTransferId(transferId) is { } owner && owner.Id != account.Id)
            return new() { ResCode = Dispatch.Refused };

        // Players note the id that their device shows, which may be older than this database.
        var expiry = player.Server.Now + _passwordLife;
        accounts.Save(account with { TransferId = transferId, Password = player.TypedPassword! with { Expiry = expiry } });
        return new() { LimitDate = expiry };
    }

    /// <summary>
    /// Never tells what was wrong. The answer may get lost, so the old device and the password hold until the new one logs in.
    /// </summary>
    public static ProtocolCmdTransferResponse Move(Caller caller, ProtocolCmdTransferRequest request)
    {
        var server = caller.Server;
        var (account, password) = Find(server, request);
        var isRight = password.Matches(caller.TypedPassword!) && password.Expiry > server.Now;
        if (account is null || !server.TransferTries.Count(account, isRight))
            return new() { ResCode = (int)ServiceResCode.TransferPasswordDiffer };

        var uuid = NewPlayers.NewSecret();
        var next = new Account(NewPlayers.NewSecret(), account.UserId, Account.Hash(uuid), account.Created);
        server.Accounts.Save(next);
        return new() { AccountId = next.Id, Uuid = uuid };
    }

    /// <summary>The account that is to be moved, and the password that opens it.</summary>
    internal static (Account? Account, TransferPassword Password) Find(GameServer server, ProtocolCmdTransferRequest request)
    {
        var account = server.Accounts.FindByTransferId(Normal(request.TransferId));
        return (account, account?.Password ?? TransferPassword.None);
    }

    private static int? ProblemOf(string? password) => password switch
    {
        null or { Length: < TransferPasswordRule.Shortest } => (int)ServiceResCode.TransferPasswordLengthShort,
        { Length: > TransferPasswordRule.Longest } => (int)ServiceResCode.TransferPasswordLengthLong,
        _ => TransferPasswordRule.HasPlainSigns(password) ? null : Dispatch.Refused,
    };

    /// <summary>Ids are copied by hand.</summary>
    private static string Normal(string? transferId) => (transferId ?? "").Trim().ToUpperInvariant();
}
