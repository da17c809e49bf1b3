/*
 * Fills the mission dialog with two tabs from the lists in MissionDataSingleton. Once these have
 * come, the base calls InitEvery, then SetBatch, then changes to the chosen tab, which ends in
 * OnChangeTab. That order matters, since the bundle button is enabled by the count that SetBatch
 * has put on the tab.
 */
using Qel.Shared.Constants.MissionDef;

namespace Qel.Client.App;

/// <summary>The missions that are always there, and the nice plays of all cards.</summary>
public sealed class MissionDialogMain : MissionDialogMainBase
{
    private readonly MissionMain _missionMain = new();
    private readonly NicePlayMissionMain _nicePlayMissionMain = new();

    public MissionDialogMain() =>
        (_missionMain.TabText.Text, _nicePlayMissionMain.TabText.Text) = (Message.Get(MstMessageEnum.Mission), Words.Of("名場面"));

    /// <summary>
    /// This runs again after a claim. The pages are the same two objects then, so SetTabs doesn't
    /// subscribe to their lists twice.
    /// </summary>
    protected override void InitEvery() => SetTabs((MissionTabType.Normal, _missionMain), (MissionTabType.NicePlay, _nicePlayMissionMain));

    protected override void SetBatch()
    {
        Count(_missionMain, MissionDataSingleton.MissionListNormal?.Count(mission => mission.Status == (int)MissionClearStatus.Clear));
        Count(_nicePlayMissionMain, MissionDataSingleton.MissionListNice?.Count(nice => nice.State == NicePlayRewardState.Achievement));
    }

    protected override void OnChangeTab(MissionTabType tab)
    {
        var isNormal = tab == MissionTabType.Normal;
        if (isNormal)
        {
            _missionMain.Init(MissionDataSingleton.MissionListNormal);
        }
        else
        {
            _nicePlayMissionMain.Init(SetBatch);
            TutorialManager.ShowPicture(TutorialManager.Picture.MissionNice);
        }

        // A list that hasn't come is null and doesn't count as all clear.
        ShowAllClear(isNormal && MissionDataSingleton.MissionListNormal is not null && _missionMain.MissionList.MissionDatas.Length == 0);
        ShowBundleButton(isNormal);
    }

    private static void Count(MissionMainBase page, int? rewards) =>
        page.ClearBatch.SetCount(CommonBatch.Type.Special, CommonBatch.Notation.Number, rewards ?? 0);
}
