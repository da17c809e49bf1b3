/*
 * Leads the page from loading to leaving. OnStart fetches the league's data once and then lets the
 * page open; CheckTransitionIn decides on entry and asks the server again when the last answer is
 * too old. Come runs SetUp, which hides all parts and shows those that fit the current state.
 * KickOut leads the player away when a period ends, and OnUpdate tries it again while something
 * still holds him.
 */
using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>
/// The page of the rivals' league. The calendar and the server's answer decide what it shows: the way into the next season,
/// the days of battles, or how the last season has ended.
/// </summary>
public sealed partial class RivalManager : MenuPage<RivalManager>
{
    public const int SeasonDayCount = RivalRules.BattleDays;
    public const int DayBattleCount = RivalRules.BattlesOfDay;
    public const int GroupUserCountMin = 4;
    public const int GroupUserCountMax = RivalRules.GroupSize;

    // Seasons whose opening and end the player has seen, in the settings.
    public const string ConfigKeySeasonStart = "App.Rival.SeasonStartCutIn";
    public const string ConfigKeySeasonEnd = "App.Rival.SeasonEndCutIn";

    /// <summary>What the server has said counts for so long.</summary>
    private static readonly TimeSpan _freshness = TimeSpan.FromSeconds(10);

    private readonly RivalState _state = new();
    /// <summary>
    /// Set when the first loading is through. Until then CheckTransitionIn refuses and SetUp waits.
    /// </summary>
    private bool _isReadyToOpen;
    /// <summary>
    /// Keeps Init from starting a second SetUp, and Come waits for it to fall.
    /// </summary>
    private bool _isRunningInitRoutine;
    private bool _kickOutDialogOpening;
    /// <summary>
    /// KickOut was called while the player couldn't leave; OnUpdate repeats it as soon as he can.
    /// </summary>
    private bool _isKickOutPending;
    /// <summary>
    /// The lowest value makes data that never came count as too old.
    /// </summary>
    private DateTimeOffset _lastServerGetDataTime = DateTimeOffset.MinValue;
    private bool _isServerGetDataRunning;

    /// <summary>The player has gone into a battle from here, so that he sees on his way back what it has brought.</summary>
    public static bool PlayAfterBattleCutIn { get; set; }

    /// <summary>The player's arena, or the lowest one where there is no page that knows it.</summary>
    public static MstRivalGroupEnum ArenaOrLowest => Exists ? Instance.UserArenaId : MstRivalGroupEnum.GROUP_BISHOP;

    public MstRivalGroupEnum UserArenaId => _state.UserArenaId;

    public MstLeagueIdEnum UserMastersLeagueId => _state.UserMastersLeagueId;

    /// <inheritdoc cref="RivalState.ChoiceDeckData"/>
    public RivalLeagueChoiceDeckData? ChoiceDeckData { get => _state.ChoiceDeckData; set => _state.ChoiceDeckData = value; }

    public bool IsSettingUp => _isRunningInitRoutine;

    /// <summary>Something is still shown that the player has to see to its end.</summary>
    public bool IsPerforming => IsSettingUp || _daylyInfo.IsPerforming || _cutIn.IsPlaying || _tapToNext.IsShown;

    public int GetDayBattleCountRemain() => _state.GetDayBattleCountRemain();

    public DateTimeOffset GetTime(RivalTime.Time time) => _state.GetTime(time);

    /// <summary>Lays the page out anew.</summary>
    public void Init()
    {
        _tapToNext.IsShown = false;
        if (!_isRunningInitRoutine)
            StartRoutine(SetUp());
    }

    /// <summary>
    /// More than a question: it may show a message, play a sound or ask the server. Readiness, the
    /// unlocking and the league reached are looked at before the age of the data, so a locked page
    /// sends no request.
    /// </summary>
    public bool CheckTransitionIn()
    {
        if (!_isReadyToOpen)
            return false;

        if (MasterdataManager.Get<MstContentsUnlockRecord>((long)MstContentsUnlockEnum.RIVAL_LEAGUE) is not { } unlock)
            return false;

        if (!unlock.IsReachLeague(UserDataSingleton.Instance.userData.MaxLeagueId))
        {
            unlock.ShowMessage();
            return false;
        }

        // An answer from 12:00:00 still counts at 12:00:10, but not a second later. Then this
        // attempt is refused, and the routine opens the page itself when the new answer allows it.
        if (_lastServerGetDataTime + _freshness < TimeUtil.ServerTime)
        {
            StartRoutine(CheckServerDataAndChangePage());
            return false;
        }

        // The clock can have moved into another period since the last look, even with fresh data.
        _state.RefreshState();
        if (_state.Current is RivalState.State.ActiveCheck or RivalState.State.Battle or RivalState.State.EarlierRanking)
            return true;

        Audio.Se.Play(Audio.SeConstants.se_cannot);
        ModelessManager.ShowMessage(WhyClosed());
        return false;
    }

