namespace Qel.Shared.Master;

/// <summary>Move speed class.</summary>
[MasterTable("mst_unit_spd")]
public partial class MstUnitSpdRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    /// <summary>Move speed.</summary>
    public float Spd { get; set; }
    [Localized("Name", JsonPosition = 3)]
    public string? _name;
}

/// <summary>Unit size class with its effects.</summary>
[MasterTable("mst_unit_size")]
public partial class MstUnitSizeRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>Explosion effect asset.</summary>
    public string? ExplosionTemplate { get; set; }
    /// <summary>Effect asset of a rush explosion.</summary>
    public string? ExplosionRushTemplate { get; set; }
    /// <summary>Effect asset of a tower explosion.</summary>
    public string? ExplosionTowerTemplate { get; set; }
    /// <summary>Effect asset of the appearance.</summary>
    public string? AppearTemplate { get; set; }
    public float CamShakeSec { get; set; }
    public float CamShakeTime { get; set; }
    public float CamShakeRadius { get; set; }
}

/// <summary>Push weights; names pair the situations of two units.</summary>
[MasterTable("mst_unit_weight")]
public partial class MstUnitWeightRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    public int PlacePushPlace { get; set; }
    public int PlacePushMove { get; set; }
    public int PlacePushAttack { get; set; }
    public int PlacePushAbnormal { get; set; }
    public int MovePushPlace { get; set; }
    public int MovePushMove { get; set; }
    public int MovePushAttack { get; set; }
    public int MovePushAbnormal { get; set; }
}

/// <summary>Known size classes.</summary>
public enum MstUnitSizeEnum
{
    INVALID,
    BIG,
    NORMAL,
    SMALL,
}
