/*
 * Resets, for the used units and for the tower places of both teams, the flags that stand for
 * events of one cycle. Impact only adds bits to recvAtkFlag and damagedRangeFlag, so without this
 * the kinds of earlier blows would stay noted beside the new ones.
 */
namespace Qel.Simulation;

/// <summary>Takes off what marks events of a single cycle.</summary>
internal static unsafe class Marks
{
    public static void Clear(in Battle battle)
    {
        foreach (var actor in battle.Field->UsedUnits)
        {
            var unit = battle.Unit(actor);
            unit->recvAtkFlag = 0;
            unit->Clear(UnitFlagType.UnitFlag_Attacked);
            unit->Clear(UnitFlagType.UnitFlag_Damaged);
            unit->Clear(UnitFlagType.UnitFlag_Disposition);
            unit->Clear(UnitFlagType.UnitFlag_Recovery);
        }
        for (var team = 0; team < Battle.Teams; team++)
        {
            for (var lane = 0; lane < GlobalConstants.MINIONBASE_NUM_MAX; lane++)
            {
                var tower = battle.Towers(team) + lane;
                tower->damagedRangeFlag = 0;
                tower->Set(TowerFlagType.TowerFlag_Attacked, false);
            }
        }
    }
}
