namespace Qel.Shared.User;

[Record]
public partial class LeagueRecord
{
    /// <summary>Ranking place.</summary>
    public long Order { get; set; }
    public long Point { get; set; }
    public long MaxPoint { get; set; }
    public long LeagueId { get; set; }
    public long MaxLeagueId { get; set; }
    /// <summary>One entry per promotion.</summary>
    public LeagueUpDetail[]? LeagueUpDetails { get; set; }
}

/// <summary>One league promotion.</summary>
[Record]
public partial class LeagueUpDetail
{
    public long LeagueId { get; set; }
    public DateTimeOffset LeagueUpDateTime { get; set; }
}

/// <summary>Effect of one league battle on the standing.</summary>
[Record]
public partial class LeagueResultData
{
    public long NewPoint { get; set; }
    public long NewRankingOrder { get; set; }
    public int NewLeagueId { get; set; }
    /// <summary>League reached for the first time.</summary>
    public bool IsFirstReach { get; set; }
    public int BasePoint { get; set; }
    public int TowerBreakPoint { get; set; }
    /// <summary>Points for the win streak.</summary>
    public int WinSteakPoint { get; set; }
    public int FirstTowerBreakPoint { get; set; }
    public int DiffPoint { get; set; }
    public int MinionRushPoint { get; set; }
    public int DrawBreakPoint { get; set; }
    /// <summary>Number of wins, not points.</summary>
    public int WinStreak { get; set; }
    public int AdjustPoint { get; set; }
    public int SumPoint =>
        BasePoint + TowerBreakPoint + FirstTowerBreakPoint + DiffPoint
        + WinSteakPoint + MinionRushPoint + DrawBreakPoint + AdjustPoint;
}
