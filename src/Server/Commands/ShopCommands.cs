/*
 * Lists what the shop offers, sells it, crafts cards and hands out the goods for paid receipts.
 * List and Sell each build the offers anew for the player from DailyShelf and Catalogue, so a
 * purchase is looked up in what is on offer at that moment and not in what the client was shown
 * before. Buy and Craft pass through QuickTaps.Once with values of the request as key, and Sell
 * leaves the payment to Checkout. Purchase goes another way: from receipt to order, from order to
 * offer, then to Delivery, with the goods recorded on the order.
 */
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Constants.ShopDef;
using Qel.Shared.Master;
using Qel.Shared.Protocol;

namespace Qel.Server.Commands;

internal static class ShopCommands
{
    public static ProtocolCmdAppGetShopItemListResponse List(Player player, ProtocolCmdAppGetShopItemListRequest request)
    {
        var catalogue = new Catalogue(player);
        return new()
        {
            DailyShopItemList = [.. new DailyShelf(player).Offers.Select(Describe)],
            BetChipShopItemList =
            [
                .. from offer in catalogue.ForCoins
                   select new BetChipShopItemData
                   {
                       // This list has room for one item per offer, so the first is taken. An
                       // offer for coins must therefore have at least one item.
                       Id = offer.Id, ItemId = offer.Items[0].ItemId, BoughtCnt = offer.Bought,
                       LimitTime = offer.LimitTime, Price = offer.Price,
                   },
            ],
            SaleShopItemList =
            [
                .. from offer in catalogue.Sales
                   let obstacle = offer.ObstacleFor(player)
                   select new SaleShopItemData
                   {
                       // An offer that the player can't buy stays in the list together with the
                       // reason. The obstacle is worked out once, so Buyable and BuyableCondition
                       // can't contradict each other.
                       Id = offer.Id, ItemList = offer.Items, BonusItemList = offer.Bonuses,
                       BoughtCnt = offer.Bought, LimitTime = offer.LimitTime,
                       Buyable = obstacle == BuyableConditionEnum.None, BuyableCondition = obstacle,
                   },
            ],
            SaleShopCardpackList = [.. catalogue.StepUpPacks.Select(pack => Describe(player, pack))],
            PurchaseItemList =
            [
                .. from offer in catalogue.Store
                   let obstacle = offer.ObstacleFor(player)
                   select new ShopPurchaseItemData
                   {
                       Id = offer.Id, ItemList = offer.Items, BonusItemList = offer.Bonuses,
                       BoughtCnt = offer.Bought, LimitTime = offer.LimitTime,
                       Buyable = obstacle == BuyableConditionEnum.None, BuyableCondition = obstacle,
                   },
            ],
            CardPackCertainlyList = [], AvailablePurchaseBaseIdList = [],
        };
    }

    /// <summary>
    /// Shop type, slot and id make up the key. BuyCnt and PaymentType aren't in it, so two requests
    /// that differ only in those are the same tap to Once.
    /// </summary>
    public static ProtocolCmdAppBuyShopItemResponse Buy(Player player, ProtocolCmdAppBuyShopItemRequest request) =>
        player.Server.QuickTaps.Once(player, (request.ShopType, request.SlotIdx, request.MstId), () => Sell(player, request));

    /// <summary>
    /// Crafting gives null when it refuses. The refusal is made inside the function handed to Once,
    /// so it is an answer like any other there.
    /// </summary>
    public static ProtocolCmdAppShopCraftCardResponse Craft(Player player, ProtocolCmdAppShopCraftCardRequest request) =>
        player.Server.QuickTaps.Once(
            player, (request.CardId, request.CraftCnt),
            () => new Crafting(player).Craft(request.CardId, request.CraftCnt) is { } got
                ? new ProtocolCmdAppShopCraftCardResponse { GetItemList = got }
                : new() { ResCode = Dispatch.Refused });

    /// <summary>A receipt that comes again gets its first answer, as that one may have been lost.</summary>
    public static ProtocolCmdAppShopPurchaseAndroidResponse Purchase(Player player, ProtocolCmdAppShopPurchaseAndroidRequest request)
    {
        var orders = player.Server.Orders;
        // Receipt and signature must lead to an order, and the order's product to an offer in the
        // store. The client gets the same code whichever of the two fails.
        if (orders.FindByReceipt(request.Receipt, request.Sig) is not { } order
            || new Catalogue(player).FindInStore(order.ProductId) is not { } offer)
        {
            return new() { ResCode = (int)AppResCode.PurchaseIosInvalidReceipt };
        }
        // Must come before the delivery, so that a receipt shown by another account gives out
        // nothing.
        if (order.UserId != player.Account.UserId)
            return new() { ResCode = (int)AppResCode.PurchaseAndroidExecutedOrderId };

        var product = player.Season.Rows<MstShopPurchaseItemRecord>().First(item => item.ProductId == order.ProductId);
        // Goods is null until the order has been delivered. The first request delivers and keeps
        // the result, a second one with the same receipt finds Goods set and returns it without
        // delivering again.
        var goods = order.Goods ?? new Delivery(player).Deliver(offer, product);
        // Still null here on the first request, since only the local variable has been filled. If
        // the goods weren't recorded now, the next request with this receipt would deliver them
        // once more.
        if (order.Goods is null)
            orders.Deliver(order, goods);
        return new()
        {
            GetItemList = goods, PurchaseBaseId = offer.Id,
            UpdatedMastersThreeBonusData = new ThreeWins(player.Season, player.User, player.State).Describe(),
        };
    }

