using Qel.Shared.Constants.MissionDef;
using Qel.Shared.Protocol;
using static Qel.Shared.Constants.MissionDef.MissionClearStatus;

namespace Qel.Client.App;

/// <summary>
/// The player's missions as the server has told them last: the whole list, and what other answers have changed since. Lists
/// are null until the first one has come.
/// </summary>
public sealed partial class MissionDataSingleton : SingletonBehaviour<MissionDataSingleton>
{
    private MissionData[]? _missionList;
    private MissionData[]? _normal;
    private MissionData[]? _special;
    private NicePlayData[]? _nice;
    private TearOffData[]? _tearOffDatas;
    private int _gettableRewardNumNormal;
    private int _gettableRewardNumNice;

    /// <summary>The list is on its way.</summary>
    public static bool WaitingResponse => DataManager.Instance.AwaitsMissions;

    /// <summary>What can be claimed comes first, what was claimed last.</summary>
    public static MissionData[]? MissionList => Store?._missionList;

    public static MissionData[]? MissionListNormal => Store?._normal;

    /// <summary>Those of events.</summary>
    public static MissionData[]? MissionListSpecial => Store?._special;

    /// <summary>How far the player's cards have come with their nice plays.</summary>
    public static NicePlayData[]? MissionListNice => Store?._nice;

    /// <summary>Sheets that open day by day.</summary>
    public static TearOffData[]? TearOffDatas => Store?._tearOffDatas;

    /// <summary>Rewards that the player can claim for missions and nice plays.</summary>
    public static int GettableRewardNumNormalOrNice => Store is { } store ? store._gettableRewardNumNormal + store._gettableRewardNumNice : 0;

    /// <summary>The list has come.</summary>
    public bool IsInit { get; private set; }

    private static MissionDataSingleton? Store => Exists ? Instance : null;

    /// <summary>Takes a whole list.</summary>
    public static void Set(ProtocolCmdAppGetMissionListResponse response) => Instance.Take(response);

    /// <summary>Takes what has changed. Missions that the list doesn't have are passed over.</summary>
    public static void UpdateMissions(MissionData[]? missionData)
    {
        if (missionData is { Length: > 0 } && Store is { _missionList: not null } store)
            store.Merge(missionData);
    }

    /// <summary>The highest goal of a card's nice play, or null.</summary>
    public static NicePlayData? FindNiceWhereIdAndType(long id, MstNiceplaySettingnumEnum type) =>
        MissionListNice?.Where(nice => nice.CardId == id && nice.NicePlayIndex == (byte)type).MaxBy(nice => nice.NicePlayLevel);

    protected override void OnSingletonAwake()
    {
        DataManager.Instance.MissionsListed += Take;
        DataManager.Instance.MissionsChanged += UpdateMissions;
    }

    protected override void OnSingletonDestroy()
    {
        if (!DataManager.Exists)
            return;

        DataManager.Instance.MissionsListed -= Take;
        DataManager.Instance.MissionsChanged -= UpdateMissions;
    }

    private static MissionData[] Sort(IEnumerable<MissionData>? missions) =>
        [.. (missions ?? []).OrderBy(mission => (MissionClearStatus)mission.Status switch { Clear => 0, Gotreward => 2, _ => 1 }).ThenBy(mission => mission.MissionId)];

    private static MissionData[] Replace(IEnumerable<MissionData>? missions, Dictionary<long, MissionData> update) =>
        Sort(missions?.Select(mission => update.GetValueOrDefault(mission.MissionId, mission)));

    private void Take(ProtocolCmdAppGetMissionListResponse list)
    {
        IsInit = true;
        (_nice, _tearOffDatas) = ([.. list.NicePlayDataList ?? []], [.. list.TearoffDataList ?? []]);
        foreach (var sheet in _tearOffDatas)
            sheet.MissionDatas = [.. Sort(sheet.MissionDatas)];
        _gettableRewardNumNice = _nice.Count(nice => nice.State == NicePlayRewardState.Achievement);
        SetMissions(Sort(list.MissionDataList));
    }

    private void Merge(MissionData[] missionData)
    {
        var update = missionData.GroupBy(mission => mission.MissionId).ToDictionary(group => group.Key, group => group.Last());
        SetMissions(Replace(_missionList, update));
        UpdateTearOffData(update);
    }

    private void SetMissions(MissionData[] missions)
    {
        _missionList = missions;
        _normal = ListOf(MstMissionCategoryTypeEnum.Normal);
        _special = ListOf(MstMissionCategoryTypeEnum.Event);
        _gettableRewardNumNormal = CountClear(_normal);

        MissionData[] ListOf(MstMissionCategoryTypeEnum category) =>
            Array.FindAll(missions, mission => MasterdataManager.Get<MstMissionRecord>(mission.MissionId)?.Category == (int)category);
    }
}
