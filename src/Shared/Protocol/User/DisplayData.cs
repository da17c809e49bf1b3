namespace Qel.Shared.User;

/// <summary>Public profile of one player.</summary>
[Record]
public partial class DisplayData
{
    public long UserId { get; set; }
    public string? UserName { get; set; }
    public string? TeamName { get; set; }
    /// <summary>MstAchieveRecord id.</summary>
    public long TitleId { get; set; }
    /// <summary>Times this title was won.</summary>
    public long TitleCount { get; set; }
    public long Exp { get; set; }
    /// <summary>Picture the player uploaded.</summary>
    public string? UploadIconUrl { get; set; }
    public int WinCnt { get; set; }
    /// <summary>Wins listed in the running league ranking.</summary>
    public int LeagueRankingDispWinCnt { get; set; }
    /// <summary>MstProfileiconRecord id; 1 or less: uploaded picture.</summary>
    public long IconId { get; set; }
    public long LeagueId { get; set; }
    /// <summary>Profile text.</summary>
    public string? Message { get; set; }
    public long Level { get; set; }
    /// <summary>League points now.</summary>
    public long Point { get; set; }
    /// <summary>Best league points ever.</summary>
    public long MaxPoint { get; set; }
    public long MaxLeagueId { get; set; }
    /// <summary>0: in no team.</summary>
    public long TeamId { get; set; }
    /// <summary>Points given to the team.</summary>
    public long TotalTeamPoint { get; set; }
    public long TeamEmblemId { get; set; }
    /// <summary>Carried only.</summary>
    public int TeamCrntMember { get; set; }
    /// <summary>Carried only.</summary>
    public int TeamMaxMember { get; set; }
    /// <summary>MstPostEnum value as a number.</summary>
    public int TeamPosition { get; set; }
    /// <summary>Carried only.</summary>
    public long[]? TeamMember { get; set; }
    /// <summary>Bond units of the team.</summary>
    public TeamBondsUnitData[]? TeamUnits { get; set; }
    /// <summary>Carried only.</summary>
    public int SubjugationStamina { get; set; }
    /// <summary>Carried only.</summary>
    public int SubjugationMaxStamina { get; set; }
    /// <summary>Support requests left.</summary>
    public int SupportNum { get; set; }
    /// <summary>Support requests in all.</summary>
    public int SupportMaxNum { get; set; }
    /// <summary>Deck shown in the profile.</summary>
    public DeckData? DeckData { get; set; }
    /// <summary>Last activity.</summary>
    public DateTimeOffset ActiveDateTime { get; set; }
}
