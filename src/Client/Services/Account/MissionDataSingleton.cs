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
    private static readonly Lists _none = new();

    private Lists _lists = _none;

    /// <summary>The list has come, or something in it is different.</summary>
    public event Action? Changed;

    /// <summary>The list is on its way.</summary>
    public static bool WaitingResponse => DataManager.Instance.AwaitsMissions;

    /// <summary>What can be claimed comes first, what was claimed last.</summary>
    public static MissionData[]? MissionList => Known.Missions;

    public static MissionData[]? MissionListNormal => Known.Normal;

    /// <summary>Those of events.</summary>
    public static MissionData[]? MissionListSpecial => Known.Special;

    /// <summary>How far the player's cards have come with their nice plays.</summary>
    public static NicePlayData[]? MissionListNice => Known.Nice;

    /// <summary>Sheets that open day by day.</summary>
    public static TearOffData[]? TearOffDatas => Known.Sheets;

    /// <summary>Rewards that the player can claim for missions and nice plays.</summary>
    public static int GettableRewardNumNormalOrNice =>
        CountClear(Known.Normal) + (Known.Nice?.Count(nice => nice.State == NicePlayRewardState.Achievement) ?? 0);

    /// <summary>The list has come.</summary>
    public bool IsInit { get; private set; }

    private static Lists Known => Exists ? Instance._lists : _none;

    /// <summary>Takes a whole list.</summary>
    public static void Set(ProtocolCmdAppGetMissionListResponse response) => Instance.Take(response);

    /// <summary>Takes what has changed. Missions that the list doesn't have are passed over.</summary>
    public static void UpdateMissions(MissionData[]? missionData)
    {
        if (missionData is { Length: > 0 } && Known.Missions is not null)
            Instance.Merge(missionData);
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
        [.. (missions ?? []).OrderBy(mission => (MissionClearStatus)mission.Status switch { Clear => 0, Gotreward => 2, _ => 1 })
            .ThenBy(mission => mission.MissionId)];

    private static MissionData[] Replace(IEnumerable<MissionData>? missions, Dictionary<long, MissionData> update) =>
        Sort(missions?.Select(mission => update.GetValueOrDefault(mission.MissionId, mission)));

    /// <summary>What an answer leaves out stays as it is.</summary>
    private void Take(ProtocolCmdAppGetMissionListResponse list)
    {
        IsInit = true;
        foreach (var sheet in list.TearoffDataList ?? [])
            sheet.MissionDatas = [.. Sort(sheet.MissionDatas)];
        _lists = new Lists
        {
            Nice = [.. (IEnumerable<NicePlayData>?)list.NicePlayDataList ?? _lists.Nice ?? []],
            Sheets = [.. (IEnumerable<TearOffData>?)list.TearoffDataList ?? _lists.Sheets ?? []],
        }.With(Sort(list.MissionDataList ?? _lists.Missions));
        Changed?.Invoke();
    }

    private void Merge(MissionData[] missionData)
    {
        var update = missionData.GroupBy(mission => mission.MissionId).ToDictionary(group => group.Key, group => group.Last());
        _lists = _lists.With(Replace(_lists.Missions, update));
        UpdateTearOffData(update);
        Changed?.Invoke();
    }

    private sealed record Lists
    {
        public MissionData[]? Missions { get; private init; }

        public MissionData[]? Normal { get; private init; }

        public MissionData[]? Special { get; private init; }

        public NicePlayData[]? Nice { get; init; }

        public TearOffData[]? Sheets { get; init; }

        /// <summary>Those of other kinds are in neither of the two.</summary>
        public Lists With(MissionData[] missions)
        {
            return this with
            {
                Missions = missions,
                Normal = ListOf(MstMissionCategoryTypeEnum.Normal),
                Special = ListOf(MstMissionCategoryTypeEnum.Event),
            };

            MissionData[] ListOf(MstMissionCategoryTypeEnum category) =>
                Array.FindAll(missions, mission => MasterdataManager.Get<MstMissionRecord>(mission.MissionId)?.Category == (int)category);
        }
    }
}
