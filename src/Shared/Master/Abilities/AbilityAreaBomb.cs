namespace Qel.Shared.Master;

[MasterTable("mst_ability_areacreate")]
public partial class MstAbilityAreacreateRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    public long BulletId { get; set; }
    /// <summary>Duration.</summary>
    public float EffTime { get; set; }
    /// <summary>Ability header row id, 0 for none.</summary>
    public int Ability1 { get; set; }
    /// <summary>Ability header row id, 0 for none.</summary>
    public int Ability2 { get; set; }
    /// <summary>Ability growth-rate row id.</summary>
    [LookUp(typeof(MstAbilityGrowRateRecord))]
    public int GrowId { get; set; }
}

[MasterTable("mst_ability_bombcreate")]
public partial class MstAbilityBombcreateRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>Damage to units.</summary>
    public float AtkUnit { get; set; }
    /// <summary>Damage to towers.</summary>
    public float AtkTower { get; set; }
    [LookUp(typeof(MstBulletRecord))]
    public long BulletId { get; set; }
    /// <summary>Distance of the centre ahead of the deploy point.</summary>
    public float OffsetZ { get; set; }
    public MstAttackAreaEnum AtkArea { get; set; }
    /// <summary>Ability header row id, 0 for none.</summary>
    public int Ability1 { get; set; }
    /// <summary>Ability header row id, 0 for none.</summary>
    public int Ability2 { get; set; }
    /// <summary>Ability growth-rate row id.</summary>
    [LookUp(typeof(MstAbilityGrowRateRecord))]
    public int GrowId { get; set; }
}

[MasterTable("mst_ability_deadcreate")]
public partial class MstAbilityDeadcreateRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    public long UnitId { get; set; }
    public float Interval { get; set; }
    /// <summary>Limit of created units.</summary>
    public int MaxNum { get; set; }
    /// <summary>Setting of the simulation.</summary>
    public int DeadEnd { get; set; }
    /// <summary>Ability growth-rate row id.</summary>
    [LookUp(typeof(MstAbilityGrowRateRecord))]
    public int GrowId { get; set; }
}
