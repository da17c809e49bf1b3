/*
 * Checks how home takes up points won in a league battle. No battle is fought: Win hands the
 * client a result, and home is then loaded anew. One test measures how long the tower keeps the
 * player waiting, the other comes back to the deck page instead.
 */
using Qel.Client.App;
using Qel.Client.Game;
using Qel.Client.Network;
using Qel.Engine;
using Qel.Engine.Tests;
using Qel.Shared.User;

namespace Qel.Client.Tests.Home;

/// <summary>What a league battle has changed is seen at home, on the tower.</summary>
public sealed class TowerArrivalTests : HomeWorld
{
    private static LeagueRankingManager? Tower => Components.Find<LeagueRankingManager>();

    [Fact]
    public void Home_answers_soon_after_a_battle()
    {
        GoHome();
        var start = Data.User!.DisplayData!.Point;
        Assert.Equal(start, Tower!.CurrentPoint);
        Assert.NotEmpty(Tower.SceneObject.GetAllBelow<LeagueRankingContentsOther>()); // computers take part

        Win(50); // more than the first computer has
        SequenceManager.Instance.LoadHome();
        // Catches the tower when it is about to move but still shows the old points. Home mustn't
        // be in its main state yet, or the loop below would end at once and measure nothing.
        StepUntil(() => Tower.IsAlive()
            && Tower.NowState == LeagueRankingManager.State.UpDown
            && Tower.IsInit
            && Tower.CurrentPoint == start
            && HomeSequence.Exists
            && !HomeSequence.IsStateMain());
        // Counts game time, and only in passes without a request or loading under way. The limit
        // is checked inside the loop, so a home that never gets ready fails instead of hanging.
        var seconds = 0f;
        while (!HomeSequence.IsStateMain())
        {
            Hand.Click(Tower);
            if (!VelHttp2.IsPosting && !AssetManager.Instance.IsLoading) // a busy machine isn't home's fault
                seconds += Time.Delta;
            Assert.True(seconds < 3, "Home takes too long.");
        }

        Assert.Equal(start + 50, Tower.CurrentPoint);
    }

    [Fact]
    public void Who_comes_back_to_another_page_is_not_held_up()
    {
        GoHome();
        var start = Data.User!.DisplayData!.Point;
        // The page is saved before home is loaded, so home opens there and not at the tower. The
        // remembered points must reach the new value all the same.
        HomeMultiSceneManager.SavePage(HomeMultiSceneManager.Scene.Deck);
        Win(30);
        GoHome();
        Assert.Equal((int)HomeMultiSceneManager.Scene.Deck, HomeMultiSceneManager.GetNowPage());
        Assert.Equal(start + 30, HomeEventManager.Instance.RankDataPrevPoint);
    }

    /// <summary>
    /// Changes the client's data only; the server isn't told. The other fields are copied from the
    /// present player because a new DisplayData would otherwise bring their defaults along with the
    /// points.
    /// </summary>
    private static void Win(long points)
    {
        var player = Data.User!.DisplayData!;
        Data.TakeLeagueResult(new()
        {
            UpdatedUserData = new UserData
            {
                DisplayData = new()
                {
                    UserId = player.UserId, UserName = player.UserName, LeagueId = player.LeagueId,
                    MaxLeagueId = player.MaxLeagueId, IconId = player.IconId, Level = player.Level,
                    Point = player.Point + points,
                },
            },
        });
    }
}
