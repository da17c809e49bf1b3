namespace Qel.Shared.Master;

[MasterTable("mst_premiumpack_shop")]
public partial class MstPremiumpackShopRecord : IMasterRecord
{
    public long Id { get; set; }
    public long ScheduleId { get; set; }
    /// <summary>MstCardpack row that is opened after the purchase.</summary>
    public long PackId { get; set; }
    public int FreeCrystalPrice { get; set; }
    public int CrystalPrice { get; set; }
    public int LimitCnt { get; set; }
    public string? Value { get; set; }
    public long LeagueId { get; set; }
    /// <summary>Number in the banner's asset name.</summary>
    public int PackColor { get; set; }
    /// <summary>Id shared by its MstPremiumpackBonus rows; below 1 none.</summary>
    public long BonusSetId { get; set; }
    public int Development { get; set; }
    /// <summary>Dialog background, optional.</summary>
    public string? InfoImage { get; set; }
    [Localized("Name", JsonPosition = 7)]
    public string? _name;
    /// <summary>Second label next to the product name.</summary>
    [Localized("ViewName", JsonPosition = 8)]
    public string? _viewName;
}

[MasterTable("mst_premiumpack_bonus")]
public partial class MstPremiumpackBonusRecord : IMasterRecord
{
    /// <summary>Bonus set; repeats for each item.</summary>
    public long Id { get; set; }
    public long SubId { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
    /// <summary>MstItemTypeEnum value.</summary>
    public long ItemType { get; set; }
    public long ItemId { get; set; }
    public long ItemCnt { get; set; }
    [Localized("Name", JsonPosition = 3)]
    public string? _name;
}

[MasterTable("mst_premiumpack_schedule")]
public partial class MstPremiumpackScheduleRecord : IDatedRecord
{
    public long Id { get; set; }
    public string? Name { get; set; }
    public int Development { get; set; }
    /// <summary>Not 0: applies whenever no period is running.</summary>
    public int DefaultFlag { get; set; }
    public DateTime StartTime { get; set; }
    /// <summary>First moment after the period.</summary>
    public DateTime EndTime { get; set; }
}

[MasterTable("mst_prizepack_base")]
public partial class MstPrizepackBaseRecord : IMasterRecord
{
    public long Id { get; set; }
    public int LocalIdx { get; set; }
    public int Development { get; set; }
    public string? Messeage { get; set; }
    public string? DbgName { get; set; }
    public int PrizeType { get; set; }
    public int PrizeId { get; set; }
    public int PrizeNum { get; set; }
}
