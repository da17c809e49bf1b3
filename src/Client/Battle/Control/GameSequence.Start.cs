/*
 * Prepares a battle and holds it back until it may begin. The Init routine takes the mediator that
 * was handed over, copies the kind of battle into GameManager, loads players, models and ground,
 * and moves on to StartWait. That state opens the curtain while it asks the server for the start,
 * watches for errors meanwhile, and then enters either the battle or the tutorial battle. The
 * order matters, as later steps read the mode, the player's side and the loaded models that
 * earlier ones have set.
 */
using System.Globalization;
using Qel.Shared.Constants.BattleDef;

namespace Qel.Client.App;

/// <summary>From the hand-over to the first cycle.</summary>
public sealed partial class GameSequence
{
    /// <summary>
    /// Counted only after the opening is over; then a text tells the player why he still waits.
    /// </summary>
    private const float SecondsWithoutWord = 1;

    /// <summary>A battle is offered to spectators so long before it begins.</summary>
    private const float SecondsBeforeWatching = 10;

    /// <summary>
    /// True for each mode but Normal, so for Watching as well as Replay.
    /// </summary>
    private static bool IsOnlyShown => GameManager.Instance.GameMode != GAME_MODE.Normal;

    /// <summary>
    /// Sets up ServerMediator.Current, which the rest of the sequence reads. Without a bridge in
    /// the temporary object, it creates a normal Masters battle of the kind Vs_Pvc and waits for
    /// its Init.
    /// </summary>
    private static IEnumerator TakeBattle()
    {
        var sequence = SequenceManager.Instance;
        if (sequence.GetTemporaryObject<BattleBridge>() is { } bridge)
        {
            ServerMediator.Instance.InterfaceObject = bridge.ServerMediator;
            GdprManager.SetCrashReportExtraData(BattleIdKey, ServerMediator.Current.GetBattleId().ToString(CultureInfo.InvariantCulture));
        }
        else
        {
            yield return ServerMediator.Instance.Create(GAME_MODE.Normal, VS_STATE.Vs_Pvc, BattleType.Masters).Init();
        }

        // The hand-over counts once: left in place, the same bridge would be found again the next
        // time a battle is taken.
        sequence.SetTemporaryObject<BattleBridge>(null);
    }

    private IEnumerator UpdateInit()
    {
        Platform.KeepAwake(true);
        yield return TakeBattle();
        var (mediator, game) = (ServerMediator.Current, GameManager.Instance);
        // Copied before Load, which already asks GameManager for the mode and the VsState.
        game.BattleType = mediator.BattleType;
        game.GameMode = mediator.GameMode;
        game.BattleMode = mediator.BattleMode;
        game.VsState = mediator.VaState;
        GameCamera.Enabled3DCamera = game.GameMode != GAME_MODE.Normal && GameSetting.BattleView == GameSetting.BattleViewMode.Popup;
        Tutorial.Initialize(mediator.TutorialIndex);
        BattleLogicManager.Instance.SetBattleMode(game.BattleMode, game.VsState);
        yield return Load(mediator);
        yield return Report(BattleTutorialManager.GetBattleStartTutorialStep(Tutorial.TutorialIndex), isSkipped: false);
        _stateMachine.Next(State.StartWait);
    }

