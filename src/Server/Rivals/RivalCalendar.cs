using Qel.Shared.Master;
using static Qel.Shared.Rules.RivalRules;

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
    private const int ResultDay = FirstBattleDay + BattleDays;

    private const int NoticeDay = 8;
    private const int FirstArenaDay = 9;
    private const int LastDay = 14;

    private static readonly TimeSpan _length = TimeSpan.FromDays(Days);

    /// <summary>Groups are made while nobody can enter any more. Between two days of battles there is a pause as long.</summary>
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

    /// <summary>How far the rivals are.</summary>
    public static RivalMoment At(DateTime time)
    {
        var (season, day) = (NumberAt(time), DayAt(time) - FirstBattleDay + 1);
        if (day < 1)
            return new(season, time < StartOf(season, FirstBattleDay) - _grouping ? RivalPhase.Entry : RivalPhase.Grouping);
        if (time < CloseOf(season, day) && day <= BattleDays)
            return new(season, RivalPhase.Battles, day, IsOpen: true);
        if (day < BattleDays)
            return new(season, RivalPhase.Battles, day + 1);
        return new(season, day == BattleDays ? RivalPhase.Counting : RivalPhase.Over);
    }

    /// <summary>When the battles of a day begin. They end an hour before the next ones.</summary>
    public static DateTime OpenOf(long season, int battleDay) => StartOf(season, FirstBattleDay + battleDay - 1);

    public static DateTime CloseOf(long season, int battleDay) => OpenOf(season, battleDay + 1) - _grouping;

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
            (row.ArenaStart, row.ArenaEnd) = (OpenOf(number, 1), StartOf(number, ResultDay));
            (row.TimeStart, row.TimeEnd) = (OpenOf(number, 1).Hour, CloseOf(number, 1).Hour);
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

/// <summary>A moment in a season of rivals.</summary>
/// <param name="Season">Its number.</param>
/// <param name="Phase">How far it is.</param>
/// <param name="Day">That of the battles, from 1: today's, or the next one once today's are over. 0 where there are none.</param>
/// <param name="IsOpen">One can fight.</param>
internal readonly record struct RivalMoment(long Season, RivalPhase Phase, int Day = 0, bool IsOpen = false);

internal enum RivalPhase
{
    Entry,
    Grouping,
    Battles,
    /// <summary>The last ones are over, but not yet the season.</summary>
    Counting,
    Over,
}
