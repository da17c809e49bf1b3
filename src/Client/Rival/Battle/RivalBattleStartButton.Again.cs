/*
 * Sells another try in a chain of routines: `Ask` puts the question, then leads to a refresh, to
 * `TellShortage` or to `Buy`. `TellShortage` can lead back to `Ask`, so the round goes on until
 * the player declines, leaves for the shop or can pay.
 */
namespace Qel.Client.App;

/// <summary>How the player buys another try.</summary>
public sealed partial class RivalBattleStartButton
{
    private void ChallengeAgain()
    {
        if (_state == State.AgainCheck)
            return;

        _state = State.AgainCheck;
        StartRoutine(Ask());
    }

    private IEnumerator Ask()
    {
        var question = new Dialog.Element(
            Message.Get(MstMessageEnum.RivalAgainDialogTitle),
            Message.Get(MstMessageEnum.RivalAgainDialogMessage, _againResource.Value));
        // Turns true only through the Yes callback, so a dialog that ends any other way counts as
        // a no.
        var isWanted = false;
        yield return DialogManager.OpenModal(question.No().Yes(_ => isWanted = true), templateType: DialogManager.DialogTemplateType.Rival);
        // `Refresh` works the state out anew, which turns `AgainCheck` back into `Again`, or into
        // `Closed` if the window has shut meanwhile.
        if (!isWanted)
            Refresh(TimeUtil.ServerTime);
        else if (ShopUtil.IsSufficientResource((int)_againResource.ItemType, _againResource.Value) < 0)
            yield return TellShortage();
        else
            yield return Buy();
    }

    /// <summary>Who doesn't want to go to the shop is asked again.</summary>
    private IEnumerator TellShortage()
    {
        var isGoing = false;
        var question = new Dialog.Element(MstMessageEnum.RivalAgainConfirmTitle, MstMessageEnum.RivalAgainConfirmMessage);
        yield return DialogManager.OpenModal(
            question.No().Ok(Message.Get(MstMessageEnum.RivalAgainConfirmToShop), _ => isGoing = true),
            templateType: DialogManager.DialogTemplateType.Rival);
        if (isGoing)
            Ways.To?.OpenShop(ShopUiButtonType.CrystalGoldVip, ShopCrystalGoldTabType.Crystal);
        else
            yield return Ask();
    }

    private IEnumerator Buy()
    {
        var sold = DataManager.Instance.SendRequestRivalResetBattle(_againResource.ItemType);
        // The refusal and the reply are read only after this wait.
        yield return sold;
        if (sold.IsRefused)
        {
            ModelessManager.ShowMessage(sold.Refusal);
            Refresh(TimeUtil.ServerTime);
            yield break;
        }

        // The deck is stored before the animation starts; it becomes null when the reply brings
        // none.
        Page.ChoiceDeckData = sold.Reply?.ChoiceDeck;
        Page.StartTryAgainAnimation();
        yield return null;
    }
}
