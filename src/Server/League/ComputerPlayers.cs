using Qel.Client.App;
using Qel.Shared.Constants.Common;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using Qel.Shared.User;

namespace Qel.Server;

/// <summary>The players behind whom sits the server. Each league has some, and their names say what they are.</summary>
internal sealed class ComputerPlayers
{
    /// <summary>Below those of people.</summary>
    private const long FirstId = 1_000_000;

    /// <summary>How far above its league's start each of the three stands, so that everybody has somebody to overtake.</summary>
    private static readonly int[] _points = [40, 100, 160];

    private readonly GameServer _server;
    private readonly MasterData _master;
    private readonly DateTimeOffset _start;
    private bool _isSettled;

    public ComputerPlayers(GameServer server) => (_server, _master, _start) = (server, server.MasterData, server.Now);

    /// <summary>Writes their records anew, once for each run, and forms their teams if those aren't there.</summary>
    public void Settle()
    {
        if (_isSettled)
            return;

        _server.Store.Transact(() =>
        {
            foreach (var computer in _master.Rows<MstTrainingComRecord>())
                _server.Players.Save(new() { DisplayData = ProfileOf(computer, LanguageType.English), Deckes = [DeckOf(computer)] }, new());
            foreach (var team in ComputerTeam.All)
                Form(team);
            return true;
        });
        _isSettled = true;
    }

    public static long IdOf(MstTrainingComRecord computer) => FirstId + computer.Id;

    /// <summary>Those of a league, the easiest first; all if it has none.</summary>
    public MstTrainingComRecord[] Of(long leagueId)
    {
        var all = _master.Rows<MstTrainingComRecord>();
        return all.Where(row => row.PlayerLeagueId == leagueId).ToArray() is [_, ..] some ? some : all;
    }

    /// <summary>
    /// Opponents for a player, the easiest first:
    /// those of his league who aren't in his team, or else of the nearest one that has some.
    /// </summary>
    /// <param name="player">Who fights.</param>
    /// <param name="helper">Who stands at his side. None of his family, who all look like him, fights against him.</param>
    public MstTrainingComRecord[] RivalsOf(DisplayData player, DisplayData? helper = null)
    {
        var mates = _server.Teams.FindMember(player.UserId) is { } member
            ? _server.Teams.MembersOf(member.TeamId).Select(mate => mate.UserId).ToHashSet()
            : [];
        var family = helper is null || StoredPlayers.IsPerson(helper.UserId) ? null : (long?)RowOf(helper.UserId).ComProfileiconId;
        return
        [
            .. _master.Rows<MstTrainingComRecord>()
                .Where(computer => !mates.Contains(IdOf(computer)) && computer.ComProfileiconId != family)
                .GroupBy(computer => computer.PlayerLeagueId)
                .MinBy(league => Math.Abs(league.Key - player.LeagueId))!, // no team has room for all
        ];
    }

    /// <summary>One of each family, whose league comes nearest to this one; those from near it first.</summary>
    public MstTrainingComRecord[] Company(long leagueId)
    {
        return
        [
            .. _master.Rows<MstTrainingComRecord>()
                .Where(computer => LeagueOf(computer) is not null)
                .GroupBy(computer => computer.ComProfileiconId)
                .Select(family => family.MinBy(DistanceOf)!).OrderBy(DistanceOf), // nobody is without a row
        ];

        long DistanceOf(MstTrainingComRecord computer) => Math.Abs(computer.PlayerLeagueId - leagueId);
    }

    /// <summary>All who take part in the league, as others see them, with their decks.</summary>
    public IEnumerable<(DisplayData Profile, DeckData Deck)> All(LanguageType language) =>
        from computer in _master.Rows<MstTrainingComRecord>()
        where LeagueOf(computer) is not null
        select (ProfileOf(computer, language), DeckOf(computer));

    /// <summary>Those who are in no team, from leagues as near as possible.</summary>
    public IEnumerable<DisplayData> FindFree(long league) =>
        from computer in _master.Rows<MstTrainingComRecord>()
        where LeagueOf(computer) is not null && _server.Teams.FindMember(IdOf(computer)) is null
        orderby Math.Abs(computer.PlayerLeagueId - league), computer.Id
        select ProfileOf(computer, default);

