/*
 * Handles founding, editing, joining and leaving teams, the offers of players who want to join,
 * and the posts of members. Each method first checks everything that could refuse the request and
 * returns a code, and only then changes something through the server's Membership, Teams or
 * Offers. TeamRules decides most questions of permission. Join either lets a player in at once or
 * leaves an offer, which he can see with GetOffer and withdraw with CancelOffer, and which the
 * team answers with AnswerOffer.
 */
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Constants.TeamDef;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using Qel.Shared.Rules;

namespace Qel.Server.Commands;

/// <summary>Who is in which team, and who says what in it.</summary>
internal static class TeamCommands
{
    public static ProtocolCmdAppTeamCreateResponse Found(Player player, ProtocolCmdAppTeamCreateRequest request)
    {
        // Built before the checks so that FindFault can judge it as a whole. It isn't a team of
        // the server until Membership.Found gets it.
        var team = new Team
        {
            Id = player.Server.Teams.NextId(), Name = request.Name ?? "", Comment = request.Comment ?? "", Message = request.Message ?? "",
            Emblem = request.EmblemId, Style = request.Style, Region = request.Region ?? "",
            LeastPoints = request.JoinPt, Condition = (JoinCondition)request.JoinConditionId,
        };
        if (!TeamRules.AreOpenTo(player))
            return new() { ResCode = Dispatch.Refused };
        if (player.Membership is not null)
            return new() { ResCode = (int)AppResCode.AlreadyTeamMember };
        if (TeamRules.FindFault(player.Season, team) is { } fault)
            return new() { ResCode = (int)fault };
        // Stands last among the checks because it takes the price. A refusal after it would leave
        // the player without both gold and team.
        if (!Items.Pay(player.User, TeamLimits.Price))
            return new() { ResCode = (int)AppResCode.GoldShortage };

        player.Server.Membership.Found(team, player.Profile);
        return new();
    }

    /// <summary>A team keeps its name.</summary>
    public static ProtocolCmdAppTeamEditResponse Edit(Player player, ProtocolCmdAppTeamEditRequest request)
    {
        var teams = player.Server.Teams;
        if (player.Membership is not { } member)
            return new() { ResCode = TeamRules.WithoutTeam(player) };
        // Only the LEADER may edit, while AnswerOffer goes by Leads instead.
        if (member.Post != MstPostEnum.LEADER)
            return new() { ResCode = (int)AppResCode.NotPermittedOperation };

        // This makes a copy, so a faulty edit leaves the stored team as it was until Save. What
        // isn't named here, such as Id and Name, is carried over.
        var team = teams.Find(member.TeamId)! with // the player leads it
        {
            Comment = request.Comment ?? "",
            Message = request.Message ?? "",
            Emblem = request.EmblemId,
            Style = request.Style,
            Region = request.Region ?? "",
            LeastPoints = request.JoinPt,
            Condition = (JoinCondition)request.JoinConditionId,
        };
        if (TeamRules.FindFault(player.Season, team) is { } fault)
            return new() { ResCode = (int)fault };

        teams.Save(team);
        return new();
    }

    /// <summary>Comes in at once, or asks to.</summary>
    public static ProtocolCmdAppTeamJoinResponse Join(Player player, ProtocolCmdAppTeamJoinRequest request)
    {
        if (!TeamRules.AreOpenTo(player))
            return new() { ResCode = Dispatch.Refused };
        // An unknown id gives a null team, which is left to FindObstacle to refuse.
        if (TeamRules.FindObstacle(player, player.Server.Teams.Find(request.TeamId)) is { } obstacle)
            return new() { ResCode = (int)obstacle };

        var membership = player.Server.Membership;
        var team = player.Server.Teams.Find(request.TeamId)!; // else there would have been an obstacle
        var isOpen = team.Condition == JoinCondition.Anybody;
        var message = request.Message ?? "";
        // An empty message is accepted without a check only if the team is open to anybody. In all
        // other cases it must pass IsText with the length limit, also when it is empty and the
        // team has to be asked.
        if (!(isOpen && message.Length == 0) && !Names.IsText(message, TeamLimits.LongestWish))
            return new() { ResCode = (int)AppResCode.ContainedNgWord };

        if (isOpen)
            membership.Join(player.Profile, team.Id, message);
        else
            membership.Ask(player.Profile, team.Id, message);
        // The warning is only information: by now the player has joined or asked, and it is given
        // in both cases.
        return new() { DuringSeasonWarningFlag = TeamRules.IsInTrophySeason(player.Season) };
    }

    /// <summary>Also tells what has become of the last one. Players without a team ask for it when they open its page.</summary>
    public static ProtocolCmdAppTeamGetOfferListResponse GetOffer(Player player, ProtocolCmdAppTeamGetOfferListRequest request)
    {
        if (TeamRules.HasNewsFor(player))
            return new() { ResCode = TeamRules.WithoutTeam(player) };

        // Runs before the offers are read, so whatever it changes about them is already in this
        // answer.
        player.Server.Company.Attend(player);
        var offer = player.Server.Offers.ListOf(player.Profile.UserId).FirstOrDefault();
        var team = offer is null ? null : player.Server.Teams.Find(offer.TeamId);
        // A new offer is possible if there was none yet or the listed one has been settled. Only
        // an offer with status None, still waiting for its answer, stands in the way.
        return new()
        {
            OfferData = offer, IsPossibleOffer = offer is not { Status: (int)TeamOfferStatusDef.None },
            OfferTeamData = team is null ? null : TeamView.Outline(player, team),
        };
    }

