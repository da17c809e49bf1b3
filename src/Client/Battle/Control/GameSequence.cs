/*
 * Drives the battle scene through a state machine that is updated once a frame. Init loads,
 * StartWait opens the curtain, Battle or BattleTutorial runs the cycles, and the end states lead
 * through Result to home. StartWait and both battle states go to Error as soon as GameErrorManager
 * holds one. The states pass hardly anything to each other directly: they share
 * ServerMediator.Current, GameManager and BattleLogicManager, so Init must have filled these
 * before any later state runs.
 */
using static Qel.Client.App.GameErrorManager;

namespace Qel.Client.App;

/// <summary>Takes a battle from its hand-over to its result, one state after another.</summary>
public sealed partial class GameSequence : SingletonBehaviour<GameSequence>
{
    /// <summary>Tells crash reports in which battle it happened.</summary>
    private const string BattleIdKey = "BattleId";

    /// <summary>
    /// Begins in Init; each handler names its successor with Next, or leaves the scene by loading
    /// another.
    /// </summary>
    private readonly StateMachine<State> _stateMachine = new(State.Init);

    public enum State
    {
        Init,
        StartWait,
        Battle,
        BattleEnd,
        Result,
        Error,
        BattleTutorial,
        BattleTutorialEnd,
    }

    /// <summary>Battles end with the result that <see cref="ResultDebug"/> is set to.</summary>
    public static bool DebugIsResultDebugSystem { get; set; }

    /// <summary>
    /// True only while cycles are driven, so not during loading, the wait for the start, the end
    /// presentation or the result.
    /// </summary>
    public bool IsDuringaBattle => _stateMachine.Current is State.Battle or State.BattleTutorial;

    public bool IsnotBattle => !IsDuringaBattle;

    /// <summary>
    /// The two battle states have enter, update and exit steps, as they work frame by frame and
    /// must clean up when left. The others are routines that wait over many frames.
    /// </summary>
    protected override void OnSingletonAwake()
    {
        _stateMachine.RegisterRoutine(State.Init, UpdateInit);
        _stateMachine.RegisterRoutine(State.StartWait, UpdateStartWait);
        _stateMachine.Register(State.Battle, EnterBattle, UpdateBattle, ExitBattle);
        _stateMachine.RegisterRoutine(State.BattleEnd, UpdateBattleEnd);
        _stateMachine.RegisterRoutine(State.Result, UpdateResult);
        _stateMachine.RegisterRoutine(State.Error, UpdateError);
        _stateMachine.Register(State.BattleTutorial, EnterBattleTutorial, UpdateBattleTutorial, ExitBattleTutorial);
        _stateMachine.RegisterRoutine(State.BattleTutorialEnd, UpdateBattleTutorialEnd);
    }

    /// <summary>
    /// Undoes what Init has set outside the scene: the screen may sleep again, and later crash
    /// reports no longer carry this battle's id.
    /// </summary>
    protected override void OnSingletonDestroy()
    {
        LeaveTutorial();
        Platform.KeepAwake(false);
        GdprManager.SetCrashReportExtraData(BattleIdKey, "");
    }

    protected override void OnUpdate() => _stateMachine.Update();

    private IEnumerator UpdateBattleEnd()
    {
        ServerMediator.Current.DisableReconnectCalc();
        yield return BattleUiManager.Instance.BattleEnd();
        _stateMachine.Next(State.Result);
    }

    /// <summary>
    /// Fetches the result and the bet before the screen opens, then lets a lesson explain what is
    /// shown. Home is loaded only after that.
    /// </summary>
    private IEnumerator UpdateResult()
    {
        DrawLayerManager.Fit(isBattle: false);
        var mediator = ServerMediator.Current;
        // Asked first, as the answer settles the bet.
        var isLastbet = DataManager.Instance.IsBetted && mediator.GetBattleId() == DataManager.Instance.BettedBattleId;
        yield return mediator.BattleResult(GameManager.Instance.BattleBookKeepData);
        yield return mediator.BattleBetResult();
        yield return BattleUiManager.Instance.UpdateResult(!TutorialManager.IsFinished(), isLastbet);
        yield return ExplainResult();
        SequenceManager.Instance.LoadHome();
    }

    /// <summary>
    /// The message comes first and is waited for, then the error chooses the exit. A finished game
    /// runs the end presentation from here, which itself moves on to Result.
    /// </summary>
    private IEnumerator UpdateError()
    {
        var error = GameErrorManager.Instance.Error;
        yield return DialogManager.OpenModal(
            new Dialog.Element(Message.GetBattleErrorText(MstBattleErrorEnum.Title), TextOf(error)).Ok(),
            DialogManager.DialogType.System);
        // The result of a battle that is over already is still there for those who played it or have bet on it.
        if (error == ErrorType.GameFinished && (GameManager.Instance.GameMode != GAME_MODE.Watching || DataManager.Instance.IsBetted))
            yield return UpdateBattleEnd();
        else if (error == ErrorType.OffLine)
            DataManager.ReturnToTitle(autoLogin: true);
        else
            SequenceManager.Instance.LoadHome();
    }

    /// <summary>
    /// The order of the arms decides. OffLine comes first and holds for spectators too; after it,
    /// Watching turns every other error into the text of UnknownRoomAudience. Players get their own
    /// texts, and an error without one shows the fatal text with its number.
    /// </summary>
    private static string TextOf(ErrorType error) => error switch
    {
        ErrorType.OffLine => Message.GetBattleErrorText(MstBattleErrorEnum.OffLine),
        _ when error == ErrorType.UnknownRoomAudience || GameManager.Instance.GameMode == GAME_MODE.Watching =>
            Message.GetBattleErrorText(MstBattleErrorEnum.UnknownRoomAudience),
        ErrorType.UnknownRoomPlayer => Message.GetBattleErrorText(MstBattleErrorEnum.UnknownRoomPlayer),
        ErrorType.GameFinished => Message.GetBattleErrorText(MstBattleErrorEnum.GameFinished),
        _ => Message.GetBattleErrorText(MstBattleErrorEnum.Fatal, $"{(int)error}"),
    };
}
