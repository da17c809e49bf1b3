/*
 * Describes computer opponents in two tables, one for the profile and one for the deck. A profile
 * row carries league, level, team and title, and its ComDeckId leads to the deck row with the
 * tower and eight cards. Neither record follows the link, so the caller has to look up the deck
 * itself.
 */
namespace Qel.Shared.Master;

/// <summary>CPU opponent of serverless battles.</summary>
[MasterTable("mst_training_com")]
public partial class MstTrainingComRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    /// <summary>League of the players it meets, and its own.</summary>
    public int PlayerLeagueId { get; set; }
    /// <summary>
    /// Counted from zero, Id to Name take places 0 to 3, so the localized ComName with JsonPosition
    /// 4 comes directly after this column.
    /// </summary>
    public string? Name { get; set; }
    public long ComProfileiconId { get; set; }
    /// <summary>Title.</summary>
    public int ComAchieveId { get; set; }
    public int ComTeamEmblem { get; set; }
    public string? ComTeamName { get; set; }
    public int ComPlayerLv { get; set; }
    /// <summary>Pace of its placements.</summary>
    public int ComDispositionCycle { get; set; }
    /// <summary>Training CPU deck row id.</summary>
    public long ComDeckId { get; set; }
    /// <summary>Display name.</summary>
    [Localized("ComName", JsonPosition = 4)]
    public string? _comName;
}

[MasterTable("mst_training_com_deck")]
public partial class MstTrainingComDeckRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Name { get; set; }
    public long TowerId { get; set; }
    public int TowerLv { get; set; }
    /// <summary>
    /// Card1Id, Card1Lv, Card1AiId and Card1HandPriority describe one slot and are tied together
    /// only by the number in their names. Swapping the third card, for instance, means reviewing
    /// all four Card3 columns, or the new card keeps the old one's level, AI row and priority.
    /// </summary>
    public long Card1Id { get; set; }
    public int Card1Lv { get; set; }
    /// <summary>Card AI row that steers the card.</summary>
    public long Card1AiId { get; set; }
    /// <summary>Rank in the CPU's hand.</summary>
    public int Card1HandPriority { get; set; }
    public long Card2Id { get; set; }
    public int Card2Lv { get; set; }
    public long Card2AiId { get; set; }
    public int Card2HandPriority { get; set; }
    public long Card3Id { get; set; }
    public int Card3Lv { get; set; }
    public long Card3AiId { get; set; }
    public int Card3HandPriority { get; set; }
    public long Card4Id { get; set; }
    public int Card4Lv { get; set; }
    public long Card4AiId { get; set; }
    public int Card4HandPriority { get; set; }
    public long Card5Id { get; set; }
    public int Card5Lv { get; set; }
    public long Card5AiId { get; set; }
    public int Card5HandPriority { get; set; }
    public long Card6Id { get; set; }
    public int Card6Lv { get; set; }
    public long Card6AiId { get; set; }
    public int Card6HandPriority { get; set; }
    public long Card7Id { get; set; }
    public int Card7Lv { get; set; }
    public long Card7AiId { get; set; }
    public int Card7HandPriority { get; set; }
    /// <summary>
    /// Last slot; with no array behind the slots, a ninth card would need four more properties.
    /// </summary>
    public long Card8Id { get; set; }
    public int Card8Lv { get; set; }
    public long Card8AiId { get; set; }
    public int Card8HandPriority { get; set; }
}
