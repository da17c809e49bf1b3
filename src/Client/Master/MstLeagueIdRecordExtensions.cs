namespace Qel.Client.App;

public static class MstLeagueIdRecordExtensions
{
    /// <summary>The smallest size, in pixels, at which the stars of an emblem can be counted.</summary>
    private const float CountableStars = 50;

    /// <summary>The league's name in the player's language.</summary>
    public static string? GetName(this MstLeagueIdRecord league) => MasterdataLocalizer.Localize(league.Name);

    /// <summary>The path of its emblem for a place of this size. Small ones have a number in place of stars.</summary>
    public static string GetEmblemPath(this MstLeagueIdRecord league, float size) =>
        $"2D/Emblem/{league.Emblem}{(size < CountableStars ? "_Small" : "")}";
}
