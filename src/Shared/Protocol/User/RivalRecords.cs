namespace Qel.Shared.User;

[Record]
public partial class RivalLeagueUserData
{
    public long ArenaId { get; set; }
    public long GroupId { get; set; }
    /// <summary>Season day from 1.</summary>
    public int DayIdx { get; set; }
    /// <summary>Group members, own entry too.</summary>
    public RivalLeagueGroupUserData[]? UserList { get; set; }
    /// <summary>One entry per day played.</summary>
    public RivalLeagueBattleRecord[]? RecordList { get; set; }
}

[Record]
public partial class RivalLeagueGroupUserData
{
    public long UserId { get; set; }
    /// <summary>Rival place; below 1: none yet.</summary>
    public int Order { get; set; }
    public long Score { get; set; }
    /// <summary>League place within the group; below 1: none yet.</summary>
    public int MastersOrder { get; set; }
    public long MastersScore { get; set; }
    /// <summary>DisplayData as uncompressed MessagePack.</summary>
    public byte[]? DisplayCache { get; set; }
}

/// <summary>One season day of rival battles.</summary>
[Record]
public partial class RivalLeagueBattleRecord
{
    /// <summary>Season day from 1.</summary>
    public int DayIdx { get; set; }
    public long HighScore { get; set; }
    /// <summary>One entry per battle.</summary>
    public SumScoreDetail[]? SumScoreDetail { get; set; }
    public long SumScore => SumScoreDetail?.Sum(detail => detail.Score) ?? 0;
}

/// <summary>One rival battle of a day.</summary>
[Record]
public partial class SumScoreDetail
{
    /// <summary>Battle of the day from 1.</summary>
    public int BattleIdx { get; set; }
    public WinState WinStatus { get; set; }
    public long Score { get; set; }
}