    public DisplayData? Find(long userId, LanguageType language) =>
        _master.Rows<MstTrainingComRecord>().FirstOrDefault(row => IdOf(row) == userId) is { } computer
            ? ProfileOf(computer, language)
            : null;

    public MstTrainingComRecord RowOf(long userId) => _master.Rows<MstTrainingComRecord>().First(row => IdOf(row) == userId);

    public DeckData? DeckOf(long userId) =>
        _master.Rows<MstTrainingComRecord>().FirstOrDefault(row => FirstId + row.Id == userId) is { } computer ? DeckOf(computer) : null;

    /// <summary>Gives computers in a stored battle the names that they have in a language.</summary>
    public Func<ReplayInfo, ReplayInfo> Translate(LanguageType language) => battle =>
    {
        battle.Names = [.. battle.Names!.Zip(battle.UserIds!, (name, id) => Find(id, language)?.UserName ?? name)];
        return battle;
    };

    public Combatant Enter(MstTrainingComRecord computer, LanguageType language, Random dice) =>
        Combatant.Deal(ProfileOf(computer, language), DeckOf(computer), dice) with { Computer = computer };

    /// <summary>Somebody who is as strong and as quick as those of another league.</summary>
    /// <param name="computer">Who it is.</param>
    /// <param name="leagueId">The league.</param>
    /// <param name="language">That of the name.</param>
    /// <param name="dice">Deal the deck.</param>
    /// <param name="drafted">The deck; null for the own one.</param>
    public Combatant Enter(MstTrainingComRecord computer, long leagueId, LanguageType language, Random dice, DeckData? drafted = null)
    {
        var peers = Of(leagueId);
        var peer = peers[Math.Min(SkillOf(computer), peers.Length - 1)];
        var deck = drafted ?? DeckOf(computer);
        if (drafted is null)
        {
            var level = peer.ComPlayerLv;
            deck = new()
            {
                Cards = [.. deck.Cards!.Select(card => new CardData { CardId = card.CardId, Level = level })],
                Tower = new() { TowerId = deck.Tower!.TowerId, Level = level },
            };
        }
        return Combatant.Deal(ProfileOf(computer, language), deck, dice) with { Computer = peer };
    }

    private int SkillOf(MstTrainingComRecord computer) =>
        _master.Rows<MstTrainingComRecord>().Count(row => row.PlayerLeagueId == computer.PlayerLeagueId && row.Id < computer.Id);

    /// <summary>The best of them leads.</summary>
    private void Form(ComputerTeam team)
    {
        _server.Teams.Save(team.ToTeam());
        var members = _master.Rows<MstTrainingComRecord>().Where(row => row.PlayerLeagueId == team.League).ToArray();
        foreach (var computer in members.Where(row => _server.Teams.FindMember(IdOf(row)) is null))
        {
            _server.Teams.Add(
                ProfileOf(computer, default), team.League,
                computer == members[^1] ? MstPostEnum.LEADER : MstPostEnum.MEMBER,
                _start);
        }
    }

    private DeckData DeckOf(MstTrainingComRecord computer) =>
        _master.Rows<MstTrainingComDeckRecord>().First(row => row.Id == computer.ComDeckId).ToDeck();

    private DisplayData ProfileOf(MstTrainingComRecord computer, LanguageType language)
    {
        var league = LeagueOf(computer);
        var points = (league?.PtFrom ?? 0) + _points[Math.Min(SkillOf(computer), _points.Length - 1)];
        var wins = league is null ? 0 : points / league.PtGetWin + 1; // one more, as there were defeats too
        var profile = new DisplayData
        {
            UserId = IdOf(computer),
            UserName = language == LanguageType.Japanese ? computer._comName : computer.Name,
            IconId = computer.ComProfileiconId, TitleId = computer.ComAchieveId, ActiveDateTime = _start,
            Level = computer.ComPlayerLv, LeagueId = computer.PlayerLeagueId, MaxLeagueId = computer.PlayerLeagueId,
            Point = points, MaxPoint = points, WinCnt = wins, LeagueRankingDispWinCnt = wins,
        };
        _server.Teams.Describe(profile, language);
        return profile;
    }

    private MstLeagueRecord? LeagueOf(MstTrainingComRecord computer) =>
        _master.Rows<MstLeagueRecord>().FirstOrDefault(row => row.LeagueId == computer.PlayerLeagueId);
}
