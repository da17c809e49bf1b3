using Qel.Shared.Constants.MissionDef;

namespace Qel.Client.App;

/// <summary>The missions that are always there.</summary>
public sealed class MissionDialogMain : MissionDialogMainBase
{
    private readonly MissionMain _missionMain = new();

    protected override void InitEvery()
    {
        _missionMain.TabText.Text = Message.Get(MstMessageEnum.Mission);
        SetTabs((MissionTabType.Normal, _missionMain));
    }

    protected override void SetBatch() => _missionMain.ClearBatch.SetCount(
        CommonBatch.Type.Special, CommonBatch.Notation.Number, MissionDataSingleton.MissionListNormal?.Count(mission => mission.Status == (int)MissionClearStatus.Clear) ?? 0);

    protected override void OnChangeTab(MissionTabType tab)
    {
        _missionMain.Init(MissionDataSingleton.MissionListNormal);
        ShowAllClear(_missionMain.MissionList.MissionDatas.Length == 0);
        ShowBundleButton(isShown: true, _missionMain.ClearBatch.GetCount() > 0);
    }
}
