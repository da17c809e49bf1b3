using Qel.Shared.Constants.ResCode;
using Qel.Shared.Constants.TeamDef;
using Qel.Shared.Master;

namespace Qel.Server;

internal static class TeamRules
{
    private const int LongestName = 10;
    private const int LongestComment = 20;
    private const int LongestMessage = 80;
    private const int MostPoints = 99999;

    /// <summary>Teams open with a league.</summary>
    public static bool AreOpenTo(Player player) =>
        player.Season.Rows<MstContentsUnlockRecord>().FirstOrDefault(row => row.Id == (long)MstContentsUnlockEnum.TEAM) is { } row && player.Profile.MaxLeagueId >= row.UnlockLeague;

    /// <summary>Who comes in during one has a part in the rewards from the next one on.</summary>
    public static bool IsInTrophySeason(Season season) => season.Rows<MstTrophySeasonRecord>().Any(row => season.IsIn(row.StartTime, row.EndTime));

    /// <summary>The code for who isn't in a team. One of the two sends him back to the title, so only those get it who still believe that they are.</summary>
    public static int WithoutTeam(Player player) => (int)(player.State.KnownTeam > 0 ? AppResCode.NoTeamMember : AppResCode.NotTeamMember);

    public static AppResCode? FindFault(Season season, Team team)
    {
        if (string.IsNullOrWhiteSpace(team.Name) || string.IsNullOrWhiteSpace(team.Comment) || string.IsNullOrWhiteSpace(team.Message))
            return AppResCode.InvalidParam;
        if (!Names.IsText(team.Name, LongestName) || !Names.IsText(team.Comment, LongestComment) || !Names.IsText(team.Message, LongestMessage))
            return AppResCode.ContainedNgWord;

        var isSound = team.LeastPoints is >= 0 and <= MostPoints && Enum.IsDefined((PlayStyle)team.Style)
            && season.Rows<MstEmblemRecord>().Any(row => row.Id == team.Emblem)
            && season.Rows<MstRegionRecord>().Any(row => row.Value == team.Region)
            && season.Rows<MstTeamJoinConditionRecord>().Any(row => row.Id == (long)team.Condition);
        return isSound ? null : AppResCode.InvalidParam;
    }
}
