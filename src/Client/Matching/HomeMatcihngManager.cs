/*
 * Leads from home into every kind of battle by means of a state machine whose states each run a
 * routine. Battles that need an opponent pass through Matching and DecideEnemy; training, replays
 * and watching go straight to Arrange by way of Go. Both ways end in Exit, which hands the
 * prepared battle to the next scene, or in None if it can't be prepared. The public Start methods
 * store what the routines will read and then change the state, in that order. Rehearse shows the
 * same screen without touching the states.
 */
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>
/// Every way from home into a battle. Where an opponent has to be found it covers home with the matching screen until there
/// is one or the player has had enough; then it hands the battle over to its scene.
/// </summary>
public sealed partial class HomeMatcihngManager : SingletonBehaviour<HomeMatcihngManager>
{
    /// <summary>How long the opponent and the map are shown.</summary>
    private const float SecondsOfDecision = 3;

    private readonly StateMachine<State> _stateMachine = new(State.None);
    /// <summary>
    /// Belongs to one match. Its Result is read after WaitForOpponent has ended.
    /// </summary>
    private MatchingQueue _queue;
    private BattleType _battleType;
    /// <summary>
    /// The answer of the last Arrange, which is a routine and can't return one. Read it only after
    /// Arrange has been waited for.
    /// </summary>
    private bool _isArranged;
    /// <summary>
    /// Kept from the start of the matching until DecideEnemy passes it to Home. A match without a
    /// helper sets it to null, which also clears the helper of an earlier battle.
    /// </summary>
    private SupportInfo? _supportInfo;

    /// <summary>The matching screen covers home.</summary>
    public event Action? Opened;

    /// <summary>It was shown to who works on it.</summary>
    public event Action? Rehearsed;

    public enum State
    {
        None,
        Matching,
        DecideEnemy,
        Training,
        Replay,
        Watching,
        Exit,
    }

    public State NowState => _stateMachine.Current;

    /// <summary>The first match of all waits for the tutorial.</summary>
    public bool TutorialPause { get; set; }

    private static ProtocolHome Home => ProtocolHome.Instance;

    private static UserData User => DataManager.Instance.User ?? throw new InvalidOperationException("There is no player yet.");

    /// <summary>Waits for the opponent of a league battle, which was entered before.</summary>
    public void StartMastersLeague(DeckData? deck = null, SupportInfo? support = null) =>
        StartMatching(BattleType.Masters, deck, canCancel: true, support);

    public void StartRoomMatch(DeckData? deck = null)
    {
        DeckSequence.InstanceOrNull.IfAlive()?.MatchingEntry();
        // Only whoever made the room may cancel; a guest gets no button.
        StartMatching(BattleType.Room, deck, Home.IsRoomCreate);
    }

    public void StartRivalLeague(DeckData? deck = null) => StartMatching(BattleType.Rival, deck, canCancel: true);

    public void StartTriArena(DeckData? deck = null) => StartMatching(BattleType.TriArena, deck, canCancel: true);

    public void StartRaidRoomMatch() => StartMatching(BattleType.Toubatsu, deck: null, Home.IsRoomCreate);

    public void StartSparringRoomMatch(DeckData? deck = null) => StartMatching(BattleType.Sparring, deck, Home.IsRoomCreate);

    /// <summary>A battle against the computer that counts for nothing but missions.</summary>
    public void StartTraining() => Start(State.Training, BattleType.Masters);

    public void StartReplay(ReplayInfo info)
    {
        // Has to be in place before the state begins, as the routine of the replay is told nothing
        // but its mode.
        Home.SetReplayInfo(info);
        Start(State.Replay, (BattleType)info.BattleType);
    }

    public void StartWatching(ViewBattleInfo info) => Watch(info, support: null, helpers: null);

    /// <summary>A battle in which somebody helps; the player himself does if there is an entry of his.</summary>
    public void StartSupportWatching(SupportInfo? support, ViewBattleInfo info, ViewBattleSupportInfo helpers) =>
        Watch(info, support, helpers);

