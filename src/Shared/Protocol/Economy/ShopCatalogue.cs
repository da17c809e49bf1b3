namespace Qel.Shared.Constants.ShopDef;

/// <summary>A product offered for the day.</summary>
[Record]
public partial class ShopItemData
{
    /// <summary>MstShopItemRecord id.</summary>
    public long Id { get; set; }
    /// <summary>Id of the item, card or pack sold.</summary>
    public long Param { get; set; }
    /// <summary>Below 0: not sold for gold.</summary>
    public int PriceGold { get; set; }
    /// <summary>In crystals; 0 or less: none.</summary>
    public int PriceStone { get; set; }
    public int BoughtCnt { get; set; }
    public DateTimeOffset LimitTime { get; set; }
    public int SlotIdx { get; set; }
    /// <summary>0 or less: none.</summary>
    public int PriceBetChip { get; set; }
    /// <summary>VIP pass it belongs to, 0 for none.</summary>
    public long VipId { get; set; }
}

[Record]
public partial class BetChipShopItemData
{
    /// <summary>MstBetchipShopItemRecord id.</summary>
    public long Id { get; set; }
    /// <summary>Item, card or pack sold.</summary>
    public long ItemId { get; set; }
    public int BoughtCnt { get; set; }
    public DateTimeOffset LimitTime { get; set; }
    /// <summary>In bet coins.</summary>
    public int Price { get; set; }
}

[Record]
public partial class SaleShopItemData
{
    /// <summary>MstSaleShopRecord id.</summary>
    public long Id { get; set; }
    public List<ItemModel>? ItemList { get; set; }
    public List<ItemModel>? BonusItemList { get; set; }
    public int BoughtCnt { get; set; }
    /// <summary>End of the offer.</summary>
    public DateTimeOffset LimitTime { get; set; }
    public bool Buyable { get; set; }
    /// <summary>Obstacle while Buyable is false.</summary>
    public BuyableConditionEnum BuyableCondition { get; set; }
}

/// <summary>A group of real-money products.</summary>
[Record]
public partial class ShopPurchaseItemData
{
    /// <summary>MstShopPurchaseBaseRecord id.</summary>
    public long Id { get; set; }
    public List<ItemModel>? ItemList { get; set; }
    public List<ItemModel>? BonusItemList { get; set; }
    public int BoughtCnt { get; set; }
    public DateTimeOffset LimitTime { get; set; }
    public bool Buyable { get; set; }
    /// <summary>Obstacle while Buyable is false.</summary>
    public BuyableConditionEnum BuyableCondition { get; set; }
}

/// <summary>A sale pack whose price changes by step.</summary>
[Record]
public partial class SaleShopCardPackData
{
    /// <summary>MstSalePackRecord id.</summary>
    public long Id { get; set; }
    public List<ItemModel>? ItemList { get; set; }
    public List<ItemModel>? BonusItemList { get; set; }
    /// <summary>Over all steps.</summary>
    public int BoughtCnt { get; set; }
    /// <summary>Within the step now reached.</summary>
    public int StepBoughtCnt { get; set; }
    /// <summary>Counted from 0; negative = last.</summary>
    public int Step { get; set; }
    /// <summary>End of the offer.</summary>
    public DateTimeOffset LimitTime { get; set; }
    public bool Buyable { get; set; }
    /// <summary>Obstacle while Buyable is false.</summary>
    public BuyableConditionEnum BuyableCondition { get; set; }
    /// <summary>MstSalePackStepRecord id; below 1 = last step.</summary>
    public long StepId { get; set; }
}

/// <summary>Guaranteed pack contents; in no message.</summary>
[Record]
public partial class CardPackCertainlyData
{
    public long Id { get; set; }
    public List<ItemModel>? ItemList { get; set; }
    public Dictionary<int, int>? RarityCountList { get; set; }
}

/// <summary>Prices by currency; in no message.</summary>
[Record, JsonOnly]
public partial class ShopPriceData
{
    public int Gold { get; set; }
    public int Stone { get; set; }
    public int BetChip { get; set; }
    public bool IsCardId { get; set; }
}

/// <summary>Why a product is closed to the player.</summary>
public enum BuyableConditionEnum
{
    None,
    BUY_LIMIT,
    LEAGUE_UNLOCK,
    STEP_UNLOCK,
}

/// <summary>Shop sections; travels as plain int.</summary>
public enum ShopTypeEnum
{
    None = -1,
    Normal,
    BetChip,
    Sale,
    Gold,
    Purchase,
    PremiumCardPack,
    SaleCardPack,
    PurchaseCardPack,
    OtherReward = 1000,
    Time,
}
