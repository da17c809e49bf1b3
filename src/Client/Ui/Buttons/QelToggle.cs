namespace Qel.Client.Gfx;

/// <summary>Base of the game's toggles.</summary>
public class QelToggle : Toggle;