    public void StartRoomMatchWatching() => Start(State.Watching, BattleType.Room);

    public void StartRaidRoomMatchWatching(long battleId) => Start(State.Watching, BattleType.Toubatsu);

    public void StartSparringRoomMatchWatching() => Start(State.Watching, BattleType.Sparring);

    /// <summary>Shows the whole screen without a server.</summary>
    public void PlayDebug(BattleType battleType)
    {
        // A routine can't be started on an inactive object. PlayDebugEnumerator leaves the running
        // to its caller instead.
        if (SceneObject.IsActive)
            StartRoutine(Rehearse(battleType));
    }

    /// <inheritdoc cref="PlayDebug"/>
    public IEnumerator PlayDebugEnumerator(BattleType battleType) => Rehearse(battleType);

    protected override void OnSingletonAwake()
    {
        // Each state needs its routine here. Replay and Watching differ only in the game mode they
        // pass to Go.
        _stateMachine.RegisterRoutine(State.None, Rest);
        _stateMachine.RegisterRoutine(State.Matching, Match);
        _stateMachine.RegisterRoutine(State.DecideEnemy, DecideEnemy);
        _stateMachine.RegisterRoutine(State.Training, Train);
        _stateMachine.RegisterRoutine(State.Replay, () => Go(GAME_MODE.Replay, VS_STATE.Vs_Pvp));
        _stateMachine.RegisterRoutine(State.Watching, () => Go(GAME_MODE.Watching, VS_STATE.Vs_Pvp));
        _stateMachine.RegisterRoutine(State.Exit, Leave);
    }

    protected override void OnUpdate()
    {
        _stateMachine.Update();
        // The back key stands in for the cancel button, so it counts only while that is visible
        // and enabled and the tutorial is over. It is asked last, so a press isn't looked up when
        // it couldn't be used.
        if (TutorialManager.IsFinished() && _cancelButton.SceneObject.IsActive && _cancelButton.Interactable && BackKey.Push())
            CancelMatching();
        WatchNetwork(NowState != State.None);
    }

    /// <summary>
    /// OnUpdate no longer runs on a disabled object, so the watch has to be ended here.
    /// </summary>
    protected override void OnDisabled() => WatchNetwork(false);

    private static void WatchNetwork(bool isWatched)
    {
        // OnUpdate calls this every frame. CheckNetwork itself remembers the last setting, so the
        // rest runs only when it changes, and nothing happens once Connecting is gone.
        if (!Connecting.Exists || Connecting.Instance.CheckNetwork == isWatched)
            return;

        Connecting.Instance.CheckNetwork = isWatched;
        Platform.KeepAwake(isWatched);
        if (!isWatched)
            Connecting.Instance.SetDispNoWifiIcon(false);
    }

    private static IEnumerator Rest()
    {
        yield return null;
    }

    /// <summary>
    /// The battle type comes first because Arrange reads it when the new state runs.
    /// </summary>
    private void Start(State state, BattleType battleType)
    {
        _battleType = battleType;
        _stateMachine.Next(state);
    }

    private void Watch(ViewBattleInfo info, SupportInfo? support, ViewBattleSupportInfo? helpers)
    {
        (Home.SupportInfo, Home.ViewBattleSupportInfo) = (support, helpers);
        Home.SetMatchingInfo(info);
        Start(State.Watching, BattleType.Masters);
    }

    /// <summary>
    /// The order matters: InitMatch clears the screen, MatchingInit fills it, and only then may the
    /// state change, since Match shows the screen at once. A helper is wrapped in a UserData with
    /// nothing but display data, as the screen takes players in that form.
    /// </summary>
    private void StartMatching(BattleType battleType, DeckData? deck, bool canCancel, SupportInfo? support = null)
    {
        _supportInfo = support;
        InitMatch();
        _cancelButton.IsShown = canCancel;
        MatchingInit(battleType, deck, User, support is null ? null : new UserData { DisplayData = support.SupportDisplayData });
        _stateMachine.Next(State.Matching);
    }

