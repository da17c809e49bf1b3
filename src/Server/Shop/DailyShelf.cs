/*
 * Builds the player's daily offers from the enabled slots, those of running passes included. Slots
 * that hold cards name only a rarity; the card is drawn with a seed made of day, slot and player,
 * so it needn't be stored and comes out the same on every request. Only the league the draw uses
 * is kept, in the counts of the day, and enumerating Offers may write it. PriceOf and CardForAll
 * serve the coin offers of Catalogue as well.
 */
using Qel.Shared.Constants.ShopDef;
using Qel.Shared.Master;

namespace Qel.Server;

/// <summary>Small things that change each day. Every player finds other cards; who has a pass finds more.</summary>
internal sealed class DailyShelf(Player player)
{
    /// <summary>Cards for everybody are those of the first leagues.</summary>
    private const long EasyLeague = 3;

    private readonly Season _season = player.Season;

    public IEnumerable<(MstShopItemRecord Row, Offer Offer)> Offers
    {
        get
        {
            var passes = new Passes(_season, player.User).Running.Select(pass => pass.Id).ToArray();
            return from row in _season.Rows<MstShopItemRecord>()
                   where row.Enable != 0 && (row.VipId == 0 || passes.Contains(row.VipId))
                   select (row, ToOffer(row));
        }
    }

    public static MstShopItemPriceRecord PriceOf(Season season, long type, long item) =>
        season.Rows<MstShopItemPriceRecord>().First(price => price.ItemType == type && price.ItemId == item);

    /// <summary>The card of a rarity that all players find during an offer.</summary>
    public static MstCardRecord CardForAll(Season season, long rarity, DateTime start) => Choose(season, rarity, EasyLeague, start.Ticks);

    /// <summary>
    /// The same seed gives the same card only as long as the pool and its order are the same. At
    /// least one card of the rarity must be drawn in the league.
    /// </summary>
    private static MstCardRecord Choose(Season season, long rarity, long league, long seed)
    {
        var cards = season.Rows<MstCardRecord>()
            .Where(card => PackDraw.IsDrawn(card, league, season.Time) && card.Rarity == rarity).ToArray();
        // The product is shifted right by 33, which leaves 31 of its 64 bits, so the int is never
        // negative.
        return cards[new Random(HashCode(seed)).Next(cards.Length)];
    }

    /// <summary>The same on every start.</summary>
    private static int HashCode(long seed) => (int)((ulong)seed * 0x9E3779B97F4A7C15 >> 33);

    private Offer ToOffer(MstShopItemRecord row)
    {
        var price = PriceOf(_season, row.ItemType, row.ItemParam);
        var (currency, count) = row.PurchaseType switch
        {
            MstShopPurchaseTypeEnum.GOLD => (MstItemEnum.GOLD, price.PriceGold),
            MstShopPurchaseTypeEnum.CRYSTAL => (MstItemEnum.FREECRYSTAL, price.PriceStone),
            _ => (MstItemEnum.BETCOIN, price.PriceBetChip),
        };
        var card = row.ItemType == (long)MstItemTypeEnum.CARD ? CardOfToday(row) : null;
        // The slot serves as the id and the day as the start, so the count of purchases begins at
        // 0 each day. A card needs the higher of its own league and the slot's; other items need
        // none.
        return new(ShopTypeEnum.Normal, row.SlotIdx, currency, count)
        {
            Items = [Offer.Item(row.ItemType, card?.Id ?? row.ItemParam, row.ItemCnt)],
            Limit = row.LimitCnt, Bought = new Purchases(player.State).CountOf(ShopTypeEnum.Normal, row.SlotIdx, _season.Day),
            League = card is null ? 0 : Math.Max(card.ReleaseRank, UnlockLeagueOf(row)), Start = _season.Day,
        };
    }

    /// <summary>Stays the same when the player reaches another league during the day.</summary>
    private MstCardRecord CardOfToday(MstShopItemRecord row)
    {
        var today = player.State.TodayOf(_season);
        var profile = player.User.DisplayData!;
        // 0 means that no card has been drawn today. The first draw fixes the league for the rest
        // of the day.
        if (today.ShelfLeague == 0)
            today.ShelfLeague = profile.MaxLeagueId;
        // Days are 1000 apart, which leaves room for the slots between them. Day 739000, slot 3
        // and user 2 give 739000003 + 2000000014 = 2739000017.
        return Choose(
            _season, row.ItemParam, today.ShelfLeague,
            _season.Day.Ticks / TimeSpan.TicksPerDay * 1000 + row.SlotIdx + profile.UserId * 1_000_000_007);
    }

    private long UnlockLeagueOf(MstShopItemRecord row) =>
        _season.Rows<MstShopItemUnlockConditionRecord>().FirstOrDefault(unlock => unlock.Id == row.UnlockId)?.UnlockVal ?? 0;
}
