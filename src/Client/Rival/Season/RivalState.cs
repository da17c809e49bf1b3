/*
 * Works out which state the rivals' page is in and answers its questions about times, battles left
 * and cut-ins to show. RefreshSeasonDataFromMaster picks the seasons from the calendar, while
 * SetBaseData and SetMastersLeagueData store what the server says. None of them touches Current,
 * so RefreshState has to run after them. Until the arena opens the calendar alone decides; from
 * then on, and outside a season, the result code of the answer does.
 */
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Protocol;
using static Qel.Shared.Constants.ResCode.CommonResCode;

namespace Qel.Client.App;

/// <summary>
/// What the rivals' page knows: the calendar of master data, the server's last answer and the player's place in the league.
/// From these follows what the page shows.
/// </summary>
public sealed partial class RivalState
{
    private static readonly TimeSpan _never = TimeSpan.FromDays(365);

    /// <summary>
    /// Refilled from the answer's records before each count, so it carries nothing over between
    /// calls.
    /// </summary>
    private readonly RivalBattleResultUtil _resultUtil = new();
    /// <summary>
    /// The last answer, refusals included; null until the first one arrives.
    /// </summary>
    private ProtocolCmdAppRivalGetDataResponse? _baseData;
    private MstRivalSeasonBaseRecord? _currentSeason;
    private MstRivalSeasonBaseRecord? _nextSeason;
    private RivalBattleTerm? _battleTerm;

    public enum State
    {
        Error,
        NotAvailable,
        WaitNext,
        ActiveCheck,
        Grouping,
        Battle,
        Aggregating,
        /// <summary>
        /// The server answered with success, but for a season other than the calendar's current
        /// one.
        /// </summary>
        EarlierRanking,
    }

    /// <summary>
    /// The phase by the calendar alone, which RefreshState translates into a State.
    /// </summary>
    private enum MasterTerm
    {
        NotAvailable,
        CheckStartToCheckEnd,
        CheckEndToArenaStart,
        ArenaStartToArenaEnd,
    }

    /// <summary>
    /// Error, being the first member of the enum, until RefreshState has run.
    /// </summary>
    public State Current { get; private set; }

    /// <summary>That of the player's group.</summary>
    public MstRivalGroupEnum UserArenaId { get; private set; }

    public MstLeagueIdEnum UserMastersLeagueId => (MstLeagueIdEnum)User.LeagueId;

    /// <summary>0 for who has no place in the league.</summary>
    public long UserMastersLeagueRankOrder { get; private set; }

    /// <summary>The deck that is picked card by card, as far as it has come.</summary>
    public RivalLeagueChoiceDeckData? ChoiceDeckData { get; set; }

    public bool HasDailyReward => DataManager.Instance.RivalDailyRewards is { Count: > 0 };

    /// <summary>The player hasn't seen the season open.</summary>
    public bool IsNeedCutInSeasonStart => IsNew(RivalManager.ConfigKeySeasonStart);

    /// <summary>The player hasn't seen the season end.</summary>
    public bool IsNeedCutInSeasonEnd => IsNew(RivalManager.ConfigKeySeasonEnd);

    public bool IsNeedChoiceDeck => _baseData?.DeckRuletype == MstRivalDeckRuleTypeEnum.CHICE;

    private static UserDataMediator User => UserDataSingleton.Instance.userData;

    private static DateTimeOffset Now => TimeUtil.ServerTime;

    /// <summary>
    /// Null without an answer, without a member list or when the player isn't in it. Each reader
    /// picks its own fallback.
    /// </summary>
    private RivalLeagueGroupUserData? OwnRow => _baseData?.Data?.UserList?.FirstOrDefault(member => member.UserId == User.UserId);

    private int ServerDay => _baseData?.Data?.DayIdx ?? 0;

    /// <summary>Finds the seasons around now, once: home is built anew before they change.</summary>
    public void RefreshSeasonDataFromMaster()
    {
        // The clock is read once, so that both searches judge the same moment. Sorting makes each
        // of them find the earliest season that fits.
        var (now, seasons) = (Now, MasterdataManager.All<MstRivalSeasonBaseRecord>().OrderBy(season => season.CheckStart).ToArray());
        // The start belongs to the season and the end doesn't. A season that starts exactly now is
        // therefore the current one and not the next.
        _currentSeason = seasons.FirstOrDefault(season => season.CheckStart.InUtc() <= now && now < season.ArenaEnd.InUtc());
        _nextSeason = seasons.FirstOrDefault(season => season.CheckStart.InUtc() > now);
        if (_currentSeason is { } season)
            (_battleTerm ??= new()).Init(season.ArenaStart.InUtc(), season.ArenaEnd.InUtc(), season.TimeStart, season.TimeEnd);
    }

    /// <summary>Refusals say something about the season too.</summary>
    public void SetBaseData(ProtocolCmdAppRivalGetDataResponse response)
    {
        // Stored before the check, because StateOf needs the result code of a refusal as well.
        _baseData = response;
        if (response.ResCode != Success)
            return;

        // An answer without data leaves the known arena as it is, whereas the deck below is
        // replaced even by null.
        UserArenaId = response.Data is { } data ? (MstRivalGroupEnum)data.ArenaId : UserArenaId;
        ChoiceDeckData = response.ChoiceDeck;
    }

