/*
 * Turns a server entry and its master record into a bundle with a price in paid crystals and one
 * in crystals of any kind. The server's entry decides the end, the bought count and the contents;
 * the record gives the limit, the prices and the league.
 */
using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.ShopDef;

namespace Qel.Client.App;

/// <summary>Several things at once for less than they cost otherwise.</summary>
public sealed class SaleProductInfo : ShopProductInfo
{
    public SaleProductInfo(SaleShopItemData history, MstSaleShopRecord record, long maxLeagueRank)
    {
        (History, Record) = (history, record);
        var data = new ShopCommonData(ShopProductType.Sale, record.Name)
        {
            ShowRestCount = true, FormatRestCount = true, PaidStone = record.CrystalPrice, FreeStone = record.FreeCrystalPrice, Num = 1,
        };
        // The data is a struct, so the lock is written through a reference, and that must happen
        // before Init receives it.
        ShopUtil.LockByLeague(ref data, history.Buyable, history.BuyableCondition, record.LeagueId, maxLeagueRank);
        Init(data, history.BoughtCnt, record.LimitCnt, history.LimitTime);
    }

    public SaleShopItemData History { get; }

    public MstSaleShopRecord Record { get; }

    public DateTimeOffset StartTime => Record.StartTime.InUtc();

    /// <summary>All that one gets, gifts last.</summary>
    public List<ItemModel> GetItems() => ShopUtil.GetItems(History.ItemList, History.BonusItemList);

    /// <summary>The pack that is opened after the purchase.</summary>
    public ItemModel? GetMainCardpack() => ShopUtil.GetMainCardpack(History.ItemList);

    /// <summary>
    /// Negated so that a high priority leads: 50 gives -50, which sorts before the -20 of 20.
    /// </summary>
    public sealed class Comparer() : ProductOrder<SaleProductInfo, int>(info => -info.Record.Priority);
}
