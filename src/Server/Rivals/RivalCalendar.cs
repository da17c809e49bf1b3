using Qel.Shared.Master;

namespace Qel.Server;

/// <summary>
/// Two weeks that come again and again, twice in each season of the league: in the first one rivals meet, the second one
/// belongs to the tri-arena. Seasons of rivals are numbered upwards.
/// </summary>
internal static class RivalCalendar
{
    public const int Days = 14;

    /// <summary>Enter, fight on five days, look at the result.</summary>
    private const int FirstBattleDay = 2;
    private const int ResultDay = 7;

    private const int NoticeDay = 8;
    private const int FirstArenaDay = 9;
    private const int LastDay = 14;

    private static readonly TimeSpan _length = TimeSpan.FromDays(Days);

    /// <summary>Groups are made while nobody can enter any more.</summary>
    private static readonly TimeSpan _grouping = TimeSpan.FromHours(1);

    private static readonly DateTime _first = SeasonCalendar.StartOf(1);

    /// <summary>The tables that follow it.</summary>
    public static IReadOnlyDictionary<string, Func<MasterTable, DateTime, MasterTable>> Tables { get; } =
        new Dictionary<string, Func<MasterTable, DateTime, MasterTable>>
        {
            [nameof(MstRivalSeasonBaseRecord)] = MoveSeasons,
            [nameof(MstTriBaseRecord)] = MoveEvent,
        };

    public static long NumberAt(DateTime time) => (long)Math.Floor((time - _first) / _length) + 1;

    /// <summary>The day of the two weeks, from 1.</summary>
    public static int DayAt(DateTime time) => (time - StartOf(NumberAt(time), day: 1)).Days + 1;

    public static DateTime StartOf(long number, int day) => _first + (number - 1) * _length + TimeSpan.FromDays(day - 1);

    /// <summary>The last season, that of these two weeks, and the next one. The game brings some, which take turns.</summary>
    private static MasterTable MoveSeasons(MasterTable table, DateTime day)
    {
        var count = RowsOf().Length;
        return DatedRows.Pack(table, Enumerable.Range(-1, 3).Select(distance => Move(NumberAt(day) + distance)).ToArray());

        MstRivalSeasonBaseRecord Move(long number)
        {
            var row = RowsOf()[number % count];
            row.Id = number;
            (row.CheckStart, row.CheckEnd) = (StartOf(number, day: 1), StartOf(number, FirstBattleDay) - _grouping);
            (row.ArenaStart, row.ArenaEnd) = (StartOf(number, FirstBattleDay), StartOf(number, ResultDay));
            return row;
        }

        MstRivalSeasonBaseRecord[] RowsOf() => Records.Unpack<MstRivalSeasonBaseRecord[]>(table.PackedArray) ?? [];
    }

    /// <summary>It is always the same one.</summary>
    private static MasterTable MoveEvent(MasterTable table, DateTime day)
    {
        var (rows, number) = (Records.Unpack<MstTriBaseRecord[]>(table.PackedArray) ?? [], NumberAt(day));
        foreach (var row in rows)
            (row.NoticeStart, row.Start, row.End) = (StartOf(number, NoticeDay), StartOf(number, FirstArenaDay), StartOf(number, LastDay));
        return DatedRows.Pack(table, rows);
    }
}
