/*
 * Holds the values of the abilities as master records, together with the bullets and unit groups
 * that they refer to. Rows is filled when the class is initialized, and its calls to Group fill
 * _groups on the way, so the order of the rows decides the deploy ids. Rows name each other by
 * their MstAbilityEnum value, not by row id. Id and Value stay unset here: AbilityRows.All()
 * writes them into these same objects and makes the headers.
 */
using System.Collections.Immutable;
using Qel.Shared.Master;
using static Qel.Shared.Master.MstAbilityEnum;
using static Qel.Shared.Master.MstUnitEnum;

namespace Qel.Content.Master.Pieces;

/// <summary>What units, bullets and draws can do besides plain damage. The type of a row tells the kind.</summary>
public static class Abilities
{
    /// <summary>Growth row of values that grow as the unit's own do.</summary>
    public const int WithLevel = 1;

    /// <summary>
    /// Used by Blast and by AB_LOOPDAMAGE_SIKIFIRE, whose rows carry damage for towers beside that
    /// for units.
    /// </summary>
    private const MstAttackTargetEnum Everybody = MstAttackTargetEnum.UNIT_BUILDING;

    /// <summary>What a bomb ends in.</summary>
    private const string Bang = "be_Bomb_DrawExplosion_a";

    /// <summary>
    /// Must stay above Rows. Static fields are initialized in the order of the text, and the
    /// initializer of Rows calls Group, which adds to this list; declared further down, it would
    /// still be null then and the class would fail to initialize. Reading Groups touches this field
    /// and so runs the initializers first, which means that a caller from outside finds the list
    /// complete.
    /// </summary>
    private static readonly List<MstUnitEnum[]> _groups = [];

