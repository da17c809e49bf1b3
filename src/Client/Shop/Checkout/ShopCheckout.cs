/*
 * Sends a purchase or a card craft to the server and plays out the answer as a coroutine. Buy and
 * Craft both play a sound, wait for the call, close the shop's windows through the
 * ShopPurchaseCheck they were given, and then either tell of the failure or reload the shop and
 * show the items. ShopPurchaseCheck counts a purchase as running until these routines end, so
 * whatever the player has to see must be waited for in here. StoreCheckout shows its items through
 * ShowItemGet too.
 */
using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Constants.ShopDef;
using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>Buys for what the player has earned in the game, and shows him what he gets.</summary>
internal sealed class ShopCheckout(ShopPurchaseCheck shop)
{
    /// <summary>
    /// Items with other tags stay out of the item window. Present still hands the unfiltered list
    /// to the opening of the pack.
    /// </summary>
    private static readonly EnumAddType[] _shownTags = [EnumAddType.ShopBuy, EnumAddType.ShopBonus, EnumAddType.PurchaseBonus];

    /// <summary>Ends when the player has seen everything.</summary>
    public IEnumerator Buy(ShopProductInfo product)
    {
        Audio.Se.Play(Audio.SeConstants.se_shop_buy);
        var call = DataManager.Instance.SendRequestBuyShopItem(RequestOf(product));
        yield return call;
        shop.CloseAllDialogItem();
        // A call that wasn't refused but has no reply counts as failed here. A reply without a
        // list counts as a purchase with no items, and the shop still reloads.
        if (call is { IsRefused: false, Reply: { } reply })
            yield return Present(product, reply.GetItemList ?? []);
        else if (call.ResCode == (int)AppResCode.ShopSaleOutOfPeriod)
            yield return DialogManager.Tell(MstMessageEnum.SaleOverLimitTitle, MstMessageEnum.SaleOverLimit);
        else
            yield return DialogManager.Tell(MstMessageEnum.Error, MstMessageEnum.CanNotPurchase);
    }

    public IEnumerator Craft(CardCraftProductInfo card, int count)
    {
        Audio.Se.Play(Audio.SeConstants.se_fix_01);
        var call = DataManager.Instance.SendRequestCardCraftShopItem(new() { CardId = (int)card.Record.Id, CraftCnt = count });
        yield return call;
        shop.CloseAllDialogItem();
        if (call.IsRefused)
        {
            yield return DialogManager.Tell(MstMessageEnum.Error, MstMessageEnum.CardCraftFailed);
            yield break;
        }

        yield return ShopManager.Instance.ReloadRoutine(keepPosition: true);
        // Unlike in Buy, a missing reply is no failure here: the list is then empty and no window
        // opens.
        yield return ShowItemGet(call.Reply?.GetItemList ?? []);
    }

    /// <summary>Nothing is shown for nothing.</summary>
    internal static IEnumerator ShowItemGet(List<ItemModel> items)
    {
        if (items.Count > 0)
        {
            yield return SpecialPerformanceManager.Instance.ShowItemGet(new()
            {
                ItemList = items, Title = Message.Get(MstMessageEnum.ShopPurchaseFinish), EffectFlag = true,
            });
        }
    }

    private static ProtocolCmdAppBuyShopItemRequest RequestOf(ShopProductInfo product)
    {
        // A product without a case of its own, such as a daily one, goes as Normal with id 0. What
        // tells daily products apart is then the SlotIdx below.
        var (type, id) = product switch
        {
            BetChipProductInfo thing => (ShopTypeEnum.BetChip, thing.Record.Id),
            SaleProductInfo sale => (ShopTypeEnum.Sale, sale.Record.Id),
            GoldProductInfo gold => (ShopTypeEnum.Gold, gold.Record.Id),
            PremiumProductInfo pack => (ShopTypeEnum.PremiumCardPack, pack.Record.Id),
            GachaProductInfo pack => (ShopTypeEnum.SaleCardPack, pack.Record.Id),
            _ => (ShopTypeEnum.Normal, 0),
        };
        return new()
        {
            ShopType = (int)type, MstId = id, PaymentType = product.PaymentType, BuyCnt = 1,
            SlotIdx = (product as DailyProductInfo)?.History.SlotIdx ?? 0,
        };
    }

    private static IEnumerator Present(ShopProductInfo product, List<ItemModel> items)
    {
        // A currency from GOLD to FREEGOLD is updated in the header before the reload. Whatever
        // else has changed waits for the update at the end.
        if (product.PaymentType is >= (int)MstItemEnum.GOLD and <= (int)MstItemEnum.FREEGOLD)
            HeaderManager.Instance.UpdateUserResources((MstItemEnum)product.PaymentType, false);
        yield return ShopManager.Instance.ReloadRoutine(keepPosition: true);
        yield return ShowItemGet(items.FindAll(item => _shownTags.Contains(item.Tag)));
        // A pack without a record in the master data isn't opened, and the purchase ends as usual.
        if (PackOf(product) is { } pack && MasterdataManager.Get<MstCardpackRecord>(pack) is not null)
            yield return ShopManager.Instance.OpenCardPack(items, pack);
        HeaderManager.Instance.UpdateUserResources(true);
    }

    /// <summary>The card pack that opens at once.</summary>
    private static long? PackOf(ShopProductInfo product) => product switch
    {
        DailyProductInfo { IsAutoCardPack: true } daily => daily.Record.ItemParam,
        PremiumProductInfo pack => pack.Record.PackId,
        GachaProductInfo pack => pack.GetMainCardpack()?.ItemId,
        SaleProductInfo sale => sale.GetMainCardpack()?.ItemId,
        _ => null,
    };
}
