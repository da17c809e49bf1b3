/*
 * Describes a plain crystal purchase, always with a bought count of 0, a limit of 10 and no end.
 */
using Qel.Shared.Constants.ShopDef;

namespace Qel.Client.App;

/// <summary>Crystals for real money.</summary>
public sealed class CrystalProductInfo : StoreProductInfo
{
    private const int Limit = 10;

    public CrystalProductInfo(ShopPurchaseItemData history, MstShopPurchaseItemRecord record) : base(history, record) =>
        Init(Describe(ShopProductType.Crystal), boughtCnt: 0, Limit, DateTimeOffset.MaxValue);
}
