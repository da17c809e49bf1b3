using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>What is sold for real money, as soon as the store has told the prices, and gold, which needs no store.</summary>
/// <param name="onClick">Gets the kind and the place of what the player wants.</param>
/// <param name="changed">The store has come or gone.</param>
internal sealed class StoreShelves(Action<int, int> onClick, Action changed)
{
    private ProtocolCmdAppGetShopItemListResponse? _shownList;
    private bool _isClosed;

    public OfferShelf Bonus { get; } = new();

    public OfferShelf Vip { get; } = new();

    public OfferShelf Crystal { get; } = new(columns: 3);

    /// <summary>The goods of the catalogue stand on the shelves.</summary>
    public bool IsFilled => _shownList is not null && _shownList == ShopDataSingleton.ProductList;

    /// <summary>There is something for real money.</summary>
    public static bool CrystalVipEnable =>
        CountOf(ShopProductType.Bonus) + CountOf(ShopProductType.Crystal) + CountOf(ShopProductType.Vip) > 0;

    /// <summary>What costs real money is as good as sold out while the store isn't there or doesn't tell its prices.</summary>
    public bool IsSoldOut(ShopCrystalGoldTabType tab) => tab switch
    {
        ShopCrystalGoldTabType.Vip => _isClosed || CountOf(ShopProductType.Vip) == 0,
        ShopCrystalGoldTabType.Crystal => (_isClosed || CountOf(ShopProductType.Crystal) == 0) && CountOf(ShopProductType.Gold) == 0,
        _ => _isClosed || CountOf(ShopProductType.Bonus) == 0,
    };

    /// <summary>Waits for the prices, then fills all shelves at once.</summary>
    public IEnumerator SetCrystalVipList()
    {
        if (IsFilled)
            yield break;

        _shownList = null;
        Clear();
        PutGold(); // needs no store
        if (!ShopPurchase.Instance.IsFinishInitialize)
        {
            SetClosed(true);
            yield return Wait.Until(() => ShopPurchase.Instance.IsFinishInitialize);
            SetClosed(false);
        }

        var crystals = List(ShopProductType.Crystal, ShopDataSingleton.GetCrystalProduct);
        var passes = List(ShopProductType.Vip, ShopDataSingleton.GetVipProduct);
        var sets = List(ShopProductType.Bonus, ShopDataSingleton.GetBonusProduct);
        string[] ids = [.. crystals.Concat<StoreProductInfo>(passes).Concat(sets).Select(product => product.Record.ProductId ?? "")];
        if (ids.Length == 0)
            yield break;

        yield return WaitForPrices(ids);
        Clear();
        Put(Crystal, crystals, () => new ShopItemCrystal());
        PutGold();
        Put(Vip, passes, () => new ShopItemVip());
        Put(Bonus, sets, () => new ShopItemBonus());
        _shownList = ShopDataSingleton.ProductList;
    }

    /// <summary>A store that can't tell them now may do so in a while.</summary>
    private IEnumerator WaitForPrices(string[] ids)
    {
        while (true)
        {
            yield return Wait.Until(() => ShopPurchase.Instance.GetProductsInfo(ids));
            yield return Wait.Until(() => ShopPurchase.Instance.IsIdle);
            SetClosed(!ShopPurchase.IsProductInfo);
            if (ShopPurchase.IsProductInfo)
                yield break;
            yield return Wait.RealSeconds(ShopPurchase.SecondsToNextTry);
        }
    }

    private void SetClosed(bool isClosed)
    {
        if (_isClosed == isClosed)
            return;

        _isClosed = isClosed;
        changed();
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
