using System.Globalization;
using Qel.Client.Native;

namespace Qel.Client.App;

/// <summary>What a product costs, on clay like that of a button: all of the product is one.</summary>
internal sealed class ShopPrice : Image
{
    private readonly Image _icon = new() { Width = 30, Height = 30, PreserveAspect = true, IsTarget = false };
    private readonly Label _text = new() { Font = Fonts.Label, Fit = (14, 25), Wraps = false };

    public ShopPrice() : base(Art.ButtonGold)
    {
        IsTarget = false;
        Children = [new Row { Stretch = new Border(12, 8, 12, 4), Gap = 6, Pack = Align.Center, Align = Align.Center, Children = [_icon, _text] }];
    }

    public void Show(ShopProductInfo product)
    {
        var isFree = product is { Price: 0, PaymentType: (int)MstItemEnum.GOLD };
        Sprite = isFree ? Art.ButtonLeaf : Art.ButtonGold;
        _text.Text = isFree ? Words.Of("むりょう") : PriceOf(product);
        _icon.Sprite = isFree ? null : IconOf(product);
        _icon.IsShown = _icon.Sprite is not null;
    }

    /// <summary>As the player reads it.</summary>
    private static string PriceOf(ShopProductInfo product) => product is StoreProductInfo { Record.ProductId: { } id }
        ? Purchase.GetPrice(id) ?? "N/A"
        : product.Price.ToString("N0", CultureInfo.InvariantCulture);

    /// <summary>What one pays with; null for money.</summary>
    private static Sprite? IconOf(ShopProductInfo product) => product is CardCraftProductInfo craft
        ? SpriteManager.Instance.GetShopCardCraftRarityIcon(craft.Record.Rarity)
        : MasterdataManager.Get<MstItemRecord>(product.PaymentType) is { } item ? SpriteManager.Instance.GetItemIcon(item) : null;
}
