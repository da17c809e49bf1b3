using System.Collections.Immutable;

namespace Qel.Shared.Rules;

/// <summary>What the craft machines of teams take, and what their pots get for it.</summary>
public static class CraftMachineRules
{
    /// <summary>The item of the first rarity's craft cards; those of the others follow it.</summary>
    private const int FirstCraftCard = (int)MstItemEnum.NCRAFTCARD - 1;

    /// <summary>Times of day in UTC at which everybody can craft again.</summary>
    public static readonly ImmutableArray<TimeSpan> Resets = [new(2, 0, 0), new(9, 0, 0)];

    /// <summary>When everybody could craft again for the last time, seen from a moment.</summary>
    public static DateTimeOffset PeriodOf(DateTimeOffset time)
    {
        var day = new DateTimeOffset(time.UtcDateTime.Date, TimeSpan.Zero);
        var passed = Resets.Where(reset => day + reset <= time).ToArray();
        return passed.Length > 0 ? day + passed[^1] : day.AddDays(-1) + Resets[^1];
    }

    /// <summary>How many copies of a card can be given away. At its first level a card keeps the copy that it is itself.</summary>
    public static long SpareCopies(int level, long copies) => Math.Max(0, level < 2 ? copies - 1 : copies);

    /// <summary>How many cards of a rarity the machine takes at once.</summary>
    public static int MostCards(this MstLeagueRecord league, int rarity) => (MstRarityEnum)rarity switch
    {
        MstRarityEnum.N => league.NDisposal,
        MstRarityEnum.R => league.RDisposal,
        MstRarityEnum.SR => league.SrDisposal,
        MstRarityEnum.HR => league.HrDisposal,
        _ => 0,
    };

    /// <summary>Whether an item stands for cards of a rarity.</summary>
    public static bool IsCraftCard(long item) => RarityOf(item) is >= (int)MstRarityEnum.N and <= (int)MstRarityEnum.HR;

    /// <summary>The rarity of the cards that a craft card stands for.</summary>
    public static int RarityOf(long craftCard) => (int)craftCard - FirstCraftCard;

    /// <summary>What craft cards bring to the team's pot.</summary>
    public static int PointsOf(IEnumerable<ItemModel> items, IReadOnlyCollection<MstCraftcardCountCoefficientRecord> coefficients) =>
        items.Where(item => item.ItemType == MstItemTypeEnum.ITEM && IsCraftCard(item.ItemId))
            .Sum(item => PointsOf(item.ItemId, (int)item.ItemCount, coefficients));

    /// <inheritdoc cref="PointsOf(IEnumerable{ItemModel}, IReadOnlyCollection{MstCraftcardCountCoefficientRecord})"/>
    public static int PointsOf(long craftCard, int count, IReadOnlyCollection<MstCraftcardCountCoefficientRecord> coefficients) =>
        count * (coefficients.FirstOrDefault(row => row.Rarity == RarityOf(craftCard))?.Coef ?? 1);
}
