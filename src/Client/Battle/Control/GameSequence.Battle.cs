namespace Qel.Client.App;

/// <summary>The running battle.</summary>
public sealed partial class GameSequence
{
    /// <summary>Without network the end of an online battle waits so long, in seconds.</summary>
    private const float OfflineAllowance = 10;

    /// <summary>Late orders may still change the result.</summary>
    private const float OnlineEndWait = 1.5f;

    private float _offlineTime;
    private bool _offlined;
    private float _endWaitTime;

    /// <summary>The connection stands again, and the battle has been brought up to date.</summary>
    public void ReconnectInit() => (_offlineTime, _offlined) = (OfflineAllowance, false);

    private static void BeginBattle()
    {
        GameManager.Instance.ClearList();
        GameManager.Instance.InitBattleBookKeepData();
        BattleUiManager.Instance.EnterBattle();
        BattleLogicManager.Instance.StartBattle();
        UnitDrawCtrl.InitStaticParam();
    }

    private void EnterBattle()
    {
        BeginBattle();
        // After a reconnect the numbers of the player's draws go on where they were.
        if (ServerMediator.IsReconnect)
            ServerMediator.Current.RecalcRegistId();
        ReconnectInit();
    }

    /// <summary>Once a frame.</summary>
    private void UpdateBattle()
    {
        if (GameErrorManager.Instance.Error != GameErrorManager.ErrorType.None)
        {
            _stateMachine.Next(State.Error);
            return;
        }

        DriveBattle();
        if (IsOver())
            _stateMachine.Next(State.BattleEnd);
    }

    private static void DriveBattle()
    {
        var hadCycle = BattleLogicManager.Instance.UpdateLogic();
        BattleUiManager.Instance.UpdateBattleUi(hadCycle);
        UnitAudio.Instance.ClearSeList();
        GameManager.Instance.UpdateObject();
    }

    /// <summary>There is a result, no tower is still falling, and an online battle has waited for late orders.</summary>
    private bool IsOver()
    {
        if (!BattleLogicManager.Instance.IsEnd)
        {
            _endWaitTime = 0;
            // Only the server ends a stop: without it the battle would stand for ever.
            if (BattleLogicManager.Instance.InternalStop && !ServerMediator.Current.IsLocalBattle)
                CheckConnection();
            return false;
        }

        _endWaitTime += Time.Delta;
        return !GameManager.Instance.ExistDeadTower()
            && (ServerMediator.Current.IsLocalBattle || (_endWaitTime > OnlineEndWait && CheckConnection()));
    }

    /// <summary>
    /// False once the network or the server was lost. Only a new connection leads on then, as this client alone can't tell the
    /// end; without one the battle soon fails.
    /// </summary>
    private bool CheckConnection()
    {
        if (Native.Device.IsConnectNetwork && ServerMediator.Current.IsConnected)
            return !_offlined;

        _offlined = true;
        _offlineTime -= Time.Delta;
        if (_offlineTime < 0)
            GameErrorManager.Instance.Error = GameErrorManager.ErrorType.OffLine;
        return false;
    }

    private void ExitBattle()
    {
        GameManager.Instance.ExitBattle();
        var (logic, book) = (BattleLogicManager.Instance, GameManager.Instance.BattleBookKeepData);
        ServerMediator.Current.Describe(book);
        (book.RedoCount, book.RewindTotalCycleno) = logic.Rewinds;
        book.RedoRewindCount = book.RedoCount;
        (book.RedoJumpCount, book.JumpTotalCycleno) = logic.Jumps;
        Audio.Bgm.Stop(fade: false);
    }
}
