/*
 * Turns one place of a replay's parallel lists into a player's record, and copies a replay's
 * summary. ConvertUserData reads the same index from every list through At, so a missing or short
 * list yields a fallback instead of an error: with two levels stored, index 2 gives level 1, and a
 * missing name gives an empty text. The index must not be negative, since At checks only the upper
 * end. DescribedPlayers.Create then adds the deck and leaves the other collections empty.
 */
using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>Reads the players out of a stored battle's descriptor.</summary>
public static class ReplayInfoExtensions
{
    /// <summary>The player at a place of the lists. What the descriptor doesn't know stays empty.</summary>
    public static UserData ConvertUserData(this ReplayInfo replayInfo, int index) =>
        DescribedPlayers.Create(replayInfo.Decks.At(index), new()
        {
            Level = replayInfo.Levels.At(index, 1),
            UploadIconUrl = replayInfo.IconPaths.At(index, ""),
            IconId = replayInfo.IconIds.At(index),
            TitleId = replayInfo.TitleIds.At(index),
            TitleCount = replayInfo.TitleCounts.At(index),
            UserName = replayInfo.Names.At(index, ""),
            UserId = replayInfo.UserIds.At(index),
            Point = replayInfo.Points.At(index),
            LeagueId = replayInfo.LeagueIds.At(index),
            TeamName = replayInfo.TeamNames.At(index, ""),
            TeamId = replayInfo.TeamIds.At(index),
            TeamEmblemId = replayInfo.TeamEmblemIds.At(index),
        });

    /// <summary>For a list that shows the battle from another side. What only the replay itself needs stays out.</summary>
    public static ReplayInfo Copy(this ReplayInfo replayInfo) => new()
    {
        BattleId = replayInfo.BattleId,
        PlayCount = replayInfo.PlayCount,
        MapId = replayInfo.MapId,
        BattleType = replayInfo.BattleType,
        GetPoint = replayInfo.GetPoint,
        BattleResult = replayInfo.BattleResult,
        HomeDeadTower = replayInfo.HomeDeadTower,
        VisitorDeadTower = replayInfo.VisitorDeadTower,
        EndDateTIme = replayInfo.EndDateTIme,
        Decks = CopyArray(replayInfo.Decks),
        RankingOrders = CopyArray(replayInfo.RankingOrders),
        TeamNames = CopyArray(replayInfo.TeamNames),
        TeamIds = CopyArray(replayInfo.TeamIds),
        TeamEmblemIds = CopyArray(replayInfo.TeamEmblemIds),
        TitleIds = CopyArray(replayInfo.TitleIds),
        TitleCounts = CopyArray(replayInfo.TitleCounts),
        IconPaths = CopyArray(replayInfo.IconPaths),
        IconIds = CopyArray(replayInfo.IconIds),
        Names = CopyArray(replayInfo.Names),
        Points = CopyArray(replayInfo.Points),
        Levels = CopyArray(replayInfo.Levels),
        UserIds = CopyArray(replayInfo.UserIds),
        LeagueIds = CopyArray(replayInfo.LeagueIds),
    };

    /// <summary>
    /// Keeps null as null, so a list that the descriptor lacks doesn't turn into an empty one. The
    /// array is new but its elements are not cloned: swapping two places in the copy leaves the
    /// source as it was, while a change inside an element that is an object shows in both.
    /// </summary>
    public static T[]? CopyArray<T>(T[]? array) => array is null ? null : [.. array];
}
