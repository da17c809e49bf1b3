namespace Qel.Client.App;

/// <summary>The scene of a battle. Each part of the battle has its managers in one of these methods.</summary>
public static class GameScene
{
    public static IEnumerable<SceneObject> Build()
    {
        var camera = BattleStage.CreateCamera();
        return
        [
            With("Battle", Drive()),
            With("Draws", Draws()),
            camera.SceneObject,
            .. BattleStage.Build(),
            .. BattleHud.Build(camera),
        ];
    }

    /// <summary>What runs the battle.</summary>
    private static Component[] Drive() =>
    [
        new GameSequence(), new GameErrorManager(), new ServerMediator(), new BattleLogicManager(),
        new GameManager(), new GameColorManager(), new PlayerManager(), new AttackRangeManager(), new ResultManager(),
    ];

    /// <summary>What units that draw leave on the ground and the HUD.</summary>
    private static Component[] Draws() => [new CastCircleManager(), new FreeLineAreaManager(), new DrawHitCountManager()];

    private static SceneObject With(string name, Component[] components) => new(name) { With = components };
}
