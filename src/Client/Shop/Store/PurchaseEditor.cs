/*
 * Answers the store interface with fixed values and empty methods: no payments, no prices, no open
 * transactions and no errors. The listener given to Install isn't kept, so no event ever comes
 * from here, not even after RequestProductsInfo.
 */
namespace Qel.Client.Native;

/// <summary>Stands where there is no store: nothing can be bought.</summary>
public sealed class PurchaseEditor : IPurchase
{
    public void Install(PurchaseEventListener listener)
    {
    }

    public void Uninstall()
    {
    }

    public bool CanMakePayments() => false;

    public void ClearProductsId()
    {
    }

    public void AddProductsId(string productsId)
    {
    }

    public void RequestProductsInfo()
    {
    }

    public string? GetPrice(string productsId) => null;

    public string? GetPriceCurrencyCode(string productsId) => null;

    /// <summary>
    /// Refuses at once and leaves IsError false, so the return value is the only sign of it.
    /// </summary>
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
