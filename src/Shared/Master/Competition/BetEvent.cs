/*
 * Holds the data of an event in which players predict featured battles. The base row sets the time
 * windows, and the battle, competitor and prize rows belong to it through EventId. A battle names
 * its two sides as MstBeventPlayer rows through PlayerId and OpponentId, and prize rows carry an
 * EventBattleId as battles do.
 */
namespace Qel.Shared.Master;

/// <summary>Event for predicting featured battles.</summary>
[MasterTable("mst_bevent_base")]
public partial class MstBeventBaseRecord : IMasterRecord
{
    public long Id { get; set; }
    public string? Name { get; set; }
    public int Development { get; set; }
    /// <summary>
    /// The event, betting and reward windows are stored independently and nothing here checks their
    /// order. DateTime comparison ignores Kind, so compare them with a clock in the same time zone.
    /// ReplayEnd has no matching start.
    /// </summary>
    public DateTime EventStart { get; set; }
    public DateTime EventEnd { get; set; }
    public DateTime BetStart { get; set; }
    public DateTime BetEnd { get; set; }
    public DateTime ReceiveRewardStart { get; set; }
    public DateTime ReceiveRewardEnd { get; set; }
    public DateTime ReplayEnd { get; set; }
    public MstBeventCompetypeEnum CompeType { get; set; }
}

/// <summary>Featured battle.</summary>
[MasterTable("mst_bevent_compe")]
public partial class MstBeventCompeRecord : IMasterRecord
{
    public long Id { get; set; }
    public string? Name { get; set; }
    public int Development { get; set; }
    /// <summary>MstBeventBase row.</summary>
    public long EventId { get; set; }
    public long EventBattleId { get; set; }
    /// <summary>MstBeventPlayer row.</summary>
    public long PlayerId { get; set; }
    /// <summary>MstBeventPlayer row.</summary>
    public long OpponentId { get; set; }
}

/// <summary>Competitor with a deck.</summary>
[MasterTable("mst_bevent_player")]
public partial class MstBeventPlayerRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Name { get; set; }
    /// <summary>MstBeventBase row.</summary>
    public long EventId { get; set; }
    public string? PlayerName { get; set; }
    public int LeagueRanking { get; set; }
    public int LeaguePt { get; set; }
    public int TowerId { get; set; }
    /// <summary>
    /// The deck is spread over eight separate columns, so code that collects it has to name each
    /// one.
    /// </summary>
    public int CardId1 { get; set; }
    public int CardId2 { get; set; }
    public int CardId3 { get; set; }
    public int CardId4 { get; set; }
    public int CardId5 { get; set; }
    public int CardId6 { get; set; }
    public int CardId7 { get; set; }
    public int CardId8 { get; set; }
}

/// <summary>Prize for a prediction.</summary>
[MasterTable("mst_bevent_reward")]
public partial class MstBeventRewardRecord : IMasterRecord
{
    public long Id { get; set; }
    public string? Name { get; set; }
    public int Development { get; set; }
    /// <summary>MstBeventBase row.</summary>
    public long EventId { get; set; }
    public long EventBattleId { get; set; }
    public int BetResult { get; set; }
    public int PrizepackId { get; set; }
}

/// <summary>
/// Has no invalid member: NORMAL is 0, so a new base row counts as NORMAL until CompeType is set.
/// </summary>
public enum MstBeventCompetypeEnum
{
    NORMAL,
    TOURNAMENT,
}
