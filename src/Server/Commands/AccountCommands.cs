/*
 * Answers the requests by which a client gets an account, logs in and tells a birthday. Register
 * only hands out ids, and the account itself is made by the first LogIn with them, which also
 * begins the session. Command finds the public methods here by reflection, keyed by the type of
 * their second parameter, so each needs its own request type. A first parameter of type Player
 * instead of Caller demands a login.
 */
using Qel.Shared.Common;
using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Protocol;

namespace Qel.Server.Commands;

internal static class AccountCommands
{
    /// <summary>
    /// In characters, for the account's id and the Uuid alike.
    /// </summary>
    private const int LongestId = 64;

    public static ProtocolCmdRegisterUserResponse Register(Caller caller, ProtocolCmdRegisterUserRequest request)
    {
        // Only promised, not stored as an account: LogIn redeems the promise and so can tell a new
        // player from one whose data is gone.
        var id = NewPlayers.NewSecret();
        caller.Server.Accounts.Promise(id);
        return new() { AccountId = id, Uuid = NewPlayers.NewSecret(), TransferId = NewPlayers.NewTransferId() };
    }

    /// <summary>Nobody is locked out by a lost database: unknown accounts are made anew.</summary>
    public static ProtocolCmdLoginResponse LogIn(Caller caller, ProtocolCmdLoginRequest request)
    {
        // Null fails these patterns as well, so the code below can rely on both ids.
        if (request is not { AccountId.Length: > 0 and <= LongestId, Uuid.Length: > 0 and <= LongestId })
            return new() { ResCode = (int)ServiceResCode.UuidEmpty };
        if (request.SecureId != new AppSecureIdTool().ComputeSecureId(request.AccountId))
            return new() { ResCode = (int)ServiceResCode.SecureIdCheckFailure };

        var known = caller.Server.Accounts.Find(request.AccountId);
        if (known is not null && (known.HasMoved || !known.IsOpenedBy(request.Uuid)))
            return new() { ResCode = (int)ServiceResCode.UuidCheckFailure };

        // Redeem is asked only for unknown accounts. An id that was never promised means a lost
        // game, and the player is told so.
        var isLost = known is null && !caller.Server.Accounts.Redeem(request.AccountId);
        var account = known ?? NewPlayers.Create(caller.Server, request.AccountId, request.Uuid);
        // The result has to replace the local, as the reply and the session are made from it.
        if (account.TransferId is null)
            account = caller.Server.Accounts.MoveTo(account);
        var language = (LanguageType)request.Language;
        // At most one piece of news is told, a lost game before a restored one, and that before a
        // removal from the team.
        var news = NewsOf(caller.Server, account, isLost);
        return new()
        {
            AccountId = account.Id, Uuid = request.Uuid, TransferId = account.TransferId, CreateTs = account.Created,
            UserId = account.UserId, FriendCode = account.UserId, Country = "",
            SessionId = caller.Server.Sessions.Begin(account, language),
            Messages = news is (var japanese, var english)
                ? [new() { Message = language == LanguageType.Japanese ? japanese : english }] : [],
        };
    }

    /// <summary>Young players may pay only so much a month.</summary>
    public static ProtocolCmdRegisterBirthdayResponse RegisterBirthday(Player player, ProtocolCmdRegisterBirthdayRequest request)
    {
        if (request.Birthday > player.Server.Now)
            return new() { ResCode = Dispatch.Refused };

        // Has to be set before CountYears, as the reply reads the age right after it.
        player.State.Birthday = request.Birthday;
        player.CountYears();
        return new() { Age = player.User.UserAge!.Age }; // just counted
    }

    /// <summary>Nothing is registered: there is no such service here.</summary>
    public static ProtocolCmdRegisterKestoIdResponse RegisterKesto(Caller caller, ProtocolCmdRegisterKestoIdRequest request) => new();

    /// <summary>
    /// Answers that there is no reward, whatever the request holds. Without this method the command
    /// would be refused as unknown.
    /// </summary>
    public static ProtocolCmdNimbRewardResponse ClaimLinkReward(Caller caller, ProtocolCmdNimbRewardRequest request) =>
        new() { ResCode = (int)ServiceResCode.NimbRewardPreInstNoReward };

    /// <summary>What has happened to the player meanwhile, or to his saved game.</summary>
    private static (string Japanese, string English)? NewsOf(GameServer server, Account account, bool isLost) =>
        isLost ? ("セーブデータが見つかりませんでした。\nはじめからのぼうけんになります。",
            "Your saved game couldn't be found,\nso a new adventure begins.")
        : server.Players.WasRestored(account.UserId) ? ("セーブデータがこわれていました。\n少し前のデータからつづけます。",
            "Your saved game was damaged,\nso it goes on from its last copy.")
        : server.Membership.WasRemoved(account.UserId) ? ("チームからはずれました。", "You're no longer in the team.")
        : null;
}
