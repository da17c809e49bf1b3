/*
 * Describes a tower as a stack of up to three models, with its fighting values, the minions it
 * sends out and up to five abilities. AttackId and the ability ids refer to rows of other master
 * tables. Hp is only the starting figure; MstTowerGrowRecord supplies the percentage for a level.
 */
namespace Qel.Shared.Master;

[MasterTable("mst_tower")]
public partial class MstTowerRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>Sprite prefix; _01 or _02 follows by side.</summary>
    public string? HpGaugeIconName { get; set; }
    public string? BaseModelName { get; set; }
    public float BaseModelScale { get; set; }
    /// <summary>Empty for none.</summary>
    public string? UpperModelName { get; set; }
    public float UpperModelYpos { get; set; }
    public float UpperModelScale { get; set; }
    /// <summary>Third model; empty for none.</summary>
    public string? SubModelName { get; set; }
    public float SubModelYpos { get; set; }
    public float SubModelScale { get; set; }
    /// <summary>Start height of its attacks.</summary>
    public float AttackHeight { get; set; }
    [LookUp(typeof(MstAttackRecord))]
    public int AttackId { get; set; }
    /// <summary>The tower's own height.</summary>
    public float UnitHeight { get; set; }
    /// <summary>
    /// Carries no LookUp attribute, unlike AttackId, so the declaration itself does not tie this
    /// number to a table.
    /// </summary>
    public int UnitWeightId { get; set; }
    public float CollisionRange { get; set; }
    /// <summary>Base value before level growth.</summary>
    public float Hp { get; set; }
    public int MinionNum { get; set; }
    /// <summary>The minion sent out.</summary>
    public int UnitId { get; set; }
    public float AtkOffsetRange { get; set; }
    [LookUp(typeof(MstAbilityRecord))]
    public int Ability1Id { get; set; }
    [LookUp(typeof(MstAbilityRecord))]
    public int Ability2Id { get; set; }
    [LookUp(typeof(MstAbilityRecord))]
    public int Ability3Id { get; set; }
    [LookUp(typeof(MstAbilityRecord))]
    public int Ability4Id { get; set; }
    [LookUp(typeof(MstAbilityRecord))]
    public int Ability5Id { get; set; }
}

/// <summary>Known towers.</summary>
public enum MstTowerEnum
{
    INVALID,
    /// <summary>
    /// Members without a number continue from the one before, so SP_TOWER_HPUP is 50002 and
    /// SP_TOWER_ATKUP is 50005.
    /// </summary>
    TOWER = 50001,
    SP_TOWER_HPUP,
    SP_TOWER_MPUP,
    SP_TOWER_MINIONUP,
    SP_TOWER_ATKUP,
    /// <summary>
    /// Tower and unit ids overlap: 59001 is also CENDRILLON_T in MstUnitEnum, so an id is
    /// meaningful only together with its table.
    /// </summary>
    TOWER_T = 59001,
    TOWER_T_HIGH = 59004,
    SP_TOWER_HPUP_T = 59019,
    SP_TOWER_MINIONUP_T,
    SP_TOWER_HPUP_T_HIGH = 59025,
    SP_TOWER_MINIONUP_T_HIGH,
    TOWER_PHOTO = 59901,
    SP_TOWER_HPUP_PHOTO,
    /// <summary>
    /// This block ends at 65004, which still fits the ushort tower ids of the battle structs; their
    /// limit is 65535.
    /// </summary>
    TOWER_R = 65001,
    SP_TOWER_HPUP_R,
    SP_TOWER_MPUP_R,
    SP_TOWER_MINIONUP_R,
}
