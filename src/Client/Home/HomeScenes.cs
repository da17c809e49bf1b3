namespace Qel.Client.App;

/// <summary>Home and its pages, by the names of their scenes.</summary>
internal static class HomeScenes
{
    public static (string Name, Func<IEnumerable<SceneObject>> Build)[] All { get; } =
    [
        (SceneNames.Home, BuildHome),
        ("00_Shop", BuildComing),
        ("01_Deck", BuildComing),
        ("02_League", LeagueManager.Build),
        ("03_TriArena", BuildComing),
        ("04_Team", BuildComing),
        ("05_TeamChat", BuildComing),
    ];

    private static IEnumerable<SceneObject> BuildHome()
    {
        var header = new HeaderManager();
        return
        [
            new SceneObject("Home") { With = [new HomeSequence(), new HomeMultiSceneManager(), new HomeDialogManager(), new HomeDataManager(), new ProtocolHome()] },
            header.SceneObject, new FooterManager(header.Option).SceneObject, new MenuTouchManager().SceneObject, new SpecialPerformanceManager().SceneObject,
        ];
    }

    /// <summary>A page that nobody can enter yet.</summary>
    private static IEnumerable<SceneObject> BuildComing()
    {
        var page = new Canvas();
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
}
