namespace Qel.Client.App;

/// <summary>What the player pays for copies of a card.</summary>
public static class CraftPrice
{
    /// <summary>Craft cards for some copies; null if the player can't keep that many.</summary>
    /// <param name="card">The card that is crafted.</param>
    /// <param name="copies">How many are crafted at once.</param>
    /// <param name="limit">Most copies that the player can have in reserve.</param>
    /// <param name="current">Copies that he has in reserve.</param>
    /// <param name="last">The price of the last copy.</param>
    public static int? Of(MstCardRecord card, int copies, long limit, long current, out int last)
    {
        last = 0;
        if (limit - current < copies)
            return null;

        var crafted = UserDataSingleton.Instance.userData.GetCardCraftCnt(card.Id);
        var prices = CraftRates.PricesOf(MasterdataManager.All<MstShopCraftRateRecord>(), card.Rarity, crafted, copies);
        last = prices.LastOrDefault();
        return prices.Sum();
    }
}