    private static IEnumerator Load(ServerMediatorBase mediator)
    {
        // Only spectators of a battle that doesn't run locally wait here, for the full ten
        // seconds.
        if (GameManager.Instance.GameMode == GAME_MODE.Watching && !mediator.IsLocalBattle)
            yield return WaitForPlayers();
        yield return mediator.GetVsInfo();
        var my = mediator.GetPlayerType();
        // Set before the ground is built, as Ground.Init takes MyTeam, which follows from the
        // player type.
        GameManager.Instance.SetMyPlayerType(my);
        BattleLogicManager.Instance.SetMyPlayerType(my);
        BattleLogicManager.Instance.SetupPlayers(
            mediator.GetMapId(), EntryOf(PlayerType.PType_Home01), EntryOf(PlayerType.PType_Visitor01),
            mediator.GetComDeckID(), mediator.GetComDispositionCycle());

        yield return GameManager.Preload(mediator);
        // Comes after Preload, which has loaded the templates that the cards' units are built
        // from.
        GameManager.PreInstantiateAllUnits(mediator);
        if (BattleTutorialManager.IsPlaying())
            yield return BattleTutorialManager.Preload();
        // Counts the tower rows of this map for TeamType 0 alone: a map with two such rows gives
        // 2, in place of the default 3.
        GameManager.Instance.TowerMax = MasterdataManager.All<MstStageParameterRecord>()
            .Count(row => row.StageId == mediator.GetMapId() && row is { DataType: (int)StagePart.Tower, TeamType: 0 });
        yield return Ground.Instance.Init(GameManager.Instance.MyTeam, mediator.GetMapId());
        Gestures.Camera = GameCamera.Instance.Camera;
        Gestures.PickableLayers |= Layers.Mask(Ground.LayerName, BattleStage.DrawUnitLayer);
        BattleUiManager.Instance.Init(mediator.GetMapId());

        PlayerEntry EntryOf(PlayerType player)
        {
            // A player without data gets empty display data, so an entry is built for him all the
            // same.
            var display = mediator.GetPlayerData(player)?.DisplayData ?? new();
            // The server tells the level with which he fights.
            if (GameManager.Instance.VsState != VS_STATE.Vs_Pvc)
                display.Level = mediator.GetPlayerLevel(player);
            return new(
                display.UserName, (int)display.Level, mediator.GetCardList(player), mediator.GetNicePlayList(player),
                mediator.GetTowerData(player), mediator.GetTowerLandId(player));
        }
    }

    /// <summary>Says over the curtain why nothing comes yet.</summary>
    private static IEnumerator WaitForPlayers()
    {
        var notice = new Modeless { Anchor = Anchor.LowerCenter, Y = 14 }; // below the tip
        // One above the curtain's sorting order, or the notice would be hidden behind it.
        var canvas = new Canvas { SortingOrder = NowLoading.Order + 1, With = [new OvCanvasScaler()], Children = [notice] };
        Scenes.Place(canvas.SceneObject);
        notice.Open(Message.Get(MstMessageEnum.BattleLiveWait), isClose: false);
        yield return Wait.Seconds(SecondsBeforeWatching);
        canvas.SceneObject.Destroy();
    }

    /// <summary>Opens the curtain, and begins when the other side is ready. Nobody misses the first cycles behind it.</summary>
    private IEnumerator UpdateStartWait()
    {
        Ground.Instance.PlayBattleBgm();
        var isOpened = false;
        // Runs beside this routine; only the callback tells that the stage has been shown.
        StartRoutine(BattleOpening.ShowStage(() => isOpened = true));
        DrawLayerManager.Fit(isBattle: true);
        NowLoading.WaitOpen = false;
        BattleLogicManager.Instance.CopytoSnapShot();
        yield return Wait.Until(() => !NowLoading.IsLoading);
        yield return ServerMediator.Current.BattleStartBegin();
        // No server delays a replay or a lesson, so they wait for the end of the opening.
        if (GameManager.Instance.GameMode == GAME_MODE.Replay || BattleTutorialManager.IsPlaying())
            yield return Wait.Until(() => isOpened);

        var (isReady, isTold, waiting) = (false, false, 0f);
        // Started on its own instead of being yielded, so that the loop below can look for errors
        // and count the time in each frame while the server's answer is out.
        var start = StartRoutine(BattleStartEnd(() => isReady = true));
        while (!isReady)
        {
            if (GameErrorManager.Instance.Error != GameErrorManager.ErrorType.None)
            {
                // Ends the wait for the server too, so its callback can't report a start after the
                // error.
                start?.Stop();
                Audio.Bgm.Stop(fade: false);
                _stateMachine.Next(State.Error);
                yield break;
            }

            // Stays 0 until the opening is over. With frames of 0.5 seconds it then goes 0.5, 1.0,
            // 1.5, and the third frame shows the text, as 1.0 isn't above the limit.
            waiting += isOpened ? Time.Delta : 0;
            if (waiting > SecondsWithoutWord && !isTold)
            {
                isTold = true;
                BattleUiManager.Instance.SetIntoText(
                    Message.Get(IsOnlyShown ? MstMessageEnum.BattleLiveWait : MstMessageEnum.WaitNextScene), default);
            }

            yield return null;
        }

        BattleUiManager.Instance.SetActiveIntoText(false);
        StartRoutine(BattleOpening.Begin());
        _stateMachine.Next(BattleTutorialManager.IsPlaying() ? State.BattleTutorial : State.Battle);
    }

    private static IEnumerator BattleStartEnd(Action callback)
    {
        yield return ServerMediator.Current.BattleStartEnd();
        callback();
    }
}
