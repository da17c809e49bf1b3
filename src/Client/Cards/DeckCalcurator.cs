namespace Qel.Client.App;

/// <summary>What a league allows in a deck.</summary>
public static class DeckCalcurator
{
    public static bool CheckDrawUnitRestriction(int drawNum, long leagueId) => drawNum <= LeagueCalcurator.GetDrawUnitRestriction(leagueId);

    /// <summary>How many cards of a kind a deck has and may have; red when no more can come in.</summary>
    public static string ShareOf(int count, int limit) => (count < limit ? $"{count}" : $"<color=#EA0E47>{count}</color>") + $"/{limit}";

    /// <summary>Null for a league that the season doesn't have.</summary>
    internal static MstDeckRuleRecord? RuleOf(long leagueId) =>
        DataManager.GetMstLeagueRecord(leagueId) is { } league ? MasterdataManager.Get<MstDeckRuleRecord>(league.DeckRule) : null;
}
