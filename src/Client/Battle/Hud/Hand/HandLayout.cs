using Qel.Engine;

namespace Qel.Client.App;

/// <summary>Places hands and MP gauges: the local player's at the bottom, those that are only watched around them.</summary>
internal static class HandLayout
{
    private const float HandSize = 0.76f;
    private const float GaugeSize = 0.62f;

    public static (Component[] Managers, Element[] Panels) Build()
    {
        PlayerDeck[] hands = [new(), new(), new(), new()];
        Deck8[] decks = [new(), new(), new(), new()];
        MpGauge[] gauges = [new(), new(), new(), new()];
        for (var i = 0; i < hands.Length; i++)
        {
            Place(hands[i], i, 0, -10, HandSize);
            Place(decks[i], i, 0, 8, HandSize);
            Place(gauges[i], i, -408, 14, GaugeSize);
        }

        return ([new DeckManager { Hands = hands, WatchedDecks = decks }, new MpGaugeManager { Gauges = gauges }, new HandKeys(hands[0])], [.. gauges, .. hands, .. decks]);
    }

    /// <summary>The enemy's lie at the top.</summary>
    private static void Place(Element panel, int player, float x, float y, float size)
    {
        panel.Anchor = player < 2 ? Anchor.LowerCenter : Anchor.UpperCenter;
        (panel.X, panel.Y) = (x, player < 2 ? y : -y);
        panel.Transform.LocalScale = new(size, size, 1);
    }
}
