/*
 * Plays rival seasons against a server whose clock the tests set by hand. A test enters a player
 * on a day of the season, moves the clock, and compares the server's answers with what should hold
 * at that hour. Most battles are not fought: Book hands a finished outcome to the server, and the
 * next request or the stored state shows what became of it. Calendar day 1 is for checking in, so
 * battle day n falls on calendar day n + 1, and the ranking is out on day 7.
 */
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using Qel.Shared.User;
using static Qel.Client.App.BtlLogicEnum;

namespace Qel.Server.Tests;

/// <summary>Seasons of rivals, from the entry to the rewards.</summary>
public sealed class RivalTests : IAsyncLifetime
{
    /// <summary>
    /// These three set how much the random tests cover: 4 players times 10 seasons times 5 days
    /// make 200 played days.
    /// </summary>
    private const int Players = 4;
    private const int Seasons = 10;
    private const int Drafts = 10_000;

    /// <summary>
    /// The season after the one that contains TestDay.Start, so that its first day still lies ahead
    /// of that moment.
    /// </summary>
    private static readonly long _season = RivalCalendar.NumberAt(TestDay.Start) + 1;

    private readonly World _world = new();
    private readonly Clock _clock = new();

    /// <summary>
    /// The clock has to be in the options before InitializeAsync starts the world, and the
    /// constructor runs first. The 450 points give a newcomer the league he needs for rivals.
    /// </summary>
    public RivalTests() => _world.Options = _world.Options with { Time = _clock, StartPoints = 450 };

    private GameServer Server => _world.Host.Server;

    public Task InitializeAsync() => _world.InitializeAsync();

    public Task DisposeAsync() => _world.DisposeAsync();

    /// <summary>
    /// Follows one player through the whole season: check-in, grouping, five battle days, the
    /// ranking and the quiet days after it. The steps build on each other and the clock only moves
    /// forward.
    /// </summary>
    [Fact]
    public async Task A_season_takes_its_course()
    {
        var device = await EnterAt(1, 0);
        Assert.Equal((1, false), await Asked(device));
        // A league battle on the first day is what completes the entry; until then the answer is a
        // success with IsEntryComplete false.
        Book(device.UserId, BattleType.Masters, BATTLE_RESULT.Result_HomeWin);
        Assert.Equal((1, true), await Asked(device));
        Assert.Equal((int)AppResCode.RivalNowCheckActivePeriod, await TryFight(device));

        await MoveTo(device, 1, 23.5);
        Assert.Equal((int)AppResCode.RivalNowGroupingCalc, (await Get(device)).ResCode);

        for (var day = 1; day <= 5; day++)
        {
            // Battle day 1 is calendar day 2, hence the day + 1 here and below.
            await MoveTo(device, day + 1, 12);
            var data = (await Get(device)).Data!;
            Assert.Equal(day, data.DayIdx);
            Assert.Equal(8, data.UserList!.Select(member => Records.Unpack<DisplayData>(member.DisplayCache)!.UserName).Distinct().Count());
            Assert.Equal(8, data.UserList!.Select(member => Records.Unpack<DisplayData>(member.DisplayCache)!.IconId).Distinct().Count());
            // Earlier days have a record each, while today's appears with its first battle: none
            // on day 1, four on day 5.
            Assert.Equal(day - 1, data.RecordList!.Length);
            if (day == 1)
                Assert.Equal(0, data.UserList!.Single(member => member.UserId == device.UserId).Order);
            // Three wins use up the day, so the fourth entry is refused at noon for the limit and
            // at half past eleven for the hour.
            for (var battle = 0; battle < 3; battle++)
                Book(device.UserId, BattleType.Rival, BATTLE_RESULT.Result_HomeWin);
            Assert.Equal((int)AppResCode.RivalLimitBattlePerDay, await TryFight(device));

            await MoveTo(device, day + 1, 23.5);
            Assert.Equal((int)AppResCode.RivalClosed, await TryFight(device));
            // After the last battle day the data itself is withheld while the ranking is worked
            // out; on the other evenings it can still be read.
            Assert.Equal(day == 5 ? (int)AppResCode.RivalNowRankingCalc : 1, (await Get(device)).ResCode);
        }

        await MoveTo(device, 7, 5);
        // Counted now and again on day 14, to show that later visits do not pay the same rewards
        // twice.
        var presents = (await Presents(device)).Length;
        var end = await Get(device);
        Assert.Equal((_season, 1), (end.RivalSeasonId, end.Data!.UserList!.Single(member => member.UserId == device.UserId).Order));
        Assert.True(presents >= 4, $"{presents} presents for the first place");
        await MoveTo(device, 14, 5);
        Assert.Equal(presents, (await Presents(device)).Length);
        Assert.Equal(_season, (await Get(device)).RivalSeasonId);

        var late = await Enter();
        Assert.Equal((int)AppResCode.RivalNotJoinPastSeason, (await Get(late)).ResCode);
        Assert.Empty(_world.Faults);

        // The var pattern matches whatever comes, so the default after the colon is never
        // returned.
        async Task<(int, bool)> Asked(Device who) => await Get(who) is var reply ? (reply.ResCode, reply.IsEntryComplete) : default;
    }

