/*
 * Draws a menu of panels for developers on a canvas that outlives scene changes and that F2 shows
 * or hides. The constructor builds the tree once; while the view is shown, OnUpdate runs one gui
 * pass per frame, and the Show methods serve the tree as callbacks. Such a method draws its
 * controls and acts in the same call, as a button answers true when it is pressed. Controls take
 * the present value and return the next, so the state lives in the fields here or in the managers.
 * Panels such as Flags and Sheets first check that their manager exists and otherwise show only a
 * hint.
 */
using Qel.Client.App;
using Qel.Client.Gfx;
using Qel.Engine;
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Constants.MissionDef;
using static Qel.Client.App.BtlLogicEnum;

namespace Qel.Game;

/// <summary>The menu of those who work on the game. It lies over everything but the gallery's own, in every scene.</summary>
internal sealed class DebugDesk : Canvas
{
    private const int Order = 3400;
    private const int Window = 0;
    private const float PanelWidth = 520;
    private const float Margin = 10;

    private readonly DebugMenuButtonListTreeMaker _maker = new();
    private readonly DialogEditManager _windows = new()
    {
        Templates = [.. Gallery.Windows.Select(window => new DialogTemplate(window.Name, window.Open))],
    };
    /// <summary>
    /// Keeps the day and the number of missions from frame to frame, because the number fields only
    /// return what they were given or what was entered.
    /// </summary>
    private readonly TearoffMissionDebug.Data _sheet = new();
    private readonly DebugMenuButtonListTree _menu;
    private readonly Row _path = new() { Gap = 6, Align = Align.Start };
    private readonly ScrollView _view;
    private readonly GuiNode _root;
    /// <summary>
    /// Null until the first recording, and still set after the recorder was destroyed. That is why
    /// IsAlive is asked and not only whether it is null.
    /// </summary>
    private ScreenRecorder? _recorder;
    /// <summary>
    /// ShowSheets draws one toggle per status, and one that is on sets this field, so they work
    /// like radio buttons. A click on the chosen one returns false, which leaves the field as it
    /// was; so one status stays chosen.
    /// </summary>
    private MissionClearStatus _status = MissionClearStatus.Inprogress;

    public DebugDesk()
    {
        (Name, SortingOrder, SceneObject.SurvivesSceneLoads) = ("Debug", Order, true);
        Scenes.Place(new DebugUIManager(new SpriteContainer(Assets.Get<SpriteSheet>("2D/Workshop").Sprites)));
        _view = new ScrollView
        {
            Anchor = Anchor.UpperLeft, X = Margin, Y = -Margin, IsHorizontal = true,
            IsVertical = false, Content = _path, IsShown = false,
        };
        // The gui root wraps the same row that the scroll view has as its content, so what a pass
        // draws shows up in the view.
        _root = new(_path);
        _menu = MakeMenu();
        // The tree is enabled from the start while the view is still hidden. OnUpdate takes a
        // disabled tree for a closed one and would hide the view right after the first F2.
        _menu.Toggle(true);
        Children = [_view];
        With = [_windows, new DebugLogConnector(), new MemoryDebug()];
    }

    protected override void OnUpdate()
    {
        // The key is read before the early return, or a hidden menu could never be opened again.
        if (Input.WentDown(Key.F2))
            _view.IsShown = !_view.IsShown;
        if (!_view.IsShown)
            return;

        // The pass comes before the sizes, since these are taken from the row that it fills. With
        // a margin of 10 on both sides, a screen 1280 wide leaves the view at most 1260, and a
        // wider row scrolls sideways.
        DebugGui.Pass(_root, () => _menu.Update(Window));
        if (!_menu.Enable)
            (_view.IsShown, _) = (false, _menu.Toggle(true)); // it was closed, and opens again with the key
        // Beside it the game can be touched.
        _view.Width = Math.Min(_path.PreferredWidth, Screen.Size.X - 2 * Margin);
        _view.Height = _path.PreferredHeight;
    }

    /// <summary>
    /// Runs once, so the entries are fixed from then on; what changes with the state of the game
    /// has to be decided inside the callbacks.
    /// </summary>
    private DebugMenuButtonListTree MakeMenu() => _maker.Branch("Debug").List(
        Panel("Touch", DebugMenuCollision.Show),
        Panel("Windows", ShowWindows),
        Panel("Cards", DebugLinkDeck.DispUnitListDebug),
        Panel("Room", DebugLinkLeague.DispRoomMatchJoinDialog),
        Panel("Picture", PostProcessDebugButtons.Window),
        Panel("Recorder", ShowRecorder),
        Panel("Log", ShowLog),
        _maker.Branch("Battle").List(Panel("Repeat", ShowRepetition), Panel("Flags", ShowFlags), Panel("Result", ShowResult)),
        Panel("Matching", ShowMatching),
        Panel("Sheets", ShowSheets));

