/*
 * Tests the missions that members take for their team, the points these pay and the trophies that
 * the points bring over a season. The requests run as a game would send them, while Work and Bring
 * put progress straight into the stored player, so that nobody has to play. Both go through
 * Change, which holds the server's lock and saves the result. Time stands in a clock that the
 * tests set by hand to reach the next day, the end of a season or a whole year. Each test builds
 * its own world and mostly begins with EnterTeam.
 */
using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Constants.TeamDef;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using Qel.Shared.User;
using Qel.Shared.UserTeam;

namespace Qel.Server.Tests;

/// <summary>What members do for their team, and the trophies that come of it.</summary>
public sealed class TeamMissionTests : IAsyncLifetime
{
    /// <summary>
    /// So many of everything that any mission taken in these tests is done with it.
    /// </summary>
    private const int Enough = 1000;

    private readonly Clock _clock = new() { Pace = TimeSpan.FromMilliseconds(1) };
    private readonly World _world = new();

    public TeamMissionTests() => _world.Options = _world.Options with
    {
        Time = _clock,
        StartLeague = 3,
        StartGifts = new Dictionary<MstItemEnum, int> { [MstItemEnum.FREEGOLD] = 120 },
    };

    /// <summary>
    /// Made anew at each use, so it follows the clock. A value kept from before a jump in time
    /// would still show the old day.
    /// </summary>
    private Season Today => new(_world.Host.Server.MasterData, _clock.Now);

    public Task InitializeAsync() => _world.InitializeAsync();

    public Task DisposeAsync() => _world.DisposeAsync();

    [Fact]
    public async Task Missions_count_from_when_they_are_taken_and_pay_once()
    {
        var (anna, ben) = await EnterTeam();
        var open = Open(await List(anna));
        Assert.Equal(9, open.Length);
        Assert.Equal(9, open.DistinctBy(mission => mission.TeamMissionID).Count());

        // This work comes before the mission is taken, so the count must still be 0 afterwards.
        Work(anna);
        Assert.Equal(1, await Take(anna, 4));
        Assert.Equal(0, Open(await List(anna))[4].MissionCnt);
        Assert.Equal((int)AppResCode.AlreadyOrderedByMyself, await Take(anna, 4));
        Assert.Equal((int)AppResCode.AlreadyOrderedByMember, await Take(ben, 4));
        Assert.Equal((int)AppResCode.NotMissionOrdered, await GiveBack(ben, 4));
        // The nine missions have the places 0 to 8, so 9 lies just outside.
        Assert.Equal(Dispatch.Refused, await Take(ben, 9));
        Assert.Equal(anna.UserId, Open(await List(ben))[4].UserId);

        Work(anna);
        Assert.True((await GetData(anna)).FooterData!.TeamMissionClearFlag);
        // A finished mission can't be given back any more, not even by the one who did it.
        Assert.Equal((int)AppResCode.NotMissionOrdered, await GiveBack(anna, 4));
        Assert.Equal((int)TeamMissionOrderStatus.Complete, Open(await List(ben))[4].Status);
        // Must be read before the list is asked for, because that request pays the reward;
        // afterwards the difference would be gone.
        var before = Items.Count(await anna.Fetch(), MstItemEnum.FREECRYSTAL);
        var paid = await List(anna);
        var points = paid.ClearTeamMissionData!.Single().ClearPoint;
        Assert.Equal((points, EnumAddType.TeamMissionReward), (paid.RewardList!.Single().ItemCount, paid.RewardList![0].Tag));
        Assert.Equal(before + points, Items.Count(paid.UpdateUserData!, MstItemEnum.FREECRYSTAL));

        var again = await List(anna);
        // The mission was paid with the first list. Now it appears only among the finished ones
        // and brings nothing.
        Assert.Empty(again.ClearTeamMissionData!);
        Assert.Empty(again.RewardList!);
        Assert.Equal(4, again.FinishTeamMissionData!.Single().Idx);
        // The same points stand in the member's record and in the team's trophy, so one payment
        // feeds both.
        Assert.Equal(points, (await anna.Ask<ProtocolCmdAppGetTeamMemberRecordResponse>(
            new ProtocolCmdAppGetTeamMemberRecordRequest())).RecordOrders![0].Score);
        Assert.Equal(points, (await GetData(ben)).TeamData!.BasicData!.Trophy!.DispPoint);
        Assert.Empty(_world.Faults);
    }

