/*
 * Runs the rival arena season, from its state through deck choice, entry, matching and result to a
 * paid reset. GetData comes first, since its reply tells whether the deck is picked card by card
 * and whether entry is done. In a card-by-card choice each pick returns a new choice state, whose
 * NextChoiceCards feeds the next request. Matching and result reuse the shared base messages, and
 * the result adds the arena day and the score of the battle.
 */
namespace Qel.Shared.Protocol;

/// <summary>State of the card-by-card deck choice.</summary>
[Record]
public partial class RivalLeagueChoiceDeckData
{
    /// <summary>
    /// While this is false, another CardId has to be sent from NextChoiceCards; ChoicedDeckData
    /// shows how far the deck has got.
    /// </summary>
    public bool IsChoiceComplete { get; set; }
    /// <summary>Ids offered for the next pick.</summary>
    public long[]? NextChoiceCards { get; set; }
    /// <summary>Picks so far.</summary>
    public DeckData? ChoicedDeckData { get; set; }
}

[Record]
public partial class RivalScoreDetail
{
    /// <summary>
    /// One of three parts that SumScore adds; a part left unset counts as 0.
    /// </summary>
    public long BaseScore { get; set; }
    public long FirstTowerScore { get; set; }
    public long TimeScore { get; set; }
    /// <summary>
    /// Worked out from the three parts at each read and has no setter, so it can't drift from them.
    /// With BaseScore 100, FirstTowerScore 20 and TimeScore 5 it gives 125. A new score part has to
    /// be added here as well, or the total will miss it.
    /// </summary>
    public long SumScore => BaseScore + FirstTowerScore + TimeScore;
}

[Record]
[Command(11000, "api/rival/getdata")]
public partial class ProtocolCmdAppRivalGetDataRequest : ProtocolCmdAppRequest
{
}

[Record]
[Command(11001)]
public partial class ProtocolCmdAppRivalGetDataResponse : ProtocolCmdAppResponse
{
    public long RivalSeasonId { get; set; }
    public RivalLeagueUserData? Data { get; set; }
    /// <summary>
    /// Matters when DeckRuletype is CHICE; nullable, so check it before reading the offered cards.
    /// </summary>
    public RivalLeagueChoiceDeckData? ChoiceDeck { get; set; }
    /// <summary>CHICE: deck is picked card by card.</summary>
    public MstRivalDeckRuleTypeEnum DeckRuletype { get; set; }
    /// <summary>Entry for the season is done.</summary>
    public bool IsEntryComplete { get; set; }
}

[Record]
[Command(11002, "api/rival/ChoiceDeckCard")]
public partial class ProtocolCmdAppRivalChoiceDeckCardRequest : ProtocolCmdAppRequest
{
    /// <summary>One of NextChoiceCards.</summary>
    public long CardId { get; set; }
}

[Record]
[Command(11003)]
public partial class ProtocolCmdAppRivalChoiceDeckCardResponse : ProtocolCmdAppResponse
{
    /// <summary>
    /// State after the pick. Replace the earlier state with it, because the next CardId must come
    /// from this offer and not from the one just answered.
    /// </summary>
    public RivalLeagueChoiceDeckData? ChoiceDeck { get; set; }
}

[Record]
[Command(11004, "api/rival/BattleEntry")]
public partial class ProtocolCmdAppRivalBattleEntryRequest : ProtocolCmdAppRequest
{
    /// <summary>Always Editor.</summary>
    public UserOSType UserOsType { get; set; }
    /// <summary>Deck page from 1.</summary>
    public sbyte CurrentDeckId { get; set; }
}

[Record]
[Command(11005)]
public partial class ProtocolCmdAppRivalBattleEntryResponse : ProtocolCmdAppResponse
{
}

[Record]
[Command(11006, "api/rival/GetMatching")]
public partial class ProtocolCmdAppRivalGetMatchingRequest : ProtocolCmdAppBaseGetMatchingRequest
{
}

[Record]
[Command(11007)]
public partial class ProtocolCmdAppRivalGetMatchingResponse : ProtocolCmdAppBaseMatchingResponse
{
}

[Record]
[Command(11012, "api/rival/GetBattleResult")]
public partial class ProtocolCmdAppRivalGetBattleResultRequest : ProtocolCmdAppBaseBattleResultRequest
{
}

[Record]
[Command(11013)]
public partial class ProtocolCmdAppRivalGetBattleResultResponse : ProtocolCmdAppBaseBattleResult
{
    /// <summary>The arena day the battle belongs to.</summary>
    public RivalLeagueBattleRecord? BattleRecord { get; set; }
    /// <summary>Score of this battle.</summary>
    public RivalScoreDetail? BattleResultDetail { get; set; }
}

[Record]
[Command(11014, "api/rival/ResetBattle")]
public partial class ProtocolCmdAppRivalResetBattleRequest : ProtocolCmdAppRequest
{
    /// <summary>Item paid for the reset.</summary>
    public long ItemId { get; set; }
    /// <summary>Always false.</summary>
    public bool Dummy { get; set; }
}

[Record]
[Command(11015)]
public partial class ProtocolCmdAppRivalResetBattleResponse : ProtocolCmdAppResponse
{
    /// <summary>Changed members only.</summary>
    public UserData? UpdatedUserData { get; set; }
    /// <summary>
    /// Choice state to go on with after the reset; picks kept from before the request should give
    /// way to it.
    /// </summary>
    public RivalLeagueChoiceDeckData? ChoiceDeck { get; set; }
}
