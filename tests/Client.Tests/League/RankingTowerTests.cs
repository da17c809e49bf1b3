/*
 * Moves a league tower up and down its points and checks where it comes to rest. The constructor
 * starts the client, puts thirty signs in place of the mission table and runs the tower's Init to
 * its end, so a test begins with a tower that is ready. Routines such as MoveTower go through
 * Finish, which steps until they are over and returns the seconds they took. AssertStandsAt then
 * compares state, points, height and league name. Other players come from MakeRanking, and signs
 * and rows are read from the scene below the tower.
 */
using Qel.Client.App;
using Qel.Client.Master;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Engine.Tests;
using Qel.Shared.Constants.MissionDef;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using Qel.Shared.Ranking;
using Qel.Shared.Serialization;
using Qel.Shared.User;

namespace Qel.Client.Tests.League;

/// <summary>How players get up and down on the tower of the league's points.</summary>
public sealed class RankingTowerTests : World
{
    private static readonly MasterTables _tables = MasterTables.Load();

    /// <summary>
    /// The signs stand 100 points apart: mission 1 asks for 3000 points, mission 22 for (31 - 22) *
    /// 100 = 900 and mission 30 for 100. A_sign_is_reached_once relies on that 900.
    /// </summary>
    private static readonly MstMissionRecord[] _missions = [.. Enumerable.Range(1, 30).Select(step => new MstMissionRecord
    {
        Id = step, Category = (int)MstMissionCategoryTypeEnum.Normal,
        ClearType = (long)MstMissionClearTypeEnum.LeaguePoints, ClearVal = (31 - step) * 100, // the highest comes first
    })];

    private readonly LeagueRankingManager _tower;

    public RankingTowerTests()
    {
        Startup.Run(NewPlayer.Create());
        // Only missions are replaced; the other types still come from the loaded tables, and
        // AssertStandsAt needs the leagues among them.
        MasterdataManager.Fill(type => type == typeof(MstMissionRecord) ? _missions : _tables.Get(type));
        DataManager.Instance.InitSettingId();
        Place(new MissionDataSingleton());
        _tower = new LeagueRankingManager { CurrentLeagueID = 1 };
        Place(new Canvas { Children = [_tower] });
        Step();
        Finish(_tower.Init());
    }

    [Fact]
    public void Whatever_happens_the_tower_ends_where_the_points_are()
    {
        // The fixed seed gives the same moves in each run, so a failure can be repeated.
        var random = new Random(17);
        for (var change = 0; change < 10_000; change++)
        {
            if (random.Next(5) == 0)
                ChangeMissions(random);
            // Brings 0 to 11 players in no order of points. Some may stand at up to 3399, above
            // the 3300 that the tower itself is sent to.
            if (random.Next(50) == 0)
                _tower.TakeRanking(MakeRanking([.. Enumerable.Range(1, random.Next(12)).Select(_ => random.NextInt64(3400))]));
            // Three moves in four go 60 points down to 89 up from here, which drifts upwards on
            // average; the fourth jumps to anywhere below 3300.
            var near = Math.Clamp(_tower.CurrentPoint + random.Next(-60, 90), 0, 3300);
            var point = random.Next(4) == 0 ? random.Next(3300) : near;
            Finish(_tower.MoveTower(point, 1, performance: random.Next(4) == 0), taps: true);
            AssertStandsAt(point);
        }
    }

    /// <summary>Seconds that it takes at most, from the first move on.</summary>
    [Theory]
    [InlineData(900, 930, false, 1)]
    [InlineData(900, 960, true, 2)] // overtakes somebody
    [InlineData(900, 880, false, 0.5)]
    [InlineData(190, 210, false, 1)] // into the next league
    public void Taps_hurry_the_tower(long from, long to, bool overtakes, double seconds)
    {
        // A player at 940 lies between 900 and 960 and is passed. In the other upward rows the
        // neighbours stay outside the way: 900 to 930 has them at 880 and 950.
        _tower.TakeRanking(MakeRanking(overtakes ? [940] : [from - 20, to + 20]));
        // Puts the tower at its start; only the Finish below is measured.
        Finish(_tower.MoveTower(from, 0, performance: false));
        Assert.InRange(Finish(_tower.MoveTower(to, 1, performance: true), taps: true), 0.1, seconds);
        AssertStandsAt(to);
    }

    [Fact]
    public void A_sign_is_reached_once()
    {
        // This one stands at 900 points.
        MissionDataSingleton.Set(new() { MissionDataList = [new() { MissionId = 22, Status = (int)MissionClearStatus.Inprogress }] });
        Finish(_tower.MoveTower(880, 0, performance: false));
        // At 880 points the signs from 900 to 3000 are still ahead: (3000 - 900) / 100 + 1 = 22.
        Assert.Equal(22, Signs.Length);
        Assert.Equal(900, Signs[0].ClearVal);

        Assert.InRange(Finish(_tower.MoveTower(910, 1, performance: true)), 7, 7.5); // the sign takes its time
        Assert.Equal(1000, Signs[0].ClearVal);
        // Going back below 900 must not bring its sign back. The second climb passes 900 again,
        // but takes only 3 to 3.5 seconds because nothing is reached.
        Finish(_tower.MoveTower(890, 0, performance: false));
        Assert.Equal(1000, Signs[0].ClearVal);
        Assert.InRange(Finish(_tower.MoveTower(920, 1, performance: true)), 3, 3.5);
    }

