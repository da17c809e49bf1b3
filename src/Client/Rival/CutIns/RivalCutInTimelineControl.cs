/*
 * Offers timelines methods without parameters and passes each call straight on to the current
 * RivalManager. It keeps no state; the two resets differ only in the ranking they name.
 */
namespace Qel.Client.App;

/// <summary>Tells the page what its timelines have come to.</summary>
public sealed class RivalCutInTimelineControl : QelBehaviour
{
    private static RivalManager Page => RivalManager.Instance;

    public void RivalOpenRanking() => Page.StartRivalOpenRanking();

    public void RivalResultRanking() => Page.StartRivalResultRanking();

    public void PauseRivalOpenTimeline() => Page.PauseRivalOpenCutIn();

    public void PauseRivalResultTimeline() => Page.PauseRivalResultCutIn();

    public void ResetRivalRankingAnimation() => Page.ResetRivalRankingAnimation(RivalRanking.RankingType.Rival);

    public void ResetMastersRankingAnimation() => Page.ResetRivalRankingAnimation(RivalRanking.RankingType.Masters);
}
