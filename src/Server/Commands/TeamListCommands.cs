/*
 * Answers the requests that read about teams: the own one, another one's details and trophies, the
 * members' records, the ranking and the search. A refusal is a reply with its ResCode filled; one
 * left at 0 is turned into success by Dispatch. The ranking methods use an index in Teams.All as a
 * place, so ranks mean something only while that array runs from the strongest team to the
 * weakest. TeamView shapes teams and members for the client, and TeamRules supplies the code for
 * players without a team.
 */
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Constants.TeamDef;
using Qel.Shared.Protocol;
using Qel.Shared.UserTeam;

namespace Qel.Server.Commands;

/// <summary>How teams stand, the own one and others.</summary>
internal static class TeamListCommands
{
    /// <summary>
    /// Caps the general ranking; with fewer teams all of them are listed.
    /// </summary>
    private const int Best = 100;
    /// <summary>
    /// Counted on each side of the own team, so at most 51 rows with itself.
    /// </summary>
    private const int Neighbours = 25;
    /// <summary>
    /// Applied after sorting, so the nearest teams survive the cut.
    /// </summary>
    private const int MostFound = 100;

    /// <summary>Who has never been in a team gets a reply without one. Who hasn't heard yet that he isn't any more is told so.</summary>
    public static ProtocolCmdAppGetTeamDataResponse GetOwn(Player player, ProtocolCmdAppGetTeamDataRequest request)
    {
        // Both calls come before the look at membership, so they also happen for players without a
        // team.
        player.Server.Company.Attend(player);
        player.Server.SupportCalls.Count(player);
        if (player.Membership is { } member)
        {
            var top = TeamView.Top(player, member);
            return new() { TeamData = top, FooterData = TeamView.Footer(player, member, top) };
        }
        // The empty reply keeps ResCode 0 and so counts as success; only news of a lost team is
        // sent as a refusal.
        return TeamRules.HasNewsFor(player) ? new() { ResCode = TeamRules.WithoutTeam(player) } : new();
    }

    /// <summary>Who looks at another team may be about to join it, so he hears of his last one first.</summary>
    public static ProtocolCmdAppGetTeamDetailsResponse GetDetails(Player player, ProtocolCmdAppGetTeamDetailsRequest request)
    {
        if (TeamRules.HasNewsFor(player))
            return new() { ResCode = TeamRules.WithoutTeam(player) };

        // The index found here is handed on to OrderOf, so lookup and rank have to use the same
        // array.
        var all = player.Server.Teams.All;
        var place = Array.FindIndex(all, team => team.Id == request.TeamId);
        if (place < 0)
            return new() { ResCode = (int)AppResCode.DissolvedTeam };

        var members = TeamView.MembersOf(player, request.TeamId);
        // Without a membership the own team id and post are both 0. Lists with nothing to tell are
        // sent empty, not null.
        return new()
        {
            MyTeamId = player.Membership?.TeamId ?? 0, MyTeamPosition = (int?)player.Membership?.Post ?? 0,
            TeamData = TeamView.Describe(player, all[place]), TeamRankingOrder = OrderOf(all, place),
            TeamMemberList = TeamView.Rank(members), TeamMemberDisplayDataCaches = [.. members.Select(Records.PackPlain)],
            TeamMemberCraftPointList = [.. player.Server.Pots.CreditsOf(request.TeamId)
                .Select(credit => new UserCraftPoint { UserId = credit.Key, Point = credit.Value })],
            TeamMemberCraftedNumList = [], TeamMemberBattleDataList = [], TeamTrophyList = [], TeamUnitList = [],
        };
    }

    /// <summary>
    /// Needs no membership, as the request names the team. An id that Teams.Find doesn't know is
    /// answered as a dissolved team.
    /// </summary>
    public static ProtocolCmdAppGetTeamRecordResponse GetRecord(Player player, ProtocolCmdAppGetTeamRecordRequest request) =>
        player.Server.Teams.Find(request.TeamId) is null ? new() { ResCode = (int)AppResCode.DissolvedTeam }
            : new() { TeamTrophyList = player.Server.Trophies.ListOf(player.Season, request.TeamId) };

