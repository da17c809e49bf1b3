using Qel.Client.App;
using Qel.Content.Master;
using Qel.Engine;

namespace Qel.Game;

/// <summary>Home as players of a league find it, without a way out of it.</summary>
internal static class HomePage
{
    public static IEnumerable<Page> All => [new("Home", () => Build(5, 920)), new("HomeBeginner", () => Build(1, 0)), new("HomeTop", () => Build(17, 3900))];

    private static IEnumerable<SceneObject> Build(int league, long points)
    {
        Toolkit.Start();
        DataManager.Instance.User = NewPlayer.Create(league);
        DataManager.Instance.User.DisplayData!.Point = points; // players have one
        DataManager.Instance.InitSettingId();
        return [new HomeSequence { Enabled = false }.SceneObject, new Visit().SceneObject, .. HomeScenes.BuildScreen()];
    }

    private sealed class Visit : Component
    {
        protected override void OnStart() => StartRoutine(HomeMultiSceneManager.Instance.LoadScene());
    }
}
