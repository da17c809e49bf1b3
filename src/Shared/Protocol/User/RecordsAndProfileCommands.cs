/*
 * Pairs three read requests with their answers: battle history (2070, 2071), records (2066, 2067)
 * and another player's profile (2068, 2069). A request has an even id and a path to post to; its
 * answer has the next id and no path. Only the profile request declares a member of its own, the
 * id of the player asked for.
 */
namespace Qel.Shared.Protocol;

[Record]
[Command(2070, "api/user/GetBattleHistory")]
public partial class ProtocolCmdAppUserGetBattleHistoryRequest : ProtocolCmdAppRequest
{
}

[Record]
[Command(2071)]
public partial class ProtocolCmdAppUserGetBattleHistoryResponse : ProtocolCmdAppResponse
{
    public ReplayInfo[]? BattleHistories { get; set; }
    /// <summary>Not read.</summary>
    public ReplaySupportInfo[]? BattleSupportHistories { get; set; }
}

[Record]
[Command(2066, "api/user/GetRecords")]
public partial class ProtocolCmdAppUserGetRecordsRequest : ProtocolCmdAppRequest
{
}

[Record]
[Command(2067)]
public partial class ProtocolCmdAppUserGetRecordsResponse : ProtocolCmdAppResponse
{
    public BattleRecord[]? BattleRecords { get; set; }
    public LeagueRecord? LeagueRecord { get; set; }
}

[Record]
[Command(2068, "api/user/GetOtherProfile")]
public partial class ProtocolCmdAppUserGetOtherProfileRequest : ProtocolCmdAppRequest
{
    public long OtherUserId { get; set; }
}

[Record]
[Command(2069)]
public partial class ProtocolCmdAppUserGetOtherProfileResponse : ProtocolCmdAppResponse
{
    /// <summary>DisplayData as uncompressed MessagePack.</summary>
    public byte[]? ProfileDataCache { get; set; }
}
