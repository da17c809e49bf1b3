/*
 * Turns the flat, numbered columns of a training deck's row into a DeckData with a list of cards
 * and a tower.
 */
namespace Qel.Client.App;

/// <summary>The decks of computer players, in the form of everybody's.</summary>
public static class ComDeck
{
    /// <summary>
    /// Cards keep the order of their columns. Ids and levels go over unchecked, and each call makes
    /// a new deck, so changing one leaves the row alone.
    /// </summary>
    public static DeckData ToDeck(this MstTrainingComDeckRecord deck) => new()
    {
        Cards =
        [
            new() { CardId = deck.Card1Id, Level = deck.Card1Lv }, new() { CardId = deck.Card2Id, Level = deck.Card2Lv },
            new() { CardId = deck.Card3Id, Level = deck.Card3Lv }, new() { CardId = deck.Card4Id, Level = deck.Card4Lv },
            new() { CardId = deck.Card5Id, Level = deck.Card5Lv }, new() { CardId = deck.Card6Id, Level = deck.Card6Lv },
            new() { CardId = deck.Card7Id, Level = deck.Card7Lv }, new() { CardId = deck.Card8Id, Level = deck.Card8Lv },
        ],
        Tower = new() { TowerId = deck.TowerId, Level = deck.TowerLv },
    };
}
