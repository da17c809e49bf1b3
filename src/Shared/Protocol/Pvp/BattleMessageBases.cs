namespace Qel.Shared.Protocol;

[Record]
public partial class ProtocolCmdAppBaseGetMatchingRequest : ProtocolCmdAppRequest
{
    /// <summary>False: poll, true: cancel.</summary>
    public bool Cancel { get; set; }
}

[Record]
public partial class ProtocolCmdAppBaseMatchingResponse : ProtocolCmdAppResponse
{
    public long ModeRuleId { get; set; }
    public long BattleRuleId { get; set; }
    /// <summary>Answer to a cancel request.</summary>
    public CancelState Cancel { get; set; }
    public long ServerId { get; set; }
    public long RoomId { get; set; }
    public long BattleId { get; set; }
    /// <summary>Stage id.</summary>
    public short MapId { get; set; }
    /// <summary>Per player: 0 home, 1 visitor.</summary>
    public long[]? UserIds { get; set; }
    public UserData[]? Users { get; set; }
    public DateTimeOffset MatchingDateTimeOffset { get; set; }
    /// <summary>Battle server socket; null: no match yet.</summary>
    public string? Url { get; set; }
    /// <summary>Admits this client to the battle.</summary>
    public string? Key { get; set; }
    public sbyte[]? DeckIds { get; set; }
    /// <summary>Lane of each tower, written as binary.</summary>
    public byte[]? TowerLaneIds { get; set; }
    public DeckData[]? Decks { get; set; }
    /// <summary>Player levels.</summary>
    public long[]? Levels { get; set; }
}

/// <summary>Unused base.</summary>
[Record]
public partial class ProtocolCmdAppBaseCanBattleResponse : ProtocolCmdAppResponse
{
    public string? Url { get; set; }
    public string? Key { get; set; }
    public sbyte[]? DeckIds { get; set; }
    /// <summary>Written as binary.</summary>
    public byte[]? TowerLaneIds { get; set; }
    public DeckData[]? Decks { get; set; }
    public long[]? Levels { get; set; }
}

/// <summary>Unused base.</summary>
[Record]
public partial class ProtocolCmdAppBaseSetBattleDeckRequest : ProtocolCmdAppRequest
{
    public sbyte DeckId { get; set; }
}

[Record]
public partial class ProtocolCmdAppBaseBattleResultRequest : ProtocolCmdAppRequest
{
    /// <summary>Always false.</summary>
    public bool Dummy { get; set; }
    /// <summary>Null when fetching an unclaimed result.</summary>
    public ClientBookKeepData? BookKeep { get; set; }
    /// <summary>Null when fetching an unclaimed result.</summary>
    public BattleCommunicationRecord? BattleCommunicationRecord { get; set; }
}

[Record]
public partial class ProtocolCmdAppBaseBattleResult : ProtocolCmdAppResponse
{
    /// <summary>Own outcome: 0 win, 1 loss, 2 draw.</summary>
    public byte Result { get; set; }
    /// <summary>False: not ready, ask again.</summary>
    public bool IsValid { get; set; }
    /// <summary>Destroyed home towers.</summary>
    public byte HomeDeadTower { get; set; }
    /// <summary>Destroyed visitor towers.</summary>
    public byte VisitorDeadTower { get; set; }
    public List<ItemModel>? RewardItems { get; set; }
    /// <summary>Changed members only.</summary>
    public UserData? UpdatedUserData { get; set; }
    public List<Qel.Shared.Constants.MissionDef.MissionData>? MissionDatas { get; set; }
    public List<NicePlayData>? NicePlayDatas { get; set; }
    /// <summary>Loss set aside because of lag.</summary>
    public bool InvalidLoseByLag { get; set; }
    /// <summary>Losses set aside so far.</summary>
    public long InvalidLoseCount { get; set; }
}

/// <summary>Link quality of one battle.</summary>
[Record]
public partial class BattleCommunicationRecord
{
    /// <summary>Keep-alive round trips over the limit.</summary>
    public int DelayCount { get; set; }
    /// <summary>Time over the limit, summed.</summary>
    public long DelayTotalMilliSec { get; set; }
    /// <summary>Largest time over the limit.</summary>
    public long DelayMaxMilliSec { get; set; }
    /// <summary>Total divided by count; 0 without delays.</summary>
    public long DelayAverageMilliSec { get; set; }
    /// <summary>Changes of the device address.</summary>
    public int IpChangeCount { get; set; }
    /// <summary>Rollbacks.</summary>
    public int RedoCount { get; set; }
    /// <summary>Rollbacks, counted a second way.</summary>
    public int RedoRewindCount { get; set; }
    /// <summary>Catch-ups over several cycles.</summary>
    public int RedoJumpCount { get; set; }
    /// <summary>Cycles rolled back, summed.</summary>
    public int RewindTotalCycleno { get; set; }
    /// <summary>Cycles caught up, summed.</summary>
    public int JumpTotalCycleno { get; set; }
}

/// <summary>Input statistics of one battle.</summary>
[Record]
public partial class ClientBookKeepData
{
    /// <summary>Seconds spent on finished draws.</summary>
    public float DrawInputTime { get; set; }
    public int DrawInputCount { get; set; }
    /// <summary>Units placed by dragging a card.</summary>
    public int DragDeployCount { get; set; }
    /// <summary>Units placed by touching the field.</summary>
    public int TouchDeployCount { get; set; }
}

/// <summary>Answer to a request to cancel matching.</summary>
public enum CancelState
{
    None,
    Waiting,
    Success,
    Fail,
}
