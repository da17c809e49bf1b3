using Qel.Client.App;
using Qel.Shared.Constants.Common;
using Qel.Shared.Master;
using Qel.Shared.User;

namespace Qel.Server;

/// <summary>The players behind whom sits the server. Each league has some, and their names say what they are.</summary>
internal sealed class ComputerPlayers
{
    /// <summary>Below those of people.</summary>
    private const long FirstId = 1_000_000;

    private readonly MasterData _master;

    public ComputerPlayers(Peer peer)
    {
        _master = peer.MasterData;
        foreach (var computer in _master.Rows<MstTrainingComRecord>())
            peer.Players.Save(new() { DisplayData = ProfileOf(computer, LanguageType.English), Deckes = [DeckOf(computer)] }, new());
    }

    /// <summary>Those of a league, the easiest first; all if it has none.</summary>
    public MstTrainingComRecord[] Of(long leagueId)
    {
        var all = _master.Rows<MstTrainingComRecord>();
        return all.Where(row => row.PlayerLeagueId == leagueId).ToArray() is [_, ..] some ? some : all;
    }

    public Combatant Enter(MstTrainingComRecord computer, LanguageType language, Random dice) =>
        Combatant.Deal(ProfileOf(computer, language), DeckOf(computer), dice) with { Computer = computer };

    private DeckData DeckOf(MstTrainingComRecord computer) =>
        _master.Rows<MstTrainingComDeckRecord>().First(row => row.Id == computer.ComDeckId).ToDeck();

    private DisplayData ProfileOf(MstTrainingComRecord computer, LanguageType language)
    {
        var league = _master.Rows<MstLeagueRecord>().FirstOrDefault(row => row.LeagueId == computer.PlayerLeagueId);
        return new()
        {
            UserId = FirstId + computer.Id,
            UserName = $"CPU{computer.PlayerLeagueId} {(language == LanguageType.Japanese ? computer._comName : computer.Name)}",
            IconId = computer.ComProfileiconId, TitleId = computer.ComAchieveId, TeamName = computer.ComTeamName, TeamEmblemId = computer.ComTeamEmblem,
            Level = computer.ComPlayerLv, LeagueId = computer.PlayerLeagueId, MaxLeagueId = computer.PlayerLeagueId,
            Point = league?.PtFrom ?? 0, MaxPoint = league?.PtFrom ?? 0,
        };
    }
}
