/*
 * Turns the step that each unit has reserved into a new position, once per cycle. Move first lets
 * Pushing gather the pushes in battle.Field, then picks each unit's step, leads the result out of
 * walls, forbidden areas and ponds, and holds it within the map. Buildings and units off the field
 * are passed over. OpenGround serves those who look for a resting place and changes nothing.
 */
namespace Qel.Simulation;

/// <summary>Moves the units: their own steps, then pushing apart, then what nobody walks through.</summary>
internal static unsafe class Movement
{
    /// <summary>Units stand against a tower or building with half their body.</summary>
    public const float Overlap = 0.5f;

    private const float EdgeOfMap = 0.3f;

    public static void Move(in Battle battle)
    {
        Pushing.Push(battle);
        foreach (var actor in battle.Field->UsedUnits)
        {
            var unit = battle.Unit(actor);
            if (!unit->IsOnField() || unit->Has(UnitFlagType.UnitFlag_Building))
                continue;
            unit->oldPos = unit->currentPos;
            unit->currentPos = Inside(battle, NextPlace(battle, actor, unit));
            // The reserved step is used up, so a unit that reserves none for the next cycle
            // doesn't slide on.
            unit->reserveMove = default;
        }
    }

    /// <summary>The nearest place within the map.</summary>
    public static PointData Inside(in Battle battle, PointData place)
    {
        // The origin is the middle of the map: a width of 18 allows x from -8.7 to 8.7. Math.Clamp
        // throws when its bounds cross, so neither side of the map may be shorter than 0.6.
        var (x, z) = (battle.Kept->MapWidth * 0.5f - EdgeOfMap, battle.Kept->MapHeight * 0.5f - EdgeOfMap);
        return new() { x = Math.Clamp(place.x, -x, x), z = Math.Clamp(place.z, -z, z) };
    }

    /// <summary>Where a unit may come to rest: the place itself, or for walkers the middle of the nearest open cell.</summary>
    public static PointData OpenGround(in Battle battle, UnitBaseWork* unit, PointData place) =>
        battle.TraitsOf(unit).Flies ? place : Paths.NearestOpen(battle, (int)unit->playerType / 2, place);

    private static PointData NextPlace(in Battle battle, Actor actor, UnitBaseWork* unit)
    {
        // A unit that its draw carries along passes over everything.
        if (unit->state is UnitState.UnitState_DrawMove or UnitState.UnitState_DrawAttack && unit->reserveMove.SquaredLength > 0)
            return unit->currentPos + unit->reserveMove;

        // While effTime runs, the push step replaces the unit's own step; pushes from neighbours
        // come on top of either.
        var step = unit->kbParam.effTime > 0 ? Conditions.PushStep(unit) : unit->reserveMove;
        return KeepOut(battle, unit, unit->currentPos + step + battle.Field->PushOn(actor));
    }

    /// <summary>
    /// Each correction starts from the result of the one before, so the order matters: walls, then
    /// forbidden areas, then ponds.
    /// </summary>
    private static PointData KeepOut(in Battle battle, UnitBaseWork* unit, PointData place)
    {
        var traits = battle.TraitsOf(unit);
        if (traits.Flies)
            return place;

        foreach (var wall in battle.Field->Walls)
        {
            var body = battle.Field->Bodies + wall;
            // With a wall of radius 1 and a unit of radius 0.5 the centres stay at least 1.25
            // apart.
            place = OutOfCircle(unit, place, body->Position, body->Radius + unit->param.mColiRadius * Overlap);
        }
        var stage = battle.Master.Stages[battle.Game->mapID]!;
        foreach (var area in stage.ForbiddenAreas)
            place = OutOf(area, place);
        if (traits.WalksOnWater)
            return place;
        foreach (var pond in stage.Ponds)
            place = OutOf(pond, place);
        return place;
    }

    private static PointData OutOfCircle(UnitBaseWork* unit, PointData place, PointData centre, float radius)
    {
        var way = place - centre;
        if (way.SquaredLength >= radius * radius)
            return place;
        return centre + way.Direction(-Side.Forward((int)unit->playerType / 2)) * radius;
    }

    /// <summary>Through the nearest side.</summary>
    private static PointData OutOf(Rectangle area, PointData place)
    {
        if (!area.Contains(place))
            return place;
        var (x, z) = (place.x - area.Centre.x, place.z - area.Centre.z);
        // Compares what is left to the nearest side on each axis. With half sides 3 and 2 and an
        // offset of (2, 0.5), 1 is left in x and 1.5 in z, so the place moves to x = 3 from the
        // centre. A tie goes through z.
        if (area.HalfWidth - MathF.Abs(x) < area.HalfDepth - MathF.Abs(z))
            place.x = area.Centre.x + (x < 0 ? -area.HalfWidth : area.HalfWidth);
        else
            place.z = area.Centre.z + (z < 0 ? -area.HalfDepth : area.HalfDepth);
        return place;
    }
}
