using System.Text;

namespace Qel.Simulation;

/// <summary>
/// The entry points of the battle simulation. All state of a battle lies in the work memory that the caller owns; the
/// same orders at the same cycles always give the same bytes. Master and result addresses are not used.
/// </summary>
public static unsafe class DavarudEdOreZodiru
{
    /// <summary>Battles that were computed by other rules would end differently now.</summary>
    public const int RuleVersion = KeptState.CurrentRules;

    private static delegate* unmanaged<byte*, void> _log;

    public static int OvBtl_GetWorkSize() => sizeof(GameMngWork) + KeptState.Size;

    public static void OvBtl_SetMaster(nint workPtr, nint masterPtr)
    {
        var kept = Battle.KeptStateOf((GameMngWork*)workPtr);
        kept->Tables = 0;
        try
        {
            kept->Tables = PreparedTables.Prepare(new(masterPtr));
        }
        catch (InvalidDataException e)
        {
            Log(e.Message);
        }
    }

    public static int OvBtl_PlayerEntry1vs1(
        nint workPtr, nint masterDataPtr, int mapID, int gridRate, nint homePlayerPtr, nint visitorPlayerPtr, int btlType,
        long ruleID, long subjugationDetailsID) =>
        (int)Entry.Enter(
            (GameMngWork*)workPtr, mapID, (int)ruleID, (byte)btlType, (uint)subjugationDetailsID,
            (UserEntryData*)homePlayerPtr, (UserEntryData*)visitorPlayerPtr);

    public static int OvBtl_UpdateGame(
        nint workPtr, nint masterDataPtr, nint resultPtr, float deltaTime, int debugFlag, bool debugEnable)
    {
        Cycle.Run(workPtr, debugEnable ? (uint)debugFlag : 0);
        return 0;
    }

    /// <summary>Ends the stop: the next update computes the battle's next cycle.</summary>
    public static int OvBtl_PauseRelease(nint workPtr, ushort totalCycleNo, ushort cycleNo)
    {
        if (!Battle.TryOpen(workPtr, null, out var battle) || !Clock.IsStopped(battle))
            return (int)OrderResult.WrongState;
        battle.Game->Set(GAME_FLAG.GameFlag_PauseRelease, true);
        return 0;
    }

    /// <summary>A card at a grid cell, in a battle without a server.</summary>
    public static int OvBtl_DispositionForLocal(
        nint workPtr, nint masterDataPtr, int playertype, int registID, int cardID, int x, int z)
    {
        var result = Open(workPtr, playertype, out var battle, out var team);
        return (int)(result == OrderResult.Accepted ? Placement.AtCell(battle, team, registID, cardID, x, z) : result);
    }

    /// <summary>A card, or one unit of it, as the server ordered.</summary>
    public static int OvBtl_Disposition(
        nint workPtr, nint masterDataPtr, int playertype, int registID, int unitNo, int cardID, int unitID, float x, float z,
        ushort cardGridX, ushort cardGridZ)
    {
        var result = Open(workPtr, playertype, out var battle, out var team);
        if (result != OrderResult.Accepted)
            return (int)result;
        if (!float.IsFinite(x) || !float.IsFinite(z))
            return (int)OrderResult.NoPlace;
        return (int)Placement.FromServer(
            battle, team, registID, unitNo, cardID, unitID, new() { x = x, z = z }, cardGridX, cardGridZ);
    }

    /// <summary>A draw of a unit along a line, whose points count from the unit.</summary>
    public static int OvBtl_RegistDrawDirectExec(
        nint workPtr, nint masterDataPtr, int playerType, int registerID, int unitNo, int lintPointNum, nint linebuf_ptr)
    {
        var result = Open(workPtr, playerType, out var battle, out var team);
        return (int)(result == OrderResult.Accepted
            ? DrawOrders.Take(battle, team, registerID, unitNo, Line(linebuf_ptr, lintPointNum))
            : result);
    }

    /// <summary>The next link of a chained draw, whose points count from the bullet of the link before.</summary>
    public static int OvBtl_RegistDrawDirectFromDrawExec(
        nint workPtr, nint masterDataPtr, int playerType, int registerID, int orgRegisterID, int lintPointNum, nint linebuf_ptr)
    {
        var result = Open(workPtr, playerType, out var battle, out var team);
        return (int)(result == OrderResult.Accepted
            ? DrawOrders.Continue(battle, team, registerID, orgRegisterID, Line(linebuf_ptr, lintPointNum))
            : result);
    }