    /// <summary>A late comer takes the place of a computer, and the ninth begins a group of his own.</summary>
    [Fact]
    public async Task People_fill_a_group()
    {
        var people = new List<Device> { await EnterAt(2, 1) };
        // With the first player this makes nine, one more than a group holds.
        for (var i = 0; i < 8; i++)
            people.Add(await Enter());
        var groups = new List<RivalLeagueUserData>();
        foreach (var person in people)
            groups.Add((await Get(person)).Data!);
        // GroupBy keeps the order of first appearance, so the full group comes first and the ninth
        // player's own group second. That one still shows eight members, because computers fill
        // the other seven places.
        Assert.Equal([8, 1], groups.GroupBy(group => group.GroupId).Select(group => group.Count()));
        Assert.All(groups, group => Assert.Equal(8, group.UserList!.Length));
        // The first player's list is asked for again, since the one he got at the start was from
        // before the others came. People stand in it in the order of their coming.
        Assert.Equal(
            people.Take(8).Select(person => person.UserId),
            (await Get(people[0])).Data!.UserList!.Select(member => member.UserId));
    }

    /// <summary>
    /// Until the deck is complete there is no fight, and once it is complete there is no more
    /// picking. The battle must then be dealt from just the picked cards.
    /// </summary>
    [Fact]
    public async Task A_day_with_a_picked_deck_begins_with_picking()
    {
        var device = await EnterAt(DraftDay + 1, 1);
        Assert.Equal((int)AppResCode.RivalNotDeckComplete, await TryFight(device));
        var draft = (await Get(device)).ChoiceDeck!;
        // Card 1 is not among those on offer, and a refused pick leaves the draft as it was.
        Assert.Equal((int)AppResCode.RivalChoiceNotExistListCard, (await Pick(1)).ResCode);
        while (!draft.IsChoiceComplete)
        {
            Assert.Equal(draft.NextChoiceCards!, (await Get(device)).ChoiceDeck!.NextChoiceCards!); // an offer stays
            draft = (await Pick(draft.NextChoiceCards![0])).ChoiceDeck!;
        }
        Assert.Equal((int)AppResCode.RivalAlreadyChoiceDeck, (await Pick(draft.ChoicedDeckData!.Cards![0].CardId)).ResCode);
        // Another try can be bought only after the day's battles, and none has been fought yet.
        Assert.Equal((int)AppResCode.RivalCannotBattleReset, (await Reset(device, MstItemEnum.FREECRYSTAL)).ResCode);

        Assert.Equal(1, await TryFight(device));
        // Nobody is found at the first asking; the opponent is there once the clock has gone on by
        // five seconds.
        Assert.Null((await Ask()).Key);
        _clock.Now += TimeSpan.FromSeconds(5);
        var battle = await Ask();
        Assert.All(battle.Decks!, deck => Assert.All(deck.Cards!, card => Assert.Equal(7, card.Level)));
        // UserIds and Decks run in parallel, so the player's place in one finds his deck in the
        // other. Both sides are sorted because the order of the cards does not matter.
        Assert.Equal(
            draft.ChoicedDeckData.Cards!.Select(card => card.CardId).Order(),
            battle.Decks![Array.IndexOf(battle.UserIds!, device.UserId)].Cards!.Select(card => card.CardId).Order());
        Assert.Contains(
            battle.UserIds!.Single(id => id != device.UserId),
            (await Get(device)).Data!.UserList!.Select(member => member.UserId));

        Task<ProtocolCmdAppRivalChoiceDeckCardResponse> Pick(long card) =>
            device.Ask<ProtocolCmdAppRivalChoiceDeckCardResponse>(new ProtocolCmdAppRivalChoiceDeckCardRequest { CardId = card });

        Task<ProtocolCmdAppRivalGetMatchingResponse> Ask() =>
            device.Ask<ProtocolCmdAppRivalGetMatchingResponse>(new ProtocolCmdAppRivalGetMatchingRequest());
    }

