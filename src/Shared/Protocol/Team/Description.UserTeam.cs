namespace Qel.Shared.UserTeam;

/// <summary>Player's own team, state of the hub page.</summary>
[Record]
public partial class TeamBasicData
{
    public long TeamId { get; set; }
    public long EmblemId { get; set; }
    public string? Name { get; set; }
    public long Power { get; set; }
    public CraftmachineData? Craftmachine { get; set; }
    public InkpotData? Inkpot { get; set; }
    /// <summary>Lucky cards of the craft machine.</summary>
    public int[]? LuckyCardIds { get; set; }
    /// <summary>Crafts in this period; only 0 allows one.</summary>
    public int CraftcardCreateCnt { get; set; }
    public TrophyData? Trophy { get; set; }
    /// <summary>Unread.</summary>
    public int Season { get; set; }
}

[Record]
public partial class TeamTopData
{
    /// <summary>Unread.</summary>
    public bool IsPossibleOffer { get; set; }
    /// <summary>Unread.</summary>
    public OutlineTeamData[]? InvitDatas { get; set; }
    public TeamBasicData? BasicData { get; set; }
}

/// <summary>Full profile of a team.</summary>
[Record]
public partial class TeamDetailsData
{
    public long TeamId { get; set; }
    /// <summary>Public team id.</summary>
    public string? OpenId { get; set; }
    public long EmblemId { get; set; }
    public string? Name { get; set; }
    public string? Comment { get; set; }
    public string? Message { get; set; }
    /// <summary>PlayStyle value.</summary>
    public int PlayStyle { get; set; }
    /// <summary>MstRegionRecord.Value.</summary>
    public string? Region { get; set; }
    /// <summary>League points required to join.</summary>
    public int JoinPt { get; set; }
    public int JoinConditionId { get; set; }
    public int MaxMember { get; set; }
    public int CrntMember { get; set; }
    public long Power { get; set; }
    public TrophyData? Trophy { get; set; }
    /// <summary>Team's donation total.</summary>
    public int CraftedNum { get; set; }
}

/// <summary>Short description of a team, for lists.</summary>
[Record]
public partial class OutlineTeamData
{
    public long TeamID { get; set; }
    public long EmblemID { get; set; }
    public string? Name { get; set; }
    public int MaxMember { get; set; }
    public int CrntMember { get; set; }
    public long Power { get; set; }
    public TrophyData? Trophy { get; set; }
}

/// <summary>Place and score of a ranked team.</summary>
[Record]
public partial class TeamRankingOrder
{
    /// <summary>Place.</summary>
    public long Order { get; set; }
    public long TeamId { get; set; }
    public long Score { get; set; }
}

/// <summary>Score row of a team member.</summary>
[Record]
public partial class RecordOrder
{
    /// <summary>Place; unread.</summary>
    public long Order { get; set; }
    public long UserId { get; set; }
    public long Score { get; set; }
}

/// <summary>In no message.</summary>
[Record]
public partial class OfferData
{
    public int Status { get; set; }
}
