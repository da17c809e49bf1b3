/*
 * Carries the requests that store decks, stamp sets and, on debug paths, owned cards and towers.
 * The responses add no members of their own, so the client must keep its cached UserData in step
 * itself or fetch it again. SetDeck sends card ids as int although CardData.CardId is long, so ids
 * must fit into an int.
 */
namespace Qel.Shared.Protocol;

[Record]
[Command(2011, "api/user/SetDeck")]
public partial class ProtocolCmdAppSetDeckRequest : ProtocolCmdAppRequest
{
    /// <summary>Deck page from 1.</summary>
    public int DeckId { get; set; }
    /// <summary>
    /// Sent apart from CardIds because the tower is no card slot, just as DeckData keeps Tower
    /// beside Cards.
    /// </summary>
    public long TowerId { get; set; }
    /// <summary>Slot order.</summary>
    public int[]? CardIds { get; set; }
}

[Record]
[Command(2012)]
public partial class ProtocolCmdAppSetDeckResponse : ProtocolCmdAppResponse
{
}

[Record]
[Command(2013, "api/debug/SetCard")]
public partial class ProtocolCmdAppSetCardRequest : ProtocolCmdAppRequest
{
    /// <summary>Replaces every owned card.</summary>
    public CardData[]? Cards { get; set; }
}

[Record]
[Command(2014)]
public partial class ProtocolCmdAppSetCardResponse : ProtocolCmdAppResponse
{
}

[Record]
[Command(2015, "api/debug/SetTower")]
public partial class ProtocolCmdAppSetTowerRequest : ProtocolCmdAppRequest
{
    /// <summary>Replaces every owned tower.</summary>
    public TowerData[]? Towers { get; set; }
}

[Record]
[Command(2016)]
public partial class ProtocolCmdAppSetTowerResponse : ProtocolCmdAppResponse
{
}

[Record]
[Command(2062, "api/user/SetStampDeck")]
public partial class ProtocolCmdAppSetStampDeckRequest : ProtocolCmdAppRequest
{
    /// <summary>One entry per slot.</summary>
    public List<StampDeckData>? StampDecks { get; set; }
}

[Record]
[Command(2063)]
public partial class ProtocolCmdAppSetStampDeckResponse : ProtocolCmdAppResponse
{
}