    /// <summary>
    /// Resetting the day clears its running sum and its list of battles and begins a new draft, but
    /// the high score remains.
    /// </summary>
    [Fact]
    public async Task Another_try_has_its_price_and_keeps_the_best()
    {
        var device = await EnterAt(DraftDay + 1, 1);
        await Get(device);
        // Book goes past the entry, so three battles can be counted although no deck has been
        // picked.
        foreach (var result in new[] { BATTLE_RESULT.Result_HomeWin, BATTLE_RESULT.Result_Draw, BATTLE_RESULT.Result_HomeWin })
            Book(device.UserId, BattleType.Rival, result);
        var fetched = await device.Ask<ProtocolCmdAppRivalGetBattleResultResponse>(new ProtocolCmdAppRivalGetBattleResultRequest());
        Assert.Equal(EnumAddType.RivalThreeBonus, fetched.RewardItems!.Select(item => item.Tag).Distinct().Single());
        Assert.Equal((MstItemTypeEnum.AUTOCARDPACK, 3), (fetched.RewardItems![0].ItemType, fetched.BattleRecord!.SumScoreDetail!.Length));
        var best = fetched.BattleRecord.HighScore;
        // In the first round the running sum is also the best; they part only after a reset.
        Assert.Equal(best, fetched.BattleRecord.SumScore);

        Assert.Equal((int)AppResCode.RivalCannotBattleResetThatItem, (await Reset(device, MstItemEnum.FREEGOLD)).ResCode);
        Assert.Equal((int)AppResCode.RivalCannotBattleResetNotEnoughItem, (await Reset(device, MstItemEnum.FREECRYSTAL)).ResCode);
        Change(device.UserId, user => Items.Give(user, MstItemEnum.FREECRYSTAL, 70, default));
        var again = await Reset(device, MstItemEnum.FREECRYSTAL);
        Assert.False(again.ChoiceDeck!.IsChoiceComplete);
        // Of the 70 crystals 20 are left, which is a price of 50 for a player who had none before.
        Assert.Equal(20, again.UpdatedUserData!.Items!.Single(item => item.ItemId == (int)MstItemEnum.FREECRYSTAL).ItemCount);

        Book(device.UserId, BattleType.Rival, BATTLE_RESULT.Result_VisitorWin);
        var day = (await Get(device)).Data!.RecordList!.Single();
        // The new round has one battle, a loss, and its sum does not push down the best of the
        // first round.
        Assert.Equal((best, 1), (day.HighScore, day.SumScoreDetail!.Length));
    }

    /// <summary>A battle that ends in the pause counts for the day on which its player queued up.</summary>
    [Fact]
    public async Task A_late_end_counts_for_its_day()
    {
        var device = await EnterAt(2, 22.9);
        await Get(device);
        // Queued at 22:54 and over at 23:03, when the answer already speaks of battle day 2. The
        // points must still be found under day 1.
        var entered = _clock.Now;
        await MoveTo(device, 2, 23.05);
        Book(device.UserId, BattleType.Rival, BATTLE_RESULT.Result_HomeWin, entered);
        var data = (await Get(device)).Data!;
        Assert.Equal((2, 1), (data.DayIdx, data.RecordList!.Single(day => day.HighScore > 0).DayIdx));
    }

