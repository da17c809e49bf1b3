/*
 * Checks how missions are counted, listed and paid, how nice plays climb their levels, and how
 * events and sheets come and go. Most tests work on one player and state in memory; Today and
 * Missions are built anew at each use, so what lasts between two calls lies in those two objects,
 * and moving the clock is enough to change the day. One test claims through the server and
 * restarts it. Welcome is what a visit begins with: it brings the missions up to date and turns
 * forgotten rewards into presents.
 */
using Qel.Content.Master;
using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.MissionDef;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using Qel.Shared.User;
using static Qel.Shared.Constants.MissionDef.MissionClearStatus;
using static Qel.Shared.Master.MstMissionClearTypeEnum;

namespace Qel.Server.Tests;

/// <summary>What missions count and pay.</summary>
public sealed class MissionTests : IAsyncLifetime
{
    private readonly World _world = new();
    private readonly Clock _clock = new();
    private readonly MasterData _master;
    private readonly UserData _user = NewPlayer.Create();
    private readonly PlayerState _state = new() { Tutorial = TutorialStep.Complete };

    public MissionTests()
    {
        // The options are set before the tables are read from them and before the world starts.
        _world.Options = _world.Options with { Time = _clock, SheetDay = 7 };
        _master = new MasterData(_world.Options);
    }

    private Season Today => new(_master, _clock.Now);

    /// <summary>
    /// A new object at each use, so a count must be written to the user or the state to be seen by
    /// the next call.
    /// </summary>
    private Missions Missions => new(Today, _user, _state);

    public Task InitializeAsync() => _world.InitializeAsync();

    public Task DisposeAsync() => _world.DisposeAsync();

    [Fact]
    public void The_next_goal_of_a_chain_comes_when_the_last_one_is_paid()
    {
        var goals = _master.Rows<MstMissionRecord>()
            .Where(row => row.ClearType == (long)Wins && row.Category == (int)MstMissionCategoryTypeEnum.Normal)
            .Select(row => row.Id).ToArray();
        Assert.Equal((goals[0], Inprogress, 0), Next());
        Missions.Count(Wins, 2);
        // All goals of the chain are claimed at once, here and below; those not yet reached are
        // passed over.
        Assert.Empty(Missions.Claim(goals));

        Missions.Count(Wins, 5);
        // 2 + 5 = 7 wins are counted, but the goal is 3 and the list shows no more than that.
        Assert.Equal((goals[0], Clear, 3), Next());
        Assert.Equal([MstItemTypeEnum.ITEM, MstItemTypeEnum.ACHIEVE], Missions.Claim(goals).Select(item => item.ItemType));
        // The next goal starts from all 7 wins, not from 0 and not from the 4 left over.
        Assert.Equal((goals[1], Inprogress, 7), Next());
        Assert.Empty(Missions.Claim(goals));

        (long, MissionClearStatus, int) Next()
        {
            // Single also checks that the chain never lists two goals at once.
            var next = Missions.Listed.Single(mission => goals.Contains(mission.MissionId));
            return (next.MissionId, (MissionClearStatus)next.Status, next.Cnt);
        }
    }

    [Fact]
    public void A_given_deck_counts_only_as_a_whole()
    {
        var model = _master.Rows<MstMissionDeckConditionRecord>().Single();
        long[] cards =
        [
            model.CardId0, model.CardId1, model.CardId2, model.CardId3,
            model.CardId4, model.CardId5, model.CardId6, model.CardId7,
        ];
        _state.LastBattle = new();
        // Seven of the eight cards and a stranger count nothing.
        Assert.Equal(0, CountWith([.. cards[..7], (long)MstCardEnum.ALICE]));
        // The order of the cards does not matter. The count adds up over battles, so the 1 belongs
        // to this deck alone.
        Assert.Equal(1, CountWith([.. cards.Reverse()]));

        int CountWith(long[] deck)
        {
            BattleMissions.Book(
                Today, _user, _state,
                new() { Cards = [.. deck.Select(id => new CardData { CardId = id })] },
                new(0, 0, 0, []));
            return Missions.Listed.Single(mission => _master.Rows<MstMissionRecord>()
                .First(row => row.Id == mission.MissionId).ClearType == (long)Deck).Cnt;
        }
    }

