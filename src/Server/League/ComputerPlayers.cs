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

    /// <summary>Those of a league, the easiest first; all if it has none.</summary>
    public MstTrainingComRecord[] Of(long leagueId)
    {
        var all = _master.Rows<MstTrainingComRecord>();
        return all.Where(row => row.PlayerLeagueId == leagueId).ToArray() is [_, ..] some ? some : all;
    }

    /// <summary>All who take part in the league, as others see them, with their decks.</summary>
    public IEnumerable<(DisplayData Profile, DeckData Deck)> All(LanguageType language) =>
        from computer in _master.Rows<MstTrainingComRecord>()
        where LeagueOf(computer) is not null
        select (ProfileOf(computer, language), DeckOf(computer));

    /// <summary>Those who are in no team, from leagues as near as possible.</summary>
    public IEnumerable<DisplayData> FindFree(long league) =>
        from computer in _master.Rows<MstTrainingComRecord>()
        where LeagueOf(computer) is not null && _server.Teams.FindMember(FirstId + computer.Id) is null
        orderby Math.Abs(computer.PlayerLeagueId - league), computer.Id
        select ProfileOf(computer, default);

    public DisplayData? Find(long userId, LanguageType language) =>
        _master.Rows<MstTrainingComRecord>().FirstOrDefault(row => FirstId + row.Id == userId) is { } computer ? ProfileOf(computer, language) : null;

    /// <summary>Gives computers in a stored battle the names that they have in a language.</summary>
    public Func<ReplayInfo, ReplayInfo> Translate(LanguageType language) => battle =>
    {
        battle.Names = [.. battle.Names!.Zip(battle.UserIds!, (name, id) => Find(id, language)?.UserName ?? name)];
        return battle;
    };

    public Combatant Enter(MstTrainingComRecord computer, LanguageType language, Random dice) =>
        Combatant.Deal(ProfileOf(computer, language), DeckOf(computer), dice) with { Computer = computer };

    /// <summary>The best of them leads.</summary>
    private void Form(ComputerTeam team)
    {
        _server.Teams.Save(team.ToTeam());
        var members = _master.Rows<MstTrainingComRecord>().Where(row => row.PlayerLeagueId == team.League).ToArray();
        foreach (var computer in members.Where(row => _server.Teams.FindMember(FirstId + row.Id) is null))
            _server.Teams.Add(ProfileOf(computer, default), team.League, computer == members[^1] ? MstPostEnum.LEADER : MstPostEnum.MEMBER, _start);
    }

    private DeckData DeckOf(MstTrainingComRecord computer) =>
        _master.Rows<MstTrainingComDeckRecord>().First(row => row.Id == computer.ComDeckId).ToDeck();

    private DisplayData ProfileOf(MstTrainingComRecord computer, LanguageType language)
    {
        var place = _master.Rows<MstTrainingComRecord>().Count(row => row.PlayerLeagueId == computer.PlayerLeagueId && row.Id < computer.Id);
        var points = (LeagueOf(computer)?.PtFrom ?? 0) + _points[Math.Min(place, _points.Length - 1)];
        var profile = new DisplayData
        {
            UserId = FirstId + computer.Id,
            UserName = language == LanguageType.Japanese ? computer._comName : computer.Name,
            IconId = computer.ComProfileiconId, TitleId = computer.ComAchieveId, ActiveDateTime = _start,
            Level = computer.ComPlayerLv, LeagueId = computer.PlayerLeagueId, MaxLeagueId = computer.PlayerLeagueId,
            Point = points, MaxPoint = points,
        };
        _server.Teams.Describe(profile, language);
        return profile;
    }

    private MstLeagueRecord? LeagueOf(MstTrainingComRecord computer) =>
        _master.Rows<MstLeagueRecord>().FirstOrDefault(row => row.LeagueId == computer.PlayerLeagueId);
}
