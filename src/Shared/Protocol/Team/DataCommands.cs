/*
 * Read queries for the team pages: the hub, a team's profile, member scores, trophy history and
 * the ranking. The hub and member record requests name no team, while the profile and team record
 * requests pass a team id. Answers split their data over parallel lists whose rows carry user or
 * team ids, so rows are brought together by id. Player display data comes as separate byte blocks,
 * each decoded on its own.
 */
namespace Qel.Shared.Protocol;

[Record]
[Command(10018, "api/Team/GetTeamData")]
public partial class ProtocolCmdAppGetTeamDataRequest : ProtocolCmdAppRequest
{
}

[Record]
[Command(10019)]
public partial class ProtocolCmdAppGetTeamDataResponse : ProtocolCmdAppResponse
{
    /// <summary>Changed parts only.</summary>
    public UserData? UpdateUserData { get; set; }
    /// <summary>
    /// A TeamTopData, not the TeamDetailsData that the details response has under the same name;
    /// its BasicData can be null.
    /// </summary>
    public TeamTopData? TeamData { get; set; }
    /// <summary>
    /// Comes along with the hub data, so the badges can be refreshed without a second request. The
    /// client later rewrites CanOrderFlag in it.
    /// </summary>
    public FooterData? FooterData { get; set; }
    public List<Qel.Shared.Constants.MissionDef.MissionData>? MissionDatas { get; set; }
}

[Record]
[Command(10054, "api/Team/GetTeamDetails")]
public partial class ProtocolCmdAppGetTeamDetailsRequest : ProtocolCmdAppRequest
{
    /// <summary>32 bits here, 64 elsewhere.</summary>
    public int TeamId { get; set; }
}

[Record]
[Command(10055)]
public partial class ProtocolCmdAppGetTeamDetailsResponse : ProtocolCmdAppResponse
{
    /// <summary>Unread.</summary>
    public long? MyTeamId { get; set; }
    /// <summary>MstPostEnum value.</summary>
    public int? MyTeamPosition { get; set; }
    /// <summary>
    /// Describes the team asked for, which need not be the player's own.
    /// </summary>
    public TeamDetailsData? TeamData { get; set; }
    /// <summary>
    /// A single row, where the ranking response sends an array of the same type.
    /// </summary>
    public TeamRankingOrder? TeamRankingOrder { get; set; }
    public List<TeamUnitData>? TeamUnitList { get; set; }
    /// <summary>Unread.</summary>
    public List<TrophyHistoryData>? TeamTrophyList { get; set; }
    /// <summary>In display order.</summary>
    public List<RankingOrder>? TeamMemberList { get; set; }
    /// <summary>Unread.</summary>
    public List<UserBattleData>? TeamMemberBattleDataList { get; set; }
    /// <summary>Each element one DisplayData, plain MessagePack.</summary>
    public List<byte[]>? TeamMemberDisplayDataCaches { get; set; }
    /// <summary>Unread.</summary>
    public List<UserCraftedNum>? TeamMemberCraftedNumList { get; set; }
    /// <summary>
    /// Each row has its own UserId, so points can be matched to a member without relying on list
    /// order.
    /// </summary>
    public List<UserCraftPoint>? TeamMemberCraftPointList { get; set; }
}

[Record]
[Command(10034, "api/Team/GetMemberRecord")]
public partial class ProtocolCmdAppGetTeamMemberRecordRequest : ProtocolCmdAppRequest
{
}

[Record]
[Command(10035)]
public partial class ProtocolCmdAppGetTeamMemberRecordResponse : ProtocolCmdAppResponse
{
    /// <summary>
    /// The place in a row is unread, which leaves user id and score as the useful parts.
    /// </summary>
    public List<RecordOrder>? RecordOrders { get; set; }
    /// <summary>Each element one DisplayData, plain MessagePack.</summary>
    public List<byte[]>? DisplayDataCaches { get; set; }
}

[Record]
[Command(10056, "api/Team/GetTeamRecord")]
public partial class ProtocolCmdAppGetTeamRecordRequest : ProtocolCmdAppRequest
{
    /// <summary>
    /// Takes the full 64-bit id: 3000000000 fits here but not in the int of the details request.
    /// </summary>
    public long TeamId { get; set; }
}

[Record]
[Command(10057)]
public partial class ProtocolCmdAppGetTeamRecordResponse : ProtocolCmdAppResponse
{
    /// <summary>
    /// The list of the same name in the details response is unread.
    /// </summary>
    public List<TrophyHistoryData>? TeamTrophyList { get; set; }
}

[Record]
[Command(10052, "api/Team/Ranking")]
public partial class ProtocolCmdAppTeamRankingRequest : ProtocolCmdAppRequest
{
    /// <summary>
    /// Values start at 1, so a request left at the default 0 names no defined ranking.
    /// </summary>
    public TeamRankingType Type { get; set; }
}

[Record]
[Command(10053)]
public partial class ProtocolCmdAppTeamRankingResponse : ProtocolCmdAppResponse
{
    /// <summary>
    /// Holds place and score only; name and emblem are in RankingDatas, found by matching TeamId
    /// here with TeamID there.
    /// </summary>
    public TeamRankingOrder[]? RankingOrders { get; set; }
    public OutlineTeamData[]? RankingDatas { get; set; }
}
