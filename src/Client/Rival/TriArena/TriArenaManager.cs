using Qel.Shared.Constants.ResCode;
using static Qel.Shared.Constants.ResCode.CommonResCode;

namespace Qel.Client.App;

/// <summary>The page of the tri-arena: an event of a few days, on each of which the player tries to win three battles in a row.</summary>
public sealed partial class TriArenaManager : MenuPage<TriArenaManager>
{
    public const int DayBattleCount = TriArenaState.TotalDayBattleCnt;

    /// <summary>What the server has said is good for so long when the player wants to enter.</summary>
    private static readonly TimeSpan _freshness = TimeSpan.FromSeconds(10);

    private readonly TriArenaState _state = new();
    private DateTimeOffset _lastServerGetDataTime;
    private RoutineHandle? _loading;
    private RoutineHandle? _asking;
    private RoutineHandle? _kickOut;
    private bool _hasCome;

    /// <summary>A battle has begun here, and the player hasn't been shown yet what it has brought.</summary>
    public static bool PlayAfterBattleCutIn { get; set; }

    /// <summary>That of the page, if there is one.</summary>
    public static TriArenaState.State State => Exists ? Instance._state.Current : TriArenaState.State.NotAvailable;

    /// <summary>All that a battle has brought has been shown. However that ends, home goes on then.</summary>
    public bool IsRewardEnd => _hasCome && !IsComing;

    public long SeasonId => _state.SeasonId;

    public int ServerDay => _state.ServerDay;

    /// <summary>The group of rivals in whose arena a league plays.</summary>
    public static MstRivalGroupEnum GetArenaId(MstLeagueIdEnum current) => Stadium.ArenaOf((long)current);

    /// <summary>Lays the page out anew, as after a matching that has led to no battle.</summary>
    public void Init() => OnActive();

    public void BattleStart()
    {
        if (_dailyInfo.IsAsking)
            return; // the button is behind "Yes", which was pressed twice

        _state.RefreshState();
        if (_state.Current != TriArenaState.State.Battle)
            KickOut();
        else if (!Relogin.Check())
            _battleSeq.BattleStart();
    }

    /// <summary>The event is over: as soon as nothing holds the player here he is told, and goes to the league's page.</summary>
    public void KickOut()
    {
        if (_kickOut is not { IsOver: false })
            _kickOut = StartRoutine(ShowOut());
    }

    /// <summary>How long it is until the event begins or ends.</summary>
    public string GetCurrentEventStateString() => _state.Current switch
    {
        TriArenaState.State.Battle => _state.GetRemainTimeStr(Message.Get(MstMessageEnum.EventRemainTime)),
        TriArenaState.State.Notice => _state.GetRemainTimeStr(Message.Get(MstMessageEnum.EventNoticeRemainTime)),
        _ => Message.Get(MstMessageEnum.EventWaitNextMessage),
    };

    public void ShowEventInfoDialog(long seasonId)
    {
        if (MasterdataManager.Get<MstTriBaseRecord>(seasonId) is not { } season)
            return;

        DialogManager.OpenModeless(new Dialog.Element<TriArenaInfoDialog>(
            MstMessageEnum.TriArenaDialogTitle, () => new TriArenaInfoDialog(_state.Current))
        {
            ContentsInit = dialog => dialog.Init(_state.Current, season.Id),
        });
    }

    /// <summary>The next battles count for another day.</summary>
    public void SetBattleTargetDay(int day, bool isRetry)
    {
        var record = _state.GetDailyRecord(day);
        _dailyInfo.SetBattleTargetDay(day, isRetry);
        _curChallenge.SetData(ServerDay, record);
        _curChallenge.PlayItemInOut(true);
        _btlStartBtn.SetBattleTargetDay(record, isRetry);
    }

    /// <summary>Buys another try on a past day.</summary>
    public IEnumerator TryRetryBattle(int targetDay)
    {
        _curChallenge.PlayItemInOut(false);
        yield return null;
        TriArenaUserData? user = null;
        var call = DataManager.Instance.SendRequestTriArenaResetBattle(targetDay, reply => user = reply);
        yield return call;
        if (user is not null)
        {
            _state.SetUserData(user);
            SetBattleTargetDay(targetDay, isRetry: true);
            yield break;
        }

        _dailyInfo.CancelRetry();
        _curChallenge.PlayItemInOut(true);
        ModelessManager.ShowMessage(call.Refusal);
    }

    public void SetTouchBlock(bool set) => _touchBlock.IsShown = set;

    /// <summary>A day's three wins are put away before the next battle.</summary>
    internal IEnumerator ClearCompleteDay(Action<bool> callback)
    {
        if (DataManager.Instance.TriArenaUserData is not { } user || user.Day != user.ChallangeDay
            || TriArenaState.RecordOf(user.DailyRecordList, user.ChallangeDay).WinStreak < DayBattleCount)
        {
            callback(true);
            yield break;
        }

        var call = DataManager.Instance.SendRequestTriArenaResetBattle(user.ChallangeDay, _state.SetUserData);
        yield return call;
        if (call.IsRefused)
            ModelessManager.ShowMessage(call.Refusal);
        callback(!call.IsRefused);
    }

