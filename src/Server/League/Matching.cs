using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Constants.Common;
using Qel.Shared.User;

namespace Qel.Server;

/// <summary>Who waits for a league battle, and against whom they come. Used by one command at a time.</summary>
internal sealed class Matching(GameServer server)
{
    private static readonly TimeSpan _longestSilence = TimeSpan.FromSeconds(15);

    private readonly Random _dice = new();
    private readonly List<Ticket> _tickets = [];

    /// <summary>
    /// Puts a player in the queue, with the deck of a page. An earlier wish is forgotten, unless its battle still waits for
    /// the player.
    /// </summary>
    /// <returns>False for who stands in any other battle.</returns>
    public bool TryEnter(Player player, int deckPage)
    {
        if (!Leave(player))
            return true;

        var userId = player.User.DisplayData!.UserId;
        if (server.Battles.FindFor(userId) is not null)
            return false;
        _tickets.Add(new(userId, deckPage, player.Language, server.Options.Time.GetTimestamp()));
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

    /// <summary>Looks for an opponent. False for who isn't in the queue, or nobody comes.</summary>
    public bool Ask(Player player, out BattlePlan? battle)
    {
        var time = server.Options.Time;
        _tickets.RemoveAll(ticket => !IsAwaited(ticket) && time.GetElapsedTime(ticket.LastAsked) > _longestSilence);
        battle = null;
        if (Find(player) is not { } own)
            return false;

        own.LastAsked = time.GetTimestamp();
        battle = own.Battle ?? FindOpponent(player, own);
        return true;
    }

    /// <summary>A battle between computers, for who wants to watch one.</summary>
    public BattlePlan ArrangeShow(Player viewer)
    {
        var computers = server.Computers.Of(viewer.User.DisplayData!.LeagueId);
        _dice.Shuffle(computers);
        return Open(Plan(server.Computers.Enter(computers[0], viewer.Language, _dice), server.Computers.Enter(computers[^1], viewer.Language, _dice)));
    }

    /// <summary>The same for nobody, so that it needn't begin at once. The names are translated whenever it is listed.</summary>
    public BattlePlan PlanRehearsal(long league, int one, int other)
    {
        var computers = server.Computers.Of(league);
        return Plan(server.Computers.Enter(computers[one], default, _dice), server.Computers.Enter(computers[other], default, _dice));
    }

    private Ticket? Find(Player player) => _tickets.Find(ticket => ticket.UserId == player.User.DisplayData!.UserId);

    /// <summary>A battle has been arranged for the player, and isn't over.</summary>
    private bool IsAwaited(Ticket ticket) => ticket.Battle is { } battle && server.Battles.FindFor(ticket.UserId)?.Room.Plan == battle;

    private BattlePlan? FindOpponent(Player player, Ticket own)
    {
        var groups = new Season(server.MasterData, server.Now).PointGroups;
        var place = Array.FindIndex(groups, row => player.User.DisplayData!.Point <= row.ThresholdMax);
        var group = groups[place < 0 ? ^1 : place];
        var waited = server.Options.Time.GetElapsedTime(own.Since).TotalSeconds;
        var (down, up) = waited < group.ExtensionPtGroupSec ? (0, 0) : (group.ExtensionDown, group.ExtensionUp);
        var (least, most) = (groups[Math.Max(place - down, 0)].ThresholdMin, groups[Math.Min(place + up, groups.Length - 1)].ThresholdMax);

        foreach (var other in _tickets.Where(other => other != own && other.Battle is null))
        {
            var (opponent, state) = server.Players.Load(other.UserId);
            if (opponent.DisplayData!.Point >= least && opponent.DisplayData.Point <= most)
                return own.Battle = other.Battle = ArrangeAtRandom(Enter(player.User, player.State, own), Enter(opponent, state, other));
        }

        var isDiscouraged = player.State.LossesInRow >= group.ComMatchLoseStreakCnt;
        if (!server.Options.HasComputers || (waited < group.ComWaitSec && !isDiscouraged))
            return null;
        var computers = server.Computers.Of(player.User.DisplayData!.LeagueId);
        var computer = computers[isDiscouraged ? 0 : _dice.Next(computers.Length)];
        return own.Battle = ArrangeAtRandom(Enter(player.User, player.State, own), server.Computers.Enter(computer, own.Language, _dice));
    }

    private Combatant Enter(UserData user, PlayerState state, Ticket ticket) =>
        Combatant.Of(new(server.MasterData, server.Now), user, state, ticket.DeckPage, _dice);

    private BattlePlan ArrangeAtRandom(Combatant one, Combatant other) => Open(_dice.Next(2) == 0 ? Plan(one, other) : Plan(other, one));

    private BattlePlan Plan(Combatant home, Combatant visitor)
    {
        var season = new Season(server.MasterData, server.Now);
        var map = season.ChooseMap(Math.Min(home.Profile.Point, visitor.Profile.Point), _dice);
        return new(
            server.StoredBattles.NextId(), BattleType.Masters, map, season.ModeRuleId, server.Now,
            home with { Place = PlaceOf(home) }, visitor with { Place = PlaceOf(visitor) });

        long PlaceOf(Combatant side) => server.Rankings.PlaceOf(side.UserId, season.Current?.Id ?? 0, server.Computers);
    }

    private BattlePlan Open(BattlePlan plan)
    {
        server.Battles.Open(plan);
        return plan;
    }

    private sealed record Ticket(long UserId, int DeckPage, LanguageType Language, long Since)
    {
        public long LastAsked { get; set; } = Since;

        public BattlePlan? Battle { get; set; }
    }
}
