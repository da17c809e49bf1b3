namespace Qel.Shared.StoreDef;

/// <summary>Asks the store for an order, or tells it that one is done with.</summary>
[Record]
public partial class StoreOrderRequest
{
    /// <summary>Made by the client, so that a request which is sent again doesn't buy again.</summary>
    public string? OrderId { get; set; }
    /// <summary>MstShopPurchaseItem row's ProductId; empty if the order is finished.</summary>
    public string? ProductId { get; set; }
}

/// <summary>Something bought that the store keeps until the game's server has given the goods.</summary>
[Record]
public partial class StoreOrder
{
    public string? OrderId { get; set; }
    public string? ProductId { get; set; }
    /// <summary>Text that proves the purchase; clients pass it on untouched.</summary>
    public string? Receipt { get; set; }
    /// <summary>The store's signature of Receipt.</summary>
    public string? Signature { get; set; }
}

/// <summary>A player's open orders, oldest first.</summary>
[Record]
public partial class StoreOrders
{
    public List<StoreOrder>? Orders { get; set; }
}
