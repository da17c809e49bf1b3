namespace Qel.Shared.Master;

[MasterTable("mst_ability_stealth")]
public partial class MstAbilityStealthRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>Hiding time after deployment.</summary>
    public float DeployTime { get; set; }
    /// <summary>Governs hiding again.</summary>
    public float ReStealth { get; set; }
    /// <summary>Time for hiding again.</summary>
    public float ReTime { get; set; }
    /// <summary>Governs exposure by attacking.</summary>
    public float AttackRelease { get; set; }
    /// <summary>Governs exposure by damage.</summary>
    public float DamageRelease { get; set; }
    /// <summary>Ability growth-rate row id.</summary>
    public int GrowId { get; set; }
}

[MasterTable("mst_ability_invincibly")]
public partial class MstAbilityInvinciblyRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>Radius for own units.</summary>
    public float Area { get; set; }
    /// <summary>Ability growth-rate row id.</summary>
    [LookUp(typeof(MstAbilityGrowRateRecord))]
    public int GrowId { get; set; }
}

[MasterTable("mst_ability_shield")]
public partial class MstAbilityShieldRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    public float ShieldHp { get; set; }
    public float EquipInterval { get; set; }
    /// <summary>Ability growth-rate row id.</summary>
    [LookUp(typeof(MstAbilityGrowRateRecord))]
    public int GrowId { get; set; }
}

/// <summary>Strengthens minion rushes for a time.</summary>
[MasterTable("mst_ability_minionbuff")]
public partial class MstAbilityMinionbuffRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>Extra rush reach.</summary>
    public float AddRushlenghth { get; set; }
    /// <summary>Duration.</summary>
    public float EffectTime { get; set; }
    /// <summary>Added rush damage rate.</summary>
    public int RushatkRate { get; set; }
    /// <summary>Ability growth-rate row id.</summary>
    [LookUp(typeof(MstAbilityGrowRateRecord))]
    public int GrowId { get; set; }
}
