/*
 * Messages for betting on event matches and collecting the presents won. Each request has an even
 * command number and its response the next odd one, so 15004 is answered by 15005. A bet goes on
 * one player of one match or on a list of players for the event, and results are likewise asked
 * for per match or per event.
 */
namespace Qel.Shared.Protocol;

[Record]
[Command(15000, "api/BetEvent/Bet")]
public partial class ProtocolCmdAppBetEventBetRequest : ProtocolCmdAppRequest
{
    public long EventId { get; set; }
    /// <summary>Match within the event.</summary>
    public long EventBattleId { get; set; }
    public long BetPlayerId { get; set; }
}

[Record]
[Command(15001)]
public partial class ProtocolCmdAppBetEventBetResponse : ProtocolCmdAppResponse
{
}

[Record]
[Command(15002)]
public partial class ProtocolCmdAppBetEventBetTournamentRequest : ProtocolCmdAppRequest
{
    public long EventId { get; set; }
    /// <summary>
    /// Nullable, so a reader must handle a missing list as well as an empty one.
    /// </summary>
    public long[]? PlayerIds { get; set; }
}

[Record]
[Command(15003)]
public partial class ProtocolCmdAppBetEventBetTournamentResponse : ProtocolCmdAppResponse
{
}

[Record]
[Command(15004, "api/BetEvent/CheckResult")]
public partial class ProtocolCmdAppBetEventCheckResultRequest : ProtocolCmdAppRequest
{
    public long EventId { get; set; }
    /// <summary>Match within the event.</summary>
    public long EventBattleId { get; set; }
}

[Record]
[Command(15005)]
public partial class ProtocolCmdAppBetEventCheckResultResponse : ProtocolCmdAppResponse
{
    /// <summary>Presents gained.</summary>
    public PresentInfo[]? AddPresentList { get; set; }
}

[Record]
[Command(15006)]
public partial class ProtocolCmdAppBetEventCheckResultAllRequest : ProtocolCmdAppRequest
{
    /// <summary>
    /// No match id is sent, so the event alone sets the scope of the check.
    /// </summary>
    public long EventId { get; set; }
}

[Record]
[Command(15007)]
public partial class ProtocolCmdAppBetEventCheckResultAllResponse : ProtocolCmdAppResponse
{
    /// <summary>Presents gained.</summary>
    public PresentInfo[]? AddPresentList { get; set; }
}
