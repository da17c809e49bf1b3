/*
 * Shows a board of buttons for room matches: openers for five dialogs, the loose buttons that
 * belong to rooms, and a room number. Build sets up a user and home, then lays out the board; each
 * opener passes a factory to the generic Open, which wraps it in a modeless dialog. Room, Sparring
 * and Greet supply the made-up rooms and watchers, with Host as the player in both rooms.
 */
using Qel.Client;
using Qel.Client.App;
using Qel.Client.App.RoomMatch;
using Qel.Client.Gfx;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using Qel.Shared.User;

namespace Qel.Game;

/// <summary>Rooms in which players meet whom they like, and what could be done in them.</summary>
internal static class RoomsPage
{
    /// <summary>
    /// The lambdas make dialogs and rooms anew at each press. They read Host only then, so it does
    /// not matter that it is initialized after this field.
    /// </summary>
    public static readonly (string Name, Action Open)[] Windows =
    [
        ("Room match", () => Open(() => new LeagueRoomMatchDialogTop())),
        ("Somebody's room", () => Open(() => new RoomMatchMain(), room => room.OpenRoomMatchEntryWait(Room()))),
        ("A team's room", () => Open(() => new RoomMatchMain(), room => room.OpenSparringEntryWait(Sparring()))),
        ("Watchers", () => Open(() => Greet(new WatchGuestDialog(3)))),
        ("Owner's watchers", () => Open(() => Greet(new WatchOwnerDialog(watchEnable: true, 3)))),
    ];

    private static UserData Host { get; } = new()
    {
        DisplayData = new()
        {
            UserId = 7, UserName = "もりの ルカ", Level = 12, LeagueId = 5, IconId = 10002,
            TeamId = 3, TeamName = "ねぼすけ団", TitleId = 64, TitleCount = 2,
        },
    };

    /// <summary>
    /// An iterator, so the toolkit starts and the user is set only when the result is enumerated,
    /// before home is made.
    /// </summary>
    public static IEnumerable<SceneObject> Build()
    {
        Toolkit.Start();
        DataManager.Instance.User = NewPlayer.Create(league: 5, ownsFirstLeague: true);
        yield return Toolkit.MakeHome(new ProtocolHome());
        var (decks, waiting) = (new WatchDeckButton(), new BattleStartButton(Message.Get(MstMessageEnum.Message_00135), Art.IconRival));
        // DialogManager.Instance is looked up at the press and not here; it runs the routine that
        // Show returns.
        decks.Init(() => DialogManager.Instance.StartRoutine(decks.Show()));
        // Shows the start button in its disabled state.
        waiting.SetEnable(false);
        yield return Toolkit.MakePage("Rooms", new Board(Message.Get(MstMessageEnum.RoomMatch))
        {
            Width = 1140, Height = 560,
            Page = new Column
            {
                Gap = 24, Align = Align.Center, Pack = Align.Center,
                Children =
                [
                    new Engine.Grid
                    {
                        // Five openers and four loose buttons fill three rows of three.
                        Columns = 3, CellSize = new(270, 64), Spacing = new(16),
                        Children =
                        [
                            .. Windows.Select(window => new OvButton(window.Name, ButtonLook.Sky, window.Open)),
                            decks, new ExitButton(), new KickOutButton(), new RoomNumberShareButton(),
                        ],
                    },
                    new Row { Gap = 24, Align = Align.Center, Children = [new RoomNumber { Value = "482 117" }, waiting] },
                ],
            },
        });
    }

    /// <summary>
    /// The dialog gets the factory, not finished contents, and init is handed on as ContentsInit;
    /// null means nothing more to prepare.
    /// </summary>
    private static void Open<T>(Func<T> contents, Action<T>? init = null) where T : DialogContents =>
        DialogManager.OpenModeless(new Dialog.Element<T>(MstMessageEnum.RoomMatch, contents) { ContentsInit = init });

    /// <summary>
    /// The id is the number on the board, 482 117. Unlike Sparring, this room lets others watch and
    /// has another rule.
    /// </summary>
    private static RoomInfo Room() =>
        new() { RoomId = 482117, MapId = (long)MstStageEnum.Bush14, RuleId = 2, EnableWatch = true, Users = [Host] };

    private static SparringRoomInfo Sparring() => new() { RoomId = 482117, MapId = (long)MstStageEnum.Bush14, RuleId = 1, Users = [Host] };

    /// <summary>
    /// Fills in the name and picture while the factory runs, so Content must exist once the
    /// constructor is done. Returning T lets Open infer the exact dialog type.
    /// </summary>
    private static T Greet<T>(T watchers) where T : WatchDialog
    {
        watchers.Content.UserName = "もりの ルカ";
        // 10002 is also the IconId of Host, so the watchers' dialogs show the same player as the
        // rooms.
        watchers.Content.UserIcon = Assets.Find<Sprite>("2D/PrfIcon/" + UserIconManager.ImageOf(10002));
        return watchers;
    }
}
