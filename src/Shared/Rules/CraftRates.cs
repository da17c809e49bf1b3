namespace Qel.Shared.Rules;

/// <summary>Cards are crafted out of craft cards as rare as they are. Each copy makes the next ones dearer.</summary>
public static class CraftRates
{
    /// <summary>What each of the next copies costs.</summary>
    /// <param name="rates">Those of all rarities.</param>
    /// <param name="rarity">The card's.</param>
    /// <param name="crafted">Copies that the player has crafted before.</param>
    /// <param name="copies">How many are crafted at once.</param>
    public static int[] PricesOf(IEnumerable<MstShopCraftRateRecord> rates, int rarity, int crafted, int copies)
    {
        var steps = rates.Where(rate => rate.Rarity == rarity).OrderBy(rate => rate.BorderCount).ToArray();
        return [.. Enumerable.Range(crafted + 1, Math.Max(0, copies)).Select(copy => steps.First(rate => rate.BorderCount >= copy).Cost)];
    }

    public static MstItemEnum CurrencyOf(int rarity) => (MstRarityEnum)rarity switch
    {
        MstRarityEnum.N => MstItemEnum.NCRAFTCARD,
        MstRarityEnum.R => MstItemEnum.RCRAFTCARD,
        MstRarityEnum.SR => MstItemEnum.SCRAFTCARD,
        MstRarityEnum.HR => MstItemEnum.HCRAFTCARD,
        _ => default,
    };
}
