/*
 * Holds debug commands for craft counts, teams and missions. Those that reset, add, finish or
 * recheck get a reply without members of its own, so it can tell no more than its base type does.
 * The two mission commands, -11016 and -11008, instead return a list of mission data, under
 * different member names.
 */
namespace Qel.Shared.Protocol;

[Record]
[Command(-11032)]
public partial class ProtocolCmdAppDebugResetCraftCntRequest : ProtocolCmdAppRequest
{
}

[Record]
[Command(-11033)]
public partial class ProtocolCmdAppDebugResetCraftCntResponse : ProtocolCmdAppResponse
{
}

[Record]
[Command(-11030)]
public partial class ProtocolCmdAppDebugAddTeamPtRequest : ProtocolCmdAppRequest
{
    /// <summary>
    /// Signed, so the type itself also admits zero and negative amounts.
    /// </summary>
    public long AddPoint { get; set; }
}

[Record]
[Command(-11031)]
public partial class ProtocolCmdAppDebugAddTeamPtResponse : ProtocolCmdAppResponse
{
}

[Record]
[Command(-11028)]
public partial class ProtocolCmdAppDebugFinishOrderedTeamMissionRequest : ProtocolCmdAppRequest
{
}

[Record]
[Command(-11029)]
public partial class ProtocolCmdAppDebugFinishOrderedTeamMissionResponse : ProtocolCmdAppResponse
{
}

[Record]
[Command(-11026)]
public partial class ProtocolCmdAppDebugRecheckDisplayTeamDataRequest : ProtocolCmdAppRequest
{
    /// <summary>True: every team.</summary>
    public bool AllTeam { get; set; }
}

[Record]
[Command(-11027)]
public partial class ProtocolCmdAppDebugRecheckDisplayTeamDataResponse : ProtocolCmdAppResponse
{
}

[Record]
[Command(-11016)]
public partial class ProtocolCmdAppDebugCheckCompleteRequest : ProtocolCmdAppRequest
{
    /// <summary>Mission clear type of the event.</summary>
    public long ClearType { get; set; }
    /// <summary>
    /// Belongs to the same event as ClearType and ParamCnt; the three describe one event together
    /// and should be filled as a set.
    /// </summary>
    public long ParamId { get; set; }
    public int ParamCnt { get; set; }
    public BattleType BattleType { get; set; }
}

[Record]
[Command(-11017)]
public partial class ProtocolCmdAppDebugCheckCompleteResponse : ProtocolCmdAppResponse
{
    /// <summary>
    /// Null until set, which differs from an empty list, so handle both before iterating.
    /// </summary>
    public List<Qel.Shared.Constants.MissionDef.MissionData>? DataList { get; set; }
}

[Record]
[Command(-11008)]
public partial class ProtocolCmdAppDebugMissionAdjustRequest : ProtocolCmdAppRequest
{
}

[Record]
[Command(-11009)]
public partial class ProtocolCmdAppDebugMissionAdjustResponse : ProtocolCmdAppResponse
{
    /// <summary>
    /// Same element type as DataList in the check reply, so one routine can process either list.
    /// </summary>
    public List<Qel.Shared.Constants.MissionDef.MissionData>? MissionDataList { get; set; }
}
