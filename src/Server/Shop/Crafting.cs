/*
 * Crafts in a fixed order: check the card and the room for it, price the copies, take the craft
 * cards, and only then record the copies and give them. Every refusal comes before the first
 * change, so a null result leaves the player as he was.
 */
using Qel.Shared.Constants.Common;
using Qel.Shared.Master;
using Qel.Shared.Rules;
using Qel.Shared.User;

namespace Qel.Server;

/// <summary>Makes copies of a card out of craft cards.</summary>
internal sealed class Crafting(Player player)
{
    private readonly UserData _user = player.User;

    /// <returns>The copies; null, and nothing is taken, if they can't be made.</returns>
    public List<ItemModel>? Craft(long cardId, int count)
    {
        var belongings = new Belongings(player.Season, _user);
        var card = player.Season.Rows<MstCardRecord>().FirstOrDefault(row => row.Id == cardId);
        if (card is null
            || count < 1
            || !PackDraw.IsDrawn(card, _user.DisplayData!.MaxLeagueId, player.Season.Time)
            || card.CraftTime > player.Season.Time.UtcDateTime
            || belongings.RoomFor(cardId) < count)
        {
            return null;
        }

        var made = _user.CraftCardCountDatas?.FirstOrDefault(made => made.CardId == cardId);
        // Each copy has a price of its own that depends on how many were made before, so this
        // needs the old count and must come before Cnt is raised.
        var prices = CraftRates.PricesOf(player.Season.Rows<MstShopCraftRateRecord>(), card.Rarity, made?.Cnt ?? 0, count);
        if (!Items.Take(_user, CraftRates.CurrencyOf(card.Rarity), prices.Sum()))
            return null;

        // The new entry is assigned inside the list, so made is the very object that the user data
        // holds and the count added below is kept with it.
        if (made is null)
            _user.CraftCardCountDatas = [.. _user.CraftCardCountDatas ?? [], made = new() { CardId = cardId }];
        made.Cnt += count;
        player.Missions.Count(MstMissionClearTypeEnum.Crafts, count);
        return [.. belongings.GiveCard(cardId, count, EnumAddType.ShopCraftCard)];
    }
}
