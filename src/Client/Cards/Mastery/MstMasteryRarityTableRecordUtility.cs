/*
 * Turns a card's total of mastery points into a level and the points within it, by walking the
 * rarity's levels upwards and taking off the cost of each full one. With costs of 10 and 20, a
 * total of 25 gives level 2 with 15 of 20.
 */
namespace Qel.Client.App;

/// <summary>Reads the levels of mastery, which each rarity has its own of.</summary>
public static class MstMasteryRarityTableRecordUtility
{
    /// <param name="rarity">The card's.</param>
    /// <param name="totalCount">All points that the card has ever got.</param>
    public static MasteryLevelInfo GetCurrentLevelInfo(int rarity, int totalCount)
    {
        var levels = LevelsOf(rarity);
        var rest = totalCount;
        foreach (var level in levels)
        {
            var (points, isStop) = (level.MasterdPoint, level.IsStopper > 0);
            if (level.IsRepeat > 0)
            {
                // A repeating level takes all that is left and starts over when full: 70 points at
                // 30 each leave 10. A cost of 0 would divide by zero.
                var remain = points == 0 ? rest : rest % points;
                return new() { Level = level.MasteryLevel, Max = points, Remain = remain, IsStop = isStop };
            }
            // A stopper ends the walk even when full, so Remain can exceed Max there: 60 of 50.
            if (isStop || rest < points)
            {
                return new()
                {
                    Level = level.MasteryLevel, Max = points, Remain = rest,
                    IsStop = isStop, IsStopMax = isStop && rest >= points,
                };
            }

            rest -= points;
        }

        // Reached when every level is full and none repeats or stops; Max keeps its -1.
        return new() { Level = levels[^1].MasteryLevel, Remain = rest };
    }

    /// <summary>Copies that a full level brings.</summary>
    public static int GetRewardCount(int rarity, int level) => LevelsOf(rarity).First(row => row.MasteryLevel == level).RewardCount;

    private static MstMasteryRarityTableRecord[] LevelsOf(int rarity)
    {
        // The walk needs ascending levels, and at least one for levels[^1].
        var levels = MasterdataManager.All<MstMasteryRarityTableRecord>()
            .Where(row => row.Rarity == rarity)
            .OrderBy(row => row.MasteryLevel).ToArray();
        return levels.Length > 0 ? levels : throw new InvalidOperationException("masery not found");
    }
}
