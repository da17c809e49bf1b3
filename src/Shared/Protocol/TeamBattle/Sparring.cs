/*
 * Carries the messages of friendly team matches, with requests on even command numbers from 13000
 * to 13008 and each response on the next number. BattleEntry creates or joins a room, and its
 * response, the matching response and the room info response all return the same SparringRoomInfo,
 * so a change to that type reaches all three. Its RoomId then keys the room info, result and watch
 * requests.
 */
namespace Qel.Shared.Protocol;

/// <summary>A room for a friendly match within the team.</summary>
[Record]
public partial class SparringRoomInfo
{
    public long RoomId { get; set; }
    /// <summary>
    /// Map and rule are plain numbers here, whereas the entry request passes them as MstStageEnum
    /// and MstSparringRuleBaseEnum.
    /// </summary>
    public long MapId { get; set; }
    public long RuleId { get; set; }
    public long ServerId { get; set; }
    public bool EnableWatch { get; set; }
    public long[]? UserIds { get; set; }
    public UserData[]? Users { get; set; }
    public bool PreparateBattle { get; set; }
}

[Record]
[Command(13000, "api/Sparring/BattleEntry")]
public partial class ProtocolCmdAppSparringBattleEntryRequest : ProtocolCmdAppRequest
{
    /// <summary>
    /// Who joins must also give the RoomId of an existing room; for a creator RoomId stays 0.
    /// </summary>
    public CreatorJoinnerEnum EntryType { get; set; }
    public MstSparringRuleBaseEnum SparringRuleBase { get; set; }
    public MstStageEnum Map { get; set; }
    public bool EnableWatch { get; set; }
    public sbyte UseDeckId { get; set; }
    /// <summary>Never set.</summary>
    public long VirtualTowerId { get; set; }
    /// <summary>Never set.</summary>
    public long[]? VirtualCardIds { get; set; }
    /// <summary>Only set by who joins.</summary>
    public long RoomId { get; set; }
}

[Record]
[Command(13001)]
public partial class ProtocolCmdAppSparringBattleEntryResponse : ProtocolCmdAppResponse
{
    /// <summary>
    /// Holds the whole room, not just its id as in the subjugation entry response.
    /// </summary>
    public SparringRoomInfo? SparringRoomInfo { get; set; }
}

[Record]
[Command(13002, "api/Sparring/GetMatching")]
public partial class ProtocolCmdAppSparringGetMatchingRequest : ProtocolCmdAppBaseGetMatchingRequest
{
}

[Record]
[Command(13003)]
public partial class ProtocolCmdAppSparringGetMatchingResponse : ProtocolCmdAppBaseMatchingResponse
{
    public SparringRoomInfo? SparringRoomInfo { get; set; }
}

[Record]
[Command(13004, "api/Sparring/GetRoomInfo")]
public partial class ProtocolCmdAppSparringGetRoomInfoRequest : ProtocolCmdAppRequest
{
    public long RoomId { get; set; }
}

[Record]
[Command(13005)]
public partial class ProtocolCmdAppSparringGetRoomInfoResponse : ProtocolCmdAppResponse
{
    public SparringRoomInfo? SparringRoomInfo { get; set; }
}

[Record]
[Command(13006, "api/Sparring/GetBattleResult")]
public partial class ProtocolCmdAppSparringBattleResultRequest : ProtocolCmdAppBaseBattleResultRequest
{
    /// <summary>
    /// Added to the base request because the result is asked for by room; the subjugation
    /// counterpart adds no such member.
    /// </summary>
    public long RoomId { get; set; }
}

[Record]
[Command(13007)]
public partial class ProtocolCmdAppSparringBattleResultResponse : ProtocolCmdAppBaseBattleResult
{
}

[Record]
[Command(13008, "api/Sparring/WatchJoinRoom")]
public partial class ProtocolCmdAppSparringWatchJoinRequest : ProtocolCmdAppRequest
{
    /// <summary>
    /// Room to watch; EnableWatch in its SparringRoomInfo tells whether watching was enabled.
    /// </summary>
    public long RoomId { get; set; }
}

[Record]
[Command(13009)]
public partial class ProtocolCmdAppSparringWatchJoinResponse : ProtocolCmdAppResponse
{
    public ViewBattleInfo? ViewBattleInfo { get; set; }
}
