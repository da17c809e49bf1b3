using Qel.Shared.Constants.BattleDef;

namespace Qel.Client.App;

/// <summary>A battle that an earlier scene has arranged; it waits in the scene manager's hand-over slot.</summary>
public sealed class BattleBridge : IBattleToCome
{
    /// <summary>The mediator, with its Init done.</summary>
    public ServerMediatorBase? ServerMediator { get; set; }

    public GAME_MODE GameMode { get; set; }

    public BATTLE_MODE BattleMode { get; set; }

    public VS_STATE VsState { get; set; }

    public bool IsWatched => ServerMediator is { GameMode: not GAME_MODE.Normal };

    /// <summary>Arranges a battle on the server and goes there.</summary>
    public static IEnumerator Enter(GAME_MODE gameMode, BattleType battleType, bool reconnect = false)
    {
        if (!App.ServerMediator.Exists)
            Scenes.Place(new ServerMediator().SceneObject);
        var mediator = App.ServerMediator.Instance.Create(gameMode, VS_STATE.Vs_Pvp, battleType, reconnect);
        yield return mediator.Init();
        SequenceManager.Instance.SetTemporaryObject(new BattleBridge { ServerMediator = mediator });
        SequenceManager.Instance.LoadGame();
    }
}
