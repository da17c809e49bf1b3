using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.ShopDef;

namespace Qel.Client.App;

/// <summary>
/// The page of the shop: six parts with their shelves.
/// It knows when offers end, and has the player see the new ones first.
/// </summary>
public sealed partial class ShopManager : MenuPage<ShopManager>
{
    private readonly ShopPurchaseCheck _shopPurchaseCheck = new();
    private (ShopUiButtonType Button, ShopCrystalGoldTabType Tab)? _openData;
    private ShopCrystalGoldTabType _lastSelectedCrystalGoldTabId;
    private RoutineHandle? _storeRoutine;
    private RoutineHandle? _vipRoutine;

    public ShopUiButtonType CurrentCategory { get; private set; } = ShopUiButtonType.None;

    public ShopCardCraftTabType CurrentCraftRarity { get; private set; }

    /// <summary>Offers have changed. The player is told so, and sees the new ones after that; nothing else should happen then.</summary>
    public static bool ReloadCheck(ShopUiButtonType nextShopUiButtonType = ShopUiButtonType.None)
    {
        if (!Exists || !Instance._bookmarks.IsStale)
            return false;

        Instance._shopPurchaseCheck.CloseAllDialogItem();
        var notice = new Dialog.Element(MstMessageEnum.ShopProductUpdateTitle, MstMessageEnum.ShopProductUpdateMessage)
        {
            ShowCloseButton = false, EnableCloseButton = false, EnableCloseCollision = false,
        };
        DialogManager.OpenModeless(notice.Ok(window =>
        {
            window.ExecuteInStateMachine = Instance.TimeoutCallback(nextShopUiButtonType);
            return true;
        }));
        return true;
    }

    /// <summary>Turns home to a part of the shop.</summary>
    public static void Enter(ShopUiButtonType buttonType, ShopCrystalGoldTabType tabType = ShopCrystalGoldTabType.Gold)
    {
        if (Exists)
            Instance.OpenRequest(buttonType, tabType);
        HomeMultiSceneManager.Instance.ChangePageImmediate((int)HomeMultiSceneManager.Scene.Shop);
    }

    /// <summary>Where the page begins when it comes next; if it is there already, it turns to it now.</summary>
    public void OpenRequest(ShopUiButtonType buttonType, ShopCrystalGoldTabType tabType = ShopCrystalGoldTabType.Gold)
    {
        _openData = (buttonType, tabType);
        if (HomeMultiSceneManager.GetNowPage() == (int)HomeMultiSceneManager.Scene.Shop)
            OnActive();
    }

    /// <summary>Shows a pass, as soon as the passes stand on their shelf.</summary>
    public void SetScrollPosVip(long vipId)
    {
        StopRoutine(_vipRoutine);
        _vipRoutine = StartRoutine(SetScrollPosVipRoutine(vipId));
    }

    public void OnPointerDownCategory(int id) => OnPointerDownCategoryButton((ShopUiButtonType)id);

    public void OnPointerDownCategoryButton(ShopUiButtonType id, bool keepPosition = false)
    {
        if (ReloadCheck(id))
            return;

        if (id == ShopUiButtonType.CrystalGoldVip && !StoreShelves.CrystalVipEnable)
        {
            ModelessManager.ShowMessage(MstMessageEnum.ProductSaleEnd);
            return;
        }

        // First the tab is chosen, then the page with the tabs shows.
        InitCategory(id, keepPosition);
        if (id != CurrentCategory)
            TurnTo(id);
        UpdateBatch();
    }

    public void OnChangeCrystalGoldTab(int id)
    {
        if (id == (int)_lastSelectedCrystalGoldTabId)
            return;

        _lastSelectedCrystalGoldTabId = (ShopCrystalGoldTabType)id;
        InitCategory(ShopUiButtonType.CrystalGoldVip, keepPosition: false);
        UpdateBatch();
        _shopPemble.Set(CurrentCategory, IsSoldOut(CurrentCategory));
    }

