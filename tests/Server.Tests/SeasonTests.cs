/*
 * Moves a settable clock across the ends of seasons and checks what the server's tables and
 * replies make of it. The constructor puts the clock and 250 starting points into the world's
 * options before xUnit calls InitializeAsync. Some tests build a MasterData from those options and
 * read its rows at chosen times; the others enter a Device, move the clock, log in again and ask
 * for user data, notices or rankings. Win books a finished battle straight on the server, so that
 * a season has something to count.
 */
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using Qel.Shared.Ranking;
using Qel.Shared.User;
using static Qel.Client.App.BtlLogicEnum;

namespace Qel.Server.Tests;

/// <summary>Seasons that follow each other, and the places that players reach in them.</summary>
public sealed class SeasonTests : IAsyncLifetime
{
    private const int Days = 28;

    private readonly World _world = new();
    private readonly Clock _clock = new();

    public SeasonTests() => _world.Options = _world.Options with { Time = _clock, StartPoints = 250 };

    public Task InitializeAsync() => _world.InitializeAsync();

    public Task DisposeAsync() => _world.DisposeAsync();

    [Fact]
    public void One_season_always_runs_and_brings_new_maps()
    {
        // One MasterData serves the whole walk: its rows follow the clock, so moving _clock.Now is
        // enough to see a later season's table.
        var master = new MasterData(_world.Options);
        var last = (Id: 0L, Maps: Array.Empty<int>(), End: default(DateTime));
        // 84 daily steps cross three boundaries, as the last assertion expects, only because the
        // test day lies at least one day into its season: offset 1 plus 83 days is 84, the first
        // day of the third season after it.
        for (var day = 0; day < 3 * Days; day++)
        {
            _clock.Now = TestDay.Start.AddDays(day);
            var season = master.Rows<MstLeagueSeasonBaseRecord>().Single(row => row.Start <= _clock.Now && _clock.Now < row.End);
            var maps = MapsAt(master, _clock.Now, 250);
            Assert.Equal(3, maps.Distinct().Count());
            // The number of finished seasons stays the same on each day, so the table has to drop
            // its oldest season whenever another one ends.
            Assert.Equal(SeasonCalendar.PastSeasons, master.Rows<MstLeagueSeasonBaseRecord>().Count(row => row.End <= _clock.Now));
            if (season.Id != last.Id && last.Id > 0)
            {
                Assert.Equal((last.Id + 1, last.End), (season.Id, season.Start));
                Assert.Empty(maps.Intersect(last.Maps));
            }
            last = (season.Id, maps, season.End);
        }
        Assert.Equal(SeasonCalendar.NumberAt(TestDay.Start) + 3, last.Id);
    }

    [Fact]
    public void A_clock_can_be_set_to_the_end_of_a_season()
    {
        // ToSeasonEnd gives the shift that leaves five minutes of the season: four minutes later
        // it still runs, and after five the next has begun, as the end is exclusive.
        var late = TestDay.Start + ServerOptions.ToSeasonEnd(TimeSpan.FromMinutes(5), TestDay.Start);
        Assert.Equal(SeasonCalendar.NumberAt(TestDay.Start), SeasonCalendar.NumberAt(late.AddMinutes(4)));
        Assert.Equal(SeasonCalendar.NumberAt(TestDay.Start) + 1, SeasonCalendar.NumberAt(late.AddMinutes(5)));
    }

    /// <summary>Neither takes the other's place on the button that leads into battle.</summary>
    [Fact]
    public void One_week_of_a_season_brings_more_gold_and_another_more_mastery()
    {
        var master = new MasterData(_world.Options);
        var first = SeasonCalendar.StartOf(SeasonCalendar.NumberAt(TestDay.Start));
        // Select is lazy, so the clock moves only while string.Concat reads the letters; each day
        // sets it before its own Season is built.
        var weeks = Enumerable.Range(0, Days).Select(day =>
        {
            _clock.Now = first.AddDays(day).AddHours(1);
            var season = new Season(master, _clock.Now);
            // A row that is not the default marks a bonus. A day with both would give '!' and
            // spoil the expected string, in which mastery has days 7 to 13 and gold days 21 to 27,
            // counted from 0.
            return (season.BattleReward!.IsDefault == 0, season.Mastery!.IsDefault == MstBoolEnum.False) switch
            {
                (true, false) => 'G',
                (false, true) => 'M',
                (true, true) => '!',
                _ => '-',
            };
        });
        Assert.Equal("-------MMMMMMM-------GGGGGGG", string.Concat(weeks));
    }

