using Qel.Shared.Constants.MissionDef;
using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>Puts a made-up sheet among the player's missions, to see it on any day and in any state.</summary>
public sealed class TearoffMissionDebug : Singleton<TearoffMissionDebug>
{
    /// <summary>The sheet that it makes; 0 without any.</summary>
    public long CurrentTearoffBaseid { get; } =
        MasterdataManager.All<MstTearoffMissionRewardRecord>().FirstOrDefault(row => row.Id > 0)?.Id ?? 0;

    /// <param name="toDay">So many days are open.</param>
    /// <param name="status">Of the first missions; all others are in progress.</param>
    /// <param name="count">So many have that state. Where there are fewer, they come again.</param>
    public void SetMission(int toDay, MissionClearStatus status, int count)
    {
        var rows = MasterdataManager.All<MstTearoffMissionRecord>()
            .Where(row => row.Id == CurrentTearoffBaseid && row.Days <= toDay)
            .OrderBy(row => row.Days).ToArray();
        if (rows.Length == 0)
            return;

        var missions = Enumerable.Range(0, Math.Max(rows.Length, count))
            .Select(index => new MissionData
            {
                MissionId = rows[index % rows.Length].MissionId,
                Status = (int)(index < count ? status : MissionClearStatus.Inprogress),
            });
        MissionDataSingleton.Set(new ProtocolCmdAppGetMissionListResponse
        {
            MissionDataList = MissionDataSingleton.MissionList, NicePlayDataList = [.. MissionDataSingleton.MissionListNice ?? []],
            TearoffDataList =
            [
                new TearOffData
                {
                    TearOffId = CurrentTearoffBaseid, Days = toDay, LimitDateTime = TimeUtil.ServerTime.AddHours(1),
                    CompletedCount = status == MissionClearStatus.Gotreward ? count : 0, MissionDatas = [.. missions],
                },
            ],
        });
    }

    /// <summary>What the panel asks for.</summary>
    public sealed class Data
    {
        public int ToDay { get; set; } = 1;

        public int Count { get; set; }
    }
}
