using Qel.Client.App;
using Qel.Engine;

namespace Qel.Game;

/// <summary>A real battle, seen without its HUD.</summary>
internal static class BattleViewsPage
{
    public static IEnumerable<SceneObject> Build() =>
    [
        new("Managers") { With = [new GameManager(), new GameColorManager(), new PlayerManager(), new ServerMediator(), new BattleLogicManager()] },
        .. Field.Build(),
        new BattleViews(firstCycle: 400).SceneObject,
    ];
}
