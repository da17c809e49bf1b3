namespace Qel.Simulation;

/// <summary>
/// The end of a unit in three steps, as the client needs them to show it: a while dead but present, then gone with its
/// number still in the slot, then a free slot.
/// </summary>
internal static unsafe class Deaths
{
    private const float UsualTime = 0.5f;
    private const float BuildingTime = 0.3f;
    private const float SuddenTime = 0.1f;
    private const float NumberStays = 0.2f;

    public static void Kill(in Battle battle, UnitBaseWork* unit)
    {
        var isBuilding = unit->Has(UnitFlagType.UnitFlag_Building);
        var isSudden = unit->Has(UnitFlagType.UnitFlag_RushDead) || unit->Has(UnitFlagType.UnitFlag_Suicide);
        Draws.Interrupt(battle, unit);
        unit->state = UnitState.UnitState_Dead;

        // What its death lets go off comes with the next turn of the carried abilities.
        unit->reserveState = UnitState.UnitState_Dead;
        unit->hp = 0;
        unit->timer = isSudden ? SuddenTime : isBuilding ? BuildingTime : UsualTime;
        unit->reserveMove = default;
        unit->Clear(UnitFlagType.UnitFlag_OnAttack);
        battle.Kept->CellsChanged |= isBuilding;
        Bookkeeping.Died(battle, unit);
        Decision.UnitFell(battle, unit);
    }

    /// <summary>Lets a cycle of a dead unit's time pass; true when its slot is free again.</summary>
    public static bool IsOver(UnitBaseWork* unit)
    {
        if (!unit->IsDead() || !Cycles.Ends(ref unit->timer))
            return false;
        if (unit->enable)
        {
            (unit->enable, unit->timer) = (false, NumberStays);
            return false;
        }
        *unit = default;
        return true;
    }
}
