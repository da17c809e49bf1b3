using Qel.Client.App;
using Qel.Client.Tests.Home;
using Qel.Engine;
using Qel.Engine.Tests;
using Qel.Shared.Protocol;
using static Qel.Client.App.BtlLogicEnum;
using static Qel.Client.App.LeagueWatchingItem;

namespace Qel.Client.Tests.League;

/// <summary>Watching the battles of others from the league page, by mouse, and coming back.</summary>
public sealed class WatchingTests() : HomeWorld(options: options => options with { StartLeague = 2 })
{
    [Fact]
    public void A_watched_battle_leads_back_to_the_list_that_it_was_chosen_from()
    {
        GoHome();
        HomeSequence.JumpToLiveBattles();
        StepUntil(() => Components.All<LeagueWatchingItem>().Cast<LeagueWatchingItem>().Count(item => item.IsRunning) == 3, 10);

        StepUntil(() => WatchButton is { IsEnable: true }, 10);
        Hand.Click(WatchButton!);
        StepUntil(() => GameSequence.Exists && GameSequence.Instance.IsDuringaBattle, 60);
        GoHome();
        StepUntil(() => Components.Find<LeagueHblDialog>() is not null, 10);

        Hand.Press(Key.Escape);
        StepUntil(() => Components.Find<LeagueHblDialog>() is null, 10);
        Assert.Equal(LeagueManager.DialogType.None, LeagueManager.AwakeDialogType);
    }

    private static OvButton? WatchButton => Components.Find<LeagueWatchingItem>()?.SceneObject.GetBelow<OvButton>();
}

public sealed class WatchingRuleTests
{
    [Theory]
    [InlineData(State.None, 4, State.Wait)]
    [InlineData(State.Wait, 5, State.SecondWait)]
    [InlineData(State.None, 30, State.FirstHalf)] // opened in the middle
    [InlineData(State.SecondWait, 10, State.WaitToFirstHalf)]
    [InlineData(State.WaitToFirstHalf, 11, State.WaitToFirstHalf)]
    [InlineData(State.FirstHalf, 60, State.FirstHalfToSecondHalf)]
    [InlineData(State.SecondHalf, 119, State.SecondHalf)]
    [InlineData(State.SecondHalf, 120, State.SecondHalfToEnd)]
    [InlineData(State.FirstHalf, 120, State.End)] // the window was behind another one for long
    [InlineData(State.End, 500, State.End)]
    public void An_entry_follows_its_battle(State now, int seconds, State next) => Assert.Equal(next, Follow(now, seconds));

    [Theory]
    [InlineData(7, 0)]
    [InlineData(9, 2)]
    public void Players_see_themselves_at_home(long player, int slot)
    {
        var replay = new ReplayInfo
        {
            UserIds = [7, 0, 9, 0], Names = ["seven", "", "nine", ""], TitleCounts = [1, 0, 2, 0], TeamIds = [3], HomeDeadTower = 1, VisitorDeadTower = 3,
        };
        var seen = replay.ConvertReplayInfos(player).ConvertReplayInfos(player);
        Assert.Equal(replay.Names[slot], seen.Names![0]);
        Assert.Equal(replay.TitleCounts[slot], seen.TitleCounts![0]);
        Assert.Equal(slot == 0 ? 3 : 0, seen.ConvertUserData(0).DisplayData!.TeamId);
        Assert.Equal(slot == 0 ? 1 : 3, seen.HomeDeadTower);
        Assert.Equal([3], replay.TeamIds);
    }
}
