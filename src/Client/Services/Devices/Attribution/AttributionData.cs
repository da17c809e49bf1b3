/*
 * Holds one country's tokens, which AttributionUtil finds by CountryName. It turns a milestone
 * into a kind and an index, Of picks the list for the kind, and the token at that index is sent.
 * An index past the end of the list or an empty token sends nothing, so an empty string can hold a
 * place without shifting the tokens after it.
 */
namespace Qel.Client.App;

/// <summary>The marketing service's tokens for the players of a country. Each list has the order of the enumeration of its name.</summary>
public sealed class AttributionData
{
    public string CountryName { get; set; } = "";

    public string AppToken { get; set; } = "";

    public string Currency { get; set; } = "";

    public List<string> TokenCommon { get; set; } = [];

    public List<string> TokenTeam { get; set; } = [];

    public List<string> TokenLeagueWin { get; set; } = [];

    public List<string> TokenLeagueReach { get; set; } = [];

    /// <summary>
    /// Indexed by the step's place among the sorted TutorialStep values without Invalid, not by the
    /// step's own number.
    /// </summary>
    public List<string> TokenTutorial { get; set; } = [];

    public List<string> TokenAdvancedTutorial { get; set; } = [];

    public List<string> TokenPurchase { get; set; } = [];

    public List<string> Of(AttributionUtil.TokenType type) => type switch
    {
        AttributionUtil.TokenType.Common => TokenCommon,
        AttributionUtil.TokenType.Team => TokenTeam,
        AttributionUtil.TokenType.LeagueWin => TokenLeagueWin,
        AttributionUtil.TokenType.LeagueReach => TokenLeagueReach,
        AttributionUtil.TokenType.Tutorial => TokenTutorial,
        AttributionUtil.TokenType.AdvancedTutorial => TokenAdvancedTutorial,
        AttributionUtil.TokenType.Purchase => TokenPurchase,
        _ => [],
    };
}
