/*
 * Lets a debug client change a user's items, card levels and card goals, and read or write debug
 * data as text. Item commands answer with user data, the level command with a number and the goal
 * command with a list. The text pair is symmetrical: the Json received in 2028 has the same form
 * as the Json sent in 2029, so it can be fetched, edited and sent back.
 */
namespace Qel.Shared.Protocol;

[Record]
[Command(-2000)]
public partial class ProtocolCmdAppDebugAddItemRequest : ProtocolCmdAppRequest
{
    /// <summary>
    /// Set ItemType and ItemId together in each entry, since an id has meaning only within its
    /// type.
    /// </summary>
    public List<ItemModel>? AddItemList { get; set; }
}

[Record]
[Command(-2001)]
public partial class ProtocolCmdAppDebugAddItemResponse : ProtocolCmdAppResponse
{
    /// <summary>State after the change.</summary>
    public UserData? UpdatedUserData { get; set; }
}

[Record]
[Command(-11014)]
public partial class ProtocolCmdAppDebugAdjustItemRequest : ProtocolCmdAppRequest
{
    /// <summary>
    /// A single entry, unlike the list of the add command, so adjusting three items takes three
    /// requests.
    /// </summary>
    public ItemModel? AdjustItem { get; set; }
}

[Record]
[Command(-11015)]
public partial class ProtocolCmdAppDebugAdjustItemResponse : ProtocolCmdAppResponse
{
    /// <summary>State after the change.</summary>
    public UserData? UpdatedUserData { get; set; }
}

[Record]
[Command(-11012)]
public partial class ProtocolCmdAppDebugModifyCardLevelRequest : ProtocolCmdAppRequest
{
    /// <summary>
    /// The array does not rule out two entries for the same card, so a sender should keep card ids
    /// distinct.
    /// </summary>
    public CardLevel[]? CardLevelList { get; set; }
}

[Record]
[Command(-11013)]
public partial class ProtocolCmdAppDebugModifyCardLevelResponse : ProtocolCmdAppResponse
{
    /// <summary>Meaning is the server's.</summary>
    public long Count { get; set; }
}

[Record]
[Command(-11002)]
public partial class ProtocolCmdAppDebugCardNiceplayCompRequest : ProtocolCmdAppRequest
{
    /// <summary>Cards whose goals are completed.</summary>
    public long[]? CardIds { get; set; }
    /// <summary>True: every card.</summary>
    public bool AllComp { get; set; }
}

[Record]
[Command(-11003)]
public partial class ProtocolCmdAppDebugCardNiceplayCompResponse : ProtocolCmdAppResponse
{
    /// <summary>
    /// Null until set; check it before iterating.
    /// </summary>
    public List<NicePlayData>? NicePlayDatas { get; set; }
}

[Record]
[Command(2027)]
public partial class ProtocolCmdAppGetUserDebugRequest : ProtocolCmdAppRequest
{
}

[Record]
[Command(2028)]
public partial class ProtocolCmdAppGetUserDebugResponse : ProtocolCmdAppResponse
{
    /// <summary>Debug data as JSON text.</summary>
    public string? Json { get; set; }
}

[Record]
[Command(2029)]
public partial class ProtocolCmdAppSetUserDebugRequest : ProtocolCmdAppRequest
{
    /// <summary>Debug data as JSON text.</summary>
    public string? Json { get; set; }
}

[Record]
[Command(2030)]
public partial class ProtocolCmdAppSetUserDebugResponse : ProtocolCmdAppResponse
{
}

/// <summary>Level a card is to get.</summary>
[Record]
public partial class CardLevel
{
    /// <summary>
    /// Pairs with Level in the same entry, so reordering the list does not mix up cards and levels.
    /// </summary>
    public long CardId { get; set; }
    public long Level { get; set; }
}
