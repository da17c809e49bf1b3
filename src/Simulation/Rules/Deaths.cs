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
        unit->state = UnitState.UnitState_Dead;
        unit->hp = 0;
        unit->timer = isSudden ? SuddenTime : isBuilding ? BuildingTime : UsualTime;
        unit->reserveMove = default;
        unit->Clear(UnitFlagType.UnitFlag_OnAttack);
        battle.Kept->CellsChanged |= isBuilding;
        Bookkeeping.Died(battle, unit);
    }

    public static void Pass(in Battle battle)
    {
        foreach (var actor in battle.Field->UsedUnits)
        {
            var unit = battle.Unit(actor);
            if (!unit->IsDead() || !Cycles.Ends(ref unit->timer))
                continue;
            if (unit->enable)
                (unit->enable, unit->timer) = (false, NumberStays);
            else
                *unit = default;
        }
    }
}
