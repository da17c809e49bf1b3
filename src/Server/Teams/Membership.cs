using Qel.Shared.Chat;
using Qel.Shared.Constants.ChatDef;
using Qel.Shared.Constants.TeamDef;
using Qel.Shared.Master;
using Qel.Shared.User;

namespace Qel.Server;

/// <summary>How players come into teams and leave them. The others read about it in the chat.</summary>
internal sealed class Membership(GameServer server)
{
    private readonly Teams _teams = server.Teams;

    /// <summary>Removed players who have heard of it. What told them was a refusal, which stores nothing.</summary>
    private readonly HashSet<long> _informed = [];

    /// <summary>A new team with its leader.</summary>
    public void Found(Team team, DisplayData leader)
    {
        team = team with { Founded = server.Now };
        _teams.Save(team);
        Enter(leader, team.Id, MstPostEnum.LEADER, team.Founded); // the same moment: he is there from the start
    }

    /// <summary>Comes in, with a few words or none.</summary>
    public void Join(DisplayData player, long team, string greeting = "")
    {
        Enter(player, team, MstPostEnum.MEMBER, server.Now);
        Tell(team, TeamMessage.Of(player, ChatMsgType.Join, Sentence.HasJoined, Mention.Of(player)));
        if (greeting.Length > 0)
            Tell(team, TeamMessage.Of(player, ChatMsgType.Text, greeting));
    }

    /// <summary>Asks a team's leaders.</summary>
    public void Ask(DisplayData player, long team, string message) => Ask(
        team, server.Offers.Add(player.UserId, team, message, server.Now),
        TeamMessage.Of(player, ChatMsgType.JoinRequest, message));

    /// <summary>The same for a computer.</summary>
    public void Ask(DisplayData computer, long team, Sentence sentence) => Ask(
        team, server.Offers.Add(computer.UserId, team, "", server.Now),
        TeamMessage.Of(computer, ChatMsgType.JoinRequest, sentence));

    public void Accept(JoinOfferData offer, DisplayData applicant, DisplayData leader)
    {
        server.Offers.SetStatus(offer.OfferId, TeamOfferStatusDef.Accepted);
        Enter(applicant, offer.TeamId, MstPostEnum.MEMBER, server.Now);
        var news = TeamMessage.Of(
            leader, ChatMsgType.JoinRequestAccept, Sentence.WasAccepted, Mention.Of(applicant), Mention.Of(leader));
        news = news.With(new JoinRequestAcceptData { AcceptedUserId = applicant.UserId }).WithPicture(applicant.IconId);
        Tell(offer.TeamId, news);
    }

    public void Deny(JoinOfferData offer, DisplayData applicant, DisplayData leader)
    {
        server.Offers.SetStatus(offer.OfferId, TeamOfferStatusDef.Denied);
        Tell(offer.TeamId, TeamMessage.Of(
            leader, ChatMsgType.JoinRequestDeny, Sentence.WasDenied, Mention.Of(applicant), Mention.Of(leader)));
    }

    public void Leave(TeamMember member, DisplayData player)
    {
        Tell(member.TeamId, TeamMessage.Of(player, ChatMsgType.Left, Sentence.HasLeft, Mention.Of(player)));
        Remove(member);
    }

    public void Expel(TeamMember member, DisplayData player, DisplayData leader)
    {
        Tell(member.TeamId, TeamMessage.Of(leader, ChatMsgType.Expulsion, Sentence.WasExpelled, Mention.Of(player), Mention.Of(leader)));
        Remove(member);
        if (!member.IsPerson) // it doesn't ask again
            server.Offers.SetStatus(server.Offers.Add(member.UserId, member.TeamId, "", server.Now).OfferId, TeamOfferStatusDef.Denied);
    }

    /// <summary>A removed player hears that he was.</summary>
    public void Inform(long userId) => _informed.Add(userId);

    /// <summary>Tells, once, whether a player was removed from his team and hasn't heard of it.</summary>
    public bool WasRemoved(long userId)
    {
        var isInformed = _informed.Remove(userId); // also if he has come into another one since
        var (user, state) = server.Players.Load(userId);
        if (state.KnownTeam == 0 || _teams.FindMember(userId) is not null)
            return false;

        state.KnownTeam = 0;
        server.Players.Save(user, state);
        return !isInformed;
    }

    /// <summary>Asks the team into a room.</summary>
    public void Invite(DisplayData player, long team, long room) =>
        Tell(team, TeamMessage.Of(player, ChatMsgType.RoomMatchRequest, Sentence.MeetInRoom)
            .With(new RoomMatchData { RoomId = room, RequestUserId = player.UserId, RequestPlayerName = player.UserName }));

    private void Enter(DisplayData player, long team, MstPostEnum post, DateTimeOffset time)
    {
        server.Offers.CancelOf(player.UserId);
        _teams.Add(player, team, post, time);
    }

    private void Ask(long team, JoinOfferData offer, TeamMessage message) =>
        Tell(team, message.With(new JoinRequestData { Idx = offer.OfferId }));

    private void Tell(long team, TeamMessage message) => server.Chat.Add(team, message, server.Now);

    /// <summary>
    /// The lead goes to the person who is there longest.
    /// A team without people ends, but for those that computers have formed.
    /// </summary>
    private void Remove(TeamMember member)
    {
        server.Offers.ForgetAccepted(member.UserId);
        server.SupportCalls.Leave(member.UserId);
        _teams.Remove(member.UserId);
        if (ComputerTeam.Find(member.TeamId) is not null)
            return;

        var rest = _teams.MembersOf(member.TeamId);
        if (rest.FirstOrDefault(other => other.IsPerson) is not { } heir)
            Dissolve(member.TeamId, rest);
        else if (member.Post == MstPostEnum.LEADER)
            _teams.SetPost(heir.UserId, MstPostEnum.LEADER);
    }

    private void Dissolve(long team, TeamMember[] rest)
    {
        foreach (var computer in rest)
            _teams.Remove(computer.UserId);
        server.Offers.CancelFor(team);
        server.Chat.Forget(team);
        server.Pots.Forget(team);
    }
}
