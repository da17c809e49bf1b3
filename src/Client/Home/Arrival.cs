namespace Qel.Client.App;

/// <summary>Everything that happens on the way home, one step after the other: the pages come, then the news for the player.</summary>
internal sealed class Arrival
{
    private readonly List<VipDataModel> _endingPasses = [];
    private bool _hasNewContents;
    private RoutineHandle? _markers;
    private Component? _tour;

    /// <summary>Beginners are led on by the tutorial.</summary>
    public IEnumerable<Func<IEnumerator>> Steps =>
        [
            StartFooter, AskForMissions, LoadPages, LoadArena,
            .. TutorialManager.IsFinished()
                ? [OpenCurtain, .. News]
                : (Func<IEnumerator>[])[PrepareTour, OpenCurtain, AllowTouches, BeginTour],
        ];

    private IEnumerable<Func<IEnumerator>> News =>
    [
        BetNews.Tell, ShowLesson, WaitForRivals, ShowEvents, AskForTeam,
        StartMarkers,
        ShowLoginBonuses, ShowPassGifts, ShowSales,
        ShowInfo, ShowLastDays,
        ShowSeasonResult, ShowUnlockedCards,
        WaitForMarkers, OpenOptions,
        ShowNewContents,
        HomeSequence.CheckReloginAndWait,
        LeagueManager.MapChangeInfo,
        ShowChoicePack, StartCommit, ShowHelp,
        AllowTouches, // last, or a window could open over a battle that the player has just begun
    ];

    private static DataManager Data => DataManager.Instance;

    private static long MaxLeagueId => UserDataSingleton.Instance.userData.MaxLeagueId;

    private static IEnumerator StartFooter()
    {
        FooterManager.Instance.InitTriArenaInfo();
        FooterManager.Instance.UpdateDeckBatch(); // a new player's cards haven't changed yet
        yield break;
    }

    /// <summary>The list comes while home is built.</summary>
    private static IEnumerator AskForMissions()
    {
        HomeSequence.Instance.StartRoutine(Data.GetMissionListData());
        yield break;
    }

    private static IEnumerator LoadPages()
    {
        if (HomeSequence.LoginFlag)
            HomeMultiSceneManager.SavePage(HomeMultiSceneManager.Scene.League);
        yield return HomeMultiSceneManager.Instance.LoadScene();
        var isWatching = LeagueManager.AwakeDialogType
            is >= LeagueManager.DialogType.WatchingLiveDialog and <= LeagueManager.DialogType.WatchingHistoryDialog;
        Audio.Bgm.Play(isWatching ? Audio.BgmConstants.bgm_wtv : Audio.BgmConstants.bgm_home);
        // Only windows and performances are touched until all is told.
        MenuTouchManager.SetActiveTouchBlock(true);
    }

    /// <summary>The stadium's picture stands in for its models until they are there.</summary>
    private static IEnumerator LoadArena() =>
        ArenaModelManager.Instance.LoadArenaImage(
            DataManager.ClampLeagueId(UserDataSingleton.Instance.userData.LeagueId), MstRivalGroupEnum.INVALID);

    private IEnumerator OpenCurtain()
    {
        _hasNewContents = ContentsOpening.SetDisableService(MaxLeagueId, Data.RankIsFirstReach);
        NowLoading.WaitOpen = false;
        if (HomeMultiSceneManager.GetNowPage() == (int)HomeMultiSceneManager.Scene.League)
            yield return LeagueManager.Instance.PlayInitPerformance();
        yield return Wait.Until(() => !NowLoading.IsLoading);
    }

    /// <summary>Never ends if the player goes on to the next lesson at once.</summary>
    private static IEnumerator ShowLesson()
    {
        if (!TutorialManager.IsGym)
            yield break;

        var goesOn = false;
        yield return LeagueManager.Instance.ShowGymResult(isNext => goesOn = isNext);
        yield return Wait.Until(() => !goesOn);
    }

    /// <summary>Who comes back from their battles sees first what these have brought.</summary>
    private static IEnumerator WaitForRivals()
    {
        if (HomeMultiSceneManager.Instance.IsTriArena() && TriArenaManager.Exists)
            yield return Wait.Until(() => TriArenaManager.Instance.IsRewardEnd);
        else if (RivalManager.Exists)
            yield return Wait.Until(() => !RivalManager.Instance.IsPerforming);
    }

    private static IEnumerator ShowEvents()
    {
        Notification.CancelAll();
        CardPackListManager.Instance.BoostEntry();
        return HomeEventManager.Instance.Execute();
    }

    /// <summary>The footer tells what there is to do in it.</summary>
    private static IEnumerator AskForTeam()
    {
        TeamSceneParameters.Instance.ResetRecievedData();
        TeamSceneParameters.Instance.ResetConfigData();
        return TeamSceneParameters.Instance.SendGetTeamData(null, isForce: true);
    }

    /// <summary>What a league has brought into the player's reach.</summary>
    private static IEnumerator ShowUnlockedCards()
    {
        if (Data.UnlockCardIdList is not { Count: > 0 } cards)
            yield break;

        yield return HomeDialogManager.Instance.ShowCardUnlockDialog([.. cards]);
        Data.UnlockCardIdList = null;
    }

