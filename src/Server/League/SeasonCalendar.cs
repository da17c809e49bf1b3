using Qel.Shared.Master;

namespace Qel.Server;

/// <summary>
/// League seasons follow each other without a gap and are numbered upwards. The game brings some of them, which come again
/// in turn under new numbers, as past ones stay listed.
/// </summary>
internal static class SeasonCalendar
{
    /// <summary>How many past seasons players can look up.</summary>
    public const int PastSeasons = 3;

    private static readonly TimeSpan _length = TimeSpan.FromDays(28);

    /// <summary>A Monday before any clock's time.</summary>
    private static readonly DateTime _first = new DateTime(1970, 1, 5, 0, 0, 0, DateTimeKind.Utc) + Season.DayStart;

    /// <summary>The tables that say what belongs to a season.</summary>
    public static IReadOnlyDictionary<string, Func<MasterTable, DateTime, MasterTable>> Tables { get; } =
        new Dictionary<string, Func<MasterTable, DateTime, MasterTable>>
        {
            [nameof(MstLeagueSeasonBaseRecord)] = Follow<MstLeagueSeasonBaseRecord>(
                row => row.Id, (row, season) => (row.Id, row.Start, row.End) = (season, StartOf(season), StartOf(season + 1))),
            [nameof(MstLeagueMapRuleBaseRecord)] = Follow<MstLeagueMapRuleBaseRecord>(
                row => row.Id, (row, season) => (row.Id, row.Start, row.End) = (season, StartOf(season), StartOf(season + 1))),
            [nameof(MstLeagueMapRuleRecord)] = Follow<MstLeagueMapRuleRecord>(row => row.Id, (row, season) => row.Id = season),
            [nameof(MstLeagueSeasonRewardRecord)] = Follow<MstLeagueSeasonRewardRecord>(row => row.Id, (row, season) => row.Id = season),
            [nameof(MstLeagueRankingRecord)] = Follow<MstLeagueRankingRecord>(
                row => row.SeasonId, (row, season) => (row.Id, row.SeasonId) = (BracketIn(season, row.Id), season)),
            [nameof(MstLeagueRankingRewardRecord)] = Follow<MstLeagueRankingRewardRecord>(
                row => row.SeasonId, (row, season) => (row.Id, row.SeasonId) = (BracketIn(season, row.Id), season)),
        };

    public static long NumberAt(DateTime time) => (long)Math.Floor((time - _first) / _length) + 1;

    public static DateTime StartOf(long season) => _first + (season - 1) * _length;

    private static Func<MasterTable, DateTime, MasterTable> Follow<T>(Func<T, long> seasonOf, Action<T, long> move)
        where T : class, IMasterRecord =>
        (table, day) =>
        {
            var (current, count) = (NumberAt(day), RowsOf<T>(table).Max(seasonOf));
            var distances = Enumerable.Range(-PastSeasons, PastSeasons + 2);
            return DatedRows.Pack(table, distances.SelectMany(distance => RowsIn(current + distance)).ToArray());

            IEnumerable<T> RowsIn(long season)
            {
                foreach (var row in RowsOf<T>(table).Where(row => seasonOf(row) % count == season % count))
                {
                    move(row, season);
                    yield return row;
                }
            }
        };

    /// <summary>Rows of their own each time.</summary>
    private static T[] RowsOf<T>(MasterTable table) => Records.Unpack<T[]>(table.PackedArray) ?? [];

    /// <summary>The last digit is the bracket's, all before it the season's.</summary>
    private static long BracketIn(long season, long id) => season * 10 + id % 10;
}
