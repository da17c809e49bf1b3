using Qel.Shared.Constants.MissionDef;

namespace Qel.Client.App;

/// <summary>What the mission dialogs share: tabs with missions whose rewards the player claims, one by one or all of a tab.</summary>
public abstract partial class MissionDialogMainBase : DialogContents
{
    private MissionTabType[] _missionTabTypes = [];
    private MissionMainBase[] _pages = [];

    /// <summary>The missions of the tab.</summary>
    private MissionData[] Listed => Current.MissionList.IfAlive()?.MissionDatas ?? [];

    /// <summary>Shows the missions as soon as they are known.</summary>
    public void Init() => StartRoutine(WaitResponseRoutine());

    /// <summary>Claims what a mission brings.</summary>
    public void OnClickGetOne(long missionId) => Claim([missionId], isGetBundle: false);

    /// <summary>Claims all that can be claimed on the tab.</summary>
    public void OnClickGetBundle() => Claim(
        [.. Listed.Where(mission => mission.Status == (int)MissionClearStatus.Clear).Select(mission => mission.MissionId)],
        isGetBundle: true);

    /// <summary>The missions have come, or changed: the place for <see cref="SetTabs"/>.</summary>
    protected abstract void InitEvery();

    /// <summary>Counts on each tab what can be claimed there.</summary>
    protected abstract void SetBatch();

    /// <summary>Fills a tab, which shows now.</summary>
    protected abstract void OnChangeTab(MissionTabType tab);

    /// <summary>Puts the tabs in place. Pages that were there before stay, and the chosen one stays chosen.</summary>
    protected void SetTabs(params (MissionTabType Type, MissionMainBase Page)[] tabs)
    {
        foreach (var list in tabs.Select(tab => tab.Page).Except(_pages).Select(page => page.MissionList).OfType<MissionList>())
            list.OnClickGet += OnClickGetOne;
        _missionTabTypes = [.. tabs.Select(tab => tab.Type)];
        _pages = [.. tabs.Select(tab => tab.Page)];
        _tabListManager.SetPages([.. _pages.Select(page => (page.TabText, (Element)page))]);
    }

    private IEnumerator WaitResponseRoutine()
    {
        yield return Wait.Until(() => !MissionDataSingleton.WaitingResponse);
        InitEvery();
        SetBatch();
        _tabListManager.ChangeTab(_tabListManager.Page());
    }

    private void OnChangeTab(int index)
    {
        foreach (var (place, page) in _pages.Index())
        {
            page.SetActiveTab(place == index);
            if (place == index)
                page.PlayButtonInAnimation();
            else
                page.PlayButtonOutAnimation();
        }

        if (index < _missionTabTypes.Length)
            OnChangeTab(_missionTabTypes[index]);
    }
}
