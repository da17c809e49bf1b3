using Qel.Client.AssetBundle;
using Qel.Client.Network;

namespace Qel.Client;

/// <summary>The start of the client, the same for the game, its gallery and tests.</summary>
public static class Startup
{
    /// <summary>What is loaded by name.</summary>
    private static readonly (string Name, Func<IEnumerable<SceneObject>> Build)[] _scenes =
    [
        (SceneNames.Init, InitSequence.Build),
        (SceneNames.Title, TitleSequence.Build),
        (SceneNames.Loading, LoadingSequence.Build),
        (SceneNames.TutorialStory, TutorialStorySequence.Build),
        (GraphicSpecSetting.SceneName, GraphicSpecScene.Build),
        (SceneNames.Game, GameScene.Build),
        (SeasonResultManager.SceneName, SeasonResultSequence.Build),
        (LevelUpManager.SceneName, LevelUpSequence.Build),
        (CardPackOpenManager.SceneName, CardPackSequence.Build),
        (SceneNames.GameResult, ResultScene.Build),
        .. HomeScenes.All,
    ];

    /// <summary>Begins the game with its first scene.</summary>
    /// <param name="quality">Graphics to use in place of the player's own choice.</param>
    public static void Begin(int? quality = null)
    {
        Place(player: null, home: null, quality);
        Scenes.Load(SceneNames.Init);
    }

    /// <summary>Makes everything ready for scenes that are shown by themselves.</summary>
    /// <param name="player">Plays until a server names another one, and knows the game.</param>
    /// <param name="home">Stands in for the home screen, which needs a server.</param>
    /// <param name="quality">Graphics to use in place of the player's own choice.</param>
    public static void Run(UserData player, Func<IEnumerable<SceneObject>>? home = null, int? quality = null)
    {
        Place(player, home, quality);
        AppBoot.Initialize();
    }

    /// <summary>Brings up what lives as long as the game does.</summary>
    private static void Place(UserData? player, Func<IEnumerable<SceneObject>>? home, int? quality)
    {
        TutorialManager.Step = player is null ? TutorialStep.Invalid : TutorialStep.Complete;
        RobotSign.Add();
        DataManager.Initialize();
        DataManager.Front = new ServerFront { OpenPage = WebViewManager.Show, Title = TitleSequence.ReturnToTitle };
        Component[] services =
        [
            new AssetManager(), new SequenceManager(), new Http2Manager(), new AssetBundleManager(),
            new DataManager { User = player }, new GdprManager(), new UserIconManager(), new SnsSharer(),
            new WebViewManager(), new GraphicSpecSetting(), new EventSystemTouchManager(), new SpriteManager(),
            new TutorialManager(), new ColorManager { Containers = SharedColors.All },
        ];
        Scenes.Place(new SceneObject("Services") { With = services });
        HomeEventManager.Instance.Follow(DataManager.Instance);
        HomeSequence.MakeTour = static () => new TutorialHomeSequence();
        AssetManager.Instance.LoadSelectors.AddRange(
        [
            new CueLoadSelector(), new ShaderLoadSelector(), new UnitTemplates(), new EffectTemplates(),
            new StadiumTemplates(), new ScreenTemplates(), new TreasureTemplates(),
        ]);
        Scenes.Place(new SceneObject("Overlays")
        {
            SurvivesSceneLoads = true,
            With = [new ReferenceCounterManager(), new DrawLayerManager()],
        });
        Component[] overlays =
        [
            new NowLoading(), new Connecting(), new FadeManager(), new DialogManager(), new ModelessManager(),
            new BalloonManager(), new CommonPopupWindowManager(), new SnsButtonManager(), new SelectionMark(),
            new TutorialGuide(), new DramaManager(),
        ];
        foreach (var overlay in overlays)
            Scenes.Place(overlay.SceneObject);

        AppBoot.Quality = quality;
        foreach (var (name, build) in _scenes)
            Scenes.Register(name, build);
        if (home is not null)
            Scenes.Register(SceneNames.Home, home);
    }
}
