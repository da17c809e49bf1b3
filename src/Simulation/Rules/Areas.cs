/*
 * Turns abilities into shots that start and end at the same place and hands them to Bullets.Fire,
 * which does the rest. Bombs and eggs are given a Flight, a single time to wait, while areas and
 * healing are given a Duration and an Interval to work again and again. The blow that goes along
 * holds what they do, either damage, abilities or both.
 */
namespace Qel.Simulation;

/// <summary>Bombs and areas that abilities leave on the field. They are bullets that don't fly.</summary>
internal static unsafe class Areas
{
    /// <summary>
    /// Lower bound for the Flight of bombs and eggs, so an origin without a time still gives 0.2.
    /// </summary>
    private const float ShortestFuse = 0.2f;
    private const float UsualInterval = 0.5f;

    public static void LayBomb(in Battle battle, Ability ability, in Origin origin)
    {
        ref readonly var bomb = ref ability.Row<BridgeMstAbilityBombcreateRecord>();
        // A row whose bullet isn't in the master data lays nothing.
        if (battle.Master.Bullets[(int)bomb.bulletId] is not { } bullet)
            return;

        // The offset goes towards the enemy as seen from the origin's team, and Movement.Inside
        // then has the last word on the place.
        var place = Movement.Inside(battle, origin.Place + Side.Forward(origin.Team) * bomb.offsetZ);
        var shot = new Shot
        {
            Bullet = bullet, Shooter = NumberOf(battle, origin), From = place, To = place, Flight = MathF.Max(origin.Time, ShortestFuse),
            Type = MstAttackParamTypeEnum.DIRECT_RANGE_ATTACK, Area = bomb.atkArea, Targets = MstAttackTargetEnum.UNIT_BUILDING,
            Radius = bullet.Row.size,
        };
        Bullets.Fire(battle, shot, new()
        {
            UnitDamage = ability.GrownDamage(bomb.atkUnit, origin.Level),
            TowerDamage = ability.GrownDamage(bomb.atkTower, origin.Level),
            Abilities = new(bomb.ability1, bomb.ability2),
            Origin = origin,
            Kind = AttackFlag.AtkFlag_Ground,
        });
    }

    public static void Lay(in Battle battle, Ability ability, in Origin origin)
    {
        ref readonly var area = ref ability.Row<BridgeMstAbilityAreacreateRecord>();
        if (battle.Master.Bullets[(int)area.bulletId] is not { } bullet)
            return;

        var shot = new Shot
        {
            Bullet = bullet, Shooter = NumberOf(battle, origin), From = origin.Place, To = origin.Place,
            Duration = ability.Grown(area.effTime, origin.Level), Interval = UsualInterval, Radius = bullet.Row.size,
            Area = MstAttackAreaEnum.GROUND_AIR, Targets = MstAttackTargetEnum.UNIT_BUILDING,
        };
        // The blow has no damage of its own; an area works only through its two abilities.
        Bullets.Fire(battle, shot, new()
        {
            Abilities = new(area.ability1, area.ability2), Origin = origin, Kind = AttackFlag.AtkFlag_Ground,
        });
    }

    /// <summary>A bullet that brings the units of an ability when it ends.</summary>
    public static void LayEgg(in Battle battle, BulletTraits bullet, Ability ability, in Origin origin)
    {
        var shot = new Shot
        {
            Bullet = bullet, Shooter = NumberOf(battle, origin), From = origin.Place, To = origin.Place,
            Flight = MathF.Max(origin.Time, ShortestFuse),
        };
        Bullets.Fire(battle, shot, new() { Abilities = default(AbilitySet).With(ability.Id), Origin = origin });
    }

    /// <summary>Healing in steps for all own units around a place. Nothing of it is seen, so it has no bullet of its own.</summary>
    public static void Heal(in Battle battle, Ability ability, in Origin origin)
    {
        ref readonly var heal = ref ability.Row<BridgeMstAbilityHealRecord>();
        // A row without an interval would give a Duration of 0 for any number of steps, so the
        // usual one steps in.
        var interval = heal.interval > 0 ? heal.interval : UsualInterval;
        var shot = new Shot
        {
            Shooter = NumberOf(battle, origin), From = origin.Place, To = origin.Place, Interval = interval,
            Duration = (Math.Max(heal.continuousNum, 1) - 1) * interval, Radius = heal.area,
        };
        Bullets.Fire(battle, shot, new() { Abilities = default(AbilitySet).With(ability.Id), Origin = origin });
    }

    /// <summary>
    /// 0 stands for no shooter, as when a card and not a unit is the origin.
    /// </summary>
    private static int NumberOf(in Battle battle, in Origin origin) =>
        origin.Carrier.Exists ? Targeting.NumberOf(battle, origin.Carrier) : 0;
}