    /// <summary>
    /// Touches blocked, a wait for a tap or a running cut-in each keep the player here.
    /// </summary>
    public bool CheckTransitionOut() => !Connecting.Instance.IsTouchBlocking && !_tapToNext.IsShown && !_cutIn.IsPlaying;

    /// <summary>A period has ended: the player is told, and led to the league, as soon as he may leave.</summary>
    public void KickOut()
    {
        // The dialog is already up, so further calls are dropped.
        if (_kickOutDialogOpening)
            return;

        // Worked out anew on each call, so the mark vanishes with the call that gets through.
        _isKickOutPending = !CheckTransitionOut();
        if (_isKickOutPending)
            return;

        HeaderManager.Instance.ShowInfo();
        StartRoutine(LeadAway());
    }

    public void HideBattleStartButton(bool hide) => _top.HideBattleStartButton(hide);

    /// <summary>
    /// False as well when a choice is needed but no deck data is there.
    /// </summary>
    public bool IsNeedCreateChoiceDeck() => _state.IsNeedChoiceDeck && ChoiceDeckData is { IsChoiceComplete: false };

    public void StartTryAgainAnimation() => _daylyInfo.StartTryAgainAnimation();

    /// <summary>After another try was bought.</summary>
    public IEnumerator RefreshTryAgain()
    {
        // The state has to take in the answer before ShowTop reads the remaining battles from it.
        yield return GetDataFromServer();
        _state.RefreshState();
        ShowTop();
    }

    /// <summary>Opens the deck of the day, complete or not.</summary>
    public void SelectChoiceDeck()
    {
        // Everything hidden here comes back in the callback, which the deck calls when the choice
        // is finished. Leave covers the case that the page is left before that.
        HeaderManager.Instance.HideInfo();
        HideBattleStartButton(true);
        ShowDay(false);
        _choiceDeck.IsShown = true;
        _choiceDeck.StartChoiceDeckSelect(() =>
        {
            _choiceDeck.IsShown = false;
            HeaderManager.Instance.ShowInfo();
            ShowDay(true);
            _top.SetEnableChoiceButton(true);
            HideBattleStartButton(false);
        });
    }

    /// <inheritdoc cref="RivalBattleSequence.DebugBattleStart"/>
    public void DebugBattleStart()
    {
        // The stage and the rule are fixed for this battle and overwrite what ProtocolHome held.
        ProtocolHome.Instance.RivalMapId = (long)MstStageEnum.normal01;
        ProtocolHome.Instance.RivalMainRuleId = 1;
        _sequence.DebugBattleStart();
    }

    // Buttons of the page that do nothing.
    public void OnClickDeckOrganization()
    {
    }

    public void OnClickRuleIcon(int id)
    {
    }

    /// <summary>
    /// The constructor has only gathered these objects; here they get the page as their parent.
    /// </summary>
    protected override void OnSingletonAwake() => Array.ForEach(_beside, part => part.SetParent(SceneObject));

    protected override void OnStart()
    {
        _state.RefreshSeasonDataFromMaster();
        _tapToNext.IsShown = false;
        StartRoutine(WaitForLoading());
    }

    protected override void OnUpdate()
    {
        if (_isKickOutPending && CheckTransitionOut())
            KickOut();
    }

    protected override bool MayCome() => CheckTransitionIn();

    protected override bool MayLeave() => CheckTransitionOut();

    protected override IEnumerator Come()
    {
        Init();
        // SetUp clears the flag after a late reward too, so the page counts as come only when that
        // has been shown.
        yield return Wait.Until(() => !_isRunningInitRoutine);
    }

    /// <summary>A deck that isn't complete can be picked on next time.</summary>
    protected override IEnumerator Leave()
    {
        // The deck's own callback doesn't run on this way out, so the header is given back here.
        // The other parts are left hidden, as SetUp lays them out on the next visit.
        if (_choiceDeck.IsShown)
        {
            _choiceDeck.IsShown = false;
            HeaderManager.Instance.ShowInfo();
        }
        yield break;
    }

