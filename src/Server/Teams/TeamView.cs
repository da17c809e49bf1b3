/*
 * Turns stored teams into the data that replies carry, asking the server's trophies, pots, chat
 * and profiles for whatever a team row lacks. Top has to run before Footer, which reads its craft,
 * discharge and trophy flags out of Top's result. Likewise MembersOf sorts the profiles by points,
 * and Rank numbers them in the order it is given.
 */
using Qel.Shared.Ranking;
using Qel.Shared.User;
using Qel.Shared.UserTeam;

namespace Qel.Server;

/// <summary>Teams as replies tell of them, in the language of who asks.</summary>
internal static class TeamView
{
    /// <summary>
    /// No member is passed to the trophies, so Rewardable stays false and the trophy shown is the
    /// last one the team's points have reached.
    /// </summary>
    public static OutlineTeamData Outline(Player viewer, Team team) => new()
    {
        TeamID = team.Id, EmblemID = team.Emblem, Name = team.In(viewer.Language).Name,
        MaxMember = Team.MostMembers, CrntMember = team.Members, Power = team.Power,
        Trophy = viewer.Server.Trophies.Describe(viewer.Season, team.Id),
    };

    public static TeamDetailsData Describe(Player viewer, Team team)
    {
        // All that follows reads this result, so name, comment and message suit the viewer.
        team = team.In(viewer.Language);
        return new()
        {
            TeamId = team.Id, OpenId = team.Code, EmblemId = team.Emblem, Name = team.Name, Comment = team.Comment, Message = team.Message,
            PlayStyle = team.Style, Region = team.Region, JoinPt = team.LeastPoints, JoinConditionId = (int)team.Condition,
            MaxMember = Team.MostMembers, CrntMember = team.Members, Power = team.Power,
            Trophy = viewer.Server.Trophies.Describe(viewer.Season, team.Id),
            CraftedNum = viewer.Server.Pots.CreditsOf(team.Id).Values.Sum(),
        };
    }

    /// <summary>What the hub shows.</summary>
    public static TeamTopData Top(Player player, TeamMember member)
    {
        // Find joins teams with their members and yields null once nobody is left, so the
        // membership must still be stored when this runs.
        var team = player.Server.Teams.Find(member.TeamId)!.In(player.Language); // the player is in it
        // Level, lucky cards, pot and readiness all come from this one machine. Readiness is sent
        // inverted: 0 when the player can craft, else 1, and Footer tests for 0.
        var machine = new CraftMachine(player.Server, player.Season, team);
        return new()
        {
            InvitDatas = [],
            BasicData = new()
            {
                TeamId = team.Id, EmblemId = team.Emblem, Name = team.Name, Power = team.Power,
                Trophy = player.Server.Trophies.Describe(player.Season, team.Id, member),
                Craftmachine = new() { Id = machine.Level.Id, Lv = machine.Level.Lv, PrevLv = machine.Level.Lv },
                LuckyCardIds = machine.LuckyCards,
                Inkpot = CraftMachine.Describe(machine.PotOf(member, player.State)),
                CraftcardCreateCnt = machine.IsReadyFor(player.State) ? 0 : 1,
            },
        };
    }

    /// <summary>What asks for attention, by what <see cref="Top"/> has just told.</summary>
    public static FooterData Footer(Player player, TeamMember member, TeamTopData top) => new()
    {
        CraftableFlag = top.BasicData!.CraftcardCreateCnt == 0,
        DischargeableFlag = top.BasicData.Inkpot!.DischargeableFlag != 0,
        TrophyRewardableFlag = top.BasicData.Trophy!.Rewardable,
        TeamMissionClearFlag = player.TeamOrders.Done.Any(), CanOrderFlag = player.TeamOrders.CanTakeMore,
        JoinFlag = true, LastChatMsgInfo = new() { Idx = player.Server.Chat.LastOf(member.TeamId)?.Data!.Idx ?? 0 },
    };

    /// <summary>The profiles of a team, the best player first.</summary>
    public static DisplayData[] MembersOf(Player viewer, long team) =>
    [
        .. viewer.Server.Teams.MembersOf(team)
            .Select(member => viewer.Server.ProfileOf(member.UserId, viewer.Language))
            .OrderByDescending(profile => profile.MaxPoint),
    ];

    /// <summary>
    /// Places follow the index alone, so equals don't share one: points of 500, 500, 300 give 1, 2,
    /// 3, where TeamTrophies.RankMembers would give 1, 1, 3.
    /// </summary>
    public static List<RankingOrder> Rank(DisplayData[] members) =>
        [.. members.Select((profile, index) => new RankingOrder { Order = index + 1, UserId = profile.UserId })];
}
