using System.Net.Sockets;
using Qel.Shared.Master;

namespace Qel.Server;

/// <summary>
/// Judges a client's connection by what the server's own system measures. Who pulls the plug leaves no trace in it:
/// what is lost isn't measured, and a new connection begins anew.
/// </summary>
/// <param name="health">What is slow, and for how long a line has to be.</param>
/// <param name="roundTrip">How long the way to the client and back takes; null where nobody knows.</param>
internal sealed class Line(MstBattleHealthCheckRecord health, Func<TimeSpan?> roundTrip)
{
    private int _slowness;

    /// <summary>It has been slow for much longer than it wasn't.</summary>
    public bool IsBad => _slowness >= health.JudgeBattleInvalidLagCount;

    /// <summary>Counts a second of the battle.</summary>
    public void Judge()
    {
        var isSlow = roundTrip()?.TotalMilliseconds > health.JudgeDelayMillisec;
        _slowness = Math.Max(0, _slowness + (isSlow ? 1 : -1));
    }

    /// <summary>Only Linux tells it in this way.</summary>
    public static TimeSpan? RoundTripOf(Socket? socket)
    {
        const int Tcp = 6, TcpInfo = 11, RoundTrip = 68;
        if (socket is null || !OperatingSystem.IsLinux())
            return null;

        try
        {
            Span<byte> info = stackalloc byte[RoundTrip + sizeof(int)];
            _ = socket.GetRawSocketOption(Tcp, TcpInfo, info);
            return TimeSpan.FromMicroseconds(BitConverter.ToInt32(info[RoundTrip..]));
        }
        catch (Exception e) when (e is SocketException or ObjectDisposedException)
        {
            return null;
        }
    }
}
