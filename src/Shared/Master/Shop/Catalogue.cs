namespace Qel.Shared.Master;

/// <summary>Product of the daily shop.</summary>
[MasterTable("mst_shop_item")]
public partial class MstShopItemRecord : IMasterRecord
{
    public long Id { get; set; }
    public long ShelfType { get; set; }
    /// <summary>1 = item, 2 = unit card, 4 = card pack.</summary>
    public long ItemType { get; set; }
    /// <summary>Id within ItemType; the server names unit cards itself.</summary>
    public long ItemParam { get; set; }
    public int ItemCnt { get; set; }
    /// <summary>Purchases allowed.</summary>
    public int LimitCnt { get; set; }
    /// <summary>Locking condition; without one only the card's rank counts.</summary>
    public int UnlockId { get; set; }
    public MstShopPurchaseTypeEnum PurchaseType { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    public int Development { get; set; }
    public int SlotIdx { get; set; }
    /// <summary>Unix seconds when the sale closes; 0 or less never.</summary>
    public long LimitTime { get; set; }
    /// <summary>MstShopVip plan behind the product, else 0.</summary>
    [Index]
    public long VipId { get; set; }
    public int Enable { get; set; }
}

[MasterTable("mst_shop_item_price")]
public partial class MstShopItemPriceRecord : IMasterRecord
{
    public long Id { get; set; }
    public long ItemType { get; set; }
    public long ItemId { get; set; }
    public int PriceGold { get; set; }
    public int PriceStone { get; set; }
    public int PriceBetChip { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    public int Development { get; set; }
    public long LimitTime { get; set; }
}

/// <summary>Lock on a unit card of the daily shop.</summary>
[MasterTable("mst_shop_item_unlock_condition")]
public partial class MstShopItemUnlockConditionRecord : IMasterRecord
{
    public long Id { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>MstShopItemUnlockTypeEnum value.</summary>
    public long UnlockType { get; set; }
    /// <summary>With LEAGUE: league the player must have reached.</summary>
    public long UnlockVal { get; set; }
    public int Development { get; set; }
}

[MasterTable("mst_shop_item_unlock_type")]
public partial class MstShopItemUnlockTypeRecord : IMasterRecord
{
    public long Id { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    public int Development { get; set; }
}

[MasterTable("mst_shop_shelf_type")]
public partial class MstShopShelfTypeRecord : IMasterRecord
{
    public long Id { get; set; }
    public string? Value { get; set; }
    public int Dayofweek { get; set; }
    public string? Name { get; set; }
    public int Development { get; set; }
}

/// <summary>Gold offered for crystals.</summary>
[MasterTable("mst_shop_gold_item")]
public partial class MstShopGoldItemRecord : IMasterRecord
{
    public long Id { get; set; }
    /// <summary>Crystals.</summary>
    public int Price { get; set; }
    /// <summary>Amount of gold.</summary>
    public int Cnt { get; set; }
    public string? Value { get; set; }
    public string? Comment { get; set; }
    public int Development { get; set; }
    public int Hide { get; set; }
    public string? ImagePath { get; set; }
    [Localized("Name", JsonPosition = 4)]
    public string? _name;
}

/// <summary>Price step for crafting a unit card.</summary>
[MasterTable("mst_shop_craft_rate")]
public partial class MstShopCraftRateRecord : IMasterRecord
{
    public long Id { get; set; }
    public string? Name { get; set; }
    /// <summary>MstRarityEnum value.</summary>
    public int Rarity { get; set; }
    /// <summary>Last craft number charged at this step.</summary>
    public long BorderCount { get; set; }
    /// <summary>Craft cards spent each time.</summary>
    public int Cost { get; set; }
    public int Development { get; set; }
}

[MasterTable("mst_shop_cardpack_setting")]
public partial class MstShopCardpackSettingRecord : IMasterRecord
{
    public long Id { get; set; }
    public long SettingId { get; set; }
    public string? Name { get; set; }
    public int Development { get; set; }
    public long CardId { get; set; }
    public float SetPersent { get; set; }
    public int AddWeight { get; set; }
}

[MasterTable("mst_betchip_shop_item")]
public partial class MstBetchipShopItemRecord : IDatedRecord
{
    public long Id { get; set; }
    /// <summary>1 = item, 2 = unit card.</summary>
    public long ItemType { get; set; }
    /// <summary>Item id; the server names unit cards itself.</summary>
    public long ItemParam { get; set; }
    public int ItemCnt { get; set; }
    /// <summary>Purchases allowed.</summary>
    public int LimitCnt { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    public int Development { get; set; }
    public DateTime StartTime { get; set; }
    public DateTime EndTime { get; set; }
}

/// <summary>Currency of a shop product.</summary>
public enum MstShopPurchaseTypeEnum
{
    GOLD = 1,
    CRYSTAL,
    BETCHIP,
}

public enum MstShopItemUnlockTypeEnum
{
    NONE,
    LEAGUE,
}
