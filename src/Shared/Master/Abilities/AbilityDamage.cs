namespace Qel.Shared.Master;

[MasterTable("mst_ability_damage")]
public partial class MstAbilityDamageRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>Damage to units.</summary>
    public float AtkUnit { get; set; }
    /// <summary>Damage to towers.</summary>
    public float AtkTower { get; set; }
    /// <summary>Radius around the carrier.</summary>
    public float Range { get; set; }
    public MstAttackTargetEnum AttackTarget { get; set; }
    /// <summary>A float, unlike other bullet ids.</summary>
    public float BulletId { get; set; }
    /// <summary>Unresolved reference.</summary>
    public int Ability { get; set; }
    /// <summary>Ability growth-rate row id.</summary>
    [LookUp(typeof(MstAbilityGrowRateRecord))]
    public int GrowId { get; set; }
}

[MasterTable("mst_ability_loopdamage")]
public partial class MstAbilityLoopdamageRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>Damage to units.</summary>
    public float AtkUnit { get; set; }
    /// <summary>Damage to towers.</summary>
    public float AtkTower { get; set; }
    public MstAttackTargetEnum AttackTarget { get; set; }
    /// <summary>Unresolved reference.</summary>
    public int Ability { get; set; }
    /// <summary>Ability growth-rate row id.</summary>
    [LookUp(typeof(MstAbilityGrowRateRecord))]
    public int GrowId { get; set; }
}

/// <summary>Known loop-damage rows.</summary>
public enum MstAbilityLoopdamageEnum
{
    INVALID,
    AB_LOOPDAMAGE_SIKIFIRE,
}
