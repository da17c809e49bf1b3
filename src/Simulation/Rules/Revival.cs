/*
 * Suspends a unit instead of letting it die and later puts it back into play. LayDown uses up one
 * revival, stores the hit points to return with and gives the unit temporary ones; Pass runs the
 * timer and, at its end, swaps in the stored ones. Both work on unit->revival.
 */
namespace Qel.Simulation;

/// <summary>Units that seem to die and rise again, unless somebody destroys what lies there.</summary>
internal static unsafe class Revival
{
    /// <summary>Lays a unit down instead of its death; false when it has no revival left.</summary>
    public static bool LayDown(UnitBaseWork* unit, UnitTraits traits)
    {
        // A unit that already lies down gets false, so losing its temporary hit points can't use
        // up another revival.
        if (unit->state == UnitState.UnitState_Suspend || traits.Carried(MstAbilityTypeEnum.AB_TYPE_REVIVAL) is not { } ability)
            return false;

        ref readonly var revival = ref ability.Row<BridgeMstAbilityRevivalRecord>();
        unit->revival.limitNum = (byte)ability.Grown(revival.revivalMaxNum, unit->unitLv);
        if (unit->revival.cnt >= unit->revival.limitNum)
            return false;

        unit->revival.cnt++;
        unit->revival.revivalTime = ability.Grown(revival.revivalTime, unit->unitLv);
        unit->revival.revivalSec = unit->revival.revivalTime;
        unit->revival.hp = Percent(unit, revival.revivalHp);
        unit->hp = Percent(unit, revival.fakeHp);
        unit->state = UnitState.UnitState_Suspend;
        unit->reserveMove = default;
        unit->Clear(UnitFlagType.UnitFlag_OnAttack);
        unit->Set(UnitFlagType.UnitFlag_Suspend);
        return true;
    }

    public static void Pass(UnitBaseWork* unit)
    {
        if (!Cycles.Ends(ref unit->revival.revivalSec))
            return;
        unit->hp = unit->revival.hp;
        unit->state = UnitState.UnitState_Stay;
        unit->Clear(UnitFlagType.UnitFlag_Suspend);
    }

    /// <summary>
    /// The floor of 1 keeps even 0 percent from giving a unit without HP. With 250 HP at most, 33
    /// percent is 82.5 and becomes 82.
    /// </summary>
    private static float Percent(UnitBaseWork* unit, float percent) =>
        Math.Clamp(MathF.Truncate(unit->param.mHpMax * percent / 100), 1, unit->param.mHpMax);
}
