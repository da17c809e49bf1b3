/*
 * Turns the numbered columns of a scripted deck into a card list and tower data, and accepts null
 * so that callers needn't check for a deck.
 */
namespace Qel.Client.App;

/// <summary>Scripted decks as battles take them. A missing one is empty.</summary>
public static class MstBtltutDeckRecordExtensions
{
    /// <summary>
    /// Eight cards in the order of the columns; a column without a card isn't left out.
    /// </summary>
    public static List<CardData> GetCards(this MstBtltutDeckRecord? deck) => deck is null ? [] :
    [
        new() { CardId = deck.Card1Id, Level = deck.Card1Lv }, new() { CardId = deck.Card2Id, Level = deck.Card2Lv },
        new() { CardId = deck.Card3Id, Level = deck.Card3Lv }, new() { CardId = deck.Card4Id, Level = deck.Card4Lv },
        new() { CardId = deck.Card5Id, Level = deck.Card5Lv }, new() { CardId = deck.Card6Id, Level = deck.Card6Lv },
        new() { CardId = deck.Card7Id, Level = deck.Card7Lv }, new() { CardId = deck.Card8Id, Level = deck.Card8Lv },
    ];

    /// <summary>
    /// A null deck drops the lane too.
    /// </summary>
    public static TowerData GetTower(this MstBtltutDeckRecord? deck, int lane) =>
        deck is null ? new() : new() { TowerId = deck.TowerId, Level = deck.TowerLv, TowerLaneId = lane };
}
