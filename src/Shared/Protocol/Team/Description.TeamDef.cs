namespace Qel.Shared.Constants.TeamDef;

/// <summary>Application of a player to a team.</summary>
[Record]
public partial class JoinOfferData
{
    public long OfferId;
    public long OfferUserId;
    public long TeamId;
    public string? Message;
    public DateTimeOffset OfferDate;
    /// <summary>TeamOfferStatusDef value.</summary>
    public int Status;
}

/// <summary>Which team ranking is asked for.</summary>
public enum TeamRankingType
{
    SummaryAll = 1,
    SummaryMine,
}

/// <summary>Kind of team search.</summary>
public enum TeamSearchType
{
    Name,
    Code,
    DefaultSearch,
}

/// <summary>What became of an application; travels as plain int.</summary>
public enum TeamOfferStatusDef
{
    None,
    Accepted,
    Canceled,
    Denied,
}

/// <summary>Declared style of a team; travels as plain int.</summary>
public enum PlayStyle
{
    Thoroughly = 1,
    Decent,
    Chillin,
}
