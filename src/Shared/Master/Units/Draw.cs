namespace Qel.Shared.Master;

/// <summary>Move that a unit's player draws on the field.</summary>
[MasterTable("mst_draw")]
public partial class MstDrawRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>Line tool.</summary>
    public MstDrawActionTypeEnum DrawActionType { get; set; }
    /// <summary>Area marker at the line's end, 0 for none.</summary>
    public int AreaCircleType { get; set; }
    /// <summary>How often the draw can be made.</summary>
    public int Uses { get; set; }
    /// <summary>Radius of the drawing circle.</summary>
    public float ReachRange1 { get; set; }
    /// <summary>Drawing rectangle width; above 0 it replaces the circle.</summary>
    public float ReachRange2 { get; set; }
    /// <summary>Drawing rectangle depth.</summary>
    public float ReachRange3 { get; set; }
    public float EffectRadius { get; set; }
    /// <summary>Rectangular effect: its depth.</summary>
    public float EffectHeight { get; set; }
    /// <summary>Rectangular effect: its width.</summary>
    public float EffectWidth { get; set; }
    /// <summary>Limit of a free-hand line.</summary>
    public float LineMaxLength { get; set; }
    public float LineFixLength { get; set; }
    [LookUp(typeof(MstBulletRecord))]
    public int BulletId { get; set; }
    /// <summary>Bullet of the second phase.</summary>
    public int Bullet2Id { get; set; }
    /// <summary>Effect kind, gives Param1 to Param20 their meaning.</summary>
    public MstDrawTypeEnum ParamType { get; set; }
    public int CommonAtk { get; set; }
    public float Param1 { get; set; }
    public float Param2 { get; set; }
    public float Param3 { get; set; }
    public float Param4 { get; set; }
    public float Param5 { get; set; }
    public float Param6 { get; set; }
    public float Param7 { get; set; }
    public float Param8 { get; set; }
    public float Param9 { get; set; }
    public float Param10 { get; set; }
    public float Param11 { get; set; }
    public float Param12 { get; set; }
    public float Param13 { get; set; }
    public float Param14 { get; set; }
    public float Param15 { get; set; }
    public float Param16 { get; set; }
    public float Param17 { get; set; }
    public float Param18 { get; set; }
    public float Param19 { get; set; }
    public float Param20 { get; set; }
    /// <summary>Ability growth-rate row for the area time.</summary>
    public int AreaTimeGrowRateId { get; set; }
    public MstAttackAreaEnum AttackArea { get; set; }
    public MstAttackTargetEnum AttackTarget { get; set; }
    public float UnitPenetrate { get; set; }
    public float ShildPenetrate { get; set; }
    public float TowerPenetrate { get; set; }
    public float BuildingPenetrate { get; set; }
    public string? Effect { get; set; }
    public string? HitEffect { get; set; }
    public string? DestroyEffect { get; set; }
    /// <summary>First charge time.</summary>
    public float Ct1MaxSec { get; set; }
    /// <summary>Second charge time, 0 for none.</summary>
    public float Ct2MaxSec { get; set; }
    /// <summary>Charge stop.</summary>
    public float CtStopSec { get; set; }
    public float DrawStartTime { get; set; }
    public float DrawEndTime { get; set; }
    public int BreakFlag { get; set; }
}

/// <summary>Effect kind of a draw.</summary>
public enum MstDrawTypeEnum
{
    INVALID,
    FREE_LINE_BULLET,
    FREE_LINE_FINISHBOMB,
    FREE_LINE_CREATEAREA,
    STRAIGHT_RUSH,
    STRAIGHT_RUSH_FINISHBULLET,
    STRAIGHT_JUMP,
    STRAIGHT_MOVE,
    STRAIGHT_BULLET,
    STRAIGHT_BULLET_ADDDAMAGE,
    CIRCLE_ALL_DAMAGE,
    CIRCLE_CREATE,
    CIRCLE_SUMMON_UNIT,
    CIRCLE_NUM_DAMAGE,
    RECT_ALL_DAMANGE,
    RECT_CREATE,
    RECT_SUMMON_UNIT,
    RECT_NUM_DAMAGE,
    THROW_CIRCLE_ALL_DAMAGE,
    THROW_SUMMON_UNIT,
    CIRCLE_CREATE_DAMAGE,
    DRAWRECOVER_CIRCLE_CREATE,
    MULTIPLE_STRAIGHT_BULLET,
}

/// <summary>Line tool of a draw: shape, pattern and end marker.</summary>
public enum MstDrawActionTypeEnum
{
    FREELINE_DOT_POINT,
    FREELINE_SOLID_POINT,
    FREELINE_DOT_ARROW,
    FREELINE_SOLID_ARROW,
    STRAIGHT_DOT_POINT,
    STRAIGHT_SOLID_POINT,
    STRAIGHT_DOT_ARROW,
    STRAIGHT_SOLID_ARROW,
    FREESTRAIGHT_DOT_POINT,
    FREESTRAIGHT_SOLID_POINT,
    FREESTRAIGHT_DOT_ARROW,
    FREESTRAIGHT_SOLID_ARROW,
    PARABOLA_DOT_POINT,
    PARABOLA_SOLID_POINT,
    PARABOLA_DOT_ARROW,
    PARABOLA_SOLID_ARROW,
    FREELINE_AREALINE_POINT,
}

/// <summary>Known draws.</summary>
public enum MstDrawEnum
{
    INVALID,
    DRAW_ALICE,
    DRAW_AMATERAS,
    DRAW_PETER,
    DRAW_ARTHUR,
    DRAW_HOOK,
    DRAW_KOUMEI,
    DRAW_ZEUS,
    DRAW_ABE,
    DRAW_SCARLET,
    DRAW_CENDRILLON,
    DRAW_MIKUSA,
    DRAW_BIKOU,
    DRAW_DJINN,
    DRAW_SNOWQUEEN,
    DRAW_SUSANO,
    DRAW_MARLIN,
    DRAW_PANDORA,
    DRAW_FORTBRICKS,
    DRAW_CASTLEIVY,
    DRAW_GENJOU,
    DRAW_ARTEMIS,
    DRAW_PIPER,
    DRAW_ATHENE,
    DRAW_KIBITU,
    DRAW_GARUDA,
    DRAW_HEARTQUEEN,
    DRAW_FAUST,
    DRAW_ALICESHADOW,
    DRAW_VISHNU_1,
    DRAW_KAGUYA,
    DRAW_LAKSHMI,
    DRAW_ROBIN,
    DRAW_Anubis,
    DRAW_ODIN,
    DRAW_JEANNE,
    DRAW_BASTET,
    DRAW_VISHNU_2,
    DRAW_SIRENETTA,
    DRAW_PANDORA_R = 1001,
    DRAW_SCARLET_R,
    DRAW_PIPER_R,
    DRAW_SUSANO_R,
    DRAW_CENDRILLON_T = 2001,
    DRAW_ALICE_T,
    DRAW_ARTHUR_T,
    DRAW_AMATERAS_T,
    DRAW_HOOK_T,
    DRAW_ZEUS_T,
}
