/*
 * Profile of a raid's computer opponent, reached from a raid stage through its ComId, with ids
 * that lead on to the icon, deck and drama.
 */
namespace Qel.Shared.Master;

/// <summary>Computer opponent of raids.</summary>
[MasterTable("mst_subjugation_com")]
public partial class MstSubjugationComRecord : IMasterRecord
{
    /// <summary>Also the opponent's user id in battle.</summary>
    public long Id { get; set; }
    public int Development { get; set; }
    public int ComGroup { get; set; }
    public string? Name { get; set; }
    /// <summary>MstProfileicon row.</summary>
    public long ComProfileiconId { get; set; }
    public int ComAchieveId { get; set; }
    public int ComTeamEmblem { get; set; }
    public string? ComTeamName { get; set; }
    /// <summary>
    /// Text, unlike the int counts and ranks around it, so it needs parsing before any arithmetic.
    /// </summary>
    public string? ComTeamTotalPoint { get; set; }
    public int ComWinCount { get; set; }
    public int ComLeagueId { get; set; }
    public int ComMaxLeagueId { get; set; }
    public int ComRank { get; set; }
    public int ComMaxRank { get; set; }
    public int ComRankPt { get; set; }
    public int ComHighestRankPt { get; set; }
    public int ComPlayerLv { get; set; }
    public long ComDeckId { get; set; }
    public long DramaId { get; set; }
    public long ComDifficulty { get; set; }
    [Localized("ComName", JsonPosition = 4)]
    public string? _comName;
    /// <summary>
    /// The count includes ComName at 4: ComProfileiconId to ComTeamTotalPoint then take 5 to 9,
    /// which leaves 10 for this text.
    /// </summary>
    [Localized("ComMessage", JsonPosition = 10)]
    public string? _comMessage;
}
