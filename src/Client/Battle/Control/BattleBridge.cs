namespace Qel.Client.App;

/// <summary>A battle that an earlier scene has arranged; it waits in the scene manager's hand-over slot.</summary>
public sealed class BattleBridge : IBattleToCome
{
    /// <summary>The mediator, with its Init done.</summary>
    public ServerMediatorBase? ServerMediator { get; set; }

    public BtlLogicEnum.GAME_MODE GameMode { get; set; }

    public BtlLogicEnum.BATTLE_MODE BattleMode { get; set; }

    public BtlLogicEnum.VS_STATE VsState { get; set; }

    public bool IsWatched => ServerMediator is { GameMode: not BtlLogicEnum.GAME_MODE.Normal };
}
