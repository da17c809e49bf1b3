/*
 * Joins a store product's purchase history to its master records, and describes it for the
 * subclasses, which add what is special to their kind.
 */
using Qel.Shared.Constants.ShopDef;

namespace Qel.Client.App;

/// <summary>A product that is bought at the platform's store.</summary>
public abstract class StoreProductInfo : ShopProductInfo
{
    protected StoreProductInfo(ShopPurchaseItemData history, MstShopPurchaseItemRecord record) =>
        (History, Record, Base) = (history, record, MasterdataManager.Get<MstShopPurchaseBaseRecord>(record.PurchaseBaseId));

    public ShopPurchaseItemData History { get; }

    public MstShopPurchaseItemRecord Record { get; }

    public MstShopPurchaseBaseRecord? Base { get; }

    /// <summary>
    /// The bonus is counted in: a Cnt of 100 with a Bonus of 20 gives 120.
    /// </summary>
    protected ShopCommonData Describe(ShopProductType type) =>
        new(type, Base?.Name) { RealMoney = Record.PriceYen, Num = Record.Cnt + Record.Bonus };
}
