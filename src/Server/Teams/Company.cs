/*
 * Lets computers act as teammates, driven by the requests of people and not by a timer. Attend is
 * the way in: a player without a team may get an answer to his offer, and a member gets his daily
 * gift, requests to join, a greeting, something to look at and a wish for a card. Nearly all that
 * is said goes through Choose, which picks speaker and sentence or refuses, and then Say. The
 * player's state remembers what is done, and is marked only after success, so what was refused is
 * tried again at a later request.
 */
using Qel.Shared.Chat;
using Qel.Shared.Constants.ChatDef;
using Qel.Shared.Constants.TeamDef;
using Qel.Shared.Master;
using Qel.Shared.Rules;
using Qel.Shared.User;

namespace Qel.Server;

/// <summary>
/// What computers do for people who would otherwise be alone in their teams.
/// They act only when somebody asks the server for something, as if it happened then.
/// </summary>
internal sealed class Company(GameServer server)
{
    private const int MostSentences = 10;
    /// <summary>
    /// AskToJoin uses the number of computers in the team as an index into the sentences for
    /// asking, so there must be at least this many of them.
    /// </summary>
    private const int Companions = 2;

    private static readonly TimeSpan _beforeAnswer = TimeSpan.FromSeconds(20);
    private static readonly TimeSpan _beforeAsking = TimeSpan.FromSeconds(60);
    private static readonly TimeSpan _betweenSentences = TimeSpan.FromMinutes(1);
    private static readonly TimeSpan _longAbsence = TimeSpan.FromDays(7);

    /// <summary>For who looks after his team, or would like to have one.</summary>
    public void Attend(Player player)
    {
        if (player.Membership is null)
            AnswerOffer(player);
        else
            KeepCompany(player, player.Membership);
    }

    /// <summary>One of the team's computers says something, if none has for a while and there is something new to say.</summary>
    public bool Speak(long team, Occasion occasion, params IEnumerable<Mention> mentions) =>
        Choose(team, occasion, out var speaker) is { } sentence && Say(team, TeamMessage.Of(speaker, ChatMsgType.Text, sentence, mentions));

    /// <summary>Teams of computers take everybody who has waited a little.</summary>
    private void AnswerOffer(Player player)
    {
        var offer = server.Offers.ListOf(player.Profile.UserId).FirstOrDefault(offer => offer.Status == (int)TeamOfferStatusDef.None);
        // Offers to teams of people are left to those people. Before the 20 seconds are over
        // nothing happens, and a later request looks again.
        if (offer is null || ComputerTeam.Find(offer.TeamId) is null || server.Now - offer.OfferDate < _beforeAnswer)
            return;

        // The team must have a leader, else First throws.
        var leader = server.ProfileOf(
            server.Teams.MembersOf(offer.TeamId).First(member => member.Post == MstPostEnum.LEADER).UserId, default);
        if (server.Teams.Find(offer.TeamId) is { IsFull: true })
            server.Membership.Deny(offer, player.Profile, leader);
        else
            server.Membership.Accept(offer, player.Profile, leader);
    }

    private void KeepCompany(Player player, TeamMember member)
    {
        // This comes before the computers are counted, so members of teams without any get it too.
        Gifts.GiveDaily(player);
        var members = server.Teams.MembersOf(member.TeamId);
        var computers = members.Count(other => !other.IsPerson);
        // Only a team with exactly one person is asked. One person with one computer still gets a
        // second; two people get none.
        if (members.Length - computers == 1 && computers < Companions)
            AskToJoin(player, member, computers);
        if (computers == 0)
            return;

        Greet(player, member);
        // A greeting said just now can make Choose refuse within Entertain. The day then stays
        // unmarked, and both the entertainment and the call for help wait for a later request.
        if (player.State.CompanyDay != player.Season.Day.Ticks && Entertain(player, member.TeamId))
        {
            player.State.CompanyDay = player.Season.Day.Ticks;
            CallForHelp(member.TeamId);
        }

        WishForCard(player, member.TeamId);
    }

