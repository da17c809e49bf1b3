using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>Leads from a tap on a product to the product in the player's hands, or to the reason why that can't be.</summary>
public sealed class ShopPurchaseCheck : QelBehaviour
{
    private readonly ShopDialogPixBase _packInfoBase = new();
    private readonly PurchaseWarnings _warnings;
    private readonly ProductDialogs _dialogs;
    private readonly ShopCheckout _checkout;
    private readonly StoreCheckout _storeCheckout;
    private RoutineHandle? _purchase;

    public ShopPurchaseCheck()
    {
        _warnings = new PurchaseWarnings(this);
        _dialogs = new ProductDialogs(Confirm, _packInfoBase);
        _checkout = new ShopCheckout(this);
        _storeCheckout = new StoreCheckout(this);
    }

    /// <summary>One purchase at a time, however often the player taps.</summary>
    public bool IsBuying => _purchase is { IsOver: false };

    /// <summary>Tells whether a product can be bought now. The first reason against it counts.</summary>
    public static CheckResult PurchaseCheck(ShopProductInfo info) => info switch
    {
        { IsLocked: true } => CheckResult.IsLocked,
        { IsPossessionMax: true } => CheckResult.PossessionMax,
        { RestCnt: 0 } => CheckResult.AlreadyPurchased,
        { RestVipDay: > VipProductInfo.SoldOutDays } => CheckResult.VipDay,
        _ when ShopPurchase.NeedsToCommit => CheckResult.NeedsToCommit,
        CardCraftProductInfo or { IsSufficientResource: >= 0 } or { PaymentType: ShopUtil.PaymentTypeRealMoney } => CheckResult.Ok,
        _ => (MstItemEnum)info.PaymentType switch
        {
            MstItemEnum.CRYSTAL => CheckResult.CrystalShortage,
            MstItemEnum.FREECRYSTAL => CheckResult.FreeCrystalShortage,
            MstItemEnum.FREEGOLD => CheckResult.FreeGoldShrtage,
            MstItemEnum.BETCOIN => CheckResult.BetCoinShortage,
            _ => CheckResult.GoldShortage,
        },
    };

    /// <summary>A product was tapped. What can't be bought at all says so at once, the rest when the player agrees.</summary>
    public void OnClickShopItem(int type, int index)
    {
        var shop = ShopManager.Instance;
        if (IsBuying
            || DialogManager.IsOpen()
            || ShopDataSingleton.Find((ShopProductType)type, index, shop.CurrentCraftRarity) is not { } product)
        {
            return;
        }

        var result = CheckNow(product);
        var saysSo = product is CrystalProductInfo or GoldProductInfo
            || result is CheckResult.IsLocked or CheckResult.AlreadyPurchased or CheckResult.PossessionMax;
        if (saysSo && !_warnings.WarningCheck(result, shop.CurrentCategory, product))
            return;

        if (product is CrystalProductInfo)
        {
            Buy(product);
            return;
        }

        Audio.Se.Play(Audio.SeConstants.se_tap);
        _dialogs.Open(product);
    }

    /// <summary>Closes all windows of the shop.</summary>
    public void CloseAllDialogItem()
    {
        DialogManager.ForceCloseAll();
        _packInfoBase.CloseBase();
    }

    /// <summary>Shows what a purchase in the store has brought.</summary>
    public void VipCrystalCallback(List<ItemModel> items, long purchaseBaseId) => _storeCheckout.Present(items);

    protected override void OnCreated()
    {
        var canvas = new Canvas
        {
            HasOwnOrder = true, SortingOrder = ShopDialogPixBase.Order, Stretch = 0, Children = [_packInfoBase],
        };
        canvas.SceneObject.SetParent(SceneObject);
    }

    private static CheckResult CheckNow(ShopProductInfo product)
    {
        (product as DailyProductInfo)?.UpdatePossessionMax();
        return PurchaseCheck(product);
    }

    /// <summary>
    /// Answers a window's button: the player agrees. The purchase doesn't run in the window, which closes on the way.
    /// </summary>
    private bool Confirm(Dialog window, ShopProductInfo product, int count)
    {
        if (!IsBuying)
            Buy(product, count);
        window.ExecuteInStateMachine = WaitForPurchase();
        return false;
    }

    private void Buy(ShopProductInfo product, int count = 1) => _purchase = StartRoutine(CheckOut(product, count));

    private IEnumerator WaitForPurchase()
    {
        while (IsBuying)
            yield return null;
    }

    private IEnumerator CheckOut(ShopProductInfo product, int count)
    {
        if (ShopManager.ReloadCheck() || !_warnings.WarningCheck(CheckNow(product), ShopManager.Instance.CurrentCategory, product))
            yield break;

        yield return product switch
        {
            StoreProductInfo sold => _storeCheckout.BuyCrystalVip(sold),
            CardCraftProductInfo card => _checkout.Craft(card, count),
            _ => _checkout.Buy(product),
        };
    }
}
