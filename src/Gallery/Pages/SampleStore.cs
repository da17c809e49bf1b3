/*
 * Answers questions about products from the master data alone: prices come from the purchase item
 * table, and a request for products is answered within the call, through the listener handed to
 * Install.
 */
using Qel.Engine;
using System.Globalization;
using Qel.Client.Master;
using Qel.Client.Native;
using Qel.Shared.Master;

namespace Qel.Game;

/// <summary>A store that tells its prices and sells nothing.</summary>
internal sealed class SampleStore : PurchaseEditor
{
    private PurchaseEventListener? _listener;

    public override void Install(PurchaseEventListener listener) => _listener = listener;

    public override bool CanMakePayments() => true;

    /// <summary>
    /// Without a live listener, so before Install, the request passes silently.
    /// </summary>
    public override void RequestProductsInfo() => _listener.IfAlive()?.RequestDidReceiveResponse("RequestCompleted");

    /// <summary>
    /// An id with no row gives null. A PriceYen of 1480 becomes "¥1,480"; the invariant culture
    /// keeps the comma whatever the system's language.
    /// </summary>
    public override string? GetPrice(string productsId) =>
        MasterdataManager.All<MstShopPurchaseItemRecord>().FirstOrDefault(row => row.ProductId == productsId) is { } product
            ? string.Create(CultureInfo.InvariantCulture, $"¥{product.PriceYen:N0}")
            : null;

    public override string? GetPriceCurrencyCode(string productsId) => "JPY";
}
