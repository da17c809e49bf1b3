namespace Qel.Client.App;

/// <summary>
/// Hides on the league page what the player's league hasn't opened yet,
/// and shows the lessons until the last one is done.
/// </summary>
/// <param name="bonusButton">Counts wins towards a pack.</param>
/// <param name="hblButton">Leads to the live battles.</param>
/// <param name="gymButton">Leads to the lessons.</param>
public sealed class LeagueDisableService(Element bonusButton, Element hblButton, Element gymButton)
{
    private bool _currentGymMode;

    public void SetEnableBonus(bool active) => bonusButton.IsShown = active;

    public void SetEnableHBL(bool active, bool performance)
    {
        hblButton.IsShown = active;
        if (active && performance)
            hblButton.SceneObject.Add(new ClipPlayer { PlaysWhenActivated = false, Clips = [Motions.Grow(0.6f)] }).Play();
    }

    public void SetGymMode(bool active) => gymButton.IsShown = _currentGymMode = active;

    /// <summary>When the last lesson is done, the button is seen going.</summary>
    public void ChangeGymMode(bool active)
    {
        if (active || !_currentGymMode)
            SetGymMode(active);
        else
            gymButton.SceneObject.Add(new ClipPlayer { PlaysWhenActivated = false, Clips = [Motions.Shrink()] }).Play();
    }
}
