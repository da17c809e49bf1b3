/*
 * Fetches league ranking views and draws the three bonus. A ranking request names a season and a
 * view, and the reply mixes typed rows with display data that is still serialized. The bonus
 * request has no members of its own; its reply brings the drawn items together with the state they
 * changed.
 */
namespace Qel.Shared.Protocol;

[Record]
[Command(2110, "api/league/GetRankingData")]
public partial class ProtocolCmdAppLeagueGetRankingDataRequest : ProtocolCmdAppRequest
{
    public long SeasonId { get; set; }
    /// <summary>
    /// Selects the view; SeasonId travels beside it whichever view is chosen.
    /// </summary>
    public LeagueRankingType Type { get; set; }
}

[Record]
[Command(2111)]
public partial class ProtocolCmdAppLeagueGetRankingDataResponse : ProtocolCmdAppResponse
{
    public long SeasonId { get; set; }
    /// <summary>
    /// Typed rows, ready to use; the two caches below need a second, uncompressed MessagePack read.
    /// </summary>
    public List<RankingOrder>? RankingOrders { get; set; }
    /// <summary>One DisplayData each, uncompressed MessagePack.</summary>
    public List<byte[]>? DisplayDataCaches { get; set; }
    /// <summary>RankerRankingDisplayData array as uncompressed MessagePack.</summary>
    public byte[]? RankerDisplayDataCache { get; set; }
}

[Record]
[Command(2112, "api/league/getThreeReward")]
public partial class ProtocolCmdAppLeagueGetThreeBonusRequest : ProtocolCmdAppRequest
{
}

[Record]
[Command(2113)]
public partial class ProtocolCmdAppLeagueGetThreeBonusResponse : ProtocolCmdAppResponse
{
    /// <summary>Changed members only.</summary>
    public UserData? UpdatedUserData { get; set; }
    /// <summary>Drawn items in showing order.</summary>
    public List<ItemModel>? LottedItems { get; set; }
    public MastersThreeBonusData? UpdatedMastersThreeBonusData { get; set; }
    public List<Qel.Shared.Constants.MissionDef.MissionData>? MissionDataList { get; set; }
}
