/*
 * Keeps the end time of each shop part and decides which tabs are marked as new. Offers of the day
 * and bet offers go by time: the last visit is compared with the newest start. Limited and special
 * offers go by ids: those that can be bought now are compared with those stored at the last visit.
 * SetTimes refreshes both arrays whenever Set has built the products.
 */
using static Qel.Client.App.ShopLastCheckBatchType;

namespace Qel.Client.App;

/// <summary>When offers end, and which of them the player hasn't seen yet.</summary>
public sealed partial class ShopDataSingleton
{
    private readonly DateTimeOffset[] _limitTimeList = [.. Enumerable.Repeat(DateTimeOffset.MaxValue, (int)ShopUiButtonType.Max)];
    /// <summary>
    /// Indexed by the batch type, unlike the array above, which is indexed by the button type; the
    /// two indexes can't be swapped.
    /// </summary>
    private readonly DateTimeOffset[] _displayStartTimeList = new DateTimeOffset[(int)Max];

    /// <summary>When the first offer of a part ends; the greatest moment for never.</summary>
    public static DateTimeOffset GetLimitTime(ShopUiButtonType type) => Instance._limitTimeList[(int)type];

    /// <summary>A part has something new.</summary>
    public static bool IsShowBatch(ShopLastCheckBatchType tabType) => tabType switch
    {
        BetChip when Instance._betChip.Length == 0 => false,
        Daily or BetChip => ShopUtil.GetTabLastCheckTime(tabType) <= Instance._displayStartTimeList[(int)tabType],
        Limited or Special => Instance.HasNew(tabType),
        _ => false,
    };

    /// <summary>The player has been there.</summary>
    public static void UpdateLastCheckTime(ShopUiButtonType btnType)
    {
        // The var pattern only names the converted value. The second half lets two tabs through;
        // other buttons store nothing.
        if (ShopUtil.ConvertBtn2Batch(btnType) is var tabType and (Daily or BetChip))
            ShopUtil.SaveVisit(tabType);
    }

    /// <summary>The player has seen what there is.</summary>
    public static void UpdateLastCheckItemList(ShopUiButtonType btnType)
    {
        if (ShopUtil.ConvertBtn2Batch(btnType) is var tabType and (Limited or Special))
            ShopUtil.SaveVisit(tabType, Instance.ListBuyable(tabType));
    }

    private bool HasNew(ShopLastCheckBatchType tabType)
    {
        var seen = ShopUtil.GetTabLastCheckItemList(tabType);
        // If 1 and 2 were seen and 2 and 3 can be bought, 3 is new. If only 1 is left, nothing is.
        if (seen.Count > 0)
            return ListBuyable(tabType).Except(seen).Any();

        // No stored ids count as never visited, so any offer makes the tab new, even one that is
        // locked or sold out.
        return (tabType == Limited ? _bonus.Length : _sale.Length) > 0;
    }

    /// <summary>
    /// These ids are both stored and compared later, so each tab must keep its kind of id, or
    /// everything would look new.
    /// </summary>
    private IEnumerable<long> ListBuyable(ShopLastCheckBatchType tabType) => tabType == Limited
        ? _bonus.Where(IsBuyable).Select(info => info.Record.PurchaseBaseId)
        : _sale.Where(IsBuyable).Select(info => info.Record.Id);

    private static bool IsBuyable(ShopProductInfo info) => info is { IsLocked: false, RestCnt: > 0 };

    /// <summary>
    /// Reads the finished product arrays, so it must run after they are built.
    /// </summary>
    private void SetTimes()
    {
        var now = TimeUtil.ServerTime;
        // The array outlives each call, so the ends of the former offers are wiped first.
        Array.Fill(_limitTimeList, DateTimeOffset.MaxValue);
        _limitTimeList[(int)ShopUiButtonType.Daily] = AppTimeUtil.GetNextReloginTime(now);
        ShopUtil.SetLimitTime(ref _limitTimeList[(int)ShopUiButtonType.Premium], _premium);
        ShopUtil.SetLimitTime(ref _limitTimeList[(int)ShopUiButtonType.Sale], [.. _sale, .. _gacha]);
        ShopUtil.SetLimitTime(ref _limitTimeList[(int)ShopUiButtonType.BetChip], _betChip);
        _displayStartTimeList[(int)Daily] = AppTimeUtil.GetCurrentDailyProductShowTime(now);
        // Without DefaultIfEmpty, Max would throw when there are no bet offers.
        _displayStartTimeList[(int)BetChip] = _betChip.Select(info => info.StartTime).DefaultIfEmpty().Max();
    }
}
