using Qel.Shared.Constants.ResCode;
using Qel.Shared.Constants.TeamDef;
using Qel.Shared.Master;
using Qel.Shared.Rules;

namespace Qel.Server;

/// <summary>Who may do what in a team, and what a team must be like.</summary>
internal static class TeamRules
{
    private const int MostSubLeaders = 5;

    /// <summary>Teams open with a league.</summary>
    public static bool AreOpenTo(Player player) =>
        player.Profile.MaxLeagueId >= player.Season.UnlockLeagueOf(MstContentsUnlockEnum.TEAM);

    /// <summary>Who comes in during one has a part in the rewards from the next one on.</summary>
    public static bool IsInTrophySeason(Season season) =>
        season.Rows<MstTrophySeasonRecord>().Any(row => season.IsIn(row.StartTime, row.EndTime));

    /// <summary>Whether the player was removed from his team and hasn't heard so.</summary>
    public static bool HasNewsFor(Player player) => player.Membership is null && player.State.KnownTeam > 0;

    /// <summary>
    /// The code for who isn't in a team.
    /// One of the two tells him that he was removed and sends him back to the title, so only those get it who haven't heard so.
    /// </summary>
    public static int WithoutTeam(Player player)
    {
        if (player.State.KnownTeam == 0)
            return (int)AppResCode.NotTeamMember;

        player.Server.Membership.Inform(player.Profile.UserId);
        return (int)AppResCode.NoTeamMember;
    }

    /// <summary>
    /// Why a player can't come into a team, if so. One that has declined him doesn't hear him again on the same day.
    /// </summary>
    public static AppResCode? FindObstacle(Player player, Team? team)
    {
        var offers = player.Server.Offers.ListOf(player.Profile.UserId);
        return team switch
        {
            _ when player.Membership is not null => AppResCode.AlreadyTeamMember,
            null => AppResCode.DissolvedTeam,
            _ when offers.Any(offer => offer.Status == (int)TeamOfferStatusDef.None) => AppResCode.AlreadyJoinRequest,
            _ when offers.Any(offer => IsDenied(offer) && offer.TeamId == team.Id) => AppResCode.AlreadyJoinDenied,
            { IsFull: true } => AppResCode.TeamCapacityMax,
            _ when !team.Takes(player.Profile.Point) => AppResCode.LeaguePtShortage,
            _ => null,
        };

        bool IsDenied(JoinOfferData offer) =>
            offer.Status == (int)TeamOfferStatusDef.Denied && Season.DayOf(offer.OfferDate) == player.Season.Day;
    }

    public static bool MayExpel(TeamMember member, TeamMember other) => member.Leads && member.Post > other.Post;

    /// <summary>Leaders make their successors, but no computer becomes one.</summary>
    public static bool MayGivePost(TeamMember member, TeamMember other, MstPostEnum post) =>
        member.Post == MstPostEnum.LEADER && other.UserId != member.UserId && post != MstPostEnum.INVALID
        && (post != MstPostEnum.LEADER || other.IsPerson);

    public static bool HasRoomForSubLeader(TeamMember[] members) =>
        members.Count(member => member.Post == MstPostEnum.SUB_LEADER) < MostSubLeaders;

    /// <summary>What is wrong with a description of a team, if anything.</summary>
    public static AppResCode? FindFault(Season season, Team team)
    {
        if (string.IsNullOrWhiteSpace(team.Name) || string.IsNullOrWhiteSpace(team.Comment) || string.IsNullOrWhiteSpace(team.Message))
            return AppResCode.InvalidParam;
        if (!Names.IsText(team.Name, TeamLimits.LongestName)
            || !Names.IsText(team.Comment, TeamLimits.LongestComment)
            || !Names.IsText(team.Message.Replace('\n', ' '), TeamLimits.LongestMessage)
            || team.Message.Count(letter => letter == '\n') >= TeamLimits.LinesOfMessage)
        {
            return AppResCode.ContainedNgWord;
        }

        var isSound = team.LeastPoints is >= 0 and <= TeamLimits.MostPoints && Enum.IsDefined((PlayStyle)team.Style)
            && season.Rows<MstEmblemRecord>().Any(row => row.Id == team.Emblem)
            && season.Rows<MstRegionRecord>().Any(row => row.Value == team.Region)
            && season.Rows<MstTeamJoinConditionRecord>().Any(row => row.Id == (long)team.Condition);
        return isSound ? null : AppResCode.InvalidParam;
    }
}
