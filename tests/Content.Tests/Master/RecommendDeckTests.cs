/*
 * Checks that each recommended deck has eight different cards, led by its main one, and that
 * neither they nor its tower are released later than that main card.
 */
using Qel.Content.Master;
using Qel.Shared.Master;

namespace Qel.Content.Tests.Master;

public sealed class RecommendDeckTests
{
    [Fact]
    public void Recommended_decks_can_be_had_in_the_league_that_brings_their_main_card()
    {
        var tables = MasterTables.Load();
        var cards = tables.Get<MstCardRecord>().ToDictionary(card => card.Id);
        var decks = tables.Get<MstRecommendDeckRecord>();
        Assert.Equal(70, decks.Length);
        Assert.All(decks, deck =>
        {
            // The order matters: the first card has to be the main unit.
            long[] ids = [deck.Card1Id, deck.Card2Id, deck.Card3Id, deck.Card4Id, deck.Card5Id, deck.Card6Id, deck.Card7Id, deck.Card8Id];
            Assert.Equal((8, deck.MainUnit), (ids.Distinct().Count(), ids[0]));
            Assert.All(ids.Append(deck.SpTower), id => Assert.True(cards[id].ReleaseRank <= cards[deck.MainUnit].ReleaseRank));
        });
    }
}
