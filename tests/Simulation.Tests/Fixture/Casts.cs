/*
 * Builds the rows that the tests start from. Bare joins the rules, one stage and the troops a test
 * asks for with a tower that has neither attack nor abilities; Playable starts from Bare and lays
 * an armed tower, bullets, cannons and a computer player's deck over it. This works because
 * MasterData.Add replaces a row of the same type and id, so the order of the Add calls decides
 * which tower stays. Tests then adapt single rows through With.
 */
namespace Qel.Simulation.Tests;

/// <summary>Master data for tests: a bare field on which nothing happens by itself, and a small game that can be played.</summary>
internal static class Casts
{
    public const int Stage = 10101;
    public const int PondStage = 10201;
    /// <summary>
    /// Id of the tower's master row. In a running battle the towers go by other numbers, from 10000
    /// and 10100 on.
    /// </summary>
    public const int Tower = 50001;
    public const int Minion = 1;

    /// <summary>
    /// The same ids stand in Playable and in the deck of CpuRows, so the three lists have to change
    /// together.
    /// </summary>
    public static readonly int[] Deck = [1001, 1002, 1003, 1004, 1005, 1006, 1007, 1008];

    private static readonly int[] _teams = [0, 1];
    private static readonly float[] _towerColumns = [3.5f, 11.5f, 19.5f];
    /// <summary>
    /// Each cannon stands halfway between two towers: 7.5 lies between 3.5 and 11.5.
    /// </summary>
    private static readonly float[] _cannonColumns = [7.5f, 15.5f];

    private const int TowerBullet = 16;
    private const int CannonBullet = 18;
    /// <summary>
    /// Cards 1003 and 1008 shoot with this bullet, whose row comes from TowerRows; a test on Bare
    /// data has to add its own bullets.
    /// </summary>
    private const int Arrow = 12;

    /// <summary>Rules, a stage and towers that neither shoot nor send minions; MP for every card.</summary>
    public static MasterData Bare(params IEnumerable<Troop> troops) => new MasterData()
        .Add(Rules).Add(StageRows(Stage)).Add(troops.SelectMany(troop => troop.Rows))
        .Add(new MstTowerRecord { Id = Tower, Hp = 1000, CollisionRange = 1 });

    /// <summary>Eight cards, towers that shoot, cannons and minions.</summary>
    public static MasterData Playable()
    {
        // Rules holds deploy patterns for groups of 1, 2 and 3, which covers the Counts used here;
        // a larger group calls for a further pattern there.
        var data = Bare(
            new(1001)
            {
                Cost = 1, Count = 2, Hp = 60, Damage = 12, Interval = 0.8f, Speed = 1.6f,
                Radius = 0.3f, Category = MstUnitCategoryEnum.GROUP,
            },
            new(1002) { Cost = 2, Count = 3, Hp = 105, Damage = 17, Speed = 1.1f, Radius = 0.35f, Category = MstUnitCategoryEnum.GROUP },
            new(1003)
            {
                Cost = 2, Count = 2, Hp = 75, Damage = 17, Interval = 1.1f, Reach = 4, Search = 4.5f,
                Speed = 1.1f, Radius = 0.35f, Bullet = Arrow, Area = MstAttackAreaEnum.GROUND_AIR,
            },
            new(1004) { Cost = 3, Hp = 430, Damage = 46, Interval = 1.2f, Speed = 1.1f, Radius = 0.45f, Weight = 2 },
            new(1005)
            {
                Cost = 4, Hp = 600, Damage = 44, Interval = 1.4f, Reach = 0.6f, Radius = 0.5f, Weight = 2,
                Attack = MstAttackParamTypeEnum.DIRECT_RANGE_ATTACK,
                Circle = (1.1f, 0.6f),
            },
            new(1006)
            {
                Cost = 5, Hp = 1350, Damage = 95, Interval = 1.6f, Reach = 0.6f, Speed = 0.7f, Radius = 0.7f,
                Weight = 6, Category = MstUnitCategoryEnum.TANK, Targets = MstAttackTargetEnum.BUILDING,
            },
            new(1007)
            {
                Cost = 3, Hp = 270, Damage = 38, Interval = 1.2f, Reach = 1, Speed = 1.5f, Radius = 0.5f,
                Moves = MstActiveAreaEnum.AIR, Area = MstAttackAreaEnum.GROUND_AIR,
            },
            new(1008)
            {
                Cost = 3, Hp = 450, Damage = 40, Reach = 5, Search = 5, Speed = 0, Radius = 0.9f, Life = 30, Wait = 2,
                Bullet = Arrow, Category = MstUnitCategoryEnum.BUILD, Area = MstAttackAreaEnum.GROUND_AIR,
            });
        // Not a card of the deck: it comes into play through the two create abilities in
        // TowerRows, which name its id.
        var minion = new Troop(Minion)
        {
            Hp = 62, Damage = 11, Speed = 0.9f, Radius = 0.25f, Category = MstUnitCategoryEnum.MINIONS,
        };
        // TowerRows has to follow Bare, because its row for Tower has the same id and must replace
        // the one without an attack.
        return data.Add(minion.Rows).Add(TowerRows).Add(CpuRows);
    }

