namespace Qel.Simulation;

/// <summary>The way of a unit without a target: to the enemy tower that was nearest when it set out, until that falls.</summary>
internal static unsafe class March
{
    public static void ChooseGoal(in Battle battle, Actor actor, UnitBaseWork* unit)
    {
        unit->nearTowerNo = 0;
        if (unit->param.mSpeed <= 0)
            return;

        var enemy = Side.Enemy(actor.Team);
        var nearest = float.MaxValue;
        for (var i = 0; i < GlobalConstants.MINIONBASE_NUM_MAX; i++)
        {
            var lane = Side.Lane(enemy, i);
            var tower = battle.Towers(enemy) + lane;
            if (!tower->enable)
                continue;
            var distance = GoesStraight(battle, unit)
                ? unit->currentPos.DistanceTo(tower->pos)
                : Paths.Distance(battle, actor.Team, unit->currentPos, lane);
            if (distance < nearest)
                (nearest, unit->nearTowerNo, unit->nearTowerPos) = (distance, tower->uniqueID, tower->pos);
        }
        LookAhead(battle, actor, unit);
    }

    /// <summary>Notes whether something stands in the way. That is looked at now and then, not in each cycle.</summary>
    public static void LookAhead(in Battle battle, Actor actor, UnitBaseWork* unit)
    {
        if (unit->nearTowerNo == 0)
            return;
        var isFree = GoesStraight(battle, unit)
            || Paths.IsFree(battle, actor.Team, unit->currentPos, unit->nearTowerPos, Towers.GroundReach);
        unit->Set(UnitFlagType.UnitFlag_DetourMap, !isFree);
    }

    /// <summary>The point that the unit walks to next, or its own place without a tower to go to.</summary>
    public static PointData Next(in Battle battle, Actor actor, UnitBaseWork* unit)
    {
        if (unit->nearTowerNo != 0 && !battle.Tower(Towers.Find(unit->nearTowerNo))->enable)
            ChooseGoal(battle, actor, unit);
        if (unit->nearTowerNo == 0)
            return unit->currentPos;
        if (!unit->Has(UnitFlagType.UnitFlag_DetourMap))
            return unit->nearTowerPos;
        return Paths.Next(battle, actor.Team, unit->currentPos, Towers.Find(unit->nearTowerNo).Slot);
    }

    /// <summary>Flyers and swimmers don't look for ways.</summary>
    private static bool GoesStraight(in Battle battle, UnitBaseWork* unit) =>
        battle.TraitsOf(unit).Flies || unit->Has(UnitFlagType.UnitFlag_WaterPermit);
}
