namespace Qel.Shared.Constants.Common;

/// <summary>Prices in crystals and how payments split into bought and free ones.</summary>
public static class CommonItemUtil
{
    private const double SecondsPerCrystal = 300;

    /// <summary>One crystal for each started five minutes of the wait, a second being let off.</summary>
    public static int CalcNecessaryCrystal(DateTimeOffset now, DateTimeOffset cardPackCanOpenTime) =>
        Math.Max(0, (int)(((cardPackCanOpenTime - now).TotalSeconds - 1) / SecondsPerCrystal) + 1);

    /// <summary>Free crystals are spent first. Nothing is spent if both kinds together don't suffice.</summary>
    public static List<ItemModel> GetUseDetailAsync(
        int useCnt, EnumUseType useType, EnumAddType addType, long nowPaidCount, long nowFreeCount)
    {
        var free = Math.Min(useCnt, Math.Max(0, nowFreeCount));
        var paid = useCnt - free;
        if (paid > nowPaidCount)
            return [];

        var items = new List<ItemModel>();
        if (nowFreeCount > 0)
            items.Add(Used(MstItemEnum.FREECRYSTAL, free));
        if (paid > 0)
            items.Add(Used(MstItemEnum.CRYSTAL, paid));
        return items;

        ItemModel Used(MstItemEnum item, long count) =>
            new() { ItemType = MstItemTypeEnum.ITEM, ItemId = (int)item, ItemCount = count, UseTag = useType, Tag = addType };
    }

    /// <summary>Gold counts as bought in the proportion of the bought crystals that paid for it, rounded up.</summary>
    public static List<ItemModel> GetDetailsOfGoldByPaidCrystal(List<ItemModel> useItems, int addGoldCnt)
    {
        var (paid, free) = (CountOf(MstItemEnum.CRYSTAL), CountOf(MstItemEnum.FREECRYSTAL));
        var paidGold = paid <= 0 ? 0 : free == 0 ? addGoldCnt : (long)MathF.Ceiling((float)paid / (paid + free) * addGoldCnt);
        return
        [
            .. from gold in new[] { (Item: MstItemEnum.GOLD, Count: paidGold), (Item: MstItemEnum.FREEGOLD, Count: addGoldCnt - paidGold) }
               where gold.Count > 0
               select new ItemModel
               {
                   ItemType = MstItemTypeEnum.ITEM, ItemId = (int)gold.Item, ItemCount = gold.Count, Tag = EnumAddType.ShopBuy,
               },
        ];

        long CountOf(MstItemEnum item) => useItems
            .Where(used => used.ItemType == MstItemTypeEnum.ITEM && used.ItemId == (int)item).Sum(used => used.ItemCount);
    }
}
