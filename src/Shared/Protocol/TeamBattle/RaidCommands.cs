/*
 * Carries the client-server messages of the subjugation mode as plain data without logic. Requests
 * hold the even command numbers from 12000 to 12018, and each response holds the number after its
 * request. GetData brings the event, whose Id the reward and stamina requests send back. A battle
 * starts with BattleEntry, which yields a RoomId, and goes on through matching to the battle
 * result. The requests 12010 and 12012 declare a number but no path, unlike the others.
 */
namespace Qel.Shared.Protocol;

[Record]
[Command(12000, "api/Subju/GetData")]
public partial class ProtocolCmdAppSubjugationGetDataRequest : ProtocolCmdAppRequest
{
}

[Record]
[Command(12001)]
public partial class ProtocolCmdAppSubjugationGetDataResponse : ProtocolCmdAppResponse
{
    /// <summary>
    /// Its Id fills the Id of the GetRewardList, GetReward and RecoverStamina requests, so this
    /// response has to arrive before those can be built.
    /// </summary>
    public SubjugationInfo? SubjugationInfo { get; set; }
    /// <summary>Unread.</summary>
    public long RoomId { get; set; }
}

[Record]
[Command(12002, "api/Subju/GetRewardList")]
public partial class ProtocolCmdAppSubjugationGetRewardListRequest : ProtocolCmdAppRequest
{
    /// <summary>SubjugationInfo.Id.</summary>
    public long Id { get; set; }
}

[Record]
[Command(12003)]
public partial class ProtocolCmdAppSubjugationGetRewardListResponse : ProtocolCmdAppResponse
{
    /// <summary>
    /// An int, so the total ends at 2147483647, while the ids in these messages are long.
    /// </summary>
    public int TotalPoint { get; set; }
    public RewardData[]? RewardDataList { get; set; }
}

[Record]
[Command(12004, "api/Subju/GetReward")]
public partial class ProtocolCmdAppSubjugationGetRewardRequest : ProtocolCmdAppRequest
{
    /// <summary>SubjugationInfo.Id.</summary>
    public long Id { get; set; }
    /// <summary>
    /// Picks the reward, while Id picks the subjugation it belongs to; both are long, so swapping
    /// them still compiles.
    /// </summary>
    public long RewardId { get; set; }
}

[Record]
[Command(12005)]
public partial class ProtocolCmdAppSubjugationGetRewardResponse : ProtocolCmdAppResponse
{
    /// <summary>MstSubjugationRewardRecord id.</summary>
    public long RewardedId { get; set; }
    /// <summary>Changed parts only.</summary>
    public UserData? UpdateUserData { get; set; }
    /// <summary>
    /// Null is a legal value, so check it before looping over the missions.
    /// </summary>
    public List<Qel.Shared.Constants.MissionDef.MissionData>? MissionDatas { get; set; }
}

[Record]
[Command(12006, "api/Subju/BattleEntry")]
public partial class ProtocolCmdAppSubjugationBattleEntryRequest : ProtocolCmdAppRequest
{
    /// <summary>
    /// Decides between creating and joining a room: who joins must also fill RoomId, while for a
    /// creator it stays at 0.
    /// </summary>
    public CreatorJoinnerEnum EntryType { get; set; }
    /// <summary>MstSubjugationDetailsRecord id.</summary>
    public long DetailsId { get; set; }
    public bool SingleBattle { get; set; }
    /// <summary>Only set by who joins.</summary>
    public long RoomId { get; set; }
    /// <summary>
    /// An sbyte, so a deck number above 127 can't be sent.
    /// </summary>
    public sbyte UseDeckId { get; set; }
}

[Record]
[Command(12007)]
public partial class ProtocolCmdAppSubjugationBattleEntryResponse : ProtocolCmdAppResponse
{
    /// <summary>
    /// Gives the creator the room's id, which its own request could not contain.
    /// </summary>
    public long RoomId { get; set; }
    /// <summary>Unread.</summary>
    public UserStaminaInfo? UserStaminaInfo { get; set; }
}

[Record]
[Command(12008, "api/Subju/GetMatching")]
public partial class ProtocolCmdAppSubjugationGetMatchingRequest : ProtocolCmdAppBaseGetMatchingRequest
{
    /// <summary>Never set.</summary>
    public bool Leave { get; set; }
}

[Record]
[Command(12009)]
public partial class ProtocolCmdAppSubjugationGetMatchingResponse : ProtocolCmdAppBaseMatchingResponse
{
    /// <summary>Unread.</summary>
    public RoomData? RoomData { get; set; }
}

[Record]
[Command(12010)]
public partial class ProtocolCmdAppSubjugationGetRoomInfoRequest : ProtocolCmdAppRequest
{
    public long RoomId { get; set; }
}

[Record]
[Command(12011)]
public partial class ProtocolCmdAppSubjugationGetRoomInfoResponse : ProtocolCmdAppResponse
{
    /// <summary>
    /// Nullable, so a reply without a room has to be handled before its members are read.
    /// </summary>
    public RoomData? RoomData { get; set; }
}

[Record]
[Command(12012)]
public partial class ProtocolCmdAppSubjugationBattlePreparateRequest : ProtocolCmdAppRequest
{
    public bool Consume { get; set; }
}

[Record]
[Command(12013)]
public partial class ProtocolCmdAppSubjugationBattlePreparateResponse : ProtocolCmdAppResponse
{
    public bool PreparateBattle { get; set; }
}

[Record]
[Command(12014, "api/Subju/GetBattleResult")]
public partial class ProtocolCmdAppSubjugationGetBattleResultRequest : ProtocolCmdAppBaseBattleResultRequest
{
}

[Record]
[Command(12015)]
public partial class ProtocolCmdAppSubjugationGetBattleResultResponse : ProtocolCmdAppBaseBattleResult
{
    public long UserId { get; set; }
    public long TeamId { get; set; }
    public long RequesterUserId { get; set; }
    public long SupporterUserId { get; set; }
    public long EnemyUserId { get; set; }
    public long SubjugationId { get; set; }
    /// <summary>
    /// Names the stage within the subjugation, as DetailsId does in the BattleEntry request,
    /// whereas SubjugationId names the subjugation itself.
    /// </summary>
    public long SubjugationDetailsId { get; set; }
    public int Difficulty { get; set; }
    /// <summary>The only own member the client reads.</summary>
    public SubjugationResultPointData? PointInfo { get; set; }
}

[Record]
[Command(12016, "api/Subju/WatchJoinRoom")]
public partial class ProtocolCmdAppSubjugationWatchJoinRequest : ProtocolCmdAppRequest
{
    public long RoomId { get; set; }
}

[Record]
[Command(12017)]
public partial class ProtocolCmdAppSubjugationWatchJoinResponse : ProtocolCmdAppResponse
{
    public ViewBattleInfo? ViewBattleInfo { get; set; }
}

[Record]
[Command(12018, "api/Subju/RecoverStamina")]
public partial class ProtocolCmdAppSubjugationRecoverStaminaRequest : ProtocolCmdAppRequest
{
    /// <summary>SubjugationInfo.Id.</summary>
    public long Id { get; set; }
}

[Record]
[Command(12019)]
public partial class ProtocolCmdAppSubjugationRecoverStaminaResponse : ProtocolCmdAppResponse
{
    /// <summary>
    /// The client takes current and maximum stamina from this pair, because the stamina members of
    /// DisplayData inside a UserData are carried only.
    /// </summary>
    public int StaminaCrnt { get; set; }
    public int StaminaMax { get; set; }
    /// <summary>Changed parts only.</summary>
    public UserData? UpdatedUserData { get; set; }
}
