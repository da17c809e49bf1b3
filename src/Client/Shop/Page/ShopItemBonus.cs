namespace Qel.Client.App;

/// <summary>Crystals that come with gifts.</summary>
public sealed class ShopItemBonus : ShopItemOffer<BonusProductInfo>
{
    protected override void UpdateContent(BonusProductInfo info) => ShowOffer(info, info.Record.ImagePath);
}
