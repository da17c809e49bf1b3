/*
 * Carries one row's data to RankingContents.Init, which needs both RankingOrder and Info.
 */
using Qel.Shared.Ranking;

namespace Qel.Client.App;

/// <summary>One entry of a ranking.</summary>
public sealed record RankingData
{
    public RankingOrder? RankingOrder { get; init; }

    public DisplayData? Info { get; init; }

    /// <summary>
    /// Set for past seasons; it brings the deck.
    /// </summary>
    public RankerRankingDisplayData? RankerData { get; init; }
}
