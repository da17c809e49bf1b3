/*
 * Shows a board of buttons that open the option windows. Build fills DataManager with a player and
 * a count of presents, then creates the home and matching managers. The entries of Windows run
 * only at a press, when HomeDialogManager.Instance is needed. Replays come from WatchingPage, and
 * the shared deck from the player.
 */
using Qel.Client;
using Qel.Client.App;
using Qel.Client.Gfx;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Shared.Master;

namespace Qel.Game;

/// <summary>
/// The options, with what opens from them without a server, and the question for a word to something that is shown to
/// the team.
/// </summary>
internal static class OptionsPage
{
    public static readonly (string Name, Action Open)[] Windows =
    [
        ("Options", () => HomeDialogManager.Instance.ShowOptionDialog()),
        ("Battle log", () => Open(
            MstMessageEnum.Opt_PlayInfomation,
            () => new OptionDialogHistory(Enumerable.Range(1, 30).Select(WatchingPage.MakeReplay)))),
        ("Items", () => Open(MstMessageEnum.Opt_ItemList, () => new OptionDialogInventory())),
        ("Contact", () => Open(MstMessageEnum.Inquiry, () => new OptionDialogInquiry())),
        ("Share a replay", () => DialogManager.OpenModeless(OptionDialogReplayShare.Ask(WatchingPage.MakeReplay(1)))),
        ("Share a deck", ShareDeck),
    ];

    /// <summary>
    /// Nothing is yielded here, so the whole body runs at the call, with the player in place before
    /// the managers are made.
    /// </summary>
    public static IEnumerable<SceneObject> Build()
    {
        Toolkit.Start();
        DataManager.Instance.User = NewPlayer.Create(league: 5, ownsFirstLeague: true);
        DataManager.Instance.User.DisplayData!.UserId = 2; // new players have one
        DataManager.Instance.PresentCount = 3;
        return
        [
            Toolkit.MakeHome(new HomeDialogManager(), new ProtocolHome()), new HomeMatcihngManager().SceneObject,
            Toolkit.MakePage("Options", new Board("Options") { Width = 1140, Height = 600, Page = Toolkit.MakeOpeners(4, Windows) }),
        ];
    }

    /// <summary>
    /// The deck is read at the press, so it is the one that is first by then. The list must not be
    /// empty, or the index throws.
    /// </summary>
    private static void ShareDeck()
    {
        var decks = DataManager.Instance.User!.Deckes!; // new players have some
        DialogManager.OpenModeless(OptionDialogReplayShare.Ask(decks[0]));
    }

    private static void Open(MstMessageEnum title, Func<DialogContents> make) =>
        DialogManager.OpenModeless(new Dialog.Element(title, make));
}
