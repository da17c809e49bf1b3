namespace Qel.Client.App;

/// <summary>Asks something of the simulation for all who are in the battle. No server does that.</summary>
public sealed class ServerOrderDebugFlagEntry(ushort seqNo, int updateCount, int totalCount)
    : ServerOrder(OrderType.DebugFlag, seqNo, updateCount, totalCount)
{
    public required uint DebugFlag { get; init; }

    public override int RegistLogic()
    {
        BattleLogicManager.Instance.DebugFlag = (int)DebugFlag;
        return 0;
    }
}
