using Qel.Shared.Constants.MissionDef;

namespace Qel.Client.App;

/// <summary>The days of a sheet, one of which is chosen.</summary>
public sealed class TearoffMissionSwitchTabList : QelElement
{
    /// <summary>Days that a sheet can have.</summary>
    private const int MostDays = 7;

    private readonly TearoffMissionSwitchTabItem[] _switchTabs;

    public TearoffMissionSwitchTabList()
    {
        _switchTabs = [.. Enumerable.Range(0, MostDays).Select(index => new TearoffMissionSwitchTabItem(() => OnTab(index)))];
        Layout = new Column { Gap = 4, Align = Align.Stretch, Children = _switchTabs };
    }

    /// <summary>Gets the day that shows now, counted from 0.</summary>
    public event Action<int>? TabEvent;

    /// <summary>Today's place on the sheet; the last one when all days are open.</summary>
    public int ToDataIndex { get; private set; }

    public int TabIndex { get; private set; }

    /// <summary>The player has all that the missions bring.</summary>
    public static bool IsAllClaimed(MissionData[] missions) =>
        missions.Length > 0 && Array.TrueForAll(missions, mission => mission.Status == (int)MissionClearStatus.Gotreward);

    /// <summary>Begins with today, and stays where the player is when the sheet changes.</summary>
    /// <param name="previous">What showed before, if anything did.</param>
    /// <param name="sheet">What shows from now on.</param>
    public void Init(TearOffData? previous, TearOffData sheet)
    {
        var days = MasterdataManager.All<MstTearoffMissionRecord>().Where(row => row.Id == sheet.TearOffId)
            .GroupBy(row => row.Days, row => row.MissionId).OrderBy(day => day.Key).ToArray();
        ToDataIndex = Math.Clamp((int)sheet.Days - 1, 0, Math.Max(0, days.Length - 1));
        foreach (var (index, tab) in _switchTabs.Index())
        {
            tab.IsShown = index < days.Length;
            if (!tab.IsShown)
                continue;

            var missions = MissionsOf(sheet, days[index]);
            var isNewlyClear = IsAllClaimed(missions)
                && previous is not null
                && MissionsOf(previous, days[index])
                    .Any(mission => mission.Status != (int)MissionClearStatus.Gotreward);
            tab.Init(days[index].Key, missions, isNewlyClear);
        }

        OnTab(previous is null ? ToDataIndex : TabIndex);
    }

    private static MissionData[] MissionsOf(TearOffData sheet, IEnumerable<long> day) =>
        [.. (sheet.MissionDatas ?? []).Where(mission => day.Contains(mission.MissionId))];

    private void OnTab(int index)
    {
        TabIndex = index;
        foreach (var (place, tab) in _switchTabs.Index())
            tab.Show(place == index, place - ToDataIndex);
        TabEvent?.Invoke(index);
    }
}
