namespace Qel.Client.App;

/// <summary>A battle that went on without the player: the program was closed or had lost its connection for too long.</summary>
public sealed class ServerMediatorReconnect : ServerMediatorNetwork
{
    public override IEnumerator Init()
    {
        var data = DataManager.Instance;
        Take(data.ReconnectBattleInfo);
        OwnSlot = SlotOf(display => display.UserId == data.User?.DisplayData?.UserId);
        TakeSupport(data.ReconnectSupportInfo);
        yield return null;
    }

    /// <summary>Whom the server doesn't let back in joins anew.</summary>
    public override IEnumerator BattleStartBegin()
    {
        var socket = Wake();
        socket.ReconnectErrorCallback = () => socket.Send(socket.CreateJoinPlayerData(Info.Key));
        socket.Send(socket.CreateReconnect(Info.BattleId));
        yield return null;
    }

    /// <summary>The server names a running battle's players by their slots.</summary>
    protected override int IndexOf(PlayerType player) => (int)player;
}
