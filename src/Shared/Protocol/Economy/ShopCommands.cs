/*
 * Fetches the shop catalogue, buys a product with in-game currency and crafts cards. The list
 * reply splits the catalogue by kind of product, and a purchase names its product through ShopType
 * plus either SlotIdx or MstId. Both the buy and craft replies return changed user data, mission
 * states and the things obtained.
 */
namespace Qel.Shared.Protocol;

[Record]
[Command(8001, "api/shop/GetList")]
public partial class ProtocolCmdAppGetShopItemListRequest : ProtocolCmdAppRequest
{
    /// <summary>UserOSType value.</summary>
    public int PratformType { get; set; }
}

[Record]
[Command(8002)]
public partial class ProtocolCmdAppGetShopItemListResponse : ProtocolCmdAppResponse
{
    /// <summary>
    /// Bought by slot and not by master row: the entry with SlotIdx 3 is ordered with SlotIdx = 3
    /// and MstId = 0.
    /// </summary>
    public List<ShopItemData>? DailyShopItemList { get; set; }
    /// <summary>
    /// The Id of an entry is its master row and is what MstId carries in a purchase; ItemId only
    /// tells what is sold.
    /// </summary>
    public List<BetChipShopItemData>? BetChipShopItemList { get; set; }
    public List<SaleShopItemData>? SaleShopItemList { get; set; }
    /// <summary>
    /// Step counts from 0, so the second price step arrives as 1, and a negative value means the
    /// last step.
    /// </summary>
    public List<SaleShopCardPackData>? SaleShopCardpackList { get; set; }
    /// <summary>Unread.</summary>
    public List<CardPackMstData>? CardPackCertainlyList { get; set; }
    /// <summary>Unread.</summary>
    public List<long>? AvailablePurchaseBaseIdList { get; set; }
    /// <summary>
    /// Real-money products; they are redeemed through the store receipt requests, whose reply names
    /// the product in PurchaseBaseId.
    /// </summary>
    public List<ShopPurchaseItemData>? PurchaseItemList { get; set; }
}

[Record]
[Command(8003, "api/shop/Buy")]
public partial class ProtocolCmdAppBuyShopItemRequest : ProtocolCmdAppRequest
{
    /// <summary>ShopTypeEnum value.</summary>
    public int ShopType { get; set; }
    /// <summary>Daily products only.</summary>
    public int SlotIdx { get; set; }
    /// <summary>Master row; 0 for daily products.</summary>
    public long MstId { get; set; }
    /// <summary>MstItemEnum id of the currency, -1 without price.</summary>
    public int PaymentType { get; set; }
    /// <summary>Always 1.</summary>
    public int BuyCnt { get; set; }
}

[Record]
[Command(8004)]
public partial class ProtocolCmdAppBuyShopItemResponse : ProtocolCmdAppResponse
{
    /// <summary>Changed parts only.</summary>
    public UserData? UpdateUserData { get; set; }
    public List<Qel.Shared.Constants.MissionDef.MissionData>? MissionDataList { get; set; }
    /// <summary>Things obtained.</summary>
    public List<ItemModel>? GetItemList { get; set; }
}

[Record]
[Command(8005, "api/shop/CraftCard")]
public partial class ProtocolCmdAppShopCraftCardRequest : ProtocolCmdAppRequest
{
    /// <summary>
    /// An int here, while card ids elsewhere in the protocol, such as NicePlayData.CardId, are
    /// long.
    /// </summary>
    public int CardId { get; set; }
    /// <summary>Copies to make.</summary>
    public int CraftCnt { get; set; }
}

[Record]
[Command(8006)]
public partial class ProtocolCmdAppShopCraftCardResponse : ProtocolCmdAppResponse
{
    /// <summary>Changed parts only.</summary>
    public UserData? UpdateUserData { get; set; }
    public List<Qel.Shared.Constants.MissionDef.MissionData>? MissionDataList { get; set; }
    /// <summary>Things obtained.</summary>
    public List<ItemModel>? GetItemList { get; set; }
}
