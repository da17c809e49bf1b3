using System.Collections;
using Qel.Client.Game;

namespace Qel.Client.App;

/// <summary>The running battle and its end.</summary>
public sealed partial class GameSequence
{
    private void EnterBattle()
    {
        GameManager.Instance.ClearList();
        GameManager.Instance.InitBattleBookKeepData();
        BattleUiManager.Instance.EnterBattle();
        BattleLogicManager.Instance.StartBattle();
        UnitDrawCtrl.InitStaticParam();
    }

    /// <summary>Once a frame.</summary>
    private void UpdateBattle()
    {
        if (GameErrorManager.Instance.Error != GameErrorManager.ErrorType.None)
        {
            _stateMachine.Next(State.Error);
            return;
        }

        var game = GameManager.Instance;
        var hadCycle = BattleLogicManager.Instance.UpdateLogic();
        UnitAudio.Instance.ClearSeList();
        game.UpdateObject();
        BattleUiManager.Instance.UpdateBattleUi(hadCycle);
        if (BattleLogicManager.Instance.IsEnd && !game.ExistDeadTower())
            _stateMachine.Next(State.BattleEnd);
    }

    private void ExitBattle() => GameManager.Instance.ExitBattle();

    private IEnumerator UpdateBattleEnd()
    {
        ServerMediator.Current.DisableReconnectCalc();
        yield return BattleUiManager.Instance.BattleEnd();
        _stateMachine.Next(State.Result);
    }

    private IEnumerator UpdateResult()
    {
        yield return ServerMediator.Current.BattleResult(GameManager.Instance.BattleBookKeepData);
        SequenceManager.Instance.LoadHome();
    }

    private IEnumerator UpdateError()
    {
        SequenceManager.Instance.LoadHome();
        yield break;
    }
}
