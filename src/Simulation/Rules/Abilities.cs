/*
 * Carries out single abilities by their type, in two ways: Touch changes one body that was hit,
 * and GoOff works from a place. Arrive is the way in for a bullet that ends and hands on to GoOff
 * unless units are to be deployed. For types that reach a circle of bodies, GoOff comes back to
 * Touch through TouchAll, so that their effect is written only once. The same type can differ
 * between the two: a buff that touches changes the target's speeds, one that goes off hastens a
 * tower's waves. Nothing is kept here; team, place and level come from the origin, and results go
 * into the unit, the tower or the helpers called.
 */
namespace Qel.Simulation;

/// <summary>
/// What abilities do when something fires them: a hit or an area touches a body with them, a unit's arrival or death lets
/// them go off at a place. Those that a unit carries and that work by themselves stand in <see cref="CarriedAbilities"/>.
/// </summary>
internal static unsafe class Abilities
{
    /// <summary>
    /// Seconds of protection when the origin brings no time of its own.
    /// </summary>
    private const float UsualProtection = 3;

    /// <summary>Works on one body that was hit.</summary>
    public static void Touch(in Battle battle, Body* target, Ability ability, in Origin origin)
    {
        // A type without a case, such as AB_TYPE_DAMAGE, does nothing to a body that is touched.
        switch (ability.Type)
        {
            case MstAbilityTypeEnum.AB_TYPE_KNOCKBACK:
                Push(battle, target, ability, origin);
                break;
            case MstAbilityTypeEnum.AB_TYPE_STUN:
                Conditions.Stun(battle, target->Actor, ability.Grown(ability.Row<BridgeMstAbilityStunRecord>().effTime, origin.Level));
                break;
            case MstAbilityTypeEnum.AB_TYPE_FREEZE:
                Conditions.Freeze(battle, target->Actor, ability.Grown(ability.Row<BridgeMstAbilityFreezeRecord>().effTime, origin.Level));
                break;
            case MstAbilityTypeEnum.AB_TYPE_LOOPDAMAGE:
                LoopDamage(battle, target, ability, origin);
                break;
            case MstAbilityTypeEnum.AB_TYPE_BUFF:
            case MstAbilityTypeEnum.AB_TYPE_SLOW:
                ChangeSpeeds(battle, target->Actor, ability, origin.Level);
                break;
            case MstAbilityTypeEnum.AB_TYPE_SEAL:
            case MstAbilityTypeEnum.AB_TYPE_SHIELD:
            case MstAbilityTypeEnum.AB_TYPE_HEAL:
            case MstAbilityTypeEnum.AB_TYPE_INVINCIBLY:
                // TouchUnit writes into a unit's slot, so a tower must not get there; these four
                // types pass it by without effect.
                if (!target->Actor.IsTower)
                    TouchUnit(battle.Unit(target->Actor), ability, origin);
                break;
        }
    }

    /// <summary>Works where a bullet with it ends.</summary>
    public static void Arrive(in Battle battle, Ability ability, in Origin origin)
    {
        // Only this way leads to Creation.Deploy. Given straight to GoOff, the same type would
        // fall to the default case and reach Creation.GoOff instead.
        if (ability.Type == MstAbilityTypeEnum.AB_TYPE_FORCECREATE)
            Creation.Deploy(battle, ability, origin);
        else
            GoOff(battle, ability, origin);
    }

