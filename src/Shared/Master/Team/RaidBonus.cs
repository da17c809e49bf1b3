/*
 * Four raid bonus tables, for nice plays, time, towers broken and towers defended. The first two
 * match a range from MinCount to MaxCount, the tower tables a single Count. All pay through
 * GiveType and GiveCount, and none of the records does the matching itself.
 */
namespace Qel.Shared.Master;

[MasterTable("mst_subjugation_bonus_niceplay")]
public partial class MstSubjugationBonusNiceplayRecord : IMasterRecord
{
    public long Id { get; set; }
    public long Separation { get; set; }
    /// <summary>
    /// The row does not say whether the bounds are inclusive; the reading code decides, so check it
    /// before setting where neighbouring ranges meet.
    /// </summary>
    public int MinCount { get; set; }
    public int MaxCount { get; set; }
    public int GiveType { get; set; }
    public int GiveCount { get; set; }
    public string? Name { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
}

[MasterTable("mst_subjugation_bonus_time")]
public partial class MstSubjugationBonusTimeRecord : IMasterRecord
{
    /// <summary>
    /// Same columns as the nice-play record but no common type for them, so a column meant for both
    /// must be added twice.
    /// </summary>
    public long Id { get; set; }
    public long Separation { get; set; }
    public int MinCount { get; set; }
    public int MaxCount { get; set; }
    public int GiveType { get; set; }
    public int GiveCount { get; set; }
    public string? Name { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
}

/// <summary>Bonus for towers broken.</summary>
[MasterTable("mst_subjugation_bonus_towerbrk")]
public partial class MstSubjugationBonusTowerbrkRecord : IMasterRecord
{
    public long Id { get; set; }
    public long Separation { get; set; }
    /// <summary>
    /// One number in place of a range, so code that reads MinCount and MaxCount cannot serve this
    /// table.
    /// </summary>
    public int Count { get; set; }
    public int GiveType { get; set; }
    public int GiveCount { get; set; }
    public string? Name { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
}

/// <summary>Bonus for towers defended.</summary>
[MasterTable("mst_subjugation_bonus_towerdefe")]
public partial class MstSubjugationBonusTowerdefeRecord : IMasterRecord
{
    public long Id { get; set; }
    public long Separation { get; set; }
    public int Count { get; set; }
    public int GiveType { get; set; }
    public int GiveCount { get; set; }
    public string? Name { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
}