    /// <summary>A simulation's table that changes would outdate every replay.</summary>
    [Fact]
    public void New_seasons_leave_replays_as_they_are()
    {
        var master = new MasterData(_world.Options);
        var (version, logic) = (master.Version, master.LogicMasterHash);
        _clock.Now = TestDay.Start.AddDays(Days);
        Assert.NotEqual(version, master.Version);
        Assert.Equal(logic, master.LogicMasterHash);
    }

    /// <summary>The last week of a season brings more gold.</summary>
    [Fact]
    public async Task Each_occasion_is_told_under_an_id_of_its_own()
    {
        var device = await Device.Enter(_world);
        var told = new List<(long Id, NotificationType Type)>();
        // Eight weeks are two season lengths, so each of the two notice types is expected under
        // two ids. A notice told again under its old id disappears in Distinct; a fresh id for the
        // same occasion would raise a count above 2.
        for (var week = 0; week < 8; week++)
        {
            _clock.Now = TestDay.Start.AddDays(7 * week);
            await device.LogIn();
            var reply = await device.Ask<ProtocolCmdAppGetNotificationResponse>(
                new ProtocolCmdAppGetNotificationRequest { LanguageType = LanguageType.English });
            Assert.All(reply.NotificationList!, notice => Assert.All(
                $"{notice.Title}{notice.Message}", letter => Assert.True(char.IsAscii(letter))));
            told.AddRange(reply.NotificationList!.Select(notice => (notice.NotificationId, notice.NotificationType)));
        }
        Assert.Equal([2, 2], told.Distinct().GroupBy(notice => notice.Type).OrderBy(type => type.Key).Select(type => type.Count()));
    }

    [Fact]
    public async Task Somebody_who_plays_alone_has_a_place_in_three_seasons()
    {
        var device = await Device.Enter(_world);
        var first = SeasonCalendar.NumberAt(TestDay.Start);
        for (var season = first; season < first + 3; season++)
        {
            _clock.Now = SeasonCalendar.StartOf(season).AddDays(1);
            await device.LogIn();
            var start = await device.Ask<ProtocolCmdAppUserDataResponse>(new ProtocolCmdAppUserDataRequest());
            // In the first round no season has ended for this player, so the reward data is null,
            // and the comparison of null with 0 in the next assertion is false as well.
            Assert.Equal(season == first ? null : season - 1, start.MastersRewardDisplayDatas?.SeasonId);
            Assert.Equal(season > first, start.MastersRewardDisplayDatas?.RankingData?.LastOrder > 0);
            Assert.Empty((await Ask(device, season, LeagueRankingType.SummaryMine)).RankingOrders!);

            Win(device.UserId);
            var home = (await Ask(device, season, LeagueRankingType.Home)).RankingOrders!;
            var place = home.FindIndex(order => order.UserId == device.UserId);
            Assert.Equal(10, home.Count);
            // One win must not reach the top: place - 1 is used as an index and throws if the
            // player comes first or is missing from the list.
            Assert.InRange(home[place - 1].Score - home[place].Score, 1, 100); // a few wins away
            var own = await Ask(device, season, LeagueRankingType.SummaryMine);
            Assert.Equal(home[place].Order, own.RankingOrders!.Single(order => order.UserId == device.UserId).Order);
            Assert.Equal(
                own.RankingOrders!.Select(order => order.UserId),
                own.DisplayDataCaches!.Select(data => Records.Unpack<DisplayData>(data)!.UserId));
        }

        for (var season = first; season < first + 2; season++)
        {
            var reply = await Ask(device, season, LeagueRankingType.SummaryPast);
            var past = Records.Unpack<RankerRankingDisplayData[]>(reply.RankerDisplayDataCache)!;
            Assert.All(past, entry => Assert.Equal(8, entry.LastDeckData!.Cards!.Length));
            // The cast keeps the fraction: computers must have 20 to 30 points for each win on
            // average, and a whole-number division would let 30.9 pass as 30.
            Assert.All(
                past.Where(entry => entry.UserId != device.UserId),
                computer => Assert.InRange((double)computer.Score / computer.WinCnt, 20, 30));
            Assert.Equal(1, past.Single(entry => entry.UserId == device.UserId).WinCnt);
        }
        Assert.Empty((await Ask(device, first + 3, LeagueRankingType.SummaryAll)).RankingOrders!);

        _clock.Now = TestDay.Start; // nothing ends twice
        await device.LogIn();
        Assert.Null((await device.Ask<ProtocolCmdAppUserDataResponse>(new ProtocolCmdAppUserDataRequest())).MastersRewardDisplayDatas);
        Assert.Empty(_world.Faults);
    }