    /// <summary>All at once, as players do; and after the program has died before it got the answer.</summary>
    [Fact]
    public async Task Everything_is_paid_once()
    {
        var device = await Device.Enter(_world);
        var before = await device.Fetch();
        var list = await List();
        // Missions of the sheet come in a list of their own but are claimed by id with the others,
        // in one command.
        var ready = list.MissionDataList!.Concat(list.TearoffDataList!.Single().MissionDatas!)
            .Where(mission => mission.Status == (int)Clear)
            .Select(mission => mission.MissionId).ToArray();
        // Guards the rest of the test, which would say little with few or no missions to claim.
        Assert.InRange(ready.Length, 20, 40);

        var claimed = await Claim(ready);
        Assert.Equal(1, claimed.ResCode);
        // Order sorts by the enum's values. The three tags stand for missions, the sheet's
        // missions, and the steps reached by their number.
        Assert.Equal(
            [EnumAddType.Mission, EnumAddType.TearoffReward, EnumAddType.TearoffCountReward],
            claimed.DirectionData!.Select(item => item.Tag).Distinct().Order());
        // Rewards for the same item are added up first, since several missions may pay it.
        Assert.All(
            claimed.DirectionData!.Where(item => item.ItemType == MstItemTypeEnum.ITEM).GroupBy(item => (MstItemEnum)item.ItemId),
            items => Assert.Equal(
                Items.Count(before, items.Key) + items.Sum(item => item.ItemCount),
                Items.Count(claimed.UserData!, items.Key)));

        // The restart drops what was held in memory, so the second claim can be refused just by
        // what was saved.
        await _world.Restart(() => _world.Options = _world.Options with { SheetDay = null });
        await device.LogIn();
        Assert.NotEqual(1, (await Claim(ready)).ResCode);
        Assert.Equal(claimed.UserData!.Items!.Sum(item => item.ItemCount), (await device.Fetch()).Items!.Sum(item => item.ItemCount));
        var sheet = (await List()).TearoffDataList!.Single();
        // The sheet's own counter must agree with the missions marked as paid.
        Assert.Equal(sheet.MissionDatas!.Count(mission => mission.Status == (int)Gotreward), sheet.CompletedCount);
        Assert.Empty(_world.Faults);

        Task<ProtocolCmdAppGetMissionListResponse> List() =>
            device.Ask<ProtocolCmdAppGetMissionListResponse>(new ProtocolCmdAppGetMissionListRequest());

        Task<ProtocolCmdAppGetMissionRewardResponse> Claim(long[] missions) =>
            device.Ask<ProtocolCmdAppGetMissionRewardResponse>(new ProtocolCmdAppGetMissionRewardRequest { MissionIds = missions });
    }

    [Fact]
    public void A_card_climbs_its_ladder_of_nice_plays_as_far_as_its_level_lets_it()
    {
        var card = _user.Cards![0];
        var goals = new NicePlayGoals(Today, _user, _state);
        // Each card has one entry, whatever its level.
        Assert.Equal(_user.Cards.Length, goals.All.Count);
        Assert.Null(goals.Claim(card.CardId, 1));

        goals.Count(card.CardId, 1, 3);
        Assert.Equal((1, 1, NicePlayRewardState.Achievement), Now()); // it stops at the goal: a higher count looks unfinished
        Assert.Single(goals.Claim(card.CardId, 1)!);
        goals.Count(card.CardId, 1, 3);
        // The next level is open but does not count yet, as the card's own level is too low: three
        // more plays leave it at 0.
        Assert.Equal((2, 0, NicePlayRewardState.Challenging), Now());

        // The level is raised on the user's card, and the goals made earlier go by it from now on.
        card.Level = 9;
        for (var level = 2; level <= 5; level++)
        {
            goals.Count(card.CardId, 1, 200);
            Assert.Single(goals.Claim(card.CardId, 1)!);
        }

        // The last goal is 100, so the 200 plays stop there. Once it is paid there is no further
        // level, and a claim gives null.
        Assert.Equal((5, 100, NicePlayRewardState.Received), Now());
        Assert.Null(goals.Claim(card.CardId, 1));

        (int, long, NicePlayRewardState) Now() =>
            goals.All.Single(play => play.CardId == card.CardId) is var play ? (play.NicePlayLevel, play.CrntCount, play.State) : default;
    }

