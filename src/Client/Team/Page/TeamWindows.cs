using Qel.Client.App.Sequence.Home.Team;
using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>Windows in the team's colours. One that is opened from another window lies over it and holds it meanwhile.</summary>
public static class TeamWindows
{
    extension(Element opener)
    {
        /// <summary>Ends when the window has closed, however that came.</summary>
        public IEnumerator ShowTeamWindow(Dialog.Element window) => opener.SceneObject.GetAbove<DialogContents>() is { } below
            ? below.OpenDialogNest(window, templateType: DialogManager.DialogTemplateType.Team)
            : DialogManager.OpenModal(window, DialogManager.DialogType.App, DialogManager.DialogTemplateType.Team);

        /// <summary>The same for a caller that doesn't wait.</summary>
        public void OpenTeamWindow(Dialog.Element window)
        {
            if (opener.SceneObject.GetAbove<DialogContents>() is { } below)
                below.OpenDialogNestModeless(window, templateType: DialogManager.DialogTemplateType.Team);
            else
                DialogManager.OpenModeless(window, DialogManager.DialogType.App, DialogManager.DialogTemplateType.Team);
        }

        /// <summary>Says why the server hasn't done what was asked for here.</summary>
        public IEnumerator ShowTeamRefusal(ProtocolCmdAppResponse? reply) =>
            TeamUtility.ShowErrorDialog(reply, opener.SceneObject.GetAbove<DialogContents>());
    }
}
