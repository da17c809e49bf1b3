/*
 * Turns the running changes of units and towers into speeds, intervals and the flags that show
 * them. Both Pass overloads go through the change kinds that matter to their body and set a pair
 * of flags by the sign of each sum. Interval only reads the sum and divides by its factor, so a
 * factor of 2 turns 1.2 seconds into 0.6.
 */
namespace Qel.Simulation;

/// <summary>Speeds of units and towers as their running changes make them.</summary>
internal static unsafe class Speeds
{
    public static void Pass(in Battle battle, UnitBaseWork* unit)
    {
        ref var changes = ref unit->param.mAddParam;
        var sum = Changes.Pass(ref changes, AddParamID.AddParam_Speed);
        // Worked out anew from the unchanged mSpeed, so changes don't pile up from cycle to cycle.
        // The rule's limits bound the factor.
        unit->speed = unit->param.mSpeed * Changes.Factor(sum, battle.Rule.unitspdRateMin, battle.Rule.unitspdRateMax);
        Mark(unit, UnitFlagType.UnitFlag_BuffSpd, UnitFlagType.UnitFlag_DebuffSpd, sum);
        Mark(
            unit, UnitFlagType.UnitFlag_BuffAtkInterval, UnitFlagType.UnitFlag_DebuffAtkInterval,
            Changes.Pass(ref changes, AddParamID.AddParam_AtkInterval));
        Mark(
            unit, UnitFlagType.UnitFlag_BuffDrawCT, UnitFlagType.UnitFlag_DebuffDrawCT,
            Changes.Pass(ref changes, AddParamID.AddParam_DrawCT));
    }

    public static void Pass(MinionBaseWork* tower)
    {
        ref var changes = ref tower->towerParam.addParam;
        var attack = Changes.Pass(ref changes, AddParamID.AddParam_AtkInterval);
        var waves = Changes.Pass(ref changes, AddParamID.AddParam_UnitCreateInterval);
        tower->Set(TowerFlagType.TowerFlag_BuffAtkInterval, attack > 0);
        tower->Set(TowerFlagType.TowerFlag_DebuffAtkInterval, attack < 0);
        tower->Set(TowerFlagType.TowerFlag_BuffUnitCreateInterval, waves > 0);
        tower->Set(TowerFlagType.TowerFlag_DebuffUnitCreateInterval, waves < 0);
    }

    /// <summary>Seconds between two strikes.</summary>
    public static float Interval(in Battle battle, ref AddParameterData changes, float interval) =>
        interval / Changes.Factor(
            Changes.Sum(ref changes, AddParamID.AddParam_AtkInterval),
            battle.Rule.atkspdRateMin, battle.Rule.atkspdRateMax);

    /// <summary>
    /// A sum of 0 clears both flags, as when a rise and a fall cancel out.
    /// </summary>
    private static void Mark(UnitBaseWork* unit, UnitFlagType faster, UnitFlagType slower, float sum)
    {
        unit->Set(faster, sum > 0);
        unit->Set(slower, sum < 0);
    }
}