    /// <summary>Clients lead their players through the title into a new day, and tell only there what it has brought.</summary>
    [Fact]
    public async Task Who_still_plays_at_the_end_of_a_season_hears_of_it_at_the_next_login()
    {
        // Five seconds remain when the player lines up; the ten added below leave the clock five
        // seconds into the next season, with the player still waiting.
        _clock.Now = SeasonCalendar.StartOf(SeasonCalendar.NumberAt(TestDay.Start) + 1).AddSeconds(-5);
        var device = await Device.Enter(_world);
        var points = (await device.Fetch()).DisplayData!.Point;
        Assert.Equal(1, await LineUp());
        _clock.Now = _clock.Now.AddSeconds(10);
        Assert.Equal((int)AppResCode.MatchingTimedOut, (await device.Ask<ProtocolCmdAppGetMatchingResponse>(
            new ProtocolCmdAppGetMatchingRequest())).ResCode);
        Win(device.UserId); // this battle was on already
        // Without a login the late win shows in the points, but the season's end, the login bonus
        // and the rewards are held back, and a new battle is refused.
        var late = await Get();
        Assert.True(late.UserData!.DisplayData!.Point > points);
        Assert.Equal((null, 0, 0), (late.MastersRewardDisplayDatas, late.LoginBonusData!.Count, late.Rewards!.Count));
        Assert.Equal((int)AppResCode.MastersClosed, await LineUp());

        await device.LogIn();
        var told = await Get();
        // The late win still counts for the old season: its closing points equal those shown after
        // that battle, not the ones from before it.
        Assert.Equal(late.UserData.DisplayData.Point, told.MastersRewardDisplayDatas!.SeasonData!.LastLeaguePoint);
        Assert.True(told.MastersRewardDisplayDatas.RankingData!.LastOrder > 0);
        Assert.NotEmpty(told.LoginBonusData!);
        Assert.Equal(1, await LineUp());

        Task<ProtocolCmdAppUserDataResponse> Get() => device.Ask<ProtocolCmdAppUserDataResponse>(new ProtocolCmdAppUserDataRequest());

        async Task<int> LineUp() => (await device.Ask<ProtocolCmdAppBattleEntryResponse>(
            new ProtocolCmdAppBattleEntryRequest { Mode = 1, CurrentDeckId = 1 })).ResCode;
    }

    [Theory]
    [InlineData(28)]
    [InlineData(28, 56)] // each of them is closed
    public async Task A_season_that_only_a_wrong_clock_had_ended_goes_on_and_pays_once(params int[] wrongDays)
    {
        var (device, rewards) = (await Device.Enter(_world), new List<int>());
        var points = (await device.Fetch()).DisplayData!.Point;
        // For 28 and 56 the clock visits days 28, 56, 0 and 28. Only at day 0 must the points be
        // back at their first value, with no season's end to report.
        foreach (var (days, isSame) in wrongDays.Select(days => (days, false)).Append((0, true)).Append((28, false)))
        {
            _clock.Now = TestDay.Start.AddDays(days);
            await device.LogIn();
            var reply = await device.Ask<ProtocolCmdAppUserDataResponse>(new ProtocolCmdAppUserDataRequest());
            Assert.Equal(isSame, reply.UserData!.DisplayData!.Point == points);
            Assert.Equal(isSame, reply.MastersRewardDisplayDatas is null);
            rewards.Add(reply.Rewards!.Count(reward => reward.Tag == EnumAddType.SeasonReward));
        }

        // The first end pays. The last two visits, back at day 0 and at day 28 again, must pay
        // nothing; what day 56 pays in between is left open.
        Assert.True(rewards[0] > 0 && rewards[^2..] is [0, 0], string.Join(' ', rewards));
    }

