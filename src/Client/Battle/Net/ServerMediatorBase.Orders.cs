namespace Qel.Client.App;

public abstract partial class ServerMediatorBase
{
    private readonly List<ServerOrder> _orderlist = [];

    /// <summary>All orders of the battle in the order of their arrival.</summary>
    public IReadOnlyList<ServerOrder> OrderList => _orderlist;

    /// <summary>How far the server's battle is at least. It tells that also while nobody gives orders.</summary>
    public int ServerCycle { get; private set; }

    public void NoteServerCycle(int cycle) => ServerCycle = Math.Max(ServerCycle, cycle);

    public void RecvServerOrder(ServerOrder order) => _orderlist.Add(order);

    public void ClearOrderList() => _orderlist.Clear();

    /// <summary>The waiting orders of a cycle, in the order in which they apply.</summary>
    public IReadOnlyList<ServerOrder> GetOrderListCurrent(int counter) => Waiting(order => order.TotalCount == counter);

    /// <summary>The waiting orders that have come too late for a cycle.</summary>
    public IReadOnlyList<ServerOrder> GetOrderListPast(int counter) => Waiting(order => order.TotalCount < counter);

    /// <summary>Lets all orders from a cycle on be applied again.</summary>
    public void SetOrderStateWait(int counter)
    {
        foreach (var order in _orderlist.Where(order => order.TotalCount >= counter))
            order.State = ServerOrder.OrderState.Wait;
    }

    /// <summary>The last cycle for which an order is known; 0 without orders.</summary>
    public int GetMaxTotalCountForOrder()
    {
        var last = 0;
        foreach (var order in _orderlist)
            last = Math.Max(last, order.TotalCount);
        return last;
    }

    private List<ServerOrder> Waiting(Func<ServerOrder, bool> isWanted)
    {
        var orders = new List<ServerOrder>();
        foreach (var order in _orderlist)
        {
            if (order.State == ServerOrder.OrderState.Wait && isWanted(order))
                orders.Add(order);
        }

        return orders.Count < 2 ? orders : [.. orders.OrderBy(order => order.SeqNo)];
    }
}
