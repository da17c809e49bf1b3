namespace Qel.Shared.Subjugation;

/// <summary>Player's state in the running raid.</summary>
[Record]
public partial class SubjugationInfo
{
    /// <summary>MstSubjugationRecord id.</summary>
    public long Id { get; set; }
    public int StaminaCrnt { get; set; }
    public int StaminaMax { get; set; }
    public int TotalPoint { get; set; }
    /// <summary>Next point reward, or null.</summary>
    public RewardData? RewardData { get; set; }
    public DifficultyData[]? DifficultyDataList { get; set; }
}

/// <summary>One difficulty of a raid.</summary>
[Record]
public partial class DifficultyData
{
    /// <summary>MstSubjugationDetailsRecord id.</summary>
    public long DetailsId { get; set; }
    /// <summary>Rank, counted from 1.</summary>
    public int Difficulty { get; set; }
    public SubjugationOpenStatus OpenStatus { get; set; }
    public SubjugationClearStatus ClearStatus { get; set; }
    public MissionData[]? MissionDataList { get; set; }
}

/// <summary>One mission of a raid difficulty.</summary>
[Record]
public partial class MissionData
{
    /// <summary>MstSubjugationMissionRecord id.</summary>
    public long MissionId { get; set; }
    public SubjugationMissionClearStatus ClearStatus { get; set; }
}

/// <summary>One point reward of a raid.</summary>
[Record]
public partial class RewardData
{
    /// <summary>MstSubjugationRewardRecord id.</summary>
    public long RewardId { get; set; }
    public SubjugationAchieveStatus AchieveStatus { get; set; }
    /// <summary>Claim state; may have no value.</summary>
    public SubjugationRewardStatus? RewardStatus { get; set; }
}

/// <summary>A raid room; unread.</summary>
[Record]
public partial class RoomData
{
    public long RoomId { get; set; }
    public long UserId { get; set; }
    public UserData? UserData { get; set; }
    public long SupportUserId { get; set; }
    public UserData? SupportUserData { get; set; }
    public long Id { get; set; }
    public int Difficulty { get; set; }
    public long DetailsId { get; set; }
    public MissionData[]? MissionDataList { get; set; }
    public bool SingleBattle { get; set; }
    public bool PreparateBattle { get; set; }
    public bool SupportPreparateBattle { get; set; }
}

/// <summary>Raid stamina; unread.</summary>
[Record]
public partial class UserStaminaInfo
{
    public long UserId { get; set; }
    public int StaminaCrnt { get; set; }
    public int StaminaMax { get; set; }
}

/// <summary>Breakdown of a battle's raid points.</summary>
[Record]
public partial class SubjugationResultPointData
{
    public int WinPt { get; set; }
    public int LosePt { get; set; }
    public int BonusTimePt { get; set; }
    public int BonusTowerBreakPt { get; set; }
    public int BonusTowerDefensePt { get; set; }
    public int BonusNicePlayPt { get; set; }
    public int MissionPt { get; set; }
    /// <summary>Always recomputed; a value read is dropped.</summary>
    public int SumPt => WinPt + LosePt + BonusTimePt + BonusTowerBreakPt + BonusTowerDefensePt + BonusNicePlayPt + MissionPt;
    public int BattleTimeSec { get; set; }
    public int BrokenTowerNum { get; set; }
    public int SurvivedTowerNum { get; set; }
    public int NicePlaySumCnt { get; set; }
}
