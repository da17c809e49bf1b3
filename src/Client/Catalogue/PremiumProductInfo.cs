/*
 * Offers a card pack at a price in paid crystals and one in crystals of any kind; its end comes
 * from the schedule that ListPremiumPacks picked.
 */
namespace Qel.Client.App;

/// <summary>A card pack that one can always buy.</summary>
public sealed class PremiumProductInfo : ShopProductInfo
{
    public PremiumProductInfo(MstPremiumpackShopRecord record, DateTimeOffset limitTime)
    {
        Record = record;
        var data = new ShopCommonData(ShopProductType.Premium, record.Name)
        {
            ViewName = record.ViewName, PaidStone = record.CrystalPrice, FreeStone = record.FreeCrystalPrice,
        };
        Init(data, boughtCnt: 0, limitCnt: -1, limitTime);
    }

    public MstPremiumpackShopRecord Record { get; }
}