    /// <summary>
    /// A row that sets off another, such as a deploy effect, a death effect or an area, holds the
    /// other's enum value in Ability1 or Ability2, and that other needs an entry of its own here.
    /// AB_DEPLOYEFFECT_ODIN, for example, leads to both AB_KNOCKBACK_DEPLOY_ODIN and
    /// AB_DAMAGE_ODIN. The two may stand in any order, but order does count for numbering:
    /// AbilityRows counts most kinds in the order of this list, so AB_BUFF_PETER_DRAW becomes buff
    /// 1 and AB_BUFF_TRUMPET buff 4. Give each entry its own record, as a shared one would have its
    /// Id and Value overwritten by the later entry.
    /// </summary>
    public static readonly ImmutableArray<(MstAbilityEnum Id, IMasterRecord Row)> Rows =
    [
        // Rushes at a tower.
        (AB_RUSH_MINIONS, new MstAbilityMinionrushRecord { RushRange = 2, AtkTower = 30, Spd = 4, GrowId = WithLevel }),
        (AB_RUSH_MINIONDOG, new MstAbilityMinionrushRecord { RushRange = 2, AtkTower = 40, Spd = 4, GrowId = WithLevel }),
        (AB_RUSH_MINIONMONKEY, new MstAbilityMinionrushRecord { RushRange = 2, AtkTower = 50, Spd = 3.5f, GrowId = WithLevel }),
        (AB_RUSH_MINIONBIRD, new MstAbilityMinionrushRecord { RushRange = 2.5f, AtkTower = 35, Spd = 5, GrowId = WithLevel }),
        (AB_RUSH_SOLDIERTRUMPET, new MstAbilityMinionrushRecord { RushRange = 2, AtkTower = 70, Spd = 3.5f, GrowId = WithLevel }),

        // Pushes.
        (AB_KNOCKBACK_ALICE_DRAW, new MstAbilityKnockbackRecord { Length = 1, EffTime = 0.3f, Weight = 3 }),
        (AB_KNOCKBACK_AMATERAS_DRAW, new MstAbilityKnockbackRecord { Length = 1.8f, EffTime = 0.4f, Weight = 4 }),
        (AB_KNOCKBACK_ALICESHADOW_DRAW, new MstAbilityKnockbackRecord { Length = 1.4f, EffTime = 0.4f, Weight = 4 }),
        (AB_KNOCKBACK_BASTET, new MstAbilityKnockbackRecord { Length = 1.2f, EffTime = 0.3f, Weight = 3 }),
        (AB_KNOCKBACK_DEPLOY_ODIN, new MstAbilityKnockbackRecord { Length = 1.6f, EffTime = 0.4f, Weight = 4, Area = 2 }),
        (AB_KNOCKBACK_FINISH_ARTHUR, new MstAbilityKnockbackRecord { Length = 1.5f, EffTime = 0.4f, Weight = 3 }),
        (AB_KNOCKBACK_KIBITU_DRAW, new MstAbilityKnockbackRecord { Length = 1, EffTime = 0.3f, Weight = 3 }),
        (AB_KNOCKBACK_SIRENETTA_DRAW, new MstAbilityKnockbackRecord { Length = 2, EffTime = 0.5f, Weight = 4 }),
        (AB_KNOCKBACK_ABE_ATTACK, new MstAbilityKnockbackRecord { Length = 0.4f, EffTime = 0.2f, Weight = 2 }),
        (AB_KNOCKBACK_SIREN_ATTACK, new MstAbilityKnockbackRecord { Length = 0.7f, EffTime = 0.2f, Weight = 2 }),
        (AB_KNOCKBACK_PIPER_ATTACK, new MstAbilityKnockbackRecord { Length = 0.4f, EffTime = 0.2f, Weight = 2 }),
        (AB_KNOCKBACK_SIRENETTA_ATTACK, new MstAbilityKnockbackRecord { Length = 0.5f, EffTime = 0.2f, Weight = 2 }),
        (AB_DEPLOYEFFECT_WALLSTRAW, new MstAbilityDeployeffectRecord { Ability1 = (int)AB_KNOCKBACK_DEPLOY_WALLSTRAW }),
        (AB_KNOCKBACK_DEPLOY_WALLSTRAW, new MstAbilityKnockbackRecord { Length = 2, EffTime = 0.4f, Weight = 4, Area = 2 }),
        (AB_DEADEFFECT_WALLSTRAW, new MstAbilityDeadeffectRecord { Ability1 = (int)AB_KNOCKBACK_DEAD_WALLSTRAW }),
        (AB_KNOCKBACK_DEAD_WALLSTRAW, new MstAbilityKnockbackRecord { Length = 2, EffTime = 0.4f, Weight = 4, Area = 2 }),
        (AB_GRAVITY_GARUDA, new MstAbilityGravityRecord { GravityInside = 0.6f, GravityOutside = 1.2f }),
        (AB_DASH_MOUSECAR, new MstAbilityDashRecord { AccNeedTime = 1.5f, AtkRate = 300, SpdRate = 200 }),

        // States.
        (AB_BUFF_PETER_DRAW, new MstAbilityBuffRecord { SpdRate = 40, AtkIntervalRate = 40, EffTime = 6 }),
        (AB_BUFF_KOUMEI_DRAW_POWERUP, new MstAbilityBuffRecord { SpdRate = 30, AtkIntervalRate = 30, EffTime = 1 }),
        (AB_BUFF_BIKOU_DRAW, new MstAbilityBuffRecord { SpdRate = 40, AtkIntervalRate = 40, EffTime = 6 }),
        (AB_STUN_ZEUS_DRAW, new MstAbilityStunRecord { EffTime = 2 }),
        (AB_STUN_ARTEMIS_DRAW, new MstAbilityStunRecord { EffTime = 1 }),
        (AB_FREEZE_SNOWQUEEN_DRAW, new MstAbilityFreezeRecord { EffTime = 3 }),
        (AB_FREEZE_SIKIICE, new MstAbilityFreezeRecord { EffTime = 4 }),
        (AB_SLOW_MARLIN_DRAW, new MstAbilitySlowRecord { SpdRate = 50, AtkIntervalRate = 40, EffTime = 1 }),
        (AB_SLOW_CASTLEIVY_DRAW, new MstAbilitySlowRecord { SpdRate = 50, AtkIntervalRate = 30, EffTime = 1 }),
        (AB_SLOW_MUMMY_ATTACK, new MstAbilitySlowRecord { SpdRate = 40, AtkIntervalRate = 30, EffTime = 2 }),
        (AB_SEAL_ABE_DRAW, new MstAbilitySealRecord { EffTime = 1 }),
        (AB_STEALTH_SCARLET, new MstAbilityStealthRecord { DeployTime = 1, ReStealth = 1, ReTime = 4, AttackRelease = 1 }),
        (AB_STEALTH_ASSASSIN, new MstAbilityStealthRecord { DeployTime = 1, ReStealth = 1, ReTime = 3, AttackRelease = 1 }),
        (AB_DEPLOYEFFECT_JEANNE, new MstAbilityDeployeffectRecord { Time = 2.5f, Ability1 = (int)AB_INVINCIBLY_JEANNE }),
        (AB_INVINCIBLY_JEANNE, new MstAbilityInvinciblyRecord { Area = 2 }),
        (AB_DEPLOYEFFECT_TRUMPET, new MstAbilityDeployeffectRecord { Ability1 = (int)AB_BUFF_TRUMPET }),
        (AB_BUFF_TRUMPET, new MstAbilityBuffRecord { AtkIntervalRate = 80, SpdRate = 80, EffTime = 15 }),
        (AB_DEPLOYEFFECT_MINIONLEADER, new MstAbilityDeployeffectRecord { Ability1 = (int)AB_MINIONBUFF_MINIONLEADER }),
        (AB_MINIONBUFF_MINIONLEADER, new MstAbilityMinionbuffRecord { AddRushlenghth = 1.5f, RushatkRate = 60, EffectTime = 12 }),

        // Protection and recovery.
        (AB_SHIELD_SHIELDSOLDIER, new MstAbilityShieldRecord { ShieldHp = 260, GrowId = WithLevel }),
        (AB_SHIELD_SHIELDGREEK, new MstAbilityShieldRecord { ShieldHp = 110, GrowId = WithLevel }),
        (AB_SHIELD_ATHENE, new MstAbilityShieldRecord { ShieldHp = 220, EquipInterval = 12, GrowId = WithLevel }),
        (AB_HEAL_GENJOU, new MstAbilityHealRecord { ContinuousValue = 28, Interval = 0.5f, ContinuousNum = 1, GrowId = WithLevel }),
        (AB_DEPLOYEFFECT_SIRENETTA, new MstAbilityDeployeffectRecord { Ability1 = (int)AB_HEAL_DEPLOY_SIRENETTA }),
        (AB_HEAL_DEPLOY_SIRENETTA, new MstAbilityHealRecord
        {
            ContinuousValue = 30, Interval = 0.5f, ContinuousNum = 4, Area = 2.5f, GrowId = WithLevel,
        }),
        (AB_MPHEAL_YGGDTREE, new MstAbilityMphealRecord { ContinuousValue = 1, Interval = 6 }),
        (AB_MPHEAL_YGGDOLL, new MstAbilityMphealRecord { ContinuousValue = 1, Interval = 9, ContinuousNum = 4 }),
        (AB_MPHEAL_YGGARC, new MstAbilityMphealRecord { ContinuousValue = 1, Interval = 11, ContinuousNum = 3 }),
        (AB_MPHEAL_MPTOWER01, new MstAbilityMphealRecord { ContinuousValue = 1, Interval = 20 }),
        (AB_REVIVAL_FRANKEN, new MstAbilityRevivalRecord { FakeHp = 40, RevivalTime = 5, RevivalHp = 60, RevivalMaxNum = 1 }),

        // Blasts and areas.
        (AB_DEADEFFECT_CLOWNKING, new MstAbilityDeadeffectRecord { Time = 2, Ability1 = (int)AB_BOMBCREATE_CLOWNKING }),
        (AB_BOMBCREATE_CLOWNKING, Bomb(MstBulletEnum.ABILITY_BULLET_CLOWNKING, 150, 80)),
        (AB_DEADEFFECT_CLOWNBALLOON, new MstAbilityDeadeffectRecord { Time = 0.5f, Ability1 = (int)AB_BOMBCREATE_CLOWNBALLOON }),
        (AB_BOMBCREATE_CLOWNBALLOON, Bomb(MstBulletEnum.ABILITY_BULLET_CLOWNBALLOON, 120, 70)),
        (AB_DEADEFFECT_PANDORABOX, new MstAbilityDeadeffectRecord { Ability1 = (int)AB_DAMAGE_PANDORABOX }),
        (AB_DAMAGE_PANDORABOX, Blast(560, 200, 3)),
        (AB_DEPLOYEFFECT_DEMON, new MstAbilityDeployeffectRecord { Ability1 = (int)AB_DAMAGE_DEMON }),
        (AB_DAMAGE_DEMON, Blast(130, 40, 1.8f)),
        (AB_DEPLOYEFFECT_ODIN, new MstAbilityDeployeffectRecord
        {
            Ability1 = (int)AB_KNOCKBACK_DEPLOY_ODIN, Ability2 = (int)AB_DAMAGE_ODIN,
        }),
        (AB_DAMAGE_ODIN, Blast(90, 30, 2)),
        (AB_DEPLOYEFFECT_PIRATECAP, new MstAbilityDeployeffectRecord { Ability1 = (int)AB_DAMAGE_PIRATECAP }),
        (AB_DAMAGE_PIRATECAP, Blast(110, 40, 1.8f)),
        (AB_AREACREATE_SIKIFIRE, Area(MstBulletEnum.ATTACK_AREA_EFFECT_SIKIFIRE, 3, AB_LOOPDAMAGE_SIKIFIRE)),
        (AB_LOOPDAMAGE_SIKIFIRE, new MstAbilityLoopdamageRecord
        {
            AtkUnit = 20, AtkTower = 10, AttackTarget = Everybody, GrowId = WithLevel,
        }),
        (AB_DEADEFFECT_SIKIDISDRAW, new MstAbilityDeadeffectRecord { Ability1 = (int)AB_AREACREATE_SIKIDISDRAW }),
        (AB_AREACREATE_SIKIDISDRAW, Area(MstBulletEnum.DEAD_AREA_EFFECT_SIKIDISDRAW, 8, AB_SEAL_SIKIDISDRAW)),
        (AB_SEAL_SIKIDISDRAW, new MstAbilitySealRecord { EffTime = 1 }),
        (AB_DEADEFFECT_RUNNER, new MstAbilityDeadeffectRecord { Ability1 = (int)AB_AREACREATE_RUNNER }),
        (AB_AREACREATE_RUNNER, Area(MstBulletEnum.DEAD_AREA_EFFECT_RUNNER, 6, AB_SEAL_RUNNER)),
        (AB_SEAL_RUNNER, new MstAbilitySealRecord { EffTime = 1 }),

        // Friends brought along.
        (AB_UNITCREATE_HOUSEMOUSE, new MstAbilityUnitcreateRecord { UnitId = (long)MOUSE, PosY = 1.3f, FirstTime = 1, Interval = 4 }),
        (AB_DEADEFFECT_HOUSEMOUSE, new MstAbilityDeadeffectRecord { Ability1 = (int)AB_FORCECREATE_HOUSEMOUSE }),
        (AB_FORCECREATE_HOUSEMOUSE, Group(MOUSE, 2)),
        (AB_UNITCREATE_CASTLEQUEEN, new MstAbilityUnitcreateRecord { UnitId = (long)TRUMPSWORD, PosY = 1.3f, FirstTime = 1, Interval = 5 }),
        (AB_FORCECREATE_CAMELOT, Group(KNIGHTTABLE, 1, every: 14)),
        (AB_FORCECREATE_HOUSEGRYPHON, Group(GRYPHON, 1, every: 11)),
        (AB_FORCECREATE_HOUSESIKIFIRE, Group(SIKIFIRE, 1, every: 12)),
        (AB_DEADEFFECT_GRYPHONMOM_EGG, new MstAbilityDeadeffectRecord { Time = 2, Ability1 = (int)AB_FORCECREATE_GRYPHONMOM_EGG }),
        (AB_FORCECREATE_GRYPHONMOM_EGG, Group(GRYPHON, 2, MstBulletEnum.ABILITY_BULLET_GRYPHONMOM)),
        (AB_DEADEFFECT_TROJANHORSE, new MstAbilityDeadeffectRecord { Ability1 = (int)AB_FORCECREATE_TROJANHORSE }),
        (AB_FORCECREATE_TROJANHORSE, Group(SHIELDGREEK, 2)),
        (AB_DEADEFFECT_MOUSECAR, new MstAbilityDeadeffectRecord { Ability1 = (int)AB_FORCECREATE_MOUSECAR }),
        (AB_FORCECREATE_MOUSECAR, Group(MOUSE, 2)),
        (AB_RANDOMCREATE_PIPER, new MstAbilityRandomcreateRecord { UnitId = (long)MOUSE, EffTime = 4, Interval = 0.8f, CreatePoint = 6 }),
        (AB_FORCECREATE_HEARTQUEEN, Group(TRUMPSWORD, 3)),
        (AB_FORCECREATE_FAUST, Group(SOLDIER, 4)),
        (AB_DEADCREATE_ANUBIS, new MstAbilityDeadcreateRecord { UnitId = (long)MUMMY, MaxNum = 1 }),
    ];

