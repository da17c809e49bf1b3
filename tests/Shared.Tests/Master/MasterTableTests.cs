/*
 * Checks how master rows are held and found: by id, by name through an index, from a column to the
 * row of another table, and as whole tables in a pack. Tables below stands in for the program's
 * accessor, hands out one table per record type and notes the order in which loaders are
 * registered. The localizer is static state, so the test that sets it must clear it again.
 */
using Qel.Shared.Master;

namespace Qel.Shared.Tests.Master;

[Collection("Texts of master records")] // their localizer is one for all
public class MasterTableTests
{
    /// <summary>
    /// Besides hits at both ends and in the middle, the ids try a gap (4), one below the first row
    /// (-1) and one above the last (8).
    /// </summary>
    [Theory]
    [InlineData(1, 1L)]
    [InlineData(3, 3L)]
    [InlineData(7, 7L)]
    [InlineData(4, null)]
    [InlineData(-1, null)]
    [InlineData(8, null)]
    public void Rows_are_found_by_id(long id, long? found)
    {
        var table = new MasterTableBase<MstUnitRecord>();
        Assert.Null(table.Get(id)); // not loaded yet

        table.Initialize([new() { Id = 1 }, new() { Id = 3 }, new() { Id = 7 }], "1");
        Assert.Equal(found, table.Get(id)?.Id);
    }

    [Fact]
    public void Index_lasts_until_the_rows_are_replaced()
    {
        var table = new MasterTableBase<MstWordRecord>();
        table.Initialize([new() { Id = 1, Name = "剣" }, new() { Id = 2 }, new() { Id = 5, Name = "剣" }], "1");

        var swords = table.FindByName("剣");
        Assert.Equal([1L, 5L], swords.Select(row => row.Id));
        // The same object, not just equal rows: the second search is answered from the index that
        // the first one left.
        Assert.Same(swords, table.FindByName("剣"));
        Assert.Empty(table.FindByName("盾"));
        // Empty although row 2 was given no name: null doesn't find the nameless.
        Assert.Empty(table.FindByName(null));

        // An index kept from the old rows would still give 1 and 5 here.
        table.Initialize([new() { Id = 4, Name = "剣" }], "2");
        Assert.Equal([4L], table.FindByName("剣").Select(row => row.Id));
    }

    [Fact]
    public void Columns_lead_to_the_rows_that_they_name()
    {
        var tables = new Tables();
        tables.Get<MstAttackRecord>().Initialize([new() { Id = 9 }], "1");

        Assert.Equal(9, new MstUnitRecord { AttackId = 9 }.GetAttackId(tables)?.Id);
        // The column is left at 0 and no row has that id, so the result is null and no exception.
        Assert.Null(new MstUnitRecord().GetAttackId(tables));
    }

    [Fact]
    public void Texts_pass_the_localizer_when_there_is_one()
    {
        var unit = new MstUnitRecord { Name = "剣士" };
        Assert.Equal("剣士", unit.Name);

        MasterdataLocalizer.Instance = new Shouting();
        try
        {
            // The unit was made before the localizer was set, so the text is converted when Name
            // is read, while _name keeps the stored one.
            Assert.Equal("剣士!", unit.Name);
            Assert.Equal("剣士", unit._name);
        }
        finally
        {
            // Otherwise later tests in this process would read changed texts.
            MasterdataLocalizer.Instance = null;
        }
    }

    [Fact]
    public void Pack_holds_the_tables_that_are_registered_in_one_order()
    {
        var tables = new Tables();
        tables.InitializeLoader();

        // Distinct, so that a table registered twice can't make up for a missing one. The places
        // checked below fix the order at the start, near the end and in the last entry.
        Assert.Equal(276, tables.Loaders.Distinct().Count());
        Assert.Equal("MstAbilityRecord", tables.Loaders[0]);
        Assert.Equal(["MstUnitRecord", "MstClientWordRecord", "MstUnitGrowRecord"], tables.Loaders[264..267]);
        Assert.Equal("MstWordRecord", tables.Loaders[275]);

        var pack = new MasterPack();
        var cards = new MstCardRecord[1];
        pack.Set("MstCard", cards);
        // The key is the record's name without "Record". An unknown key is ignored, whatever its
        // value, but a known one with rows of another type throws.
        pack.Set("MstCardRecord", "passed over");
        Assert.Same(cards, pack.Get("MstCard"));
        Assert.Throws<InvalidCastException>(() => pack.Set("MstCard", new MstUnitRecord[1]));
        Assert.All(["mst_card", "mstcard", "MstCardRecord", "", null], name => Assert.Null(pack.Get(name)));
        // Goes through the registered names to show that neither the ignored nor the refused call
        // left anything in another table.
        Assert.Equal(["MstCard"], tables.Loaders.Select(name => name[..^"Record".Length]).Where(name => pack.Get(name) is not null));
    }

    private sealed class Tables : IMasterdataAccessor
    {
        private readonly Dictionary<Type, object> _tables = [];

        public List<string> Loaders { get; } = [];

        public MasterTableBase<T> Get<T>() where T : class, IMasterRecord, new()
        {
            // Must return the same table each time, or rows that a test puts in would be lost to
            // the code that looks them up.
            if (!_tables.TryGetValue(typeof(T), out var table))
                _tables[typeof(T)] = table = new MasterTableBase<T>();
            return (MasterTableBase<T>)table;
        }

        public void AddLoader<T>() where T : class, IMasterRecord, new() => Loaders.Add(typeof(T).Name);
    }

    private sealed class Shouting : IMasterdataLocalizer
    {
        public string? Convert(string? text) => text + "!";
    }
}