    public static ProtocolCmdAppTeamOfferCancelResponse CancelOffer(Player player, ProtocolCmdAppTeamOfferCancelRequest request)
    {
        // An unknown offer and one of another player get the same refusal.
        if (player.Server.Offers.Find(request.OfferId) is not { } offer || offer.OfferUserId != player.Profile.UserId)
            return new() { ResCode = Dispatch.Refused };
        // The team may have answered in the meantime. An offer that has left status None can't be
        // withdrawn any more.
        if (offer.Status != (int)TeamOfferStatusDef.None)
            return new() { ResCode = (int)AppResCode.UpdatedOfferStatus };

        player.Server.Offers.SetStatus(offer.OfferId, TeamOfferStatusDef.Canceled);
        return new();
    }

    public static ProtocolCmdAppTeamOfferAcceptResponse AnswerOffer(Player player, ProtocolCmdAppTeamOfferAcceptRequest request)
    {
        var server = player.Server;
        if (player.Membership is not { } member)
            return new() { ResCode = TeamRules.WithoutTeam(player) };
        if (!member.Leads)
            return new() { ResCode = (int)AppResCode.NotPermittedOperation };
        // Accepted and Denied are the only answers, so Canceled, for example, is refused here. The
        // offer must also have been made to the player's own team.
        if (request.Status is not ((int)TeamOfferStatusDef.Accepted or (int)TeamOfferStatusDef.Denied)
            || server.Offers.Find(request.OfferId) is not { } offer || offer.TeamId != member.TeamId)
        {
            return new() { ResCode = Dispatch.Refused };
        }

        // If two members answer the same offer, the first answer stands and the second gets this
        // code.
        if (offer.Status != (int)TeamOfferStatusDef.None)
            return new() { ResCode = (int)AppResCode.UpdatedOfferStatus };

        if (server.FindProfile(offer.OfferUserId, player.Language) is not { } applicant)
            return new() { ResCode = Dispatch.Refused };
        // Room in the team matters only for accepting, so a full team can still deny. If it is
        // full, the offer isn't touched and can be accepted later.
        if (request.Status == (int)TeamOfferStatusDef.Denied)
            server.Membership.Deny(offer, applicant, player.Profile);
        else if (server.Teams.Find(member.TeamId)!.IsFull) // the player is in it
            return new() { ResCode = (int)AppResCode.TeamCapacityMax };
        else
            server.Membership.Accept(offer, applicant, player.Profile);
        return new();
    }

    /// <summary>Leaves, or removes somebody of a lower post.</summary>
    public static ProtocolCmdAppTeamLeftResponse Leave(Player player, ProtocolCmdAppTeamLeftRequest request)
    {
        var server = player.Server;
        if (player.Membership is not { } member)
            return new() { ResCode = TeamRules.WithoutTeam(player) };
        // The player's own id means leaving. This comes before the question of posts, as nobody
        // needs permission to go.
        if (request.OtherUserId == member.UserId)
        {
            server.Membership.Leave(member, player.Profile);
            player.State.KnownTeam = 0;
            return new();
        }

        if (server.Teams.FindMember(request.OtherUserId) is not { } other || other.TeamId != member.TeamId)
            return new() { ResCode = (int)AppResCode.NotTeamMember };
        if (!TeamRules.MayExpel(member, other))
            return new() { ResCode = (int)AppResCode.NotPermittedOperation };

        // The profile is read once for the expulsion and again for the answer, so that the client
        // sees the member as he is afterwards.
        server.Membership.Expel(other, server.ProfileOf(other.UserId, player.Language), player.Profile);
        return new() { UpdateMemberData = new() { DisplayData = server.ProfileOf(other.UserId, player.Language) } };
    }

    /// <summary>A sub-leader who is raised takes the lead, and the leader his post.</summary>
    public static ProtocolCmdAppTeamChangePositionResponse ChangePosition(Player player, ProtocolCmdAppTeamChangePositionRequest request)
    {
        var (server, teams) = (player.Server, player.Server.Teams);
        if (player.Membership is not { } member)
            return new() { ResCode = TeamRules.WithoutTeam(player) };
        if (teams.FindMember(request.OtherUserId) is not { } other || other.TeamId != member.TeamId)
            return new() { ResCode = (int)AppResCode.NotTeamMember };

        // Relies on the posts being numbered by rank: status 1 on a SUB_LEADER gives LEADER,
        // status 2 goes one down. The sum may lie outside the known posts, so MayGivePost has to
        // judge it before it is used.
        var post = request.Status switch { 1 => other.Post + 1, 2 => other.Post - 1, _ => MstPostEnum.INVALID };
        if (!TeamRules.MayGivePost(member, other, post))
            return new() { ResCode = (int)AppResCode.NotPermittedOperation };
        // Only raising a MEMBER adds a sub-leader. When a sub-leader takes the lead, the old
        // leader fills his post and the number stays the same, so no room is needed.
        if (other.Post == MstPostEnum.MEMBER && !TeamRules.HasRoomForSubLeader(teams.MembersOf(member.TeamId)))
            return new() { ResCode = (int)AppResCode.PositionCapacityMax };

        // Changes the other member first and then, if he now leads, the player. Without the second
        // step the team would have two leaders.
        teams.SetPost(other.UserId, post);
        if (post == MstPostEnum.LEADER)
            teams.SetPost(member.UserId, MstPostEnum.SUB_LEADER);
        return new() { UpdateMemberData = new() { DisplayData = server.ProfileOf(other.UserId, player.Language) } };
    }
}
