namespace Qel.Client.App;

/// <summary>What the player has agreed to.</summary>
public static partial class GdprManager
{
    private const string RestrictionKey = "GDPR_FUNCTIONAL_RESTRICTION";

    /// <summary>Without full consent some functions stay off, such as notifications.</summary>
    public static bool FunctionalRestriction => Config.Prefs.GetBool(RestrictionKey);
}
