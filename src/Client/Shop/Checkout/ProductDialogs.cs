using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>The window in which a player looks at a product and buys it. Each kind has one of its own.</summary>
/// <param name="confirm">Answers the button that buys so many; true closes the window.</param>
/// <param name="packInfoBase">Lies behind packs that have a picture.</param>
public sealed class ProductDialogs(Func<Dialog, ShopProductInfo, int, bool> confirm, ShopDialogPixBase packInfoBase)
{
    public void Open(ShopProductInfo product)
    {
        switch (product)
        {
            case DailyProductInfo { Record.ItemType: (long)MstItemTypeEnum.CARD } daily:
                ShowUnitInfoDialog(daily.History.Param, daily);
                break;
            case DailyProductInfo { Record.ItemType: (long)MstItemTypeEnum.ITEM or (long)MstItemTypeEnum.AUTOCARDPACK } daily:
                ShowItemProductDialog([MakeItem(daily.Record.ItemType, daily.History.Param, daily.Record.ItemCnt)], daily);
                break;
            case CardCraftProductInfo card:
                ShowCardCraftNumSelectDialog(card);
                break;
            case VipProductInfo pass:
                Ask(pass.ProductName, () => new ShopVipDialog(pass), pass);
                break;
            case BonusProductInfo pack when pack.GetMainCardpack() is not null:
                ShowBonusDialog(pack, () => new ShopBonusDialog(pack), pack.Record.InfoImage);
                break;
            case BonusProductInfo pack:
                ShowItemProductDialog(pack.GetItems(), pack);
                break;
            case GoldProductInfo gold:
                ShowItemProductDialog(GoldOf(gold), gold);
                break;
            case PremiumProductInfo pack:
                ShowBonusDialog(pack, () => new ShopBonusDialog(pack), pack.Record.InfoImage);
                break;
            case GachaProductInfo pack:
                ShowBonusDialog(pack, () => new ShopBonusDialog(pack), pack.CurrentStep?.InfoImage);
                break;
            case SaleProductInfo sale when sale.GetMainCardpack() is not null:
                ShowBonusDialog(sale, () => new ShopBonusDialog(sale), sale.Record.InfoImage);
                break;
            case SaleProductInfo sale:
                ShowItemProductDialog(sale.GetItems(), sale);
                break;
            case BetChipProductInfo { CardRecord: not null } card:
                ShowUnitInfoDialog(card.History.ItemId, card);
                break;
            case BetChipProductInfo thing:
                ShowItemProductDialog([MakeItem(thing.Record.ItemType, thing.Record.ItemParam, thing.Record.ItemCnt)], thing);
                break;
        }
    }

    private static ItemModel MakeItem(long type, long id, int count) =>
        new() { ItemType = (MstItemTypeEnum)type, ItemId = (int)id, ItemCount = count };

    /// <summary>Gold is worth as much as the crystals that pay for it: bought ones bring bought gold.</summary>
    private static List<ItemModel> GoldOf(GoldProductInfo gold)
    {
        var user = UserDataSingleton.Instance.userData;
        return (MstItemEnum)gold.PaymentType is MstItemEnum.CRYSTAL or MstItemEnum.FREECRYSTAL
            ? CommonItemUtil.GetDetailsOfGoldByPaidCrystal(
                CommonItemUtil.GetUseDetailAsync(
                    gold.Price, EnumUseType.ShopUse, EnumAddType.ShopBuy,
                    user.GetItemValue(MstItemEnum.CRYSTAL), user.GetItemValue(MstItemEnum.FREECRYSTAL)),
                gold.Num)
            : [MakeItem((long)MstItemTypeEnum.ITEM, (long)MstItemEnum.GOLD, gold.Num)];
    }

    private void ShowItemProductDialog(List<ItemModel> items, ShopProductInfo product) =>
        Ask(Message.Get(MstMessageEnum.PurchaseCheck), () => new ShopDialogItemList(items, product), product);

    private void Ask(string title, Func<DialogContents> contents, ShopProductInfo product) =>
        DialogManager.OpenModeless(new Dialog.Element(title, contents).Cancel().Buy(product, window => confirm(window, product, 1)));

    /// <summary>The card's own window has the buttons.</summary>
    private void ShowUnitInfoDialog(long cardId, ShopProductInfo product)
    {
        var window = new Dialog.Element<UnitInfoDialog>("", () => new UnitInfoDialog())
        {
            ContentsInit = contents =>
            {
                contents.Init(cardId, UnitInfoDialog.Opener.Shop);
                contents.SetShopButtonInfo(
                    (MstItemEnum)product.PaymentType, product.Price,
                    ShopPurchaseCheck.PurchaseCheck(product) == CheckResult.Ok);
            },
        };
        DialogManager.OpenModeless(window.SetButton(
            new Dialog.DialogButtonElement { Type = Dialog.ButtonType.Cancel, DontCreate = true },
            new Dialog.DialogButtonElement { DontCreate = true, CallBack = opened => confirm(opened, product, 1) }));
    }

    private void ShowCardCraftNumSelectDialog(CardCraftProductInfo card) => DialogManager.OpenModeless(
        new Dialog.Element(MstMessageEnum.CardCraft, () => new ShopCardCraftSelectDialog(card, ShowCardCraftCheckDialog)).Cancel().Ok());

    private void ShowCardCraftCheckDialog(CardCraftProductInfo card, int num, int before, int after) => DialogManager.OpenModeless(
        new Dialog.Element(MstMessageEnum.CardCraft, () => new ShopCardCraftCheckDialog(card, num, before, after))
            .Cancel().Ok(window => confirm(window, card, num)));

    /// <summary>A pack that has a picture makes more of itself.</summary>
    private void ShowBonusDialog(ShopProductInfo product, Func<DialogContents> contents, string? picture)
    {
        if (string.IsNullOrEmpty(picture))
        {
            Ask(product.ProductName, contents, product);
            return;
        }

        packInfoBase.OpenBase(picture);
        var window = new Dialog.Element(product.ProductName, contents)
        {
            ShowCloseButton = false, EnableSaturation = false,
        };
        DialogManager.OpenModeless(
            window.Cancel().Buy(product, opened => confirm(opened, product, 1)), onEndProcess: packInfoBase.CloseBase);
    }
}
