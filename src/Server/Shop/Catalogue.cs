/*
 * Turns master rows into offers for the gold, coin, sale, step-up, premium and real-money parts of
 * the shop. Each query keeps the rows that are open now, joins their contents and bonuses, and
 * adds how often the player has bought them. The queries run when they are enumerated, so a new
 * enumeration sees purchases made since the last one. League and step conditions don't filter
 * here; they travel in the offer, and Offer.ObstacleFor judges them. FindInStore goes the other
 * way, from a product to its offer, and ignores whether it is still on sale.
 */
using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.ShopDef;
using Qel.Shared.Master;
using Qel.Shared.User;

namespace Qel.Server;

/// <summary>What the shop has besides its daily shelf. Offers that are over aren't among it.</summary>
internal sealed class Catalogue(Player player)
{
    private readonly Season _season = player.Season;
    private readonly Purchases _purchases = new(player.State);

    /// <summary>
    /// These rows have no period and no limit, so Limit stays -1 and Offer.ObstacleFor lets them be
    /// bought any number of times.
    /// </summary>
    public IEnumerable<Offer> Gold =>
        from row in _season.Rows<MstShopGoldItemRecord>()
        where row.Hide == 0
        select new Offer(ShopTypeEnum.Gold, row.Id, MstItemEnum.FREECRYSTAL, row.Price)
        {
            Items = [Offer.Item((long)MstItemTypeEnum.ITEM, (long)MstItemEnum.FREEGOLD, row.Cnt)],
        };

    /// <summary>
    /// For a card row, ItemParam is a rarity and not a card. The row's start time seeds the choice
    /// of the card, so it doesn't depend on the player. The price is looked up by rarity too, and
    /// PriceOf throws if there is no price row for it.
    /// </summary>
    public IEnumerable<Offer> ForCoins =>
        from row in _season.Rows<MstBetchipShopItemRecord>()
        where _season.IsIn(row.StartTime, row.EndTime)
        let card = row.ItemType == (long)MstItemTypeEnum.CARD ? DailyShelf.CardForAll(_season, row.ItemParam, row.StartTime) : null
        select new Offer(
            ShopTypeEnum.BetChip, row.Id, MstItemEnum.BETCOIN,
            DailyShelf.PriceOf(_season, row.ItemType, row.ItemParam).PriceBetChip)
        {
            // The chosen card's id replaces the rarity here, so whoever gives the item needs to
            // know nothing of the choice.
            Items = [Offer.Item(row.ItemType, card?.Id ?? row.ItemParam, row.ItemCnt)],
            Limit = row.LimitCnt, Bought = _purchases.CountOf(ShopTypeEnum.BetChip, row.Id, row.StartTime),
            League = card?.ReleaseRank ?? 0, Start = row.StartTime, End = row.EndTime,
        };

    /// <summary>
    /// Purchases are counted against the row's StartTime. A sale that comes again with the same id
    /// but a new start therefore begins at 0 bought.
    /// </summary>
    public IEnumerable<Offer> Sales =>
        from row in _season.Rows<MstSaleShopRecord>()
        where _season.IsIn(row.StartTime, row.EndTime)
        select Offer.ForCrystals(ShopTypeEnum.Sale, row.Id, row.CrystalPrice, row.FreeCrystalPrice) with
        {
            Items = ItemsOf(row.ItemId0, row.ItemId1, row.ItemId2, row.ItemId3, row.ItemId4),
            Bonuses = ItemsOf(row.BonusItemId0, row.BonusItemId1, row.BonusItemId2, row.BonusItemId3, row.BonusItemId4),
            Limit = row.LimitCnt,
            Bought = _purchases.CountOf(ShopTypeEnum.Sale, row.Id, row.StartTime),
            League = row.LeagueId,
            Start = row.StartTime,
            End = row.EndTime,
        };

    /// <summary>
    /// The count does more than enforce the limit: it selects the step, and with it the price, the
    /// pack and the bonus.
    /// </summary>
    public IEnumerable<StepUpPack> StepUpPacks =>
        from row in _season.Rows<MstSalePackRecord>()
        where _season.IsIn(row.StartTime, row.EndTime)
        select new StepUpPack(_season, row, _purchases.CountOf(ShopTypeEnum.SaleCardPack, row.Id, row.StartTime));

