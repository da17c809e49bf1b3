namespace Qel.Shared.Constants.Common;

/// <summary>Outcome of a finished league season.</summary>
[Record]
public partial class MastersRewardDisplayData
{
    /// <summary>0 or less: nothing to show.</summary>
    public long SeasonId { get; set; }
    public MastersRankingRewardDisplayData? RankingData { get; set; }
    public MastersSeasonRewardDisplayData? SeasonData { get; set; }
}

/// <summary>Final ranking place of a league season.</summary>
[Record]
public partial class MastersRankingRewardDisplayData
{
    /// <summary>Final place.</summary>
    public long LastOrder { get; set; }
    /// <summary>Personal best.</summary>
    public bool IsHighScore { get; set; }
}

/// <summary>Final league and points of a season.</summary>
[Record]
public partial class MastersSeasonRewardDisplayData
{
    public long LastLeagueId { get; set; }
    public long LastLeaguePoint { get; set; }
    /// <summary>Personal best.</summary>
    public bool IsHighScore { get; set; }
}

/// <summary>How much league gold today still allows.</summary>
[Record]
public partial class MastersRewardGoldInfo
{
    public bool AlreadyLimit { get; set; }
    /// <summary>Unread.</summary>
    public int AddableGold { get; set; }
    /// <summary>Still obtainable today.</summary>
    public int RemainingGold { get; set; }
}
