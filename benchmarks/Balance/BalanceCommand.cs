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
    private const int FirstNewcomer = 800;
    private const int FirstLeagues = 6;
    private const int RegularsOfLeague = 50;

    /// <summary>Thinks exactly as long as the opponent.</summary>
    private const int AsOpponent = 0;

    /// <summary>
    /// Cycles between two looks at the hand of somebody who plays for the first time,
    /// of somebody who has learnt it, and of an equal.
    /// </summary>
    private static readonly int[] _newcomersThinking = [60, 30, AsOpponent];

    private static readonly int[] _regularsLeagues = [1, 3, 5, 7, 9, 11, 13, 15, 17, 19];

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

        var regulars = (from league in _regularsLeagues from _ in Enumerable.Range(0, RegularsOfLeague) select league)
            .Select((league, number) => picker.Pick(decks.Length + number, random, league) with
            {
                Name = "any deck",
                Level = league,
                Thinking = AsOpponent,
            }).ToArray();

        var logicMaster = GCHandle.Alloc(
            tables.CreateLogicMaster([.. decks.Concat(newcomers).Concat(regulars).Select(RowOf)]), GCHandleType.Pinned);
        Report.PrintBattles(Fight(logicMaster.AddrOfPinnedObject(), [.. decks.Chunk(2).Select(pair => (pair[0], pair[1]))]), picker.Cards);
        Report.PrintOpponents(Fight(logicMaster.AddrOfPinnedObject(), [.. OpponentPairs(tables, battlesPerPair)]));
        Report.PrintPlayers("First battles", Fight(logicMaster.AddrOfPinnedObject(), [.. PlayerPairs(newcomers, tables, battlesPerPair)]));
        Report.PrintPlayers(
            "Equals",
            Fight(logicMaster.AddrOfPinnedObject(), [.. PlayerPairs(regulars, tables, int.Max(battlesPerPair / RegularsOfLeague, 2))]));
        logicMaster.Free();
        return 0;
    }

    public static MstTrainingComDeckRecord RowOf(Deck deck) =>
        ComDecks.RowOf(deck.Id, deck.Name, deck.Tower, deck.Level, [.. deck.Cards.Select(card => (MstCardEnum)card.Id)]);

    /// <summary>The opponents of the first league of each group, each against every stronger one, on both sides.</summary>
    private static IEnumerable<(Deck Home, Deck Visitor)> OpponentPairs(MasterTables tables, int battlesPerPair)
    {
        var coms = tables.Get<MstTrainingComRecord>()
            .GroupBy(com => com.PlayerLeagueId)
            .Where(league => league.Key % 4 == 1 && league.Key < 17);
        return
            from league in coms
            from weaker in league
            from stronger in league
            where weaker.Id < stronger.Id
            let pair = (Weaker: Deck.Of(weaker, tables), Stronger: Deck.Of(stronger, tables))
            from number in Enumerable.Range(0, battlesPerPair)
            select number % 2 == 0 ? (pair.Weaker, pair.Stronger) : (pair.Stronger, pair.Weaker);
    }

    /// <summary>The deck that the tutorial ends with, risen with its league, in the hands of a player who is as quick as told.</summary>
    private static Deck Newcomer(int id, int league, int thinking, MasterTables tables)
    {
        var deck = NewPlayer.CreateBeginner().Deckes![0];
        var cards = tables.Get<MstCardRecord>().ToDictionary(card => card.Id);
        return new(
            id,
            thinking == AsOpponent ? "as quick as they" : $"{thinking / 10f:0.#} s of thought",
            (int)deck.Tower!.TowerId, league, thinking,
            [.. deck.Cards!.Select(card => cards[card.CardId])]);
    }

    private static IEnumerable<(Deck Home, Deck Visitor)> PlayerPairs(Deck[] players, MasterTables tables, int battlesPerPair) =>
        from player in players
        from opponent in tables.Get<MstTrainingComRecord>().Where(com => com.PlayerLeagueId == player.Level)
        let deck = Deck.Of(opponent, tables)
        from number in Enumerable.Range(0, battlesPerPair)
        select (player.Thinking == AsOpponent ? player with { Thinking = deck.Thinking } : player, deck);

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
