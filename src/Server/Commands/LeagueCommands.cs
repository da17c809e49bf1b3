/*
 * Takes a player through a league battle, from entering with a deck over asking for the match to
 * fetching the result, and lists the rankings. The server's matching keeps the wait between Enter
 * and the calls of Ask, and the player's state keeps the last battle that GetResult tells of. A
 * season end that is due bars entry and also ends a wait that has begun.
 */
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Protocol;
using Qel.Shared.Ranking;

namespace Qel.Server.Commands;

internal static class LeagueCommands
{
    public static ProtocolCmdAppBattleEntryResponse Enter(Player player, ProtocolCmdAppBattleEntryRequest request)
    {
        var (user, server) = (player.User, player.Server);
        if (player.Season.Find(user.DisplayData!.LeagueId) is null || SeasonEnd.IsDue(player.Season, player.State))
            return new() { ResCode = (int)AppResCode.MastersClosed };
        // Deck numbers start at 1 but the array at 0: with three decks, 1 to 3 pass and 3 means
        // Deckes[2]. This has to come before the array is read below.
        if (request.CurrentDeckId < 1 || request.CurrentDeckId > user.Deckes!.Length)
            return new() { ResCode = Dispatch.Refused };
        if (!DeckRules.Allow(player, user.Deckes[request.CurrentDeckId - 1]))
            return new() { ResCode = (int)AppResCode.MastersDeckInvalid };
        // Kept as an array index, one less than the number that matching gets.
        player.State.LastDeck = request.CurrentDeckId - 1;
        return new() { ResCode = server.Matching.TryEnter(player, request.CurrentDeckId) ? 0 : Dispatch.Refused };
    }

    /// <summary>Nobody waits longer than his season lasts: his next battle is one of the new season.</summary>
    public static ProtocolCmdAppGetMatchingResponse Ask(Player player, ProtocolCmdAppGetMatchingRequest request)
    {
        // Leaving comes before Answer, so that the reply already tells of it.
        if (SeasonEnd.IsDue(player.Season, player.State))
            player.Server.Matching.Leave(player);
        var reply = player.Server.Matching.Answer<ProtocolCmdAppGetMatchingResponse>(player, BattleType.Masters, request);
        player.Server.SupportCalls.Follow(player, hasLeft: reply.Cancel == CancelState.Success);
        return reply;
    }

    public static ProtocolCmdAppGetBattleResultResponse GetResult(Player player, ProtocolCmdAppGetBattleResultRequest request)
    {
        var reply = BattleResults.Tell(player, BattleType.Masters, new ProtocolCmdAppGetBattleResultResponse());
        // What follows reads LastBattle, which can be relied on only if the reply is valid.
        if (!reply.IsValid)
            return reply;

        var battle = player.State.LastBattle!; // the one that is told
        (reply.RankInfo, reply.UnlockCardIdList) = (battle.Rank, battle.UnlockedCards ?? []);
        reply.MastersRewardGoldInfo = BattleRewards.GoldOf(player.Season, player.State);
        // Clients would count the same pack against the day's limit if a win has brought it.
        reply.MastersLoseBonusData = battle.Result == WinState.Lose
            ? BattleRewards.ComfortOf(player.Season, player.User, player.State)
            : null;
        reply.MastersThreeBonusData = new ThreeWins(player.Season, player.User, player.State).Describe();
        return reply;
    }

    /// <summary>Nobody has a place in a season that isn't listed, or hasn't begun.</summary>
    public static ProtocolCmdAppLeagueGetRankingDataResponse GetRanking(Player player, ProtocolCmdAppLeagueGetRankingDataRequest request)
    {
        var (server, language, isPast) = (player.Server, player.Language, request.Type == LeagueRankingType.SummaryPast);
        // A season that hasn't begun gives an empty list, which runs through the steps below
        // without a case of its own.
        var all = player.Season.HasBegun(request.SeasonId) ? server.Rankings.List(request.SeasonId, server.Computers, language) : [];
        long[] mates = [.. server.Teams.MembersOf(player.Profile.TeamId).Select(member => member.UserId)];
        var shown = RankingView.Choose(request.Type, all, player.Profile, mates).ToArray();
        // For SummaryPast the ranking entries themselves go out packed as one cache. Other types
        // get one packed profile for each entry, in the same order as RankingOrders.
        return new()
        {
            SeasonId = request.SeasonId,
            RankingOrders = [.. shown.Select(entry => new RankingOrder
            {
                Order = entry.Order, UserId = entry.UserId, Score = entry.Score,
            })],
            DisplayDataCaches = isPast ? [] : [.. shown.Select(entry => Records.PackPlain(server.ProfileOf(entry.UserId, language)))],
            RankerDisplayDataCache = isPast ? Records.PackPlain(shown) : null,
        };
    }
}
