/*
 * Rebuilds the product arrays of the shop from the server's lists and the master data. Set goes
 * through the parts one by one: most run through Build, which pairs entries with records, drops
 * what has ended and sorts the rest. Store purchases are split by SetStoreProducts, while gold,
 * premium packs and crafts start from master data. The times come next because they read the
 * arrays, and Listed is raised last so that listeners find everything in place.
 */
using Qel.Shared.Constants.ShopDef;
using Qel.Shared.Protocol;

namespace Qel.Client.App;

public sealed partial class ShopDataSingleton
{
    /// <summary>Builds everything anew from the server's answers. Without offers of the day nothing changes.</summary>
    public void Set(ProtocolCmdAppGetShopItemListResponse? productList, ProtocolCmdAppUserGetRecordsResponse? rankData)
    {
        if (productList is not { DailyShopItemList: { } daily })
            return;

        // Sorts the response's own list, which is then kept. In _daily the slots matter only
        // between equal keys, since Build sorts again and its sort is stable.
        daily.Sort(static (a, b) => a.SlotIdx.CompareTo(b.SlotIdx));
        _productList = productList;
        // Without rank data the league known from the user data decides what is locked.
        var maxLeague = rankData?.LeagueRecord?.MaxLeagueId ?? UserDataSingleton.Instance.userData.MaxLeagueId;
        _daily = Build<ShopItemData, MstShopItemRecord, DailyProductInfo>(
            daily, item => item.Id,
            (item, record) => new(item, record, maxLeague), new DailyProductInfo.Comparer());
        _betChip = Build<BetChipShopItemData, MstBetchipShopItemRecord, BetChipProductInfo>(
            productList.BetChipShopItemList, item => item.Id,
            (item, record) => new(item, record), new BetChipProductInfo.Comparer());
        // There is no server entry for gold, so Build isn't used and the order of the records
        // stays.
        _gold = [.. MasterdataManager.All<MstShopGoldItemRecord>()
            .Where(record => record.Hide == 0)
            .Select(record => new GoldProductInfo(record))];
        SetStoreProducts(productList.PurchaseItemList ?? [], maxLeague);
        var gacha = Build<SaleShopCardPackData, MstSalePackRecord, GachaProductInfo>(
            productList.SaleShopCardpackList, item => item.Id,
            (item, record) => new(item, record, maxLeague), new GachaProductInfo.Comparer());
        // The step is worked out in the constructor, so a pack can be dropped for an unknown step
        // only after it is made.
        _gacha = [.. gacha.Where(info => info.HasStep)];
        _sale = Build<SaleShopItemData, MstSaleShopRecord, SaleProductInfo>(
            productList.SaleShopItemList, item => item.Id,
            (item, record) => new(item, record, maxLeague), new SaleProductInfo.Comparer());
        _premium = [.. ListPremiumPacks()];
        // One array for each tab; a tab's value plus 1 is its rarity, so value 0 lists the cards
        // of rarity 1.
        _cardCraft = [.. Enum.GetValues<ShopCardCraftTabType>().Select(tab => ListCrafts((int)tab + 1, maxLeague))];
        SetTimes();
        Listed?.Invoke();
    }

    /// <summary>Leaves out what has ended or isn't known.</summary>
    private static TProduct[] Build<TItem, TRecord, TProduct>(
        List<TItem>? items, Func<TItem, long> idOf, Func<TItem, TRecord, TProduct> make, Comparer<TProduct> order)
        where TRecord : class, IMasterRecord, new()
        where TProduct : ShopProductInfo
    {
        // A missing list counts as empty, and an entry without a master record is skipped instead
        // of failing.
        var products = from item in items ?? []
                       let record = MasterdataManager.Get<TRecord>(idOf(item))
                       where record is not null
                       select make(item, record);
        // Whether a product is over is asked of the product itself, as its constructor is what
        // settles the end time.
        return [.. products.Where(product => !product.IsOver).Order(order)];
    }

    /// <summary>What is sold for real money: a pass, a pack with gifts, or plain crystals.</summary>
    private void SetStoreProducts(List<ShopPurchaseItemData> offers, long maxLeague)
    {
        var platform = Native.Device.GetPlatform();
        // An offer can have several records under the same base id. Each is paired with the offer,
        // and only those for this device's platform stay.
        var items = offers.SelectMany(
            offer => MasterdataManager.Get<MstShopPurchaseItemRecord>().FindByPurchaseBaseId(offer.Id),
            (offer, record) => (Offer: offer, Record: record))
            .Where(item => item.Record.OsType == platform).ToArray();
        // A record falls into one group at most: a VipId makes it a pass, else a BonusGroupId
        // makes it a pack with gifts, else it is plain crystals. With VipId 0 and BonusGroupId 7
        // it is a pack.
        _vip = [.. items.Where(item => item.Record.VipId != 0)
            .Select(item => new VipProductInfo(item.Offer, item.Record))
            .Order(new VipProductInfo.Comparer())];
        // A pack that waits for an earlier step is left out here, and its gift group keeps it from
        // the crystals too, so it isn't listed at all.
        _bonus = [.. items.Where(item => item.Record is { VipId: 0, BonusGroupId: not 0 } && !IsLaterStep(item.Offer))
            .Select(item => new BonusProductInfo(item.Offer, item.Record, maxLeague)).Order(new BonusProductInfo.Comparer())];
        _crystal = [.. items.Where(item => item.Record is { VipId: 0, BonusGroupId: 0 })
            .Select(item => new CrystalProductInfo(item.Offer, item.Record))];
    }

    /// <summary>It comes after another pack was bought.</summary>
    private static bool IsLaterStep(ShopPurchaseItemData offer) =>
        offer is { Buyable: false, BuyableCondition: BuyableConditionEnum.STEP_UNLOCK };

    /// <summary>The packs of the time; while there are none, the usual ones.</summary>
    private static IEnumerable<PremiumProductInfo> ListPremiumPacks()
    {
        var (schedules, now) = (MasterdataManager.All<MstPremiumpackScheduleRecord>(), TimeUtil.ServerTime);
        // The start belongs to the time and the end doesn't: a schedule that ends at 12:00 is gone
        // at exactly 12:00. Ids must be unique, or ToDictionary throws.
        var ends = schedules.Where(row => row.StartTime.InUtc() <= now && now < row.EndTime.InUtc())
            .ToDictionary(row => row.Id, row => row.EndTime.InUtc());
        // The usual packs replace the whole dictionary, never add to it, and have no end.
        if (ends.Count == 0)
            ends = schedules.Where(row => row.DefaultFlag != 0).ToDictionary(row => row.Id, _ => DateTimeOffset.MaxValue);
        return MasterdataManager.All<MstPremiumpackShopRecord>().Where(pack => ends.ContainsKey(pack.ScheduleId))
            .Select(pack => new PremiumProductInfo(pack, ends[pack.ScheduleId]));
    }

    private static CardCraftProductInfo[] ListCrafts(int rarity, long maxLeague) =>
    [
        .. MasterdataManager.All<MstCardRecord>().Where(card => card.Id > 0 && card.Rarity == rarity && CanCraft(card))
            .Select(card => new CardCraftProductInfo(card, maxLeague)).Order(new CardCraftProductInfo.Comparer()),
    ];

    /// <summary>
    /// The card must be released, its craft time must have come, and it may be neither a tower nor
    /// a bonds card.
    /// </summary>
    private static bool CanCraft(MstCardRecord card) =>
        CardCalcurator.CheckRelease(card) && card.CraftTime.InUtc() <= TimeUtil.ServerTime && !card.IsTower() && !card.IsBonds();
}
