/*
 * Lets players meet in a numbered room, battle there or watch. One BattleEntry request serves both
 * creating and joining, told apart by EntryType, and its reply brings the RoomInfo. Matching is
 * then polled through the shared base messages, here with the room added to each reply, and the
 * result request names the room again. GetInfo looks a room up by number, while WatchJoin takes
 * the same number and returns what is needed to view the battle.
 */
namespace Qel.Shared.Protocol;

[Record]
public partial class RoomInfo
{
    /// <summary>Number players pass on.</summary>
    public long RoomId { get; set; }
    /// <summary>MstStageEnum value.</summary>
    public long MapId { get; set; }
    /// <summary>MstRoommatchRuleBaseEnum value.</summary>
    public long RuleId { get; set; }
    /// <summary>Not read.</summary>
    public long ServerId { get; set; }
    /// <summary>
    /// Set from the flag of the same name in the entry request; WatchJoin is the exchange for
    /// spectators.
    /// </summary>
    public bool EnableWatch { get; set; }
    /// <summary>Not read.</summary>
    public long[]? UserIds { get; set; }
    /// <summary>
    /// Full player records, and the member to use for who is in the room, since UserIds is not
    /// read.
    /// </summary>
    public UserData[]? Users { get; set; }
    /// <summary>Not read.</summary>
    public bool PreparateBattle { get; set; }
}

[Record]
[Command(2208, "api/room/GetInfo")]
public partial class ProtocolCmdAppRoomGetInfoRequest : ProtocolCmdAppRequest
{
    /// <summary>
    /// The number in RoomInfo.RoomId, not a BattleId from matching.
    /// </summary>
    public long RoomId { get; set; }
}

[Record]
[Command(2209)]
public partial class ProtocolCmdAppRoomGetInfoResponse : ProtocolCmdAppResponse
{
    /// <summary>
    /// Nullable, so a caller must handle a reply without a room.
    /// </summary>
    public RoomInfo? RoomInfo { get; set; }
}

[Record]
[Command(2218, "api/room/GetBattleResult")]
public partial class ProtocolCmdAppRoomBattleResultRequest : ProtocolCmdAppBaseBattleResultRequest
{
    /// <summary>0 when fetching an unclaimed result.</summary>
    public long RoomId { get; set; }
}

[Record]
[Command(2219)]
public partial class ProtocolCmdAppRoomBattleResultResponse : ProtocolCmdAppBaseBattleResult
{
}

[Record]
[Command(2228, "api/room/WatchJoin")]
public partial class ProtocolCmdAppRoomWatchJoinRequest : ProtocolCmdAppRequest
{
    /// <summary>
    /// Names the room and not the battle; the battle to view comes back in ViewBattleInfo.
    /// </summary>
    public long RoomId { get; set; }
}

[Record]
[Command(2229)]
public partial class ProtocolCmdAppRoomWatchJoinResponse : ProtocolCmdAppResponse
{
    /// <summary>
    /// Nullable, so check it before starting to watch.
    /// </summary>
    public ViewBattleInfo? ViewBattleInfo { get; set; }
}

[Record]
[Command(2230, "api/room/BattleEntry")]
public partial class ProtocolCmdAppRoomBattleEntryRequest : ProtocolCmdAppRequest
{
    /// <summary>
    /// Decides how the other members are filled. A creator sends Map and RoommatchRuleBase with
    /// RoomId 0; a joiner sends the RoomId with Map None and RoommatchRuleBase NONE. Mixing the two
    /// leaves a request whose members contradict its type.
    /// </summary>
    public CreatorJoinnerEnum EntryType { get; set; }
    /// <summary>None when joining.</summary>
    public MstStageEnum Map { get; set; }
    /// <summary>NONE when joining.</summary>
    public MstRoommatchRuleBaseEnum RoommatchRuleBase { get; set; }
    public bool EnableWatch { get; set; }
    /// <summary>Announce the new room in team chat.</summary>
    public bool SendChat { get; set; }
    /// <summary>Deck page from 1.</summary>
    public sbyte UseDeckId { get; set; }
    /// <summary>0 when creating.</summary>
    public long RoomId { get; set; }
}

[Record]
[Command(2231)]
public partial class ProtocolCmdAppRoomBattleEntryResponse : ProtocolCmdAppResponse
{
    /// <summary>
    /// The room created or joined; for a creator it is the source of the RoomId to pass on, as the
    /// request carried 0.
    /// </summary>
    public RoomInfo? RoomInfo { get; set; }
}

[Record]
[Command(2232, "api/room/GetMatching")]
public partial class ProtocolCmdAppRoomGetMatchingRequest : ProtocolCmdAppBaseGetMatchingRequest
{
}

[Record]
[Command(2233)]
public partial class ProtocolCmdAppRoomGetMatchingResponse : ProtocolCmdAppBaseMatchingResponse
{
    /// <summary>
    /// Comes on top of the base reply, which has a RoomId and MapId of its own. MapId is a short
    /// there and a long in RoomInfo, so going from this one to the base type needs a narrowing
    /// cast.
    /// </summary>
    public RoomInfo? RoomInfo { get; set; }
}

/// <summary>No command id, never sent.</summary>
[Record]
public partial class ProtocolCmdAppRoomCreateRequest : ProtocolCmdAppRequest
{
    public long BattleRuleId { get; set; }
    /// <summary>
    /// A plain number here, whereas the entry request with a command id takes a MstStageEnum.
    /// </summary>
    public long MapId { get; set; }
    public bool EnableWatch { get; set; }
    public sbyte CurrentDeckId { get; set; }
    public bool SendChat { get; set; }
}

/// <summary>No command id, never received.</summary>
[Record]
public partial class ProtocolCmdAppRoomCreateResponse : ProtocolCmdAppResponse
{
    public RoomInfo? RoomInfo { get; set; }
}

/// <summary>No command id, never sent.</summary>
[Record]
public partial class ProtocolCmdAppRoomJoinRequest : ProtocolCmdAppRequest
{
    public long RoomId { get; set; }
    /// <summary>
    /// Counterpart of UseDeckId in the entry request, under another name.
    /// </summary>
    public sbyte CurrentDeckId { get; set; }
}

/// <summary>No command id, never received.</summary>
[Record]
public partial class ProtocolCmdAppRoomJoinResponse : ProtocolCmdAppResponse
{
    public RoomInfo? RoomInfo { get; set; }
}

/// <summary>No command id, never sent.</summary>
[Record]
public partial class ProtocolCmdAppRoomBreakRequest : ProtocolCmdAppRequest
{
    public long RoomId { get; set; }
}

/// <summary>No command id, never received.</summary>
[Record]
public partial class ProtocolCmdAppRoomBreakResponse : ProtocolCmdAppResponse
{
}
