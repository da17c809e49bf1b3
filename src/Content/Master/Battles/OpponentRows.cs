using Qel.Shared.Master;
using Qel.Shared.Rules;

namespace Qel.Content.Master.Battles;

/// <summary>Rows of the computer players and their decks. Every league meets the three opponents of its group, at its own level.</summary>
internal static class OpponentRows
{
    private const int HighestLevel = 20;

    /// <summary>From this league on they give their best; below, they think longer.</summary>
    private const int FullStrength = 5;

    /// <summary>Cycles that they think longer for each league below their full strength: easy, even and hard.</summary>
    private static readonly int[] _hesitations = [17, 13, 16];

    public static IEnumerable<IMasterRecord> All() =>
        [.. Enum.GetValues<MstLeagueIdEnum>().Where(league => league > 0).SelectMany(Of), .. RaidDecks()];

    /// <summary>The raid of difficulty n meets the deck n, at level 5n.</summary>
    private static IEnumerable<MstComDeckRecord> RaidDecks() => Opponents.Raiders.Select((sheet, index) =>
        new MstComDeckRecord { Id = index + 1, Name = sheet.Names[0].English, TowerId = sheet.Tower, TowerLv = 5 * (index + 1) }
            .WithCards(sheet.Cards, 5 * (index + 1), sheet.Manner));

    private static IEnumerable<IMasterRecord> Of(MstLeagueIdEnum league)
    {
        var group = Math.Min(((int)league - 1) / Leagues.OfStadium, Opponents.ByStadium.Length - 1);
        for (var skill = 0; skill < _hesitations.Length; skill++)
        {
            var sheet = Opponents.ByStadium[group][skill];
            var name = sheet.Names[((int)league - 1) % Leagues.OfStadium];
            var id = (int)league * 10 + skill + 1;
            var kindness = Math.Max(FullStrength - (int)league, 0);
            var level = Math.Min((int)league + sheet.HeadStart, HighestLevel);
            yield return new MstTrainingComRecord
            {
                Id = id, Name = ComputerName.Of(name.English), _comName = ComputerName.Of(name.Japanese), PlayerLeagueId = (int)league,
                ComProfileiconId = sheet.Face, ComTeamName = "", ComPlayerLv = level,
                ComDispositionCycle = sheet.Thinking + _hesitations[skill] * kindness,
                ComDeckId = id,
            };
            yield return ComDecks.RowOf(id, name.English, sheet.Tower, level, sheet.Cards, sheet.Manner);
        }
    }
}
