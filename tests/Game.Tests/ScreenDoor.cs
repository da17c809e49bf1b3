using System.Globalization;
using System.Net;
using System.Net.Sockets;

namespace Qel.Game.Tests;

/// <summary>A way to a screen that is closed at first, as a busy one is for moments.</summary>
internal sealed class ScreenDoor : IDisposable
{
    /// <summary>Of the first screen; all others follow.</summary>
    private const int FirstPort = 6000;

    private readonly TcpListener _door = new(IPAddress.Loopback, 0);
    private readonly UnixDomainSocketEndPoint _screen;

    public ScreenDoor(string display, int refusals)
    {
        _screen = new("/tmp/.X11-unix/X" + display.TrimStart(':'));
        _door.Start();
        Display = string.Create(CultureInfo.InvariantCulture, $"127.0.0.1:{((IPEndPoint)_door.LocalEndpoint).Port - FirstPort}");
        _ = ReceiveAsync(refusals);
    }

    /// <summary>What a program must be told to come this way.</summary>
    public string Display { get; }

    public void Dispose() => _door.Dispose();

    private async Task ReceiveAsync(int refusals)
    {
        while (true)
        {
            var guest = await _door.AcceptSocketAsync();
            if (refusals-- > 0)
            {
                guest.Dispose();
                continue;
            }

            var screen = new Socket(AddressFamily.Unix, SocketType.Stream, ProtocolType.Unspecified);
            await screen.ConnectAsync(_screen);
            _ = CarryAsync(new NetworkStream(guest, ownsSocket: true), new NetworkStream(screen, ownsSocket: true));
        }
    }

    /// <summary>Whoever hangs up, the other hears of it.</summary>
    private static async Task CarryAsync(NetworkStream guest, NetworkStream screen)
    {
        await using (guest)
        await using (screen)
            await Task.WhenAny(guest.CopyToAsync(screen), screen.CopyToAsync(guest));
    }
}
