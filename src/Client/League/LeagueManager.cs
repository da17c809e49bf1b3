using Qel.Client.App.RoomMatch;

namespace Qel.Client.App;

/// <summary>The page that home opens with: the stadium of the player's league, and the way into its battles.</summary>
public sealed partial class LeagueManager : MenuPage<LeagueManager>
{
    private RoutineHandle? _loading;
    private RoutineHandle? _rankingStart;
    private bool _initCardPack;
    private bool _init;
    private bool _initRanking;
    private long _currTeamId = -1;

    /// <summary>The page's timelines by their places.</summary>
    public enum HomeTimeLineType
    {
        In,
        Out,
        Off,
        RankUp,
    }

    public enum DialogType
    {
        None,
        WatchingLiveDialog,
        WatchingReplayDialog,
        WatchingHistoryDialog,
        RoomMatchMainDialog,
        MastersLeagueDialog,
    }

    /// <summary>What the page opens as soon as it stands.</summary>
    public static DialogType AwakeDialogType
    {
        get => WayBack.Find(DialogType.None);
        set => WayBack.Note(value, DialogType.None);
    }

    /// <summary>How battles are seen.</summary>
    public static GameSetting.BattleViewMode CameraMode
    {
        get => GameSetting.BattleView;
        set
        {
            GameSetting.BattleView = value;
            GameSetting.Save();
        }
    }

    public LeagueDisableService UnlockService { get; }

    /// <summary>The server has said what is new.</summary>
    public bool Notification { get; set; }

    /// <summary>The player's league has opened the live battles.</summary>
    public bool EnableHBL { get; set; } = true;

    /// <summary>The page answers only while home stands and no battle is on its way.</summary>
    public bool CheckInput() => Ways.AreOpen && HomeMatcihngManager.Instance.NowState == HomeMatcihngManager.State.None;

    public void StartNetBattle() => _battleStart.StartNetBattle();

    /// <summary>Opens the live battles, or tells from which league on there are some.</summary>
    public void ShowWatchingDialog()
    {
        if (!CheckInput())
            return;

        if (EnableHBL)
            StartRoutine(LiveBattleEntry.WaitAndShowWatchingDialog(tab: 0));
        else
            MasterdataManager.Get<MstContentsUnlockRecord>((long)MstContentsUnlockEnum.LIVE)?.ShowMessage();
    }

    /// <summary>Battles against whom the player likes.</summary>
    public void ShowRoomMatchDialog()
    {
        if (!CheckInput())
            return;

        DialogManager.OpenModeless(new Dialog.Element<LeagueRoomMatchDialogTop>(
            MstMessageEnum.RoomMatch, () => new LeagueRoomMatchDialogTop())
        {
            ContentsInit = static _ => TutorialManager.ShowPicture(TutorialManager.Picture.RoomMatch),
        });
    }

    /// <summary>Shows how many wins there are towards the next pack.</summary>
    public void SetBonusCounter(MastersThreeBonusData? data, bool appearFlag) =>
        _bonusCounter.SetLeagueBonus(data, appearFlag, UserDataSingleton.Instance.userData.IsVipThreeBonusEnable());

    /// <summary>Calls the player to news that he hasn't read.</summary>
    public void InitInformationButton()
    {
        _news.Badge.ForceSetCount(CommonBatch.Type.Normal, CommonBatch.Notation.Exclamation, LeagueNews.HasNewPage ? 1 : 0);
        _newsAppeal.Play(LeagueNews.HasNewPage ? "Call" : "Wait");
    }

    public void SetBattleStartBalloonOff() => _battleStart.SetBattleStartBalloonOff();

    /// <summary>Shows how the player's points change. Nobody waits for a tower that isn't being built, as on another page.</summary>
    public IEnumerator MoveTower(long point, float seconds, bool performance = false)
    {
        yield return Wait.Until(() => _initRanking || _loading is not { IsOver: false });
        if (_initRanking)
            yield return _leagueRankingManager.MoveTower(point, seconds, performance);
    }

    /// <summary>Builds the tower, again when the player has another team, and shows it as he has seen it last.</summary>
    public IEnumerator AsyncInitRanking()
    {
        var player = UserDataSingleton.Instance.userData;
        if (_initRanking && player.TeamId == _currTeamId)
            yield break;

        (_initRanking, _currTeamId) = (false, player.TeamId);
        _leagueRankingManager.CurrentLeagueID = player.LeagueId;
        yield return _leagueRankingManager.Init();
        yield return _leagueRankingManager.MoveTower(HomeEventManager.Instance.RankDataPrevPoint, 0.01f, performance: false);
        yield return _leagueRankingManager.Activation();
        _initRanking = true;
    }