    /// <summary>One a day, and nobody whom the team has refused.</summary>
    private void AskToJoin(Player player, TeamMember member, int companions)
    {
        var offers = server.Offers.ListFor(member.TeamId).Where(offer => !StoredPlayers.IsPerson(offer.OfferUserId)).ToArray();
        // The first part holds only for the first companion, who waits until the player has been
        // in the team for 60 seconds. For each of them, an open offer by a computer, or one made
        // today, stops another: if one asked this morning, the next can ask tomorrow at the
        // earliest.
        if (companions == 0 && server.Now - member.Since < _beforeAsking
            || offers.Any(offer => offer.Status == (int)TeamOfferStatusDef.None || Season.DayOf(offer.OfferDate) == player.Season.Day))
        {
            return;
        }

        // The computer must have no offer to this team, whatever became of it, and no open offer
        // to any other.
        var computer = server.Computers.FindFree(player.Profile.LeagueId)
            .FirstOrDefault(computer => server.Offers.ListOf(computer.UserId)
                .All(offer => offer.TeamId != member.TeamId && offer.Status != (int)TeamOfferStatusDef.None));
        if (computer is not null)
            server.Membership.Ask(computer, member.TeamId, Sentences.For(Occasion.Asking)[companions]);
    }

    private void Greet(Player player, TeamMember member)
    {
        if (string.IsNullOrEmpty(player.Profile.UserName))
            return; // he hasn't told his name yet

        var state = player.State;
        // A team that hasn't greeted him yet comes first; after that only absence counts. If
        // LastGreeting was on the 1st, he is welcomed back on the 8th, but not on the 7th.
        Occasion? occasion = state.GreetedBy != member.TeamId ? (IsHost(member) ? Occasion.Welcome : Occasion.Arrival)
            : player.Season.Day.Ticks - state.LastGreeting >= _longAbsence.Ticks ? Occasion.Return : null;
        // With nothing to say the day is still noted, so LastGreeting is really the last day on
        // which he was seen. If Speak refuses, both values stay, and the greeting is still due.
        if (occasion is null || Speak(member.TeamId, occasion.Value, Mention.Of(player.Profile)))
            (state.GreetedBy, state.LastGreeting) = (member.TeamId, player.Season.Day.Ticks);
    }

    /// <summary>All computers of his team have come to him, not he to them.</summary>
    private bool IsHost(TeamMember member) =>
        server.Teams.MembersOf(member.TeamId).All(other => other.IsPerson || other.Since > member.Since);

    /// <summary>Once in each period of the craft machine, which likes other cards then.</summary>
    private void WishForCard(Player player, long team)
    {
        var period = CraftMachineRules.PeriodOf(server.Now);
        // LastWish holds the start of the period in which this player's team last had its wish.
        if (player.State.LastWish == period.UtcTicks)
            return;
        var machine = new CraftMachine(server, player.Season, server.Teams.Find(team)!); // the player is in it
        if (machine.LuckyCards is not [var card, ..])
            return;

        var wishes = Sentences.For(Occasion.LuckyCard);
        // The wish is for the whole team: if another member's request has already brought it in
        // this period, it counts as done for this player too.
        if (server.Chat.List(team).Any(message => wishes.Contains(message.Sentence) && message.Data!.SendTime >= period)
            || Speak(team, Occasion.LuckyCard, Mention.Of((MstCardEnum)card)))
        {
            player.State.LastWish = period.UtcTicks;
        }
    }

