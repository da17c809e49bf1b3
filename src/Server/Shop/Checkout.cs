using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.ShopDef;
using Qel.Shared.Master;

namespace Qel.Server;

/// <summary>Sells offers: takes their price and gives what they hold. Packs are opened at once.</summary>
internal sealed class Checkout(Player player)
{
    private readonly PackOpening _opening = new(player);
    private readonly Belongings _belongings = new(player.Season, player.User);

    /// <returns>What the player has got; null, and nothing is changed, if he can't buy it.</returns>
    public List<ItemModel>? Buy(Offer offer, int paymentType)
    {
        if ((int)offer.Currency != paymentType || offer.ObstacleFor(player) != BuyableConditionEnum.None || !HasRoomFor(offer)
            || Purse.Pay(player.User, offer.Currency, offer.Price) is not { } crystals)
        {
            return null;
        }

        new Purchases(player.State).Add(offer);
        player.Missions.Count(MstMissionClearTypeEnum.Purchases);
        return offer.Shop == ShopTypeEnum.Gold
            ? GiveGold(offer, crystals)
            : Give(offer, EnumAddType.ShopBuy, EnumAddType.ShopBonus, EnumAddType.ShopCardPack);
    }

    /// <param name="offer">It is paid.</param>
    /// <param name="bought">Reason for its items.</param>
    /// <param name="extra">For what comes on top.</param>
    /// <param name="fromPack">For what is in its pack.</param>
    public List<ItemModel> Give(Offer offer, EnumAddType bought, EnumAddType extra, EnumAddType fromPack) =>
    [
        .. offer.Items.SelectMany(item => Give(item, bought, fromPack)),
        .. offer.Bonuses.SelectMany(item => Give(item, extra, fromPack)),
    ];

    private IEnumerable<ItemModel> Give(ItemModel item, EnumAddType reason, EnumAddType fromPack) =>
        item.ItemType == MstItemTypeEnum.AUTOCARDPACK
            ? _opening.Open(item.ItemId, fromPack)
            : _belongings.Give(item.ItemType, item.ItemId, item.ItemCount, reason);

    /// <summary>Gold counts as bought as far as the crystals were.</summary>
    private List<ItemModel> GiveGold(Offer offer, List<ItemModel> crystals) =>
    [
        .. from gold in CommonItemUtil.GetDetailsOfGoldByPaidCrystal(crystals, (int)offer.Items[0].ItemCount)
           select Items.Give(player.User, (MstItemEnum)gold.ItemId, (int)gold.ItemCount, gold.Tag),
    ];

    /// <summary>
    /// Nobody buys a single thing only to have it sold, and a player has to choose from one pack before he opens another one like it.
    /// </summary>
    private bool HasRoomFor(Offer offer) => offer.Items.All(item => item.ItemType switch
    {
        MstItemTypeEnum.ITEM when offer.Shop is ShopTypeEnum.Normal or ShopTypeEnum.BetChip =>
            Items.Count(player.User, (MstItemEnum)item.ItemId) + item.ItemCount <= LimitOf(item.ItemId),
        MstItemTypeEnum.AUTOCARDPACK => _opening.CanOpen(item.ItemId),
        _ => true,
    });

    private long LimitOf(long itemId) =>
        player.Season.Rows<MstItemRecord>().FirstOrDefault(row => row.Id == itemId) is { UpperLimit: > 0 } row
            ? row.UpperLimit
            : long.MaxValue;
}
