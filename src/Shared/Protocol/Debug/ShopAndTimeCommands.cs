/*
 * Gathers debug exchanges for the app clock, the shop and card packs. The shop reload pair derives
 * from the ordinary shop list messages, so it has their members under its own command numbers, and
 * an edit to those base types reaches it as well. Most numbers here are negative with the reply
 * one below the request, but the card pack pair counts upwards, 2035 to 2036.
 */
namespace Qel.Shared.Protocol;

[Record]
[Command(-11034)]
public partial class ProtocolCmdAppDebugAppTimeRequest : ProtocolCmdAppRequest
{
}

[Record]
[Command(-11035)]
public partial class ProtocolCmdAppDebugAppTimeResponse : ProtocolCmdAppResponse
{
    /// <summary>Origin of the server's app time.</summary>
    public TimeSpan Origin { get; set; }
    /// <summary>
    /// Each entry holds its own date, day count and zero time, so it can be read without relying on
    /// its place in the array.
    /// </summary>
    public CheckAppTime[]? CheckAppTimes { get; set; }
}

/// <summary>One checked date.</summary>
[Record]
public partial class CheckAppTime
{
    public DateTimeOffset CheckDateTimeOffset { get; set; }
    public int DayCount { get; set; }
    /// <summary>Zero time of that day.</summary>
    public DateTimeOffset ZeroTime { get; set; }
}

[Record]
[Command(-11004)]
public partial class ProtocolCmdAppDebugReloadShopRequest : ProtocolCmdAppGetShopItemListRequest
{
}

[Record]
[Command(-11005)]
public partial class ProtocolCmdAppDebugReloadShopResponse : ProtocolCmdAppGetShopItemListResponse
{
}

[Record]
[Command(-11018)]
public partial class ProtocolCmdAppShopDebugPurchaseRequest : ProtocolCmdAppRequest
{
    /// <summary>Master id of the product.</summary>
    public long mstId { get; set; }
}

[Record]
[Command(-11019)]
public partial class ProtocolCmdAppShopDebugPurchaseResponse : ProtocolCmdAppResponse
{
    /// <summary>
    /// Null when the reply brings no user data, so it must not overwrite known state unchecked.
    /// </summary>
    public UserData? UpdateUserData { get; set; }
    public List<ItemModel>? GetItemList { get; set; }
    public MastersThreeBonusData? UpdatedMastersThreeBonusData { get; set; }
    public long PurchaseBaseId { get; set; }
}

[Record]
[Command(2035)]
public partial class ProtocolCmdAppSetCardPackDebugRequest : ProtocolCmdAppRequest
{
    public long BattleRewardId { get; set; }
}

[Record]
[Command(2036)]
public partial class ProtocolCmdAppSetCardPackDebugResponse : ProtocolCmdAppResponse
{
}

/// <summary>No command id and no request.</summary>
[Record]
public partial class ProtocolCmdDebugPurchaseResponse : ProtocolCmdAppResponse
{
    /// <summary>
    /// Named UserData here but UpdateUserData in the numbered purchase reply, so code handling both
    /// cannot share one member name.
    /// </summary>
    public UserData? UserData { get; set; }
    public List<ItemModel>? GetItemList { get; set; }
}
