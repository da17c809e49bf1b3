namespace Qel.Client.App;

/// <summary>Places of products that a shelf holds in rows.</summary>
internal static class ShopItemSize
{
    public const float OfferWidth = 386;
    public const float OfferHeight = 204;
    public const float CrystalWidth = 254;
    public const float CrystalHeight = 214;
}
