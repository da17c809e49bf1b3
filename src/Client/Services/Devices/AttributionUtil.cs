namespace Qel.Client.App;

/// <summary>
/// Milestones that a marketing service may hear of. There is none for desktops, so nothing is sent, noted or counted.
/// </summary>
public static class AttributionUtil
{
    public enum TokenTeam
    {
        Create,
        Entry,
    }

    /// <summary>The service runs.</summary>
    public static bool Started => false;

    public static void Start(string? countryCode, bool registUser) { }

    public static void EventTrackingTeem(TokenTeam tokenTeam) { }

    public static void EventTrackingMastersLeagueReach(long mstLeagueID) { }

    public static void EventTrackingMastersLeagueWin(int currentWinNum) { }

    public static void EventTrackingTutorial(TutorialStep step) { }

    public static void EventTrackingAdvancedTutorial(long gymId) { }

    public static void EventTrackingPurchase(long purchaseBaseID, string transactionID) { }
}
