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
            if (unit->IsFree())
                Act(battle, actor, unit, battle.TraitsOf(unit));
        }
    }

    private static void Act(in Battle battle, Actor actor, UnitBaseWork* unit, UnitTraits traits)
    {
        var target = Targeting.Of(battle, actor, unit, traits);
        if (target != null && Targeting.IsInReach(unit, target))
        {
            Attacks.Go(battle, actor, unit, traits, target);
            return;
        }
        Attacks.Lower(unit);
        if (target == null && Targeting.IsTimeToLook(battle, actor))
            March.LookAhead(battle, actor, unit);
        WalkTo(unit, target != null ? target->Position : March.Next(battle, actor, unit));
    }

    private static void WalkTo(UnitBaseWork* unit, PointData goal)
    {
        var way = goal - unit->currentPos;
        var step = MathF.Min(unit->speed * Cycles.Seconds, way.Length);
        unit->reserveMove = way.Direction(default) * step;
        unit->state = unit->reserveMove.SquaredLength > 0 ? UnitState.UnitState_Walk : UnitState.UnitState_Stay;
    }
}
