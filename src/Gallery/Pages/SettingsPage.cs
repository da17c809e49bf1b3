/*
 * Builds a page with one opener, which shows the options window through the dialog manager without
 * blocking the page.
 */
using Qel.Client.App;
using Qel.Client.Gfx;
using Qel.Engine;
using Qel.Shared.Master;

namespace Qel.Game;

/// <summary>What the player can set.</summary>
internal static class SettingsPage
{
    public static readonly (string Name, Action Open)[] Windows = [("Settings", Open)];

    public static IEnumerable<SceneObject> Build()
    {
        // Build is an iterator, so this runs when the result is enumerated, not when Build is
        // called.
        Toolkit.Start();
        yield return Toolkit.MakePage("Settings", Toolkit.MakeOpeners(1, Windows));
    }

    private static void Open() =>
        DialogManager.OpenModeless(new Dialog.Element(MstMessageEnum.Opt_Setting, () => new OptionDialogSetting()));
}
