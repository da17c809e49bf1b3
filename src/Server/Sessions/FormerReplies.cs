using System.Security.Cryptography;

namespace Qel.Server;

/// <summary>
/// The replies of the last minutes. A client whose connection breaks sends the same bytes again, though the command may
/// have been carried out.
/// </summary>
internal sealed class FormerReplies(TimeProvider time)
{
    private const long LargestSum = 64 << 20;

    private static readonly TimeSpan _kept = TimeSpan.FromMinutes(5);

    /// <summary>Clients ask their player whether to send it again, and he may be away.</summary>
    private static readonly TimeSpan _longestPause = TimeSpan.FromDays(1);

    private readonly Dictionary<string, byte[]?> _replies = [];
    private readonly Queue<(string Request, long Time)> _order = new();
    private readonly Queue<(string Request, long Time)> _forgotten = new();
    private long _sum;

    /// <returns>Null for a request that was carried out, but whose reply is forgotten.</returns>
    public byte[]? GetOrAdd(byte[] request, Func<byte[]> answer)
    {
        var key = Convert.ToHexString(SHA256.HashData(request));
        if (_replies.TryGetValue(key, out var former))
            return former;

        var reply = answer();
        _replies.Add(key, reply);
        _order.Enqueue((key, time.GetTimestamp()));
        _sum += reply.Length;
        Forget();
        return reply;
    }

    private void Forget()
    {
        while (_order.TryPeek(out var oldest) && (_sum > LargestSum || time.GetElapsedTime(oldest.Time) > _kept))
        {
            _sum -= _replies[oldest.Request]!.Length;
            _replies[oldest.Request] = null;
            _forgotten.Enqueue(_order.Dequeue());
        }

        while (_forgotten.TryPeek(out var former) && time.GetElapsedTime(former.Time) > _longestPause)
            _replies.Remove(_forgotten.Dequeue().Request);
    }
}
