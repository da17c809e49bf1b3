/*
 * Gives each enabled unit one turn per call, in which exactly one branch acts: a running rush,
 * Draws for a unit that isn't free, the start of a rush, or the ordinary turn. The ordinary turn
 * strikes through Attacks when the target is in reach and otherwise walks. Walking only notes a
 * move in reserveMove and leaves the position as it is.
 */
namespace Qel.Simulation;

/// <summary>The turn of the units: each looks for a target, strikes it when it can and else walks.</summary>
internal static unsafe class Acting
{
    public static void Act(in Battle battle)
    {
        if (battle.Debug(DEBUG_FLAG_TYPE.Dbg_AiStop))
            return;

        foreach (var actor in battle.Field->UsedUnits)
        {
            var unit = battle.Unit(actor);
            if (!unit->enable)
                continue;
            var traits = battle.TraitsOf(unit);
            // Asked before IsFree, so that a rush under way goes on whatever IsFree says.
            if (unit->state == UnitState.UnitState_Rush)
                Rushes.Run(battle, actor, unit, traits);
            else if (!unit->IsFree())
                Draws.Act(battle, actor, unit, traits);
            else if (!Rushes.TryStart(battle, actor, unit, traits))
                Act(battle, actor, unit, traits);
        }
    }

    private static void Act(in Battle battle, Actor actor, UnitBaseWork* unit, UnitTraits traits)
    {
        var target = Targeting.Of(battle, actor, unit, traits);
        if (target != null && Targeting.IsInReach(unit, target))
        {
            Dashes.Halt(unit);
            Attacks.Go(battle, actor, unit, traits, target);
            return;
        }
        // Out of reach, a begun wind-up is dropped; the next one runs its full time again.
        Attacks.Lower(unit);
        if (target == null && Targeting.IsTimeToLook(battle, actor))
            March.LookAhead(battle, actor, unit);
        WalkTo(unit, traits, target != null ? target->Position : March.Next(battle, actor, unit));
    }

    private static void WalkTo(UnitBaseWork* unit, UnitTraits traits, PointData goal)
    {
        var way = goal - unit->currentPos;
        if (unit->speed <= 0 || way.SquaredLength == 0)
        {
            unit->state = UnitState.UnitState_Stay;
            Dashes.Halt(unit);
            return;
        }
        // The step is cut to the way left, so a unit doesn't overshoot: with a step of 0.2 and
        // 0.15 to go it moves 0.15.
        var step = MathF.Min(Dashes.Walk(unit, traits) * Cycles.Seconds, way.Length);
        unit->reserveMove = way.Direction(default) * step;
        unit->state = UnitState.UnitState_Walk;
    }
}
