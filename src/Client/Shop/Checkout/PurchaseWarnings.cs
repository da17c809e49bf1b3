namespace Qel.Client.App;

/// <summary>Tells the player why a product can't be bought, and leads him to what he lacks.</summary>
internal sealed class PurchaseWarnings(ShopPurchaseCheck shop)
{
    /// <summary>True if nothing speaks against the purchase.</summary>
    public bool WarningCheck(CheckResult checkResult, ShopUiButtonType currentCategory, ShopProductInfo productInfo)
    {
        if (checkResult == CheckResult.Ok)
            return true;

        var isBetChip = currentCategory == ShopUiButtonType.BetChip;
        switch (checkResult)
        {
            case CheckResult.AlreadyPurchased:
                Refuse(isBetChip ? MstMessageEnum.AlreadyPurchasedBetChip : MstMessageEnum.AlreadyPurchased);
                break;
            case CheckResult.PossessionMax:
                Refuse(isBetChip ? MstMessageEnum.PossessionMaxBetChip : MstMessageEnum.PossessionMax);
                break;
            case CheckResult.VipDay:
                Refuse(MstMessageEnum.AlreadyPurchasedVip, productInfo.RestVipDay);
                break;
            case CheckResult.NeedsToCommit:
                Ask(NeedsToCommitDialog());
                break;
            case CheckResult.CrystalShortage or CheckResult.FreeCrystalShortage:
                Audio.Se.Play(Audio.SeConstants.se_tap);
                ModelessManager.ShowMessage(MstMessageEnum.CrystalShortage);
                break;
            case CheckResult.BetCoinShortage:
                Ask(ResourceShortageDialog(productInfo, MstMessageEnum.GoToHalcyBattleLiveQuestion, MstMessageEnum.GoToHalcyBattleLive));
                break;
            case CheckResult.GoldShortage or CheckResult.FreeGoldShrtage:
                Ask(ResourceShortageDialog(productInfo, MstMessageEnum.PurchaseQuestion, MstMessageEnum.GoToPurchase));
                break;
            default:
                Refuse(MstMessageEnum.IsLocked);
                break;
        }

        return false;
    }

    private static void Refuse(MstMessageEnum message, params object?[] args)
    {
        Audio.Se.Play(Audio.SeConstants.se_cannot);
        ModelessManager.ShowMessage(message, args);
    }

    private static void Ask(Dialog.Element question)
    {
        Audio.Se.Play(Audio.SeConstants.se_tap);
        DialogManager.OpenModeless(question);
    }

    private static Dialog.Element NeedsToCommitDialog() =>
        new Dialog.Element(MstMessageEnum.PurchaseNeedsToCommitTitle, MstMessageEnum.PurchaseNeedsToCommit)
            .Cancel().Ok(Message.Get(MstMessageEnum.PurchaseNeedsToCommitButton), window =>
            {
                window.ExecuteInStateMachine = GoOn();
                return true;
            });

    /// <summary>The store may still be busy.</summary>
    private static IEnumerator GoOn()
    {
        while (ShopPurchase.Exists && !ShopPurchase.Instance.CommitStart())
            yield return null;
    }

    private Dialog.Element ResourceShortageDialog(ShopProductInfo product, MstMessageEnum question, MstMessageEnum way)
    {
        var currency = (MstItemEnum)product.PaymentType;
        var name = Message.WithinSentence(Message.GetItemName(currency));
        return new Dialog.Element(Message.Get(MstMessageEnum.ResourceShortage, name), Message.Get(question, name))
            .Cancel().Ok(Message.Get(way), _ =>
            {
                shop.CloseAllDialogItem();
                Lead(currency);
                return true;
            });
    }

    private static void Lead(MstItemEnum currency)
    {
        if (currency is MstItemEnum.BETCOIN)
        {
            Ways.To?.OpenLiveBattles();
            return;
        }

        ShopManager.Instance.OnChangeCrystalGoldTab((int)ShopCrystalGoldTabType.Crystal);
        ShopManager.Instance.OnPointerDownCategoryButton(ShopUiButtonType.CrystalGoldVip);
    }
}
