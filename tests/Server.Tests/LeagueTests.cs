/*
 * Checks season ends, unlocked cards, mastery, battle rewards and bets. Some tests ask the server
 * through a device, in a world whose players start in league 6 with a season just over. The others
 * call the rules directly on a player and state in memory, with a Season made for a chosen time,
 * so that a day passes by making another Season. xUnit creates the class anew for each test, so
 * worlds and their options are not shared between tests.
 */
using Qel.Content.Master;
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Constants.Common;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using Qel.Shared.User;
using static Qel.Client.App.BtlLogicEnum;

namespace Qel.Server.Tests;

/// <summary>What leagues bring besides points.</summary>
public sealed class LeagueTests : IAsyncLifetime
{
    private readonly World _world = new();
    private readonly MasterData _master;

    public LeagueTests()
    {
        // The tables are read with the options as they come; the league and the season's end are
        // set afterwards, and before InitializeAsync starts the world with them.
        _master = new MasterData(_world.Options);
        _world.Options = _world.Options with { StartLeague = 6, EndsSeason = true };
    }

    public Task InitializeAsync() => _world.InitializeAsync();

    public Task DisposeAsync() => _world.DisposeAsync();

    [Fact]
    public async Task A_season_ends_once()
    {
        var device = await Device.Enter(_world);
        // The first fetch closes the old season, so its result, the new standing and the rewards
        // all come in this one reply.
        var reply = await Fetch();
        var (result, profile) = (reply.MastersRewardDisplayDatas!, reply.UserData!.DisplayData!);
        Assert.Equal(
            (SeasonCalendar.NumberAt(TestDay.Start) - 1, 6, 1000),
            (result.SeasonId, result.SeasonData!.LastLeagueId, result.SeasonData.LastLeaguePoint));
        Assert.Equal((600, 4, 6), (profile.Point, profile.LeagueId, profile.MaxLeagueId)); // it goes on lower down
        // The last one is a title.
        Assert.Equal(
            [EnumAddType.SeasonReward, EnumAddType.SeasonReward, EnumAddType.RankingReward, EnumAddType.RankingReward],
            reply.Rewards!.Select(item => item.Tag)
                .Where(reason => reason is EnumAddType.SeasonReward or EnumAddType.RankingReward));
        Assert.All(
            [EnumAddType.SeasonRewardCardPack, EnumAddType.RankingRewardCardPack],
            reason => Assert.Contains(
                reply.Rewards!, item => (item.Tag, item.ItemType) == (reason, MstItemTypeEnum.CARD)));
        // What a new player starts with, plus the items announced, must be what is held now. A
        // reward shown but not booked, or booked twice, would break the sum.
        var start = _world.Options.NewPlayer().Items!.Sum(item => item.ItemCount);
        Assert.Equal(
            start + reply.Rewards!.Where(item => item.ItemType == MstItemTypeEnum.ITEM).Sum(item => item.ItemCount),
            reply.UserData.Items!.Sum(item => item.ItemCount));

        // A second fetch shows nothing more. The same must hold after a restart without the
        // special options, which proves that the end of the season was saved with the player.
        Assert.Equal((null, 0), await Shown());
        await _world.Restart(() => _world.Options = _world.Options with { StartLeague = null, EndsSeason = false });
        await device.LogIn();
        Assert.Equal((null, 0), await Shown());

        Task<ProtocolCmdAppUserDataResponse> Fetch() => device.Ask<ProtocolCmdAppUserDataResponse>(new ProtocolCmdAppUserDataRequest());

        // The var pattern matches whatever comes and just gives the reply a name within the
        // expression. A missing reward list counts as an empty one.
        async Task<(MastersRewardDisplayData? Season, int Rewards)> Shown() =>
            await Fetch() is var again ? (again.MastersRewardDisplayDatas, again.Rewards?.Count ?? 0) : default;
    }

