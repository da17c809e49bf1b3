using Qel.Shared.Ranking;
using Qel.Shared.User;

namespace Qel.Server;

/// <summary>The parts of a ranking that players look at.</summary>
internal static class RankingView
{
    private const int Best = 100;
    private const int Neighbours = 25;
    private const int Rivals = 9;

    public static IEnumerable<RankerRankingDisplayData> Choose(
        LeagueRankingType view, RankerRankingDisplayData[] all, DisplayData player, ICollection<long> team) =>
        view switch
        {
            LeagueRankingType.Home => AroundPoints(all, player, team),
            LeagueRankingType.SummaryMine => AroundPlace(all, player.UserId),
            _ => all.Take(Best),
        };

    /// <summary>
    /// Those whom the player can overtake soon, or who could overtake him; those of his team before all.
    /// He has no place before his first battle.
    /// </summary>
    private static IEnumerable<RankerRankingDisplayData> AroundPoints(
        RankerRankingDisplayData[] all, DisplayData player, ICollection<long> team) =>
        all.Where(entry => entry.UserId != player.UserId)
            .OrderByDescending(entry => team.Contains(entry.UserId))
            .ThenBy(entry => Math.Abs(entry.Score - player.Point))
            .Take(Rivals)
            .Append(Array.Find(all, entry => entry.UserId == player.UserId) ?? new() { UserId = player.UserId, Score = player.Point })
            .OrderByDescending(entry => entry.Score);

    /// <summary>Empty if the player takes no part.</summary>
    private static IEnumerable<RankerRankingDisplayData> AroundPlace(RankerRankingDisplayData[] all, long player)
    {
        var place = Array.FindIndex(all, entry => entry.UserId == player);
        return place < 0 ? [] : all.Skip(place - Neighbours).Take(Math.Min(place, Neighbours) + 1 + Neighbours);
    }
}
