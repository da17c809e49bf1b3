using System.Net.WebSockets;

namespace Qel.Server.Tests;

public sealed class BattleSocketTests
{
    /// <summary>Whoever is being shown out hears the last words, whatever else there is to tell meanwhile.</summary>
    [Theory]
    [InlineData(true, 1, WebSocketState.Open)]
    [InlineData(false, 1001, WebSocketState.Aborted)] // nobody reads
    public void Only_who_is_too_slow_is_cut_off(bool isClosed, int messages, WebSocketState state)
    {
        using var connection = WebSocket.CreateFromStream(new MemoryStream(), new() { IsServer = true });
        var socket = new BattleSocket(connection, room: 1, new Line(new(), () => null));
        if (isClosed)
            socket.Close();
        for (var i = 0; i < messages; i++)
            socket.Send([]);
        Assert.Equal(state, connection.State);
    }
}