    private IEnumerator Match()
    {
        yield return SaveDecks();
        PlayTimelineMatching();
        // The first match asks no queue. It waits until the tutorial lifts its pause and goes on
        // to an opponent played by the computer.
        if (!TutorialManager.IsFinished())
        {
            yield return Wait.Until(() => !TutorialPause);
            _stateMachine.Next(State.DecideEnemy);
            yield break;
        }

        yield return _queue.WaitForOpponent();
        // Matched leads on to the battle. After TimedOut or Lost the player is told why; any other
        // outcome, such as his own leaving, goes back without a word.
        switch (_queue.Result)
        {
            case MatchingQueue.Outcome.Matched:
                _stateMachine.Next(State.DecideEnemy);
                yield break;
            case MatchingQueue.Outcome.TimedOut:
                // In a room the other player was already agreed on, so running out of time is
                // reported as the room having broken up.
                var reason = IsInRoom ? AppResCode.RoomAlreadyBreak : AppResCode.MatchingTimedOut;
                yield return DialogManager.Tell(
                    MstMessageEnum.Error, Message.GetErrorMessage((int)reason), DialogManager.DialogType.System);
                break;
            case MatchingQueue.Outcome.Lost:
                yield return DialogManager.Tell(MstMessageEnum.Error, MstMessageEnum.NetworkError, DialogManager.DialogType.System);
                break;
        }

        yield return GoBack();
    }

    private IEnumerator DecideEnemy()
    {
        DialogManager.ForceCloseAll();
        // Stands for the tutorial's match: it is fought against the computer, looks for map 0 and
        // waits for the story.
        var isFirst = !TutorialManager.IsFinished();
        Home.SupportInfo = _supportInfo;
        yield return Arrange(GAME_MODE.Normal, isFirst ? VS_STATE.Vs_Pvc : VS_STATE.Vs_Pvp);
        // Arrange has already told the player what went wrong, so only the way back remains.
        if (!_isArranged)
        {
            yield return GoBack();
            yield break;
        }

        // An opponent may be found before the screen has come in.
        yield return Wait.Until(() => !GetTimeline(MatchTimeLineType.Matching).IsPlaying);
        var battle = ServerMediator.Current;
        ShowEnemy(battle);
        // Turns the id of the map into its place: with the maps 3, 7 and 9, map 7 gives 1. An id
        // that isn't listed gives -1, which Max turns into the first place.
        PlayDecision(Math.Max(0, _selectableMapIds.IndexOf(isFirst ? 0 : battle.GetMapId())));
        yield return Wait.Seconds(SecondsOfDecision);
        // The story that explains the first match may finish.
        yield return Wait.Until(() => !isFirst || DramaManager.Instance.Controller is not { IsPlaying: true });
        _stateMachine.Next(State.Exit);
    }

    /// <summary>The battle is fought with what the player has chosen last.</summary>
    private static IEnumerator SaveDecks()
    {
        // This isn't an iterator, so the page is saved as soon as the method is called; only the
        // routine it returns has to be waited for.
        HomeDataManager.Instance.SaveEditDeckPageStatic();
        return HomeDataManager.Instance.SaveChangedDeck();
    }

    /// <summary>The server can't see by itself that the player trains.</summary>
    private IEnumerator Train()
    {
        yield return DataManager.Instance.SendUserLifelog(UserActionType.Training);
        yield return Go(GAME_MODE.Normal, VS_STATE.Vs_Pvc);
    }

    /// <summary>Into a battle for which nobody has to be found.</summary>
    private IEnumerator Go(GAME_MODE gameMode, VS_STATE opponent)
    {
        // No matching screen covers home here, so touches are blocked until the battle is ready or
        // has failed.
        Connecting.Instance.SetTouchBlock(true, this);
        yield return SaveDecks();
        yield return Arrange(gameMode, opponent);
        Connecting.Instance.SetTouchBlock(false, this);
        if (!_isArranged)
            WayBack.Window = null; // who stays needn't be led back
        // After a failure the player remains at home, ready for another try.
        _stateMachine.Next(_isArranged ? State.Exit : State.None);
    }

