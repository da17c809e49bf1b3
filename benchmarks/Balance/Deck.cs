using Qel.Content.Master;
using Qel.Shared.Master;

namespace Qel.Bench.Balance;

/// <summary>A deck that takes part, with the computer player who plays it. The id is that of its row.</summary>
internal sealed record Deck(int Id, string Name, int Tower, int Level, int Thinking, MstCardRecord[] Cards)
{
    public static Deck Of(MstTrainingComRecord com, MasterTables tables)
    {
        var row = tables.Get<MstTrainingComDeckRecord>().Single(deck => deck.Id == com.ComDeckId);
        long[] ids = [row.Card1Id, row.Card2Id, row.Card3Id, row.Card4Id, row.Card5Id, row.Card6Id, row.Card7Id, row.Card8Id];
        var cards = tables.Get<MstCardRecord>().ToDictionary(card => card.Id);
        return new((int)row.Id, com.Name!, (int)row.TowerId, row.TowerLv, com.ComDispositionCycle, [.. ids.Select(id => cards[id])]);
    }
}
