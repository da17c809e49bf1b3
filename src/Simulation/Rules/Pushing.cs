/*
 * Finds the units whose circles overlap and notes for both a push along the line between them. No
 * position changes here: the pushes add up in battle.Field, and Movement takes them from there
 * with PushOn, so Push has to run before the steps are taken. Weight and what both units are doing
 * decide how much arrives.
 */
namespace Qel.Simulation;

/// <summary>Units that stand in each other push each other away, the lighter one more.</summary>
internal static unsafe class Pushing
{
    private const float Strength = 0.25f;

    /// <summary>A unit counts as being placed in its first second.</summary>
    private const float PlacingTime = 1;

    private enum Situation
    {
        Place,
        Move,
        Attack,
        Abnormal,
    }

    public static void Push(in Battle battle)
    {
        var end = battle.Field->EndOfUnits;
        for (var first = battle.Field->Bodies; first < end; first++)
        {
            // Starting behind the first body brings up each pair once; Push then serves both
            // sides.
            for (var second = first + 1; second < end; second++)
            {
                var reach = first->Radius + second->Radius;
                var way = first->Position - second->Position;
                if (way.SquaredLength < reach * reach && AreOnOneLayer(first, second))
                    Push(battle, first, second, way, reach);
            }
        }
    }

    private static bool AreOnOneLayer(Body* first, Body* second)
    {
        // A building neither pushes nor is pushed; Movement keeps units out of walls instead.
        if (((first->Class | second->Class) & BodyClass.Building) != 0)
            return false;
        return (first->Class == BodyClass.GroundUnit) == (second->Class == BodyClass.GroundUnit);
    }

    private static void Push(in Battle battle, Body* first, Body* second, PointData way, float reach)
    {
        var one = battle.Unit(first->Actor);
        var other = battle.Unit(second->Actor);
        // The lower bound keeps the sum above zero for units without weight.
        var (weight, otherWeight) = (MathF.Max(one->param.mWeight, 0.01f), MathF.Max(other->param.mWeight, 0.01f));
        // The push grows with the overlap and is spread over a full cycle's step, not removed at
        // once.
        var push = way.Direction(Side.Forward(first->Team))
            * ((reach - way.Length) * Strength * battle.Rule.pushspdRate / 100f / (weight + otherWeight));
        // Each side is multiplied by the other's weight. With an overlap of 0.4, a rate of 100 and
        // weights 1 and 3, the base is 0.4 * 0.25 / 4 = 0.025: the light unit moves 0.075, the
        // heavy one 0.025, before Share.
        battle.Field->AddPush(first->Actor, push * (otherWeight * Share(battle, other, one)));
        battle.Field->AddPush(second->Actor, -push * (weight * Share(battle, one, other)));
    }

    /// <summary>Part of a push that arrives, by what both are doing.</summary>
    private static float Share(in Battle battle, UnitBaseWork* pusher, UnitBaseWork* pushed)
    {
        ref readonly var weights = ref battle.Master.PushWeights;
        // Without a row of weights each push arrives in full.
        if (weights.id == 0)
            return 1;
        var isPlacing = SituationOf(pusher) == Situation.Place;
        // The weights are percentages, so 50 halves the push. The switch binds before the
        // multiplication.
        return 0.01f * SituationOf(pushed) switch
        {
            Situation.Place => isPlacing ? weights.placePushPlace : weights.movePushPlace,
            Situation.Move => isPlacing ? weights.placePushMove : weights.movePushMove,
            Situation.Attack => isPlacing ? weights.placePushAttack : weights.movePushAttack,
            _ => isPlacing ? weights.placePushAbnormal : weights.movePushAbnormal,
        };
    }

    /// <summary>
    /// The state goes before the age: a unit that attacks within its first second counts as
    /// attacking, not as being placed.
    /// </summary>
    private static Situation SituationOf(UnitBaseWork* unit) => unit->state switch
    {
        UnitState.UnitState_Abnormal => Situation.Abnormal,
        UnitState.UnitState_Attack => Situation.Attack,
        _ => unit->bk.livingTime < PlacingTime ? Situation.Place : Situation.Move,
    };
}
