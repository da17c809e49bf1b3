namespace Qel.Shared.Master;

/// <summary>Product of the sale category.</summary>
[MasterTable("mst_sale_shop")]
public partial class MstSaleShopRecord : IDatedRecord
{
    public long Id { get; set; }
    public long ItemId0 { get; set; }
    public long ItemId1 { get; set; }
    public long ItemId2 { get; set; }
    public long ItemId3 { get; set; }
    public long ItemId4 { get; set; }
    public long BonusItemId0 { get; set; }
    public long BonusItemId1 { get; set; }
    public long BonusItemId2 { get; set; }
    public long BonusItemId3 { get; set; }
    public long BonusItemId4 { get; set; }
    public long CardpackSettingId { get; set; }
    public int FreeCrystalPrice { get; set; }
    public int CrystalPrice { get; set; }
    public int LimitCnt { get; set; }
    public string? Value { get; set; }
    /// <summary>League that opens the product.</summary>
    [LookUp(typeof(MstLeagueIdRecord))]
    public long LeagueId { get; set; }
    public int Development { get; set; }
    public DateTime StartTime { get; set; }
    public DateTime EndTime { get; set; }
    public string? Banner { get; set; }
    /// <summary>Larger values come first.</summary>
    public int Priority { get; set; }
    /// <summary>1 = large banner, otherwise an item card.</summary>
    public int BannerType { get; set; }
    /// <summary>Dialog background, optional.</summary>
    public string? InfoImage { get; set; }
    [Localized("Name", JsonPosition = 16)]
    public string? _name;
    /// <summary>Notice shown after a league promotion; empty for none.</summary>
    [Localized("Message", JsonPosition = 17)]
    public string? _message;
}

[MasterTable("mst_sale_shop_item")]
public partial class MstSaleShopItemRecord : IMasterRecord
{
    public long Id { get; set; }
    public long ItemType { get; set; }
    public long ItemParam { get; set; }
    public int ItemCnt { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    public int Development { get; set; }
}

/// <summary>Card pack sold in steps of changing price.</summary>
[MasterTable("mst_sale_pack")]
public partial class MstSalePackRecord : IDatedRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public DateTime StartTime { get; set; }
    public DateTime EndTime { get; set; }
    /// <summary>League that opens the pack.</summary>
    [LookUp(typeof(MstLeagueIdRecord))]
    public long UnlockLeagueId { get; set; }
    public long UnlockLeagueOpenTime { get; set; }
    public long EnableLeagueId { get; set; }
    /// <summary>Limit rule: 1 all steps repeat, 2 last step repeats, 3 fixed.</summary>
    public long PackType { get; set; }
    /// <summary>Factor or value of the purchase limit, by PackType.</summary>
    public int LoopCount { get; set; }
    /// <summary>StepId shared by its MstSalePackStep rows.</summary>
    public long StepSettingId { get; set; }
    public string? Banner { get; set; }
    /// <summary>Larger values come first.</summary>
    public int Priority { get; set; }
    [Localized("Name", JsonPosition = 2)]
    public string? _name;
    [Localized("Message", JsonPosition = 3)]
    public string? _message;
}

[MasterTable("mst_sale_pack_step")]
public partial class MstSalePackStepRecord : IMasterRecord
{
    public long Id { get; set; }
    /// <summary>Set of steps, see MstSalePack.StepSettingId.</summary>
    public long StepId { get; set; }
    public long StepOrder { get; set; }
    public int Development { get; set; }
    public string? Name { get; set; }
    /// <summary>Purchases allowed per step.</summary>
    public int LimitCnt { get; set; }
    /// <summary>Currency, an MstItemEnum value.</summary>
    public long PriceItemId { get; set; }
    public int PriceItemCnt { get; set; }
    public long BadgeId { get; set; }
    public long PackId { get; set; }
    public int BonusId { get; set; }
    public long CardpackSettingId { get; set; }
    public string? Banner { get; set; }
    /// <summary>Dialog background, optional.</summary>
    public string? InfoImage { get; set; }
}

[MasterTable("mst_sale_pack_bonus")]
public partial class MstSalePackBonusRecord : IMasterRecord
{
    public long Id { get; set; }
    public long BonusId { get; set; }
    public int Development { get; set; }
    public string? Name { get; set; }
    public long ItemType { get; set; }
    public long ItemId { get; set; }
    public int ItemCnt { get; set; }
}