    /// <summary>
    /// Also reached for states that do let the player in, for which the network message stands in.
    /// The next season's begin is given in local time, without the spaces at its end.
    /// </summary>
    private string WhyClosed() => _state.Current switch
    {
        RivalState.State.NotAvailable => Message.Get(MstMessageEnum.RivalCannotEnterScheduleNotAvailable),
        RivalState.State.WaitNext => Message.Get(
            MstMessageEnum.RivalCannotEnterWaitNextSchedule,
            RivalUtil.GetDateTimeString(_state.GetNextSeasonBegin().ToLocalTime()).TrimEnd()),
        RivalState.State.Grouping => Message.Get(MstMessageEnum.RivalCannotEnterGrouping),
        RivalState.State.Aggregating => Message.Get(MstMessageEnum.RivalCannotEnterAggregating),
        _ => Message.Get(MstMessageEnum.NetworkError),
    };

    private IEnumerator WaitForLoading()
    {
        yield return GetDataFromServer();
        // The masters' league comes by a request of its own, and the state is refreshed only after
        // both are through.
        yield return DataManager.Instance.SendGetLeagueData(
            OptionDialogRanking.GetCurrentSeasonId(), Qel.Shared.Ranking.LeagueRankingType.Home,
            _state.SetMastersLeagueData, isQuiet: true);
        _state.RefreshState();
        _isReadyToOpen = true;
    }

    private IEnumerator GetDataFromServer()
    {
        yield return DataManager.Instance.SendRequestRivalLeagueData(reply =>
        {
            // Stamped only when a reply gets here, so a failed request leaves the old time.
            // CheckServerDataAndChangePage tells success from failure by that.
            _lastServerGetDataTime = TimeUtil.ServerTime;
            _state.SetBaseData(reply);
        });
    }

    /// <summary>The page opens by itself when the answer lets it.</summary>
    private IEnumerator CheckServerDataAndChangePage()
    {
        // Taps while a request is on its way start no second one.
        if (_isServerGetDataRunning)
            yield break;

        _isServerGetDataRunning = true;
        yield return GetDataFromServer();
        // The time is still old, so no reply came. With a fresh time CheckTransitionIn passes its
        // age test and doesn't start this routine again.
        if (_lastServerGetDataTime + _freshness < TimeUtil.ServerTime)
            ModelessManager.ShowMessage(Message.Get(MstMessageEnum.NetworkError)); // no answer that could be read
        else if (CheckTransitionIn())
            HomeMultiSceneManager.Instance.ChangePageImmediate((int)HomeMultiSceneManager.Scene.Rival);
        _isServerGetDataRunning = false;
        yield return null;
    }

    private IEnumerator SetUp()
    {
        _isRunningInitRoutine = true;
        // At once: what stands here from the last visit would notice that its day is over, and lead the player away.
        foreach (var part in new Element[] { _activeCheck, _daylyInfo, _top, _info, _result, _ranking, _choiceDeck })
            part.IsShown = false;
        // Come can be called before the first loading has finished; the state means nothing until
        // then.
        yield return Wait.Until(() => _isReadyToOpen);
        LoadArenaModel();
        switch (_state.Current)
        {
            case RivalState.State.EarlierRanking:
                ShowResult();
                break;
            case RivalState.State.Battle:
                ShowBattleDays();
                break;
            case RivalState.State.ActiveCheck:
                (_activeCheck.IsShown, _daylyInfo.IsShown) = (true, true);
                _activeCheck.SetUp(_state.GetInitParamActiveCheck(forOpenCutIn: false));
                _daylyInfo.InitActiveCheck(_state.GetInitParamDailyInfoActiveCheck());
                break;
            default:
                // Closed states end here: the player reads why and is taken to the league.
                ModelessManager.ShowMessage(WhyClosed());
                StartRoutine(RivalSlot.GoToLeague());
                break;
        }

        DataManager.Instance.RivalShowLastBattleResult = false;
        // While the daily info has something to show, the reward is left to a later visit.
        if (!_daylyInfo.IsPerforming)
            yield return GiveLateReward();
        _isRunningInitRoutine = false;
    }