    /// <summary>Three a day, in whichever team; what was given back doesn't count.</summary>
    [Fact]
    public async Task A_day_has_three_missions_for_everybody()
    {
        var (anna, ben) = await EnterTeam();
        foreach (var place in new[] { 0, 1, 2 })
            Assert.Equal(1, await Take(ben, place));
        Assert.Equal((int)AppResCode.MissionOrderNumberLimit, await Take(ben, 3));
        // Giving one back frees its share of the day: Ben now holds 1, 2 and 3, and is again at
        // the limit.
        Assert.Equal(1, await GiveBack(ben, 0));
        Assert.Equal(1, await Take(ben, 3));
        Assert.False((await GetData(ben)).FooterData!.CanOrderFlag);

        // Once of everything is too little to finish his missions, so when he leaves the team they
        // are open to others again.
        Work(ben, times: 1);
        await ben.Ask<ProtocolCmdAppTeamLeftResponse>(new ProtocolCmdAppTeamLeftRequest { OtherUserId = ben.UserId });
        Assert.All(Open(await List(anna)), mission => Assert.Equal((int)TeamMissionOrderStatus.Possible, mission.Status));
        await Found(ben);
        // The day's count goes with the player into his new team. If the data were missing, the
        // default (0, 0) would fail the check.
        Assert.Equal((3, 3), await List(ben) is { UpdateUserTeamMissionData: { } user } ? (user.OrderCnt, user.MaxCnt) : default);

        // A day of the game begins at DayStart and not at midnight, so this is the first moment of
        // the next one.
        _clock.Now = _clock.Now.Date.AddDays(1) + Season.DayStart;
        Assert.Equal(0, (await List(ben)).UpdateUserTeamMissionData!.OrderCnt);
        // Yesterday's missions have lapsed, so even plenty of work pays nothing for them.
        Work(ben);
        Assert.Empty((await List(ben)).ClearTeamMissionData!);
        Assert.Empty(_world.Faults);
    }

    [Fact]
    public async Task Each_member_gets_every_trophy_once_if_he_was_there_from_the_start()
    {
        var (anna, ben) = await EnterTeam();
        // 35 points are enough for the first two trophies of this season but not for the third, as
        // the claims below show.
        Bring(anna, 35);
        var trophies = TrophySeason.At(Today)!.Trophies;
        // Anna sees the first trophy she hasn't fetched yet. For Ben, who joined after the
        // founding, the second is shown and isn't due, though the points reach it.
        Assert.Equal((trophies[0].Id, true, 27), await Trophy(anna));
        Assert.Equal((int)AppResCode.UnrewardableTrophy, (await Claim(anna, trophies[2].Id)).ResCode);
        Assert.Equal((trophies[1].Id, false, 5), await Trophy(ben)); // he came later
        Assert.Equal((int)AppResCode.RestrictedAfterTeamChange, (await Claim(ben, trophies[0].Id)).ResCode);

        var reward = await Claim(anna, trophies[0].Id);
        Assert.Contains(reward.RewardItems!, item => item is { ItemType: MstItemTypeEnum.CARD, Tag: EnumAddType.TrophyReward });
        Assert.Equal((int)AppResCode.AlreadyRewardedTrophy, (await Claim(anna, trophies[0].Id)).ResCode);
        Assert.Equal((trophies[1].Id, true, 5), await Trophy(anna));

        // Rewards can be fetched for three more days, and points don't count on them.
        _clock.Now = Today.Rows<MstTrophySeasonRecord>().First(row => Today.IsIn(row.StartTime, row.EndTime)).EndTime.AddDays(2);
        await anna.LogIn();
        await ben.LogIn();
        // The season has been over for two days, so these 1000 points must change nothing, while
        // the reward earned before can still be fetched.
        Bring(anna, Enough);
        Assert.Equal((trophies[1].Id, true, 5), await Trophy(anna));
        Assert.Equal(1, (await Claim(anna, trophies[1].Id)).ResCode);
        _clock.Now = _clock.Now.AddDays(2);
        await anna.LogIn();
        await ben.LogIn();
        // Four days after the end the three days for rewards are over, and no trophy is shown.
        Assert.Equal((int)AppResCode.TrophyOutOfPeriod, (await Claim(anna, trophies[0].Id)).ResCode);
        Assert.Equal((0, false, 0), await Trophy(anna));
        var record = await ben.Ask<ProtocolCmdAppGetTeamRecordResponse>(
            new ProtocolCmdAppGetTeamRecordRequest { TeamId = (await GetData(ben)).TeamData!.BasicData!.TeamId });
        // The team's record keeps its trophies beyond the season, the higher one first, and Ben
        // sees them though he got no reward.
        Assert.Equal([trophies[1].Id, trophies[0].Id], record.TeamTrophyList!.Select(trophy => trophy.TrophyId));

        Bring(anna, 10);
        // In the new season Ben was a member from its start, so now a trophy is due for him as
        // well.
        Assert.True((await Trophy(ben)).IsDue);
        Assert.Empty(_world.Faults);
    }

