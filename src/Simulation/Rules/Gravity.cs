/*
 * Pushes enemy units towards the middle of an area, by one cycle's way per call. The outer Pull
 * picks the gravity abilities out of a set, and the inner one adds a push for each unit that
 * touches the circle.
 */
namespace Qel.Simulation;

/// <summary>Areas that pull enemies to their middle, in the inner half with another strength than in the outer.</summary>
internal static unsafe class Gravity
{
    public static void Pull(in Battle battle, AbilitySet abilities, int team, PointData centre, float radius)
    {
        for (var rest = abilities; !rest.IsEmpty; rest = rest.Rest)
        {
            if (battle.Master.Abilities[rest.First] is { Type: MstAbilityTypeEnum.AB_TYPE_GRAVITY } ability)
                Pull(battle, ability.Row<BridgeMstAbilityGravityRecord>(), team, centre, radius);
        }
    }

    private static void Pull(in Battle battle, in BridgeMstAbilityGravityRecord gravity, int team, PointData centre, float radius)
    {
        for (var body = battle.Field->Bodies; body < battle.Field->EndOfUnits; body++)
        {
            if (!Impact.IsEnemy(body, BodyClass.Units, team) || Impact.IsProtected(battle, body) || !Impact.Touches(body, centre, radius))
                continue;
            var way = centre - body->Position;
            var distance = way.Length;
            // With a radius of 4, a distance of 2 still takes the inner strength.
            var speed = distance <= radius / 2 ? gravity.gravityInside : gravity.gravityOutside;
            // Never further than the middle, so a strong pull doesn't throw a unit out on the
            // other side.
            battle.Field->AddPush(body->Actor, way.Direction(default) * MathF.Min(speed * Cycles.Seconds, distance));
        }
    }
}
