using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Protocol;
using Qel.Shared.Ranking;
using Qel.Shared.User;

namespace Qel.Server.Commands;

internal static class LeagueCommands
{
    public static ProtocolCmdAppBattleEntryResponse Enter(Player player, ProtocolCmdAppBattleEntryRequest request)
    {
        var (user, peer) = (player.User, player.Peer);
        if (new Season(peer.MasterData, peer.Now).Find(user.DisplayData!.LeagueId) is null)
            return new() { ResCode = (int)AppResCode.MastersClosed };
        if (request.CurrentDeckId < 1 || request.CurrentDeckId > user.Deckes!.Length)
            return new() { ResCode = Dispatch.Refused };
        if (!DeckRules.Allow(player, user.Deckes[request.CurrentDeckId - 1]))
            return new() { ResCode = (int)AppResCode.MastersDeckInvalid };

        player.State.LastBattle = null; // or its result would stand for that of a battle that broke off
        peer.Matching.Enter(player, request.CurrentDeckId);
        return new();
    }

    /// <summary>Without an address the client goes on waiting.</summary>
    public static ProtocolCmdAppGetMatchingResponse Ask(Player player, ProtocolCmdAppGetMatchingRequest request)
    {
        if (request.Cancel)
            return new() { Cancel = player.Peer.Matching.Leave(player) ? CancelState.Success : CancelState.Fail };
        if (!player.Peer.Matching.Ask(player, out var battle))
            return new() { ResCode = (int)AppResCode.MatchingTimedOut };
        return battle is null ? new() : Describe(player, battle);
    }

    /// <summary>A battle that still runs has no result yet; one that broke off never will.</summary>
    public static ProtocolCmdAppGetBattleResultResponse GetResult(Player player, ProtocolCmdAppGetBattleResultRequest request)
    {
        if (player.Peer.Battles.FindFor(player.User.DisplayData!.UserId) is not null)
            return new();
        if (player.State.LastBattle is not { Type: BattleType.Masters } battle)
            return new() { ResCode = (int)AppResCode.BattleInvalid };

        battle.IsFetched = true;
        return new()
        {
            IsValid = true, Result = (byte)battle.Result, HomeDeadTower = battle.HomeDeadTower, VisitorDeadTower = battle.VisitorDeadTower,
            RankInfo = battle.Rank, UnlockCardIdList = battle.UnlockedCards ?? [], RewardItems = battle.Rewards ?? [],
            MastersRewardGoldInfo = BattleRewards.GoldOf(player.Season, player.State),
            MastersThreeBonusData = new ThreeWins(player.Season, player.User, player.State).Describe(),
        };
    }

    /// <summary>Nobody has a place in a season that isn't listed, or hasn't begun.</summary>
    public static ProtocolCmdAppLeagueGetRankingDataResponse GetRanking(Player player, ProtocolCmdAppLeagueGetRankingDataRequest request)
    {
        var (peer, language, isPast) = (player.Peer, player.Language, request.Type == LeagueRankingType.SummaryPast);
        var all = player.Season.HasBegun(request.SeasonId) ? peer.Rankings.List(request.SeasonId, peer.Computers, language) : [];
        var shown = RankingView.Choose(request.Type, all, player.User.DisplayData!).ToArray();
        return new()
        {
            SeasonId = request.SeasonId,
            RankingOrders = [.. shown.Select(entry => new RankingOrder { Order = entry.Order, UserId = entry.UserId, Score = entry.Score })],
            DisplayDataCaches = isPast ? [] : [.. shown.Select(entry => Records.PackPlain(ProfileOf(entry.UserId)))],
            RankerDisplayDataCache = isPast ? Records.PackPlain(shown) : null,
        };

        DisplayData ProfileOf(long id) => peer.Computers.Find(id, language) ?? peer.Players.Load(id).User.DisplayData!;
    }

    private static ProtocolCmdAppGetMatchingResponse Describe(Player player, BattlePlan battle)
    {
        var own = battle.Sides.First(side => side.UserId == player.User.DisplayData!.UserId);
        return new()
        {
            Url = player.Peer.Battles.UrlOf(own.Key).ToString(), Key = own.Key,
            BattleId = battle.Id, RoomId = battle.Id, MapId = battle.MapId, MatchingDateTimeOffset = battle.Time,
            BattleRuleId = BattlePlan.BattleRuleId, ModeRuleId = battle.ModeRuleId,
            UserIds = [.. battle.Sides.Select(side => side.UserId)],
            Users = [.. battle.Sides.Select(side => new UserData { DisplayData = side.Profile })],
            Decks = [.. battle.Sides.Select(side => side.Deck)],
            Levels = [.. battle.Sides.Select(side => side.Profile.Level)],
            TowerLaneIds = [.. battle.Sides.Select(side => side.TowerLane)],
        };
    }
}
