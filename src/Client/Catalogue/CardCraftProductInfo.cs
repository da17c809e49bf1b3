/*
 * Offers a single copy of a card for craft cards, locked while the player's best league is below
 * the card's release rank. The price is worked out once in the constructor from the copies the
 * player holds then, so it changes only when the product is built anew.
 */
namespace Qel.Client.App;

/// <summary>One more copy of a card, made of craft cards.</summary>
public sealed class CardCraftProductInfo : ShopProductInfo
{
    /// <summary>Shown for a card of which the player can't have another copy.</summary>
    private const int PriceOfNone = 100;

    private const int Limit = 10;

    public CardCraftProductInfo(MstCardRecord record, long maxLeagueRank)
    {
        (Record, MaxLeagueRank) = (record, maxLeagueRank);
        var data = new ShopCommonData(ShopProductType.CardCraft, record.Name)
        {
            Num = 1, CraftCard = GetPrice(record), PossessionMax = CardCalcurator.IsPossessionMax(record),
            IsLocked = maxLeagueRank < record.ReleaseRank, LockComment = ShopUtil.GetLockComment(record.Id),
        };
        Init(data, boughtCnt: 0, Limit, DateTimeOffset.MaxValue);
    }

    public MstCardRecord Record { get; }

    public long MaxLeagueRank { get; }

    private static int GetPrice(MstCardRecord card)
    {
        // CraftPrice gives null when no further copy fits. With a limit of 3 and 3 copies held, 3
        // - 3 < 1, so PriceOfNone is shown instead.
        card.GetLimit(CardCalcurator.GetLevel(card), out var limit);
        return CraftPrice.Of(card, copies: 1, limit, CardCalcurator.GetCardCountCurrent(card.Id), out _) ?? PriceOfNone;
    }

    public sealed class Comparer()
        : ProductOrder<CardCraftProductInfo, (long, long, long)>(info => (info.Record.ReleaseRank, info.Record.Cost, info.Record.Id));
}
