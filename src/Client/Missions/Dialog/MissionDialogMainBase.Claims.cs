/*
 * Takes a claim from the request to the fresh list. Claim starts GetRewardRoutine, which asks the
 * server, marks the missions as claimed and lets ShowRewards play the dialogs and motions. Whether
 * granted or refused, it then fetches the list and has WaitResponseRoutine fill the tabs again.
 * The flag and the hold on the parent span all of this.
 */
using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.MissionDef;
using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>How rewards come: the server gives them, the player sees it, and the missions are listed anew.</summary>
public abstract partial class MissionDialogMainBase
{
    /// <summary>
    /// While it is set, Claim drops further claims instead of queueing them. Any new way out of
    /// GetRewardRoutine has to clear it and release the parent.
    /// </summary>
    private bool _funcProcessing;

    /// <summary>One claim after the other. The window stays open meanwhile.</summary>
    private void Claim(long[] missions, bool isGetBundle)
    {
        if (!_funcProcessing && missions.Length > 0)
            StartRoutine(GetRewardRoutine(missions, isGetBundle));
    }

    /// <summary>Each step ends alone if it fails: the window has to be free again.</summary>
    private IEnumerator GetRewardRoutine(long[] missions, bool isGetBundle)
    {
        _funcProcessing = true;
        HoldParent(true);
        // The callback replaces this list when the reply comes.
        List<ItemModel> received = [];
        var claim = DataManager.Instance.GetMissionReward(
            missions, reply => received = ReceivedItems.Count(reply, DataManager.Instance.User));
        yield return DataManager.Instance.StartRoutine(claim);
        if (claim is { IsRefused: false, Reply: { } reply })
        {
            // The marks come first, because SetBatch counts missions by status and the button
            // reads that count: with one of three claimed, the tab goes from 3 to 2.
            NoteClaimed(missions);
            SetBatch();
            // Passing its own visibility leaves that as it is and refreshes whether it can be
            // pressed.
            ShowBundleButton(_bundleButton.IsShown);
            yield return StartRoutine(ShowRewards(missions, reply, received, isGetBundle));
            DataManager.Instance.AnnounceUser();
        }
        else
        {
            ModelessManager.ShowMessage(claim.Refusal);
        }

        yield return Wait.Until(() => !MissionDataSingleton.WaitingResponse);
        yield return StartRoutine(DataManager.Instance.GetMissionListData(enableTouchBlock: true));
        yield return StartRoutine(WaitResponseRoutine());
        HoldParent(false);
        _funcProcessing = false;
    }

    private IEnumerator ShowRewards(
        long[] missions, ProtocolCmdAppGetMissionRewardResponse reply, List<ItemModel> received, bool isGetBundle)
    {
        if (isGetBundle)
        {
            yield return OpenDialogNest(new Dialog.Element(MstMessageEnum.Mission, () => new MissionDialogGet(missions))
            {
                ButtonWidth = 290,
            }.Ok());
        }
        HoldParent(true);
        Connecting.Instance.SetTouchBlock(true, this);
        yield return StartRoutine(Current.GetRewardEndRoutine(missions, received, isGetBundle));
        Connecting.Instance.SetTouchBlock(false, this);
        if (ItemOverLimitDialog.IsItemConvertedtoGold(reply.DirectionData))
            yield return OpenDialogNest(ItemOverLimitDialog.GetItemAutoSaleDialogElement());
        // The caller still has the list to fetch, so the hold stays until the end of
        // GetRewardRoutine.
        HoldParent(true);
    }

    /// <summary>The new list may not come.</summary>
    private void NoteClaimed(long[] missions) => MissionDataSingleton.UpdateMissions(
    [
        .. from mission in Listed
           where missions.Contains(mission.MissionId)
           select new MissionData { MissionId = mission.MissionId, Cnt = mission.Cnt, Status = (int)MissionClearStatus.Gotreward },
    ]);
}
