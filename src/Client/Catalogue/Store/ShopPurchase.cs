using Qel.Client.Native;
using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>
/// Buys in the store and has the game's server give the goods. A purchase is done with only when the server has accepted its
/// receipt; until then the store keeps it, and it is handed in again.
/// </summary>
public sealed partial class ShopPurchase : SingletonBehaviour<ShopPurchase>, IStateOwner<ShopPurchase.PurchaseState>
{
    /// <summary>So long the store may take over anything that the player waits for.</summary>
    public const int SAFETY_PURCHASE_TIMEOUT_SECONDS = 180;

    /// <summary>A store that couldn't be reached may be back after this.</summary>
    internal const float SecondsToNextTry = 20;

    /// <summary>Purchases whose receipts are on their way.</summary>
    private readonly HashSet<string> _currentTransactionIds = [];

    private readonly StateMachine<PurchaseState> _stateMachine = new(PurchaseState.None);
    private string[] _productsIds = [];
    private string[] _buyProductsList = [];

    public enum PurchaseState
    {
        None,
        Initialize,
        Destory,
        GetProductsInfo,
        Commit,
        Buy,
    }

    /// <summary>The prices that were asked for have come.</summary>
    public static bool IsProductInfo => Purchase.Download == Purchase.DownloadStatus.Success;

    /// <summary>Something is bought whose goods haven't come.</summary>
    public static bool NeedsToCommit => Purchase.NeedsToCommit;

    /// <summary>Gets the goods of each purchase, and which product it was.</summary>
    public Action<List<ItemModel>, long>? Callback { get; set; }

    /// <summary>Ready for a request; all others are refused.</summary>
    public bool IsIdle => _stateMachine.Current == PurchaseState.None;

    /// <summary>The store takes payments.</summary>
    public bool IsFinishInitialize { get; private set; }

    /// <summary>Also true if somebody has set the clock back, or nobody would ever stop waiting.</summary>
    public static bool IsTimeout(DateTimeOffset timeStart, DateTimeOffset timeEnd) =>
        TimeUtil.LocalTime is var now && (now < timeStart || now >= timeEnd);

    /// <summary>From when to when something may last that begins now.</summary>
    public static (DateTimeOffset Start, DateTimeOffset End) Limit()
    {
        var now = TimeUtil.LocalTime;
        return (now, now.AddSeconds(SAFETY_PURCHASE_TIMEOUT_SECONDS));
    }

    public bool InitializeLibrary() => Enter(PurchaseState.Initialize);

    /// <summary>Asks the store what products cost.</summary>
    public bool GetProductsInfo(string[]? productsIds)
    {
        if (productsIds is not { Length: > 0 } || !IsIdle)
            return false;

        (Purchase.Download, _productsIds) = (Purchase.DownloadStatus.None, productsIds);
        return Enter(PurchaseState.GetProductsInfo);
    }

    /// <summary>Hands in the receipts of all purchases whose goods haven't come.</summary>
    public bool CommitStart() => Enter(PurchaseState.Commit);

    public bool Buy(string productId) => Buy([productId]);

    public bool Buy(string[] productsIds)
    {
        if (!IsIdle)
            return false;

        _buyProductsList = productsIds;
        return Enter(PurchaseState.Buy);
    }

    /// <summary>Gets each purchase that waits for its goods.</summary>
    public void OnCommitTransaction(string transactionId)
    {
        if (_currentTransactionIds.Add(transactionId))
            StartRoutine(HandIn(transactionId));
    }

    protected override void OnSingletonAwake()
    {
        _stateMachine.SearchAndRegisterRoutine(this);
        InitializeLibrary();
    }

    protected override void OnSingletonDestroy()
    {
        Purchase.DestroyPurchase();
        Purchase.OnCommitTransaction = null; // it would keep all of home in memory
    }

    protected override void OnUpdate() => _stateMachine.Update();

    private static IEnumerator WaitWhile(Func<bool> isGoingOn, Action? timedOut = null)
    {
        var (start, end) = Limit();
        while (isGoingOn())
        {
            if (IsTimeout(start, end))
            {
                timedOut?.Invoke();
                yield break;
            }

            yield return null;
        }
    }

