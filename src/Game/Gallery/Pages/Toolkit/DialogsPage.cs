/*
 * Shows a board of buttons, each of which opens a dialog through DialogManager in another way: by
 * type, by template, with a start position, or with contents of its own. The simple dialogs come
 * from properties that build a new element on each read, so an opener can alter its copy or open
 * several. Pick links a dialog's button to the picker inside it, and Register plays the server for
 * the transfer dialog.
 */
using System.Collections;
using Qel.Client;
using Qel.Client.App;
using Qel.Client.Gfx;
using Qel.Engine;
using static Qel.Client.App.DialogManager;

namespace Qel.Game;

/// <summary>Opens windows of all kinds.</summary>
internal static class DialogsPage
{
    /// <summary>
    /// Builds a new element on each read. Stored in a field instead, it would be shared by the
    /// openers, and SlidingIn would move it for all of them.
    /// </summary>
    private static Dialog.Element Question => new Dialog.Element
    {
        Title = "デッキを コピー",
        Message = "いまの「デッキ2」は きえてしまいます。\nコピーしても いいですか？",
    }.Cancel().Ok("コピーする");

    private static Dialog.Element News => new Dialog.Element
    {
        Title = "Festival",
        Message = "From the first day of spring until the last snow has melted, every win in the Mushroom League earns double coins.\nTeam up!",
    }.Ok();

    private static Dialog.Element Trouble => new Dialog.Element
    {
        Title = "つながりません",
        Message = "電波のよい場所で\nもう一度ためしてください。",
    }.Ok("もう一度");

    private static Dialog.Element Transfer => new Dialog.Element
    {
        Title = "引き継ぎの準備",
        Contents = new Template<OptionInheritingDialog>(() => new OptionInheritingDialog("ZV-4821-7730") { Register = Register }),
    }.Ok();

    public static IEnumerable<SceneObject> Build()
    {
        // Has to run before a button is pressed, since the openers rely on the DialogManager that
        // it places.
        Toolkit.Start();
        yield return Toolkit.MakePage("Dialogs", new Board("ダイアログ")
        {
            Width = 760, Height = 560,
            Page = new Engine.Grid
            {
                Columns = 2, CellSize = new(300, 68), Spacing = new(24, 20), Align = Anchor.MiddleCenter,
                Children =
                [
                    Opener("Question", () => OpenModeless(Question)),
                    Opener("Long text", () => OpenModeless(News)),
                    Opener("From the system", () => OpenModeless(Trouble, DialogType.System)),
                    Opener("From a team", () => OpenModeless(Question, templateType: DialogTemplateType.Team)),
                    Opener("From a rival", () => OpenModeless(Question, templateType: DialogTemplateType.Rival)),
                    Opener("Slides in", () => OpenModeless(SlidingIn())),
                    Opener("Transfer password", () => OpenModeless(Transfer)),
                    Opener("Number picker", Pick),
                    Opener("Ten, closed at once", OpenTen),
                ],
            },
        });
    }

    private static OvButton Opener(string text, Action open) => new(text, ButtonLook.Sky, open);

    private static Dialog.Element SlidingIn()
    {
        var element = Question;
        element.StartPosition = new(900, 0);
        return element;
    }

    private static void Pick()
    {
        var picker = new Template<NumberPicker>(() => new NumberPicker(Art.IconGoldKey, most: 20));
        // Filled by ContentsInit when the contents have been made from the template, and read by
        // the handler of the button. Both lambdas share this variable, and each call of Pick has
        // its own.
        NumberPicker? open = null;
        OpenModeless(new Dialog.Element
        {
            Title = "いくつ？",
            Contents = picker,
            ContentsInit = contents => open = contents.Get<NumberPicker>(),
        }.Cancel().Ok("かう", _ =>
        {
            ModelessManager.ShowMessage($"x{open!.Count}"); // it is open while its button can be pressed
            return true;
        }));
    }

    private static void OpenTen()
    {
        // Opens ten separate elements and closes them within the same call, so no frame passes
        // between the openings and ForceCloseAll.
        for (var i = 0; i < 10; i++)
            OpenModeless(Question);
        ForceCloseAll();
    }

    /// <summary>Takes as long as a server would.</summary>
    private static IEnumerator Register(string password, Action<int> answer)
    {
        // The icon is on for just the second of waiting. The answer is 1 whatever the password, so
        // this page shows only that outcome.
        Connecting.Instance.SetDispLoadingIcon(true);
        yield return new TimedWait(1);
        Connecting.Instance.SetDispLoadingIcon(false);
        answer(1);
    }
}
