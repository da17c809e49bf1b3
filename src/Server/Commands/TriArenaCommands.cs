/*
 * Lets a player see his standing in the tri arena, start again, enter with a deck, ask for his
 * match and fetch the result. Each request builds a new TriArena from the player's season, user
 * and state, so nothing is held here in between. TryAgain and Enter pass through Refuse first;
 * pairing is left to Server.Matching and results to BattleResults.
 */
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Protocol;
using Qel.Shared.Rules;

namespace Qel.Server.Commands;

internal static class TriArenaCommands
{
    public static ProtocolCmdAppTriArenaGetUserInfoResponse Get(Player player, ProtocolCmdAppTriArenaGetUserInfoRequest request)
    {
        var arena = Of(player);
        // Only a missing event refuses here, so a player who hasn't unlocked the arena still gets
        // his data.
        return arena.Event is null ? new() { ResCode = (int)AppResCode.TriClosed } : new() { TriArenaUserData = arena.Describe() };
    }

    public static ProtocolCmdAppTriArenaReChallangeResponse TryAgain(Player player, ProtocolCmdAppTriArenaReChallangeRequest request)
    {
        var arena = Of(player);
        if (Refuse(arena) is { } code)
            return new() { ResCode = (int)code };
        // A player who is in a battle can't start again until FindFor no longer finds one.
        if (player.Server.Battles.FindFor(player.User.DisplayData!.UserId) is not null)
            return new() { ResCode = Dispatch.Refused };
        // isSound tells the two failures apart: a sound request gets the arena's own code, any
        // other the bare refusal.
        if (!arena.TryAgain(request.Day, out var isSound))
            return new() { ResCode = isSound ? (int)AppResCode.TriNotReChallange : Dispatch.Refused };
        return new() { TriArenaUserData = arena.Describe() };
    }

    public static ProtocolCmdAppTriArenaBattleEntryResponse Enter(Player player, ProtocolCmdAppTriArenaBattleEntryRequest request)
    {
        var (arena, server, decks) = (Of(player), player.Server, player.User.Deckes!);
        if (Refuse(arena) is { } code)
            return new() { ResCode = (int)code };
        // Deck ids count from 1, so id 1 is index 0. The check has to precede the array access
        // below.
        if (request.CurrentDeckId < 1 || request.CurrentDeckId > decks.Length)
            return new() { ResCode = Dispatch.Refused };
        if (!new DeckRules(server.MasterData, arena.Event!.DeckRuleId).Allow(decks[request.CurrentDeckId - 1])) // it is on
            return new() { ResCode = (int)AppResCode.TriNotUseableDeck };
        // A full streak gets its own code instead of another battle.
        if (arena.Streak == TriArenaRules.Wins)
            return new() { ResCode = (int)AppResCode.TriAlready3WinButNotReChallange };

        // The contest takes the streak as it stands on entry.
        var contest = new TriArenaContest(server, arena.Event, arena.Streak);
        var hasEntered = server.Matching.TryEnter(player, request.CurrentDeckId, contest);
        return new() { ResCode = hasEntered ? 0 : Dispatch.Refused };
    }

    public static ProtocolCmdAppTriArenaGetMatchingResponse Ask(Player player, ProtocolCmdAppTriArenaGetMatchingRequest request) =>
        player.Server.Matching.Answer<ProtocolCmdAppTriArenaGetMatchingResponse>(player, BattleType.TriArena, request);

    public static ProtocolCmdAppTriArenaGetBattleResultResponse GetResult(
        Player player, ProtocolCmdAppTriArenaGetBattleResultRequest request)
    {
        var reply = BattleResults.Tell(player, BattleType.TriArena, new ProtocolCmdAppTriArenaGetBattleResultResponse());
        // The standing goes along only with a valid result; otherwise it is null.
        reply.TriArenaUserData = reply.IsValid ? Of(player).DescribeLast() : null;
        return reply;
    }

    private static TriArena Of(Player player) => new(player.Season, player.User, player.State);

    /// <summary>
    /// A missing event outranks a locked arena. Null means that the player may go on, and that
    /// Event is set.
    /// </summary>
    private static AppResCode? Refuse(TriArena arena) =>
        arena.Event is null ? AppResCode.TriClosed : arena.IsUnlocked ? null : AppResCode.TriNotUnlocked;
}
