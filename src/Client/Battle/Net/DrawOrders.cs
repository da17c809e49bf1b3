namespace Qel.Client.App;

/// <summary>Base of the orders that concern a drawn line.</summary>
public abstract class DrawOrder(ServerOrder.OrderType type, ushort seqNo, int updateCount, int totalCount)
    : ServerOrder(type, seqNo, updateCount, totalCount)
{
    public required PlayerType Playertype { get; init; }

    public required RegistDrawInfo DrawInfo { get; init; }
}

/// <summary>First of two steps: announces a draw. The simulation hears of draws only when they are carried out.</summary>
public sealed class ServerOrderRegistDraw(ushort seqNo, int updateCount, int totalCount)
    : DrawOrder(OrderType.RegistDraw, seqNo, updateCount, totalCount)
{
    public override int RegistLogic() => BattleLogicManager.Instance.LogicRegistDraw(Playertype, DrawInfo);
}

/// <summary>Takes an announced draw back.</summary>
public sealed class ServerOrderUnregistDraw(ushort seqNo, int updateCount, int totalCount)
    : DrawOrder(OrderType.UnregistDraw, seqNo, updateCount, totalCount)
{
    public override int RegistLogic() => BattleLogicManager.Instance.LogicUnregistDraw(Playertype, DrawInfo);
}

/// <summary>Second of two steps.</summary>
public sealed class ServerOrderRegistDrawExec(ushort seqNo, int updateCount, int totalCount)
    : DrawOrder(OrderType.DrawExec, seqNo, updateCount, totalCount)
{
    public override int RegistLogic() => BattleLogicManager.Instance.LogicRegistDrawExec(Playertype, DrawInfo);
}

/// <summary>A draw carried out at once.</summary>
public sealed class ServerOrderRegistDrawDirectExec(ushort seqNo, int updateCount, int totalCount, Action? failed = null)
    : DrawOrder(OrderType.DrawDirectExec, seqNo, updateCount, totalCount)
{
    public override int RegistLogic()
    {
        var result = BattleLogicManager.Instance.LogicRegistDrawDirectExec(Playertype, DrawInfo);
        if (result != 0)
            failed?.Invoke();
        return result;
    }
}

/// <summary>The next link of a chain of draws, carried out at once.</summary>
public sealed class ServerOrderRegistDrawDirectFromDrawExec(ushort seqNo, int updateCount, int totalCount, Action? failed = null)
    : DrawOrder(OrderType.DrawDirectFromDrawExec, seqNo, updateCount, totalCount)
{
    public override int RegistLogic()
    {
        var result = BattleLogicManager.Instance.LogicRegistDrawDirectFromDrawExec(Playertype, DrawInfo);
        if (result != 0)
            failed?.Invoke();
        return result;
    }
}

/// <summary>The server's refusal of a draw. It never enters the list of orders.</summary>
public sealed class ServerOrderDrawRequestFailed(ushort seqNo, int updateCount, int totalCount)
    : DrawOrder(OrderType.DrawDirectExec, seqNo, updateCount, totalCount)
{
    public override int RegistLogic() => 1;
}