    /// <summary>A wrong clock had closed it when it had hardly begun.</summary>
    [Fact]
    public async Task A_season_still_pays_for_the_leagues_that_the_player_rose_in_it()
    {
        var (device, gold) = (await Device.Enter(_world), new List<long>());
        await device.Fetch();
        // Day 28 ends the first season and day 56 the second. The clock then goes back to 0 and on
        // to 28, where the second season runs again and the player can still rise.
        foreach (var days in new[] { 28, 56, 0, 28 })
            await EndSeason(days);
        var (user, state) = _world.Host.Server.Players.Load(device.UserId);
        (user.DisplayData!.Point, user.DisplayData.LeagueId) = (1000, 6);
        _world.Host.Server.Players.Save(user, state);
        await EndSeason(56);

        // gold[1] is what the second season paid at its early end, and gold[4] what it pays after
        // the rise. Together they must make 6 * 200 = 1200, so the later payment is only the
        // difference.
        Assert.Equal(6 * 200, gold[1] + gold[4]); // what the sixth league brings
        Assert.True(gold is [> 0, > 0, 0, 0, > 0], string.Join(' ', gold));

        async Task EndSeason(int days)
        {
            _clock.Now = TestDay.Start.AddDays(days);
            await device.LogIn();
            var reply = await device.Ask<ProtocolCmdAppUserDataResponse>(new ProtocolCmdAppUserDataRequest());
            // Only free gold among the season's rewards is summed; a visit without any adds 0,
            // which keeps the indexes of the list in step with the visits.
            gold.Add(reply.Rewards!.Where(reward => (reward.Tag, reward.ItemId) == (EnumAddType.SeasonReward, (int)MstItemEnum.FREEGOLD))
                .Sum(reward => reward.ItemCount));
        }
    }

    [Fact]
    public async Task A_clock_that_was_slow_for_a_while_takes_no_points()
    {
        var device = await Device.Enter(_world);
        var points = (await device.Fetch()).DisplayData!.Point;
        // Only the second visit wins points. The clock then falls back to day 0 and returns to 28,
        // where the total with those 40 has to be found again.
        foreach (var (days, won) in new[] { (28, 0), (28, 40), (0, 0), (28, 0) })
        {
            _clock.Now = TestDay.Start.AddDays(days);
            await device.LogIn();
            await device.Fetch();
            var (user, state) = _world.Host.Server.Players.Load(device.UserId);
            (user.DisplayData!.Point, points) = (user.DisplayData.Point + won, won > 0 ? user.DisplayData.Point + won : points);
            _world.Host.Server.Players.Save(user, state);
        }

        Assert.Equal(points, (await device.Fetch()).DisplayData!.Point);
    }

    /// <summary>A league battle against a computer, won at once.</summary>
    private void Win(long userId)
    {
        var (server, dice) = (_world.Host.Server, new Random(1));
        var (user, _) = server.Players.Load(userId);
        var computer = server.Computers.Enter(server.Computers.Of(1)[0], default, dice);
        // No battle is played: the plan names both sides, with the player as home, and Book
        // records the result at once. Its time is server.Now, so the clock has to be set before
        // Win is called.
        var plan = new BattlePlan(
            server.StoredBattles.NextId(), BattleType.Masters, 10101, 1, server.Now,
            Combatant.Deal(user.DisplayData!, user.Deckes![0], dice),
            computer);
        var nothing = new BattleFeats(0, 0, 0, []);
        BattleResults.Book(
            server, plan,
            new(BATTLE_RESULT.Result_HomeWin, 0, 2, TimeSpan.FromMinutes(2), TeamType.TType_Home, nothing, nothing, 0),
            default);
    }

    /// <summary>
    /// Finds the one rule period that holds at the given time, then passes only the map rules with
    /// its id to GetLeagueMapList. Single throws if no period or more than one fits.
    /// </summary>
    private static int[] MapsAt(MasterData master, DateTime time, long points)
    {
        var rules = master.Rows<MstLeagueMapRuleBaseRecord>().Single(row => row.Start <= time && time < row.End);
        return new BattleCommonUtils().GetLeagueMapList(
            points,
            [.. master.Rows<MstLeagueMatchGroupPtRecord>()],
            [.. master.Rows<MstLeagueMapRuleRecord>().Where(row => row.Id == rules.Id)]);
    }

    private static Task<ProtocolCmdAppLeagueGetRankingDataResponse> Ask(Device device, long season, LeagueRankingType type) =>
        device.Ask<ProtocolCmdAppLeagueGetRankingDataResponse>(
            new ProtocolCmdAppLeagueGetRankingDataRequest { SeasonId = season, Type = type });
}
