/*
 * Checks three helpers of the team screens: the choice of the next trophy and of the trophy
 * season, the comparison of a kept level with the present one, and the counter with its two
 * buttons. The first two are called with rows made up here, through an argument or through the
 * master data. The level reads what Prefs keeps, so the text is written before the call. Only the
 * counter needs a canvas and stepped frames, since it counts by how long a button is held.
 */
using Qel.Client.App.Sequence.Home.Team;
using Qel.Client.Master;
using Qel.Engine;
using Qel.Engine.Tests;
using Qel.Shared.Master;
using Qel.Shared.UserTeam;

namespace Qel.Client.Tests.Team;

public sealed class TeamToolTests : World
{
    [Theory]
    [InlineData(0, 1)]
    [InlineData(2, 3)]
    [InlineData(3, 0)] // it has them all
    [InlineData(9, -1)]
    public void The_next_trophy_follows_the_last_one(long reached, long next) =>
        Assert.Equal(next, TeamUtility.GetCurrentChallengeTrophyId(
            new TrophyData { TrohpyID = reached },
            [new() { Id = 1, Point = 10 }, new() { Id = 2, Point = 20 }, new() { Id = 3, Point = 30 }]));

    [Fact]
    public void Seasons_are_found_by_their_times_in_any_order()
    {
        var now = new DateTime(2026, 5, 4, 0, 0, 0, DateTimeKind.Utc);
        TimeUtil.SetServerTime(now);
        // Season 3 ends at the very moment season 4 begins, so an end is exclusive and a start
        // inclusive. Of the two that are still to come, season 2 starts in 3 days and season 1 in
        // 10, so 2 is the next one although 1 comes first in the list.
        Put(
            (1, now.AddDays(10), now.AddDays(12)), (2, now.AddDays(3), now.AddDays(5)),
            (3, now.AddDays(-3), now), (4, now, now.AddDays(1)));
        Assert.Equal((4, 2), (TeamUtility.GetCurrentTrophySeasonRecord()?.Id, TeamUtility.GetNextTrophySeasonRecord()?.Id));
        Put((3, now.AddDays(-3), now));
        Assert.Null(TeamUtility.GetCurrentTrophySeasonRecord());

        static void Put(params (long Id, DateTime Start, DateTime End)[] seasons)
        {
            var rows = seasons.Select(
                season => new MstTrophySeasonRecord { Id = season.Id, StartTime = season.Start, EndTime = season.End });
            MasterdataManager.Fill(type => type == typeof(MstTrophySeasonRecord) ? [.. rows] : null);
        }
    }

    /// <summary>
    /// The kept text is "team,level". With 12,3 kept, level 4 of team 12 is a rise and level 2 a
    /// fall; another team, a level that is no number or an empty text gives nothing to compare and
    /// counts as unchanged.
    /// </summary>
    [Theory]
    [InlineData("12,3", 12, 4, TeamSceneParameters.PurrwickLevelStatus.Upped)]
    [InlineData("12,3", 12, 2, TeamSceneParameters.PurrwickLevelStatus.Downed)]
    [InlineData("12,3", 13, 4, TeamSceneParameters.PurrwickLevelStatus.Unchanged)]
    [InlineData("12,x", 12, 4, TeamSceneParameters.PurrwickLevelStatus.Unchanged)]
    [InlineData("", 12, 4, TeamSceneParameters.PurrwickLevelStatus.Unchanged)]
    public void The_machine_is_compared_with_that_of_the_last_visit(
        string kept, long team, int level, TeamSceneParameters.PurrwickLevelStatus status)
    {
        Config.Prefs.SetString(TeamSceneParameters.ConfigKeyCatLevel, kept);
        Assert.Equal(status, TeamSceneParameters.Instance.GetCatLevelStatus(team, level));
    }

    [Fact]
    public void A_button_that_is_held_counts_on_and_stops_at_the_bounds()
    {
        var counter = new TeamCounterAssist(10);
        Place(new Canvas { Children = [counter] });
        counter.Initialize(5, 0, 99999);
        Step();
        var buttons = counter.SceneObject.GetAllBelow<Qel.Client.App.OvButton>();
        Hand.Click(buttons[1]);
        Assert.Equal(15, counter.CurrentPoint);

        // The click has led from 5 to 15, one step of 10. From here the button stays pressed until
        // Release, and the frames in between stand for 0.8 seconds.
        Hand.Press(buttons[1]);
        Step((int)(0.8f / GameLoop.FrameSeconds));
        Hand.Release(Hand.PlaceOf(buttons[1]));
        Assert.Equal(15, counter.CurrentPoint); // too long for a click, too short to count on

        Hand.Press(buttons[1]);
        Step((int)(2 / GameLoop.FrameSeconds));
        // The range is wide because only the fact that it counts on matters: single clicks could
        // not reach 300 here.
        Assert.InRange(counter.CurrentPoint, 300, 9000);
        Hand.Release(Hand.PlaceOf(buttons[1]));
        Hand.Press(buttons[0]);
        Step((int)(4 / GameLoop.FrameSeconds));
        Assert.Equal(0, counter.CurrentPoint);
    }
}
