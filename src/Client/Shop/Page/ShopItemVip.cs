namespace Qel.Client.App;

/// <summary>A pass.</summary>
public sealed class ShopItemVip : ShopItemOffer<VipProductInfo>
{
    protected override void UpdateContent(VipProductInfo info) => ShowOffer(info, info.VipRecord?.BannerPath);
}
