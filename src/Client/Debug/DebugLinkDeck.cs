/*
 * Draws sliders for the scrolling of the card list that is found in the scene. Each slider starts
 * from the controller's present value and its result goes straight back, so nothing is stored here
 * between passes.
 */
using System.Globalization;

namespace Qel.Client.App;

/// <summary>Tunes how the list of the player's cards scrolls.</summary>
public static class DebugLinkDeck
{
    public static void DispUnitListDebug()
    {
        var cards = Components.Find<OwnUnitViewController>();
        if (!cards.IsAlive())
        {
            DebugGui.Label("Open the deck page first.");
            return;
        }

        DebugGui.Label($"加速度上昇率 : {Write(cards.AccRatio)}");
        DebugGui.Label($"最高速度 : {Write(cards.MaxSpeed)}");
        cards.ChangeScrollSpeed(DebugGui.HorizontalSlider(cards.AccRatio, 0, 1), DebugGui.HorizontalSlider(cards.MaxSpeed, 0, 400));
        DebugGui.Label($"加速度減少率 : {Write(cards.DecelerationRate)}");
        cards.ChagneScrollDecelerationRate(DebugGui.HorizontalSlider(cards.DecelerationRate, 0, 1));
        // Read again after the change, so this shows the new rate, the label above the slider the
        // previous one.
        DebugGui.Label($" : {Write(cards.DecelerationRate)}");
        if (DebugGui.Button("ユニットリスト更新"))
            cards.ForceUpdate();
    }

    private static string Write(float value) => value.ToString(CultureInfo.CurrentCulture);
}
