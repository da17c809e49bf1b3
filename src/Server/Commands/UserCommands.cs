/*
 * Handles what belongs to a player himself: login data, decks, upgrades, his name, records, past
 * battles and settings. The methods work on player.User and player.State in memory; Dispatch saves
 * both once the reply counts as success, so nothing is stored from here directly. Get does the
 * most: it brings the player up to date step by step, lets BeginDay add what the day brings, and
 * only then describes the result.
 */
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using Qel.Shared.User;

namespace Qel.Server.Commands;

internal static class UserCommands
{
    /// <summary>
    /// Also names what the player left open: a battle, its result, a bet. The first time on a day it closes a season that is over,
    /// and brings what the day has for him.
    /// </summary>
    public static ProtocolCmdAppUserDataResponse Get(Player player, ProtocolCmdAppUserDataRequest request)
    {
        var season = player.Season;
        if (player.Server.Options.EndsTutorial)
            Tutorial.Spare(player);
        player.State.CountVisit(season);
        // Renewed only if the last time lies an hour or more back, or in the future: after 40
        // minutes it stays, after 90 it is set to now.
        if (player.Server.Now - player.Profile.ActiveDateTime is { TotalHours: not (>= 0 and < 1) }) // clients count hours
            player.Profile.ActiveDateTime = player.Server.Now;
        var packs = new PackSlots(season, player.User);
        packs.WelcomePlayer();
        player.Presents.WelcomePlayer();
        player.Presents.Tidy();
        player.CountYears();
        new Lessons(player).WelcomePlayer();
        player.Server.Profiles.WelcomePlayer(player);
        player.Server.HeadStart.Give(player);
        player.Missions.Welcome(player.Presents);
        Mastery.Refresh(season, player.User, player.State);
        // On later visits of the same day there is no season result, and both lists are empty.
        var (result, stamps, rewards) = player.IsFromToday ? BeginDay(player) : (null, [], []);
        // Has to follow BeginDay, which may close a season for the same user.
        packs.FollowLeague();
        player.Server.Company.Attend(player);
        player.Server.SupportCalls.Count(player);
        var battles = player.Server.Battles;
        var battle = battles.FindFor(player.User.DisplayData!.UserId);
        // A support result not yet fetched goes before the player's own last battle. If it was
        // fetched, or there is none, LastBattle counts, fetched or not.
        var last = player.State.LastSupport is { IsFetched: false } support ? support : player.State.LastBattle;
        // A running battle hides an unclaimed result: the type is named only if there is no battle
        // and the last result wasn't fetched. A BettedBattleId of -1 means no bet.
        return new()
        {
            TutorialStep = player.State.Tutorial,
            DisplayCardPackMstData = PackContents.DescribeAll(season),
            ReconnectBattleInfo = battle?.Room.Plan.Describe(battles.UrlOf(battle.Side.Key), battle.Side.Key, player.Language),
            ReconnectBattleSupportInfo = battle?.Room.Plan.DescribeHelpers(),
            SupportInfo = player.Server.SupportCalls.Describe(player),
            UnclaimedResultBattleType = battle is null && last is { IsFetched: false } ? last.Type : BattleType.NONE,
            BettedBattleId = player.State.Bet?.BattleId ?? -1,
            MastersRewardDisplayDatas = result,
            LoginBonusData = stamps,
            Rewards = rewards,
            MastersRewardGoldInfo = BattleRewards.GoldOf(season, player.State),
            MastersLoseBonusData = BattleRewards.ComfortOf(season, player.User, player.State),
            MastersThreeBonusData = new ThreeWins(season, player.User, player.State).Describe(),
        };
    }

    /// <summary>A deck with which the player waits for an opponent was allowed to fight, and has to stay so.</summary>
    public static ProtocolCmdAppSetDeckResponse SetDeck(Player player, ProtocolCmdAppSetDeckRequest request)
    {
        var decks = player.User.Deckes!;
        // Ids count from 1 up to the number of decks. Choose returns null for cards or a tower
        // that it can't make a deck of, which gets the same code as a bad id.
        if (request.DeckId < 1
            || request.DeckId > decks.Length
            || DeckRules.Choose(player.User, request.CardIds?.Select(id => (long)id).ToArray(), request.TowerId) is not { } deck)
        {
            return new() { ResCode = (int)AppResCode.UserSetCard };
        }
        // Only the deck that waits in matching is held to the rules; others may be stored without
        // fitting them. The check comes before the old deck is replaced.
        if (player.Server.Matching.Awaits(player, request.DeckId) && !DeckRules.Allow(player, deck))
            return new() { ResCode = (int)AppResCode.MastersDeckInvalid };

        decks[request.DeckId - 1] = deck;
        return new();
    }

