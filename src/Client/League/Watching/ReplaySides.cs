using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>Turns stored battles round, so that players see themselves on the home side.</summary>
public static class ReplaySides
{
    private const int Slots = 4;

    /// <summary>Turns the battle around if that player was a visitor in it, so that he is at home.</summary>
    public static ReplayInfo ConvertReplayInfos(this ReplayInfo replay, long userId) =>
        replay.UserIds.At(2) == userId || replay.UserIds.At(3) == userId ? Turn(replay) : replay;

    private static ReplayInfo Turn(ReplayInfo replay)
    {
        var turned = replay.Copy();
        (turned.HomeDeadTower, turned.VisitorDeadTower) = (replay.VisitorDeadTower, replay.HomeDeadTower);
        turned.Decks = Turn(replay.Decks);
        turned.RankingOrders = Turn(replay.RankingOrders);
        turned.TeamNames = Turn(replay.TeamNames);
        turned.TeamIds = Turn(replay.TeamIds);
        turned.TeamEmblemIds = Turn(replay.TeamEmblemIds);
        turned.TitleIds = Turn(replay.TitleIds);
        turned.TitleCounts = Turn(replay.TitleCounts);
        turned.IconPaths = Turn(replay.IconPaths);
        turned.IconIds = Turn(replay.IconIds);
        turned.Names = Turn(replay.Names);
        turned.Points = Turn(replay.Points);
        turned.Levels = Turn(replay.Levels);
        turned.UserIds = Turn(replay.UserIds);
        turned.LeagueIds = Turn(replay.LeagueIds);
        return turned;
    }

    /// <summary>Lists may be too short; what they lack stays empty.</summary>
    private static T[]? Turn<T>(T[]? values) =>
        values is null ? null : [.. Enumerable.Range(0, Slots).Select(slot => values.At((slot + Slots / 2) % Slots)!)];
}
