using Qel.Shared.Master;

namespace Qel.Content.Master.Pieces;

/// <summary>A card: its price, the league that unlocks it, and who steps onto the field, in the order of their places.</summary>
public sealed record CardSheet(MstCardEnum Id, int Cost, MstRarityEnum Rarity, MstLeagueIdEnum League, params MstUnitEnum[] Units)
{
    /// <summary>Grows with the materials of teams and is never crafted.</summary>
    public bool IsBond { get; init; }

    /// <summary>Cards pictured beside its strong and its weak points.</summary>
    public MstCardEnum[] StrongAgainst { get; init; } = [];

    public MstCardEnum[] WeakAgainst { get; init; } = [];
}
