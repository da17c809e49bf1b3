namespace Qel.Client.App;

/// <summary>Shows the stamps that players and spectators send.</summary>
public sealed class ChatManager : SingletonBehaviour<ChatManager>
{
    /// <summary>Queues a player's stamp for the cycle in which it is due.</summary>
    public void SetStamp(BtlLogicEnum.PlayerType player, int stampId, int totalCount) { }
}