    /// <summary>
    /// Gives a leaf of the tree the common width. Branches don't pass through here and keep their
    /// own.
    /// </summary>
    private DebugMenuButtonListTree Panel(string title, Action show)
    {
        var node = _maker.Execute(title, show);
        node.DrawWidth = PanelWidth;
        return node;
    }

    private void ShowWindows()
    {
        if (HomeDialogManager.Exists && HomeDataManager.Exists)
            _windows.DrawGui();
        else
            DebugGui.Label("Go home first.");
    }

    private void ShowRecorder()
    {
        if (_recorder.IsAlive())
            DebugGui.Label(_recorder.Path);
        // The caption tells what a click will do, and everything below runs only in the frame of
        // that click.
        if (!DebugGui.Button(_recorder.IsAlive() ? "Stop" : "Record"))
            return;

        // A new recorder survives scene loads like this desk, so a recording goes on from scene to
        // scene until it is stopped here.
        if (_recorder.IsAlive())
            _recorder.SceneObject.Destroy();
        else
            _recorder = Scenes.Place(new ScreenRecorder { SceneObject = { SurvivesSceneLoads = true } });
    }

    private static void ShowLog()
    {
        if (DebugGui.Button("Clear"))
            DebugLogConnector.LogClear();
        DebugGui.TextOf("DebugLog");
    }

    /// <summary>
    /// Goes through three stages: without a battle there is a hint, without a log the offer to
    /// begin one, and with a log the repetition and its outcome.
    /// </summary>
    private static void ShowRepetition()
    {
        if (!BattleLogicManager.Exists)
        {
            DebugGui.Label("There is no battle.");
            return;
        }

        if (!DebugBattleObjectLog.Exists)
        {
            DebugGui.Label("The log begins with the next cycle. From then on the battle can be run again.");
            // The log becomes a component of the battle manager's own object and so shares its
            // lifetime; a battle with a new manager object needs a new log.
            if (DebugGui.Button("Log"))
                BattleLogicManager.Instance.SceneObject.Add(new DebugBattleObjectLog());
            return;
        }

        var log = DebugBattleObjectLog.Instance;
        if (DebugGui.Button("Run it again"))
            log.Repeat(BattleLogicManager.Instance);
        // The order of the cases matters. A missing difference means equal runs only after a
        // repetition, so HasRepeated has to be ruled out before the last case can be reached.
        DebugGui.Label(log switch
        {
            { IsComparable: false } => "Somebody has changed this battle from outside, so it can't be compared.",
            { HasRepeated: false } => "It hasn't run again yet.",
            { Difference: { } difference } => difference,
            _ => "Both runs are the same.",
        });
    }

    private static void ShowFlags()
    {
        if (!BattleLogicManager.Exists)
        {
            DebugGui.Label("There is no battle.");
            return;
        }

        var battle = BattleLogicManager.Instance;
        // Each flag is read from the battle and written back in every pass, changed or not, so the
        // battle alone holds the flags.
        foreach (var flag in Enum.GetValues<DEBUG_FLAG_TYPE>())
            battle.SetDebugFlag(flag, DebugGui.Toggle(battle.CheckDebugFlag(flag), flag.ToString()));
    }

    /// <summary>
    /// The switch is a static member of GameSequence, so it can be set without a battle and keeps
    /// its value when the scene changes.
    /// </summary>
    private static void ShowResult() =>
        GameSequence.DebugIsResultDebugSystem = DebugGui.Toggle(GameSequence.DebugIsResultDebugSystem, "Results are made up");

    private static void ShowMatching()
    {
        if (!HomeMatcihngManager.Exists)
        {
            DebugGui.Label("Go home first.");
            return;
        }

        foreach (var type in new[] { BattleType.Masters, BattleType.Rival, BattleType.TriArena })
        {
            if (!DebugGui.Button(type.ToString()))
                continue;
            // If there is no rival manager, a rival battle starts through PlayDebug like the other
            // two types.
            if (type == BattleType.Rival && RivalManager.Exists)
                RivalManager.Instance.DebugBattleStart(); // its page leaves first, and comes back
            else
                HomeMatcihngManager.Instance.PlayDebug(type);
        }
    }

    private void ShowSheets()
    {
        if (!LeagueManager.Exists)
        {
            DebugGui.Label("Open the league page first.");
            return;
        }

        _sheet.ToDay = DebugGui.NumberField("Day", _sheet.ToDay);
        _sheet.Count = DebugGui.NumberField("Missions", _sheet.Count);
        foreach (var status in Enum.GetValues<MissionClearStatus>())
            _status = DebugGui.Toggle(_status == status, status.ToString()) ? status : _status;
        if (!DebugGui.Button("Show"))
            return;

        // Until the button is pressed, the entries stay in this class. They are handed over before
        // the dialog is asked for, so that it opens with them.
        TearoffMissionDebug.Instance.SetMission(_sheet.ToDay, _status, _sheet.Count);
        LeagueManager.Instance.ShowSpecialMissionDialog();
    }
}
