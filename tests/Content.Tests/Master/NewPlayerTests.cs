using Qel.Content.Master;
using Qel.Shared.Master;

namespace Qel.Content.Tests.Master;

public class NewPlayerTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Owns_whatever_stands_in_the_decks(bool ownsFirstLeague)
    {
        var player = NewPlayer.Create(ownsFirstLeague: ownsFirstLeague);
        var known = MasterTables.Load().Get<MstCardRecord>().ToDictionary(card => card.Id);
        var owned = player.Cards!.Select(card => card.CardId).ToArray();
        Assert.All(owned.Concat(player.Towers!.Select(tower => tower.TowerId)), id => Assert.Equal(1, known[id].ReleaseRank));
        Assert.Equal(owned, player.CardCnts!.Select(count => count.CardId));
        Assert.Equal(owned.Distinct(), owned);

        Assert.Equal(5, player.Deckes!.Length);
        Assert.All(player.Deckes, deck => Assert.Subset(owned.ToHashSet(), deck.Cards!.Select(card => card.CardId).ToHashSet()));
        Assert.Equal(8, player.Deckes[0].Cards!.Length);
        Assert.Equal(ownsFirstLeague, owned.Length > 8);
    }
}
