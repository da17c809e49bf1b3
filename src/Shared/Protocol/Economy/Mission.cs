namespace Qel.Shared.Constants.MissionDef;

public enum MissionClearStatus
{
    Timeout = -1,
    None,
    Inprogress,
    /// <summary>The reward can be claimed.</summary>
    Clear,
    Gotreward,
}

/// <summary>Player's state of one mission.</summary>
[Record]
public partial class MissionData
{
    public long MissionId;
    /// <summary>Progress.</summary>
    public int Cnt;
    /// <summary>MissionClearStatus value.</summary>
    public int Status;
    public DateTimeOffset? ClearTime;
}

/// <summary>Mission set that opens day by day.</summary>
[Record]
public partial class TearOffData
{
    public long TearOffId { get; set; }
    /// <summary>Days open so far.</summary>
    public long Days { get; set; }
    /// <summary>End of the set.</summary>
    public DateTimeOffset LimitDateTime { get; set; }
    /// <summary>Missions done.</summary>
    public long CompletedCount { get; set; }
    public List<MissionData>? MissionDatas { get; set; }
}

[Record, JsonOnly]
public partial class MissionClearData
{
    public long ClearType;
    public long ParamId;
    public int ParamCnt;
    public BattleType BattleType;
}

[Record, JsonOnly]
public partial class MissionStatusData
{
    /// <summary>Progress.</summary>
    public int Cnt;
    /// <summary>MissionClearStatus value.</summary>
    public int Status;
    public DateTimeOffset ClearTime;
    public DateTimeOffset UpdateTime;
}

/// <summary>Condition that unlocks a mission.</summary>
[Record, JsonOnly]
public partial class OpenConditionData
{
    public MstMissionOpenConditionTypeEnum Type { get; set; }
    public long Value { get; set; }
}
