namespace Qel.Client.App;

/// <summary>Copies that the player has and needs for a card's next level. On the highest level it is what can be kept.</summary>
internal readonly record struct CardProgress(long Have, long Need, bool IsLevelMax)
{
    /// <summary>From 0 to 1.</summary>
    public float Part => Have <= 0 ? 0 : Have < Need ? (float)Have / Need : 1;

    public static CardProgress Of(MstCardRecord card, int level, long getCount, long totalCount)
    {
        if (card.IsBonds())
            return OfBond(card, level, getCount, totalCount);

        card.GetNext(level, totalCount, out var next, out var rest);
        rest = Math.Max(0, rest); // whoever shows somebody else's card doesn't know his copies
        return next == 0 ? new(rest, card.GetPossessionLimit(), true) : new(rest, next, false);
    }

    /// <summary>A team's units grow by experience, which the caller knows. Without any they have their full level.</summary>
    private static CardProgress OfBond(MstCardRecord card, int level, long getCount, long totalCount)
    {
        if (totalCount >= 0)
            return new(getCount, totalCount, false);

        var full = MasterdataManager.Get<MstTeamUnitGrowMaterialRecord>().FindByRarity(card.Rarity).Find(row => row.Lv == level);
        return full is null ? new(getCount, totalCount, true) : new(full.Exp, full.Exp, true);
    }
}
