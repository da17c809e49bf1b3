/*
 * Adds rewards to the user's data in place and returns the entries that tell of them. The general
 * Give picks a path by type; items and cards are first added in full through Items, then measured
 * against their limit, and what is over is taken off again and turned into gold by Sell. Signs
 * have no limit, and gifts are cut to the free room beforehand instead of being sold. Everything
 * happens during the call, not when the returned sequence is enumerated.
 */
using Qel.Shared.Constants.Common;
using Qel.Shared.Master;
using Qel.Shared.Rules;
using Qel.Shared.User;

namespace Qel.Server;

/// <summary>What a player can keep. Whatever goes beyond it is sold at once, and the reply says for how much.</summary>
internal sealed class Belongings(Season season, UserData user)
{
    private const int MostGifts = 5;

    /// <summary>Packs can't be kept, as they are opened at once.</summary>
    public IEnumerable<ItemModel> Give(MstItemTypeEnum type, long id, long count, EnumAddType reason) => type switch
    {
        MstItemTypeEnum.ITEM => Give((MstItemEnum)id, (int)count, reason),
        MstItemTypeEnum.CARD => GiveCard(id, (int)count, reason),
        MstItemTypeEnum.ACHIEVE or MstItemTypeEnum.PROFILEICON or MstItemTypeEnum.STAMP => GiveSign(type, id, reason),
        MstItemTypeEnum.GIFT => GiveGift(id, count, reason),
        _ => throw new NotSupportedException($"Players can't own {type}."),
    };

    public IEnumerable<ItemModel> Give(MstItemEnum item, int count, EnumAddType reason)
    {
        // This has to come first, as the surplus is measured on the stock that already includes
        // the gift.
        var given = Items.Give(user, item, count, reason);
        var row = season.Rows<MstItemRecord>().FirstOrDefault(row => row.Id == (long)item);
        // No row, or a limit of zero, means no limit. The surplus never exceeds what was just
        // given, so older stock above the limit stays: with a limit of 100, 95 owned and 10 given,
        // 5 are sold.
        var surplus = row is { UpperLimit: > 0 } ? (int)Math.Clamp(Items.Count(user, item) - row.UpperLimit, 0, count) : 0;
        if (surplus == 0)
            return [given];

        Items.Take(user, item, surplus);
        // The first entry still names the full count; the second tells of the gold for the part
        // that was sold.
        return [given, Sell((long)item, surplus * row!.AutosaleRate, EnumAddType.ItemAutoSale)]; // it has a limit
    }

    /// <summary>What players show to others. Only titles count how often they were won.</summary>
    private IEnumerable<ItemModel> GiveSign(MstItemTypeEnum type, long id, EnumAddType reason)
    {
        if (type == MstItemTypeEnum.ACHIEVE)
            GiveTitle(id);
        else if (type == MstItemTypeEnum.PROFILEICON && user.Icons?.Any(icon => icon.IconId == id) != true)
            user.Icons = [.. user.Icons ?? [], new() { IconId = id, GetDateTime = season.Time }];
        else if (type == MstItemTypeEnum.STAMP && user.Stamps?.Any(stamp => stamp.StampId == id) != true)
            user.Stamps = [.. user.Stamps ?? [], new() { StampId = id, GetDateTime = season.Time }];
        // The entry is returned even if the icon or stamp was owned already and nothing was added.
        return [new() { ItemType = type, ItemId = (int)id, ItemCount = 1, Tag = reason }];
    }

    private void GiveTitle(long id)
    {
        if (user.Titles?.FirstOrDefault(title => title.TitleId == id) is not { } own)
        {
            own = new() { TitleId = id, GetDateTime = season.Time };
            user.Titles = [.. user.Titles ?? [], own];
        }

        own.Count++;
        // The profile holds its own copy of the count, which must follow when the title won is the
        // one on display.
        if (user.DisplayData is { } profile && profile.TitleId == id)
            profile.TitleCount = own.Count;
    }

    public IEnumerable<ItemModel> GiveCard(long cardId, int count, EnumAddType reason)
    {
        var given = Items.GiveCard(user, cardId, count, reason);
        // Room is negative once the new copies exceed the limit: with room for 3 and 5 given it is
        // -2, so 2 are sold.
        var surplus = (int)Math.Clamp(-RoomFor(cardId), 0, count);
        if (surplus == 0)
            return [given];

        // Both counts drop, so sold copies don't show in the total either, unlike items, whose
        // total keeps them.
        var copies = user.CardCnts!.First(copies => copies.CardId == cardId); // there are some now
        (copies.CrntCnt, copies.TotalCnt) = (copies.CrntCnt - surplus, copies.TotalCnt - surplus);
        var value = season.Rows<MstCardSaleResourceRecord>().FirstOrDefault(row => row.Id == RarityOf(cardId))?.ResourceNum ?? 0;
        return [given, Sell(cardId, surplus * value, EnumAddType.CardAutoSell)];
    }

    /// <summary>Something to send to the team. There is room for a few.</summary>
    public IEnumerable<ItemModel> GiveGift(long giftId, long count, EnumAddType reason)
    {
        // All kinds of gifts share the room: a player with 3 who is given 4 gets 2, and the rest
        // is dropped without gold.
        count = Math.Min(count, MostGifts - (user.Gifts ?? []).Sum(gift => gift.CrntCnt));
        if (count <= 0)
            return [];

        if (user.Gifts?.FirstOrDefault(gift => gift.GiftId == giftId) is not { } stock)
            user.Gifts = [.. user.Gifts ?? [], stock = new() { GiftId = giftId }];
        (stock.CrntCnt, stock.TotalCnt) = (stock.CrntCnt + count, stock.TotalCnt + count);
        return [new() { ItemType = MstItemTypeEnum.GIFT, ItemId = (int)giftId, ItemCount = (int)count, Tag = reason }];
    }

    /// <summary>How many more copies of a card the player can keep.</summary>
    public long RoomFor(long cardId)
    {
        var rarity = RarityOf(cardId);
        // A card that isn't owned counts as level 0.
        var level = user.Cards?.FirstOrDefault(own => own.CardId == cardId)?.Level ?? 0;
        return CardReserve.MostCopies(season.Rows<MstUnitGrowMaterialRecord>(), season.Rows<MstCardPossessionLimitRecord>(), rarity, level)
            - (user.CardCnts?.FirstOrDefault(copies => copies.CardId == cardId)?.CrntCnt ?? 0);
    }

    private int RarityOf(long cardId) => season.Rows<MstCardRecord>().FirstOrDefault(row => row.Id == cardId)?.Rarity ?? 0;

    /// <param name="thing">What the gold is for.</param>
    /// <param name="gold">How much it is.</param>
    /// <param name="reason">Tells cards from other things.</param>
    private ItemModel Sell(long thing, int gold, EnumAddType reason)
    {
        var sold = Items.Give(user, MstItemEnum.FREEGOLD, gold, reason);
        // The entry itself is about gold, so the thing sold has to be attached separately.
        sold.SetAutoSaleTargetItemId(thing);
        return sold;
    }
}
