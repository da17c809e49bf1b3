using Qel.Client.App;
using Qel.Engine;
using Qel.Shared.Master;
using static Qel.Shared.Master.MstCardEnum;

namespace Qel.Game;

/// <summary>Real battles, seen without their HUD.</summary>
internal static class BattleViewsPage
{
    /// <summary>Whose views do more than others: they come back to life, dash, leap, give MP, aim with a barrel, leave bombs.</summary>
    private static readonly MstCardEnum[] _specialists =
    [
        FRANKEN, MOUSECAR, SIKIFIRE, SIKIICE, YGGDOLL, YGGDTREE, PANDORABOX, CLOWNSTAGE,
        VARISTOR, CANON, LAMPGENIE, CLOWNKING, CLOWNBALLOON, GRYPHONMOM, ROBIN, SIREN,
    ];

    public static IEnumerable<Page> All =>
    [
        new("BattleViews", () => Build(new(firstCycle: 400))),
        .. _specialists.Chunk(8).Select((cast, i) => new Page($"Specialists {i + 1}", () => Build(new(firstCycle: 100) { Cast = cast }))),
    ];

    private static IEnumerable<SceneObject> Build(BattleViews battle)
    {
        var camera = BattleStage.CreateCamera();
        return
        [
            new("Managers") { With = [new GameManager(), new GameColorManager(), new PlayerManager(), new ServerMediator(), new BattleLogicManager(), new GameErrorManager()] },
            camera.SceneObject,
            .. BattleStage.Build(),
            .. Client.App.BattleHud.Build(camera),
            battle.SceneObject,
        ];
    }
}