    /// <summary>Tells the card or tower only if it was raised.</summary>
    public static ProtocolCmdAppUserReinforceResponse Reinforce(Player player, ProtocolCmdAppUserReinforceRequest request)
    {
        var (user, growth) = (player.User, new Growth(player.Server.MasterData, player.User));
        // Noted before Raise, which may change the level; the reply compares the two.
        var levelBefore = user.DisplayData!.Level;
        // Stays null if the request is for a tower or the player doesn't own the card; the tower
        // below works the same way.
        var card = request.ReinforceType == ReinforceType.Card
            ? user.Cards?.FirstOrDefault(own => own.CardId == request.TargetId) : null;
        var tower = request.ReinforceType == ReinforceType.Tower
            ? user.Towers?.FirstOrDefault(own => own.TowerId == request.TargetId) : null;
        // Raise runs inside this condition and changes the card or tower. At most one of the two
        // is set, so only one is raised. Neither being found and a failed Raise are refused alike.
        if (!(card is not null && growth.Raise(card) || tower is not null && growth.Raise(tower)))
            return new() { ResCode = Dispatch.Refused };

        // Counted only once something was raised.
        player.Missions.Count(MstMissionClearTypeEnum.Growth);
        return new()
        {
            AfterCard = card, AfterTower = tower, IsLevelUp = user.DisplayData.Level > levelBefore,
            AfterExp = user.DisplayData.Exp, AfterLevel = (int)user.DisplayData.Level,
        };
    }

    /// <summary>The name that every client begins with, and the first one of the player's own, are no renaming.</summary>
    public static ProtocolCmdAppSetUserNameResponse SetName(Player player, ProtocolCmdAppSetUserNameRequest request)
    {
        var (user, state) = (player.User, player.State);
        // A bad name is refused in any case; the remaining count matters only once the player has
        // a name of his own.
        if (!Names.IsName(request.Name) || state.HasOwnName && user.RemainSetNameCount < 1)
            return new() { ResCode = Dispatch.Refused };

        if (state.HasOwnName)
            user.RemainSetNameCount--;
        // Reads the old name, so it has to stand before the assignment below. With no name yet and
        // a count of 1, the first call leaves HasOwnName false, the second sets it for free, the
        // third brings the count to 0, and the fourth is refused.
        state.HasOwnName = user.DisplayData!.UserName is not null;
        user.DisplayData.UserName = request.Name;
        return new() { RemainSetNameCount = user.RemainSetNameCount };
    }

    /// <summary>
    /// Only the league part is filled, from the profile; battle records and league details are sent
    /// empty.
    /// </summary>
    public static ProtocolCmdAppUserGetRecordsResponse GetRecords(Player player, ProtocolCmdAppUserGetRecordsRequest request)
    {
        var profile = player.User.DisplayData!;
        return new()
        {
            BattleRecords = [],
            LeagueRecord = new()
            {
                Point = profile.Point, MaxPoint = profile.MaxPoint, LeagueId = profile.LeagueId, MaxLeagueId = profile.MaxLeagueId,
                LeagueUpDetails = [],
            },
        };
    }

    /// <summary>The client shows players on the left, wherever they stood.</summary>
    public static ProtocolCmdAppUserGetBattleHistoryResponse ListBattles(Player player, ProtocolCmdAppUserGetBattleHistoryRequest request)
    {
        var stored = player.Server.StoredBattles;
        // The helpers below are looked up for this same list, so they belong to the battles sent.
        var battles = stored.ListOf(player.User.DisplayData!.UserId);
        return new()
        {
            BattleHistories = [.. battles.Select(player.Server.Computers.Translate(player.Language))],
            BattleSupportHistories = stored.ListHelpers(battles),
        };
    }

    public static ProtocolCmdAppUserGameSettingResponse KeepSettings(Player player, ProtocolCmdAppUserGameSettingRequest request)
    {
        // The settings replace the former ones as a whole.
        player.State.Settings = request.GameSetting;
        return new();
    }

    /// <summary>What players do without the server may count for missions.</summary>
    public static ProtocolCmdAppUserLifelogResponse Log(Player player, ProtocolCmdAppUserLifelogRequest request)
    {
        // Other actions are accepted too, but change nothing.
        if (request.ActionType == UserActionType.Training)
            player.Missions.Count(MstMissionClearTypeEnum.Trainings);
        return new() { MissionDatas = [] };
    }

    /// <summary>
    /// Reads only, and takes the friend code from the account's user id.
    /// </summary>
    public static ProtocolCmdAppEndGetUserDataResponse GetLast(Player player, ProtocolCmdAppEndGetUserDataRequest request) => new()
    {
        UserName = player.User.DisplayData!.UserName,
        FriendCode = (int)player.Account.UserId,
        RemainPayedCrystal = Items.Count(player.User, MstItemEnum.CRYSTAL),
    };

    /// <summary>Clients tell all of this on the way home from a login, and only there.</summary>
    private static (MastersRewardDisplayData? Season, List<LoginBonusData> Stamps, List<ItemModel> Rewards) BeginDay(Player player)
    {
        var (season, user, state) = (player.Season, player.User, player.State);
        // Closing the season comes first; its rewards are merged below with those of the login
        // sheets and passes.
        var result = SeasonEnd.Close(player.Server, season, user, state, out var rewards);
        // Returns nothing to this method, so these rewards aren't in the list of the reply.
        RivalRewards.Send(player);
        var (stamps, gifts) = new LoginSheets(player).Stamp();
        // One list in a fixed order: season end, login sheets, daily gifts of the passes.
        return (result, stamps, [.. rewards, .. gifts, .. new Passes(season, user).GiveDaily(state.TodayOf(season))]);
    }
}
