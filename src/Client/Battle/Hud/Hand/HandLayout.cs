/*
 * Creates the hands, watched decks and gauges once, and gives the same objects to the managers,
 * which steer them, and to the caller as panels.
 */
namespace Qel.Client.App;

/// <summary>Places the local player's hand and MP gauge, and keeps those of the others ready.</summary>
internal static class HandLayout
{
    private const float HandSize = 0.76f;
    private const float GaugeSize = 0.64f;

    public static (Component[] Managers, Element[] Panels) Build()
    {
        // DeckManager walks hands and decks with one index, so both arrays need the same length.
        PlayerDeck[] hands = [new(), new(), new(), new()];
        Deck8[] decks = [new(), new(), new(), new()];
        MpGauge[] gauges = [new(), new(), new(), new()];
        var stands = new WatchedStands();
        // Only index 0 is placed here; DeckManager places other hands in GetDeck.
        Place(hands[0], 0, -10, HandSize);
        Place(gauges[0], -396, 14, GaugeSize);
        return (
            [
                new DeckManager { Hands = hands, WatchedDecks = decks, Stands = stands },
                new MpGaugeManager { Gauges = gauges, Stands = stands },
                new HandKeys(hands[0]),
            ],
            [.. stands.Panels, .. gauges, .. hands, .. decks]);
    }

    private static void Place(Element panel, float x, float y, float size)
    {
        (panel.Anchor, panel.X, panel.Y) = (Anchor.LowerCenter, x, y);
        panel.Transform.LocalScale = new(size, size, 1);
    }
}
