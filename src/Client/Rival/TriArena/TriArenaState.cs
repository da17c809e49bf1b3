namespace Qel.Client.App;

/// <summary>
/// The event as its page sees it: which one there is, how far it is by the server's clock, and what the player has reached.
/// What he had before a battle outlives the page, which shows afterwards what has changed.
/// </summary>
public sealed class TriArenaState
{
    /// <summary>Battles of a challenge. With so many wins in a row a day is complete.</summary>
    public const int TotalDayBattleCnt = TriArenaRules.Wins;

    private static MstTriBaseRecord? _savedSeason;

    private MstTriBaseRecord? _currentSeason;
    private MstTriBaseRecord? _nextSeason;

    public enum State
    {
        /// <summary>Nobody has looked yet.</summary>
        Error,

        NotAvailable,
        WaitNext,
        Notice,
        Battle,
    }

    /// <summary>What the player had when his last battle began, or when he was last shown what a battle has brought.</summary>
    public static LastTriUserData LastUserData { get; private set; }

    public static DateTimeOffset Now => TimeUtil.ServerTime;

    public State Current { get; private set; }

    public long SeasonId { get; private set; }

    /// <summary>That of today, from 1.</summary>
    public int ServerDay { get; private set; } = 1;

    public int SeasonDayCount { get; private set; } = TriArenaRules.Days;

    /// <summary>Crystals for another try on a past day.</summary>
    public long RetryCrystalNum { get; private set; } = 1;

    /// <summary>The best runs of all days together.</summary>
    public long TotalWinCnt { get; private set; }

    /// <summary>The player keeps the league of his first visit.</summary>
    public MstLeagueIdEnum LeagueId { get; private set; } = MstLeagueIdEnum.LEAGUE1;

    /// <summary>Null until the server has told it.</summary>
    internal TriArenaUserData? User { get; private set; }

    public void RefreshSeasonDataFromMaster()
    {
        var (events, now) = (MasterdataManager.All<MstTriBaseRecord>().OrderBy(row => row.NoticeStart).ToArray(), Now);
        _currentSeason = events.FirstOrDefault(row => row.NoticeStart.InUtc() <= now && now < row.End.InUtc());
        _nextSeason = events.FirstOrDefault(row => row.NoticeStart.InUtc() > now);
        TakeSeason();
        RefreshState();
        FooterManager.Instance.SetTriArenaUserInfo(User);
    }

    /// <summary>Looks at the clock. The event stays the same until home loads anew.</summary>
    public void RefreshState()
    {
        var now = Now;
        Current = _currentSeason switch
        {
            { } season when now > season.End.InUtc() => State.NotAvailable,
            { } season when now >= season.Start.InUtc() => State.Battle,
            { } season when now >= season.NoticeStart.InUtc() => State.Notice,
            null when _nextSeason is not null => State.WaitNext,
            _ => State.NotAvailable,
        };
    }

    /// <summary>Until the battles begin, or else until they end, in the largest unit.</summary>
    public string GetRemainTimeStr(string formatStr)
    {
        if (_currentSeason is null)
            return "";

        var target = Current == State.Notice ? _currentSeason.Start : _currentSeason.End;
        var texts = AppTimeUtil.GetTimeTextList((long)Math.Floor((target.InUtc() - Now).TotalSeconds));
        return formatStr.Length == 0 ? texts[0] + texts[1] : string.Format(null, formatStr, texts[0], texts[1]);
    }

    public void SetUserData(TriArenaUserData? userData)
    {
        if (userData is null)
            return;

        User = userData;
        (ServerDay, LeagueId, TotalWinCnt) = (userData.Day, (MstLeagueIdEnum)userData.LeagueId, userData.TotalWinCnt);
        FooterManager.Instance.SetTriArenaUserInfo(userData);
    }

    /// <summary>The event has closed, maybe while the player fought. Its page shows for the last time what he has reached.</summary>
    public void CreateAfterEventUserData()
    {
        // An event that is only announced is closed too, but the player's record is from an earlier one.
        if (Current == State.Notice || _savedSeason is null || DataManager.Instance.TriArenaUserData is not { } userData)
            return;

        _currentSeason = _savedSeason;
        TakeSeason();
        RefreshState();
        SetUserData(userData);
    }

    public void SaveLastUserData()
    {
        if (User is not { } user)
            return;

        LastUserData = new(user.ChallangeDay, user.IsReChallange, user.TotalWinCnt, GetDailyRecord(user.ChallangeDay));
        _savedSeason = _currentSeason;
    }

    /// <summary>A day of which the server says nothing has no wins.</summary>
    public TriArenaDailyRecord GetDailyRecord(int day) => RecordOf(User?.DailyRecordList, day);

    public TriArenaBattleStartBtn.InitParam GetBtlStartBtnInitParam(Action start) =>
        new(ServerDay, GetDailyRecord(ChallengeDay), User?.IsReChallange == true, start);

    public TriArenaDailyInfo.InitParam GetDailyInfoInitParam() =>
        new(SeasonId, SeasonDayCount, ServerDay, ChallengeDay, User?.IsReChallange == true, RetryCrystalNum, User?.DailyRecordList ?? []);

    public TriArenaTotalReward.InitParam GetTotalRewardInitParam() => new(SeasonId, TotalWinCnt, LeagueId);

    internal int ChallengeDay => User?.ChallangeDay ?? 0;

    internal static TriArenaDailyRecord RecordOf(IEnumerable<TriArenaDailyRecord>? records, int day) =>
        records?.FirstOrDefault(record => record.Day == day) ?? new() { Day = day };

    private void TakeSeason()
    {
        SeasonId = (_currentSeason ?? _nextSeason)?.Id ?? 0;
        if (_currentSeason is not { } season)
            return;

        RetryCrystalNum = season.ReChallangeCrystal;
        SeasonDayCount = Math.Min(TriArenaRules.Days, (season.End - season.Start).Days);
    }

    public readonly record struct LastTriUserData(int ChallengeDay, bool IsRetry, long TotalWinCnt, TriArenaDailyRecord? Record);
}
