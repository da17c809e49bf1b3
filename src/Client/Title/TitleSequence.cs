using Qel.Client.AssetBundle;
using Qel.Client.Network;

namespace Qel.Client.App;

/// <summary>
/// The way from the first picture into the game: questions that a country or a new player needs, the title, the account,
/// the download. Each state is a step of it.
/// </summary>
public sealed partial class TitleSequence : Component, IStateOwner<TitleSequence.State>
{
    /// <summary>The game begins without a tap.</summary>
    private static bool _reqStart;

    private readonly StateMachine<State> _stateMachine = new(GdprManager.Instance.IsSettled ? State.TitleStart : State.GetGdpr);
    private readonly TitleView _titleView;

    public TitleSequence()
    {
        _titleView = BookTable.OfStart.Front.Add(new TitleView(this));
        _stateMachine.SearchAndRegisterRoutine(this);
    }

    public enum State
    {
        ResetGdpr,
        GetGdpr,
        ConsentGate,
        CesaGuide,
        TitleStartPrepare,
        TitleStart,
        TermsOfService,
        Login,
        RegisterUser,
        WaitNimbReward,
        WaitGetUser,
        WaitSetUserName,
        WaitGetAssetBundleList,
        ConfirmNewGame,
        ConfirmClearCache,
        InheritData,
        PushBackKey,
        RefundDialog,
        NewsDialog,
    }

    /// <summary>The player has begun to play, and the curtain takes longer than usual.</summary>
    private bool IsPreparing =>
        _stateMachine.Current is >= State.Login and <= State.WaitGetAssetBundleList
        && _titleView.IsTakingLong && !NowLoading.IsLoading && !DialogManager.IsOpen();

    private static bool HasAccount => NetworkManager.AccountId.Length > 0 && NetworkManager.Uuid.Length > 0;

    public static IEnumerable<SceneObject> Build()
    {
        BookTable.OfStart.Prepare();
        return [new TitleSequence().SceneObject];
    }

    /// <summary>Leaves whatever is shown. With the login the game then begins without a tap.</summary>
    public static void ReturnToTitle(bool autoLogin = false)
    {
        HomeMultiSceneManager.SavePage(HomeMultiSceneManager.Scene.League);
        // The game goes on, so a deck that was just being changed is saved.
        if (autoLogin && HomeDataManager.Exists)
            HomeDataManager.Instance.StartSaveChangedDeckRoutine();
        _reqStart |= autoLogin;
        if (Scenes.Active.Name == SceneNames.Title && Components.Find<TitleSequence>() is { } title)
        {
            title.ReturnToTitleStart();
        }
        else
        {
            BookTable.Announce();
            SequenceManager.Instance.Load(SceneNames.Title, FadeManager.Instance.Disable);
        }

        NowLoading.WaitOpen = false;
        Connecting.Instance.SetDispLoadingIcon(false);
        Connecting.Instance.ResetTouchBlock();
        DialogManager.EmergencyDestroyAll();
    }

    /// <summary>The tap that begins the game.</summary>
    public void GameStart()
    {
        if (_stateMachine.Current is not (State.TitleStart or State.ConfirmNewGame))
            return;

        NetworkManager.LoadIds();
        Audio.Se.Play(Audio.SeConstants.se_fix_01);
        _stateMachine.Next(State.TermsOfService);
    }

    public void ShowClearCacheConfirmDialog() => Leave(State.ConfirmClearCache);

    public void ShowInheritingDialog() => Leave(State.InheritData);

    public void ShowRefundDialog() => Leave(State.RefundDialog);

    /// <summary>What players of the ended service are told about their money.</summary>
    public static void ShowNewsDialog() => WebViewManager.Show(Message.Get(MstMessageEnum.RefundNewsUrl));

    public void ShowNewGameConfirmDialog() => Leave(State.ConfirmNewGame);

    /// <summary>Begins the title anew, wherever it is.</summary>
    public void ReturnToTitleStart()
    {
        _titleView.ResetStartTap();
        _stateMachine.Next(_stateMachine.Current == State.TitleStart ? State.TitleStartPrepare : State.TitleStart);
    }

    /// <summary>Throws away what can be had again. What can't be deleted stays.</summary>
    public bool ClearCache()
    {
        AssetBundleManager.Instance.ClearCache();
        MasterdataManager.Instance.ClearCache();
        AssetManager.Instance.Clear();
        return true;
    }

    /// <summary>What the scene before has still asked for went with it and holds nothing any more, and no lesson goes on.</summary>
    protected override void OnStart()
    {
        Connecting.Instance.SetDispLoadingIcon(false);
        Connecting.Instance.ResetTouchBlock();
        TutorialManager.ClearParam();
    }

    protected override void OnUpdate()
    {
        _stateMachine.Update();
        Connecting.Instance.SetPreparing(IsPreparing);
        if (_reqStart && _titleView.IsReady)
            GameStart();
    }

    protected override void OnDestroyed()
    {
        _titleView.Leave();
        if (Connecting.Exists)
            Connecting.Instance.SetPreparing(false);
    }

    private void Leave(State state)
    {
        if (_stateMachine.Current == State.TitleStart)
            _stateMachine.Next(state);
    }

    private IEnumerator ConfirmNewGame()
    {
        var isWanted = false;
        yield return DialogManager.OpenModal(
            new Dialog.Element("NewGame", Words.Of("ユーザーデータを初期化しますか？")).No().Yes(_ => isWanted = true), DialogManager.DialogType.System);
        if (isWanted)
            NewGame();
        else
            _stateMachine.Next(State.TitleStart);
    }

    private void NewGame()
    {
        const string Environment = "App.Debug.Env";
        var environment = Config.Prefs.GetString(Environment);
        Config.Prefs.DeleteAll();
        Config.Store.DeleteAll();
        Config.Prefs.SetString(Environment, environment);
        Config.Prefs.Save();
        Config.Store.Save();
        GameSetting.Clear();
        GameSetting.Save();
        TutorialManager.ResetFlag();
        NetworkManager.ClearIds();
        Notification.CancelAll();
        GameStart();
    }

    private IEnumerator ConfirmClearCache()
    {
        Audio.Bgm.Clear();
        yield return TitleView.OpenCacheClearDialog(ClearCache);
        _stateMachine.Next(State.TitleStart);
    }

    private IEnumerator InheritData()
    {
        yield return TitleView.OpenInheritingDialog(_isTitleEnd);
        _stateMachine.Next(State.TitleStart);
    }

    private IEnumerator PushBackKey()
    {
        yield return TitleView.OpenExitAppDialog();
        _stateMachine.Next(State.TitleStart);
    }

    private IEnumerator RefundDialog()
    {
        yield return TitleView.OpenRefundDialog();
        _stateMachine.Next(State.TitleStart);
    }
}
