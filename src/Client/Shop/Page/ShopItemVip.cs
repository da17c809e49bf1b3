/*
 * Fills the common offer layout from a pass; without a VipRecord the banner is null.
 */
namespace Qel.Client.App;

/// <summary>A pass.</summary>
public sealed class ShopItemVip : ShopItemOffer<VipProductInfo>
{
    protected override string SoldOutText => Words.Of("使用中");

    protected override void UpdateContent(VipProductInfo info) => ShowOffer(info, info.VipRecord?.BannerPath);
}
