namespace Qel.Shared.User;

/// <summary>League bonus pack earned every three battles.</summary>
[Record]
public partial class MastersThreeBonusData
{
    public long CardPackId { get; set; }
    /// <summary>Progress to the next pack, 0 to 3.</summary>
    public long BattleCount { get; set; }
    /// <summary>Packs still obtainable.</summary>
    public long GettableCount { get; set; }
    public long GettableCountMax { get; set; }
}

/// <summary>League bonus pack for defeats.</summary>
[Record]
public partial class MastersLoseBonusData
{
    public long CardPackId { get; set; }
    public long LimitPerDay { get; set; }
    /// <summary>Packs still obtainable today.</summary>
    public long GettableCount { get; set; }
}

/// <summary>One login bonus granted.</summary>
[Record]
public partial class LoginBonusData
{
    /// <summary>MstLoginBonusRecord id.</summary>
    public long Id;
    /// <summary>Stamp granted on the sheet.</summary>
    public int Idx;
}

/// <summary>One bond unit of the team.</summary>
[Record]
public partial class TeamBondsUnitData
{
    /// <summary>Card id.</summary>
    public int UnitId { get; set; }
    public int Lv { get; set; }
    public int NextExp { get; set; }
    /// <summary>Experience shown toward the next level.</summary>
    public int DispExp { get; set; }
}
