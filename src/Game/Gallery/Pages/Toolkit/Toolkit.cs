using Qel.Client;
using Qel.Client.App;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Shared.Master;

namespace Qel.Game;

/// <summary>What the pages of the toolkit need: the services that windows and texts come from.</summary>
internal sealed class Toolkit : IBattleTables
{
    public static IReadOnlyList<Page> Pages { get; } =
    [
        new("Buttons", ButtonsPage.Build),
        new("Controls", ControlsPage.Build),
        new("Numbers", NumbersPage.Build),
        new("Dialogs", DialogsPage.Build),
        new("Cards", CardListPage.Build),
    ];

    private readonly Lazy<MasterTables> _tables = new(MasterTables.Load);

    /// <summary>Starts the services with the first page that asks for them; they stay for the others.</summary>
    public static void Start()
    {
        BattleMaster.Tables ??= new Toolkit();
        if (DialogManager.Exists)
            return;

        if (!AssetManager.Exists)
            Scenes.Place(new SceneObject("Assets") { SurvivesSceneLoads = true, With = [new AssetManager()] });
        Audio.Initialize();
        Scenes.Place(new Connecting().SceneObject);
        Scenes.Place(new DialogManager().SceneObject);
    }

    /// <summary>A page in the forest.</summary>
    public static SceneObject MakePage(string name, params IReadOnlyList<Element> parts) => new Canvas
    {
        Name = name,
        With = [new OvCanvasScaler()],
        Children = [new Image(Color.Rgb(0x9FDC7C)) { Stretch = 0 }, .. parts],
    }.SceneObject;

    IMasterRecord[] IBattleTables.Get(Type recordType) => _tables.Value.Get(recordType);
}