    /// <summary>The day was over before its last battle. Its button says nothing any more, but its chest still opens.</summary>
    private IEnumerator GiveLateReward()
    {
        // Needs both a battle entered from here and rewards that still lie there; null or an empty
        // list ends it.
        if (!PlayAfterBattleCutIn || DataManager.Instance.RivalDailyRewards is not { Count: > 0 } rewards)
            yield break;

        // ShowResult or ShowBattleDays may just have started a season's cut-in, and the chest has
        // to wait for it.
        yield return Wait.Until(() => !_cutIn.IsPlaying);
        // Taken away before they are shown, so that a second visit can't show them again.
        DataManager.Instance.RivalDailyRewards = null;
        HeaderManager.Instance.HideInfo();
        yield return RivalSlot.ShowReward(rewards);
        HeaderManager.Instance.ShowInfo();
    }

    private void LoadArenaModel()
    {
        // An arena not known yet gets the model of GROUP_KING.
        var arena = UserArenaId == MstRivalGroupEnum.INVALID ? MstRivalGroupEnum.GROUP_KING : UserArenaId;
        ArenaModelManager.Instance.SetDirty(ArenaModelManager.ModelType.Rival, -1, arena);
        ArenaModelManager.Instance.SetActive(true);
    }

    private void ShowResult()
    {
        (_result.IsShown, _ranking.IsShown) = (true, true);
        // Asks whether the end is still to be shown before CheckSeasonEnd marks it as seen; the
        // other way round the answer would be lost.
        _result.Init(_state.GetInitParamResult(), _state.IsNeedCutInSeasonEnd);
        _ranking.Init(_state.GetInitParamRanking());
        CheckSeasonEnd();
    }

    private void ShowBattleDays()
    {
        // CheckSeasonStart stays last: it hides some of these parts again for the opening and
        // reads the data the ranking has just been given.
        ShowDay(true);
        ShowTop();
        _daylyInfo.InitOpen(_state.GetInitParamDailyInfoOpen());
        _ranking.Init(_state.GetInitParamRanking());
        CheckSeasonStart();
    }

    /// <summary>What stands on the page while battles are on.</summary>
    private void ShowDay(bool isShown)
    {
        foreach (var part in new Element[] { _top, _info, _daylyInfo, _ranking })
            part.IsShown = isShown;
    }

    private void ShowTop()
    {
        // The state knows the values but not the page's actions, so a copy gets the start of the
        // battle and the choice of the deck added.
        var top = _state.GetInitParamTop();
        _top.Init(top with
        {
            InitParamStartButton = top.InitParamStartButton with { BattleStartButtonAction = BattleStart },
            ChoiceDeckButtonAction = SelectChoiceDeck,
        });
        // Without a rule for the day, the deck is set up with rule id 0.
        _choiceDeck.Init(top.InitParamStartButton.Rule?.DeckRuleId ?? 0);
        if (ProtocolHome.Exists)
            ProtocolHome.Instance.RivalArenaId = (long)UserArenaId;
    }

    private void BattleStart()
    {
        // An unfinished deck starts no battle; the player is asked whether he wants to choose it
        // now.
        if (IsNeedCreateChoiceDeck())
        {
            StartRoutine(AskForDeck());
            return;
        }

        // Set before the battle, so that GiveLateReward finds it on the way back. A day without a
        // choice of deck passes null to the sequence.
        PlayAfterBattleCutIn = true;
        _sequence.BattleStart(_state.IsNeedChoiceDeck ? ChoiceDeckData?.ChoicedDeckData : null);
    }

    /// <summary>
    /// Yes opens the choice of the deck; No leaves the page as it is.
    /// </summary>
    private IEnumerator AskForDeck() => DialogManager.OpenModal(
        new Dialog.Element(MstMessageEnum.RivalChoiceDeckDialogTitle, MstMessageEnum.RivalChoiceDeckDialogMsg).No().Yes(callback: _ =>
        {
            SelectChoiceDeck();
            return true;
        }, seName: "se_fix_01"), templateType: DialogManager.DialogTemplateType.Rival);

    private IEnumerator LeadAway()
    {
        // Raised before the first wait, so a KickOut in the meantime returns at once.
        _kickOutDialogOpening = true;
        var message = new Dialog.Element(MstMessageEnum.RivalKickOutDialogTitle, MstMessageEnum.RivalKickOutDialogMessage)
        {
            ShowCloseButton = false, EnableCloseButton = false, EnableCloseCollision = false,
        };
        // The dialog can't be closed in other ways, so the routine goes on after Ok. Then whatever
        // else is open is closed as well, before the page changes to the league.
        yield return DialogManager.OpenModal(message.Ok(), templateType: DialogManager.DialogTemplateType.Rival);
        DialogManager.ForceCloseAll();
        _kickOutDialogOpening = false;
        yield return RivalSlot.GoToLeague();
    }
}
