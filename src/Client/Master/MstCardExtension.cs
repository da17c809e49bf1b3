namespace Qel.Client.App;

/// <summary>What a card's row says about its units.</summary>
public static class MstCardExtension
{
    public static bool IsTower(this MstCardRecord card) => card.CardType == MstCardTypeEnum.TOWER;

    /// <summary>It belongs to a team.</summary>
    public static bool IsBonds(this MstCardRecord card) => card.Bonds != 0;

    /// <summary>Copies that the card has used up on its way to a level; a tower's are stones.</summary>
    public static long GetTotalCount(this MstCardRecord card, int level) => card.IsTower()
        ? Rows<MstTowerGrowMaterialRecord>(level).Sum(row => (long)row.StoneNum)
        : Rows<MstUnitGrowMaterialRecord>(level).Sum(row => (long)((MstRarityEnum)card.Rarity switch
        {
            MstRarityEnum.N => row.NCardNum,
            MstRarityEnum.R => row.RCardNum,
            MstRarityEnum.SR => row.SCardNum,
            MstRarityEnum.HR => row.HCardNum,
            _ => 0,
        }));

    /// <summary>One of its units draws.</summary>
    public static bool IsDraw(this MstCardRecord card) =>
        !card.IsTower() && UnitsOf(card).Any(unit => MasterdataManager.Get<MstUnitRecord>(unit) is { DrawId: not 0 });

    /// <summary>Where its first unit moves; INVALID for a card without units.</summary>
    public static MstActiveAreaEnum GetActiveArea(this MstCardRecord card) =>
        UnitsOf(card) is [var first, ..] && MasterdataManager.Get<MstUnitRecord>(first) is { } unit ? unit.ActiveArea : MstActiveAreaEnum.INVALID;

    private static int[] UnitsOf(MstCardRecord card) => MasterdataManager.Get<MstDeployRecord>(card.DeployId)?.GetUnitIds() ?? [];

    private static IEnumerable<T> Rows<T>(int level) where T : class, IMasterRecord =>
        (MasterdataManager.Get<T>().Records ?? []).Take(level + 1);
}
