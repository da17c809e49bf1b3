namespace Qel.Shared.Master;

/// <summary>Marking that shows an area on the ground.</summary>
[MasterTable("mst_area_circle_type")]
public partial class MstAreaCircleTypeRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>Ground marking asset; empty for none.</summary>
    public string? CircleName { get; set; }
    /// <summary>Effect asset; empty for none.</summary>
    public string? Effect { get; set; }
    /// <summary>Sound effect; empty for none.</summary>
    public string? Se { get; set; }
    public int Timer { get; set; }
}

/// <summary>Known area markings.</summary>
public enum MstAreaCircleTypeEnum
{
    INVALID,
    ATTACK_CIRCLE,
    ATTACK_HALFCIRCLE_SP,
    ATTACK_RECT,
    ATTACK_DOUNUT,
    CYCLONE_CIRCLE,
    DISDRAW_CIRCLE,
    FREEZE_CIRCLE,
    HEAL_CIRCLE,
    MOUSE_CIRCLE,
    RAGE_CIRCLE,
    SLOW_CIRCLE,
    THUNDER_CIRCLE,
    TRUMP_CIRCLE,
    SIKI_FIRE_CIRCLE,
    SIKI_DISDRAW_CIRCLE,
    CREATE_CIRCLE,
    DISENTRY_SQUARE,
    DRAWRECOVER_CIRCLE,
    MUMMY_CIRCLE,
    DRAWSHIELD_CIRCLE,
    ATTACK_PARALLEL_RECT,
}
