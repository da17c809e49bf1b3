namespace Qel.Simulation;

/// <summary>Lets a blow strike. What it does is noted on its victims and happens at the end of the cycle.</summary>
internal static unsafe class Impact
{
    public static void On(in Battle battle, Body* target, in Blow blow)
    {
        if (IsProtected(battle, target))
            return;
        if (target->Actor.IsTower && blow.TowerDamage > 0)
            Hurt(battle, target->Actor, battle.Tower(target->Actor), blow);
        else if (!target->Actor.IsTower && blow.UnitDamage > 0)
            Hurt(battle, target->Actor, battle.Unit(target->Actor), blow);
        Touch(battle, target, blow, isFriend: false);
    }

    /// <summary>Strikes all enemies in a circle. A body is inside as soon as its edge is.</summary>
    public static void InCircle(in Battle battle, PointData centre, float radius, BodyClass hits, in Blow blow)
    {
        for (var body = battle.Field->Bodies; body < battle.Field->EndOfBodies; body++)
        {
            if (Touches(body, centre, radius))
                Reach(battle, body, hits, blow);
        }
    }

    /// <summary>Strikes an enemy; one of the own units gets what helps it.</summary>
    public static void Reach(in Battle battle, Body* body, BodyClass hits, in Blow blow)
    {
        if (IsEnemy(body, hits, blow.Team))
            On(battle, body, blow);
        else if (body->Team == blow.Team && !body->Actor.IsTower)
            Touch(battle, body, blow, isFriend: true);
    }

    /// <summary>Strikes all enemies in the half circle around a direction.</summary>
    public static void InHalfCircle(
        in Battle battle, PointData centre, PointData direction, float radius, BodyClass hits, in Blow blow)
    {
        for (var body = battle.Field->Bodies; body < battle.Field->EndOfBodies; body++)
        {
            var way = body->Position - centre;
            var ahead = way.x * direction.x + way.z * direction.z;
            if (IsEnemy(body, hits, blow.Team) && ahead >= -body->Radius && Touches(body, centre, radius))
                On(battle, body, blow);
        }
    }

    public static bool IsEnemy(Body* body, BodyClass hits, int team) =>
        body->Team != team && (body->Class & hits) != 0 && body->CanBeStruck;

    /// <summary>Whether nothing that enemies do works on a body.</summary>
    public static bool IsProtected(in Battle battle, Body* body) =>
        !body->Actor.IsTower && battle.Unit(body->Actor)->Has(UnitFlagType.UnitFlag_Invincible);

    public static bool Touches(Body* body, PointData centre, float radius)
    {
        var reach = radius + body->Radius;
        return (body->Position - centre).SquaredLength <= reach * reach;
    }

    private static void Hurt(in Battle battle, Actor actor, MinionBaseWork* tower, in Blow blow)
    {
        tower->reserveDamage += blow.TowerDamage;
        tower->damagedRangeFlag |= Mark(blow.Kind);
        battle.Kept->LastStrikers[actor.TowerIndex] = blow.Origin.Card;
        NicePlays.Struck(battle, blow.Origin, blow.TowerDamage);
    }

    /// <summary>Only what hurts can break a draw. Areas that help or hinder pass over many who draw.</summary>
    private static void Hurt(in Battle battle, Actor actor, UnitBaseWork* unit, in Blow blow)
    {
        unit->reserveDamage += blow.UnitDamage;
        unit->recvAtkFlag |= Mark(blow.Kind);
        NicePlays.Struck(battle, blow.Origin, blow.UnitDamage);
        if (blow.BreaksDraws)
            DrawBreaks.Strike(battle, actor, unit, blow.Team);
    }

    private static void Touch(in Battle battle, Body* target, in Blow blow, bool isFriend)
    {
        for (var rest = blow.Abilities; !rest.IsEmpty; rest = rest.Rest)
        {
            if (battle.Master.Abilities[rest.First] is { } ability && ability.IsFriendly == isFriend)
                Abilities.Touch(battle, target, ability, blow.Origin);
        }
    }

    private static byte Mark(AttackFlag kind) => (byte)(1 << (int)kind);
}