    /// <summary>Beginners see the tower without themselves first.</summary>
    public void SetPlayerRankingActive(bool active) => _leagueRankingManager.SetPlayerActive(active);

    public void SetHblButtonActive(bool active) => _liveBattles.IsShown = active;

    public void SetInfoButtonActive(bool active) => _leagues.IsShown = _news.IsShown = active;

    /// <summary>The page comes in.</summary>
    public IEnumerator PlayInitPerformance()
    {
        _homeTimeLineManager.PlayAsync((int)HomeTimeLineType.In);
        yield return null;
    }

    /// <summary>Builds the places for card packs, once, and lets them come in.</summary>
    public IEnumerator AsyncInitCardPack()
    {
        if (_initCardPack)
            yield break;

        _initCardPack = true;
        _cardPacks.ResetCardPack(regen: true);
        // The packs run this themselves, so they come in even if the player leaves the page at once.
        yield return _cardPacks.StartRoutine(_cardPacks.Activation());
    }

    /// <summary>The player has got into a higher league. The page makes room for it.</summary>
    public IEnumerator PlaySpecialPerformance(long rankId, long rankPoint)
    {
        var wasShown = _news.IsShown;
        SetInfoButtonActive(false);
        yield return _homeTimeLineManager.PlaySpecialPerformance(rankId, rankPoint);
        SetInfoButtonActive(wasShown);
    }

    protected override void OnSingletonAwake()
    {
        // Matches can begin on other pages too.
        HomeMatcihngManager.Instance.AdaptLeagueTimeline(
            TimelineOf(HomeTimeLineType.In), TimelineOf(HomeTimeLineType.Out), TimelineOf(HomeTimeLineType.Off));
        HomeMatcihngManager.Instance.Opened += SetBattleStartBalloonOff;
        HomeMatcihngManager.Instance.Rehearsed += ComeAnew;
        MissionDataSingleton.Instance.Changed += UpdateMissionButton;
        WebViewManager.Instance.NewsRead += InitInformationButton;
    }

    protected override void OnSingletonDestroy()
    {
        if (WebViewManager.Exists)
            WebViewManager.Instance.NewsRead -= InitInformationButton;
    }

    /// <summary>Until the player has seen his way up, the former league's stadium stands.</summary>
    protected override IEnumerator Come()
    {
        var isPromoted = HomeEventManager.Instance.RankLeagueUp;
        var league = DataManager.ClampLeagueId(UserDataSingleton.Instance.userData.LeagueId - (isPromoted ? 1 : 0));
        _battleStart.InitBattleStartButton();
        SetBonusCounter(HomeEventManager.Instance.ThreeBonusDataPrev, appearFlag: false);
        _cardPacks.ResetCardPack(regen: false);
        _keys.Init();
        InitInformationButton();
        UpdateMissionButton();
        InitGymButton();
        _liveBattles.InitHblItems();
        ArenaModelManager.Instance.SetDirty(ArenaModelManager.ModelType.League, league, MstRivalGroupEnum.INVALID);
        StopRoutine(_loading);
        _loading = StartRoutine(WaitForLoading());
        yield break;
    }

    protected override IEnumerator Leave()
    {
        StopRoutine(_loading);
        yield break;
    }

    private void ComeAnew()
    {
        if (Body.SceneObject.IsActive)
            OnActive();
    }

    private TimelinePlayer TimelineOf(HomeTimeLineType type) => _homeTimeLineManager.Get((int)type)!; // the page has one for each

    /// <summary>Opens what was asked for as soon as home answers.</summary>
    private IEnumerator WaitForLoading()
    {
        var isFirstOfDay = DataManager.Instance.LoginBonusData is { Count: > 0 }; // its stamps are still to be shown
        if (_rankingStart is not { IsOver: false })
            _rankingStart = StartRoutine(AsyncInitRanking()); // it goes on when the player leaves the page
        yield return AsyncInitCardPack();
        yield return _rankingStart;
        yield return Wait.Until(() => Ways.AreOpen);
        // After the tutorial, and after the stamps and news of a day, they wait until the player comes here again.
        if (!_init && !TutorialManager.IsFinishedNow && !isFirstOfDay)
        {
            yield return LeagueNews.Show(this);
            _init = true;
        }

        TutorialManager.IsFinishedNow = false;
        var wish = AwakeDialogType;
        AwakeDialogType = DialogType.None;
        if (wish is DialogType.WatchingLiveDialog or DialogType.WatchingReplayDialog or DialogType.WatchingHistoryDialog)
            LiveBattleEntry.ShowWatchingDialog(wish - DialogType.WatchingLiveDialog);
        else if (wish == DialogType.MastersLeagueDialog)
            StartNetBattle();
    }
}