    /// <summary>Its day was the season's last one, and the member looks at it on the next.</summary>
    [Fact]
    public async Task A_mission_counts_for_the_season_in_which_it_was_done()
    {
        var (anna, _) = await EnterTeam();
        // One hour before the season ends. The mission is done then, and the clock goes on by two
        // hours, to one hour after the end.
        _clock.Now = Today.Rows<MstTrophySeasonRecord>().First(row => Today.IsIn(row.StartTime, row.EndTime)).EndTime.AddHours(-1);
        await anna.LogIn();
        Assert.Equal(1, await Take(anna, 0));
        Work(anna);
        _clock.Now = _clock.Now.AddHours(2);
        var points = (await List(anna)).ClearTeamMissionData!.Single().ClearPoint;
        // Points don't count on the days after a season, so the sum would lack them if they were
        // dated by the payment instead of the work.
        Assert.Equal(points, (await GetData(anna)).TeamData!.BasicData!.Trophy!.DispPoint);
    }

    /// <summary>For a year there is always a season on, or rewards of the last one.</summary>
    [Fact]
    public void Seasons_take_turns()
    {
        // The query moves the clock as it runs, so ToArray must run it just once and keep the
        // days.
        var seasons = Enumerable.Range(0, 366).Select(day =>
        {
            _clock.Now = TestDay.Start.AddDays(day);
            return (Season: TrophySeason.At(Today)!, Trophies: TrophySeason.At(Today)!.Trophies[0].Id);
        }).ToArray();
        // The year may cut the first and the last season short, so only the whole ones between
        // them are compared.
        var turns = seasons.GroupBy(each => each.Season.Number).ToArray()[1..^1];
        // Each turn lasts 28 days, 25 with the season on and 3 for fetching rewards.
        Assert.All(turns, turn => Assert.Equal((28, 25), (turn.Count(), turn.Count(each => each.Season.IsOn))));
        Assert.All(turns.Zip(turns.Skip(1)), pair => Assert.NotEqual(pair.First.First().Trophies, pair.Second.First().Trophies));
    }

    /// <summary>For a year: whatever calls a member can be done, and then nothing calls him any more.</summary>
    [Fact]
    public async Task No_badge_stays_without_something_to_do()
    {
        var (anna, _) = await EnterTeam();
        var (pots, trophies) = (0, 0);
        // Runs 122 times, for the days 0, 3 and so on up to 363, and three missions are done each
        // time.
        for (var day = 0; day < 365; day += 3)
        {
            _clock.Now = _clock.Now.AddDays(3);
            await anna.LogIn();
            await anna.Fetch();
            Assert.True((await News(anna)).CraftableFlag);
            // Gives plenty of copies of each card, so that crafting never fails for want of them.
            Change(anna, (user, _) => Array.ForEach(user.CardCnts!, copies => (copies.CrntCnt, copies.TotalCnt) = (50, 500)));
            int[] mice = [(int)MstCardEnum.MOUSE, (int)MstCardEnum.MOUSE];
            Assert.Equal(1, (await anna.Ask<ProtocolCmdAppTeamCreateCraftCardResponse>(
                new ProtocolCmdAppTeamCreateCraftCardRequest { CardIds = mice })).ResCode);
            // Goes from place to place until the badge is off, which the day's limit brings about
            // after three.
            for (var place = 0; (await News(anna)).CanOrderFlag; place++)
                Assert.Equal(1, await Take(anna, place));
            Work(anna);
            Assert.True((await News(anna)).TeamMissionClearFlag);
            // This request pays the missions and so also puts out their badge.
            Assert.Equal(3, (await List(anna)).ClearTeamMissionData!.Count);
            // Each round must succeed, so a badge without anything behind it fails here at once
            // instead of looping for ever.
            for (; (await News(anna)).DischargeableFlag; pots++)
                Assert.Equal(1, (await anna.Ask<ProtocolCmdAppTeamInkPotOpenResponse>(new ProtocolCmdAppTeamInkPotOpenRequest())).ResCode);
            for (; (await News(anna)).TrophyRewardableFlag; trophies++)
                Assert.Equal(1, (await Claim(anna, (await Trophy(anna)).Id)).ResCode);
            // Only JoinFlag may be left, so every other badge must be off. The last chat message
            // is taken over from the answer, since it isn't something to be done.
            Assert.Equivalent(new FooterData { JoinFlag = true, LastChatMsgInfo = (await News(anna)).LastChatMsgInfo }, await News(anna));
        }

        Assert.InRange(pots, 12, 365);
        // A year has about 13 seasons of 28 days, each with 3 to 12 trophies fetched, so 39 to 156
        // in all.
        Assert.InRange(trophies, 13 * 3, 13 * 12);
        Assert.Empty(_world.Faults);

        static async Task<FooterData> News(Device device) => (await GetData(device)).FooterData!;
    }

