/*
 * Defines the exchanges that list the running battles and start watching one of them. A request
 * and its reply hold neighbouring command numbers, 3000 with 3001 and 3304 with 3305, and only the
 * requests name a route.
 */
namespace Qel.Shared.Protocol;

/// <summary>Lists the battles being fought now.</summary>
[Record]
[Command(3000, "api/live/GetCurrentBattles")]
public partial class ProtocolCmdAppGetCurrentBattlesRequest : ProtocolCmdAppRequest
{
}

[Record]
[Command(3001)]
public partial class ProtocolCmdAppGetCurrentBattlesResponse : ProtocolCmdAppResponse
{
    /// <summary>
    /// Null until a reply sets it, so readers must allow for null as well as an empty array.
    /// </summary>
    public ViewBattleInfo[]? Battles { get; set; }
    /// <summary>Not read.</summary>
    public ViewBattleSupportInfo[]? Supports { get; set; }
}

[Record]
[Command(3304, "api/live/WatchStart")]
public partial class ProtocolCmdAppWatchLiveRequest : ProtocolCmdAppRequest
{
    public long BattleId { get; set; }
    public long RoomId { get; set; }
    public BattleType BattleType { get; set; }
}

[Record]
[Command(3305)]
public partial class ProtocolCmdAppWatchLiveResponse : ProtocolCmdAppResponse
{
    /// <summary>Not read.</summary>
    public List<Qel.Shared.Constants.MissionDef.MissionData>? MissionDatas { get; set; }
}
