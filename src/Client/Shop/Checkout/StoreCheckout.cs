/*
 * Takes a product through the platform's store and later shows what it has brought. BuyCrystalVip
 * checks age and monthly limit when the game runs in Japanese, then BuyAtStore waits for the store
 * and tells of any outcome but a success. The goods arrive apart from that, through Present, which
 * queues one presentation behind the other. Both paths use windows, so a presentation starts only
 * when none is open.
 */
using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.ResCode;
using static Qel.Client.Native.Purchase;

namespace Qel.Client.App;

/// <summary>Buys in the store: asks young players how old they are, keeps them to their limit, and shows what came.</summary>
internal sealed class StoreCheckout(ShopPurchaseCheck shop)
{
    /// <summary>
    /// Tags for the item window. The cards of a pack have tags of their own below and appear when
    /// the pack is opened.
    /// </summary>
    private static readonly EnumAddType[] _shownTags = [EnumAddType.Purchase, EnumAddType.ShopBonus, EnumAddType.PurchaseBonus];
    private static readonly EnumAddType[] _packTags =
        [EnumAddType.ShopCardPack, EnumAddType.ShopCardPackCertainly, EnumAddType.PurchaseCardPack];

    /// <summary>
    /// The presentation started last. The next one waits for it, which makes a chain in the order
    /// of the calls to Present.
    /// </summary>
    private RoutineHandle? _presentation;

    private static DataManager Data => DataManager.Instance;

    /// <summary>Ends when the player knows what has become of it. The goods come by <see cref="Present"/>.</summary>
    public IEnumerator BuyCrystalVip(StoreProductInfo product)
    {
        Audio.Se.Play(Audio.SeConstants.se_shop_buy);
        // An iterator can't return a value or have out parameters, so AskForAge answers through a
        // callback. It must answer on every path, because without an answer the purchase goes
        // ahead.
        var isAllowed = true;
        if (GameSetting.Lang == LanguageType.Japanese)
            yield return AskForAge(product, answer => isAllowed = answer);
        if (isAllowed)
            yield return BuyAtStore(product);
        // Crystals are bought straight from the tap, without a product window that would have to
        // be closed.
        if (product is not CrystalProductInfo)
            shop.CloseAllDialogItem();
    }

    /// <summary>Purchases that come together are shown one after the other.</summary>
    public void Present(List<ItemModel> items) => _presentation = shop.StartRoutine(PresentAfter(_presentation, items));

    private static IEnumerator AskForAge(StoreProductInfo product, Action<bool> answer)
    {
        if (ShopAgeInputDialog.NeedUpdateAge())
        {
            SnsButtonManager.SetActiveButton(false);
            yield return ShowAgeInputDialog();
            SnsButtonManager.SetActiveButton(true);
        }

        // If the age is still missing or negative after the question, the purchase ends without a
        // message.
        if (Data.User?.UserAge is not { Age: >= 0 and var age })
        {
            answer(false);
            yield break;
        }

        var month = Data.PurchasePayAmountThisMonth();
        yield return month;
        // Keeps the limits that the player is too young to be free of. With limits for ages 16 and
        // 20, a player of 15 has both, one of 17 only the second, and one of 20 none.
        var limits = MasterdataManager.All<MstShopPurchaseLimitRecord>().Where(limit => age < limit.Age).ToArray();
        // Without limits the sum doesn't matter, so a refused request stops only players who have
        // one.
        if (month.IsRefused && limits.Length > 0)
        {
            answer(false); // nobody knows how much he may still spend this month
            yield return DialogManager.Tell(MstMessageEnum.PurchaseFailedTitle, MstMessageEnum.PurchaseFailed);
            yield break;
        }

        // Read only after the request has ended. A sum equal to the limit still passes: with a
        // limit of 5000, 5000 is allowed and 5001 isn't.
        var sum = Data.PayAmountThisMonth + product.Record.PriceYen;
        var isOver = Array.Exists(limits, limit => sum > limit.PriceYen);
        answer(!isOver);
        if (isOver)
            yield return TellLimit();
    }

    private static IEnumerator ShowAgeInputDialog()
    {
        var request = new Dialog.Element(MstMessageEnum.ShopAgeInputTitle, MstMessageEnum.ShopAgeInput)
            .Ok("", null, nameof(Audio.SeConstants.se_fix_01));
        yield return DialogManager.OpenModal(request, DialogManager.DialogType.System);
        yield return DialogManager.OpenModal(new Dialog.Element(MstMessageEnum.ShopAgeInputTitle, () => new ShopAgeInputDialog()).Ok());
    }

