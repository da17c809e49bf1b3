namespace Qel.Shared.Master;

/// <summary>Creates one kind of unit at intervals.</summary>
[MasterTable("mst_ability_unitcreate")]
public partial class MstAbilityUnitcreateRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    public long UnitId { get; set; }
    public float PosX { get; set; }
    public float PosY { get; set; }
    /// <summary>Delay before the first creation.</summary>
    public float FirstTime { get; set; }
    /// <summary>Seconds between creations.</summary>
    public float Interval { get; set; }
    /// <summary>Ability growth-rate row id.</summary>
    public int GrowId { get; set; }
}

[MasterTable("mst_ability_randomcreate")]
public partial class MstAbilityRandomcreateRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    public long UnitId { get; set; }
    /// <summary>Working time.</summary>
    public float EffTime { get; set; }
    /// <summary>Delay before the first creation.</summary>
    public float FirstTime { get; set; }
    /// <summary>Seconds between creations.</summary>
    public float Interval { get; set; }
    public int CreatePoint { get; set; }
    /// <summary>Ability growth-rate row id.</summary>
    public int GrowId { get; set; }
}

/// <summary>Puts a complete deploy group on the field.</summary>
[MasterTable("mst_ability_forcecreate")]
public partial class MstAbilityForcecreateRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>The unit that card information describes.</summary>
    public long UnitId { get; set; }
    /// <summary>Below 1 for none.</summary>
    public long BulletId { get; set; }
    public int DeployId { get; set; }
    /// <summary>Delay before the first placement.</summary>
    public float FirstTime { get; set; }
    /// <summary>Seconds between placements.</summary>
    public float Interval { get; set; }
    public int Level { get; set; }
    /// <summary>Ability growth-rate row id.</summary>
    public int GrowId { get; set; }
}
