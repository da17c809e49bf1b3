/*
 * Shows an amount with a picture from a shared sprite sheet, for crystal and gold products alike.
 */
using System.Globalization;

namespace Qel.Client.App;

/// <summary>A heap of crystals for money, or of gold for crystals.</summary>
public sealed class ShopItemCrystal : ShopItemBase<ShopProductInfo>
{
    private readonly Image _heap = new() { Anchor = Anchor.UpperCenter, Y = -8, Width = 152, Height = 106, PreserveAspect = true };
    private readonly Label _num = new()
    {
        Anchor = Anchor.LowerCenter, Y = 59, Width = 220, Height = 36,
        Font = Fonts.Strong, Alignment = Anchor.MiddleCenter,
    };

    public ShopItemCrystal() : base(254, 204)
    {
        Price.Width = 200;
        Contents.Add(_heap);
        Contents.Add(_num);
    }

    private static SpriteSheet? Heaps => Assets.Find<SpriteSheet>("2D/Interface/ShopPieces");

    protected override void UpdateContent(ShopProductInfo info)
    {
        // Any other kind of product gives null here, which the next step turns into an empty name.
        var picture = info is CrystalProductInfo crystal ? crystal.Record.ImagePath : (info as GoldProductInfo)?.Record.ImagePath;
        // Without the sheet or the sprite, a plain icon stands in: a coin for gold, a crystal for
        // the rest.
        _heap.Sprite = Heaps?.Find(picture ?? "") ?? (info is GoldProductInfo ? Art.IconCoin : Art.IconCrystal);
        // Grouped without decimals: 12000 becomes "12,000" in any locale.
        _num.Text = info.Num.ToString("N0", CultureInfo.InvariantCulture);
    }
}