    /// <summary>Others may have begun the next season before the player comes.</summary>
    [Fact]
    public async Task Places_in_a_season_are_those_at_its_end()
    {
        // The left side runs first, so the player with 1095 points has already fetched the result
        // when the one with 1050 arrives. The second must still be placed right behind the first;
        // a ranking that dropped those who have moved on would place the second too high.
        Assert.Equal(await PlaceWith(1095) + 1, await PlaceWith(1050));

        async Task<long> PlaceWith(long points)
        {
            // The points are an option of the world, so it is restarted for each player, and keeps
            // those who came before.
            await _world.Restart(() => _world.Options = _world.Options with { StartPoints = points });
            var device = await Device.Enter(_world);
            var reply = await device.Ask<ProtocolCmdAppUserDataResponse>(new ProtocolCmdAppUserDataRequest());
            return reply.MastersRewardDisplayDatas!.RankingData!.LastOrder;
        }
    }

    /// <summary>Tutorials and raids have variants of their own, which look the same.</summary>
    [Fact]
    public void A_league_unlocks_each_card_once()
    {
        var season = new Season(_master, TestDay.Start);
        // Names are compared because variants of a card have other ids but the same name.
        var names = season.CardsOf(2, 3).Select(id => season.Rows<MstCardRecord>().First(card => card.Id == id).Name).ToArray();
        // An empty list would pass the check for distinct names.
        Assert.NotEmpty(names);
        Assert.Distinct(names);
    }

    /// <summary>The card is of rarity N: its levels take 30, 50, 80 points and so on and pay 3, 5, 8 copies.</summary>
    [Theory]
    [InlineData(1, 1, 10, 0)]
    [InlineData(3, 2, 0, 3)]
    [InlineData(10, 3, 20, 8)] // as many as there are in a day
    [InlineData(14, 3, 20, 8)]
    public void Cards_grow_in_mastery(int battles, long level, long points, int copies)
    {
        // The player is put in the second league, since mastery does not grow in the first.
        var (user, state, season) = (Player(league: 2), new PlayerState(), new Season(_master, TestDay.Start));
        // ToArray runs the lazy query and thereby the battles, which must be over before the card
        // is looked at. Other cards of the deck may be paid as well, so just the mouse's copies
        // are kept.
        var given = Enumerable.Range(0, battles).SelectMany(_ => Mastery.Grow(season, user, state, user.Deckes![0]))
            .Where(item => item.ItemId == (int)MstCardEnum.MOUSE).ToArray();
        var card = user.MasteryData!.CardMasteryDatas!.First(card => card.CardId == (long)MstCardEnum.MOUSE);
        // Each battle brings this card 10 points. Ten battles make 100: 30 and 50 of them buy two
        // levels, 20 are left, and 3 + 5 = 8 copies are paid. Fourteen battles give the same, as
        // the last four are over the day's limit.
        Assert.Equal((level, points, copies), (card.MasteryLevel, card.CrntMasteryPoint, given.Sum(item => item.ItemCount)));
        Assert.Equal(Math.Max(0, 10 - battles), user.MasteryData.TodaysRemainCnt);

        // The day turns between 16 and 17 hours after the start. Refresh must leave the counter
        // alone before that and set it back to 10 after it.
        Mastery.Refresh(new Season(_master, TestDay.Start.AddHours(16)), user, state);
        Assert.Equal(Math.Max(0, 10 - battles), user.MasteryData.TodaysRemainCnt); // players log in anew an hour later
        Mastery.Refresh(new Season(_master, TestDay.Start.AddHours(17)), user, state);
        Assert.Equal(10, user.MasteryData.TodaysRemainCnt);
    }

