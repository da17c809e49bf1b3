using Qel.Shared.Constants.ShopDef;

namespace Qel.Server;

/// <summary>What a player has bought that is limited. Offers that come again begin anew.</summary>
internal sealed class Purchases(PlayerState state)
{
    /// <param name="shop">Where it is sold.</param>
    /// <param name="id">Its master row.</param>
    /// <param name="start">When the offer began; null counts those of any time.</param>
    public int CountOf(ShopTypeEnum shop, long id, DateTime? start) =>
        state.Bought?.FirstOrDefault(bought => bought.Is(shop, id) && (start is null || bought.Start == start.Value.Ticks))?.Count ?? 0;

    public void Add(Offer offer)
    {
        var count = CountOf(offer.Shop, offer.Id, offer.Start);
        state.Bought =
        [
            .. state.Bought?.Where(bought => !bought.Is(offer.Shop, offer.Id)) ?? [],
            new() { Shop = offer.Shop, Id = offer.Id, Start = offer.Start.Ticks, Count = count + 1 },
        ];
    }
}

[Record]
internal sealed partial class BoughtOffer
{
    public ShopTypeEnum Shop { get; set; }

    public long Id { get; set; }

    public long Start { get; set; }

    public int Count { get; set; }

    public bool Is(ShopTypeEnum shop, long id) => Shop == shop && Id == id;
}
