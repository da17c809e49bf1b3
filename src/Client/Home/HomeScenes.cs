using Qel.Client.App.Sequence.Home.Team;

namespace Qel.Client.App;

/// <summary>Home and its pages, by the names of their scenes.</summary>
public static class HomeScenes
{
    internal static (string Name, Func<IEnumerable<SceneObject>> Build)[] All { get; } =
    [
        (SceneNames.Home, BuildHome),
        ("00_Shop", () => new ShopManager().Build()),
        ("01_Deck", () => new DeckSequence().Build()),
        ("02_League", () => new LeagueManager().Build()),
        ("03_TriArena", BuildRivals),
        ("04_Team", () => new TeamManager().Build()),
        ("05_TeamChat", () => new TeamChatManager().Build()),
    ];

    /// <summary>Two events share this page: each has it while it is on.</summary>
    private static IEnumerable<SceneObject> BuildRivals() =>
        RivalSlot.IsForTriArena ? new TriArenaManager().Build() : new RivalManager().Build();

    private static IEnumerable<SceneObject> BuildHome() => [.. BuildScreen(), new HomeSequence().SceneObject];

    /// <summary>All that stands around the pages.</summary>
    public static IEnumerable<SceneObject> BuildScreen()
    {
        var header = new HeaderManager();
        var footer = new FooterManager(header.Option);
        // Takes the pictures of pages, far from everything else that it could see.
        var eye = new Camera
        {
            Enabled = false, IsOrthographic = true, Background = Color.Clear,
            Transform = { LocalPosition = new(0, -5000, 0) },
        };
        return
        [
            new SceneObject("Home")
            {
                With =
                [
                    new HomeMultiSceneManager(), new HomeDialogManager(), new HomeDataManager(),
                    new ProtocolHome(), new MissionDataSingleton(),
                ],
            },
            new ArenaModelManager { MayLoad = () => !footer.FooterAnimator.IsAnimation }.SceneObject,
            new HomeCameraActiveManager().SceneObject, eye.SceneObject, new HomeCapture { Camera = eye }.SceneObject,
            header.SceneObject, footer.SceneObject, new MenuTouchManager().SceneObject,
            new SpecialPerformanceManager().SceneObject,
            new HomeMatcihngManager().SceneObject, new PictureDialogManager().SceneObject,
        ];
    }
}
