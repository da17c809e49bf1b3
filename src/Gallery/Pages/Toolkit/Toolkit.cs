using Qel.Client;
using Qel.Client.App;
using Qel.Client.Game;
using Qel.Client.Master;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Shared.Master;

namespace Qel.Game;

/// <summary>What the pages of the toolkit need: the services that windows and texts come from.</summary>
internal static class Toolkit
{
    public static IReadOnlyList<Page> Pages { get; } =
    [
        new("Buttons", ButtonsPage.Build),
        new("Controls", ControlsPage.Build),
        new("Numbers", NumbersPage.Build),
        new("Dialogs", DialogsPage.Build),
        new("Popups", PopupsPage.Build),
        new("Touches", TouchesPage.Build),
        new("Lists", ListsPage.Build),
        new("Cards", CardListPage.Build),
    ];

    /// <summary>What changes of scenes happen behind.</summary>
    public static NowLoading Curtain => field ??= new NowLoading();

    /// <summary>Starts the services with the first page that asks for them; they stay for the others.</summary>
    public static void Start()
    {
        if (DialogManager.Exists)
            return;

        MasterdataLocalizer.Instance = new LocalizeText.Localizer();
        MasterdataManager.Fill(MasterTables.Load().Get);
        if (!AssetManager.Exists)
        {
            Scenes.Place(new SceneObject("Assets") { SurvivesSceneLoads = true, With = [new AssetManager()] });
            AssetManager.Instance.LoadSelectors.Add(new CueLoadSelector());
        }

        if (!SequenceManager.Exists)
            Scenes.Place(new SequenceManager().SceneObject);
        Scenes.Place(Curtain.SceneObject);
        Audio.Initialize();
        Scenes.Place(new Connecting().SceneObject);
        Scenes.Place(new DialogManager().SceneObject);
        Scenes.Place(new ModelessManager().SceneObject);
        Scenes.Place(new BalloonManager().SceneObject);
        Scenes.Place(new CommonPopupWindowManager().SceneObject);
        Scenes.Place(new WindowManager().SceneObject);
    }

    /// <summary>A page in the forest.</summary>
    public static SceneObject MakePage(string name, params IReadOnlyList<Element> parts) => new Canvas
    {
        Name = name,
        With = [new OvCanvasScaler()],
        Children = [new Image(Color.Rgb(0x9FDC7C)) { Stretch = 0 }, .. parts],
    }.SceneObject;
}
