/*
 * Creates a player and the account that leads to him, and draws random codes for transfers and
 * secrets.
 */
using System.Security.Cryptography;
using Qel.Shared.User;

namespace Qel.Server;

/// <summary>Makes accounts with their players.</summary>
internal static class NewPlayers
{
    /// <summary>Without the letters and digits that look alike, as players write them down.</summary>
    private const string TransferLetters = "ABCDEFGHJKLMNPQRSTUVWXYZ23456789";
    private const int Renames = 3;

    public static Account Create(GameServer server, string accountId, string uuid)
    {
        var user = server.Options.NewPlayer();
        user.DisplayData ??= new();
        user.DisplayData.UserId = server.Players.NextId();
        user.DisplayData.UserName = null; // the client gives a first one
        user.DisplayData.ActiveDateTime = server.Now;
        // Keeps a number that the options' player already brings, even 0.
        user.RemainSetNameCount ??= Renames;
        var state = new PlayerState { Tutorial = server.Options.StartStep, TakesLessons = user.Gyms is { Length: 0 } };
        EmptyLists.FillIn(user);

        if (state.Tutorial == TutorialStep.Complete)
            Tutorial.Finish(server, user, state);
        // Saved before the account, which carries the player's UserId, so a failure in between
        // leaves no account without a player.
        server.Players.Save(user, state);

        var account = new Account(accountId, user.DisplayData.UserId, Account.Hash(uuid), server.Now)
        {
            TransferId = NewTransferId(),
        };
        server.Accounts.Save(account);
        return account;
    }

    /// <summary>
    /// Each of the 12 places has 32 possible characters, which makes 60 bits.
    /// </summary>
    public static string NewTransferId() => RandomNumberGenerator.GetString(TransferLetters, 12);

    /// <summary>
    /// 16 random bytes give 32 hex digits.
    /// </summary>
    public static string NewSecret() => Convert.ToHexString(RandomNumberGenerator.GetBytes(16));
}
