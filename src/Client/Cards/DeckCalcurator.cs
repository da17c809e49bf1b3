namespace Qel.Client.App;

/// <summary>What a league allows in a deck.</summary>
public static class DeckCalcurator
{
    public static bool CheckDrawUnitRestriction(int drawNum, long leagueId) => drawNum <= LeagueCalcurator.GetDrawUnitRestriction(leagueId);

    /// <summary>Null for a league that the season doesn't have.</summary>
    internal static MstDeckRuleRecord? RuleOf(long leagueId) =>
        DataManager.GetMstLeagueRecord(leagueId) is { } league ? MasterdataManager.Get<MstDeckRuleRecord>(league.DeckRule) : null;
}
