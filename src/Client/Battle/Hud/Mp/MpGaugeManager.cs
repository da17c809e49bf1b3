using System.Numerics;
using Qel.Engine;
using static Qel.Client.App.BtlLogicEnum;

namespace Qel.Client.App;

/// <summary>Decides which gauge shows which player's MP, and where.</summary>
public sealed class MpGaugeManager : SingletonBehaviour<MpGaugeManager>
{
    private const float SideOfPair = 215;

    /// <summary>The first two are those of the local player's team.</summary>
    public required IReadOnlyList<MpGauge> Gauges { get; init; }

    public MpGaugeBase GetMpGauge(PlayerType playerType)
    {
        var game = GameManager.Instance;
        var (isWatched, isDouble) = (game.GameMode != GAME_MODE.Normal, game.BattleMode == BATTLE_MODE.Battle_2vs2);
        for (var i = 0; i < Gauges.Count; i++)
            Gauges[i].SceneObject.SetActive((isDouble || i % 2 == 0) && (isWatched || i < 2));

        var place = SlotPlaces.Of(playerType, isDouble);
        if (place is not { } index || (!isWatched && index > 1))
            return CreateEmpty();

        if (isWatched)
            PlaceWatched(Gauges[index], index, isDouble, game.GameMode);
        else if (index == 1)
            PlacePartner(Gauges[index]);
        return Gauges[index];
    }

    private static void PlacePartner(MpGauge gauge)
    {
        gauge.Rect.AnchorMin = gauge.Rect.AnchorMax = new Vector2(1, 0);
        (gauge.X, gauge.Y, gauge.Transform.LocalScale) = (-165, 32, new(0.5f, 0.5f, 1));
    }

    private static void PlaceWatched(MpGauge gauge, int place, bool isDouble, GAME_MODE mode)
    {
        var scale = mode == GAME_MODE.Replay ? 0.7f : isDouble ? 0.575f : 0.8f;
        gauge.Transform.LocalScale = new(scale, scale, 1);
        if (isDouble)
            gauge.Transform.LocalPosition = gauge.Transform.LocalPosition with { X = place % 2 == 0 ? -SideOfPair : SideOfPair };
    }

    private static MpGaugeBase CreateEmpty()
    {
        var empty = new MpGaugeBase();
        Scenes.Place(empty.SceneObject);
        return empty;
    }
}
