/*
 * Lays out a tall cell with a pack's picture, two names and an info button, and loads the picture
 * by the pack's colour whenever the content is updated.
 */
namespace Qel.Client.App;

/// <summary>A card pack with the best that there is, on a place as high as the shelf.</summary>
public sealed class ShopItemPremium : ShopItemBase<PremiumProductInfo>
{
    private readonly Image _productImage = new() { Anchor = Anchor.UpperCenter, Y = -8, Width = 238, Height = 238, Enabled = false };
    private readonly Label _productName = new()
    {
        Anchor = Anchor.LowerCenter, Y = 138, Width = 230, Height = 40,
        Font = Fonts.Head, Fit = (15, 27), Alignment = Anchor.MiddleCenter,
    };
    private readonly Label _viewName = new()
    {
        Anchor = Anchor.LowerCenter, Y = 84, Width = 236, Height = 40,
        Font = Fonts.Caption, Fit = (15, 20), Alignment = Anchor.MiddleCenter,
    };
    private LoadState<object>? _imageLoader;

    /// <inheritdoc cref="ShopItemGacha(Action{int, int})"/>
    public ShopItemPremium(Action<int, int> onClickInfo) : base(254, 440)
    {
        (Price.Width, Price.Height, Price.Y) = (214, 58, 14);
        foreach (var part in (Element[])[_productImage, _productName, _viewName])
            Contents.Add(part);
        // Index is read when the button is pressed, not here, where Initialize hasn't set it yet.
        Contents.Add(new ShopInfoButton(() => onClickInfo((int)ShopProductType.Premium, Index))
        {
            Anchor = Anchor.UpperRight, X = -14, Y = -14,
        });
    }

    protected override void UpdateContent(PremiumProductInfo info)
    {
        (_productName.Text, _viewName.Text) = (info.ProductName, info.ViewName);
        // Cancels the load for an earlier product before asking for this one's picture.
        _imageLoader?.Cancel();
        // The three zeros are fixed text and not padding: a PackColor of 2 asks for
        // Shop_Product05_0002, so the sprite names must follow that pattern.
        _imageLoader = SpriteManager.GetSprite($"2D/Banner/ShopSale/Shop_Product05_000{info.Record.PackColor}", _productImage.Reveal);
    }
}
