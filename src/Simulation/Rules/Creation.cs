/*
 * Turns abilities that create units into units on the field. GoOff reads the record that fits the
 * ability's type and reduces it to a unit id and an offset, Deploy does the same for a whole
 * formation, and both end in Bring, which looks the unit up and spawns it. Offsets stay in the
 * team's own frame until Bring turns them. A forced creation that has a bullet is laid as an egg
 * through Areas instead of spawning at once.
 */
namespace Qel.Simulation;

/// <summary>Units that other units, bullets and draws bring onto the field.</summary>
internal static unsafe class Creation
{
    private const float RandomDistance = 1.5f;
    private const float DeathDistance = 0.6f;

    /// <summary>Brings what an ability creates, in the frame of its team around the place.</summary>
    public static void GoOff(in Battle battle, Ability ability, in Origin origin)
    {
        switch (ability.Type)
        {
            case MstAbilityTypeEnum.AB_TYPE_UNITCREATE:
                ref readonly var one = ref ability.Row<BridgeMstAbilityUnitcreateRecord>();
                Bring(battle, (int)one.unitId, new() { x = one.posX, z = one.posY }, origin);
                break;
            case MstAbilityTypeEnum.AB_TYPE_RANDOMCREATE:
                ref readonly var random = ref ability.Row<BridgeMstAbilityRandomcreateRecord>();
                // Bounds the choice to directions the table has: 0 in the record still leaves the
                // first one, and a large number cannot index past the end.
                var places = Math.Clamp(random.createPoint, 1, Directions.All.Length);
                var place = Directions.All[Chance.Below(ref battle.Kept->Random, places)] * RandomDistance;
                Bring(battle, (int)random.unitId, place, origin);
                break;
            case MstAbilityTypeEnum.AB_TYPE_DEADCREATE:
                ref readonly var dead = ref ability.Row<BridgeMstAbilityDeadcreateRecord>();
                // Brings at least one unit, even for a maxNum of 0. Beyond the table's length the
                // directions repeat, so later units share the places of the first.
                for (var i = 0; i < Math.Max(dead.maxNum, 1); i++)
                    Bring(battle, (int)dead.unitId, Directions.All[i % Directions.All.Length] * DeathDistance, origin);
                break;
            case MstAbilityTypeEnum.AB_TYPE_FORCECREATE:
                Force(battle, ability, origin);
                break;
        }
    }

    /// <summary>Brings the units of a deploy.</summary>
    public static void Deploy(in Battle battle, Ability ability, in Origin origin)
    {
        ref readonly var force = ref ability.Row<BridgeMstAbilityForcecreateRecord>();
        // A level of 0 in the record keeps the origin's level.
        var own = force.level > 0 ? origin with { Level = (byte)force.level } : origin;
        // A missing or empty deploy falls back to the record's single unit, right at the place.
        if (battle.Master.Deploys[force.deployId] is not { Units.Length: > 0 } deploy)
        {
            Bring(battle, (int)force.unitId, default, own);
            return;
        }
        foreach (var unit in deploy.Units)
            Bring(battle, (int)unit.Unit.Row.id, unit.Offset, own);
    }

    /// <summary>With a bullet the units come where and when that ends.</summary>
    private static void Force(in Battle battle, Ability ability, in Origin origin)
    {
        if (battle.Master.Bullets[(int)ability.Row<BridgeMstAbilityForcecreateRecord>().bulletId] is { } bullet)
            Areas.LayEgg(battle, bullet, ability, origin);
        else
            Deploy(battle, ability, origin);
    }

    private static void Bring(in Battle battle, int unitId, PointData offset, in Origin origin)
    {
        // An id without master data brings nothing.
        if (battle.Master.Units[unitId] is not { } traits)
            return;
        var unit = Spawning.Create(battle, origin.Team, traits, origin.Level, origin.Place + Side.Turn(offset, origin.Team));
        // A unit created by another unit counts under that one's card. A tower as carrier has no
        // unit record to read it from.
        if (unit != null && origin.Carrier.Exists && !origin.Carrier.IsTower)
            unit->cardID = battle.Unit(origin.Carrier)->cardID;
    }
}