    /// <summary>
    /// Searches from the top and throws InvalidOperationException if the ability has no entry. The
    /// waves that AbilityRows takes from TowerRows are not in Rows, so they are not found here. The
    /// result is the shared record itself, not a copy, and its Id is set only once
    /// AbilityRows.All() has been run through.
    /// </summary>
    public static IMasterRecord Of(MstAbilityEnum ability) => Rows.First(row => row.Id == ability).Row;

    /// <summary>Bombs, eggs and areas that abilities leave.</summary>
    public static readonly ImmutableArray<DrawBullet> Bullets =
    [
        new(MstBulletEnum.ABILITY_BULLET_CLOWNKING, MstBulletTypeEnum.ATTACK, 2) { Effect = "Unit_CrownBomb", Explosion = Bang },
        new(MstBulletEnum.ABILITY_BULLET_CLOWNBALLOON, MstBulletTypeEnum.ATTACK, 1.5f) { Explosion = Bang },
        new(MstBulletEnum.ABILITY_BULLET_GRYPHONMOM, MstBulletTypeEnum.ATTACK, 0.5f),
        new(MstBulletEnum.ATTACK_AREA_EFFECT_SIKIFIRE, MstBulletTypeEnum.ATTACK, 1.3f) { Circle = MstAreaCircleTypeEnum.SIKI_FIRE_CIRCLE },
        new(MstBulletEnum.DEAD_AREA_EFFECT_SIKIDISDRAW, MstBulletTypeEnum.ATTACK, 2) { Circle = MstAreaCircleTypeEnum.SIKI_DISDRAW_CIRCLE },
        new(MstBulletEnum.DEAD_AREA_EFFECT_RUNNER, MstBulletTypeEnum.ATTACK, 1.6f) { Circle = MstAreaCircleTypeEnum.SIKI_DISDRAW_CIRCLE },
    ];