    /// <summary>
    /// A failed request or a list without the player resets the place to 0 instead of keeping the
    /// last one.
    /// </summary>
    public void SetMastersLeagueData(ProtocolCmdAppLeagueGetRankingDataResponse response) =>
        UserMastersLeagueRankOrder = response.ResCode == Success
            ? response.RankingOrders?.FirstOrDefault(order => order.UserId == User.UserId)?.Order ?? 0
            : 0;

    /// <summary>
    /// In the first two phases the result code isn't looked at, so even a refusal leaves the page
    /// in ActiveCheck or Grouping.
    /// </summary>
    public void RefreshState() => Current = GetCurrentMasterTerm() switch
    {
        MasterTerm.CheckStartToCheckEnd => State.ActiveCheck,
        MasterTerm.CheckEndToArenaStart => State.Grouping,
        _ => StateOf(_baseData?.ResCode ?? 0),
    };

    /// <summary>A year from now for what nobody knows.</summary>
    public DateTimeOffset GetTime(RivalTime.Time time)
    {
        var now = Now;
        return time switch
        {
            RivalTime.Time.CheckEnd => _currentSeason?.CheckEnd.InUtc(),
            RivalTime.Time.ArenaStart => _currentSeason?.ArenaStart.InUtc(),
            RivalTime.Time.ArenaEnd => _currentSeason?.ArenaEnd.InUtc(),
            RivalTime.Time.NextCheckStart => _nextSeason?.CheckStart.InUtc(),
            RivalTime.Time.NextArenaStart => _nextSeason?.ArenaStart.InUtc(),
            RivalTime.Time.BattleOpen => _battleTerm?.GetNextOpen(now),
            RivalTime.Time.BattleClose => _battleTerm?.GetNextClose(now),
            RivalTime.Time.RankingArenaStart => RankedSeason?.ArenaStart.InUtc(),
            RivalTime.Time.RankingArenaEnd => RankedSeason?.ArenaEnd.InUtc(),
            _ => null,
        } ?? now + _never;
    }

    /// <summary>
    /// So far ahead that callers can compare it with the clock without checking for null.
    /// </summary>
    public DateTimeOffset GetNextSeasonBegin() => _nextSeason?.CheckStart.InUtc() ?? new DateTimeOffset(9999, 1, 1, 0, 0, 0, TimeSpan.Zero);

    /// <summary>How many battles the player can still fight today.</summary>
    public int GetDayBattleCountRemain()
    {
        // Battles count only while today's window is open. An open window also proves that
        // ServerDay lies within the season, which the lookup below relies on.
        if (Current != State.Battle
            || _baseData?.Data?.RecordList is not { } records
            || _battleTerm?.GetTerm(ServerDay, Now) != RivalBattleTerm.BattleTerm.Open)
        {
            return 0;
        }

        _resultUtil.SetResultFromServer(records);
        // With three battles a day, a win and a loss make two fought and leave one; a draw counts
        // as fought too.
        return RivalManager.DayBattleCount - _resultUtil.GetDayResultByDayIndex(ServerDay).CountOfWinState;
    }

    public void WatchedCutInSeasonStart() => Note(RivalManager.ConfigKeySeasonStart);

    public void WatchedCutInSeasonEnd() => Note(RivalManager.ConfigKeySeasonEnd);

    /// <summary>The one to which the server's answer belongs.</summary>
    private MstRivalSeasonBaseRecord? RankedSeason =>
        _baseData is null ? null : MasterdataManager.Get<MstRivalSeasonBaseRecord>(_baseData.RivalSeasonId);

    /// <summary>
    /// Relies on the season found by RefreshSeasonDataFromMaster and doesn't check its end again,
    /// so the last phase holds until the seasons are refreshed.
    /// </summary>
    private MasterTerm GetCurrentMasterTerm()
    {
        if (_currentSeason is not { } season)
            return MasterTerm.NotAvailable;
        // At the exact moment of CheckEnd this is already false and grouping begins.
        if (Now < season.CheckEnd.InUtc())
            return MasterTerm.CheckStartToCheckEnd;
        return Now < season.ArenaStart.InUtc() ? MasterTerm.CheckEndToArenaStart : MasterTerm.ArenaStartToArenaEnd;
    }

    /// <summary>
    /// With season 8 in the calendar, success for season 8 means Battle and success for season 7
    /// EarlierRanking. The refusals for a closed or unjoined season depend on whether a next one is
    /// known.
    /// </summary>
    private State StateOf(int resCode) => (AppResCode)resCode switch
    {
        (AppResCode)Success => _currentSeason?.Id == _baseData?.RivalSeasonId ? State.Battle : State.EarlierRanking,
        AppResCode.RivalClosed or AppResCode.RivalCannotJoin or AppResCode.RivalNotJoinPastSeason =>
            _nextSeason is null ? State.NotAvailable : State.WaitNext,
        AppResCode.RivalNowRankingCalc => State.Aggregating,
        AppResCode.RivalNowGroupingCalc => State.Grouping,
        _ => State.Error,
    };

    /// <summary>
    /// Compares the season noted last with that of the answer: 7 noted and 8 answered is new, and
    /// once Note has stored 8 it no longer is. This needs ids that grow from season to season.
    /// </summary>
    private bool IsNew(string key) => _baseData is not null && Config.Prefs.GetInt(key) < _baseData.RivalSeasonId;

    private void Note(string key)
    {
        // Preferences hold an int here, so the season's id has to fit into one.
        Config.Prefs.SetInt(key, (int)(_baseData?.RivalSeasonId ?? 0));
        Config.Prefs.Save();
    }
}
