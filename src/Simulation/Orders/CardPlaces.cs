namespace Qel.Simulation;

/// <summary>Where cards stand, for those who pass orders on.</summary>
public static unsafe class CardPlaces
{
    /// <summary>The middle of a card at a grid cell, or nothing for an unknown card or a cell off the field.</summary>
    public static PointData? CentreOf(nint work, PlayerType player, int cardId, int x, int z)
    {
        if (!Battle.TryOpen(work, null, out var battle) || battle.Master.Cards[cardId] is not { } card)
            return null;
        if ((uint)x > battle.Kept->MapWidth || (uint)z > battle.Kept->MapHeight)
            return null;
        return OpenCells.Centre(battle, (int)player / 2, OpenCells.FootprintOf(battle, card), x, z);
    }
}
