namespace Qel.Shared.Rules;

/// <summary>How many copies of a card a player can keep: those that its levels still take, and some to spare.</summary>
public static class CardReserve
{
    public static long MostCopies(
        IEnumerable<MstUnitGrowMaterialRecord> levels, IEnumerable<MstCardPossessionLimitRecord> spare, int rarity, int level) =>
        levels.Where(row => row.Id > level).Sum(row => row.GetExpTable(rarity).Cards) + SpareCopies(spare, rarity);

    public static long SpareCopies(IEnumerable<MstCardPossessionLimitRecord> spare, int rarity) =>
        spare.FirstOrDefault(row => row.Rarity == rarity)?.ExtraCount ?? 0;
}
