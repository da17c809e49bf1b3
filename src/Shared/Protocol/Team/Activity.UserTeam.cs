namespace Qel.Shared.UserTeam;

[Record]
public partial class CraftmachineData
{
    /// <summary>MstCraftmachineRecord id.</summary>
    public long Id { get; set; }
    public int Lv { get; set; }
    public int PrevLv { get; set; }
    public bool IsLvUp { get; set; }
    public bool IsLvDown { get; set; }
}

/// <summary>Team box that fills by crafting.</summary>
[Record]
public partial class InkpotData
{
    /// <summary>MstInkpotRecord id.</summary>
    public long Id { get; set; }
    /// <summary>Filled so far.</summary>
    public int CraftcardCnt { get; set; }
    /// <summary>Non-zero: can be opened.</summary>
    public sbyte DischargeableFlag { get; set; }
}

/// <summary>Bond unit of the team, as the player has it.</summary>
[Record]
public partial class TeamUnitData
{
    public bool IsHave { get; set; }
    public bool IsUnlock { get; set; }
    public long Idx { get; set; }
    /// <summary>Card id.</summary>
    public int UnitId { get; set; }
    /// <summary>Bond level.</summary>
    public int Lv { get; set; }
    /// <summary>Needed for the next level; below 0 at top level.</summary>
    public int NextExp { get; set; }
    /// <summary>Current experience.</summary>
    public int DispExp { get; set; }
}

[Record]
public partial class TeamMissionData
{
    public int Idx { get; set; }
    /// <summary>MstTeamMissionRecord id.</summary>
    public long TeamMissionID { get; set; }
    public long MissionID { get; set; }
    public string? MissionName { get; set; }
    /// <summary>Reward shown.</summary>
    public int ClearPoint { get; set; }
    /// <summary>TeamMissionOrderStatus value.</summary>
    public int Status { get; set; }
    /// <summary>Member who took it.</summary>
    public long UserId { get; set; }
    /// <summary>Progress.</summary>
    public int MissionCnt { get; set; }
    public int MissionClearVal { get; set; }
}

/// <summary>Player's team-mission orders.</summary>
[Record]
public partial class UserTeamMissionData
{
    /// <summary>Orders used.</summary>
    public int OrderCnt { get; set; }
    /// <summary>Orders allowed.</summary>
    public int MaxCnt { get; set; }
    public DateTimeOffset LastOrderTime { get; set; }
}

/// <summary>A gift received in the team.</summary>
[Record]
public partial class GiftData
{
    public long Idx { get; set; }
    public long UserId { get; set; }
    public long GiftId { get; set; }
    public DateTimeOffset SentTime { get; set; }
    public DateTimeOffset LimitTime { get; set; }
    public int Status { get; set; }
    /// <summary>MstItemTypeEnum value.</summary>
    public long EarnedItemType { get; set; }
    public long EarnedItemId { get; set; }
    public int EarnedItemCnt { get; set; }
}
