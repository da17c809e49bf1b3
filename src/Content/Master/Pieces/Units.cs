/*
 * Holds the level 1 numbers of units and buildings and finds them by unit id. UnitRows.All walks
 * through Rows and turns each sheet into master rows: those of its attack, if it has one, then a
 * unit row for its own id and one for each variant. Of answers for a single unit from _byUnit,
 * which is built once from the same Rows, so both ways agree. A number changed here therefore also
 * changes the tutorial's and the raids' variants of that unit. MINIONS is the name of a unit and
 * of a category, so categories are written with their prefix.
 */
using System.Collections.Frozen;
using System.Collections.Immutable;
using Qel.Shared.Master;
using static Qel.Content.Master.Pieces.Body;
using static Qel.Content.Master.Pieces.Missile;
using static Qel.Content.Master.Pieces.Pace;
using static Qel.Shared.Master.MstActiveAreaEnum;
using static Qel.Shared.Master.MstAttackParamTypeEnum;
using static Qel.Shared.Master.MstAbilityEnum;
using static Qel.Shared.Master.MstDrawEnum;
using static Qel.Shared.Master.MstUnitEnum;
using Category = Qel.Shared.Master.MstUnitCategoryEnum;
using Target = Qel.Shared.Master.MstAttackTargetEnum;

namespace Qel.Content.Master.Pieces;

