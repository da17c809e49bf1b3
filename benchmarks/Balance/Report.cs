/*
 * Condenses the results of duels into tables on the console. PrintBattles sums up all battles and
 * passes them on to PrintCards, while PrintOpponents and PrintPlayers group them by who met whom.
 * SidesOf turns a battle into two entries, one for each deck, and PointsOf rates a side with 1,
 * 0.5 or 0. The results must not be empty, because the averages and percentiles need at least one.
 */
using Qel.Shared.Master;
using static Qel.Client.App.BtlLogicEnum;

namespace Qel.Bench.Balance;

/// <summary>Prints how battles went.</summary>
internal static class Report
{
    public static void PrintBattles(DuelResult[] results, IReadOnlyList<MstCardRecord> cards)
    {
        // Sorted because At picks by rank: of 10,000 lengths, At(0.1) takes index 999.
        var seconds = results.Select(result => result.Seconds).Order().ToArray();
        var decided = results.Count(result => !result.IsDrawn);
        var home = results.Count(result => result.Result == BATTLE_RESULT.Result_HomeWin);
        Console.WriteLine($"{results.Length} battles between random decks");
        Console.WriteLine($"  length   10 %: {At(0.1)} s, half: {At(0.5)} s, 90 %: {At(0.9)} s");
        Console.WriteLine($"           {Share(seconds.Count(length => length is >= 90 and <= 240), seconds.Length):P1} last 90 to 240 s");
        Console.WriteLine($"  drawn    {1 - Share(decided, results.Length):P1}");
        // Shares of the decided battles, not of all, so the two add up to 100 % whatever was
        // drawn.
        Console.WriteLine($"  won by   home {Share(home, decided):P1}, visitor {Share(decided - home, decided):P1}");
        Console.WriteLine($"  towers   {results.Average(result => result.FallenTowers):F2} fall in a battle");
        Console.WriteLine();
        PrintCards(results, cards);

        float At(double share) => seconds[(int)(share * (seconds.Length - 1))];
    }

    public static void PrintOpponents(DuelResult[] results)
    {
        Console.WriteLine();
        Console.WriteLine("Computer players: how often the stronger one wins");
        // The smaller id is the weaker player, which brings battles on swapped sides into one
        // group. Decks are compared as records, whose Cards arrays are equal only by reference, so
        // all battles of a pair must share the same two Deck objects.
        foreach (var pair in results.GroupBy(result => result.Home.Id < result.Visitor.Id
            ? (Weaker: result.Home, Stronger: result.Visitor)
            : (Weaker: result.Visitor, Stronger: result.Home)))
        {
            // A drawn battle has no winner and so counts here as one that the stronger player did
            // not win.
            var wins = pair.Count(result => result.Winner?.Id == pair.Key.Stronger.Id);
            Console.WriteLine($"  {Share(wins, pair.Count()),6:P1}  {pair.Key.Stronger.Name} against {pair.Key.Weaker.Name}");
        }

        Console.WriteLine();
        Console.WriteLine("How often they draw in a battle, and in how many battles they do");
        foreach (var player in SidesOf(results).GroupBy(side => side.Deck.Name))
        {
            var draws = player.Select(side => side.Uses.Values.Sum(use => use.Drawn)).ToArray();
            Console.WriteLine($"  {draws.Average(),4:F1}  {Share(draws.Count(number => number > 0), draws.Length),6:P1}  {player.Key}");
        }
    }

    public static void PrintPlayers(string title, DuelResult[] results)
    {
        Console.WriteLine();
        Console.WriteLine($"{title}: how often the player wins, and how often nobody does");
        // The player is expected at home. Grouping by level and names, not by deck, folds all
        // regulars of a league into one line for each opponent.
        foreach (var pair in results.GroupBy(result => (result.Home.Level, result.Home.Name, Opponent: result.Visitor.Name)))
        {
            var drawn = Share(pair.Count(result => result.IsDrawn), pair.Count());
            var (level, name, opponent) = pair.Key;
            Console.WriteLine(
                $"  {pair.Average(result => PointsOf(result, result.Home)),6:P1}  {drawn,6:P1}  league {level}, {name}, against {opponent}");
        }
    }

    private static void PrintCards(DuelResult[] results, IReadOnlyList<MstCardRecord> cards)
    {
        var played = SidesOf(results).ToArray();
        // Each card must occur in at least one deck, as Average needs a value. A side without a
        // record of the card adds zero uses and draws, the default of CardUse.
        var rows =
            from card in cards
            let decks = played.Where(side => side.Deck.Cards.Contains(card)).ToArray()
            let wins = decks.Average(side => side.Points)
            let uses = decks.Select(side => side.Uses.GetValueOrDefault((int)card.Id)).ToArray()
            orderby wins descending
            select $"  {wins,6:P1}  {uses.Average(use => use.Placed),4:F1} uses  {uses.Average(use => use.Drawn),4:F1} draws  {card.Cost} MP  {card.Value}";
        Console.WriteLine("Cards: points of the decks with them (a drawn battle is half a win), uses and draws in a battle");
        foreach (var row in rows)
            Console.WriteLine(row);
    }

    /// <summary>
    /// The points of the two sides of a battle add up to 1, so the average over all decks is 50 %.
    /// </summary>
    private static IEnumerable<(Deck Deck, Dictionary<int, CardUse> Uses, double Points)> SidesOf(DuelResult[] results) =>
        results.SelectMany(result => new[]
        {
            (result.Home, result.HomeUses, PointsOf(result, result.Home)),
            (result.Visitor, result.VisitorUses, PointsOf(result, result.Visitor)),
        });

    private static double PointsOf(DuelResult result, Deck deck) => result.IsDrawn ? 0.5 : result.Winner == deck ? 1 : 0;

    /// <summary>
    /// Gives 0 where nothing was counted, for example when all battles were drawn, in place of NaN.
    /// </summary>
    private static double Share(int part, int all) => all == 0 ? 0 : (double)part / all;
}
