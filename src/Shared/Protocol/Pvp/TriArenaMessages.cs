/*
 * Covers the TriArena event: reading the player's event state, paying for nothing but naming a day
 * to fight again, and the usual entry, matching and result. Request ids are odd here and each
 * reply has the next number, as in 16001 and 16002. GetMatching is polled or cancelled through the
 * base request, and the result is asked again while IsValid is false. TriArenaUserData comes back
 * from GetUserInfo, from the rechallenge and from the result, so a client can renew its state at
 * each of these points.
 */
namespace Qel.Shared.Protocol;

[Record]
[Command(16001, "api/triarena/GetUserInfo")]
public partial class ProtocolCmdAppTriArenaGetUserInfoRequest : ProtocolCmdAppRequest
{
}

[Record]
[Command(16002)]
public partial class ProtocolCmdAppTriArenaGetUserInfoResponse : ProtocolCmdAppResponse
{
    /// <summary>
    /// Starting state of the event for this player; nullable, so check it before use.
    /// </summary>
    public TriArenaUserData? TriArenaUserData { get; set; }
}

[Record]
[Command(16003, "api/triarena/rechallange")]
public partial class ProtocolCmdAppTriArenaReChallangeRequest : ProtocolCmdAppRequest
{
    /// <summary>Event day to fight again.</summary>
    public int Day { get; set; }
}

[Record]
[Command(16004)]
public partial class ProtocolCmdAppTriArenaReChallangeResponse : ProtocolCmdAppResponse
{
    /// <summary>Changed members only.</summary>
    public UserData? UserData { get; set; }
    /// <summary>
    /// Event state after the rechallenge. It is separate from UserData, which holds only changed
    /// members and is to be merged, so apply both.
    /// </summary>
    public TriArenaUserData? TriArenaUserData { get; set; }
}

[Record]
[Command(16005, "api/TriArena/BattleEntry")]
public partial class ProtocolCmdAppTriArenaBattleEntryRequest : ProtocolCmdAppRequest
{
    /// <summary>Always 0.</summary>
    public sbyte Mode { get; set; }
    /// <summary>Always Editor.</summary>
    public UserOSType UserOsType { get; set; }
    /// <summary>Deck page from 1.</summary>
    public sbyte CurrentDeckId { get; set; }
}

[Record]
[Command(16006)]
public partial class ProtocolCmdAppTriArenaBattleEntryResponse : ProtocolCmdAppResponse
{
}

[Record]
[Command(16007, "api/TriArena/GetMatching")]
public partial class ProtocolCmdAppTriArenaGetMatchingRequest : ProtocolCmdAppBaseGetMatchingRequest
{
}

[Record]
[Command(16008)]
public partial class ProtocolCmdAppTriArenaGetMatchingResponse : ProtocolCmdAppBaseMatchingResponse
{
}

[Record]
[Command(16009, "api/triArena/GetBattleResult")]
public partial class ProtocolCmdAppTriArenaGetBattleResultRequest : ProtocolCmdAppBaseBattleResultRequest
{
}

[Record]
[Command(16010)]
public partial class ProtocolCmdAppTriArenaGetBattleResultResponse : ProtocolCmdAppBaseBattleResult
{
    /// <summary>
    /// Event state after the battle; read it once IsValid is true, since before that the result is
    /// not ready.
    /// </summary>
    public TriArenaUserData? TriArenaUserData { get; set; }
}
