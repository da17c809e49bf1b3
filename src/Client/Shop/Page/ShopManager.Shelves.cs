using static Qel.Client.App.ShopUiButtonType;

namespace Qel.Client.App;

/// <summary>What stands on the shelves, what is new there, and how long it stays.</summary>
public sealed partial class ShopManager
{
    private const int SecondsOfDay = 86_400;

    /// <summary>Where a player goes who has bought something today.</summary>
    private static readonly ShopUiButtonType[] _inOrderOfNews = [Daily, CrystalGoldVip, Sale, BetChip];

    protected override void OnSingletonAwake()
    {
        _crystalGoldTabs.OnChangeTab.AddListener(OnChangeCrystalGoldTab);
        _cardCraftTabs.OnChangeTab.AddListener(OnChangeCardCraftTab);
        ShopPurchase.Instance.Callback = _shopPurchaseCheck.VipCrystalCallback;
    }

    private static int CountOf(ShopProductType type) => ShopDataSingleton.GetProductCount(type);

    private void StartOpening()
    {
        StopRoutine(_opening);
        _opening = StartRoutine(Open());
    }

    private IEnumerator Open()
    {
        // Home may not have got the list.
        if (ShopDataSingleton.ProductList is null)
            yield return LoadCatalogue();
        var (category, tab) = _openData ?? (FindCategory(), ShopCrystalGoldTabType.Gold);
        _openData = null;
        Init(category, tab);
        HomeMultiSceneManager.Instance.CanTransition = true;
    }

    /// <summary>The offers of the day until one was bought, then what is new.</summary>
    private static ShopUiButtonType FindCategory() =>
        ShopDataSingleton.ProductList?.DailyShopItemList?.Exists(item => item.BoughtCnt > 0) != true ? Daily
        : _inOrderOfNews.FirstOrDefault(category => ShopDataSingleton.IsShowBatch(ShopUtil.ConvertBtn2Batch(category)), Sale);

    private void Init(ShopUiButtonType type, ShopCrystalGoldTabType tab)
    {
        UpdateResource(isImmediately: true);
        (CurrentCategory, _lastSelectedCrystalGoldTabId) = (None, tab);
        StartTimer();
        InitBatch();
        for (var i = 0; i < _categories.Length; i++)
            _categories[i].Btn.Init(i != (int)CrystalGoldVip || StoreShelves.CrystalVipEnable);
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
            ShopDataSingleton.Instance.Set(list, records.Reply);
            HomeDataManager.Instance.SetShopPriority(list);
            yield break;
        }

        yield return DialogManager.OpenModal(new Dialog.Element(Message.Get(MstMessageEnum.Error), products.Refusal).Ok());
    }

    private void InitCategory(ShopUiButtonType category, bool keepPosition)
    {
        var part = _categories[(int)category];
        _ground.Color = part.BgColor.Mix(Color.White, 0.35f);
        _purse.Show(category switch
        {
            CardCraft => MstItemEnum.NCRAFTCARD + (int)CurrentCraftRarity,
            BetChip => MstItemEnum.BETCOIN,
            _ => null,
        });
        part.Init(keepPosition);
    }

    private static void Fill(EndlessGrid grid, ShopProductType type, bool keepPosition, ShopCardCraftTabType craftTab = default)
    {
        var position = grid.AnchoredPosition;
        grid.MaxItemCount = ShopDataSingleton.GetProductCount(type, craftTab);
        if (keepPosition)
            grid.AnchoredPosition = position;
    }

    private void FillCardCraft(bool keepPosition)
    {
        Fill(_craftGrid, ShopProductType.CardCraft, keepPosition, CurrentCraftRarity);
        _cardCraftTabs.ChangeTab((int)CurrentCraftRarity);
    }

    private void FillStore(bool keepPosition)
    {
        StopRoutine(_storeRoutine);
        _storeRoutine = StartRoutine(_storeShelves.SetCrystalVipList(_shopPemble.SoldOut));
        _crystalGoldTabs.ChangeTab((int)_lastSelectedCrystalGoldTabId);
    }

    private IEnumerator SetScrollPosVipRoutine(long vipId)
    {
        yield return Wait.Until(() => _storeShelves.IsFilled);
        var index = Enumerable.Range(0, CountOf(ShopProductType.Vip)).FirstOrDefault(i => ShopDataSingleton.GetVipProduct(i).Record.VipId == vipId, -1);
        if (index >= 0)
            _storeShelves.Vip.Focus(index);
    }

    private void InitBatch()
    {
        for (var i = 0; i < _categories.Length; i++)
            ShowNews(i, ShopDataSingleton.IsShowBatch(ShopUtil.ConvertBtn2Batch((ShopUiButtonType)i)));
    }

    private void ShowNews(int category, bool isNew) =>
        _categories[category].Btn.Batch.ForceSetCount(CommonBatch.Type.Special, CommonBatch.Notation.Exclamation, isNew ? 1 : 0);

    /// <summary>What the player sees is no news any more. That of the store is on its first tab.</summary>
    private void UpdateBatch(ShopUiButtonType category)
    {
        if (_categories[(int)category].Btn.Batch.GetCount() == 0 || (category == CrystalGoldVip && _lastSelectedCrystalGoldTabId != ShopCrystalGoldTabType.Gold))
            return;

        ShowNews((int)category, isNew: false);
        ShopDataSingleton.UpdateLastCheckTime(category);
        ShopDataSingleton.UpdateLastCheckItemList(category);
    }

    private void StartTimer()
    {
        StopRoutine(_timer);
        _timer = StartRoutine(UpdateReCalcTime());
        _needToReload = false;
    }

    private IEnumerator UpdateReCalcTime()
    {
        var refresh = AppTimeUtil.GetNextDailyShopUpdateTime(TimeUtil.ServerTime);
        while (true)
        {
            var now = TimeUtil.ServerTime;
            for (var i = 0; i < _categories.Length; i++)
                ShowRest(_categories[i].Btn.RestTime, ShopDataSingleton.GetLimitTime((ShopUiButtonType)i), now);
            if (refresh < now)
                (refresh, _needToReload) = (AppTimeUtil.GetNextDailyShopUpdateTime(now), true);
            yield return Wait.RealSeconds(1);
        }
    }

    private void ShowRest(Label label, DateTimeOffset end, DateTimeOffset now)
    {
        if (end == DateTimeOffset.MaxValue)
        {
            label.Text = "";
            return;
        }

        var seconds = (long)(end - now).TotalSeconds;
        _needToReload |= seconds < 0;
        var time = AppTimeUtil.GetTimeTextList(Math.Max(0, seconds));
        label.Text = Message.Get(MstMessageEnum.ShopRestTime, time[0], time[1]);
        label.Color = seconds >= SecondsOfDay ? Color.White : Color.Rgb(0xFFE14D);
    }
}
