using System.Security.Cryptography;
using Qel.Shared.Master;

namespace Qel.Server;

/// <summary>
/// Offers and the like come again every four weeks: when a day begins, rows that are over move on by as many weeks as it takes.
/// Their dates follow from the time alone, so a clock that is set back does no harm.
/// </summary>
internal static class DatedRows
{
    private const int Cycle = 28;

    /// <summary>None of them is part of the simulation, where a change would outdate every replay.</summary>
    private static readonly Dictionary<string, Func<MasterTable, DateTime, MasterTable>> _tables = new(
        SeasonCalendar.Tables.Concat(RivalCalendar.Tables))
    {
        [nameof(MstSaleShopRecord)] = Move<MstSaleShopRecord>,
        [nameof(MstSalePackRecord)] = Move<MstSalePackRecord>,
        [nameof(MstBetchipShopItemRecord)] = Move<MstBetchipShopItemRecord>,
        [nameof(MstShopPurchaseBaseRecord)] = Move<MstShopPurchaseBaseRecord>,
        [nameof(MstPremiumpackScheduleRecord)] = Move<MstPremiumpackScheduleRecord>,
        [nameof(MstMissionRecord)] = Move<MstMissionRecord>,
        [nameof(MstLeagueBattleRewardBaseRecord)] = Move<MstLeagueBattleRewardBaseRecord>,
        [nameof(MstMasteryBaseRecord)] = Move<MstMasteryBaseRecord>,
        [nameof(MstLoginBonusRecord)] = Move<MstLoginBonusRecord>,
        [nameof(MstTrophySeasonRecord)] = MoveTrophies,
    };

    /// <summary>The tables as they are on a day.</summary>
    public static MasterTable[] On(DateTime day, MasterTable[] tables) =>
        [.. tables.Select(table => _tables.TryGetValue(table.RecordTypeName!, out var move) ? move(table, day) : table)];

    /// <summary>
    /// How far a period is from the one that is on or comes next.
    /// Those that are longer than a cycle, or empty, stay where they are.
    /// </summary>
    public static TimeSpan ShiftOf(DateTime start, DateTime end, DateTime now, int days = Cycle)
    {
        var cycle = TimeSpan.FromDays(days);
        return end - start > cycle || end <= start ? default : cycle * (Math.Floor((now - end) / cycle) + 1);
    }

    /// <summary>The same table with other rows.</summary>
    public static MasterTable Pack<T>(MasterTable table, T[] rows)
    {
        var packed = Records.Pack(rows);
        return new()
        {
            RecordTypeName = table.RecordTypeName, PackedArray = packed,
            Version = Convert.ToHexString(SHA512.HashData(packed)),
        };
    }

    private static MasterTable Move<T>(MasterTable table, DateTime day) where T : class, IDatedRecord =>
        Move<T>(table, row => ShiftOf(row.StartTime, row.EndTime, day));

    /// <summary>Two seasons take turns. One that is over stays while its rewards can be fetched.</summary>
    private static MasterTable MoveTrophies(MasterTable table, DateTime day) =>
        Move<MstTrophySeasonRecord>(table, row => ShiftOf(row.StartTime, row.EndTime.AddDays(row.RewardDays), day, days: 2 * Cycle));

    private static MasterTable Move<T>(MasterTable table, Func<T, TimeSpan> shiftOf) where T : class, IDatedRecord
    {
        var rows = Records.Unpack<T[]>(table.PackedArray) ?? [];
        foreach (var row in rows)
        {
            var shift = shiftOf(row);
            (row.StartTime, row.EndTime) = (row.StartTime + shift, row.EndTime + shift);
        }

        return Pack(table, rows);
    }
}
