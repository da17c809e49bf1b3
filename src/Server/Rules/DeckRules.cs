using Qel.Shared.Master;
using Qel.Shared.User;

namespace Qel.Server;

/// <summary>What a deck may hold in a league.</summary>
internal sealed class DeckRules(MasterData master, long id)
{
    private const int DeckSize = 8;

    /// <summary>
    /// A player's own deck: eight different cards and a tower,
    /// with the levels at which they are owned; null if something isn't.
    /// </summary>
    public static DeckData? Choose(UserData user, IReadOnlyCollection<long>? cardIds, long towerId)
    {
        var cards = (cardIds ?? []).Distinct()
            .Select(id => Array.Find(user.Cards!, card => card.CardId == id)).OfType<CardData>().ToArray();
        var tower = Array.Find(user.Towers!, tower => tower.TowerId == towerId);
        return cards.Length == DeckSize && cardIds!.Count == DeckSize && tower is not null ? new() { Cards = cards, Tower = tower } : null;
    }

    /// <summary>The same deck with today's levels.</summary>
    public static DeckData Refresh(UserData user, DeckData deck) =>
        Choose(user, [.. deck.Cards!.Select(card => card.CardId)], deck.Tower!.TowerId) ?? deck;

    /// <summary>Whether a player's league lets him fight with the deck.</summary>
    public static bool Allow(Player player, DeckData deck)
    {
        var master = player.Server.MasterData;
        return new Season(master, player.Server.Now).Find(player.User.DisplayData!.LeagueId) is { } league
            && new DeckRules(master, league.DeckRule).Allow(deck);
    }

    public bool Allow(DeckData deck)
    {
        var cards = (deck.Cards ?? [])
            .Select(card => master.Rows<MstCardRecord>().FirstOrDefault(row => row.Id == card.CardId))
            .OfType<MstCardRecord>().ToArray();
        if (cards.Length != DeckSize
            || deck.Tower is null
            || master.Rows<MstDeckRuleRecord>().FirstOrDefault(row => row.Id == id) is not { } rule)
        {
            return false;
        }

        var draws = cards.Count(Draws);
        return draws >= rule.DrawcardLimitMin && draws <= rule.DrawcardLimit && cards.Count(card => card.Bonds != 0) <= rule.BondscardLimit
            && cards.Sum(card => card.Cost) is var cost && cost >= rule.TotalCostMin && cost <= rule.TotalCostMax;
    }

    private bool Draws(MstCardRecord card)
    {
        var unit = master.Rows<MstDeployRecord>().FirstOrDefault(row => row.Id == card.DeployId)?.Unit1Id;
        return master.Rows<MstUnitRecord>().FirstOrDefault(row => row.Id == unit)?.DrawId > 0;
    }
}
