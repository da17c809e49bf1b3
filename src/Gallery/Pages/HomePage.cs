using System.Collections;
using Qel.Client.App;
using Qel.Content.Master;
using Qel.Engine;

namespace Qel.Game;

/// <summary>Home as players of a league find it, without a way out of it.</summary>
internal static class HomePage
{
    public static IEnumerable<Page> All =>
    [
        new("Home", () => Build(5, 920)),
        new("HomePicture", () => Build(5, 920, hasModels: false)),
        new("HomeBeginner", () => Build(1, 0)),
        new("HomeTop", () => Build(16, 3150, packs: 0)),
        new("HomeOvertaking", () => Build(7, 1330, news: () => LeagueManager.Instance.MoveTower(1375, 1, performance: true))),
        new("HomeRankDown", () => Build(4, 780, news: () => HomeDialogManager.Instance.ShowRankDownDialog(4))),
    ];

    /// <param name="league">The player's league.</param>
    /// <param name="points">The player's points.</param>
    /// <param name="packs">What he can still win that day.</param>
    /// <param name="hasModels">Else there is a picture behind the page.</param>
    /// <param name="news">What is shown as soon as home stands.</param>
    private static IEnumerable<SceneObject> Build(
        int league, long points, int packs = 2, bool hasModels = true, Func<IEnumerator>? news = null)
    {
        Toolkit.Start();
        GameSetting.EnableStadiumModel = hasModels;
        var player = NewPlayer.Create(league);
        player.DisplayData!.Point = points; // players have one
        PackSamples.Give(player, packs);
        DataManager.Instance.InitSettingId();
        return [new HomeSequence { Enabled = false }.SceneObject, new Visit(news).SceneObject, .. HomeScenes.BuildScreen()];
    }

    private sealed class Visit(Func<IEnumerator>? news) : Component
    {
        protected override void OnStart() => StartRoutine(Come());

        private IEnumerator Come()
        {
            HomeMultiSceneManager.SavePage(HomeMultiSceneManager.Scene.League); // it may have been left elsewhere
            yield return HomeMultiSceneManager.Instance.LoadScene();
            CardPackListManager.Instance.BoostChangeNum();
            CardPackListManager.Instance.BoostEntry();
            var player = UserDataSingleton.Instance.userData;
            yield return LeagueManager.Instance.MoveTower(player.Point, 0.01f);
            var tower = Components.Find<LeagueRankingManager>()!; // the page has it
            tower.TakeRanking(RankingTowerPage.MakeRanking(player.Point));
            if (news is not null)
                yield return news();
        }
    }
}
