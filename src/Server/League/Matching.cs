using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using Qel.Shared.User;

namespace Qel.Server;

/// <summary>Who waits for an opponent, and against whom they come. Used by one command at a time.</summary>
internal sealed class Matching(GameServer server)
{
    private static readonly TimeSpan _longestSilence = TimeSpan.FromSeconds(15);

    private readonly Random _dice = new();
    private readonly List<Ticket> _tickets = [];
    private readonly LeagueContest _league = new(server);

    /// <summary>
    /// Puts a player in the queue, with the deck of a page.
    /// An earlier wish is forgotten, unless its battle still waits for the player.
    /// </summary>
    /// <param name="player">Who wants to fight.</param>
    /// <param name="deckPage">Counted from 1.</param>
    /// <param name="contest">What for; null for the league.</param>
    /// <returns>False for who stands in any other battle.</returns>
    public bool TryEnter(Player player, int deckPage, Contest? contest = null)
    {
        contest ??= _league;
        var userId = player.User.DisplayData!.UserId;
        if (!Leave(player))
            return Find(player)!.Contest.Type == contest.Type; // who can't leave has one
        if (server.Battles.FindFor(userId) is not null)
            return false;

        server.Rooms.TryLeave(userId);
        player.State.LastBattle = null; // if the new battle breaks off, nobody must take the old result for its own
        _tickets.Add(new(userId, deckPage, player.Language, contest, server.Options.Time.GetTimestamp(), server.Now));
        return true;
    }

    /// <summary>False when a battle has been arranged already, and isn't over.</summary>
    public bool Leave(Player player)
    {
        var ticket = Find(player);
        if (ticket is null)
            return true;
        if (IsAwaited(ticket))
            return false;
        _tickets.Remove(ticket);
        return true;
    }

    /// <summary>Whether the player is in the queue with the deck of that page.</summary>
    public bool Awaits(Player player, int deckPage) => Find(player) is { Battle: null } ticket && ticket.DeckPage == deckPage;

    /// <summary>Answers who asks for his opponent, or wants to go. Without an address the client goes on waiting.</summary>
    public TReply Answer<TReply>(Player player, BattleType type, ProtocolCmdAppBaseGetMatchingRequest request)
        where TReply : ProtocolCmdAppBaseMatchingResponse, new()
    {
        if (request.Cancel)
            return new() { Cancel = Leave(player) ? CancelState.Success : CancelState.Fail };
        if (!Ask(player, type, out var battle))
            return new() { ResCode = (int)AppResCode.MatchingTimedOut };
        return battle is null ? new() : server.Battles.Invite(player.User.DisplayData!.UserId, battle, new TReply());
    }

    /// <summary>A battle between computers, for who wants to watch one. Who stands in another battle has no time for it.</summary>
    public BattlePlan ArrangeShow(Player viewer)
    {
        var league = viewer.User.DisplayData!.LeagueId;
        var fighters = server.Battles.Running.SelectMany(room => room.Plan.Sides).Select(side => side.UserId).ToHashSet();
        var busy = server.MasterData.Rows<MstTrainingComRecord>().Where(computer => fighters.Contains(ComputerPlayers.IdOf(computer)))
            .Select(computer => computer.ComProfileiconId).ToHashSet(); // a family looks alike
        var company = server.Computers.Company(league);
        var free = company.Where(computer => !busy.Contains(computer.ComProfileiconId)).ToArray();
        var nearest = (free.Length < 2 ? company : free).Take(4).ToArray();
        _dice.Shuffle(nearest);
        return Open(Plan(_league, Enter(nearest[0]), Enter(nearest[1])));

        Combatant Enter(MstTrainingComRecord computer) => server.Computers.Enter(computer, league, viewer.Language, _dice);
    }

