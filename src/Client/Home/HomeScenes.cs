namespace Qel.Client.App;

/// <summary>Home and its pages, by the names of their scenes.</summary>
public static class HomeScenes
{
    internal static (string Name, Func<IEnumerable<SceneObject>> Build)[] All { get; } =
    [
        (SceneNames.Home, BuildHome),
        ("00_Shop", ShopManager.Build),
        ("01_Deck", DeckSequence.Build),
        ("02_League", LeagueManager.Build),
        ("03_TriArena", BuildComing),
        ("04_Team", BuildComing),
        ("05_TeamChat", BuildComing),
    ];

    private static IEnumerable<SceneObject> BuildHome() => [.. BuildScreen(), new HomeSequence().SceneObject];

    /// <summary>All that stands around the pages.</summary>
    public static IEnumerable<SceneObject> BuildScreen()
    {
        var header = new HeaderManager();
        var footer = new FooterManager(header.Option);
        // It looks at nothing but pages, far from everything else.
        var eye = new Camera { Enabled = false, IsOrthographic = true, Background = Color.Clear, Transform = { LocalPosition = new(0, -5000, 0) } };
        return
        [
            new SceneObject("Home") { With = [new HomeMultiSceneManager(), new HomeDialogManager(), new HomeDataManager(), new ProtocolHome(), new MissionDataSingleton()] },
            new ArenaModelManager { MayLoad = () => !footer.FooterAnimator.IsAnimation }.SceneObject, new HomeCameraActiveManager().SceneObject, eye.SceneObject, new HomeCapture { Camera = eye }.SceneObject,
            header.SceneObject, footer.SceneObject, new MenuTouchManager().SceneObject,
            new SpecialPerformanceManager().SceneObject,
            new HomeMatcihngManager().SceneObject, new PictureDialogManager().SceneObject,
        ];
    }

    /// <summary>A page that nobody can enter yet.</summary>
    private static IEnumerable<SceneObject> BuildComing()
    {
        var page = new Canvas { With = [new ComingPage()] };
        page.SceneObject.Add(new AdditiveMenuBehaviour
        {
            MovableObject = page.Add(new Panel()),
            CheckTransitionIn = () =>
            {
                ModelessManager.ShowWarningMessage();
                return false;
            },
        });
        return [page.SceneObject];
    }

    /// <summary>Takes the colour from the page's icon in the footer.</summary>
    private sealed class ComingPage : Component
    {
        protected override void OnStart() =>
            FooterManager.Instance.SetActive((FooterManager.MenuType)Array.IndexOf(HomeMultiSceneManager.SceneName, SceneObject.Scene?.Name), false);
    }
}