    /// <summary>
    /// The player is on a bad line in all four battles. The two wins count as usual, the loss
    /// leaves the number at 2, and so the next win is the third and brings the pack.
    /// </summary>
    [Fact]
    public async Task A_pardoned_loss_takes_none_of_the_days_battles()
    {
        var device = await EnterAt(2, 1);
        await Get(device);
        Assert.Equal((1, false), Book(BATTLE_RESULT.Result_HomeWin));
        Assert.Equal((2, false), Book(BATTLE_RESULT.Result_HomeWin));
        Assert.Equal((2, false), Book(BATTLE_RESULT.Result_VisitorWin));
        Assert.Equal((3, true), Book(BATTLE_RESULT.Result_HomeWin));

        (int Battles, bool BringsPack) Book(BATTLE_RESULT result)
        {
            this.Book(device.UserId, BattleType.Rival, result, isOnBadLine: true);
            var battle = Server.Players.Load(device.UserId).State.LastBattle!;
            return (battle.RivalDay!.SumScoreDetail!.Length, battle.Rewards is { Count: > 0 });
        }
    }

    [Fact]
    public async Task Random_seasons_follow_the_rules()
    {
        // EnterAt sets the clock back to the same season for each player. The seed is the player's
        // number, so a failure can be played again.
        for (var player = 1; player <= Players; player++)
            await PlaySeasons(await EnterAt(2, 1), new Random(player));
        Assert.Empty(_world.Faults);
    }

    /// <summary>
    /// One draft is finished again and again with a fixed seed. Each deck must hold eight different
    /// cards, and together the decks must reach more than 60, so that a draw stuck on a few cards
    /// would be noticed.
    /// </summary>
    [Fact]
    public void Random_drafts_never_hold_a_card_twice()
    {
        var (season, dice) = (new Season(Server.MasterData, Server.Now), new Random(7));
        var draft = new RivalDraft(
            season,
            season.Rows<MstRivalDeckRuleRecord>().Single(row => row.Type == MstRivalDeckRuleTypeEnum.CHICE),
            dice);
        var seen = new HashSet<long>();
        for (var i = 0; i < Drafts; i++)
        {
            var deck = draft.Finish();
            Assert.Equal((8, 7), (deck.Cards!.Select(card => card.CardId).Distinct().Count(), deck.Tower!.Level));
            seen.UnionWith(deck.Cards!.Select(card => card.CardId));
        }
        Assert.True(seen.Count > 60, $"only {seen.Count} cards ever come");
    }

    private async Task PlaySeasons(Device device, Random dice)
    {
        for (var season = _season; season < _season + Seasons; season++)
        {
            for (var day = 1; day <= 5; day++)
            {
                // A whole hour from 0 to 22 after the opening, which stays clear of the pause
                // before the next day.
                _clock.Now = RivalCalendar.OpenOf(season, day).AddHours(dice.Next(23));
                await device.LogIn();
                await Get(device);
                var best = 0L;
                // None, one or two rounds, so some days pass without a battle.
                for (var round = dice.Next(3); round > 0; round--)
                {
                    var sum = 0L;
                    for (var battle = 1; battle <= 3; battle++)
                    {
                        // The upper bound is exclusive: this draws one of the three results that
                        // start at Result_HomeWin.
                        Book(
                            device.UserId, BattleType.Rival,
                            (BATTLE_RESULT)dice.Next((int)BATTLE_RESULT.Result_HomeWin, (int)BATTLE_RESULT.Result_HomeWin + 3));
                        var result = Server.Players.Load(device.UserId).State.LastBattle!;
                        sum += result.RivalScore!.SumScore;
                        // The test keeps its own books: sum begins anew with each round, best
                        // lasts for the day. The best may rise in the middle of a round, not just
                        // at its end.
                        best = Math.Max(best, sum);
                        Assert.Equal(
                            (best, sum, battle),
                            (result.RivalDay!.HighScore, result.RivalDay.SumScore, result.RivalDay.SumScoreDetail!.Length));
                        Assert.Equal(battle == 3, result.Rewards is { Count: > 0 });
                    }
                    // Paid for beforehand, so that the reset cannot fail for want of crystals.
                    Change(device.UserId, user => Items.Give(user, MstItemEnum.FREECRYSTAL, 100, default));
                    Assert.Equal(1, (await Reset(device, MstItemEnum.FREECRYSTAL)).ResCode);
                }
                var group = (await Get(device)).Data!;
                var own = group.UserList!.Single(member => member.UserId == device.UserId);
                Assert.Equal(group.RecordList!.Sum(record => record.HighScore), own.Score);
                // Equal scores share a place: 300, 200, 200 and 100 give 1, 2, 2 and 4. An order
                // of 0 stands for no place yet.
                Assert.Equal(own.Order == 0 ? 0 : 1 + group.UserList!.Count(member => member.Score > own.Score), own.Order);
            }
        }
    }

