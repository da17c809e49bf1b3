/*
 * Holds the rows for five timed ability states: buff, slow, freeze, stun and seal. The rows are
 * plain settable data with no methods or checks. Each carries an EffTime for how long the state
 * lasts and a GrowId that LookUp ties to MstAbilityGrowRateRecord. Buff and slow rows add rates, a
 * simulation flag and an Ability number. The common members are repeated in each type, not
 * inherited, so a new common member has to be added to all five.
 */
namespace Qel.Shared.Master;

[MasterTable("mst_ability_buff")]
public partial class MstAbilityBuffRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>
    /// Relates to the interval between attacks, where a longer interval means fewer strikes, so it
    /// runs opposite to a speed figure such as SpdRate.
    /// </summary>
    public float AtkIntervalRate { get; set; }
    public float SpdRate { get; set; }
    /// <summary>Flag of the simulation.</summary>
    public int EffFlag { get; set; }
    /// <summary>Duration.</summary>
    public float EffTime { get; set; }
    /// <summary>Unresolved reference.</summary>
    public int Ability { get; set; }
    /// <summary>Ability growth-rate row id.</summary>
    [LookUp(typeof(MstAbilityGrowRateRecord))]
    public int GrowId { get; set; }
}

[MasterTable("mst_ability_slow")]
public partial class MstAbilitySlowRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>
    /// Stands beside a SpdRate whose sign is dropped on display: -0.2 and 0.2 look alike on screen,
    /// so judge a row by its stored figures.
    /// </summary>
    public float AtkIntervalRate { get; set; }
    /// <summary>Signed; shown without its sign.</summary>
    public float SpdRate { get; set; }
    /// <summary>Flag of the simulation.</summary>
    public int EffFlag { get; set; }
    /// <summary>Duration.</summary>
    public float EffTime { get; set; }
    /// <summary>Unresolved reference.</summary>
    public int Ability { get; set; }
    /// <summary>Ability growth-rate row id.</summary>
    [LookUp(typeof(MstAbilityGrowRateRecord))]
    public int GrowId { get; set; }
}

[MasterTable("mst_ability_freeze")]
public partial class MstAbilityFreezeRecord : IMasterRecord
{
    /// <summary>
    /// A freeze row has no rate or flag, so duration and growth are what can be tuned per row.
    /// </summary>
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>Duration.</summary>
    public float EffTime { get; set; }
    /// <summary>Ability growth-rate row id.</summary>
    [LookUp(typeof(MstAbilityGrowRateRecord))]
    public int GrowId { get; set; }
}

[MasterTable("mst_ability_stun")]
public partial class MstAbilityStunRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>Duration.</summary>
    public float EffTime { get; set; }
    /// <summary>Ability growth-rate row id.</summary>
    [LookUp(typeof(MstAbilityGrowRateRecord))]
    public int GrowId { get; set; }
}

/// <summary>Blocks drawing for a time.</summary>
[MasterTable("mst_ability_seal")]
public partial class MstAbilitySealRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>Duration.</summary>
    public float EffTime { get; set; }
    /// <summary>Ability growth-rate row id.</summary>
    [LookUp(typeof(MstAbilityGrowRateRecord))]
    public int GrowId { get; set; }
}
