namespace Qel.Shared.Master;

[MasterTable("mst_stage")]
public partial class MstStageRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    [Localized("StageName", JsonPosition = 4)]
    public string? _stageName;
    [Localized("Description", JsonPosition = 5)]
    public string? _description;
}

/// <summary>Stage layout element.</summary>
[MasterTable("mst_stage_parameter")]
public partial class MstStageParameterRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    [Index]
    public long StageId { get; set; }
    /// <summary>Map 0, lane 1, tower 2, cannon 3, gimmick 4, forbidden 5.</summary>
    public int DataType { get; set; }
    /// <summary>Row id in the table that DataType names.</summary>
    public long DataId { get; set; }
    /// <summary>Home 0, visitor 1.</summary>
    public int TeamType { get; set; }
    /// <summary>Corner column in grid cells.</summary>
    public float X { get; set; }
    /// <summary>Corner row in grid cells.</summary>
    public float Y { get; set; }
    /// <summary>In grid cells.</summary>
    public int Width { get; set; }
    /// <summary>In grid cells.</summary>
    public int Height { get; set; }
}

/// <summary>Appearance of a map.</summary>
[MasterTable("mst_stage_map")]
public partial class MstStageMapRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>Map asset, also names its pictures.</summary>
    public string? TemplatePath { get; set; }
    public MstStageMapColorEnum Color { get; set; }
    public string? Title { get; set; }
    /// <summary>HTML colour text.</summary>
    public string? TitleColor { get; set; }
}

[MasterTable("mst_stage_gimmick")]
public partial class MstStageGimmickRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    public MstStageGimmickTypeEnum GimmickType { get; set; }
    /// <summary>In grid cells.</summary>
    public int Width { get; set; }
    /// <summary>In grid cells.</summary>
    public int Height { get; set; }
    /// <summary>Gimmick-effect row id.</summary>
    public long Effect { get; set; }
    /// <summary>Label on the field.</summary>
    public string? Title { get; set; }
    /// <summary>HTML colour text.</summary>
    public string? TitleColor { get; set; }
    public string? IconName { get; set; }
    /// <summary>Part of the background view name to match.</summary>
    public string? Bg { get; set; }
}

[MasterTable("mst_stage_gimmick_effect")]
public partial class MstStageGimmickEffectRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    public MstStageEffectTypeEnum EffetctType { get; set; }
    public int ParamInt { get; set; }
    /// <summary>An integer in spite of its name.</summary>
    public int ParamFloat { get; set; }
    public float ParamInterval { get; set; }
    public float ParamValue { get; set; }
    /// <summary>Units the effect applies to.</summary>
    public MstStageEffectAdaptFlags Adapt { get; set; }
}

/// <summary>A league's arena: surroundings and music.</summary>
[MasterTable("mst_stadium")]
public partial class MstStadiumRecord : IMasterRecord
{
    public long Id { get; set; }
    public string? Name { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
    /// <summary>Arena asset.</summary>
    public string? StadiumName { get; set; }
    /// <summary>Asset of the field surroundings.</summary>
    public string? FieldName { get; set; }
    /// <summary>Music cue at battle start.</summary>
    public string? BattleBgm { get; set; }
    /// <summary>Music cue after the first broken tower.</summary>
    public string? BattleBgmFirstBreak { get; set; }
    /// <summary>Music cue from the one-minute mark.</summary>
    public string? BattleBgmMpUp { get; set; }
}

/// <summary>Ids of MstStadium rows.</summary>
public enum MstStadiumEnum
{
    INVALID,
    ACORN,
    MUSHROOM,
    HONEY,
    STAR,
}

public enum MstStageMapColorEnum
{
    None,
    Green,
    DarkGreen,
    Red,
    Yellow,
}

public enum MstStageGimmickTypeEnum
{
    None,
    Pond,
    Grass,
    Fire,
    Desert,
}

public enum MstStageEffectTypeEnum
{
    None,
    Stealth,
    Damage,
    Buff,
    Debuff,
}

/// <summary>Flags: the units a gimmick effect applies to; None is 1, not 0.</summary>
public enum MstStageEffectAdaptFlags : long
{
    None = 1,
    All,
    Ground = 4,
    Air = 8,
}

/// <summary>Known stages.</summary>
public enum MstStageEnum
{
    None,
    tr_normal01 = 101,
    tr_normal02,
    tr_normal03,
    tr_normal04,
    tut_normal01 = 1001,
    tut_normal02,
    photo_normal01 = 1011,
    normal01 = 10101,
    normal02,
    normal03,
    Bush01 = 10201,
    Bush02,
    normal04 = 10301,
    normal05,
    normal06,
    normal07,
    normal08,
    Bush11 = 10401,
    Bush12,
    Bush14 = 10404,
    Bush17 = 10407,
    Desert11 = 10501,
    Desert12,
    Desert13,
    Desert14,
}
