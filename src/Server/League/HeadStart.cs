/*
 * Goes through the server's start options for a player and changes his profile, state and records
 * directly, one step for each option that is set. Give runs the steps, and its set of finished
 * user ids makes a second call for the same player do nothing. The order counts: points and league
 * come first, because the former season's ranking and the choice of team mates read them. Joining
 * a team comes before the pot and the trophies, which are passed over for a player without a
 * membership.
 */
using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.TeamDef;
using Qel.Shared.Master;
using Qel.Shared.User;

namespace Qel.Server;

/// <summary>Puts players further ahead when they enter, once for each run, so that what happens there can be seen.</summary>
internal sealed class HeadStart(GameServer server)
{
    private const int TimesBefore = 5;
    private const int CardsWithNicePlays = 4;

    private static readonly (MstItemTypeEnum Type, long Id, int Count)[] _presents =
    [
        (MstItemTypeEnum.ITEM, (long)MstItemEnum.FREEGOLD, 500), (MstItemTypeEnum.ITEM, (long)MstItemEnum.OPENTICKET, 20),
        (MstItemTypeEnum.ITEM, (long)MstItemEnum.TOWERSTONE, 10), (MstItemTypeEnum.CARD, (long)MstCardEnum.MOUSETEAM, 5),
    ];

    /// <summary>Who comes first gives it the name that it has in his language.</summary>
    private static readonly (Team Japanese, Team English) _startTeam =
        (Describe("いちご団", "みんな、なかよく", "あまくてつよいチームです。"), Describe("Berry Band", "Friends come first", "We are sweet and strong."));

    /// <summary>
    /// Kept in memory only, so a new run gives everything again, even to players who already had
    /// it.
    /// </summary>
    private readonly HashSet<long> _done = [];
    private readonly ServerOptions _options = server.Options;

    public void Give(Player player)
    {
        var (season, user, state, profile) = (player.Season, player.User, player.State, player.Profile);
        if (!_done.Add(profile.UserId))
            return;

        // StartPoints wins over StartLeague, which stands for the points at which its league
        // begins.
        if ((_options.StartPoints ?? season.Find(_options.StartLeague ?? 0)?.PtFrom) is { } points)
        {
            (profile.Point, profile.MaxPoint) = (points, points);
            // The highest values are overwritten too, even downwards. If no league fits the
            // points, the old one stays.
            profile.LeagueId = profile.MaxLeagueId = season.LeagueOf(points)?.LeagueId ?? profile.LeagueId;
        }

        if (_options.StartPacks.Count > 0)
        {
            new PackSlots(season, user).Fill(_options.StartPacks);
            state.ThreeWins = ThreeWins.Needed;
        }

        SendPresents(new Presents(season, user, state));
        if (_options.SheetDay is { } day)
            StartMissions(season, user, state, day);

        // Puts the player back into the former season and ranks him there with the points set
        // above and his first deck.
        if (_options.EndsSeason && season.Former is { } former)
        {
            (state.SeasonId, state.ClosedSeasons) = (former.Id, null);
            server.Rankings.Save(former.Id, profile, user.Deckes![0]);
        }

        if (_options.StartsInTeam)
            EnterTeam(player);
        if (_options.FillsPot && player.Membership is { } member)
            FillPot(player, member);
        if (_options.StartTrophyPoints is { } trophyPoints && player.Membership is { } worker)
            Work(player, worker, trophyPoints);
    }

    /// <summary>
    /// Takes orders from the first two places of the board while the player may take more, then
    /// completes just the first of today's.
    /// </summary>
    private void Work(Player player, TeamMember member, int points)
    {
        server.Trophies.Add(player.Season, player, member.TeamId, points);
        var board = new TeamBoard(player, member);
        for (var place = 0; player.TeamOrders.CanTakeMore && place < 2; place++)
            board.Take(place);
        foreach (var order in player.TeamOrders.OfToday.Take(1))
            order.Count = order.Goal;
    }

    /// <summary>All players of this run meet in one team, with two computers.</summary>
    private void EnterTeam(Player player)
    {
        var profile = player.Profile;
        if (player.Membership is not null)
            return;

        // A league too low for teams is raised to the one that unlocks them, which replaces the
        // points set before.
        if (!TeamRules.AreOpenTo(player) && player.Season.UnlockLeagueOf(MstContentsUnlockEnum.TEAM) is { } league)
        {
            profile.LeagueId = profile.MaxLeagueId = league;
            profile.Point = profile.MaxPoint = player.Season.Find(league)?.PtFrom ?? 0;
        }

        var (japanese, english) = _startTeam;
        // Either name counts, so players of both languages meet. A full team is passed over, and a
        // new one is founded.
        if (server.Teams.All.FirstOrDefault(team => (team.Name == japanese.Name || team.Name == english.Name) && !team.IsFull) is { } known)
        {
            server.Membership.Join(profile, known.Id);
            return;
        }

        // The copy gets the id; the shared template stays without one.
        var team = (player.Language == LanguageType.Japanese ? japanese : english) with { Id = server.Teams.NextId() };
        server.Membership.Found(team, profile);
        foreach (var computer in server.Computers.FindFree(profile.LeagueId).Take(2))
            server.Membership.Join(computer, team.Id);
    }

    private static Team Describe(string name, string comment, string message) => new()
    {
        Name = name, Comment = comment, Message = message, Region = "WORLD", Emblem = 1,
        Style = (int)PlayStyle.Decent, Condition = JoinCondition.ByRequest,
    };

    private void FillPot(Player player, TeamMember member)
    {
        var machine = new CraftMachine(server, player.Season, server.Teams.Find(member.TeamId)!); // the player is in it
        var pot = machine.PotOf(member, player.State);
        player.State.LastCraft = 0;
        // Adds only what is missing: 30 points if the pot opens at 50 and holds 20.
        if (!pot.IsFull)
            machine.Fill(member.UserId, machine.KindOf(pot).OpenCnt - pot.Points);
    }

    private void SendPresents(Presents presents)
    {
        for (var i = 0; i < _options.StartPresents; i++)
        {
            // Starts over after the last kind: with six presents, the fifth is gold again and the
            // sixth tickets.
            var (type, id, count) = _presents[i % _presents.Length];
            presents.Add(type, id, count, MstMessageEnum.PresentBoxMessage02);
        }
    }

    /// <summary>Some goals are reached by then, others aren't.</summary>
    private static void StartMissions(Season season, UserData user, PlayerState state, int day)
    {
        state.Missions = [];
        state.NicePlays = [];
        // Makes today the given day of the sheet: day 1 starts it today, day 3 two days ago.
        state.SheetStart = season.Day.AddDays(1 - day).Ticks;
        var (missions, nicePlays) = (new Missions(season, user, state), new NicePlayGoals(season, user, state));
        foreach (var type in Enum.GetValues<MstMissionClearTypeEnum>())
            missions.Count(type, TimesBefore);
        // The first deck must have at least four cards, or the range throws.
        foreach (var card in user.Deckes![0].Cards![..CardsWithNicePlays])
            nicePlays.Count(card.CardId, 1, times: 1);
    }
}
