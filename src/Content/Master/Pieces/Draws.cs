/*
 * Holds the table of drawn moves and finds a single move by its id. Rows is built once, when the
 * class is first used, and Of searches it from the top on each call. A row stores plain numbers
 * and ids; DrawSheet works out HelpsFriends and Parameters from them when they are read, so a
 * changed field shows in both without further edits here. Kind steers that work, which means that
 * a row's Kind and the fields it sets have to be changed together.
 */
using System.Collections.Immutable;
using Qel.Shared.Master;
using static Qel.Shared.Master.MstAbilityEnum;
using static Qel.Shared.Master.MstAreaCircleTypeEnum;
using static Qel.Shared.Master.MstBulletEnum;
using static Qel.Shared.Master.MstBulletTypeEnum;
using static Qel.Shared.Master.MstDrawActionTypeEnum;
using static Qel.Shared.Master.MstDrawEnum;
using static Qel.Shared.Master.MstDrawTypeEnum;

namespace Qel.Content.Master.Pieces;

/// <summary>The moves that players draw, one for each star of the show.</summary>
public static class Draws
{
    /// <summary>
    /// The four numbers after the enum values are Reach, Charge, Recharge and Uses: 6, 4, 12, 3 is
    /// a reach of 6, ready after 4 seconds and then every 12, so three uses take 4 + 12 + 12 = 28
    /// seconds of charging. Fields that a row leaves out stay 0 or null, except Area (GROUND_AIR),
    /// Target (UNIT_BUILDING) and a bullet's Speed (12). With CIRCLE_CREATE, Parameters puts
    /// AreaAbility in the first place and drops HitAbility; with THROW_SUMMON_UNIT it drops
    /// AreaTime. NextDraw must name a draw that has its own row, as DRAW_VISHNU_1 does with
    /// DRAW_VISHNU_2, or Of throws for it.
    /// </summary>
    public static readonly ImmutableArray<DrawSheet> Rows =
    [
        // Along a free line.
        new(DRAW_ALICE, FREE_LINE_BULLET, FREELINE_SOLID_ARROW, 6, 4, 12, 3)
        {
            // The three values are the bullet's id, its type and its size; DRAW_BULLET_ALICE comes
            // from the bullet enum and DRAW_BULLET from the bullet type enum, both through the
            // static usings. First is required, so a row without it doesn't compile, while Second
            // may be missing, as here. LineLength limits the path and Reach the distance from the
            // unit, so a winding line of 8 can fit within a reach of 6.
            First = new(DRAW_BULLET_ALICE, DRAW_BULLET, 0.6f), LineLength = 8,
            HitAbility = AB_KNOCKBACK_ALICE_DRAW, UnitDamage = 110, TowerDamage = 55,
        },
        new(DRAW_ALICESHADOW, FREE_LINE_BULLET, FREELINE_DOT_ARROW, 7, 6, 15, 3)
        {
            First = new(DRAW_BULLET_ALICESHADOW, DRAW_BULLET, 0.9f) { Speed = 7 }, LineLength = 9,
            HitAbility = AB_KNOCKBACK_ALICESHADOW_DRAW, UnitDamage = 140, TowerDamage = 60,
        },
        new(DRAW_PANDORA, FREE_LINE_FINISHBOMB, FREELINE_SOLID_POINT, 6, 5, 14, 3)
        {
            First = new(DRAW_BULLET_PANDORA, DRAW_BULLET, 0.5f) { Speed = 8 }, LineLength = 7,
            Second = new(DRAW_FINISH_BULLET_PANDORA, DRAW_FINISH_BULLET, 1.7f), Circle = ATTACK_CIRCLE,
            UnitDamage = 45, TowerDamage = 20, LandUnitDamage = 100, LandTowerDamage = 45,
        },
        new(DRAW_HOOK, FREE_LINE_FINISHBOMB, FREELINE_DOT_POINT, 6, 5, 14, 3)
        {
            First = new(DRAW_BULLET_HOOK, DRAW_BULLET, 0.4f) { Speed = 9 },
            LineLength = 8, Radius = 1.8f, Circle = ATTACK_CIRCLE, Area = MstAttackAreaEnum.GROUND,
            LandUnitDamage = 130, LandTowerDamage = 60,
        },
        new(DRAW_MIKUSA, FREE_LINE_CREATEAREA, FREELINE_SOLID_POINT, 6, 5, 14, 3)
        {
            First = new(FREEDRAW_AREA_BULLET_MIKUSA, FREEDRAW_AREA, 0.6f), LineLength = 7,
            Second = new(FREEDRAW_AREA_EFFECT_MIKUSA, FREEDRAW_AREA_EFFECT, 0.7f),
            UnitDamage = 34, TowerDamage = 14, StrikeInterval = 0.5f, AreaTime = 5,
        },
        new(DRAW_CASTLEIVY, FREE_LINE_CREATEAREA, FREELINE_SOLID_POINT, 7, 5, 14, 3)
        {
            First = new(FREEDRAW_AREA_BULLET_CASTLEIVY, FREEDRAW_AREA, 0.8f) { Speed = 7 }, LineLength = 9,
            Second = new(FREEDRAW_AREA_EFFECT_CASTLEIVY, FREEDRAW_AREA_EFFECT, 0.9f), Area = MstAttackAreaEnum.GROUND,
            UnitDamage = 14, StrikeInterval = 0.5f, AreaTime = 7, AreaAbility = AB_SLOW_CASTLEIVY_DRAW,
        },

        // The unit itself runs, leaps or moves.
        new(DRAW_CENDRILLON, STRAIGHT_RUSH, FREESTRAIGHT_SOLID_ARROW, 6, 4, 11, 3)
        {
            First = new(DRAW_BULLET_CENDRILLON, DRAW_RUSH, 0.8f), UnitDamage = 110, TowerDamage = 50,
        },
        new(DRAW_ARTHUR, STRAIGHT_RUSH_FINISHBULLET, FREESTRAIGHT_SOLID_ARROW, 5, 4, 12, 3)
        {
            First = new(DRAW_MOVE_BULLET_ARTHUR, DRAW_RUSH, 0.7f),
            Second = new(DRAW_FINISH_BULLET_ARTHUR, DRAW_FINISH_BULLET, 1.4f), Circle = ATTACK_CIRCLE,
            UnitDamage = 85, TowerDamage = 40, LandUnitDamage = 170, LandTowerDamage = 85, AreaAbility = AB_KNOCKBACK_FINISH_ARTHUR,
        },
        new(DRAW_BASTET, STRAIGHT_RUSH, FREESTRAIGHT_SOLID_ARROW, 6, 4, 12, 3)
        {
            First = new(DRAW_MOVE_BULLET_BASTET, DRAW_RUSH, 1), HitAbility = AB_KNOCKBACK_BASTET, UnitDamage = 100, TowerDamage = 45,
        },
        new(DRAW_ODIN, STRAIGHT_RUSH_FINISHBULLET, FREESTRAIGHT_SOLID_ARROW, 7, 7, 16, 2)
        {
            First = new(DRAW_BULLET_ODIN, DRAW_RUSH, 1) { Speed = 9 },
            Second = new(DRAW_FINISH_BULLET_ODIN, DRAW_FINISH_BULLET, 2), Circle = ATTACK_CIRCLE,
            UnitDamage = 110, TowerDamage = 60, LandUnitDamage = 130, LandTowerDamage = 70,
        },
        new(DRAW_BIKOU, STRAIGHT_JUMP, FREESTRAIGHT_DOT_POINT, 6, 4, 12, 3)
        {
            First = new(DRAW_BULLET_BIKOU, DRAW_MOVE, 0.5f) { Arc = 2.5f },
            Second = new(DRAW_FINISH_BULLET_BIKOU, DRAW_FINISH_BULLET, 2), Circle = RAGE_CIRCLE,
            LandUnitDamage = 90, LandTowerDamage = 40, AreaAbility = AB_BUFF_BIKOU_DRAW,
        },
        new(DRAW_SCARLET, STRAIGHT_JUMP, FREESTRAIGHT_DOT_POINT, 6, 4, 11, 3)
        {
            First = new(DRAW_BULLET_SCARLET, DRAW_MOVE, 0.5f) { Arc = 2.5f },
            Second = new(DRAW_FINISH_BULLET_SCARLET, DRAW_FINISH_BULLET, 1.3f), Circle = ATTACK_CIRCLE,
            LandUnitDamage = 170, LandTowerDamage = 70,
        },
        new(DRAW_PETER, STRAIGHT_MOVE, FREESTRAIGHT_SOLID_ARROW, 7, 3, 10, 4)
        {
            First = new(DRAW_BULLET_PETER, DRAW_MOVE, 0.5f), Radius = 2, HitAbility = AB_BUFF_PETER_DRAW,
        },
        new(DRAW_FORTBRICKS, STRAIGHT_MOVE, FREESTRAIGHT_SOLID_POINT, 7, 5, 14, 4)
        {
            First = new(DRAW_BULLET_FORTBRICKS, DRAW_MOVE, 0.9f) { Speed = 5 }, Circle = ATTACK_DOUNUT,
        },

        // Straight shots.
        new(DRAW_AMATERAS, STRAIGHT_BULLET, STRAIGHT_SOLID_ARROW, 7, 4, 12, 3)
        {
            First = new(DRAW_BULLET_AMATERAS, DRAW_BULLET, 0.8f) { Speed = 16 },
            HitAbility = AB_KNOCKBACK_AMATERAS_DRAW, UnitDamage = 130, TowerDamage = 60,
        },
        new(DRAW_KIBITU, STRAIGHT_BULLET_ADDDAMAGE, STRAIGHT_SOLID_ARROW, 6, 4, 12, 3)
        {
            First = new(DRAW_BULLET_KIBITU, DRAW_BULLET_UNDER, 0.8f),
            HitAbility = AB_KNOCKBACK_KIBITU_DRAW, UnitDamage = 80, TowerDamage = 70, LandUnitDamage = 30, MaxNum = 5,
        },
        new(DRAW_ROBIN, MULTIPLE_STRAIGHT_BULLET, STRAIGHT_SOLID_ARROW, 7, 4, 11, 3)
        {
            First = new(DRAW_BULLET_ROBIN, DRAW_BULLET, 0.4f) { Speed = 16 },
            UnitDamage = 32, TowerDamage = 14, Strikes = 4, StrikeInterval = 0.3f,
        },

        // Strikes into a circle or rectangle.
        new(DRAW_ZEUS, CIRCLE_ALL_DAMAGE, FREESTRAIGHT_DOT_POINT, 6, 7, 16, 2)
        {
            First = new(DRAW_AREA_BULLET_ZEUS, DRAW_AREA, 0.5f),
            Second = new(DRAW_ATTACK_AREA_BULLET_ZEUS, DRAW_ATTACK_AREA, 2.2f) { Circle = THUNDER_CIRCLE }, Circle = THUNDER_CIRCLE,
            UnitDamage = 180, TowerDamage = 80, Strikes = 1, HitAbility = AB_STUN_ZEUS_DRAW,
        },
        new(DRAW_SNOWQUEEN, CIRCLE_ALL_DAMAGE, FREESTRAIGHT_DOT_POINT, 6, 5, 14, 3)
        {
            First = new(DRAW_AREA_BULLET_SNOWQUEEN, DRAW_AREA, 0.5f),
            Second = new(DRAW_AREA_EFFECT_SNOWQUEEN, DRAW_AREA_EFFECT, 2.2f) { Circle = FREEZE_CIRCLE }, Circle = FREEZE_CIRCLE,
            UnitDamage = 30, Strikes = 1, HitAbility = AB_FREEZE_SNOWQUEEN_DRAW,
        },
        new(DRAW_ARTEMIS, CIRCLE_NUM_DAMAGE, FREESTRAIGHT_DOT_POINT, 7, 5, 14, 3)
        {
            First = new(DRAW_AREA_BULLET_ARTEMIS, DRAW_AREA, 0.5f),
            Second = new(DRAW_ATTACK_AREA_BULLET_ARTEMIS, DRAW_ATTACK_AREA, 2.4f) { Circle = ATTACK_CIRCLE }, Circle = ATTACK_CIRCLE,
            HitAbility = AB_STUN_ARTEMIS_DRAW, UnitDamage = 50, TowerDamage = 20, Strikes = 6, StrikeInterval = 0.3f,
        },
        new(DRAW_SIRENETTA, RECT_ALL_DAMANGE, FREESTRAIGHT_DOT_POINT, 6, 6, 15, 3)
        {
            First = new(DRAW_AREA_BULLET_SIRENETTA, DRAW_AREA, 0.5f),
            Second = new(DRAW_ATTACK_BULLET_SIRENETTA, DRAW_ATTACK_PARALLEL_RECT_AREA, 2),
            Circle = ATTACK_PARALLEL_RECT, Width = 6, Depth = 2, ReachWidth = 6, ReachDepth = 14,
            UnitDamage = 120, TowerDamage = 50, Strikes = 1, HitAbility = AB_KNOCKBACK_SIRENETTA_DRAW,
        },
        new(DRAW_KAGUYA, RECT_NUM_DAMAGE, FREESTRAIGHT_DOT_POINT, 6, 5, 13, 3)
        {
            First = new(DRAW_AREA_BULLET_KAGUYA, DRAW_AREA, 0.5f),
            Second = new(DRAW_AREA_EFFECT_KAGUYA, DRAW_ATTACK_PARALLEL_RECT_AREA, 2),
            Circle = ATTACK_PARALLEL_RECT, Width = 4, Depth = 3,
            UnitDamage = 42, TowerDamage = 20, Strikes = 8, StrikeInterval = 0.2f,
        },

        // Areas that stay.
        new(DRAW_KOUMEI, CIRCLE_CREATE, FREESTRAIGHT_DOT_POINT, 4, 5, 14, 3)
        {
            First = new(DRAW_AREA_BULLET_KOUMEI, DRAW_AREA, 0.5f),
            Second = new(DRAW_AREA_EFFECT_KOUMEI, DRAW_AREA_EFFECT, 2.2f) { Circle = RAGE_CIRCLE }, Circle = RAGE_CIRCLE,
            AreaTime = 6, AreaAbility = AB_BUFF_KOUMEI_DRAW_POWERUP,
        },
        new(DRAW_GENJOU, CIRCLE_CREATE, FREESTRAIGHT_DOT_POINT, 4, 5, 14, 3)
        {
            First = new(DRAW_AREA_BULLET_GENJOU, DRAW_AREA, 0.5f),
            Second = new(DRAW_AREA_EFFECT_GENJOU, DRAW_AREA_EFFECT, 2.2f) { Circle = HEAL_CIRCLE }, Circle = HEAL_CIRCLE,
            AreaTime = 5, AreaAbility = AB_HEAL_GENJOU,
        },
        new(DRAW_MARLIN, CIRCLE_CREATE, FREESTRAIGHT_DOT_POINT, 6, 5, 14, 3)
        {
            First = new(DRAW_AREA_BULLET_MARLIN, DRAW_AREA, 0.5f),
            Second = new(DRAW_AREA_EFFECT_MARLIN, DRAW_AREA_EFFECT, 2.4f) { Circle = SLOW_CIRCLE }, Circle = SLOW_CIRCLE,
            AreaTime = 7, AreaAbility = AB_SLOW_MARLIN_DRAW,
        },
        new(DRAW_ABE, CIRCLE_CREATE, FREESTRAIGHT_DOT_POINT, 7, 4, 12, 3)
        {
            First = new(DRAW_AREA_BULLET_ABE, DRAW_AREA, 0.5f),
            Second = new(DRAW_AREA_EFFECT_ABE, DRAW_AREA_EFFECT, 2.4f) { Circle = DISDRAW_CIRCLE }, Circle = DISDRAW_CIRCLE,
            AreaTime = 6, AreaAbility = AB_SEAL_ABE_DRAW,
        },
        new(DRAW_JEANNE, CIRCLE_CREATE, FREESTRAIGHT_DOT_POINT, 4, 7, 16, 2)
        {
            First = new(DRAW_AREA_BULLET_JEANNE, DRAW_AREA, 0.5f),
            Second = new(DRAW_AREA_EFFECT_JEANNE, DRAW_AREA_EFFECT, 1.8f) { Circle = DRAWSHIELD_CIRCLE }, Circle = DRAWSHIELD_CIRCLE,
            AreaTime = 3, AreaAbility = AB_INVINCIBLY_JEANNE,
        },
        new(DRAW_Anubis, RECT_CREATE, FREESTRAIGHT_DOT_POINT, 6, 5, 14, 3)
        {
            First = new(DRAW_AREA_BULLET_ANUBIS, DRAW_AREA, 0.5f),
            Second = new(DRAW_AREA_EFFECT_ANUBIS, DRAW_AREA_EFFECT, 2) { Circle = DISENTRY_SQUARE }, Circle = DISENTRY_SQUARE,
            Area = MstAttackAreaEnum.GROUND, Width = 5, Depth = 2, AreaTime = 6, AreaAbility = AB_SLOW_MUMMY_ATTACK,
        },
        new(DRAW_GARUDA, CIRCLE_CREATE_DAMAGE, FREESTRAIGHT_DOT_POINT, 6, 7, 16, 2)
        {
            First = new(DRAW_AREA_BULLET_GARUDA, DRAW_AREA, 0.5f),
            Second = new(DRAW_ATTACK_AREA_BULLET_GARUDA, DRAW_LOOP_DAMAGE_AREA, 2.4f) { Circle = CYCLONE_CIRCLE }, Circle = CYCLONE_CIRCLE,
            UnitDamage = 26, TowerDamage = 12, StrikeInterval = 0.5f, AreaTime = 5, AreaAbility = AB_GRAVITY_GARUDA,
        },

        // Friends called to the field.
        new(DRAW_PIPER, CIRCLE_SUMMON_UNIT, FREESTRAIGHT_DOT_POINT, 6, 5, 14, 3)
        {
            First = new(DRAW_AREA_BULLET_PIPER, DRAW_AREA, 0.5f),
            Second = new(DRAW_AREA_EFFECT_PIPER, DRAW_AREA_EFFECT, 1.5f) { Circle = MOUSE_CIRCLE }, Circle = MOUSE_CIRCLE,
            Strikes = 4, StrikeInterval = 0.6f, AreaAbility = AB_RANDOMCREATE_PIPER,
        },
        new(DRAW_FAUST, RECT_SUMMON_UNIT, FREESTRAIGHT_DOT_POINT, 5, 7, 16, 2)
        {
            First = new(DRAW_AREA_BULLET_FAUST, DRAW_AREA, 0.5f),
            Second = new(DRAW_AREA_EFFECT_FAUST, DRAW_AREA_EFFECT, 1.2f) { Circle = CREATE_CIRCLE }, Circle = CREATE_CIRCLE,
            Width = 3, Depth = 2, AreaAbility = AB_FORCECREATE_FAUST,
        },
        new(DRAW_HEARTQUEEN, THROW_SUMMON_UNIT, PARABOLA_DOT_POINT, 6, 6, 15, 3)
        {
            First = new(DRAW_BULLET_HEARTQUEEN, DRAW_THROW_CURVE, 0.6f) { Speed = 8, Arc = 2.5f },
            Second = new(DRAW_SUMMON_HEARTQUEEN, DRAW_CREATE, 1.2f) { Circle = TRUMP_CIRCLE }, Circle = TRUMP_CIRCLE,
            LandUnitDamage = 40, LandTowerDamage = 20, AreaAbility = AB_FORCECREATE_HEARTQUEEN,
        },

        // Throws.
        new(DRAW_ATHENE, THROW_CIRCLE_ALL_DAMAGE, PARABOLA_DOT_POINT, 6, 5, 13, 3)
        {
            First = new(DRAW_MOVE_BULLET_ATHENE, DRAW_THROW_CURVE, 0.4f) { Speed = 10, Arc = 3 },
            Second = new(DRAW_BULLET_ATHENE, DRAW_FINISH_BULLET, 1.6f), Circle = ATTACK_CIRCLE,
            LandUnitDamage = 180, LandTowerDamage = 90,
        },
        new(DRAW_SUSANO, THROW_CIRCLE_ALL_DAMAGE, FREESTRAIGHT_SOLID_POINT, 7, 6, 15, 2)
        {
            First = new(DRAW_BULLET_SUSANO, DRAW_BULLET, 0.8f) { Speed = 11 },
            Second = new(DRAW_FINISH_BULLET_SUSANO, DRAW_FINISH_BULLET, 1.8f), Circle = ATTACK_CIRCLE, Area = MstAttackAreaEnum.GROUND,
            UnitDamage = 80, TowerDamage = 40, LandUnitDamage = 170, LandTowerDamage = 90,
        },
        new(DRAW_DJINN, THROW_CIRCLE_ALL_DAMAGE, FREESTRAIGHT_DOT_POINT, 6, 6, 15, 2)
        {
            First = new(DRAW_BULLET_DJINN, DRAW_BIND, 1.2f), Circle = ATTACK_CIRCLE,
            Strikes = 9, StrikeInterval = 0.5f, FirstBeamDamage = 14, LastBeamDamage = 42,
        },
        new(DRAW_VISHNU_1, THROW_CIRCLE_ALL_DAMAGE, FREESTRAIGHT_SOLID_ARROW, 5, 6, 15, 3)
        {
            First = new(DRAW_BULLET_VISHNU_1, DRAW_BULLET, 0.7f), Radius = 1.2f,
            UnitDamage = 80, TowerDamage = 35, LandUnitDamage = 60, LandTowerDamage = 30,
            Delay = 0.3f, EffectTime = 0.5f, RedrawTime = 4, NextDraw = DRAW_VISHNU_2,
        },
        new(DRAW_VISHNU_2, THROW_CIRCLE_ALL_DAMAGE, FREESTRAIGHT_SOLID_ARROW, 5, 6, 15, 1)
        {
            First = new(DRAW_BULLET_VISHNU_2, DRAW_BULLET, 0.7f), Radius = 1.6f,
            UnitDamage = 80, TowerDamage = 35, LandUnitDamage = 120, LandTowerDamage = 60,
        },

        // Help for other stars.
        new(DRAW_LAKSHMI, DRAWRECOVER_CIRCLE_CREATE, FREESTRAIGHT_DOT_POINT, 6, 4, 12, 3)
        {
            First = new(DRAW_AREA_BULLET_LAKSHMI, DRAW_AREA, 0.5f),
            Second = new(DRAW_AREA_EFFECT_LAKSHMI, DRAW_AREA_EFFECT, 1.5f) { Circle = DRAWRECOVER_CIRCLE }, Circle = DRAWRECOVER_CIRCLE,
            ChargeFactor = 0.3f, AddedUses = 1,
        },
    ];

    /// <summary>
    /// Takes the first row with this id, so a second row with the same id would never be found, and
    /// the order of the rows matters only in that case. A draw without a row makes First throw an
    /// InvalidOperationException instead of returning null, so callers have to know beforehand that
    /// there is a draw; RecommendDeckRows, for one, tests a unit's Draw for being above 0. The
    /// sheet returned is the shared one from the table; its properties are init-only, so a
    /// variation needs a copy made using "with".
    /// </summary>
    public static DrawSheet Of(MstDrawEnum draw) => Rows.First(sheet => sheet.Id == draw);
}
