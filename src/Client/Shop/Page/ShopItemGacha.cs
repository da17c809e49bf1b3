using System.Globalization;

namespace Qel.Client.App;

/// <summary>A pack that is sold in steps, or a sale that is shown as large.</summary>
public sealed class ShopItemGacha : ShopItemOffer<ShopProductInfo>
{
    private readonly Label _stepCount = new()
    {
        Stretch = new Border(6, 8, 6, 6), Font = Fonts.Tag, Fit = (15, 21),
        Alignment = Anchor.MiddleCenter, Wraps = true,
    };
    private readonly Image _step;

    /// <param name="onClickInfo">Gets the product's kind and index when the player wants to know what can be in it.</param>
    public ShopItemGacha(Action<int, int> onClickInfo)
    {
        _step = new Image(Art.Sticker) { Anchor = Anchor.UpperLeft, X = -12, Y = 4, Width = 84, Height = 84, Children = [_stepCount] };
        Contents.Add(_step);
        Contents.Add(new ShopInfoButton(() => onClickInfo((int)(ProductInfo?.ProductType ?? ShopProductType.None), Index))
        {
            Anchor = Anchor.LowerRight, X = -12, Y = 70,
        });
    }

    protected override void UpdateContent(ShopProductInfo info)
    {
        var hasSteps = info is GachaProductInfo { Type: GachaProductInfo.PackType.StepUpAllLoop };
        var banner = (info as GachaProductInfo)?.CurrentStep?.Banner ?? (info as SaleProductInfo)?.Record.Banner;
        ShowOffer(info, banner, hasSteps);
        _step.IsShown = hasSteps;
        _stepCount.Text = info is GachaProductInfo gacha ? string.Create(CultureInfo.InvariantCulture, $"STEP\n{gacha.StepIndex + 1}") : "";
    }
}
