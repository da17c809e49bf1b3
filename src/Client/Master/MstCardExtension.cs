namespace Qel.Client.App;

/// <summary>What a card's row says about its units.</summary>
public static class MstCardExtension
{
    private const long MostStones = 9999;

    public static bool IsTower(this MstCardRecord card) => card.CardType == MstCardTypeEnum.TOWER;

    /// <summary>It belongs to a team.</summary>
    public static bool IsBonds(this MstCardRecord card) => card.Bonds != 0;

    /// <summary>Copies that the card has used up on its way to a level; a tower's are stones.</summary>
    public static long GetTotalCount(this MstCardRecord card, int level) => Costs(card).Take(level + 1).Sum();

    /// <summary>How far a card of a level is on its way to the next one.</summary>
    /// <param name="card">A tower counts stones.</param>
    /// <param name="level">0 if the player doesn't own it.</param>
    /// <param name="totalCount">All copies that there ever were.</param>
    /// <param name="nextCount">Copies that the next level takes; 0 if there is none.</param>
    /// <param name="remainder">Copies that can be spent on it.</param>
    public static void GetNext(this MstCardRecord card, int level, long totalCount, out long nextCount, out long remainder)
    {
        var costs = Costs(card);
        if (level == 0)
            (nextCount, remainder) = (1, card.IsTower() ? 0 : totalCount);
        else
            (nextCount, remainder) = (costs.ElementAtOrDefault(level + 1), card.IsTower() ? totalCount : totalCount - costs.Skip(1).Take(level).Sum());
        card.GetLimit(level, out var limit);
        remainder = Math.Min(remainder, limit);
    }

    /// <summary>Most copies that a player can have in reserve.</summary>
    public static void GetLimit(this MstCardRecord card, int level, out long limit) =>
        limit = card.IsTower() ? MostStones : Costs(card).Skip(level + 1).Sum() + card.GetPossessionLimit();

    /// <summary>Copies of its rarity that can be kept beyond those that levels take.</summary>
    public static long GetPossessionLimit(this MstCardRecord card) =>
        MasterdataManager.All<MstCardPossessionLimitRecord>().FirstOrDefault(row => row.Rarity == card.Rarity)?.ExtraCount ?? 0;

    /// <summary>One of its units draws.</summary>
    public static bool IsDraw(this MstCardRecord card) =>
        !card.IsTower() && UnitsOf(card).Any(unit => MasterdataManager.Get<MstUnitRecord>(unit) is { DrawId: not 0 });

    /// <summary>Where its first unit moves; INVALID for a card without units.</summary>
    public static MstActiveAreaEnum GetActiveArea(this MstCardRecord card) =>
        UnitsOf(card) is [var first, ..] && MasterdataManager.Get<MstUnitRecord>(first) is { } unit ? unit.ActiveArea : MstActiveAreaEnum.INVALID;

    private static int[] UnitsOf(MstCardRecord card) => MasterdataManager.Get<MstDeployRecord>(card.DeployId)?.GetUnitIds() ?? [];

    /// <summary>What each level takes, from 0 on.</summary>
    private static long[] Costs(MstCardRecord card) => card.IsTower()
        ? [.. MasterdataManager.All<MstTowerGrowMaterialRecord>().Select(row => (long)row.StoneNum)]
        : [.. MasterdataManager.All<MstUnitGrowMaterialRecord>().Select(row => (long)((MstRarityEnum)card.Rarity switch
        {
            MstRarityEnum.N => row.NCardNum,
            MstRarityEnum.R => row.RCardNum,
            MstRarityEnum.SR => row.SCardNum,
            MstRarityEnum.HR => row.HCardNum,
            _ => 0,
        }))];
}
