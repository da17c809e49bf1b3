namespace Qel.Client.Native;

/// <summary>The game's only way to the platform's store. It passes on what is asked and keeps how things stand.</summary>
public static class Purchase
{
    private static SceneObject? _listener;

    public enum DownloadStatus
    {
        None,
        Success,
        Fail,
    }

    public enum PurchaseStatus
    {
        None,

        /// <summary>The store asks the player.</summary>
        Purchasing,

        /// <summary>Bought; the goods are still to come.</summary>
        PurchasingWait,
        Success,
        Canceled,
        Failed,

        /// <summary>The store doesn't know yet whether it is bought.</summary>
        Deferred,

        /// <summary>Bought, but nobody has said that the goods have come.</summary>
        ServerError,
    }

    public enum RestoreStatus
    {
        None,
        Executing,
        Finish,
        Error,
    }

    /// <summary>The store in use. Whoever sets it before <see cref="Initialize"/> decides which one that is.</summary>
    public static IPurchase? PurchaseImpl { get; set; }

    public static PurchaseStatus Status { get; set; }

    /// <summary>Whether the products' prices have come.</summary>
    public static DownloadStatus Download { get; set; }

    /// <summary>Whether earlier purchases have come back.</summary>
    public static RestoreStatus Restore { get; set; }

    /// <summary>Purchases that the running commit has still to deal with.</summary>
    public static int CommitingNum { get; set; }

    /// <summary>Told to the player if the store takes no payments.</summary>
    public static string DisabledMessage { get; set; } = "アプリ内課金が許可されていません。";

    public static string DisconnectNetworkMessage { get; set; } = "ネットワークに接続されていません。";

    /// <summary>Gets each purchase that waits for its goods.</summary>
    public static Action<string>? OnCommitTransaction { get; set; }

    /// <summary>Gets each product that has come back.</summary>
    public static Action<string>? OnRestored { get; set; }

    public static bool Enabled => PurchaseImpl?.CanMakePayments() ?? false;

    /// <summary>Some purchase waits for its goods.</summary>
    public static bool NeedsToCommit => PurchaseImpl?.GetRemainingTransactionNum() > 0;

    public static bool IsError => PurchaseImpl?.IsError() ?? false;

    public static int ErrorCode => PurchaseImpl?.GetErrorCode() ?? 0;

    private static IPurchase Store => PurchaseImpl ?? throw new InvalidOperationException("No store was chosen.");

    /// <param name="autoCreate">Takes this platform's own store; else one was chosen before.</param>
    public static void Initialize(bool autoCreate = true)
    {
        if (autoCreate)
            PurchaseImpl = new PurchaseDesktop();
        var listener = new PurchaseEventListener();
        _listener = new SceneObject(nameof(PurchaseEventListener)) { With = [listener] };
        Scenes.Place(_listener);
        Store.Install(listener);
    }

    /// <param name="autoCreate">Also forgets the store.</param>
    public static void DestroyPurchase(bool autoCreate = true)
    {
        PurchaseImpl?.Uninstall();
        _listener.IfAlive()?.Destroy();
        if (autoCreate)
            PurchaseImpl = null;
    }

    public static void DownloadProducts(IEnumerable<string> productsIds)
    {
        ClearError();
        Download = DownloadStatus.None;
        Store.ClearProductsId();
        foreach (var id in productsIds)
            Store.AddProductsId(id);
        Store.RequestProductsInfo();
    }

    public static void ClearError() => PurchaseImpl?.ClearError();

    /// <summary>Null if the store hasn't named one.</summary>
    public static string? GetPrice(string productsId) => PurchaseImpl?.GetPrice(productsId);

    public static string? GetPriceCurrencyCode(string productsId) => PurchaseImpl?.GetPriceCurrencyCode(productsId);

    /// <summary>Has the store ask the player; <see cref="Status"/> then tells what has become of it.</summary>
    public static void Buy(string productsId, string payload)
    {
        ClearError();
        if (Enabled && Device.IsConnectNetwork)
        {
            // The store may answer at once.
            Status = PurchaseStatus.Purchasing;
            if (!Store.Buy(productsId, payload))
                Status = PurchaseStatus.Failed;
            return;
        }

        Device.ShowAlert("", Enabled ? DisconnectNetworkMessage : DisabledMessage);
        Status = PurchaseStatus.Failed;
    }

    /// <summary>Has the store name each purchase that waits for its goods.</summary>
    public static void StartTransactionCommit()
    {
        ClearError();
        Status = PurchaseStatus.PurchasingWait;
        CommitingNum = Store.StartTransactionCommit();
    }

    public static void FinishTransactionCommit(string transactionId) => Store.FinishTransactionCommit(transactionId);

    /// <summary>Has the store give back what was bought for good.</summary>
    public static void StartRestore()
    {
        Restore = RestoreStatus.Executing;
        Store.RestoreTransaction();
    }

    public static string? GetReceipt(string transactionId) => Store.GetReceipt(transactionId);

    public static string GetSignature(string transactionId) => Store.GetSignature(transactionId);
}
