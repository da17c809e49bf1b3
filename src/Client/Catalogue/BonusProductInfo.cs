/*
 * Describes a store purchase that has gifts, locks it by league and sorts it among its kind. Base
 * may be missing; then the limit, the league condition and the priority count as 0.
 */
using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.ShopDef;

namespace Qel.Client.App;

/// <summary>Crystals that come with gifts.</summary>
public sealed class BonusProductInfo : StoreProductInfo
{
    private const int BehindAll = 5_000_000;
    private const int BehindOpen = 1_000_000;

    public BonusProductInfo(ShopPurchaseItemData history, MstShopPurchaseItemRecord record, long maxLeagueRank) : base(history, record)
    {
        var data = Describe(ShopProductType.Bonus);
        ShopUtil.LockByLeague(ref data, history.Buyable, history.BuyableCondition, Base?.OpenConditionParam ?? 0, maxLeagueRank);
        Init(data, history.BoughtCnt, (int)(Base?.LimitCount ?? 0), DateTimeOffset.MaxValue);
    }

    public DateTimeOffset StartTime => (Base?.StartTime ?? default).InUtc();

    /// <summary>All that one gets, gifts last.</summary>
    public List<ItemModel> GetItems() => ShopUtil.GetItems(History.ItemList, History.BonusItemList);

    /// <summary>The pack that is opened after the purchase.</summary>
    public ItemModel? GetMainCardpack() => ShopUtil.GetMainCardpack(History.ItemList);

    /// <summary>
    /// The smallest key comes first. With priority 30, an open pack has -30, a locked one 999,970
    /// and a sold-out one 4,999,970. The groups stay apart only while priorities are far below a
    /// million.
    /// </summary>
    public sealed class Comparer() : ProductOrder<BonusProductInfo, int>(info =>
        (info.RestCnt == 0 ? BehindAll : 0) + (info.IsLocked ? BehindOpen : 0) - (info.Base?.Priority ?? 0));
}
