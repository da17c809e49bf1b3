/*
 * Each row explains one ParamType: it tells what the twenty float parameters of an MstDrawRecord
 * with that same ParamType hold. The match is by position, so Param3 here describes Param3 of the
 * draw, and moving a value in one table means moving it in the other. MstDrawActionTypeRecord
 * stands apart and takes no part in this lookup.
 */
namespace Qel.Shared.Master;

/// <summary>Legend of Param1 to Param20 for one kind of draw.</summary>
[MasterTable("mst_draw_explain")]
public partial class MstDrawExplainRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Name { get; set; }
    /// <summary>The draw kind explained.</summary>
    public MstDrawTypeEnum ParamType { get; set; }
    /// <summary>
    /// Holds a kind, not an amount: with UNIT_DAMAGE here, the draw's own Param1 carries the damage
    /// figure.
    /// </summary>
    public MstDrawExplainTypeEnum Param1 { get; set; }
    public MstDrawExplainTypeEnum Param2 { get; set; }
    public MstDrawExplainTypeEnum Param3 { get; set; }
    public MstDrawExplainTypeEnum Param4 { get; set; }
    public MstDrawExplainTypeEnum Param5 { get; set; }
    public MstDrawExplainTypeEnum Param6 { get; set; }
    public MstDrawExplainTypeEnum Param7 { get; set; }
    public MstDrawExplainTypeEnum Param8 { get; set; }
    public MstDrawExplainTypeEnum Param9 { get; set; }
    public MstDrawExplainTypeEnum Param10 { get; set; }
    public MstDrawExplainTypeEnum Param11 { get; set; }
    public MstDrawExplainTypeEnum Param12 { get; set; }
    public MstDrawExplainTypeEnum Param13 { get; set; }
    public MstDrawExplainTypeEnum Param14 { get; set; }
    public MstDrawExplainTypeEnum Param15 { get; set; }
    public MstDrawExplainTypeEnum Param16 { get; set; }
    public MstDrawExplainTypeEnum Param17 { get; set; }
    public MstDrawExplainTypeEnum Param18 { get; set; }
    public MstDrawExplainTypeEnum Param19 { get; set; }
    public MstDrawExplainTypeEnum Param20 { get; set; }
}

/// <summary>List only; draws use the enumeration of this name.</summary>
[MasterTable("mst_draw_action_type")]
public partial class MstDrawActionTypeRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
}

/// <summary>What a draw parameter holds.</summary>
public enum MstDrawExplainTypeEnum
{
    /// <summary>
    /// Members count up from 0 without gaps, so inserting one before the end renumbers those after
    /// it and changes what stored numbers mean.
    /// </summary>
    INVALID,
    UNIT_DAMAGE,
    TOWER_DAMAGE,
    ABILITY_ID,
    DAMAGE_NUM_1,
    DAMAGE_NUM_2,
    DAMAGE_NUM_3,
    DAMAGE_1,
    DAMAGE_2,
    DAMAGE_3,
    ATTACK_INTERVAL,
    AREA_TIME,
    LAND_UNIT_DAMAGE,
    LAND_TOWER_DAMAGE,
    /// <summary>
    /// Suffixes do not follow the numbering: this is 14 while UNIT_DAMAGE2 is 18, so never compute
    /// one member from another.
    /// </summary>
    UNIT_DAMAGE3,
    TOWER_DAMAGE3,
    RANGE,
    FIRST_BULLET_TIME,
    UNIT_DAMAGE2,
    TOWER_DAMAGE2,
    UNIT_DAMAGE4,
    TOWER_DAMAGE4,
    EFFECT_TIME,
    DRAW_SIZE,
    TOWER_DAMAGE_RATE,
    UNIT_DAMAGE5,
    TOWER_DAMAGE5,
    MAX_NUM,
    CT,
    FREQUENCY,
    USE_TIME,
    /// <summary>
    /// An ordinary member with value 31, distinct from INVALID, which is what an unset property
    /// holds.
    /// </summary>
    NULL,
    NEXT_DRAW_ID,
}