    /// <summary>
    /// Packs belong to schedules. Those of running schedules are offered; only when none runs do
    /// the default ones take over, so the two kinds are mixed only if a default schedule is itself
    /// running.
    /// </summary>
    public IEnumerable<Offer> Premium
    {
        get
        {
            var schedules = _season.Rows<MstPremiumpackScheduleRecord>();
            var running = schedules.Where(row => _season.IsIn(row.StartTime, row.EndTime)).ToArray();
            // The ids are put into an array once, because the query below tests every pack row
            // against them.
            var open = (running.Length > 0 ? running : schedules.Where(row => row.DefaultFlag != 0)).Select(row => row.Id).ToArray();
            return from row in _season.Rows<MstPremiumpackShopRecord>()
                   where open.Contains(row.ScheduleId)
                   select Offer.ForCrystals(ShopTypeEnum.PremiumCardPack, row.Id, row.CrystalPrice, row.FreeCrystalPrice) with
                   {
                       // The pack is a single unopened item; Checkout draws its cards when it is
                       // bought. A BonusSetId of 0 means no bonus.
                       Items = [Offer.Item((long)MstItemTypeEnum.AUTOCARDPACK, row.PackId, 1)],
                       Bonuses =
                       [
                           .. from bonus in _season.Rows<MstPremiumpackBonusRecord>()
                              where row.BonusSetId > 0 && bonus.Id == row.BonusSetId
                              select Offer.Item(bonus.ItemType, bonus.ItemId, bonus.ItemCnt),
                       ],
                   };
        }
    }

    /// <summary>For real money, if it were any.</summary>
    public IEnumerable<Offer> Store =>
        from row in _season.Rows<MstShopPurchaseBaseRecord>()
        where row.Hide == 0 && _season.IsIn(row.StartTime, row.EndTime)
        from item in _season.Rows<MstShopPurchaseItemRecord>()
        where item.PurchaseBaseId == row.Id && item.OsType == (int)UserOSType.Android
        select ToOffer(row, item);

    /// <summary>Also one that isn't sold any more, as it may have been paid before.</summary>
    public Offer? FindInStore(string productId) => FindInStore(item => item.ProductId == productId);

    /// <inheritdoc cref="FindInStore(string)"/>
    public Offer? FindInStore(long itemId) => FindInStore(item => item.Id == itemId);

    /// <summary>
    /// Starts from the items and looks at neither Hide nor the period, which is how it finds
    /// products that have been withdrawn. An item whose base row is gone drops out of the join, and
    /// the result is then null.
    /// </summary>
    private Offer? FindInStore(Func<MstShopPurchaseItemRecord, bool> isWanted) => (
        from item in _season.Rows<MstShopPurchaseItemRecord>()
        where isWanted(item) && item.OsType == (int)UserOSType.Android
        join row in _season.Rows<MstShopPurchaseBaseRecord>() on item.PurchaseBaseId equals row.Id
        select ToOffer(row, item)).FirstOrDefault();

    /// <summary>
    /// Price is in yen and INVALID stands as the currency, as nothing in the game pays for it. A
    /// LimitCount of 0 becomes -1, because a Limit of 0 would count as sold out at once.
    /// OpenConditionParam is read by its type: a league for LEAGUE, or for STEP the id of another
    /// base row that must have been bought, whenever that was. Group ids of 0 mean no items or no
    /// bonuses.
    /// </summary>
    private Offer ToOffer(MstShopPurchaseBaseRecord row, MstShopPurchaseItemRecord item) =>
        new(ShopTypeEnum.Purchase, row.Id, MstItemEnum.INVALID, item.PriceYen)
        {
            Items =
            [
                .. from main in _season.Rows<MstShopPurchaseMainRecord>()
                   where item.MainGroupId != 0 && main.MainGroupId == item.MainGroupId
                   select Offer.Item(main.ItemType, main.ItemId, main.ItemCnt),
            ],
            Bonuses =
            [
                .. from bonus in _season.Rows<MstShopPurchaseBonusRecord>()
                   where item.BonusGroupId != 0 && bonus.BonusGroupId == item.BonusGroupId
                   select Offer.Item(bonus.ItemType, bonus.ItemId, bonus.ItemCnt),
            ],
            Limit = row.LimitCount > 0 ? (int)row.LimitCount : -1,
            Bought = _purchases.CountOf(ShopTypeEnum.Purchase, row.Id, row.StartTime),
            League = row.OpenConditionType == (long)MstShopPurchaseConditionEnum.LEAGUE ? row.OpenConditionParam : 0,
            AwaitsStep = row.OpenConditionType == (long)MstShopPurchaseConditionEnum.STEP
                && _purchases.CountOf(ShopTypeEnum.Purchase, row.OpenConditionParam, start: null) == 0,
            Start = row.StartTime, End = row.EndTime,
        };

    /// <summary>
    /// Keeps the order of the ids. Ids without a row, as in unused slots, simply drop out, so a
    /// sale may fill fewer than five.
    /// </summary>
    private List<ItemModel> ItemsOf(params long[] ids) =>
    [
        .. from id in ids
           join row in _season.Rows<MstSaleShopItemRecord>() on id equals row.Id
           select Offer.Item(row.ItemType, row.ItemParam, row.ItemCnt),
    ];
}