    /// <summary>A stamp for each day, once for each login.</summary>
    private static IEnumerator ShowLoginBonuses()
    {
        foreach (var bonus in Data.LoginBonusData ?? [])
            yield return HomeDialogManager.Instance.ShowLoginBonusDialog(bonus);
        Data.LoginBonusData = null;
    }

    /// <summary>What the player's passes bring each day.</summary>
    private IEnumerator ShowPassGifts()
    {
        foreach (var (type, gifts) in Data.VipLoginRewards ?? [])
        {
            if (gifts.Count == 0 || UserDataSingleton.Instance.userData.GetVip(type) is not { } pass)
                continue;

            yield return SpecialPerformanceManager.Instance.ShowPassItemGet(pass, gifts);
            if (pass.LimitDateTime - TimeUtil.ServerTime < TimeSpan.FromDays(1))
                _endingPasses.Add(pass);
        }

        Data.VipLoginRewards = null;
    }

    /// <summary>Who is on his way elsewhere isn't kept.</summary>
    private IEnumerator ShowLastDays()
    {
        foreach (var pass in _endingPasses.TakeWhile(_ => HomeSequence.Instance.JumpPage == -1))
        {
            var name = MasterdataManager.Get<MstShopVipRecord>(pass.VipId)?.DispName;
            var message = new Dialog.Element(
                Message.Get(MstMessageEnum.VipLoginBonusTitle, name),
                Message.Get(MstMessageEnum.VipLoginBonusEnd, Message.WithinSentence(name)));
            yield return DialogManager.OpenModal(message.Cancel());
        }
    }

    private static IEnumerator ShowSales() => ItemOverLimitDialog.ShowItemAutoSaleDialog(MstItemEnum.GOLD);

    /// <summary>The news of the day, once for each login. Who has just got through the tutorial has read enough.</summary>
    private static IEnumerator ShowInfo()
    {
        if (!HomeSequence.LoginFlag)
            yield break;

        HomeSequence.LoginFlag = false;
        if (!TutorialManager.IsFinishedNow)
            yield return WebViewManager.Instance.ShowHomeInfo();
    }

    /// <summary>The shop and others are asked for news meanwhile.</summary>
    private IEnumerator StartMarkers()
    {
        _markers = HomeSequence.Instance.StartRoutine(CheckNews());
        yield break;
    }

    private static IEnumerator CheckNews()
    {
        yield return HomeSequence.AsyncConnection();
        yield return HomeSequence.CheckBatch();
    }

    private IEnumerator WaitForMarkers() => Connecting.ShowWaitFor(Wait.Until(() => _markers is not { IsOver: false }));

    /// <summary>Who has watched a battle from there comes back to it.</summary>
    private static IEnumerator OpenOptions()
    {
        if (OptionDialogMain.AwakeDialogType != OptionDialogMain.DialogType.None)
            HomeDialogManager.Instance.ShowOptionDialog();
        yield break;
    }

    /// <summary>A pack from which the player has still to choose a card.</summary>
    private static IEnumerator ShowChoicePack()
    {
        if (Data.User?.ChoiceData is not { Opend: 0 } choice || MasterdataManager.Get<MstCardpackRecord>(choice.CardpackId) is null)
            yield break;

        CardPackOpenManager.Instance.OpenType = CardPackOpenManager.OpenTypeEnum.CardPack;
        CardPackOpenManager.Instance.SetBox(choice.CardpackId);
        yield return CardPackOpenManager.Instance.PlayScene();
    }

    /// <summary>Purchases whose goods haven't come are taken up again as soon as the store is ready.</summary>
    private static IEnumerator StartCommit()
    {
        HomeSequence.Instance.StartRoutine(Commit());
        yield break;
    }

    private static IEnumerator Commit()
    {
        yield return Wait.Until(() => !ShopPurchase.Exists || ShopPurchase.Instance.CommitStart());
    }

    private static IEnumerator AllowTouches()
    {
        MenuTouchManager.SetActiveTouchBlock(false);
        yield break;
    }

    /// <summary>What the player will get on it is hidden before he sees home.</summary>
    private IEnumerator PrepareTour()
    {
        _tour = HomeSequence.MakeTour?.Invoke();
        yield break;
    }

    private IEnumerator BeginTour()
    {
        if (_tour.IsAlive())
            HomeSequence.Instance.SceneObject.Add(_tour);
        yield break;
    }

    /// <summary>Where the first lessons are.</summary>
    private static IEnumerator ShowHelp()
    {
        if (!TutorialManager.IsFinishedAllGym())
            TutorialManager.ShowPicture(TutorialManager.Picture.Home);
        yield break;
    }

    private static IEnumerator ShowSeasonResult()
    {
        if (Data.MastersRewardDisplayDatas is not { SeasonId: > 0 })
            yield break;

        yield return SeasonResultManager.Instance.PlayScene();
        Data.MastersRewardDisplayDatas = null;
    }

    private IEnumerator ShowNewContents()
    {
        if (_hasNewContents)
            yield return ContentsOpening.UnlockServicePerformance(MaxLeagueId);
    }
}
