namespace Qel.Client.App;

/// <summary>Waits for a time, for cycles of the battle, or for its end.</summary>
public sealed class BattleTutorialCommandWait : BattleTutorialCommandBase
{
    private WaitCondition _condition;
    private float _sec;
    private float _timer;
    private int _count;

    public enum WaitCondition
    {
        Timer,
        UpdateCount,
        ToUpdateCount,
        BattleEnd,
    }

    /// <summary>The last tower has fallen in full.</summary>
    private static bool IsBattleOver => Logic.IsEnd && !GameManager.Instance.ExistDeadTower();

    public override void InitMst(int index)
    {
        if (MasterdataManager.Get<MstBtltutCmdWaitRecord>(index) is not { } row)
            return;

        _condition = row.Type is >= 1 and <= 4 ? (WaitCondition)(row.Type - 1) : WaitCondition.Timer;
        _count = (int)row.Param + (_condition == WaitCondition.UpdateCount ? Logic.TotalCounter : 0);
        (_sec, IsOver) = (row.Param, false);
    }

    public override void Update()
    {
        if (_condition is WaitCondition.UpdateCount or WaitCondition.ToUpdateCount)
        {
            if (Logic.Pause)
                WaitForPlayer();
            IsOver = Logic.TotalCounter >= _count || IsBattleOver;
            return;
        }

        if (_condition == WaitCondition.BattleEnd && !IsBattleOver)
            return;

        _timer += Time.Delta;
        IsOver = _timer >= _sec;
        if (IsOver && _condition == WaitCondition.BattleEnd)
            GameManager.Instance.ExitBattle();
    }

    /// <summary>No cycle comes while time stands, so it is his turn: his card or line sets the battle going.</summary>
    private static void WaitForPlayer()
    {
        PlayerManager.Instance.UpdateBattle(Time.Delta);
        Manager.HidePopups(PlayerManager.Instance.IsCardSelect());
        Logic.Pause = ServerMediator.Current.GetMaxTotalCountForOrder() < Logic.TotalCounter;
    }
}
