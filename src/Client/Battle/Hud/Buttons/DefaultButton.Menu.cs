/*
 * Opens the menu for the kind of battle that Init has stored, and leads from it to the exit.
 * OpenMenu picks the texts, decides whether leaving is allowed, and hands MenuDialog a note if it
 * isn't. The menu's button asks a question first, and only its Ok closes the dialogs and loads the
 * home screen.
 */
using Qel.Shared.Constants.BattleDef;

namespace Qel.Client.App;

/// <summary>The battle's menu, and the way out.</summary>
public sealed partial class DefaultButton
{
    private void OpenMenu()
    {
        // The first match wins: a training battle that is being watched gets the texts for
        // watching.
        var (title, exit) = _kind.GameMode switch
        {
            GAME_MODE.Watching => (Message.Get(MstMessageEnum.Watching), Message.Get(MstMessageEnum.BattleMenuWatchingExit)),
            GAME_MODE.Replay => (Message.Get(MstMessageEnum.Replay), Message.Get(MstMessageEnum.BattleMenuReplayExit)),
            _ when _kind.VsState == VS_STATE.Vs_Pvc =>
                (Message.Get(MstMessageEnum.Training), Message.Get(MstMessageEnum.BattleMenuTrainingExit)),
            _ => ("", ""),
        };
        var isRaid = _kind is { GameMode: GAME_MODE.Normal, VsState: VS_STATE.Vs_Pvp, BattleType: BattleType.Toubatsu };
        // With &= a ban lasts: once a bet, support or a raid has set this to false, opening the
        // menu again can't lift it.
        EnableOpenConfirmDialog &= !ServerMediator.Current.IsSupport() && !isRaid;

        var menu = new Dialog.Element(MstMessageEnum.Menu, () =>
        {
            var contents = new MenuDialog(_kind.GameMode, _kind.BattleMode, _kind.BattleType, EnableOpenConfirmDialog ? "" : WhyNot());
            contents.OnPushOkEvent += () => OpenConfirmDialog(title);
            return contents;
        }).Ok(exit);
        menu.Buttons[0].ButtonInit = leave => leave.Button.SetEnable(EnableOpenConfirmDialog);
        DialogManager.OpenModeless(menu, DialogManager.DialogType.App);
    }

    /// <summary>Why the player has to stay.</summary>
    private string WhyNot() => Words.Of(
        _kind.GameMode == GAME_MODE.Watching && DataManager.Instance.IsBetted ? "ベットした バトルは さいごまで みてね" : "この バトルは さいごまで つづくよ");

    private static void OpenConfirmDialog(string title) => DialogManager.OpenModeless(
        new Dialog.Element(Message.Get(MstMessageEnum.Confirmation), Message.Get(MstMessageEnum.Exit, title))
            .Cancel()
            .Ok(_ =>
            {
                // The menu is still open behind the question, so both have to be closed before
                // home loads.
                DialogManager.ForceCloseAll();
                SequenceManager.Instance.LoadHome();
                return true;
            }, "se_fix_01"),
        DialogManager.DialogType.App);
}
