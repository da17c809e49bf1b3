using Qel.Client.App.Sequence.Home.Team;

namespace Qel.Client.App;

/// <summary>How many cards of a rarity the machine takes at a time. Each league of the season may allow some more.</summary>
internal static class CraftAllowance
{
    private static List<MstLeagueRecord> Leagues =>
        [.. (MasterdataManager.Get<MstLeagueRecord>().FindBySettingId(DataManager.SettingId) ?? []).OrderBy(league => league.Id)];

    /// <summary>What the player's own league allows; 0 if the season doesn't know it.</summary>
    public static int Of(TeamConstants.Rarity rarity) =>
        TeamUtility.GetCraftDisposalNum(Leagues.Find(league => league.LeagueId == UserDataSingleton.Instance.userData.LeagueId), rarity);

    /// <summary>The league that brings each further place.</summary>
    public static IEnumerable<long> LeaguesAbove(TeamConstants.Rarity rarity)
    {
        var leagues = Leagues;
        var own = leagues.FindIndex(league => league.LeagueId == UserDataSingleton.Instance.userData.LeagueId);
        for (var i = own + 1; own >= 0 && i < leagues.Count; i++)
        {
            var more = TeamUtility.GetCraftDisposalNum(leagues[i], rarity) - TeamUtility.GetCraftDisposalNum(leagues[i - 1], rarity);
            for (var place = 0; place < more; place++)
                yield return leagues[i].LeagueId;
        }
    }
}
