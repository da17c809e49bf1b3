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

    private readonly MasterData _master;

    public ComputerPlayers(GameServer server)
    {
        _master = server.MasterData;
        foreach (var computer in _master.Rows<MstTrainingComRecord>())
            server.Players.Save(new() { DisplayData = ProfileOf(computer, LanguageType.English), Deckes = [DeckOf(computer)] }, new());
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

    public DisplayData? Find(long userId, LanguageType language) =>
        _master.Rows<MstTrainingComRecord>().FirstOrDefault(row => FirstId + row.Id == userId) is { } computer ? ProfileOf(computer, language) : null;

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

    private DeckData DeckOf(MstTrainingComRecord computer) =>
        _master.Rows<MstTrainingComDeckRecord>().First(row => row.Id == computer.ComDeckId).ToDeck();

    private DisplayData ProfileOf(MstTrainingComRecord computer, LanguageType language)
    {
        var place = _master.Rows<MstTrainingComRecord>().Count(row => row.PlayerLeagueId == computer.PlayerLeagueId && row.Id < computer.Id);
        var points = (LeagueOf(computer)?.PtFrom ?? 0) + _points[Math.Min(place, _points.Length - 1)];
        return new()
        {
            UserId = FirstId + computer.Id,
            UserName = language == LanguageType.Japanese ? computer._comName : computer.Name,
            IconId = computer.ComProfileiconId, TitleId = computer.ComAchieveId, TeamName = computer.ComTeamName, TeamEmblemId = computer.ComTeamEmblem,
            Level = computer.ComPlayerLv, LeagueId = computer.PlayerLeagueId, MaxLeagueId = computer.PlayerLeagueId,
            Point = points, MaxPoint = points,
        };
    }

    private MstLeagueRecord? LeagueOf(MstTrainingComRecord computer) =>
        _master.Rows<MstLeagueRecord>().FirstOrDefault(row => row.LeagueId == computer.PlayerLeagueId);
}
