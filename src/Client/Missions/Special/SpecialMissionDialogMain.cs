/*
 * Builds a tab for each running sheet or event and fills a tab's page with missions only when that
 * tab is chosen. InitEvery makes the tab list and hands the pages to the base class; SetBatch and
 * OnChangeTab then work from this list. A tab keeps only its id, type and page, and its missions
 * are looked up in MissionDataSingleton at each use, so badges and pages follow the current data.
 */
using Qel.Shared.Constants.MissionDef;

namespace Qel.Client.App;

/// <summary>The missions of sheets and events, a tab for each: first the sheets, then the events.</summary>
public sealed class SpecialMissionDialogMain : MissionDialogMainBase
{
    /// <summary>
    /// Sheets take their places first: with three sheets and four events, only the first two events
    /// get a tab.
    /// </summary>
    private const int MostTabs = 5;

    /// <summary>
    /// A tab's index here is its distance from MissionTabType.SP_0, so the order must stay as it
    /// was given to SetTabs.
    /// </summary>
    private TabData[] _tabDataList = [];

    public enum SpecialMissionTabType
    {
        None,
        Tearoff,
        Special,
    }

    protected override void InitEvery()
    {
        var sheets = MissionDataSingleton.GetMstTearoffMissionBaseRecords()
            .Select(sheet => FindTab(SpecialMissionTabType.Tearoff, sheet.Id, sheet.DisplayName, sheet.TabBanner));
        var events = MissionDataSingleton.GetSpecialMissionDictionary().Keys
            .Select(id => MasterdataManager.Get<MstEventMissionGroupRecord>(id)).OfType<MstEventMissionGroupRecord>()
            .Select(group => FindTab(SpecialMissionTabType.Special, group.Id, group.DisplayName, group.TabBanner));
        // The queries run here, before the assignment, so FindTab still searches the previous list
        // and can reuse its pages. Nothing is made for tabs beyond the limit.
        _tabDataList = [.. sheets.Concat(events).Take(MostTabs)];
        SetTabs([.. _tabDataList.Select((tab, place) => (MissionTabType.SP_0 + place, tab.MissionMainBase))]);
        ShowAllClear(_tabDataList.Length == 0);
        ShowBundleButton(isShown: false);
    }

    /// <summary>Whoever sees these missions may also claim them.</summary>
    protected override void SetBatch()
    {
        foreach (var tab in _tabDataList)
        {
            var count = tab.TabType == SpecialMissionTabType.Tearoff
                ? MissionDataSingleton.CountClear(SheetOf(tab))
                : MissionDataSingleton.CountClear(EventOf(tab));
            tab.MissionMainBase.ClearBatch.ForceSetCount(CommonBatch.Type.Special, CommonBatch.Notation.Number, count);
        }
    }

    protected override void OnChangeTab(MissionTabType tab)
    {
        var chosen = _tabDataList[tab - MissionTabType.SP_0];
        if (chosen.MissionMainBase is TearoffMissionMain sheet)
            sheet.Init(SheetOf(chosen));
        else if (chosen.MissionMainBase is SpecialMission missions)
            missions.Init([.. EventOf(chosen)]);
        var isEvent = chosen.TabType == SpecialMissionTabType.Special;
        // Only an event without missions counts as all clear; an empty sheet doesn't.
        ShowAllClear(isEvent && EventOf(chosen).Count == 0);
        ShowBundleButton(isEvent);
    }

    /// <summary>A sheet that the server hasn't told about is empty.</summary>
    private static TearOffData SheetOf(TabData tab) =>
        MissionDataSingleton.TearOffDatas?.FirstOrDefault(sheet => sheet.TearOffId == tab.Id)
        ?? new() { TearOffId = tab.Id, MissionDatas = [] };

    private static List<MissionData> EventOf(TabData tab) =>
        MissionDataSingleton.GetSpecialMissionDictionary().GetValueOrDefault(tab.Id) ?? [];

    /// <summary>Tabs that were there before keep what they show.</summary>
    private TabData FindTab(SpecialMissionTabType type, long id, string? title, string? banner) =>
        Array.Find(_tabDataList, tab => tab.TabType == type && tab.Id == id) ?? new(id, type, MakePage(type, title, banner));

    /// <summary>
    /// Sets only what the tab itself shows. The missions follow in OnChangeTab.
    /// </summary>
    private static MissionMainBase MakePage(SpecialMissionTabType type, string? title, string? banner)
    {
        MissionMainBase page = type == SpecialMissionTabType.Tearoff ? new TearoffMissionMain() : new SpecialMission();
        page.TabText.Text = title ?? "";
        page.SetActiveBannerTab(!banner.IsNullOrEmpty());
        if (!banner.IsNullOrEmpty())
            page.LoadBanner(banner);
        return page;
    }

    private sealed record TabData(long Id, SpecialMissionTabType TabType, MissionMainBase MissionMainBase);
}
