/*
 * Rows of the recommended-deck table, each naming a deck's main card, tower, eight cards and the
 * period it is offered for; the record only stores these ids and never resolves them.
 */
namespace Qel.Shared.Master;

[MasterTable("mst_recommend_deck")]
public partial class MstRecommendDeckRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>Card id the deck is built around.</summary>
    public long MainUnit { get; set; }
    /// <summary>Tab it is listed under.</summary>
    public MstRecommendDeckTabEnum DeckPattern { get; set; }
    /// <summary>Tower id.</summary>
    public long SpTower { get; set; }
    /// <summary>
    /// The slots are separate columns, not a list, so code that walks the deck has to name Card1Id
    /// to Card8Id itself.
    /// </summary>
    public long Card1Id { get; set; }
    public long Card2Id { get; set; }
    public long Card3Id { get; set; }
    public long Card4Id { get; set; }
    public long Card5Id { get; set; }
    public long Card6Id { get; set; }
    public long Card7Id { get; set; }
    public long Card8Id { get; set; }
    public DateTime StartTime { get; set; }
    public DateTime EndTime { get; set; }
    /// <summary>Short title.</summary>
    [Localized("SimpleInfo", JsonPosition = 15)]
    public string? _simpleInfo;
    /// <summary>Description.</summary>
    [Localized("MainInfo", JsonPosition = 16)]
    public string? _mainInfo;
}

/// <summary>
/// Values follow declaration order, INVALID = 0 to TAB03 = 3, so inserting a tab in the middle
/// renumbers the later ones.
/// </summary>
public enum MstRecommendDeckTabEnum
{
    INVALID,
    TAB01,
    TAB02,
    TAB03,
}
