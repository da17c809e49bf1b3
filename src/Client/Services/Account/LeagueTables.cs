namespace Qel.Client.App;

/// <summary>What the running season says about leagues and their maps.</summary>
public static class LeagueTables
{
    extension(DataManager)
    {
        /// <summary>The leagues of the season, from the lowest up.</summary>
        public static MstLeagueRecord[] GetMstLeagueRecords() =>
            [.. MasterdataManager.Get<MstLeagueRecord>().FindBySettingId(DataManager.SettingId)];

        public static MstLeagueRecord? GetMstLeagueRecord(long leagueId) =>
            DataManager.GetMstLeagueRecords().FirstOrDefault(row => row.LeagueId == leagueId);

        /// <summary>The league that so many points lead to.</summary>
        public static MstLeagueRecord? FindLeague(long points) =>
            Array.Find(DataManager.GetMstLeagueRecords(), league => league.PtFrom <= points && points <= league.PtTo);

        /// <summary>The nearest league that the season has.</summary>
        public static long ClampLeagueId(long value) =>
            DataManager.GetMstLeagueRecords() is [var first, ..] leagues ? Math.Clamp(value, first.LeagueId, leagues[^1].LeagueId) : value;

        /// <summary>Points that lead to the next league; in the highest the most there can be.</summary>
        public static long GetNextLeagueReachPoint(long currentLeagueId)
        {
            var next = DataManager.ClampLeagueId(currentLeagueId + 1);
            var league = DataManager.GetMstLeagueRecord(next);
            return (next == currentLeagueId ? league?.PtMax : league?.PtFrom) ?? 0;
        }

        /// <summary>What says at a time where leagues are played. Rules for an occasion go before the usual ones.</summary>
        public static MstLeagueMapRuleBaseRecord? GetLeagueMapRule(DateTimeOffset time) =>
            MasterdataManager.All<MstLeagueMapRuleBaseRecord>()
                .Where(row => row.Start <= time.UtcDateTime && time.UtcDateTime <= row.End)
                .OrderBy(row => row.IsDefault != 0).FirstOrDefault();

        /// <summary>Where players with so many points may meet now.</summary>
        public static int[] GetLeagueMapIds(int point)
        {
            var rules = DataManager.GetLeagueMapRule(TimeUtil.ServerTime);
            var group = MasterdataManager.Get<MstLeagueMatchGroupPtRecord>().Records?
                .FirstOrDefault(row => row.ThresholdMin <= point && point <= row.ThresholdMax);
            if (rules is null || group is null)
                return [];

            var maps = MasterdataManager.Get<MstLeagueMapRuleRecord>().FindById(rules.Id);
            return [.. maps.Where(row => row.MatchGroupId == group.Id).Select(row => row.MapId)];
        }
    }
}
