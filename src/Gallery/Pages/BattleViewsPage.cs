/*
 * Puts together the scene of a battle: the managers on one object, the camera, the stage, the
 * objects BattleHud builds for that camera, and the battle itself.
 */
using Qel.Client.App;
using Qel.Engine;

namespace Qel.Game;

/// <summary>A real battle, seen without its HUD.</summary>
internal static class BattleViewsPage
{
    public static IEnumerable<SceneObject> Build()
    {
        var battle = new BattleViews(firstCycle: 400);
        // The scene and the HUD builder must get this same camera, so it is made once, ahead of
        // the list.
        var camera = BattleStage.CreateCamera();
        return
        [
            new("Managers")
            {
                With =
                [
                    new GameManager(), new GameColorManager(), new PlayerManager(), new ServerMediator(),
                    new BattleLogicManager(), new GameErrorManager(), new AttackRangeManager(), new CastCircleManager(),
                ],
            },
            camera.SceneObject,
            .. BattleStage.Build(),
            .. Client.App.BattleHud.Build(camera),
            battle.SceneObject,
        ];
    }
}
