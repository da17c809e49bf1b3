/*
 * Builds one cell for each pack and sale and puts them on the inherited shelf, sorted by whether
 * they can be bought.
 */
namespace Qel.Client.App;

/// <summary>Packs in steps and sales, two in a row. Those that can't be bought stand at the end.</summary>
internal sealed class SaleShelf(Action<int, int> onClick, Action<int, int> onClickInfo) : OfferShelf
{
    public void Fill()
    {
        Clear();
        // The index is taken before sorting, since the click callbacks identify a product by its
        // kind and its index within that kind.
        var packs = Enumerable.Range(0, ShopDataSingleton.GetProductCount(ShopProductType.Gacha))
            .Select(i => (Product: (ShopProductInfo)ShopDataSingleton.GetGachaProduct(i), Index: i));
        var sales = Enumerable.Range(0, ShopDataSingleton.GetProductCount(ShopProductType.Sale))
            .Select(i => (Product: (ShopProductInfo)ShopDataSingleton.GetSaleProduct(i), Index: i));
        // False sorts before true: open offers, then locked ones, then sold-out ones. The sort is
        // stable, so packs stay ahead of sales within a group.
        foreach (var (product, index) in packs.Concat(sales).OrderBy(offer => (offer.Product.IsSoldOut, offer.Product.IsLocked)))
            Put(MakeCell(product, index));
    }

    private Element MakeCell(ShopProductInfo product, int index)
    {
        if (product is SaleProductInfo { Record.BannerType: not 1 } sale)
        {
            var small = new ShopItemSale();
            small.Initialize(index, sale, onClick);
            return small;
        }

        var large = new ShopItemGacha(onClickInfo);
        large.Initialize(index, product, onClick);
        return large;
    }
}
