namespace Qel.Client.App;

/// <summary>
/// A command that changes the battle in one cycle. It stays in the mediator's list for the whole battle, because a
/// re-run of the simulation applies it again.
/// </summary>
public abstract class ServerOrder(ushort seqNo, int updateCount, int totalCount)
{
    /// <summary>Success and Failed tell what became of it in the latest run.</summary>
    public enum OrderState
    {
        Wait,
        Doing,
        Success,
        Failed,
    }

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