    private static void GiveUp() => Purchase.Status = Purchase.PurchaseStatus.ServerError;

    private bool Enter(PurchaseState state)
    {
        if (!IsIdle)
            return false;

        _stateMachine.Next(state);
        return true;
    }

    private IEnumerator None()
    {
        if (IsFinishInitialize)
            yield break;

        yield return Wait.RealSeconds(SecondsToNextTry);
        InitializeLibrary();
    }

    private IEnumerator Initialize()
    {
        Purchase.DestroyPurchase(autoCreate: false);
        Purchase.Initialize(autoCreate: Purchase.PurchaseImpl is null);
        Purchase.DisabledMessage = Message.Get(MstMessageEnum.DisablePurchase);
        Purchase.DisconnectNetworkMessage = Message.Get(MstMessageEnum.DisconnectNetwork);
        Purchase.OnCommitTransaction = OnCommitTransaction;
        yield return Wait.Until(() => Purchase.Enabled || Purchase.IsError);

        IsFinishInitialize = Purchase.Enabled;
        Purchase.ClearError();
        _stateMachine.Next(PurchaseState.None);
    }

    private IEnumerator GetProductsInfo()
    {
        Purchase.DownloadProducts(_productsIds);
        yield return WaitWhile(() => Purchase.Download == Purchase.DownloadStatus.None);
        _stateMachine.Next(PurchaseState.None);
    }

    private IEnumerator Buy()
    {
        foreach (var id in _buyProductsList)
        {
            Purchase.Buy(id, "");
            yield return null;
            yield return WaitWhile(() => Purchase.Status is Purchase.PurchaseStatus.None or Purchase.PurchaseStatus.Purchasing, GiveUp);
            if (Purchase.Status != Purchase.PurchaseStatus.PurchasingWait)
                continue;

            _stateMachine.Next(PurchaseState.Commit);
            yield break;
        }

        _stateMachine.Next(PurchaseState.None);
    }

    private IEnumerator Commit()
    {
        if (NeedsToCommit)
        {
            Purchase.StartTransactionCommit();
            yield return WaitWhile(IsCommitting, GiveUp);
        }

        _stateMachine.Next(PurchaseState.None);
    }

    private static bool IsCommitting() => !Purchase.IsError && Purchase.Status switch
    {
        Purchase.PurchaseStatus.PurchasingWait => true,
        Purchase.PurchaseStatus.Success => Purchase.CommitingNum > 0,
        _ => false,
    };

    private IEnumerator HandIn(string transactionId)
    {
        var call = DataManager.Instance.Purchase(
            transactionId, Purchase.GetReceipt(transactionId) ?? "", Purchase.GetSignature(transactionId));
        yield return call;
        _currentTransactionIds.Remove(transactionId);
        if (call.Reply is { } answer && IsFinal(answer.ResCode))
            Finish(transactionId, answer);
        else
            GiveUp();
    }

    private void Finish(string transactionId, ProtocolCmdAppShopPurchaseBaseResponse answer)
    {
        Purchase.FinishTransactionCommit(transactionId);
        if (answer.ResCode != CommonResCode.Success)
        {
            Purchase.Status = Purchase.PurchaseStatus.Failed; // the purchase is done with, but has brought nothing
            return;
        }

        Purchase.Status = Purchase.PurchaseStatus.Success;

        Callback?.Invoke(answer.GetItemList ?? [], answer.PurchaseBaseId);
        AttributionUtil.EventTrackingPurchase(answer.PurchaseBaseId, transactionId, Purchase.GetPrice);
    }

    /// <summary>Handing in the same receipt again would change nothing.</summary>
    private static bool IsFinal(int code) => code == CommonResCode.Success || (AppResCode)code
        is AppResCode.PurchaseIosExecutedTransactionId or AppResCode.PurchaseIosEmptyReceipt
        or AppResCode.PurchaseIosInvalidReceipt or AppResCode.PurchaseAndroidExecutedOrderId;
}
