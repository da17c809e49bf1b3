namespace Qel.Shared.Master;

/// <summary>Raid event.</summary>
[MasterTable("mst_subjugation")]
public partial class MstSubjugationRecord : IMasterRecord
{
    public long Id { get; set; }
    /// <summary>Information text about the target.</summary>
    public string? Name { get; set; }
    public DateTime StartTime { get; set; }
    public DateTime EndTime { get; set; }
    /// <summary>MstCard row.</summary>
    public long TargetUnitId { get; set; }
    public string? TargetUnitName { get; set; }
    public int EventFlag { get; set; }
    public long RewardGroup { get; set; }
    public string? WebinfoUrl { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
}

/// <summary>Raid difficulty.</summary>
[MasterTable("mst_subjugation_difficulty")]
public partial class MstSubjugationDifficultyRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    [Localized("Name", JsonPosition = 3)]
    public string? _name;
}

/// <summary>Raid stage: opponent, rules and points at one difficulty.</summary>
[MasterTable("mst_subjugation_details")]
public partial class MstSubjugationDetailsRecord : IMasterRecord
{
    public long Id { get; set; }
    /// <summary>MstSubjugation row.</summary>
    public long SubjugationId { get; set; }
    /// <summary>Also selects the MstSubjugationStadium row.</summary>
    public int Difficulty { get; set; }
    public string? Name { get; set; }
    public int UseStamina { get; set; }
    public int OpenCondition { get; set; }
    public int MapId { get; set; }
    public long BattleRuleId { get; set; }
    [LookUp(typeof(MstModeRuleRecord))]
    public long ModeRuleId { get; set; }
    public long DeckRuleId { get; set; }
    /// <summary>MstSubjugationCom row, the opponent.</summary>
    [Index]
    public long ComId { get; set; }
    public int WinPt { get; set; }
    public int LosePt { get; set; }
    /// <summary>Bonus rule, points.</summary>
    public long BonusTimePtId { get; set; }
    /// <summary>Bonus rule, points.</summary>
    public long BonusTowerbreakPtId { get; set; }
    /// <summary>Bonus rule, points.</summary>
    public long BonusTowerdefensePtId { get; set; }
    /// <summary>Bonus rule, points.</summary>
    public long BonusNiceplayPtId { get; set; }
    /// <summary>Energy.</summary>
    public int WinNrg { get; set; }
    /// <summary>Energy.</summary>
    public int LoseNrg { get; set; }
    /// <summary>Bonus rule, energy.</summary>
    public long BonusTimeNrgId { get; set; }
    /// <summary>Bonus rule, energy.</summary>
    public long BonusTowerbreakNrgId { get; set; }
    /// <summary>Bonus rule, energy.</summary>
    public long BonusTowerdefenseNrgId { get; set; }
    /// <summary>Bonus rule, energy.</summary>
    public long BonusNiceplayNrgId { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
}
