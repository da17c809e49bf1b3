namespace Qel.Simulation;

/// <summary>Whom a unit, tower or cannon aims at: the nearest that it may hit.</summary>
internal static unsafe class Targeting
{
    /// <summary>A target is kept a little beyond the range in which new ones are looked for.</summary>
    private const float Hold = 0.5f;

    /// <summary>Units look again only every so many cycles, each in a cycle of its own.</summary>
    private const int Patience = 5;

    public static bool IsTimeToLook(in Battle battle, Actor actor) =>
        (battle.Game->totalCycleNo + actor.Slot) % Patience == 0;

    /// <summary>The target of a unit, or null. A kept one may be out of reach.</summary>
    public static Body* Of(in Battle battle, Actor actor, UnitBaseWork* unit, UnitTraits traits)
    {
        if (traits.Attack is not { } attack)
            return null;

        var body = Noted(battle, actor, unit);
        if (body != null && !CanKeep(body, unit->currentPos, attack.Hits, RangeTo(traits, body->Class) + Hold))
            body = null;
        if (body == null || IsTimeToLook(battle, actor))
        {
            var found = Nearest(battle, actor, unit, traits, attack);
            body = found != null || body == null ? found : body;
        }
        Aim(battle, actor, unit, body);
        return body;
    }

    /// <summary>The body that a unit aims at, as long as it is on the field.</summary>
    public static Body* Noted(in Battle battle, Actor actor, UnitBaseWork* unit)
    {
        var body = battle.Field->BodyOf(new((short)(battle.Kept->UnitTargets[actor.Index] - 1)));
        return body != null && NumberOf(battle, body->Actor) == unit->tgtNo ? body : null;
    }

    /// <summary>Notes the target. The last place of a lost one is kept: the client's view looks there.</summary>
    public static void Aim(in Battle battle, Actor actor, UnitBaseWork* unit, Body* target)
    {
        ref var noted = ref battle.Kept->UnitTargets[actor.Index];
        if (target == null)
        {
            (noted, unit->tgtNo, unit->tgtType) = (0, 0, TargetType.Target_None);
            return;
        }
        noted = (short)(target->Actor.Index + 1);
        unit->tgtNo = NumberOf(battle, target->Actor);
        unit->tgtType = target->Actor.IsTower ? TargetType.Target_Base : TargetType.Target_Unit;
        unit->tgtPos = target->Position;
        unit->tgtRadius = target->Radius;
    }

    /// <summary>The nearest enemy within a range, counted to its edge. Equally near: units before towers, lower slots first.</summary>
    public static Body* Nearest(in Battle battle, int team, PointData from, BodyClass hits, float range)
    {
        Body* nearest = null;
        var shortest = range;
        for (var body = battle.Field->Bodies; body < battle.Field->EndOfBodies; body++)
        {
            if (body->Team == team || (body->Class & hits) == 0 || !body->CanBeAimedAt)
                continue;
            var distance = from.DistanceTo(body->Position) - body->Radius;
            if (distance > shortest || (distance == shortest && nearest != null))
                continue;
            nearest = body;
            shortest = distance;
        }
        return nearest;
    }

    public static bool IsInReach(UnitBaseWork* unit, Body* target) =>
        unit->currentPos.DistanceTo(target->Position) - target->Radius <= unit->param.mShootingRange;

    public static int NumberOf(in Battle battle, Actor actor) =>
        actor.IsTower ? battle.Tower(actor)->uniqueID : battle.Unit(actor)->unitNo;

    private static Body* Nearest(in Battle battle, Actor actor, UnitBaseWork* unit, UnitTraits traits, AttackTraits attack)
    {
        Body* nearest = null;
        var shortest = float.MaxValue;
        for (var body = battle.Field->Bodies; body < battle.Field->EndOfBodies; body++)
        {
            if (body->Team == actor.Team || (body->Class & attack.Hits) == 0 || !body->CanBeAimedAt)
                continue;
            var distance = unit->currentPos.DistanceTo(body->Position) - body->Radius;
            var isTooClose = unit->param.mSearchIgnoreRange > 0 && distance < unit->param.mSearchIgnoreRange;
            if (distance >= shortest || distance > RangeTo(traits, body->Class) || isTooClose)
                continue;
            if (distance > unit->param.mShootingRange && !CanWalkTo(battle, actor.Team, unit, traits, body))
                continue;
            nearest = body;
            shortest = distance;
        }
        return nearest;
    }

    /// <summary>Units that rush see buildings and towers from a distance of their own.</summary>
    private static float RangeTo(UnitTraits traits, BodyClass target)
    {
        if ((target & BodyClass.Buildings) != 0 && traits.Carried(MstAbilityTypeEnum.AB_TYPE_RUSH) is { Header.param1: > 0 and var range })
            return range;
        return traits.Attack!.Row.searchRange;
    }

    private static bool CanWalkTo(in Battle battle, int team, UnitBaseWork* unit, UnitTraits traits, Body* target) =>
        traits.Speed > 0
        && (traits.Flies || Paths.IsFree(battle, team, unit->currentPos, target->Position, target->Radius + Towers.GroundReach));

    private static bool CanKeep(Body* body, PointData from, BodyClass hits, float range) =>
        (body->Class & hits) != 0 && body->CanBeAimedAt && from.DistanceTo(body->Position) - body->Radius <= range;
}
