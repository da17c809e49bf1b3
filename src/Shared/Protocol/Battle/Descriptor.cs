namespace Qel.Shared.Protocol;

/// <summary>Battle to join, re-enter or watch.</summary>
[Record]
public partial class ViewBattleInfo
{
    public long BattleId { get; set; }
    /// <summary>Battle server socket address.</summary>
    public string? Url { get; set; }
    /// <summary>Join key, ASCII, at most 64 characters.</summary>
    public string? Key { get; set; }
    public long RoomId { get; set; }
    public long[]? LeagueIds { get; set; }
    /// <summary>Stage id.</summary>
    public short MapId { get; set; }
    /// <summary>User ids; all arrays share the player slots.</summary>
    public long[]? PlayerIds { get; set; }
    public long[]? Levels { get; set; }
    /// <summary>League points.</summary>
    public long[]? RankPoints { get; set; }
    /// <summary>Lane of each tower, written as binary.</summary>
    public byte[]? TowerLaneIds { get; set; }
    public string[]? Names { get; set; }
    public long[]? IconIds { get; set; }
    /// <summary>Uploaded pictures.</summary>
    public string[]? IconPaths { get; set; }
    public long[]? TitleIds { get; set; }
    public long[]? TitleCounts { get; set; }
    public string[]? TeamNames { get; set; }
    public long[]? TeamEmblemIds { get; set; }
    /// <summary>Place; below 1 or from 10000: unranked.</summary>
    public long[]? RankingOrders { get; set; }
    public DeckData[]? Decks { get; set; }
    public DateTimeOffset MatchingDateTime { get; set; }
    public BattleType BattleType { get; set; }
    /// <summary>Goals of each player; entries may be null.</summary>
    public NicePlayData[][]? NicePlayDatas { get; set; }
    public long BattleRuleId { get; set; }
    public long ModeRuleId { get; set; }
    public long RivalArenaId { get; set; }
}

/// <summary>Supporters of one battle.</summary>
[Record]
public partial class ViewBattleSupportInfo
{
    public long BattleId { get; set; }
    public long[]? SupportUserIds { get; set; }
    /// <summary>Card lent, indexed by PlayerType.</summary>
    public long[]? SupportCardIds { get; set; }
}