    /// <summary>The groups that abilities bring. The first has the deploy row 1.</summary>
    public static IReadOnlyList<MstUnitEnum[]> Groups => _groups;

    /// <summary>
    /// Damage that needs no bullet and carries its own range: AB_DAMAGE_PANDORABOX deals 560 to
    /// units and 200 to towers within 3. GrowId is set for all blasts, so the numbers given are the
    /// base that grows with the unit's level.
    /// </summary>
    private static MstAbilityDamageRecord Blast(float unitDamage, float towerDamage, float range) => new()
    {
        AtkUnit = unitDamage, AtkTower = towerDamage, Range = range, AttackTarget = Everybody, GrowId = WithLevel,
    };

    /// <summary>
    /// Unlike Blast, this sets no range and names a bullet instead. The bullet needs its entry in
    /// Bullets, as both clown bombs have. Like a blast, a bomb keeps unit and tower damage apart
    /// and grows with the level: AB_BOMBCREATE_CLOWNKING starts from 150 and 80.
    /// </summary>
    private static MstAbilityBombcreateRecord Bomb(MstBulletEnum bullet, float unitDamage, float towerDamage) => new()
    {
        AtkUnit = unitDamage, AtkTower = towerDamage, BulletId = (long)bullet,
        AtkArea = MstAttackAreaEnum.GROUND_AIR, GrowId = WithLevel,
    };

