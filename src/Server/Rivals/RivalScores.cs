/*
 * Adds up a battle's score from its result, the first tower and, for wins, the time it took.
 */
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Master;
using Qel.Shared.Protocol;

namespace Qel.Server;

/// <summary>What a battle among rivals is worth.</summary>
internal static class RivalScores
{
    /// <summary>Quick losses bring nothing more.</summary>
    public static RivalScoreDetail Of(Season season, WinState result, bool isFirstToBreak, TimeSpan length)
    {
        var rule = season.Rows<MstRivalScoreRuleRecord>()[0];
        // The tightest limit that still holds the length, itself included: with limits of 60 and
        // 120 seconds, 90 falls under 120. Beyond the last limit there is no band, and a win gets
        // 0 for time.
        var band = season.Rows<MstRivalScoreTimeRuleRecord>()
            .Where(row => row.Id == rule.Id && length.TotalSeconds <= row.TimeSecTo)
            .MinBy(row => row.TimeSecTo);
        return new()
        {
            BaseScore = result switch { WinState.Win => rule.Win, WinState.Lose => rule.Lose, _ => rule.Draw },
            FirstTowerScore = isFirstToBreak ? rule.FirstTower : 0,
            TimeScore = result == WinState.Win ? band?.Score ?? 0 : 0,
        };
    }
}
