namespace Qel.Client.Native;

/// <summary>A platform's store. What becomes of a request it tells the listener.</summary>
public interface IPurchase
{
    /// <summary>Connects to the store, which <see cref="CanMakePayments"/> then tells.</summary>
    void Install(PurchaseEventListener listener);

    void Uninstall();

    bool CanMakePayments();

    void ClearProductsId();

    void AddProductsId(string productsId);

    /// <summary>Asks what the added products cost.</summary>
    void RequestProductsInfo();

    /// <summary>As the player reads it; null as long as the store hasn't named one.</summary>
    string? GetPrice(string productsId);

    string? GetPriceCurrencyCode(string productsId);

    /// <summary>Answers whether the store asks the player now.</summary>
    bool Buy(string productsId, string payload);

    /// <summary>Purchases for which the player hasn't got the goods.</summary>
    int GetRemainingTransactionNum();

    /// <summary>Answers how many purchases the listener will hear of.</summary>
    int StartTransactionCommit();

    /// <summary>The player has the goods, or will never get them.</summary>
    void FinishTransactionCommit(string transactionId);

    /// <summary>Gives back what was bought for good.</summary>
    void RestoreTransaction();

    string? GetReceipt(string transactionId);

    string GetSignature(string transactionId);

    /// <summary>Something went wrong, and nobody has cleared it.</summary>
    bool IsError();

    int GetErrorCode();

    void ClearError();
}
