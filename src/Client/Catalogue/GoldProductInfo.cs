/*
 * Offers gold at a price in crystals from the master record alone, with a limit of -1 and no end.
 */
namespace Qel.Client.App;

/// <summary>Gold for crystals.</summary>
public sealed class GoldProductInfo : ShopProductInfo
{
    public GoldProductInfo(MstShopGoldItemRecord record)
    {
        Record = record;
        Init(
            new ShopCommonData(ShopProductType.Gold, record.Name) { FreeStone = record.Price, Num = record.Cnt },
            boughtCnt: 0, limitCnt: -1, DateTimeOffset.MaxValue);
    }

    public MstShopGoldItemRecord Record { get; }
}
