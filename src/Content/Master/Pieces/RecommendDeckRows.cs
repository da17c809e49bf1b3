/*
 * Builds the recommended decks by crossing every card that can draw with the two plans, each of
 * which gives a tab, seven wished prices and the wording. All yields the rows, and Of fills one of
 * them: the main card first, then the seven that Friends picks by price. The rows carry only the
 * Japanese wording, so Texts hands out the same titles and descriptions in both languages. Both
 * get their titles from TitleOf, which keeps them alike.
 */
using Qel.Shared.Master;

namespace Qel.Content.Master.Pieces;

/// <summary>Two decks around each card that draws, made of what the league has that brings it.</summary>
internal static class RecommendDeckRows
{
    /// <summary>
    /// Each plan needs exactly as many prices as there are card columns after the first: seven
    /// prices and the main card fill Card1Id to Card8Id. In the titles {0} takes the card's name;
    /// descriptions are used as they stand.
    /// </summary>
    private static readonly Plan[] _plans =
    [
        new(MstRecommendDeckTabEnum.TAB01, [1, 2, 2, 3, 3, 3, 4],
            ("{0}と すばやい なかま", "{0} and the quick ones"),
            ("安いカードを つぎつぎに出して、\nせめつづける デッキです。", "Cheap cards, one after another:\nyou are never without a friend on the field.")),
        new(MstRecommendDeckTabEnum.TAB02, [2, 3, 3, 4, 4, 5, 6],
            ("{0}と たよれる なかま", "{0} and the strong ones"),
            ("まずは、まもって MPをためて、\n大きい子と いっしょに せめます。", "Defend and save your MP first,\nthen march with the big ones.")),
    ];

    /// <summary>
    /// A title differs from card to card, but a description is the same for the whole plan and is
    /// therefore added once after that plan's titles.
    /// </summary>
    public static IEnumerable<Text> Texts => _plans.SelectMany(plan => Mains.Select(plan.TitleOf).Append(plan.Description));

    public static IEnumerable<IMasterRecord> All() => Mains.SelectMany(main => _plans.Select(plan => Of(main, plan)));

    /// <summary>
    /// Bond cards are left out here and again among the friends, so they appear in no deck.
    /// </summary>
    private static IEnumerable<CardSheet> Mains => Cards.Rows.Where(card => !card.IsBond && Draws(card));

    /// <summary>
    /// One drawing unit is enough to make a group's card count. Inside this class the name Draws
    /// means this method and not the table of moves.
    /// </summary>
    private static bool Draws(CardSheet card) => card.Units.Any(unit => Units.Of(unit).Draw > 0);

    /// <summary>
    /// The tab is added to ten times the card's id, which keeps the two decks of a card apart as
    /// long as tabs stay below 10: card 123 with tab 1 becomes 1231. Of the towers open to the
    /// card's league, TAB01 takes the first in table order and the other tab the last; if there
    /// were none, ElementAt would throw.
    /// </summary>
    private static MstRecommendDeckRecord Of(CardSheet main, Plan plan) => new MstRecommendDeckRecord
    {
        Id = 10 * (long)main.Id + (int)plan.Tab, MainUnit = (long)main.Id, DeckPattern = plan.Tab,
        SpTower = Towers.Rows.Where(tower => tower.League > 0 && tower.League <= main.League)
            .ElementAt(plan.Tab == MstRecommendDeckTabEnum.TAB01 ? 0 : ^1).Id,
        _simpleInfo = plan.TitleOf(main).Japanese, _mainInfo = plan.Description.Japanese,
    }.Fill("Card{0}Id", Friends(main, plan.Costs).Prepend(main).Select(card => (object)(long)card.Id));

    /// <summary>For each price the card that comes nearest to it; of several the newest that players of the league have.</summary>
    private static List<CardSheet> Friends(CardSheet main, int[] costs)
    {
        // A list of its own for each deck, since cards are removed from it as they are chosen.
        // Other drawing cards are left out, so the main card is the only one in the deck that
        // draws.
        var free = Cards.Rows.Where(card => card.League <= main.League && !card.IsBond && !Draws(card)).ToList();
        var friends = new List<CardSheet>();
        foreach (var cost in costs)
        {
            // Prices are served in order, and each takes the best card still left. For a price of
            // 2 with only cards of 1 and 3 left, both are 1 away and the one of the higher league
            // wins; if that is equal too, the sort keeps table order. First throws if the league
            // has fewer free cards than the plan has prices.
            friends.Add(free.OrderBy(card => Math.Abs(card.Cost - cost)).ThenByDescending(card => card.League).First());
            // Without this a price that is listed twice would bring the same card twice.
            free.Remove(friends[^1]);
        }

        return friends;
    }

    private sealed record Plan(MstRecommendDeckTabEnum Tab, int[] Costs, Text Title, Text Description)
    {
        public Text TitleOf(CardSheet main)
        {
            var role = Cast.Of(main.Units[0]);
            // The card's own name goes first; a card without one is called after its first unit.
            var name = CardTexts.Of(main.Id).Name ?? (role.Name, role.English);
            return (string.Format(Title.Japanese, name.Japanese), string.Format(Title.English, name.English));
        }
    }
}