    [Fact]
    public void Rewards_have_their_limits()
    {
        var (user, state, season) = (Player(league: 1), new PlayerState(), new Season(_master, TestDay.Start));
        state.LastBattle = new() { Result = WinState.Win };
        // Of twelve wins, ten bring gold, 200 in all, and five bring a pack.
        var wins = Enumerable.Range(0, 12).SelectMany(_ => BattleRewards.OfBattle(season, user, state)).ToArray();
        Assert.Equal((200, 5), (Items.Count(user, MstItemEnum.FREEGOLD), user.CardPacks!.Length));
        Assert.Equal(
            (10, 5),
            (wins.Count(item => item.ItemType == MstItemTypeEnum.ITEM), wins.Count(item => item.ItemType == MstItemTypeEnum.CARDPACK)));
        Assert.True(BattleRewards.GoldOf(season, state)!.AlreadyLimit);

        state.LastBattle.Result = WinState.Lose;
        // A loss can bring a pack in league 1, as the next test shows, but not to this player, who
        // already has five from wins.
        Assert.Empty(BattleRewards.OfBattle(season, user, state));
        Assert.Empty(Mastery.Grow(season, user, state, user.Deckes![0])); // it begins in the second league
    }

    /// <summary>Who has come far needs no comfort.</summary>
    [Theory]
    [InlineData(1, 3)]
    [InlineData(8, 3)]
    [InlineData(9, 0)]
    public void Some_losses_bring_a_pack(int league, int packs)
    {
        var (user, state) = (Player(league), new PlayerState { LastBattle = new() { Result = WinState.Lose } });
        Assert.Equal(packs, Lose(TestDay.Start));
        Assert.Equal(0, BattleRewards.ComfortOf(new(_master, TestDay.Start), user, state)?.GettableCount ?? 0);
        // The packs are cleared before the next day: three kept and three new would make six, and
        // twelve wins in the test above left no more than five.
        user.CardPacks = [];
        Assert.Equal(packs, Lose(TestDay.Start.AddDays(1)));

        // Five losses are more than the three that can pay, so the sum shows the limit as well as
        // the reward.
        int Lose(DateTimeOffset day) =>
            Enumerable.Range(0, 5).Sum(_ => BattleRewards.OfBattle(new(_master, day), user, state).Count);
    }

    /// <summary>Wins can bring the same pack, and clients would show it with the day's limit for losses.</summary>
    [Theory]
    [InlineData(WinState.Win, null)]
    [InlineData(WinState.Draw, null)]
    [InlineData(WinState.Lose, 3L)]
    public async Task Only_losses_tell_how_many_packs_they_can_bring(WinState result, long? packs)
    {
        var device = await Device.Enter(_world);
        var players = _world.Host.Server.Players;
        // The result is written straight into the saved player, so no battle has to be fought
        // before the command asks about it.
        var (user, state) = players.Load(device.UserId);
        state.LastBattle = new() { Result = result };
        players.Save(user, state);
        var reply = await device.Ask<ProtocolCmdAppGetBattleResultResponse>(new ProtocolCmdAppGetBattleResultRequest());
        Assert.Equal(packs, reply.MastersLoseBonusData?.GettableCount);
    }

    /// <summary>Clients show what comes with this tag as the bet's result.</summary>
    [Theory]
    [InlineData(BATTLE_RESULT.Result_HomeWin, "BETCOIN 30")]
    [InlineData(BATTLE_RESULT.Result_VisitorWin, "")]
    [InlineData(BATTLE_RESULT.Result_Draw, "BETTICKET 1")]
    [InlineData(BATTLE_RESULT.Result_None, "BETTICKET 1")] // it broke off
    public void A_bet_without_a_winner_comes_back(BATTLE_RESULT result, string won)
    {
        var battle = result == BATTLE_RESULT.Result_None ? null : new ReplayInfo { BattleResult = (byte)result };
        // The bet is on the home team: its win pays the prize of 30, the visitors' win pays
        // nothing, and a draw or a battle without a replay gives the ticket back.
        var items = Bets.Settle(Player(league: 1), new() { Team = (long)TeamType.TType_Home, Prize = 30 }, battle);
        Assert.Equal(won, string.Join(' ', items.Select(item => $"{(MstItemEnum)item.ItemId} {item.ItemCount}")));
        // The returned ticket needs the tag as much as the prize does. For a lost bet the list is
        // empty and this passes.
        Assert.All(items, item => Assert.Equal(EnumAddType.BetCoin, item.Tag));
    }

    private static UserData Player(int league) => NewPlayer.Create(league);
}
