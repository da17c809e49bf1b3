namespace Qel.Client.App;

/// <summary>What a card's row says about its units.</summary>
public static class MstCardExtension
{
    private const long MostStones = 9999;

    public static bool IsTower(this MstCardRecord card) => card.CardType == MstCardTypeEnum.TOWER;

    /// <summary>It belongs to a team.</summary>
    public static bool IsBonds(this MstCardRecord card) => card.Bonds != 0;

    /// <summary>There is no level above this one.</summary>
    public static bool IsLevelMax(this MstCardRecord card, int level) => card.IsBonds()
        ? level >= MasterdataManager.Get<MstTeamUnitGrowMaterialRecord>().FindByRarity(card.Rarity)
            .Select(row => row.Lv).DefaultIfEmpty().Max()
        : level >= card.GetMaxLevel();

    public static int GetMaxLevel(this MstCardRecord card) => card.IsTower()
        ? MasterdataManager.All<MstTowerGrowMaterialRecord>().Count - 1
        : MasterdataManager.All<MstUnitGrowMaterialRecord>().Count - 1;

    /// <summary>Copies or stones, and gold, that the level after this one takes; nothing if there is none.</summary>
    public static (long Count, long Gold) GetLevelUpCost(this MstCardRecord card, int level) => card.IsTower()
        ? MasterdataManager.Get<MstTowerGrowMaterialRecord>(level + 1) is { } stones ? (stones.StoneNum, stones.GoldNum) : default
        : MasterdataManager.Get<MstUnitGrowMaterialRecord>(level + 1) is { } copies ? copies.GetExpTable(card.Rarity) : default;

    /// <summary>Copies that the card has used up on its way to a level; a tower's are stones.</summary>
    public static long GetTotalCount(this MstCardRecord card, int level) => Costs(card).Take(level + 1).Sum();

    /// <summary>The level that follows from the copies used up.</summary>
    /// <param name="card">A tower counts as a unit here.</param>
    /// <param name="currentCount">Copies left.</param>
    /// <param name="totalCount">All copies that there ever were.</param>
    /// <param name="level">-1 if they don't suffice for any.</param>
    /// <param name="nextCount">Copies that the next level takes; 0 if there is none.</param>
    public static void GetLevel(this MstCardRecord card, long currentCount, long totalCount, out int level, out long nextCount)
    {
        (level, nextCount) = (0, 0);
        var (used, costs) = (totalCount - currentCount, UnitCosts(card));
        for (var (next, sum) = (0, 0L); used >= sum; sum += costs[next++])
        {
            (level, nextCount) = (next - 1, costs.ElementAtOrDefault(next));
            if (next == costs.Length)
                return;
        }
    }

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
        {
            nextCount = 1;
            remainder = card.IsTower() ? 0 : totalCount;
        }
        else
        {
            nextCount = costs.ElementAtOrDefault(level + 1);
            remainder = card.IsTower() ? totalCount : totalCount - costs.Skip(1).Take(level).Sum();
        }

        card.GetLimit(level, out var limit);
        remainder = Math.Min(remainder, limit);
    }

    /// <summary>Most copies that a player can have in reserve.</summary>
    public static void GetLimit(this MstCardRecord card, int level, out long limit) =>
        limit = card.IsTower()
            ? MostStones
            : CardReserve.MostCopies(
                MasterdataManager.All<MstUnitGrowMaterialRecord>(),
                MasterdataManager.All<MstCardPossessionLimitRecord>(),
                card.Rarity, level);

    /// <summary>Copies of its rarity that can be kept beyond those that levels take.</summary>
    public static long GetPossessionLimit(this MstCardRecord card) =>
        CardReserve.SpareCopies(MasterdataManager.All<MstCardPossessionLimitRecord>(), card.Rarity);

    /// <summary>One of its units draws.</summary>
    public static bool IsDraw(this MstCardRecord card) =>
        !card.IsTower() && UnitsOf(card).Any(unit => MasterdataManager.Get<MstUnitRecord>(unit) is { DrawId: not 0 });

    /// <summary>Whom a card brings first; null for a card without units.</summary>
    public static MstUnitRecord? GetFirstUnit(this MstCardRecord card) =>
        UnitsOf(card) is [var first, ..] ? MasterdataManager.Get<MstUnitRecord>(first) : null;

    /// <summary>Where its first unit moves; INVALID for a card without units.</summary>
    public static MstActiveAreaEnum GetActiveArea(this MstCardRecord card) => card.GetFirstUnit()?.ActiveArea ?? MstActiveAreaEnum.INVALID;

    /// <summary>The league that brings it; null for a card of no league.</summary>
    public static MstLeagueIdRecord? GetUnlockLeagueRecord(this MstCardRecord card) =>
        MasterdataManager.Get<MstLeagueIdRecord>(card.ReleaseRank);

    public static MstNiceplayRecord[] GetNicePlay(this MstCardRecord card, MstNiceplaySettingnumEnum type) =>
        [.. MasterdataManager.All<MstNiceplayRecord>().Where(play => play.CardId == card.Id && play.SettingNum == type)];

    /// <summary>Those that are known of by then.</summary>
    public static MstCardRecord[] GetReleaseUnitIds(this IEnumerable<MstCardRecord> cards, DateTimeOffset now) =>
        [.. cards.Where(card => card.Id != 0 && card.PreviewTime <= now.UtcDateTime)];

    /// <summary>Those that a league brings.</summary>
    public static MstCardRecord[] GetUnlock(this IEnumerable<MstCardRecord> cards, int rank) =>
        [.. cards.Where(card => card.Id != 0 && card.ReleaseRank == rank)];

    private static int[] UnitsOf(MstCardRecord card) => MasterdataManager.Get<MstDeployRecord>(card.DeployId)?.GetUnitIds() ?? [];

    /// <summary>What each level takes, from 0 on.</summary>
    private static long[] Costs(MstCardRecord card) =>
        card.IsTower() ? [.. MasterdataManager.All<MstTowerGrowMaterialRecord>().Select(row => (long)row.StoneNum)] : UnitCosts(card);

    private static long[] UnitCosts(MstCardRecord card) =>
        [.. MasterdataManager.All<MstUnitGrowMaterialRecord>().Select(row => row.GetExpTable(card.Rarity).Cards)];
}
