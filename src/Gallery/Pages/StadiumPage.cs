using Qel.Client;
using Qel.Client.App;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Shared.Constants.Common;
using Qel.Shared.Master;

namespace Qel.Game;

/// <summary>The stadiums behind home's pages, each with a deck, and what goes with their cameras.</summary>
internal static class StadiumPage
{
    public static IEnumerable<Page> All =>
    [
        new("StadiumAcorn", () => Build(1)),
        new("StadiumMushroom", () => Build(5)),
        new("StadiumHoney", () => Build(9)),
        new("StadiumStar", () => Build(13)),
    ];

    private static IEnumerable<SceneObject> Build(int league)
    {
        Toolkit.Start();
        DataManager.Instance.User = NewPlayer.Create(league);
        yield return new ArenaModelManager().SceneObject;
        yield return new HomeCameraActiveManager().SceneObject;
        yield return new Visit(league).SceneObject;
    }

    /// <summary>Does what a page of home does.</summary>
    private sealed class Visit(int league) : Component
    {
        protected override void OnStart()
        {
            ArenaModelManager.Instance.SetDirty(ArenaModelManager.ModelType.League, league, MstRivalGroupEnum.INVALID);
            ArenaModelManager.Instance.SetActive(true);
        }
    }
}
