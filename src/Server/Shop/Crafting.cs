using Qel.Shared.Constants.Common;
using Qel.Shared.Master;
using Qel.Shared.User;

namespace Qel.Server;

/// <summary>Makes copies of a card out of craft cards as rare as it. Each one makes the next ones dearer.</summary>
internal sealed class Crafting(Player player)
{
    private readonly UserData _user = player.User;

    /// <returns>The copies; null, and nothing is taken, if they can't be made.</returns>
    public List<ItemModel>? Craft(long cardId, int count)
    {
        var belongings = new Belongings(player.Season, _user);
        var card = player.Season.Rows<MstCardRecord>().FirstOrDefault(row => row.Id == cardId);
        if (card is null || count < 1 || !PackDraw.IsDrawn(card, _user.DisplayData!.MaxLeagueId, player.Season.Time) || card.CraftTime > player.Season.Time.UtcDateTime
            || belongings.RoomFor(cardId) < count)
        {
            return null;
        }

        var made = _user.CraftCardCountDatas?.FirstOrDefault(made => made.CardId == cardId);
        if (!Items.Take(_user, CurrencyOf((MstRarityEnum)card.Rarity), PriceOf(card.Rarity, made?.Cnt ?? 0, count)))
            return null;

        if (made is null)
            _user.CraftCardCountDatas = [.. _user.CraftCardCountDatas ?? [], made = new() { CardId = cardId }];
        made.Cnt += count;
        player.Missions.Count(MstMissionClearTypeEnum.Crafts, count);
        return [.. belongings.GiveCard(cardId, count, EnumAddType.ShopCraftCard)];
    }

    private static MstItemEnum CurrencyOf(MstRarityEnum rarity) => rarity switch
    {
        MstRarityEnum.N => MstItemEnum.NCRAFTCARD,
        MstRarityEnum.R => MstItemEnum.RCRAFTCARD,
        MstRarityEnum.SR => MstItemEnum.SCRAFTCARD,
        _ => MstItemEnum.HCRAFTCARD,
    };

    private int PriceOf(int rarity, int made, int count)
    {
        var rates = player.Season.Rows<MstShopCraftRateRecord>().Where(rate => rate.Rarity == rarity).OrderBy(rate => rate.BorderCount).ToArray();
        return Enumerable.Range(made + 1, count).Sum(number => rates.First(rate => rate.BorderCount >= number).Cost);
    }
}
