/*
 * Runs one cycle of time for each used unit that is enabled and alive. Pass sends a unit in
 * StartWait to Wait, which holds it until its timer ends and then gives it a goal; other units go
 * to Live. Live applies speeds, protection and conditions, lets Age run unless the unit is frozen,
 * and settles the state last, from what Conditions.Pass returned.
 */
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
                Live(battle, unit, battle.TraitsOf(unit));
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

    private static void Live(in Battle battle, UnitBaseWork* unit, UnitTraits traits)
    {
        Speeds.Pass(battle, unit);
        Protect(unit);
        var isOut = Conditions.Pass(unit);
        // A frozen unit's livingTime stands still, so a freeze puts off the end set by mWorkTime.
        if (!unit->Has(UnitFlagType.UnitFlag_Freeze))
            Age(battle, unit, traits);
        // Age may just have killed the unit, and Suspend and DrawMove must not be overwritten with
        // Abnormal or Stay.
        if (unit->IsDead() || unit->state is UnitState.UnitState_Suspend or UnitState.UnitState_DrawMove)
            return;

        if (isOut)
        {
            Attacks.Lower(unit);
            Draws.Interrupt(battle, unit);
            unit->state = UnitState.UnitState_Abnormal;
        }
        else if (unit->state == UnitState.UnitState_Abnormal)
        {
            unit->state = UnitState.UnitState_Stay;
        }
    }

    /// <summary>What a freeze halts.</summary>
    private static void Age(in Battle battle, UnitBaseWork* unit, UnitTraits traits)
    {
        unit->bk.livingTime += Cycles.Seconds;
        if (unit->param.mWorkTime > 0 && Cycles.Reached(unit->bk.livingTime, unit->param.mWorkTime))
        {
            Deaths.Kill(battle, unit);
            return;
        }
        if (unit->state == UnitState.UnitState_Suspend)
            Revival.Pass(unit);
        Attacks.Recover(unit);
        Stealth.Pass(unit);
        Shields.Pass(unit, traits);
        if (traits.Draw is not null)
            DrawGauge.Pass(battle, unit, traits.Draw);
    }

    private static void Protect(UnitBaseWork* unit)
    {
        var isProtected = unit->damageCancelCnt > 0;
        unit->Set(UnitFlagType.UnitFlag_Invincible, isProtected);
        unit->Set(UnitFlagType.UnitFlag_Barrier, isProtected);
        // The count drops after the flags are set, so a count of 1 still protects in this pass;
        // the next one clears the flags unless the count has risen again.
        if (isProtected)
            unit->damageCancelCnt--;
    }
}
