using System.Security.Cryptography;
using Qel.Shared.Master;

namespace Qel.Server;

/// <summary>
/// Offers and the like come again every four weeks: when a day begins, rows that are over move on by as many weeks as it takes.
/// Their dates follow from the time alone, so a clock that is set back does no harm.
/// </summary>
internal static class DatedRows
{
    private static readonly TimeSpan _cycle = TimeSpan.FromDays(28);

    /// <summary>None of them is part of the simulation, where a change would outdate every replay.</summary>
    private static readonly Dictionary<string, Func<MasterTable, DateTime, MasterTable>> _tables = new(SeasonCalendar.Tables.Concat(RivalCalendar.Tables))
    {
        [nameof(MstSaleShopRecord)] = Move<MstSaleShopRecord>,
        [nameof(MstSalePackRecord)] = Move<MstSalePackRecord>,
        [nameof(MstBetchipShopItemRecord)] = Move<MstBetchipShopItemRecord>,
        [nameof(MstShopPurchaseBaseRecord)] = Move<MstShopPurchaseBaseRecord>,
        [nameof(MstPremiumpackScheduleRecord)] = Move<MstPremiumpackScheduleRecord>,
        [nameof(MstMissionRecord)] = Move<MstMissionRecord>,
        [nameof(MstLeagueBattleRewardBaseRecord)] = Move<MstLeagueBattleRewardBaseRecord>,
        [nameof(MstLoginBonusRecord)] = Move<MstLoginBonusRecord>,
    };

    /// <summary>The tables as they are on a day.</summary>
    public static MasterTable[] On(DateTime day, MasterTable[] tables) =>
        [.. tables.Select(table => _tables.TryGetValue(table.RecordTypeName!, out var move) ? move(table, day) : table)];

    /// <summary>How far a period is from the one that is on or comes next. Those that are longer than a cycle, or empty, stay where they are.</summary>
    public static TimeSpan ShiftOf(DateTime start, DateTime end, DateTime now) =>
        end - start > _cycle || end <= start ? default : _cycle * (Math.Floor((now - end) / _cycle) + 1);

    /// <summary>The same table with other rows.</summary>
    public static MasterTable Pack<T>(MasterTable table, T[] rows)
    {
        var packed = Records.Pack(rows);
        return new() { RecordTypeName = table.RecordTypeName, PackedArray = packed, Version = Convert.ToHexString(SHA512.HashData(packed)) };
    }

    private static MasterTable Move<T>(MasterTable table, DateTime day) where T : class, IDatedRecord
    {
        var rows = Records.Unpack<T[]>(table.PackedArray) ?? [];
        foreach (var row in rows)
        {
            var shift = ShiftOf(row.StartTime, row.EndTime, day);
            (row.StartTime, row.EndTime) = (row.StartTime + shift, row.EndTime + shift);
        }

        return Pack(table, rows);
    }
}