/// <summary>Everybody's numbers at level 1. The balance tool shows what a change does to the decks.</summary>
public static class Units
{
    /// <summary>
    /// The place of a row counts: UnitRows hands 140 plus its index to AttackRows as a spare attack
    /// id, so SOLDIER at index 1 passes 141, and a row inserted above shifts the number of those
    /// below. WorkTime above 0 makes a sheet a building, whatever its Category says. Setting Draw
    /// gives a unit its radius for drawing and a dropped weapon, and takes away its arrival sound.
    /// In Attack, damage comes first, then the seconds between strikes: ALICE with 24 every 1.1
    /// deals about 21.8 a second. Without Attack, the unit's AttackId is 0.
    /// </summary>
    public static readonly ImmutableArray<UnitSheet> Rows =
    [
        // Small folk that towers and friends bring along.
        new(MINIONS, Category.MINIONS, Tiny, 62, Slow) { Attack = new(11, 1), Abilities = [AB_RUSH_MINIONS] },
        new(SOLDIER, Category.GROUP, Small, 95, Slow) { Attack = new(14, 1) },
        new(MINIONDOG, Category.MINIONS, Tiny, 75, Fast) { Attack = new(13, 0.9f), Abilities = [AB_RUSH_MINIONDOG] },
        new(MINIONMONKEY, Category.MINIONS, Tiny, 100, Normal) { Attack = new(14, 1), Abilities = [AB_RUSH_MINIONMONKEY] },
        new(MINIONBIRD, Category.MINIONS, Tiny, 60, Fast)
        { Moves = AIR, Attack = new(12, 1) { HitsAir = true, Reach = 0.8f }, Abilities = [AB_RUSH_MINIONBIRD] },

        // Stars of the show.
        new(ALICE, Category.DRAWUNIT, Medium, 300, Normal)
        { Draw = DRAW_ALICE, Attack = new(24, 1.1f) { HitsAir = true, Reach = 3.5f, Missile = Star } },
        new(PANDORA, Category.DRAWUNIT, Medium, 300, Normal)
        {
            Draw = DRAW_PANDORA,
            Attack = new(26, 1.4f) { Kind = DIRECT_RANGE_ATTACK, HitsAir = true, Radius = 0.8f, Reach = 3.5f, Missile = Parcel },
        },
        new(AMATERAS, Category.DRAWUNIT, Medium, 380, Normal)
        { Draw = DRAW_AMATERAS, Attack = new(36, 1.3f) { HitsAir = true, Reach = 3.5f, Missile = Beam } },
        new(PETER, Category.DRAWUNIT, Small, 320, Fast)
        { Moves = FREE, Draw = DRAW_PETER, Attack = new(33, 1) { HitsAir = true, Reach = 1.5f, Missile = Leaf } },
        new(GENJOU, Category.DRAWUNIT, Medium, 540, Normal) { Draw = DRAW_GENJOU, Attack = new(47, 1.2f) },
        new(ATHENE, Category.DRAWUNIT, Large, 480, Normal)
        { Draw = DRAW_ATHENE, Attack = new(40, 1.2f) { Reach = 0.8f }, Abilities = [AB_SHIELD_ATHENE] },
        new(CENDRILLON, Category.DRAWUNIT, Medium, 420, Fast) { Draw = DRAW_CENDRILLON, Attack = new(41, 1) },
        new(SNOWQUEEN, Category.DRAWUNIT, Medium, 320, Normal)
        { Draw = DRAW_SNOWQUEEN, Attack = new(26, 1.1f) { HitsAir = true, Reach = 3.5f, Missile = Ice } },
        new(HEARTQUEEN, Category.DRAWUNIT, Medium, 320, Normal)
        { Draw = DRAW_HEARTQUEEN, Attack = new(24, 1.2f) { HitsAir = true, Reach = 3.5f, Missile = Pie } },
        new(SCARLET, Category.DRAWUNIT, Medium, 360, Fast)
        { Draw = DRAW_SCARLET, Attack = new(50, 1.2f), Abilities = [AB_STEALTH_SCARLET] },
        new(MIKUSA, Category.DRAWUNIT, Medium, 260, Normal) { Draw = DRAW_MIKUSA, Attack = new(20, 1.1f) { Reach = 3, Missile = Paint } },
        new(ARTEMIS, Category.DRAWUNIT, Medium, 280, Normal)
        { Draw = DRAW_ARTEMIS, Attack = new(35, 1.4f) { HitsAir = true, Reach = 4.5f, Missile = Arrow } },
        new(LAKSHMI, Category.DRAWUNIT, Medium, 350, Normal)
        { Draw = DRAW_LAKSHMI, Attack = new(28, 1.2f) { HitsAir = true, Reach = 3, Missile = Bubble } },
        new(ALICESHADOW, Category.DRAWUNIT, Medium, 320, Normal)
        { Draw = DRAW_ALICESHADOW, Attack = new(28, 1.2f) { HitsAir = true, Reach = 3.5f, Missile = Star } },
        new(KAGUYA, Category.DRAWUNIT, Medium, 290, Normal)
        { Draw = DRAW_KAGUYA, Attack = new(24, 1.2f) { HitsAir = true, Reach = 3.5f, Missile = Leaf } },
        new(BASTET, Category.DRAWUNIT, Medium, 440, Fast)
        { Draw = DRAW_BASTET, Attack = new(34, 1.1f) { Kind = SPACE_RANGE_ATTACK, Radius = 1.1f, Reach = 0.6f } },
        new(JEANNE, Category.DRAWUNIT, Medium, 520, Normal)
        { Draw = DRAW_JEANNE, Attack = new(44, 1.1f), Abilities = [AB_DEPLOYEFFECT_JEANNE] },
        new(SIRENETTA, Category.DRAWUNIT, Medium, 530, Normal)
        {
            Draw = DRAW_SIRENETTA,
            Attack = new(35, 1.3f) { Reach = 3, Missile = Bubble, Ability = AB_KNOCKBACK_SIRENETTA_ATTACK },
            Abilities = [AB_DEPLOYEFFECT_SIRENETTA],
        },
        new(ARTHUR, Category.DRAWUNIT, Large, 570, Normal) { Draw = DRAW_ARTHUR, Attack = new(54, 1.2f) },
        new(MARLIN, Category.DRAWUNIT, Medium, 360, Normal)
        { Draw = DRAW_MARLIN, Attack = new(30, 1.2f) { HitsAir = true, Reach = 3.5f, Missile = Bubble } },
        new(HOOK, Category.DRAWUNIT, Medium, 270, Normal)
        {
            Draw = DRAW_HOOK,
            Attack = new(31, 1.6f) { Kind = DIRECT_RANGE_ATTACK, Radius = 1, Reach = 3.5f, Missile = Bomb },
        },
        new(PIPER, Category.DRAWUNIT, Medium, 250, Normal)
        {
            Draw = DRAW_PIPER,
            Attack = new(19, 1.1f) { HitsAir = true, Reach = 3.5f, Missile = Note, Ability = AB_KNOCKBACK_PIPER_ATTACK },
        },
        new(ABE, Category.DRAWUNIT, Medium, 310, Normal)
        {
            Draw = DRAW_ABE,
            Attack = new(27, 1.2f) { HitsAir = true, Reach = 3.5f, Missile = Card, Ability = AB_KNOCKBACK_ABE_ATTACK },
        },
        new(KOUMEI, Category.DRAWUNIT, Medium, 390, Normal)
        { Draw = DRAW_KOUMEI, Attack = new(32, 1.1f) { HitsAir = true, Reach = 3.5f, Missile = Leaf } },
        new(BIKOU, Category.DRAWUNIT, Medium, 440, Normal) { Draw = DRAW_BIKOU, Attack = new(42, 1.1f) },
        new(DJINN, Category.DRAWUNIT, Large, 340, Slow)
        { Draw = DRAW_DJINN, Attack = new(13, 0.6f) { HitsAir = true, Reach = 3.5f, Missile = Spark } },
        new(KIBITU, Category.DRAWUNIT, Medium, 460, Normal) { Draw = DRAW_KIBITU, Attack = new(41, 1.1f) },
        new(ROBIN, Category.DRAWUNIT, Medium, 200, Normal)
        {
            Draw = DRAW_ROBIN,
            Attack = new(17, 0.9f) { HitsAir = true, Reach = 4.5f, Missile = Arrow with { Spread = 1 } },
        },
        new(FAUST, Category.DRAWUNIT, Medium, 290, Slow)
        { Draw = DRAW_FAUST, Attack = new(29, 1.3f) { HitsAir = true, Reach = 4, Missile = Card } },
        new(VISHNU, Category.DRAWUNIT, Large, 530, Normal)
        {
            Draw = DRAW_VISHNU_1,
            Attack = new(38, 1.2f) { Kind = PENETRATE_STRAIGHT_ATTACK, Radius = 0.4f, Reach = 3, Missile = Ring },
        },
        new(ANUBIS, Category.DRAWUNIT, Medium, 310, Normal)
        {
            Draw = DRAW_Anubis,
            Attack = new(22, 1.2f) { Reach = 3, Missile = Sand },
            Abilities = [AB_DEADCREATE_ANUBIS],
        },
        new(ZEUS, Category.DRAWUNIT, Large, 400, Slow)
        { Draw = DRAW_ZEUS, Attack = new(39, 1.4f) { HitsAir = true, Reach = 4, Missile = Spark } },
        new(SUSANO, Category.DRAWUNIT, Large, 700, Normal)
        { Draw = DRAW_SUSANO, Attack = new(66, 1.5f) { Kind = FRONT_SEMICIRCLE_ATTACK, Radius = 1.4f, Reach = 0.8f } },
        new(ODIN, Category.DRAWUNIT, Huge, 1020, Slow) { Draw = DRAW_ODIN, Attack = new(62, 1.5f), Abilities = [AB_DEPLOYEFFECT_ODIN] },
        new(FORTBRICKS, Category.DRAWUNIT, Huge, 820, Crawling)
        { Draw = DRAW_FORTBRICKS, Attack = new(48, 1.3f) { HitsAir = true, Reach = 4.5f, Missile = Ball } },
        new(CASTLEIVY, Category.DRAWUNIT, Huge, 720, Crawling)
        { Draw = DRAW_CASTLEIVY, Attack = new(42, 1.3f) { HitsAir = true, Reach = 4, Missile = Seed } },
        new(GARUDA, Category.DRAWUNIT, Large, 560, Normal)
        {
            Moves = AIR, Draw = DRAW_GARUDA,
            Attack = new(47, 1.4f) { Kind = FRONT_SEMICIRCLE_ATTACK, Radius = 1.6f, Reach = 1.2f },
        },

        // Supporting roles.
        new(MOUSE, Category.GROUP, Tiny, 60, VeryFast) { Attack = new(12, 0.8f) { Reach = 0.4f } },
        new(SOLDIERTRUMPET, Category.UNIT, Medium, 390, Normal)
        { Attack = new(34, 1.1f), Abilities = [AB_DEPLOYEFFECT_TRUMPET, AB_RUSH_SOLDIERTRUMPET] },
        new(SOLDIERCAP, Category.UNIT, Medium, 310, Normal)
        { Attack = new(28, 1.2f) { Reach = 3, Missile = Cork }, Abilities = [AB_DEPLOYEFFECT_MINIONLEADER] },
        new(TRUMPSWORD, Category.GROUP, Small, 115, Normal) { Attack = new(17, 1) { Reach = 0.4f } },
        new(TRUMPARC, Category.GROUP, Small, 60, Normal) { Attack = new(13, 1.1f) { HitsAir = true, Reach = 4, Missile = Arrow } },
        new(CLOWN, Category.UNIT, Medium, 220, Normal)
        {
            Attack = new(21, 1.2f) { Kind = DIRECT_RANGE_ATTACK, HitsAir = true, Radius = 0.9f, Reach = 3.5f, Missile = Ball },
        },
        new(CLOWNBALLOON, Category.TANK, Medium, 260, Slow)
        {
            Moves = AIR,
            Attack = new(60, 2) { Target = Target.BUILDING, Missile = Bomb },
            Abilities = [AB_DEADEFFECT_CLOWNBALLOON],
        },
        new(MUMMY, Category.UNIT, Medium, 400, Slow)
        { Attack = new(26, 1.2f) { Reach = 2.5f, Missile = Card, Ability = AB_SLOW_MUMMY_ATTACK } },
        new(PIRATE, Category.UNIT, Medium, 155, Normal) { Attack = new(27, 1.1f) { HitsAir = true, Reach = 4.5f, Missile = Cork } },
        new(VALKYRIE, Category.UNIT, Medium, 400, Fast) { Moves = AIR, Attack = new(77, 1.4f) { HitsAir = true, Reach = 0.9f } },
        new(SIREN, Category.UNIT, Medium, 270, Normal)
        {
            Attack = new(24, 1.3f)
            {
                Kind = PENETRATE_STRAIGHT_ATTACK, HitsAir = true, Radius = 0.5f,
                Reach = 3.5f, Missile = Note, Ability = AB_KNOCKBACK_SIREN_ATTACK,
            },
        },
        new(ASSASSIN, Category.UNIT, Medium, 270, Fast) { Attack = new(70, 1.3f), Abilities = [AB_STEALTH_ASSASSIN] },
        new(YGGDOLL, Category.UNIT, Small, 290, Slow) { Attack = new(17, 1.2f), Abilities = [AB_MPHEAL_YGGDOLL] },
        new(YGGARC, Category.UNIT, Small, 170, Slow)
        { Attack = new(16, 1.2f) { HitsAir = true, Reach = 4.5f, Missile = Arrow }, Abilities = [AB_MPHEAL_YGGARC] },
        new(PIRATECAP, Category.UNIT, Large, 520, Normal)
        {
            Attack = new(48, 1.3f) { HitsAir = true, Reach = 3.5f, Missile = Ball },
            Abilities = [AB_DEPLOYEFFECT_PIRATECAP],
        },
        new(RUNNER, Category.UNIT, Small, 240, VeryFast)
        { Attack = new(38, 1.2f) { Target = Target.BUILDING }, Abilities = [AB_DEADEFFECT_RUNNER] },
        new(KNIGHTWHITE, Category.UNIT, Medium, 470, Normal) { Attack = new(50, 1.2f) },
        new(KNIGHTTABLE, Category.UNIT, Large, 600, Normal)
        { Attack = new(44, 1.4f) { Kind = DIRECT_RANGE_ATTACK, Radius = 1.1f, Ahead = 0.6f, Reach = 0.6f } },
        new(KNIGHTHOLY, Category.UNIT, Large, 790, Normal) { Attack = new(73, 1.3f) { Reach = 0.9f } },
        new(SHIELDGREEK, Category.GROUP, Small, 160, Slow) { Attack = new(27, 1.1f) { Reach = 0.6f }, Abilities = [AB_SHIELD_SHIELDGREEK] },
        new(PIG, Category.GROUP, Small, 270, Normal) { Attack = new(24, 1.1f) },
        new(SHIELDSOLDIER, Category.TANK, Medium, 310, Slow) { Attack = new(31, 1.1f), Abilities = [AB_SHIELD_SHIELDSOLDIER] },
        new(WOLFPOP, Category.GROUP, Small, 150, Fast) { Attack = new(28, 1) { Reach = 0.4f } },
        new(PIRATESHIP, Category.TANK, Huge, 400, Slow) { Attack = new(80, 2.4f) { Target = Target.BUILDING, Reach = 5, Missile = Ball } },
        new(PIGBOSS, Category.TANK, Huge, 1000, Slow)
        { Attack = new(59, 1.7f) { Kind = FRONT_SEMICIRCLE_ATTACK, Radius = 1.6f, Reach = 0.9f } },
        new(SIKIFIRE, Category.UNIT, Small, 150, Fast)
        {
            Attack = new(112, 1) { Kind = DIRECT_RANGE_ATTACK_DEAD, Radius = 1.2f, Reach = 1.5f },
            Abilities = [AB_AREACREATE_SIKIFIRE],
        },
        new(SIKIICE, Category.UNIT, Small, 170, Fast)
        {
            Attack = new(94, 1) { Kind = DIRECT_RANGE_ATTACK_DEAD, HitsAir = true, Radius = 1.4f, Reach = 1.5f },
            Abilities = [AB_FREEZE_SIKIICE],
        },
        new(SIKIDISDRAW, Category.UNIT, Small, 250, Fast)
        { Attack = new(30, 1) { BreaksDraws = true }, Abilities = [AB_DEADEFFECT_SIKIDISDRAW] },
        new(TROJANHORSE, Category.TANK, Huge, 720, Slow)
        { Attack = new(43, 1.8f) { Target = Target.BUILDING }, Abilities = [AB_DEADEFFECT_TROJANHORSE] },
        new(DEMON, Category.UNIT, Medium, 440, Fast)
        { Moves = AIR, Attack = new(51, 1.1f) { HitsAir = true, Reach = 0.8f }, Abilities = [AB_DEPLOYEFFECT_DEMON] },
        new(MOUSECAR, Category.UNIT, Large, 460, Normal) { Attack = new(42, 1.3f), Abilities = [AB_DASH_MOUSECAR, AB_DEADEFFECT_MOUSECAR] },
        new(FAIRY, Category.GROUP, Tiny, 95, Fast) { Moves = AIR, Attack = new(21, 0.9f) { HitsAir = true, Reach = 0.7f } },
        new(ONI, Category.TANK, Huge, 1070, VerySlow) { Attack = new(76, 1.6f) { Target = Target.BUILDING, Reach = 0.6f } },
        new(CLOWNKING, Category.TANK, Huge, 1140, VerySlow)
        {
            Attack = new(37, 1.5f) { Kind = SPACE_RANGE_ATTACK, Radius = 1.4f, Reach = 0.7f },
            Abilities = [AB_DEADEFFECT_CLOWNKING],
        },
        new(WOLF, Category.UNIT, Large, 580, Fast) { Attack = new(35, 0.7f) },
        new(FRANKEN, Category.TANK, Huge, 720, Slow) { Attack = new(68, 1.5f) { Reach = 0.7f }, Abilities = [AB_REVIVAL_FRANKEN] },
        new(GRYPHON, Category.UNIT, Medium, 290, Fast) { Moves = AIR, Attack = new(45, 1.2f) { HitsAir = true, Reach = 0.9f } },
        new(GRYPHONMOM, Category.UNIT, Large, 550, Normal)
        {
            Moves = AIR,
            Attack = new(49, 1.3f) { HitsAir = true, Reach = 1 },
            Abilities = [AB_DEADEFFECT_GRYPHONMOM_EGG],
        },
        new(DRAGON, Category.UNIT, Medium, 350, Normal)
        {
            Moves = AIR,
            Attack = new(36, 1.5f) { Kind = DIRECT_RANGE_ATTACK, HitsAir = true, Radius = 1, Reach = 2.8f, Missile = Flame },
        },

        // Buildings.
        new(HOUSEMOUSE, Category.BUILD, House, 480) { WorkTime = 32, Abilities = [AB_UNITCREATE_HOUSEMOUSE, AB_DEADEFFECT_HOUSEMOUSE] },
        new(CASTLEQUEEN, Category.BUILD, House, 660) { WorkTime = 40, Abilities = [AB_UNITCREATE_CASTLEQUEEN] },
        new(CAMELOT, Category.BUILD, House, 750) { WorkTime = 45, Abilities = [AB_FORCECREATE_CAMELOT] },
        new(HOUSEGRYPHON, Category.BUILD, House, 570) { WorkTime = 36, Abilities = [AB_FORCECREATE_HOUSEGRYPHON] },
        new(HOUSESIKIFIRE, Category.BUILD, House, 410) { WorkTime = 36, Abilities = [AB_FORCECREATE_HOUSESIKIFIRE] },
        new(WALLSTRAW, Category.BUILD, House, 1160) { WorkTime = 20, Abilities = [AB_DEPLOYEFFECT_WALLSTRAW, AB_DEADEFFECT_WALLSTRAW] },
        new(VARISTOR, Category.BUILD, House, 310)
        { WorkTime = 32, Attack = new(59, 2) { HitsAir = true, Reach = 6.5f, BlindSpot = 1.5f, Missile = Arrow } },
        new(CANON, Category.BUILD, House, 330) { WorkTime = 30, Attack = new(27, 1) { HitsAir = true, Reach = 5, Missile = Acorn } },
        new(PANDORABOX, Category.BUILD, House, 720) { WorkTime = 20, Abilities = [AB_DEADEFFECT_PANDORABOX] },
        new(CLOWNSTAGE, Category.BUILD, House, 320)
        {
            WorkTime = 30,
            Attack = new(34, 2) { Kind = DIRECT_RANGE_ATTACK, Radius = 1.2f, Reach = 6, BlindSpot = 2, Missile = Pie },
        },
        new(LAMPGENIE, Category.BUILD, House, 490)
        {
            WorkTime = 32,
            Attack = new(10, 0.5f) { Kind = BIND_ATTACK, HitsAir = true, Reach = 4.5f, LastDamage = 60, Missile = Beam },
        },
        new(YGGDTREE, Category.BUILD, House, 450) { WorkTime = 48, Abilities = [AB_MPHEAL_YGGDTREE] },
    ];

    /// <summary>
    /// Must stay below Rows: static fields are set in the order of the text, and above it this
    /// would read an array not yet set and the class would fail to load. ByVariant enters each
    /// sheet under its own id and under those that the enum knows with _T or _R after the name, so
    /// variants need no rows of their own. Ids must differ, as building the dictionary throws on a
    /// key that comes twice; a variant with a row of its own beside its base unit would be such a
    /// case.
    /// </summary>
    private static readonly FrozenDictionary<MstUnitEnum, UnitSheet> _byUnit = UnitRows.ByVariant(Rows, sheet => sheet.Id);

    /// <summary>
    /// Variants share one sheet with their base unit, so the Id of the answer is the base unit's
    /// and may differ from the unit asked for: for a SOLDIER_T in the enum it would say SOLDIER.
    /// Callers that need the variant must keep the id they came with. A unit without a row, such as
    /// a value that was added to the enum only, throws KeyNotFoundException instead of giving null.
    /// </summary>
    public static UnitSheet Of(MstUnitEnum unit) => _byUnit[unit];
}
