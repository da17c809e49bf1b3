/*
 * Adds the option window and the login bonus window to HomeDialogManager as extension methods. The
 * first is opened modeless and keeps the footer's count of presents in step through
 * SetOptionBatch. The second is a routine that must be run to its end, since the packs are opened
 * only after the modal window.
 */
namespace Qel.Client.App;

/// <summary>Windows that only home opens.</summary>
public static class HomeDialogs
{
    extension(HomeDialogManager _)
    {
        /// <summary>Its button counts the presents that are left there.</summary>
        public void ShowOptionDialog() => DialogManager.OpenModeless(
            new Dialog.Element<OptionDialogMain>(MstMessageEnum.Option, () => new OptionDialogMain())
            {
                ContentsInit = static contents =>
                {
                    // Subscribed before Init, so a count announced during it reaches the footer
                    // too.
                    contents.BatchesShown += HomeSequence.SetOptionBatch;
                    contents.Init();
                    TutorialManager.ShowPicture(TutorialManager.Picture.Option);
                },
            },
            onEndProcess: HomeSequence.SetOptionBatch);

        /// <summary>Stamps the sheet for the player's coming. If that brings a pack, it is opened then.</summary>
        public IEnumerator ShowLoginBonusDialog(LoginBonusData data)
        {
            // Without a sheet in the master data neither the window nor the packs are shown.
            if (MasterdataManager.Get<MstLoginBonusRecord>(data.Id) is not { } sheet)
                yield break;

            var isEvent = sheet.LoginBonusType == (long)MstLoginBonusTypeEnum.Event;
            yield return DialogManager.OpenModal(new Dialog.Element<LoginBonusBaseDialog>(
                sheet.Title ?? "", () => isEvent ? new LoginBonusEventDialog() : new LoginBonusNormalDialog())
            {
                ContentsInit = contents => contents.Init(data),
            });
            // Event rewards are looked up by the bonus's id, while a normal bonus uses the one
            // common list. A missing entry ends up as an empty list.
            var rewards = isEvent
                ? DataManager.Instance.EventLoginRewards?.GetValueOrDefault(data.Id)
                : DataManager.Instance.LoginRewards;
            yield return CardPackOpenManager.Instance.Open(rewards ?? []);
        }
    }
}
