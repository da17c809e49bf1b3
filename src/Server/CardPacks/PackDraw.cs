using Qel.Shared.Master;

namespace Qel.Server;

/// <summary>Draws what is in packs of a league. Cards of later leagues aren't among it.</summary>
internal sealed class PackDraw(Season season, long league, Random dice)
{
    private readonly ILookup<MstRarityEnum, long> _cards = season.Rows<MstCardRecord>()
        .Where(card => IsDrawn(card, league, season.Time))
        .ToLookup(card => (MstRarityEnum)card.Rarity, card => card.Id);

    /// <summary>Towers and the units of teams come in other ways.</summary>
    public static bool IsDrawn(MstCardRecord card, long league, DateTimeOffset time) =>
        card is { Id: > 0, Bonds: 0, CardType: not MstCardTypeEnum.TOWER }
        && card.ReleaseRank <= league
        && card.ReleaseTime <= time.UtcDateTime;

    public IEnumerable<(MstItemEnum Item, int Count)> Items(PackContents pack) =>
        from lot in pack.In(league).Items
        select (lot.Item, dice.Next(lot.Min, lot.Max + 1));

    /// <param name="pack">The one to open.</param>
    /// <param name="chosen">The card that the player has chosen, which isn't drawn too.</param>
    public IEnumerable<(long CardId, int Count)> Cards(PackContents pack, long chosen = 0) =>
        from lot in pack.In(league).Cards
        where dice.Next(100) < lot.Chance
        from card in Draw(lot, [.. _cards[lot.Rarity].Where(card => card != chosen)])
        select card;

    /// <summary>Two cards of which the player gets one.</summary>
    public long[] Offer(MstCardpackChoiceRecord choice)
    {
        var cards = Candidates(choice, [.. _cards[(MstRarityEnum)choice.RarityId]]);
        dice.Shuffle(cards);
        return cards[..2];
    }

    /// <summary>The cards that a choice lists, or all of its rarity.</summary>
    public static long[] Candidates(MstCardpackChoiceRecord choice, long[] ofRarity)
    {
        long[] places = [choice.CardId1, choice.CardId2, choice.CardId3, choice.CardId4, choice.CardId5];
        return places.Where(card => card != 0).ToArray() is [_, ..] listed ? listed : ofRarity;
    }

    /// <summary>Every kind gets a copy, and chance divides the rest.</summary>
    private IEnumerable<(long CardId, int Count)> Draw(CardLot lot, long[] cards)
    {
        dice.Shuffle(cards);
        var rest = dice.Next(lot.Min, lot.Max + 1);
        for (var kinds = Math.Min(Math.Min(lot.Kinds, rest), cards.Length); kinds > 0; kinds--)
        {
            var count = kinds == 1 ? rest : dice.Next(1, rest - kinds + 2);
            rest -= count;
            yield return (cards[kinds - 1], count);
        }
    }
}