    /// <summary>Each day has something new: a deck to look at, or a gift.</summary>
    private bool Entertain(Player player, long team)
    {
        // Even days of the year bring gifts, odd ones decks: 1 February is day 32, a gift, and 2
        // February a deck. After a year of 365 days, two days of decks follow each other.
        var isDayOfGifts = player.Season.Day.DayOfYear % 2 == 0;
        var type = isDayOfGifts ? ChatMsgType.GiftSend : ChatMsgType.DeckShare;
        // What a computer has sent today for another member is enough. True lets the caller mark
        // the day for this player as well.
        if (server.Chat.List(team).Any(message => message.Type == type && !IsOfPerson(message) && IsOfToday(message)))
            return true;

        // On days of gifts the sentence itself isn't used. Choose then only finds the sender and
        // keeps to the limits on talking.
        if (Choose(team, Occasion.ShownDeck, out var computer) is not { } sentence)
            return false;
        if (isDayOfGifts)
            return Gifts.Send(server, team, computer, Gifts.KindOf(player.Season));

        // The tower's id must come first, before those of the cards.
        var deck = server.Players.Load(computer.UserId).User.Deckes![0];
        return Say(team, TeamMessage.Of(computer, ChatMsgType.DeckShare, sentence)
            .With(new DeckShareData { CardIds = [deck.Tower!.TowerId, .. deck.Cards!.Select(card => card.CardId)] }));
    }

    /// <summary>Who hasn't spoken for longest would like to have somebody at his side.</summary>
    private void CallForHelp(long team)
    {
        var log = server.Chat.List(team).ToList();
        // The place in the log stands for time, so later messages must come later in it. Who has
        // said nothing gets -1 and is chosen first.
        var computer = server.Teams.MembersOf(team)
            .Where(member => !member.IsPerson)
            .MinBy(member => log.FindLastIndex(message => message.Data!.UserId == member.UserId));
        // A computer with a call that is still found doesn't open another.
        if (computer is not null && server.SupportCalls.FindOf(computer.UserId) is null)
            server.SupportCalls.Open(server.ProfileOf(computer.UserId, default), team);
    }

    /// <summary>Nobody says anything twice a day, nor does the same one always speak.</summary>
    private Sentence? Choose(long team, Occasion occasion, out DisplayData speaker)
    {
        var (log, choices) = (server.Chat.List(team).Where(message => !IsOfPerson(message)).ToList(), Sentences.For(occasion));
        var computers = server.Teams.MembersOf(team).Where(member => !member.IsPerson).Select(member => member.UserId).ToArray();
        // Without computers the speaker is an empty profile, only to give the out parameter a
        // value. Callers use it only if they get a sentence.
        speaker = computers.Length == 0
            ? new()
            : server.ProfileOf(computers.MinBy(id => log.FindLastIndex(message => message.Data!.UserId == id)), default);

        // This compares by order, so the computers' sentences must stay at or above OfComputers in
        // the enum, or they escape the limits below.
        var today = log.Where(message => message.Sentence >= Sentence.OfComputers && IsOfToday(message)).ToArray();
        // Duration drops the sign, so a message dated slightly ahead of the clock also counts as
        // recent.
        if (computers.Length == 0
            || today.Length >= MostSentences
            || today.Any(message => (server.Now - message.Data!.SendTime).Duration() < _betweenSentences))
        {
            return null;
        }

        var rest = choices.Except(today.Select(message => message.Sentence)).ToArray();
        var isOnceADay = occasion == Occasion.Writing;
        // For Writing, one of its sentences said today rules out the others. Otherwise the one
        // unused for longest wins: of A, B and C, with A said today, B at place 4 of the log and C
        // not in it, C gets -1 and is taken.
        return rest.Length == 0 || isOnceADay && rest.Length < choices.Length
            ? null : rest.MinBy(choice => log.FindLastIndex(message => message.Sentence == choice));
    }

    /// <summary>
    /// Returns true in every case, so that it can end the conditions in Speak and Entertain.
    /// </summary>
    private bool Say(long team, TeamMessage message)
    {
        server.Chat.Add(team, message, server.Now);
        return true;
    }

    private static bool IsOfPerson(TeamMessage message) => StoredPlayers.IsPerson(message.Data!.UserId);

    private bool IsOfToday(TeamMessage message) => Season.DayOf(message.Data!.SendTime) == Season.DayOf(server.Now);
}
