using Qel.Engine;

namespace Qel.Client.App;

/// <summary>The scene of a battle. Each part of the battle has its managers in one of these methods.</summary>
public static class GameScene
{
    public const string Name = "Game";

    public static IEnumerable<SceneObject> Build()
    {
        var camera = new Camera
        {
            Name = "Field camera",
            FieldOfView = 9,
            Near = 50,
            Far = 200,
            LayerMask = ~Layers.Mask(BattleHud.TerrainLayerName),
            Background = Color.Rgb(0x8FD3F0),
            Transform = { LocalPosition = new(0, 83.5f, -70), LocalEulerAngles = new(50, 0, 0) },
        };
        return
        [
            With("Battle", Drive()),
            camera.SceneObject,
            .. Stage(),
            .. BattleHud.Build(camera),
        ];
    }

    /// <summary>What runs the battle.</summary>
    private static Component[] Drive() =>
    [
        new GameSequence(), new GameErrorManager(), new ServerMediator(), new BattleLogicManager(),
        new GameManager(), new PlayerManager(),
    ];

    private static IEnumerable<SceneObject> Stage()
    {
        var material = new Material("Ground");
        material.Set("_MainTex", Assets.Get<Texture>("2D/Map/BattleMap/Map_Meadow"));
        yield return new MeshRenderer { Name = "Ground", Mesh = Assets.Get<Mesh>("3D/Map/Map_Meadow"), Material = material }.SceneObject;
        yield return new MeshRenderer
        {
            Name = "Stadium", IsStill = true, Mesh = Assets.Get<Mesh>("3D/Filed/Field_Clearing"), Material = new Material("Toon"),
        }.SceneObject;
    }

    private static SceneObject With(string name, Component[] components) => new(name) { With = components };
}