    /// <summary>The server has let the player in. What he has now is what he is shown first when he comes back.</summary>
    internal void NoteBattle()
    {
        PlayAfterBattleCutIn = true;
        _state.SaveLastUserData();
    }

    protected override void OnStart()
    {
        FooterManager.Instance.SetPage(FooterManager.MenuType.Rival, Art.IconTriArena, Message.Get(MstMessageEnum.TriArenaDialogTitle));
        _state.RefreshSeasonDataFromMaster();
        _loading = StartRoutine(WaitForLoading());
        StartRoutine(KeepTime());
    }

    protected override bool MayCome()
    {
        if (_loading is { IsOver: false })
            return false;

        _state.RefreshState();
        if (MasterdataManager.Get<MstContentsUnlockRecord>((long)MstContentsUnlockEnum.TRI_ARENA) is { } unlock
            && !unlock.IsReachLeague(UserDataSingleton.Instance.userData.MaxLeagueId))
        {
            unlock.ShowMessage();
            return false;
        }

        if (_lastServerGetDataTime + _freshness < TriArenaState.Now)
        {
            if (_asking is not { IsOver: false })
                _asking = StartRoutine(CheckServerDataAndChangePage());
            return false;
        }

        switch (_state.Current)
        {
            case TriArenaState.State.Battle when _state.User is not null:
                return true;
            case TriArenaState.State.Notice:
                ShowEventInfoDialog(SeasonId);
                return false;
            default:
                Audio.Se.Play(Audio.SeConstants.se_cannot);
                ModelessManager.ShowMessage(_state.Current == TriArenaState.State.Battle
                    ? Message.GetErrorMessage((int)AppResCode.TriInvalidRequest)
                    : GetCurrentEventStateString());
                return false;
        }
    }

    protected override bool MayLeave() => !Connecting.Instance.IsTouchBlocking && !PlayAfterBattleCutIn;

    protected override IEnumerator Come()
    {
        _hasCome = true;
        yield return Wait.Until(() => _loading is not { IsOver: false });
        if (_state.User is null)
        {
            PlayAfterBattleCutIn = false;
            StartRoutine(RivalSlot.GoToLeague());
            yield break;
        }

        ArenaModelManager.Instance.SetDirty(ArenaModelManager.ModelType.Rival, -1, GetArenaId(_state.LeagueId));
        ArenaModelManager.Instance.SetActive(true);
        _btlStartBtn.Init(_state.GetBtlStartBtnInitParam(BattleStart));
        _dailyInfo.Init(_state.GetDailyInfoInitParam());
        _totalReward.Init(_state.GetTotalRewardInitParam());
        _arenaTop.Init(_state.GetTotalRewardInitParam());
        _curChallenge.SetData(ServerDay, _state.GetDailyRecord(_state.ChallengeDay));
        _curChallenge.PlayItemInOut(true);
        _battleSeq.PlayTimeLineIn();
        yield return CheckAfterBattleCutIn();
    }

    protected override IEnumerator Leave()
    {
        SetTouchBlock(false);
        _dailyInfo.HideCurChallengeIcon();
        yield break;
    }

    private IEnumerator WaitForLoading()
    {
        yield return GetDataFromServer();
        _state.RefreshState();
    }

    private IEnumerator GetDataFromServer()
    {
        var call = DataManager.Instance.SendTriArenaGetUserInfo();
        yield return call;
        if (call.Reply is not { } reply)
        {
            _state.SetUserData(DataManager.Instance.TriArenaUserData); // the last that could be read
            yield break;
        }

        _lastServerGetDataTime = TriArenaState.Now;
        if (reply is { ResCode: Success, TriArenaUserData: { } user })
            _state.SetUserData(user);
        else if (reply.ResCode == (int)AppResCode.TriClosed)
            _state.CreateAfterEventUserData();
        else
            FooterManager.Instance.SetTriArenaUserInfo(null);
    }

    /// <summary>Asks the server how things stand, and then again whether the player may come.</summary>
    private IEnumerator CheckServerDataAndChangePage()
    {
        yield return GetDataFromServer();
        if (_lastServerGetDataTime + _freshness >= TriArenaState.Now)
            HomeMultiSceneManager.Instance.ChangePageImmediate((int)HomeMultiSceneManager.Scene.Rival);
    }

    /// <summary>Texts with the time left are written anew every minute.</summary>
    private IEnumerator KeepTime()
    {
        while (true)
        {
            yield return Wait.Seconds(60);
            _state.RefreshState();
            _arenaTop.SetTime(GetCurrentEventStateString());
            FooterManager.Instance.SetTriArenaUserInfo(_state.User);
        }
    }

    private IEnumerator ShowOut()
    {
        yield return Wait.Until(() => !IsComing && MayLeave());
        var notice = new Dialog.Element(MstMessageEnum.TriArenaDialogTitle, MstMessageEnum.TriArenaKickOutDialogMessage)
        {
            ShowCloseButton = false, EnableCloseCollision = false,
        };
        yield return DialogManager.OpenModal(
            notice.Ok(), DialogManager.DialogType.App, DialogManager.DialogTemplateType.Rival);
        DialogManager.ForceCloseAll();
        yield return RivalSlot.GoToLeague();
    }
}
