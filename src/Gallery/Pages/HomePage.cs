using System.Collections;
using Qel.Client.App;
using Qel.Content.Master;
using Qel.Engine;
using Scene = Qel.Client.App.HomeMultiSceneManager.Scene;

namespace Qel.Game;

/// <summary>Home and its pages as players of a league find them, without a way out.</summary>
internal static class HomePage
{
    public static IEnumerable<Page> All =>
    [
        new("Home", () => Build(5, 920)), new("HomeBeginner", () => Build(1, 0)), new("HomeTop", () => Build(17, 3900)),
        new("Decks", () => Build(5, 920, Scene.Deck)),
    ];

    private static IEnumerable<SceneObject> Build(int league, long points, Scene page = Scene.League)
    {
        Toolkit.Start();
        DataManager.Instance.User = NewPlayer.Create(league, ownsFirstLeague: true);
        DataManager.Instance.User.DisplayData!.Point = points; // players have one
        DataManager.Instance.InitSettingId();
        return [new HomeSequence { Enabled = false }.SceneObject, new Visit(page).SceneObject, .. HomeScenes.BuildScreen()];
    }

    private sealed class Visit(Scene page) : Component
    {
        protected override void OnStart()
        {
            HomeDataManager.Instance.Init();
            StartRoutine(Open());
        }

        private IEnumerator Open()
        {
            HomeMultiSceneManager.SavePage(page);
            yield return HomeMultiSceneManager.Instance.LoadScene();
            HomeMultiSceneManager.SavePage(Scene.League);
        }
    }
}
