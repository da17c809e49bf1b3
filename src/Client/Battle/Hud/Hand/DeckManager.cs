namespace Qel.Client.App;

/// <summary>Decides which panel shows which player's hand, and where.</summary>
public sealed class DeckManager : SingletonBehaviour<DeckManager>
{
    /// <summary>The lower edge of a watched hand may lie outside.</summary>
    private const float HandSinks = -14;

    /// <summary>The first two are those of the local player's team.</summary>
    public required IReadOnlyList<PlayerDeck> Hands { get; init; }

    /// <summary>The same for battles that are watched.</summary>
    public required IReadOnlyList<Deck8> WatchedDecks { get; init; }

    public required WatchedStands Stands { get; init; }

    public DeckBase GetDeck(PlayerType playerType)
    {
        var game = GameManager.Instance;
        var isDouble = game.BattleMode == BATTLE_MODE.Battle_2vs2;
        ShowPanels(game.GameMode, isDouble);
        var place = SlotPlaces.Of(playerType, isDouble);
        var deck = game.GameMode == GAME_MODE.Normal ? PlayersDeck(place) : WatchedDeck(place, isDouble, game.GameMode);
        deck.Init(playerType, (MstCardEnum)ServerMediator.Current.GetSupportCardId(playerType));
        return deck;
    }

    private void ShowPanels(GAME_MODE mode, bool isDouble)
    {
        for (var i = 0; i < Hands.Count; i++)
        {
            var isSeen = isDouble || i % 2 == 0;
            Hands[i].IsShown = isSeen && (mode == GAME_MODE.Replay || (mode == GAME_MODE.Normal && i < 2));
            WatchedDecks[i].IsShown = isSeen && mode == GAME_MODE.Watching;
        }
    }

    /// <summary>Who plays sees his own hand, and in a small corner his partner's.</summary>
    private DeckBase PlayersDeck(int? place)
    {
        if (place is not (0 or 1))
            return Scenes.Place(new DeckBase());

        var hand = Hands[place.Value];
        if (place == 1)
        {
            SlotPlaces.PutPartner(hand, isBelow: false);
            hand.SetActiveNextCard(false);
        }

        return hand;
    }

    private DeckBase WatchedDeck(int? place, bool isDouble, GAME_MODE mode)
    {
        if (place is not { } index)
            return Scenes.Place(new DeckBase());

        DeckBase deck = mode == GAME_MODE.Replay ? Hands[index] : WatchedDecks[index];
        Stands.Put(deck, index, deck is PlayerDeck ? HandSinks : 0);
        if (deck is PlayerDeck hand)
            hand.SetActiveNextCard(!isDouble);
        return deck;
    }
}