    /// <summary>
    /// The first battle day with a picked deck, counted from 1. If that is day 3, FindIndex gives
    /// 2, this gives 3, and the tests enter on calendar day 4.
    /// </summary>
    private int DraftDay => 1 + Array.FindIndex([1, 2, 3, 4, 5], day => new RivalDay(
        new Season(Server.MasterData, Server.Now), new() { SeasonId = RivalCalendar.NumberAt(_clock.Now) }, day).IsDrafted);

    private async Task<Device> EnterAt(int day, double hours)
    {
        _clock.Now = RivalCalendar.StartOf(_season, day).AddHours(hours);
        return await Enter();
    }

    /// <summary>He is in the third league as soon as he stands at home.</summary>
    private async Task<Device> Enter()
    {
        var device = await Device.Enter(_world);
        await device.Fetch();
        return device;
    }

    /// <summary>
    /// The clock goes first, so that the login and the fetch already happen at the new time.
    /// </summary>
    private async Task MoveTo(Device device, int day, double hours)
    {
        _clock.Now = RivalCalendar.StartOf(_season, day).AddHours(hours);
        await device.LogIn();
        await device.Fetch();
    }

    private static Task<ProtocolCmdAppRivalGetDataResponse> Get(Device device) =>
        device.Ask<ProtocolCmdAppRivalGetDataResponse>(new ProtocolCmdAppRivalGetDataRequest());

    /// <summary>
    /// Gives just the code of the answer, where 1 means that the player has been let in.
    /// </summary>
    private static async Task<int> TryFight(Device device) =>
        (await device.Ask<ProtocolCmdAppRivalBattleEntryResponse>(new ProtocolCmdAppRivalBattleEntryRequest { CurrentDeckId = 1 })).ResCode;

    private static Task<ProtocolCmdAppRivalResetBattleResponse> Reset(Device device, MstItemEnum item) =>
        device.Ask<ProtocolCmdAppRivalResetBattleResponse>(new ProtocolCmdAppRivalResetBattleRequest { ItemId = (long)item });

    /// <summary>
    /// Counts from the stored state after a fresh fetch, and takes only presents with the reward
    /// message, so that others do not blur the comparison.
    /// </summary>
    private async Task<StoredPresent[]> Presents(Device device)
    {
        await device.Fetch();
        return [.. Server.Players.Load(device.UserId).State.Presents!
            .Where(present => present.MessageId == (long)MstMessageEnum.PresentBoxRewardMessage)];
    }

    /// <summary>
    /// Loads, changes and saves in one go. Only the user is handed to the change; the state is
    /// written back as it was loaded.
    /// </summary>
    private void Change(long userId, Action<UserData> change)
    {
        var (user, state) = Server.Players.Load(userId);
        change(user);
        Server.Players.Save(user, state);
    }

    /// <summary>A battle that is over at once, on the player's own side of the field.</summary>
    private void Book(long userId, BattleType type, BATTLE_RESULT result, DateTime? entered = null, bool isOnBadLine = false)
    {
        // The dice have a fixed seed, so the same player with the same deck is dealt alike each
        // time.
        var (user, dice) = (Server.Players.Load(userId).User, new Random(1));
        // The time of queuing up decides the day that a battle counts for; without one given it is
        // now.
        var own = Combatant.Deal(user.DisplayData!, user.Deckes![0], dice) with { Entered = entered ?? Server.Now };
        var plan = new BattlePlan(
            Server.StoredBattles.NextId(), type, 10101, 1, Server.Now, own,
            Server.Computers.Enter(Server.Computers.Of(1)[0], default, dice));
        var nothing = new BattleFeats(0, 0, 0, []);
        var outcome = new BattleOutcome(result, 0, 2, TimeSpan.FromMinutes(2), TeamType.TType_Home, nothing, nothing, 0);
        // The player sits on the home side, so Result_HomeWin is his win and Result_VisitorWin his
        // loss. Being named in OnBadLines is what gets a loss pardoned.
        BattleResults.Book(Server, plan, outcome with { OnBadLines = isOnBadLine ? [userId] : [] }, default);
    }
}
