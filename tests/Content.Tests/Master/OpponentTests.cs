/*
 * Compares the computer players with one another and with the tables made from them: each fights
 * differently, has enough cards that draw, and bears the same English name in trainings and in the
 * word table.
 */
using Qel.Content.Master;
using Qel.Content.Master.Battles;
using Qel.Content.Master.Pieces;
using Qel.Shared.Master;

namespace Qel.Content.Tests.Master;

public class OpponentTests
{
    /// <summary>Where they send their cards and what their lines wait for is nobody else's.</summary>
    [Fact]
    public void Every_computer_player_fights_in_a_way_of_its_own()
    {
        var tables = MasterTables.Load();
        var rows = tables.Get<MstComCardAiRecord>().ToDictionary(row => row.Id);
        var lines = tables.Get<MstComDrawSetRecord>().ToDictionary(row => row.Id);
        // Puts an opponent's way of playing into one string. Rows that serve several cards count
        // once, and sorting by the last digit of the id keeps the order of the cards from making a
        // difference. The id itself is left out, so two manners whose different rows say the same
        // are still found to be equal.
        var ways = Opponents.ByStadium.SelectMany(group => group).Select(opponent => string.Join(' ', opponent.Cards
            .Select(card => rows[Manners.RowOf(opponent.Manner, card)]).DistinctBy(row => row.Id).OrderBy(row => row.Id % 10)
            .Select(row => (
                row.Disposition1TypeId, row.Disposition1Rate, row.Disposition1Lane,
                row.Disposition2TypeId, lines.GetValueOrDefault(row.DrawTypeId)?.Target1))));

        Assert.Distinct(ways);
    }

    /// <summary>
    /// Only the first unit of a card decides whether it counts as one that draws.
    /// </summary>
    [Fact]
    public void Every_computer_player_has_two_who_draw() =>
        Assert.All(
            Opponents.ByStadium.SelectMany(group => group),
            opponent => Assert.True(opponent.Cards.Count(card => Units.Of(Cards.Of(card).Units[0]).Draw > 0) >= 2));

    /// <summary>Trainings show the name of the row, online battles that of the server.</summary>
    [Fact]
    public void Every_computer_player_has_one_name_in_English()
    {
        var tables = MasterTables.Load();
        // Nobody is in two teams.
        Assert.Distinct(tables.Get<MstTrainingComRecord>().Where(row => row.PlayerLeagueId is > 0 and <= 16).Select(row => row.Name));
        // The comparison below wants exactly one word for each name, so a second row with the same
        // key fails even if its text is right.
        var words = tables.Get<MstWordRecord>().ToLookup(word => word.Name, word => word.En);
        Assert.All(
            tables.Get<MstTrainingComRecord>().Where(row => row.PlayerLeagueId > 0),
            row => Assert.Equal([row.Name], words[row._comName]));
    }
}
