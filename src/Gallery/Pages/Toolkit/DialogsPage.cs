/*
 * Builds a page of buttons, each opening a dialog or starting a server notice. The Windows table
 * pairs names with actions, and Build turns it into buttons, adding one for ten dialogs at once
 * and one for each ServerNotice value. Most dialogs are described by properties that make a new
 * Dialog.Element on every read, so no two openings share one. The nested FilterChoice supplies
 * custom contents, while Pick reads its answer from the NumberPicker that was shown.
 */
using System.Collections;
using Qel.Client;
using Qel.Client.App;
using Qel.Client.Gfx;
using Qel.Engine;
using Qel.Shared.Master;
using static Qel.Client.App.DialogManager;

namespace Qel.Game;

/// <summary>Opens windows of all kinds.</summary>
internal static class DialogsPage
{
    /// <summary>
    /// The lambdas read their property when the button is pressed, not when this table is set up.
    /// Texts from Sample.Of are therefore looked up at each opening, and the table itself builds no
    /// dialog.
    /// </summary>
    public static readonly (string Name, Action Open)[] Windows =
    [
        ("Question", () => OpenModeless(Question)),
        ("Long text", () => OpenModeless(News)),
        ("From the system", () => OpenModeless(Trouble, DialogType.System)),
        ("From a team", () => OpenModeless(Question, templateType: DialogTemplateType.Team)),
        ("From a rival", () => OpenModeless(Question, templateType: DialogTemplateType.Rival)),
        ("Slides in", () => OpenModeless(SlidingIn())),
        ("Transfer password", () => OpenModeless(Transfer)),
        ("Number picker", Pick),
        ("With a price", () => OpenModeless(Purchase)),
        ("With a filter", () => OpenModeless(Filter)),
        ("Book of pictures", () => OpenModeless(new Dialog.Element(Sample.Of("ずかん", "Picture book"), () => new StampBook(15)))),
        ("About a map", () => OpenModeless(Map)),
    ];

    /// <summary>
    /// An expression-bodied property, so each read gives a separate element. SlidingIn depends on
    /// this: it changes the element it gets, and a cached one would carry that change into the
    /// other dialogs that use Question.
    /// </summary>
    private static Dialog.Element Question =>
        new Dialog.Element(
            Sample.Of("デッキを コピー", "Copy the deck"),
            Sample.Of("いまの「デッキ2」は きえてしまいます。\nコピーしても いいですか？", "“Deck 2” will be gone.\nCopy it all the same?"))
            .Cancel().Ok(Sample.Of("コピーする", "Copy"));

    private static Dialog.Element News => new Dialog.Element(
        "Festival",
        "From the first day of spring until the last snow has melted, every win in Mushroom 1 earns double coins.\nTeam up!").Ok();

    private static Dialog.Element Trouble =>
        new Dialog.Element(
            Sample.Of("つながりません", "No connection"),
            Sample.Of("電波のよい場所で\nもう一度ためしてください。", "Try again\nwhere the signal is better."))
            .Ok(Sample.Of("もう一度", "Try again"));

    private static Dialog.Element Transfer =>
        new Dialog.Element(Sample.Of("引きつぎの準備", "Prepare to move"), () => new OptionInheritingDialog("ZV-4821-7730")).Ok();

    /// <summary>
    /// Cancel is added in the usual way, but the buying button is set by hand because it needs a
    /// template of its own, which shows the crystal icon and the price beside the label.
    /// </summary>
    private static Dialog.Element Purchase =>
        new Dialog.Element(Sample.Of("カードパック", "Card pack"), Sample.Of("カードパックを ひとつ かいますか？", "Buy one card pack?"))
            .Cancel()
            .SetButton(new Dialog.DialogButtonElement
            {
                Label = Sample.Of("かう", "Buy"),
                SpecialButtonTemplate = () => new DialogButtonIcon(Art.IconCrystal, "150"),
            });

    /// <summary>What it shows stays chosen while the window is open.</summary>
    private static Dialog.Element Filter => new Dialog.Element(Sample.Of("しぼりこみ", "Filter"), () => new FilterChoice()).Ok();

    /// <summary>
    /// The typed element lets ContentsInit receive the MapInfoDialog itself, so the stage and icon
    /// are set on the contents that the factory made.
    /// </summary>
    private static Dialog.Element Map => new Dialog.Element<MapInfoDialog>(Sample.Of("ステージ", "Stage"), () => new MapInfoDialog())
    {
        ContentsInit = info =>
        {
            info.Init((long)MstStageEnum.Bush14);
            // Joins the folder, "Icon_", a name picked at random and "_001" into an asset path.
            // The name is read on each initialisation, so the icon can differ between openings.
            info.SetIcon(Assets.Get<Sprite>(CommonMapIcon.MapIconPath + "Icon_" + CommonMapIcon.RandomIconName + "_001"));
        },
    }.Ok();

