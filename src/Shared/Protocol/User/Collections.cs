namespace Qel.Shared.User;

[Record]
public partial class TitleDataModel
{
    /// <summary>MstAchieveRecord id.</summary>
    public long TitleId { get; set; }
    /// <summary>Times won.</summary>
    public long Count { get; set; }
    public DateTimeOffset GetDateTime { get; set; }
}

[Record]
public partial class IconDataModel
{
    /// <summary>MstProfileiconRecord id.</summary>
    public long IconId { get; set; }
    public DateTimeOffset GetDateTime { get; set; }
}

[Record]
public partial class StampDataModel
{
    public long StampId { get; set; }
    public DateTimeOffset GetDateTime { get; set; }
}

[Record]
public partial class VipDataModel
{
    /// <summary>MstShopVipRecord id.</summary>
    public long VipId { get; set; }
    /// <summary>End of the pass.</summary>
    public DateTimeOffset LimitDateTime { get; set; }
}

/// <summary>One gym cleared.</summary>
[Record]
public partial class GymDataModel
{
    public long GymId { get; set; }
}

[Record]
public partial class AgeData
{
    /// <summary>Years; negative: none registered.</summary>
    public long Age { get; set; }
}

/// <summary>Allowance that shortens card-pack opening.</summary>
[Record]
public partial class SavingTimeModel
{
    /// <summary>MstCardpackSavingTimeRecord id.</summary>
    public long Id { get; set; }
    public DateTimeOffset LimitDate { get; set; }
    /// <summary>Uses left.</summary>
    public long Count { get; set; }
    /// <summary>1: switched off.</summary>
    public int DeleteFlag { get; set; }
}