    /// <summary>Prepares the battle while home still stands. If that can't be done the player hears of it.</summary>
    private IEnumerator Arrange(GAME_MODE gameMode, VS_STATE opponent)
    {
        // The mediator is made on first need and reused by later battles.
        if (!ServerMediator.Exists)
            Scenes.Place(new ServerMediator().SceneObject);
        var battle = ServerMediator.Instance.Create(gameMode, opponent, _battleType);
        // Cleared before each try, so that only a Prepare that runs to its end can report success.
        _isArranged = false;
        var run = StartRoutine(Prepare(battle));
        // Waits for the routine to be over rather than for a success. If it stops halfway the wait
        // still ends, and the flag is still false.
        yield return Wait.Until(() => run is not { IsOver: false });
        if (_isArranged)
            yield break;

        ServerMediator.Instance.InterfaceObject = null;
        // Go has blocked touches, and the player must be able to close the dialog that follows.
        Connecting.Instance.SetTouchBlock(false, this);
        var problem = gameMode switch
        {
            GAME_MODE.Watching => MstMessageEnum.AlreadyFinishBattle,
            GAME_MODE.Replay => MstMessageEnum.AlreadyFinishBattleMovie,
            _ => MstMessageEnum.NetworkError,
        };
        yield return DialogManager.Tell(MstMessageEnum.Error, problem, DialogManager.DialogType.System);
    }

    private IEnumerator Prepare(ServerMediatorBase battle)
    {
        yield return battle.Init();
        _isArranged = battle.IsArranged;
    }

    /// <summary>Home gives way to the battle.</summary>
    private IEnumerator Leave()
    {
        DialogManager.ForceCloseAll();
        // Only a league battle against another player leads back to the league page. Training is
        // Masters and Normal too, but its opponent is Vs_Pvc, so the current page is saved
        // instead.
        if (ServerMediator.Current is { BattleType: BattleType.Masters, GameMode: GAME_MODE.Normal, VaState: VS_STATE.Vs_Pvp })
            HomeMultiSceneManager.SavePage(HomeMultiSceneManager.Scene.League);
        else
            HomeMultiSceneManager.SaveNowPage();
        // Carries the prepared battle over the change of scene, so it has to be stored before
        // LoadGame.
        SequenceManager.Instance.SetTemporaryObject(new BattleBridge { ServerMediator = ServerMediator.Current });
        BackKey.Bans.RemoveReferenceAll(this);
        SequenceManager.Instance.LoadGame(static () => NowLoading.EnableBeginSceneTransition = true);
        yield return null;
    }

    /// <summary>Back to the page from which the matching began.</summary>
    private IEnumerator GoBack()
    {
        // The back key stays banned and the state unchanged until the screen has left completely.
        yield return PlayCancel();
        BackKey.Bans.RemoveReferenceAll(this);
        _stateMachine.Next(State.None);
        yield return null;
    }

    private IEnumerator Rehearse(BattleType battleType)
    {
        InitMatch();
        _cancelButton.IsShown = true;
        MatchingInit(battleType, deck: null, User);
        PlayTimelineMatching();
        // Plays the search for up to two seconds. Cancelling ends it early and skips the decision.
        for (var left = 2f; left > 0 && !_isCancelled; left -= Time.Delta)
            yield return null;
        if (!_isCancelled)
        {
            // The player appears as his own opponent, since no server supplies one.
            _matchingLeagueParent.SetEnemyData(User);
            PlayDecision(0);
            yield return Wait.RealSeconds(SecondsOfDecision);
        }

        // Both endings leave through here, so the screen is hidden and the back key freed before
        // Rehearsed is raised.
        yield return PlayCancel();
        BackKey.Bans.RemoveReferenceAll(this);
        Rehearsed?.Invoke();
    }
}