    public static ProtocolCmdAppShopPurchasePayAmountThisMonthResponse SumMonth(
        Player player, ProtocolCmdAppShopPurchasePayAmountThisMonthRequest request) =>
        new() { PayAmount = player.Server.Orders.SumOfMonth(player) };

    /// <summary>
    /// Finds the offer first and takes payment last, so no refusal before Checkout costs the player
    /// anything.
    /// </summary>
    private static ProtocolCmdAppBuyShopItemResponse Sell(Player player, ProtocolCmdAppBuyShopItemRequest request)
    {
        var catalogue = new Catalogue(player);
        // Only decides which refusal is given when no offer is found: a missing sale is reported
        // as out of its period, a missing offer of the Normal or Gold shop is plainly refused.
        var isDated = (ShopTypeEnum)request.ShopType is not (ShopTypeEnum.Normal or ShopTypeEnum.Gold);
        // The daily shelf is searched by slot, the other shops by MstId. If no slot matches,
        // FirstOrDefault gives an empty pair whose Offer is null, so it ends in the same check as
        // the rest.
        var offer = (ShopTypeEnum)request.ShopType switch
        {
            ShopTypeEnum.Normal => new DailyShelf(player).Offers.FirstOrDefault(product => product.Row.SlotIdx == request.SlotIdx).Offer,
            ShopTypeEnum.BetChip => Find(catalogue.ForCoins),
            ShopTypeEnum.Sale => Find(catalogue.Sales),
            ShopTypeEnum.Gold => Find(catalogue.Gold),
            ShopTypeEnum.PremiumCardPack => Find(catalogue.Premium),
            ShopTypeEnum.SaleCardPack => Find(catalogue.StepUpPacks.Select(pack => pack.Offer)),
            _ => null,
        };
        if (offer is null)
            return new() { ResCode = isDated ? (int)AppResCode.ShopSaleOutOfPeriod : Dispatch.Refused };
        // Exactly one can be bought per request. The count is tested first, so with a BuyCnt of 2
        // Checkout is never called and nothing is paid.
        return request.BuyCnt == 1 && new Checkout(player).Buy(offer, request.PaymentType) is { } got
            ? new() { GetItemList = got } : new() { ResCode = Dispatch.Refused };

        Offer? Find(IEnumerable<Offer> offers) => offers.FirstOrDefault(offer => offer.Id == request.MstId);
    }

    /// <summary>
    /// The price goes into the field of the offer's currency. At 300 GOLD the fields are 300, 0 and
    /// 0; at 300 FREECRYSTAL they are -1, 300 and 0.
    /// </summary>
    private static ShopItemData Describe((MstShopItemRecord Row, Offer Offer) product) => new()
    {
        Id = product.Row.Id, Param = product.Offer.Items[0].ItemId, SlotIdx = product.Row.SlotIdx, VipId = product.Row.VipId,
        BoughtCnt = product.Offer.Bought, LimitTime = product.Offer.LimitTime,
        PriceGold = product.Offer.Currency == MstItemEnum.GOLD ? product.Offer.Price : -1, // 0 is for free
        PriceStone = product.Offer.Currency == MstItemEnum.FREECRYSTAL ? product.Offer.Price : 0,
        PriceBetChip = product.Offer.Currency == MstItemEnum.BETCOIN ? product.Offer.Price : 0,
    };

    /// <summary>
    /// Two counts go out: BoughtCnt comes from the offer, StepBoughtCnt from the pack and its
    /// present step. StepId is the id of the pack's current row, not that of the offer.
    /// </summary>
    private static SaleShopCardPackData Describe(Player player, StepUpPack pack)
    {
        var obstacle = pack.Offer.ObstacleFor(player);
        return new()
        {
            Id = pack.Offer.Id, ItemList = pack.Offer.Items, BonusItemList = pack.Offer.Bonuses, LimitTime = pack.Offer.LimitTime,
            BoughtCnt = pack.Offer.Bought, StepBoughtCnt = pack.BoughtInStep, Step = pack.Step, StepId = pack.Current.Id,
            Buyable = obstacle == BuyableConditionEnum.None, BuyableCondition = obstacle,
        };
    }
}