    /// <summary>
    /// The spread puts the table first, then the button for ten, then the notices, so an entry
    /// added to Windows or a value added to ServerNotice gets its button without a change here.
    /// </summary>
    public static IEnumerable<SceneObject> Build()
    {
        Toolkit.Start();
        yield return Toolkit.MakePage("Dialogs", new Board("Windows")
        {
            Width = 1140, Height = 560,
            Page = new Engine.Grid
            {
                Columns = 4, CellSize = new(246, 64), Spacing = new(16), Align = Anchor.MiddleCenter,
                Children =
                [
                    .. Windows.Select(window => Opener(window.Name, window.Open)), Opener("Ten, closed at once", OpenTen),
                    .. Enum.GetValues<ServerNotice>().Select(notice =>
                        Opener($"{notice}", () => DialogManager.Instance.StartRoutine(Tell(notice)))),
                ],
            },
        });
    }

    private static OvButton Opener(string text, Action open) => new(text, ButtonLook.Sky, open);

    /// <summary>
    /// Takes a fresh Question and moves only its starting point 900 units along x, leaving text and
    /// buttons as they are.
    /// </summary>
    private static Dialog.Element SlidingIn()
    {
        var element = Question;
        element.StartPosition = new(900, 0);
        return element;
    }

    private static void Pick()
    {
        // Kept in a local of the typed kind so that the button callback can reach the picker
        // through Shown.
        var question = new Dialog.Element<NumberPicker>(Sample.Of("いくつ？", "How many?"), () => new NumberPicker(Art.IconGoldKey, most: 20));
        OpenModeless(question.Cancel().Ok(Sample.Of("かう", "Buy"), _ =>
        {
            // Read at the press of the button, when Shown holds the picker on display; a choice of
            // 3 gives the message "x3".
            ModelessManager.ShowMessage($"x{question.Shown.Count}");
            return true;
        }));
    }

    /// <summary>The demand for an update never goes by itself.</summary>
    private static IEnumerator Tell(ServerNotice notice)
    {
        // Started as a routine of its own, not yielded, so this routine goes on at once and can
        // time the closing below. The last argument is a text for maintenance and a number for the
        // other notices.
        DialogManager.Instance.StartRoutine(DataManager.Front.Tell(
            notice, notice == ServerNotice.Maintenance ? "We're tidying up.\nPlease come back in a little while." : -100));
        // The other notices end here and stay until the player answers them. Only ClientUpdate
        // goes on to the timed closing.
        if (notice != ServerNotice.ClientUpdate)
            yield break;

        // Leaves the notice on view for a second and a half. ForceCloseAll is not selective: any
        // other dialog open by then is closed too.
        yield return Wait.Seconds(1.5f);
        ForceCloseAll();
    }

    /// <summary>
    /// Opens and closes within one call, with no frame in between, so the closing meets dialogs
    /// that have only just been asked for.
    /// </summary>
    private static void OpenTen()
    {
        for (var i = 0; i < 10; i++)
            OpenModeless(Question);
        ForceCloseAll();
    }

    /// <summary>
    /// Holds no state beyond its toggles. Each opening of Filter makes a new instance, so choices
    /// last as long as the window and are not carried over to the next one.
    /// </summary>
    private sealed class FilterChoice : DialogContents
    {
        /// <summary>
        /// One toggle is made for each entry, in this order; with three columns, five entries fill
        /// one row and two places of the next.
        /// </summary>
        private static readonly string[] _kinds = ["N", "R", "SR", "HR", "Tower"];

        public FilterChoice()
        {
            Layout = new Engine.Grid
            {
                Padding = WindowLook.PageWithButtons, Columns = 3, CellSize = new(200, 60), Spacing = new(16), Align = Anchor.MiddleCenter,
                Children = [.. _kinds.Select(MakeToggle)],
            };
        }

        private static DialogButtonToggle MakeToggle(string name)
        {
            var toggle = new DialogButtonToggle();
            toggle.Button.Text = name;
            // The toggle does not react to its button unless it is subscribed here; each click
            // then flips that toggle alone, so several kinds can be chosen together.
            toggle.Button.Clicked += toggle.Toggle;
            return toggle;
        }
    }
}
