namespace Qel.Shared.Master;

/// <summary>Product paid with real money.</summary>
[MasterTable("mst_shop_purchase_base")]
public partial class MstShopPurchaseBaseRecord : IDatedRecord
{
    public long Id { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
    /// <summary>MstShopPurchaseConditionEnum value.</summary>
    public long OpenConditionType { get; set; }
    /// <summary>With LEAGUE: league the player must have reached.</summary>
    public long OpenConditionParam { get; set; }
    public long LimitCount { get; set; }
    public DateTime StartTime { get; set; }
    public DateTime EndTime { get; set; }
    public long Hide { get; set; }
    /// <summary>Larger values come first.</summary>
    public int Priority { get; set; }
    [Localized("Name", JsonPosition = 2)]
    public string? _name;
    [Localized("StoreName", JsonPosition = 3)]
    public string? _storeName;
    [Localized("StoreDescription", JsonPosition = 4)]
    public string? _storeDescription;
}

/// <summary>Store entry of a product on one platform.</summary>
[MasterTable("mst_shop_purchase_item")]
public partial class MstShopPurchaseItemRecord : IMasterRecord
{
    public long Id { get; set; }
    [Index]
    public long PurchaseBaseId { get; set; }
    /// <summary>Id at the platform's store.</summary>
    public string? ProductId { get; set; }
    /// <summary>UserOSType value.</summary>
    public int OsType { get; set; }
    public int PriceYen { get; set; }
    /// <summary>Crystals bought.</summary>
    public int Cnt { get; set; }
    /// <summary>Crystals on top.</summary>
    public int Bonus { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>Sale-notice text; without it no notice.</summary>
    public string? Comment { get; set; }
    public int Development { get; set; }
    public long MainGroupId { get; set; }
    /// <summary>Other than 0: sold as a bonus product.</summary>
    public long BonusGroupId { get; set; }
    public long CardpackSettingId { get; set; }
    /// <summary>MstShopVip plan sold, else 0.</summary>
    public long VipId { get; set; }
    /// <summary>Banner or icon sprite.</summary>
    public string? ImagePath { get; set; }
    public DateTime ReceiptEnableTime { get; set; }
    /// <summary>Attribution event token; a default serves when empty.</summary>
    public string? AdjustToken { get; set; }
    /// <summary>Picture in the bonus product's dialog.</summary>
    public string? InfoImage { get; set; }
}

[MasterTable("mst_shop_purchase_bonus")]
public partial class MstShopPurchaseBonusRecord : IMasterRecord
{
    public long Id { get; set; }
    public long BonusGroupId { get; set; }
    public int Development { get; set; }
    public string? Name { get; set; }
    public long ItemType { get; set; }
    public long ItemId { get; set; }
    public int ItemCnt { get; set; }
}

[MasterTable("mst_shop_purchase_main")]
public partial class MstShopPurchaseMainRecord : IMasterRecord
{
    public long Id { get; set; }
    public long MainGroupId { get; set; }
    public int Development { get; set; }
    public string? Name { get; set; }
    public long ItemType { get; set; }
    public long ItemId { get; set; }
    public int ItemCnt { get; set; }
}

[MasterTable("mst_shop_purchase_condition")]
public partial class MstShopPurchaseConditionRecord : IMasterRecord
{
    public long Id { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
    public string? Comment { get; set; }
    [Localized("Name", JsonPosition = 2)]
    public string? _name;
}

/// <summary>Monthly spending cap of an age band.</summary>
[MasterTable("mst_shop_purchase_limit")]
public partial class MstShopPurchaseLimitRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Name { get; set; }
    /// <summary>The cap binds players under this age.</summary>
    public int Age { get; set; }
    /// <summary>Most yen spent per month.</summary>
    public int PriceYen { get; set; }
}

/// <summary>Pass that grants daily items for some days.</summary>
[MasterTable("mst_shop_vip")]
public partial class MstShopVipRecord : IMasterRecord
{
    /// <summary>MstShopVipEnum value.</summary>
    public long Id { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
    /// <summary>Days.</summary>
    public int Period { get; set; }
    public int BattleBonusCnt { get; set; }
    /// <summary>Above 0: has a battle bonus; 2 alters the three-win counter.</summary>
    public long ThreeBonusReward { get; set; }
    /// <summary>Gold card-pack keys per day.</summary>
    public int DailyOpenTicketCnt { get; set; }
    public string? BannerPath { get; set; }
    public string? IconPath { get; set; }
    [Localized("Name", JsonPosition = 1)]
    public string? _name;
    [Localized("Description", JsonPosition = 10)]
    public string? _description;
    [Localized("DispName", JsonPosition = 11)]
    public string? _dispName;
}

[MasterTable("mst_shop_vip_daily_item")]
public partial class MstShopVipDailyItemRecord : IMasterRecord
{
    public long Id { get; set; }
    [Index]
    public long VipId { get; set; }
    public int Development { get; set; }
    public string? Name { get; set; }
    public long ItemType { get; set; }
    public long ItemId { get; set; }
    /// <summary>Per day.</summary>
    public int ItemCnt { get; set; }
}

public enum MstShopPurchaseConditionEnum
{
    INVALID,
    STEP,
    LEAGUE,
}

/// <summary>Ids of MstShopVip rows.</summary>
public enum MstShopVipEnum
{
    INVALIDID,
    TESTVIP7,
    TESTVIP30,
    GOLDVIP,
    CRAFTVIP,
}
