namespace Qel.Client.App;

/// <summary>Hides on the league page what the player's league hasn't opened yet.</summary>
/// <param name="bonusButton">Counts wins towards a pack.</param>
public sealed class LeagueDisableService(Element bonusButton)
{
    public void SetEnableBonus(bool active) => bonusButton.IsShown = active;
}
