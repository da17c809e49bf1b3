using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Qel.Client.App;

/// <summary>
/// Drives the battle simulation: it owns the work memory, computes the cycles that are due, applies their orders, keeps
/// the views in step, and runs the battle anew when an order comes too late.
/// </summary>
public sealed partial class BattleLogicManager : SingletonBehaviour<BattleLogicManager>
{
    /// <summary>Battle seconds of a cycle, whatever the speed.</summary>
    public const float IntervalTime = GlobalConstants.LOGIC_INTERVAL_TIME;

    private readonly byte[] _workBuf = Allocate();
    private readonly BattleStates _states;
    private readonly BattleViews _views;

    public BattleLogicManager() => (_states, _views) = (new BattleStates(_workBuf), new BattleViews(this));

    /// <summary>Where the work memory lies, for as long as this component lives.</summary>
    public nint WorkPtr => Marshal.UnsafeAddrOfPinnedArrayElement(_workBuf, 0);

    /// <summary>The state of the battle, as the simulation keeps it.</summary>
    public ref GameMngWork Work => ref Unsafe.As<byte, GameMngWork>(ref _workBuf[0]);

    /// <summary>The whole cycle that comes next, stops included: orders are dated by it.</summary>
    public int TotalCounter { get; private set; }

    /// <summary>The same as the battle's clock counts.</summary>
    public int UpdateCounter { get; private set; }

    /// <summary>Battle seconds so far.</summary>
    public float LateTime { get; private set; }

    /// <summary>The simulation has stopped the battle for a while.</summary>
    public bool InternalStop { get; private set; }

    public PlayerType MyPlayerType { get; private set; }

    /// <summary>What developers and tutorials ask of the simulation; bit n is DEBUG_FLAG_TYPE member n.</summary>
    public int DebugFlag { get; set; }

    /// <summary>Tells the simulation what kind of battle comes. Before the players enter.</summary>
    public void SetBattleMode(BATTLE_MODE mode, VS_STATE vsState) => (Work.mode, Work.vsState) = (mode, vsState);

    public void SetMyPlayerType(PlayerType type) => MyPlayerType = type;

    public void SetDebugFlag(DEBUG_FLAG_TYPE type, bool flag)
    {
        var mask = 1 << (int)type;
        DebugFlag = flag ? DebugFlag | mask : DebugFlag & ~mask;
    }

    public bool CheckDebugFlag(DEBUG_FLAG_TYPE type) => (DebugFlag >> (int)type & 1) != 0;

    /// <summary>Keeps the state before the first cycle, from which re-runs start.</summary>
    public void CopytoSnapShot() => _states.Begin(TotalCounter);

    /// <summary>
    /// Enters both players; the computer can only play the visitor. The master data must be there already.
    /// </summary>
    public void SetupPlayers(long mapId, PlayerEntry home, PlayerEntry visitor, long comDeckId, int comDispositionCycle)
    {
        var visitorEntry = visitor.Pack();
        visitorEntry.isCpu = GameManager.Instance.VsState == VS_STATE.Vs_Pvc;
        visitorEntry.comDeckID = (uint)comDeckId;
        visitorEntry.comDispositionCycle = (short)comDispositionCycle;

        var mediator = ServerMediator.Current;
        var result = NativePlugin.MatchingEntry(
            WorkPtr, (int)mapId, home.Pack(), visitorEntry, (int)mediator.BattleType,
            mediator.GetModeRuleId(), mediator.GetRaidDetailsId());
        if (result != 0)
            throw new InvalidDataException($"The simulation refuses the players or stage {mapId} ({result}).");
    }

    // What changes a battle from outside. The answers are those of the simulation: 0 means accepted.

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
            LogOrder(order);
        }
    }

    private static void FinishRequest(PlayerType player, RegistDrawInfo draw)
    {
        if (player == GameManager.Instance.MyPlayerType)
            ServerMediator.Current.SetDirectExecDrawStatus(draw.UnitNo, draw.RegistId);
    }

    /// <summary>Zeroes at a fixed address; the simulation wants a few bytes more than it asks for.</summary>
    private static byte[] Allocate() => GC.AllocateArray<byte>(NativePlugin.GetWorkSize() + 16, pinned: true);
}
