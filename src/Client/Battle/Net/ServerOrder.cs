namespace Qel.Client.App;

/// <summary>
/// A command that changes the battle in one cycle. It stays in the mediator's list for the whole battle, because a
/// re-run of the simulation applies it again.
/// </summary>
public abstract class ServerOrder(ServerOrder.OrderType type, ushort seqNo, int updateCount, int totalCount)
{
    /// <summary>Drawn lines come in one step or in two, and can go on where another ends. Restart ends the battle's stop.</summary>
    public enum OrderType
    {
        UnitSpawn,
        RegistDraw,
        UnregistDraw,
        DrawExec,
        DrawDirectExec,
        DrawDirectFromDrawExec,
        Stamp,
        AudienceStamp,
        Bet,
        DebugFlag,
        Restart,
    }

    /// <summary>Success and Failed tell what became of it in the latest run.</summary>
    public enum OrderState
    {
        Wait,
        Doing,
        Success,
        Failed,
    }

    public OrderType Type => type;

    /// <summary>Its place among the orders of its cycle.</summary>
    public ushort SeqNo => seqNo;

    /// <summary>The cycle as the battle's clock counts.</summary>
    public int UpdateCount => updateCount;

    /// <summary>The cycle in which it is applied, stops included.</summary>
    public int TotalCount => totalCount;

    public OrderState State { get; set; }

    /// <summary>Applies it; 0 when it was accepted.</summary>
    public abstract int RegistLogic();
}
