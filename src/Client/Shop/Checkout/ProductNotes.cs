namespace Qel.Client.App;

/// <summary>What else a player should know before he buys. Each note shows only where there is something to say.</summary>
internal sealed class ProductNotes : Row
{
    public ProductNotes(ShopProductInfo product)
    {
        (Gap, Align, Pack) = (16, Align.Center, Align.Center);
        if (LimitOf(product) is { } limit)
            Add(MakeTag(Art.IconShop, limit));
        if (product.PaymentType == (int)MstItemEnum.CRYSTAL)
            Add(MakeTag(Art.IconCrystal, Words.Of("買ったクリスタルだけで はらえます")));
        if (product.PaymentType == ShopUtil.PaymentTypeRealMoney)
            Add(new ShopButtonJp());
        IsShown = SceneObject.Children.Count > 0;
    }

    /// <summary>How often it can still be bought, or which of its steps comes next. The last step says nothing.</summary>
    private static string? LimitOf(ShopProductInfo product) => product switch
    {
        GachaProductInfo { Type: GachaProductInfo.PackType.StepUpAllLoop } pack => $"STEP {pack.StepIndex + 1}",
        GachaProductInfo { Type: not GachaProductInfo.PackType.LimitCount } pack when pack.StepIndex >= pack.StepInfo.Length - 1 => null,
        { RestCnt: >= 0 } and not CardCraftProductInfo and not VipProductInfo => Message.Get(MstMessageEnum.ShopRestCount, product.RestCnt),
        _ => null,
    };

    private static Row MakeTag(Sprite icon, string text) => new()
    {
        Back = Art.Slip, Height = 48, Padding = new Border(16, 4), Gap = 8, Align = Align.Center,
        Children = [new Image(icon) { Width = 32, Height = 32, PreserveAspect = true }, new Label(text) { Font = Fonts.Strong }],
    };
}
