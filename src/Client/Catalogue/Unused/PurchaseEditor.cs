/*
 * Answers the calls of IPurchase with fixed values and keeps no state: payments are refused,
 * requests do nothing and lookups find nothing. As the methods are virtual, a subclass can
 * override just those that it has an answer for.
 */
namespace Qel.Client.Native;

/// <summary>Stands where there is no store: nothing can be bought.</summary>
public class PurchaseEditor : IPurchase
{
    /// <summary>
    /// The listener isn't kept, so none of its methods is called from here.
    /// </summary>
    public virtual void Install(PurchaseEventListener listener)
    {
    }

    public virtual void Uninstall()
    {
    }

    public virtual bool CanMakePayments() => false;

    public virtual void ClearProductsId()
    {
    }

    public virtual void AddProductsId(string productsId)
    {
    }

    public virtual void RequestProductsInfo()
    {
    }

    public virtual string? GetPrice(string productsId) => null;

    public virtual string? GetPriceCurrencyCode(string productsId) => null;

    public virtual bool Buy(string productsId, string payload) => false;

    public virtual int GetRemainingTransactionNum() => 0;

    public virtual int StartTransactionCommit() => 0;

    public virtual void FinishTransactionCommit(string transactionId)
    {
    }

    public virtual void RestoreTransaction()
    {
    }

    public virtual string? GetReceipt(string transactionId) => null;

    /// <summary>
    /// Empty where GetReceipt gives null, as the return type allows no null.
    /// </summary>
    public virtual string GetSignature(string transactionId) => "";

    public virtual bool IsError() => false;

    public virtual int GetErrorCode() => 0;

    public virtual void ClearError()
    {
    }
}
