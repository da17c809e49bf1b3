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

    private readonly Dictionary<string, byte[]> _replies = [];
    private readonly Queue<(string Request, long Time)> _order = new();
    private long _sum;

    public byte[] GetOrAdd(byte[] request, Func<byte[]> answer)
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
            _replies.Remove(_order.Dequeue().Request, out var reply);
            _sum -= reply!.Length;
        }
    }
}
