using Qel.Content.Master;
using Qel.Content.Master.Pieces;
using Qel.Shared.Master;

namespace Qel.Content.Tests.Master;

public class MasterTablesTests
{
    private static readonly MasterTables _tables = MasterTables.Load();

    [Fact]
    public void Battle_tables_have_rows()
    {
        var types = typeof(IMasterRecord).Assembly.GetTypes().ToLookup(type => type.Name);
        Assert.DoesNotContain(MasterPlugin.Names, name => _tables.Get(types[name].Single()).Length == 0);
        Assert.NotEmpty(_tables.CreateLogicMaster());
    }

    [Fact]
    public void Everybody_of_the_cast_has_a_part()
    {
        var played = _tables.Get<MstUnitRecord>().Select(unit => unit.ModelName).ToHashSet();
        Assert.Empty(Cast.Roles.Select(role => role.ModelName).Except(played));
        Assert.True(Cards.Rows.Length >= 60);
        Assert.Equal(12, Towers.Rows.Length);
        Assert.Equal(Enum.GetValues<MstDrawTypeEnum>()[1..], Draws.Rows.Select(draw => draw.Kind).Distinct().Order());
    }

    /// <summary>Players of both languages read every card.</summary>
    [Fact]
    public void Texts_of_cards_are_complete()
    {
        var english = _tables.Get<MstWordRecord>().ToLookup(word => word.Name, word => word.En);
        foreach (var card in _tables.Get<MstCardRecord>())
        {
            string?[] texts = [card._name, card._goodPointText, card._weekPointText, card._flavorText];
            Assert.All(texts, text => Assert.NotEmpty(english[text].First()!));
            Assert.Equal(card._drawLinePath is null, card._drawName is null);
        }
    }
}