    private static IEnumerator TellLimit()
    {
        // With ages 16 and 20 the groups read under 16, 16 to 19, and from 20, since a limit ends
        // at its own age.
        var (first, second) = (ShopAgeInputDialog.LimitAt(0), ShopAgeInputDialog.LimitAt(1));
        var limits = Message.Get(
            MstMessageEnum.PurchaseLimitAge, first.Age, first.PriceYen,
            first.Age, second.Age - 1, second.PriceYen, second.Age);
        return DialogManager.OpenModal(
            new Dialog.Element(Message.Get(MstMessageEnum.PurchaseError), $"{Message.Get(MstMessageEnum.PurchaseLimit)}\n{limits}").Ok(),
            DialogManager.DialogType.System);
    }

    private IEnumerator BuyAtStore(StoreProductInfo product)
    {
        SnsButtonManager.SetActiveButton(false);
        Connecting.Instance.SetTouchBlock(true, shop);
        // Tries again in each frame until the store takes the order; only then does the time limit
        // start.
        while (!ShopPurchase.Instance.Buy(product.Record.ProductId ?? ""))
            yield return null;

        var (start, end) = ShopPurchase.Limit();
        while (!ShopPurchase.Instance.IsIdle && !ShopPurchase.IsTimeout(start, end))
            yield return null;

        // Touches come back before the outcome is told, so that the player can answer that window.
        Connecting.Instance.SetTouchBlock(false, shop);
        yield return TellOutcome();
        SnsButtonManager.SetActiveButton(true);
    }

    /// <summary>Of a success tells what it has brought.</summary>
    private static IEnumerator? TellOutcome() => Status switch
    {
        PurchaseStatus.Canceled => DialogManager.Tell(MstMessageEnum.PurchaseCanceledTitle, MstMessageEnum.PurchaseCanceled),
        PurchaseStatus.Failed when ErrorCode == CommonResCode.DiskFull => DataManager.Front.Tell(ServerNotice.DiskFull),
        PurchaseStatus.PurchasingWait or PurchaseStatus.ServerError when ShopPurchase.NeedsToCommit =>
            DialogManager.Tell(MstMessageEnum.PurchaseNeedsToCommitTitle, Words.Of("品物は、あとでとどきます。")),
        PurchaseStatus.Failed or PurchaseStatus.ServerError =>
            DialogManager.Tell(MstMessageEnum.PurchaseFailedTitle, MstMessageEnum.PurchaseFailed),
        PurchaseStatus.Deferred => DialogManager.Tell(MstMessageEnum.PurchaseDelayedTitle, MstMessageEnum.PurchaseDelayed),
        _ => null,
    };

    /// <summary>
    /// Gets the former handle as an argument, because Present replaces the field as soon as this
    /// routine has started.
    /// </summary>
    private static IEnumerator PresentAfter(RoutineHandle? former, List<ItemModel> items)
    {
        while (former is { IsOver: false } || DialogManager.IsOpen())
            yield return null;

        yield return DialogManager.Tell(MstMessageEnum.PurchaseSuccessTitle, MstMessageEnum.PurchaseSuccess);
        yield return ShopManager.Instance.ReloadRoutine(keepPosition: true);
        yield return ShopCheckout.ShowItemGet(items.FindAll(item => _shownTags.Contains(item.Tag)));
        yield return OpenPack(items);
        yield return PresentPass(items);
        HeaderManager.Instance.UpdateUserResources(true);
    }

    /// <summary>
    /// The pack itself is an item of type AUTOCARDPACK, and its contents are found by their tags.
    /// If either is missing, or the pack has no record, null skips the opening.
    /// </summary>
    private static IEnumerator? OpenPack(List<ItemModel> items)
    {
        var pack = items.Find(item => item.ItemType == MstItemTypeEnum.AUTOCARDPACK);
        var contents = items.FindAll(item => _packTags.Contains(item.Tag));
        if (pack is null || contents.Count == 0 || MasterdataManager.Get<MstCardpackRecord>(pack.ItemId) is null)
            return null;

        return ShopManager.Instance.OpenCardPack(contents, pack.ItemId);
    }

    /// <summary>A new pass brings the first day's gifts at once.</summary>
    private static IEnumerator PresentPass(List<ItemModel> items)
    {
        var gifts = items.FindAll(item => StartCommands.VipTAddTypeSet.Values.Contains(item.Tag));
        if (gifts.Count == 0)
            yield break;

        // The first gift's tag decides the pass for all gifts. First can't fail, as that tag was
        // just found among the values.
        var kind = StartCommands.VipTAddTypeSet.First(pass => pass.Value == gifts[0].Tag).Key;
        if (UserDataSingleton.Instance.userData.GetVip(kind) is not { } pass)
            yield break;

        yield return SpecialPerformanceManager.Instance.ShowPassItemGet(pass, gifts);
        yield return ItemOverLimitDialog.ShowItemAutoSaleDialog(items);
    }
}
