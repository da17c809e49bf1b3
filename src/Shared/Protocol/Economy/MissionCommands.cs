/*
 * Carries mission and nice-play progress to the client and turns finished goals into rewards. Each
 * request is answered by the response with the next command id, so 6001 is answered by 6002. The
 * list reply supplies the ids and states that the two claim requests refer back to, and each claim
 * reply brings mission states along with the rewards, so progress can be updated from it.
 */
namespace Qel.Shared.Protocol;

[Record]
[Command(6001, "api/mission/GetList")]
public partial class ProtocolCmdAppGetMissionListRequest : ProtocolCmdAppRequest
{
}

[Record]
[Command(6002)]
public partial class ProtocolCmdAppGetMissionListResponse : ProtocolCmdAppResponse
{
    /// <summary>
    /// Status is a plain int holding a MissionClearStatus: 1 is in progress, 2 can be claimed, 3
    /// has been claimed.
    /// </summary>
    public Qel.Shared.Constants.MissionDef.MissionData[]? MissionDataList { get; set; }
    public List<NicePlayData>? NicePlayDataList { get; set; }
    public List<TearOffData>? TearoffDataList { get; set; }
}

[Record]
[Command(6003, "api/mission/GetReward")]
public partial class ProtocolCmdAppGetMissionRewardRequest : ProtocolCmdAppRequest
{
    /// <summary>
    /// An array, so one request can claim several missions, each named by its
    /// MissionData.MissionId.
    /// </summary>
    public long[]? MissionIds { get; set; }
}

[Record]
[Command(6004)]
public partial class ProtocolCmdAppGetMissionRewardResponse : ProtocolCmdAppResponse
{
    public List<Qel.Shared.Constants.MissionDef.MissionData>? NextMissionList { get; set; }
    /// <summary>Changed parts only.</summary>
    public UserData? UserData { get; set; }
    /// <summary>Rewards to present.</summary>
    public List<ItemModel>? DirectionData { get; set; }
}

[Record]
[Command(6005, "api/mission/GetNicePlayReward")]
public partial class ProtocolCmdAppGetNicePlayRewardRequest : ProtocolCmdAppRequest
{
    public long CardId { get; set; }
    /// <summary>
    /// Selects the goal together with CardId, since a card can have a first and a second one.
    /// </summary>
    public MstNiceplaySettingnumEnum NicePlayNum { get; set; }
}

[Record]
[Command(6006)]
public partial class ProtocolCmdAppGetNicePlayRewardResponse : ProtocolCmdAppResponse
{
    public List<NicePlayData>? NicePlayDatas { get; set; }
    /// <summary>Changed parts only.</summary>
    public UserData? UserData { get; set; }
    /// <summary>Rewards to present.</summary>
    public List<ItemModel>? DirectionData { get; set; }
    public List<Qel.Shared.Constants.MissionDef.MissionData>? MissionDataList { get; set; }
}
