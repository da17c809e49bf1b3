/*
 * Decides which shelf shows and fills it. Come loads the catalogue if there is none, picks a
 * category and hands it through Init to OnPointerDownCategoryButton, which calls InitCategory to
 * fill the page and TurnTo to show it. The fill methods read CurrentCraftRarity and
 * _lastSelectedCrystalGoldTabId, so these must be set before a fill. The store's shelves fill in a
 * routine of their own, which reports back through OnStoreChanged.
 */
using static Qel.Client.App.ShopUiButtonType;

namespace Qel.Client.App;

/// <summary>What stands on the shelves.</summary>
public sealed partial class ShopManager
{
    /// <summary>Where a player goes who has bought something today.</summary>
    private static readonly ShopUiButtonType[] _inOrderOfNews = [Daily, CrystalGoldVip, Sale, BetChip];

    protected override void OnSingletonAwake()
    {
        _crystalGoldTabs.OnChangeTab.AddListener(OnChangeCrystalGoldTab);
        _cardCraftTabs.OnChangeTab.AddListener(OnChangeCardCraftTab);
        ShopPurchase.Instance.Callback = _shopPurchaseCheck.VipCrystalCallback;
    }

    protected override IEnumerator Come()
    {
        _shopPemble.SetDispPemble(true);
        // Home loads the list, but that can have failed.
        if (ShopDataSingleton.ProductList is null)
            yield return LoadCatalogue();
        var (category, tab) = _openData ?? (FindCategory(), ShopCrystalGoldTabType.Gold);
        // A request counts for one visit; the next one starts from FindCategory again.
        _openData = null;
        Init(category, tab);
        TutorialManager.ShowPicture(TutorialManager.Picture.Shop);
    }

    protected override IEnumerator Leave()
    {
        _shopPemble.SetDispPemble(false);
        yield break;
    }

    private static int CountOf(ShopProductType type) => ShopDataSingleton.GetProductCount(type);

    /// <summary>The offers of the day until one was bought, then what is new.</summary>
    private static ShopUiButtonType FindCategory() =>
        ShopDataSingleton.ProductList?.DailyShopItemList?.Exists(item => item.BoughtCnt > 0) != true ? Daily
        : _inOrderOfNews.FirstOrDefault(category => ShopDataSingleton.IsShowBatch(ShopUtil.ConvertBtn2Batch(category)), Sale);

    private void Init(ShopUiButtonType type, ShopCrystalGoldTabType tab)
    {
        UpdateResource(isImmediately: true);
        (CurrentCategory, _lastSelectedCrystalGoldTabId) = (None, tab);
        _bookmarks.Init();
        // With CurrentCategory at None any category counts as a change, so TurnTo runs even for
        // the shelf of the last visit.
        OnPointerDownCategoryButton(type);
    }

    private IEnumerator LoadCatalogue()
    {
        var records = DataManager.Instance.UserGetRecords(showConnect: true);
        yield return records;
        var products = DataManager.Instance.SendGetShopItem(showConnect: true);
        yield return products;
        if (products is { IsRefused: false, Reply: { } list })
        {
            // Both answers are stored together, and only when the list came; otherwise the
            // singleton keeps what it had.
            ShopDataSingleton.Instance.Set(list, records.Reply);
            HomeDataManager.Instance.SetShopPriority(list);
            yield break;
        }

        yield return products.TellRefusal();
    }

    /// <summary>The guide, the bookmarks and the light go with the shelf.</summary>
    private void TurnTo(ShopUiButtonType category)
    {
        // Plays only when the wanted light differs from the one there: Daily to Sale gives false
        // != false and plays nothing, Premium to Sale gives false != true and plays RaysOut.
        if (category == Premium != (_bgAnimator.State == RaysIn))
            _bgAnimator.Play(category == Premium ? RaysIn : RaysOut);
        CurrentCategory = category;
        _shopPemble.Set(category, IsSoldOut(category));
        _customer.Show(_categories[(int)category].Customer);
        _bookmarks.Mark(category);
        _ground.Color = _categories[(int)category].BgColor.Mix(Color.White, 0.35f);
        for (var i = 0; i < _categories.Length; i++)
            _categories[i].RootObj.IsShown = i == (int)category;
    }

    private void InitCategory(ShopUiButtonType category, bool keepPosition)
    {
        // The craft cards must be numbered in a row in the order of the rarities: rarity 2 shows
        // item NCRAFTCARD + 2. Null hides all amounts.
        _purse.Show(category switch
        {
            CardCraft => MstItemEnum.NCRAFTCARD + (int)CurrentCraftRarity,
            BetChip => MstItemEnum.BETCOIN,
            _ => null,
        });
        _categories[(int)category].Init(keepPosition);
    }

    private static void Fill(EndlessGrid grid, ShopProductType type, bool keepPosition, ShopCardCraftTabType craftTab = default)
    {
        // Read before the count is set, so that the player's place can be put back whatever the
        // new count does to it.
        var position = grid.AnchoredPosition;
        grid.MaxItemCount = ShopDataSingleton.GetProductCount(type, craftTab);
        if (keepPosition)
            grid.AnchoredPosition = position;
    }

    private void FillCardCraft(bool keepPosition)
    {
        Fill(_craftGrid, ShopProductType.CardCraft, keepPosition, CurrentCraftRarity);
        // Should this raise OnChangeTab, the handler finds the id it already has and returns, so
        // the fill doesn't run in a circle.
        _cardCraftTabs.ChangeTab((int)CurrentCraftRarity);
    }

    private void FillStore(bool keepPosition)
    {
        // An older routine may still wait for the store; it is stopped so that two don't fill the
        // same shelves.
        StopRoutine(_storeRoutine);
        _storeRoutine = StartRoutine(_storeShelves.SetCrystalVipList());
        _crystalGoldTabs.ChangeTab((int)_lastSelectedCrystalGoldTabId);
    }

    /// <summary>The player may be at another shelf by then.</summary>
    private void OnStoreChanged()
    {
        if (CurrentCategory == CrystalGoldVip)
            _shopPemble.Set(CurrentCategory, IsSoldOut(CurrentCategory));
    }

    private IEnumerator SetScrollPosVipRoutine(long vipId)
    {
        yield return Wait.Until(() => _storeShelves.IsFilled);
        // The -1 tells a missing pass from the first one, whose index is 0. Passes are put on the
        // shelf in this same order.
        var index = Enumerable.Range(0, CountOf(ShopProductType.Vip))
            .FirstOrDefault(i => ShopDataSingleton.GetVipProduct(i).Record.VipId == vipId, -1);
        if (index >= 0)
            _storeShelves.Vip.Focus(index);
    }

    /// <summary>News of the store are on its first tab.</summary>
    private void UpdateBatch()
    {
        if (CurrentCategory != CrystalGoldVip || _lastSelectedCrystalGoldTabId == ShopCrystalGoldTabType.Gold)
            _bookmarks.NoteVisit(CurrentCategory);
    }
}
