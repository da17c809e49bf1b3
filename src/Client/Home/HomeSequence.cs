namespace Qel.Client.App;

/// <summary>
/// Leads the home screen: it brings the pages in, shows the player on arrival what has happened meanwhile, and then goes
/// where other screens and the back key ask it to.
/// </summary>
public sealed partial class HomeSequence : SingletonBehaviour<HomeSequence>, IStateOwner<HomeSequence.State>
{
    private readonly StateMachine<State> _stateMachine = new(State.WaitLoading);

    public enum State
    {
        WaitLoading,
        LoadScene,
        Main,
    }

    /// <summary>Makes what leads beginners through home; the tutorial installs itself.</summary>
    public static Func<Component>? MakeTour { get; set; }

    /// <summary>The coming arrival is the first one after a login.</summary>
    public static bool LoginFlag
    {
        get => DataManager.Instance.IsFreshLogin;
        set => DataManager.Instance.IsFreshLogin = value;
    }

    /// <summary>Home stands and answers the player.</summary>
    public static bool IsStateMain() => Exists && Instance.NowState() == State.Main;

    /// <summary>Only what every league has.</summary>
    public static void SetDisableServiceInTutorial() => ContentsOpening.SetDisableService(league: 0, firstReach: false);

    public State NowState() => _stateMachine.Current;

    protected override void OnSingletonAwake()
    {
        Ways.To = this;
        ShopDataSingleton.Instance.Listed += HomeMarkers.SetShopBatch;
        _stateMachine.SearchAndRegisterRoutine(this);
    }

    protected override void OnSingletonDestroy()
    {
        Ways.To = null;
        ShopDataSingleton.Instance.Listed -= HomeMarkers.SetShopBatch;
    }

    protected override void OnUpdate() => _stateMachine.Update();

    protected override void OnPaused(bool isPaused)
    {
        if (!TutorialManager.IsFinished())
            return;

        if (isPaused)
        {
            LeagueNotification.ScheduleOpenCardPack();
            ShopNotification.ScheduleBetTicket();
            TeamNotification.ScheduleCraftMachine();
            return;
        }

        Notification.CancelAll();
        CustomScheme.Analyze();
    }

    private IEnumerator WaitLoading()
    {
        FadeManager.Instance.Disable();
        yield return Carry(ReadPlayer());
        _stateMachine.Next(State.LoadScene);
    }

    private IEnumerator LoadScene()
    {
        foreach (var step in new Arrival().Steps)
            yield return Carry(step());
        _stateMachine.Next(State.Main);
    }

    private static IEnumerator ReadPlayer()
    {
        if (DataManager.Instance.IsOutdated)
        {
            yield return DataManager.Instance.SendGetUserData();
            DataManager.Instance.IsOutdated = false;
        }

        if (!LoginFlag)
            yield return DataManager.Instance.CallOnUpdateUserData();
        HomeDataManager.Instance.Init();
    }

    /// <summary>A step that fails is logged and ends alone: the player must not be left before a closed curtain.</summary>
    private IEnumerator Carry(IEnumerator step)
    {
        var run = StartRoutine(step);
        while (run is { IsOver: false })
        {
            // Until home stands, the curtain waits for it; otherwise it closes for another scene.
            if ((NowLoading.WaitOpen || !NowLoading.IsLoading) && IsWayOutWanted)
                yield return OfferWayOut();
            yield return null;
        }
    }
}
