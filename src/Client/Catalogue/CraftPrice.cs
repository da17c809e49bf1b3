namespace Qel.Client.App;

/// <summary>Each copy of a card that a player crafts can cost more than the one before.</summary>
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

        var rates = MasterdataManager.All<MstShopCraftRateRecord>().Where(row => row.Rarity == card.Rarity).OrderBy(row => row.BorderCount).ToArray();
        var (crafted, sum) = (UserDataSingleton.Instance.userData.GetCardCraftCnt(card.Id), 0);
        for (var copy = crafted + 1; copy <= crafted + copies; copy++)
            sum += last = rates.FirstOrDefault(row => row.BorderCount >= copy)?.Cost ?? 0;
        return sum;
    }
}