    /// <summary>How many minions the tower's next wave brings.</summary>
    public static void OvBtl_GetTowerExcreteMinionNum(nint workPtr, nint masterDataPtr, int playerType, int towerNo, nint numPtr) =>
        *(int*)numPtr = FindTower(workPtr, towerNo, out _, out var tower) ? tower->towerParam.minionNum : 0;

    /// <summary>Where they will appear.</summary>
    public static void OvBtl_GetTowerExcreteMinionPos(
        nint workPtr, nint masterDataPtr, int playerType, int towerNo, nint potPtr, int num)
    {
        if (!FindTower(workPtr, towerNo, out var battle, out var tower))
            return;
        for (var i = 0; i < Math.Min(num, tower->towerParam.minionNum); i++)
            ((PointData*)potPtr)[i] = Towers.MinionPlace(battle, tower, i);
    }

    /// <summary>Present speed of the tower's wave timer.</summary>
    public static float OvBtl_GetTowerExcreteMinionIntervalRate(nint workPtr, nint masterDataPtr, int playerType, int towerNo) =>
        FindTower(workPtr, towerNo, out var battle, out var tower) ? Towers.WaveSpeed(battle, tower) : 0;

    /// <summary>A tower without HP falls in the next cycle.</summary>
    public static void OvBtl_SetTowerHp(nint workPtr, nint masterDataPtr, int playerType, int towerNo, float hp)
    {
        if (!FindTower(workPtr, towerNo, out _, out var tower) || !tower->enable || float.IsNaN(hp))
            return;
        tower->hp = Math.Clamp(hp, 0, tower->towerParam.hpMax);
        tower->Set(TowerFlagType.TowerFlag_ForceHpSet, true);
    }

    public static void OvBtl_TowerExcreteForceStart(nint workPtr, nint masterDataPtr) =>
        Battle.KeptStateOf((GameMngWork*)workPtr)->WavesAreOff = false;

    public static void OvBtl_TowerExcreteForceStop(nint workPtr, nint masterDataPtr) =>
        Battle.KeptStateOf((GameMngWork*)workPtr)->WavesAreOff = true;

    /// <summary>Gives a player eight other cards.</summary>
    public static void OvBtl_ForceResetDeck(nint workPtr, int playerType, nint cards)
    {
        if (Open(workPtr, playerType, out var battle, out var team) == OrderResult.Accepted)
            Hand.Replace(battle, team, (ushort*)cards);
    }

    /// <summary>Lets a CPU player take over the visitor's side.</summary>
    public static int OvBtl_SwitchVsCpu(nint workPtr)
    {
        if (!Battle.TryOpen(workPtr, null, out var battle))
            return (int)OrderResult.WrongState;
        battle.Game->vsState = VS_STATE.Vs_Pvc;
        CpuPlayer.TakeOver(battle, 1);
        return 0;
    }

    /// <summary>Takes a function that is given lines of text, ended by a zero byte; null for none.</summary>
    public static void OvBtl_SetLogDelegate(nint func) => _log = (delegate* unmanaged<byte*, void>)func;

    /// <summary>Nothing to let go of: a battle ends with its memory.</summary>
    public static int OvBtl_Destroy() => 0;

    public static int OvBtl_GetLogicMasterVersion(nint workPtr) => OvBtl_GetMasterVersion(workPtr);

    public static int OvBtl_GetMasterVersion(nint workPtr) =>
        PreparedTables.Find((int)Battle.KeptStateOf((GameMngWork*)workPtr)->Tables)?.Version ?? 0;

    private static ReadOnlySpan<PointData> Line(nint points, int count) => new((PointData*)points, Math.Max(count, 0));

    private static OrderResult Open(nint work, int playerType, out Battle battle, out int team)
    {
        team = playerType / 2;
        if (!Battle.TryOpen(work, null, out battle) || battle.IsDecided)
            return OrderResult.WrongState;
        return playerType is 0 or 2 ? OrderResult.Accepted : OrderResult.UnknownPlayer;
    }

    private static bool FindTower(nint work, int number, out Battle battle, out MinionBaseWork* tower)
    {
        tower = null;
        var actor = Towers.Find(number);
        if (!Battle.TryOpen(work, null, out battle) || !actor.Exists)
            return false;
        tower = battle.Tower(actor);
        return tower->uniqueID == number;
    }

    private static void Log(string line)
    {
        if (_log == null)
            return;
        fixed (byte* text = Encoding.UTF8.GetBytes(line + '\0'))
            _log(text);
    }
}
