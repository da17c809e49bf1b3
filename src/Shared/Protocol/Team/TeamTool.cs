/*
 * Computes what a craft takes and pays, without keeping state. GetCraftResourceInfo groups the
 * card ids into one Offer per distinct card, and CraftedOf keeps those with a paying rarity and
 * refuses a mix. After the league limit is checked, each resource row of that rarity is multiplied
 * by a number of copies. Rejected input ends in an InvalidOperationException.
 */
namespace Qel.Shared.Common;

/// <summary>What the team's craft machine makes of cards.</summary>
public static class TeamTool
{
    /// <summary>Checks an offer of cards of one rarity: the cards used, the items gained for them, and the experience.</summary>
    public static (List<ItemModel> Used, List<ItemModel> Gained, int Exp) GetCraftResourceInfo(
        List<MstCardRecord> mstCardList, List<MstCraftResourceRecord> mstCraftResourceList, MstLeagueRecord? mstLeague,
        long userId, int[] luckyCardIds, int[] cardIds)
    {
        // Repeated ids become one offer with a count: 7, 7, 9 gives card 7 twice and card 9 once.
        Offer[] offers =
        [
            .. from cards in cardIds.GroupBy(id => id)
               let card = mstCardList.Find(card => card.Id == cards.Key)
                   ?? throw new InvalidOperationException($"not found mst_card. cardId:{cards.Key}")
               select new Offer(cards.Key, (MstRarityEnum)card.Rarity, cards.Count(), luckyCardIds.Contains(cards.Key)),
        ];
        var crafted = CraftedOf(offers, userId);
        var lucky = crafted.Where(offer => offer.IsLucky).Sum(offer => offer.Count);
        var league = mstLeague ?? throw new InvalidOperationException("not found mst_league.");
        // With no paying card left, the limit is looked up for rarity 0.
        var limit = league.MostCards((int)(crafted.FirstOrDefault()?.Rarity ?? default));
        if (limit < 1 || limit < lucky)
            throw new InvalidOperationException($"not match disposal condition. userId:{userId}");

        // Lucky rows pay for lucky copies, other rows for the rest. With 5 copies, 2 of them
        // lucky, a lucky row counts 2 and an ordinary row 3.
        var rows = mstCraftResourceList.Where(row => row.Rarity == (int)crafted[0].Rarity && Enum.IsDefined((MstItemTypeEnum)row.ItemType))
            .Select(row => (Row: row, Cards: row.Lucky > 0 ? lucky : crafted.Sum(offer => offer.Count) - lucky)).ToArray();
        // Used lists all offers, even those that pay nothing. Item type 0 marks experience, which
        // is summed and not listed as an item.
        return (
            [.. offers.Select(Used)],
            [.. rows.Where(pay => pay.Row.ItemType != 0 && pay.Row.ItemNum * pay.Cards > 0).Select(pay => Gained(pay.Row, pay.Cards))],
            rows.Where(pay => pay.Row.ItemType == 0).Sum(pay => pay.Row.Exp * pay.Cards));
    }

    /// <summary>Cards without a rarity are used up for nothing.</summary>
    private static Offer[] CraftedOf(Offer[] offers, long userId)
    {
        Offer[] crafted = [.. offers.Where(offer => offer.Rarity is >= MstRarityEnum.N and <= MstRarityEnum.HR)];
        // Fewer than two also lets an empty array through.
        return crafted.DistinctBy(offer => offer.Rarity).Count() < 2
            ? crafted : throw new InvalidOperationException($"multiple rarities. userId:{userId}");
    }

    private static ItemModel Used(Offer offer) => new()
    {
        ItemType = MstItemTypeEnum.CARD, ItemId = offer.CardId, ItemCount = offer.Count, UseTag = EnumUseType.CreateCraftcard,
    };

    private static ItemModel Gained(MstCraftResourceRecord row, int cards) => new()
    {
        ItemType = (MstItemTypeEnum)row.ItemType, ItemId = (int)row.ItemId,
        ItemCount = row.ItemNum * cards, Tag = EnumAddType.CraftcardCreate,
    };

    private sealed record Offer(int CardId, MstRarityEnum Rarity, int Count, bool IsLucky);
}
