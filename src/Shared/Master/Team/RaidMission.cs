/*
 * Covers what players can earn in a raid. A mission row belongs to one raid and difficulty and
 * carries both raid points and an item. Reward rows then set point totals to reach, gathered under
 * a RewardGroup.
 */
namespace Qel.Shared.Master;

[MasterTable("mst_subjugation_mission")]
public partial class MstSubjugationMissionRecord : IMasterRecord
{
    public long Id { get; set; }
    public long SubjugationId { get; set; }
    public int Difficulty { get; set; }
    /// <summary>Description for the player.</summary>
    public string? Name { get; set; }
    /// <summary>MstSubjugationMissionType row.</summary>
    public int MissionType { get; set; }
    /// <summary>
    /// Read it together with MissionType, since the number alone does not tell what is counted.
    /// </summary>
    public long MissionVal { get; set; }
    public int SubjugationPoint { get; set; }
    /// <summary>MstItemTypeEnum value.</summary>
    public long ItemType { get; set; }
    public long ItemId { get; set; }
    public int ItemCount { get; set; }
    /// <summary>Closed before this time.</summary>
    public DateTime OpenTime { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
}

[MasterTable("mst_subjugation_mission_type")]
public partial class MstSubjugationMissionTypeRecord : IMasterRecord
{
    /// <summary>
    /// MissionType in the mission row is an int, which widens to this long without a cast.
    /// </summary>
    public long Id { get; set; }
    public string? Name { get; set; }
    public string? DisplayText { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
}

[MasterTable("mst_subjugation_reward")]
public partial class MstSubjugationRewardRecord : IMasterRecord
{
    public long Id { get; set; }
    /// <summary>
    /// Shared by several rows, one per point step: with steps at 100 and 500, a total of 300
    /// reaches only the first. MstSubjugationRecord has a RewardGroup as well.
    /// </summary>
    public long RewardGroup { get; set; }
    /// <summary>Raid points to reach.</summary>
    public long Point { get; set; }
    /// <summary>MstItemTypeEnum value.</summary>
    public long ItemType { get; set; }
    public long ItemId { get; set; }
    public int ItemCount { get; set; }
    public int Feature { get; set; }
    public string? Name { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
}
