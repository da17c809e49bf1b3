using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Constants.Common;
using Qel.Shared.Master;
using Qel.Shared.User;
using static Qel.Shared.Rules.TriArenaRules;

namespace Qel.Server;

/// <summary>
/// How far a player is in the tri-arena: on each of its days he tries to win three battles in a row. What he has reached on a
/// day stays, and for crystals he can try a past one again.
/// </summary>
internal sealed class TriArena(Season season, UserData user, PlayerState state)
{
    private TriArenaProgress? _progress;

    /// <summary>Null while no battles are on.</summary>
    public MstTriBaseRecord? Event => season.Rows<MstTriBaseRecord>().FirstOrDefault(row => season.IsIn(row.Start, row.End));

    /// <summary>The player's league has it.</summary>
    public bool IsUnlocked => !(season.UnlockLeagueOf(MstContentsUnlockEnum.TRI_ARENA) > user.DisplayData!.MaxLeagueId);

    /// <summary>Wins in a row of the challenge that is on.</summary>
    public int Streak => Progress.Find(ChallengeDay).WinStreak;

    private int Today => Progress.DayAt(season.Time);

    private int ChallengeDay => Progress.BoughtDay > 0 ? Progress.BoughtDay : Today;

    /// <summary>That in the event of now. It is kept from the first visit on, as soon as the player's league has the event.</summary>
    private TriArenaProgress Progress => _progress ??= FindOrBegin();

    public TriArenaUserData Describe() => Describe(Progress);

    /// <summary>What the player had reached at last, even if the event is over.</summary>
    public TriArenaUserData? DescribeLast() =>
        state.TriArenas?.LastOrDefault(own => own.Begun <= season.Time.UtcTicks) is { } last ? Describe(last) : null;

    /// <summary>
    /// Begins a day anew. Today's three wins are put away for nothing; a past day costs crystals, and has to wait for the end
    /// of a run that can still bring something today.
    /// </summary>
    /// <returns>False, and nothing changes, if the player can't have that.</returns>
    public bool TryAgain(int day, out bool isSound)
    {
        isSound = day >= 1 && day <= Today && Progress.BoughtDay == 0;
        if (!isSound)
            return false;

        var (record, today) = (Progress.Find(day), Progress.Find(Today));
        var isRunToday = today is { WinStreak: > 0, HighScoreWinStreak: < Wins };
        if (day == Today ? today.WinStreak < Wins : record.HighScoreWinStreak == Wins || isRunToday)
            return false;

        isSound = day == Today || Purse.Pay(user, MstItemEnum.FREECRYSTAL, (int)Event!.ReChallangeCrystal) is not null; // it is on
        if (!isSound)
            return false;

        record.WinStreak = 0;
        Progress.BoughtDay = day == Today ? 0 : day;
        return true;
    }

    /// <summary>Counts the player's last battle for the day on which he entered it, and gives what it has brought.</summary>
    public void Book(DateTimeOffset entered)
    {
        var battle = state.LastBattle!; // the one that is booked
        if (battle.Result == WinState.Draw || battle.IsInvalid)
            return;
        if (state.TriArenas?.FindLast(own => own.Covers(entered)) is not { } progress)
            return;

        var record = progress.Find(progress.BoughtDay > 0 ? progress.BoughtDay : progress.DayAt(entered));
        record.WinStreak = battle.Result == WinState.Win ? Math.Min(record.WinStreak + 1, Wins) : 0;
        if (record.WinStreak is 0 or Wins)
            progress.BoughtDay = 0;
        if (record.WinStreak <= record.HighScoreWinStreak)
            return;

        record.HighScoreWinStreak = record.WinStreak;
        battle.Rewards = [.. OfDay(progress, record.WinStreak), .. OfTotal(progress)];
    }

    private IEnumerable<ItemModel> OfDay(TriArenaProgress progress, int wins) =>
        from row in season.Rows<MstTriDailyWinRewardRecord>()
        where row.TriId == progress.Id && row.WinCount == wins
        from item in Opening.Give(MstItemTypeEnum.AUTOCARDPACK, row.CardpackId, 1, EnumAddType.TriDailyWinStreakReward)
        select item;

    private IEnumerable<ItemModel> OfTotal(TriArenaProgress progress) =>
        from row in season.Rows<MstTriTotalWinRewardRecord>()
        where row.TriId == progress.Id
            && row.LeagueId == progress.League
            && row.TotalWinCount == progress.Records!.Sum(day => day.HighScoreWinStreak)
        from item in Opening.Give((MstItemTypeEnum)row.ItemType, row.ItemId, row.ItemNum, EnumAddType.TriTotalWinReward)
        select item;

    private PackOpening Opening => new(season, user, state, new Missions(season, user, state));

    private TriArenaUserData Describe(TriArenaProgress progress)
    {
        var today = progress.DayAt(season.Time);
        return new()
        {
            LeagueId = progress.League, Day = today, ChallangeDay = progress.BoughtDay > 0 ? progress.BoughtDay : today,
            IsReChallange = progress.BoughtDay > 0, DailyRecordList = [.. progress.Records!],
        };
    }

    private TriArenaProgress FindOrBegin()
    {
        var row = Event!; // asked for before
        var progress = state.TriArenas?.Find(own => own.Begun == row.Start.Ticks);
        if (progress is null)
        {
            progress = new()
            {
                Id = row.Id, Begun = row.Start.Ticks, League = user.DisplayData!.LeagueId,
                Records = [.. Enumerable.Range(1, Days).Select(day => new TriArenaDailyRecord { Day = day })],
            };
            if (IsUnlocked)
                (state.TriArenas ??= []).Add(progress);
        }

        progress.LastVisit = state.Visits;
        state.TriArenas?.RemoveAll(own => state.Forgets(own.LastVisit));
        return progress;
    }
}

/// <summary>What a player has reached in an event.</summary>
[Record]
internal sealed partial class TriArenaProgress
{
    public long Id { get; set; }

    /// <summary>When the battles began.</summary>
    public long Begun { get; set; }

    /// <summary>That of the first visit. Its rewards stay.</summary>
    public long League { get; set; }

    /// <summary>A past day that is tried again; 0 for none.</summary>
    public int BoughtDay { get; set; }

    public List<TriArenaDailyRecord>? Records { get; set; }

    /// <summary>The player's last visit in the event's time.</summary>
    public int LastVisit { get; set; }

    public TriArenaDailyRecord Find(int day) => Records![day - 1]; // there is one for each day

    /// <summary>The last day goes on until the player's last battle is over.</summary>
    public int DayAt(DateTimeOffset time) => Math.Clamp((int)((time.UtcTicks - Begun) / TimeSpan.TicksPerDay) + 1, 1, Days);

    public bool Covers(DateTimeOffset time) => time.UtcTicks >= Begun && time.UtcTicks < Begun + Days * TimeSpan.TicksPerDay;
}
