namespace Qel.Client.App;

public static class MstLeagueIdRecordExtensions
{
    /// <summary>The league's name in the player's language.</summary>
    public static string? GetName(this MstLeagueIdRecord league) => MasterdataLocalizer.Localize(league.Name);
}
