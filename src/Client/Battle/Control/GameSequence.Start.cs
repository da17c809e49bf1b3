using Qel.Shared.Constants.BattleDef;

namespace Qel.Client.App;

/// <summary>From the hand-over to the first cycle.</summary>
public sealed partial class GameSequence
{
    private const float SecondsWithoutWord = 1;

    private static IEnumerator TakeBattle()
    {
        var sequence = SequenceManager.Instance;
        if (sequence.GetTemporaryObject<BattleBridge>() is { } bridge)
            ServerMediator.Instance.InterfaceObject = bridge.ServerMediator;
        else
            yield return ServerMediator.Instance.Create(GAME_MODE.Normal, VS_STATE.Vs_Pvc, BattleType.Masters).Init();

        sequence.SetTemporaryObject<BattleBridge>(null);
    }

    private IEnumerator UpdateInit()
    {
        yield return TakeBattle();
        var (mediator, game) = (ServerMediator.Current, GameManager.Instance);
        game.BattleType = mediator.BattleType;
        game.GameMode = mediator.GameMode;
        game.BattleMode = mediator.BattleMode;
        game.VsState = mediator.VaState;
        GameCamera.Enabled3DCamera = game.GameMode != GAME_MODE.Normal && GameSetting.BattleView == GameSetting.BattleViewMode.Popup;
        BattleLogicManager.Instance.SetBattleMode(game.BattleMode, game.VsState);
        yield return Load(mediator);
        _stateMachine.Next(State.StartWait);
    }

    private static IEnumerator Load(ServerMediatorBase mediator)
    {
        yield return mediator.GetVsInfo();
        var my = mediator.GetPlayerType();
        GameManager.Instance.SetMyPlayerType(my);
        BattleLogicManager.Instance.SetMyPlayerType(my);
        BattleLogicManager.Instance.SetupPlayers(
            mediator.GetMapId(), EntryOf(PlayerType.PType_Home01), EntryOf(PlayerType.PType_Visitor01),
            mediator.GetComDeckID(), mediator.GetComDispositionCycle());

        yield return GameManager.Preload(mediator);
        GameManager.PreInstantiateAllUnits(mediator);
        GameManager.Instance.TowerMax = BattleMaster.All<MstStageParameterRecord>()
            .Count(row => row.StageId == mediator.GetMapId() && row is { DataType: (int)StagePart.Tower, TeamType: 0 });
        yield return Ground.Instance.Init(GameManager.Instance.MyTeam, mediator.GetMapId());
        Gestures.Camera = GameCamera.Instance.Camera;
        Gestures.PickableLayers |= Layers.Mask(Ground.LayerName, BattleStage.DrawUnitLayer);
        BattleUiManager.Instance.Init(mediator.GetMapId());

        PlayerEntry EntryOf(PlayerType player)
        {
            var display = mediator.GetPlayerData(player)?.DisplayData;
            var level = GameManager.Instance.VsState == VS_STATE.Vs_Pvc ? display?.Level ?? 1 : mediator.GetPlayerLevel(player);
            return new(
                display?.UserName, (int)level, mediator.GetCardList(player), mediator.GetNicePlayList(player),
                mediator.GetTowerData(player), mediator.GetTowerLandId(player));
        }
    }

    /// <summary>Opens the curtain, and begins when the other side is ready.</summary>
    private IEnumerator UpdateStartWait()
    {
        Ground.Instance.PlayBattleBgm();
        StartRoutine(BattleOpening.ShowStage());
        DrawLayerManager.Fit(isBattle: true);
        NowLoading.WaitOpen = false;
        BattleLogicManager.Instance.CopytoSnapShot();
        yield return ServerMediator.Current.BattleStartBegin();
        while (NowLoading.IsLoading)
            yield return null;

        var waiting = 0f;
        var isReady = false;
        var start = StartRoutine(BattleStartEnd(() => isReady = true));
        for (; !isReady; waiting += Time.Delta)
        {
            if (GameErrorManager.Instance.Error != GameErrorManager.ErrorType.None)
            {
                start?.Stop();
                Audio.Bgm.Stop(fade: false);
                _stateMachine.Next(State.Error);
                yield break;
            }

            if (waiting > SecondsWithoutWord)
                BattleUiManager.Instance.SetIntoText(Message.Get(MstMessageEnum.WaitNextScene), default);
            yield return null;
        }

        BattleUiManager.Instance.SetActiveIntoText(false);
        StartRoutine(BattleOpening.Begin());
        _stateMachine.Next(State.Battle);
    }

    private static IEnumerator BattleStartEnd(Action callback)
    {
        yield return ServerMediator.Current.BattleStartEnd();
        callback();
    }
}
