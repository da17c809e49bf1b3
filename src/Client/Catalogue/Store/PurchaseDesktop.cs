/*
 * Takes purchases through the game's own server and tells the listener the outcome by name.
 * Install has to come first, because the routines run on the listener and Connect loads the open
 * orders. Buy shows a sheet, Ask waits for the player, and Order sends the request and stores the
 * reply through Keep. StartTransactionCommit then names the stored orders to the listener, and
 * FinishTransactionCommit drops one here and reports it to the server.
 */
using System.Globalization;
using System.Security.Cryptography;
using Qel.Shared.Constants.ResCode;
using Qel.Shared.StoreDef;

namespace Qel.Client.Native;

/// <summary>
/// The store of desktops. Nobody pays in it: the game's own server takes the orders and keeps them until the player has his
/// goods, so a purchase outlives a game that is killed.
/// </summary>
public sealed class PurchaseDesktop : IPurchase
{
    private readonly List<string> _productsIds = [];
    private readonly List<StoreOrder> _orders = [];

    /// <summary>Done with here, though the store may not have heard of it yet.</summary>
    private readonly HashSet<string> _finished = [];

    private PurchaseEventListener? _listener;
    private StoreSheet? _sheet;
    private bool _isReady;
    private int _errorCode;

    /// <summary>
    /// The check also catches a listener whose scene object DestroyPurchase has destroyed.
    /// </summary>
    private PurchaseEventListener Listener =>
        _listener.IsAlive() ? _listener : throw new InvalidOperationException("The store was asked before it was installed.");

    public void Install(PurchaseEventListener listener)
    {
        _listener = listener;
        listener.StartRoutine(Connect());
    }

    public void Uninstall() => _isReady = false;

    public bool CanMakePayments() => _isReady;

    public void ClearProductsId() => _productsIds.Clear();

    public void AddProductsId(string productsId) => _productsIds.Add(productsId);

    /// <summary>
    /// One known product is enough: of three ids with one found, the request completes and GetPrice
    /// gives null for the other two. An empty list is invalid.
    /// </summary>
    public void RequestProductsInfo() =>
        Listener.RequestDidReceiveResponse(_productsIds.Exists(id => Find(id) is not null) ? "RequestCompleted" : "RequestInvalid");

    public string? GetPrice(string productsId) => Find(productsId) is { } product ? PriceOf(product) : null;

    public string? GetPriceCurrencyCode(string productsId) => Find(productsId) is null ? null : "JPY";

    public bool Buy(string productsId, string payload)
    {
        // Only one sheet can be open at a time. Purchase.Buy turns false into Failed.
        if (_sheet.IsAlive() || Find(productsId) is not { } product)
            return false;

        _sheet = new StoreSheet(product, PriceOf(product));
        _sheet.SceneObject.SetParent(Listener.SceneObject);
        Listener.StartRoutine(Ask(_sheet, productsId));
        return true;
    }

    public int GetRemainingTransactionNum() => _orders.Count;

    public int StartTransactionCommit()
    {
        // Report walks a copy, because FinishTransactionCommit may remove orders while it is still
        // running.
        Listener.StartRoutine(Report([.. _orders]));
        return _orders.Count;
    }

    public void FinishTransactionCommit(string transactionId)
    {
        // Noted before the call goes out, so that a late reply to Connect can't bring the order
        // back through Keep.
        _finished.Add(transactionId);
        _orders.RemoveAll(order => order.OrderId == transactionId);
        // An order that stays open is offered again at the next start, and its receipt doesn't bring the goods twice.
        Listener.StartRoutine(new StoreCall<StoreOrders>("store/finish", new() { OrderId = transactionId }).Send());
        Listener.FinishTransactionCommit();
    }

    /// <summary>There is nothing to give back: all goods lie with the player's account.</summary>
    public void RestoreTransaction() => Listener.RestoreFinished();

    /// <summary>
    /// Null once the order is finished, so read it before FinishTransactionCommit.
    /// </summary>
    public string? GetReceipt(string transactionId) => FindOrder(transactionId)?.Receipt;

    public string GetSignature(string transactionId) => FindOrder(transactionId)?.Signature ?? "";

    public bool IsError() => _errorCode != 0;

    public int GetErrorCode() => _errorCode;

    public void ClearError() => _errorCode = 0;

    /// <summary>
    /// 1200 becomes ¥1,200 whatever the system's language.
    /// </summary>
    private static string PriceOf(MstShopPurchaseItemRecord product) =>
        string.Create(CultureInfo.InvariantCulture, $"¥{product.PriceYen:N0}");

    private static MstShopPurchaseItemRecord? Find(string productId) => MasterdataManager.Get<MstShopPurchaseItemRecord>().Records?
        .FirstOrDefault(row => row.ProductId == productId && row.OsType == Device.GetPlatform());

    private StoreOrder? FindOrder(string id) => _orders.Find(order => order.OrderId == id);

    /// <summary>Learns which orders are open.</summary>
    private IEnumerator Connect()
    {
        var open = new StoreCall<StoreOrders>("store/orders");
        yield return open.Send();
        _isReady = open.Reply is not null;
        // Each run decides anew, so a failed reconnect after an order also turns CanMakePayments
        // off.
        _errorCode = _isReady ? 0 : 1;
        foreach (var order in open.Reply?.Orders ?? [])
            Keep(order);
    }

    private void Keep(StoreOrder order)
    {
        // Orders can come from both Order and Connect; this keeps ids present and unique in the
        // list.
        if (order.OrderId is { } id && !_finished.Contains(id) && FindOrder(id) is null)
            _orders.Add(order);
    }

    private IEnumerator Ask(StoreSheet sheet, string productId)
    {
        yield return sheet.WaitForAnswer();
        // Stands if the player declines, since Order then never runs to replace it.
        var outcome = "TransactionCancelled";
        if (sheet.IsAccepted)
            yield return Connecting.ShowWaitFor(Order(productId, found => outcome = found));
        yield return sheet.Close();
        Listener.UpdatedTransactions(outcome);
    }

    private IEnumerator Order(string productId, Action<string> outcome)
    {
        // 32 hex digits, which are 128 random bits.
        var orderId = RandomNumberGenerator.GetHexString(32, lowercase: true);
        var call = new StoreCall<StoreOrder>("store/order", new() { OrderId = orderId, ProductId = productId });
        yield return call.Send();
        if (call.Reply is { } order)
            Keep(order);
        else if (!call.IsRefused)
            Listener.StartRoutine(Connect()); // the order may be there all the same
        _errorCode = call.IsDiskFull ? CommonResCode.DiskFull : _errorCode;
        // Without a reply or a refusal the server may still have taken the order, so it counts as
        // deferred, not failed.
        outcome(call.Reply is not null ? "TransactionPurchased" : call.IsRefused ? "TransactionFailed" : "TransactionDeferred");
    }

    private IEnumerator Report(StoreOrder[] orders)
    {
        foreach (var order in orders)
        {
            // Waiting a frame first lets Purchase store the returned count in CommitingNum before
            // the listener hears of an order.
            yield return null;
            Listener.OnTransactionCommit(order.OrderId!); // those without an id aren't kept
        }
    }
}
