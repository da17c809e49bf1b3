using System.Globalization;
using Qel.Shared.Constants.MissionDef;

namespace Qel.Client.App;

/// <summary>Missions that ask for league points. The tower marks them where they are reached.</summary>
internal static class RankingMissions
{
    private const long LeaguePoints = (long)MstMissionClearTypeEnum.LeaguePoints;

    /// <summary>
    /// What is still to be reached from there on, the nearest first.
    /// Only one mission may be open: the next in their chain.
    /// </summary>
    public static IEnumerable<MstMissionRecord> ListAbove(long points)
    {
        var open = (MissionDataSingleton.MissionListNormal ?? []).Where(mission => mission.Status != (int)MissionClearStatus.Gotreward)
            .Select(mission => MasterdataManager.Get<MstMissionRecord>(mission.MissionId))
            .Where(mission => mission?.ClearType == LeaguePoints).ToArray();
        return open is [{ } next] && TutorialManager.IsFinished()
            ? MasterdataManager.All<MstMissionRecord>()
                .Where(mission => mission.ClearType == LeaguePoints
                    && mission.ClearVal > Math.Max(next.ClearVal - 1, points)
                    && !HasPerformed(mission.Id))
                .OrderBy(mission => mission.ClearVal)
            : [];
    }

    /// <summary>The player has seen how the mission was reached.</summary>
    public static void NotePerformance(long mission)
    {
        Config.Prefs.SetBool(KeyOf(mission), true);
        Config.Prefs.Save();
    }

    private static bool HasPerformed(long mission) => Config.Prefs.GetBool(KeyOf(mission));

    private static string KeyOf(long mission) => string.Create(CultureInfo.InvariantCulture, $"App.RankingMission.Performance{mission}");
}