    /// <summary>The same for who comes to a computer's help.</summary>
    public BattlePlan ArrangeShow(Player helper, DisplayData owner)
    {
        var (computer, rival) = (server.Computers.RowOf(owner.UserId), server.Computers.RivalsOf(owner)[0]);
        var helped = server.SupportCalls.Help(server.Computers.Enter(computer, helper.Language, _dice));
        return Open(Plan(_league, helped, server.Computers.Enter(rival, helper.Language, _dice)));
    }

    /// <summary>The same for nobody, so that it needn't begin at once. The names are translated whenever it is listed.</summary>
    public BattlePlan PlanRehearsal(long league, int one, int other)
    {
        var computers = server.Computers.Of(league);
        return Plan(
            _league,
            server.Computers.Enter(computers[one], default, _dice),
            server.Computers.Enter(computers[other], default, _dice));
    }

    /// <summary>Looks for an opponent. False for who isn't in the queue, or nobody comes.</summary>
    private bool Ask(Player player, BattleType type, out BattlePlan? battle)
    {
        var time = server.Options.Time;
        _tickets.RemoveAll(ticket => !IsAwaited(ticket) && time.GetElapsedTime(ticket.LastAsked) > _longestSilence);
        battle = null;
        if (Find(player) is not { } own || own.Contest.Type != type)
            return false;

        own.LastAsked = time.GetTimestamp();
        battle = own.Battle ?? FindOpponent(player, own);
        return true;
    }

    private Ticket? Find(Player player) => _tickets.Find(ticket => ticket.UserId == player.User.DisplayData!.UserId);

    /// <summary>A battle has been arranged for the player, and isn't over.</summary>
    private bool IsAwaited(Ticket ticket) => ticket.Battle is { } battle && server.Battles.FindFor(ticket.UserId)?.Room.Plan == battle;

    private BattlePlan? FindOpponent(Player player, Ticket own)
    {
        var waited = server.Options.Time.GetElapsedTime(own.Since);
        foreach (var other in _tickets.Where(other => other != own && other.Battle is null && other.Contest.Type == own.Contest.Type))
        {
            var (opponent, state) = server.Players.Load(other.UserId);
            if (own.Contest.Suits(player, waited, opponent))
            {
                return own.Battle = other.Battle = ArrangeAtRandom(
                    own.Contest, Enter(player.User, player.State, own), Enter(opponent, state, other));
            }
        }

        return server.Options.HasComputers && own.Contest.CallComputer(player, waited, _dice) is { } computer
            ? own.Battle = ArrangeAtRandom(own.Contest, Enter(player.User, player.State, own), computer) : null;
    }

    private Combatant Enter(UserData user, PlayerState state, Ticket ticket) =>
        ticket.Contest.Enter(user, state, ticket.DeckPage, _dice) with { Entered = ticket.Entered };

    private BattlePlan ArrangeAtRandom(Contest contest, Combatant one, Combatant other) =>
        Open(_dice.Next(2) == 0 ? Plan(contest, one, other) : Plan(contest, other, one));

    private BattlePlan Plan(Contest contest, Combatant home, Combatant visitor)
    {
        var (ground, season) = (contest.ChooseGround(home, visitor, _dice), new Season(server.MasterData, server.Now).Current?.Id ?? 0);
        return new(
            server.StoredBattles.NextId(), contest.Type, ground.MapId, ground.ModeRuleId, server.Now,
            home with { Place = PlaceOf(home) }, visitor with { Place = PlaceOf(visitor) })
        { ArenaId = ground.ArenaId };

        long PlaceOf(Combatant side) => server.Rankings.PlaceOf(side.UserId, season, server.Computers);
    }

    private BattlePlan Open(BattlePlan plan)
    {
        server.Battles.Open(plan);
        return plan;
    }

    private sealed record Ticket(long UserId, int DeckPage, LanguageType Language, Contest Contest, long Since, DateTimeOffset Entered)
    {
        public long LastAsked { get; set; } = Since;

        public BattlePlan? Battle { get; set; }
    }
}
