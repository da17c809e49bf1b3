namespace Qel.Client.App;

/// <summary>Shows how a battle has ended, and offers another one.</summary>
public static class ResultManager
{
    /// <summary>Calls back when the player wants to leave.</summary>
    public static void Play(MstCardEnum mvpCardId, ResultUserData playerData, ResultUserData enemyData, Action callback)
    {
        var wantsMore = false;
        var element = new Dialog.Element("", () => new BattleResultDialog(mvpCardId, playerData, enemyData))
        {
            ShowCloseButton = false,
            EnableCloseCollision = false,
            EnableCloseButton = false,
            EnableSaturation = false,
            Buttons =
            [
                new() { Type = Dialog.ButtonType.Cancel, DontCreate = true },
                new() { Type = Dialog.ButtonType.Ok, DontCreate = true, CallBack = _ => wantsMore = true },
            ],
        };
        DialogManager.OpenModeless(element, useSpecialDesign: true, onEndProcess: Leave);

        void Leave()
        {
            // For another opponent from the server one has to queue at home.
            if (wantsMore && ServerMediator.Current.IsLocalBattle)
                SequenceManager.Instance.LoadGame();
            else
                callback();
        }
    }
}