    public static IEnumerable<IMasterRecord> StageRows(int stage)
    {
        // Ids count up from stage * 100. For stage 10101 the field is 1010100 and the six towers
        // are 1010101 to 1010106, team 0 first; an added row must keep clear of the cannons, which
        // start at + 50.
        var id = stage * 100L;
        yield return new MstStageRecord { Id = stage };
        yield return new MstStageParameterRecord { Id = id++, StageId = stage, DataType = 0, Width = 25, Height = 14 };
        for (var team = 0; team < 2; team++)
        {
            foreach (var x in _towerColumns)
            {
                yield return new MstStageParameterRecord
                {
                    Id = id++, StageId = stage, DataType = 2, DataId = Tower, TeamType = team,
                    X = x, Y = team == 0 ? 1 : 11, Width = 3, Height = 4,
                };
            }
        }
    }

    /// <summary>
    /// A property and not a field, so each read makes new records. With changes records in place,
    /// and shared ones would carry a change from one test into the next. The growth rates are 100
    /// for levels 0 and 1 and rise by 10 with each further level, so level 3 has 120 and level 20,
    /// the last one, 290.
    /// </summary>
    private static IEnumerable<IMasterRecord> Rules =>
    [
        new MstModeRuleRecord
        {
            // Times are in seconds, ten cycles each: the battle is due to end at cycle 1800,
            // overtime at 2400, and the stop begins at 1200. ClockTests and DecisionTests count on
            // these numbers, and on two fallen towers deciding a battle of the default type.
            Id = 1, Time = 180, ExtraTime = 60, PauseStarttime = 120, PauseTime = 3, MpInit = 5, MpAddSeconds0 = 0.3f,
            MpAddTime1 = 60, MpAddSeconds1 = 0.6f, MpAddBonus1 = 2, MpAddBreakTower = 1,
            MinionIntervalChangeTime = 60, MinionIntervalBuff = 0.5f, WinBreakTower = 2,
            VictoryType = MstVictoryTypeEnum.DEFAULT, BuildingPlace1x1 = 2,
        },
        new MstBattleRuleRecord
        {
            Id = 1, NextcardCt = 2, ShortcostBorder = 0.95f, UnitspdRateMin = 20, UnitspdRateMax = 300,
            AtkspdRateMin = 20, AtkspdRateMax = 300, PushspdRate = 100,
        },
        .. Enumerable.Range(0, 21).Select(level => new MstUnitGrowRecord { Id = level, Rate = 100 + 10 * Math.Max(level - 1, 0) }),
        .. Enumerable.Range(0, 21).Select(level => new MstTowerGrowRecord { Id = level, Rate = 100 + 10 * Math.Max(level - 1, 0) }),
        new MstDeployPatternRecord { Id = 1, Num = 1 },
        new MstDeployPatternRecord { Id = 2, Num = 2, Pos1X = -0.5f, Pos2X = 0.5f },
        new MstDeployPatternRecord { Id = 3, Num = 3, Pos1Y = 0.5f, Pos2X = -0.6f, Pos2Y = -0.4f, Pos3X = 0.6f, Pos3Y = -0.4f },
    ];