    /// <summary>Works at a place.</summary>
    public static void GoOff(in Battle battle, Ability ability, in Origin origin)
    {
        switch (ability.Type)
        {
            case MstAbilityTypeEnum.AB_TYPE_KNOCKBACK:
                // The radius of a push is the row's own at every level, while that of
                // AB_TYPE_INVINCIBLY below grows.
                TouchAll(battle, ability, ability.Row<BridgeMstAbilityKnockbackRecord>().area, origin);
                break;
            case MstAbilityTypeEnum.AB_TYPE_DAMAGE:
                Blast(battle, ability, origin);
                break;
            case MstAbilityTypeEnum.AB_TYPE_BUFF:
                SpeedUpWaves(battle, ability, origin);
                break;
            case MstAbilityTypeEnum.AB_TYPE_INVINCIBLY:
                TouchAll(battle, ability, ability.Grown(ability.Row<BridgeMstAbilityInvinciblyRecord>().area, origin.Level), origin);
                break;
            case MstAbilityTypeEnum.AB_TYPE_HEAL:
                Areas.Heal(battle, ability, origin);
                break;
            case MstAbilityTypeEnum.AB_TYPE_BOMBCREATE:
                Areas.LayBomb(battle, ability, origin);
                break;
            case MstAbilityTypeEnum.AB_TYPE_AREACREATE:
                Areas.Lay(battle, ability, origin);
                break;
            case MstAbilityTypeEnum.AB_TYPE_MPHEAL:
                Mp.Give(battle, origin.Team, ability.Row<BridgeMstAbilityMphealRecord>().continuousValue);
                break;
            case MstAbilityTypeEnum.AB_TYPE_MINIONBUFF:
                Rushes.Strengthen(battle, ability, origin);
                break;
            case MstAbilityTypeEnum.AB_TYPE_SHIELD:
                // At a place, a shield is for the carrier alone and not for those around it;
                // without a carrier nothing happens.
                if (origin.Carrier.Exists)
                    TouchUnit(battle.Unit(origin.Carrier), ability, origin);
                break;
            default:
                // Types without a case above end here, stun and slow among them, so a new type
                // that Creation shouldn't get needs its own case.
                Creation.GoOff(battle, ability, origin);
                break;
        }
    }

    /// <summary>Speeds a unit or tower up or slows it down, whatever sign the row of a slow has.</summary>
    public static void ChangeSpeeds(in Battle battle, Actor target, Ability ability, int level)
    {
        var isSlow = ability.Type == MstAbilityTypeEnum.AB_TYPE_SLOW;
        var (speed, attack, seconds) = isSlow
            ? ValuesOf(ability.Row<BridgeMstAbilitySlowRecord>())
            : ValuesOf(ability.Row<BridgeMstAbilityBuffRecord>());
        seconds = ability.Grown(seconds, level);
        // Both rates are forced below zero: a row with 0.3 and one with -0.3 both give -0.3. A
        // buff keeps the sign of its row.
        if (isSlow)
            (speed, attack) = (-MathF.Abs(speed), -MathF.Abs(attack));

        // Towers and units hold their changes in different places. The ref makes both calls below
        // write to the target itself, not to a copy.
        ref var changes = ref target.IsTower
            ? ref battle.Tower(target)->towerParam.addParam
            : ref battle.Unit(target)->param.mAddParam;
        // Both changes bear the ability's id and last equally long, so movement and attacks return
        // to normal together.
        Changes.Add(battle, ref changes, AddParamID.AddParam_Speed, (uint)ability.Id, speed, seconds);
        Changes.Add(battle, ref changes, AddParamID.AddParam_AtkInterval, (uint)ability.Id, attack, seconds);
    }

    /// <summary>
    /// One overload for each row type, as the two records are distinct types; equal tuples let
    /// ChangeSpeeds treat them alike.
    /// </summary>
    private static (float Speed, float Attack, float Seconds) ValuesOf(in BridgeMstAbilityBuffRecord row) =>
        (row.spdRate, row.atkIntervalRate, row.effTime);

    private static (float Speed, float Attack, float Seconds) ValuesOf(in BridgeMstAbilitySlowRecord row) =>
        (row.spdRate, row.atkIntervalRate, row.effTime);

    private static void TouchUnit(UnitBaseWork* unit, Ability ability, in Origin origin)
    {
        switch (ability.Type)
        {
            case MstAbilityTypeEnum.AB_TYPE_SEAL:
                // The longer time wins and times don't add up: a seal of 2 seconds on one with 3
                // left leaves 3. Unlike stun and freeze, it doesn't grow with the level.
                unit->draw.sealedSec = MathF.Max(unit->draw.sealedSec, ability.Row<BridgeMstAbilitySealRecord>().effTime);
                break;
            case MstAbilityTypeEnum.AB_TYPE_SHIELD:
                // Shields add up, so a second one strengthens what is left of the first.
                unit->shield.hp += ability.GrownDamage(ability.Row<BridgeMstAbilityShieldRecord>().shieldHp, origin.Level);
                break;
            case MstAbilityTypeEnum.AB_TYPE_HEAL:
                ref readonly var heal = ref ability.Row<BridgeMstAbilityHealRecord>();
                // An origin that repeats touches once for each step, so only one step counts here.
                // Otherwise all come at once: 4 steps of 50 give 200 before growth.
                var steps = origin.Repeats ? 1 : Math.Max(heal.continuousNum, 1);
                // Added and not set, so that several heals can gather before the reserve is used.
                unit->reserveRecovery += steps * ability.GrownDamage(heal.continuousValue, origin.Level);
                break;
            case MstAbilityTypeEnum.AB_TYPE_INVINCIBLY:
                var cycles = Cycles.Of(origin.Time > 0 ? origin.Time : UsualProtection);
                // The count left is the lower bound, so a shorter protection never cuts a longer
                // one: 10 cycles on 40 leave 40. The upper bound keeps the cast to a byte from
                // wrapping.
                unit->damageCancelCnt = (byte)Math.Clamp(cycles, unit->damageCancelCnt, byte.MaxValue);
                break;
        }
    }

