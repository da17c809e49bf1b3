/*
 * Shows a product's price as a plate with a mark, an icon and a text, which each Show sets anew
 * from the product.
 */
namespace Qel.Client.App;

/// <summary>What a product costs, on clay like that of a button: all of the product is one.</summary>
internal sealed class ShopPrice : Image
{
    private readonly Image _icon = new() { Width = 30, Height = 30, PreserveAspect = true };
    private readonly Words _paid = new("有償") { Font = Fonts.Tag, Fit = (15, 16) };
    private readonly Label _text = new() { Font = Fonts.Label, Fit = (15, 25) };

    public ShopPrice() : base(Art.ButtonGold) =>
        Children = [new Row
        {
            Stretch = new Border(12, 8, 12, 4), Gap = 8, Pack = Align.Center, Align = Align.Center,
            Children = [_paid, _icon, _text],
        }];

    public void Show(ShopProductInfo product)
    {
        // Only 0 in gold counts as free; 0 in another currency still gets its text and icon from
        // PriceButton.
        var isFree = product is { Price: 0, PaymentType: (int)MstItemEnum.GOLD };
        Sprite = isFree ? Art.ButtonLeaf : Art.ButtonGold;
        _text.Text = isFree ? Words.Of("むりょう") : PriceButton.PriceOf(product);
        _icon.Sprite = isFree ? null : PriceButton.IconOf(product);
        _paid.IsShown = product.PaymentType == (int)MstItemEnum.CRYSTAL;
        // Must follow the choice of the sprite: without one, as for a free product, the icon
        // hides.
        _icon.IsShown = _icon.Sprite is not null;
    }
}
