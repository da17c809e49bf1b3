/*
 * Checks what a new player starts with against the master tables: cards and towers of the first
 * rank, decks made only of owned cards, and, once the rewards of the lessons are added, the whole
 * model deck of the mission.
 */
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
        // Towers are looked up among the cards as well, so their ids must be there too.
        Assert.All(owned.Concat(player.Towers!.Select(tower => tower.TowerId)), id => Assert.Equal(1, known[id].ReleaseRank));
        Assert.Equal(owned, player.CardCnts!.Select(count => count.CardId));
        // Distinct keeps the order, so the two lists are equal only if no card is owned twice.
        Assert.Equal(owned.Distinct(), owned);

        Assert.Equal(5, player.Deckes!.Length);
        // Assert.Subset takes the larger set first.
        Assert.All(player.Deckes, deck => Assert.Subset(owned.ToHashSet(), deck.Cards!.Select(card => card.CardId).ToHashSet()));
        Assert.Equal(8, player.Deckes[0].Cards!.Length);
        Assert.Equal(ownsFirstLeague, owned.Length > 8);
    }

    /// <summary>A mission opens after the lessons and asks for a battle with it.</summary>
    [Fact]
    public void Has_the_cards_of_the_model_deck_after_the_lessons()
    {
        var tables = MasterTables.Load();
        var lessons = tables.Get<MstGymRewardRecord>()
            .Where(reward => reward.ItemType == (long)MstItemTypeEnum.CARD)
            .Select(reward => reward.ItemId);
        var owned = NewPlayer.CreateBeginner().Cards!.Select(card => card.CardId).Concat(lessons).ToHashSet();
        // Single also fails if a second model deck is added, which this test wouldn't compare.
        var model = tables.Get<MstMissionDeckConditionRecord>().Single();
        long[] cards =
        [
            model.CardId0, model.CardId1, model.CardId2, model.CardId3,
            model.CardId4, model.CardId5, model.CardId6, model.CardId7,
        ];
        Assert.Empty(cards.Except(owned));
    }
}
