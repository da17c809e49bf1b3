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

        // Asks the carried abilities for what this death sets off. They answer when their turn comes.
        unit->reserveState = UnitState.UnitState_Dead;
        unit->hp = 0;
        unit->timer = isSudden ? SuddenTime : isBuilding ? BuildingTime : UsualTime;
        unit->reserveMove = default;
        unit->Clear(UnitFlagType.UnitFlag_OnAttack);
        battle.Kept->CellsChanged |= isBuilding;
        Bookkeeping.Died(battle, unit);
        Decision.UnitFell(battle, unit);
    }

    /// <summary>Takes the dead a step further when their time for it is over.</summary>
    public static void Pass(in Battle battle)
    {
        for (var team = 0; team < Battle.Teams; team++)
        {
            var units = battle.Units(team);
            for (var unit = units; unit < units + GlobalConstants.UNITBASE_NUM_MAX; unit++)
            {
                if (unit->unitNo <= 0 || !unit->IsDead() || !Cycles.Ends(ref unit->timer))
                    continue;

                if (unit->enable)
                    (unit->enable, unit->timer) = (false, NumberStays);
                else
                    *unit = default;
            }
        }
    }
}
