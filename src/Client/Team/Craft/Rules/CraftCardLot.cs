using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>Craft cards of a rarity that a pot may hold.</summary>
internal sealed record CraftCardLot(long ItemId, long Min, long Max)
{
    /// <summary>Each kind once, in the order of the description.</summary>
    public static List<CraftCardLot> Of(IEnumerable<CardPackInnerItem>? items) =>
    [
        .. from item in items ?? []
           where CraftMachineRules.IsCraftCard(item.ItemId)
           group item by item.ItemId into same
           select new CraftCardLot(same.Key, same.Sum(item => item.MinCount), same.Sum(item => item.MaxCount)),
    ];
}