    public static ProtocolCmdAppGetTeamMemberRecordResponse GetMembers(Player player, ProtocolCmdAppGetTeamMemberRecordRequest request)
    {
        if (player.Membership is not { } member)
            return new() { ResCode = TeamRules.WithoutTeam(player) };

        // Only the own team is read; ranking and display data come from this one list of members.
        var members = TeamView.MembersOf(player, member.TeamId);
        return new()
        {
            RecordOrders = [.. player.Server.Trophies.RankMembers(player.Season, member.TeamId, members)],
            DisplayDataCaches = [.. members.Select(Records.PackPlain)],
        };
    }

    public static ProtocolCmdAppTeamRankingResponse GetRanking(Player player, ProtocolCmdAppTeamRankingRequest request)
    {
        var all = player.Server.Teams.All;
        // Without a membership the id compared is null, which equals no team's id, so own becomes
        // -1.
        var own = Array.FindIndex(all, team => team.Id == player.Membership?.TeamId);
        // The guarded case has to come first: with own at -1 the next one would return places 0 to
        // 24. Among 200 teams, own index 10 gives places 0 to 35, and own index 100 gives 75 to
        // 125.
        var places = request.Type switch
        {
            TeamRankingType.SummaryMine when own < 0 => [],
            TeamRankingType.SummaryMine => Enumerable.Range(0, all.Length).Where(place => Math.Abs(place - own) <= Neighbours),
            _ => Enumerable.Range(0, Math.Min(Best, all.Length)),
        };
        // The query in places runs twice over the same array, so both lists line up. Powers of
        // 900, 700, 700 and 500 get the orders 1, 2, 2 and 4.
        return new()
        {
            RankingOrders = [.. places.Select(place => OrderOf(all, place))],
            RankingDatas = [.. places.Select(place => TeamView.Outline(player, all[place]))],
        };
    }

    /// <summary>Who looks for nothing special gets teams that would take him, those of his strength first.</summary>
    public static ProtocolCmdAppTeamSearchResponse Search(Player player, ProtocolCmdAppTeamSearchRequest request)
    {
        var points = player.Profile.Point;
        var isSpecial = request.SearchType != TeamSearchType.DefaultSearch;
        // Team.In runs before the filter, so names are compared as it returns them for the
        // player's language. Teams equally far away keep their order from All.
        var found = player.Server.Teams.All.Select(team => team.In(player.Language)).Where(Suits).OrderBy(DistanceTo).ToArray();
        // The recommendation is searched in everything found, not only in the part that is sent.
        // It has to be open to anybody and take the player's points; otherwise the id is 0.
        return new()
        {
            SearchResults = [.. found.Take(MostFound).Select(team => TeamView.Outline(player, team))],
            RecommendedTeamId = found.FirstOrDefault(team => team.Condition == JoinCondition.Anybody && team.Takes(points))?.Id ?? 0,
        };

        // A default search always demands that the team takes the player's points, a special one
        // only with CanJoin. A missing name matches every name, as each contains the empty string.
        // A style or join condition of 0, and a region of null or "ALL", switch off their filters.
        bool Suits(Team team) =>
            (request.SearchType == TeamSearchType.Code
                ? team.Code == request.Name
                : team.Name.Contains(request.Name ?? "", StringComparison.CurrentCultureIgnoreCase))
            && (isSpecial && !request.CanJoin || team.Takes(points))
            && team.LeastPoints >= request.PtLowerLimit
            && (request.PlayStyle == 0 || team.Style == request.PlayStyle)
            && (request.Region is null or "ALL" || team.Region == request.Region)
            && (request.JoinCondition == 0 || team.Condition == (JoinCondition)request.JoinCondition);

        // Compares the average power per member with the player's points, in whole numbers: power
        // 10000 with 3 members gives 3333, which is 333 away from 3000 points. Teams need at least
        // one member, or the division throws.
        long DistanceTo(Team team) => Math.Abs(team.Power / team.Members - points);
    }

    /// <summary>Who are equally strong share a place.</summary>
    private static TeamRankingOrder OrderOf(Team[] all, int place) => new()
    {
        Order = Array.FindIndex(all, team => team.Power == all[place].Power) + 1, TeamId = all[place].Id, Score = all[place].Power,
    };
}