    [Fact]
    public void Players_who_cannot_be_read_are_left_out()
    {
        ExpectLog("can't be read");
        var ranking = MakeRanking([100, 300, 200, 0]);
        // The data of the player with 100 points becomes unreadable and that of the one with 300
        // is removed, so the caches no longer line up with the orders by index. The player's own
        // entry has no data either, which leaves 200 and 0.
        ranking.DisplayDataCaches![0] = [1, 2, 3];
        ranking.DisplayDataCaches.RemoveAt(1);
        ranking.RankingOrders!.Add(new() { UserId = UserDataSingleton.Instance.userData.UserId });
        _tower.TakeRanking(ranking);
        Step();
        Assert.Equal([0, 200], _tower.SceneObject.GetAllBelow<LeagueRankingContentsOther>().Select(row => row.Point));
        _tower.TakeRanking(new());
        Step();
        Assert.Empty(_tower.SceneObject.GetAllBelow<LeagueRankingContentsOther>());
    }

    [Fact]
    public void The_nearest_players_are_as_large_when_the_player_comes_back()
    {
        _tower.TakeRanking(MakeRanking([100, 200, 300]));
        Step(30);
        var sizes = Sizes();
        // Two icons share the largest size, and hiding the tower must not change which sizes come
        // back.
        Assert.Equal(2, sizes.Count(size => size == sizes.Max()));
        _tower.IsShown = false;
        Step();
        _tower.IsShown = true;
        Step(30);
        Assert.Equal(sizes, Sizes());

        float[] Sizes() =>
            [.. _tower.SceneObject.GetAllBelow<LeagueRankingContentsOtherIcon>().Select(icon => icon.Transform.LocalScale.X)];
    }

    /// <summary>
    /// In the order of the scene, where the tests count on the lowest sign coming first.
    /// </summary>
    private LeagueRankingContentsMission[] Signs =>
        [.. _tower.SceneObject.GetAllBelow<LeagueRankingContentsMission>().Where(sign => sign.IsShown)];

    /// <summary>
    /// Ranks follow the order of the argument, not the points: [100, 300] puts the player with 100
    /// first. User ids count up from 9000.
    /// </summary>
    private static ProtocolCmdAppLeagueGetRankingDataResponse MakeRanking(long[] points)
    {
        var players = points.Select((point, i) => new DisplayData { UserId = 9000 + i, Point = point, IconId = 2 }).ToArray();
        return new()
        {
            RankingOrders = [.. players.Select((player, i) => new RankingOrder
            {
                Order = i + 1, UserId = player.UserId, Score = player.Point,
            })],
            DisplayDataCaches = [.. players.Select(Records.PackPlain)],
        };
    }

    /// <summary>Any of them, in any state; sometimes none.</summary>
    private static void ChangeMissions(Random random) => MissionDataSingleton.Set(new()
    {
        MissionDataList = random.Next(4) == 0 ? null : [.. random.GetItems(_missions, random.Next(4)).DistinctBy(mission => mission.Id)
            .Select(mission => new MissionData { MissionId = mission.Id, Status = random.Next(-1, 4) })],
    });

    /// <summary>The seconds that it took.</summary>
    private double Finish(System.Collections.IEnumerator routine, bool taps = false)
    {
        // A routine that is missing or already over skips the loop and counts as 0 seconds.
        var run = _tower.StartRoutine(routine);
        var start = Time.Now;
        while (run is { IsOver: false })
        {
            // Stops a routine that hangs from holding up the whole run.
            Assert.True(Time.Now - start < 150, "It never ends.");
            Step();
            // The tap follows the step, so the last one can land after the routine is over.
            if (taps)
                Hand.Click(_tower);
        }

        return Time.Now - start;
    }

    /// <summary>
    /// The height grows by two units a point and stops at 3200 points: 900 allows 1799.99 to
    /// 1802.01, and 3300 the same as 3200.
    /// </summary>
    private void AssertStandsAt(long point)
    {
        Assert.Equal(LeagueRankingManager.State.Wait, _tower.NowState);
        Assert.Equal(point, _tower.CurrentPoint);
        // Takes the highest league already begun, which needs the records in ascending order of
        // PtFrom.
        var league = DataManager.GetMstLeagueRecords().Last(league => league.PtFrom <= point);
        // Each league's last point is its top.
        Assert.InRange(_tower.TowerHeight, Math.Min(point, 3200) * 2 - 0.01f, Math.Min(point, 3200) * 2 + 2.01f);
        var name = LeagueDialogRankDown.CalcLeagueParam(league.LeagueId).Name + Message.Get(MstMessageEnum.League);
        Assert.Contains(name, _tower.SceneObject.GetAllBelow<Label>().Select(label => label.Text));
    }
}
