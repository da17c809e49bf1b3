/*
 * Selects which array ShopDataSingleton reads; None ends in an empty one.
 */
namespace Qel.Client.App;

/// <summary>The kinds of products.</summary>
public enum ShopProductType
{
    None = -1,
    Daily,
    CardCraft,
    Vip,
    Bonus,
    Crystal,
    Gold,
    Premium,
    Gacha,
    Sale,
    BetChip,
}
