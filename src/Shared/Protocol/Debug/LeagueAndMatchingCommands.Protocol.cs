/*
 * Carries debug commands for matchmaking entries, league points and ranking. They have negative
 * numbers and no route, and a reply's number is one below its request's, as with -1000 and -1001.
 * The league point reply adds nothing of its own, so a change to the user data reply changes it
 * too.
 */
namespace Qel.Shared.Protocol;

[Record]
[Command(-1000)]
public partial class ProtocolCmdAppDebugGetMatchingRequest : ProtocolCmdAppRequest
{
}

[Record]
[Command(-1001)]
public partial class ProtocolCmdAppDebugGetMatchingResponse : ProtocolCmdAppResponse
{
    /// <summary>Match entries, grouped by an id.</summary>
    public Dictionary<long, List<DebugRedisOvMatchResult>>? MatchResults { get; set; }
}

[Record]
[Command(-11006)]
public partial class ProtocolCmdAppDebugLeaguePtAdjustRequest : ProtocolCmdAppRequest
{
    /// <summary>Also adjust a promotion.</summary>
    public bool AdjustLeagueUp { get; set; }
}

/// <summary>Same members as the user data reply.</summary>
[Record]
[Command(-11007)]
public partial class ProtocolCmdAppDebugLeaguePtAdjustResponse : ProtocolCmdAppUserDataResponse
{
}

[Record]
[Command(-11010)]
public partial class ProtocolCmdAppDebugUserAddRankingRequest : ProtocolCmdAppRequest
{
    public long TargetPoint { get; set; }
}

[Record]
[Command(-11011)]
public partial class ProtocolCmdAppDebugUserAddRankingResponse : ProtocolCmdAppResponse
{
}
