/*
 * Two orders that place a card by handing their values to
 * BattleLogicManager.LogicRegistDisposition. The first passes float positions, a unit and the
 * card's grid cell, the second only whole-number coordinates. In both, RegistLogic gives the
 * manager's result back unchanged, after telling the optional callback of a failure.
 */
namespace Qel.Client.App;

/// <summary>A card, or one unit of it, placed as the server has decided.</summary>
public sealed class ServerOrderUnitSpawn(ushort seqNo, int updateCount, int totalCount, Action? failed = null)
    : ServerOrder(OrderType.UnitSpawn, seqNo, updateCount, totalCount)
{
    public required PlayerType Playertype { get; init; }

    public required int RegistId { get; init; }

    /// <summary>
    /// Not required, as with UnitId and the positions: what the maker leaves out reaches the logic
    /// as 0.
    /// </summary>
    public int UnitNo { get; init; }

    public required MstCardEnum CardId { get; init; }

    /// <summary>0 for the whole card.</summary>
    public int UnitId { get; init; }

    public float X { get; init; }

    public float Z { get; init; }

    public ushort CardGridX { get; init; }

    public ushort CardGridZ { get; init; }

    public override int RegistLogic()
    {
        var result = BattleLogicManager.Instance.LogicRegistDisposition(
            Playertype, RegistId, UnitNo, CardId, UnitId, X, Z, CardGridX, CardGridZ);
        // Any result but 0 counts as a failure. The callback runs before the caller gets the
        // result, and again with each further failing call.
        if (result != 0)
            failed?.Invoke();
        return result;
    }
}

/// <summary>A card placed at a grid cell, in a battle without a server.</summary>
public sealed class ServerOrderUnitSpawnLocal(ushort seqNo, int updateCount, int totalCount, Action? failed = null)
    : ServerOrder(OrderType.UnitSpawn, seqNo, updateCount, totalCount)
{
    public required PlayerType Playertype { get; init; }

    public required int RegistId { get; init; }

    public required MstCardEnum CardId { get; init; }

    public int X { get; init; }

    public int Z { get; init; }

    public override int RegistLogic()
    {
        // The int coordinates choose the overload that takes neither a unit nor a separate grid
        // cell.
        var result = BattleLogicManager.Instance.LogicRegistDisposition(Playertype, RegistId, CardId, X, Z);
        if (result != 0)
            failed?.Invoke();
        return result;
    }
}
