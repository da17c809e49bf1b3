/*
 * Books the damage and healing that gathered in the reserve fields during the cycle, first for the
 * used units, then for the towers of both teams. A unit takes its damage, through its shield if it
 * has one, before any healing; with no hp left it goes to Revival, and to Deaths if that declines.
 * Reserves are emptied before the checks, so what a check blocks is lost and not carried into the
 * next cycle.
 */
namespace Qel.Simulation;

/// <summary>Lets the noted damage and healing of the cycle happen, all at once.</summary>
internal static unsafe class Damage
{
    public static void Apply(in Battle battle)
    {
        foreach (var actor in battle.Field->UsedUnits)
        {
            var unit = battle.Unit(actor);
            if (unit->reserveDamage > 0 || unit->reserveRecovery > 0)
                Apply(battle, actor, unit);
        }
        for (var team = 0; team < Battle.Teams; team++)
        {
            for (var lane = 0; lane < GlobalConstants.MINIONBASE_NUM_MAX; lane++)
            {
                if (battle.Towers(team)[lane].reserveDamage > 0)
                    Apply(battle, battle.Towers(team) + lane);
            }
        }
    }

    private static void Apply(in Battle battle, Actor actor, UnitBaseWork* unit)
    {
        var (damage, healing) = (unit->reserveDamage, unit->reserveRecovery);
        (unit->reserveDamage, unit->reserveRecovery) = (0, 0);
        if (!unit->IsOnField())
            return;

        // Healing cannot save a unit from a fatal cycle: with 100 hp, 120 damage and 50 healing it
        // reaches 0 and falls, instead of ending at 30.
        if (damage > 0 && !IsInvincible(battle, actor, unit))
            Hurt(battle, unit, damage);
        if (unit->hp > 0)
            Heal(unit, healing);
        else if (!Revival.LayDown(unit, battle.TraitsOf(unit)))
            Deaths.Kill(battle, unit);
    }

    private static void Heal(UnitBaseWork* unit, float healing)
    {
        unit->Set(UnitFlagType.UnitFlag_Recovery, healing > 0);
        // A suspended unit gains no hp, though the recovery flag is still set.
        if (unit->state != UnitState.UnitState_Suspend)
            unit->hp = MathF.Min(unit->hp + healing, unit->param.mHpMax);
    }

    /// <summary>A shield takes the whole damage of a cycle, even when that breaks it.</summary>
    private static void Hurt(in Battle battle, UnitBaseWork* unit, float damage)
    {
        var traits = battle.TraitsOf(unit);
        unit->Set(UnitFlagType.UnitFlag_Damaged);
        Stealth.OnDamage(unit, traits);
        if (unit->shield.hp <= 0)
        {
            unit->hp = MathF.Max(unit->hp - damage, 0);
            return;
        }
        // A shield of 30 hit by 100 drops to 0; the other 70 never reaches the unit's hp.
        unit->shield.hp = MathF.Max(unit->shield.hp - damage, 0);
        if (unit->shield.hp <= 0)
            Shields.Break(unit, traits);
    }

    private static bool IsInvincible(in Battle battle, Actor actor, UnitBaseWork* unit) =>
        unit->Has(UnitFlagType.UnitFlag_Invincible) || battle.Debug(DEBUG_FLAG_TYPE.Dbg_UnitInvincible)
        || (actor.Team == 0 && battle.Debug(DEBUG_FLAG_TYPE.Dbg_Home_UnitInvincible));

    private static void Apply(in Battle battle, MinionBaseWork* tower)
    {
        // Fractions are dropped after the cut: 101 damage with a ratio of 0.25 gives 75.75, so 75
        // counts.
        var damage = MathF.Truncate(tower->reserveDamage * (1 - tower->damageCutRatio));
        tower->reserveDamage = 0;
        if (!tower->enable || battle.Debug(DEBUG_FLAG_TYPE.Dbg_TowerInvincible))
            return;
        // Counts the full damage, even the part beyond the hp that was left.
        tower->totalDamage += damage;
        tower->hp = MathF.Max(tower->hp - damage, 0);
    }
}
