namespace Qel.Shared.Protocol;

[Record]
[Command(10002, "api/Team/CreateTeam")]
public partial class ProtocolCmdAppTeamCreateRequest : ProtocolCmdAppRequest
{
    public string? Name { get; set; }
    public string? Comment { get; set; }
    public string? Message { get; set; }
    /// <summary>League points required to join.</summary>
    public int JoinPt { get; set; }
    /// <summary>MstTeamJoinConditionRecord id.</summary>
    public int JoinConditionId { get; set; }
    /// <summary>MstRegionRecord.Value.</summary>
    public string? Region { get; set; }
    /// <summary>PlayStyle value.</summary>
    public int Style { get; set; }
    public int EmblemId { get; set; }
}

[Record]
[Command(10003)]
public partial class ProtocolCmdAppTeamCreateResponse : ProtocolCmdAppResponse
{
    /// <summary>Changed parts only.</summary>
    public UserData? UpdateUserData { get; set; }
}

[Record]
[Command(10020, "api/Team/EditTeam")]
public partial class ProtocolCmdAppTeamEditRequest : ProtocolCmdAppRequest
{
    public int EmblemId { get; set; }
    /// <summary>PlayStyle value.</summary>
    public int Style { get; set; }
    /// <summary>MstRegionRecord.Value.</summary>
    public string? Region { get; set; }
    /// <summary>MstTeamJoinConditionRecord id.</summary>
    public int JoinConditionId { get; set; }
    /// <summary>League points required to join.</summary>
    public int JoinPt { get; set; }
    public string? Comment { get; set; }
    public string? Message { get; set; }
}

[Record]
[Command(10021)]
public partial class ProtocolCmdAppTeamEditResponse : ProtocolCmdAppResponse
{
    /// <summary>Changed parts only.</summary>
    public UserData? UpdateUserData { get; set; }
}

[Record]
[Command(10050, "api/Team/SearchTeam")]
public partial class ProtocolCmdAppTeamSearchRequest : ProtocolCmdAppRequest
{
    public TeamSearchType SearchType { get; set; }
    /// <summary>Search text.</summary>
    public string? Name { get; set; }
    /// <summary>Joinable teams only.</summary>
    public bool CanJoin { get; set; }
    public int PtLowerLimit { get; set; }
    /// <summary>PlayStyle value, 0 = any.</summary>
    public int PlayStyle { get; set; }
    /// <summary>MstRegionRecord.Value, "ALL" = any.</summary>
    public string? Region { get; set; }
    /// <summary>MstTeamJoinConditionRecord id, 0 = any.</summary>
    public long JoinCondition { get; set; }
    /// <summary>Never set.</summary>
    public string? OpenId { get; set; }
}

[Record]
[Command(10051)]
public partial class ProtocolCmdAppTeamSearchResponse : ProtocolCmdAppResponse
{
    public OutlineTeamData[]? SearchResults { get; set; }
    /// <summary>Result row to mark.</summary>
    public long RecommendedTeamId { get; set; }
}

[Record]
[Command(10008, "api/Team/Join")]
public partial class ProtocolCmdAppTeamJoinRequest : ProtocolCmdAppRequest
{
    public long TeamId { get; set; }
    public string? Message { get; set; }
}

[Record]
[Command(10009)]
public partial class ProtocolCmdAppTeamJoinResponse : ProtocolCmdAppResponse
{
    /// <summary>Changed parts only.</summary>
    public UserData? UpdateUserData { get; set; }
    /// <summary>Show the running-season notice.</summary>
    public bool DuringSeasonWarningFlag { get; set; }
}

/// <summary>Leaves the team or expels a member.</summary>
[Record]
[Command(10010, "api/Team/Left")]
public partial class ProtocolCmdAppTeamLeftRequest : ProtocolCmdAppRequest
{
    /// <summary>Who leaves; own id allowed.</summary>
    public long OtherUserId { get; set; }
}

[Record]
[Command(10011)]
public partial class ProtocolCmdAppTeamLeftResponse : ProtocolCmdAppResponse
{
    /// <summary>Changed parts only.</summary>
    public UserData? UpdateUserData { get; set; }
    /// <summary>Changed parts of the other member's data.</summary>
    public UserData? UpdateMemberData { get; set; }
}

[Record]
[Command(10024, "api/Team/ChangePosition")]
public partial class ProtocolCmdAppTeamChangePositionRequest : ProtocolCmdAppRequest
{
    public long OtherUserId { get; set; }
    /// <summary>1 promotes, 2 demotes.</summary>
    public int Status { get; set; }
}

[Record]
[Command(10025)]
public partial class ProtocolCmdAppTeamChangePositionResponse : ProtocolCmdAppResponse
{
    /// <summary>Changed parts only.</summary>
    public UserData? UpdateUserData { get; set; }
    /// <summary>Changed parts of the other member's data.</summary>
    public UserData? UpdateMemberData { get; set; }
}
