using Qel.Shared.Master;

namespace Qel.Server;

/// <summary>Cards of one rarity that a pack draws.</summary>
/// <param name="Rarity">Of all of them.</param>
/// <param name="Kinds">Most different cards.</param>
/// <param name="Min">Fewest copies, if there are any.</param>
/// <param name="Max">Most copies.</param>
/// <param name="Chance">How many packs of a hundred have them.</param>
internal sealed record CardLot(MstRarityEnum Rarity, int Kinds, int Min, int Max, int Chance = 100)
{
    /// <summary>The numbers of a league. The higher it is, the more there is to get.</summary>
    public CardLot In(long league) => this with { Min = PackContents.Grow(Min, league), Max = PackContents.Grow(Max, league) };
}

/// <summary>Something besides cards.</summary>
internal sealed record ItemLot(MstItemEnum Item, int Min, int Max)
{
    /// <inheritdoc cref="CardLot.In"/>
    public ItemLot In(long league) => new(Item, PackContents.Grow(Min, league), PackContents.Grow(Max, league));
}
