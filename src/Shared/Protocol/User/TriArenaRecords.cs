namespace Qel.Shared.User;

[Record]
public partial class TriArenaUserData
{
    public long LeagueId { get; set; }
    /// <summary>Event day today, from 1.</summary>
    public int Day { get; set; }
    /// <summary>Day now being fought, from 1.</summary>
    public int ChallangeDay { get; set; }
    /// <summary>That day is fought again.</summary>
    public bool IsReChallange { get; set; }
    public TriArenaDailyRecord[]? DailyRecordList { get; set; }
    public long TotalWinCnt => DailyRecordList?.Sum(day => day.HighScoreWinStreak) ?? 0;
}

/// <summary>One event day.</summary>
[Record]
public partial class TriArenaDailyRecord
{
    /// <summary>Event day from 1.</summary>
    public int Day { get; set; }
    /// <summary>Run of wins now.</summary>
    public int WinStreak { get; set; }
    /// <summary>Best run of the day; 3 completes it.</summary>
    public int HighScoreWinStreak { get; set; }
}
