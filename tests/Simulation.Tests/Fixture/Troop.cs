/*
 * Builds the master records of a made-up card from a few values with defaults. Rows links card,
 * deploy, unit, speed and attack through the one id and takes the unit record from Unit. Both
 * build new records whenever they are read, so tests can share a Troop's values without sharing
 * its records.
 */
namespace Qel.Simulation.Tests;

/// <summary>
/// A card with its units, deploy and attack, all under one id. Only what a test is about needs to be said: the rest is a
/// fighter that meets its enemy hand to hand.
/// </summary>
internal sealed record Troop(int Id)
{
    public int Cost { get; init; } = 3;
    /// <summary>
    /// Also the id of the deploy pattern. Up to three units are filled in: 2 sets Unit1Id and
    /// Unit2Id and leaves Unit3Id at 0.
    /// </summary>
    public int Count { get; init; } = 1;
    public int Hp { get; init; } = 100;
    public float Damage { get; init; } = 10;
    /// <summary>
    /// Third parameter of the attack, apart from Damage, which is the first.
    /// </summary>
    public float TowerDamage { get; init; }
    public float Interval { get; init; } = 1;
    public float Reach { get; init; } = 0.5f;
    public float Search { get; init; } = 3.5f;
    /// <summary>
    /// With 0 the units stay where they were put, which many scenes need.
    /// </summary>
    public float Speed { get; init; } = 1;
    public float Radius { get; init; } = 0.4f;
    public float Weight { get; init; } = 1;
    public float Life { get; init; }
    /// <summary>
    /// Seconds until the units act: 1 means ten cycles in the waiting state.
    /// </summary>
    public float Wait { get; init; } = 1;
    public int Bullet { get; init; }
    public int Draw { get; init; }
    /// <summary>
    /// The first three ids are used; missing ones become 0.
    /// </summary>
    public int[] Abilities { get; init; } = [];
    public MstUnitCategoryEnum Category { get; init; } = MstUnitCategoryEnum.UNIT;
    public MstActiveAreaEnum Moves { get; init; } = MstActiveAreaEnum.GROUND;
    public MstAttackAreaEnum Area { get; init; } = MstAttackAreaEnum.GROUND;
    public MstAttackTargetEnum Targets { get; init; } = MstAttackTargetEnum.UNIT_BUILDING;
    public MstAttackParamTypeEnum Attack { get; init; } = MstAttackParamTypeEnum.DIRECT_ATTACK;

    /// <summary>Second and fourth parameter of the attack: radius and distance of its area.</summary>
    public (float Radius, float Ahead) Circle { get; init; }

    /// <summary>
    /// Decides both card type and unit type, so setting Category to BUILD is enough. A TANK still
    /// counts as a unit.
    /// </summary>
    public bool IsBuilding => Category == MstUnitCategoryEnum.BUILD;

    public IEnumerable<IMasterRecord> Rows =>
    [
        new MstCardRecord
        {
            Id = Id, Cost = Cost, DeployId = Id, CardType = IsBuilding ? MstCardTypeEnum.BUILDING : MstCardTypeEnum.UNIT,
        },
        new MstDeployRecord
        {
            Id = Id, DeployPatternId = Count, ActivateTime = Wait,
            Unit1Id = Id, Unit2Id = Count > 1 ? Id : 0, Unit3Id = Count > 2 ? Id : 0,
        },
        Unit,
        new MstUnitSpdRecord { Id = Id, Spd = Speed },
        new MstAttackRecord
        {
            Id = Id, BulletId = Bullet, AttackParamType = Attack, Param1 = Damage, Param2 = Circle.Radius, Param3 = TowerDamage,
            Param4 = Circle.Ahead, SearchRange = Search, ReachRange = Reach, Interval = Interval,
            AttackArea = Area, AttackTarget = Targets,
        },
    ];

    public MstUnitRecord Unit => new()
    {
        Id = Id, AttackId = Id, UnitSpdId = Id, DrawId = Draw, Hp = Hp, WorkTime = Life,
        UnitType = IsBuilding ? MstUnitTypeEnum.BUILDING : MstUnitTypeEnum.UNIT, UnitCategory = Category, ActiveArea = Moves,
        CollisionRange = Radius, UnitWeight = Weight,
        Ability1Id = Abilities.ElementAtOrDefault(0), Ability2Id = Abilities.ElementAtOrDefault(1),
        Ability3Id = Abilities.ElementAtOrDefault(2),
    };
}
