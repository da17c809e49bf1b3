using Qel.Client.Network;

namespace Qel.Client;

/// <summary>The start of the client, the same for the game, its gallery and tests.</summary>
public static class Startup
{
    /// <summary>What is loaded by name.</summary>
    private static readonly (string Name, Func<IEnumerable<SceneObject>> Build)[] _scenes =
    [
        (SceneNames.Game, GameScene.Build),
    ];

    /// <summary>Brings up what lives as long as the game does.</summary>
    /// <param name="player">Plays until a server names another one.</param>
    /// <param name="home">The scene that everything starts from and comes back to.</param>
    /// <param name="quality">Graphics to use in place of the player's own choice.</param>
    public static void Run(UserData player, Func<IEnumerable<SceneObject>>? home = null, int? quality = null)
    {
        DataManager.Initialize();
        DataManager.Front = new ServerFront();
        Scenes.Place(new SceneObject("Services") { With = [new AssetManager(), new SequenceManager(), new Http2Manager(), new DataManager { User = player }] });
        AssetManager.Instance.LoadSelectors.AddRange([new CueLoadSelector(), new UnitTemplates()]);
        Scenes.Place(new SceneObject("Overlays") { SurvivesSceneLoads = true, With = [new ReferenceCounterManager(), new DrawLayerManager()] });
        Component[] overlays =
        [
            new NowLoading(), new LoadHandler(), new Connecting(), new FadeManager(), new DialogManager(),
            new ModelessManager(), new BalloonManager(), new CommonPopupWindowManager(),
        ];
        foreach (var overlay in overlays)
            Scenes.Place(overlay.SceneObject);

        Audio.Initialize();
        GameSetting.Load();
        Quality.Level = quality ?? Quality.Level;
        foreach (var (name, build) in _scenes)
            Scenes.Register(name, build);
        if (home is not null)
            Scenes.Register(SceneNames.Home, home);
    }
}
