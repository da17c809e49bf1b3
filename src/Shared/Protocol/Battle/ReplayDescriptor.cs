namespace Qel.Shared.Protocol;

/// <summary>One stored battle.</summary>
[Record]
public partial class ReplayInfo
{
    public long BattleId { get; set; }
    /// <summary>Times watched.</summary>
    public long PlayCount { get; set; }
    public short MapId { get; set; }
    /// <summary>BattleType value in the lowest byte.</summary>
    public int BattleType { get; set; }
    public long[]? LeagueIds { get; set; }
    /// <summary>All per-player arrays are indexed by PlayerType.</summary>
    public long[]? UserIds { get; set; }
    /// <summary>In a raid, slot 2 holds the difficulty.</summary>
    public long[]? Levels { get; set; }
    public long[]? Points { get; set; }
    /// <summary>Points won or lost.</summary>
    public long GetPoint { get; set; }
    public string[]? Names { get; set; }
    /// <summary>In a raid, slot 2 holds a card id.</summary>
    public long[]? IconIds { get; set; }
    /// <summary>Uploaded pictures.</summary>
    public string[]? IconPaths { get; set; }
    public long[]? TitleIds { get; set; }
    public long[]? TitleCounts { get; set; }
    public string[]? TeamNames { get; set; }
    public long[]? TeamIds { get; set; }
    public long[]? TeamEmblemIds { get; set; }
    /// <summary>Place; below 1 or from 10000: unranked.</summary>
    public long[]? RankingOrders { get; set; }
    public DeckData[]? Decks { get; set; }
    /// <summary>Carried only.</summary>
    public byte BattleResult { get; set; }
    /// <summary>Destroyed home towers.</summary>
    public byte HomeDeadTower { get; set; }
    /// <summary>Destroyed visitor towers.</summary>
    public byte VisitorDeadTower { get; set; }
    public DateTimeOffset EndDateTIme { get; set; }
    /// <summary>Carried only.</summary>
    public TimeSpan BattleTime { get; set; }
    /// <summary>Carried only.</summary>
    public bool[]? IsCpus { get; set; }
    public long BattleRuleId { get; set; }
    public long ModeRuleId { get; set; }
    /// <summary>Carried only.</summary>
    public long BattleMasterVersion { get; set; }
    public long RivalArenaId { get; set; }
}

/// <summary>Supporters of one stored battle.</summary>
[Record]
public partial class ReplaySupportInfo
{
    public long BattleId { get; set; }
    public long[]? SupportUserIds { get; set; }
    public long[]? SupportCardIds { get; set; }
}
