namespace Qel.Shared.Ranking;

/// <summary>View of the ranking asked for.</summary>
public enum LeagueRankingType
{
    Home,
    SummaryAll,
    SummaryMine,
    SummaryPast,
}

[Record]
public partial class RankingOrder
{
    /// <summary>Place from 1.</summary>
    public long Order { get; set; }
    public long UserId { get; set; }
    public long Score { get; set; }
}

/// <summary>Row of a finished season's ranking.</summary>
[Record]
public partial class RankerRankingDisplayData
{
    /// <summary>Place from 1.</summary>
    public long Order { get; set; }
    public long UserId { get; set; }
    public long Score { get; set; }
    public string? Name { get; set; }
    public string? TeamName { get; set; }
    public long TitleId { get; set; }
    public int WinCnt { get; set; }
    public int IconId { get; set; }
    /// <summary>Deck used last.</summary>
    public DeckData? LastDeckData { get; set; }
}

/// <summary>Unused wrapper.</summary>
[Record]
public partial class ForDisplayRankerRankingDisplayData
{
    public List<RankerRankingDisplayData>? RankerRankingDisplayData { get; set; }
}
