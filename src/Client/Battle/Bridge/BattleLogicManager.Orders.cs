namespace Qel.Client.App;

/// <summary>All that changes a battle from outside. The answers are those of the simulation: 0 means accepted.</summary>
public sealed partial class BattleLogicManager
{
    /// <summary>A card at a grid cell, in a battle without a server.</summary>
    public int LogicRegistDisposition(PlayerType player, int registId, MstCardEnum card, int x, int z) =>
        NativePlugin.RegistDispositionForLocal(WorkPtr, player, registId, card, x, z);

    /// <summary>A card, or one unit of it, as a server has decided.</summary>
    public int LogicRegistDisposition(
        PlayerType player, int registId, int unitNo, MstCardEnum card, int unitId, float x, float z,
        ushort cardGridX, ushort cardGridZ) =>
        NativePlugin.RegistDisposition(WorkPtr, player, registId, unitNo, card, unitId, x, z, cardGridX, cardGridZ);

    // Draws in two steps only change what the client knows about its own requests.
    public int LogicRegistDraw(PlayerType player, RegistDrawInfo draw)
    {
        if (player == GameManager.Instance.MyPlayerType)
            ServerMediator.Current.SetRegistDrawStatus(draw.UnitNo, draw.RegistId);
        return 0;
    }

    public int LogicUnregistDraw(PlayerType player, RegistDrawInfo draw)
    {
        if (player == GameManager.Instance.MyPlayerType)
            ServerMediator.Current.SetUnRegistDrawStatus(draw.UnitNo, draw.RegistId);
        return 0;
    }

    public int LogicRegistDrawExec(PlayerType player, RegistDrawInfo draw)
    {
        if (player == GameManager.Instance.MyPlayerType)
            ServerMediator.Current.SetExecDrawStatus(draw.UnitNo, draw.RegistId);
        return 0;
    }

    public int LogicRegistDrawDirectExec(PlayerType player, RegistDrawInfo draw)
    {
        FinishRequest(player, draw);
        return NativePlugin.RegistDrawDirectExec(WorkPtr, player, draw.RegistId, draw.UnitNo, draw.LinePoint);
    }

    public int LogicRegistDrawDirectFromDrawExec(PlayerType player, RegistDrawInfo draw)
    {
        FinishRequest(player, draw);
        return NativePlugin.RegistDrawDirectFromDrawExec(WorkPtr, player, draw.RegistId, draw.UnitNo, draw.LinePoint);
    }

    public void PauseRelease(int totalCycleNo, int cycleNo) =>
        NativePlugin.PauseRelease(WorkPtr, (ushort)totalCycleNo, (ushort)cycleNo);

    public void LogicSetTowerHp(PlayerType player, int towerNo, float hp) =>
        NativePlugin.SetTowerHp(WorkPtr, player, towerNo, hp);

    public void LogicTowerExcreteStart() => NativePlugin.TowerExcreteStart(WorkPtr);

    public void LogicTowerExcreteStop() => NativePlugin.TowerExcreteStp(WorkPtr);

    /// <summary>Gives a player the first eight cards of a list.</summary>
    public void ResetDeck(IReadOnlyList<MstCardEnum> cards, PlayerType player) =>
        NativePlugin.ForceResetDeck(WorkPtr, cards, player);

    /// <summary>Applies the orders that are due in the coming cycle.</summary>
    private void CheckServerOrder()
    {
        foreach (var order in ServerMediator.Current.GetOrderListCurrent(TotalCounter))
        {
            order.State = order.RegistLogic() == 0
                ? ServerOrder.OrderState.Success
                : ServerOrder.OrderState.Failed;
        }
    }

    private static void FinishRequest(PlayerType player, RegistDrawInfo draw)
    {
        if (player == GameManager.Instance.MyPlayerType)
            ServerMediator.Current.SetDirectExecDrawStatus(draw.UnitNo, draw.RegistId);
    }
}
