using Qel.Shared.Constants.MissionDef;
using static Qel.Shared.Constants.MissionDef.MissionClearStatus;

namespace Qel.Client.App;

/// <summary>A sheet whose missions open day by day. All of them together bring rewards of their own.</summary>
public sealed class TearoffMissionMain : MissionMainBase
{
    private readonly TearoffMissionRewardList _rewardList = new() { Grow = 1 };
    private readonly TearoffMissionSwitchTabList _switchTabList = new() { Width = 140 };
    private readonly TearoffMissionList _missionList;
    private readonly Image _banner = new() { Width = 300, PreserveAspect = true, Enabled = false };
    private LoadState<object>? _loader;
    private int _tabIndex;

    public TearoffMissionMain()
    {
        _missionList = new TearoffMissionList(() => TearOffData?.Days ?? 0) { Grow = 1 };
        Layout = new Column
        {
            Gap = 8, Align = Align.Stretch,
            Children =
            [
                new Row { Height = 128, Gap = 8, Align = Align.Stretch, Children = [_banner, _rewardList] },
                new Row { Grow = 1, Gap = 8, Align = Align.Stretch, Children = [_switchTabList, _missionList] },
            ],
        };
        _switchTabList.TabEvent += OnTab;
    }

    /// <summary>Gets the mission that the player claims.</summary>
    public event Action<long>? OnClickGet { add => _missionList.OnClickGet += value; remove => _missionList.OnClickGet -= value; }

    public override MissionList MissionList => _missionList;

    /// <summary>The sheet as it shows: what isn't open yet can't be claimed here.</summary>
    public TearOffData? TearOffData { get; private set; }

    /// <summary>Shows a sheet. What has changed since the last time comes before the player's eyes.</summary>
    public void Init(TearOffData sheet)
    {
        var previous = TearOffData;
        TearOffData = Copy(sheet);
        _rewardList.Init(previous, TearOffData);
        _switchTabList.Init(previous, TearOffData);
        _loader?.Cancel();
        if (MasterdataManager.Get<MstTearoffMissionBaseRecord>(sheet.TearOffId)?.AoriBanner is { Length: > 0 } banner)
            _loader = SpriteManager.GetEventBanner(banner, _banner.Reveal);
    }

    private static IEnumerable<MstTearoffMissionRecord> RowsOf(TearOffData sheet) =>
        MasterdataManager.All<MstTearoffMissionRecord>().Where(row => row.Id == sheet.TearOffId);

    /// <summary>The player's missions stay as they are.</summary>
    private static TearOffData Copy(TearOffData sheet)
    {
        var copy = Records.Unpack<TearOffData>(Records.PackPlain(sheet))!; // it was packed just now
        var open = RowsOf(sheet).Where(row => row.Days <= sheet.Days).Select(row => row.MissionId).ToHashSet();
        foreach (var mission in (copy.MissionDatas ?? []).Where(mission => !open.Contains(mission.MissionId)))
            mission.Status = (int)Inprogress;
        return copy;
    }

    private void OnTab(int index)
    {
        if (TearOffData is not { } sheet)
            return;

        if (index != _tabIndex)
            _missionList.ClearMissionData();
        _tabIndex = index;
        var day = RowsOf(sheet).Where(row => row.Days == index + 1).Select(row => row.MissionId).ToHashSet();
        var missions = (sheet.MissionDatas ?? [])
            .Where(mission => day.Contains(mission.MissionId))
            .Where(mission => (MissionClearStatus)mission.Status is Inprogress or Clear or Gotreward);
        _missionList.Init([.. missions]);
    }
}
