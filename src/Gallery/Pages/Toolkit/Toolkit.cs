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
        new("Pieces", PiecesPage.Build),
        new("Cards", CardListPage.Build),
    ];

    /// <summary>Covers the screen while scenes change.</summary>
    public static NowLoading Curtain => (NowLoading)SequenceManager.Instance.NowLoading!; // it comes with the start

    /// <summary>Starts the services with the first page that asks for them; they stay for the others.</summary>
    public static void Start()
    {
        if (DialogManager.Exists)
            return;

        Startup.Run(NewPlayer.Create(), Gallery.BuildHome, Quality.Level);
        MasterdataManager.Fill(MasterTables.Load().Get);
        // Without a server the last season would go on for ever.
        MasterdataManager.All<MstLeagueSeasonBaseRecord>()[^1].End = TimeUtil.ServerTime.UtcDateTime.AddDays(12);
        DataManager.Instance.InitSettingId();
        TutorialManager.KnowAll();
        Config.Prefs.SetBool(CardPackDialog.KnowsKeys, true);
        // There is no server. Whatever page is asked for, one of the program's own comes.
        WebViewManager.WebUrl = new Uri(WebPages.Local + "GDPR/en/MoreInfo_Android.html?");
        DataManager.Front = new ServerFront { OpenPage = ModelessManager.ShowMessage, Title = _ => { } };
    }

    /// <summary>What windows need of home: the player's decks, and whatever else they ask there.</summary>
    public static SceneObject MakeHome(params IReadOnlyList<Component> parts)
    {
        var decks = new HomeDataManager();
        var home = new SceneObject("Home") { With = [decks, .. parts] };
        decks.Init();
        return home;
    }

    /// <summary>A page in the forest.</summary>
    public static SceneObject MakePage(string name, params IReadOnlyList<Element> parts) => new Canvas
    {
        Name = name,
        With = [new OvCanvasScaler()],
        Children = [new Image(Color.Rgb(0x9FDC7C)) { Stretch = 0 }, .. parts],
    }.SceneObject;

    /// <summary>A button for each window.</summary>
    public static Element MakeOpeners(int columns, IEnumerable<(string Name, Action Open)> windows) => new Engine.Grid
    {
        Columns = columns, CellSize = new(246, 64), Spacing = new(16),
        Children = [.. windows.Select(window => new OvButton(window.Name, ButtonLook.Sky, window.Open))],
    };
}
