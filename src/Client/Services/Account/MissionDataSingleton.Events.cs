using Qel.Shared.Constants.MissionDef;
using static Qel.Shared.Constants.MissionDef.MissionClearStatus;

namespace Qel.Client.App;

/// <summary>Missions that there are only for some time.</summary>
public sealed partial class MissionDataSingleton
{
    private static IEnumerable<TearOffData> RunningSheets => (TearOffDatas ?? []).Where(sheet => sheet.LimitDateTime > TimeUtil.ServerTime);

    /// <summary>The missions of the running events by their groups. Groups in which all is done come last.</summary>
    public static OrderedDictionary<long, List<MissionData>> GetSpecialMissionDictionary()
    {
        var missions = MissionListSpecial ?? [];
        var groups = missions
            .Select(mission => (Mission: mission, Record: MasterdataManager.Get<MstMissionRecord>(mission.MissionId)))
            .Where(each => each.Record is { } record && AppTimeUtil.IsTimeIn(record.StartTime.InUtc(), record.EndTime.InUtc()))
            .GroupBy(each => each.Record!.EventMissionGroup, each => each.Mission) // those without a record are gone
            .OrderBy(group => group.All(mission => (MissionClearStatus)mission.Status is Gotreward or MissionClearStatus.Timeout))
            .ThenByDescending(group => MasterdataManager.Get<MstEventMissionGroupRecord>(group.Key)?.Priority ?? 0)
            .ThenBy(group => group.Key);
        return new(groups.Select(group => KeyValuePair.Create(group.Key, group.ToList())));
    }

    /// <summary>The sheets that still run.</summary>
    public static MstTearoffMissionBaseRecord[] GetMstTearoffMissionBaseRecords()
    {
        var running = RunningSheets.Select(sheet => sheet.TearOffId).ToHashSet();
        return [.. MasterdataManager.All<MstTearoffMissionBaseRecord>()
            .Where(sheet => running.Contains(sheet.Id))
            .OrderByDescending(sheet => sheet.Priority)];
    }

    /// <summary>Rewards of running events that the player can claim.</summary>
    public static int GetSpMissionBatchCount() => GetSpecialMissionDictionary().Values.Sum(CountClear);

    /// <summary>The same for sheets.</summary>
    public static int GetTearoffMissionBatchCount() => RunningSheets.Sum(CountClear);

    /// <summary>Rewards of a sheet that the player can claim, as far as its days are open.</summary>
    public static int CountClear(TearOffData sheet) =>
        CountClear(sheet.MissionDatas?.Where(mission => MasterdataManager.Get<MstTearoffMissionRecord>()
            .FindByMissionId(mission.MissionId).Any(row => row.Id == sheet.TearOffId && row.Days <= sheet.Days)));

    public static int CountClear(IEnumerable<MissionData>? missions) => missions?.Count(mission => mission.Status == (int)Clear) ?? 0;

    /// <summary>A mission belongs to the first sheet that has it.</summary>
    private void UpdateTearOffData(Dictionary<long, MissionData> update)
    {
        foreach (var sheet in _lists.Sheets ?? [])
        {
            var own = update.Where(change => SheetOf(change.Key) == sheet.TearOffId).ToDictionary();
            if (own.Count > 0)
                sheet.MissionDatas = [.. Replace(sheet.MissionDatas, own)];
        }
    }

    private static long? SheetOf(long mission) =>
        MasterdataManager.Get<MstTearoffMissionRecord>().FindByMissionId(mission).FirstOrDefault()?.Id;
}
