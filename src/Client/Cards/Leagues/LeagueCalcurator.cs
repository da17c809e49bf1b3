namespace Qel.Client.App;

/// <summary>What leagues allow.</summary>
public static class LeagueCalcurator
{
    /// <summary>How many cards of a deck may draw. A league that the season doesn't have forbids none.</summary>
    public static int GetDrawUnitRestriction(long leagueId) =>
        DeckCalcurator.RuleOf(leagueId)?.DrawcardLimit ?? int.MaxValue;
}
