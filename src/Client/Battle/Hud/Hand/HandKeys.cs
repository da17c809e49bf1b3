/*
 * Turns a key press into a tap at the card's projected screen position, so that cards need no key
 * handling of their own.
 */
namespace Qel.Client.App;

/// <summary>The keys 1 to 4 tap the cards of the local player's hand.</summary>
public sealed class HandKeys(PlayerDeck hand) : QelBehaviour
{
    protected override void OnUpdate()
    {
        if (!hand.SceneObject.IsActive || DialogManager.IsOpen())
            return;

        var cards = hand.GetHandCardList();
        for (var i = 0; i < cards.Count; i++)
        {
            // Relies on the number keys following each other: i = 2 asks for key 3.
            if (!Input.WentDown(Key.Number1 + i))
                continue;

            var place = BattleUiManager.Instance.GetCamera().WorldToScreen(cards[i].Transform.Position);
            Input.Tap(new Vector2(place.X, place.Y));
        }
    }
}