    /// <summary>
    /// The table must hold exactly one list. A mission's index in it is the place that Take and
    /// GiveBack expect.
    /// </summary>
    private static TeamMissionData[] Open(ProtocolCmdAppGetTeamMissionDataResponse list) => [.. list.UpdateTeamMissionTbl!.Values.Single()];

    /// <summary>
    /// Not a mere query: it also pays the finished missions of the one who asks, so a second call
    /// gives another answer.
    /// </summary>
    private static Task<ProtocolCmdAppGetTeamMissionDataResponse> List(Device device) =>
        device.Ask<ProtocolCmdAppGetTeamMissionDataResponse>(new ProtocolCmdAppGetTeamMissionDataRequest());

    private static Task<ProtocolCmdAppGetTeamDataResponse> GetData(Device device) =>
        device.Ask<ProtocolCmdAppGetTeamDataResponse>(new ProtocolCmdAppGetTeamDataRequest());

    private static Task<ProtocolCmdAppGetTeamTrophyRewardResponse> Claim(Device device, long trophy) =>
        device.Ask<ProtocolCmdAppGetTeamTrophyRewardResponse>(new ProtocolCmdAppGetTeamTrophyRewardRequest { TrohpyId = trophy });

    private static async Task<int> Take(Device device, int place) =>
        (await device.Ask<ProtocolCmdAppTeamMissionOrderResponse>(new ProtocolCmdAppTeamMissionOrderRequest { Idx = place })).ResCode;

    private static async Task<int> GiveBack(Device device, int place) =>
        (await device.Ask<ProtocolCmdAppTeamMissionCancelResponse>(new ProtocolCmdAppTeamMissionCancelRequest { Idx = place })).ResCode;

    /// <summary>
    /// With no season to show, the trophy is still there but empty, which gives (0, false, 0).
    /// </summary>
    private static async Task<(long Id, bool IsDue, int Points)> Trophy(Device device)
    {
        var trophy = (await GetData(device)).TeamData!.BasicData!.Trophy!;
        return (trophy.TrohpyID, trophy.Rewardable, trophy.DispPoint);
    }

    /// <summary>
    /// Anybody may join this team, so a second player gets in with his request alone.
    /// </summary>
    private static Task<ProtocolCmdAppTeamCreateResponse> Found(Device device) =>
        device.Ask<ProtocolCmdAppTeamCreateResponse>(new ProtocolCmdAppTeamCreateRequest
        {
            Name = "Berries", Comment = "Sweet", Message = "And strong", Region = "WORLD",
            Style = 1, EmblemId = 2, JoinConditionId = (int)JoinCondition.Anybody,
        });

    /// <summary>The second one comes a little later.</summary>
    private async Task<(Device Anna, Device Ben)> EnterTeam()
    {
        var (anna, ben) = (await Device.Enter(_world), await Device.Enter(_world));
        await anna.Fetch();
        await ben.Fetch();
        Assert.Equal(1, (await Found(anna)).ResCode);
        // Ben must join later than the team was founded, as the test of the trophies tells the two
        // apart by it.
        _clock.Now = _clock.Now.AddMinutes(1);
        var team = (await anna.Fetch()).DisplayData!.TeamId;
        Assert.Equal(1, (await ben.Ask<ProtocolCmdAppTeamJoinResponse>(
            new ProtocolCmdAppTeamJoinRequest { TeamId = team, Message = "" })).ResCode);
        return (anna, ben);
    }

    /// <summary>A player does all that missions ask for.</summary>
    private void Work(Device device, int times = Enough) => Change(device, (user, state) =>
    {
        var missions = new Missions(Today, user, state);
        // Counts for every type, so a test needn't know which missions the day has drawn.
        foreach (var type in Enum.GetValues<MstMissionClearTypeEnum>())
            missions.Count(type, times);
    });

    /// <summary>
    /// Credits points to the player's team without any mission. He must be in a team, and the
    /// points count only while a season is on.
    /// </summary>
    private void Bring(Device device, int points) => Change(device, (user, state) =>
    {
        var player = new Player(_world.Host.Server, null!, null!, user, state);
        _world.Host.Server.Trophies.Add(player.Season, player, player.Membership!.TeamId, points);
    });

    private void Change(Device device, Action<UserData, PlayerState> change)
    {
        var server = _world.Host.Server;
        // The lock keeps requests from loading or saving the same player in between, which would
        // lose one of the two changes.
        lock (server.Turn)
        {
            server.Store.Transact(() =>
            {
                // The change works on what was loaded here, and only the save below makes it last.
                var (user, state) = server.Players.Load(device.UserId);
                change(user, state);
                server.Players.Save(user, state);
                return true;
            });
        }
    }
}
