namespace Qel.Client.Native;

/// <summary>Hears from the store, in the store's own words, and keeps how things stand.</summary>
public sealed class PurchaseEventListener : QelBehaviour
{
    /// <summary>The store can't tell what the products cost.</summary>
    public void RequestDidFailWithError() => Purchase.Download = Purchase.DownloadStatus.Fail;

    public void RequestDidReceiveResponse(string answer) => Purchase.Download = answer switch
    {
        "RequestCompleted" => Purchase.DownloadStatus.Success,
        "RequestInvalid" => Purchase.DownloadStatus.Fail,
        _ => Purchase.Download,
    };

    /// <summary>The purchase that was asked for has got on.</summary>
    public void UpdatedTransactions(string news) => Purchase.Status = news switch
    {
        "TransactionPurchased" => Purchase.PurchaseStatus.PurchasingWait,
        "TransactionCancelled" => Purchase.PurchaseStatus.Canceled,
        "TransactionFailed" => Purchase.PurchaseStatus.Failed,
        "TransactionDeferred" => Purchase.PurchaseStatus.Deferred,
        _ => Purchase.Status,
    };

    /// <summary>A purchase waits for its goods.</summary>
    public void OnTransactionCommit(string transactionId) => Purchase.OnCommitTransaction?.Invoke(transactionId);

    /// <summary>The store has done with a purchase.</summary>
    public void FinishTransactionCommit() => Purchase.CommitingNum--;

    /// <summary>A product has come back.</summary>
    public void RestoredTransactions(string productId) => Purchase.OnRestored?.Invoke(productId);

    public void RestoreFinished() => Purchase.Restore = Purchase.RestoreStatus.Finish;

    public void RestoreError() => Purchase.Restore = Purchase.RestoreStatus.Error;

    protected override void OnCreated() => SceneObject.SurvivesSceneLoads = true;
}