    /// <summary>
    /// The rows hang together by id: the tower points to attack 22 and abilities 12 and 13, the
    /// attack to its bullet, and the abilities to two create rows that place a minion 0.7 to either
    /// side. The cannon reaches its own bullet through attack 24. An id changed in one row must
    /// change in those that point to it.
    /// </summary>
    private static IEnumerable<IMasterRecord> TowerRows =>
    [
        new MstBulletRecord { Id = TowerBullet, BulletType = MstBulletTypeEnum.ATTACK, Spd = 8 },
        new MstBulletRecord { Id = CannonBullet, BulletType = MstBulletTypeEnum.ATTACK, Spd = 8, Size = 0.8f },
        new MstBulletRecord { Id = Arrow, BulletType = MstBulletTypeEnum.ATTACK, Spd = 8 },
        new MstAttackRecord
        {
            Id = 22, BulletId = TowerBullet, AttackParamType = MstAttackParamTypeEnum.DIRECT_ATTACK, Param1 = 26, Interval = 0.8f,
            SearchRange = 4.5f, ReachRange = 4.5f, AttackArea = MstAttackAreaEnum.GROUND_AIR,
            AttackTarget = MstAttackTargetEnum.UNIT_BUILDING,
        },
        new MstAttackRecord
        {
            Id = 24, BulletId = CannonBullet, AttackParamType = MstAttackParamTypeEnum.DIRECT_RANGE_ATTACK, Param1 = 22, Interval = 2.5f,
            SearchRange = 6, ReachRange = 6, AttackArea = MstAttackAreaEnum.GROUND_AIR, AttackTarget = MstAttackTargetEnum.UNIT_BUILDING,
        },
        new MstTowerRecord { Id = Tower, Hp = 1000, CollisionRange = 1, AttackId = 22, Ability1Id = 12, Ability2Id = 13 },
        new MstCannonRecord { Id = 1, AttackId = 24 },
        new MstAbilityRecord { Id = 12, Type = MstAbilityTypeEnum.AB_TYPE_UNITCREATE, RefId = 1 },
        new MstAbilityRecord { Id = 13, Type = MstAbilityTypeEnum.AB_TYPE_UNITCREATE, RefId = 2 },
        new MstAbilityUnitcreateRecord { Id = 1, UnitId = Minion, PosX = -0.7f, PosY = 1.6f, FirstTime = 7, Interval = 14 },
        new MstAbilityUnitcreateRecord { Id = 2, UnitId = Minion, PosX = 0.7f, PosY = 1.6f, FirstTime = 7, Interval = 14 },
        .. Cannons,
    ];

    private static IEnumerable<IMasterRecord> Cannons =>
        from team in _teams
        from x in _cannonColumns
        select new MstStageParameterRecord
        {
            // The cast comes before the division, so 7.5 gives 0 and 15.5 gives 1. With 2 more for
            // team 1 the offsets are 50, 51, 52 and 53. Equal ids would lose a cannon, since Add
            // drops the earlier row.
            Id = Stage * 100L + 50 + 2 * team + (long)x / 10, StageId = Stage, DataType = 3,
            DataId = 1, TeamType = team, X = x, Y = team == 0 ? 1 : 12,
        };

    /// <summary>
    /// The computer's deck holds the cards of Deck in the same order and the tower of the stage.
    /// </summary>
    private static IEnumerable<IMasterRecord> CpuRows =>
    [
        new MstComCardAiRecord
        {
            // The three rates add up to 100. The eight cards of the deck point to this one row, so
            // a change here moves them all.
            Id = 1, UsePriority = 1, Disposition1Rate = 60, Disposition1TypeId = MstComDispositionTypeEnum.ENEMY_TOWERHP_MIN_LANE,
            Disposition2Rate = 20, Disposition2TypeId = MstComDispositionTypeEnum.ENEMY_EXIST_LANE,
            Disposition3Rate = 20, Disposition3TypeId = MstComDispositionTypeEnum.MY_TOWERHP_MIN_LANE,
        },
        new MstTrainingComDeckRecord
        {
            Id = 1, TowerId = Tower, TowerLv = 1,
            Card1Id = 1001, Card1AiId = 1, Card2Id = 1002, Card2AiId = 1, Card3Id = 1003, Card3AiId = 1, Card4Id = 1004, Card4AiId = 1,
            Card5Id = 1005, Card5AiId = 1, Card6Id = 1006, Card6AiId = 1, Card7Id = 1007, Card7AiId = 1, Card8Id = 1008, Card8AiId = 1,
        },
    ];
}
