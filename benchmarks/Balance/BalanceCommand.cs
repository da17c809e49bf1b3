using System.Runtime.InteropServices;
using Qel.Content.Master;
using Qel.Content.Master.Battles;
using Qel.Shared.Master;

namespace Qel.Bench.Balance;

/// <summary>
/// Plays battles between random decks, and between the computer players of each group of leagues, on all cores. Prints
/// how long they last, who wins, and how the decks of each card do.
/// </summary>
internal static class BalanceCommand
{
    private const int UsualBattles = 10_000;
    private const int UsualBattlesPerPair = 250;
    private const int FirstNewcomer = 900;
    private const int FirstLeagues = 6;

    /// <summary>Cycles between two looks at the hand of somebody who plays for the first time, and of somebody who has learnt it.</summary>
    private static readonly int[] _newcomersThinking = [60, 30];

    public static int Run(string[] arguments)
    {
        var battles = arguments.Length > 0 ? int.Parse(arguments[0]) : UsualBattles;
        var battlesPerPair = arguments.Length > 1 ? int.Parse(arguments[1]) : UsualBattlesPerPair;
        var tables = MasterTables.Load();
        var picker = new DeckPicker(tables);
        var random = new Random(1);
        var decks = Enumerable.Range(0, 2 * battles).Select(number => picker.Pick(number, random)).ToArray();

        var newcomers = (from league in Enumerable.Range(1, FirstLeagues) from thinking in _newcomersThinking select (league, thinking))
            .Select((player, number) => Newcomer(FirstNewcomer + number, player.league, player.thinking, tables)).ToArray();

        var logicMaster = GCHandle.Alloc(tables.CreateLogicMaster(decks.Concat(newcomers).Select(RowOf)), GCHandleType.Pinned);
        Report.PrintBattles(Fight(logicMaster.AddrOfPinnedObject(), [.. decks.Chunk(2).Select(pair => (pair[0], pair[1]))]), picker.Cards);
        Report.PrintOpponents(Fight(logicMaster.AddrOfPinnedObject(), [.. OpponentPairs(tables, battlesPerPair)]));
        Report.PrintNewcomers(Fight(logicMaster.AddrOfPinnedObject(), [.. NewcomerPairs(newcomers, tables, battlesPerPair)]));
        logicMaster.Free();
        return 0;
    }

    public static MstTrainingComDeckRecord RowOf(Deck deck) =>
        ComDecks.RowOf(deck.Id, deck.Name, deck.Tower, deck.Level, [.. deck.Cards.Select(card => (MstCardEnum)card.Id)]);

    /// <summary>The opponents of the first league of each group, each against every stronger one, on both sides.</summary>
    private static IEnumerable<(Deck Home, Deck Visitor)> OpponentPairs(MasterTables tables, int battlesPerPair)
    {
        var coms = tables.Get<MstTrainingComRecord>().GroupBy(com => com.PlayerLeagueId).Where(league => league.Key % 4 == 1 && league.Key < 17);
        return
            from league in coms
            from weaker in league
            from stronger in league
            where weaker.Id < stronger.Id
            let pair = (Weaker: Deck.Of(weaker, tables), Stronger: Deck.Of(stronger, tables))
            from number in Enumerable.Range(0, battlesPerPair)
            select number % 2 == 0 ? (pair.Weaker, pair.Stronger) : (pair.Stronger, pair.Weaker);
    }

    /// <summary>A new account's deck, risen with its league, in the hands of a player who is as quick as told.</summary>
    private static Deck Newcomer(int id, int league, int thinking, MasterTables tables)
    {
        var deck = NewPlayer.Create(league).Deckes![0];
        var cards = tables.Get<MstCardRecord>().ToDictionary(card => card.Id);
        return new(id, $"{thinking / 10f:0.#} s of thought", (int)deck.Tower!.TowerId, league, thinking, [.. deck.Cards!.Select(card => cards[card.CardId])]);
    }

    private static IEnumerable<(Deck Home, Deck Visitor)> NewcomerPairs(Deck[] newcomers, MasterTables tables, int battlesPerPair) =>
        from newcomer in newcomers
        from opponent in tables.Get<MstTrainingComRecord>().Where(com => com.PlayerLeagueId == newcomer.Level)
        let deck = Deck.Of(opponent, tables)
        from number in Enumerable.Range(0, battlesPerPair)
        select (newcomer, deck);

    private static DuelResult[] Fight(nint logicMaster, (Deck Home, Deck Visitor)[] pairs)
    {
        var results = new DuelResult[pairs.Length];
        Parallel.For(0, pairs.Length, () => new Duel(logicMaster), (number, _, duel) =>
        {
            results[number] = duel.Fight(pairs[number].Home, pairs[number].Visitor, number);
            return duel;
        }, duel => duel.Dispose());
        return results;
    }
}