    private static void Push(in Battle battle, Body* target, Ability ability, in Origin origin)
    {
        ref readonly var push = ref ability.Row<BridgeMstAbilityKnockbackRecord>();
        // The push starts from the origin's place, not from the body that carries the ability.
        Conditions.Push(battle, target, origin.Place, push.length, push.weight, push.effTime);
    }

    private static void LoopDamage(in Battle battle, Body* target, Ability ability, in Origin origin)
    {
        ref readonly var damage = ref ability.Row<BridgeMstAbilityLoopdamageRecord>();
        // The row names whom the damage is for; a body whose class shares no bit with that mask
        // gets neither the damage nor the further ability.
        if ((target->Class & BodyClasses.Hit(MstAttackAreaEnum.GROUND_AIR, damage.attackTarget)) == 0)
            return;
        // The origin goes along unchanged, so the further ability works with the team and level of
        // the first.
        Impact.On(battle, target, new()
        {
            UnitDamage = ability.GrownDamage(damage.atkUnit, origin.Level),
            TowerDamage = ability.GrownDamage(damage.atkTower, origin.Level),
            Abilities = default(AbilitySet).With(damage.ability),
            Origin = origin,
            Kind = AttackFlag.AtkFlag_Ground,
        });
    }

    private static void Blast(in Battle battle, Ability ability, in Origin origin)
    {
        ref readonly var damage = ref ability.Row<BridgeMstAbilityDamageRecord>();
        // Here the mask goes to Impact.InCircle, which picks the bodies, whereas LoopDamage has
        // one body and tests it itself.
        var hits = BodyClasses.Hit(MstAttackAreaEnum.GROUND_AIR, damage.attackTarget);
        Impact.InCircle(battle, origin.Place, damage.range, hits, new()
        {
            UnitDamage = ability.GrownDamage(damage.atkUnit, origin.Level),
            TowerDamage = ability.GrownDamage(damage.atkTower, origin.Level),
            Abilities = default(AbilitySet).With(damage.ability),
            Origin = origin,
            Kind = AttackFlag.AtkFlag_Ground,
        });
    }

    /// <summary>Works on all in a circle whom the ability is for.</summary>
    private static void TouchAll(in Battle battle, Ability ability, float radius, in Origin origin)
    {
        // The walk ends at EndOfUnits, so bodies behind that mark are not reached.
        for (var body = battle.Field->Bodies; body < battle.Field->EndOfUnits; body++)
        {
            // Protection is asked about only for enemies; a friendly ability reaches its own side
            // in any case.
            var isReached = ability.IsFriendly
                ? body->Team == origin.Team
                : Impact.IsEnemy(body, BodyClass.All, origin.Team) && !Impact.IsProtected(battle, body);
            if (isReached && Impact.Touches(body, origin.Place, radius))
                Touch(battle, body, ability, origin);
        }
    }

    /// <summary>A buff that a unit brings along hastens the waves of the own tower nearest to it.</summary>
    private static void SpeedUpWaves(in Battle battle, Ability ability, in Origin origin)
    {
        ref readonly var buff = ref ability.Row<BridgeMstAbilityBuffRecord>();
        // With no tower found the buff is lost. Only spdRate and effTime of the row are used here,
        // not atkIntervalRate.
        var tower = Towers.Nearest(battle, origin.Team, origin.Place);
        if (tower != null)
        {
            Changes.Add(battle, ref tower->towerParam.addParam, AddParamID.AddParam_UnitCreateInterval, (uint)ability.Id,
                buff.spdRate, ability.Grown(buff.effTime, origin.Level));
        }
    }
}
