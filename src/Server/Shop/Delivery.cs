/*
 * Hands over a paid store product: records the purchase, then gives crystals, items, bonuses and
 * the pass in that order, and returns all of it in one list. It checks neither payment nor limits,
 * and each call gives everything again, so the caller must call it once for an order.
 */
using Qel.Shared.Constants.Common;
using Qel.Shared.Master;

namespace Qel.Server;

/// <summary>Gives players what they have bought in the store.</summary>
internal sealed class Delivery(Player player)
{
    public List<ItemModel> Deliver(Offer offer, MstShopPurchaseItemRecord product)
    {
        new Purchases(player.State).Add(offer);
        player.Missions.Count(MstMissionClearTypeEnum.Purchases);
        return
        [
            .. Crystals(MstItemEnum.CRYSTAL, product.Cnt, EnumAddType.Purchase),
            .. Crystals(MstItemEnum.FREECRYSTAL, product.Bonus, EnumAddType.PurchaseBonus),
            .. offer.Items.Where(item => item.ItemType == MstItemTypeEnum.AUTOCARDPACK).Select(Announce),
            .. new Checkout(player).Give(offer, EnumAddType.Purchase, EnumAddType.PurchaseBonus, EnumAddType.PurchaseCardPack),
            .. product.VipId == 0 ? [] : Begin(product.VipId),
        ];
    }

    /// <summary>Clients look for the pack beside what was in it.</summary>
    private static ItemModel Announce(ItemModel pack) =>
        new() { ItemType = pack.ItemType, ItemId = pack.ItemId, ItemCount = pack.ItemCount, Tag = EnumAddType.PurchaseCardPack };

    /// <summary>
    /// A count of 0 adds no entry to the list, so products without crystals or without a bonus need
    /// no case of their own.
    /// </summary>
    private IEnumerable<ItemModel> Crystals(MstItemEnum item, int count, EnumAddType reason) =>
        count > 0 ? [Items.Give(player.User, item, count, reason)] : [];

    /// <summary>A pass brings something on its first day already.</summary>
    private List<ItemModel> Begin(long passId)
    {
        // The pass must be added first, since GiveDaily looks only at running ones. It also marks
        // the day, so the same gifts don't come again today.
        var passes = new Passes(player.Season, player.User);
        passes.Add(passId);
        return passes.GiveDaily(player.State.TodayOf(player.Season));
    }
}