    public void OnChangeCardCraftTab(int id)
    {
        if (id == (int)CurrentCraftRarity)
            return;

        CurrentCraftRarity = (ShopCardCraftTabType)id;
        InitCategory(ShopUiButtonType.CardCraft, keepPosition: false);
    }

    /// <summary>That part, or the tab of it that shows, has nothing.</summary>
    public bool IsSoldOut(ShopUiButtonType category) => category switch
    {
        ShopUiButtonType.Daily => CountOf(ShopProductType.Daily) == 0,
        ShopUiButtonType.CardCraft => ShopDataSingleton.GetProductCount(ShopProductType.CardCraft, CurrentCraftRarity) == 0,
        ShopUiButtonType.CrystalGoldVip => _storeShelves.IsSoldOut(_lastSelectedCrystalGoldTabId),
        ShopUiButtonType.Premium => CountOf(ShopProductType.Premium) == 0,
        ShopUiButtonType.Sale => CountOf(ShopProductType.Gacha) + CountOf(ShopProductType.Sale) == 0,
        ShopUiButtonType.BetChip => CountOf(ShopProductType.BetChip) == 0,
        _ => false,
    };

    /// <summary>Shows what the player has of the shop's own currencies.</summary>
    public void UpdateResource(bool isImmediately) => _purse.UpdateResource(isImmediately);

    /// <summary>Gets all offers anew. Without an answer the old ones stay, and the next tap asks again.</summary>
    public IEnumerator ReloadRoutine(bool keepPosition, ShopUiButtonType nextShopUiButtonType = ShopUiButtonType.None)
    {
        yield return LoadCatalogue();
        UpdateResource(isImmediately: false);
        _bookmarks.Init();
        var next = nextShopUiButtonType == ShopUiButtonType.None ? CurrentCategory : nextShopUiButtonType;
        if (next != ShopUiButtonType.None) // none is chosen before the player's first visit
            OnPointerDownCategoryButton(next, keepPosition);
    }

    public IEnumerator TimeoutCallback(ShopUiButtonType nextShopUiButtonType = ShopUiButtonType.None) =>
        ReloadRoutine(keepPosition: false, nextShopUiButtonType);

    /// <summary>Shows what was in a pack that the player has bought.</summary>
    public IEnumerator OpenCardPack(List<ItemModel> items, long cardpackId, Action? callback = null)
    {
        var opening = CardPackOpenManager.Instance;
        (opening.Items, opening.OpenType) = (items, CardPackOpenManager.OpenTypeEnum.CardPack);
        opening.SetBox(cardpackId);
        return opening.PlayScene(callback);
    }

    /// <summary>Opens the page that tells what can be in a pack.</summary>
    public void OnClickInfo(int category, int index)
    {
        if (!ReloadCheck() && FindInfo((ShopProductType)category, index) is var (page, id))
            StartRoutine(WebViewManager.Instance.OpenOfGame("web/cardpack/index", $"shopType={(int)page}&mstId={id}"));
    }

    private static (ShopTypeEnum Page, long Id)? FindInfo(ShopProductType category, int index) => category switch
    {
        ShopProductType.Bonus => (ShopTypeEnum.PurchaseCardPack, ShopDataSingleton.GetBonusProduct(index).Record.Id),
        ShopProductType.Premium => (ShopTypeEnum.PremiumCardPack, ShopDataSingleton.GetPremiumProduct(index).Record.Id),
        ShopProductType.Gacha => (ShopTypeEnum.SaleCardPack, ShopDataSingleton.GetGachaProduct(index).Record.Id),
        ShopProductType.Sale => (ShopTypeEnum.Sale, ShopDataSingleton.GetSaleProduct(index).Record.Id),
        _ => null,
    };

    private void OnClickShopItem(int productType, int index)
    {
        if (!ReloadCheck())
            _shopPurchaseCheck.OnClickShopItem(productType, index);
    }
}
