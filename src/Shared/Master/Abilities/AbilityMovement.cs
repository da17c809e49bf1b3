namespace Qel.Shared.Master;

[MasterTable("mst_ability_knockback")]
public partial class MstAbilityKnockbackRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>Push distance.</summary>
    public float Length { get; set; }
    /// <summary>Duration.</summary>
    public float EffTime { get; set; }
    public float Weight { get; set; }
    public float Interval { get; set; }
    /// <summary>Radius around the carrier.</summary>
    public float Area { get; set; }
    /// <summary>Ability growth-rate row id.</summary>
    public int GrowId { get; set; }
}

[MasterTable("mst_ability_gravity")]
public partial class MstAbilityGravityRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    public float GravityInside { get; set; }
    public float GravityOutside { get; set; }
    /// <summary>Ability growth-rate row id.</summary>
    public int GrowId { get; set; }
}

[MasterTable("mst_ability_dash")]
public partial class MstAbilityDashRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>Time to accelerate.</summary>
    public float AccNeedTime { get; set; }
    /// <summary>Hit damage, in percent of the plain attack.</summary>
    public int AtkRate { get; set; }
    public int SpdRate { get; set; }
    /// <summary>Non-zero: the hit destroys the unit.</summary>
    public int SuicideAttack { get; set; }
    /// <summary>Ability growth-rate row id.</summary>
    [LookUp(typeof(MstAbilityGrowRateRecord))]
    public int GrowId { get; set; }
}

[MasterTable("mst_ability_minionrush")]
public partial class MstAbilityMinionrushRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    public float RushRange { get; set; }
    /// <summary>Damage to a tower.</summary>
    public float AtkTower { get; set; }
    /// <summary>Rush speed.</summary>
    public float Spd { get; set; }
    /// <summary>Ability growth-rate row id.</summary>
    [LookUp(typeof(MstAbilityGrowRateRecord))]
    public int GrowId { get; set; }
}
