namespace Qel.Shared.Master;

[MasterTable("mst_ability_heal")]
public partial class MstAbilityHealRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>HP per step.</summary>
    public float ContinuousValue { get; set; }
    /// <summary>Time between steps.</summary>
    public float Interval { get; set; }
    /// <summary>Step count.</summary>
    public int ContinuousNum { get; set; }
    /// <summary>Radius around the carrier.</summary>
    public float Area { get; set; }
    /// <summary>Ability growth-rate row id.</summary>
    [LookUp(typeof(MstAbilityGrowRateRecord))]
    public int GrowId { get; set; }
}

[MasterTable("mst_ability_mpheal")]
public partial class MstAbilityMphealRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>MP per step.</summary>
    public float ContinuousValue { get; set; }
    /// <summary>Time between steps.</summary>
    public float Interval { get; set; }
    /// <summary>Step count.</summary>
    public int ContinuousNum { get; set; }
    /// <summary>MP value for the carrier's death.</summary>
    public float DeadValue { get; set; }
    public float EndTime { get; set; }
    /// <summary>Ability growth-rate row id.</summary>
    [LookUp(typeof(MstAbilityGrowRateRecord))]
    public int GrowId { get; set; }
}

[MasterTable("mst_ability_revival")]
public partial class MstAbilityRevivalRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>Apparent-death HP in percent of the unit's.</summary>
    public float FakeHp { get; set; }
    /// <summary>Time until rising again.</summary>
    public float RevivalTime { get; set; }
    public float RevivalHp { get; set; }
    /// <summary>Limit of revivals.</summary>
    public float RevivalMaxNum { get; set; }
    /// <summary>Ability growth-rate row id.</summary>
    [LookUp(typeof(MstAbilityGrowRateRecord))]
    public int GrowId { get; set; }
}
