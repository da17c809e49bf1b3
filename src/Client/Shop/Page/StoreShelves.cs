using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>What is sold for real money, as soon as the store has told the prices, and gold, which needs no store.</summary>
internal sealed class StoreShelves(Action<int, int> onClick)
{
    private ProtocolCmdAppGetShopItemListResponse? _shownList;

    public OfferShelf Bonus { get; } = new();

    public OfferShelf Vip { get; } = new();

    public OfferShelf Crystal { get; } = new(columns: 3);

    /// <summary>The goods of the catalogue stand on the shelves.</summary>
    public bool IsFilled => _shownList is not null && _shownList == ShopDataSingleton.ProductList;

    /// <summary>There is something for real money.</summary>
    public static bool CrystalVipEnable =>
        CountOf(ShopProductType.Bonus) + CountOf(ShopProductType.Crystal) + CountOf(ShopProductType.Vip) > 0;

    /// <summary>Waits for the prices, then fills all shelves at once.</summary>
    /// <param name="soldOut">Told while the store isn't there, and when it has come.</param>
    public IEnumerator SetCrystalVipList(Action<bool> soldOut)
    {
        if (IsFilled)
            yield break;

        _shownList = null;
        Clear();
        PutGold(); // needs no store
        if (!ShopPurchase.Instance.IsFinishInitialize)
        {
            soldOut(true);
            yield return Wait.Until(() => ShopPurchase.Instance.IsFinishInitialize);
            soldOut(false);
        }

        var crystals = List(ShopProductType.Crystal, ShopDataSingleton.GetCrystalProduct);
        var passes = List(ShopProductType.Vip, ShopDataSingleton.GetVipProduct);
        var sets = List(ShopProductType.Bonus, ShopDataSingleton.GetBonusProduct);
        string[] ids = [.. crystals.Concat<StoreProductInfo>(passes).Concat(sets).Select(product => product.Record.ProductId ?? "")];
        if (ids.Length == 0)
            yield break;

        yield return WaitForPrices(ids, soldOut);
        Clear();
        Put(Crystal, crystals, () => new ShopItemCrystal());
        PutGold();
        Put(Vip, passes, () => new ShopItemVip());
        Put(Bonus, sets, () => new ShopItemBonus());
        _shownList = ShopDataSingleton.ProductList;
    }

    /// <summary>A store that can't tell them now may do so in a while.</summary>
    private static IEnumerator WaitForPrices(string[] ids, Action<bool> soldOut)
    {
        while (true)
        {
            yield return Wait.Until(() => ShopPurchase.Instance.GetProductsInfo(ids));
            yield return Wait.Until(() => ShopPurchase.Instance.IsIdle);
            soldOut(!ShopPurchase.IsProductInfo);
            if (ShopPurchase.IsProductInfo)
                yield break;
            yield return Wait.RealSeconds(ShopPurchase.SecondsToNextTry);
        }
    }

    private static int CountOf(ShopProductType type) => ShopDataSingleton.GetProductCount(type);

    private static T[] List<T>(ShopProductType type, Func<int, T> get) => [.. Enumerable.Range(0, CountOf(type)).Select(get)];

    private void Clear()
    {
        foreach (var shelf in (OfferShelf[])[Bonus, Vip, Crystal])
            shelf.Clear();
    }

    private void PutGold() => Put(Crystal, List(ShopProductType.Gold, ShopDataSingleton.GetGoldProduct), () => new ShopItemCrystal());

    private void Put<TInfo>(OfferShelf shelf, IReadOnlyList<TInfo> products, Func<ShopItemBase<TInfo>> make) where TInfo : ShopProductInfo
    {
        for (var i = 0; i < products.Count; i++)
        {
            var item = make();
            item.Initialize(i, products[i], onClick);
            shelf.Put(item);
        }
    }
}
