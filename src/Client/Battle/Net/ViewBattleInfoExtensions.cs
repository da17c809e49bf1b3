using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>Reads the players out of a running battle's descriptor.</summary>
public static class ViewBattleInfoExtensions
{
    /// <summary>The player at a place of the lists. What the descriptor doesn't know stays empty.</summary>
    public static UserData ConvertUserData(this ViewBattleInfo viewBattleInfo, int index)
    {
        var teamName = viewBattleInfo.TeamNames.At(index, "");
        return DescribedPlayers.Create(viewBattleInfo.Decks.At(index), new()
        {
            Level = viewBattleInfo.Levels.At(index),
            UploadIconUrl = viewBattleInfo.IconPaths.At(index, ""),
            IconId = viewBattleInfo.IconIds.At(index),
            TitleId = viewBattleInfo.TitleIds.At(index),
            TitleCount = viewBattleInfo.TitleCounts.At(index),
            UserName = viewBattleInfo.Names.At(index, ""),
            UserId = viewBattleInfo.PlayerIds.At(index),
            Point = viewBattleInfo.RankPoints.At(index),
            LeagueId = viewBattleInfo.LeagueIds.At(index),
            TeamName = teamName,
            TeamEmblemId = viewBattleInfo.TeamEmblemIds.At(index),
            TeamId = string.IsNullOrEmpty(teamName) ? 0 : 1,
        });
    }
}
