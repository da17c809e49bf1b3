using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>The cards from which the player may choose one when the pack opens.</summary>
public sealed class ChoicePackUI : QelElement
{
    /// <summary>How many copies of a chosen card of that rarity there are.</summary>
    public static long GetChoiceCardCount(CardPackMstData data, int rarity) =>
        data.ChoiceCardCounts?.FirstOrDefault(count => count.Rarity == rarity)?.Count ?? 0;
}
