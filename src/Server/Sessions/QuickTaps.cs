using Qel.Shared.Protocol;

namespace Qel.Server;

/// <summary>Who taps a button several times in a moment wants the thing once. Nobody buys the same again as quickly.</summary>
internal sealed class QuickTaps(TimeProvider time)
{
    private static readonly TimeSpan _moment = TimeSpan.FromSeconds(0.5);

    private readonly Dictionary<long, (object Wish, IProtocolCommonResponse Reply, long Time)> _last = [];

    /// <summary>Repeats the last answer for the same wish, and carries out any other.</summary>
    public TReply Once<TReply>(Player player, object wish, Func<TReply> carry) where TReply : IProtocolCommonResponse
    {
        var user = player.Account.UserId;
        if (_last.TryGetValue(user, out var last)
            && last.Wish.Equals(wish)
            && last.Reply is TReply former
            && time.GetElapsedTime(last.Time) < _moment)
        {
            return former;
        }

        var reply = carry();
        if (reply.ResCode == 0)
            player.Server.Store.AfterCommit(() => _last[user] = (wish, reply, time.GetTimestamp()));
        return reply;
    }
}
