/*
 * Draws a toggle for each PictureEffects found at the time of the call and, below it, a button for
 * each of its effects; nothing is kept between calls.
 */
namespace Qel.Client.App;

/// <summary>Switches what the cameras do with their finished picture.</summary>
public static class PostProcessDebugButtons
{
    public static void Window()
    {
        var cameras = Components.All<PictureEffects>().Cast<PictureEffects>().ToArray();
        if (cameras.Length == 0)
            DebugGui.Label("No camera here works on its picture.");
        foreach (var effects in cameras)
        {
            effects.Enabled = DebugGui.Toggle(effects.Enabled, effects.Name);
            foreach (var effect in effects.All)
            {
                // The label is built before a click flips IsActive, so the new value shows at the
                // next draw.
                if (DebugGui.Button($"{effect.GetType().Name} = {effect.IsActive}"))
                    effect.IsActive = !effect.IsActive;
            }
        }
    }
}
