namespace Qel.Client.App;

/// <summary>What a card's row says about its units.</summary>
public static class MstCardExtension
{
    public static bool IsTower(this MstCardRecord card) => card.CardType == MstCardTypeEnum.TOWER;

    /// <summary>It belongs to a team.</summary>
    public static bool IsBonds(this MstCardRecord card) => card.Bonds != 0;

    /// <summary>One of its units draws.</summary>
    public static bool IsDraw(this MstCardRecord card) =>
        !card.IsTower() && UnitsOf(card).Any(unit => MasterdataManager.Get<MstUnitRecord>(unit) is { DrawId: not 0 });

    /// <summary>Where its first unit moves; INVALID for a card without units.</summary>
    public static MstActiveAreaEnum GetActiveArea(this MstCardRecord card) =>
        UnitsOf(card) is [var first, ..] && MasterdataManager.Get<MstUnitRecord>(first) is { } unit ? unit.ActiveArea : MstActiveAreaEnum.INVALID;

    private static int[] UnitsOf(MstCardRecord card) => MasterdataManager.Get<MstDeployRecord>(card.DeployId)?.GetUnitIds() ?? [];
}
