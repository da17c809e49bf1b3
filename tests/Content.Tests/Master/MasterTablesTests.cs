/*
 * Loads the master tables and checks rules that the tables have to keep among themselves: rows
 * that must exist, columns that survive reading, dates in UTC, and references from one table to
 * another. The tests share one loaded set and only read it. The test of written tables goes past
 * that set and compares the embedded JSON with what the records make of it.
 */
using System.Text.Json;
using Qel.Content.Master;
using Qel.Content.Master.Pieces;
using Qel.Shared.Master;
using Qel.Shared.Serialization;

namespace Qel.Content.Tests.Master;

public class MasterTablesTests
{
    /// <summary>
    /// Loaded once for the class, since the test runner builds a new instance for each test.
    /// </summary>
    private static readonly MasterTables _tables = MasterTables.Load();

    [Fact]
    public void Battle_tables_have_rows()
    {
        Assert.DoesNotContain(MasterPlugin.RecordTypes, type => _tables.Get(type).Length == 0);
        Assert.NotEmpty(_tables.CreateLogicMaster());
    }

    /// <summary>Columns that aren't known are passed over when records are read, so misspelt ones would be lost.</summary>
    [Fact]
    public void Written_tables_are_read_as_they_stand()
    {
        var assembly = typeof(MasterTables).Assembly;
        var names = assembly.GetManifestResourceNames().Where(name => name.Contains(".Tables.", StringComparison.Ordinal));
        // The table's name is the last part but one of the resource name, as in
        // "X.Tables.MstUnit.json", which gives "MstUnit". All tables are joined into one JSON
        // object with these names as keys, the form in which MasterPack is read.
        var texts = names.Select(
            name => $"\"{name.Split('.')[^2]}\":{new StreamReader(assembly.GetManifestResourceStream(name)!).ReadToEnd()}");
        var written = JsonDocument.Parse($"{{{string.Join(',', texts)}}}").RootElement;
        // Read into records and written out again, so a column that no record knows is missing
        // here.
        var read = JsonDocument.Parse(
            Records.ToJson(Records.FromJson<MasterPack>(JsonSerializer.SerializeToUtf8Bytes(written)))).RootElement;

        foreach (var table in written.EnumerateObject())
        {
            // Rows are paired by position. GetProperty throws for a name that isn't there, so a
            // misspelt column fails just as a changed value does. Columns that only the records
            // have aren't looked at.
            foreach (var (row, columns) in read.GetProperty(table.Name).EnumerateArray().Zip(table.Value.EnumerateArray()))
            {
                Assert.All(
                    columns.EnumerateObject(),
                    column => Assert.True(JsonElement.DeepEquals(column.Value, row.GetProperty(column.Name))));
            }
        }
    }

    /// <summary>Any other date would be packed as one of the zone in which the machine stands.</summary>
    [Fact]
    public void Dates_are_the_same_in_every_zone()
    {
        var dates =
            from type in _tables.RecordTypes
            from column in type.GetProperties().Where(column => column.PropertyType == typeof(DateTime))
            from row in _tables.Get(type)
            select (Place: $"{type.Name}.{column.Name}", Date: (DateTime)column.GetValue(row)!);
        // A date that was never set has no zone and is passed over.
        Assert.All(
            dates.Where(each => each.Date != default),
            each => Assert.True(each.Date.Kind == DateTimeKind.Utc, each.Place));
    }

    [Fact]
    public void Everybody_of_the_cast_has_a_part()
    {
        var played = _tables.Get<MstUnitRecord>().Select(unit => unit.ModelName).ToHashSet();
        // Checked in one direction only: units may have models that belong to no role.
        Assert.Empty(Cast.Roles.Select(role => role.ModelName).Except(played));
        Assert.True(Cards.Rows.Length >= 60);
        Assert.Equal(12, Towers.Rows.Length);
        // Every kind of drawing but the lowest value of the enum needs at least one row.
        Assert.Equal(Enum.GetValues<MstDrawTypeEnum>()[1..], Draws.Rows.Select(draw => draw.Kind).Distinct().Order());
    }

    /// <summary>Both heights count from where the unit stands or flies.</summary>
    [Fact]
    public void Shots_leave_and_hit_units_in_the_body() =>
        Assert.All(_tables.Get<MstUnitRecord>(), unit => Assert.InRange(unit.AttackHeight, 0, unit.UnitHeight));

    /// <summary>Of a group, players can choose only what they have won before the first title that they miss.</summary>
    [Fact]
    public void Whoever_wins_a_title_in_the_ranking_can_bear_it()
    {
        var titles = _tables.Get<MstAchieveRecord>();
        var won = _tables.Get<MstLeagueRankingRewardRecord>().Where(reward => reward.Type == (int)MstItemTypeEnum.ACHIEVE).ToArray();
        Assert.NotEmpty(won);
        // The title won must be the first row of its group in table order. If it were the second,
        // a player without the first couldn't choose it.
        Assert.All(won, reward => Assert.Equal(
            reward.ItemId, titles.First(title => title.Group == titles.Single(each => each.Id == reward.ItemId).Group).Id));
    }

    /// <summary>Players of both languages read every card.</summary>
    [Fact]
    public void Texts_of_cards_are_complete()
    {
        // A text without a row gives an empty group, on which First throws below, so a missing
        // word fails as well as an empty one.
        var english = _tables.Get<MstWordRecord>().ToLookup(word => word.Name, word => word.En);
        foreach (var card in _tables.Get<MstCardRecord>())
        {
            string?[] texts = [card._name, card._goodPointText, card._weekPointText, card._flavorText];
            Assert.All(texts, text => Assert.NotEmpty(english[text].First()!));
            Assert.Equal(card._drawLinePath is null, card._drawName is null);
        }
    }
}
