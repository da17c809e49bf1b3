/*
 * Four independent team tables: entry conditions, missions, id ranges with a maximum count, and
 * bond unit experience. Links are bare ids, such as MissionId to MstMission, and the caller
 * resolves them.
 */
namespace Qel.Shared.Master;

/// <summary>Entry condition a team can set.</summary>
[MasterTable("mst_team_join_condition")]
public partial class MstTeamJoinConditionRecord : IMasterRecord
{
    public long Id { get; set; }
    public string? Comment { get; set; }
    [Index]
    public int ConditionType { get; set; }
    /// <summary>
    /// Meaningful only together with ConditionType, which says what the number is compared with.
    /// </summary>
    public int ConditionVal { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    /// <summary>
    /// Position 6 counts from zero: Id, Comment, ConditionType, ConditionVal, Development and Value
    /// take 0 to 5.
    /// </summary>
    [Localized("Name", JsonPosition = 6)]
    public string? _name;
}

[MasterTable("mst_team_mission")]
public partial class MstTeamMissionRecord : IMasterRecord
{
    public long Id { get; set; }
    /// <summary>MstMission row with text and target.</summary>
    public long MissionId { get; set; }
    public int ClearPoint { get; set; }
    public int EventFlag { get; set; }
    public DateTime StartTime { get; set; }
    public DateTime EndTime { get; set; }
    public string? Name { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
}

[MasterTable("mst_team_mission_categorize")]
public partial class MstTeamMissionCategorizeRecord : IMasterRecord
{
    public long Id { get; set; }
    /// <summary>
    /// The range below includes both ends, so StartId 10 with EndId 12 covers ids 10, 11 and 12.
    /// </summary>
    public long CraftmachineId { get; set; }
    /// <summary>First id of a range.</summary>
    public long StartId { get; set; }
    /// <summary>Last id of a range.</summary>
    public long EndId { get; set; }
    public int MaxCount { get; set; }
    public string? Name { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
}

/// <summary>Bond unit experience by rarity and level.</summary>
[MasterTable("mst_team_unit_grow_material")]
public partial class MstTeamUnitGrowMaterialRecord : IMasterRecord
{
    public long Id { get; set; }
    /// <summary>MstRarityEnum value.</summary>
    [Index]
    public int Rarity { get; set; }
    /// <summary>
    /// Rarity alone matches several rows, one per level, so a lookup through its index still has to
    /// pick the row by Lv.
    /// </summary>
    public int Lv { get; set; }
    public int Exp { get; set; }
    public int Development { get; set; }
    public string? Name { get; set; }
    public string? Value { get; set; }
}
