/*
 * Turns the seasons, the server's last answer and the player's rank into the parameters with which
 * the page's elements are set up. Values are read at the moment of the call, so the seasons and
 * the answer have to be set before. What is still missing becomes an empty list, a zero or another
 * fallback instead of an exception.
 */
namespace Qel.Client.App;

/// <summary>What each part of the page gets to begin with.</summary>
public sealed partial class RivalState
{
    public RivalActiveCheck.InitParam GetInitParamActiveCheck(bool forOpenCutIn) =>
        new(UserMastersLeagueRankOrder, GetTime(RivalTime.Time.CheckEnd), _baseData?.IsEntryComplete == true, forOpenCutIn);

    /// <summary>
    /// Takes the season from the calendar, while GetInitParamDailyInfoOpen takes the one named in
    /// the server's answer. The two can differ, as when the answer still concerns an earlier
    /// season.
    /// </summary>
    public RivalDailyInfo.InitParamActiveCheck GetInitParamDailyInfoActiveCheck() => new(RivalUtil.GetSeasonRules(_currentSeason?.Id ?? 0));

    public RivalDailyInfo.InitParamOpen GetInitParamDailyInfoOpen() =>
        new(ServerDay, TermOfToday, _baseData?.Data?.RecordList ?? [], RivalUtil.GetSeasonRules(_baseData?.RivalSeasonId ?? 0));

    /// <summary>The page adds what the buttons do.</summary>
    public RivalTop.InitParam GetInitParamTop() => new(
        ServerDay, TermOfToday,
        new(
            (MstRivalGroupEnum)(_baseData?.Data?.ArenaId ?? 0), ServerDay, _battleTerm ?? new(),
            RuleOfToday, GetTime(RivalTime.Time.ArenaEnd), BattleStartButtonAction: null),
        ChoiceDeckButtonAction: null);

    public RivalRanking.InitParam GetInitParamRanking() =>
        new(User.UserId, _baseData?.Data?.UserList ?? [], UserArenaId, UserMastersLeagueId);

    /// <summary>
    /// A player without a row in the group counts as first in both orders, and without a next
    /// season the date lies 100 days ahead.
    /// </summary>
    public RivalResult.InitParam GetInitParamResult() =>
        new(OwnRow?.Order ?? 1, OwnRow?.MastersOrder ?? 1, _nextSeason?.CheckStart.InUtc() ?? Now.AddDays(100));

    /// <summary>Null where no season is known.</summary>
    public RivalInfoDialogRenew.InitParam? GetInitInfoDialog(
        RivalInfoDialogRenew.Tab tab, bool needMyRank, bool showHowTo)
    {
        // Between seasons the calendar has no current one, so the season of the server's answer is
        // described instead.
        if ((_currentSeason ?? RankedSeason) is not { } season)
            return null;

        // When the player's own rank isn't wanted, GROUP_KING stands in for his arena.
        return new(
            tab, needMyRank ? UserArenaId : MstRivalGroupEnum.GROUP_KING, new(showHowTo),
            new(
                season.ArenaStart, season.ArenaEnd, season.TimeStart, season.TimeEnd,
                RivalUtil.GetSeasonRules(season.Id), (MstRivalScoreRuleEnum)season.RivalScoreRuleId),
            new(), new(RivalUtil.GetStadium(UserMastersLeagueId)),
            new(needMyRank, OwnRow?.Order ?? 1, OwnRow?.MastersOrder ?? 2));
    }

    /// <summary>All members by their places in the league.</summary>
    public static RivalCutInSeasonStart.InitParam GetInitCutInSeasonStart(IEnumerable<RivalRanking.RankData> rankData) => new(
    [
        .. rankData.OrderBy(member => member.MastersOrderToLayout)
            .ThenByDescending(member => member.IsPlayer)
            .ThenBy(member => member.UserId)
            .Select((member, place) => new RivalPlayerIcon.InitParam(
                member.IsPlayer, member.UserName, member.UserId, member.IconId, member.IconUrl,
                member.RivalOrderFromServer, member.RivalPoint, place + 1)),
    ]);

    /// <summary>
    /// Here a missing row gives 0 for both places, unlike GetInitParamResult, which gives 1.
    /// </summary>
    public RivalCutIn.InitParamSeasonReward GetInitCutInSeasonReward() => new(UserArenaId, OwnRow?.Order ?? 0, OwnRow?.MastersOrder ?? 0);

    public RivalCutInDailyReward.InitParam GetInitCutInDailyReward(RivalBattleResultUtil.DayResult dayResult) =>
        new(UserArenaId, dayResult, DataManager.Instance.RivalDailyRewards ?? []);

    /// <summary>
    /// NotInitialized also comes back for a day without a window, such as the day 0 that ServerDay
    /// gives before an answer has arrived.
    /// </summary>
    private RivalBattleTerm.BattleTerm TermOfToday => _battleTerm?.GetTerm(ServerDay, Now) ?? RivalBattleTerm.BattleTerm.NotInitialized;

    /// <summary>
    /// Null when the season has no rule for today; the first match counts if there are several.
    /// </summary>
    private MstRivalBattlesRuleDaysRecord? RuleOfToday =>
        RivalUtil.GetSeasonRules(_baseData?.RivalSeasonId ?? 0).FirstOrDefault(rule => rule.Days == ServerDay);
}
