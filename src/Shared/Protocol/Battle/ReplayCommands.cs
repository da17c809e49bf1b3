/*
 * Fetches stored battles in two steps. Command 3100 returns descriptive ReplayInfo entries without
 * the recorded bytes, and 3102 then asks for the record of a single battle, which arrives in 3103.
 * The list therefore stays light however long the battles were.
 */
namespace Qel.Shared.Protocol;

[Record]
[Command(3100, "api/replay/GetList")]
public partial class ProtocolCmdAppGetReplayListRequest : ProtocolCmdAppRequest
{
    /// <summary>Always 0.</summary>
    public long BattleId { get; set; }
}

[Record]
[Command(3101)]
public partial class ProtocolCmdAppGetReplayListResponse : ProtocolCmdAppResponse
{
    public ReplayInfo[]? ReplayInfoList { get; set; }
    /// <summary>Not read.</summary>
    public ReplaySupportInfo[]? ReplaySupportInfoList { get; set; }
}

[Record]
[Command(3102, "api/replay/GetData")]
public partial class ProtocolCmdAppGetReplayDataRequest : ProtocolCmdAppRequest
{
    /// <summary>
    /// Corresponds to ReplayInfo.BattleId in the list reply.
    /// </summary>
    public long BattleId { get; set; }
}

[Record]
[Command(3103)]
public partial class ProtocolCmdAppGetReplayDataResponse : ProtocolCmdAppResponse
{
    /// <summary>Whole-battle record, raw bytes.</summary>
    public byte[]? ReplayData { get; set; }
    /// <summary>Not read.</summary>
    public ReplaySupportInfo? ReplaySupport { get; set; }
}
