namespace Qel.Client.App;

/// <summary>Decides which gauge shows which player's MP, and where.</summary>
public sealed class MpGaugeManager : SingletonBehaviour<MpGaugeManager>
{
    // How high gauges stand over the cards of watched players.
    private const float OverHand = 146;
    private const float OverDeck = 100;

    /// <summary>The first two are those of the local player's team.</summary>
    public required IReadOnlyList<MpGauge> Gauges { get; init; }

    public required WatchedStands Stands { get; init; }

    public MpGaugeBase GetMpGauge(PlayerType playerType)
    {
        var game = GameManager.Instance;
        var (isWatched, isDouble) = (game.GameMode != GAME_MODE.Normal, game.BattleMode == BATTLE_MODE.Battle_2vs2);
        for (var i = 0; i < Gauges.Count; i++)
            Gauges[i].IsShown = (isDouble || i % 2 == 0) && (isWatched || i < 2);

        var place = SlotPlaces.Of(playerType, isDouble);
        if (place is not { } index || (!isWatched && index > 1))
            return Scenes.Place(new MpGaugeBase());

        if (isWatched)
            Stands.Put(Gauges[index], index, game.GameMode == GAME_MODE.Replay ? OverHand : OverDeck);
        else if (index == 1)
            SlotPlaces.PutPartner(Gauges[index], isBelow: true);
        return Gauges[index];
    }
}
