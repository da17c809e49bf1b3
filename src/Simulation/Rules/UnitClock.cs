namespace Qel.Simulation;

/// <summary>Lets time pass for the units: their wait after placing, states that run out, the life of buildings.</summary>
internal static unsafe class UnitClock
{
    public static void Pass(in Battle battle)
    {
        foreach (var actor in battle.Field->UsedUnits)
        {
            var unit = battle.Unit(actor);
            if (!unit->enable || unit->IsDead())
                continue;
            if (unit->state == UnitState.UnitState_StartWait)
                Wait(battle, actor, unit);
            else
                Live(battle, actor, unit);
        }
    }

    private static void Wait(in Battle battle, Actor actor, UnitBaseWork* unit)
    {
        if (!Cycles.Ends(ref unit->timer))
            return;
        unit->state = UnitState.UnitState_Stay;
        unit->Set(UnitFlagType.UnitFlag_Disposition);
        March.ChooseGoal(battle, actor, unit);
    }

    private static void Live(in Battle battle, Actor actor, UnitBaseWork* unit)
    {
        unit->bk.livingTime += Cycles.Seconds;
        Attacks.Recover(unit);
        if (unit->param.mWorkTime > 0 && Cycles.Reached(unit->bk.livingTime, unit->param.mWorkTime))
            Deaths.Kill(battle, unit);
    }
}
