/*
 * Passes calls on to the static functions of DavarudEdOreZodiru, which take plain numbers and
 * addresses. The class keeps no state: the caller holds the work memory, asks GetWorkSize how
 * large it must be, and hands its address to the other calls. Structs and lists are pinned, or
 * copied to the stack, just for the length of a call. Answers come back as return values or
 * through a buffer that the simulation fills in place.
 */
using Qel.Simulation;

namespace Qel.Client.App;

/// <summary>
/// The client's way into the battle simulation. Each call works on a battle's work memory, which lies at a fixed
/// address; 0 means accepted.
/// </summary>
public static unsafe partial class NativePlugin
{
    private const int GridRate = 3;

    /// <summary>Bytes of work memory that a battle needs.</summary>
    public static int GetWorkSize() => DavarudEdOreZodiru.OvBtl_GetWorkSize();

    public static void SetMaster(nint work, nint master) => DavarudEdOreZodiru.OvBtl_SetMaster(work, master);

    public static int MatchingEntry(
        nint work, int mapId, in UserEntryData home, in UserEntryData visitor, int battleType, long ruleId, long raidDetailsId)
    {
        // The addresses hold only inside this block, so the simulation has to read both entries
        // before the call returns.
        fixed (UserEntryData* homePtr = &home, visitorPtr = &visitor)
        {
            return DavarudEdOreZodiru.OvBtl_PlayerEntry1vs1(
                work, 0, mapId, GridRate, (nint)homePtr, (nint)visitorPtr, battleType, ruleId, raidDetailsId);
        }
    }

    /// <summary>Computes one cycle.</summary>
    public static int Update(nint work, float deltaTime, int debugFlag) =>
        DavarudEdOreZodiru.OvBtl_UpdateGame(work, 0, 0, deltaTime, debugFlag, debugEnable: true);

    public static void PauseRelease(nint work, ushort totalCycleNo, ushort cycleNo) =>
        _ = DavarudEdOreZodiru.OvBtl_PauseRelease(work, totalCycleNo, cycleNo);

    /// <summary>
    /// The place is in whole numbers here, while RegistDisposition takes fractions and the card
    /// grid values besides.
    /// </summary>
    public static int RegistDispositionForLocal(nint work, PlayerType player, int registId, MstCardEnum card, int x, int z) =>
        DavarudEdOreZodiru.OvBtl_DispositionForLocal(work, 0, (int)player, registId, (int)card, x, z);

    public static int RegistDisposition(
        nint work, PlayerType player, int registId, int unitNo, MstCardEnum card, int unitId, float x, float z,
        ushort cardGridX, ushort cardGridZ) =>
        DavarudEdOreZodiru.OvBtl_Disposition(
            work, 0, (int)player, registId, unitNo, (int)card, unitId, x, z, cardGridX, cardGridZ);

    public static int RegistDrawDirectExec(
        nint work, PlayerType player, int registerId, int unitNo, IReadOnlyList<Vector3> linePoint)
    {
        // OnGround gives one pair per point, so linePoint.Count fits the pinned array too. An
        // empty list becomes a null pointer with a count of 0.
        fixed (Vector2* line = OnGround(linePoint))
        {
            return DavarudEdOreZodiru.OvBtl_RegistDrawDirectExec(
                work, 0, (int)player, registerId, unitNo, linePoint.Count, (nint)line);
        }
    }

    /// <summary>The next link of a chained draw, known by the registration of the link before.</summary>
    public static int RegistDrawDirectFromDrawExec(
        nint work, PlayerType player, int registerId, int orgRegisterId, IReadOnlyList<Vector3> linePoint)
    {
        fixed (Vector2* line = OnGround(linePoint))
        {
            return DavarudEdOreZodiru.OvBtl_RegistDrawDirectFromDrawExec(
                work, 0, (int)player, registerId, orgRegisterId, linePoint.Count, (nint)line);
        }
    }

    public static int GetTowerExcreteMinionNum(nint work, PlayerType player, int towerNo)
    {
        // The simulation writes the number through this local's address; it stays 0 if nothing is
        // written.
        var count = 0;
        DavarudEdOreZodiru.OvBtl_GetTowerExcreteMinionNum(work, 0, (int)player, towerNo, (nint)(&count));
        return count;
    }

    public static Vector2[] GetTowerExcreteMinionPos(nint work, PlayerType player, int towerNo, int count)
    {
        // Places that the simulation doesn't write stay (0, 0). A count of 0 gives a null pointer,
        // and a negative one throws before the call.
        var places = new Vector2[count];
        fixed (Vector2* first = places)
            DavarudEdOreZodiru.OvBtl_GetTowerExcreteMinionPos(work, 0, (int)player, towerNo, (nint)first, count);
        return places;
    }

    public static float GetTowerExcreteMinionIntervalRate(nint work, PlayerType player, int towerNo) =>
        DavarudEdOreZodiru.OvBtl_GetTowerExcreteMinionIntervalRate(work, 0, (int)player, towerNo);

    public static void SetTowerHp(nint work, PlayerType player, int towerNo, float hp) =>
        DavarudEdOreZodiru.OvBtl_SetTowerHp(work, 0, (int)player, towerNo, hp);

    public static void TowerExcreteStart(nint work) => DavarudEdOreZodiru.OvBtl_TowerExcreteForceStart(work, 0);

    public static void TowerExcreteStp(nint work) => DavarudEdOreZodiru.OvBtl_TowerExcreteForceStop(work, 0);

    /// <summary>Gives a player the first eight cards of a list.</summary>
    public static void ForceResetDeck(nint work, IReadOnlyList<MstCardEnum> cards, PlayerType player)
    {
        // Stack memory doesn't move, so it needs no pinning, but it is gone once the method
        // returns.
        var ids = stackalloc ushort[GlobalConstants.DECKCARD_NUM];
        // A list with fewer than DECKCARD_NUM cards throws here, before the deck is touched, and
        // further cards are ignored. Ids have to fit into 16 bits.
        for (var i = 0; i < GlobalConstants.DECKCARD_NUM; i++)
            ids[i] = (ushort)cards[i];
        DavarudEdOreZodiru.OvBtl_ForceResetDeck(work, (int)player, (nint)ids);
    }

    /// <summary>
    /// Drops the height: (3, 5, 7) becomes (3, 7), so the second number of a pair is z.
    /// </summary>
    private static Vector2[] OnGround(IReadOnlyList<Vector3> line) => [.. line.Select(point => new Vector2(point.X, point.Z))];
}
