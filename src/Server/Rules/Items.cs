using Qel.Shared.Constants.Common;
using Qel.Shared.Master;
using Qel.Shared.User;

namespace Qel.Server;

/// <summary>What players own in numbers: gold, crystals, tickets.</summary>
internal static class Items
{
    public static int Count(UserData user, MstItemEnum item) => Find(user, item)?.ItemCount ?? 0;

    /// <summary>Returns what was given, as replies tell it.</summary>
    public static ItemModel Give(UserData user, MstItemEnum item, int count, EnumAddType reason)
    {
        if (Find(user, item) is not { } stock)
        {
            stock = new ItemDataModel { ItemId = (int)item };
            user.Items = [.. user.Items ?? [], stock];
        }

        stock.ItemCount += count;
        stock.TotalCount += count;
        return new ItemModel { ItemType = MstItemTypeEnum.ITEM, ItemId = (int)item, ItemCount = count, Tag = reason };
    }

    /// <summary>Copies of a card. With the first one the player owns it.</summary>
    public static ItemModel GiveCard(UserData user, long cardId, int count, EnumAddType reason)
    {
        if (user.CardCnts?.FirstOrDefault(card => card.CardId == cardId) is not { } copies)
        {
            copies = new CardCntDataModel { CardId = cardId };
            user.CardCnts = [.. user.CardCnts ?? [], copies];
        }

        copies.CrntCnt += count;
        copies.TotalCnt += count;
        var given = new ItemModel { ItemType = MstItemTypeEnum.CARD, ItemId = (int)cardId, ItemCount = count, Tag = reason };
        if (user.Cards?.Any(card => card.CardId == cardId) != true)
        {
            user.Cards = [.. user.Cards ?? [], new() { CardId = cardId, Level = 1 }];
            given.SubParamDic = new() { [EnumSubParamType.IsNew] = 1 };
        }

        return given;
    }

    /// <summary>False, and nothing is taken, if there are fewer.</summary>
    public static bool Take(UserData user, MstItemEnum item, int count)
    {
        if (Find(user, item) is not { } stock || stock.ItemCount < count)
            return false;
        stock.ItemCount -= count;
        stock.TotalUseCount += count;
        return true;
    }

    /// <summary>Spends earned gold before bought one. False, and nothing is taken, if both don't suffice.</summary>
    public static bool Pay(UserData user, int gold)
    {
        var earned = Math.Min(gold, Count(user, MstItemEnum.FREEGOLD));
        if (gold - earned > Count(user, MstItemEnum.GOLD))
            return false;

        Take(user, MstItemEnum.FREEGOLD, earned);
        Take(user, MstItemEnum.GOLD, gold - earned);
        return true;
    }

    private static ItemDataModel? Find(UserData user, MstItemEnum item) => user.Items?.FirstOrDefault(stock => stock.ItemId == (int)item);
}