    /// <summary>
    /// The area has no strength of its own, only a bullet, a duration and the ability that it
    /// applies. That is why GrowId is not set here: growth belongs to the applied row, as in
    /// AB_LOOPDAMAGE_SIKIFIRE, which has it, while the seals of the other two areas do not.
    /// AB_AREACREATE_SIKIFIRE lasts 3 seconds and AB_AREACREATE_RUNNER lasts 6.
    /// </summary>
    private static MstAbilityAreacreateRecord Area(MstBulletEnum bullet, float seconds, MstAbilityEnum ability) =>
        new() { BulletId = (long)bullet, EffTime = seconds, Ability1 = (int)ability };

    /// <summary>
    /// Does two things at once: it records the group in _groups and returns the row that points to
    /// it. Call it just once for each row and only from the initializer of Rows, since each call
    /// takes the next deploy id. Equal groups are not merged: AB_FORCECREATE_HOUSEMOUSE and
    /// AB_FORCECREATE_MOUSECAR both bring two mice, yet get ids 1 and 7. A call inserted between
    /// others moves the ids of all later groups up by one.
    /// </summary>
    private static MstAbilityForcecreateRecord Group(MstUnitEnum unit, int count, MstBulletEnum bullet = 0, float every = 0)
    {
        // Has to come before the record is made, because the count after adding is the id of this
        // group, counted from 1. Read earlier, it would point to the group before, or to 0 for the
        // first.
        _groups.Add([.. Enumerable.Repeat(unit, count)]);
        // Without an interval both times are 0, as for groups that a death effect brings. With
        // one, the first group comes at 2 and the interval follows: every 14 for
        // AB_FORCECREATE_CAMELOT gives FirstTime 2 and Interval 14. A bullet left out is stored as
        // 0.
        return new()
        {
            UnitId = (long)unit, DeployId = _groups.Count, BulletId = (long)bullet, FirstTime = every > 0 ? 2 : 0, Interval = every,
        };
    }
}
