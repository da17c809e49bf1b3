using System.Globalization;
using Qel.Client.Master;
using Qel.Client.Native;
using Qel.Shared.Master;

namespace Qel.Game;

/// <summary>A store that tells its prices and sells nothing.</summary>
internal sealed class SampleStore : IPurchase
{
    private PurchaseEventListener? _listener;

    public void Install(PurchaseEventListener listener) => _listener = listener;

    public void Uninstall()
    {
    }

    public bool CanMakePayments() => true;

    public void ClearProductsId()
    {
    }

    public void AddProductsId(string productsId)
    {
    }

    public void RequestProductsInfo() => _listener?.RequestDidReceiveResponse("RequestCompleted");

    public string? GetPrice(string productsId) =>
        MasterdataManager.All<MstShopPurchaseItemRecord>().FirstOrDefault(row => row.ProductId == productsId) is { } product
            ? string.Create(CultureInfo.InvariantCulture, $"¥{product.PriceYen:N0}")
            : null;

    public string? GetPriceCurrencyCode(string productsId) => "JPY";

    public bool Buy(string productsId, string payload) => false;

    public int GetRemainingTransactionNum() => 0;

    public int StartTransactionCommit() => 0;

    public void FinishTransactionCommit(string transactionId)
    {
    }

    public string? GetReceipt(string transactionId) => null;

    public string GetSignature(string transactionId) => "";

    public bool IsError() => false;

    public int GetErrorCode() => 0;

    public void ClearError()
    {
    }
}
