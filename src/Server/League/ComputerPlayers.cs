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

    public static long IdOf(MstTrainingComRecord computer) => FirstId + computer.Id;

    /// <summary>Those of a league, the easiest first; all if it has none.</summary>
    public MstTrainingComRecord[] Of(long leagueId)
    {
        var all = _master.Rows<MstTrainingComRecord>();
        return all.Where(row => row.PlayerLeagueId == leagueId).ToArray() is [_, ..] some ? some : all;
    }

    /// <summary>Each character once, in the league that comes nearest to this one; those from near it first.</summary>
    public MstTrainingComRecord[] Company(long leagueId)
    {
        return
        [
            .. _master.Rows<MstTrainingComRecord>().Where(computer => LeagueOf(computer) is not null).GroupBy(computer => computer.Name)
                .Select(same => same.MinBy(DistanceOf)!).OrderBy(DistanceOf), // nobody is without a row
        ];

        long DistanceOf(MstTrainingComRecord computer) => Math.Abs(computer.PlayerLeagueId - leagueId);
    }

    /// <summary>All who take part in the league, as others see them, with their decks.</summary>
    public IEnumerable<(DisplayData Profile, DeckData Deck)> All(LanguageType language) =>
        from computer in _master.Rows<MstTrainingComRecord>()
        where LeagueOf(computer) is not null
        select (ProfileOf(computer, language), DeckOf(computer));

    public DisplayData? Find(long userId, LanguageType language) =>
        _master.Rows<MstTrainingComRecord>().FirstOrDefault(row => IdOf(row) == userId) is { } computer ? ProfileOf(computer, language) : null;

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
            deck = new() { Cards = [.. deck.Cards!.Select(card => new CardData { CardId = card.CardId, Level = level })], Tower = new() { TowerId = deck.Tower!.TowerId, Level = level } };
        }
        return Combatant.Deal(ProfileOf(computer, language), deck, dice) with { Computer = peer };
    }

    private int SkillOf(MstTrainingComRecord computer) =>
        _master.Rows<MstTrainingComRecord>().Count(row => row.PlayerLeagueId == computer.PlayerLeagueId && row.Id < computer.Id);

    private DeckData DeckOf(MstTrainingComRecord computer) =>
        _master.Rows<MstTrainingComDeckRecord>().First(row => row.Id == computer.ComDeckId).ToDeck();

    private DisplayData ProfileOf(MstTrainingComRecord computer, LanguageType language)
    {
        var points = (LeagueOf(computer)?.PtFrom ?? 0) + _points[Math.Min(SkillOf(computer), _points.Length - 1)];
        return new()
        {
            UserId = IdOf(computer),
            UserName = language == LanguageType.Japanese ? computer._comName : computer.Name,
            IconId = computer.ComProfileiconId, TitleId = computer.ComAchieveId, TeamName = computer.ComTeamName, TeamEmblemId = computer.ComTeamEmblem,
            Level = computer.ComPlayerLv, LeagueId = computer.PlayerLeagueId, MaxLeagueId = computer.PlayerLeagueId,
            Point = points, MaxPoint = points,
        };
    }

    private MstLeagueRecord? LeagueOf(MstTrainingComRecord computer) =>
        _master.Rows<MstLeagueRecord>().FirstOrDefault(row => row.LeagueId == computer.PlayerLeagueId);
}