    /// <summary>A player who comes on most days, does something, and claims it or forgets to.</summary>
    [Fact]
    public void Events_and_sheets_come_and_go_all_year_and_nothing_reached_is_lost()
    {
        var (dice, sheets, events) = (new Random(5), new HashSet<DateTimeOffset>(), new HashSet<(long, DateTime)>());
        var (ready, done, forgotten) = (Array.Empty<long>(), 0L, 0);
        for (var day = 0; day < 365; day++, _clock.Now = _clock.Now.AddDays(1))
        {
            if (dice.Next(4) == 0)
                continue;

            Missions.Welcome(new Presents(Today, _user, _state));
            // Nothing but Welcome has happened since the last visit's end, so a mission that was
            // ready then and is not now has expired. Welcome must run first, or none would be
            // missing.
            forgotten += CountForgotten(ready.Except(Ready()), done);
            // Present ids go up by one, so the last id is also the number of presents given so
            // far.
            Assert.Equal(forgotten, _state.LastPresentId);

            foreach (var type in Enum.GetValues<MstMissionClearTypeEnum>())
                Missions.Count(type, dice.Next(4));
            // On about one visit in five everything ready is claimed; on the others it is left,
            // and may expire.
            foreach (var mission in dice.Next(5) == 0 ? Ready() : [])
                Assert.NotEmpty(Missions.Claim([mission]));

            (ready, done) = (Ready(), Missions.Sheets.Sum(sheet => sheet.CompletedCount));
            // A sheet is known by its end, and an event by its group and start, since the same
            // group comes again.
            sheets.UnionWith(Missions.Sheets.Select(sheet => sheet.LimitDateTime));
            events.UnionWith(Missions.Listed.Select(RowOf)
                .Where(row => row.EventMissionGroup > 0)
                .Select(row => (row.EventMissionGroup, row.StartTime)));
            // A sheet that is listed is not over yet and has 14 days left at most.
            Assert.All(Missions.Sheets, sheet => Assert.InRange(
                sheet.LimitDateTime - Today.Time, TimeSpan.FromTicks(1), TimeSpan.FromDays(14)));
        }

        Assert.InRange(sheets.Count, 12, 14);
        Assert.InRange(events.Count, 25, 28);
        Assert.InRange(forgotten, 24, int.MaxValue); // two a month
    }

    [Theory]
    [InlineData(-3)] // within the sheet
    [InlineData(40)] // another sheet has begun meanwhile, and the events have come again
    public void Nothing_is_paid_twice_when_the_clock_is_right_again(int wrongDays)
    {
        // The visit on the first day starts the sheet and events that the wrong clock must not
        // disturb.
        var presents = new Presents(Today, _user, _state);
        Missions.Welcome(presents);
        _clock.Now = _clock.Now.AddDays(6);
        ReachAll();
        var (claimed, sheet) = (Ready(), Missions.Sheets.Single().LimitDateTime);
        Assert.NotEmpty(Missions.Claim(claimed));

        // From day 6 the clock goes to day 3 or day 46, a visit is made there, and then it goes
        // back to day 6 for another.
        _clock.Now = _clock.Now.AddDays(wrongDays);
        Missions.Welcome(presents);
        _clock.Now = _clock.Now.AddDays(-wrongDays);
        Missions.Welcome(presents);
        // The same end means the same sheet, not a new one with fresh missions.
        Assert.Equal(sheet, Missions.Sheets.Single().LimitDateTime);
        ReachAll();
        Assert.Empty(Missions.Claim(claimed));
        // All that was ready had been claimed, so the trip to the wrong day must not have made
        // presents either.
        Assert.Equal(0, _state.LastPresentId);

        void ReachAll() => Array.ForEach(Enum.GetValues<MstMissionClearTypeEnum>(), type => Missions.Count(type, 100));
    }

    /// <summary>The rewards of missions that are over, and of the sheet's steps that they would have reached.</summary>
    private int CountForgotten(IEnumerable<long> missions, long done)
    {
        var ofSheet = missions.Count(mission => _master.Rows<MstTearoffMissionRecord>().Any(entry => entry.MissionId == mission));
        // Each forgotten mission is one present. Those of the sheet also move its count on: with 4
        // done and 3 forgotten, the steps at 5, 6 and 7 are due as well.
        return missions.Count()
            + _master.Rows<MstTearoffMissionRewardRecord>().Count(step => step.CompleteCnt > done && step.CompleteCnt <= done + ofSheet);
    }

    /// <summary>Those that are there only for some time.</summary>
    private long[] Ready() =>
    [
        .. from mission in Missions.All
           where mission.Status == (int)Clear && RowOf(mission).Category != (int)MstMissionCategoryTypeEnum.Normal
           select mission.MissionId,
    ];

    private MstMissionRecord RowOf(MissionData mission) => _master.Rows<MstMissionRecord>().First(row => row.Id == mission.MissionId);
}
