/*
 * Redeems store receipts for real-money products and reports the amount paid this month. Each
 * store has its own request because the proof differs: iOS sends a receipt with a transaction id,
 * Android a receipt with a signature. Both replies inherit every field from one base response, so
 * the result can be handled by shared code, while separate command ids (8008 and 8010) keep the
 * two types distinct.
 */
namespace Qel.Shared.Protocol;

[Record]
[Command(8007)]
public partial class ProtocolCmdAppShopPurchaseIosRequest : ProtocolCmdAppRequest
{
    public string? Receipt { get; set; }
    /// <summary>
    /// Identifies the store transaction that Receipt belongs to; the Android request has Sig in its
    /// place.
    /// </summary>
    public string? TransactionId { get; set; }
}

[Record]
[Command(8009, "api/shop/PurchaseAndroid")]
public partial class ProtocolCmdAppShopPurchaseAndroidRequest : ProtocolCmdAppRequest
{
    /// <summary>Store text, passed on untouched.</summary>
    public string? Receipt { get; set; }
    /// <summary>Store signature of Receipt.</summary>
    public string? Sig { get; set; }
}

/// <summary>Result of a redeemed store receipt; no union member itself.</summary>
[Record]
public partial class ProtocolCmdAppShopPurchaseBaseResponse : ProtocolCmdAppResponse
{
    /// <summary>Changed parts only.</summary>
    public UserData? UpdateUserData { get; set; }
    /// <summary>Things obtained.</summary>
    public List<ItemModel>? GetItemList { get; set; }
    /// <summary>Null = unchanged.</summary>
    public MastersThreeBonusData? UpdatedMastersThreeBonusData { get; set; }
    /// <summary>Product redeemed.</summary>
    public long PurchaseBaseId { get; set; }
    /// <summary>
    /// Mission states sent along with the purchase result.
    /// </summary>
    public List<Qel.Shared.Constants.MissionDef.MissionData>? MissionDataList { get; set; }
}

[Record]
[Command(8008)]
public partial class ProtocolCmdAppShopPurchaseIosResponse : ProtocolCmdAppShopPurchaseBaseResponse
{
}

[Record]
[Command(8010)]
public partial class ProtocolCmdAppShopPurchaseAndroidResponse : ProtocolCmdAppShopPurchaseBaseResponse
{
}

[Record]
[Command(8011, "api/shop/PayAmountThisMonth")]
public partial class ProtocolCmdAppShopPurchasePayAmountThisMonthRequest : ProtocolCmdAppRequest
{
    public UserOSType OsType { get; set; }
}

[Record]
[Command(8012)]
public partial class ProtocolCmdAppShopPurchasePayAmountThisMonthResponse : ProtocolCmdAppResponse
{
    /// <summary>In yen.</summary>
    public int PayAmount { get; set; }
    /// <summary>Changed parts only.</summary>
    public UserData? UpdateUserData { get; set; }
}
