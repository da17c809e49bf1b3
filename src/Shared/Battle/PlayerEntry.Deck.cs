/*
 * Fills the name and deck of a battle entry in place; Pack calls both setters on a fresh entry,
 * because neither clears what it leaves unwritten.
 */
using System.Text;

namespace Qel.Client.App;

public unsafe partial struct UserEntryData
{
    /// <summary>Writes the name, cut off where the field ends.</summary>
    public void SetName(string? name)
    {
        // Null counts as empty. The limit is in bytes, not characters: "é" takes two.
        var text = Encoding.UTF8.GetBytes(name ?? "");
        for (var i = 0; i < Math.Min(text.Length, GlobalConstants.PLAYERNAME_SIZE); i++)
            this.name[i] = text[i];
    }

    /// <summary>Writes up to eight cards with the levels of their nice plays.</summary>
    public void SetDeck(IReadOnlyList<CardData> cards, IReadOnlyList<NicePlayData>? nicePlays)
    {
        for (var i = 0; i < Math.Min(cards.Count, GlobalConstants.DECKCARD_NUM); i++)
        {
            // By reference, so the writes reach the entry itself.
            ref var slot = ref decks[i];
            (slot.cardID, slot.cardLv) = ((ushort)cards[i].CardId, (byte)cards[i].Level);
            // NicePlayIndex counts from 1, the array from 0.
            slot.niceplayLv[0] = LevelOf(nicePlays, cards[i].CardId, 1);
            slot.niceplayLv[1] = LevelOf(nicePlays, cards[i].CardId, 2);
        }
    }

    /// <summary>
    /// The first match wins; no list or no match gives 0.
    /// </summary>
    private static byte LevelOf(IReadOnlyList<NicePlayData>? nicePlays, long card, int index) =>
        nicePlays?.FirstOrDefault(play => play.CardId == card && play.NicePlayIndex == index)?.NicePlayLevel ?? 0;
}
